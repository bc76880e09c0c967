#pragma once
#include <vector>

// The members of the party who are able to fight, in its order.
namespace PartyWalk {
struct sMember {
  int order = -1;  // among the filled places of the party, guests included
  int chr_id = -1;
  int vnk_id = -1;  // what he rides, or -1
  bool is_rock = false;

  bool HasMachine() const { return is_rock || vnk_id != -1; }
};
sMember Member(int chr_id);  // whether he is in the party or not

std::vector<sMember> Fighters();
std::vector<sMember> Humans();    // without the robot
std::vector<sMember> Machines();  // the robot and who rides
std::vector<sMember> Riders();

// What is left of somebody's HP or of a machine's BP.
struct sHealth {
  int left = 0, max = 0;
  bool IsFull() const { return max <= 0 || left >= max; }
};
sHealth HP(int chr_id);             // of the robot: his BP
sHealth BP(const sMember& member);  // of the robot, or of the Varnek that a member rides
inline sHealth Health(const sMember& member, bool machine) {
  return machine ? BP(member) : HP(member.chr_id);
}
// Restores a percentage of that maximum, and returns what there is then. data_only changes nothing.
int Recovery(const sMember& member, bool machine, int rate, bool data_only = false);
}  // namespace PartyWalk
