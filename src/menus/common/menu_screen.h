#pragma once
#include "engine/scene/object.h"

class MenuScene;

// A screen of the menu. It stands on the root of its canvas (Prefabs/parts/menu_screen), where
// MenuScene finds and drives it. The canvas is destroyed when the player goes back from it.
class MenuScreen : public Component {
 public:
  static constexpr const char* BACK_BTN = "root/panel_back_btn/back_btn";

  virtual void Initialize() = 0;  // once, on a new canvas: builds all from the player's state
  virtual void MainProc() = 0;    // once a frame, while it is the current screen
  Object* GetBackBtn() const { return object().find(BACK_BTN); }

 protected:
  static MenuScene* Menu();           // none unless the menu is open
  static void ChangeMenu(int state);  // a MenuScene::eMenu
  static void BackToTop();
};
