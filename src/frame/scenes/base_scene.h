#pragma once
#include "engine/scene/component.h"

class LoadingManager;

// Drives one scene of the game, in numbered states.
class BaseScene : public Component {
 public:
  explicit BaseScene(int kind) : SelfKind(kind) {}
  const int SelfKind;  // eUserSceneKind

  static BaseScene* Live();  // the scene of now

  // For windows that need its place. A scene without an interface of its own has nothing to do.
  virtual void UI_HideProc(bool /*fade_skip*/, bool /*input_active_skip*/) {}
  virtual void UI_ShowProc(bool /*fade_skip*/, bool /*input_active_skip*/) {}

  // Scenes that extend these call them first.
  void onCreate() override;
  void onDestroy() override;

 protected:
  // True while a change of scene or the loading screen runs, and once more in the first frame
  // without; then never again. Frame steps begin with it and go no further while it is true.
  bool IsNowSceneChange();

  int m_turn_state = 0, m_turn_prev_state = 0, m_turn_next_state = 0;

 private:
  bool m_check_scene_change = false;
  Ref<LoadingManager> m_load_ctrl;
};
