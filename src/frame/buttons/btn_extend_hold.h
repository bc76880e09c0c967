#pragma once
#include "frame/buttons/btn_default.h"
#include "frame/buttons/btn_group_ctrl.h"

class Parent_BtnScroll;

// A button that stays enlarged while it is selected, and draws a list's cursor to itself.
class Btn_ExtendHold final : public Btn_Default, public IBtnGroup {
 public:
  static constexpr Vec2 EXTEND_SCALE{1.15f, 1.125f};
  static constexpr float EXTEND_TIME = 0.05f, REDUCE_TIME = 0.05f;

  void fields(Fields& f) override;
  void onCreate() override;
  void onDisable() override { m_anim.stop(); }
  void onDestroy() override;

  void ButtonProc() override;
  void RequestStatePush(bool skip_anim);  // selects it from code: it doesn't report

  void SetPullAnim(const Action& action) override { m_func_pull = action; }
  void RunPullAnim() override;
  void SetFuncAlign(const Action&) override {}
  void RunFuncAlign() override {}
  void AllReset() override {}

  // Places in the world: its own when first asked, moved to the left or lower reference point.
  Vec2 GetInitPos();
  Vec2 GetTgtX();
  Vec2 GetTgtY();
  void SetPos(Vec2 position);

 private:
  void FindPos();
  Routine Scale_Async(Vec2 to, float time, bool report);

  Ref<Object> m_tgt_left, m_tgt_down;
  Ref<Parent_BtnScroll> m_ctrl;
  RunningRoutine m_anim;
  Action m_func_pull;
  Vec2 m_init_scale{1, 1}, m_init_pos, m_tgt_x, m_tgt_y;
  bool m_is_get_pos = false;
};
