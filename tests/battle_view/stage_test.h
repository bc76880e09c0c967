#pragma once
#include "support/fight_test.h"

// A battle of four against three that stands still before its first turn, for tests that say
// themselves what happens.
class StageTest : public FightTest {
 protected:
  using eNum = BattleScene::eViewCtrl_Num;
  using eBuf = Util_Game::eBuf;
  static constexpr int EFF_HIT = 3;

  void stand(const std::vector<Enemy>& enemies = {{0}, {0}, {1, Chr_Root::ePlatoon::CENTER}}) {
    party({0, 1, 2, 3});
    ride(1, 0);
    fight(enemies);
    until(BattleScene::TURN_CALC_PROC_ACT_COUNT);
    settle();
  }
  // Lets what was written down play, without waiting for it.
  void play() {
    view->ViewCtrl_Proc();
    btl->RequestTurnChange(BattleScene::TURN_FINISH_AFTER);
  }
  void hurt(Chr_Root& chr, int dmg) { chr.Calc_Dmg(*btl, nullptr, dmg, true, {}); }
  EffectPlayer& player(int handle) {
    return *EffectManager::Instance()->GetViewList(handle)->GetRoot();
  }
  // Gives a row of the effect table that timeline.
  void timeline(int eff_id, const std::string& xml) {
    view->Effects().ViewCtrl_Eff_RegisterInLoading(eff_id);
    stepUntil([&] { return !view->Effects().ViewCtrl_Eff_IsLoading(); });
    const auto* text = reinterpret_cast<const uint8_t*>(xml.data());
    view->Effects().ViewCtrl_Eff_GetObj(eff_id)->actions =
        EffectData::decode("test", {text, xml.size()})->actions;
  }
  // The digits and labels that are to be seen on a side.
  int digits(bool aly) {
    return static_cast<int>(
        std::ranges::count_if(view->GetNumberCtrl(aly).object().allBelow<Image>(),
                              [](const Image* image) { return image->color.a > 0; }));
  }
  std::vector<int> queued() {
    std::vector<int> kinds;
    for (const cViewData& step : view->Queue().List())
      if (step.m_view != eView::Wait) kinds.push_back(step.m_view);
    return kinds;
  }
};
