/*
 * Draws a frame in one pass from scene to device. collect lays out the canvases and sorts the live
 * Layered things once; the cameras and then the window each walk that sorted list through
 * drawSeen, which fills the one DrawList that PainterDevice owns. A list lives between begin,
 * which resets it and picks the target, and finish, which sends its batches, so one must be
 * finished before the next begins. While rehearsing, begin, clear and finish leave out their
 * device calls, but the lists are still built and counted.
 */
#include "engine/draw/painter.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "engine/assets/font.h"
#include "engine/assets/picture_reading.h"
#include "engine/base/clock.h"
#include "engine/draw/camera.h"
#include "engine/draw/drawable.h"
#include "engine/engine.h"
#include "engine/scene/object.h"
#include "engine/ui/canvas.h"

// Sends what a DrawList collected to the graphics device.
class PainterDevice {
 public:
  PainterDevice();
  ~PainterDevice();

  // Where and at which scale the following lists are drawn.
  struct Frame {
    const Texture* target;  // the window when none
    int x, y, width, height;
    Rect view;  // of the world
  };
  DrawList& begin(const Frame& frame);
  void clear(Color color);
  void finish();  // draws what was collected

  // A picture of this size to draw to, kept for the next frame.
  Texture& spare(size_t number, int width, int height);  // 0 or 1

  // Summed by finish over the lists; drawAll sets it back to zero when a frame starts.
  Painter::Counts counts;
  bool rehearsing = false;

 private:
  void use(const DrawList::Batch& batch);
  void clipTo(const std::optional<Rect>& area);

  Frame frame_{};
  DrawList list_;
  // The array remembers the vertex layout and the index buffer; buffer 0 holds vertices, buffer 1
  // indices.
  uint32_t array_ = 0, buffers_[2] = {};
  std::unique_ptr<Texture> white_, spares_[2];
  Ref<Material> plain_;
};

namespace {
std::unique_ptr<PainterDevice> device;

struct Entry {
  Layered::SortKey key;
  Layered* layered;
  bool operator<(const Entry& o) const { return key < o.key; }
};
// The pointers own nothing; collect rebuilds the list before it is walked.
std::vector<Entry> entries;
Ref<Layered> cover;
bool readyToUncover = true;  // whether the last frame had all pictures

// Without a camera, as for the window, the layer mask is left out and seenBy gets null.
void drawSeen(const Camera* camera, std::span<const Entry> among, DrawList& list) {
  for (const Entry& entry : among) {
    Layered& layered = *entry.layered;
    // Bit n of the mask stands for layer n: a mask of 32 shows layer 5. The & 31 keeps the shift
    // within the mask's 32 bits.
    if (camera && !(camera->layers >> (layered.object().layer & 31) & 1)) continue;
    if (!layered.seenBy(camera)) continue;
    // The list is shared, so its state is reset for each entry before setUp; otherwise the clip or
    // blending of the last one would carry over.
    list.place = layered.object().toWorld();
    list.color = {};
    list.blend = BlendMode::Normal;
    list.material = nullptr;
    list.clip.reset();
    list.setOverlay({});
    layered.setUp(list);
    Engine::guarded("drawing", [&] { layered.draw(list); });
  }
}
}  // namespace

PainterDevice::PainterDevice() {
  static constexpr uint8_t kWhite[] = {255, 255, 255, 255};
  white_ = Texture::fromPixels(1, 1, kWhite);
  plain_ = &Material::create(Assets::keep(Shader::standIn("plain"), "plain"));

  glGenVertexArrays(1, &array_);
  glGenBuffers(2, buffers_);
  // The array comes first, since it records the index buffer bound after it. Attribute pointers
  // likewise record the vertex buffer bound at the time of the call.
  glBindVertexArray(array_);
  glBindBuffer(GL_ARRAY_BUFFER, buffers_[0]);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers_[1]);
  using Vertex = DrawList::DeviceVertex;
  // Bytes are normalized, so 255 reaches the shader as 1.0; floats go through unchanged.
  auto attribute = [](uint32_t place, int count, GLenum type, size_t offset) {
    glEnableVertexAttribArray(place);
    glVertexAttribPointer(place, count, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                          reinterpret_cast<const void*>(offset));
  };
  attribute(0, 2, GL_FLOAT, offsetof(Vertex, position));
  attribute(1, 2, GL_FLOAT, offsetof(Vertex, uv));
  attribute(2, 4, GL_FLOAT, offsetof(Vertex, color));
  attribute(3, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, added));
}

