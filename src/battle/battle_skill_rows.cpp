/*
 * Applies one row of a skill or passive to targets that have already been picked. There is one
 * method for status effects, one for what happens at once and one for lasting effects, which end
 * up as records in m_psv_flg_list. The first two return whether the row was dealt with, not
 * whether it succeeded. Success is noted separately through Skl_Set_Eff1Ret, for status effects
 * and dispels only by the row at position 0.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

// The effects of skills and passives, by their groups.

using namespace BattleTools;
using Util_Game::eBuf;
using Util_Game::eSkl_Eff;

namespace {

// Serves as the count for releasing everything, and as the value with which a cool time row resets
// all cool times.
constexpr int ALL = 99;

// The first two flags choose between the two kinds in a group: Plus_Buf and Plus_Sup take one
// each, Plus takes both. The last flag of Buf_ReleaseMinus is set for Minus_StopSkip alone.
void ReleaseGroup(Chr_Root& tgt, int group) {
  using Group = Util_Game::eBuf_Ext;
  switch (group) {
    case Group::Plus_Buf:
      return tgt.Buf_ReleasePlus(ALL, true, false);
    case Group::Minus_DeBuf:
      return tgt.Buf_ReleaseMinus(ALL, true, false, false);
    case Group::Plus_Sup:
      return tgt.Buf_ReleasePlus(ALL, false, true);
    case Group::Minus_Bad:
      return tgt.Buf_ReleaseMinus(ALL, false, true, false);
    case Group::Plus:
      return tgt.Buf_ReleasePlus(ALL, true, true);
    case Group::Minus:
      return tgt.Buf_ReleaseMinus(ALL, true, true, false);
    case Group::Stop:
      return tgt.Buf_ReleaseStop(ALL);
    case Group::Split_Dmg:
      return tgt.Buf_ReleaseSplit(ALL);
    case Group::Minus_StopSkip:
      return tgt.Buf_ReleaseMinus(ALL, true, true, true);
  }
}

// Takes away a status effect or a group of them: how many there were.
int Release(Chr_Root& tgt, int buf) {
  // Group values start at Plus_Buf, anything below is a single status effect.
  if (buf >= Util_Game::eBuf_Ext::Plus_Buf) {
    // Counted before the release, because afterwards there would be nothing left to count.
    int cnt = tgt.Buf_GetCnt(buf, false);
    if (cnt > 0) ReleaseGroup(tgt, buf);
    return cnt;
  }
  if (!tgt.Buf_Enable(buf)) return 0;
  tgt.Buf_Release(buf);
  return 1;
}

}  // namespace

// --- status effects

bool BattleScene::CalcSkl_SubProc_Buf(const TgtList& tgts, Chr_Root& user, const sEffRow& row) {
  for (const auto& [p, aly] : tgts) {
    Chr_Root& tgt = GetChr(aly, p);
    bool success = false;
    if (row.eff == eSkl_Eff::A_Change_Buf_Buf) {
      // Each effect taken away is replaced by one call of Buf_Add: if a group release finds 3, the
      // new effect is added 3 times, and the last call decides success. A target that had none is
      // skipped and leaves the noted result untouched.
      int cnt = Release(tgt, row.val[0]);
      if (cnt < 1) continue;
      for (; cnt > 0; --cnt)
        success = tgt.Buf_Add(*this, row.val[1], row.turn + Chr_Root::BUF_RST_SKIP,
                              {.val = row.val[2], .is_skl = !row.is_psv, .user = &user});
    } else {
      // Here val[0] and val[1] are two status effects of which one is drawn, as the upper bound of
      // range is excluded. That leaves no room for a value of its own, so 100 is passed instead.
      const bool either = row.eff == eSkl_Eff::A_Buf_TwoWhichOne;
      int buf =
          either ? row.val[Random::shared().range(0, 2)] : eSklEff_Ext::GetBufType(row.eff, 0);
      success = tgt.Buf_Add(*this, buf, row.turn,
                            {.val = either ? 100 : row.val[0],
                             .is_skl = !row.is_psv,
                             .user = &user,
                             .skip_turn = true,
                             .sts_pow = row.sts_pow,
                             .sts_val = row.sts_pow_val,
                             .unseen = row.is_psv && Data().Psv_IsViewSkip(row.id)});
    }
    if (row.psv_eff_p == 0) Skl_Set_Eff1Ret(aly, p, success);
  }
  // True as soon as there was a target, even if every one of them resisted.
  return !tgts.empty();
}

// --- what happens at once

bool BattleScene::CalcSkl_SubProc_Act(const TgtList& tgts, Chr_Root& user, const sEffRow& row) {
  if (tgts.empty()) return false;
  const bool dmg = row.eff >= eSkl_Eff::B_Dmg && row.eff <= eSkl_Eff::B_Dmg_Fix_HP;
  const bool heal = eSklEff_Ext::IsHeal(row.eff);
  const bool death = row.eff == eSkl_Eff::B_Death, revival = row.eff == eSkl_Eff::B_Revival;
  if (dmg || heal || death || revival) {
    // A passive starts with an empty record of the action, while a skill's row adds to what its
    // earlier steps wrote down.
    if (row.is_psv) m_calc_temp.Initialize();
    for (int i = 0; i < static_cast<int>(tgts.size()); ++i) {
      Chr_Root& tgt = GetChr(tgts[i].m_aly, tgts[i].m_p);
      const sSklStep step{.is_psv = row.is_psv,
                          .id = row.id,
                          .eff = row.eff,
                          .pow = row.val,
                          .sts_pow = row.sts_pow,
                          .sts_pow_val = row.sts_pow_val,
                          .tgt_len = static_cast<int>(tgts.size()),
                          .eff_entry = CalcSkl_GetEffEntryID(i),
                          .delay = row.eff_delay + row.num_delay_add,
                          .proc_order = revival ? 0 : row.proc_order};
      bool all_miss = false;
      if (dmg) CalcSkl_Dmg(user, tgt, all_miss, step);
      if (heal) CalcSkl_Heal_HP(user, tgt, step);
      if (revival) CalcSkl_Revival(user, tgt, step);
      // Noted for the user and not for the target, so with several targets the last one decides.
      if (death) Skl_Set_Eff1Ret(user.IsAly(), user.GetChrP(), CalcSkl_Death(user, tgt, step));
    }
    return true;
  }

  // So many cures fall on anybody of them.
  if (row.eff == eSkl_Eff::B_Cure && row.val[0] < 0) {
    // A negative value is a number of single cures: -3 makes three draws, and the same target may
    // be drawn more than once. At most 101 are made. Positive values go to CalcSkl_ActOnTgt and
    // cure each target by that count.
    for (int i = 0; i < std::min(-row.val[0], 101); ++i) {
      const auto& [p, aly] = tgts[Random::shared().range(0, static_cast<int>(tgts.size()))];
      GetChr(aly, p).Buf_ReleaseMinus(1, true, true, false);
    }
    return true;
  }
  bool known = true;
  // The &= doesn't cut the evaluation short, so every target gets its turn even after a false.
  for (const auto& [p, aly] : tgts) known &= CalcSkl_ActOnTgt(GetChr(aly, p), user, row);
  return known;
}

// Returns false only for an effect that isn't listed here. One that was resisted, or that means
// nothing to this target, still counts as dealt with.
bool BattleScene::CalcSkl_ActOnTgt(Chr_Root& tgt, Chr_Root& user, const sEffRow& row) {
  const int val = row.val[0];
  switch (row.eff) {
    case eSkl_Eff::B_Cure:
      tgt.Buf_ReleaseMinus(val, true, true, false);
      return true;
    case eSkl_Eff::B_Dispel: {
      // Has to be asked before the release, which may take away the very effects it looks for.
      bool any = tgt.Buf_PlusEnable(true, true);
      tgt.Buf_ReleasePlus(val, true, true);
      if (row.psv_eff_p == 0) Skl_Set_Eff1Ret(tgt.IsAly(), tgt.GetChrP(), any);
      return true;
    }
    case eSkl_Eff::B_Cure_Stop:
      tgt.Buf_ReleaseStop(val);
      return true;
    case eSkl_Eff::B_Buf_Plus_Turn:
      tgt.Buf_Plus_TurnAdd(val);
      return true;
    case eSkl_Eff::B_Buf_Minus_Turn:
    case eSkl_Eff::B_Buf_Minus_Turn_SkipStop:
      tgt.Buf_Minus_TurnAdd(val, row.eff == eSkl_Eff::B_Buf_Minus_Turn_SkipStop);
      return true;
    case eSkl_Eff::B_Buf_LostTurn:
      tgt.Buf_TurnLost(val == 0 ? eBuf::Bomb : eBuf::None);
      return true;
    case eSkl_Eff::B_PsvReset:
      Psv_ProcReset(tgt, val);
      return true;
    case eSkl_Eff::B_TurnCntReset:
      tgt.SetTurnCnt(0);
      return true;
    case eSkl_Eff::B_Act_Counter_Calc:
      tgt.Sts_Acter_Plus_Minus_Add(static_cast<float>(val));
      tgt.Sts_Acter_Proc_Counter_Add(val, *this);
      return true;
    case eSkl_Eff::B_Act_Counter_Calc_Kill: {
      // A passive reads the kills kept in its user's row, where enemies come after the allies:
      // enemy slot 1 is row 5. A skill uses the count of the current action. With a value of 10, 5
      // for each kill and 3 kills, the counter gets 25.
      int kills = row.is_psv ? user.Psv_Get_KillCnt(PsvRow(user), SKL_COLUMN) : m_skl_kill_cnt;
      tgt.Sts_Acter_Proc_Counter_Add(val + kills * row.val[1], *this);
      return true;
    }
    case eSkl_Eff::B_Act_Counter_Fix:
      tgt.Sts_Acter_Proc_Counter_Set(static_cast<float>(val), *this);
      return true;
    case eSkl_Eff::B_Act_Counter_Absorb:
      if (Draw(tgt.Sts_Split_Get(*this))) {
        tgt.Buf_Unique_Add(eSkl_Eff::B_Cool_Time_Calc, 0, true);
        return true;
      }
      // What the target loses the user gains: a value of 20 gives -20 and +20. This runs once for
      // each target, so two that don't resist bring the user 40.
      for (auto [chr, add] : {std::pair{&tgt, -val}, {&user, val}}) {
        chr->Sts_Acter_Proc_Counter_Add(add, *this);
        chr->Sts_Acter_Plus_Minus_Add(static_cast<float>(add));
      }
      return true;
    case eSkl_Eff::B_Turn_Get:
      tgt.SetReact(true);
      tgt.Buf_Unique_Add(eSkl_Eff::B_Turn_Get, 0, false);
      return true;
    case eSkl_Eff::B_Cool_Time_Calc: {
      // Only a value of 1 or more can be resisted. For 0 and below the draw isn't even made.
      const bool resist = val >= 1 && Draw(tgt.Sts_Split_Get(*this));
      if (!resist && val == ALL) tgt.Reset_AllCoolTime();
      if (!resist && val != ALL) tgt.Calc_CoolTime(val);
      tgt.Buf_Unique_Add(eSkl_Eff::B_Cool_Time_Calc, val, resist);
      return true;
    }
    case eSkl_Eff::B_Cost_Half:
      // The cast is valid only after this test, as enemies are not Chr_Aly. For them nothing
      // happens.
      if (tgt.IsAly()) static_cast<Chr_Aly&>(tgt).Set_SklCostHalf(true);
      return true;
    case eSkl_Eff::B_Chase_Rate_Add:
      tgt.Sts_Chase_Add(val);
      return true;
    default:
      return false;
  }
}

// --- lasting effects

void BattleScene::CalcSkl_SubProc_Flg(const TgtList& tgts, Chr_Root& user, const sEffRow& row) {
  if (tgts.empty()) return;
  bool self = false;
  for (const auto& [p, aly] : tgts) {
    // Done for every target before the search for an existing record, so it also happens when no
    // new one is added.
    GetChr(aly, p).Buf_Sts_Add(row.val[0], row.val[1]);
    self |= GetChr(aly, p).IsSame(user);
  }
  const bool several = tgts.size() > 1, stackable = row.eff == eSkl_Eff::C_Sts_SklDup;
  const int slot_p = row.psv_slot_p + (row.is_psv ? 0 : row.id);
  // Stored as plain C_Sts, so that whoever looks for that effect finds the stackable kind too.
  const int eff = stackable ? eSkl_Eff::C_Sts : row.eff;

  int found =
      PsvFlg_ExistsIfArrayP(row.is_psv, user.IsAly(), user.GetChrP(), slot_p, row.psv_eff_p);
  if (found != -1) {
    // An effect from the same source is never listed twice. If it may stack, its value is added to
    // the existing record, otherwise the new one is dropped. For a passive its data decides that,
    // for a skill the kind of effect.
    if (row.is_psv ? Data().Psv_Eff_IsDup(row.id, row.psv_eff_p) : stackable)
      PsvFlg_Dup(found, row.val[0], row.val[1], row.val[2], eSklEff_Ext::GetFlgValP(row.eff));
    return;
  }
  // On the user alone it lasts for so many turns of his.
  const bool own_turns = self && !several && row.turn != PSV_FLG_SKL_TURN_INFINIT;
  // Several targets become a single record that covers the whole side of the first one. If the
  // user is the only target and the turns aren't unlimited, 0 turns are stored as 1 without
  // m_psv_calc_turn, while 3 stay 3 with it set.
  PsvFlg_Add({.m_is_psv = row.is_psv,
              .m_user_aly = user.IsAly(),
              .m_user_p = user.GetChrP(),
              .m_slot_p = slot_p,
              .m_eff_p = row.psv_eff_p,
              .m_tgt_aly = tgts[0].m_aly,
              .m_tgt_p = tgts[0].m_p,
              .m_tgt_all = several,
              .m_eff = eff,
              .m_val_1 = row.val[0],
              .m_val_2 = row.val[1],
              .m_val_3 = row.val[2],
              .m_skl_turn = own_turns && row.turn < 1 ? row.turn + 1 : row.turn,
              .m_psv_calc_turn = own_turns && row.turn > 0,
              .m_tgt_all_including_self = self});
}
