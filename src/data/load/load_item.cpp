/*
 * Turns item ids into names and table places. One id number covers all kinds of item, so
 * Eqp_GetArrType and Item_GetArrP split it into a type and a place in that type's table, and
 * Item_GetName joins the two again for the lookup. The remaining methods map small enumerations to
 * display texts.
 */
#include "data/battle_rules.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "data/table_enums.h"

using namespace LocaleTextNames;

// The tests must stay in this order: ids below ARMR_ID_SUB are their own place, and materials have
// to be caught before the rest is read as type * 100 + place. An equipment id of 305 past both
// tests is type 3, place 5.
int LoadDataManager::Item_GetArrP(int id) {
  if (id < ARMR_ID_SUB) return id;
  return Matl_IsID(id) ? Matl_GetArrP(id) : id % 100;
}

int LoadDataManager::Eqp_GetArrType(int id) {
  if (id < ARMR_ID_SUB) return 0;
  return Matl_IsID(id) ? 7 : id / 100;
}

const std::string& LoadDataManager::Item_GetName(int id) const {
  if (id < 0 || Matl_IsID(id)) return Matl_GetName(Matl_GetArrP(id));
  return Eqp_GetName(Eqp_GetArrType(id), Item_GetArrP(id));
}

std::string LoadDataManager::Eqp_GetEff_Name(int type, int p, int slot) const {
  return eItemEff_Ext::GetName(Eqp_GetEff(type, p, slot), Eqp_GetEff_Type(type, p, slot));
}

std::string LoadDataManager::Eqp_GetSortName(int sort) {
  // No screen shows these texts, so they have no names.
  static constexpr int kTexts[] = {707, 708, 231, 709, 232, 710, 238, 711, 251, 714, 715,
                                   713, 712, 271, 272, 716, 717, 253, 274, 275, 277, 278,
                                   724, 279, 280, 722, 718, 720, 281, 282, 283};
  // A sort value outside the list gives an empty text instead of reading past the array.
  bool known = sort >= 0 && sort < static_cast<int>(std::size(kTexts));
  return known ? GetLocaleText(kTexts[sort]) : "";
}

std::string LoadDataManager::CPU_GetRankString(int p, int type) const {
  bool known = type >= eEqp_CPU_Sts::ATK && type <= eEqp_CPU_Sts::SPD;
  return known ? Eqp(EquipmentRow::CPU, p).influence[type].rank : "E";
}

std::string LoadDataManager::Get_Eqp_Name(int kind) const {
  // The gun texts must have consecutive ids in the order of the kinds.
  if (kind >= eEqp_Idea_Wpn::Gun && kind <= eEqp_Idea_Wpn::Canon)
    return GetLocaleText(EQP_NAME_GUN_ID + kind - eEqp_Idea_Wpn::Gun);
  // The materials of the special rounds stand in the order of their kinds.
  if (kind >= eEqp_Idea_Wpn::Rocket && kind <= eEqp_Idea_Wpn::Bomb) return Matl_GetName(kind + 46);
  return GetLocaleText(UTIL_EMPTY_ID);
}
