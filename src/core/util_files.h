#pragma once
#include <cstdint>
#include <span>
#include <string>

// The game's data files: "<name>.sav" in the persistent data folder, exactly the bytes of a buffer.
namespace Util {
std::string GetDataFileName(const std::string& name);  // the whole path
bool CheckDataFileExists(const std::string& name);
// False when it could not be written whole; an older file is then still there.
[[nodiscard]] bool SaveDataFile(const std::string& name, std::span<const uint8_t> buffer);
// Fills the buffer as far as the file goes. With doCreate a missing file is made from the buffer;
// one that exists but can't be read is left alone.
[[nodiscard]] bool LoadDataFile(const std::string& name, std::span<uint8_t> buffer,
                                bool doCreate = false);
bool DeleteDataFile(const std::string& name);  // true also when there was none
}  // namespace Util
