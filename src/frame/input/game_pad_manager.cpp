/*
 * Feeds the elapsed frame time into GamePadController's shared key state and settles at creation
 * whether a usable pad is attached. GetPushKey then reads that state and reduces it to one
 * direction.
 */
#include "frame/input/game_pad_manager.h"

#include <algorithm>

#include "engine/base/clock.h"
#include "engine/device/input.h"
#include "frame/input/game_pad_controller.h"

void GamePadManager::onCreate() {
  GamePadController::CreateInitialize();
  if (CheckInstance() && !m_hardkey_enable) m_hardkey_enable = IsHardKeyEnable();
}

void GamePadManager::onFrame() {
  const float delta = static_cast<float>(Time::unscaledDelta());
  // The last frame's state is dealt with before the new one is read, so these two calls keep their
  // order.
  GamePadController::KeyStateProcLast();
  GamePadController::KeyStateUpdate(delta);
  GamePadController::VibrationProc(delta);
}

bool GamePadManager::IsHardKeyEnable() {
  // Parts of phones that pass for a game pad.
  constexpr std::string_view SKIP_DEVICE_NAME[] = {"uinput-fpc", "Virtual"};
  const std::vector<std::string>& names = Input::joystickNames();
  // Names are compared whole: "Virtual" is passed over, while "Virtual Pad" would count as a pad.
  return std::any_of(names.begin(), names.end(), [&](const std::string& name) {
    return !name.empty() && std::find(std::begin(SKIP_DEVICE_NAME), std::end(SKIP_DEVICE_NAME),
                                      name) == std::end(SKIP_DEVICE_NAME);
  });
}

int GamePadManager::GetPushKey() {
  // When several directions are due, the first in this order wins: Right and Down together give
  // Right.
  return GamePadController::PUSH_RIGHT()  ? eKey::Right
         : GamePadController::PUSH_LEFT() ? eKey::Left
         : GamePadController::PUSH_DOWN() ? eKey::Down
         : GamePadController::PUSH_UP()   ? eKey::UP
                                          : eKey::None;
}
