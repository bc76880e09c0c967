/*
 * Plays each row of a table as a test of its own: set the flags, gather the party, enter the map,
 * then read and fight on until the flag that the scene leads to is set. Rows don't build on one
 * another, so each names all the flags and companions its scene needs. StoryTest supplies the
 * reader, who also gets the party through the battles.
 */
#include "story/story_test.h"

// The staged scenes of the sample game, each from the state in which a player comes to it, through
// its battle if it has one.
namespace {

enum { Ebb, Ember, Nacre, Bolla, Marl, Pim };

struct StagedScene {
  const char* name;
  const char* map;
  std::vector<int> flags, party;  // before
  int leads_to;                   // a flag
  // A negative x leaves the party where entering the map put it.
  GridCell gate = {-1, -1};       // where it begins, unless on arrival
  // Left empty, the party isn't compared afterwards.
  std::vector<int> party_after = {};
};

const std::vector<int> WITH_PIM = {Ember, Bolla, Pim, Marl},
                       WITH_MARL = {Ember, Nacre, Bolla, Marl}, FOUR = {Ember, Nacre, Bolla};
const StagedScene SCENES[] = {
    {"Opening", "E00_B_OP用", {1}, {}, 21, {-1, -1}, {Ember}},
    {"MarlAfterASkip", "T00_A_オルナ", {2}, {}, 22, {-1, -1}, {Ember, Marl}},
    {"Oda", "T00_B_大窯", {22}, {Ember, Marl}, 23},
    {"Bolla", "D00_A_干潟", {}, {Ember, Marl}, 24, {25, 15}, {Ember, Bolla, Marl}},
    {"Pim", "D01_A_昆布の森", {}, {Ember, Bolla, Marl}, 25, {39, 27}, WITH_PIM},
    {"Sedge", "D01_A_昆布の森", {25}, WITH_PIM, 26, {13, 8}},
    {"Nacre", "D02_A_難破船", {}, WITH_PIM, 27, {40, 6}, WITH_MARL},
    {"Crane", "D02_A_難破船", {27}, WITH_MARL, 28, {10, 25}},
    {"Ferry", "T01_A_マール号", {28}, WITH_MARL, 29, {-1, -1}, FOUR},
    {"Boat", "W00_A_低い国", {29}, FOUR, 48},
    {"Bones", "D03_A_鯨骨門", {}, FOUR, 31, {19, 28}},
    {"SecondPlan", "D03_A_鯨骨門", {31}, FOUR, 32, {19, 16}},
    {"Balloon", "W00_A_低い国", {32}, FOUR, 49},
    {"Trench", "D04_A_海溝", {32}, FOUR, 34},
    {"Warden", "D04_A_海溝", {32, 34}, FOUR, 30, {40, 25}},
    {"Whale", "D05_A_最後の岸", {21}, FOUR, 450, {16, 18}},
};

class Scenes : public StoryTest, public testing::WithParamInterface<StagedScene> {
 protected:
  // Leaves out position 0 and keeps the party's order, which the comparison in LeadOn respects:
  // {Ember, Bolla} is not {Bolla, Ember}.
  std::vector<int> followers() const {
    std::vector<int> ids;
    for (int p = 1; p < save->Party_GetEntryCnt(); ++p)
      ids.push_back(save->Party_GetChrIDSpecPos(p));
    return ids;
  }
};

TEST_P(Scenes, LeadOn) {
  const StagedScene& scene = GetParam();
  // Flags and party come before enter(), because some scenes begin on arrival and go by what is
  // set then.
  for (int flag : scene.flags) events.ms_EV_EF_ON(flag);
  for (int id : scene.party) {
    // So high that no result screen stops for Bolla's points.
    save->m_chr_sh(id, SaveDataManager::CHR_SH_LV) = 80;
    save->Chr_SetEntry(id, false);
    save->Party_Entry(id, false);
  }
  enter(scene.map, 0);
  if (scene.gate.x != -1) characters->Player_SetPosition(scene.gate.x, scene.gate.y);

  readUntil([&] { return events.CheckFlg(scene.leads_to); });
  // The end of the game is checked by the save's clear mark, and the test stops there without
  // reading on or comparing the party.
  if (scene.leads_to == ConstantName::FLG_GAME_CLEAR) {
    EXPECT_TRUE(save->m_user_clear_overwrite);
    return;
  }
  readAll();
  if (!scene.party_after.empty()) {
    EXPECT_EQ(followers(), scene.party_after);
  }
  wait(1);
  picture();
}

INSTANTIATE_TEST_SUITE_P(Story, Scenes, testing::ValuesIn(SCENES),
                         [](const auto& info) { return info.param.name; });
}  // namespace
