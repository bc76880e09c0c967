/*
 * Reads the party from the save data into small sMember copies, which don't follow later changes.
 * Fighters walks the places in order, and the other lists filter its result, so they keep that
 * order. HP, BP and Recovery hide that the robot is a character and a machine at once: his values
 * are always those of the character.
 */
#include "menus/common/party_walk.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

namespace PartyWalk {
namespace {
// The condition is a plain function pointer, so the lambdas passed in can't capture anything.
std::vector<sMember> Those(bool (*wanted)(const sMember&)) {
  std::vector<sMember> members = Fighters();
  std::erase_if(members, [&](const sMember& member) { return !wanted(member); });
  return members;
}
}  // namespace

sMember Member(int chr_id) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  return {save.Party_GetChrOrder(chr_id), chr_id, save.Chr_GetVarnekID(chr_id),
          LoadDataManager::Instance()->Chr_IsRock(chr_id)};
}

std::vector<sMember> Fighters() {
  std::vector<sMember> members;
  for (int order = 0; order < ConstantName::PARTY_MAX_LEN; ++order) {
    const int id = SaveDataManager::Instance()->Party_GetChrIDSpecOrder(order, false);
    // An empty place gives -1 and must be skipped before the lookup.
    if (id != -1 && LoadDataManager::Instance()->Chr_IsCanEntryBattle(id))
      members.push_back(Member(id));
  }
  return members;
}

std::vector<sMember> Humans() {
  return Those([](const sMember& member) { return !member.is_rock; });
}

std::vector<sMember> Machines() {
  return Those([](const sMember& member) { return member.HasMachine(); });
}

std::vector<sMember> Riders() {
  return Those([](const sMember& member) { return member.vnk_id != -1; });
}

sHealth HP(int chr_id) {
  SaveDataManager& save = *SaveDataManager::Instance();
  return {save.Chr_GetLeftHP(chr_id), save.Chr_GetMaxHP(chr_id)};
}

sHealth BP(const sMember& member) {
  if (member.is_rock) return HP(member.chr_id);
  // Without a machine this is 0 of 0, which IsFull counts as full, so there is nothing to restore.
  if (member.vnk_id == -1) return {};
  SaveDataManager& save = *SaveDataManager::Instance();
  return {save.Vnk_GetLeftBP(member.vnk_id),
          save.Vnk_Sts_GetVal(member.vnk_id, PlayerState::eVnk_Sts::BP)};
}

int Recovery(const sMember& member, bool machine, int rate, bool data_only) {
  // For a machine other than the robot the member must ride one, since his vnk_id is passed on
  // unchecked.
  SaveDataManager& save = *SaveDataManager::Instance();
  return machine && !member.is_rock ? save.Vnk_Recovery(member.vnk_id, rate, data_only)
                                    : save.Chr_Recovery(member.chr_id, rate, data_only);
}
}  // namespace PartyWalk
