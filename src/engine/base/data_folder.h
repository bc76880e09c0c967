#pragma once
#include <cstdint>
#include <filesystem>
#include <optional>
#include <span>
#include <string>
#include <vector>

using Bytes = std::vector<uint8_t>;

// Whole files of the persistent data folder. A write lands in a temporary file that is flushed and
// then renamed over the old one: whatever happens, either the old or the new content is there.
namespace DataFolder {
const std::filesystem::path& path();
void setPath(std::filesystem::path path);
// Where the system keeps what a game of that name stores for its user.
std::filesystem::path ofUser(const std::string& game);

bool exists(const std::string& name);
std::optional<Bytes> read(const std::string& name);  // none when missing or unreadable
bool write(const std::string& name, std::span<const uint8_t> content);  // false keeps the old file
bool remove(const std::string& name);  // true also when there was none
// Renames a file to "<name>.damaged1", or the first number that is free. True also without a file.
bool setAside(const std::string& name);

// Two files that only make sense together: whatever happens, both are old or both are new.
// The first is read like any file, the second with readSecond().
struct Pair {
  std::string first, second;

  bool write(std::span<const uint8_t> first_content, std::span<const uint8_t> second_content) const;
  std::optional<Bytes> readSecond() const;
};
}  // namespace DataFolder

std::optional<Bytes> readWholeFile(const std::filesystem::path& file);
