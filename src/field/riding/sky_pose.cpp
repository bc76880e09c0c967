/*
 * Sets the camera, the leader's picture, its shadow and their layers from a single rate, counting
 * from values kept at take-off so that nothing adds up over the frames.
 */
#include "field/riding/sky_pose.h"

#include "characters/main_player_controller.h"
#include "characters/move_camera.h"
#include "core/scene_names.h"

namespace {
void SetLocalHeight(Object& object, float y) {
  object.setLocalPosition({object.localPosition().x, y});
}
}  // namespace

void SkyPose::SetHeight(float rate, MainPlayerController& leader, MoveCamera& camera) {
  if (rate == m_rate) return;
  Object& picture = leader.GetAnimCtrl()->CreateChildObject();
  // Only the step away from 0 stores zoom and height, before either is changed. At a rate of 0.5
  // the zoom is 0.4 below the stored one and the picture 0.205 higher.
  if (std::exchange(m_rate, rate) == 0) {
    m_rider_sora_prev_zoom = camera.m_zoom;
    m_rider_sora_prev_pos = picture.localPosition().y;
  }
  camera.SetZoom(m_rider_sora_prev_zoom + RIDER_SORA_ZOOM_ADD * rate);
  SetLocalHeight(picture, m_rider_sora_prev_pos + RIDER_SORA_POS_ADD * rate);

  const int layer = rate > 0 ? SortingLyaerIDs::MapRiderSora : SortingLyaerIDs::Default;
  if (Drawable* drawn = leader.GetAnimCtrl()->GetMeshRenderer()) drawn->sortingLayer = layer;
  SpriteRenderer* shadow = leader.Shadow_GetRenderer();
  if (!shadow) return;
  shadow->sortingLayer = layer;
  shadow->object().setScale(lerp(RIDER_SORA_SCALE_DEF, RIDER_SORA_SCALE_MAX, rate));
  SetLocalHeight(shadow->object(), lerp(RIDER_SORA_SHADOW_POS_DEF, RIDER_SORA_SHADOW_POS, rate));
}
