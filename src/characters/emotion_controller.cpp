/*
 * Pops an icon up and shrinks it away with one scaling routine at a time. Repeated requests are
 * ignored through m_now_show, so callers may ask every frame, and a reversal starts from the scale
 * reached so far.
 */
#include "characters/emotion_controller.h"

#include "engine/base/clock.h"

void EmotionController::onDisable() {
  HideIcon();
}

void EmotionController::RequestShowProc(float alpha) {
  // Set before the early return, so an icon already showing can still turn dim or bright.
  if (auto* sprite = GetSpriteRenderer()) sprite->color.a = alpha;
  if (m_now_show) return;
  m_now_show = true;
  // The part still to grow shortens the time: at scale 0.5 of a full 2, 0.75 is left, which takes
  // 0.15 s.
  const float rest = 1 - object().scale().x / m_add_scale;
  m_routine.stop();
  m_routine = start(Scale_Async(this, m_add_scale, rest * DEF_SHOW_TIME));
}

void EmotionController::RequestHideProc(bool skip_anim) {
  if (skip_anim) return HideIcon();
  if (!m_now_show) return;
  m_now_show = false;
  m_routine.stop();
  m_routine = start(Scale_Async(this, 0, object().scale().x / m_add_scale * DEF_HIDE_TIME));
}

void EmotionController::HideIcon() {
  m_routine.stop();
  m_now_show = false;
  object().setScale(0);
}

Routine EmotionController::Scale_Async(Ref<EmotionController> icon, float to, float time) {
  const float from = icon->object().scale().x;
  const double start = Time::now();
  // A time of zero skips the loop, and with it the division, and jumps to the final scale.
  for (float rate = 0; rate < 1 && time > 0;) {
    rate = std::clamp(static_cast<float>(Time::now() - start) / time, 0.0f, 1.0f);
    icon->object().setScale(lerp(from, to, rate));
    if (rate < 1) co_yield Wait::frame();
  }
  icon->object().setScale(to);
}

void EmotionController::SetPosition(float scale, Vec2 pos, bool def_cancel) {
  // Cancels the owner's scale: an owner at 2 gives 0.5. Zero or less falls back to 1.
  m_add_scale = scale > 0 ? 1 / scale : 1;
  object().setLocalPosition(def_cancel ? pos : pos + Vec2{0, DEF_POS_Y});
  object().setDepth(DEF_POS_Z);
}

void EmotionController::SetSprite(Sprite* sprite) {
  if (auto* renderer = GetSpriteRenderer()) renderer->sprite = sprite;
}

Rect EmotionController::GetSpriteBounds() const {
  SpriteRenderer* renderer = GetSpriteRenderer();
  Sprite* sprite = renderer ? renderer->sprite.get() : nullptr;
  if (!sprite) return {};
  const Vec2 size = sprite->area.size() / sprite->pixelsPerUnit * object().worldScale();
  const Vec2 corner = object().worldPosition() - size * sprite->pivot;
  return {corner.x, corner.y, size.x, size.y};
}
