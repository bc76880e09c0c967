#pragma once
#include "engine/ui/canvas.h"
#include "frame/input/touch_manager.h"

// The stick on the screen that moves the player on a map. It shows where a touch begins, or always
// in the lower left corner, as the player has set it. Its sizes are millimetres of the display.
class PadController final : public Component {
 public:
  static constexpr float BASE_PAD_SIZE = 256, BASE_LEVER_SIZE = 172;  // only their ratio counts
  Ref<Group> SelfGroup;                                               // fades pad and lever
  Ref<Object> SelfRect, LeverRect;  // the lever is a child of the pad

  void fields(Fields& f) override;
  void onCreate() override;
  void onStart() override;
  void onResize() override;

  void MainProc();                                     // once a frame while the player may walk
  void Resume();                                       // for the finger that is down already
  void ChangeSetup();                                  // the player has changed the settings
  Vec2 GetLeverVector() const { return m_lever_vec; }  // of length 1, or none
  bool IsDash() const { return m_now_dash; }           // leans half its way or more
  bool IsHeld() const { return m_use_touch_id >= 0; }

  void FadeProc(bool fad_in, bool skip_time);
  bool IsFadeIn() const { return m_fade && m_fade_in_out; }
  bool IsFadeOut() const { return m_fade && !m_fade_in_out; }
  static float GetFadeTime(bool) { return 0.25f; }

 private:
  void Initialize();
  void FirstSetup(bool is_upd_pos);
  Vec2 GetFixedPostion(bool is_upd_pos);  // also places the lever
  void SetLeverPosition(bool is_init);
  void ChangePadScale();
  void CalcLeverProcDistance(float scale);
  bool IsTouch(int e, int p) const;
  bool IsInitPositionDistance() const;
  void SetAlpha(float alpha);
  static float GetAlphaRate();
  static bool IsHideMode();  // the pad stays in its corner
  Routine Fade(float to, float time);

  Ref<TouchManager> touch_m;
  int m_use_touch_id = -1;
  float m_lever_proc_min_dis = 0, m_lever_proc_max_dis = 0;
  Vec2 m_lever_vec;
  bool m_now_dash = false;
  RunningRoutine m_fade;
  bool m_fade_in_out = false;
};
