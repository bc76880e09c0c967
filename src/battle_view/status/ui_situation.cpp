/*
 * Fills a scrollable list with a combatant's skills, or shows a notice when there is nothing to
 * list. Setup first resets the page if asked, then has SetSkls turn the IDs gathered by SklsOf
 * into rows. The rows size themselves to their text, which is why the layout is run after they are
 * filled. The last visible row that SetSkls returns decides between list and notice.
 */
#include "battle_view/status/ui_situation.h"

#include "battle/battle_tools.h"
#include "battle/chr_root.h"
#include "battle_view/details/ui_skl_data.h"
#include "data/battle_rules.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/optional_ui.h"
#include "frame/windows/ui_manager.h"

using namespace BattleTools;
using namespace OptionalUI;
using ItemUIDataView::eItemType;

// --- rows

void UI_SituationRow::fields(Fields& f) {
  needed(f)("text", m_text)("line", m_line);
  f("icon", m_icon)("name", m_name);
}

void UI_SituationRow::Show(int type, int p, const std::string& name, const std::string& text,
                           float line_min_y) {
  SetIcon(m_icon, type, p);
  SetTextFitWidth(m_name, name);
  SetTextFitHeight(m_text, text);
  const Object& texts = m_text->object();
  // Coordinates run downwards as negative numbers, so the smaller one is the lower. Text at -40
  // with a height of 60 ends at -100, and a limit of -130 holds the line there; a height of 120
  // puts it at -160. The row becomes 130 or 160 high.
  const float line_y = std::min(texts.position().y - texts.size().y, line_min_y);
  // Turned on again here because SetLineDisable may have hidden it when this row was last in an
  // earlier list.
  m_line->setActive(true);
  Util_Extension::SetAnchoredPositionY(*m_line, line_y);
  Util_Extension::SetSizeDeltaH(object(), -line_y);
}

void UI_SituationSkl::fields(Fields& f) {
  UI_SituationRow::fields(f);
  f("elem", m_elem)("sp", m_sp)("power", m_power)("range", m_range);
}

void UI_SituationSkl::Setup(bool aly, int id, int wpn_id, bool same_skip) {
  // The new ID is stored even when the row is skipped. The comparison covers the skill ID alone,
  // so a caller whose weapon or side may have changed passes same_skip as false, as SetSkls does.
  if (std::exchange(m_id, id) == id && same_skip) return;
  const LoadDataManager& data = Data();
  std::string text = data.Skl_GetText(id);
  if (const std::string note = data.Skl_GetSpText(id); !note.empty()) text += "\n" + note;
  // With a weapon, icon and name are the weapon's, while the description and the values below
  // remain those of the skill.
  if (wpn_id != -1) {
    Show(eItemType::Wpn, wpn_id, data.Eqp_GetName(eItemType::Wpn, wpn_id), text, LINE_MIN_Y);
  } else {
    Show(eItemType::Skl, id, data.Skl_GetName(id), text, LINE_MIN_Y);
  }
  SetSprite(m_elem, UI_SklData::GetElemMark(id));
  // An enemy's skill is given an SP cost of 0, whatever the table says.
  UI_SklData::SetSklSP(m_sp, aly ? data.Skl_GetSP(id) : 0);
  SetText(m_power, UI_SklData::GetPowerText(id));
  SetText(m_range, eSkl_Range_Ext::GetTgtName(data.Skl_GetRange(id)));
}

void UI_SituationPsv::Setup(int id, bool same_skip) {
  if (std::exchange(m_id, id) == id && same_skip) return;
  Show(eItemType::Psv, id, Data().Psv_GetName(id), Data().Psv_GetText(id), LINE_MIN_Y);
}

// --- the window

