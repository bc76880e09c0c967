/*
 * Starts battles from the map and plays them through the buttons and keys of the screen. The
 * constructor prepares party, bag and speed, then meet() writes the enemies into the cache, starts
 * the encounter and waits in awaitBattle() until view and btl refer to it. The helpers for turns
 * and rows need such a running battle, and awaitMap() waits until it is gone.
 */
#include "battle_view/played_battle.h"

#include "engine/base/random.h"
#include "frame/lists/id_scroll.h"

PlayedBattle::PlayedBattle() {
  constexpr int STOKER = 1;
  party({EBB, EMBER, NACRE, BOLLA});
  ride(EMBER, STOKER);
  // Empties the bag, so that a test owns just what it gives itself.
  for (int matl = 0; matl < data->m_matl.len(); ++matl) give(matl, 0);
  save->Sys_SetBtlSpd(2);
  EventManager::Instance()->ms_EV_EF_ON(ConstantName::FLG_ENCNT_DISABLE);
  GamePadManager::m_hardkey_enable = true;
}

void PlayedBattle::meet(const std::vector<Enemy>& enemies, int row) {
  if (!MapScene::Live()) enter("D00_A_干潟", 0);
  listen();
  // A fixed seed, set once the map is entered, makes the fight run alike each time.
  Random::shared().seed(1);
  auto& met = cache->m_encnt_eny;
  // Places that an earlier meeting filled would otherwise join this one.
  for (int group = 0; group < met.kSizes[0]; ++group)
    for (int place = 0; place < met.kSizes[1]; ++place) met(group, place, 0) = -1;
  int group = -1, place = 0;
  for (size_t p = 0; p < enemies.size(); ++p) {
    // Two hounds and a crab of platoon 1 go to (0, 0), (0, 1) and (1, 0).
    const bool same =
        p > 0 && enemies[p].id == enemies[p - 1].id && enemies[p].platoon == enemies[p - 1].platoon;
    group += !same;
    place = same ? place + 1 : 0;
    met(group, place, 0) = enemies[p].id;
    met(group, place, 1) = enemies[p].platoon;
  }
  cache->m_encnt_eny_id_use = true;
  cache->SetEncntTbl(-1, row, false, false, false, -1);
  MapScene::Live()->Btl_StartProc(true, false);
  awaitBattle();
}

void PlayedBattle::awaitBattle() {
  // On a retry btl first has to let go of the old battle, or its view would be taken for the new
  // one.
  stepUntil([&] { return !btl && BattleView::Live(); });
  view = BattleView::Live();
  btl = &view->Battle();
  until(B::TURN_CALC_PROC_ACT_COUNT);
}

int PlayedBattle::rowWithoutEscape() const {
  int row = 0;
  while (!data->Encnt_Tbl_IsEscDisable(row)) ++row;
  return row;
}

void PlayedBattle::awaitMap() {
  stepUntil([&] { return !btl; }, 60);
  ready();
}

void PlayedBattle::turnOf(int ally) {
  for (int turns = 0; turns < 20; ++turns) {
    until(B::TURN_CMD);
    if (btl->m_act_order.m_chr_p == ally) return step();
    UIManager::RequestBtnClick(&object("base/guard"));
    step();
  }
  throw std::runtime_error("the turn never comes");
}

void PlayedBattle::weaken() {
  for (const auto& eny : btl->m_enys) eny->Sts_HP_Set(1);
}

void PlayedBattle::toughen() {
  btl->ForAll([](Chr_Root& chr) { chr.m_hp = chr.m_hp_max = 9000; });
}

void PlayedBattle::click(const Object& button) {
  tap(button);
  wait(0.2);
}

void PlayedBattle::keys(std::initializer_list<const char*> names) {
  for (const char* name : names) {
    press(name);
    wait(0.2);
  }
}

Object& PlayedBattle::row(const std::string& list, int index) {
  for (Btn_Scroll* node : component<IdScroll>(list).GetAllScrollBtns())
    if (node->m_self_p == index) return node->object();
  throw std::runtime_error(list + " doesn't show that row");
}

void PlayedBattle::winByAuto() {
  weaken();
  until(B::TURN_CMD);
  click("bar/auto");
  until(B::TURN_RESULT);
  step();
}
