/*
 * Loads special ammunition shot by shot and hands the finished magazine to the ally. A click on
 * the focused material adds an entry to m_loaded, and a click on the focused entry takes it out;
 * after either, Refresh rebuilds both lists, the count and the confirm button from m_loaded. The
 * ally's own magazine is cleared when the window is filled and set only on confirmation, when its
 * first shot gives the skill.
 */
#include "battle_view/commands/lists/btl_special.h"

#include "battle/battle_scene.h"
#include "core/language.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/game_pad_manager.h"
#include "frame/lists/parent_btn_scroll.h"
#include "frame/windows/optional_ui.h"
#include "frame/windows/ui_manager.h"

using Pad = GamePadController;

// --- the magazine

bool LoadedShots::CanLoad(const BattleScene& btl, const Chr_Aly& aly, int matl) const {
  // Two limits apply: the room in the magazine and the stock of this material. MatlOf strips the
  // thousands, so entries 5 and 1005 both count as material 5; with two in stock, a third is
  // refused. The stock itself is not reduced by loading here.
  return aly.CanUseSpecial() && Count() < aly.Get_MagazineCanUseCnt() &&
         std::ranges::count(m_entries, matl, MatlOf) < btl.Matl_GetCnt(matl);
}

void LoadedShots::Unload(int entry) {
  // An entry that is not in the magazine changes nothing.
  if (auto found = std::ranges::find(m_entries, entry); found != m_entries.end())
    m_entries.erase(found);
}

// --- the lists

void SpecialNode::fields(Fields& f) {
  ChoiceRow::fields(f);
  f("flavor", m_flavor);
}

void SpecialNode::SetUp(int id, int cnt, bool can_use) {
  using namespace LocaleTextNames;
  // Unlike in the item and skill lists, an empty row gets no exception here and is drawn as
  // unusable.
  Show(ItemUIDataView::eItemType::Matl, id, can_use,
       Format(ITEM_COUNT_ID, {{"【個数】", std::to_string(cnt)}}));
  if (!m_flavor) return;
  m_flavor->setText(id == -1 ? "" : LoadDataManager::Instance()->Matl_GetText(id));
  m_flavor->setSize(Language::current() == eLocaleLanguage::JP ? 28 : 26);
  m_flavor->setColor(TextColor(can_use));
}

void SpecialScroll::SetList(BattleScene& btl, Chr_Aly& aly, const LoadedShots& loaded) {
  Register();
  m_rows.clear();
  for (const auto& matl : btl.m_matl_special) {
    if (matl.cnt <= 0) continue;
    AddIndexes(matl.id);
    // Usability depends on what is loaded already, so these flags go stale with each shot, and the
    // list has to be set again after a change.
    m_rows.push_back(
        {matl.cnt, loaded.CanLoad(btl, aly, matl.id) &&
                       BattleScene::Skl_IsCanUse(btl, aly, matl.skl_id, -1, false) >= 0});
  }
  Rebuild();
}

void SpecialScroll::SetNodeUnique(int index, Object& node) {
  // An index past the last material gets a count of 0 and counts as unusable instead of reading
  // beyond m_rows.
  const sRow values = index < std::ssize(m_rows) ? m_rows[index] : sRow{};
  if (auto* row = Bind<SpecialNode>(index, node))
    row->SetUp(GetID(index), values.cnt, values.can_use);
}

void SpecialNode_Use::SetUp(int entry) {
  // Entry 2007 shows material 7, and a negative entry becomes -1, which is an empty row.
  Show(ItemUIDataView::eItemType::Matl, LoadedShots::MatlOf(entry), true);
}

void SpecialScrooll_Use::SetList(const LoadedShots& loaded) {
  Register();
  // The whole entry serves as the row's id, so material 7 loaded first and again second gives rows
  // 7 and 1007, which can be focused separately.
  for (int entry : loaded.Entries()) AddIndexes(entry);
  Rebuild();
}

void SpecialScrooll_Use::SetNodeUnique(int index, Object& node) {
  if (auto* row = Bind<SpecialNode_Use>(index, node)) row->SetUp(GetID(index));
}

// --- loading

void SpecialUIController::fields(Fields& f) {
  needed(f)("scroll", m_scroll)("magazine", m_scroll_use)("count", m_magazine_text);
  needed(f)("confirmBack", m_confirm_back)("confirm", m_confirm_btn);
  f("ready", m_ready);
}

void SpecialUIController::SetList(BattleScene& btl, Chr_Aly& aly) {
  m_loaded = {};
  // Dropping the focus makes Refresh take the first material of the new list.
  m_list_p = -1;
  Refresh(btl, aly);
}

