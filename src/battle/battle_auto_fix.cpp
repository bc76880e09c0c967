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
  if (set && reset) user.ResetActFix();
  return set;
}

bool BattleScene::Auto_ActFix_Root(Chr_Root& user) {
  const LoadDataManager& data = Data();
  const int id = user.GetID();
  if (user.IsAly()) {
    for (int n = 0, row; (row = data.ActChr_GetArrP_FromFirst(id, n)) != -1; ++n)
      if (Auto_ActFix_Try(user, data.ActChr_GetSklID(row), data.ActChr_GetFlgID(row),
                          data.ActChr_GetTgt(row)))
        return true;
    return false;
  }
  for (int i = 0; i < Chr_Eny::ACT_LEN; ++i)
    if (static_cast<Chr_Eny&>(user).IsCanUseActSkl_CT(i) &&
        Auto_ActFix_Try(user, data.Eny_GetActSklID(id, i), data.Eny_GetActFlgID(id, i),
                        data.Eny_GetActTgt(id, i)))
      return true;
  return false;
}

// The skill has to be usable, its condition to hold, and somebody to be there for it.
bool BattleScene::Auto_ActFix_Try(Chr_Root& user, int skl_id, int flg_id, int tgt) {
  const LoadDataManager& data = Data();
  if (skl_id == -1 || flg_id < 0) return false;
  if (user.IsAly() && !(user.IsMachine() && user.Skl_IsHas(skl_id))) return false;
  if (Skl_IsCanUse(*this, user, skl_id, -1, false) != eSkl_Cant::None) return false;

  const int flg_tgt = data.ActFlg_GetTgt(flg_id);
  CalcTgt_Reset(eTgt_List::Act_Flg);
  CalcTgt_Reset(eTgt_List::Act_Proc);
  if (!CalcTgt_Add(eTgt_List::Act_Flg, 0, flg_tgt, eTgt_SklTgt::All, user, skl_id) ||
      !CalcTgt_IsFlg(eTgt_List::Act_Flg, 0, flg_tgt, data.ActFlg_GetFlg(flg_id),
                     data.ActFlg_GetFlgVal(flg_id), CalcTgt_Skl_GetP(user), SKL_COLUMN, user) ||
      !CalcTgt_Add(eTgt_List::Act_Proc, 0, tgt, eTgt_SklTgt::All, user, skl_id))
    return false;
  Auto_ActSetup(eAct::Skl, m_tgt_list[eTgt_List::Act_Proc][0][0].m_p, skl_id);
  return true;
}
