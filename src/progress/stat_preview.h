#pragma once
#include <optional>

// What a stat would be with something changed. Whatever isn't named counts as it is.

struct sVnkPreview {                        // of a machine, and of the robot, who is one
  std::optional<int> main, sub, core, cpu;  // inventory rows, -1 none
  std::optional<int> atk, def, spd, mag;    // levels of remodelling, or the robot's points
  int lv = -1;                              // the robot's, -1 his own
  bool bp_limit = true;                     // the robot's BP are never below 1
};

struct sChrPreview {                   // of a human
  int wpn = -1, armr = -1, ring = -1;  // inventory rows, -1 what is worn, 9999 nothing
  std::optional<int> data_p;           // a master row in place of the piece tied to the stat
  int lv = -1;                         // -1 the own one
};
