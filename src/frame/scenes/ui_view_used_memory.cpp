/*
 * Renews a text with the used memory on every sixth frame, in kilobytes and in megabytes.
 */
#include "frame/scenes/ui_view_used_memory.h"

#include <fmt/format.h>

#include "engine/device/platform.h"

void UIViewUsedMemory::onFrame() {
  if (ProcCount < PROC_INTERVAL) {
    ++ProcCount;
    return;
  }
  ProcCount = 0;
  const float used = static_cast<float>(Platform::instance().usedMemoryKilobytes());
  MemoryText = fmt::format("{}KB  {}MB", used, used / 1024);
}
