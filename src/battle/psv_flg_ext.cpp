/*
 * Decides whether one condition of a passive holds for a combatant, and clears the recorded event
 * behind it. IsFlg answers conditions on present state and on the battle as a whole, then falls
 * through to IsEventFlg, which reads what the combatant has recorded in the cell at row and col,
 * and last to the ally or enemy table. Reset clears that same cell, condition by condition, while
 * IsSkipReset sorts conditions by their numeric order. Psv_Flg_GetStsVal supplies the figures that
 * the status comparisons set against each other.
 */
#include "data/psv_flg_ext.h"

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "core/story_flags.h"
#include "data/battle_rules.h"

using namespace BattleTools;
using Util_Game::eBuf;

namespace {

// Rates are compared as shares of 1, so a val of 30 becomes 0.3.
float Percent(int val) {
  return static_cast<float>(val) / 100.0f;
}

// A negative value asks for at most so many.
bool IsCnt(int cnt, int limit, int val) {
  // The sign of val gives only the direction; the limit comes separately. With Aly_DeadCnt a val
  // of -2 gives limit 2 and holds for 0 to 2 dead, while 2 holds from 2 upwards. Zero counts as
  // not negative, so a limit of 0 then holds at once.
  return val < 0 ? cnt <= limit : cnt >= limit;
}

// What has happened to it, as the given cell still knows it.
bool IsEventFlg(int e, const Chr_Root& chr, int val, int row, int col) {
  switch (e) {
    case ePsv_Flg::Buf_Get:
      return chr.Psv_Get_ATGetBuffs(val, row, col);
    case ePsv_Flg::Buf_Set_Success:
      return chr.Psv_BufSet_Get(val, true, row, col);
    case ePsv_Flg::Buf_Set_Failed:
      return chr.Psv_BufSet_Get(val, false, row, col);
    case ePsv_Flg::Buf_Release:
      return chr.Psv_BufRelease_Get(val, row, col);
    case ePsv_Flg::Buf_Rst:
      // The argument is a bool: true for Success, which is 0, and false for every other val.
      return chr.Psv_BufRst_Get(val == ePsv_TempBufRst::Success, row, col);
    case ePsv_Flg::Elem_Skl_Use:
      return chr.Psv_Get_SklElem(row, col) == val;
    case ePsv_Flg::Elem_Get:
      return chr.Psv_Get_ElemGet(val, row, col);
    case ePsv_Flg::Elem_Get_None:
      return chr.Psv_Get_ElemGetOther(val, row, col);
    case ePsv_Flg::Kill:
      return chr.Psv_Get_KillTgt(val, row, col);
    case ePsv_Flg::Act:
      return chr.Psv_Act_Get(row, col);
    case ePsv_Flg::Atk_Set:
      return chr.Psv_Get_ATSet(val, row, col);
    case ePsv_Flg::Atk_Get:
      return chr.Psv_Get_ATGet(val, row, col);
    case ePsv_Flg::Dead:
      return chr.Psv_Dead_Get(val, row, col);
    case ePsv_Flg::Guard:
      return chr.Psv_Get_Guard(row, col);
    case ePsv_Flg::CR_Set:
      return chr.Psv_Get_CRSet(val, row, col);
    case ePsv_Flg::CR_Get:
      return chr.Psv_Get_CRGet(val, row, col);
    case ePsv_Flg::Dodge_Set:
      return chr.Psv_Get_DodgeSet(val, row, col);
    case ePsv_Flg::Dodge_Get:
      return chr.Psv_Get_DodgeGet(val, row, col);
    case ePsv_Flg::Hp_Heal:
      return chr.Psv_Get_HpHeal(row, col);
    case ePsv_Flg::Revival:
      return chr.Psv_Get_Revival(row, col);
    default:
      // A condition unknown here is simply false, which lets IsFlg go on to the ally or enemy
      // table.
      return false;
  }
}

bool IsAlyFlg(int e, const Chr_Aly& aly, int val, int row, int col) {
  // Whoever has no machine has no rate either, high or low.
  const bool machine = aly.IsRock() || aly.Sts_BP_GetMax() > 0;
  // A rock is measured by its HP instead of BP. Being a lambda, it is called only after machine
  // has passed, so the BP rate is not asked for with a maximum of 0.
  auto rate = [&] { return aly.IsRock() ? aly.Sts_HP_GetRate() : aly.Sts_BP_GetRate(); };
  switch (e) {
    case ePsv_Flg::Human_or_Varnek:
      // 1 asks for riding and 0 for not riding; with any other val neither half can hold.
      return (val == 1 && aly.IsRideVarnek()) || (val == 0 && !aly.IsRideVarnek());
    case ePsv_Flg::Dead_Aly:
      // val is already used up by the ally's ID, so the death itself is asked for with 0.
      return aly.GetID() == val && aly.Psv_Dead_Get(0, row, col);
    case ePsv_Flg::Dead_Aly_Other:
      return aly.GetID() != val && aly.Psv_Dead_Get(0, row, col);
    case ePsv_Flg::Aly:
      return aly.GetID() == val;
    case ePsv_Flg::Aly_Alive:
      return aly.GetID() == val && aly.IsAlive();
    case ePsv_Flg::Aly_Dead:
      return aly.GetID() == val && !aly.IsAlive();
    case ePsv_Flg::Vnk:
      return aly.GetVarnekID() == val;
    case ePsv_Flg::Vnk_Alive:
      return aly.GetVarnekID() == val && !aly.IsVarnekBroken();
    case ePsv_Flg::Vnk_Break:
      return aly.GetVarnekID() == val && aly.IsVarnekBroken();
    case ePsv_Flg::BP_Up:
      // Both directions include the limit: a rate of exactly 0.5 meets BP_Up and BP_Down alike
      // when val is 50.
      return machine && rate() >= Percent(val);
    case ePsv_Flg::BP_Down:
      return machine && rate() <= Percent(val);
    case ePsv_Flg::BP_Up_Real:
      // The two _Real conditions compare points, so val is no percentage here.
      return aly.Sts_BP_Get() >= val;
    case ePsv_Flg::BP_Down_Real:
      return aly.Sts_BP_Get() <= val;
    default:
      return false;
  }
}

bool IsEnyFlg(int e, const Chr_Root& eny, int val, int row, int col) {
  switch (e) {
    case ePsv_Flg::Dead_Eny:
      return eny.GetID() == val && eny.Psv_Dead_Get(0, row, col);
    case ePsv_Flg::Boss:
      // 0 asks for a boss, any other val for an enemy that is not one.
      return eny.IsBoss() == (val == 0);
    case ePsv_Flg::Eny_Alive:
      // val names a monster here, so the enemy's own ID is first translated; Dead_Eny above
      // compares the ID directly.
      return Data().Eny_GetMonsterID(eny.GetID()) == val && eny.IsAlive();
    case ePsv_Flg::Eny_Dead:
      // A summoned enemy does not count as a dead one of its kind.
      return Data().Eny_GetMonsterID(eny.GetID()) == val && !eny.IsSummon() && !eny.IsAlive();
    default:
      return false;
  }
}

}  // namespace

