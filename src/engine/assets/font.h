#pragma once
#include <memory>
#include <unordered_map>

#include "engine/assets/assets.h"
#include "engine/base/math.h"

class Texture;

// An outline font. Its measures grow evenly with the size. Glyphs are drawn on demand, at the pixel
// size at which they appear, into one shared texture.
class Font final : public Asset {
 public:
  static constexpr const char* kExtensions = "ttf otf";
  static std::unique_ptr<Font> decode(const std::string& name, std::span<const uint8_t> bytes);
  static std::unique_ptr<Font> standIn(const std::string& name);  // the standard one
  ~Font() override;
  // What texts use that name no font: the resource "fonts/main", else the system's.
  static Font& standard();

  float advance(char32_t character, float size) const;
  float ascent(float size) const { return ascent_ * size; }
  float lineHeight(float size) const { return lineHeight_ * size; }

  struct Glyph {
    Rect uv;   // fractions of the texture
    Rect box;  // in pixels from the pen, y upwards; empty for blanks
  };
  // A character that is missing gives a box. The outline widens the glyph on all sides.
  const Glyph& glyph(char32_t character, int pixelSize, float outline = 0);
  Texture& texture() const { return *texture_; }

  // Glyphs got before this changed are no longer on the texture.
  uint32_t generation() const { return generation_; }
  // Makes room when the texture is full. The painter calls it between two pictures.
  static void refresh();

 private:
  struct Face;
  explicit Font(std::shared_ptr<Face> face);
  void clear();
  Glyph draw(char32_t character, int pixelSize, float outline);

  std::shared_ptr<Face> face_;
  float ascent_ = 0.86f, lineHeight_ = 1;
  std::unordered_map<uint64_t, Glyph> glyphs_;
  std::unique_ptr<Texture> texture_;
  int size_ = 0, rowX_ = 0, rowY_ = 0, rowHeight_ = 0;
  bool full_ = false;
  uint32_t generation_ = 1;
};
