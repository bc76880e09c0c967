/*
 * Swings interface elements to and fro, or pulses an image's opacity, by computing the state anew
 * from the clock in each frame. Both components share the names and the movement of UtilUIAnim;
 * since they keep no phase of their own, elements with the same movement run in step.
 */
#include "core/util_ui_anim.h"

#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"

void UtilUIAnim::listNames(Fields& f, eAnim& anim) {
  f.oneOf("anim", anim,
          {{"none", eAnim::None},
           {"x", eAnim::Pingpong_X},
           {"y", eAnim::Pingpong_Y},
           {"alpha", eAnim::Pingpong_Alpha}});
}

void UtilUIAnim::move(Object& target, eAnim anim) {
  // Runs from -15 to 15 and back. The place is set, not added, so it replaces the laid-out
  // position on that axis.
  float place = Util::Pingpong(static_cast<float>(Time::now() * 140), 30) - 15;
  if (anim == eAnim::Pingpong_X) Util_Extension::SetAnchoredPositionX(target, place);
  if (anim == eAnim::Pingpong_Y) Util_Extension::SetAnchoredPositionY(target, place);
}

void UtilUIAnim::fields(Fields& f) {
  listNames(f, m_anim);
  f("target", m_target);
}

void UtilUIAnim::onFrame() {
  if (m_target) move(*m_target, m_anim);
}

void UtilUIAnim_Img::fields(Fields& f) {
  UtilUIAnim::listNames(f, m_anim);
  f("target", m_target);
}

void UtilUIAnim_Img::onFrame() {
  if (!m_target) return;
  UtilUIAnim::move(m_target->object(), m_anim);
  // Opacity goes from 0 to 1 and back while the clock advances by 2 / 1.5, about 1.33.
  if (m_anim == UtilUIAnim::eAnim::Pingpong_Alpha)
    m_target->setOpacity(Util::Pingpong(static_cast<float>(Time::now() * 1.5), 1));
}
