#pragma once
#include <span>

#include "frame/scenes/base_scene.h"

// Loads all that the game needs from the title on, and makes the remaining managers.
class InitScene final : public BaseScene {
 public:
  enum : int { TURN_INIT, TURN_SCENE_CHANGE, TURN_OTHER };

  InitScene();
  void onFrame() override;

  static void SetLoadData();
  static Routine ChangeScene();
  static Routine ManagerLoading();

  // The managers that a game needs beside those of the layout, in their order: each step adds one
  // or two that belong together.
  static std::span<void (*const)(Object& root)> Managers();
};
