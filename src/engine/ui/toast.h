#pragma once
#include <string>

#include "engine/scene/component.h"

// A line of text that lies over everything for two seconds and takes no touches.
class Toast final : public Component {
 public:
  // Takes the place of the one that still shows.
  static void show(const std::string& text);
  void onFrame() override;

 private:
  double end_ = 0;
};
