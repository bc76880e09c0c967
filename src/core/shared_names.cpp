/*
 * Finds the number behind a word by a linear search of the shared names. Set and word must both
 * match, and the first match wins.
 */
#include "core/shared_names.h"

#include <algorithm>

std::optional<int> SharedNames::Find(const std::string& set, const std::string& word) {
  // A condition that asks for the flag to be off.
  if (set == "flag" && word.starts_with('-')) {
    // The rest of the word is looked up by itself and its number negated: if "x" is 12, "-x" gives
    // -12. An unknown word stays without a number.
    const std::optional<int> flag = Find(set, word.substr(1));
    return flag ? std::optional(-*flag) : std::nullopt;
  }
  const std::vector<Name>& names = Assets::resource<SharedNames>(RES_NAME).m_names;
  const auto found = std::ranges::find_if(
      names, [&](const Name& name) { return name.m_set == set && name.m_word == word; });
  return found == names.end() ? std::nullopt : std::optional(found->m_number);
}
