/*
 * Turns ScreenFit's check of battle numbers into a watcher without state of its own.
 */
#include "play_through/watch.h"
#include "screen_fit/screen_fit.h"

namespace {
class HitWatcher final : public Watcher {
  Complaints look() override { return ScreenFit::unseenHits(); }
};
}  // namespace

std::unique_ptr<Watcher> watchHits() {
  return std::make_unique<HitWatcher>();
}
