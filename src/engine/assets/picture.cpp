/*
 * Turns picture files and raw pixels into GL textures, render targets and sprites cut from them.
 * The pixels of a picture wait in pending_, with colours multiplied by opacity and the bottom row
 * first, until deviceTexture() uploads them on first use. Creating a texture therefore needs no GL
 * calls, but using one does. A PNG may also start out with just the size from its header and have
 * its reading completed through PictureReading. Sprites name an area of a texture in pixels from
 * the lower left, and the resource "sprites" supplies their pivot, border and cell size.
 */
#include "engine/assets/picture.h"

#include <GLES3/gl3.h>
#include <SDL_image.h>

#include <cstring>
#include <stdexcept>

#include "engine/assets/picture_reading.h"
#include "engine/assets/settings.h"
#include "engine/base/log.h"

namespace {
// Between the files' rows, from the top, and the device's, from the bottom.
Bytes flipped(const uint8_t* pixels, int rowBytes, int rows) {
  // Reversing the rows is its own inverse, so this serves both uploading and reading back.
  Bytes result(static_cast<size_t>(rowBytes) * rows);
  for (int y = 0; y < rows; ++y)
    std::memcpy(&result[static_cast<size_t>(rows - 1 - y) * rowBytes], pixels + y * rowBytes,
                rowBytes);
  return result;
}

// For the device: colours multiplied by their opacity blend and scale without dark or bright
// fringes.
Bytes prepared(const uint8_t* rgba, int width, int height) {
  const size_t row = static_cast<size_t>(width) * 4;
  Bytes result(row * height);
  for (int y = 0; y < height; ++y) {
    const uint8_t* from = rgba + y * row;
    uint8_t* to = result.data() + (height - 1 - y) * row;
    for (const uint8_t* end = from + row; from != end; from += 4, to += 4) {
      // (x * a + 127) / 255, rounded the same way without a division.
      const uint32_t a = from[3];
      for (int c = 0; c < 3; ++c) {
        // Example: 200 at opacity 128 gives 25728 here and 100 below; exactly it would be 100.4.
        const uint32_t product = from[c] * a + 128;
        to[c] = static_cast<uint8_t>((product + (product >> 8)) >> 8);
      }
      to[3] = from[3];
    }
  }
  return result;
}

// Undoes the multiplication of prepared(), with some loss: 200 at opacity 128 was stored as 100
// and comes back as 199. At opacity 0 no colour is left to restore, and at 255 nothing was
// changed. The limit of 255 is for pixels whose colour exceeds their opacity, as adding blends can
// leave them.
void divideOpacity(Bytes& rgba) {
  for (size_t i = 0; i + 3 < rgba.size(); i += 4) {
    int a = rgba[i + 3];
    if (a == 0 || a == 255) continue;
    for (int c = 0; c < 3; ++c)
      rgba[i + c] = static_cast<uint8_t>(std::min(255, (rgba[i + c] * 255 + a / 2) / a));
  }
}

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

// Its rows are without gaps.
Surface decodeFile(std::span<const uint8_t> file) {
  // The 1 lets SDL_image close the stream, also when reading fails. The stream reads from `file`
  // directly without a copy.
  Surface read(IMG_Load_RW(SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), 1));
  if (!read) throw std::runtime_error(IMG_GetError());
  // Callers treat the pixels as one block of width * 4 bytes a row, so a surface with padded rows
  // is converted as well.
  if (read->format->format == SDL_PIXELFORMAT_RGBA32 && read->pitch == read->w * 4) return read;
  Surface rgba(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0));
  if (!rgba) throw std::runtime_error(SDL_GetError());
  return rgba;
}

// What a PNG file says of its size at its beginning.
struct Size {
  int width, height;
};
std::optional<Size> sizeOf(std::span<const uint8_t> file) {
  static constexpr uint8_t kBegin[] = {0x89, 'P', 'N', 'G', '\r', '\n', 0x1a, '\n',
                                       0,    0,   0,   13,  'I',  'H',  'D',  'R'};
  // 24 bytes cover the signature, the head of the first chunk, and the width and height at 16 and
  // 20. Other formats give no size, and decode() then reads them at once.
  if (file.size() < 24 || !std::equal(std::begin(kBegin), std::end(kBegin), file.begin()))
    return {};
  auto number = [&](size_t at) {
    // The highest byte comes first: 0, 0, 1, 0 is 256. A number with its top bit set turns
    // negative and is refused below.
    return file[at] << 24 | file[at + 1] << 16 | file[at + 2] << 8 | file[at + 3];
  };
  const Size size{number(16), number(20)};
  if (size.width <= 0 || size.height <= 0) return {};
  return size;
}

