#pragma once
#include <string>
#include <vector>

// What code itself asks the content for, by name: scenes, layouts, events of scripts. Whoever needs
// one declares it here, and the content builder refuses content without it.
//
//   const std::vector<std::string> kPages = AskedByCode::several("layout", {"Prefabs/Help/page"});
namespace AskedByCode {
struct Entry {
  std::string set, owner, value;
};
inline std::vector<Entry>& entries() {
  static std::vector<Entry> entries;
  return entries;
}

inline std::string one(const char* set, const std::string& value, const std::string& owner = "") {
  entries().push_back({set, owner, value});
  return value;
}
inline std::vector<std::string> several(const char* set, std::vector<std::string> values,
                                        const std::string& owner = "") {
  for (const std::string& value : values) one(set, value, owner);
  return values;
}
}  // namespace AskedByCode
