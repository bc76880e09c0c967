/*
 * Loads outline fonts through FreeType, measures characters and draws glyphs on demand into a
 * texture that each Font owns. glyph() looks in the cache first and calls draw() for what is new;
 * draw() fills the texture in rows from the top. When there is no room left, the font is marked as
 * full, and refresh() later starts it over with an empty, possibly larger texture and a new
 * generation. A Font without a face still works: it has widths but empty glyphs.
 */
#include "engine/assets/font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include <cstdlib>
#include <filesystem>
#include <stdexcept>

#include "engine/assets/picture.h"
#include "engine/base/log.h"

namespace fs = std::filesystem;

namespace {
constexpr const char* kSystemFont = "DotGothic16-Regular.ttf";
constexpr int kSmallest = 2048, kLargest = 4096;  // of the texture
// The living fonts; constructor and destructor keep the list for refresh().
std::vector<Font*> fonts;

fs::path systemFont() {
  const char* home = std::getenv("HOME");
  for (const fs::path& folder : {fs::path("/usr/share/fonts"), fs::path("/usr/local/share/fonts"),
                                 fs::path(home ? home : "") / ".local/share/fonts"}) {
    std::error_code missing;
    for (auto& entry : fs::recursive_directory_iterator(
             folder, fs::directory_options::skip_permission_denied, missing))
      if (entry.path().filename() == kSystemFont) return entry.path();
  }
  return {};
}

FT_Library library() {
  static FT_Library library = [] {
    FT_Library made = nullptr;
    if (FT_Init_FreeType(&made) != 0) throw std::runtime_error("no font library");
    return made;
  }();
  return library;
}
}  // namespace

struct Font::Face {
  // The content is copied because FreeType reads from this memory for as long as the face exists.
  explicit Face(std::span<const uint8_t> content) : bytes(content.begin(), content.end()) {
    if (FT_New_Memory_Face(library(), bytes.data(), static_cast<FT_Long>(bytes.size()), 0, &face))
      throw std::runtime_error("not a font");
    FT_Stroker_New(library(), &stroker);
  }
  ~Face() {
    FT_Stroker_Done(stroker);
    FT_Done_Face(face);
  }
  Bytes bytes;
  FT_Face face = nullptr;
  FT_Stroker stroker = nullptr;
  // In fractions of the em, so one entry serves all sizes.
  std::unordered_map<char32_t, float> advances;
};

Font::Font(std::shared_ptr<Face> face) : face_(std::move(face)) {
  fonts.push_back(this);
  clear();
  if (!face_) return;
  const FT_Face f = face_->face;
  const auto em = static_cast<float>(f->units_per_EM);
  ascent_ = static_cast<float>(f->ascender) / em;
  // The descender is normally negative, so the subtraction adds it: 880 and -120 of 1000 units
  // give a line height of 1.
  lineHeight_ = static_cast<float>(f->ascender - f->descender) / em;
}

Font::~Font() {
  std::erase(fonts, this);
}

std::unique_ptr<Font> Font::decode(const std::string&, std::span<const uint8_t> bytes) {
  return std::unique_ptr<Font>(new Font(std::make_shared<Face>(bytes)));
}

std::unique_ptr<Font> Font::standIn(const std::string&) {
  // Shares the face with the standard font but has a texture and glyphs of its own.
  return std::unique_ptr<Font>(new Font(standard().face_));
}

Font& Font::standard() {
  static Ref<Font> font;
  if (font) return *font;
  if (Assets::hasResource("fonts/main", kExtensions)) {
    font = &Assets::resource<Font>("fonts/main");
    return *font;
  }
  std::unique_ptr<Font> found;
  if (auto bytes = readWholeFile(systemFont())) {
    found = decode(kSystemFont, *bytes);
  } else {
    Log::error("The font {} is not installed: texts are shown as boxes", kSystemFont);
    found.reset(new Font(nullptr));
  }
  font = &Assets::keep(std::move(found), kSystemFont);
  return *font;
}

float Font::advance(char32_t character, float size) const {
  if (!face_) return size / 2;
  auto [known, isNew] = face_->advances.try_emplace(character);
  if (isNew) {
    const FT_Face f = face_->face;
    FT_Fixed units = 0;
    // Without scaling the result is in font units: 500 of 1000 units become 0.5, which at size 24
    // is 12 pixels.
    FT_Get_Advance(f, FT_Get_Char_Index(f, character), FT_LOAD_NO_SCALE, &units);
    known->second = static_cast<float>(units) / static_cast<float>(f->units_per_EM);
  }
  return known->second * size;
}

