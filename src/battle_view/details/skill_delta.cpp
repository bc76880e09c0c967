/*
 * Fills one panel with a skill of an idea, either from the tables for a menu or with the current
 * state of an ally in battle. Both Setup overloads look up the skill first and end in SetEmpty
 * when it is -1. Otherwise they share SetSkill, SetCoolTime and SetRequirement and differ in the
 * numbers they pass and in the magazine part. What SetEmpty hides is shown again on the other
 * path, so a panel can be filled any number of times.
 */
#include "battle_view/details/skill_delta.h"

#include "battle/battle_scene.h"
#include "battle_view/details/ui_skl_data.h"
#include "data/battle_rules.h"
#include "data/load_data_manager.h"
#include "data/locale_layout_names.h"
#include "data/locale_text_names.h"
#include "frame/windows/optional_ui.h"
#include "progress/save_data_manager.h"

using namespace OptionalUI;
using namespace LocaleTextNames;
using namespace LocaleFontNames;

namespace {
// Relies on the ammunition kinds standing in one run from Rocket to Bomb; a kind put between them
// in the enum becomes ammunition too.
bool IsAmmo(int kind) {
  return kind >= eEqp_Idea_Wpn::Rocket && kind <= eEqp_Idea_Wpn::Bomb;
}

// `need` only picks the colour and is not printed: 2 held of 3 needed gives a red 2, while 3 of 3
// stays white.
std::string Stock(int have, int need) {
  return fmt::format("<color={}>{}</color>", have < need ? "#ff7676" : "white", have);
}

// Guns and machine guns go by the category of the sub weapon, the cannon by there being a main
// weapon at all. A kind without a case counts as met; for ammunition a shortage shows in the count
// from Stock.
bool HasWeapon(const Chr_Aly& aly, int kind) {
  switch (kind) {
    case eEqp_Idea_Wpn::Gun:
      return aly.m_g_sub_wpn.GetCategory() == eEqp_Category::Gun_G;
    case eEqp_Idea_Wpn::Machinegun:
      return aly.m_g_sub_wpn.GetCategory() == eEqp_Category::Machinegun;
    case eEqp_Idea_Wpn::Canon:
      return aly.m_g_main_wpn.GetID() != -1;
    default:
      return true;
  }
}
}  // namespace

void SkillDelta::fields(Fields& f) {
  f("icon", m_icon)("type", m_type)("name", m_name)("elem", m_elem)("line", m_line)("text", m_text);
  f("turnRoot", m_turn_root)("turnTitle", m_turn_text)("turn", m_turn_val);
  f("wpnRoot", m_wpn_root)("wpnTitle", m_wpn_title)("wpn", m_wpn_name);
  f("magRoot", m_mag_root)("mag", m_mag_cost);
}

void SkillDelta::Setup(int idea_id, int slot) {
  Chr_Aly::Idea idea;
  if (idea_id != -1) idea = Chr_Aly::Idea(*LoadDataManager::Instance(), idea_id, 0);
  const int id = idea.Get_Skl_ID(slot);
  object().setActive(id != -1);
  if (id == -1) return SetEmpty();

  const int kind = idea.Get_Skl_Eqp(slot);
  const int have = SaveDataManager::Instance()->Item_GetCnt(PlayerState::eItem_Type::Matl,
                                                            BattleScene::Skl_GetMatl(kind));
  SetSkill(id);
  SetCoolTime(idea.Get_MaxCoolTime(), true);
  // Always met here, as a menu gives no ally whose weapon could be checked. The ammunition count
  // can still turn red.
  SetRequirement(kind, idea.Get_Skl_Consume(slot), have, true);
  Show(m_mag_root, false);
}

void SkillDelta::Setup(const BattleScene& btl, const Chr_Aly& aly, const Chr_Aly::Idea* idea,
                       int slot, int magazine) {
  const int id = idea ? idea->Get_Skl_ID(slot) : -1;
  // Unlike in menus the panel stays up without a skill and shows the empty text.
  object().setActive(true);
  if (id == -1) return SetEmpty();

  const int kind = idea->Get_Skl_Eqp(slot);
  // Takes the ally's half cost into account. Stock and magazine are both measured against this
  // number, so the two cannot disagree about the cost.
  const int need = BattleScene::Skl_GetCost(idea->Get_Skl_Consume(slot), aly.Is_SklCostHalf());
  const bool ready = idea->Can_UseIdea();
  SetSkill(id);
  // A ready idea shows its full cooldown in white, any other its current one in yellow.
  SetCoolTime(ready ? idea->Get_MaxCoolTime() : idea->Get_CoolTime(), ready);
  SetRequirement(kind, need, btl.Matl_GetCnt(BattleScene::Skl_GetMatl(kind)), HasWeapon(aly, kind));
  Show(m_mag_root, IsAmmo(kind));
  SetText(m_mag_cost, Stock(magazine, need));
}

// Hides the roots but leaves the texts of turn, weapon and magazine as they were. SetSkill,
// SetCoolTime and SetRequirement show their own parts again; the magazine root is left to Setup.
void SkillDelta::SetEmpty() {
  SetIcon(m_icon, ItemUIDataView::eItemType::Skl, -1);
  SetText(m_type, "");
  SetTextFitWidth(m_name, GetLocaleText(UTIL_EMPTY_ID));
  SetSprite(m_elem, nullptr);
  for (Object* part : {m_turn_root, m_wpn_root, m_mag_root, m_line}) Show(part, false);
  SetText(m_text, "");
}

void SkillDelta::SetSkill(int id) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  SetIcon(m_icon, ItemUIDataView::eItemType::Skl, id);
  SetTextFitWidth(m_name, data.Skl_GetName(id));
  SetSprite(m_elem, UI_SklData::GetElemMark(id));
  SetText(m_type, eSkl_Type_Ext::GetName(data.Skl_GetType(id)));
  Show(m_line, true);
  SetText(m_text, data.Skl_GetText(id));
}

void SkillDelta::SetCoolTime(int turns, bool ready) {
  const Color color = GetLocaleFont_Color(ready ? UTIL_COLOR_WHITE_ID : UTIL_COLOR_YELLOW_ID);
  Show(m_turn_root, true);
  SetColor(m_turn_text, color);
  SetColor(m_turn_val, color);
  SetText(m_turn_val, std::to_string(turns));
}

void SkillDelta::SetRequirement(int kind, int need, int have, bool met) {
  std::string name = LoadDataManager::Instance()->Get_Eqp_Name(kind);
  // The need comes first: 2 needed with 1 held adds " 2/1", the 1 in red.
  if (IsAmmo(kind)) name += fmt::format(" {}/{}", need, Stock(have, need));
  Show(m_wpn_root, true);
  SetText(m_wpn_title,
          GetLocaleText(IsAmmo(kind) ? SKL_WPN_TITLE_SPECIAL_ID : SKL_WPN_TITLE_NORMAL_ID));
  SetText(m_wpn_name, name);
  SetColor(m_wpn_name, GetLocaleFont_Color(met ? UTIL_COLOR_WHITE_ID : MENU_RED_COLOR_ID));
}