PainterDevice::~PainterDevice() {
  glDeleteVertexArrays(1, &array_);
  glDeleteBuffers(2, buffers_);
}

DrawList& PainterDevice::begin(const Frame& frame) {
  frame_ = frame;
  if (!rehearsing) {
    glBindFramebuffer(GL_FRAMEBUFFER, frame.target ? frame.target->deviceFrame() : 0);
    glViewport(frame.x, frame.y, frame.width, frame.height);
  }
  list_.reset();
  // A frame 720 pixels high over a view 20 units high gives 36. An empty view, as drawAll uses
  // just to clear the window, gives 1 instead of a division by zero.
  list_.pixelsPerUnit = frame.view.h > 0 ? static_cast<float>(frame.height) / frame.view.h : 1;
  list_.pixelOrigin = frame.view.min();
  list_.view = frame.view;
  return list_;
}

void PainterDevice::clear(Color color) {
  if (rehearsing) return;
  // glClear ignores the viewport but heeds the scissor, which keeps the clearing inside the
  // frame's rectangle.
  glEnable(GL_SCISSOR_TEST);
  glScissor(frame_.x, frame_.y, frame_.width, frame_.height);
  // Colours are multiplied by their alpha, as the GL_ONE blending in use expects: white at half
  // alpha becomes 0.5 in all four channels.
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(GL_COLOR_BUFFER_BIT);
  glDisable(GL_SCISSOR_TEST);
}

void PainterDevice::clipTo(const std::optional<Rect>& area) {
  if (!area) return glDisable(GL_SCISSOR_TEST);
  const float scale = list_.pixelsPerUnit;
  auto pixel = [&](float world, float origin) {
    // Edges are rounded, not sizes, so neighbours meet without a gap: at 10 pixels per unit, an
    // area from 0.26 to 0.76 covers pixels 3 to 8, and one that starts at 0.76 starts at 8.
    return TruncToInt(std::floor((world - origin) * scale + 0.5f));
  };
  const int x = pixel(area->x, frame_.view.x), y = pixel(area->y, frame_.view.y);
  const int right = pixel(area->x + area->w, frame_.view.x);
  const int top = pixel(area->y + area->h, frame_.view.y);
  glEnable(GL_SCISSOR_TEST);
  // A negative size is an error in OpenGL, so an inverted area becomes an empty one.
  glScissor(frame_.x + x, frame_.y + y, std::max(0, right - x), std::max(0, top - y));
}

void PainterDevice::use(const DrawList::Batch& batch) {
  const Material& material = batch.material ? *batch.material : *plain_;
  const Shader::Program& program = material.shader().program(material.keywords());
  glUseProgram(program.number);

  const Rect& view = frame_.view;
  const Vec2 scale = Vec2{2, 2} / view.size(), center = view.center();
  // Scale and offset take the world to -1..1. For a view from x 10 to 30 the scale is 0.1 and the
  // offset -2, so 10 lands on -1 and 30 on 1.
  glUniform4f(program.place("View"), scale.x, scale.y, -center.x * scale.x, -center.y * scale.y);
  glUniform2f(program.place("TargetSize"), static_cast<float>(frame_.width),
              static_cast<float>(frame_.height));
  glUniform1f(program.place("PixelsPerUnit"), list_.pixelsPerUnit);
  // Wrapping each hour keeps the float fine enough for smooth motion; effects see it jump back to
  // 0 then.
  glUniform1f(program.place("Seconds"), static_cast<float>(std::fmod(Time::now(), 3600.0)));

  // The batch's own texture goes before the material's _MainTex; white is used when neither is
  // there.
  const Texture* main = batch.texture;
  int unit = 0;
  for (const Material::Value& value : material.values()) {
    const int place = program.place(value.property);
    if (place < 0) continue;
    const Vec4& v = value.value;
    if (value.count == 1) glUniform1f(place, v.x);
    if (value.count == 4) glUniform4f(place, v.x, v.y, v.z, v.w);
    if (value.count > 0) continue;
    const Texture* texture = value.texture ? value.texture.get() : white_.get();
    if (value.property == "_MainTex") {
      if (!main) main = texture;
      continue;
    }
    const uint32_t number = texture->deviceTexture();
    // Further textures count from unit 1, because unit 0 is kept for _MainTex.
    glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(++unit));
    glBindTexture(GL_TEXTURE_2D, number);
    glUniform1i(place, unit);
  }
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D, (main ? main : white_.get())->deviceTexture());
  glUniform1i(program.place("_MainTex"), 0);

  switch (batch.blend) {
    case BlendMode::Normal:
      glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
      break;
    case BlendMode::Add:
      // Adding and multiplying leave the target's alpha as it was.
      glBlendFuncSeparate(GL_ONE, GL_ONE, GL_ZERO, GL_ONE);
      break;
    case BlendMode::Multiply:
      // Gives target * (source + 1 - alpha): a source with alpha 0 changes nothing, an opaque 0.5
      // halves the target.
      glBlendFuncSeparate(GL_DST_COLOR, GL_ONE_MINUS_SRC_ALPHA, GL_ZERO, GL_ONE);
      break;
  }
  clipTo(batch.clip);
}

