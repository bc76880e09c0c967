#pragma once
#include "engine/draw/drawable.h"
#include "frame/scenes/base_scene.h"

// On the root of the managers it marks a run that began in the debug scene. There the map shows who
// is in the way, what starts a script and what leads elsewhere.
class DebugManager final : public Drawable {
 public:
  DebugManager();
  void draw(DrawList& list) override;
};

// Another first scene: goes straight to the initialisation.
class DebugScene final : public BaseScene {
 public:
  enum : int { TURN_INIT, TURN_SCENE_CHANGE, TURN_OTHER };

  DebugScene();
  void onFrame() override;
  static Routine ChangeScene();
};
