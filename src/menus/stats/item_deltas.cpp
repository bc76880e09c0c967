/*
 * Fills the item panels with what is particular to each kind of item. The overrides of
 * Set_Unique_Delta run their base first and then write their own parts from the data tables.
 * Lines_Delta holds the shared steps: SetLine writes one line, and SetMainValue and SetEffects
 * build on it. Matl_Delta has no such lines; its static tests decide whether the use button shows.
 */
#include "menus/stats/item_deltas.h"

#include "battle_view/details/ui_skl_data.h"
#include "data/battle_enums.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "frame/windows/optional_ui.h"
#include "progress/shortcuts.h"

using namespace LocaleTextNames;
using namespace OptionalUI;
using Shortcuts::Data;

namespace {
constexpr int EFFECT_LEN = 2, MATL_CATEGORY_USABLE = 1;

std::string Value(int format_id, int value) {
  return Format(format_id, {{"【値】", std::to_string(value)}});
}

// The text beside an effect's name. It is empty for a value of 0 or less, so the name then stands
// alone.
std::string EffectValue(int type, int id, int slot) {
  const int value = Data().Eqp_GetEff_Val(type, id, slot);
  if (value <= 0) return "";
  // Weapons leave here, so the special cases below apply only to the other kinds of equipment.
  if (type == UI_EquipData::eEqp::Wpn) return Value(ITEM_EFF_FORMAT_ID, value);
  switch (Data().Eqp_GetEff(type, id, slot)) {
    case Util_Game::eItemEff::Combo_Rst:
      return Value(ITEM_EFF_FORMAT_PER_ONLY_ID, value);
    // These effects are told by their names alone, even when their value is above 0.
    case Util_Game::eItemEff::Vnk_Sacrifice:
    case Util_Game::eItemEff::Vnk_Sacrifice_CT_Full:
    case Util_Game::eItemEff::Encount_One_Step:
      return "";
  }
  return Value(ITEM_EFF_FORMAT_ID, value);
}
}  // namespace

void Lines_Delta::sLine::fields(Fields& f) {
  f("title", m_title)("value", m_value);
}

void Lines_Delta::fields(Fields& f) {
  UI_EquipData_Delta::fields(f);
  f("line", m_lines);
}

void Lines_Delta::SetLine(int p, const std::string& title, const std::string& value) {
  // A layout may have fewer lines than an item has to tell; the rest is dropped. With two lines, p
  // = 2 returns here.
  if (p >= std::ssize(m_lines)) return;
  SetText(m_lines[p].m_title, title);
  SetText(m_lines[p].m_value, value);
}

void Lines_Delta::SetMainValue(int title_id, int type, int id) {
  SetLine(0, GetLocaleText(title_id), Value(ITEM_EFF_FORMAT_ID, Data().Eqp_GetVal(type, id)));
}

void Lines_Delta::SetEffects(int first_line, int type, int id) {
  for (int slot = 0; slot < EFFECT_LEN; ++slot)
    SetLine(first_line + slot, Data().Eqp_GetEff_Name(type, id, slot), EffectValue(type, id, slot));
}

// --- weapons

void Wpn_Delta::fields(Fields& f) {
  Lines_Delta::fields(f);
  f("elem", m_elem_icon)("replaceType", m_category_text_replace);
}

// The base goes first so that the type text and the name set here stand over whatever it wrote.
void Wpn_Delta::Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) {
  Lines_Delta::Set_Unique_Delta(isEqp, type, id, cnt_view_left);
  if (m_category_text_replace) SetText(m_item_type, Data().Wpn_GetReplaceText(type, id));
  SetTextFitWidth(m_name, Data().Eqp_GetName(type, id));
  SetSprite(m_elem_icon, UI_SklData::GetElemMark(Data().Wpn_GetSkl(type, id)));
  SetMainValue(STS_ATK_ID, type, id);
  SetLowerLines(type, id);
}

// The panel is used again for other items, so the element mark of the last weapon has to go along
// with its name.
void Wpn_Delta::Set_Unique_Delta_Empty() {
  Lines_Delta::Set_Unique_Delta_Empty();
  SetSprite(m_elem_icon, nullptr);
  SetTextFitWidth(m_name, GetLocaleText(UTIL_EMPTY_ID));
}

void Wpn_G_Delta::SetLowerLines(int, int id) {
  SetLine(1, GetLocaleText(ITEM_EFF_COOL_TIME_ID), Value(ITEM_CT_FORMAT_ID, Data().WpnG_GetCT(id)));
}

// --- other equipment

void Amr_Delta::Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) {
  Lines_Delta::Set_Unique_Delta(isEqp, type, id, cnt_view_left);
  SetMainValue(STS_DEF_ID, type, id);
  SetEffects(1, type, id);
}

