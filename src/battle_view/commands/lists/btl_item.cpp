/*
 * Fills the item window and turns clicks into a usable choice. The rows come from the normal
 * materials with a count above zero. A click on another row moves the focus and redraws the
 * details, while a click on the focused row is a choice; Btl_Item then tests the item and, if it
 * passes, stores its material in the battle and its skill in the window.
 */
#include "battle_view/commands/lists/btl_item.h"

#include "battle/battle_scene.h"
#include "data/battle_rules.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/optional_ui.h"
#include "frame/windows/ui_manager.h"

using namespace OptionalUI;

namespace {
bool CanUse(BattleScene& btl, int id) {
  // The material must be in stock, and a negative answer from the rules is a refusal.
  return btl.Matl_GetCnt(id) > 0 && BattleScene::Item_IsCanUse(btl, btl.Matl_GetSklID(id)) >= 0;
}
}  // namespace

void ItemBtlNode::SetUp(int id, int cnt, bool can_use) {
  // An id of -1 is an empty row. It counts as usable here just to keep its text from turning gray.
  Show(ItemUIDataView::eItemType::Matl, id, can_use || id == -1, fmt::format("×{}", cnt));
}

void ItemBtlScroll::SetList(BattleScene& btl) {
  // SetNodeUnique is handed only an index and a node, so the battle is kept for it to look up
  // counts and usability.
  m_btl = &btl;
  Register();
  for (const auto& matl : btl.m_matl_normal)
    if (matl.cnt > 0) AddIndexes(matl.id);
  Rebuild();
}

void ItemBtlScroll::SetNodeUnique(int index, Object& node) {
  const int id = GetID(index);
  if (auto* row = Bind<ItemBtlNode>(index, node))
    row->SetUp(id, m_btl->Matl_GetCnt(id), CanUse(*m_btl, id));
}

void ItemUIController::fields(Fields& f) {
  needed(f)("scroll", m_scroll);
  f("icon", m_icon)("type", m_type)("name", m_name)("usesRoot", m_cnt_root)("uses", m_cnt);
  f("text", m_text);
}

void ItemUIController::SetList(BattleScene& btl) {
  m_scroll->SetList(btl);
  m_list_p = m_scroll->GetFirstIndex();
  SetDelta(btl);
}

void ItemUIController::SetDelta(const BattleScene& btl) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int id = m_list_p;
  // With nothing focused the id is -1, and the tests below keep it from reaching the data tables.
  const bool any = id != -1;
  SetIcon(m_icon, ItemUIDataView::eItemType::Matl, id);
  SetText(m_type, any ? eSkl_Type_Ext::GetName(data.Skl_GetType(btl.Matl_GetSklID(id))) : "");
  SetText(m_name, any ? data.Matl_GetName(id)
                      : LocaleTextNames::GetLocaleText(LocaleTextNames::UTIL_EMPTY_ID));
  Show(m_cnt_root, any);
  SetText(m_cnt, fmt::format("{} / {}", btl.Get_ItemCanUseCnt(), BattleScene::ITEM_MAX_USE));
  SetText(m_text, any ? data.Matl_GetText(id) : "");
}

eChoice ItemUIController::MainProc(const BattleScene& btl, Object* back_btn) {
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(back_btn);
  const auto [sel, uniq, group] = BtnEvent::Take();
  if (uniq == eButtonUniqueType::Menu_Back) return eChoice::Back;
  if (group == BTN_GP_LIST && sel >= 0) {
    // The exchange stores the new focus and compares the old one. With 5 focused, a click on 8
    // moves the focus to 8, and a second click on 8 chooses it.
    if (std::exchange(m_list_p, sel) == sel) return eChoice::Chosen;
    m_scroll->Follow(sel);
    SetDelta(btl);
  }
  m_scroll->KeyProc();
  return eChoice::None;
}

void Btl_Item::fields(Fields& f) {
  needed(f)("ui", m_item_ui);
}

eChoice Btl_Item::MainProc(BattleScene& btl, Chr_Aly&, Object* back_btn) {
  const eChoice choice = m_item_ui->MainProc(btl, back_btn);
  if (choice != eChoice::Chosen) return choice;
  const int id = m_item_ui->GetListP();
  // A refused item returns None, so the window stays open with its focus unchanged.
  if (!CanUse(btl, id)) return eChoice::None;
  btl.m_cmd_item_id = id;
  m_skl_id = btl.Matl_GetSklID(id);
  return choice;
}
