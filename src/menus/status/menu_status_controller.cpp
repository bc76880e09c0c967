/*
 * Runs the party's status screen, whose three pages each join numbers, worn things and a slot
 * cursor. ShowPage switches between them: it enables one page, fills both of its halves and puts
 * the cursor back. MainProc moves the keys between the member strip and the slots, then hands a
 * click to Common_Btn_Action, which picks the character, or to Slot_Proc, which opens the screen
 * for a slot. The equipment and passive screens receive an action that shows the current page
 * anew.
 */
#include "menus/status/menu_status_controller.h"

#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/game_pad_manager.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/member_strip.h"
#include "menus/common/menu_input.h"
#include "menus/menu_scene.h"
#include "menus/stats/chara_delta.h"
#include "menus/status/equip_delta.h"

using namespace LocaleTextNames;

void MenuStatusController::sPage::fields(Fields& f) {
  needed(f)("page", m_delta)("slots", m_eqp_delta)("focus", m_connector);
}

void MenuStatusController::fields(Fields& f) {
  needed(f)("members", m_nodes);
  f("human", m_pages[eProc::Human])("varnek", m_pages[eProc::Varnek])("rock", m_pages[eProc::Rock]);
}

void MenuStatusController::Initialize() {
  const std::vector<PartyWalk::sMember> members = PartyWalk::Fighters();
  // A remembered character whose order is -1 gives way to the first fighter. With no fighters the
  // old id stays.
  if (PartyWalk::Member(m_grp_p).order == -1 && !members.empty()) m_grp_p = members[0].chr_id;
  m_nodes->Setup(members, m_grp_p);
  ShowPage(PartyWalk::Member(m_grp_p).is_rock ? eProc::Rock : eProc::Human);
}

void MenuStatusController::ShowPage(int proc) {
  // Page() and Cursor() read m_proc, so it has to change before anything below.
  m_proc = proc;
  for (sPage& page : m_pages) page.m_delta->SetEnable(&page == &Page());
  const int vnk_id = proc == eProc::Varnek ? PartyWalk::Member(m_grp_p).vnk_id : -1;
  Page().m_delta->Setup(m_grp_p, vnk_id);
  Page().m_eqp_delta->Setup(proc == eProc::Human    ? m_grp_p
                            : proc == eProc::Varnek ? vnk_id
                                                    : ConstantName::VNK_ROCK_ID);
  // The robot has no passive slot.
  if (proc == eProc::Rock) Cursor() = std::min<int>(Cursor(), EquipSlot::PASSIVE - 1);
  Page().m_connector->Initialize(Cursor());
  SetFocus(m_sel_eqp);
}

void MenuStatusController::SetFocus(bool on_slots) {
  m_sel_eqp = on_slots;
  // With the keys in use, the cursor is visible only while they are on the slots. Without them it
  // stays visible, since it marks the slot that a tap would open.
  Page().m_connector->m_cursor.SetCursorAlpha(on_slots || !GamePadManager::m_hardkey_enable ? 1
                                                                                            : 0);
}

void MenuStatusController::MainProc() {
  // A press that moves the focus ends the call here, so cancel on the slots leads back to the
  // members and does nothing else.
  if (MenuInput::BoxProc() || FocusKeys()) return;
  MenuInput::CancelClicks(GetBackBtn());
  m_sel_eqp ? Page().m_connector->KeyProc() : m_nodes->KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (!Common_Btn_Action(event) && event.sel >= 0) Slot_Proc(event.sel);
}

// Confirm leads from the members to the slots, and cancel back. True when one of them did.
bool MenuStatusController::FocusKeys() {
  if (!(m_sel_eqp ? GamePadController::PUSH_CROSS_ONE() : GamePadController::PUSH_CIRCLE_ONE()))
    return false;
  MenuInput::PlaySE(m_sel_eqp ? ConstantName::SE_CANCEL : ConstantName::SE_CURSOR_CONFIRM);
  SetFocus(!m_sel_eqp);
  return true;
}

bool MenuStatusController::Common_Btn_Action(const BtnEvent& event) {
  if (event.IsBack()) {
    BackToTop();
    return true;
  }
  // A member's button carries his id in its group: CHR_LIST_GRP + 3 stands for character 3. Lower
  // groups are left to Slot_Proc.
  if (event.sel < 0 || event.group < MemberStrip::CHR_LIST_GRP) return false;
  m_grp_p = event.group - MemberStrip::CHR_LIST_GRP;
  m_sel_eqp = false;
  // The robot is tested first, so his own page opens whichever of his buttons was pressed.
  ShowPage(PartyWalk::Member(m_grp_p).is_rock     ? eProc::Rock
           : event.sel == MemberStrip::SEL_VARNEK ? eProc::Varnek
                                                  : eProc::Human);
  return true;
}

void MenuStatusController::Slot_Proc(int sel) {
  // Without a mark, nobody could know which slot opens at one tap.
  const bool marked = m_sel_eqp || !GamePadManager::m_hardkey_enable;
  // This comes after `marked` is read, because it sets m_sel_eqp and would make a first tap count
  // as marked.
  if (GamePadManager::m_hardkey_enable) SetFocus(true);
  // The cursor moves even when the method returns here. With the cursor on 2, a tap on 4 only
  // moves it, and the next tap on 4 opens the slot.
  if (std::exchange(Cursor(), sel) != sel || !marked) return;
  const EquipSlot slot = Page().m_eqp_delta->GetSlot(sel);
  // The action runs later, so it checks that the screen still exists and reads m_proc at that
  // moment.
  const Action refresh = [self = Ref(this)] {
    if (self) self->ShowPage(self->m_proc);
  };
  if (!Page().m_eqp_delta->IsOpen(sel)) return Set_CheckSpace(EQU_SLOT_LOCK_ID);
  if (slot.IsRock() && sel == EquipSlot::CPU) return Set_CheckSpace(EQU_ROCK_CPU_NG_ID);
  if (sel != EquipSlot::PASSIVE) return Menu()->Eqp_Setup(MenuScene::eMenu::Status, slot, refresh);
  Menu()->Psv_Setup(slot.wearer, refresh);
  ChangeMenu(MenuScene::eMenu::Psv);
}

// Unlike the other notices of the menu, a touch beside it closes it.
void MenuStatusController::Set_CheckSpace(int msg_id) {
  UIManager::Instance()->SysMes_Register(
      {.text = GetLocaleText(msg_id), .text_yes = UTIL_OK_ID, .use_back_btn = true});
}
