#pragma once
#include <optional>
#include <string>
#include <vector>

#include "characters/map_stage.h"
#include "data/map_rules.h"
#include "engine/draw/camera.h"
#include "engine/ui/graphic.h"
#include "field/loading/map_arrival.h"
#include "field/loading/map_request.h"
#include "field/scene/map_screens.h"
#include "field/widgets/map_widgets.h"

class CharacterManager;
class EventManager;
class MapMenu;
class MapMove;
class MapParty;
class MapRiding;
class ResolutionConverter;

class MapSceneObject final : public SettingsOf<MapSceneObject> {
 public:
  float InitEventFadeOutTime = 0.15f;         // until a loaded map is seen
  std::vector<Ref<Sprite>> m_emotionSprites;  // touch icons: talk, question, exclamation
  void fields(Fields& f) override {
    f("InitEventFadeOutTime", InitEventFadeOutTime)("m_emotionSprites", m_emotionSprites);
  }
};

// The scene of the map: drives all that is on it once a frame, and hands over to the next map, the
// menu, battles and the title. Its parts are reached through it.
//
// Sources in scene/, one a concern: map_scene (the frame), map_change, map_battle, map_title,
// map_low_mode, map_stage.
class MapScene : public MapStage {
 public:
  MapScene();
  static MapScene* Live();  // none unless the map is the scene of now

  using eRider = ::eRider;
  enum : int {
    TURN_INIT = 0,
    TURN_MAIN = 1,
    TURN_MENU_INIT = 10,
    TURN_MENU = 11,
    TURN_MENU_FINISH_PREV = 12,
    TURN_MENU_FINISH_FAD_WAIT = 13,
    TURN_BTL_INIT = 20,
    TURN_BTL = 21,
    TURN_BTL_AFTER = 22,
    TURN_TITLE_BACK_AFTER = 99
  };

  void fields(Fields& f) override;
  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;
  int GetTurnState() const { return m_turn_state; }
  void SetTurnState(int turn) { m_turn_state = turn; }
  bool IsSkipWind(const EventManager& evt_m);  // the wind doesn't push the leader in this frame

  Ref<MapSceneObject> SelfData;
  Ref<Camera> m_cam_main;
  Ref<CharacterManager> m_chr_m;

  MapWidgets& Widgets() const { return *m_widgets; }
  MapScreens& Screens() const { return *m_screens; }
  MapParty& Party() const;
  MapMove& Move() const;
  MapRiding& Riding() const;
  MapMenu& Menu() const;
  const MapArrival& Arrival() const { return m_arrival; }

  // --- for windows, and for those who stand on the map: map_stage
  void UI_HideProc(bool fade_skip, bool input_active_skip) override;
  void UI_ShowProc(bool fade_skip, bool input_active_skip) override;
  MinimapMarks& Marks() const override;
  std::span<const Ref<Sprite>> EmotionSprites() const override;
  bool CheckMapFirstEventEnd() const override { return m_arrival.CheckMapFirstEventEnd(); }
  bool IsOnSeaOrSky() const override;
  bool Warp_Go(const std::string& map_name, int location) override;
  void Log_Register(int type, int id, int count) override;
  void Rider_SetupUI(int rider) override;
  void Rider_Varnek_Layout() override;
  void Ride_ProcStart(int next_varnek_id) override;

  // --- another map
  void Load_RequestMapChange(MapRequest request);  // dropped while the loading screen is up
  Routine Load_MapData(MapRequest request);        // for a caller who drives the load
  bool Load_IsProc() const { return m_load_proc; }
  // Whether the last try to go there from this map came to nothing.
  bool Load_HasFailed(const std::string& map_name) const { return m_load_failed_map == map_name; }

  // --- battle. Whoever starts one has written it into UserCacheManager.
  void Btl_StartProc(bool eff_skip, bool eff_only) override;
  bool Btl_IsStart() const override { return m_btl_start; }
  bool Btl_IsEffStart() const { return m_btl_eff_start; }

  // --- title
  void RequestChangeTitleScene(bool from_menu = false);
  // Notes where the party stands, for the next save. Without a leader the last place holds.
  void SaveDataCreate();

  void OpSkip_SetAlpha(float alpha) {  // of the button that skips the opening
    if (m_menu_op_skip_cvs_grp) m_menu_op_skip_cvs_grp->opacity = alpha;
  }

  // --- the low-load mode and its smaller picture
  void LowMode_Apply();  // as the options have it
  static bool Resolution_CanRegister();
  void Resolution_Register();
  void Resolution_Destroy();
  void Resolution_Switch(bool enable);
  bool Resolution_CheckEnable() const { return m_resoluiton_ctrl; }

 private:
  // --- the frame
  void TurnInit();
  void TurnMain();
  bool Turn_Proc();  // false when the state has nothing to do
  bool OpSkip_Proc();
  static void OpSkip_Start();
  bool Screens_IsOpen();
  bool Windows_Proc();
  bool BackKey_Proc();
  void Keys_Proc();
  bool Buttons_Proc(bool& front_check);
  static void TitleBack_Start();
  bool Input_Take();
  bool CanGetOffByKey() const;
  uint64_t m_input_frame = 0;  // the last one in which the map had the input
  double m_input_since = 0;
  Ref<Canvas> m_menu_op_skip_cvs;
  Ref<Group> m_menu_op_skip_cvs_grp;
  Ref<Object> m_menu_op_skip_btn;

  // --- another map
  void Load_MapChangeSetup();
  void Load_GiveUp(const MapRequest& request);
  void Load_RequestMapChange_OP_Skip();
  void Warp_Choose(int p);
  bool m_load_proc = false;    // nothing else happens meanwhile
  bool m_load_no_map = false;  // there is nothing to show: back to the title
  std::optional<std::string> m_load_failed_map;
  MapArrival m_arrival;

  // --- battle
  struct eBtlEff {
    enum Value : int { Eff_Create, Eff_Wait, Finish };
  };
  void Btl_Proc_Init();
  void Btl_Proc();
  void Btl_EffCreate();
  static Routine Btl_ChangeScene();
  bool m_btl_start = false, m_btl_eff_start = false, m_btl_eff_skip = false, m_btl_eff_only = false;
  int m_btl_eff_p = -1, m_btl_eff_proc = eBtlEff::Eff_Create;

  // --- title
  static Routine ChangeTitleScene(bool from_menu);

  // --- its parts
  Ref<MapWidgets> m_widgets;
  Ref<MapScreens> m_screens;
  Ref<MapParty> m_party;
  Ref<MapMove> m_move;
  Ref<MapRiding> m_riding;
  Ref<MapMenu> m_menu;
  Ref<ResolutionConverter> m_resoluiton_ctrl;
};
