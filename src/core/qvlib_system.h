#pragma once
#include <string>

#include "engine/assets/assets.h"

// Reads the compiled script and string files, which are built-in resources.
class QvLib_System {
 public:
  static constexpr const char* BIN_PATH = "Bin/";
  void Initialize() {}
  // Throws when there is no such file.
  BytesAsset& GetLoadResourceBuffer(const std::string& file_name) const;
};
