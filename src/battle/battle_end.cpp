/*
 * Leads a battle from its outcome to one of three exits and writes the state of the allies into
 * the save. The TurnChange and Request methods only ask for the next turn state, while Leave tells
 * the view which exit to take. Save_All passes each ally to Save_StatusData, which stores HP, a
 * lost ring, cooldowns and the state of the Varnek.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

// The end of a battle, and what of it stays. Only the way back to the map keeps anything.

using namespace BattleTools;

void BattleScene::TurnChange_Win(bool psv_set) {
  RequestTurnChange(TURN_WIN);
  if (psv_set) m_psv_next_turn = TURN_WIN;
}

void BattleScene::TurnChange_Lose(bool psv_set) {
  RequestTurnChange(TURN_LOSE);
  if (psv_set) m_psv_next_turn = TURN_LOSE;
}

// Enemies may have the last word.
void BattleScene::RequestChangeProcResult() {
  for (const auto& eny : m_enys)
    for (int slot = 0; slot < Chr_Root::PSV_LEN; ++slot)
      for (int row = 0; row < Chr_Root::PSV_EFF_LEN; ++row) {
        // Enemies aren't tested for being alive, so the events of fallen ones play too.
        const int id = eny->Psv_GetID(slot);
        if (id != -1 && eSklEff_Ext::IsEvt(Data().Psv_Eff_GetType(id, row)) &&
            CalcSkl_EvtSet(id, row, eEvt::Psv) != -1)
          CalcSkl_EvtPlay();
      }
  RequestTurnChange(TURN_RESULT);
}

void BattleScene::RequestChangeProcBattleEnd() {
  View().Show_Closing();
  RequestTurnChange(TURN_FINISH);
}

void BattleScene::Leave(BattlePresentation::eExit exit) {
  View().Leave(exit);
  RequestTurnChange(TURN_FINISH_AFTER);
}

void BattleScene::TurnBtlEnd() {
  Leave(BattlePresentation::eExit::Map);
}

void BattleScene::GotoTitle(bool need_save) {
  m_goto_title_need_save = need_save;
  Leave(BattlePresentation::eExit::Title);
}

void BattleScene::GotoBtl() {
  Leave(BattlePresentation::eExit::Retry);
}

void BattleScene::RevertLearnTemp() {
  Save().ChrSklLearn_SetTemp(m_learn_temp);
}

void BattleScene::Save_All() {
  Save().Sys_SetBtlSpd(m_btl_spd_cnt);
  Matl_SaveAll();
  for (const auto& aly : m_alys) Save_StatusData(*aly, false);
}

void BattleScene::Save_StatusData(Chr_Aly& aly, bool isHeal) {
  if (m_save_finished) return;
  SaveDataManager& save = Save();
  const int id = aly.GetID(), vnk = aly.GetVarnekID();
  const int max = aly.IsRock() ? save.Rock_Sts_GetVal(SaveDataManager::eVnk_Sts::BP)
                               : save.Chr_Sts_GetVal(id, SaveDataManager::eChr_Sts::HP, true);
  // Somebody who fell is saved with 1 HP. The inner max keeps the upper bound from dropping below
  // the lower one, which std::clamp doesn't allow.
  save.Chr_SetLeftHP(id, isHeal ? max : std::clamp(aly.Sts_HP_Get(), 1, std::max(max, 1)));

  if (aly.m_item_ring_lost) {
    constexpr int RING_SLOT = 2, RING_ID = 200;
    // Read before the slot is cleared, since it tells which ring to take away. The slot holds a
    // number counted from RING_ID, so 5 means item 205.
    const int ring = save.Chr_Eqp_GetID(id, RING_SLOT);
    if (ring >= 0) save.Item_Add(SaveDataManager::eItem_Type::Ring, ring + RING_ID, -1);
    save.Chr_SetEqp(id, RING_SLOT, -1);
  }

  for (int slot = 0; slot < aly.Get_IdeaLength(); ++slot) {
    const Chr_Aly::Idea& idea = aly.Get_Idea(slot);
    if (idea.GetID() == -1) continue;
    // The cooldowns of a rock are kept under the character, those of the others under their
    // Varnek.
    if (aly.IsRock()) {
      save.Chr_SetIdea_CoolTime(id, slot, idea.Get_CoolTime());
    } else {
      save.Vnk_SetIdea_CT(vnk, slot, idea.Get_CoolTime());
    }
  }
  // Everything below writes to a Varnek, so without one it has to stop here.
  if (aly.IsRock() || vnk == -1) return;

  save.Vnk_SetBreak(vnk, aly.IsVarnekBroken());
  save.Vnk_SetLeftBP(vnk, aly.Sts_BP_Get());
  if (aly.IsVarnekBroken()) {
    save.Chr_RideOff(id);
    save.Vnk_SetMapID(vnk, ConstantName::VNK_GARRAGE_ID);
    save.Vnk_SetX(vnk, -1);
    save.Vnk_SetY(vnk, -1);
  } else if (isHeal) {
    // Comes after the BP is stored, which would otherwise overwrite the recovery. A broken Varnek
    // takes the branch above and isn't recovered.
    save.Vnk_Recovery(vnk, 100, false);
  }
}
