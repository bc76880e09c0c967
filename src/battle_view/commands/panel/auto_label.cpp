/*
 * Shows a text banner that fades in, stays and fades out, as a small state machine.
 * AutoLabel_SetEnable starts or prolongs it, and AutoLabel_Proc moves it on by the frame time
 * until it hides itself.
 */
#include "battle_view/commands/panel/auto_label.h"

#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"

void AutoLabel::fields(Fields& f) {
  needed(f)("group", m_group)("text", m_auto_label_text);
}

void AutoLabel::Enter(ePhase phase) {
  m_auto_label_proc = phase;
  m_auto_label_timer = 0;
}

void AutoLabel::AutoLabel_SetEnable(bool enable, const std::string& text) {
  object().setActive(enable);
  if (!enable) return Enter(AUTO_LABEL_OFF);
  if (m_auto_label_proc == AUTO_LABEL_OFF) {
    m_group->opacity = 0;
    Enter(AUTO_LABEL_FAD_IN);
  } else if (m_auto_label_proc == AUTO_LABEL_ON) {
    // Entering the same phase again sets the timer to zero, so the two seconds count from the last
    // call.
    Enter(AUTO_LABEL_ON);
  } else {
    m_auto_label_proc = AUTO_LABEL_FAD_IN;  // from the opacity that it has
  }
  m_auto_label_text->setText(text);
  Util_Extension::SetSizeDeltaW(object(), m_auto_label_text->preferredWidth() + AUTO_LABEL_ADD_W);
}

void AutoLabel::AutoLabel_Proc() {
  if (m_auto_label_proc == AUTO_LABEL_OFF) return;
  m_auto_label_timer += Time::delta();
  const float faded = Util::Map_Clamp(m_auto_label_timer, 0, AUTO_LABEL_FAD_TIME, 0, 1);
  if (m_auto_label_proc == AUTO_LABEL_FAD_IN) {
    // If a fade-out is interrupted at 0.026 s, the opacity is 0.8 but faded only 0.2. The maximum
    // holds 0.8 until faded has passed it, so the banner doesn't dip.
    m_group->opacity = std::max(m_group->opacity, faded);
    if (faded >= 1) Enter(AUTO_LABEL_ON);
  } else if (m_auto_label_proc == AUTO_LABEL_ON) {
    if (m_auto_label_timer >= AUTO_LABEL_ON_TIME) Enter(AUTO_LABEL_FAD_OUT);
  } else {
    m_group->opacity = 1 - faded;
    if (faded >= 1) AutoLabel_SetEnable(false);
  }
}
