/*
 * Fits the view to the screen, zooms and turns it over time, and lets the map camera glide after a
 * target without leaving the map. The screen gives a virtual size in pixels, and that, divided by
 * the zoom, gives the half height that the camera draws with. In each late frame the follower
 * takes a damped step from where it stands and is then pushed back inside the map.
 */
#include "characters/move_camera.h"

#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/draw/tile_map.h"
#include "engine/engine.h"
#include "engine/scene/fields.h"

// --- zoom

void BaseCamera::onCreate() {
  CameraObject = object().get<Camera>();
  SetVirtualSize();
  // Calculates without touching the camera; as m_prev_zoom starts at 0, the first onFrame at a
  // zoom of 1 hands the size over.
  UpdateNowOrthGrahicSize(true);
}

// The side with the smaller ratio keeps its inscribed length and the other one grows. 1280 by 2400
// gives the ratios 2 and 2.5, so the width stays 640 and the height becomes 2400 / 2 = 1200, with
// a base size of 6.
void BaseCamera::SetVirtualSize() {
  const Vec2 screen = Screen::size();
  m_ratio_w = screen.x / INSCRIBED_VIRTUAL_WIDTH;
  m_ratio_h = screen.y / INSCRIBED_VIRTUAL_HEIGHT;
  m_virtual_w = m_ratio_w > m_ratio_h ? screen.x / m_ratio_h : INSCRIBED_VIRTUAL_WIDTH;
  m_virtual_h = m_ratio_w < m_ratio_h ? screen.y / m_ratio_w : INSCRIBED_VIRTUAL_HEIGHT;
  m_base_orthographic_size = m_virtual_h * 0.5f / PIXELS_PER_UNIT;
}

void BaseCamera::UpdateNowOrthGrahicSize(bool calc_only) {
  // Half of the visible height in world units: 960 pixels at zoom 2 give 960 / 4 / 100 = 2.4. The
  // zoom must not be 0.
  m_now_orthographic_size = m_virtual_h / (m_zoom * 2) / PIXELS_PER_UNIT;
  if (!calc_only && CameraObject) CameraObject->halfHeight = m_now_orthographic_size;
}

void BaseCamera::SetZoom(float zoom) {
  m_zoom = zoom;
  UpdateNowOrthGrahicSize(false);
}

void BaseCamera::onFrame() {
  // The halves and paddings behind GetOrgX and GetOrgY are renewed below and not by SetZoom, so
  // they follow a change one onFrame later.
  if (Util::ApproximatelyEqual(m_zoom, m_prev_zoom) && Screen::size() == m_prev_screen) return;
  m_prev_zoom = m_zoom;
  m_prev_screen = Screen::size();
  SetVirtualSize();
  UpdateNowOrthGrahicSize(false);
  m_half_w = m_virtual_w / 2;
  m_half_h = m_virtual_h / 2;
  m_padding_w = (m_virtual_w - INSCRIBED_VIRTUAL_WIDTH) / 2;
  m_padding_h = (m_virtual_h - INSCRIBED_VIRTUAL_HEIGHT) / 2;
}

Routine BaseCamera::Zoom(Ref<BaseCamera> camera, float zoom, float time,
                         std::function<void()> done) {
  const double end = Time::now() + time;
  const float from = camera->m_zoom;
  while (time > 0 && Time::now() < end) {
    // The rate is the share of time left, hence the target comes first and the start second.
    camera->SetZoom(lerp(zoom, from, Util::RestRate(end, Time::now(), time)));
    co_yield Wait::frame();
    if (!camera) co_return;  // gone with its scene
  }
  // Lands on the exact value, which the last frame may have missed; with a time of 0 this is the
  // whole zoom.
  camera->SetZoom(zoom);
  if (done) done();
}

// Makes whole turns, with the sign of `count` as the direction. Two turns at half time stand at
// `from` + 360 degrees, and the end is the starting angle again.
Routine BaseCamera::Rotate(Ref<BaseCamera> camera, int count, float time) {
  if (count == 0) co_return;
  const double end = Time::now() + time;
  const float from = camera->object().rotation();
  while (Time::now() < end) {
    const float rate = 1 - Util::RestRate(end, Time::now(), time);
    camera->object().setRotation(from + rate * 360 * static_cast<float>(count));
    co_yield Wait::frame();
    if (!camera) co_return;
  }
  camera->object().setRotation(from);
}

// --- following

