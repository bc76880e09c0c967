/*
 * Keeps a list of the cameras, which they join in the constructor and leave in the destructor, and
 * converts places between the world, the viewport and the target's pixels. All conversions rest on
 * view(), the part of the world that is seen. The list doesn't own the cameras.
 */
#include "engine/draw/camera.h"

#include "engine/draw/painter.h"
#include "engine/engine.h"
#include "engine/scene/fields.h"
#include "engine/scene/object.h"

namespace {
std::vector<Camera*> cameras;

Vec2 wholeSize(const Camera& camera) {
  return camera.target ? camera.target->size() : Screen::size();
}
}  // namespace

Camera::Camera() {
  cameras.push_back(this);
}

Camera::~Camera() {
  std::erase(cameras, this);
}

Camera* Camera::main() {
  for (Camera* camera : cameras)
    if (camera->live() && camera->object().tag == "MainCamera") return camera;
  return nullptr;
}

const std::vector<Camera*>& Camera::all() {
  return cameras;
}

void Camera::fields(Fields& f) {
  f("halfHeight", halfHeight)("viewport", viewport)("layers", layers)("order", order);
  f("clear", clear)("background", background)("passes", passes);
}

Vec2 Camera::targetSize() const {
  return wholeSize(*this) * viewport.size();
}

float Camera::aspect() const {
  Vec2 size = targetSize();
  // A target without height counts as square, which avoids dividing by zero.
  return size.y > 0 ? size.x / size.y : 1;
}

Rect Camera::view() const {
  // The height is fixed and the width follows the target: halfHeight 5 on 800 by 400 pixels shows
  // 20 by 10 units.
  const Vec2 half{halfHeight * aspect(), halfHeight}, center = object().worldPosition();
  return {center.x - half.x, center.y - half.y, half.x * 2, half.y * 2};
}

Vec2 Camera::worldToViewport(Vec2 world) const {
  const Rect seen = view();
  return (world - seen.min()) / seen.size();
}
Vec2 Camera::viewportToWorld(Vec2 fraction) const {
  const Rect seen = view();
  return seen.min() + fraction * seen.size();
}
Vec2 Camera::worldToScreen(Vec2 world) const {
  // With a viewport over the right half of 800 pixels, the middle of the view lies at (0.5 + 0.5 *
  // 0.5) * 800 = 600.
  return (viewport.min() + worldToViewport(world) * viewport.size()) * wholeSize(*this);
}
Vec2 Camera::screenToWorld(Vec2 pixels) const {
  return viewportToWorld((pixels / wholeSize(*this) - viewport.min()) / viewport.size());
}

void Camera::renderTo(Texture& texture) {
  // Put aside during the drawing, so that the picture fills the whole texture, and given back
  // afterwards.
  const Ref<Texture> ownTarget = std::exchange(target, &texture);
  const Rect ownViewport = std::exchange(viewport, Rect{0, 0, 1, 1});
  Painter::draw(*this);
  target = ownTarget;
  viewport = ownViewport;
}
