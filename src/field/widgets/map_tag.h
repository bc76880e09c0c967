#pragma once
#include "engine/scene/component.h"

// The name of the map, and what is new in story and quests. So far nothing shows.
class Map_Tag final : public Component {
 public:
  void Initialize() {}
  void Register(int, bool, bool, bool) {}
  void Proc() {}
  void CheckNeedProc() {}
  void KillCoroutine(bool) {}
  void Tag_SaveLoadReset() {}
};
