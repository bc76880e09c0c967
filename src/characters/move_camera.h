#pragma once
#include <functional>

#include "engine/draw/camera.h"
#include "engine/scene/object.h"

// Fits an upright picture of 640 by 960 pixels into any screen: all of that is always seen, and
// more where the screen has room.
class BaseCamera : public Component {
 public:
  static constexpr float INSCRIBED_VIRTUAL_WIDTH = 640, INSCRIBED_VIRTUAL_HEIGHT = 960,
                         PIXELS_PER_UNIT = 100;

  void onCreate() override;
  void onFrame() override;

  void SetVirtualSize();
  void UpdateNowOrthGrahicSize(bool calc_only);
  void SetZoom(float zoom);  // 2 shows half as much of the map
  // For the caller to run.
  Routine SetZoom_Async(float zoom, float time, std::function<void()> done) {
    return Zoom(this, zoom, time, std::move(done));
  }
  Routine SetRotation_Async(int count, float time) { return Rotate(this, count, time); }
  float GetZoomRate() const { return m_now_orthographic_size / m_base_orthographic_size; }
  int GetOrgX() const { return TruncToInt(m_padding_w - m_half_w); }
  int GetOrgY() const { return TruncToInt(m_padding_h - m_half_h); }

  Ref<Camera> CameraObject;
  float m_virtual_w = 0, m_virtual_h = 0;  // pixels
  float m_half_w = 0, m_half_h = 0;
  float m_padding_w = 0, m_padding_h = 0;  // beyond the 640 by 960 on each side
  float m_ratio_w = 0, m_ratio_h = 0;
  float m_base_orthographic_size = 1, m_now_orthographic_size = 1;
  float m_zoom = 1;

 private:
  static Routine Zoom(Ref<BaseCamera> camera, float zoom, float time, std::function<void()> done);
  static Routine Rotate(Ref<BaseCamera> camera, int count, float time);
  float m_prev_zoom = 0;
  Vec2 m_prev_screen;
};

// The camera of the map: glides after its target and stays inside the map.
class MoveCamera final : public BaseCamera {
 public:
  static constexpr int kStepOrder = -10;  // before all that follows the view

  void fields(Fields& f) override;
  void onStart() override { SetTrakingPosition(); }
  void onLateFrame() override { RunTraking(); }

  void RunTraking();
  bool IsTargetTrakingVector(Vec2& pos) const;  // where the target is in the middle
  void SetTrakingPosition();                    // goes there at once
  void SetTrakingTarget(Object* target) { m_traking_target = target; }
  void ResetCamera(Vec2 pos);
  Rect GetTrakingRect() const;  // the map
  Rect GetCameraRect() const;   // what is seen
  Rect GetCameraRect(Vec2 pos) const;
  void RequestKeepInside();
  Vec2 RequestKeepInside(Vec2 pos) const;  // where the camera would go from there

  bool m_traking_enable = true;
  bool m_traking_keep_inside = true;
  float m_traking_late_time = 0.12f;  // seconds that it stays behind

 private:
  Ref<Object> m_traking_target;
  Vec2 m_traking_spd;
};

// Keeps an overlay over its target and tells its material where the hole around that is.
class PlayerTraking final : public Component {
 public:
  void fields(Fields& f) override;
  void onLateFrame() override;
  Ref<Object> m_target;

 private:
  Ref<Material> m_mat;
};

namespace Util_Game {
// How much more of the world the screen shows than one of 16:9.
Vec2 Get_16_9_Aspect_Rate();
}  // namespace Util_Game
