/*
 * Turns a choice into a filled-in action on the fighter: its kind, skill, side and targets.
 * Calc_Initialize runs the automatic choice for the acting fighter but commits only a guard from
 * it, while Calc_Act_FromAuto turns the same result into an attack or a skill. Both read the
 * m_auto_* members, so Auto_Calc has to run first.
 */
#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

// The action that a fighter has chosen, before he carries it out.

using namespace BattleTools;

void BattleScene::Calc_Initialize() {
  Chr_Root& acter = GetActer();
  if (!acter.IsAly()) Calc_SetChrAct_Auto(acter);
  acter.TurnInitialize();
  if (!acter.IsAly()) {
    Calc_EnyAutoActSetup(acter.GetChrP(), false);
  } else if (acter.Act_GetAct() == eAct::Auto) {
    Auto_Calc(false, false, false);
    if (m_auto_act == eAct::Guard) Calc_SetChrAct_Guard(acter);
  }
  m_act_order.m_act = acter.Act_GetAct();
}

// Only a guard is settled now. Anything else is chosen again right before the action.
void BattleScene::Calc_EnyAutoActSetup(int eny_p, bool re_setting) {
  // Auto_Calc chooses for GetActer() and not for eny_p, so this expects eny_p to be the enemy
  // whose turn it is.
  Chr_Root& eny = GetEny(eny_p);
  if (re_setting) Calc_SetChrAct_Auto(eny);
  Auto_Calc(false, false, false);
  if (m_auto_act == eAct::Guard) Calc_SetChrAct_Guard(eny);
  m_act_order.m_act = eny.Act_GetAct();
}

void BattleScene::Calc_Act_FromAuto(Chr_Root& user) {
  if (m_auto_act == eAct::Guard) return Calc_SetChrAct_Guard(user);
  if (ActIsNormal(m_auto_act) || m_auto_act == eAct::Skl)
    Calc_SetChrAct_Atk(user, m_auto_skl_id, m_auto_act);
}

void BattleScene::Calc_SetChrAct_Atk(Chr_Root& user, int skl_id, int act) {
  // The range tells whether the skill aims at the user's opponents, and comparing that with the
  // user's side gives the real side. An ally aiming at opponents gives true != true, so the enemy
  // side; an enemy with the same skill gives true != false, so the ally side.
  const bool tgt_eny = eSkl_Range_Ext::IsTgtEny(Data().Skl_GetRange(skl_id));
  Calc_SetChrAct_Atk(user, skl_id, m_auto_atk_normal, tgt_eny != user.IsAly(), m_auto_tgt_p, act);
}

void BattleScene::Calc_SetChrAct_Atk(Chr_Root& user, int skl_id, bool is_normal, bool tgt_aly,
                                     int tgt_p, int act) {
  const LoadDataManager& data = Data();
  const int eff = data.Skl_GetCalc(skl_id), range = data.Skl_GetRange(skl_id);
  const bool dead_sel = eSklEff_Ext::IsDeadSelect(eff);
  user.Act_Setup(act, skl_id, is_normal, false, tgt_aly, data.Skl_GetVal(skl_id, 0), eff, dead_sel);
  CalcTgt_Skl_Reset(user);
  auto add = [&](int p) {
    // Positions off the side, such as a target of -1, are dropped, so an action can end up without
    // targets.
    if (p < 0 || p >= GetChrCnt(tgt_aly)) return;
    user.Act_AddTgt(p);
    CalcTgt_Skl_Add(user, tgt_aly, p, 0);
  };
  auto addIf = [&](auto fits) {
    for (int p = 0; p < GetChrCnt(tgt_aly); ++p)
      if (fits(GetChr(tgt_aly, p))) add(p);
  };

  if (eSkl_Range_Ext::IsRangeAll(range)) {
    const bool human = tgt_aly && eSkl_Range_Ext::IsRangeHuman(range);
    addIf([&](const Chr_Root& chr) { return !human || !chr.IsMachine(); });
  } else if (int cnt = eSkl_Range_Ext::GetRndCnt(range); cnt > 0) {
    // Each hit draws anew and may land on the same fighter: three hits on two living targets
    // repeat at least one.
    for (; cnt > 0; --cnt) add(TgtSel_GetRndTgt(tgt_aly, dead_sel));
  } else if (eSkl_Range_Ext::IsRangeGroup(range) || eSkl_Range_Ext::IsRangePlatoon(range)) {
    // Allies stand together.
    if (tgt_aly) return addIf([](const Chr_Root&) { return true; });
    // The chosen enemy supplies the group or platoon to compare with, so without a valid one
    // nobody is added.
    if (tgt_p < 0 || tgt_p >= m_eny_cnt) return;
    const Chr_Eny& tgt = GetEny(tgt_p);
    const bool group = eSkl_Range_Ext::IsRangeGroup(range);
    addIf([&](const Chr_Root& chr) {
      return group ? static_cast<const Chr_Eny&>(chr).GetGroup() == tgt.GetGroup()
                   : chr.GetPlatoon() == tgt.GetPlatoon();
    });
  } else {
    add(tgt_p);
  }
}

void BattleScene::Calc_SetChrAct_Guard(Chr_Root& user) {
  user.Act_Setup(eAct::Guard, -1, false, false, false, -1, -1, false);
}

void BattleScene::Calc_SetChrAct_Auto(Chr_Root& user) {
  user.Act_Setup(eAct::Auto, -1, false, false, false, -1, -1, false);
}

void BattleScene::Swap_Ride(int p) {
  GetAly(p).SetRideVarnek(!GetAly(p).IsRideVarnek());
  View().Show_Ride(p);
}

// Returns 0 when nobody fits, so a caller can't tell that from a real draw of position 0.
int BattleScene::TgtSel_GetRndTgt(bool tgt_aly, bool dead_only) const {
  std::vector<int> found;
  for (int p = 0; p < GetChrCnt(tgt_aly); ++p) {
    const Chr_Root& chr = GetChr(tgt_aly, p);
    if (dead_only ? !chr.IsAlive() && !chr.IsSummon() : chr.IsAlive()) found.push_back(p);
  }
  return found.empty() ? 0 : found[Random::shared().range(0, static_cast<int>(found.size()))];
}
