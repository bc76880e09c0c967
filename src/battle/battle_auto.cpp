/*
 * Chooses the next action of the acting fighter and leaves it in m_auto_act, m_auto_skl_id,
 * m_auto_tgt_p and m_auto_atk_normal. Auto_Calc resets the state of the last choice, takes an
 * action fixed on the fighter if it can, and otherwise runs Auto_Step, which names the next step
 * or DONE. The order of the steps is their priority: table actions, revival, healing, cures,
 * guard, assistance, then the attack on a target. Steps pass results on through members, so a step
 * that skips another must supply what that one would have set.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

// What enemies do, and allies on automatic. The choice goes from step to step until one of them
// settles it.

using namespace BattleTools;
using Util_Game::eSkl_Range;
using Util_Game::eSkl_Type;

namespace {
// Ends the loop in Auto_Calc, so no step may have this value.
constexpr int DONE = -1;
}

void BattleScene::Auto_Calc(bool is_second, bool skip_act_corr_spd, bool fix_reset) {
  Chr_Root& user = GetActer();
  m_auto_skip_act_corr_spd = skip_act_corr_spd;
  m_auto_second_proc = is_second;
  // Auto_Situation only ever raises this value, so it has to start from 0 for each choice.
  m_auto_situ = 0;
  if (!is_second) user.m_skl_first_auto_sel = -1;
  // The steps read both ratios through Auto_GetAILevel, so they must be ready before the loop
  // starts.
  Auto_CalcAICor(user);
  if (Auto_FixSetup(user, fix_reset)) return;
  for (int step = eAuto::ActFix; step != DONE;) step = Auto_Step(step, user);
}

// A step that can't act hands over to a later one, and no path leads back, so the loop ends at the
// latest with the plain attack in the default case. eAuto::Other has no case of its own and lands
// there too.
int BattleScene::Auto_Step(int step, Chr_Root& user) {
  const bool own = user.IsAly();
  auto anyOwn = [&](auto test) {
    for (int p = 0; p < GetChrCnt(own); ++p)
      if (test(GetChr(own, p))) return true;
    return false;
  };
  auto useOnTgt = [&](int type) {
    const int skl_id = Auto_GetUsableSklID(user, type);
    if (skl_id != -1) Auto_ActSetup(eAct::Skl, m_auto_tgt_p, skl_id);
    return skl_id != -1;
  };
  switch (step) {
    case eAuto::ActFix:
      return Auto_ActFix_Root(user) ? DONE : eAuto::Situation;
    case eAuto::Situation:
      Auto_Situation(user);
      return eAuto::Revival_IsDead;

    case eAuto::Revival_IsDead:
      return anyOwn([&](const Chr_Root& chr) {
        return !chr.IsSame(user) && !chr.IsAlive() && !chr.IsSummon();
      })
                 ? eAuto::Revival_IsHave
                 : eAuto::Heal_IsHave_1;
    case eAuto::Revival_IsHave:
      return Auto_IsHaveSkl(user, eSkl_Type::Revival) ? eAuto::Revival_Use : eAuto::Heal_IsHave_1;
    case eAuto::Revival_Use:
      return Auto_Revival_Use(user, -1) ? DONE : eAuto::Heal_IsHave_2;

    case eAuto::Heal_IsHave_1:
      return Auto_IsHaveSkl(user, eSkl_Type::Heal) ? eAuto::Heal_AI : eAuto::Cure_IsBad;
    case eAuto::Heal_IsHave_2:
      if (Auto_IsHaveSkl(user, eSkl_Type::Heal)) return eAuto::Heal_AI;
      // This way leads straight to the plain attack and past TgtSel, so the target has to be drawn
      // here.
      m_auto_tgt_p = Auto_GetAtkTgt(user, !own);
      return eAuto::Other;
    case eAuto::Heal_AI: {
      // The better the level, the sooner it heals.
      const int level = Auto_GetAILevel(user, eAI_Type::Heal);
      // Level 3 heals once somebody is at 70% HP or less (situation 1), level 2 at 50% (situation
      // 2) and level 1 only at 30% (situation 3).
      return level <= 3 && m_auto_situ >= 4 - level ? eAuto::Heal_Use : eAuto::Cure_IsBad;
    }
    case eAuto::Heal_Use:
      return Auto_Heal_Use(user, -1) ? DONE : eAuto::Cure_IsBad;

    case eAuto::Cure_IsBad:
      return anyOwn([](const Chr_Root& chr) { return chr.Buf_MinusEnable(true, true, false); })
                 ? eAuto::Cure_IsHave
                 : eAuto::Guard;
    case eAuto::Cure_IsHave:
      return Auto_IsHaveSkl(user, eSkl_Type::Cure) ? eAuto::Cure_Use : eAuto::Guard;
    case eAuto::Cure_Use:
      return Auto_Cure_Use(user, -1) ? DONE : eAuto::Guard;

    case eAuto::Guard: {
      if (m_auto_skip_act_corr_spd) return eAuto::Assist_AI;
      // Takes the fighter's own level without the corrections of Auto_GetAILevel, so the state of
      // the battle doesn't change how readily he guards. Level 3 guards only at 15% HP or less,
      // level 2 at any HP but with a smaller chance.
      const int level = user.GetAutoAI(eAI_Type::Guard);
      if (!(level == 3 && user.Sts_HP_GetRate() <= 0.15f && Draw(50)) && !(level == 2 && Draw(20)))
        return eAuto::Assist_AI;
      m_auto_act = eAct::Guard;
      return DONE;
    }

    case eAuto::Assist_AI:
      return Auto_Draw(user, eAI_Type::Assist) ? eAuto::Assist_IsHave : eAuto::TgtSel;
    case eAuto::Assist_IsHave:
      return Auto_IsHaveSkl(user, eSkl_Type::Assist) ? eAuto::Assist_Use : eAuto::TgtSel;
    case eAuto::Assist_Use:
      return Auto_Assist_Use(user, -1) ? DONE : eAuto::TgtSel;

    case eAuto::TgtSel:
      // The dispel, jam and attack steps all share this target. It is drawn once, so that the
      // buffs tested next belong to the fighter who is then hit.
      m_auto_tgt_p = Auto_GetAtkTgt(user, !own);
      return eAuto::Dispel_IsAssist;
    case eAuto::Dispel_IsAssist:
      return GetChr(!own, m_auto_tgt_p).Buf_PlusEnable(true, true) ? eAuto::Dispel_IsHave
                                                                   : eAuto::Jam_AI;
    case eAuto::Dispel_IsHave:
      return Auto_IsHaveSkl(user, eSkl_Type::Dispel) ? eAuto::Dispel_Use : eAuto::Jam_AI;
    case eAuto::Dispel_Use:
      return useOnTgt(eSkl_Type::Dispel) ? DONE : eAuto::Jam_AI;
    case eAuto::Jam_AI:
      return Auto_Draw(user, eAI_Type::Jamming) ? eAuto::Jam_IsHave : eAuto::Atk;
    case eAuto::Jam_IsHave:
      return Auto_IsHaveSkl(user, eSkl_Type::Jam) ? eAuto::Jam_Use : eAuto::Atk;
    case eAuto::Jam_Use:
      return useOnTgt(eSkl_Type::Jam) ? DONE : eAuto::Atk;

    case eAuto::Atk:
      return Auto_UseAtkSkl(user) ? DONE : eAuto::Other;
    default:
      Auto_UseNoramalAtkSkl(user);
      return DONE;
  }
}

void BattleScene::Auto_ActSetup(int act, int tgt_p, int skl_id) {
  m_auto_act = act;
  m_auto_tgt_p = tgt_p;
  m_auto_skl_id = skl_id;
  m_auto_atk_normal = ActIsNormal(act);
}

void BattleScene::Auto_Situation(const Chr_Root& user) {
  for (int p = 0; p < GetChrCnt(user.IsAly()); ++p) {
    const Chr_Root& chr = GetChr(user.IsAly(), p);
    if (!chr.IsAlive()) continue;
    const float rate = chr.Sts_HP_GetRate();
    // The worst fighter alive sets the value for the whole side: rates of 0.8 and 0.45 give 0 and
    // 2, so 2 stays.
    m_auto_situ = std::max(m_auto_situ, rate <= 0.3f ? 3 : rate <= 0.5f ? 2 : rate <= 0.7f ? 1 : 0);
  }
}

// --- how clever

void BattleScene::Auto_CalcAICor(const Chr_Root& user) {
  auto power = [&](bool aly) {
    int sum = 0;
    for (int p = 0; p < GetChrCnt(aly); ++p)
      if (IsChrAlive(aly, p)) sum += GetChr(aly, p).GetBtlPower();
    return sum;
  };
  const bool own = user.IsAly();
  const int mine = power(own), other = power(!own);
  // Below 1 the user's side is the stronger: 200 against 100 gives 0.5. If either side has no
  // power left, 1 stands for an even fight and avoids a division by zero.
  m_auto_ai_cor_btl =
      mine > 0 && other > 0 ? static_cast<float>(other) / static_cast<float>(mine) : 1;

  int hp = 0, max = 0;
  for (int p = 0; p < GetChrCnt(!own); ++p) {
    const Chr_Root& chr = GetChr(!own, p);
    // Only an ally leaves out opponents that fail this test. For an enemy, fallen allies still add
    // their maximum and so lower the ratio.
    if (own && !chr.IsAliveCntContain()) continue;
    hp += chr.Sts_HP_Get();
    max += chr.Sts_HP_GetMax_NonBreak();
  }
  m_auto_ai_cor_hp = hp > 0 && max > 0 ? static_cast<float>(hp) / static_cast<float>(max) : 1;
}

// Allies take it easy against weak or nearly beaten enemies.
int BattleScene::Auto_GetAILevel(const Chr_Root& user, int type) const {
  // An ally of level 3 facing enemies at 30% HP with half his side's power loses 1 for each and
  // ends at 1. The floor of 1 means that Auto_Draw refuses, while the heal step can still act in
  // the worst situation.
  int level = user.GetAutoAI(type);
  if (user.IsAly()) {
    level -= m_auto_ai_cor_hp <= 0.2f ? 2 : m_auto_ai_cor_hp <= 0.4f ? 1 : 0;
    level -= m_auto_ai_cor_btl <= 0.35f ? 2 : m_auto_ai_cor_btl <= 0.7f ? 1 : 0;
  }
  return std::max(level, 1);
}

bool BattleScene::Auto_Draw(const Chr_Root& user, int type) const {
  const int level = Auto_GetAILevel(user, type);
  // Level 4 always passes and level 1 never does; only 2 and 3 are left to chance.
  return level == 4 || (level == 2 && Draw(30)) || (level == 3 && Draw(60));
}

// --- skills

int BattleScene::Auto_GetUsableSklID(Chr_Root& user, int type) {
  return user.Skl_GetUsableSklID(*this, type, m_auto_skip_act_corr_spd, m_auto_second_proc);
}
bool BattleScene::Auto_IsHaveSkl(Chr_Root& user, int type) {
  return user.Skl_SpecTypeHas(*this, type, m_auto_skip_act_corr_spd);
}

namespace {
// The first with the highest value above `least`, or -1.
template <class Value>
int Best(const BattleScene& btl, bool side, int least, Value value) {
  int best = -1;
  for (int p = 0; p < btl.GetChrCnt(side); ++p)
    if (const int val = value(btl.GetChr(side, p)); val > least) {
      least = val;
      best = p;
    }
  return best;
}
}  // namespace

bool BattleScene::Auto_Revival_Use(Chr_Root& user, int skl_id) {
  if (skl_id == -1) skl_id = Auto_GetUsableSklID(user, eSkl_Type::Revival);
  // An id handed in by Auto_FixSetup hasn't gone through Auto_GetUsableSklID, so the SP of an ally
  // is checked here as well.
  if (skl_id == -1 || (user.IsAly() && user.Sts_SP_Get() < Data().Skl_GetSP(skl_id))) return false;
  // Those who can't be revived count as -1, which never beats the starting -1, so a fallen fighter
  // with a power of 0 can still be picked.
  const int tgt = Best(*this, user.IsAly(), -1, [&](const Chr_Root& chr) {
    bool fallen = !chr.IsSame(user) && !chr.IsAlive() && !chr.IsSummon();
    return fallen ? chr.GetBtlPower() : -1;
  });
  if (tgt != -1) Auto_ActSetup(eAct::Skl, tgt, skl_id);
  return tgt != -1;
}

bool BattleScene::Auto_Heal_Use(Chr_Root& user, int skl_id) {
  if (skl_id == -1) skl_id = Auto_GetUsableSklID(user, eSkl_Type::Heal);
  if (skl_id == -1) return false;
  int tgt = user.GetChrP();
  if (Data().Skl_GetRange(skl_id) != eSkl_Range::Self) {
    tgt = -1;
    float least = 0.7f;
    for (int p = 0; p < GetChrCnt(user.IsAly()); ++p) {
      const Chr_Root& chr = GetChr(user.IsAly(), p);
      // This rate is not the one that Auto_Situation reads, so a bad situation doesn't promise a
      // target here. If nobody qualifies, the method returns false and the choice moves on.
      const float rate = chr.Sts_Body_GetRate();
      // The first target may be at exactly 0.7, but later ones must be strictly lower. With 0.7,
      // 0.5 and 0.5 the second is healed.
      if (!chr.IsAlive() || !(tgt == -1 ? rate <= least : rate < least)) continue;
      least = rate;
      tgt = p;
    }
  }
  if (tgt != -1) Auto_ActSetup(eAct::Skl, tgt, skl_id);
  return tgt != -1;
}

bool BattleScene::Auto_Cure_Use(Chr_Root& user, int skl_id) {
  if (skl_id == -1) skl_id = Auto_GetUsableSklID(user, eSkl_Type::Cure);
  if (skl_id == -1) return false;
  // Starts from 0, so somebody without anything to cure is never picked.
  const int tgt = Best(*this, user.IsAly(), 0,
                       [](const Chr_Root& chr) { return chr.Buf_GetCntMinus(true, true, false); });
  if (tgt != -1) Auto_ActSetup(eAct::Skl, tgt, skl_id);
  return tgt != -1;
}

bool BattleScene::Auto_Assist_Use(Chr_Root& user, int skl_id) {
  if (skl_id == -1) skl_id = Auto_GetUsableSklID(user, eSkl_Type::Assist);
  if (skl_id == -1) return false;
  const int tgt =
      Data().Skl_GetRange(skl_id) == eSkl_Range::Self
          ? user.GetChrP()
          : Best(*this, user.IsAly(), -1, [](const Chr_Root& chr) { return chr.GetBtlPower(); });
  if (tgt != -1) Auto_ActSetup(eAct::Skl, tgt, skl_id);
  return tgt != -1;
}

bool BattleScene::Auto_UseAtkSkl(Chr_Root& user) {
  const int skl_id = Auto_GetUsableSklID(user, eSkl_Type::ATK);
  // If the search comes up with the normal attack, it is refused here so that
  // Auto_UseNoramalAtkSkl can pick the weapon for it.
  if (skl_id == -1 || skl_id == user.Skl_GetNormalID()) return false;
  const bool self = Data().Skl_GetRange(skl_id) == eSkl_Range::Self;
  Auto_ActSetup(eAct::Skl, self ? user.GetChrP() : m_auto_tgt_p, skl_id);
  return true;
}

// An ally prefers the main weapon of his machine, then the sub weapon, and falls back on the
// weapon in his hand. A rock without a usable weapon guards instead.
void BattleScene::Auto_UseNoramalAtkSkl(Chr_Root& user) {
  if (!user.IsAly()) return Auto_ActSetup(eAct::Attack, m_auto_tgt_p, user.Skl_GetNormalID());
  auto& aly = static_cast<Chr_Aly&>(user);
  const bool main = aly.Get_MainWeapon().CanUse(), sub = aly.Get_SubWeapon().CanUse();
  if ((main || sub) && (aly.IsRock() || aly.CanRide())) {
    // Swap_Ride toggles, so it may only be called for somebody who isn't in a machine yet. He
    // mounts during the choice itself, not when the action is carried out.
    if (!aly.IsMachine()) Swap_Ride(aly.GetChrP());
    const Chr_Aly::Wpn& wpn = main ? aly.Get_MainWeapon() : aly.Get_SubWeapon();
    return Auto_ActSetup(main ? eAct::Attack_Main : eAct::Attack_Sub, m_auto_tgt_p,
                         wpn.GetSkillID());
  }
  if (aly.IsRock()) {
    m_auto_act = eAct::Guard;
    return;
  }
  const int skl_id = aly.Get_Weapon().GetSkillID();
  Auto_ActSetup(eAct::Attack, m_auto_tgt_p, skl_id == -1 ? aly.Skl_GetNormalID() : skl_id);
}

// --- whom to attack

int BattleScene::Auto_GetAtkTgt(const Chr_Root& user, bool tgt_aly) {
  // A target set by command goes before the draw as long as it lives. Once it has fallen the
  // command is dropped, and later choices draw again.
  if (user.IsAly() && !tgt_aly && m_cmd_auto_tgt_p >= 0 && m_cmd_auto_tgt_p < m_eny_cnt) {
    if (GetEny(m_cmd_auto_tgt_p).IsAlive()) return m_cmd_auto_tgt_p;
    m_cmd_auto_tgt_p = -1;
  }
  int sum = 0, first = 0;
  std::vector<std::pair<int, int>> tgts;  // by weight
  for (int p = 0; p < GetChrCnt(tgt_aly) && tgts.size() < CHECK_MAX_LENGTH; ++p) {
    const Chr_Root& tgt = GetChr(tgt_aly, p);
    if (!tgt.IsAlive()) continue;
    if (tgts.empty()) first = p;
    // Each entry holds the running sum of the weights. Weights of 10, 30 and 20 become 10, 40 and
    // 60, and a draw of 35 takes the second, the first sum above it.
    sum += tgt.GetAutoTgtRatingVal();
    tgts.emplace_back(sum, p);
  }
  const int drawn = Random::shared().range(0, sum);
  for (const auto& [upTo, p] : tgts)
    if (upTo > drawn) return p;
  // Reached when no sum lies above the draw: the first one alive, or position 0 if nobody is.
  return first;
}