void PainterDevice::finish() {
  if (list_.batches_.empty()) return;
  list_.sortIndices();
  counts.calls += static_cast<int>(list_.batches_.size());
  counts.triangles += static_cast<int>(list_.indices_.size() / 3);
  if (rehearsing) return;

  glBindVertexArray(array_);
  glBindBuffer(GL_ARRAY_BUFFER, buffers_[0]);
  // Replacing the whole store lets the driver hand out new memory instead of waiting for draws
  // that still read the old.
  auto send = [](GLenum kind, const auto& values) {
    glBufferData(kind, static_cast<GLsizeiptr>(values.size() * sizeof(values[0])), values.data(),
                 GL_STREAM_DRAW);
  };
  send(GL_ARRAY_BUFFER, list_.vertices_);
  send(GL_ELEMENT_ARRAY_BUFFER, list_.sorted_);
  glEnable(GL_BLEND);
  size_t begin = 0;
  // A batch stores just its end, and the one before gives its start: ends of 6 and 18 draw 6
  // indices from byte 0, then 12 from byte 24.
  for (const DrawList::Batch& batch : list_.batches_) {
    use(batch);
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.end - begin), GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(begin * sizeof(uint32_t)));
    begin = batch.end;
  }
  glDisable(GL_SCISSOR_TEST);
}

// Another size replaces the texture, so a reference holds only until the same number is asked for
// in a different size.
Texture& PainterDevice::spare(size_t number, int width, int height) {
  std::unique_ptr<Texture>& spare = spares_[number];
  if (!spare || spare->width() != width || spare->height() != height)
    spare = Texture::target(width, height);
  return *spare;
}

