/*
 * Puts up a message box with one or two answers through the menu's own box controller.
 */
#include "menus/menu_ui_manager.h"

#include "data/locale_text_names.h"
#include "engine/scene/fields.h"

void Menu_UIManager::fields(Fields& f) {
  f("box", m_sysmes_ctrl);
}

void Menu_UIManager::onDestroy() {
  if (m_sysmes_ctrl) m_sysmes_ctrl->ResetBtnFunction();
}

void Menu_UIManager::SetMessage(bool select, const std::string& str, const Action& func_yes,
                                const Action& func_no) {
  using namespace LocaleTextNames;
  // Without select the first answer reads OK and still runs func_yes, while func_no is replaced by
  // an empty Action.
  Box().Register(str, SysMesController::eSceneType::Other, select ? 2 : 1,
                 GetLocaleText(select ? UTIL_YES_ID : UTIL_OK_ID), func_yes,
                 GetLocaleText(UTIL_NO_ID), select ? func_no : Action{}, {}, false, true);
}
