#pragma once
#include <functional>

#include "engine/scene/object.h"

// A screen that a script opens over the map (Prefabs/parts/map_screen). It stands on the root of
// its canvas, which is inactive while it is closed; the map calls it in every frame all the same.
class MapSideScreen : public Component {
 public:
  using UISwitch = std::function<void(bool show)>;  // of the map's widgets

  bool IsEnable() const { return m_enable; }

 protected:
  void SetOpen(bool open);
  Object* GetBackBtn() const;
  static void StopParty();

 private:
  bool m_enable = false;
};
