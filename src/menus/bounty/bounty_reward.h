#pragma once
#include "frame/buttons/btn_connector.h"
#include "frame/lists/id_scroll.h"
#include "menus/common/map_side_screen.h"

// The items of a reward, by identifier.
class Bounty_RewardScroll final : public IdScroll {
 public:
  void SetNodeUnique(int index, Object& node) override;
};

// Pays every bounty that is beaten and wasn't paid yet, and shows what that brought.
class BountyRewardCtrl final : public MapSideScreen {
 public:
  void fields(Fields& f) override;
  void Reward_ProcStart(Action on_close);
  void Reward_MainProc();

 private:
  void PayOut();
  void Accept();
  void Close();

  Ref<Text> m_reward_gold;
  Ref<Bounty_RewardScroll> m_reward_scroll;
  Ref<BtnConnector> m_reward_connector;
  Action m_on_close;
  bool m_reward_item_max = false;  // an item didn't fit, and is lost
};
