/*
 * Runs the option bar: fading, dimming and sliding its buttons, and switching automatic battle.
 * Calls on the bar are handed to each button, which works out from its opacity or dark state
 * whether it reacts. A slide runs as a routine over several frames and is replaced when a new one
 * starts.
 */
#include "battle_view/commands/panel/btl_option.h"

#include "core/util_extension.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"

void UI_BtlOpt::fields(Fields& f) {
  needed(f)("button", m_btn)("image", m_img)("group", m_group)("dark", m_dark);
}

// By its group, since dimming puts back the colours that it first saw.
void UI_BtlOpt::SetAlpha(float alpha) {
  m_group->opacity = alpha;
  SetInteractable(alpha > 0.01f);
}

void UI_BtlOpt::SetDarkState(int state) {
  m_dark->ChangeState(state, true);
  // The opacity is asked too, so that lifting the dimming doesn't wake a button that is faded out.
  SetInteractable(e_btn_dark_state_ext::IsInteractable(state) && m_group->opacity > 0.01f);
}

void Btl_Option::fields(Fields& f) {
  needed(f)("space", m_opt_space)("slides", m_rt)("speed", m_spd)("auto", m_auto)("escape", m_esc);
  f("autoSprites", m_auto_sprites)("speedSprites", m_spd_sprites);
}

void Btl_Option::SetInteractable(bool enable) {
  for (UI_BtlOpt* btn : Buttons()) btn->SetInteractable(enable);
}

void Btl_Option::SetOptDarkState(int state) {
  for (UI_BtlOpt* btn : Buttons()) btn->SetDarkState(state);
}

void Btl_Option::SetOptAlpha(float alpha) {
  for (UI_BtlOpt* btn : Buttons()) btn->SetAlpha(alpha);
}

void Btl_Option::StartMoveX(bool outside) {
  // Two running slides would both write the position. The new one starts from wherever the old one
  // stopped.
  m_slide.stop();
  m_slide = start(MoveX(outside ? MOVE_X : 0, MOVE_TIME));
}

Routine Btl_Option::MoveX(float pos, float proc) {
  const float from = m_rt->position().x;
  const double end = Time::now() + proc;
  while (const float rest = Util::RestRate(end, Time::now(), proc)) {
    // The rest falls towards 0, which is why the target comes first: from 0 to -1000, a rest of
    // 0.25 gives -750.
    Util_Extension::SetAnchoredPositionX(*m_rt, std::lerp(pos, from, rest));
    co_yield -1.0f;
  }
  // The loop ends without drawing a rest of 0, so the exact target is set here.
  Util_Extension::SetAnchoredPositionX(*m_rt, pos);
}

void Btl_Option::PushAutoBtn(bool audio_skip) {
  m_auto_proc = !m_auto_proc;
  SetAutoSprite();
  if (audio_skip) return;
  AudioManager::Instance()->SE_Play(m_auto_proc ? ConstantName::SE_AUTO_ON
                                                : ConstantName::SE_AUTO_OFF);
}

std::string Btl_Option::GetAutoLabelText() const {
  using namespace LocaleTextNames;
  return GetLocaleText(m_auto_proc ? BTL_AUTO_LABEL_ON_ID : BTL_AUTO_LABEL_OFF_ID);
}
