#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/assets/settings.h"

// The scripts' words for flags and people, which maps may write in place of the numbers too. The
// content builder collects them.
class SharedNames final : public SettingsOf<SharedNames> {
 public:
  static constexpr const char* RES_NAME = "Settings/shared_names";

  struct Name {
    std::string m_set, m_word;
    int m_number = 0;
    void fields(Fields& f) { f("set", m_set)("word", m_word)("number", m_number); }
  };
  std::vector<Name> m_names;
  void fields(Fields& f) override { f("name", m_names); }

  static std::optional<int> Find(const std::string& set, const std::string& word);
};