bool ePsv_Flg_Ext::IsFlg(int e, Chr_Root& chr, int val, int row, int col, BattleScene& btl,
                         bool user_aly, int user_p) {
  // Nothing is looked up until a case calls these lambdas, so conditions that don't compare with
  // the user never fetch him through user_p.
  auto sts = [&](const Chr_Root& of) { return btl.Psv_Flg_GetStsVal(of, val); };
  auto user = [&]() -> const Chr_Root& { return btl.GetChr(user_aly, user_p); };
  switch (e) {
    case ePsv_Flg::None:
      return false;
    case ePsv_Flg::Always:
      return true;
    case ePsv_Flg::HP_Up:
      return chr.Sts_HP_GetRate() >= Percent(val);
    case ePsv_Flg::HP_Down:
      return chr.Sts_HP_GetRate() <= Percent(val);
    case ePsv_Flg::HP_Up_Real:
      return chr.Sts_HP_Get() >= val;
    case ePsv_Flg::HP_Down_Real:
      return chr.Sts_HP_Get() <= val;

    case ePsv_Flg::Buf:
      return IsBufEnable(chr, val);
    case ePsv_Flg::Buf_None:
      return !IsBufEnable(chr, val);
    case ePsv_Flg::Buf_Plus_Cnt:
      // A val of 0 or below still asks for one, otherwise the condition would hold for somebody
      // with no such effect at all.
      return chr.Buf_GetCntPlus(true, true) >= std::max(val, 1);
    case ePsv_Flg::Buf_Mins_Cnt:
      return chr.Buf_GetCntMinus(true, true, false) >= std::max(val, 1);

    case ePsv_Flg::Flg:
      return StoryFlags::Current()->CheckFlg(val);
    case ePsv_Flg::Status_Over:
      // Over and Under are both strict, so equal figures meet neither of them.
      return sts(user()) < sts(chr);
    case ePsv_Flg::Status_Under:
      return sts(chr) < sts(user());
    case ePsv_Flg::Status_HalfUnder:
      // Integer division rounds the half down: a user with 101 gives 50, so chr must be at 49 or
      // lower.
      return sts(chr) < sts(user()) / 2;
    case ePsv_Flg::Aly_DeadCnt:
      return IsCnt(btl.GetAlyDeadCnt(), std::abs(val), val);
    case ePsv_Flg::Aly_DeadHalf:
      // Here val only picks the direction. The limit is half the side, rounded down: with 5 allies
      // and val 0 it holds from 2 dead onwards.
      return IsCnt(btl.GetAlyDeadCnt(), btl.m_aly_cnt / 2, val);
    case ePsv_Flg::Eny_DeadCnt:
      return IsCnt(btl.GetEnyDeadCnt(false), std::abs(val), val);
    case ePsv_Flg::Eny_DeadHalf:
      return IsCnt(btl.GetEnyDeadCnt(false), btl.m_eny_cnt / 2, val);
    case ePsv_Flg::Eff1_Ret:
      // The check without an argument has to pass first. Then 0 wants a true result for chr, any
      // other val a false one.
      return btl.Skl_Check_Eff1Ret() && btl.Skl_Check_Eff1Ret(chr) == (val == 0);
    case ePsv_Flg::Turn_Same:
      // user_p is used as a place on chr's own side, so it is held against that side's count
      // before its turns are asked for.
      return user_p < btl.GetChrCnt(chr.IsAly()) && btl.GetTurnCnt(chr.IsAly(), user_p) == val;
    case ePsv_Flg::MainEffTgtCnt: {
      int cnt = btl.CalcTgt_Skl_GetCnt(user(), 0);
      // Up to 100 the number of targets must match exactly; above that, 100 is taken off and the
      // rest is a minimum. So 3 means exactly three, 103 three or more.
      return val <= 100 ? cnt == val : cnt >= val - 100;
    }
    case ePsv_Flg::Act_Counter_Monitor:
      return chr.Sts_Acter_Plus_Minus_Check() == val;
    case ePsv_Flg::Rate:
      // From 100 on it holds without a draw.
      return val >= 100 || Draw(val);
    default:
      // Events are asked first for both sides. The cast relies on IsAly being true only for
      // objects that really are Chr_Aly.
      return IsEventFlg(e, chr, val, row, col) ||
             (chr.IsAly() ? IsAlyFlg(e, static_cast<Chr_Aly&>(chr), val, row, col)
                          : IsEnyFlg(e, chr, val, row, col));
  }
}

