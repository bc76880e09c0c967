#pragma once
#include <array>

#include "engine/scene/object.h"
#include "frame/buttons/button_types.h"
#include "menus/equip/equip_slot.h"

class MapMenu;

// The frame of the menu over the map. It knows which screen is current, makes and destroys their
// canvases, and slides from one to the next. The screens lie in layers: going deeper keeps the
// shallower one hidden as it is, and going back destroys the deeper one.
class MenuScene final : public Component {
 public:
  struct eMenu {
    enum Value : int { Top, Item, Status, Ride, Save, Psv, Eqp, Config, Help, Monster, Story, Skl };
  };
  struct sScreen {
    int state;
    const char* layout;  // Prefabs/Canvas/canvas_LAYOUT
    int layer;
  };
  // clang-format off
  static constexpr sScreen SCREENS[] = {
      {eMenu::Top,     "menu",    0},  // stands on the map
      {eMenu::Item,    "item",    1},
      {eMenu::Status,  "chara",   1},
      {eMenu::Ride,    "ride",    1},
      {eMenu::Save,    "save",    1},
      {eMenu::Psv,     "psv",     2},
      {eMenu::Eqp,     "equip",   2},
      {eMenu::Config,  "config",  1},
      {eMenu::Help,    "help",    1},
      {eMenu::Monster, "monster", 1},
      {eMenu::Story,   "story",   1},
  };
  // clang-format on
  // What the equipment and the passive screen start with.
  struct sErrand {
    EquipSlot slot;
    int prev_state = eMenu::Item;  // where it returns to
    Action func_changed;           // lets that screen show the change
  };

  // --- for the map
  void Initialize(MapMenu& map);
  bool TurnProc();  // one frame; true once it is closed
  void Free();
  void FinishMenu();

  // --- for the screens
  void ChangeMenu(int state, bool remove_force = false);
  void Top_MenuEnd();
  void SetAutoSaveEnable() { m_is_autosave = true; }
  void Eqp_Setup(int e, const EquipSlot& slot, const Action& func_changed);  // and goes there
  void Psv_Setup(int vnk_id, const Action& func_changed);
  void Save_ChangeTurn(int e);  // a SaveUICtrl::eProc
  const sErrand& GetErrand() const { return m_errand; }

  int GetState() const { return m_menu_state; }
  bool IsAtRest() const { return m_turn_state == eTurn::Main && !m_slide && !m_is_finish; }
  Object* GetCanvas(int state) const;
  static int GetCanvasLayer(int state);

 private:
  enum class eTurn { Init, Init_Eff, Main, End, End_Eff, Fad_Wait };
  static constexpr int LAYER_LEN = 4;
  static constexpr float FAD_IN_TIME = 0.1f, FAD_OUT_TIME = 0.1f, CANVAS_MOVE_TIME = 0.1f,
                         FINISH_FADE_TIME = 0.125f;
  static constexpr const char* CANVAS_MOVE_TGT = "root";
  static constexpr const char* CANVAS_UTIL_BACK_BTN = "panel_back_btn";

  struct sSlot {
    int state = eMenu::Top;
    Ref<Object> canvas;
  };

  void TurnInit();
  void TurnEndEffect();
  void TurnFadeWait();
  bool FinishProc();

  bool CreateCanvas(int state);
  void DestoryCanvas(int state);
  void InitializeCanvas(int state);
  void ProcCanvas();
  void Config_Initialize(Object& canvas);
  void Save_Initialize(Object& canvas);

  // --- the slide from the previous screen to the current one
  Routine CanvasMoveStaging(bool is_layer_up, int now, int old);
  void CanvasMoveEnd(int now, int old);
  void StopSlide();
  Object* GetPanel(int state) const;
  void SetShift(int state, float widths);
  void SetDrawn(int state, bool drawn);
  void SetSliding(int now, int old, bool sliding);

  Ref<MapMenu> m_map;
  std::array<sSlot, LAYER_LEN> m_canvas_list;  // the first stays empty: the map owns the top menu
  int m_menu_state = eMenu::Top, m_menu_next_state = eMenu::Top, m_menu_prev_state = eMenu::Top;
  eTurn m_turn_state = eTurn::Init;
  RunningRoutine m_slide;
  sErrand m_errand;
  int m_save_e = 0;
  int m_load_file = -1;  // to be loaded once the menu is closed
  bool m_is_first_turn = false, m_is_autosave = false, m_is_title_back = false;
  bool m_is_finish = false, m_is_finish_start = false, m_remove_force = false;
};
