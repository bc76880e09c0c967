/*
 * Fades the menu button out when walking is reported and back in after a short rest.
 * MenuBtn_FadRegister only sets the wait or starts the fade-out; MenuBtn_Upd counts the wait down
 * and moves the fade, so it must run each frame.
 */
#include "field/widgets/map_menu_button.h"

#include "engine/scene/fields.h"

void MapMenuButton::fields(Fields& f) {
  f("group", m_menu_btn_root_cvs_gp)("button", m_menu_btn);
}

void MapMenuButton::MenuBtn_Initialize() {
  m_menu_btn_root_cvs_gp->opacity = 1;
  MenuBtn_SetInteractable(true);
  m_menu_btn_wait = -1;
  m_fade.Stop();
}

void MapMenuButton::MenuBtn_FadRegister(bool move_enable) {
  const float opacity = m_menu_btn_root_cvs_gp->opacity;
  if (move_enable) {
    m_menu_btn_wait = -1;
    // A fade-in that has only just begun has made it touchable already.
    if (m_fade.Kind() == eFad::In || (m_fade.Kind() == eFad::None && opacity > 0))
      MenuBtn_SetFad(false);
  } else if (m_menu_btn_wait < 0 && m_fade.Kind() != eFad::In && opacity < 1) {
    // A wait that already runs isn't set anew, so repeated calls while standing still don't put
    // the return off. One call with true cancels it.
    m_menu_btn_wait = MENU_BTN_WAIT_TIME;
  }
}

void MapMenuButton::MenuBtn_Upd() {
  if (m_menu_btn_wait > 0 && (m_menu_btn_wait -= Time::delta()) <= 0) {
    m_menu_btn_wait = -1;
    return MenuBtn_SetFad(true);
  }
  const eFad fad = m_fade.Kind();
  if (fad == eFad::None) return;
  m_menu_btn_root_cvs_gp->opacity = m_fade.Step();
  // Touches are taken until the fade-out is complete, whereas a fade-in allows them from its
  // start.
  if (fad == eFad::Out && m_fade.Kind() == eFad::None) MenuBtn_SetInteractable(false);
}

void MapMenuButton::MenuBtn_SetFad(bool fad_in) {
  if (fad_in) MenuBtn_SetInteractable(true);
  m_fade.Start(fad_in ? eFad::In : eFad::Out, m_menu_btn_root_cvs_gp->opacity);
}

void MapMenuButton::MenuBtn_SetInteractable(bool enable) {
  m_menu_btn_root_cvs_gp->interactable = m_menu_btn_root_cvs_gp->blocksTouches = enable;
}
