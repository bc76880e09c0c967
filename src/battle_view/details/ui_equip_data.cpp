/*
 * Fills the panel of one item or passive and hands the same item on to the sub-panel of its kind.
 * UI_EquipData::Setup turns away unknown kinds and, if asked, repeated calls, then sets tabs, name
 * and icon and shows the matching sub-panel. That one fills its common lines and calls the virtual
 * hooks which subclasses extend. The helpers at the top hide that materials, passives and
 * equipment are read through different table calls. Both classes remember the last kind and item,
 * and their skip tests compare against these.
 */
#include "battle_view/details/ui_equip_data.h"

#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "frame/windows/optional_ui.h"
#include "progress/save_data_manager.h"

using namespace OptionalUI;
using namespace LocaleTextNames;

namespace {
using eEqp = UI_EquipData::eEqp;

// Apart from passives the kind serves as the icon type unchanged, so eEqp and eItemType have to
// agree on those values.
int IconType(int e) {
  return e == eEqp::Psv ? ItemUIDataView::eItemType::Psv : e;
}

// Materials may be given by their identifier, too.
int RowOf(int e, int item_id) {
  // Kinds other than materials pass through unchanged, so callers need not tell them apart.
  const bool by_id = e == eEqp::Matl && LoadDataManager::Matl_IsID(item_id);
  return by_id ? LoadDataManager::Matl_GetArrP(item_id) : item_id;
}

// Expects a row; a material's identifier has to go through RowOf first.
std::string NameOf(int e, int row) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  if (e == eEqp::Matl) return data.Matl_GetName(row);
  return e == eEqp::Psv ? data.Psv_GetName(row) : data.Eqp_GetName(e, row);
}

// Passives share a single label, while the other kinds have a type for each row.
std::string KindOf(int e, int row) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  if (e == eEqp::Matl) return data.Matl_GetType(row);
  return e == eEqp::Psv ? GetLocaleText(UTIL_PSV_ID) : data.Eqp_GetType(e, row);
}

std::string FlavorOf(int e, int row) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  if (e == eEqp::Matl) return data.Matl_GetText(row);
  return e == eEqp::Psv ? data.Psv_GetText(row) : data.Eqp_GetText(e, row);
}
}  // namespace

void UI_EquipData::fields(Fields& f) {
  f("icon", m_icon)("name", m_name)("otherText", m_other_text)("eqpText", m_eqp_text);
  f("tabRoot", m_tab_root)("tabs", m_tabs)("tabNames", m_tabs_name)("tabValues", m_tabs_val);
  // Must keep the order of eEqp, as the position is the index: "wpnG" at 3 binds the sub-panel of
  // WpnG. A kind added without a name here would leave a null pointer in the array.
  static constexpr const char* KINDS[eEqp::Max] = {"wpn", "armr", "ring", "wpnG", "core",
                                                   "cpu", "idea", "matl", "psv"};
  for (int e = 0; e < eEqp::Max; ++e) f(KINDS[e], m_item_delta[e]);
}

void UI_EquipData::Setup(int e, int item_id, bool same_skip, bool, bool eqp_unlock,
                         bool cnt_view_left) {
  // Keeps None and Max out, since `e` indexes m_item_delta below.
  if (e < 0 || e >= eEqp::Max) return;
  if (same_skip && e == m_type && item_id == m_item_id && eqp_unlock == m_eqp_unclock) return;
  // Has to run before m_type is overwritten, because it compares the new kind with the one shown
  // so far.
  SetTabs(e);
  m_eqp_unclock = eqp_unlock;
  // The exchange stands first, so the flag is used up by this call even when the kind changes as
  // well.
  if (std::exchange(m_init_setup, false) || e != m_type) SetText(m_other_text, "");
  // An item_id of -1 still goes to SetItem, which writes the empty text and keeps the tabs. Only
  // the release entry and a locked slot fold the icon and the tabs away.
  if (item_id != ItemUIDataView::EQP_RELEASE_ID && eqp_unlock)
    SetItem(e, item_id);
  else
    SetEmpty(!eqp_unlock);
  m_type = e;
  m_item_id = item_id;

  // Several kinds may share a sub-panel.
  UI_EquipData_Delta* shown = m_item_delta[e];
  // Compares the panels and not the indexes; by index, a shared sub-panel would be hidden again by
  // the other kind that uses it.
  for (UI_EquipData_Delta* delta : m_item_delta) Show(delta, delta == shown);
  if (shown) shown->Setup(e, item_id, same_skip, cnt_view_left);
  m_active_info_space = shown ? shown->GetInfoSpace() : nullptr;
}

