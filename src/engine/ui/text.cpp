/*
 * Draws a string as textured quads, one or more for each visible glyph, placed inside the object's
 * rectangle. The string is either set directly or found by number through a lookup that the texts
 * share, and refreshAll looks the numbered ones up again. The layout is made when first asked for
 * and kept: relayout drops it when string, size, tags or spacing change, while other changes only
 * call changed. prepare has to set the pixels per unit before build, which divides by them.
 */
#include <cmath>

#include "engine/scene/fields.h"
#include "engine/scene/world.h"
#include "engine/ui/graphic.h"

namespace {
// While none is set, numbered texts are empty.
std::function<std::string(int)> lookup;

std::string lookUp(int number) {
  return lookup ? lookup(number) : "";
}

Vec2 shareOf(Align align) {
  // Relies on the enum running row by row from the upper left: value 5 gives {1, 0.5}, the right
  // end at middle height.
  const int place = static_cast<int>(align);
  return {static_cast<float>(place % 3) / 2, static_cast<float>(place / 3) / 2};  // y from the top
}
}  // namespace

void Text::setLookup(std::function<std::string(int)> f) {
  lookup = std::move(f);
}

void Text::refreshAll() {
  for (Text* text : World::all<Text>(true))
    if (text->number_ >= 0) text->setNumber(text->number_);
}

void alignField(Fields& f, Align& align) {
  f.oneOf("align", align,
          {{"upper left", Align::UpperLeft},
           {"upper", Align::UpperCenter},
           {"upper right", Align::UpperRight},
           {"left", Align::MiddleLeft},
           {"center", Align::MiddleCenter},
           {"right", Align::MiddleRight},
           {"lower left", Align::LowerLeft},
           {"lower", Align::LowerCenter},
           {"lower right", Align::LowerRight}});
}

void Text::fields(Fields& f) {
  Graphic::fields(f);
  f.in("text")("id", number_)("text", text_)("size", size_)("wrap", wrap_)("tags", tags_);
  f("lineSpacing", lineSpacing_)("outline", outline_)("outlineColor", outlineColor_)("font", font_);
  f("overflows", overflows);
  alignField(f, align_);
  // Comes after the fields are read, so a number wins over a text given beside it.
  if (number_ >= 0) text_ = lookUp(number_);
}

void Text::relayout() {
  layout_.reset();
  changed();
}

void Text::onResize() {
  // The layout can stay, since layout compares the width itself.
  changed();
}

void Text::setText(const std::string& text) {
  // Cleared even when the string is the same, or refreshAll would later replace a text that was
  // set directly.
  number_ = -1;
  if (text == text_) return;
  text_ = text;
  relayout();
}

void Text::setNumber(int number) {
  setText(lookUp(number));
  // Has to follow setText, which clears the number.
  number_ = number;
}

void Text::setSize(int pixels) {
  if (pixels == size_) return;
  size_ = pixels;
  relayout();
}

void Text::setAlign(Align align) {
  // The layout holds no alignment; extent and build apply it, so nothing needs laying out again.
  align_ = align;
  changed();
}

void Text::setWrap(bool wrap) {
  wrap_ = wrap;
  changed();
}

void Text::setTags(bool tags) {
  if (tags == tags_) return;
  tags_ = tags;
  relayout();
}

void Text::setLineSpacing(float factor) {
  if (factor == lineSpacing_) return;
  lineSpacing_ = factor;
  relayout();
}

void Text::setOutline(int pixels, Color color) {
  outline_ = pixels;
  outlineColor_ = color;
  changed();
}

Font& Text::font() const {
  return font_ ? *font_ : Font::standard();
}

Texture* Text::texture() const {
  return &font().texture();
}

TextLayout Text::layoutOf(const std::string& text, float width) const {
  return {text, font(), {static_cast<float>(size_), lineSpacing_, tags_}, width};
}

// A wrapped layout serves its own width only. One made without wrapping and 200 wide also serves a
// width of 300, but not 150. The reference holds until a layout is made for another width or
// relayout drops this one.
const TextLayout& Text::layout(float width) const {
  // One that was not wrapped and fits serves for every width.
  const bool serves = layout_ && (layout_->wrapWidth == width ||
                                  (layout_->wrapWidth < 0 && layout_->width <= width));
  if (!serves) layout_ = layoutOf(text_, width);
  return *layout_;
}

float Text::preferredWidth() const {
  return layout(-1).width;
}

float Text::preferredHeight() const {
  return layout(wrap_ ? object().size().x : -1).height;
}

