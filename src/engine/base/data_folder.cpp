/*
 * Reads and writes whole files below one folder so that an interrupted write leaves either the old
 * or the new content. write() fills a temporary file, flushes it and renames it over the target.
 * Pair builds on that: it stages both files, and the rename of the first decides which pair holds.
 * settle() brings a pair that was cut short back to one of the two states.
 */
#include "engine/base/data_folder.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>

#include "engine/base/log.h"

namespace fs = std::filesystem;

std::optional<Bytes> readWholeFile(const fs::path& file) {
  int handle = open(file.c_str(), O_RDONLY | O_CLOEXEC);
  if (handle < 0) return std::nullopt;
  std::error_code ignored;
  auto expected = fs::file_size(file, ignored);
  Bytes content;
  size_t size = 0;
  ssize_t got = 0;
  // An interrupted read goes round again with got set to 0, so that size isn't changed by the -1.
  // Other errors leave the loop with got below 0. A file of 10 bytes gets a buffer of 11: the
  // first read fills 10, the second finds the end. When the size can't be told, the buffer starts
  // at 4096 and doubles.
  do {
    size += got;
    // One byte more than expected shows the end without another round.
    if (size == content.size()) content.resize(size ? size * 2 : ignored ? 4096 : expected + 1);
    got = ::read(handle, content.data() + size, content.size() - size);
  } while (got > 0 || (got < 0 && errno == EINTR && (got = 0, true)));
  close(handle);
  if (got < 0) return std::nullopt;
  content.resize(size);
  return content;
}

namespace DataFolder {
namespace {
fs::path& folder() {
  static fs::path folder = ofUser("game");
  return folder;
}

// A write may take just a part, so the rest is tried again. The flush has to come before the
// caller's rename, or the new name could outlive a power cut without its content.
bool writeAll(int handle, std::span<const uint8_t> content) {
  while (!content.empty()) {
    ssize_t written = ::write(handle, content.data(), content.size());
    if (written < 0 && errno == EINTR) continue;
    if (written <= 0) return false;
    content = content.subspan(written);
  }
  return fsync(handle) == 0;
}

// Reads errno, so no other system call may come between the failure and this. The false it returns
// can be passed on as the caller's result.
bool failed(const fs::path& file) {
  Log::error("can't write {}: {}", file.string(), std::strerror(errno));
  return false;
}

bool replace(const fs::path& file, const fs::path& with) {
  if (rename(with.c_str(), file.c_str()) != 0) return failed(file);
  // The new name has to survive a power cut as well.
  int parent = open(file.parent_path().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (parent >= 0) {
    fsync(parent);
    close(parent);
  }
  return true;
}

// A pair is staged in order and then renamed in order; the first rename decides. So a staged first
// file means that the old pair holds, and a staged second file alone belongs to the new one.
std::string staged(const std::string& name) {
  return name + ".next";
}

bool takeStaged(const std::string& name) {
  return replace(folder() / name, folder() / staged(name));
}

// Takes back or completes a write that didn't come to its end.
bool settle(const Pair& pair) {
  // The second goes first: if this is cut short, the staged first still says that the old pair
  // holds. The other way round, a second left alone would pass for part of a new pair.
  if (exists(staged(pair.first))) return remove(staged(pair.second)) && remove(staged(pair.first));
  return !exists(staged(pair.second)) || takeStaged(pair.second);
}
}  // namespace

fs::path ofUser(const std::string& game) {
  // A relative path in the variable is ignored in favour of HOME.
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data == '/')
    return fs::path(data) / game;
  const char* home = std::getenv("HOME");
  return fs::path(home ? home : ".") / ".local/share" / game;
}

const fs::path& path() {
  return folder();
}

void setPath(fs::path path) {
  folder() = std::move(path);
}

bool exists(const std::string& name) {
  std::error_code ignored;
  return fs::is_regular_file(folder() / name, ignored);
}

std::optional<Bytes> read(const std::string& name) {
  return readWholeFile(folder() / name);
}

bool write(const std::string& name, std::span<const uint8_t> content) {
  // It lies beside the target because a rename works only within one file system.
  fs::path file = folder() / name, temporary = folder() / (name + ".tmp");
  std::error_code ignored;
  fs::create_directories(file.parent_path(), ignored);

  int handle = open(temporary.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
  if (handle < 0) return failed(file);
  bool complete = writeAll(handle, content) || failed(file);
  close(handle);
  if (complete && replace(file, temporary)) return true;
  unlink(temporary.c_str());
  return false;
}

bool remove(const std::string& name) {
  return unlink((folder() / name).c_str()) == 0 || errno == ENOENT;
}

bool setAside(const std::string& name) {
  if (!exists(name)) return true;
  std::string aside;
  // The condition tests the name from the round before, and the empty name lets the first round
  // start. With "damaged1" taken, it stops at "damaged2".
  for (int number = 1; aside.empty() || exists(aside); ++number)
    aside = name + ".damaged" + std::to_string(number);
  if (!replace(folder() / aside, folder() / name)) return false;
  Log::warning("{} is kept as {}", name, aside);
  return true;
}

bool Pair::write(std::span<const uint8_t> first_content,
                 std::span<const uint8_t> second_content) const {
  // A second file still staged from an earlier write may hold the current content, so it has to be
  // put in place before staging overwrites it.
  if (!settle(*this)) return false;
  bool written = DataFolder::write(staged(first), first_content) &&
                 DataFolder::write(staged(second), second_content) && takeStaged(first);
  // Renames the second file when the first has been renamed, and otherwise removes what was
  // staged. Its result doesn't count: if that rename fails, readSecond() finds the new content
  // under the staged name.
  settle(*this);
  return written;
}

std::optional<Bytes> Pair::readSecond() const {
  bool half_renamed = !exists(staged(first)) && exists(staged(second));
  return read(half_renamed ? staged(second) : second);
}
}  // namespace DataFolder
