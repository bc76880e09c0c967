/*
 * Counts the steps until a fight comes, and checks at which place, on which vehicle and under
 * which flag one can come at all. The tables are filled before the area is registered, and
 * Register picks the list row that the questions after it are about.
 */
#include "characters/encount_controller.h"
#include "characters/character_manager.h"

#include "field/map_scene.h"
#include "progress/progress_test.h"

namespace {
using eRider = MapScene::eRider;

struct Encounters : ProgressTest {
  Encounters() {
    std::vector<TableRow> constants(45);
    for (size_t i = 28; i < 38; ++i) constants[i] = {{"value", 40}};
    fillTable(data.m_const, constants);
    fillTable(data.m_encnt_tbl,
              {{{"ctrl", 9}, {"rate_type", 4}}, {{"ctrl", 3}, {"rate_type", 2}, {"rate", 1}}});
    // The 3 can't be a row number in a table of two rows; it matches the ctrl of the second one.
    fillTable(data.m_encnt_list, {{{"map", 1}, {"tbl", 3}, {"x", 2}, {"y", 2}, {"w", 2}, {"h", 2}},
                                  {{"map", 1}, {"tbl", 3}, {"disable_flg", 7}}});
    area.Register(1, false, 0);
  }
  int steps(int rider) {
    for (int count = 1;; ++count)
      if (area.IsEncnt({}, rider)) return count;
  }
  // The comma makes the manager first, so that it exists when the area is created.
  EncountController& area =
      (managers.add<CharacterManager>(), Object::create("area").add<EncountController>());
};

TEST_F(Encounters, ComeAfterSoManySteps) {
  // One step to draw and then the 40 of the constants; on Riku it takes 52 after the draw.
  EXPECT_EQ(steps(eRider::None), 41) << "the first step only draws the number";
  EXPECT_EQ(steps(eRider::Riku), 53);
  CharacterManager::Instance()->m_encnt_one_step_encnt = true;
  EXPECT_EQ(steps(eRider::Riku), 1);
}

TEST_F(Encounters, BelongToAPlaceAVehicleAndAFlag) {
  // Two cells from (2, 2) on are x 0.48 to 0.96 and y -0.96 to -0.48: the first rectangle lies
  // inside, the second is to the right of it.
  const Rect here{0.5f, -0.7f, 0.2f, 0.2f}, there{2, -0.7f, 0.2f, 0.2f};
  EXPECT_TRUE(area.IsEncNeed(there, eRider::None));
  EXPECT_FALSE(area.IsEncNeed(there, eRider::Umi));
  events.ms_EV_EF_ON(7);
  EXPECT_FALSE(area.IsEncNeed(there, eRider::None));
  EXPECT_EQ(CharacterManager::Instance()->Encnt_SerachBtlBG(eRider::None), -1);
  events.ms_EV_EF_OFF(7);
  EXPECT_EQ(CharacterManager::Instance()->Encnt_SerachBtlBG(eRider::None), 1);
  area.Register(0, false, 0);
  EXPECT_TRUE(area.IsEncNeed(here, eRider::None));
  EXPECT_FALSE(area.IsEncNeed(there, eRider::None));
  for (int umi : {1, 2}) {
    // On Umi, 1 allows fights while flag 1300 is on, and 2 while it is off.
    area.Register(EncountController::UMI_CHECKER, false, umi);
    EXPECT_FALSE(area.IsEncNeed(here, eRider::None));
    EXPECT_EQ(area.IsEncNeed(here, eRider::Umi), umi == 2);
    events.ms_EV_EF_ON(1300);
    EXPECT_EQ(area.IsEncNeed(here, eRider::Umi), umi == 1);
    events.ms_EV_EF_OFF(1300);
  }
}
}  // namespace
