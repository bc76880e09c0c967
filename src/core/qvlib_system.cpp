/*
 * Fetches a file below BIN_PATH from the assets and turns a failed load into an exception.
 */
#include "core/qvlib_system.h"

#include <stdexcept>

BytesAsset& QvLib_System::GetLoadResourceBuffer(const std::string& file_name) const {
  auto& file = Assets::resource<BytesAsset>(BIN_PATH + file_name);
  if (file.failed()) throw std::runtime_error("there is no " + file.path());
  return file;
}
