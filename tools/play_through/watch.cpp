/*
 * Builds a fresh set of watchers, which the caller then owns.
 */
#include "play_through/watch.h"

std::vector<std::unique_ptr<Watcher>> watchers() {
  std::vector<std::unique_ptr<Watcher>> all;
  all.push_back(watchHits());
  all.push_back(watchWalks());
  return all;
}
