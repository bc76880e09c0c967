/*
 * Works out whom a skill or a passive applies to, as lists of places (slot and side) rather than
 * pointers. The CalcTgt_Add that takes a kind turns a target code into entries of m_tgt_list, with
 * helpers for whole sides, choices by value and those a skill has reached. CalcTgt_IsFlg and
 * CalcTgt_ProcPrev then thin the same list by a condition and by chance. m_tgt_skl_temp is kept
 * separately for each user and must be filled through CalcTgt_Skl_Add before a code that refers to
 * reached targets can find any.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "core/util_bits.h"
#include "data/battle_rules.h"
#include "data/psv_flg_ext.h"

using namespace BattleTools;
using Util_Game::eSkl_Range;

namespace {

cTgt_Temp PlaceOf(const Chr_Root& chr) {
  return {chr.GetChrP(), chr.IsAly()};
}
bool Contains(const TgtList& list, const cTgt_Temp& tgt) {
  return std::find(list.begin(), list.end(), tgt) != list.end();
}
int DrawOf(size_t count) {
  // The upper end is excluded, which makes the result a valid index. The count must not be 0; the
  // callers check that first.
  return Random::shared().range(0, static_cast<int>(count));
}
// One or two of a side, in place of all.
bool IsChoice(int e) {
  // Relies on the order of the codes in the enumeration: one inserted between these ends becomes a
  // choice as well.
  return (e >= eTgt::Aly_HP_Min && e <= eTgt::Aly_BtlPow_Max) ||
         (e >= eTgt::Eny_HP_Max && e <= eTgt::Eny_BtlPow_Max);
}

}  // namespace

void BattleScene::CalcTgt_Initialize() {
  for (int kind = 0; kind < TGT_LIST_LEN; ++kind) CalcTgt_Reset(kind);
  for (auto& lists : m_tgt_skl_temp) lists = {};
}

void BattleScene::CalcTgt_Reset(int kind) {
  // Empties the lists of every position of this kind. Filling adds to what is there, so old
  // targets would remain without it.
  for (TgtList& list : m_tgt_list.at(kind)) list.clear();
}

// --- building a list

void BattleScene::CalcTgt_Add(TgtList& list, const Chr_Root& tgt, const Chr_Root* user,
                              bool dead_only) const {
  // A full list or a place already in it drops the newcomer silently.
  if (list.size() >= TGT_TEMP_LEN || Contains(list, PlaceOf(tgt))) return;
  // Drops the fallen, or with dead_only the living; the user himself passes either way. Without a
  // user nobody is dropped, which is how neighbours get in whether they live or not.
  if (user && !user->IsSame(tgt) && dead_only == tgt.IsAlive()) return;
  list.push_back(PlaceOf(tgt));
}

// All of a side that live, or that have fallen.
void BattleScene::CalcTgt_AddSide(TgtList& list, int e, const Chr_Root& user) const {
  // These two mean the user's own side.
  const bool own = e < eTgt::Eny || e == eTgt::Eny_Plat || e == eTgt::Eny_Group;
  // Turns "own" into a real side: for an enemy user, an own-side code gives false, the enemies,
  // and any other gives true.
  const bool side = own == user.IsAly();
  const bool fallen = e == eTgt::Aly_Dead || e == eTgt::Aly_Dead_All || e == eTgt::Eny_Dead ||
                      e == eTgt::Eny_Dead_All;
  const bool all = e == eTgt::Aly || e == eTgt::Aly_All;  // the user even when he has fallen
  for (int p = 0; p < GetChrCnt(side); ++p) {
    const Chr_Root& tgt = GetChr(side, p);
    // Summons are left out when the fallen are wanted. With "all", every fallen one passes here,
    // but CalcTgt_Add then keeps only the user among them.
    if (fallen ? tgt.IsAlive() || tgt.IsSummon() : !tgt.IsAlive() && !all) continue;
    if (e == eTgt::Aly_Self_Other && tgt.IsSame(user)) continue;
    CalcTgt_Add(list, tgt, &user, fallen);
  }
}

// Those of the living that are chosen by a value or drawn.
void BattleScene::CalcTgt_AddBest(TgtList& list, int e, const Chr_Root& user) const {
  const bool side = e >= eTgt::Eny ? !user.IsAly() : user.IsAly();
  std::vector<const Chr_Root*> living;
  for (int p = 0; p < GetChrCnt(side); ++p) {
    const Chr_Root& chr = GetChr(side, p);
    if (chr.IsAlive() && !(e == eTgt::Aly_Rnd_SelfOther && chr.IsSame(user)))
      living.push_back(&chr);
  }
  // The first of equals wins.
  auto take = [&](auto better) {
    // Lets codes for two targets call this twice even if only one is alive.
    if (living.empty()) return;
    auto best = living.begin();
    for (auto chr = living.begin(); chr != living.end(); ++chr)
      if (better(**chr, **best)) best = chr;
    CalcTgt_Add(list, **best, &user, false);
    // Taken out so that a second call finds the next best. With rates 0.5, 0.2 and 0.3 the two
    // weakest are slots 1 and 2.
    living.erase(best);
  };
  auto weaker = [](const Chr_Root& a, const Chr_Root& b) {
    return a.Sts_Body_GetRate() < b.Sts_Body_GetRate();
  };
  switch (e) {
    case eTgt::Aly_HP_Min_2:
    case eTgt::Eny_HP_Min_2:
      take(weaker);
      return take(weaker);
    case eTgt::Aly_HP_Min:
    case eTgt::Eny_HP_Min:
      return take(weaker);
    case eTgt::Eny_HP_Max:
      // Swapped arguments turn "weaker" into "stronger".
      return take([&](const Chr_Root& a, const Chr_Root& b) { return weaker(b, a); });
    case eTgt::Aly_BtlPow_Max:
    case eTgt::Eny_BtlPow_Max:
      return take(
          [](const Chr_Root& a, const Chr_Root& b) { return a.GetBtlPower() > b.GetBtlPower(); });
    default:
      // The remaining choices are random, with the same chance for each of the living.
      if (!living.empty()) CalcTgt_Add(list, *living[DrawOf(living.size())], &user, false);
  }
}

// Those that the user's skill has reached, and their neighbours.
void BattleScene::CalcTgt_AddReached(TgtList& list, int e, int skl_tgt,
                                     const Chr_Root& user) const {
  const TgtList reached = CalcTgt_Skl_Create(user, skl_tgt);
  auto add = [&](const cTgt_Temp& tgt) {
    CalcTgt_Add(list, GetChr(tgt.m_aly, tgt.m_p), &user, false);
  };
  if (e >= eTgt::Tgt_Rnd) {
    // One draw for each code from Tgt_Rnd up to e, so a code two above it draws three times. The
    // same target can come up again and is then dropped, so the list may end up shorter.
    for (int i = eTgt::Tgt_Rnd; i <= e && !reached.empty(); ++i)
      add(reached[DrawOf(reached.size())]);
    return;
  }
  for (const cTgt_Temp& tgt : reached) {
    // Tgt_Adjacent takes the neighbours alone, Tgt the reached alone, and the other codes both. If
    // slot 1 of three was reached, the neighbours are 0 and 2; slot 0 has only slot 1.
    if (e != eTgt::Tgt_Adjacent) add(tgt);
    if (e == eTgt::Tgt) continue;
    for (int p : {tgt.m_p - 1, tgt.m_p + 1})
      if (p >= 0 && p < GetChrCnt(tgt.m_aly))
        CalcTgt_Add(list, GetChr(tgt.m_aly, p), nullptr, false);
  }
}

bool BattleScene::CalcTgt_Add(int kind, int p, int e, int skl_tgt, Chr_Root& user, int auto_id) {
  // The list isn't emptied first, so several codes can be gathered in it, and the result also
  // counts what was there before.
  TgtList& list = m_tgt_list.at(kind).at(p);
  const bool own = user.IsAly();
  auto add = [&](bool side, int slot) {
    if (slot < GetChrCnt(side)) CalcTgt_Add(list, GetChr(side, slot), &user, false);
  };
  switch (e) {
    case eTgt::FixTgt:
      if (eTgtList_Ext::IsSkipFixTgt(kind)) break;
      // The target is a mask of slots: 5, binary 101, means slots 0 and 2. It is used up by the
      // reset below, but stays when the kind skips it.
      for (int slot = 0; slot < 8; ++slot)
        if (user.GetActFixTgtP(p + 1) >> slot & 1) add(user.GetActFixTgtAly(p + 1), slot);
      user.ResetActFixTgt(p + 1);
      break;
    case eTgt::Flg:
    case eTgt::Flg_One:
      if (eTgtList_Ext::IsSkipFlgTgt(kind)) break;
      // Replaces the list instead of adding to it, so earlier entries are lost. Flg_One then keeps
      // one entry by chance.
      list = m_tgt_list[eTgtList_Ext::GetP_Flg(kind)][p];
      if (e == eTgt::Flg_One && !list.empty()) list = {list[DrawOf(list.size())]};
      break;
    case eTgt::Self:
      CalcTgt_Add(list, user, &user, false);
      break;
    case eTgt::Self_Killer:
      // Applies only once the user has fallen, and the killer must still be alive to be added.
      if (!user.IsAlive()) add(user.m_killer_aly, user.m_killer_p);
      break;
    case eTgt::Self_AtkTgt:
      if (user.m_self_atk_tgt_enable) add(user.m_self_atk_tgt_aly, user.m_self_atk_tgt_p);
      break;
    case eTgt::Chr_1:
    case eTgt::Chr_2:
    case eTgt::Chr_3:
    case eTgt::Chr_4:
      for (const auto& aly : m_alys)
        if (aly->IsAlive() && aly->GetID() == e - eTgt::Chr_1) {
          CalcTgt_Add(list, *aly, &user, false);
          break;
        }
      break;
    case eTgt::Eff_1:
      // Only the second position can refer back, to the first list of the kind that GetP_Eff_1
      // names.
      if (p == 1) list = m_tgt_list[eTgtList_Ext::GetP_Eff_1(kind)][0];
      break;
    case eTgt::AutoRating:
      if (auto_id != -1) {
        // Sides are seen from the user: a skill meant for enemies points an enemy user at the
        // party.
        bool side = eSkl_Range_Ext::IsTgtEny(Data().Skl_GetRange(auto_id)) ? !own : own;
        add(side, Auto_GetAtkTgt(user, side));
      }
      break;
    default:
      if (e >= eTgt::Tgt && e <= eTgt::Tgt_Rnd_4) {
        CalcTgt_AddReached(list, e, skl_tgt, user);
      } else if (IsChoice(e)) {
        // Asked before the wider range below, so a code that lies in both counts as a choice and
        // not as a whole side.
        CalcTgt_AddBest(list, e, user);
      } else if (e >= eTgt::Aly && e <= eTgt::Eny_Group) {
        CalcTgt_AddSide(list, e, user);
      }
  }
  return !list.empty();
}

// --- thinning it

bool BattleScene::CalcTgt_IsFlg(int kind, int p, int e, int flg, int flg_val, int psv_chr_p,
                                int psv_slot_p, const Chr_Root& user) {
  TgtList& list = m_tgt_list.at(kind).at(p);
  // Erasing already yields the next entry, so the iterator advances by hand only past those that
  // stay. For codes that need all to agree, a single failure empties the list.
  for (auto tgt = list.begin(); tgt != list.end();) {
    if (ePsv_Flg_Ext::IsFlg(flg, GetChr(tgt->m_aly, tgt->m_p), flg_val, psv_chr_p, psv_slot_p,
                            *this, user.IsAly(), user.GetChrP())) {
      ++tgt;
    } else if (eTgt_Ext::IsAllEqual(e)) {
      list.clear();
      break;
    } else {
      tgt = list.erase(tgt);
    }
  }
  // Done once the list is final, so nobody who was dropped has his flag reset.
  if (eTgtList_Ext::IsFlgReset(kind) && !ePsv_Flg_Ext::IsSkipReset(flg))
    for (const cTgt_Temp& tgt : list)
      ePsv_Flg_Ext::Reset(flg, GetChr(tgt.m_aly, tgt.m_p), flg_val, psv_chr_p, psv_slot_p);
  return !list.empty();
}

bool BattleScene::CalcTgt_ProcPrev(int kind, int p, int rate) {
  TgtList& list = m_tgt_list.at(kind).at(p);
  if (rate <= 0) list.clear();
  // Each target draws for himself, so at 50 percent some may stay and others go. From 100 on
  // nothing is drawn.
  if (rate < 100) std::erase_if(list, [&](const cTgt_Temp&) { return !Draw(rate); });
  return !list.empty();
}

// --- whom a skill has reached

void BattleScene::CalcTgt_Skl_Reset(const Chr_Root& user) {
  m_tgt_skl_temp.at(CalcTgt_Skl_GetP(user)) = {};
}

void BattleScene::CalcTgt_Skl_Add(const Chr_Root& user, bool tgt_aly, int tgt_p, int list) {
  // Duplicates are refused within one list only; CalcTgt_Skl_Create removes those between lists.
  TgtList& reached = m_tgt_skl_temp.at(CalcTgt_Skl_GetP(user)).at(list);
  if (reached.size() < TGT_SKL_TEMP_LEN && !Contains(reached, {tgt_p, tgt_aly}))
    reached.push_back({tgt_p, tgt_aly});
}

int BattleScene::CalcTgt_Skl_GetCnt(const Chr_Root& user, int list) const {
  return static_cast<int>(m_tgt_skl_temp.at(CalcTgt_Skl_GetP(user)).at(list).size());
}

TgtList BattleScene::CalcTgt_Skl_Create(const Chr_Root& user, int skl_tgt) const {
  const bool only_alive = skl_tgt >= eTgt_SklTgt::Main_Alive;
  // The codes from Main_Alive on repeat the plain ones in the same order, so subtracting it gives
  // the plain code.
  const int which = only_alive ? skl_tgt - eTgt_SklTgt::Main_Alive : skl_tgt;
  // List 0 holds the main targets and lists 1 and 2 the others: Main reads 0 to 0, Sub 1 to 2,
  // anything else 0 to 2.
  const int first = which == eTgt_SklTgt::Sub ? 1 : 0, last = which == eTgt_SklTgt::Main ? 0 : 2;
  TgtList all;
  for (int list = first; list <= last; ++list)
    for (const cTgt_Temp& tgt : m_tgt_skl_temp.at(CalcTgt_Skl_GetP(user))[list])
      if (all.size() < TGT_TEMP_LEN && !Contains(all, tgt) &&
          (!only_alive || IsChrAlive(tgt.m_aly, tgt.m_p)))
        all.push_back(tgt);
  return all;
}

// --- the target of a skill that follows another

int BattleScene::GetDeriveSklTarget(int skl_range, const Chr_Root& chr, int root_range,
                                    int root_tgt, bool tgt_aly, bool dead_only) const {
  auto oneOf = [](int e, auto... values) { return ((e == values) || ...); };
  // A skill on oneself counts as aimed at the own side, so an ally skill that follows it keeps the
  // same target.
  const bool aly = oneOf(root_range, eSkl_Range::Aly, eSkl_Range::Aly_Rnd, eSkl_Range::Aly_Grp,
                         eSkl_Range::Aly_Plat, eSkl_Range::Self);
  const bool eny = oneOf(root_range, eSkl_Range::Eny, eSkl_Range::Eny_Rnd, eSkl_Range::Eny_Grp,
                         eSkl_Range::Eny_Plat);
  // The first skill's target is kept if it was on the side the new one wants; otherwise a single
  // target is drawn from tgt_aly. Only a slot is returned, so the caller must know the side. -1
  // means no particular slot.
  switch (skl_range) {
    case eSkl_Range::Eny:
      return eny ? root_tgt : TgtSel_GetRndTgt(tgt_aly, dead_only);
    case eSkl_Range::Aly:
      return aly ? root_tgt : TgtSel_GetRndTgt(tgt_aly, dead_only);
    case eSkl_Range::Eny_Rnd:
    case eSkl_Range::Aly_Rnd:
      return TgtSel_GetRndTgt(tgt_aly, dead_only);
    case eSkl_Range::Eny_Grp:
    case eSkl_Range::Eny_Plat:
      return eny ? root_tgt : -1;
    case eSkl_Range::Self:
    case eSkl_Range::Self_Grp:
    case eSkl_Range::Self_Plat:
      return chr.GetChrP();
    default:
      return -1;
  }
}
