#pragma once

// Whom a command may be aimed at.
struct TargetRange {
  static TargetRange OfSkill(int skl_id);
  // A special attack is aimed at one, whatever its shots then hit; a random one at nobody.
  static TargetRange OfSpecial(int skl_id);

  bool IsWide() const { return all || rnd; }  // there is nothing to choose

  bool eny = false;  // else allies
  bool self_only = false;
  bool all = false, rnd = false;
  bool dead_only = false;
  bool group = false, platoon = false;  // those of the chosen enemy's are hit with it
  bool human = false, varnek = false;   // allies on foot, allies that are machines
};
