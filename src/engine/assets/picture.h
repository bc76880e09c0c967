#pragma once
#include <memory>

#include "engine/assets/assets.h"
#include "engine/base/math.h"

// How something mixes with what lies behind it.
enum class BlendMode { Normal, Add, Multiply };
class Fields;
void blendField(Fields& f, BlendMode& blend);  // "blend" in layouts

// A picture on the graphics device. Pixels are RGBA, rows from top to bottom. It is sent to the
// device when it is first drawn, so that decoding needs no graphics context.
class Texture final : public Asset {
 public:
  static constexpr const char* kExtensions = "png";
  static constexpr bool kDecodesInBackground = true;
  static std::unique_ptr<Texture> decode(const std::string& name, std::span<const uint8_t> bytes);
  static std::unique_ptr<Texture> standIn(const std::string& name);
  static std::unique_ptr<Texture> fromPixels(int width, int height, const uint8_t* rgba);
  // A target that cameras can draw to. More samples a pixel smooth the edges of what they draw, as
  // far as the device can.
  static std::unique_ptr<Texture> target(int width, int height, int samples = 1);
  // White with one byte of opacity a pixel.
  static std::unique_ptr<Texture> coverage(int width, int height);
  ~Texture() override;

  int width() const { return width_; }
  int height() const { return height_; }
  Vec2 size() const { return {static_cast<float>(width_), static_cast<float>(height_)}; }
  bool isTarget() const { return kind_ == Kind::Target; }
  void setSmooth(bool smooth);  // pixels stay sharp by default
  void setRepeat(bool repeat);
  // Replaces a part, given from its upper left corner.
  void update(int x, int y, int width, int height, const uint8_t* pixels);
  Bytes readPixels() const;

  // For pictures that are read in the background: the first on any thread, with what is wrong
  // thrown; the second gives the texture its pixels, or an error in their place.
  static Bytes readFile(std::span<const uint8_t> file);
  void take(Bytes pixels, const std::string& error);

  uint32_t deviceTexture() const;
  uint32_t deviceFrame() const;  // to draw to; what was drawn is there after finishFrame
  void finishFrame() const;

 private:
  enum class Kind { Picture, Target, Coverage };
  Texture(Kind kind, int width, int height) : kind_(kind), width_(width), height_(height) {}
  void upload() const;
  void applySampling() const;
  uint32_t ownFrame() const;

  Kind kind_;
  int width_, height_, samples_ = 1;
  bool smooth_ = false, repeat_ = false;
  mutable Bytes pending_;  // rows from bottom to top, colours multiplied by opacity
  mutable uint32_t texture_ = 0, frame_ = 0;
  mutable uint32_t sampleBuffer_ = 0, sampleFrame_ = 0;  // of a target with several samples
};

// A part of a texture that is drawn as one picture. As a resource "ui/panel" is a PNG of its own;
// "ui/icons#12" is cell 12 of a sheet, counted row by row from the upper left. The resource
// "sprites" names borders, pivots and cells.
class Sprite final : public Asset {
 public:
  static constexpr const char* kExtensions = "png";
  static std::unique_ptr<Sprite> decode(const std::string& name, std::span<const uint8_t> bytes);
  static std::unique_ptr<Sprite> standIn(const std::string& name);
  static std::unique_ptr<Sprite> of(Texture& texture, Rect area, Vec2 pivot = {0.5f, 0.5f},
                                    Edges border = {}, float pixelsPerUnit = 100);
  static std::unique_ptr<Sprite> of(Texture& texture);  // all of it

  Rect uv() const;  // its area in fractions of the texture

  Ref<Texture> texture;
  Rect area;  // in pixels, y upwards from the texture's lower edge
  Vec2 pivot{0.5f, 0.5f};
  Edges border;  // what a sliced image keeps unstretched
  float pixelsPerUnit = 100;
};
