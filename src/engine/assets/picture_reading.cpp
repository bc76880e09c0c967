/*
 * Reads the pixels of pictures on worker threads while the game's thread already holds their
 * textures. begin() puts an entry in the queue and its task in the background. The entry leaves
 * through finish() or update(), which hand the pixels to the texture, or through forget(), which
 * drops them. The queue and the counter have no lock, so these calls have to stay on one thread; a
 * worker touches nothing but its Reading.
 */
#include "engine/assets/picture_reading.h"

#include <algorithm>
#include <deque>
#include <exception>
#include <string>
#include <utility>

#include "engine/assets/picture.h"
#include "engine/base/background.h"
#include "engine/base/clock.h"

namespace {
class Reading final : public Background::Task {
 public:
  explicit Reading(std::span<const uint8_t> file) : file_(file.begin(), file.end()) {}
  Bytes pixels;  // none when there is an error
  std::string error;

 private:
  void run() override {
    try {
      pixels = Texture::readFile(file_);
    } catch (const std::exception& damage) {
      error = damage.what();
    }
    // The file's bytes are freed here, as the finished task may wait a while to be taken over.
    file_ = {};
  }
  Bytes file_;
};

// The texture is a bare pointer, so its entry has to be gone before the texture is.
struct Unread {
  uint64_t number;
  Texture* texture;
  std::shared_ptr<Reading> reading;
};
std::deque<Unread> unread;  // in the order of their numbers
uint64_t count = 0;

std::deque<Unread>::iterator find(const Texture& texture) {
  return std::ranges::find(unread, &texture, &Unread::texture);
}

void takeOver(std::deque<Unread>::iterator entry) {
  // The entry leaves the queue before take() runs, so a search for this texture from in there no
  // longer meets it.
  const Unread ready = std::move(*entry);
  unread.erase(entry);
  ready.reading->finish();
  ready.texture->take(std::move(ready.reading->pixels), ready.reading->error);
}

thread_local bool mayBeLater = false;
PictureReading::Glance* glance = nullptr;
constexpr int kMostSent = 1 << 20;
}  // namespace

namespace PictureReading {
// Inside a task this sets false, so nothing decoded there is put off.
MayBeLater::MayBeLater() : outer_(std::exchange(mayBeLater, !Background::inTask())) {}
MayBeLater::~MayBeLater() {
  mayBeLater = outer_;
}
bool MayBeLater::holds() {
  return mayBeLater;
}

void begin(Texture& texture, std::span<const uint8_t> file) {
  unread.push_back({count++, &texture, std::make_shared<Reading>(file)});
  Background::add(unread.back().reading);
}

void finish(const Texture& texture) {
  if (const auto entry = find(texture); entry != unread.end()) takeOver(entry);
}

void forget(const Texture& texture) {
  if (const auto entry = find(texture); entry != unread.end()) unread.erase(entry);
}

void update() {
  const bool all = Clock::instance().stepped();
  for (size_t i = 0; i < unread.size();) {
    if (all || unread[i].reading->done()) {
      takeOver(unread.begin() + static_cast<ptrdiff_t>(i));
    } else {
      ++i;
    }
  }
}

uint64_t asked() {
  return count;
}

// Numbers start at 0: when asked() gave 5, entries 0 to 4 count. Those no longer queued pass as
// read.
bool isRead(uint64_t first) {
  return std::ranges::all_of(
      unread, [&](const Unread& entry) { return entry.number >= first || entry.reading->done(); });
}

Glance::Glance(bool hidden) : hidden_(hidden && !Clock::instance().stepped()) {
  glance = this;
}
Glance::~Glance() {
  glance = nullptr;
}

bool Glance::leavesOut(const Texture& texture) {
  if (!glance || !glance->hidden_) return false;
  const auto entry = find(texture);
  const bool late = entry != unread.end() && !entry->reading->done();
  // The sum is tested before this picture is added, so the one that crosses the limit of 1048576
  // pixels is still sent.
  if (late || glance->sent_ > kMostSent) {
    glance->complete_ = false;
    return true;
  }
  glance->sent_ += texture.width() * texture.height();
  return false;
}
}  // namespace PictureReading
