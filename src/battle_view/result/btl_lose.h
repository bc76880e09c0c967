#pragma once
#include <vector>

#include "battle_view/commands/back_key.h"
#include "frame/buttons/btn_connector.h"
#include "frame/layout/directional_layout_group_custom.h"

class BattleScene;
class BattleView;

// The end of a lost battle: tips, and the choice between the title and another try. Where the story
// goes on after a defeat, the screen only darkens.
class Btl_Lose final : public Component {
 public:
  struct eBtn {
    enum Value : int { TitleBack, Retry };
  };

  void fields(Fields& f) override;
  void Initialize();
  void Proc_First(BattleView& view);
  void Proc_Main(BattleScene& btl);  // every frame from then on

 private:
  enum class eProc { None, Init, BackHide, Btn_Fad, Btn_Sel, Check_Sel };
  static constexpr float TIME_BACK_HIDE_FADE = 1.0f, TIME_BTN_FADE = 0.25f, TIME_SKIP = 2.0f,
                         TIME_PINCHI = 0.87f, BACK_HIDE_ALPHA_MAX = 0.78f;
  static constexpr float TEXT_DEF_H = 72, TEXT_LAYOUT_L_DEF = 490, TEXT_LAYOUT_L_EN = 370;

  void SetEnable(bool enable) { object().setActive(enable); }
  void SetTime(eProc proc, float time);
  float Progress() const;
  void Proc_Initialize();
  void Proc_BtnSel(BattleScene& btl);
  void Func_Yes(BattleScene& btl);
  void Func_Cancel();

  Ref<Group> m_cvs_gp;
  Ref<DirectionalLayoutGroupCustom> m_text_layout;
  std::vector<Ref<Text>> m_text_texts;  // each in a row of its own
  Ref<Image> m_filter;
  Ref<BtnConnector> m_hk;

  BackKey m_back_key;
  eProc m_proc = eProc::None;
  double m_time_s = 0, m_time_e = 0;
  int m_btn_p = -1;
};
