#pragma once
#include "engine/scene/component.h"

// Tells what the party has found. So far it stays silent.
class Map_Log final : public Component {
 public:
  void Initialize() {}
  void Register(int, int, int) {}
  bool BtnProc(int) { return false; }
  void HardKeyProc() {}
  void TimerStopOff() {}
  void Stop() {}
  void Release() {}
};
