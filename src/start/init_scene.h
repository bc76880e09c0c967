#pragma once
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
};
