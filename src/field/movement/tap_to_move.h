#pragma once
#include <functional>
#include <optional>

#include "engine/draw/drawable.h"

class TouchManager;

// Sends the leader to where the map is tapped. A guide follows the finger, a marker waits at the
// goal, and a tap on the icon over a person or a thing uses that instead.
class TapToMove final : public Component {
 public:
  void fields(Fields& f) override;
  void onCreate() override { Move_SetGuideSpriteDisable(); }

  void Move_Click(bool flying);  // one frame; in the air nothing is in the way
  void Move_Arrived();           // the leader has no route any more
  void Move_SetGuideSpriteDisable();
  void Gesture_Cancel();  // something else has taken the finger

  static Vec2 Move_GetWorldPos(const TouchManager& touch_m);  // under the finger

 private:
  static constexpr float GUIDE_FIX_EFF_TIME = 0.3f, GUIDE_FIX_EFF_SCALE = 3;

  void Gesture_Begin(Vec2 world);
  void Gesture_OnIcon(TouchManager& touch_m);
  void Gesture_OnGround(TouchManager& touch_m, bool flying);
  void Move_Go(Vec2 world, bool flying);
  bool Move_GoTo(Vec2 world);
  void Pop_Upd();

  Ref<SpriteRenderer> m_move_guide_moving, m_move_guide_fix, m_move_guide_fix_eff;
  double m_move_guide_fix_eff_time = 0;
  bool m_move_touch_began = false;
  std::optional<Rect> m_move_thing;            // that the leader walks to, and will look at
  std::function<void()> m_move_touch_emotion;  // uses the icon that the gesture began on
};
