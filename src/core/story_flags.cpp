/*
 * Reads and switches the story flags, which are single bits in the words of m_ef.
 */
#include "core/story_flags.h"

#include "core/util_bits.h"

StoryFlags::~StoryFlags() {
  // If another object has become current in the meantime, its pointer must survive the end of this
  // one.
  if (s_current == this) s_current = nullptr;
}

bool StoryFlags::CheckFlg(int num) const {
  if (num == 0) return true;
  // -5 passes while flag 5 is off. A flag beyond the last word reads as off, so its negative
  // passes too.
  return num > 0 ? Util::BitCheck(m_ef, num) : !Util::BitCheck(m_ef, -num);
}

bool StoryFlags::ms_EV_EF_ON(int num) {
  return ms_EV_EF_SET(num, true);
}

bool StoryFlags::ms_EV_EF_OFF(int num) {
  return ms_EV_EF_SET(num, false);
}

bool StoryFlags::ms_EV_EF_SET(int num, bool active) {
  if (active)
    Util::BitOn(m_ef, num);
  else
    Util::BitOff(m_ef, num);
  // The same answer for either switch; it does not tell the flag's earlier state.
  return false;
}
