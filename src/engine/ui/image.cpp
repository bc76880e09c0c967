/*
 * Builds the triangles of pictures and hands graphics to the draw list. `Graphic::draw` leads the
 * way: it rebuilds the kept triangles only when they are stale, lets live modifiers change them,
 * then sets place, colour, blend and material for this drawing. `Image::build` chooses a helper by
 * kind, and the helpers cut the area and the picture by matching fractions. Builders need the
 * empty vectors that `draw` gives them, since the pie counts its indices from 0. Setters mark a
 * graphic stale only when something really changes.
 */
#include <algorithm>

#include "engine/ui/graphic.h"

#include "engine/scene/fields.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"

namespace {
using Vertices = std::vector<Vertex>;
using Indices = std::vector<uint16_t>;

void addQuad(Vertices& vertices, Indices& indices, Rect area, Rect uv, Color color) {
  const auto first = static_cast<uint16_t>(vertices.size());
  // Empty pieces vanish here, so callers needn't check for missing borders. Indices have 16 bits,
  // so quads that would begin after vertex 65000 are left out.
  if (area.w <= 0 || area.h <= 0 || first > 65000) return;
  const Vec2 a = area.min(), b = area.max(), u = uv.min(), v = uv.max();
  vertices.push_back({{a.x, a.y}, {u.x, u.y}, color});
  vertices.push_back({{a.x, b.y}, {u.x, v.y}, color});
  vertices.push_back({{b.x, b.y}, {v.x, v.y}, color});
  vertices.push_back({{b.x, a.y}, {v.x, u.y}, color});
  for (int i : {0, 1, 2, 2, 3, 0}) indices.push_back(static_cast<uint16_t>(first + i));
}

// The six vertices that mesh modifiers know.
void addSimple(Vertices& vertices, Indices& indices, Rect area, Rect uv, Color color) {
  const Vec2 a = area.min(), b = area.max(), u = uv.min(), v = uv.max();
  const Vertex lowerLeft{{a.x, a.y}, {u.x, u.y}, color}, upperLeft{{a.x, b.y}, {u.x, v.y}, color};
  const Vertex upperRight{{b.x, b.y}, {v.x, v.y}, color}, lowerRight{{b.x, a.y}, {v.x, u.y}, color};
  // Replaces what the vectors held instead of adding to it, and shares no corners between the two
  // triangles.
  vertices = {lowerLeft, upperLeft, upperRight, upperRight, lowerRight, lowerLeft};
  indices = {0, 1, 2, 3, 4, 5};
}

// Takes fractions of the whole: 0.25 to 0.75 of a width of 200 at x 10 begins at 60 and is 100
// wide.
Rect part(Rect whole, float x0, float y0, float x1, float y1) {
  return {whole.x + whole.w * x0, whole.y + whole.h * y0, whole.w * (x1 - x0), whole.h * (y1 - y0)};
}

// A part of an area along one side, and the part of the picture that it shows, as fractions.
struct Strip {
  float from, to, u, v;
};

// Two borders with the middle between them, stretched or repeated. Borders that don't fit side by
// side shrink together.
std::vector<Strip> cut(float length, float low, float high, float whole, float unit, bool repeat) {
  // `low`, `high` and `whole` are pixels of the sprite, `unit` turns them into the units of
  // `length`, which must be above 0. Borders of 20 on a length of 20 get a `fit` of 0.5 and leave
  // no middle.
  const float fit = std::min(1.0f, length / std::max(1.0f, (low + high) * unit));
  const float a = low * unit * fit / length, b = 1 - high * unit * fit / length;
  const float u = low / whole, v = 1 - high / whole;
  int times = 1;
  // Copies are rounded to a whole number and stretched to fit, never cut. Length 200, borders of
  // 20, a picture of 100 and unit 1 leave 160 for a middle of 60: 2.67, so three copies. Borders
  // that use up the picture leave nothing to repeat.
  if (repeat && v > u)
    times = std::max(1, static_cast<int>(std::lround((b - a) * length / ((v - u) * whole * unit))));
  std::vector<Strip> strips{{0, a, 0, u}};
  for (int i = 0; i < times; ++i) {
    const auto at = [&](int n) {
      return a + (b - a) * static_cast<float>(n) / static_cast<float>(times);
    };
    strips.push_back({at(i), at(i + 1), u, v});
  }
  strips.push_back({b, 1, v, 1});
  return strips;
}

void addFrame(Vertices& vertices, Indices& indices, Rect area, const Sprite& sprite, Rect uv,
              Color color, bool repeat) {
  // At 100 pixels per unit a sprite's pixel is one unit of the canvas, at 200 half a unit.
  const float unit = 100 / sprite.pixelsPerUnit;
  const Edges& b = sprite.border;
  const auto columns = cut(area.w, b.left, b.right, sprite.area.w, unit, repeat);
  for (const Strip& y : cut(area.h, b.bottom, b.top, sprite.area.h, unit, repeat))
    for (const Strip& x : columns)
      addQuad(vertices, indices, part(area, x.from, y.from, x.to, y.to),
              part(uv, x.u, y.u, x.v, y.v), color);
}

void addTiled(Vertices& vertices, Indices& indices, Rect area, const Sprite& sprite, Rect uv,
              Color color) {
  const Vec2 tile = sprite.area.size() * (100 / sprite.pixelsPerUnit);
  // Tiles below one unit draw nothing, which also keeps the loops from running on with tiny or
  // zero steps.
  if (tile.x < 1 || tile.y < 1) return;
  for (float y = 0; y < area.h; y += tile.y)
    for (float x = 0; x < area.w; x += tile.x) {
      // Tiles start at the lower left, and the last ones are cut along with their picture: tiles
      // of 64 in a width of 150 are 64, 64 and 22 wide.
      const Vec2 size{std::min(tile.x, area.w - x), std::min(tile.y, area.h - y)};
      addQuad(vertices, indices, {area.x + x, area.y + y, size.x, size.y},
              part(uv, 0, 0, size.x / tile.x, size.y / tile.y), color);
    }
}

// A pie from the top, clockwise: a fan around the middle whose rim follows the area's edge.
void addPie(Vertices& vertices, Indices& indices, Rect area, Rect uv, float share, bool fromEnd,
            Color color) {
  auto add = [&](Vec2 at) {  // -1 to 1 on both axes
    const Vec2 f = at * 0.5f + Vec2{0.5f, 0.5f};
    vertices.push_back({area.min() + f * area.size(), uv.min() + f * uv.size(), color});
  };
  auto rim = [&](float turn) {
    const float angle = turn * 2 * kPi;
    Vec2 d{std::sin(angle) * (fromEnd ? -1 : 1), std::cos(angle)};
    // Dividing by the larger coordinate pushes the point from the circle out to the square's edge:
    // an eighth of a turn lands on the corner (1, 1), a quarter on (1, 0).
    return d / std::max(std::abs(d.x), std::abs(d.y));
  };
  add({0, 0});
  add({0, 1});
  // Corners already passed need vertices of their own, or the fan would cut straight across them.
  // A share of 0.5 has the middle, the top, two corners and the end: five vertices, three
  // triangles.
  for (float corner : {0.125f, 0.375f, 0.625f, 0.875f})
    if (corner < share) add(rim(corner));
  add(rim(share));
  for (size_t i = 2; i < vertices.size(); ++i)
    indices.insert(indices.end(), {0, static_cast<uint16_t>(i - 1), static_cast<uint16_t>(i)});
}
}  // namespace

