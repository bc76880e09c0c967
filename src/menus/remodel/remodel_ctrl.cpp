/*
 * Shows saved and planned levels side by side: as numbers, as a magazine count with an arrow, and
 * as three triangles laid over the same middle. Show drives all three from one plan, and
 * SetCorners turns levels into corner positions. The slot icons are separate and show just the
 * planned state.
 */
#include "menus/remodel/remodel_ctrl.h"

#include "core/util_math.h"
#include "engine/scene/needed.h"
#include "frame/windows/item_ui_data_view.h"
#include "menus/remodel/remodel_util.h"

void Remodel_Ctrl::fields(Fields& f) {
  needed(f)("magazines", m_mag_num)("arrow", m_mag_text_yaji)("magazinesAfter", m_mag_text_2);
  needed(f)("saved", m_blue)("common", m_lightblue)("planned", m_red);
  f("values", m_nums);
}

void Remodel_Ctrl::Show(const RemodelPlan& plan) {
  constexpr int kMag = RemodelPlan::KAIZOU_ST_MAG;
  UpdateNum(plan);
  UpdateData_Mag(plan.Value(kMag, plan.Saved()), plan.Value(kMag, plan.Planned()));
  Update_Graph(plan);
}

void Remodel_Ctrl::UpdateNum(const RemodelPlan& plan) {
  for (int kind = 0; kind < CORNERS; ++kind)
    Remodel_Util::ShowAfter(*m_nums[kind], plan.Value(kind, plan.Saved()),
                            plan.Value(kind, plan.Planned()));
}

void Remodel_Ctrl::UpdateData_Mag(int num, int up) {
  m_mag_num->setText(std::to_string(num));
  m_mag_text_yaji->object().setActive(up != num);
  m_mag_text_2->object().setActive(up != num);
  Remodel_Util::ShowAfter(*m_mag_text_2, num, up);
}

void Remodel_Ctrl::Update_Graph(const RemodelPlan& plan) {
  RemodelPlan::Levels common = plan.Planned();
  // The smaller level of each kind is what both share: saved 3 and planned 5 give 3, saved 5 and
  // planned 2 give 2.
  for (int kind = 0; kind < CORNERS; ++kind)
    common[kind] = std::min(common[kind], plan.Saved()[kind]);
  SetCorners(*m_lightblue, plan, common);
  SetCorners(*m_blue, plan, plan.Saved());
  SetCorners(*m_red, plan, plan.Planned());
}

void Remodel_Ctrl::SetCorners(CreateTriangle& triangle, const RemodelPlan& plan,
                              const RemodelPlan::Levels& levels) {
  auto radius = [&](int kind, float base) {
    const int level = levels[kind], max = plan.LevelMax(kind);
    // This also catches a maximum of 0, which would leave Map an empty range; such a corner lies
    // at the full 200.
    if (level >= max) return m_flo_size;
    return Util::Map(static_cast<float>(level), 0, static_cast<float>(max), base, m_flo_size);
  };
  auto lower = [&](int kind) {
    // The two axes start apart and meet at the maximum: defence goes from (50, -90) at level 0 to
    // (200, -200).
    return Vec2{radius(kind, m_defspd_flo_size_x), radius(kind, m_defspd_flo_size_y)};
  };
  triangle.Setup({0, radius(RemodelPlan::KAIZOU_ST_ATK, m_fast_flo_size)},
                 lower(RemodelPlan::KAIZOU_ST_DEF) * Vec2{1, -1},
                 lower(RemodelPlan::KAIZOU_ST_SPD) * Vec2{-1, -1});
}

void RemodelSlotIcons::Update_Slot(const RemodelSlots& slots) {
  // Stops at the shorter of the two, so icons beyond the row's slots are left as they are.
  for (int slot = 0; slot < std::min<int>(std::ssize(m_slots), slots.Length()); ++slot)
    ItemUIDataView::SetIconDataAtTexture(
        *m_slots[slot], slots.Planned()[slot] ? m_release_icon : NON_RELEASE_ICON, Color{});
}
