#include "characters/encount_controller.h"
#include "characters/event_controller.h"
#include "data/constant_index.h"
#include "field/walks_test.h"

// Whoever does just what the story log says meets somebody on the way to every boss, or he comes
// there without the experience that he needs.
namespace {
struct Way {
  const char* map;
  // Cells to go to. Where a scene comes in between, it puts the party there.
  std::vector<std::pair<int, int>> stops;
};
const Way WAYS[] = {
    {"D00_A_干潟", {{17, 17}}},
    {"D01_A_昆布の森", {{34, 28}, {7, 9}}},
    {"D02_A_難破船", {{39, 12}, {42, 22}, {10, 31}}},  // the log sends him to the Varnek
    {"D03_A_鯨骨門", {{19, 24}, {19, 11}}},
    {"D04_A_海溝", {{46, 26}}},
};

struct Ways : WalksTest {
  bool sceneBegins() {
    return std::ranges::any_of(characters->m_evts, [](const auto& event) {
      return event->IsEventer(*EventManager::Instance());
    });
  }
  // How many steps enemies let pass at most.
  int patience(const EncountController& area) {
    const int first = data->Encnt_Tbl_GetArrNumFromCtrlAndID(area.GetTblNumber(), 1);
    return data->Const_Get_Value_Int(ConstantIndex::CONST_ENC_RATE_VERY_LOW_MIN + 1 +
                                     2 * data->Encnt_Tbl_GetRateType(first));
  }
};

TEST_F(Ways, LeadNobodyPastAllEnemies) {
  for (const Way& way : WAYS) {
    enter(way.map, 0);
    ride(true);
    std::map<const EncountController*, int> steps;
    for (auto [x, y] : way.stops) {
      walker().Tgt_Register(feet(x, y) + Vec2{0, 0.12f});
      while (walker().Tgt_IsEnable() && !sceneBegins()) {
        go({}, 1);
        if (!walker().CheckMoveDistanceOverOneChipSize()) continue;
        for (const auto& area : characters->m_encnts)
          steps[area] += area->IsEncNeed(characters->GetMainCollRect(), eRider::None);
      }
      walker().Move_SetPosition(feet(x, y));
    }
    std::string counted;
    bool meets = false;
    for (const auto& [area, count] : steps) {
      if (count == 0) continue;
      counted += fmt::format(" {} steps where enemies wait up to {}.", count, patience(*area));
      meets = meets || count > patience(*area);  // the first step begins the wait
    }
    EXPECT_TRUE(meets) << way.map << ":" << counted;
  }
}
}  // namespace
