/*
 * Draws short-lived marks under a finger from a pool of images that grows on demand. Each frame
 * first enters a mark for a tap or a move, then ages the live ones, so a fresh mark gets its
 * opacity and scale in the frame in which it appears.
 */
#include "events/touch_effect.h"

#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "frame/input/touch_manager.h"
#include "progress/save_data_manager.h"

void TouchEffect::fields(Fields& f) {
  f("mark", m_prefab)("swipe", m_swipe_img)("tap", m_tap_img);
}

void TouchEffect::onFrame() {
  TouchManager* touch_m = TouchManager::Instance();
  const SaveDataManager* save_m = SaveDataManager::Instance();
  if (touch_m && save_m && save_m->Sys_IsTapEffectEnable()) {
    const bool tap = touch_m->CheckTouch(eTouch::Click, 0, false);
    if (tap || touch_m->CheckTouch(eTouch::Touch_Move, 0, false))
      Entry(touch_m->GetPositon(0), tap);
  }
  for (cTouchEff& mark : m_datas)
    if (mark.m_timer > 0) Fade(mark);
}

void TouchEffect::Entry(Vec2 pos, bool tap) {
  auto free = std::find_if(m_datas.begin(), m_datas.end(),
                           [](const cTouchEff& mark) { return mark.m_timer <= 0; });
  // Spent images are only hidden, so one of them is used again before a new one is made. With 64
  // alive, the touch leaves no mark.
  if (free == m_datas.end()) {
    if (m_datas.size() == MAX_LENGTH) return;
    m_datas.push_back({m_prefab->copy(&object()).get<Image>()});
    free = std::prev(m_datas.end());
  }
  free->m_timer = TIMER;
  free->m_tap = tap;
  free->m_img->setSprite(tap ? m_tap_img : m_swipe_img);
  free->m_img->setNaturalSize();
  free->m_img->object().setPosition(pos);
  free->m_img->object().setActive(true);
}

// A ring grows, a trail shrinks.
void TouchEffect::Fade(cTouchEff& mark) const {
  // Falls from 1 towards 0. At 0.5 a tap has the scale 1.5 + 1 - 0.5 = 2, a swipe 1.2 * 0.5 = 0.6.
  const float left = mark.m_timer / TIMER;
  mark.m_img->setOpacity(left);
  mark.m_img->object().setScale(mark.m_tap ? SCALE_TAP + 1 - left : SCALE_SWIPE * left);
  mark.m_timer -= static_cast<float>(Time::unscaledDelta());
  if (mark.m_timer <= 0) mark.m_img->object().setActive(false);
}
