/*
 * Opens battles and drives them to a wanted state. The enemies are written into the user cache
 * before open() loads the battle scene; open() then sets view and btl, which the waiting methods
 * read, so a fight has to be begun before any of them is called. Party and machines belong before
 * it too.
 */
#include "support/fight_test.h"

#include "characters/talk/hukidashi_manager.h"
#include "engine/base/random.h"
#include "frame/buttons/btn_default.h"
#include "screen_fit/screen_fit.h"

FightTest::FightTest() {
  // Seeded again, so that numbers drawn while the base classes set up the game don't shift those
  // of the test.
  Random::shared().seed(1);
}

void FightTest::party(const std::vector<int>& ids) {
  // Goes from the last place down, so that a release can't move a member who is still to be
  // visited.
  for (int p = ConstantName::PARTY_MAX_LEN - 1; p >= 0; --p)
    if (int id = save->Party_GetChrIDSpecOrder(p, false); id != -1)
      save->Party_SpecChrIfRelease(id);
  for (int id : ids) {
    save->Chr_SetEntry(id, false);
    save->Party_Entry(id, false);
  }
}

void FightTest::ride(int chr_id, int varnek_id) {
  save->Vnk_SetEntry(varnek_id, 0, 0, 0);
  save->Vnk_Ride(varnek_id, chr_id, false, false);
}

void FightTest::fight(int formation) {
  cache->SetEncntTbl(-1, formation, false, false, false, 0);
  open();
}

void FightTest::fight(const std::vector<Enemy>& enemies, int formation) {
  cache->SetEncntTbl(-1, formation, false, false, false, 0);
  // Replaces the enemies of the formation but keeps the rest of it. -1 marks an empty place; each
  // enemy given becomes a group of its own, with its id in column 0 and its platoon in column 1 of
  // place 0.
  std::fill(cache->m_encnt_eny.begin(), cache->m_encnt_eny.end(), -1);
  for (int group = 0; group < std::ssize(enemies); ++group) {
    cache->m_encnt_eny(group, 0, 0) = enemies[group].id;
    cache->m_encnt_eny(group, 0, 1) = enemies[group].platoon;
  }
  cache->m_encnt_eny_id_use = true;
  open();
}

void FightTest::open() {
  loadScene("unique/Scenes/Battle");
  view = BattleView::Live();
  btl = &view->Battle();
  stepUntil([&] { return btl->m_turn_state != BattleScene::TURN_CREATE_UI; });
}

void FightTest::until(int state, double seconds) {
  try {
    stepUntil([&] { return btl->m_turn_state == state; }, seconds);
  } catch (const std::runtime_error&) {
    if (!btl) throw;
    // Replaces the general message of stepUntil() by one that tells where the battle got stuck.
    throw std::runtime_error(fmt::format("state {} doesn't come: the battle is in {}, bound for {}",
                                         state, btl->m_turn_state, btl->m_turn_next_state));
  }
}

void FightTest::switchAutoOn() {
  for (Btn_Default* button : World::all<Btn_Default>())
    if (button->UniqueType == eButtonUniqueType::Battle_Option_Auto) tap(button->object());
  wait(0.3);
}

void FightTest::fightUntil(const std::function<bool()>& done, double seconds) {
  using B = BattleScene;
  // Without a condition this runs until one side is beaten. The limit counts game time here, while
  // that of until() counts real time.
  for (const double end = Time::now() + seconds; !done || !done(); step()) {
    for (const std::string& fault : ScreenFit::unseenHits()) ADD_FAILURE() << fault;
    const int state = btl->m_turn_state;
    if (state == B::TURN_WIN || state == B::TURN_WIN_LAST_BOSS || state == B::TURN_LOSE) {
      // A decided battle may still have talk or an event to show; the loop goes on tapping until
      // both are over.
      if (!HukidashiManager::Instance()->m_now_analyzing && !btl->m_evt_keep_enable) return;
    }
    if (Time::now() > end)
      throw std::runtime_error(
          fmt::format("the battle doesn't end: it is in state {}, bound for {}", state,
                      btl->m_turn_next_state));
    if (HukidashiManager::Instance()->m_now_analyzing) {
      // Leaves frames without a touch between two taps; a tap steps two frames itself.
      if (Time::frame() % 8 == 0) tap(Screen::size() / 2);
    } else if (state == B::TURN_CMD && !view->IsAutoON()) {
      switchAutoOn();
    }
  }
}

void FightTest::settle() {
  view->ViewCtrl_Proc();
  btl->RequestTurnChange(BattleScene::TURN_FINISH_AFTER);
  // The request alone isn't enough: queued acts and views must have run out before the state is
  // awaited.
  stepUntil([&] { return !btl->m_act_entry_wait && view->View_IsEmpty(); });
  until(BattleScene::TURN_FINISH_AFTER);
}
