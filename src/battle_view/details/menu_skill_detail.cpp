/*
 * Setup fills and shows the window, MainProc closes it again, and m_enable, which the two share,
 * decides who gets the input.
 */
#include "battle_view/details/menu_skill_detail.h"

#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

void MenuSkillDetail::fields(Fields& f) {
  f("back", m_back_btn)("skills", m_delta)("layout", m_layout);
}

void MenuSkillDetail::Setup(int idea_id) {
  m_enable = true;
  object().setActive(true);
  // The smaller count wins, so neither a layout with few panels nor an idea with few slots is
  // overrun.
  const int slots = std::min<int>(m_delta.size(), Chr_Aly::Idea::SKL_LEN);
  for (int slot = 0; slot < slots; ++slot) m_delta[slot]->Setup(idea_id, slot);
  if (m_layout) m_layout->RunLayout();
}

bool MenuSkillDetail::MainProc() {
  if (!m_enable) return false;
  // The key only requests a click on the button, so key and finger both close the window through
  // the test below.
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(m_back_btn);
  if (UIManager::Instance()->GetBtnEvt(eButtonActionType::Unique) == eButtonUniqueType::Menu_Back) {
    m_enable = false;
    object().setActive(false);
  }
  // Still true in the frame that closes the window, so the press that closed it counts as used.
  return true;
}
