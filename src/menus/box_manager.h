#pragma once
#include "core/singleton_component.h"
#include "data/locale_text_names.h"
#include "menus/menu_message_boxes.h"

// An interface manager beside the shared one, with a message box of its own.
template <class Manager, class MessageBox>
class BoxManager : public SingletonComponent<Manager> {
 public:
  void fields(Fields& f) override { f("box", m_sysmes_ctrl); }
  void onDestroy() override {
    if (m_sysmes_ctrl) m_sysmes_ctrl->ResetBtnFunction();
  }

  MessageBox& Box() const { return *m_sysmes_ctrl; }
  bool SysMes_IsEnabled() const { return Box().IsEnable(); }
  bool SysMes_InputProcess() { return Box().InputProcess(); }  // true as it closes

 protected:
  // With `select` it asks yes or no, otherwise it only tells.
  void Register(bool select, const std::string& text, const Action& func_yes, const Action& func_no,
                bool use_back_filter) {
    using namespace LocaleTextNames;
    Box().Register({.text = text,
                    .type = SysMesController::eSceneType::Other,
                    .text_yes = select ? UTIL_YES_ID : UTIL_OK_ID,
                    .func_yes = func_yes,
                    .text_no = select ? UTIL_NO_ID : -1,
                    .func_no = select ? func_no : Action{},
                    .use_back_filter = use_back_filter});
  }

 private:
  Ref<MessageBox> m_sysmes_ctrl;
};
