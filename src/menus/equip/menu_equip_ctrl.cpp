/*
 * Runs the screen on which one slot gets another item. Initialize takes the errand from the menu,
 * builds the list for its slot and chooses the first entry; from then on MainProc handles each
 * frame. A click on a new entry moves the choice and refreshes the preview, and a click on the
 * chosen entry starts the confirmation. That ends in SaveEqp for a free copy or, after a question,
 * in SwapEqp for one that is worn. Both finish through Return, which reports the change and goes
 * back to the menu that the errand names.
 */
#include "menus/equip/menu_equip_ctrl.h"

#include "battle_view/details/menu_skill_detail.h"
#include "battle_view/details/ui_equip_data.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_input.h"
#include "menus/equip/equ_sts_scroll.h"
#include "menus/items/item_scroll.h"
#include "menus/stats/chara_delta.h"

using namespace LocaleTextNames;

void MenuEquipCtrl::fields(Fields& f) {
  needed(f)("human", m_chr_delta)("varnek", m_vnk_delta)("rock", m_rock_delta);
  needed(f)("list", m_sts_scroll)("prev", m_prev_space)("next", m_next_space);
  needed(f)("prevSkills", m_prev_btn)("nextSkills", m_next_btn)("owned", m_item_space);
  needed(f)("ownedList", m_item_scroll)("skills", m_skl_detail);
}

// The choice has to be set before SetDelta, which shows m_list_p and compares with it.
void MenuEquipCtrl::Initialize() {
  m_errand = Menu()->GetErrand();
  m_sts_scroll->Register_Status(m_errand.slot);
  m_sts_scroll->Rebuild();
  m_list_p = m_sts_scroll->GetFirstIndex();
  m_list_grp_p = m_sts_scroll->GetFirstGroupIndex();
  InitDelta();
  SetDelta();
}

Chara_Delta& MenuEquipCtrl::Delta() const {
  const EquipSlot& slot = m_errand.slot;
  // The robot is a machine too, so he is asked for first; otherwise he would get the Varneks'
  // panel.
  return *(slot.IsRock() ? m_rock_delta : slot.is_machine ? m_vnk_delta : m_chr_delta);
}

void MenuEquipCtrl::InitDelta() {
  const EquipSlot& slot = m_errand.slot;
  Delta().SetEnable(true);
  Delta().Setup(slot.Chr(), slot.Varnek(), {slot.Type()});
  m_prev_space->Setup(slot.Type(), slot.Get(), false);
}

void MenuEquipCtrl::SetDelta() {
  const EquipSlot& slot = m_errand.slot;
  // The flag is false for a machine's sub weapon alone. The test for a machine is needed because a
  // human's slot 1 has the same number as SUB.
  const TextNode::sFocus focus{slot.Type(), !slot.is_machine || slot.slot != EquipSlot::SUB};
  m_next_space->Setup(slot.Type(), m_list_p, false);
  Delta().Setup_Sts(focus);
  // Without a chosen entry there is no row to try on, so the wearer's present numbers stand alone.
  if (m_list_p != IdScroll::EMPTY) Delta().Compare_Sts(slot.With(m_list_p), focus);
}

void MenuEquipCtrl::MainProc() {
  // An open skill window or message box takes the whole frame, so that its input does not also
  // reach the list below.
  if (m_skl_detail->MainProc() || MenuInput::BoxProc()) return;
  if (m_item_space->isActive()) return Item_Proc();
  if (GamePadController::PUSH_CROSS()) UIManager::RequestBtnClick(GetBackBtn());
  if (GamePadController::PUSH_L1_ONE()) UIManager::RequestBtnClick(m_prev_btn);
  if (GamePadController::PUSH_R1_ONE()) UIManager::RequestBtnClick(m_next_btn);

  const BtnEvent event = BtnEvent::Take();
  if (event.uniq == eButtonUniqueType::Menu_Item_Detail)
    return m_skl_detail->Setup(
        (event.group == BTN_GP_PREV ? m_prev_space : m_next_space)->GetItemID());
  if (event.IsBack()) return ChangeMenu(m_errand.prev_state);
  if (event.sel >= 0) {
    // Row and group must both match. The same row can be listed several times, worn by different
    // wearers or as a free copy, and the row alone would confuse them.
    if (event.sel == m_list_p && event.group == m_list_grp_p) return CheckCanEquip();
    m_list_p = event.sel;
    m_list_grp_p = event.group;
    m_sts_scroll->Follow(m_list_p, m_list_grp_p);
    SetDelta();
  }
  m_sts_scroll->KeyProc();
}

// --- all that is owned

void MenuEquipCtrl::Item_SetEnable(bool enable) {
  m_item_space->setActive(enable);
  // ShowItem writes into the same panel as the chosen entry, so closing the second list has to put
  // that entry back with SetDelta.
  if (!enable) return SetDelta();
  m_item_scroll->SetList(ItemScroll::ListOf(m_errand.slot.Type()));
  ShowItem(m_item_scroll->GetFirstIndex(), m_item_scroll->GetFirstGroupIndex());
}

void MenuEquipCtrl::Item_Proc() {
  MenuInput::CancelClicks(GetBackBtn());
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) return Item_SetEnable(false);
  if (event.sel >= 0) {
    m_item_scroll->Follow(event.sel, event.group);
    ShowItem(event.sel, event.group);
  }
  m_item_scroll->KeyProc();
}

void MenuEquipCtrl::ShowItem(int id, int group) {
  m_next_space->Setup(m_item_scroll->GetItemType(group), id, false);
}

// --- confirming

void MenuEquipCtrl::CheckCanEquip() {
  // The wearer's own BP is checked before anything else, for a free copy as well as for a swap.
  if (!m_errand.slot.LeavesBP(m_list_p)) return MenuInput::Tell(GetLocaleText(M_EQU_NO_BP_ID));
  const std::optional<EquipSlot> other = m_sts_scroll->GetEquiper(m_list_grp_p);
  other ? AskSwap(*other) : SaveEqp();
}

void MenuEquipCtrl::AskSwap(const EquipSlot& other) {
  // In a swap the other wearer receives what is in this slot now, or nothing if it is empty, so
  // his BP is tested with that row.
  if (!other.LeavesBP(m_errand.slot.Get()))
    return MenuInput::Tell(
        Format(M_EQU_NO_BP_EXCHANGE_ID, {{"【ヴァルネク名】", other.WearerName()}}));
  const std::string question = Format(
      M_EQU_CHECK_SWAP_ID, {{"【A】", other.WearerName()}, {"【B】", m_errand.slot.WearerName()}});
  // The answer comes in a later frame. The slot is therefore copied, as the reference points to a
  // local of CheckCanEquip, and the Ref is tested in case the screen is gone by then.
  const Action swap = [self = Ref(this), other] {
    if (self) self->SwapEqp(other);
  };
  MenuInput::Ask(question, UTIL_OK_ID, swap, UTIL_CANCEL_ID);
}

void MenuEquipCtrl::SaveEqp() {
  m_errand.slot.Set(m_list_p);
  Return();
}

void MenuEquipCtrl::SwapEqp(const EquipSlot& other) {
  m_errand.slot.SwapWith(other);
  Return();
}

void MenuEquipCtrl::Return() {
  // The callback may be empty. It runs after the slot was written, so it finds the new equipment
  // in the save data.
  if (m_errand.func_changed) m_errand.func_changed();
  ChangeMenu(m_errand.prev_state);
}
