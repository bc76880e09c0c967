/*
 * Fills the panel of one skill and stacks its texts by their height. Setup lets SetEntry choose
 * between content and empty note, then writes the plain fields and leaves the description to
 * SetTexts. There each part is placed from the lower end of the one before it, so the order of the
 * steps matters. The static helpers need no panel; SkillDelta takes its element mark from one of
 * them.
 */
#include "battle_view/details/ui_skl_data.h"

#include "data/battle_rules.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "frame/windows/optional_ui.h"
#include "progress/user_cache_manager.h"

using namespace OptionalUI;

namespace {
// Puts a part so far below `y`, and tells where that is.
float PlaceBelow(Object* part, float y, float distance) {
  // A missing part is skipped but its distance still counts, so the parts below it keep their
  // places.
  if (part) Util_Extension::SetAnchoredPositionY(*part, y - distance);
  return y - distance;
}
}  // namespace

void UI_SklData::SetSklSP(Text* text, int sp) {
  Show(text, sp > 0);
  if (sp > 0) SetTextFitWidth(text, std::to_string(sp));
}

// Skills that are not attacks get a dash in place of a power.
std::string UI_SklData::GetPowerText(int id) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  return data.Skl_GetType(id) == Util_Game::eSkl_Type::ATK ? data.Skl_GetViewText(id) : "-";
}

// Icons are numbered one lower than elements: element 3 takes icon 2.
Sprite* UI_SklData::GetElemMark(int id) {
  return UserCacheManager::Instance()->GetElemIcon(LoadDataManager::Instance()->Skl_GetElem(id) -
                                                   1);
}

void UI_SklData::fields(Fields& f) {
  // The shared parts are private to the base or bound there, so without this call they would stay
  // empty.
  UI_DetailData::fields(f);
  f("power", m_power_text)("range", m_range_text)("tabs", m_tab_space)("line", m_line);
  f("spLine", m_sp_line)("spText", m_sp_text);
}

void UI_SklData::Setup(int id, bool same_skip) {
  if (same_skip && id == m_id) return;
  if (!SetEntry(ItemUIDataView::eItemType::Skl, id)) return;
  const LoadDataManager& data = *LoadDataManager::Instance();
  SetTextFitWidth(m_name, data.Skl_GetName(id));
  SetText(m_type,
          LocaleTextNames::Format(LocaleTextNames::SKL_TYPE_FORMAT_ID,
                                  {{"【名前】", eSkl_Type_Ext::GetName(data.Skl_GetType(id))}}));
  SetSprite(m_elem, GetElemMark(id));
  SetSklSP(m_sp, data.Skl_GetSP(id));
  // SetTexts reads the size of m_text without a check, so it may only run when the layout has one.
  if (m_text) SetTexts(id);
  SetText(m_power_text, GetPowerText(id));
  SetText(m_range_text, eSkl_Range_Ext::GetRangeName(data.Skl_GetRange(id)));
}

void UI_SklData::SetTexts(int id) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  // Going down lowers y. With the tabs at -20 the line comes to -115 and the text to -145; a text
  // 60 high ends at -205, which puts the second line at -230 and the note at -260.
  float y = PlaceBelow(m_line, m_tab_space ? m_tab_space->position().y : 0, TAB_ADD_Y);
  // The text has to be set first, because the next step subtracts the height fitted to it.
  SetTextFitHeight(m_text, data.Skl_GetText(id));
  y = PlaceBelow(&m_text->object(), y, TEXT_ADD_Y) - m_text->object().size().y;
  y = PlaceBelow(m_sp_line, y, LINE_ADD_Y);
  const std::string note = data.Skl_GetSpText(id);
  Show(m_sp_line, !note.empty());
  SetTextFitHeight(m_sp_text, note);
  if (m_sp_text) PlaceBelow(&m_sp_text->object(), y, TEXT_ADD_Y);
}
