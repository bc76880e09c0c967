/*
 * Searches and fills a combatant's skill slots, decides whether a skill can be used right now, and
 * picks one for automatic play. The combatant's own check looks at timing, then for enemies at the
 * condition stored in their data, and then hands over to the scene, which looks at cooldown,
 * equipment, ammunition, fallen targets and passive flags. The automatic choice runs slots through
 * this whole chain and stores what it took in members, so a second pass relies on the first one
 * having run.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "core/story_flags.h"
#include "data/battle_rules.h"
#include "data/psv_flg_ext.h"

using namespace BattleTools;

// --- the slots

namespace {
// As a template it gives a const or a mutable pointer to match the container, and null when no
// slot holds the id. An empty slot has the id -1, so a search for -1 finds the first empty one.
template <class Slots>
auto* FindSkl(Slots& slots, int id) {
  auto found =
      std::find_if(slots.begin(), slots.end(), [&](const auto& skl) { return skl.m_id == id; });
  return found == slots.end() ? nullptr : &*found;
}
}  // namespace

bool Chr_Root::Skl_IsHas(int id) const {
  return FindSkl(m_skls, id);
}
int Chr_Root::Skl_GetQuestID(int id) const {
  const sSklSlot* skl = FindSkl(m_skls, id);
  return skl ? skl->m_quest_id : -1;
}
int Chr_Root::Skl_GetUseCnt(int id) const {
  const sSklSlot* skl = FindSkl(m_skls, id);
  return skl ? skl->m_use_cnt : 0;
}
// Counts up in each slot that holds the id, while Skl_GetUseCnt reads the first such slot.
void Chr_Root::Skl_AddUseCnt(int id) {
  for (sSklSlot& skl : m_skls)
    if (skl.m_id == id) ++skl.m_use_cnt;
}

void Chr_Root::Skl_Register(int p, int id) {
  m_skls.at(p).m_id = id;
  m_skls.at(p).m_quest_id = -1;  // no quest counts skills
}

bool Chr_Root::Skl_IsFreeSlotExistsRegister(int id, BattleScene& btl) {
  // Slots from SKL_USE_LEN on are not filled here even when they are free.
  for (int p = 0; p < std::min(Skl_GetLength(), ConstantName::SKL_USE_LEN); ++p) {
    if (m_skls[p].m_id != -1) continue;
    Skl_Register(p, id);
    btl.m_cmd_skl_prev_chr_id = -1;
    return true;
  }
  return false;
}

// --- what can be used

bool Chr_Root::Skl_IsCanUse(BattleScene& btl, int id, bool skip_tim_def_other, bool skip_rnd,
                            int slot) {
  // With the flag set, only skills with Def timing get past this line.
  if (skip_tim_def_other && Data().Skl_GetTim(id) != eSkl_Tim::Def) return false;
  if (!m_is_aly && !Skl_IsCanUse_Eny(btl, id, skip_rnd)) return false;
  return BattleScene::Skl_IsCanUse(btl, *this, id, slot, false) == BattleScene::eSkl_Cant::None;
}

// The condition belongs to the entry in the enemy's data, not to the slot in m_skls, so the id is
// first searched there. A skill that the data doesn't list can't be used.
bool Chr_Root::Skl_IsCanUse_Eny(BattleScene& btl, int id, bool skip_rnd) {
  const LoadDataManager& data = Data();
  int p = 0;
  while (p < ConstantName::SKL_USE_LEN && data.Eny_GetSklID(m_self_id, p) != id) ++p;
  if (p == ConstantName::SKL_USE_LEN) return false;

  const int val = data.Eny_GetSklFlgVal(m_self_id, p);
  // Cuts off the fraction before the comparison: 1 HP of 3 counts as 33, which passes Hp_Under
  // with 33.
  auto hpPercent = [](const Chr_Root& chr) {
    return TruncToInt(100.0f * static_cast<float>(chr.Sts_HP_Get()) /
                      static_cast<float>(chr.Sts_HP_GetMax()));
  };
  // Sides are mostly seen from the enemy: the Aly_Hp conditions and Aly_Buf_Bad test m_enys, and
  // the Eny_Buf ones test m_alys. Aly_Alive and Eny_Alive take the sides literally. The fallen are
  // left out, so a side without anybody alive gives false.
  auto anyEny = [&](auto test) {
    return std::any_of(btl.m_enys.begin(), btl.m_enys.end(),
                       [&](const auto& eny) { return eny->IsAlive() && test(*eny); });
  };
  auto anyAly = [&](auto test) {
    return std::any_of(btl.m_alys.begin(), btl.m_alys.end(),
                       [&](const auto& aly) { return aly->IsAlive() && test(*aly); });
  };
  switch (data.Eny_GetSklFlg(m_self_id, p)) {
    case eSkl_UseFlg::Always:
      // A skill that has been drawn already must not have to win its chance again, so skip_rnd
      // takes any chance from 1 up as won. A chance of 0 still goes to Draw.
      return skip_rnd && val >= 1 ? true : Draw(val);
    case eSkl_UseFlg::Flg:
      return StoryFlags::Current()->CheckFlg(val);
    case eSkl_UseFlg::Turn_0:
      // With val 3 this holds in turns 0, 3 and 6. A val of 0 means turn 0 alone and must not
      // reach the modulo, which would divide by zero.
      return val == 0 ? m_get_turn == 0 : m_get_turn % val == 0;
    case eSkl_UseFlg::Turn_1:
      return m_get_turn <= val;
    case eSkl_UseFlg::Turn_2:
      return m_get_turn >= val;
    case eSkl_UseFlg::Turn_3:
      return m_get_turn == val;
    case eSkl_UseFlg::Hp_Over:
      return hpPercent(*this) >= val;
    case eSkl_UseFlg::Hp_Under:
      return hpPercent(*this) <= val;
    case eSkl_UseFlg::Buf:
      return Buf_Enable(val);
    case eSkl_UseFlg::Buf_Not:
      return !Buf_Enable(val);
    case eSkl_UseFlg::Dead_Over:
      return btl.GetDeadEnyLength() >= val;
    case eSkl_UseFlg::Dead_Under:
      return btl.GetDeadEnyLength() <= val;
    case eSkl_UseFlg::Aly_Hp_Over:
      return anyEny([&](const Chr_Root& eny) { return hpPercent(eny) >= val; });
    case eSkl_UseFlg::Aly_Hp_Under:
      return anyEny([&](const Chr_Root& eny) { return hpPercent(eny) <= val; });
    case eSkl_UseFlg::Aly_Buf_Bad:
      return anyEny([](const Chr_Root& eny) { return eny.Buf_MinusEnable(true, true, false); });
    case eSkl_UseFlg::Aly_Alive:
      return anyAly([&](const Chr_Root& aly) { return aly.GetID() == val; });
    case eSkl_UseFlg::Eny_Buf:
      return anyAly([&](const Chr_Root& aly) { return aly.Buf_Enable(val); });
    case eSkl_UseFlg::Eny_Buf_Not:
      // One living target without the effect is enough; the others may have it.
      return anyAly([&](const Chr_Root& aly) { return !aly.Buf_Enable(val); });
    case eSkl_UseFlg::Eny_Buf_Good:
      return anyAly([](const Chr_Root& aly) { return aly.Buf_PlusEnable(true, true); });
    case eSkl_UseFlg::Eny_Alive:
      return anyEny([&](const Chr_Root& eny) { return data.Eny_GetMonsterID(eny.GetID()) == val; });
    default:
      return false;
  }
}

// Returns the first obstacle it meets, so the order of the checks decides which reason the caller
// gets. With slot -1 the cooldown, weapon and ammunition checks are left out.
int BattleScene::Skl_IsCanUse(BattleScene& btl, Chr_Root& user, int skl_id, int slot,
                              bool cost_half) {
  const LoadDataManager& data = Data();
  if (user.IsAly() && slot != -1) {
    auto& aly = static_cast<Chr_Aly&>(user);
    const Chr_Aly::Idea& idea = aly.Get_Idea(slot);
    if (!idea.Can_UseIdea()) return eSkl_Cant::CoolTime;
    const int wpn = idea.Get_Idea_Eqp_FromSklID(skl_id);
    if (wpn >= eEqp_Idea_Wpn::Gun && wpn <= eEqp_Idea_Wpn::Canon) {
      // Carries the offset from Gun over to Gun_G, so both enums have to list these weapons in the
      // same order. Either of the two weapons in hand may match.
      const int category = wpn - eEqp_Idea_Wpn::Gun + eEqp_Category::Gun_G;
      if (aly.Get_MainWeapon().GetCategory() != category &&
          aly.Get_SubWeapon().GetCategory() != category)
        return eSkl_Cant::Match_Eqp;
    } else if (wpn >= eEqp_Idea_Wpn::Rocket && wpn <= eEqp_Idea_Wpn::Bomb) {
      if (user.Buf_Enable(Util_Game::eBuf::Oil)) return eSkl_Cant::Oil;
      // The cost must be covered twice: with a cost of 3, a magazine count of 5 and a stock of 2
      // still ends in Consume.
      const int cost = Skl_GetCost(idea.Get_Idea_Consume_FromSklID(skl_id), cost_half);
      if (aly.Get_MagazineCanUseCnt() < cost || btl.Matl_GetCnt(Skl_GetMatl(wpn)) < cost)
        return eSkl_Cant::Consume;
    }
  }
  if (!user.IsAly() && slot != -1 && !static_cast<Chr_Eny&>(user).IsCanUseSkl_CT(slot))
    return eSkl_Cant::CoolTime;
  // If as many are alive as there are, nobody has fallen who could be the target.
  if (data.Skl_IsTgtDeadOnly(skl_id) && btl.GetChrAliveCnt(user) == btl.GetChrCnt(user.IsAly()))
    return eSkl_Cant::Found;

  // The use limit is compared here with the user's own counter: val 2 allows a use at counts 0 and
  // 1. Other flags are left to ePsv_Flg_Ext.
  const int flg = data.Skl_GetUseFlg(skl_id), val = data.Skl_GetUseFlgVal(skl_id);
  const bool allowed = flg == ePsv_Flg::Skl_Use_Cnt
                           ? user.Skl_GetUseCnt(skl_id) < val
                           : ePsv_Flg_Ext::IsFlg(flg, user, val, CalcTgt_Skl_GetP(user), SKL_COLUMN,
                                                 btl, user.IsAly(), user.GetChrP());
  return allowed ? eSkl_Cant::None : eSkl_Cant::Flg;
}

// Whoever is found here can be chosen as its target; without anybody, only the way back leads out.
int BattleScene::Item_IsCanUse(BattleScene& btl, int skl_id) {
  const int range = Data().Skl_GetRange(skl_id);
  const bool human = eSkl_Range_Ext::IsRangeHuman(range);
  const bool varnek = eSkl_Range_Ext::IsRangeVarnek(range);
  const bool fallen = Data().Skl_IsTgtDeadOnly(skl_id);
  // A human range shuts out machines and a varnek range shuts out everybody else; a range that is
  // neither takes both. Skills for the fallen turn the alive test round.
  const bool found = std::any_of(btl.m_alys.begin(), btl.m_alys.end(), [&](const auto& aly) {
    return aly->IsAlive() != fallen && !(aly->IsMachine() ? human : varnek);
  });
  if (!found) return eSkl_Cant::Found;
  return btl.m_item_use_cnt >= ITEM_MAX_USE ? eSkl_Cant::Flg : eSkl_Cant::None;
}

// --- for the automatic choice

bool Chr_Root::Skl_SpecTypeHas(BattleScene& btl, int type, bool skip_tim_def_other) {
  // Allies offer only skills marked for automatic use. Slot -1 leaves out cooldown and equipment,
  // so a yes here doesn't promise that Skl_GetUsableSklID finds something.
  return std::any_of(m_skls.begin(), m_skls.end(), [&](const sSklSlot& skl) {
    return skl.m_id != -1 && Data().Skl_GetType(skl.m_id) == type &&
           (!m_is_aly || Data().Skl_IsAlyAutoUse(skl.m_id)) &&
           Skl_IsCanUse(btl, skl.m_id, skip_tim_def_other, true, -1);
  });
}

// Takes the last usable slot within the limit, not the first. With type ATK, m_skl_temp_len 3 and
// usable slots 0, 2 and 4, cnt goes from 1 to 3 and the result is slot 2.
int Chr_Root::Skl_GetUsableSklID(BattleScene& btl, int type, bool skip_tim_def_other,
                                 bool is_second) {
  const bool atk = type == Util_Game::eSkl_Type::ATK;
  int cnt = atk ? 1 : 0;  // the normal attack is always there
  int last = -1;
  for (int p = 0; p < Skl_GetLength() && cnt < m_skl_temp_len; ++p) {
    const int id = m_skls[p].m_id;
    if (id == -1 || Data().Skl_GetType(id) != type) continue;
    // What was drawn before stays.
    const bool skip_rnd = is_second && id == m_skl_first_auto_sel;
    if (!Skl_IsCanUse(btl, id, skip_tim_def_other, skip_rnd, p)) continue;
    last = p;
    ++cnt;
  }
  // Only an attack has something to fall back on. The remembered slot and skill stay as they were
  // in this case.
  if (last == -1) return atk ? m_skl_id_normal : -1;
  m_skl_use_temp_p = last;
  if (!is_second) m_skl_first_auto_sel = m_skls[last].m_id;
  return m_skls[last].m_id;
}

int Chr_Root::GetAutoAI(int type) const {
  return Data().Eny_GetAI(m_self_id, type);
}
