/*
 * Shows the monster book as a list with a detail pane, and a window for the dropped item that can
 * be opened over them. Opening the screen rebuilds the list and selects its first entry; after
 * that SetDelta makes every change of selection, setting the chosen id, the drop, the preview and
 * the texts together. Monsters not yet met keep their row and number but get a placeholder name
 * and no details. While the item window is open, Item_Proc reads the buttons in place of the list.
 */
#include "menus/journal/menu_monster_controller.h"

#include <fmt/format.h>

#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/item_ui_data_view.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_input.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"

namespace {
bool IsMet(int p) {
  // EMPTY is tested first, so that a filler row is not looked up in the save data as an id.
  return p != IdScroll::EMPTY && SaveDataManager::Instance()->Mnstr_IsRelease(p);
}
}  // namespace

// --- the list

void MonsterNode::fields(Fields& f) {
  Btn_Scroll::fields(f);
  needed(f)("title", m_text);
}

void MonsterNode::Setup(int index, int p) {
  using namespace LocaleTextNames;
  if (p == IdScroll::EMPTY) return m_text->setText(MenuText::Empty());
  const std::string name = IsMet(p) ? LoadDataManager::Instance()->Mnstr_GetName(p)
                                    : GetLocaleText(M_MONSTER_EMPTY_LIST_ID);
  // The number is the position in the list and not the monster's id: index 0 gives No.01, index 11
  // gives No.12.
  m_text->setText(fmt::format("No.{:02}  {}", index + 1, name));
}

void MonsterScroll::SetNodeCreateLength(int type) {
  CreateMonsterList();
  IdScroll::SetNodeCreateLength(type);
}

void MonsterScroll::CreateMonsterList() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  std::vector<int> monsters;
  // A place of -1 keeps a monster out of the book. If ids 0, 1 and 2 have the places 5, -1 and 3,
  // only 0 and 2 are listed, ordered by place and not by id.
  for (int p = 0; p < data.m_mnstr.len(); ++p)
    if (data.Mnstr_GetAlbum(p) != -1) monsters.push_back(p);
  Register();
  AddSorted(std::move(monsters), [&](int p) { return data.Mnstr_GetAlbum(p); });
}

void MonsterScroll::SetNodeUnique(int index, Object& node) {
  if (auto* row = Bind<MonsterNode>(index, node)) row->Setup(index, GetID(index));
}

// --- the screen

void MenuMonsterController::fields(Fields& f) {
  needed(f)("scroll", m_scroll)("unknown", m_empty)("detail", m_delta_root)("preview", m_preview);
  needed(f)("name", m_name)("place", m_place)("flavor", m_flavor)("drop", m_drop_item_btn_1);
  needed(f)("dropIcon", m_icon_1)("dropName", m_name_1)("noDrop", m_item_empty);
  needed(f)("itemWindow", m_item_space)("item", m_equip)("ideaButton", m_idea_btn);
  needed(f)("skills", m_skl_detail);
}

void MenuMonsterController::Initialize() {
  m_scroll->Rebuild();
  SetDelta(m_scroll->GetFirstIndex());
}

void MenuMonsterController::MainProc() {
  m_preview->Eff_LoadCheck();
  if (m_skl_detail->MainProc()) return;
  // This stands before the branch for the item window, so that cancelling reaches the back button
  // there too.
  MenuInput::CancelClicks(GetBackBtn());
  if (m_item_space->isActive()) return Item_Proc();

  // The click is requested whether or not there is a drop; the test of m_drop below keeps an empty
  // window from opening.
  if (GamePadController::PUSH_TRIANGLE_ONE()) UIManager::RequestBtnClick(m_drop_item_btn_1);
  m_scroll->KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) {
    m_preview->Eff_Release();
    return BackToTop();
  }
  if (event.sel == -1) return;
  if (event.group == BTN_GP_UTIL && m_drop) Set_ItemDeltaEnable(true);
  // Choosing the current row again is ignored, so the preview and the texts are not set up anew.
  if (event.group == BTN_GP_LIST && event.sel != m_list_p) SetDelta(event.sel);
}

void MenuMonsterController::SetDelta(int p) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const bool met = IsMet(p);
  m_list_p = p;
  // Set before the early return below, so that an unmet monster does not keep the drop of the one
  // shown before it.
  m_drop = Ware(met ? data.Mnstr_GetDropID_Item(p, 0) : -1);
  m_scroll->Follow(p);
  m_delta_root->setActive(met);
  m_empty->setActive(!met);
  if (!met) return m_preview->Clear();

  m_preview->Show({data.Mnstr_GetEff(p), {0, static_cast<float>(data.Mnstr_GetEffY(p))}});
  m_name->setText(data.Mnstr_GetName(p));
  m_flavor->SetText(data.Mnstr_GetFlavor(p));
  m_place->setText(data.Mnstr_GetPlace(p));
  SetDrop();
}

void MenuMonsterController::SetDrop() {
  m_drop_item_btn_1->setActive(static_cast<bool>(m_drop));
  m_item_empty->setActive(!m_drop);
  m_name_1->setText(m_drop.Name());
  ItemUIDataView::SetIcon(*m_icon_1, m_drop.kind, m_drop.row, 1, false);
  ItemUIDataView::SetIconAlign(m_icon_1->object(), *m_drop_item_btn_1, 1);
}

void MenuMonsterController::Set_ItemDeltaEnable(bool enable) {
  m_item_space->setActive(enable);
  m_preview->SetCovered(enable);
  if (enable) m_equip->Setup(m_drop.kind, m_drop.row, false);
}

void MenuMonsterController::Item_Proc() {
  if (GamePadController::PUSH_SQUARE_ONE()) UIManager::RequestBtnClick(m_idea_btn);
  const BtnEvent event = BtnEvent::Take();
  if (event.uniq == eButtonUniqueType::Menu_Item_Detail) m_skl_detail->Setup(m_drop.row);
  // Back closes just this window; the book behind it stays on the same entry.
  if (event.IsBack()) Set_ItemDeltaEnable(false);
}
