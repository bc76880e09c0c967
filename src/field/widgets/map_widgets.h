#pragma once
#include <functional>

#include "engine/ui/canvas.h"

class MapMenuButton;
class Map_CheckBtn;
class Map_Item;
class Map_Log;
class Map_Minimap;
class Map_RockController;
class Map_Tag;
class PadController;
class WarpUIController;

// The map's own interface: knows its widgets, and fades them away while something else needs the
// place.
class MapWidgets final : public Component {
 public:
  static MapWidgets* Live();  // none unless the map is the scene of now

  void fields(Fields& f) override;
  void Initialize(std::function<void(int p)> func_warp);

  Map_Minimap& Minimap() const;
  Map_Log& Log() const;
  Map_Tag& Tags() const;
  Map_CheckBtn& CheckBtn() const;
  MapMenuButton& MenuBtn() const;
  Map_Item& Item() const;
  WarpUIController& WarpList() const;
  Map_RockController& Rock() const;
  PadController& Pad() const;

  // Neither does anything during a staged event, nor with input_active_skip while an event has
  // switched the input off.
  void UI_HideProc(bool fade_skip, bool input_active_skip);
  void UI_ShowProc(bool fade_skip, bool input_active_skip);
  bool UI_IsFadingIn() const { return m_ui_show.running(); }
  // For screens that need its place: false hides it, and keeps it hidden until true comes.
  std::function<void(bool)> UI_Switch();
  void MapUISetActive(bool active);  // at once, whatever fades
  void UI_SetActive(bool active);
  void UI_SetInputActive(bool enable);
  void UI_Ctrl_Stop();  // ends what the widgets are announcing or animating
  // The time of this frame for what is announced once: none while nobody sees it.
  static float NoticeTime();
  Group& UI_GetMapUIGroup() const { return *m_map_ui_group; }

  bool m_ui_show_cancel = false;  // a screen that hid it is open

 private:
  static constexpr float UI_HIDE_TIME = 0.15f, UI_SHOW_TIME = 0.25f;

  Routine UI_Hide_Async(double end);
  Routine UI_Show_Async(double end);

  Ref<Group> m_map_ui_group;
  RunningRoutine m_ui_hide, m_ui_show;
  Ref<Map_Minimap> m_minimap_ctrl;
  Ref<Map_Log> m_log_ctrl;
  Ref<Map_Tag> m_tag_ctrl;
  Ref<Map_CheckBtn> m_check_btn_ctrl;
  Ref<MapMenuButton> m_menu_btn_ctrl;
  Ref<Map_Item> m_item_ctrl;
  Ref<WarpUIController> m_warp_ui;
  Ref<Map_RockController> m_rock_sts_ctrl;
  Ref<PadController> m_pad;
};