namespace {
void collect() {
  Font::refresh();
  Canvas::fitAll();
  entries.clear();
  for (Layered* layered : Layered::all())
    if (layered->live()) entries.push_back({layered->sortKey(), layered});
  // std::sort doesn't keep the order of equal keys; things that must not swap need keys that
  // differ.
  std::sort(entries.begin(), entries.end());
}

void drawCamera(const Camera& camera) {
  const Vec2 whole = camera.target ? camera.target->size() : Screen::size();
  auto pixel = [](float place) { return TruncToInt(std::floor(place + 0.5f)); };
  PainterDevice::Frame frame;
  frame.target = camera.target;
  frame.x = pixel(camera.viewport.x * whole.x);
  frame.y = pixel(camera.viewport.y * whole.y);
  // Width comes from rounded edges, so viewports that share an edge leave no gap: two halves of
  // 1281 pixels get 641 and 640.
  frame.width = pixel((camera.viewport.x + camera.viewport.w) * whole.x) - frame.x;
  frame.height = pixel((camera.viewport.y + camera.viewport.h) * whole.y) - frame.y;
  frame.view = camera.view();
  if (frame.width <= 0 || frame.height <= 0) return;

  // Passes take turns with two textures; the last one draws to the camera's own target.
  const PainterDevice::Frame final = frame;
  const size_t passes = camera.passes.size();
  // Tells where the picture goes after so many passes. With two passes: spare 0, spare 1, then the
  // real target. Spares are just as large as the viewport, hence the origin at 0.
  auto stage = [&](size_t done) {
    if (done == passes) return final;
    PainterDevice::Frame between = final;
    between.target = &device->spare(done % 2, frame.width, frame.height);
    between.x = between.y = 0;
    return between;
  };
  frame = stage(0);
  DrawList& list = device->begin(frame);
  // A spare still holds an older picture, so it is cleared even for a camera that doesn't clear,
  // then to transparent.
  if (camera.clear || passes) device->clear(camera.clear ? camera.background : Color{0, 0, 0, 0});
  if (camera.backdrop) list.quad(camera.backdrop, frame.view, {0, 0, 1, 1});
  drawSeen(&camera, entries, list);
  device->finish();
  for (size_t i = 0; i < passes; ++i) {
    // Taken before frame moves on: the target of the last stage is the source of this one.
    auto* picture = const_cast<Texture*>(frame.target);
    frame = stage(i + 1);
    // begin returns the same list that the reference above names; the material is set after its
    // reset.
    device->begin(frame).material = camera.passes[i];
    // The last pass isn't preceded by a clear, so it blends over what the target already shows.
    if (i + 1 < passes) device->clear({0, 0, 0, 0});
    list.quad(picture, frame.view, {0, 0, 1, 1});
    device->finish();
  }
  if (camera.target && !device->rehearsing) camera.target->finishFrame();
}

void drawWindow(std::span<const Entry> among) {
  PainterDevice::Frame frame{};
  frame.width = Screen::width();
  frame.height = Screen::height();
  frame.view = Canvas::windowView();
  drawSeen(nullptr, among, device->begin(frame));
  device->finish();
}

void drawAll() {
  device->counts = {};
  collect();
  PainterDevice::Frame window{};
  window.width = Screen::width();
  window.height = Screen::height();
  device->begin(window);
  // Camera viewports may leave parts of the window free, which then stay black.
  device->clear({0, 0, 0, 1});

  static std::vector<std::pair<int, size_t>> turns;  // equal orders: the older camera first
  turns.clear();
  const std::vector<Camera*>& cameras = Camera::all();
  for (size_t i = 0; i < cameras.size(); ++i)
    if (cameras[i]->live()) turns.emplace_back(cameras[i]->order, i);
  std::sort(turns.begin(), turns.end());

  // Without a cover, or with one that isn't live, this is the end, and the last drawWindow gets
  // nothing.
  const auto front = std::ranges::find(entries, cover.get(), &Entry::layered);
  {
    // The glance spans the cameras and what lies below the cover. The cover is drawn after its
    // scope, so its own pictures don't count for readyToUncover.
    const PictureReading::Glance glance(front != entries.end());
    for (const auto& [order, number] : turns) drawCamera(*cameras[number]);
    drawWindow({entries.begin(), front});
    readyToUncover = glance.complete();
  }
  drawWindow({front, entries.end()});
}
}  // namespace

void Painter::open() {
  device = std::make_unique<PainterDevice>();
}

void Painter::close() {
  device.reset();
  entries = {};
  cover = nullptr;
}

void Painter::drawFrame() {
  device->rehearsing = false;
  drawAll();
}

void Painter::arrangeFrame() {
  // After a rehearsal this lets a later draw reach the device again.
  device->rehearsing = false;
  collect();
}

void Painter::rehearseFrame() {
  device->rehearsing = true;
  drawAll();
}

void Painter::draw(Camera& camera) {
  // Sorted anew, as the scene may have changed since the last frame. Whether anything is sent
  // depends on what that frame left in rehearsing.
  collect();
  drawCamera(camera);
}

void Painter::setCover(Layered* hiding) {
  cover = hiding;
}

bool Painter::isReadyToUncover() {
  return readyToUncover;
}

Painter::Counts Painter::counts() {
  return device ? device->counts : Counts{};
}
