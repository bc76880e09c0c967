/*
 * Checks two buttons over the map: the one for the menu, which fades out while the party walks,
 * and the one for checking, whose canvas is enabled only while the leader stands before something.
 */
#include "field/widgets/map_check_btn.h"
#include "frame/buttons/btn_anim.h"
#include "widgets_test.h"

// The buttons that come and go with what the party does.
namespace {
struct MapButtons : WidgetsTest {};

TEST_F(MapButtons, TheMenusLeavesTheViewFreeWhileThePartyWalks) {
  town();
  const Group& menu = component<Group>("all/menu");
  ASSERT_EQ(menu.opacity, 1);
  press("Left", 3);
  EXPECT_LT(menu.opacity, 1);
  wait(0.17);
  EXPECT_EQ(menu.opacity, 0) << "it is gone before it comes back";
  EXPECT_FALSE(menu.interactable);
  press("Right", 3);
  wait(0.15);
  EXPECT_EQ(menu.opacity, 0) << "a short stop isn't worth it";
  // After 0.15 of rest it was still hidden, and 0.3 more must be enough for the whole return.
  wait(0.3);
  EXPECT_EQ(menu.opacity, 1);
  EXPECT_TRUE(menu.interactable);
}

TEST_F(MapButtons, TheMagnifierIsThereOnlyBeforeSomething) {
  fillTable(data->m_trsr, {{{"map", orna()}, {"x", X}, {"y", Y}, {"item_type", +eTrsr::Gold}}});
  save->Trsr_Initialize();
  town();
  for (int hidden : {0, 40, 100}) {
    save->Sys_SetPadAlpha(hidden);
    widgets().CheckBtn().SetAlpha(false);
    // From the cell below the chest it can be checked, from three cells below it cannot.
    stand(X, Y + 1);
    // The setting is a percentage of transparency: 40 gives an alpha of 0.6. At 100 the button is
    // invisible but its canvas stays enabled, and SeCancel is set.
    EXPECT_FLOAT_EQ(component<Image>("check/button").color.a, 1 - static_cast<float>(hidden) / 100);
    EXPECT_EQ(component<Btn_Down>("check/button").SeCancel, hidden == 100);
    EXPECT_TRUE(component<Canvas>("all/check").isEnabled());
    stand(X, Y + 3);
    EXPECT_FALSE(component<Canvas>("all/check").isEnabled());
  }
}
}  // namespace
