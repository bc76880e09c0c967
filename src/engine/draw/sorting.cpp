/*
 * Keeps the list of layer names and converts between names, numbers and places in the drawing
 * order; define has to run before names are looked up, because numbers are positions in that list.
 */
#include "engine/draw/sorting.h"

#include <algorithm>

#include "engine/base/log.h"

namespace {
std::vector<std::string> layers;
const std::string kDefault = "Default";
int defaultRank = 0;
std::vector<SortingLayers::Rank> ranks;

bool known(int number) {
  return number > 0 && number <= static_cast<int>(layers.size());
}
}  // namespace

void SortingLayers::define(std::vector<std::string> names) {
  layers = std::move(names);
  auto found = std::find(layers.begin(), layers.end(), kDefault);
  // With "Ground", "Default", "Roof" this is 2: number gives 0 for "Default" and rank turns that
  // into 2, while "Roof" is 3 in both and kFront ranks 4.
  defaultRank = found == layers.end() ? 0 : static_cast<int>(found - layers.begin()) + 1;
}

int SortingLayers::number(std::string_view name) {
  if (name == kDefault || name.empty()) return 0;
  auto found = std::find(layers.begin(), layers.end(), name);
  if (found != layers.end()) return static_cast<int>(found - layers.begin()) + 1;
  Log::warning("No sorting layer is called {}", name);
  return 0;
}

const std::string& SortingLayers::name(int number) {
  return known(number) ? layers[static_cast<size_t>(number) - 1] : kDefault;
}

int SortingLayers::rank(int number) {
  if (number == kFront) return static_cast<int>(layers.size()) + 1;
  return known(number) ? number : defaultRank;
}

void SortingLayers::defineRanks(std::vector<Rank> named) {
  ranks = std::move(named);
}

const SortingLayers::Rank* SortingLayers::findRank(std::string_view name) {
  const auto found = std::ranges::find(ranks, name, &Rank::name);
  // Points into the list, so it holds until the next defineRanks.
  return found == ranks.end() ? nullptr : &*found;
}
