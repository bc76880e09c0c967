#pragma once
#include "engine/assets/settings.h"

// How far and how fast the arrows of a screen swing.
class ButtonArrowSetting final : public SettingsOf<ButtonArrowSetting> {
 public:
  float MoveDistance = 20, MoveFrontTime = 0.1f, MoveBackTime = 0.1f;
  void fields(Fields& f) override {
    f("MoveDistance", MoveDistance)("MoveFrontTime", MoveFrontTime)("MoveBackTime", MoveBackTime);
  }
};