void Graphic::fields(Fields& f) {
  f("color", color)("touchable", touchable)("material", material);
  blendField(f, blend);
}

void Graphic::setColor(Color c) {
  if (c == color) return;
  color = c;
  changed();
}

// Tests the whole area of the object, so the margins that `keepAspect` leaves around a picture
// take touches too.
bool Graphic::accepts(Vec2 local) const {
  return object().rect().contains(local);
}

Affine Graphic::drawnPlace(const DrawList&) const {
  return object().toWorld();
}

void Graphic::draw(DrawList& list, float opacity, float pixels) {
  // An invisible graphic stays stale and is built when it next shows.
  if (opacity <= 0 || color.a <= 0) return;
  // Comes before the stale test, so an override that calls `changed()` still gets its rebuild in
  // this drawing.
  prepare(pixels);
  if (stale_) {
    // Cleared before building, so that a `changed()` from `build` or a modifier isn't lost but
    // leads to another build next time.
    stale_ = false;
    vertices_.clear();
    indices_.clear();
    build(vertices_, indices_);
    for (MeshModifier* modifier : object().getAll<MeshModifier>())
      if (dynamic_cast<Component&>(*modifier).live()) modifier->modify(vertices_, indices_);
  }
  list.place = drawnPlace(list);
  // Opacity stays out of the kept vertices, so fading a group needs no rebuild.
  list.color = {1, 1, 1, opacity};
  list.blend = blend;
  list.material = material;
  list.triangles(texture(), vertices_, indices_);
}

