#include "engine/draw/tile_map.h"
#include "support/field_test.h"

// Whoever goes behind the crown of the giant kelp can still be seen.
TEST_F(FieldTest, TreetopsTurnFaintOverTheParty) {
  enter("D01_A_昆布の森", 0);
  listen();
  const auto goTo = [&](int x, int y) {
    characters->Player_SetPosition(x, y);
    characters->Player_PartyFollowInitialize();
    wait(0.5);
    return TileMap::current()->clearing.strength;
  };
  EXPECT_EQ(goTo(23, 13), 1);
  screenshot("behind_the_crown");
  EXPECT_EQ(goTo(32, 17), 0);
}