Rect Text::extent() const {
  const Rect area = object().rect();
  const TextLayout& laid = layout(wrap_ ? area.w : -1);
  const Vec2 share = shareOf(align_);
  // The rectangle's y runs upwards while the share counts from the top, hence 1 - share.y: in an
  // area 100 high, a text of 40 aligned to the top starts 60 up.
  return {area.x + share.x * (area.w - laid.width), area.y + (1 - share.y) * (area.h - laid.height),
          laid.width, laid.height};
}

float Text::widthOf(const std::string& text) const {
  return layoutOf(text, -1).width;
}

void Text::prepare(float pixels) {
  // Both the scale and the font's generation go into the built quads, so a change of either calls
  // for new ones.
  if (pixels == pixels_ && glyphs_ == font().generation()) return;
  pixels_ = pixels;
  glyphs_ = font().generation();
  changed();
}

// Glyphs stay sharp when their pixels fall on those of the picture.
Affine Text::drawnPlace(const DrawList& list) const {
  Affine place = object().toWorld();
  // A turned or slanted text has no pixel rows to fall on and stays where it is.
  if (place.b != 0 || place.c != 0) return place;
  auto align = [&](float& at, float origin) {
    // With 2 pixels per unit and origin 0, 10.3 becomes 20.6, then 21, then 10.5.
    at = std::round((at - origin) * list.pixelsPerUnit) / list.pixelsPerUnit + origin;
  };
  align(place.x, list.pixelOrigin.x);
  align(place.y, list.pixelOrigin.y);
  return place;
}

void Text::build(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) {
  const Rect area = object().rect();
  const TextLayout& laid = layout(wrap_ ? area.w : -1);
  const Vec2 share = shareOf(align_);
  const float top = area.y + area.h - share.y * (area.h - laid.height);
  Font& font = this->font();

  auto add = [&](const Font::Glyph& glyph, Vec2 pen, float slant, Color color) {
    const auto first = static_cast<uint16_t>(vertices.size());
    // Glyphs without a box, such as blanks, need no quad. Indices have 16 bits, so characters
    // beyond about 65000 vertices are left out rather than wrapping round to earlier ones.
    if (glyph.box.w <= 0 || first > 65000) return;
    const Vec2 a = (pen + glyph.box.min()) / pixels_, b = (pen + glyph.box.max()) / pixels_;
    const Vec2 u = glyph.uv.min(), v = glyph.uv.max();
    // The shift grows with the height above the baseline, so parts below it lean left. At slant
    // 0.2, a glyph from -5 to 20 units shifts by -1 at the bottom and 4 at the top.
    const float low = slant * glyph.box.y / pixels_, high = low + slant * (b.y - a.y);
    vertices.push_back({{a.x + low, a.y}, {u.x, u.y}, color});
    vertices.push_back({{a.x + high, b.y}, {u.x, v.y}, color});
    vertices.push_back({{b.x + high, b.y}, {v.x, v.y}, color});
    vertices.push_back({{b.x + low, a.y}, {v.x, u.y}, color});
    for (int i : {0, 1, 2, 2, 3, 0}) indices.push_back(static_cast<uint16_t>(first + i));
  };
  auto addAll = [&](float outline) {
    for (const TextLayout::Line& line : laid.lines) {
      const float left = area.x + share.x * (area.w - line.width);
      for (const TextLayout::Character& c : line.characters) {
        const TextLayout::Style& style = c.style;
        // Glyphs are fetched at the size they are drawn, not stretched: size 32 at 1.5 pixels per
        // unit asks for 48.
        const int size = std::max(1, TruncToInt(std::round(style.size * pixels_)));
        const Vec2 pen{std::round((left + c.x) * pixels_),
                       std::round((top - line.baseline) * pixels_)};
        Color shown = outline > 0 ? outlineColor_ : style.color.value_or(color);
        // An outline or tag colour does not contain the text's own alpha, so it is multiplied in
        // and fading the text fades everything. The own colour already has it.
        if (outline > 0 || style.color) shown.a *= color.a;
        const Font::Glyph& glyph = font.glyph(c.code, size, outline);
        const float slant = style.italic ? 0.2f : 0;
        add(glyph, pen, slant, shown);
        // Bold is a second copy to the right, by 3 pixels at size 48 and by at least one.
        if (style.bold)
          add(glyph, pen + Vec2{std::max(1.0f, std::round(size / 16.0f)), 0}, slant, shown);
      }
    }
  };
  // The outlines go first as a whole, or the outline of one letter would cover the fill of its
  // neighbour.
  if (outline_ > 0) addAll(static_cast<float>(outline_) * pixels_);
  addAll(0);
}
