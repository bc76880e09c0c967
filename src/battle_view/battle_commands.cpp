#include "battle/battle_scene.h"
#include "engine/base/random.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_cache_manager.h"

// The battle's beginning, and the turn of an ally.

void BattleView::Cmd_Init_PrevTurn() {
  // -1 means that no event was set for this encounter, and nothing is played.
  if (Btl().CalcSkl_EvtSet(UserCacheManager::Instance()->m_encnt_list_p, 0, eEvt::Enc) != -1)
    Btl().CalcSkl_EvtPlay();
  if (UIManager* ui = UIManager::Instance()) ui->SetEventSystemEnable(true);
  m_cmd_first_proc = false;
  Btl().RequestTurnChange(TURN_CMD_INIT_ALY);
}

// Queues a Btl_Start check for each ally and names the enemies' round as the state to follow. The
// queued calls hold bare pointers, so the allies must live until the list has run.
void BattleView::Cmd_Init_AlyTurn() {
  for (const auto& aly : m_alys)
    Btl().Psv_Add_ProcList([&btl = Btl(), chr = aly.get()] {
      return btl.Psv_Check(ePsv_Tim::Btl_Start, 0, *chr, true, false);
    });
  Btl().Psv_Start_ProcList(TURN_CMD_INIT_ENY);
}

void BattleView::Cmd_Init_EnyTurn() {
  // Leaves without asking for another state while views are still listed, so the enemies' checks
  // are not queued before those are gone.
  if (!m_view_list.empty()) return;
  for (const auto& eny : m_enys)
    Btl().Psv_Add_ProcList([&btl = Btl(), chr = eny.get()] {
      return btl.Psv_Check(ePsv_Tim::Btl_Start, 0, *chr, false, false);
    });
  Btl().Psv_Start_ProcList(TURN_CMD_PREV);
}

void BattleView::Cmd_Init_Turn(int, int next_turn_first) {
  // Comes before everything else: when it returns true, no action is chosen and no other state is
  // requested here.
  if (Btl().TurnCalc_DeadCheck(false)) return;
  if (m_cmd_first_proc) return Btl().RequestTurnChange(next_turn_first);
  m_cmd_chr_p = m_act_order.m_chr_p;
  Btl().Calc_SetChrAct_Auto(GetActer());
  Btl().Calc_Initialize();
  Btl().RequestTurnChange(TURN_CALC_PROC_PREV);
}

void BattleView::Cmd_Prev_Turn() {
  Btl().RequestTurnChange(TURN_CALC_PROC_ACT_COUNT);
}

int BattleView::TgtSel_GetRndTgt(bool tgt_aly, bool dead_only) const {
  std::vector<int> found;
  for (int p = 0; p < GetChrCnt(tgt_aly); ++p) {
    const Chr_Root& chr = GetChr(tgt_aly, p);
    // Summoned ones are left out when the dead are wanted, but count among the living.
    if (dead_only ? !chr.IsAlive() && !chr.IsSummon() : chr.IsAlive()) found.push_back(p);
  }
  // With nobody to choose from the answer is place 0, so a caller can't tell from it alone that a
  // target was found.
  return found.empty() ? 0 : found[Random::shared().range(0, static_cast<int>(found.size()))];
}

void Btl_Lose::Proc_First(BattleScene& btl) {
  btl.RequestTurnChange(BattleScene::TURN_FINISH);
}

void ResultUIController::ProcStart(BattleScene& btl, bool) {
  // The start and the main step each ask for the next one at once, so nothing waits here for the
  // player.
  btl.RequestChangeProcResult();
}
void ResultUIController::MainProc(BattleScene& btl) {
  btl.RequestChangeProcBattleEnd();
}
