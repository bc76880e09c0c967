#pragma once
#include "frame/buttons/btn_default.h"
#include "frame/buttons/btn_group_ctrl.h"

// A tab: the selected one is taller and lies in front of the others of its row.
class Btn_Tab final : public Btn_Default, public IBtnGroup {
 public:
  static constexpr float BTN_PUSH_H = 130, BTN_PULL_H = 100, PUSH_TIME = 0.1f, PULL_TIME = 0.1f,
                         ICON_PUSH_Y = 25, ICON_PULL_Y = 10, ICON_PUSH_SIZE = 80,
                         ICON_PULL_SIZE = 65, TEXT_PUSH_Y = -30, TEXT_PULL_Y = -15,
                         TEXT_PUSH_SIZE = 38, TEXT_PULL_SIZE = 32;
  static constexpr int SKIP_FRAME = 3;

  void fields(Fields& f) override;
  void onCreate() override;
  void onDisable() override;
  void onDestroy() override;

  void ButtonProc() override;
  void BtnProcCancelSE();  // selects it from code: it reports, without a sound
  void BtnProc_SkipEvt();  // like a tap, but it doesn't report
  void SetSkipTime(bool skip) { m_skip_time = skip; }  // no animation
  void SetAlign();                                     // draws it in front of the others
  void SetExtendAction(bool extend, float rate, bool initialize);

  void SetPullAnim(const Action& action) override { m_func_pull = action; }
  void RunPullAnim() override;
  void SetFuncAlign(const Action& action) override { m_func_align = action; }
  void RunFuncAlign() override { object().moveFirst(); }
  void AllReset() override {}

 private:
  bool Accepts();
  void Select(bool skip_evt);
  void SetHeight(float height);
  void SetSprite(Sprite* sprite);
  Routine Push_Async(bool skip_evt);
  Routine Resize_Async(bool push);

  bool m_first_push = false, m_skip_align = false;  // selected from the start; keeps its order
  Ref<Sprite> m_push_sprite, m_pull_sprite;         // its pictures, when they differ
  Ref<Object> m_icon;
  Ref<Text> m_text;
  RunningRoutine m_push, m_pull;
  Action m_func_pull, m_func_align;
  bool m_skip_time = false, m_skip_evt = false;
  static inline int64_t PUSH_PROC_FRAME = -1;  // of the last press of any tab
};
