/*
 * Runs the item screen: the tab picks the inventory list, the list's cursor picks an entry, and
 * the entry fills the detail panel. MainProc offers each frame first to the windows that may lie
 * on top, and reads tabs and rows only when none of them claims it. The chosen entry is held as an
 * id together with a group code, because the id alone tells neither its kind nor its wearer. Using
 * a material leads to the status window or to the target picker, and on closing both end in
 * ListRevert, which rebuilds the list from the changed stock.
 */
#include "menus/items/menu_item_ctrl.h"

#include "battle_view/details/menu_skill_detail.h"
#include "data/battle_rules.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "field/widgets/rock_status_controller.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_input.h"
#include "menus/common/tab_stepper.h"
#include "menus/items/cure_targets.h"
#include "menus/items/item_scroll.h"
#include "menus/stats/item_deltas.h"
#include "progress/save_data_manager.h"

using eTab = ItemScroll::eList;
using eUniq = eButtonUniqueType;

namespace {
constexpr int MATL = PlayerState::eItem_Type::Matl;
}

void MenuItemCtrl::fields(Fields& f) {
  needed(f)("list", m_scroll)("tabs", m_tabs)("panel", m_panel_delta)("use", m_btn_matl);
  needed(f)("detail", m_btn_idea)("targets", m_cure_space)("skills", m_skl_detail);
  needed(f)("rock", m_rock_sts_ctrl);
}

void MenuItemCtrl::Initialize() {
  m_tabs->Initialize(eTab::Item);
  SetList();
}

void MenuItemCtrl::SetList() {
  m_scroll->SetList(m_tabs->Now());
  SetItemType(m_scroll->GetFirstIndex(), m_scroll->GetFirstGroupIndex());
}

void MenuItemCtrl::SetItemType(int list_p, int list_grp) {
  m_list_p = list_p;
  m_list_grp_p = list_grp;
  SetDelta();
}

void MenuItemCtrl::SetDelta() {
  m_panel_delta->Setup(m_scroll->GetItemType(m_list_grp_p), m_list_p, false, true);
}

// After a use: the cursor stays on its material, or goes to the one before when none is left.
void MenuItemCtrl::ListRevert() {
  // The neighbour is looked up before SetList rebuilds the rows, since a used-up material may have
  // no row afterwards.
  const int row = IsUsedUp() ? m_scroll->GetPrevIndex(m_list_p) : m_list_p;
  SetList();
  const int p = m_scroll->GetIndexP(row);
  // SetList has already chosen the first entry, so a position of 0 or below needs no move.
  if (p <= 0) return;
  m_scroll->MoveTo(p);
  SetItemType(row, m_scroll->GetGroup(p));
}

bool MenuItemCtrl::IsUsedUp() const {
  return !SaveDataManager::Instance()->Item_IsHave(MATL, m_list_p);
}

void MenuItemCtrl::MainProc() {
  // The order matters: the first window that claims the frame ends it, so those after it and the
  // list do not act on the same input.
  if (Rock_Proc() || m_skl_detail->MainProc() || Cure_Proc() || MenuInput::BoxProc()) return;
  KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) return BackToTop();
  // Buttons report a moment after their press: the cursor may have moved on since.
  if (event.uniq == eUniq::Menu_Item_Detail && m_btn_idea->activeInTree())
    return m_skl_detail->Setup(m_list_p);
  if (event.uniq == eUniq::Menu_Item_Cure && m_btn_matl->activeInTree()) return Use();
  if (m_tabs->Proc(event.uniq)) return SetList();
  // Rows carry group codes from 10 up; a lower one comes from another button and must not move the
  // cursor.
  if (event.sel >= 0 && event.group >= ItemScroll::BTN_GP_LIST) {
    // A machine may wear two of a kind; the keys tell those rows apart by themselves.
    if (event.sel != m_list_p || event.group != m_list_grp_p)
      m_scroll->Follow(event.sel, event.group);
    SetItemType(event.sel, event.group);
  }
  m_scroll->KeyProc();
}

void MenuItemCtrl::KeyProc() {
  m_tabs->KeyProc();
  MenuInput::CancelClicks(GetBackBtn());
  if (GamePadController::PUSH_CIRCLE_ONE())
    UIManager::RequestBtnClick(m_tabs->Now() == eTab::Idea ? m_btn_idea : m_btn_matl);
}

void MenuItemCtrl::Use() {
  using namespace LocaleTextNames;
  const LoadDataManager& data = *LoadDataManager::Instance();
  if (Matl_Delta::IsRebuilder(m_list_p)) {
    constexpr int ROCK = ConstantName::CHR_ROCK_ID;
    return m_rock_sts_ctrl->Initialize(
        data.Chr_GetInitLv(ROCK), SaveDataManager::Instance()->Chr_GetLv(ROCK), true, true, true);
  }
  const int skill = data.Matl_GetSklID(m_list_p);
  // The message needs both: Open has refused, and the skill's range is a Varnek one. With another
  // range a refusal passes silently.
  if (!m_cure_space->Open(skill) && eSkl_Range_Ext::IsRangeVarnek(data.Skl_GetRange(skill)))
    MenuInput::Tell(GetLocaleText(M_ITEM_USE_NO_TGT_ID));
}

// That window spends the material itself.
bool MenuItemCtrl::Rock_Proc() {
  if (!m_rock_sts_ctrl->MainProc())
    return m_rock_sts_ctrl->IsEnabled() || m_rock_sts_ctrl->GetReturnValue();
  m_rock_sts_ctrl->Release();
  ListRevert();
  return true;
}

bool MenuItemCtrl::Cure_Proc() {
  if (!m_cure_space->IsOpen()) return false;
  m_cure_space->KeyProc();
  MenuInput::CancelClicks(GetBackBtn());
  const BtnEvent event = BtnEvent::Take();
  // Choose runs only for a real target row, and one material is spent only when it returns true,
  // so a refused target costs nothing.
  if (event.group == CureTargets::BTN_GP_SEL && event.sel >= 0 && m_cure_space->Choose(event.sel)) {
    MenuInput::PlaySE(ConstantName::SE_CURE);
    SaveDataManager::Instance()->Item_Add(MATL, m_list_p, -1);
    SetDelta();
  }
  // The picker stays open for further uses. With 2 left, the first cure leaves 1 and keeps it
  // open; the second leaves none, closes it and lets ListRevert go to the entry before.
  if (event.IsBack() || IsUsedUp()) {
    m_cure_space->Close();
    ListRevert();
  }
  return true;
}
