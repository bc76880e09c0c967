/*
 * Builds one map of enumeration, name and value on the first call, from entries that a macro
 * expands, and returns that same map on later calls.
 */
#include "enum_names.h"

#include "data/battle_enums.h"
#include "data/psv_flg_ext.h"
#include "data/table_enums.h"
#include "frame/buttons/button_types.h"

using namespace Util_Game;

const std::map<std::string, std::map<std::string, int>>& EnumNames() {
  static const auto names = [] {
    struct Entry {
      const char *set, *name;
      int value;
    };
    static constexpr Entry kAll[] = {
#define NAME(set, name) {#set, #name, set::name},
#include "enum_names.inc"
#undef NAME
    };
    std::map<std::string, std::map<std::string, int>> sets;
    // When a name comes twice in a set, emplace keeps the first value.
    for (const auto& [set, name, value] : kAll) sets[set].emplace(name, value);
    return sets;
  }();
  return names;
}