// Takes the same e, val, row and col as IsFlg, so that the record which met a condition is the one
// cleared. A condition without a case leaves chr untouched.
void ePsv_Flg_Ext::Reset(int e, Chr_Root& chr, int val, int row, int col) {
  switch (e) {
    case ePsv_Flg::Buf_Get:
      return chr.Psv_Clear_ATGetBuffs(val, row, col);
    // Success and failure are cleared by one and the same call, so resetting either condition
    // resets its counterpart for that val.
    case ePsv_Flg::Buf_Set_Success:
    case ePsv_Flg::Buf_Set_Failed:
      return chr.Psv_BufSet_Clear(val, row, col);
    case ePsv_Flg::Buf_Release:
      return chr.Psv_BufRelease_Clear(val, row, col);
    case ePsv_Flg::Buf_Rst:
      return chr.Psv_BufRst_Clear(val == ePsv_TempBufRst::Success, row, col);
    case ePsv_Flg::Elem_Skl_Use:
      return chr.Psv_Clear_SklElem(row, col);
    case ePsv_Flg::Elem_Get:
    case ePsv_Flg::Elem_Get_None:
      return chr.Psv_Clear_ElemGet(row, col);
    case ePsv_Flg::Kill:
      return chr.Psv_Clear_KillTgt(row, col);
    case ePsv_Flg::Act:
      return chr.Psv_Act_Clear(row, col);
    case ePsv_Flg::Atk_Set:
      return chr.Psv_Clear_ATSet(row, col);
    case ePsv_Flg::Atk_Get:
      return chr.Psv_Clear_ATGet(row, col);
    // All four conditions read their death through Psv_Dead_Get, so a single clear serves them and
    // ends the others in this cell too.
    case ePsv_Flg::Dead:
    case ePsv_Flg::Dead_Aly:
    case ePsv_Flg::Dead_Aly_Other:
    case ePsv_Flg::Dead_Eny:
      return chr.Psv_Dead_Clear(row, col);
    case ePsv_Flg::Guard:
      return chr.Psv_Clear_Guard(row, col);
    case ePsv_Flg::CR_Set:
      return chr.Psv_Clear_CRSet(row, col);
    case ePsv_Flg::CR_Get:
      return chr.Psv_Clear_CRGet(row, col);
    case ePsv_Flg::Dodge_Set:
      return chr.Psv_Clear_DodgeSet(row, col);
    case ePsv_Flg::Dodge_Get:
      return chr.Psv_Clear_DodgeGet(row, col);
    case ePsv_Flg::Hp_Heal:
      return chr.Psv_Clear_HpHeal(row, col);
    case ePsv_Flg::Revival:
      return chr.Psv_Clear_Revival(row, col);
  }
}

