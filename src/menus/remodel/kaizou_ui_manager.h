#pragma once
#include "core/singleton_component.h"
#include "menus/menu_message_boxes.h"

// Asks the questions of the remodelling screen, in a box that lists what will change.
class Kaizou_UIManager final : public SingletonComponent<Kaizou_UIManager> {
 public:
  void fields(Fields& f) override { f("box", m_sysmes_ctrl); }
  void onDestroy() override;

  // The rows of the next question.
  void InitKaizouKoumoku() { m_sysmes_ctrl->InitKaizouKoumoku(); }
  void SetKaizouKoumoku(int i, bool act, const std::string& text, int num, int max) {
    m_sysmes_ctrl->SetKaizouKoumoku(i, act, text, num, max);
  }
  void KaizouSetMessage(const std::string& text, const Action& func_yes, const Action& func_no);

  bool SysMes_IsEnabled() const { return m_sysmes_ctrl->IsEnable(); }
  bool SysMes_InputProcess() { return m_sysmes_ctrl->InputProcess(); }  // true as it closes

 private:
  Ref<Kaizou_SysMesController> m_sysmes_ctrl;
};