void UI_EquipData::SetTabs(int e) {
  const bool ring = e == eEqp::Ring;
  if (std::ssize(m_tabs) <= TAB_RING) return;
  // Nothing changes while the old and the new kind are both rings or both not. Before the first
  // item m_type is None, and the tab is set in either case.
  if (m_type != eEqp::None && ring == (m_type == eEqp::Ring)) return;
  Show(m_tabs[TAB_RING], ring);
  if (ring) SetText(m_eqp_text, "");
}

void UI_EquipData::SetItem(int e, int item_id) {
  // Makes the icon as wide as it is high again, since SetEmpty may have set its width to 0.
  if (m_icon) Util_Extension::SetSizeDeltaW(m_icon->object(), m_icon->object().sizeDelta().y);
  Show(m_tab_root, true);
  SetIcon(m_icon, IconType(e), RowOf(e, item_id));
  SetText(m_name, item_id == -1 ? GetLocaleText(UTIL_EMPTY_ID) : NameOf(e, RowOf(e, item_id)));
}

void UI_EquipData::SetEmpty(bool locked) {
  if (m_icon) {
    m_icon->setOpacity(0);
    Util_Extension::SetSizeDeltaW(m_icon->object(), 0);
  }
  SetText(m_name, GetLocaleText(locked ? M_STS_EQP_LOCK_ID : UTIL_EMPTY_ID));
  Show(m_tab_root, false);
  SetText(m_eqp_text, "");
}

Object* UI_EquipData::GetChrIcon(int p) const {
  // m_type is None, or -1, until the first Setup and must not reach the array.
  const UI_EquipData_Delta* delta = m_type == eEqp::None ? nullptr : m_item_delta[m_type].get();
  return delta ? delta->GetChrIcon(p) : nullptr;
}

// --- the sub-panel of a kind

void UI_EquipData_Delta::fields(Fields& f) {
  f("type", m_item_type)("icon", m_icon)("name", m_name)("flavor", m_flavor);
  f("haveRoot", m_have_root)("have", m_have)("info", m_info_space)("chrIcons", m_chr_icons);
}

void UI_EquipData_Delta::Setup(int e, int item_id, bool same_skip, bool cnt_view_left) {
  if (e == eEqp::None || (same_skip && e == m_eqp_type && item_id == m_item_id)) return;
  // An empty slot is remembered too, or the item before it would be skipped when it comes again.
  m_eqp_type = e;
  m_item_id = item_id;
  if (item_id == ItemUIDataView::EQP_RELEASE_ID || item_id == -1) return Set_Unique_Delta_Empty();

  const int row = RowOf(e, item_id);
  SetText(m_name, NameOf(e, row));
  SetText(m_item_type, KindOf(e, row));
  SetIcon(m_icon, IconType(e), row);
  // Passives have no held count; Set_Unique_Delta hides its root for them.
  if (e != eEqp::Psv) SetHave(e, row, cnt_view_left);
  // The flag is true from Wpn to Idea, the kinds before Matl in the enum. The hook gets the row,
  // not the raw item_id, and it runs before the flavor text is set, so an override cannot change
  // that text.
  Set_Unique_Delta(e < eEqp::Matl, e, row, cnt_view_left);
  SetTextFitHeight(m_flavor, FlavorOf(e, row));
}

void UI_EquipData_Delta::SetHave(int e, int row, bool cnt_view_left) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const SaveDataManager& save = *SaveDataManager::Instance();
  const int have = cnt_view_left ? save.Item_GetLeft(e, row) : save.Item_GetCnt(e, row);
  const int limit = e == eEqp::Matl ? data.Matl_GetCntLimit(row) : data.Eqp_GetLimit(e, row);
  // The bracketed marks are the placeholders for the held count and the limit, and must be spelled
  // as in the localized text.
  SetText(m_have, Format(ITEM_CNT_FORMAT_ID, {{"【現在】", std::to_string(have)},
                                              {"【最大】", std::to_string(limit)}}));
}

// Shows again what Set_Unique_Delta_Empty has hidden, which is why overrides have to call it.
void UI_EquipData_Delta::Set_Unique_Delta(bool, int type, int, bool) {
  Show(m_have_root, type != eEqp::Psv);
  Show(m_info_space, true);
}

void UI_EquipData_Delta::Set_Unique_Delta_Empty() {
  SetIcon(m_icon, ItemUIDataView::eItemType::None, -1);
  SetText(m_name, GetLocaleText(UTIL_EMPTY_ID));
  SetText(m_item_type, "");
  SetText(m_flavor, "");
  Show(m_have_root, false);
  Show(m_info_space, false);
}

Object* UI_EquipData_Delta::GetChrIcon(int p) const {
  // Null outside the list, so a layout may have fewer marks than there are characters.
  return p >= 0 && p < std::ssize(m_chr_icons) ? m_chr_icons[p].get() : nullptr;
}
