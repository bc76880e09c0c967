#pragma once
#include <functional>
#include <optional>
#include <string>

// Lists of numbers and names that files take their values from: texts, flags, sounds, the places of
// a map. A reader says which one a value belongs to, with Fields::in.
namespace ValueSets {
// Gives a set names that files can write in place of its numbers.
using Names = std::function<std::optional<int>(const std::string& name)>;
void addNames(const std::string& set, Names names);
std::optional<int> number(const std::string& set, const std::string& name);

struct Use {
  const std::string& file;
  int line;
  const char* set;
  const std::string& owner;  // empty for sets that are there once
  const std::string& value;
};
// Told of every value while files are read. The game has none; the content builder compares what it
// hears with what there is.
inline std::function<void(const Use&)> listener;
}  // namespace ValueSets
