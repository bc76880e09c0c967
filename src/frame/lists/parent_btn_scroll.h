#pragma once
#include <optional>
#include <vector>

#include "engine/ui/graphic.h"

// The cursor of a list. It stands on the list's content, the parent of the rows, and moves another
// object onto the row that was pressed or focused last. That object must lie outside the content.
class Parent_BtnScroll final : public Component {
 public:
  enum class eAnim { None, Pingpong_X, Pingpong_Y, Pingpong_Alpha, Roll_Img };
  static constexpr int kStepOrder = 30;  // after the list has moved its rows

  void fields(Fields& f) override;
  void onCreate() override;
  void onLateFrame() override;

  void RequestMove(Object& rt, bool skip_anim);
  void Reset();  // after the list was rebuilt: to its first row, or hidden when there is none
  Object* GetCursor() const { return m_traking_tgt; }
  void SetAlpha(float alpha);
  void KillCoroutine() {}

 private:
  static constexpr int TRAKING_FRAME = 5;

  void SetGuide(Object* guide, float move_time);
  void TrakingPosUpd();
  void ScrollProc();
  void SetTgtEnable(bool enable);
  void AnimUpd();

  Ref<Object> m_traking_tgt;
  bool m_use_traking = true, m_start_traking_cancel = true;
  bool m_skip_traking = false;   // it only jumps
  bool m_scroll_enable = false;  // it follows the scrolling list
  bool m_anim_enable = true;
  eAnim m_anim = eAnim::None;
  Ref<Object> m_anim_tgt;
  Ref<Image> m_anim_img;
  std::vector<Ref<Sprite>> m_anim_sprites;

  bool m_tgt_enable = true, m_now_traking = false, m_traking_setup = false;
  Ref<Object> m_tgt;
  int m_traking_frame_cnt = 0;
  bool m_traking_proc = false;
  double m_traking_time_s = 0, m_traking_time_e = 0;
  Vec2 m_traking_pos_s, m_scroll_prev_pos;
  std::optional<Vec2> m_traking_pos_prev;  // where it was put since the last request
};
