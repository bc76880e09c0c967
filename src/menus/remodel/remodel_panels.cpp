/*
 * Draws the two kinds of planning panel and reports what the player does on them, without changing
 * the plan here. The level panel works in changes against the saved level and hands slides to
 * on_slide. The slot panel remembers which slot had the focus, so that a click can be judged
 * before FollowFocus moves on.
 */
#include "menus/remodel/remodel_panels.h"

#include <fmt/format.h>

#include "core/util_extension.h"
#include "data/locale_text_names.h"
#include "engine/scene/needed.h"
#include "frame/windows/item_ui_data_view.h"
#include "menus/common/ware.h"
#include "menus/remodel/remodel_util.h"

using namespace LocaleTextNames;

// --- levels

void RemodelLevelPanel::fields(Fields& f) {
  needed(f)("name", m_name)("now", m_now)("after", m_after)("level", m_level);
  needed(f)("levelBar", m_level_bar)("slider", m_slider)("base", m_base)("addition", m_addition);
  needed(f)("removal", m_removal)("caution", m_caution);
}

void RemodelLevelPanel::onCreate() {
  m_slider->listeners.push_back([self = Ref(this)](float value) {
    if (self && self->on_slide) self->on_slide(TruncToInt(value));
  });
}

void RemodelLevelPanel::Show(const RemodelPlan& plan, int kind) {
  const int saved = plan.Saved()[kind], planned = plan.Planned()[kind];
  // The slider's range has to hold the planned level even when the endurance no longer bears it.
  const int stop = std::max(plan.LevelStop(kind), planned);
  const int now = plan.Value(kind, plan.Saved());
  m_name->setNumber(Remodel_Util::ROW_TITLES[kind]);
  m_now->setText(std::to_string(now));
  Remodel_Util::ShowAfter(*m_after, now, plan.Value(kind, plan.Planned()));
  m_level->setText(planned == saved ? fmt::format("Lv. {}", saved)
                                    : fmt::format("Lv. {} → {}", saved, planned));
  m_caution->setActive(plan.IsWornOut(kind));

  Slider_SetW(saved, stop, plan.LevelMax(kind));
  // Saved 3, planned 5 and stop 8 give a slider from -3 to 5 that stands at 2.
  Slider_Set(plan.Change(kind), -saved, stop - saved);
  Init_Gauge(saved, planned, stop);
}

void RemodelLevelPanel::Slider_SetW(int level, int stop, int max) {
  auto width = [&](int full, int share) {
    // Multiplies before it divides, as whole numbers would lose the share: a stop of 8 out of 12
    // gives 520 * 8 / 12 = 346. A maximum of 0 gives no width.
    return static_cast<float>(max <= 0 ? 0 : std::min(full * share / max, full));
  };
  Util_Extension::SetSizeDeltaW(*m_level_bar, width(LEVEL_BAR_W, level));
  Util_Extension::SetSizeDeltaW(m_slider->object(), width(STOP_BAR_W, stop));
}

void RemodelLevelPanel::Slider_Set(int now, int min, int max) {
  m_slider->min = static_cast<float>(min);
  m_slider->max = static_cast<float>(max);
  m_slider->setValue(static_cast<float>(now), false);
}

void RemodelLevelPanel::Init_Gauge(int saved, int planned, int stop) {
  auto fill = [&](Object& part, int level) {
    const float share = stop > 0 ? static_cast<float>(level) / static_cast<float>(stop) : 0;
    part.setAnchors({0, 0}, {std::min(share, 1.0f), 1});
  };
  // With saved 3, planned 5 and stop 8 the base and the removal end at 3/8 and the addition at
  // 5/8. With planned 2 the base and the addition end at 2/8, and the removal sticks out to 3/8.
  fill(*m_base, std::min(saved, planned));
  fill(*m_addition, planned);
  fill(*m_removal, saved);
}

// --- slots

void RemodelSlotPanel::fields(Fields& f) {
  needed(f)("itemIcon", m_item_icon)("itemName", m_item_name)("summary", m_summary);
  f("focus", m_connector)("icons", m_icons);  // left to whoever includes the panel
}

void RemodelSlotPanel::Open(int slot) {
  m_connector->Initialize(m_pos_num = slot);
}

void RemodelSlotPanel::Show(const RemodelSlots& slots) {
  const Ware material(slots.ItemID());
  m_icons->Update_Slot(slots);
  ItemUIDataView::SetIcon(*m_item_icon, material.kind, material.row, 1, false);
  m_item_name->setText(material.Name());
  // One slot planned of two still locked, with four materials in hand, reads 1/2 and then 4 in the
  // brackets.
  m_summary->setText(fmt::format("{}/{} ({} {})", slots.NewCount(), slots.LockedCount(),
                                 GetLocaleText(KAIZOU_SYOJI_ID), slots.Owned()));
}

bool RemodelSlotPanel::FollowFocus() {
  const int slot = m_connector->GetCursorP();
  // The comparison uses the old slot while the new one is stored, so a second call in the same
  // frame reports no move.
  return std::exchange(m_pos_num, slot) != slot;
}
