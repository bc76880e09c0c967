/*
 * Keeps byte buffers as files in the data folder. Each function turns its name into a file name
 * through fileOf, so that checking, writing, reading and deleting meet the same file.
 */
#include "core/util_files.h"

#include <algorithm>

#include "engine/base/data_folder.h"

namespace {
std::string fileOf(const std::string& name) {
  return name + ".sav";
}
}  // namespace

namespace Util {

std::string GetDataFileName(const std::string& name) {
  return (DataFolder::path() / fileOf(name)).string();
}

bool CheckDataFileExists(const std::string& name) {
  return DataFolder::exists(fileOf(name));
}

bool SaveDataFile(const std::string& name, std::span<const uint8_t> buffer) {
  return DataFolder::write(fileOf(name), buffer);
}

bool LoadDataFile(const std::string& name, std::span<uint8_t> buffer, bool doCreate) {
  // The new file gets the buffer as it stands, so the caller fills in the defaults beforehand.
  if (doCreate && !CheckDataFileExists(name)) return SaveDataFile(name, buffer);
  std::optional<Bytes> content = DataFolder::read(fileOf(name));
  if (!content) return false;
  // The smaller size bounds the copy: 10 bytes read into a buffer of 16 leave its last 6
  // untouched.
  std::copy_n(content->begin(), std::min(content->size(), buffer.size()), buffer.begin());
  return true;
}

bool DeleteDataFile(const std::string& name) {
  return DataFolder::remove(fileOf(name));
}

}  // namespace Util
