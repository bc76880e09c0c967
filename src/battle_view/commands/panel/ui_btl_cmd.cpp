/*
 * Draws one command button and its highlight. Focus or a press begins the highlight, onFrame then
 * cycles the frame sprites, and Reset ends it. The tint is kept apart from this, so a grey button
 * can be highlighted and stays grey.
 */
#include "battle_view/commands/panel/ui_btl_cmd.h"

#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"

namespace {
constexpr Color WHITE{1, 1, 1, 1}, GREY{0.5f, 0.5f, 0.5f, 1};
}

void UI_BtlCmd::fields(Fields& f) {
  needed(f)("scaled", m_parent_rt)("button", m_btn)("code", m_btn_default)("frame", m_frame);
  needed(f)("icon", m_icon)("label", m_name_space)("name", m_action_name);
  f("lit", m_frame_anim_sprites)("unlit", m_frame_unanim_sprite);
}

void UI_BtlCmd::onCreate() {
  // The button keeps this handler in its list, so the handler tests its reference before using it.
  m_btn->onPoiterUp.push_back([self = Ref(this)] {
    if (self) self->ShowDetail(false);
  });
}

void UI_BtlCmd::onFrame() {
  if (!m_selected || m_frame_anim_sprites.empty()) return;
  // With three sprites, 0.6 s gives step 2 and sprite 2, while 0.8 s gives step 3 and sprite 0
  // again.
  const auto step = static_cast<size_t>((Time::now() - m_selected_since) / FRAME_TIME);
  m_frame->setSprite(m_frame_anim_sprites[step % m_frame_anim_sprites.size()]);
}

void UI_BtlCmd::Reset(bool color_reset) {
  m_selected = false;
  m_parent_rt->setScale(1);
  m_frame->setSprite(m_frame_unanim_sprite);
  m_name_space->setActive(false);
  if (color_reset) SetTint(WHITE);
}

void UI_BtlCmd::SetInteractable(bool enable) {
  m_interactable = enable;
  SetTint(enable ? WHITE : GREY);
}

void UI_BtlCmd::SetTint(Color tint) {
  m_frame->setColor(tint);
  m_icon->setColor(tint);
}

void UI_BtlCmd::BeginSelectedAnim() {
  m_selected = true;
  m_selected_since = Time::now();
  m_name_space->setActive(true);
  Util_Extension::UpdatePreferredSize(*m_action_name, true, true, true, true);
  // Taken from the text's size, so the text must have been fitted first.
  m_name_space->setSize(m_action_name->object().size() + Vec2{NAME_ADD_W, 0});
  m_parent_rt->setScale(SCALE_RATE);
}

void UI_BtlCmd::ShowDetail(bool enable) {
  // This is the flag of the button itself, not m_interactable, so a merely grey one still tells
  // its name.
  if (!m_btn->interactable) return;
  if (!enable) return Reset(false);
  if (!m_selected) BeginSelectedAnim();
}
