#pragma once
#include <string>

#include "frame/buttons/btn_connector.h"
#include "frame/lists/scroll_rect_custom.h"
#include "frame/locale/jpn_hyphenation.h"

class BattleView;

// Explains a part of the battle screen before the first turn: the rest darkens, an arrow points at
// it, and a window tells about it. No battle of this game asks for it.
class Btl_Tutorial final : public Component {
 public:
  struct eTgt {
    enum Value : int { Order, SP };  // the turn-order bar, an ally's BP gauge
  };

  static constexpr bool IsNeed() { return false; }

  void fields(Fields& f) override;
  void Initialize();
  void Proc(BattleView& view);  // every frame of the tutorial's state
  void Create(BattleView& view, int tgt);

 private:
  enum class eProc { Init, FilterFade, ArrowMove, BtnWait, Btn, End };
  static constexpr float FILTER_MAX_ALPHA = 180 / 255.0f, SCROLL_SPD = 15;
  static constexpr float FILTER_FADE_TIME = 0.15f, BTN_WAIT_TIME = 1.0f, END_TIME = 0.25f;
  static constexpr float CURSOR_MOVE_CNT = 3, CURSOR_ANIM_SPD = 100, CURSOR_DIS = 30;

  void SetEnable(bool enable) { object().setActive(enable); }
  void SetNextProc(eProc proc, float time);
  void Proc_Init();
  void Proc_CursorAnim();
  void Proc_Btn();
  Object& CopyGauge(const Object& gauge);  // above the filter
  void SetCursorUI(Object& parent, Vec2 pos);
  void SetWindowEnable(bool enable);
  void DestroyTgt();

  Ref<Object> m_window, m_create_space, m_cursor;
  Ref<ScrollRectCustom> m_scroll;
  Ref<JpnHyphenation> m_text;
  Ref<Button> m_btn;
  Ref<Image> m_filter;
  Ref<BtnConnector> m_hk;
  eProc m_proc = eProc::Init;
  int m_tgt = eTgt::Order;
  double m_end_time = 0;
  float m_cursor_time = 0, m_cursor_temp_pos = 0;
};

// How a Btl_Tutorial::eTgt is explained.
namespace e_tuto_tgt {
constexpr bool IsSkipCreate(int) {  // it is shown without a copy above the filter
  return false;
}
constexpr bool IsNeedDestroy(int) {  // the copy goes with the window
  return true;
}
constexpr bool IsCursorMoveX(int) {  // the arrow swings sideways
  return true;
}
std::string GetText(int e);
}  // namespace e_tuto_tgt
