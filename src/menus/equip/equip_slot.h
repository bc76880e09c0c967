#pragma once
#include <array>
#include <string>
#include <vector>

class Sprite;

// The rows of what makes up somebody's numbers: weapon, armour and ring of a human; main weapon,
// sub weapon, core and CPU of a machine.
using EquipSet = std::array<int, 4>;

// One place where something is worn, whether by a human, a Varnek or the robot. The robot counts
// as the Varnek VNK_ROCK_ID here, although his parts are kept with the characters'.
struct EquipSlot {
  enum : int { MAIN, SUB, CORE, CPU, IDEA, PASSIVE = IDEA + 3 };  // of machines

  static EquipSlot OfHuman(int chr_id, int type) { return {false, chr_id, type}; }
  static EquipSlot OfMachine(int vnk_id, int slot) { return {true, vnk_id, slot}; }
  // All that hold something of this eItem_Type: by character, or the robot's and then by Varnek.
  static std::vector<EquipSlot> Filled(int type);

  bool is_machine = false;
  int wearer = -1;
  int slot = 0;

  bool IsRock() const;
  int Type() const;  // the eItem_Type that it takes
  int Chr() const;   // whose stats count: the wearer, or a Varnek's rider
  int Varnek() const { return is_machine && !IsRock() ? wearer : -1; }
  const std::string& WearerName() const;
  Sprite* WearerFace() const;

  int Get() const;  // the row of what is worn, or -1
  void Set(int row) const;
  bool Takes(int row) const;     // whether such an item may go here
  EquipSet With(int row) const;  // what the wearer would have then; ideas change nothing
  bool LeavesBP(int row) const;  // false when the machine would have no BP with it
  void SwapWith(const EquipSlot& other) const;
};
