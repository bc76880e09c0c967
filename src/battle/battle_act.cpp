/*
 * Works out a turn's action in full and writes down in m_records what is to be shown of it.
 * Calc_Turn_Act tells the kinds of action apart and leaves attacks and items to Calc_Act_Attack,
 * which Calc_Turn_Chase calls too. There a shot goes through Act_Begin, Act_Targets and
 * Act_Derive, and the last of these hands the next skill back to the loop until none follows. An
 * sActStep carries the state between them, while the targets are in the user's m_act_data.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"
#include "data/psv_flg_ext.h"
#include "engine/base/log.h"

// Carrying out an action: one skill, those that follow from it, and the chases of a weapon.

using namespace BattleTools;
using Util_Game::eBuf;

// Where an attack is.
struct BattleScene::sActStep {
  int act;  // what it began as
  int skl_id;
  int val;  // replaces the skill's power, -1 not
  int atk_add;
  bool is_chase;
  float caption_delay;
  float eff_delay = 0;
  int shot = 0;
  int motion = -1, ac_entry = -1;
  bool first = true, show_caption = true;
  bool skip_tgt_save = false;
  bool found_none = false;  // the first skill met nobody
  bool all_miss = false;
  // The last one reached by a skill, and the target and range of the shot's first skill, from
  // which the later ones choose theirs.
  int last_tgt = -1, root_tgt = -1, root_range = -1;
  int derive_cnt = 0;
  int links = 0;  // skills that have followed within this shot
};

void BattleScene::Calc_Turn_Act() {
  Chr_Root& acter = GetActer();
  const bool aly = acter.IsAly();
  const int p = acter.GetChrP();
  acter.Sts_Atk_After_Add_Set(0);
  m_turn_proc_order = TurnRecords::ORDER_HITS;
  m_calc_temp.Initialize();
  CalcTgt_Skl_Reset(acter);
  // The fallen don't act, but their buffs and passives still have their turn; the view and combo
  // steps below are left out.
  if (!acter.IsAlive()) {
    Buf_RequestStart(true, 0, TURN_CALC_PROC_BUF);
    return PsvFlg_SklTurnProc(aly, p);
  }
  acter.Psv_Act_Set();
  acter.Sts_Acter_Init();

  bool show = true;
  if (m_act_order.m_stun_stop) {
    // Its last turn has been counted away by now.
    const int buf = eBuf::Stun;
    m_calc_temp.Setup(aly, p, eAct::Buf);
    m_calc_temp.m_buf = buf;
    m_records.TurnView_Add_ActView(aly, p, eActView::Buf, {.id = buf});
    m_records.ViewCtrl_Eff_Register(aly, p, eBuf_Ext::GetEffID(eBuf::Stun),
                                    {.proc_order = m_turn_proc_order});
    // Takes the place of the chosen action, so Calc_Turn_Chase, which reads m_act, doesn't see the
    // attack that was planned.
    m_act_order.m_act = eAct::Buf_Stop;
  } else if (int act = acter.Act_GetAct(); ActIsAttack(act) || act == eAct::Item) {
    show = Calc_Act_Attack(acter, {.act = act});
  } else if (act == eAct::Guard) {
    acter.SetGuard(true);
    acter.Psv_Set_Guard();
    m_calc_temp.Setup(aly, p, eAct::Guard);
    m_records.TurnView_Add_ActView(aly, p, eActView::Guard, {});
    m_records.ViewCtrl_Add_ChrAct(aly, p, -1);
  }
  PsvFlg_SklTurnProc(aly, p);
  if (show) TurnCalc_ViewProc();
  Psv_Start_ProcList(TURN_CALC_PROC_COMBO);
}

// Goes through the shots, and within each through the first skill and those that follow from it.
// Only a special attack of the party can have more than one shot, one for each entry of the
// magazine. The result is false when the last pass was a first skill that met nobody.
bool BattleScene::Calc_Act_Attack(Chr_Root& user, const sActAttack& set) {
  const LoadDataManager& data = Data();
  Skl_Reset_PrevCalc();
  m_turn_proc_order_fixed = set.is_chase;
  const bool special = set.act == eAct::Attack_Special && user.IsAly();
  // A copy, because Act_Derive sets up a new skill and new targets in the user's action.
  const cActData action = user.m_act_data;
  const int skl_id = set.over_write_skl_id != -1 ? set.over_write_skl_id : action.m_skl_id;
  if (user.IsAly() && set.act == eAct::Skl)
    if (int quest = user.Skl_GetQuestID(skl_id); quest != -1) Save().Achv_UpdateSkl(quest, 1);

  sActStep step{.act = set.act,
                .skl_id = skl_id,
                .val = set.over_write_val1,
                .atk_add = set.atk_add,
                .is_chase = set.is_chase,
                .caption_delay = user.IsAly() ? 0.5f : 0.0f};
  const int shots = special ? static_cast<Chr_Aly&>(user).Magazine_GetLength() : 1;
  for (step.shot = 0; step.shot < shots; ++step.shot) {
    // A follow-up to the last shot has made an action of its own.
    if (step.shot > 0) user.m_act_data = action;
    step.first = step.show_caption = true;
    step.links = 0;
    step.skl_id = skl_id;
    do {
      Act_Begin(user, step);
      const bool found = Act_Targets(user, step);
      // Effects of the next skill get a later order. For a chase or a special attack the order is
      // fixed, so all of its effects share one.
      if (!m_turn_proc_order_fixed) ++m_turn_proc_order;
      step.found_none = step.first && !found;
      const bool every_hit = data.Skl_IsAddEffHit(step.skl_id);
      CalcSkl_CheckEff(user, step.skl_id, step.ac_entry, step.all_miss,
                       every_hit ? std::max(data.Skl_GetHit(step.skl_id), 1) : 1);
      if (set.act != eAct::Item && !special) user.Skl_AddUseCnt(step.skl_id);
    } while (Act_Derive(user, step));
  }
  // Only now, as Act_BeginSpecial takes each shot from the magazine.
  if (special) static_cast<Chr_Aly&>(user).Magazine_Clear(true);
  return !step.found_none;
}

// --- the beginning: what it costs, its caption and motion

void BattleScene::Act_Begin(Chr_Root& user, sActStep& step) {
  const bool aly = user.IsAly();
  const int p = user.GetChrP();
  // A skill that follows costs nothing and starts no motion; it keeps the attack, motion and entry
  // of the first, and at most adds its caption.
  if (!step.first) {
    if (step.show_caption)
      m_records.TurnView_Add_ActView(
          aly, p, eActView::Skl,
          {.id = step.skl_id, .add_delay = step.caption_delay, .cam_move_skip = true});
    return;
  }

  auto show = [&](int e, int id) {
    m_records.TurnView_Add_ActView(aly, p, e, {.id = id, .add_delay = step.caption_delay});
  };
  if (aly) {
    auto& chr = static_cast<Chr_Aly&>(user);
    if (ActIsNormal(step.act)) Act_BeginWeapon(chr, step);
    if (step.act == eAct::Skl) {
      Act_BeginSkl(chr, step);
      show(eActView::Skl, step.skl_id);
    }
    if (step.act == eAct::Attack_Special) Act_BeginSpecial(chr, step);
    if (step.act == eAct::Item) {
      step.skl_id = Matl_GetSklID(m_cmd_item_id);
      step.motion = ConstantName::ALY_MOTION_ITEM;
      Matl_Sub(m_cmd_item_id, 1);
      ++m_item_use_cnt;
      show(eActView::AtkSpecial, m_cmd_item_id);
    }
    // The party's entry isn't kept, so ac_entry stays -1; for enemies it is passed on with each
    // effect in Act_Targets.
    m_records.ViewCtrl_Add_ChrAct(aly, p, step.motion);
    return;
  }

  const bool normal = ActIsNormal(step.act);
  if (!normal) {
    // A scripted action may take another one than the choice before.
    for (int slot = 0; slot < user.Skl_GetLength(); ++slot)
      if (user.Skl_GetID(slot) == step.skl_id) {
        user.Reset_CoolTime(slot);
        break;
      }
  }
  show(normal ? eActView::AtkNormal_Skl : eActView::Skl,
       normal ? user.Skl_GetNormalID() : step.skl_id);
  const int motion = normal ? Data().Eny_GetDefMotion(user.GetID())
                            : Data().Eny_GetSklMotion(user.GetID(), step.skl_id);
  step.ac_entry = m_records.ViewCtrl_Add_ChrAct(
      aly, p, motion <= ENY_IDLE_ACT ? ConstantName::ENY_MOTION_ATK : motion);
}

void BattleScene::Act_BeginWeapon(Chr_Aly& aly, sActStep& step) {
  const bool machine = step.act != eAct::Attack, sub = step.act == eAct::Attack_Sub;
  Chr_Aly::Wpn& wpn = sub ? aly.Get_SubWeapon() : machine ? aly.Get_MainWeapon() : aly.Get_Weapon();
  if (machine) {
    step.atk_add = wpn.GetAttack();
    wpn.ResetCoolTime();
  }
  step.motion = !sub ? ConstantName::ALY_MOTION_ATK_MAIN
                : wpn.GetCategory() == eEqp_Category::Machinegun
                    ? ConstantName::ALY_MOTION_ATK_MACINEGUN
                    : ConstantName::ALY_MOTION_ATK_GUN;
  const bool armed = wpn.GetID() != -1;
  m_records.TurnView_Add_ActView(
      true, aly.GetChrP(),
      step.is_chase ? eActView::Chase
      : armed       ? eActView::AtkNormal_Eqp
                    : eActView::AtkNormal_Skl,
      {.id = armed || step.is_chase ? wpn.GetID() : aly.Skl_GetNormalID(),
       .val_2 = machine,
       .add_delay = step.caption_delay});
}

// The idea that the skill comes from. The player's choice, or the last automatic one, may have been
// another.
int BattleScene::Act_GetIdeaSlot(Chr_Aly& aly, int skl_id) {
  // Reads the skill back at the index found, so that a slot counts only if it really has this
  // skill.
  auto holds = [&](int slot) {
    const Chr_Aly::Idea& idea = aly.Get_Idea(slot);
    return idea.Get_Skl_ID(idea.Get_Idea_Index_FromSklID(skl_id)) == skl_id;
  };
  // The remembered slot comes first: if slots 0 and 2 both hold the skill and 2 was chosen, 2
  // cools down and not 0. It may be -1 or out of range for this member, hence the check.
  if (m_cmd_skl_slot >= 0 && m_cmd_skl_slot < aly.Get_IdeaLength() && holds(m_cmd_skl_slot))
    return m_cmd_skl_slot;
  for (int slot = 0; slot < aly.Get_IdeaLength(); ++slot)
    if (holds(slot)) return slot;
  return -1;
}

void BattleScene::Act_BeginSkl(Chr_Aly& aly, sActStep& step) {
  step.atk_add = aly.Get_SubWeapon().GetAttack();
  step.motion = ConstantName::ALY_MOTION_ATK_GUN;
  m_cmd_skl_slot = Act_GetIdeaSlot(aly, step.skl_id);
  // No idea holds the skill: it goes on with the sub weapon's attack, without cooldown or cost.
  if (m_cmd_skl_slot == -1) return;

  Chr_Aly::Idea& idea = aly.Get_Idea(m_cmd_skl_slot);
  idea.Reset_CoolTime();
  const int wpn = idea.Get_Idea_Eqp_FromSklID(step.skl_id);
  if (wpn == eEqp_Idea_Wpn::Canon) {
    step.atk_add = aly.Get_MainWeapon().GetAttack();
    step.motion = ConstantName::ALY_MOTION_ATK_MAIN;
  } else if (wpn == eEqp_Idea_Wpn::Machinegun) {
    step.motion = ConstantName::ALY_MOTION_ATK_MACINEGUN;
  } else if (wpn >= eEqp_Idea_Wpn::Rocket) {
    // The comparison relies on the order of the enum: Rocket and whatever comes after it use up
    // material, and the same cost counts towards the magazine.
    const int cost =
        Skl_GetCost(idea.Get_Idea_Consume_FromSklID(step.skl_id), aly.Is_SklCostHalf());
    Matl_Sub(Skl_GetMatl(wpn), cost);
    aly.Magazine_AddUseCnt(cost);
    step.motion = ConstantName::ALY_MOTION_ATK_SP;
  }
}

void BattleScene::Act_BeginSpecial(Chr_Aly& aly, sActStep& step) {
  // Only the last three digits name the material: an entry of 2015 gives 15.
  const int matl = aly.Get_Magazine(step.shot) % 1000;
  Matl_Sub(matl, 1);
  step.skl_id = Matl_GetSklID(matl);
  aly.Act_OverWriteSklID(step.skl_id);
  step.atk_add = aly.Get_SubWeapon().GetAttack();
  step.motion = ConstantName::ALY_MOTION_ATK_SP;
  m_records.TurnView_Add_ActView(
      true, aly.GetChrP(), eActView::AtkSpecial,
      {.id = matl, .add_delay = step.caption_delay, .skip_wait = step.shot > 0});
  m_turn_proc_order_fixed = true;
}

// --- the targets

bool BattleScene::Act_Targets(Chr_Root& user, sActStep& step) {
  const LoadDataManager& data = Data();
  const bool side = user.Act_IsTgtAly(), dead = user.Act_CanDeadSel();
  int eff_id = data.Skl_GetEffID(step.skl_id);
  const bool one_draw = data.Skl_IsEffOneDraw(step.skl_id);
  const int val = step.val != -1 ? step.val : data.Skl_GetVal(step.skl_id, 0);
  const int hit_cnt = step.skl_id == -1 ? 1 : data.Skl_GetHit(step.skl_id);
  step.all_miss = false;
  user.ResetSklMainDmg();

  auto hitAll = [&] {
    bool any = false;
    for (int p : user.m_act_data.m_tgts_p) {
      // Passes over empty places and whoever isn't in the wanted state: the fallen as a rule, the
      // living when `dead` is set.
      if (p == -1 || IsChrAlive(side, p) == dead) continue;
      any = true;
      // Still set from the pass before, when the first skill met nobody: the target counts as
      // found, but nothing is done to it.
      if (step.found_none) continue;
      user.Sts_Atk_After_Add_Set(step.atk_add);
      const int entry = m_records.ViewCtrl_Eff_Register(side, p, eff_id,
                                                        {.one_draw = one_draw,
                                                         .ac_entry_id = step.ac_entry,
                                                         .add_delay = step.eff_delay,
                                                         .proc_order = m_turn_proc_order});
      // The effect is drawn once, with the first target; the others are registered with -1.
      if (one_draw) eff_id = -1;
      step.last_tgt = p;
      step.all_miss = CalcSkl_MainProc(user, GetChr(side, p),
                                       {.skl_id = step.skl_id,
                                        .val = val,
                                        .hit_cnt = hit_cnt,
                                        .eff_entry = entry,
                                        .atk_add = step.atk_add,
                                        .skip_tgt_save = step.skip_tgt_save});
    }
    return any;
  };
  return hitAll() || (Act_FindOthers(user, step.skl_id) && hitAll());
}

// Somebody else, when the chosen ones have fallen or got up.
bool BattleScene::Act_FindOthers(Chr_Root& user, int skl_id) {
  const bool side = user.Act_IsTgtAly(), dead = user.Act_CanDeadSel();
  const bool platoon = !side && eSkl_Range_Ext::IsRangePlatoon(Data().Skl_GetRange(skl_id));
  const Chr_Root* found = nullptr;
  for (int p = 0; p < GetChrCnt(side); ++p) {
    const Chr_Root& chr = GetChr(side, p);
    if (chr.IsAlive() == dead) continue;
    // After the first find only its platoon is added: if enemy 0 has fallen, 1 and 2 are in
    // platoon 1 and 3 in platoon 2, a platoon skill takes 1 and 2, another skill 1 alone.
    if (found && !(platoon && chr.GetPlatoon() == found->GetPlatoon())) continue;
    user.Act_AddTgt(p, !found);
    if (!found) found = &chr;
    if (!side) View().Eny_ShowAsTgt(p);
  }
  return found;
}

// --- what follows

bool BattleScene::Act_Derive(Chr_Root& user, sActStep& step) {
  // Sets the step and the user's action up for the next skill and returns true, or returns false
  // when none follows. The rules of the link come from the skill before, range and delay from the
  // next.
  const LoadDataManager& data = Data();
  const int from = step.skl_id;
  const int next = data.Skl_IsDerive(from, user, PsvRow(user), SKL_COLUMN, *this, user.IsAly(),
                                     user.GetChrP(), step.derive_cnt);
  if (next == -1) return false;
  constexpr int LINKS_MAX = 100;
  // A hundred may follow within one shot; the 101st is refused, so that skills which lead to each
  // other can't hold up the game.
  if (++step.links > LINKS_MAX) {
    Log::error("What follows skill {} has no end", from);
    return false;
  }
  if (data.Skl_GetDeriveFlg(from) == ePsv_Flg::DeriveCnt) ++step.derive_cnt;
  data.Skl_DeriveAfter(from, *this, user);
  if (step.first) {
    step.root_range = data.Skl_GetRange(from);
    step.root_tgt = step.last_tgt;
  }
  step.skip_tgt_save = !data.Skl_IsDeriveResetTgt(from);

  const int range = data.Skl_GetRange(next);
  // The range is seen from the user: one that aims at enemies gives false, the enemies' side, for
  // a party member, and true, the party, for an enemy.
  const bool side = eSkl_Range_Ext::IsTgtEny(range) != user.IsAly();
  const bool dead = eSklEff_Ext::IsDeadSelect(data.Skl_GetCalc(next));
  const int tgt = GetDeriveSklTarget(range, user, step.root_range, step.root_tgt, side, dead);
  Calc_SetChrAct_Atk(user, next, false, side, tgt, eAct::Attack);
  m_calc_temp.Initialize();
  const float delay = data.Skl_GetDeriveDelayTime(next);
  // The delays add up: when two skills follow with 0.5 each, the effects of the second come at
  // 1.0.
  step.caption_delay += delay;
  step.eff_delay += delay;
  step.show_caption = data.Skl_IsDeriveShowText(from);
  step.first = false;
  step.skl_id = next;
  return true;
}

// --- chases

void BattleScene::Calc_Turn_Chase() {
  m_turn_proc_order = TurnRecords::ORDER_HITS;
  const int act = m_act_order.m_act;
  // Enemies and other actions have no chases; they go straight to the view and the fallen.
  if (m_act_order.m_is_aly && ActIsNormal(act)) {
    Chr_Aly& aly = GetAly(m_act_order.m_chr_p);
    const bool machine = aly.IsMachine();
    const Chr_Aly::Wpn& wpn = !machine                   ? aly.Get_Weapon()
                              : act == eAct::Attack_Main ? aly.Get_MainWeapon()
                                                         : aly.Get_SubWeapon();
    float rate = static_cast<float>(wpn.GetChaseRate() + aly.Sts_Chase_Add_Get()) / 100.0f;
    // The user's life is looked at before each chase, as the one before may have ended it.
    for (int i = 0; aly.IsAlive() && i < wpn.GetChaseMaxCnt(); ++i) {
      const int chance = TruncToInt(rate * 100.0f);
      // From 100 on a chase is sure and draws no number. With a rate of 80 and a
      // GetChaseRateMinus() of 50 the chances are 80, 40, 20; the first failure ends the chases.
      if (chance < 100 && Random::shared().range(0, 101) >= chance) break;
      Calc_Act_Attack(aly, {.act = act,
                            .atk_add = machine ? wpn.GetAttack() : 0,
                            .over_write_skl_id = wpn.GetChaseSkillID(),
                            .over_write_val1 = wpn.GetChaseSklDmgRate(),
                            .is_chase = true});
      rate *= static_cast<float>(wpn.GetChaseRateMinus()) / 100.0f;
    }
    aly.Sts_Chase_Add_Reset();
  }
  TurnCalc_ViewProc();
  Calc_Turn_Dead(TURN_CALC_PROC_BUF_TURN_AFTER_PREV);
}
