#pragma once
#include "frame/locale/jpn_hyphenation.h"
#include "menus/bounty/bounty_reward.h"
#include "menus/bounty/bounty_scroll.h"
#include "menus/common/monster_preview.h"

// The bounty board: who is wanted, for how much, and a hint for the fight. It also opens the screen
// that pays.
class BountyCtrl final : public MapSideScreen {
 public:
  void fields(Fields& f) override;
  // After `reward_release` a script may show the map's widgets again; `resolution_convert` puts the
  // map back to the resolution of the options.
  void Initialize(UISwitch map_ui_enable, Action reward_release, Action resolution_convert);

  void ProcStart(bool after_ui_show);  // false leaves the map's widgets hidden afterwards
  void MainProc();
  void FuncBack();

  void Reward_ProcStart();
  void Reward_MainProc();
  bool Reward_IsEnable() const { return m_reward && m_reward->IsEnable(); }

 private:
  void SetDelta(int id);
  void SetHint(bool show);
  void Hint_Proc();

  Ref<BountyScroll> m_scroll;
  Ref<Text> m_name, m_gold, m_item, m_size, m_map;
  Ref<JpnHyphenation> m_flavor, m_hint_text;
  Ref<MonsterPreview> m_preview;
  Ref<Object> m_hint_btn_object;
  Ref<BtnConnector> m_hint_connector;  // on the hint's window
  Ref<BountyRewardCtrl> m_reward;

  UISwitch m_map_ui_enable;
  Action m_func_reward_release, m_func_resolution_convert;
  bool m_after_ui_show = true, m_hint_proc = false;
  int m_list_p = -1;
};
