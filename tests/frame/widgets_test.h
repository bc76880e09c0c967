#pragma once
#include "frame/windows/ui_manager.h"
#include "game.h"
#include "support/game_test.h"

// A window of the reference screen's size, with the interface manager and an empty canvas.
class WidgetsTest : public GameTest {
 protected:
  WidgetsTest() {
    EngineOptions options = standardOptions();
    options.width = 1920;
    options.height = 1080;
    restart(options);
    registerGame();
    ui = &Object::create("ui").add<UIManager>();
    step();
  }

  Object& canvas(const std::string& content) {
    return layout("<object name=\"canvas\"><Canvas/>" + content + "</object>");
  }
  // What was clicked since the last question: "select", "code" or "-", with its group.
  std::string clicked() {
    const auto [sel, uniq, group] = BtnEvent::Take();
    if (sel >= 0) return "row " + std::to_string(sel);
    return uniq >= 0 ? "code " + std::to_string(uniq) : "-";
  }

  Ref<UIManager> ui;
};
