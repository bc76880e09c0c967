/*
 * Visits the chests of the sample game in each language, opens them with the key from the cell
 * below and checks that the log names what they held. A last test opens the menu and checks that
 * it takes over the minimap's marks and returns them.
 */
#include "characters/treasure_controller.h"
#include "engine/draw/tile_map.h"
#include "field/scene/map_menu.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_minimap.h"
#include "widgets_test.h"

// The chests of the sample game, where they stand.
namespace {
struct SampleChests : WidgetsInLanguage {
  void visit(int map_id) {
    map = &enter(data->Map_GetResNameFromID(map_id), 0);
    listen();
    // Clears the map's events, which could otherwise come between standing before a chest and
    // opening it.
    characters->Evt_Clear();
  }
};
INSTANTIATE_TEST_SUITE_P(, SampleChests, LANGUAGES);

TEST_P(SampleChests, EachOpensFromBelowAndTellsWhatItHeld) {
  for (int id = 0; id < data->m_trsr.len(); ++id) {
    SCOPED_TRACE(id);
    const int type = data->Trsr_GetItemType(id);
    // Monsters would start a battle instead of filling the log.
    if (type == eTrsr::Eny) continue;
    // The map is entered only when the next chest lies on another one. The test for no map comes
    // first, as nothing is loaded in the first round.
    if (!map || cache->m_map_id != data->Trsr_GetMapID(id)) visit(data->Trsr_GetMapID(id));
    stand(data->Trsr_GetX(id), data->Trsr_GetY(id) + 1);
    press("Return");
    wait(0.8);
    EXPECT_FALSE(save->Trsr_IsFree(id));
    if (type == eTrsr::Varnek) {
      EXPECT_TRUE(save->Vnk_IsEntry(data->Trsr_GetItemID(id)));
      // This kind opens a message, which must be closed before the next chest can be reached.
      press("Escape");
      wait(0.5);
      ASSERT_FALSE(ui().SysMes_IsEnabled());
    } else {
      EXPECT_FALSE((Prize{type, data->Trsr_GetItemID(id)}.Name().empty()));
      EXPECT_FALSE(text("log/slide/text").empty());
      expectFit();
    }
  }
}

TEST_F(WidgetsTest, TheMenuBorrowsTheMinimapAndGivesItBack) {
  map = &enter(data->Map_GetResNameFromID(0), 0);
  listen();
  screenshot("minimap_world");
  press("X");
  wait(1.5);
  screenshot("minimap_menu");
  // The marks are moved under the menu's picture, not copied, so they have to be handed back on
  // closing.
  EXPECT_EQ(object("marks").parent(), &map->Menu().Menu_GetMapImg()->object());
  EXPECT_TRUE(shown("marks/labels"));
  // Changed while the menu is open, the size must apply once the window is back: 0 means a width
  // of 240.
  save->Sys_SetMinimapSize(0);
  press("Escape");
  wait(1.5);
  EXPECT_TRUE(shown("minimap/window/picture/marks"));
  EXPECT_EQ(object("minimap/window").size().x, 240);
}
}  // namespace