void SpecialUIController::Refresh(BattleScene& btl, Chr_Aly& aly) {
  m_scroll->SetList(btl, aly, m_loaded);
  // A focus that is already set survives the rebuild, so the player can go on loading the same
  // material.
  if (m_list_p == -1) m_list_p = m_scroll->GetFirstIndex();
  m_scroll->MoveTo(m_scroll->GetIndexP(m_list_p));
  m_scroll_use->SetList(m_loaded);
  // The magazine does not keep its focus: after a change it returns to the first entry.
  m_list_use_p = m_scroll_use->GetFirstIndex();

  const bool any = m_loaded.Count() > 0;
  // An empty magazine leaves the keys nothing to work on, so they go back to the ammunition.
  if (!any) m_hk_sel_main = true;
  m_confirm_back->setEnabled(any);
  m_confirm_btn->interactable = any;
  OptionalUI::Show(m_ready, !any);
  m_magazine_text->setText(fmt::format("{} / {}", m_loaded.Count(), aly.Get_MagazineCanUseCnt()));
  ShowCursors();
}

// With keys, only the list that they work on has a cursor.
void SpecialUIController::ShowCursors() {
  const bool keys = GamePadManager::m_hardkey_enable;
  m_scroll->GetCursor()->SetAlpha(!keys || m_hk_sel_main);
  // Without keys the magazine's cursor depends only on whether something is loaded, and the
  // ammunition's cursor stays on.
  m_scroll_use->GetCursor()->SetAlpha(keys ? !m_hk_sel_main : m_loaded.Count() > 0);
}

eChoice SpecialUIController::MainProc(BattleScene& btl, Chr_Aly& aly, Object* back_btn) {
  // With keys, cross first takes out the last shot. Returning here keeps the same press from also
  // clicking back in KeyProc, so cross leaves the window only once the magazine is empty.
  if (Pad::PUSH_CROSS_ONE() && GamePadManager::m_hardkey_enable && m_loaded.Count() > 0) {
    m_loaded.Unload(m_loaded.Entries().back());
    Refresh(btl, aly);
    AudioManager::Instance()->SE_Play(ConstantName::SE_CANCEL);
    return eChoice::None;
  }
  KeyProc(back_btn);

  const auto [sel, uniq, group] = BtnEvent::Take();
  if (uniq == eButtonUniqueType::Menu_Back) return eChoice::Back;
  // A yes is ignored while nothing is loaded, so Btl_Special can rely on a first shot.
  if (uniq == eButtonUniqueType::Menu_Common_Yes && m_loaded.Count() > 0) return eChoice::Chosen;
  if (sel >= 0 && group == BTN_GP_LIST) PickMatl(btl, aly, sel);
  if (sel >= 0 && group == BTN_GP_LIST_USE) PickEntry(btl, aly, sel);
  return eChoice::None;
}

void SpecialUIController::KeyProc(Object* back_btn) {
  if (Pad::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(back_btn);
  // Either shoulder button switches to the other list, as there are only two.
  if (Pad::PUSH_L1_ONE() || Pad::PUSH_R1_ONE()) {
    m_hk_sel_main = !m_hk_sel_main;
    ShowCursors();
    AudioManager::Instance()->SE_Play(ConstantName::SE_CURSOR_CONFIRM);
  }
  if (Pad::PUSH_SQUARE_ONE()) UIManager::RequestBtnClick(&m_confirm_btn->object());
  if (m_hk_sel_main) return m_scroll->KeyProc();
  m_scroll_use->KeyProc();
}

void SpecialUIController::PickMatl(BattleScene& btl, Chr_Aly& aly, int id) {
  m_hk_sel_main = true;
  ShowCursors();
  m_scroll->Follow(id);
  // The first click on a material only focuses it, and a further click loads one shot. A full
  // magazine or a used-up stock leaves everything as it is.
  if (std::exchange(m_list_p, id) != id || !m_loaded.CanLoad(btl, aly, id)) return;
  m_loaded.Load(id);
  Refresh(btl, aly);
}

void SpecialUIController::PickEntry(BattleScene& btl, Chr_Aly& aly, int entry) {
  m_hk_sel_main = false;
  ShowCursors();
  // Here too the first click moves the focus, and only a click on the focused entry unloads it.
  if (std::exchange(m_list_use_p, entry) != entry) return m_scroll_use->Follow(entry);
  m_loaded.Unload(entry);
  Refresh(btl, aly);
}

// --- the window

void Btl_Special::fields(Fields& f) {
  needed(f)("ui", m_special_ui);
}

void Btl_Special::SetList(BattleScene& btl, Chr_Aly& aly) {
  aly.Magazine_Clear(false);
  m_special_ui->SetList(btl, aly);
}

eChoice Btl_Special::MainProc(BattleScene& btl, Chr_Aly& aly, Object* back_btn) {
  const eChoice choice = m_special_ui->MainProc(btl, aly, back_btn);
  if (choice != eChoice::Chosen) return choice;
  aly.Set_Magazine(m_special_ui->GetLoaded().Entries());
  // The magazine must be set before its first shot is read. MatlOf removes the loading number to
  // get the material, and GetRange later works from the skill stored here.
  m_skl_id = btl.Matl_GetSklID(LoadedShots::MatlOf(aly.Get_Magazine(0)));
  return choice;
}
