/*
 * Holds the map's widgets together and decides when their common group can be seen and touched.
 * Hiding and showing are two routines that fade the group's opacity, and starting one stops the
 * other, so they never pull against each other. Screens that need the place get a switch from
 * UI_Switch, which also blocks every fade-in until they give the place back. A staged event makes
 * both fades refuse to start.
 */
#include "field/widgets/map_widgets.h"

#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "field/map_scene.h"
#include "field/objects/warp_ui_controller.h"
#include "field/widgets/map_check_btn.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_menu_button.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_rock_controller.h"
#include "field/widgets/map_tag.h"
#include "frame/input/pad_controller.h"
#include "script/event_manager.h"

namespace {
// Without an event manager nothing holds the interface back.
bool IsUIKept(bool input_active_skip) {
  const EventManager* evt_m = EventManager::Instance();
  return evt_m &&
         (evt_m->m_chr_event_now_proc || (input_active_skip && !evt_m->m_chr_input_enable));
}
}  // namespace

MapWidgets* MapWidgets::Live() {
  MapScene* map = MapScene::Live();
  return map ? &map->Widgets() : nullptr;
}

void MapWidgets::fields(Fields& f) {
  // Reports a missing widget when the fields are bound, which is why the accessors below
  // dereference without a check.
  auto need = [&](const char* name, auto& widget) {
    f(name, widget);
    if (!widget) f.fail(name, "the map can't do without it");
  };
  need("group", m_map_ui_group);
  need("minimap", m_minimap_ctrl);
  need("log", m_log_ctrl);
  need("tags", m_tag_ctrl);
  need("check", m_check_btn_ctrl);
  need("menu", m_menu_btn_ctrl);
  need("item", m_item_ctrl);
  need("warpList", m_warp_ui);
  need("rock", m_rock_sts_ctrl);
  need("pad", m_pad);
}

Map_Minimap& MapWidgets::Minimap() const {
  return *m_minimap_ctrl;
}
Map_Log& MapWidgets::Log() const {
  return *m_log_ctrl;
}
Map_Tag& MapWidgets::Tags() const {
  return *m_tag_ctrl;
}
Map_CheckBtn& MapWidgets::CheckBtn() const {
  return *m_check_btn_ctrl;
}
MapMenuButton& MapWidgets::MenuBtn() const {
  return *m_menu_btn_ctrl;
}
Map_Item& MapWidgets::Item() const {
  return *m_item_ctrl;
}
WarpUIController& MapWidgets::WarpList() const {
  return *m_warp_ui;
}
Map_RockController& MapWidgets::Rock() const {
  return *m_rock_sts_ctrl;
}
PadController& MapWidgets::Pad() const {
  return *m_pad;
}

void MapWidgets::Initialize(std::function<void(int)> func_warp) {
  m_menu_btn_ctrl->MenuBtn_Initialize();
  m_check_btn_ctrl->Initialize();
  m_tag_ctrl->Initialize();
  m_log_ctrl->Initialize();
  m_item_ctrl->Initialize();
  m_warp_ui->Initialize(std::move(func_warp), UI_Switch());
  m_rock_sts_ctrl->Initialize(UI_Switch());
}

void MapWidgets::UI_Ctrl_Stop() {
  m_minimap_ctrl->Stop();
  m_tag_ctrl->KillCoroutine(true);
  m_log_ctrl->Stop();
}

float MapWidgets::NoticeTime() {
  const MapWidgets* widgets = Live();
  // Anything short of full opacity counts as hidden, so announcements also pause during the fades.
  // With no live map the frame's time passes as usual.
  const bool hidden = widgets && Group::opacityOf(widgets->m_map_ui_group->object()) < 1;
  return hidden ? 0 : Time::delta();
}

// --- hiding and showing

void MapWidgets::UI_HideProc(bool fade_skip, bool input_active_skip) {
  if (IsUIKept(input_active_skip) || m_ui_hide) return;
  m_ui_show.stop();
  // Touches end before the fade begins, so a button that is on its way out can't be pressed.
  UI_SetInputActive(false);
  m_ui_hide = start(UI_Hide_Async(Time::now() + (fade_skip ? 0 : UI_HIDE_TIME)));
}

Routine MapWidgets::UI_Hide_Async(double end) {
  for (;; co_yield Wait::frame()) {
    const float rest = Util::RestRate(end, Time::now(), UI_HIDE_TIME);
    // Taking the minimum keeps a fade-in that was cut off at 0.4 from jumping up: it stays at 0.4
    // until the remaining share has sunk below that. A skipped fade ends at the present time and
    // is over in its first pass.
    m_map_ui_group->opacity = std::min(m_map_ui_group->opacity, rest);
    if (rest <= 0) break;
  }
  // Reached only by a fade that runs to its end. One that UI_ShowProc stops leaves the minimap and
  // the pad as they were.
  m_minimap_ctrl->Stop();
  m_pad->FadeProc(false, false);
}

void MapWidgets::UI_ShowProc(bool fade_skip, bool input_active_skip) {
  if (m_ui_show_cancel || IsUIKept(input_active_skip) || m_ui_show) return;
  m_ui_hide.stop();
  m_ui_show = start(UI_Show_Async(Time::now() + (fade_skip ? 0 : UI_SHOW_TIME)));
}

Routine MapWidgets::UI_Show_Async(double end) {
  for (;; co_yield Wait::frame()) {
    const float rest = Util::RestRate(end, Time::now(), UI_SHOW_TIME);
    // The mirror of the fade-out: from 0.6 the opacity holds until the fade has passed 0.6 of its
    // own way. Input comes back only after the loop.
    m_map_ui_group->opacity = std::max(m_map_ui_group->opacity, 1 - rest);
    if (rest <= 0) break;
  }
  UI_SetInputActive(true);
}

std::function<void(bool)> MapWidgets::UI_Switch() {
  return [self = Ref(this)](bool show) {
    if (!self) return;
    // Set before the call, since UI_ShowProc refuses while it is true. It is also set when an
    // event keeps UI_HideProc from hiding, so fade-ins stay blocked until the screen closes.
    self->m_ui_show_cancel = !show;
    if (show) {
      self->UI_ShowProc(false, false);
    } else {
      self->UI_HideProc(false, false);
    }
  };
}

void MapWidgets::MapUISetActive(bool active) {
  if (active) return UI_SetInputActive(true);
  // A fade-in that is cut short counts as done.
  if (m_ui_show) UI_SetInputActive(true);
  m_ui_hide.stop();
  m_ui_show.stop();
  UI_SetActive(false);
}

void MapWidgets::UI_SetActive(bool active) {
  m_map_ui_group->object().setActive(active);
  if (!active) m_minimap_ctrl->Stop();
}

void MapWidgets::UI_SetInputActive(bool enable) {
  // Switching off leaves the opacity alone, so that a fade-out can still be seen. Switching on
  // also forces the group active and fully opaque.
  m_map_ui_group->interactable = m_map_ui_group->blocksTouches = enable;
  if (!enable) return;
  m_map_ui_group->opacity = 1;
  m_map_ui_group->object().setActive(true);
}