// The ranges rest on the order of the values in ePsv_Flg, both ends included. A value inserted
// inside a range joins it silently, and moving one across an end changes the answer.
bool ePsv_Flg_Ext::IsSkipReset(int e) {
  auto within = [e](int first, int last) { return e >= first && e <= last; };
  return within(ePsv_Flg::Always, ePsv_Flg::HP_Down_When) ||
         within(ePsv_Flg::Buf, ePsv_Flg::Buf_None) ||
         within(ePsv_Flg::Buf_Plus_Cnt, ePsv_Flg::Buf_Mins_Cnt) ||
         within(ePsv_Flg::Flg, ePsv_Flg::Aly_Dead) ||
         within(ePsv_Flg::Aly_DeadCnt, ePsv_Flg::Eff1_Ret) ||
         within(ePsv_Flg::Turn_Same, ePsv_Flg::MainEffTgtCnt);
}

// From 0 to Sts_Limit val is a single status effect and is asked for directly. Any other val is
// matched by eBuf_Ext_Ext against the type of each effect that chr holds, and the first match
// decides; with none held the answer is false.
bool ePsv_Flg_Ext::IsBufEnable(const Chr_Root& chr, int val) {
  if (val >= 0 && val <= eBuf::Sts_Limit) return chr.Buf_Enable(val);
  for (const auto& row : chr.Buf_Get())
    for (const Chr_Root::sBuf& buf : row)
      if (eBuf_Ext_Ext::IsEnable(val, buf.m_type)) return true;
  return false;
}

// type is the val of a status condition. An unknown one gives 0 for both sides, and as those
// conditions compare strictly, none of them then holds.
int BattleScene::Psv_Flg_GetStsVal(const Chr_Root& chr, int type) const {
  switch (type) {
    case FLG_STATUS_TYPE_HP:
      return chr.Sts_HP_Get();
    case FLG_STATUS_TYPE_AT:
      return chr.Sts_Atk_Get(*this, true, true);
    case FLG_STATUS_TYPE_DF:
      return chr.Sts_Df_Get(*this);
    case FLG_STATUS_TYPE_SPD:
      return chr.Sts_Spd_Get(*this);
    case FLG_STATUS_TYPE_SPLIT:
      return chr.Sts_Split_Get(*this);
    case FLG_STATUS_TYPE_BTL:
      return chr.GetBtlPower();
    case FLG_STATUS_TYPE_SP:
      return chr.Sts_SP_Get();
    default:
      return 0;
  }
}