void Image::fields(Fields& f) {
  Graphic::fields(f);
  f("sprite", sprite)("fill", fill)("fillFromEnd", fillFromEnd)("keepAspect", keepAspect);
  f("flipX", flipX)("flipY", flipY);
  f.oneOf("kind", kind,
          {{"simple", Kind::Simple},
           {"sliced", Kind::Sliced},
           {"tiled", Kind::Tiled},
           {"filled", Kind::Filled}});
  f.oneOf(
      "fillKind", fillKind,
      {{"horizontal", Fill::Horizontal}, {"vertical", Fill::Vertical}, {"radial", Fill::Radial}});
}

void Image::setSprite(Sprite* s) {
  if (sprite.get() == s) return;
  sprite = s;
  changed();
}

void Image::setFill(float share) {
  // Stored as given; `build` limits it to 0 to 1.
  if (fill == share) return;
  fill = share;
  changed();
}

void Image::setNaturalSize() {
  if (sprite) object().setSize(sprite->area.size() * (100 / sprite->pixelsPerUnit));
}

Rect Image::drawnArea() const {
  Rect area = object().rect();
  if (!keepAspect || !sprite || area.w <= 0 || area.h <= 0) return area;
  const Vec2 room = area.size() / sprite->area.size();
  // The smaller scale makes the picture fit both ways. A sprite of 100 by 50 in an area of 300 by
  // 300 has 3 and 6, so it becomes 300 by 150, centred with 75 free above and below.
  const Vec2 size = sprite->area.size() * std::min(room.x, room.y);
  return {area.center().x - size.x / 2, area.center().y - size.y / 2, size.x, size.y};
}

void Image::build(Vertices& vertices, Indices& indices) {
  const Rect area = drawnArea();
  if (area.w <= 0 || area.h <= 0) return;
  const Rect uv = sprite ? sprite->uv() : Rect{0, 0, 1, 1};
  const bool hasBorder = sprite && sprite->border != Edges{};
  const float share = std::clamp(fill, 0.0f, 1.0f);
  // The order of the cases matters: tiled sprites with a border repeat only their middle parts,
  // those without one repeat whole. A sliced image without a border, or a tiled one without a
  // sprite, ends as a simple one.
  if ((kind == Kind::Sliced || kind == Kind::Tiled) && hasBorder) {
    addFrame(vertices, indices, area, *sprite, uv, color, kind == Kind::Tiled);
  } else if (kind == Kind::Tiled && sprite) {
    addTiled(vertices, indices, area, *sprite, uv, color);
  } else if (kind == Kind::Filled && share <= 0) {
    return;
  } else if (kind == Kind::Filled && share < 1 && fillKind == Fill::Radial) {
    addPie(vertices, indices, area, uv, share, fillFromEnd, color);
  } else if (kind == Kind::Filled) {
    // Area and picture are cut alike, so filling uncovers the picture instead of squeezing it. A
    // share of 0.3 from the end shows 0.7 to 1. A full radial fill also comes here and gives the
    // whole quad.
    const float from = fillFromEnd ? 1 - share : 0, to = from + share;
    const bool across = fillKind == Fill::Horizontal;
    auto cut = [&](Rect r) { return across ? part(r, from, 0, to, 1) : part(r, 0, from, 1, to); };
    addQuad(vertices, indices, cut(area), cut(uv), color);
  } else {
    addSimple(vertices, indices, area, uv, color);
  }
  // Mirrors the finished shape, not just the picture: with `flipX`, a fill that begins at the left
  // appears at the right.
  const Vec2 center = area.center();
  for (Vertex& v : vertices) {
    if (flipX) v.position.x = 2 * center.x - v.position.x;
    if (flipY) v.position.y = 2 * center.y - v.position.y;
  }
}

void TextureImage::fields(Fields& f) {
  Graphic::fields(f);
  f("picture", picture)("uv", uv);
}

void TextureImage::setPicture(Texture* t, Rect area) {
  // Leaving out `area` sets the whole picture again, whatever part was shown before.
  if (picture.get() == t && uv == area) return;
  picture = t;
  uv = area;
  changed();
}

void TextureImage::build(Vertices& vertices, Indices& indices) {
  addSimple(vertices, indices, object().rect(), uv, color);
}

void registerUiTypes() {
  ComponentTypes::add<Canvas>("Canvas");
  ComponentTypes::add<Group>("Group");
  ComponentTypes::add<Viewport>("Viewport");
  ComponentTypes::add<Image>("Image");
  ComponentTypes::add<TextureImage>("TextureImage");
  ComponentTypes::add<TouchArea>("TouchArea");
  ComponentTypes::add<Text>("Text");
}
