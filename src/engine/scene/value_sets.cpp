/*
 * Maps each set to a lookup function; adding a set again replaces its function, and number() gives
 * nullopt for a set without one.
 */
#include "engine/scene/value_sets.h"

#include <unordered_map>

namespace {
auto& namesOf() {
  static std::unordered_map<std::string, ValueSets::Names> sets;
  return sets;
}
}  // namespace

void ValueSets::addNames(const std::string& set, Names names) {
  namesOf()[set] = std::move(names);
}

std::optional<int> ValueSets::number(const std::string& set, const std::string& name) {
  const auto names = namesOf().find(set);
  return names == namesOf().end() ? std::nullopt : names->second(name);
}