namespace {
// A critically damped spring: reaches its target in about `time` without swinging over it.
Vec2 smoothDamp(Vec2 from, Vec2 to, Vec2& speed, float time, float delta) {
  if (delta <= 0) return from;
  const float omega = 2 / std::max(time, 0.0001f), x = omega * delta;
  // Comes close to exp(-x) without calling it. With a time of 0.12 and a delta of 0.02, x is 0.333
  // and the decay 0.717; from rest, 1.333 * 0.717 = 0.956 of the distance is left after this step.
  const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
  const Vec2 change = from - to, pull = (speed + change * omega) * delta;
  Vec2 next = to + (change + pull) * decay;
  speed = (speed - pull * omega) * decay;
  // The step went past the target, so it ends there and the speed is dropped.
  if ((to - from).dot(next - to) > 0) {
    next = to;
    speed = {};
  }
  return next;
}

// How far a side of the view has to move to lie within the map; in the middle where it can't.
float inside(float from, float length, float map_from, float map_length) {
  // `low` pushes forward and `high` pulls back. A view from 8 to 13 on a map from 0 to 10 gets 0
  // and -3, and so starts at 5.
  const float low = std::max(map_from - from, 0.0f);
  const float high = std::min(map_from + map_length - from - length, 0.0f);
  if (length >= map_length || (low != 0 && high != 0))
    return map_from + map_length / 2 - from - length / 2;
  return low + high;
}
}  // namespace

void MoveCamera::fields(Fields& f) {
  f("m_traking_late_time", m_traking_late_time)("m_traking_keep_inside", m_traking_keep_inside);
}

void MoveCamera::RunTraking() {
  Vec2 goal;
  if (!IsTargetTrakingVector(goal)) return;
  const Vec2 from = object().worldPosition();
  object().setWorldPosition(
      smoothDamp(from, goal, m_traking_spd, m_traking_late_time, Time::delta()));
  // Comes after the damped step, so the next one starts from a place that has been corrected; the
  // speed stays as the spring left it.
  if (m_traking_keep_inside) RequestKeepInside();
}

bool MoveCamera::IsTargetTrakingVector(Vec2& pos) const {
  if (!m_traking_enable || !m_traking_target) return false;
  pos = m_traking_target->worldPosition();
  return true;
}

void MoveCamera::SetTrakingPosition() {
  if (!m_traking_target) return;
  // Otherwise the spring would carry the old motion on from the new place.
  m_traking_spd = {};
  object().setWorldPosition(m_traking_target->worldPosition());
}

// Leaves target and speed alone, so a camera that is following glides back from here.
void MoveCamera::ResetCamera(Vec2 pos) {
  object().setWorldPosition(pos);
}

Rect MoveCamera::GetTrakingRect() const {
  const TileMap* map = TileMap::current();
  return map ? map->area() : Rect{};
}

Rect MoveCamera::GetCameraRect() const {
  return GetCameraRect(object().worldPosition());
}

Rect MoveCamera::GetCameraRect(Vec2 pos) const {
  const Vec2 size = CameraObject ? CameraObject->view().size() : Vec2{};
  return {pos.x - size.x / 2, pos.y - size.y / 2, size.x, size.y};
}

void MoveCamera::RequestKeepInside() {
  object().setWorldPosition(RequestKeepInside(object().worldPosition()));
}

Vec2 MoveCamera::RequestKeepInside(Vec2 pos) const {
  const Rect map = GetTrakingRect(), view = GetCameraRect(pos);
  // Without a map the rectangle is empty, and centring on it would drag the camera to the origin.
  if (map.w <= 0 || map.h <= 0) return pos;
  return pos + Vec2{inside(view.x, view.w, map.x, map.w), inside(view.y, view.h, map.y, map.h)};
}

// --- overlays

void PlayerTraking::fields(Fields& f) {
  f("m_target", m_target);
}

void PlayerTraking::onLateFrame() {
  if (!m_target) return;
  object().setWorldPosition(m_target->worldPosition());
  const auto* sprite = object().get<SpriteRenderer>();
  if (!m_mat && sprite) m_mat = sprite->material;
  const Camera* camera = Camera::main();
  if (!m_mat || !camera) return;
  const Vec2 place = camera->worldToScreen(m_target->worldPosition());
  // Counts the height from the opposite edge: 200 on a target 960 high becomes 760.
  m_mat->setVector("_HolePos", {place.x, camera->targetSize().y - place.y, 0, 0});
}

Vec2 Util_Game::Get_16_9_Aspect_Rate() {
  constexpr float kZoom = 3.5f;
  constexpr Vec2 kView{4.876191f, 2.742857f};  // of a 16:9 screen at that zoom
  Camera* camera = Camera::main();
  MoveCamera* map = camera ? camera->object().get<MoveCamera>() : nullptr;
  if (!map) return {1, 1};
  float zoom = map->m_zoom;
  bool other = !Util::ApproximatelyEqual(zoom, kZoom);
  // SetZoom changes the camera at once, so the view can be measured at the reference zoom and the
  // map's own zoom put back before returning.
  if (other) map->SetZoom(kZoom);
  Vec2 view = camera->viewportToWorld({1, 1}) - camera->viewportToWorld({0, 0});
  if (other) map->SetZoom(zoom);
  return view / kView;
}
