#pragma once

class MainPlayerController;
class MoveCamera;

// How flying looks: the leader's picture rises above all else, its shadow grows, and the camera
// draws back.
class SkyPose {
 public:
  // From 0 on the ground to 1 in flight.
  void SetHeight(float rate, MainPlayerController& leader, MoveCamera& camera);

 private:
  static constexpr float RIDER_SORA_ZOOM_ADD = -0.8f, RIDER_SORA_POS_ADD = 0.41f;
  static constexpr float RIDER_SORA_SHADOW_POS_DEF = 0.08f, RIDER_SORA_SHADOW_POS = 0.175f;
  static constexpr float RIDER_SORA_SCALE_DEF = 1, RIDER_SORA_SCALE_MAX = 3;

  float m_rate = 0;
  float m_rider_sora_prev_zoom = 0, m_rider_sora_prev_pos = 0;  // on the ground
};
