/*
 * Registers a question with a yes and a no, each tied to its own action, and resets the box's
 * button function when the manager is destroyed.
 */
#include "menus/remodel/kaizou_ui_manager.h"

#include "data/locale_text_names.h"

void Kaizou_UIManager::onDestroy() {
  if (m_sysmes_ctrl) m_sysmes_ctrl->ResetBtnFunction();
}

void Kaizou_UIManager::KaizouSetMessage(const std::string& text, const Action& func_yes,
                                        const Action& func_no) {
  using namespace LocaleTextNames;
  m_sysmes_ctrl->Register(text, SysMesController::eSceneType::Other, 2, GetLocaleText(UTIL_YES_ID),
                          func_yes, GetLocaleText(UTIL_NO_ID), func_no);
}