// What the resource "sprites" says about pictures. A name that ends in "*" holds for all that begin
// like it; the first that fits counts.
struct SpriteNotes final : SettingsOf<SpriteNotes> {
  struct Note {
    std::string name;
    Edges border;
    Vec2 pivot{0.5f, 0.5f}, cell;
    float pixelsPerUnit = 100;

    void fields(Fields& f) {
      f("name", name)("border", border)("pivot", pivot)("cell", cell);
      f("pixelsPerUnit", pixelsPerUnit);
    }
    bool fits(const std::string& path) const {
      if (name.ends_with('*')) return path.starts_with(name.substr(0, name.size() - 1));
      return path == name;
    }
  };
  std::vector<Note> sprites;
  void fields(Fields& f) override { f("sprite", sprites); }

  static Note of(const std::string& path) {
    if (Assets::hasResource("sprites", kExtensions))
      for (const Note& note : Assets::resource<SpriteNotes>("sprites").sprites)
        if (note.fits(path)) return note;
    return {};
  }
};

// Cells count from 0, row by row from the top left, while the area is measured from the bottom. In
// a texture of 128 x 64 with cells of 32, number 5 is column 1 of row 1 and gives {32, 0, 32, 32}.
// A number past the last row gives a negative y, which Sprite::decode() checks for.
Rect cellArea(const Texture& texture, Vec2 cell, int number) {
  // At least one column, as a cell wider than the texture would otherwise lead to a division by
  // zero.
  int columns = std::max(1, TruncToInt(texture.size().x / cell.x));
  float x = static_cast<float>(number % columns), y = static_cast<float>(number / columns);
  return {x * cell.x, texture.size().y - (y + 1) * cell.y, cell.x, cell.y};
}
}  // namespace

void blendField(Fields& f, BlendMode& blend) {
  f.oneOf(
      "blend", blend,
      {{"normal", BlendMode::Normal}, {"add", BlendMode::Add}, {"multiply", BlendMode::Multiply}});
}

std::unique_ptr<Texture> Texture::decode(const std::string&, std::span<const uint8_t> bytes) {
  const auto size = PictureReading::MayBeLater::holds() ? sizeOf(bytes) : std::nullopt;
  if (!size) {
    const Surface read = decodeFile(bytes);
    return fromPixels(read->w, read->h, static_cast<const uint8_t*>(read->pixels));
  }
  // The size is known here but the pixels are not; deviceTexture() calls PictureReading::finish()
  // before it uploads.
  std::unique_ptr<Texture> texture(new Texture(Kind::Picture, size->width, size->height));
  PictureReading::begin(*texture, bytes);
  return texture;
}

Bytes Texture::readFile(std::span<const uint8_t> file) {
  const Surface read = decodeFile(file);
  return prepared(static_cast<const uint8_t*>(read->pixels), read->w, read->h);
}

void Texture::take(Bytes pixels, const std::string& error) {
  pending_ = std::move(pixels);
  if (error.empty()) return;
  Log::error("can't load {}: {}", path(), error);
  const std::unique_ptr<Texture> shown = standIn(path());
  width_ = shown->width_;
  height_ = shown->height_;
  pending_ = std::move(shown->pending_);
  // Sprites keep the areas of the expected size: one 64 wide on a texture 2 wide spans 32 widths,
  // which repeating fills with checks.
  setRepeat(true);
}

std::unique_ptr<Texture> Texture::standIn(const std::string&) {
  static constexpr uint8_t kChecks[] = {255, 0, 255, 255, 40,  0, 40,  255,
                                        40,  0, 40,  255, 255, 0, 255, 255};
  return fromPixels(2, 2, kChecks);
}

std::unique_ptr<Texture> Texture::fromPixels(int width, int height, const uint8_t* rgba) {
  std::unique_ptr<Texture> texture(new Texture(Kind::Picture, width, height));
  texture->pending_ = prepared(rgba, width, height);
  return texture;
}

