/*
 * Takes one digit through its motion and its flare. Create sets look, size and duration,
 * Initialize the time, Play moves it each frame and Hide fades it out at a rate given from
 * outside. They have to be called in this order, since Play relies on the motion, the starting
 * place and the end time set before. The digit stays transparent until its delay is over.
 */
#include "battle_view/numbers/battle_number_root.h"

#include "core/util_extension.h"
#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"

void BattleNumberMotionData::fields(Fields& f) {
  f("PlayTime", PlayTime)("MarginX", MarginX)("SizeWidth", SizeWidth)("SizeHeight", SizeHeight);
  f("MoveXDiff", MoveXDiff)("MoveXCurve", MoveXCurve);
  f("MoveYDiff", MoveYDiff)("MoveYCurve", MoveYCurve);
  f("IsAlphaUse", IsAlphaUse)("AlphaCurve", AlphaCurve);
  f("IsScaleUse", IsScaleUse)("ScaleXCurve", ScaleXCurve)("ScaleYCurve", ScaleYCurve);
  f("m_next_digit_show_delay", m_next_digit_show_delay);
  f.oneOf("m_hide", m_hide,
          {{"Def", eHide::Def}, {"All", eHide::All}, {"Connect", eHide::Connect}});
}

void BattleNumberRoot::fields(Fields& f) {
  needed(f)("image", m_img);
}

void BattleNumberRoot::Create(const BattleNumberMotionData& motion, Sprite* sprite, float btl_spd) {
  // Only the address is kept, so the motion data must outlive the play of the digit.
  m_motion = &motion;
  m_time = motion.PlayTime / btl_spd;
  m_is_finish = false;
  // Play adds its offsets to this place, so the object has to be positioned before Create.
  m_init_pos = object().position();
  // An earlier play may have left the pivot at the lower edge and the scale changed; both are put
  // back for reuse.
  object().setPivot({0.5f, 0.5f});
  object().setSize({motion.SizeWidth, motion.SizeHeight});
  object().setScale(1);
  m_img->setSprite(sprite);
  m_img->setColor({COLOR_DEF, COLOR_DEF, COLOR_DEF, 0});
}

void BattleNumberRoot::Initialize(float delay) {
  // Keeps the end, from which Play works out the start: at time 10 with a delay of 0.5 and a
  // duration of 1 the end is 11.5 and the motion begins at 10.5.
  m_end_time = Time::now() + delay + m_time;
}

void BattleNumberRoot::Play() {
  if (m_is_finish || Time::now() < m_end_time - m_time) return;
  const BattleNumberMotionData& motion = *m_motion;
  const float t = 1 - Util::RestRate(m_end_time, Time::now(), m_time);
  object().setPosition(m_init_pos + Vec2{motion.MoveXDiff * motion.MoveXCurve.at(t),
                                         motion.MoveYDiff * motion.MoveYCurve.at(t)});
  m_img->setOpacity(motion.IsAlphaUse ? motion.AlphaCurve.at(t) : 1);
  if (motion.IsScaleUse) object().setScale({motion.ScaleXCurve.at(t), motion.ScaleYCurve.at(t)});
  // The frame that reaches the end has been drawn above, so the digit takes its final place before
  // it counts as finished.
  if (t < 1) return;

  m_is_finish = true;
  // With Def each digit vanishes by itself as it ends; otherwise it stays for Hide.
  if (motion.m_hide == BattleNumberMotionData::eHide::Def) return m_img->setOpacity(0);
  Util_Extension::SetPivotWithKeepPosition(object(), {0.5f, 0});  // the flare grows upwards
}

void BattleNumberRoot::Hide(float rate) {
  constexpr float BRIGHTER = 0.7f, TALLER = 0.3f;
  const float grey = COLOR_DEF + rate * BRIGHTER;
  m_img->setColor({grey, grey, grey, 1 - rate});
  object().setScale({1, 1 + TALLER * rate});
}
