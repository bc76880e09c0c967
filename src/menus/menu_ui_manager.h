#pragma once
#include "frame/locale/locale_ui.h"
#include "menus/box_manager.h"

// Holds a message box of the menu's own, apart from the one that all screens share.
class Menu_UIManager final : public BoxManager<Menu_UIManager, Menu_SysMesController> {
 public:
  void SetMessage(bool select, const std::string& text, const Action& func_yes,
                  const Action& func_no) {
    Register(select, text, func_yes, func_no, true);
  }
  // The current language for all below it.
  void UtilUI_LocaleSetup() { LocaleUIInterface::UpdateAll(object(), Language::current()); }
};
