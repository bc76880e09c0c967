#pragma once
#include <vector>

#include "battle_view/commands/back_key.h"
#include "battle_view/result/battle_rewards.h"
#include "battle_view/result/result_rows.h"
#include "frame/layout/directional_layout_group_custom.h"

class RockStatusController;

// The screen after a victory: gold and experience count up, the robot spends the points of his new
// levels, the drops are listed, and the battle is asked to end. After the last boss all is granted
// without a screen.
class ResultUIController final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize() { SetEnable(false); }
  void ProcStart(BattleScene& btl, bool skip_ui);
  void MainProc(BattleScene& btl);  // every frame from then on

 private:
  enum class eProc {
    Init,
    FadIn,
    DataAdd,  // counting up
    DataWait,
    Dialog_MainProc,  // the robot's panel
    Item_End,         // the drops
    Item_Message,     // that some didn't fit
    FadeOut,          // after the last floor of the generated dungeon
    SkipUI_FadOut,
    Done
  };
  static constexpr float FADE_TIME = 0.13f, DATA_ADD_TIME = 1.5f, FADE_OUT_TIME = 0.5f,
                         ROGUE_NEXT_TIME = 1.0f, SKIP_UI_FAD_OUT_TIME = 1.0f, PAUSE_TIME = 0.5f;

  void SetEnable(bool enable) { object().setActive(enable); }
  void SetProcTime(eProc proc, float time);
  float GetProcTime(bool is_click);  // the share that is left; a click leaves none

  void Proc_Initialize(BattleScene& btl);
  void Proc_FadIn();
  void Proc_DataAdd(BattleScene& btl);
  void ChrUISetting(const BattleScene& btl);
  void UpdUIAtRate(float rate);
  bool Dialog_IsNeed() const;
  void Dialog_NextProc(BattleScene& btl);
  bool IsReadingOn();
  void Dialog_MainProc(BattleScene& btl);
  void Item_Initialize(BattleScene& btl);
  void Item_Proc(BattleScene& btl);
  void RequestFinish(BattleScene& btl);

  Ref<Group> m_cvs_group;
  Ref<Text> m_gold_text;
  std::vector<Ref<Ret_Chr>> m_chrs;
  std::vector<Ref<Ret_Item>> m_items;
  Ref<DirectionalLayoutGroupCustom> m_chr_layout, m_item_layout;
  Ref<Object> m_chr_list, m_item_list;
  Ref<RockStatusController> m_rock_sts_ctrl;

  BattleRewards m_rewards;
  BackKey m_back_key;
  eProc m_proc = eProc::Done;
  bool m_skip_ui = false;
  int m_chr_len = 0;
  float m_proc_time = 0;
  double m_proc_end_time = 0;
  double m_pause_end_time = 0;  // before it the robot's panel takes no input
};