void Font::clear() {
  glyphs_.clear();
  // Grows just after the texture was full: 2048 becomes 4096, and from there on it stays.
  size_ = full_ ? std::min(size_ * 2, kLargest) : kSmallest;
  texture_ = Texture::coverage(size_, size_);
  texture_->setSmooth(true);  // for texts that turn or grow
  rowX_ = rowY_ = rowHeight_ = 0;
  full_ = false;
  ++generation_;
}

void Font::refresh() {
  // Clearing as soon as a font is full would move glyphs whose places the current picture already
  // uses.
  for (Font* font : fonts)
    if (font->full_) font->clear();
}

const Font::Glyph& Font::glyph(char32_t character, int pixelSize, float outline) {
  const auto steps = static_cast<uint64_t>(outline * 4 + 0.5f);  // quarters of a pixel are enough
  // The character takes the low 24 bits, the pixel size the next 16 and the outline the rest, so a
  // size must stay below 65536. An outline of 0.6 becomes 2 steps and is drawn with 0.5.
  const uint64_t key = character | static_cast<uint64_t>(pixelSize) << 24 | steps << 40;
  auto [known, isNew] = glyphs_.try_emplace(key);
  if (isNew) known->second = draw(character, pixelSize, static_cast<float>(steps) / 4);
  return known->second;
}

Font::Glyph Font::draw(char32_t character, int pixelSize, float outline) {
  Glyph result;
  if (!face_ || pixelSize <= 0) return result;
  const FT_Face f = face_->face;
  FT_Set_Pixel_Sizes(f, 0, static_cast<FT_UInt>(pixelSize));
  FT_Glyph glyph = nullptr;
  if (FT_Load_Char(f, character, FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING) != 0 ||
      FT_Get_Glyph(f->glyph, &glyph) != 0)
    return result;
  if (outline > 0) {
    // FreeType counts in 64ths of a pixel: 0.5 is 32.
    FT_Stroker_Set(face_->stroker, static_cast<FT_Fixed>(outline * 64), FT_STROKER_LINECAP_ROUND,
                   FT_STROKER_LINEJOIN_ROUND, 0);
    // Takes the outer border, and the last argument frees the glyph that it replaces.
    FT_Glyph_StrokeBorder(&glyph, face_->stroker, false, true);
  }
  FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true);
  const auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
  const auto width = static_cast<int>(drawn->bitmap.width);
  const auto height = static_cast<int>(drawn->bitmap.rows);

  // Keeps smooth sampling from picking up the neighbouring glyph.
  constexpr int kGap = 1;
  if (rowX_ + width + kGap > size_) {
    rowX_ = 0;
    rowY_ += rowHeight_;
    rowHeight_ = 0;
  }
  // Once set, this holds until clear(): even smaller glyphs that would fit are left empty, and are
  // drawn anew after refresh().
  full_ = full_ || rowY_ + height + kGap > size_;
  if (!full_ && width > 0 && height > 0) {
    Bytes pixels;
    for (int y = 0; y < height; ++y) {
      // The rows of the bitmap may be padded, so they are copied one by one without the padding.
      const uint8_t* row = drawn->bitmap.buffer + y * drawn->bitmap.pitch;
      pixels.insert(pixels.end(), row, row + width);
    }
    texture_->update(rowX_, rowY_, width, height, pixels.data());
    const Vec2 size{static_cast<float>(width), static_cast<float>(height)};
    // update() counts rows from the top, texture coordinates from the bottom: in a texture of
    // 2048, a glyph 20 high at row 0 has its lower edge at 2028.
    const Vec2 corner{static_cast<float>(rowX_), static_cast<float>(size_ - rowY_ - height)};
    const Vec2 uv = corner / texture_->size(), uvSize = size / texture_->size();
    result.uv = {uv.x, uv.y, uvSize.x, uvSize.y};
    // `top` is the distance from the baseline up to the upper edge: 15 with a height of 20 puts
    // the lower edge at -5.
    result.box = {static_cast<float>(drawn->left), static_cast<float>(drawn->top - height), size.x,
                  size.y};
    rowX_ += width + kGap;
    rowHeight_ = std::max(rowHeight_, height + kGap);
  }
  FT_Done_Glyph(glyph);
  return result;
}