void Ring_Delta::Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) {
  Lines_Delta::Set_Unique_Delta(isEqp, type, id, cnt_view_left);
  SetEffects(0, type, id);
}

void Core_Delta::Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) {
  Lines_Delta::Set_Unique_Delta(isEqp, type, id, cnt_view_left);
  SetMainValue(ITEM_IDEA_ID, type, id);
}

// Ranks are texts already, so they go straight to SetLine without the number format that
// SetMainValue would apply.
void CPU_Delta::Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) {
  Lines_Delta::Set_Unique_Delta(isEqp, type, id, cnt_view_left);
  SetLine(0, GetLocaleText(STS_ATK_SHORT_ID), Data().CPU_GetRankString(id, eEqp_CPU_Sts::ATK));
  SetLine(1, GetLocaleText(STS_DEF_SHORT_ID), Data().CPU_GetRankString(id, eEqp_CPU_Sts::DEF));
  SetLine(2, GetLocaleText(STS_SPD_SHORT_ID), Data().CPU_GetRankString(id, eEqp_CPU_Sts::SPD));
}

// --- ideas

void Idea_Delta::sSkill::fields(Fields& f) {
  f("icon", m_icon)("name", m_name)("elem", m_elem);
}

// An id of -1 is an empty slot. Its name and element are blanked so that the skill of the idea
// shown before does not stay behind.
void Idea_Delta::sSkill::Setup(int skl_id) {
  SetIcon(m_icon, ItemUIDataView::eItemType::Skl, skl_id);
  SetTextFitWidth(m_name, skl_id == -1 ? "" : Data().Skl_GetName(skl_id));
  SetSprite(m_elem, skl_id == -1 ? nullptr : UI_SklData::GetElemMark(skl_id));
}

void Idea_Delta::fields(Fields& f) {
  Lines_Delta::fields(f);
  f("skills", m_skl_space)("skill", m_skills)("passive", m_psv_space);
  f("passiveIcon", m_psv_icon)("passiveName", m_psv_name)("passiveText", m_psv_text);
}

void Idea_Delta::Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) {
  Lines_Delta::Set_Unique_Delta(isEqp, type, id, cnt_view_left);
  SetLine(0, GetLocaleText(ITEM_EFF_COOL_TIME_ID),
          Value(ITEM_CT_FORMAT_ID, Data().Idea_GetCoolTime(id)));
  const int psv = Data().Idea_GetPsv(id);
  // Exactly one of the two spaces is shown. Both are set each time, because the idea before may
  // have been of the other sort.
  Show(m_skl_space, psv == -1);
  Show(m_psv_space, psv != -1);
  if (psv == -1) {
    // The loop runs over the slots of the layout, not over the skills of the idea, so
    // Idea_GetSklID has to accept each slot's index.
    for (int p = 0; p < std::ssize(m_skills); ++p) m_skills[p].Setup(Data().Idea_GetSklID(id, p));
    // There is no passive to look up, and the space for its texts is hidden.
    return;
  }
  SetIcon(m_psv_icon, ItemUIDataView::eItemType::Psv, psv);
  SetText(m_psv_name, Data().Psv_GetName(psv));
  SetText(m_psv_text, Data().Psv_GetText(psv));
}

// --- materials

bool Matl_Delta::IsHealing(int row) {
  const int skill = Data().Matl_GetSklID(row);
  // The test for -1 has to stay ahead of Skl_GetType, which needs a real skill.
  return Data().Matl_GetCategory(row) == MATL_CATEGORY_USABLE && skill != -1 &&
         Data().Skl_GetType(skill) == Util_Game::eSkl_Type::Heal;
}

bool Matl_Delta::IsRebuilder(int row) {
  // The constant is an item's id while `row` is a position in the table, so the id is converted
  // before they are compared.
  return row == LoadDataManager::Matl_GetArrP(ConstantName::ITEM_REBUILDER);
}

// The rebuilder depends on the party: it can be used only while the robot has a place there, with
// -1 meaning that he has none. Other materials depend on their own data alone.
bool Matl_Delta::CanUse(int row) {
  if (!IsRebuilder(row)) return IsHealing(row);
  return SaveDataManager::Instance()->Party_GetChrPosFromID(ConstantName::CHR_ROCK_ID) != -1;
}

void Matl_Delta::fields(Fields& f) {
  UI_EquipData_Delta::fields(f);
  f("use", m_use_btn)("canUse", m_use_btn_use);
}

void Matl_Delta::Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) {
  UI_EquipData_Delta::Set_Unique_Delta(isEqp, type, id, cnt_view_left);
  // The layout has to ask for the button with "canUse", which is off by default, so other panels
  // never offer it.
  Show(m_use_btn, m_use_btn_use && CanUse(id));
}

void Matl_Delta::Set_Unique_Delta_Empty() {
  UI_EquipData_Delta::Set_Unique_Delta_Empty();
  Show(m_use_btn, false);
}
