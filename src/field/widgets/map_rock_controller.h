#pragma once
#include <functional>

#include "engine/scene/component.h"

class RockStatusController;

// Opens the robot's window over the map, for an event that offers to reset his points.
class Map_RockController final : public Component {
 public:
  void fields(Fields& f) override;
  // ui_hide gets false while the window needs the place of the map's interface.
  void Initialize(std::function<void(bool)> ui_hide);
  void ProcStart();
  void MainProc();
  bool IsEnable() const;

 private:
  Ref<RockStatusController> m_ctrl;
  std::function<void(bool)> m_func_ui_hide;
};
