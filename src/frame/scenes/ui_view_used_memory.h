#pragma once
#include <string>

#include "engine/scene/component.h"

// Reads how much memory the game uses, for developers.
class UIViewUsedMemory final : public Component {
 public:
  void onFrame() override;
  const std::string& GetMemoryText() const { return MemoryText; }

 private:
  static constexpr int PROC_INTERVAL = 5;
  int ProcCount = 0;
  std::string MemoryText;
};
