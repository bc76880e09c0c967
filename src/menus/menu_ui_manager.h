#pragma once
#include "core/singleton_component.h"
#include "menus/menu_message_boxes.h"

// Holds a message box of the menu's own, apart from the one that all screens share.
class Menu_UIManager final : public SingletonComponent<Menu_UIManager> {
 public:
  void fields(Fields& f) override;
  void onDestroy() override;

  // With `select` it asks yes or no, otherwise it only tells.
  void SetMessage(bool select, const std::string& str, const Action& func_yes,
                  const Action& func_no);
  SysMesController& Box() const { return *m_sysmes_ctrl; }

 private:
  Ref<Menu_SysMesController> m_sysmes_ctrl;
};
