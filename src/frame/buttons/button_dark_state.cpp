/*
 * Tints from colours recorded once, so darkening and restoring can alternate without the colours
 * drifting.
 */
#include "frame/buttons/button_dark_state.h"

#include "engine/ui/controls.h"

// Buttons that are darkened before they were ever shown have to know their colours, too.
void ButtonDarkState::Collect() {
  if (std::exchange(m_collected, true)) return;
  for (Graphic* graphic : object().allBelow<Graphic>(!object().activeInTree()))
    m_tgt_graphics.push_back({graphic, graphic->color});
}

void ButtonDarkState::ChangeState(int state, bool skip_interactable) {
  // The state starts as Def, so a first call with Def changes nothing, not even `interactable`.
  if (state == m_state) return;
  m_state = state;
  Collect();
  if (Button* button = skip_interactable ? nullptr : object().below<Button>(true))
    button->interactable = e_btn_dark_state_ext::IsInteractable(state);
  // At 0.5 a channel of 0.8 becomes 0.4, while alpha is multiplied by 1.
  const float rate = state != eState::Dark ? 1 : SelfData ? SelfData->DarkRate : 0.5f;
  for (const Tinted& tinted : m_tgt_graphics)
    if (tinted.graphic) tinted.graphic->setColor(tinted.init * Color{rate, rate, rate, 1});
}

bool e_btn_dark_state_ext::IsInteractable(int e) {
  return e == ButtonDarkState::eState::Def;
}