std::unique_ptr<Texture> Texture::target(int width, int height, int samples) {
  std::unique_ptr<Texture> texture(
      new Texture(Kind::Target, std::max(1, width), std::max(1, height)));
  texture->samples_ = samples;
  return texture;
}

std::unique_ptr<Texture> Texture::coverage(int width, int height) {
  std::unique_ptr<Texture> texture(new Texture(Kind::Coverage, width, height));
  // Starts out blank: storage that is created without pixels has undefined content, and glyphs
  // cover just parts of it.
  texture->pending_.resize(static_cast<size_t>(width) * height);
  return texture;
}

Texture::~Texture() {
  // With neither a device texture nor pixels, it may still be waiting to be read, and
  // PictureReading must not keep hold of it.
  if (!texture_ && pending_.empty()) PictureReading::forget(*this);
  if (frame_) glDeleteFramebuffers(1, &frame_);
  if (sampleFrame_) glDeleteFramebuffers(1, &sampleFrame_);
  if (sampleBuffer_) glDeleteRenderbuffers(1, &sampleBuffer_);
  if (texture_) glDeleteTextures(1, &texture_);
}

void Texture::setSmooth(bool smooth) {
  smooth_ = smooth;
  // Before the upload the flag is just remembered; upload() applies it.
  if (texture_) applySampling();
}

void Texture::setRepeat(bool repeat) {
  repeat_ = repeat;
  if (texture_) applySampling();
}

void Texture::applySampling() const {
  glBindTexture(GL_TEXTURE_2D, texture_);
  int filter = smooth_ ? GL_LINEAR : GL_NEAREST, wrap = repeat_ ? GL_REPEAT : GL_CLAMP_TO_EDGE;
  // Must be set even for plain use: GL's default for shrinking expects mipmaps, and without them
  // the texture would count as incomplete.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
}

void Texture::upload() const {
  glGenTextures(1, &texture_);
  // Also binds the new texture, which the calls below depend on.
  applySampling();
  const void* pixels = pending_.empty() ? nullptr : pending_.data();
  // Rows of one byte a pixel need not end on a multiple of 4, which GL assumes by default.
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  if (kind_ == Kind::Coverage) {
    glTexImage2D(GL_TEXTURE_2D, 0, GL_R8, width_, height_, 0, GL_RED, GL_UNSIGNED_BYTE, pixels);
    // Reading any channel gives the coverage, so a glyph acts like a white picture multiplied by
    // its opacity and blends in the same way.
    for (int channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
      glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
  } else {
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width_, height_, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
  }
  // Frees the copy in memory; from here on the pixels are on the device alone.
  pending_ = {};
}

uint32_t Texture::deviceTexture() const {
  if (texture_) return texture_;
  if (kind_ == Kind::Picture) {
    // Returns 0 without uploading, so a later call tries again. Callers have to expect 0.
    if (PictureReading::Glance::leavesOut(*this)) return 0;
    PictureReading::finish(*this);
  }
  upload();
  return texture_;
}

// Where to draw. With several samples this is a separate buffer, created on first use, and
// finishFrame() must bring its content into the texture before that is shown or read. With one
// sample drawing goes directly to the texture.
uint32_t Texture::deviceFrame() const {
  if (samples_ <= 1) return ownFrame();
  if (sampleFrame_) return sampleFrame_;
  int most = 0;
  glGetIntegerv(GL_MAX_SAMPLES, &most);
  glGenRenderbuffers(1, &sampleBuffer_);
  glBindRenderbuffer(GL_RENDERBUFFER, sampleBuffer_);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, std::min(samples_, most), GL_RGBA8, width_,
                                   height_);
  glGenFramebuffers(1, &sampleFrame_);
  glBindFramebuffer(GL_FRAMEBUFFER, sampleFrame_);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, sampleBuffer_);
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
  return sampleFrame_;
}

