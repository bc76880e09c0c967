#pragma once
#include "frame/scenes/base_scene.h"

// On the root of the managers it marks a run that began in the debug scene.
class DebugManager final : public Component {};

// Another first scene: goes straight to the initialisation.
class DebugScene final : public BaseScene {
 public:
  enum : int { TURN_INIT, TURN_SCENE_CHANGE, TURN_OTHER };

  DebugScene();
  void onFrame() override;
  static Routine ChangeScene();
};
