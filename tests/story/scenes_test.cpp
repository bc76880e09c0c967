#include "story/story_test.h"

// The staged scenes of the sample game, each from the state in which a player comes to it.
namespace {

enum { Ebb, Ember, Nacre, Bolla, Marl, Pim };
constexpr int BATTLE = -1;

struct StagedScene {
  const char* name;
  const char* map;
  std::vector<int> flags, party;  // before
  int leads_to;                   // a flag, or BATTLE
  std::vector<int> party_after = {};
  GridCell gate = {-1, -1};  // where it begins, unless on arrival
};

const StagedScene SCENES[] = {
    {"Opening", "E00_B_OP用", {1}, {}, 21, {Ebb, Ember}},
    {"MarlAfterASkip", "T00_A_オルナ", {2}, {}, 22, {Ebb, Ember, Marl}},
    {"Oda", "T00_B_大窯", {22}, {Ember, Marl}, 23},
    {"Crabs", "D00_A_干潟", {}, {Ember, Marl}, BATTLE, {}, {25, 15}},
    {"Bolla", "D00_A_干潟", {40}, {Ember, Marl}, 24, {Ebb, Ember, Bolla, Marl}},
    {"Pim",
     "D01_A_昆布の森",
     {},
     {Ember, Bolla, Marl},
     25,
     {Ebb, Ember, Bolla, Pim, Marl},
     {39, 27}},
    {"Sedge", "D01_A_昆布の森", {25}, {Ember, Bolla, Pim, Marl}, BATTLE, {}, {13, 8}},
    {"SedgeBeaten", "D01_A_昆布の森", {25, 41}, {Ember, Bolla, Pim, Marl}, 26},
    {"Nacre",
     "D02_A_難破船",
     {},
     {Ember, Bolla, Pim, Marl},
     27,
     {Ebb, Ember, Nacre, Bolla, Marl},
     {40, 6}},
    {"Crane", "D02_A_難破船", {27}, {Ember, Nacre, Bolla, Marl}, BATTLE, {}, {10, 25}},
    {"CraneBeaten", "D02_A_難破船", {27, 42}, {Ember, Nacre, Bolla, Marl}, 28},
    {"Ferry", "T01_A_マール号", {28}, {Ember, Nacre, Bolla, Marl}, 29, {Ebb, Ember, Nacre, Bolla}},
    {"Boat", "W00_A_低い国", {29}, {Ember}, 48},
    {"Bones", "D03_A_鯨骨門", {}, {Ember, Nacre, Bolla}, 31, {}, {19, 28}},
    {"SecondPlan", "D03_A_鯨骨門", {31}, {Ember, Nacre, Bolla}, BATTLE, {}, {19, 16}},
    {"NoThirdPlan", "D03_A_鯨骨門", {31, 43}, {Ember, Nacre, Bolla}, 32},
    {"Balloon", "W00_A_低い国", {32}, {Ember}, 49},
    {"Trench", "D04_A_海溝", {32}, {Ember, Nacre, Bolla}, 34},
    {"Warden", "D04_A_海溝", {32, 34}, {Ember, Nacre, Bolla}, BATTLE, {}, {40, 25}},
    {"WardenBeaten", "D04_A_海溝", {32, 34, 44}, {Ember, Nacre, Bolla}, 30},
    {"Whale", "D05_A_最後の岸", {}, {Ember, Nacre, Bolla}, BATTLE, {}, {16, 18}},
    {"Ending", "D05_A_最後の岸", {45}, {Ember, Nacre, Bolla}, 450},
};

class Scenes : public StoryTest, public testing::WithParamInterface<StagedScene> {
 protected:
  std::vector<int> party() const {
    std::vector<int> ids;
    for (int p = 0; p < save->Party_GetEntryCnt(); ++p)
      ids.push_back(save->Party_GetChrIDSpecPos(p));
    return ids;
  }
};

TEST_P(Scenes, LeadOn) {
  const StagedScene& scene = GetParam();
  for (int flag : scene.flags) events.ms_EV_EF_ON(flag);
  for (int id : scene.party) {
    save->Chr_SetEntry(id, false);
    save->Party_Entry(id, false);
  }
  enter(scene.map, 0);
  if (scene.gate.x != -1) characters->Player_SetPosition(scene.gate.x, scene.gate.y);

  if (scene.leads_to == BATTLE) return readUntil([&] { return cache->m_now_encnt_proc; });
  readUntil([&] { return events.CheckFlg(scene.leads_to); });
  if (scene.leads_to == ConstantName::FLG_GAME_CLEAR) {
    EXPECT_TRUE(save->m_user_clear_overwrite);
    return;
  }
  readAll();
  if (!scene.party_after.empty()) {
    EXPECT_EQ(party(), scene.party_after);
  }
  wait(1);
  picture();
}

INSTANTIATE_TEST_SUITE_P(Story, Scenes, testing::ValuesIn(SCENES),
                         [](const auto& info) { return info.param.name; });
}  // namespace