void Texture::finishFrame() const {
  if (!sampleFrame_) return;
  // Fetched before the two bindings below, because creating it binds GL_FRAMEBUFFER and so would
  // replace both.
  const uint32_t own = ownFrame();
  glBindFramebuffer(GL_READ_FRAMEBUFFER, sampleFrame_);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, own);
  glBlitFramebuffer(0, 0, width_, height_, 0, 0, width_, height_, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

uint32_t Texture::ownFrame() const {
  if (frame_) return frame_;
  uint32_t texture = deviceTexture();
  glGenFramebuffers(1, &frame_);
  glBindFramebuffer(GL_FRAMEBUFFER, frame_);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
  glClearColor(0, 0, 0, 0);
  // The storage of a new target has undefined content. A picture keeps its pixels, which
  // readPixels() reads through this frame.
  if (isTarget()) glClear(GL_COLOR_BUFFER_BIT);
  return frame_;
}

// Position and rows count from the top. An area that isn't wholly inside the texture is ignored.
void Texture::update(int x, int y, int width, int height, const uint8_t* pixels) {
  if (x < 0 || y < 0 || width <= 0 || height <= 0 || x + width > width_ || y + height > height_)
    return;
  bool colored = kind_ != Kind::Coverage;
  const Bytes rows = colored ? prepared(pixels, width, height) : flipped(pixels, width, height);
  glBindTexture(GL_TEXTURE_2D, deviceTexture());
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  // Turned to GL's count from the bottom: in a texture 100 high, 20 rows at y 10 start at 70.
  glTexSubImage2D(GL_TEXTURE_2D, 0, x, height_ - y - height, width, height,
                  colored ? GL_RGBA : GL_RED, GL_UNSIGNED_BYTE, rows.data());
}

// Gives RGBA from the top row down, with colours no longer multiplied by opacity. It reads the
// texture's own frame, so for a target with several samples finishFrame() has to come first.
Bytes Texture::readPixels() const {
  Bytes rows(static_cast<size_t>(width_) * height_ * 4);
  glBindFramebuffer(GL_FRAMEBUFFER, ownFrame());
  glPixelStorei(GL_PACK_ALIGNMENT, 1);
  glReadPixels(0, 0, width_, height_, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
  Bytes result = flipped(rows.data(), width_ * 4, height_);
  divideOpacity(result);
  return result;
}

std::unique_ptr<Sprite> Sprite::decode(const std::string& name, std::span<const uint8_t> bytes) {
  // "sheet#5" is cell 5 of "sheet". Without a '#' the whole name is the picture, and the sprite
  // covers all of it.
  const std::string sheet = name.substr(0, name.find('#'));
  const SpriteNotes::Note note = SpriteNotes::of(sheet);
  // The cells of a sheet share its texture.
  Texture& texture = Assets::hasResource(sheet, Texture::kExtensions)
                         ? Assets::resource<Texture>(sheet)
                         : Assets::keep(Texture::decode(sheet, bytes), sheet);
  Rect area{0, 0, texture.size().x, texture.size().y};
  if (sheet.size() < name.size()) {
    if (note.cell.x <= 0 || note.cell.y <= 0)
      throw std::runtime_error("no cell size is given for the sheet " + sheet);
    // The 1 skips the '#'. Without digits after it atoi() gives cell 0.
    area = cellArea(texture, note.cell, std::atoi(name.c_str() + sheet.size() + 1));
    if (area.y < 0) throw std::runtime_error("the sheet has no such cell");
  }
  return of(texture, area, note.pivot, note.border, note.pixelsPerUnit);
}

std::unique_ptr<Sprite> Sprite::standIn(const std::string& name) {
  Texture& texture = Assets::keep(Texture::standIn(name), name);
  texture.setRepeat(true);
  // An area of 32 x 32 on a texture of 2 x 2 shows the checks 16 times each way, which needs the
  // repeat set above.
  return of(texture, {0, 0, 32, 32});
}

std::unique_ptr<Sprite> Sprite::of(Texture& texture, Rect area, Vec2 pivot, Edges border,
                                   float pixelsPerUnit) {
  auto sprite = std::make_unique<Sprite>();
  sprite->texture = &texture;
  sprite->area = area;
  sprite->pivot = pivot;
  sprite->border = border;
  sprite->pixelsPerUnit = pixelsPerUnit;
  return sprite;
}

std::unique_ptr<Sprite> Sprite::of(Texture& texture) {
  return of(texture, {0, 0, texture.size().x, texture.size().y});
}

// The area as fractions of the texture, from the texture's size at the time of the call. Without a
// texture it divides by 1.
Rect Sprite::uv() const {
  Vec2 size = texture ? texture->size() : Vec2{1, 1};
  return {area.x / size.x, area.y / size.y, area.w / size.x, area.h / size.y};
}