namespace {
// By row, -1 for none: the normal attack, four skills, and an enemy's three scripted actions.
std::vector<int> SklsOf(const Chr_Root& chr) {
  constexpr int SKLS = 4, ACTS = 3;
  std::vector<int> ids{chr.Skl_GetNormalID()};
  // For an enemy, a repeated skill becomes -1 rather than being left out, so the later ones keep
  // their rows: normal 5 with skills 7 and 5 gives 5, 7, -1. An ally's repeats stay.
  auto add = [&](int id) {
    ids.push_back(!chr.IsAly() && std::ranges::count(ids, id) > 0 ? -1 : id);
  };
  for (int p = 0; p < SKLS; ++p) add(p < chr.Skl_GetLength() ? chr.Skl_GetID(p) : -1);
  for (int p = 0; p < ACTS && !chr.IsAly(); ++p)
    add(Data().Eny_GetActFlgID(chr.GetID(), p) != -1 ? Data().Eny_GetActSklID(chr.GetID(), p) : -1);
  return ids;
}
}  // namespace

void UI_Situation::fields(Fields& f) {
  needed(f)("psvMark", m_btl_psv)("sklMark", m_btn_skl)("empty", m_empty_text)("scroll", m_scroll);
  needed(f)("layout", m_layout);
  f("button", m_btn)("psvs", m_psvs)("skls", m_skls);
}

void UI_Situation::Setup(eProc proc, const Chr_Root& chr, bool only_mnstr, bool initialize) {
  if (initialize) Initialize(proc);
  // On the passive page, or with only_mnstr set, no skills are filled in and the notice is shown.
  UI_SituationRow* last = proc == eProc::Skl && !only_mnstr ? SetSkls(chr) : nullptr;
  OptionalUI::Show(m_empty_text, !last);
  OptionalUI::Show(m_scroll, last);
  if (!last) return;
  // The line divides neighbouring rows, so the last one goes without.
  last->SetLineDisable();
  m_layout->RunLayout();
  m_scroll->SetVerticalScrollBarActive();
}

void UI_Situation::Initialize(eProc proc) {
  using namespace LocaleTextNames;
  const bool psv = proc == eProc::Psv;
  ScrollReset();
  m_btl_psv->setOpacity(psv ? 1 : 0);
  m_btn_skl->setOpacity(psv ? 0 : 1);
  m_empty_text->setNumber(psv ? BTL_SITUATION_PSV_EMPTY_ID : BTL_SITUATION_SKL_EMPTY_ID);
  for (const auto& row : m_skls) row->object().setActive(false);
  for (const auto& row : m_psvs) row->object().setActive(false);
}

UI_SituationRow* UI_Situation::SetSkls(const Chr_Root& chr) {
  constexpr int WPN_SLOT = 4;
  const int wpn = chr.IsAly() ? Save().Chr_Eqp_GetID(chr.GetID(), WPN_SLOT) : -1;
  std::vector<int> ids = SklsOf(chr);
  // An ally with no weapon in this slot gets no row for the normal attack.
  if (chr.IsAly() && wpn == -1) ids[0] = -1;
  // Matches the list to the rows in the scene: surplus rows receive -1 and are hidden, and IDs
  // beyond the last row are cut off.
  ids.resize(m_skls.size(), -1);

  UI_SituationRow* last = nullptr;
  for (size_t p = 0; p < ids.size(); ++p) {
    const bool shown = ids[p] != -1 && Data().Skl_IsSituationShow(ids[p]);
    m_skls[p]->object().setActive(shown);
    if (!shown) continue;
    // The weapon goes to row 0 alone, which holds the normal attack.
    m_skls[p]->Setup(chr.IsAly(), ids[p], p == 0 ? wpn : -1, false);
    last = m_skls[p];
  }
  return last;
}

void UI_Situation::ScrollReset() {
  Util_Extension::SetAnchoredPositionY(*m_scroll->content, 0);
}

void UI_Situation::ScrollHardKey() {
  constexpr float STEP = 20;
  m_scroll->HardkeyScroll(false, 0, true, STEP);
}

void UI_Situation::PushBtn() {
  if (GamePadController::PUSH_TRIANGLE_ONE()) UIManager::RequestBtnClick(m_btn);
}
