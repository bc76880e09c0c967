/*
 * Fades the group out while a balloon is registered and in again afterwards; touches pass through
 * from the first frame of talk, before the fade ends.
 */
#include "field/widgets/room_for_speech.h"

#include "characters/talk/hukidashi_manager.h"
#include "engine/base/clock.h"

void RoomForSpeech::onFrame() {
  const HukidashiManager* balloons = HukidashiManager::Instance();
  const bool talks = balloons && balloons->IsRegistered();
  const float step = Time::delta() / (talks ? -HIDE_TIME : SHOW_TIME);
  m_group->opacity = std::clamp(m_group->opacity + step, 0.0f, 1.0f);
  m_group->blocksTouches = !talks;  // a touch there reads on
}
