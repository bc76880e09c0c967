/*
 * Gives targets a second effect when the element of an action meets a matching status. FindCombo
 * turns the pair into a row number of kRules, and the small lookups read the effects, power and
 * status back from that row. After the action, CalcCombo goes through the targeted side, uses up
 * the status of everyone who has a combo, deals the damage, applies the side effect and finally
 * has it all shown. The combos must already be on the targets by then, as it only reads them.
 */
#include <algorithm>
#include <iterator>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"

// An element that meets the right status effect has a second effect after the action.

using namespace BattleTools;
using Util_Game::eBuf;
using Util_Game::eElem;
using Util_Game::eItemEff;
using Util_Game::eSkl_Eff;

namespace {

// The powers are ids of constants, looked up by Combo_GetMainVal, and not amounts of damage. Rules
// that deal none have -1 there.
struct Rule {
  int elem, buf;
  int main_eff, power, boss_power;
  int sub_eff;
};
using Const = LoadDataManager;
// By eCombo.
constexpr Rule kRules[] = {
    {eElem::Water, eBuf::Elec, eSkl_Eff::B_Dmg, Const::CONST_SPARK, Const::CONST_SPARK,
     eSkl_Eff::A_Stun},
    {eElem::Iron, eBuf::Fire, eSkl_Eff::B_Dmg_Rate_Now, Const::CONST_MELT_NORMAL,
     Const::CONST_MELT_BOSS, eSkl_Eff::None_1},
    {eElem::Iron, eBuf::Freeze, eSkl_Eff::B_Dmg, Const::CONST_BREAK, Const::CONST_BREAK,
     eSkl_Eff::None_1},
    {eElem::Magnetic, eBuf::Jamming, eSkl_Eff::None_1, -1, -1, eSkl_Eff::A_Stun},
    {eElem::Fever, eBuf::Oil, eSkl_Eff::B_Dmg, Const::CONST_EXPLOSION, Const::CONST_EXPLOSION,
     eSkl_Eff::B_Buf_LostTurn},
    {eElem::Fever, eBuf::Acid, eSkl_Eff::None_1, -1, -1, eSkl_Eff::B_Dispel},
};
// Gives null for eCombo::None and for any number outside the table, which the lookups below turn
// into their neutral values.
const Rule* RuleOf(int combo) {
  return combo >= 0 && combo < static_cast<int>(std::size(kRules)) ? &kRules[combo] : nullptr;
}

}  // namespace

int BattleScene::FindCombo(int elem, int buf) {
  auto rule = std::find_if(std::begin(kRules), std::end(kRules),
                           [&](const Rule& r) { return r.elem == elem && r.buf == buf; });
  // The row number itself is the combo, so moving a row changes its meaning everywhere: Iron on
  // Freeze is the third row and gives 2.
  return rule == std::end(kRules) ? eCombo::None : static_cast<int>(rule - std::begin(kRules));
}
int BattleScene::FindCombo_RelaseBuf(int combo) {
  return RuleOf(combo) ? RuleOf(combo)->buf : eBuf::None;
}
int BattleScene::Combo_GetEffID(int combo) {
  constexpr int FIRST = 43;
  // Effects follow each other in the order of the combos, so combo 2 shows effect 45.
  return combo == eCombo::None ? -1 : FIRST + combo;
}
int BattleScene::Combo_GetMainEff(int combo) {
  return RuleOf(combo) ? RuleOf(combo)->main_eff : eSkl_Eff::None_1;
}
int BattleScene::Combo_GetSubEff(int combo) {
  return RuleOf(combo) ? RuleOf(combo)->sub_eff : eSkl_Eff::None_1;
}
int BattleScene::Combo_GetMainVal(int combo, bool is_boss) {
  // Also protects the dereference below, which needs a combo that has a row.
  if (!Combo_IsCalcDmg(combo)) return 0;
  const Rule& rule = *RuleOf(combo);
  return TruncToInt(Data().Const_Get_Value(is_boss ? rule.boss_power : rule.power));
}

void BattleScene::CalcCombo(Chr_Root& user, int skl_id) {
  const int act = m_act_order.m_act;
  // These actions carry no element into a combo, and without a skill there is nothing to set one
  // off.
  if (act == eAct::Guard || act == eAct::Buf_Stop || act == eAct::Item || skl_id == -1) return;
  const bool side = user.Act_IsTgtAly();
  for (int p = 0; p < GetChrCnt(side); ++p) {
    Chr_Root& tgt = GetChr(side, p);
    const int combo = tgt.GetCombo();
    if (combo == eCombo::None) continue;
    // The status is spent by its combo. It goes before the damage and the side effect, so both
    // meet a target that no longer has it.
    tgt.Buf_Release(FindCombo_RelaseBuf(combo));
    m_records.TurnView_Add_ActView(side, p, eActView::Combo, {.id = combo});
    const int entry = m_records.ViewCtrl_Eff_Register(side, p, Combo_GetEffID(combo), {});

    if (Combo_IsCalcDmg(combo)) {
      const auto ret = Chr_Root::Calc_Dmg_Val(*this, user, tgt,
                                              {.skl_eff = Combo_GetMainEff(combo),
                                               .is_pent = combo == eCombo::Break,
                                               .pow = Combo_GetMainVal(combo, tgt.IsBoss()),
                                               .sts_pow = 0,
                                               .add_cr = -100,
                                               .skip_dodge = true,
                                               .atk_add = user.Sts_Atk_After_Add_Get(),
                                               .combo = true});
      // Reductions multiply instead of adding up. With 200 damage, a cut of 25 leaves 150, and an
      // ally's item value of 10 then leaves 135, not 130.
      const int cut = PsvFlg_ExistsFlgSts(Util_Game::eSkl_Eff_FlgSts::Dmg_Cut_Combo, tgt,
                                          GetChrDeadCnt(tgt, false), true, true);
      float dmg = static_cast<float>(ret.dmg) * (1 - static_cast<float>(cut) / 100.0f);
      if (tgt.IsAly())
        dmg *= 1 - static_cast<float>(tgt.Sts_GetItemVal(eItemEff::Combo_Rst)) / 100.0f;
      tgt.Calc_Dmg(*this, nullptr, TruncToInt(dmg), true, {});
      // Takes the same truncated value as the fighter, so the number on screen matches the loss,
      // and is tied to the effect registered above.
      m_records.ViewCtrl_Num_Register(side, p, TruncToInt(dmg), eViewCtrl_Num::Dmg,
                                      {.eff_entry = entry});
    }

    // Stands outside the damage block because some rules have only a side effect, such as Magnetic
    // on Jamming.
    switch (Combo_GetSubEff(combo)) {
      case eSkl_Eff::A_Stun:
        tgt.Buf_Add(*this, eBuf::Stun, combo == eCombo::Crash ? 2 : 1,
                    {.is_skl = true, .user = &user});
        break;
      case eSkl_Eff::B_Buf_LostTurn:
        // Works on Bomb, not on the Oil that set the combo off, which is already released.
        tgt.Buf_TurnLost(eBuf::Bomb);
        break;
      case eSkl_Eff::B_Dispel:
        tgt.Buf_ReleasePlus(99, true, true);
        break;
    }
  }
  // Called once after the loop, when the entries of all targets are registered.
  TurnCalc_ViewProc();
}
