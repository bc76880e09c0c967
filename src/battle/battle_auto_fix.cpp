/*
 * Settles an action without the usual weighing, from two sources. Auto_FixSetup carries out what
 * was fixed on the fighter himself and runs before the steps of the choice; Auto_ActFix_Root goes
 * through the table rows of an ally or an enemy as the first step. Both store their result in the
 * m_auto_* members and return false if nothing could be done, which lets the normal choice go on.
 */
#include "battle/battle_scene.h"
#include "battle/battle_tools.h"

// Actions that scripts and tables fix before anything is chosen.

using namespace BattleTools;
using Util_Game::eSkl_Type;

bool BattleScene::Auto_FixSetup(Chr_Root& user, bool reset) {
  enum { ATTACK, GUARD, SKL };
  if (!user.IsActFix()) return false;
  const int id = user.GetActFixID();
  auto attack = [&](int act, int skl_id) {
    Auto_ActSetup(act, Auto_GetAtkTgt(user, !user.IsAly()), skl_id);
    return true;
  };
  bool set = true;
  switch (user.GetActFixType()) {
    case ATTACK:
      attack(eAct::Attack, user.Skl_GetNormalID());
      break;
    case GUARD:
      m_auto_act = eAct::Guard;
      break;
    case SKL:
      // The kind of skill decides who is targeted. Passing the id makes the Auto_*_Use methods
      // take this skill instead of looking for one, and they fail if nobody needs it.
      switch (Data().Skl_GetType(id)) {
        case eSkl_Type::Heal:
          set = Auto_Heal_Use(user, id);
          break;
        case eSkl_Type::Revival:
          set = Auto_Revival_Use(user, id);
          break;
        case eSkl_Type::Cure:
          set = Auto_Cure_Use(user, id);
          break;
        case eSkl_Type::Assist:
          set = Auto_Assist_Use(user, id);
          break;
        default:
          attack(eAct::Skl, id);
      }
      break;
    default:  // nothing that anybody could do
      set = false;
  }
  // A fixed action that found no target stays on the fighter, so it can be tried again at a later
  // choice.
  if (set && reset) user.ResetActFix();
  return set;
}

bool BattleScene::Auto_ActFix_Root(Chr_Root& user) {
  return user.IsAly() ? Auto_ActFix_Aly(user) : Auto_ActFix_Eny(static_cast<Chr_Eny&>(user));
}

bool BattleScene::Auto_ActFix_Aly(Chr_Root& user) {
  const LoadDataManager& data = Data();
  for (int n = 0, row; (row = data.ActChr_GetArrP_FromFirst(user.GetID(), n)) != -1; ++n) {
    const int skl_id = data.ActChr_GetSklID(row);
    // The first row that passes all three tests wins, so the order of rows is their priority.
    // Auto_ActFix_SetTgt must come last, because it already writes the choice.
    if (Auto_ActFix_CanUseSkl(skl_id, user) &&
        Auto_ActFix_IsFlg(data.ActChr_GetFlgID(row), skl_id, user) &&
        Auto_ActFix_SetTgt(data.ActChr_GetTgt(row), skl_id, user))
      return true;
  }
  return false;
}

bool BattleScene::Auto_ActFix_Eny(Chr_Eny& user) {
  const LoadDataManager& data = Data();
  const int id = user.GetID();
  for (int i = 0; i < Chr_Eny::ENY_ACT_ARR_LEN; ++i) {
    const int skl_id = data.Eny_GetActSklID(id, i);
    // The cooldown belongs to the slot and not to the skill, so it is tested by i.
    if (user.IsCanUseActSkl_CT(i) && Auto_ActFix_CanUseSkl(skl_id, user) &&
        Auto_ActFix_IsFlg(data.Eny_GetActFlgID(id, i), skl_id, user) &&
        Auto_ActFix_SetTgt(data.Eny_GetActTgt(id, i), skl_id, user))
      return true;
  }
  return false;
}

bool BattleScene::Auto_ActFix_CanUseSkl(int skl_id, Chr_Root& user) {
  if (skl_id == -1) return false;
  // The skills of allies belong to their machine, which they may have left or lost.
  if (user.IsAly() && !(user.IsMachine() && user.Skl_IsHas(skl_id))) return false;
  return Skl_IsCanUse(*this, user, skl_id, -1, false) == eSkl_Cant::None;
}

bool BattleScene::Auto_ActFix_IsFlg(int flg_id, int skl_id, Chr_Root& user) {
  // A row without a condition never applies.
  if (flg_id < 0) return false;
  const LoadDataManager& data = Data();
  const int tgt = data.ActFlg_GetTgt(flg_id);
  CalcTgt_Reset(eTgt_List::Act_Flg);
  // The condition is tested on the targets gathered just before, so an empty gathering fails the
  // row at once. They have a list of their own, since a condition may look at others than the
  // action hits.
  return CalcTgt_Add(eTgt_List::Act_Flg, 0, tgt, eTgt_SklTgt::All, user, skl_id) &&
         CalcTgt_IsFlg(eTgt_List::Act_Flg, 0, tgt, data.ActFlg_GetFlg(flg_id),
                       data.ActFlg_GetFlgVal(flg_id), CalcTgt_Skl_GetP(user), SKL_COLUMN, user);
}

bool BattleScene::Auto_ActFix_SetTgt(int tgt, int skl_id, Chr_Root& user) {
  CalcTgt_Reset(eTgt_List::Act_Proc);
  if (!CalcTgt_Add(eTgt_List::Act_Proc, 0, tgt, eTgt_SklTgt::All, user, skl_id)) return false;
  // Only the first target found is kept, and reading it relies on CalcTgt_Add having succeeded.
  Auto_ActSetup(eAct::Skl, m_tgt_list[eTgt_List::Act_Proc][0][0].m_p, skl_id);
  return true;
}
