/*
 * Drives a script turn by turn: wait for the balloon, take a picture, bring living enemies down to
 * 1 HP, then confirm, until the caller's condition holds.
 */
#include "story/story_test.h"

#include <fmt/format.h>

#include <cstdlib>

#include "battle/battle_scene.h"
#include "battle_view/battle_view.h"
#include "characters/talk/hukidashi_manager.h"
#include "frame/windows/ui_manager.h"

StoryTest::StoryTest() {
  if (const char* wanted = std::getenv("STORY_PICTURES")) language_ = wanted;
  speak(language_ == "jp" ? eLocaleLanguage::JP : eLocaleLanguage::EN);
  events.ms_EV_EF_OFF(ConstantName::FLG_OPENING);
}

void StoryTest::readUntil(const std::function<bool()>& done) {
  const HukidashiManager& balloons = *HukidashiManager::Instance();
  for (int turn = 0; !done(); ++turn) {
    // Ends a test whose script hangs or goes in circles.
    if (turn == 300) throw std::runtime_error("the script doesn't get there");
    wait(0.9);
    stepUntil([&] { return !balloons.m_now_analyzing || balloons.CheckNowWaiting(); });
    // Asked again after the wait, so that no key press falls into the state the caller wanted.
    if (done()) return;
    picture();
    if (BattleView* view = BattleView::Live())
      for (const auto& eny : view->Battle().m_enys)
        if (eny->IsAlive()) eny->Sts_HP_Set(1);
    if (object("Canvas_InputField").isActive() && !UIManager::Instance()->SysMes_IsEnabled()) {
      tap(object("Canvas_InputField/window/ok"));
      wait(0.7);
      tap(object("Canvas_SysMes/window/buttons/yes"));
    } else {
      press("Return");
    }
  }
}

void StoryTest::picture() {
  if (language_.empty()) return;
  const std::string test = testing::UnitTest::GetInstance()->current_test_info()->name();
  // "LeadOn/Oda" gives "Oda_000"; a name without a slash stays whole, as npos + 1 is 0.
  screenshot(fmt::format("{}_{:03}", test.substr(test.find('/') + 1), pictures_++));
}
