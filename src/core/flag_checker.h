#pragma once
#include <algorithm>
#include <vector>

#include "core/story_flags.h"
#include "engine/scene/fields.h"

// A condition on story flags: a negative number asks for the flag to be off.
struct FlagChecker {
  struct eCheckType {
    enum Value : int { And, Or };
  };

  void Register(int type, std::vector<int> nums) {
    m_check_type = type;
    m_flags = std::move(nums);
  }
  // An empty list never holds.
  bool Check(const StoryFlags* evt_m = StoryFlags::Current()) const {
    if (!evt_m || m_flags.empty()) return false;
    auto on = [&](int flag) { return evt_m->CheckFlg(flag); };
    if (m_check_type == eCheckType::And) return std::all_of(m_flags.begin(), m_flags.end(), on);
    return m_check_type == eCheckType::Or && std::any_of(m_flags.begin(), m_flags.end(), on);
  }
  void fields(Fields& f) { f.in("flag")("flags", m_flags)("type", m_check_type); }

  std::vector<int> m_flags;
  int m_check_type = eCheckType::And;
};
