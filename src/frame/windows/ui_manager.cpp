/*
 * Stands between the buttons and the windows that wait for them. BtnEvtRegister gives a button an
 * event that writes its click into the shared m_btns, and a window picks it up when it next polls,
 * through GetBtnEvt for one kind or BtnEvent::Take for a whole event. m_btns has room for one
 * click of a kind, so a later click replaces an unread one. Simulated presses and the input switch
 * go on to Pointer.
 */
#include "frame/windows/ui_manager.h"

#include "core/language.h"
#include "engine/scene/fields.h"
#include "frame/buttons/btn_default.h"
#include "frame/locale/locale_ui.h"
#include "frame/windows/input_field_manager.h"
#include "frame/windows/list_controller.h"
#include "frame/windows/select_controller.h"
#include "frame/windows/sys_mes_controller.h"

void UIManager::fields(Fields& f) {
  f("select", m_sel_ctrl)("sysMes", m_sysmes_ctrl);
  f("inputField", m_input_field_ctrl)("list", m_list_ctrl);
}

void UIManager::onCreate() {
  CheckInstance();
}

void UIManager::onStart() {
  Initialize();
}

void UIManager::Initialize() {
  ResetBtnData();
  // A window that isn't set is passed over, so a scene can do without it.
  if (m_sel_ctrl) m_sel_ctrl->Initialize();
  if (m_list_ctrl) m_list_ctrl->Initalize();
  if (m_sysmes_ctrl) m_sysmes_ctrl->Initialize();
  if (m_input_field_ctrl) m_input_field_ctrl->Initialize();
  Telop_Initialize();
  object().setScale(1);
}

void UIManager::onDestroy() {
  // No fade may go on and no action stay stored once the manager goes.
  if (m_sysmes_ctrl) {
    m_sysmes_ctrl->stopRoutines();
    m_sysmes_ctrl->ResetBtnFunction();
  }
  Telop_KillRoutine();
}

// --- what was clicked

void UIManager::BtnEvtRegister(Btn_Default& btn) {
  const Ref<UIManager> self = this;
  // Codes and indices are read at the click: windows change them when they show something else.
  auto action = [&](void (*write)(sBtnTemp&, const Btn_Default&)) {
    // The event can outlive the manager or the button, so it holds a Ref to each and checks both
    // at the click.
    btn.SelfEvent = [self, write, button = Ref<Btn_Default>(&btn)] {
      if (!self || !button) return;
      self->m_btns.m_group = button->GroupIndex;
      write(self->m_btns, *button);
    };
  };
  switch (btn.ActionType) {
    case eButtonActionType::Yes:
    case eButtonActionType::No:
      return action([](sBtnTemp& btns, const Btn_Default& button) {
        btns.m_is_yes_no = true;
        btns.m_ret_yes_no = button.ActionType == eButtonActionType::Yes;
      });
    case eButtonActionType::Select:
    case eButtonActionType::List:
      // The index must be 0 or more at registration already, although the value that counts is
      // read at the click.
      if (btn.SelectIndex < 0) break;
      return action([](sBtnTemp& btns, const Btn_Default& button) {
        btns.m_is_select = true;
        btns.m_ret_select = button.SelectIndex;
      });
    case eButtonActionType::Unique:
      if (btn.UniqueType == eButtonUniqueType::None) break;
      return action([](sBtnTemp& btns, const Btn_Default& button) {
        btns.m_is_uniq = true;
        btns.m_ret_uniq = button.UniqueType;
      });
  }
  // Other action types, a choice without an index and a Unique button without a code end up here:
  // they become Default and get no event.
  btn.ActionType = eButtonActionType::Default;
}

int UIManager::GetBtnEvt(int act, bool skip_clear) {
  const sBtnTemp btns = m_btns;
  switch (act) {
    case eButtonActionType::Yes:
    case eButtonActionType::No:
      // Yes and No share one flag, so asking for either uses up both. To ask for Yes and then No,
      // pass skip_clear the first time, or a stored No is lost.
      if (!skip_clear) m_btns.m_is_yes_no = false;
      return btns.m_is_yes_no && btns.m_ret_yes_no == (act == eButtonActionType::Yes) ? 1 : -1;
    case eButtonActionType::Select:
    case eButtonActionType::List:
      if (!skip_clear) m_btns.m_is_select = false, m_btns.m_ret_select = -1;
      return btns.m_is_select ? btns.m_ret_select : -1;
    case eButtonActionType::Unique:
      if (!skip_clear) m_btns.m_is_uniq = false;
      return btns.m_is_uniq ? btns.m_ret_uniq : -1;
  }
  return -1;
}

BtnEvent UIManager::GetAllBtnEvt() {
  // A kind that wasn't clicked reads as -1 or None, whatever old value is still stored beside its
  // flag.
  const BtnEvent event{m_btns.m_is_select ? m_btns.m_ret_select : -1,
                       m_btns.m_is_uniq ? m_btns.m_ret_uniq : eButtonUniqueType::None,
                       m_btns.m_group};
  ResetBtnData();
  return event;
}

BtnEvent BtnEvent::Take() {
  // Needs a living UIManager, as do the windows that call it.
  return UIManager::Instance()->GetAllBtnEvt();
}

// --- input

void UIManager::SetEventSystemEnable(bool enable) {
  Pointer::setEnabled(enable);
  // Runs when input is switched on as well as off, so a click from before the switch isn't
  // answered after it.
  ResetBtnData();
}

bool UIManager::GetEventSystemEnable() const {
  return Pointer::enabled();
}

void UIManager::RequestBtnClick(Object* tgt) {
  if (tgt) Pointer::sendClick(*tgt);
}

void UIManager::RequestBtnDown(Object* tgt) {
  if (tgt) Pointer::sendDown(*tgt);
}

void UIManager::RequestBtnUp(Object* tgt) {
  if (tgt) Pointer::sendUp(*tgt);
}

bool UIManager::CheckSelectedObject() {
  return Pointer::selected();
}

void UIManager::ClearSelectedObject() {
  Pointer::select(nullptr);
}

void UIManager::UtilUI_LocaleSetup() {
  // Texts with a negative number keep what they show.
  for (Text* text : object().allBelow<Text>(true))
    if (text->number() >= 0) text->setNumber(text->number());
  LocaleUIInterface::UpdateAll(object(), Language::current());
}
