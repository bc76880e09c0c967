#pragma once
#include <array>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "data/map_rules.h"
#include "engine/assets/effect_data.h"
#include "engine/draw/camera.h"
#include "engine/draw/drawable.h"
#include "engine/scene/template.h"
#include "engine/ui/graphic.h"
#include "field/map_data_object.h"
#include "field/widgets/map_widgets.h"
#include "frame/effects/qv_xml_anim_data.h"
#include "frame/scenes/base_scene.h"

class AStar;
class BountyCtrl;
class CharacterManager;
class Chara_GraphicInterface;
class EventManager;
class MainPlayerController;
class MapRideController;
class MenuScene;
class MoveCamera;
class Remodel_Controller;
class ResolutionConverter;
class SaveUICtrl;
class ShopUIController;
class SortUIController;
class SubPlayerController;
class SupplyController;
class TouchManager;

class MapSceneObject final : public SettingsOf<MapSceneObject> {
 public:
  float InitEventFadeOutTime = 0.15f;         // until a loaded map is seen
  std::vector<Ref<Sprite>> m_emotionSprites;  // touch icons: talk, question, exclamation
  void fields(Fields& f) override {
    f("InitEventFadeOutTime", InitEventFadeOutTime)("m_emotionSprites", m_emotionSprites);
  }
};

// The scene of the map: loads maps, drives all that is on them once a frame, hosts the widgets and
// the screens that events open, and hands over to the menu, to battles and to the title.
//
// Sources, one a concern: map_scene (the frame), map_load, map_objects (what a load places),
// map_change, map_battle, map_menu, map_title, map_ui; movement/ for walking, routes and riding.
class MapScene : public BaseScene {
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
  bool IsSkipWind(const EventManager& evt_m);  // the wind doesn't push the leader in this frame

  Ref<MapSceneObject> SelfData;
  Ref<Camera> m_cam_main;
  Ref<Template> m_main_player_prefab, m_sub_player_prefab;
  Ref<Object> m_main_player;
  std::vector<Ref<Object>> m_sub_players;
  Ref<CharacterManager> m_chr_m;
  bool m_backkey_repeat_cancel = false;  // the held back key has already acted

  // --- loading a map, as a routine that a caller drives
  static constexpr int LOAD_CNT_MAP_CHANGE = 13;  // steps that a load reports
  // `locat_number` is a place of the map. After a battle only what the battle replaced is built
  // anew. use_save_data places the party as saved, and doesn't save.
  Routine Load_MapData(std::string map_name, int locat_number, bool come_back_btl,
                       bool use_save_data, Ref<MapDataObject> s_map, bool rider_off);
  Routine Load_MapData_OP_Skip(std::string map_name, int locat_number, bool come_back_btl,
                               bool use_save_data, Ref<MapDataObject> s_map, bool rider_off);
  bool CheckMapFirstEventEnd() const { return !m_load_after_event_start; }
  static void Light_Destroy();

  // --- map change
  void Load_RequestMapChange(const std::string& map_name, int locat_number, bool use_fade,
                             bool rogue_like_next, bool rider_off);
  void Load_RequestMapChange_OP_Skip();
  void Load_MapChangeSetup();

  // --- battle. Whoever starts one has written it into UserCacheManager.
  void Btl_StartProc(bool eff_skip, bool eff_only);
  bool Btl_IsEffStart() const { return m_btl_eff_start; }

  // --- menu. It asks for these, and they happen once it is closed.
  void Menu_SetMapChange(const std::string& name, int locate);
  void Menu_SetRider(int rider);
  void Menu_SetRideOFF();
  void TitleBack_SetEnable(bool from_menu);
  void Load_Register(bool use_save_data, int file_index, const std::string& map_name,
                     int locat_index, bool newgame);
  void Load_Disable();
  void Menu_RequestFinish();
  bool Menu_IsEnable() const { return m_menu_ctrl; }
  MenuScene* Menu_GetCtrl() const { return m_menu_ctrl; }
  bool Menu_IsNeedFadOut() const;
  void Menu_SetAlpha(float alpha);
  void Menu_SetUnderAlpha(float alpha);
  void Menu_SetOverCanvasEnable(bool enable);
  void Menu_CvsAllDisable();
  void Menu_Initialize();
  Canvas* Menu_GetTopCanvas() const { return m_menu_top_canvas; }
  Image* Menu_GetMapImg() const { return m_menu_top_map_img; }
  Object* Menu_GetMapFrame() const { return m_menu_top_map_frame; }
  Object* Menu_GetMapMask() const { return m_menu_top_map_mask; }
  void Menu_ReplaceMinimap();
  bool m_menu_need_fad = false;  // it has faded the screen out

  // --- title
  void RequestChangeTitleScene();
  // Notes where the party stands, for the next save. Without a leader the last place holds.
  void SaveDataCreate();

  // --- the map's own interface
  MapWidgets& Widgets() const { return *m_widgets; }

  // --- screens over the map
  void Shop_ProcStart(int index, int kind);
  bool Shop_IsEnable() const;
  void Remodel_ProcStart();
  bool Remodel_IsEnable() const;
  void Ride_ProcStart(int next_varnek_id);
  bool Ride_IsEnable() const;
  void Bounty_ProcStart(bool after_ui_show);
  bool Bounty_IsEnable() const;
  void Bounty_Reward_ProcStart();
  bool Bounty_Reward_IsEnable() const;
  void Supply_ProcStart();
  bool Supply_IsEnable() const;
  void Save_SetEnable(int backbtn);  // SaveUICtrl::eBackBtn
  bool Save_Proc();                  // true until it is closed
  bool Save_IsEnable() const { return m_save_proc; }
  void Save_Destroy();
  void Save_SetFilterAlhpa(float alpha);
  static Template* Save_GetPrefab();
  void Sort_Reset(const std::function<void()>& func_sort, const std::function<void()>& func_cancel);
  void Sort_SetEnable(bool enable, int sort, const std::vector<int>& ids);
  int Sort_Proc();
  bool Sort_IsEnable() const;
  void Sort_Release();

  void OpSkip_SetAlpha(float alpha) {  // of the button that skips the opening
    if (m_menu_op_skip_cvs_grp) m_menu_op_skip_cvs_grp->opacity = alpha;
  }

  // --- the smaller picture of the low-load mode
  static bool Resolution_CanRegister();
  void Resolution_Register();
  void Resolution_Destroy();
  void Resolution_Switch(bool enable);
  bool Resolution_CheckEnable() const { return m_resoluiton_ctrl; }

  // --- routes
  void Root_CahceCreate();
  void Root_Search(Vec2 world, bool coll_skip, bool step_skip);  // from the leader
  bool Root_IsSuccess();
  void Root_PosListCreate(Vec2 goal);
  void Root_StopAnalyzing();

  // --- walking
  void Move_PlayerMove(bool front_check);
  void Move_SetGuideSpriteDisable();
  void Move_PadReset();

  // --- riding
  bool m_rider_enable = false;
  int m_rider_type = eRider::None;
  void Rider_SetupUI(int rider, bool ui_hide);
  void Rider_SetupVarnekUI(int rider, bool ui_hide);
  bool Rider_EffProc();  // true while somebody gets on or off
  bool Rider_InputProc(int uniq);
  bool Rider_CheckCancel(bool down_check);
  bool Rider_CheckUmiProc(bool up, MainPlayerController* player);
  void Rider_Varnek_Layout(int add);
  int Rider_Varnek_GetNextP(int now, int add, bool is_init);
  void Rider_MapChangeRideOff(int rider);
  void Rider_SetEnable(bool enable, bool need_ui_fad);
  void Rdr_OFF_SetEnable(bool enable, bool need_ui_fad);
  void Rdr_Varnek_SetInteractable(bool enable);
  void Rdr_OFF_Upd();
  void Rdr_Varnek_Upd();
  void StartupWhenActivateInProcess(int type, Chara_GraphicInterface* anim, bool rider_off);

 private:
  using Done = std::function<void()>;
  static constexpr float MAP_CHANGE_FADE_TIME = 0.5f;
  static constexpr float MENU_BACK_FADE_TIME = 0.125f, MENU_CAM_DEF_ZOOM = 3.5f,
                         MENU_TOP_MAP_LIMIT_W = 775, MENU_TOP_MAP_LIMIT_H = 575,
                         MENU_TOP_MAP_ICON_SCALE = 1.5f, MENU_UNDER_ALPHA_LIMIT = 0.529f,
                         MENU_CVS_FAD_OUT_TIME = 0.2f;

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
  void Keys_NextVarnek();
  bool Buttons_Proc(bool& front_check);
  static void TitleBack_Start();
  bool m_ui_proc_canceled = false;  // a window was open: what was clicked since then is dropped
  Ref<Canvas> m_menu_op_skip_cvs;
  Ref<Group> m_menu_op_skip_cvs_grp;
  Ref<Object> m_menu_op_skip_btn;

  // --- loading
  Routine Load_Build(std::string map_name, int locat_number, bool come_back_btl, bool use_save_data,
                     Ref<MapDataObject> map, bool rider_off, bool op_skip);
  void Load_RequiredResource(const MapDataObject& map);
  void Load_EntryXml(const std::string& key);
  bool Load_WaitResource() const;
  bool Load_ReleaseResource(bool load_finish_check);
  bool Load_MapData_MapData(MapDataObject& map);
  void SetMapChipAnimCancel();
  void SetLightEnable();
  void Load_Light(bool come_back_btl);
  void Load_AfterEventSetting(const MapDataObject& map);
  bool Load_AfterEventPlaying(EventManager& evt_m);  // the set-up script runs
  void Load_Music();
  void Load_Recalc();
  void Load_Destroy() { m_load_last_proc.clear(); }
  static constexpr const char* XML_TRSR = "XmlAnim_Other_other_roguelike";

  Routine Load_Player(Ref<MapDataObject> map, int locat_number, bool come_back_btl,
                      bool use_save_data, bool rider_off);
  Routine Load_Varnek();
  void Load_MapRider();
  Routine Load_Rider();
  Routine Load_Warp(Ref<MapDataObject> map);
  Routine Load_Map_Trsr();
  Routine Load_ImgEff();
  Routine Load_Encnt();
  Routine Load_MapEff(int map_id);
  Routine Load_MapData_EventData(Ref<MapDataObject> map);
  Routine Load_NPC(Ref<MapDataObject> map);
  void Player_Create();
  void SubPlayers_Create();
  void Player_ChoosePlace(const MapDataObject& map, int locat_number, bool come_back_btl,
                          bool use_save_data, Vec2& pos, int& dir);
  void Player_Place(Vec2 pos, int dir);
  void Player_LinkFollowers();
  void MapEff_Create(int row, int id, EffectData& effect);

  bool m_load_proc = false;    // nothing else happens meanwhile
  bool m_load_no_map = false;  // there is nothing to show: back to the title
  std::vector<Done> m_load_last_proc;
  Vec2 m_load_main_player_pos_temp;
  bool m_load_after_fade_out = false, m_load_after_event_init = false,
       m_load_after_event_init_playing = false, m_load_after_event_start = false;
  MapData_Event_Res m_load_after_event_init_name, m_load_after_event_start_name;
  std::map<std::string, Ref<EffectData>> m_res_objs;  // none until they are there
  std::map<std::string, Ref<Qv_XmlAnim_Data>> m_res_xmls;

  // --- map change
  Routine Load_MapChangeProc();
  Routine Load_MapChangeProc_OP_Skip();
  bool m_fade_complate_waiting = false, m_rogue_like_next = false, m_force_rider_off = true;
  std::string m_load_map_name_temp;
  int m_load_location_temp = -1;

  // --- battle
  struct eBtlEff {
    enum Value : int { Eff_Create, Eff_Wait, Finish };
  };
  void Btl_Proc_Init();
  void Btl_Proc();
  void Btl_EffCreate();
  static Routine Btl_ChangeScene();
  bool m_btl_start = false, m_btl_eff_start = true, m_btl_eff_skip = false, m_btl_eff_only = false;
  int m_btl_eff_p = -1, m_btl_eff_proc = eBtlEff::Eff_Create;

  // --- menu
  void Menu_Proc_Init();
  void Menu_Proc_Main();
  void Menu_Proc_FinishPrev();
  void Menu_FinishFadWait();
  void Menu_Setup();
  void Menu_Finish();
  void Menu_RefuseDamagedSave();
  void Menu_GameLoad();
  Ref<MenuScene> m_menu_ctrl;
  Ref<Canvas> m_menu_top_canvas, m_menu_under_canvas, m_menu_over_canvas;
  Ref<Group> m_menu_top_cvs_gp;
  Ref<Image> m_menu_top_map_img, m_menu_under_img;
  Ref<Object> m_menu_top_map_frame, m_menu_top_map_mask;
  bool m_menu_need_setup = true, m_menu_cvs_fad_out = false, m_menu_xml_load_start = false;
  float m_menu_cvs_fad_t = 0;
  bool m_menu_map_change = false, m_menu_rider_enable = false, m_menu_ride_off_enable = false;
  std::string m_menu_map_chagne_name;
  int m_menu_map_chagne_locate = -1, m_menu_rider_e = eRider::None;
  bool m_load_enable = false, m_load_use_save_data = false, m_load_use_newgame = false;
  int m_load_index = -1, m_load_locat_index = -1;
  std::string m_load_map_name;

  // --- title
  static Routine ChangeTitleScene(bool from_menu);
  bool m_title_back_enable = false, m_title_back_enable_from_menu = false;

  // --- interface and screens
  void UI_Initialize();
  void UI_Ctrl_Initialize();
  void Warp_Choose(int p);
  Ref<MapWidgets> m_widgets;
  Ref<ShopUIController> m_shop_ctrl;
  Ref<SortUIController> m_sort_ctrl;
  Ref<Remodel_Controller> m_remodel_ctrl;
  Ref<MapRideController> m_ride_ctrl;
  Ref<BountyCtrl> m_bounty_ctrl;
  Ref<SupplyController> m_supply_ctrl;
  Ref<Object> m_save_obj;
  Ref<SaveUICtrl> m_save_ctrl;
  bool m_save_proc = false, m_save_title_bacl = false;
  Ref<ResolutionConverter> m_resoluiton_ctrl;

  // --- routes and walking
  AStar* Root_CheckNull();
  Vec2 Move_Click(Vec2 vec, bool now_tgt_enable);
  void Move_Gesture(TouchManager& touch_m);
  void Move_Go(Vec2 world);
  void Move_Hold(TouchManager& touch_m);
  void Move_SeProc(bool now_dash);
  Vec2 Move_GetWorldPos(const TouchManager& touch_m) const;
  static Vec2 Move_GetTouchPos(Vec2 world);
  static void Move_SetGuideSpritePos(SpriteRenderer& sprite, Vec2 pos);
  Ref<AStar> m_astar;
  int m_astar_sx = 0, m_astar_sy = 0, m_astar_gx = 0, m_astar_gy = 0;
  bool m_move_dash = false, m_move_step_se_enable = true;
  double m_move_se_prev_time = -1;
  Ref<SpriteRenderer> m_move_guide_moving, m_move_guide_fix, m_move_guide_fix_eff;
  double m_move_guide_fix_eff_time = 0;
  bool m_move_guide_first = false, m_move_touch_began = false, m_move_touch_emotion_evt = true;
  Vec2 m_move_touch_pos;
  int m_move_touch_emotion_p = -1;

  // --- riding
  bool m_rider_eff_enable = false;
  Ref<Group> m_rdr_off_cvs_gp, m_rdr_varnek_cvs_gp;
  Ref<Object> m_rdr_off_btn;
  std::vector<Ref<Object>> m_rdr_varnek_btns;  // by character
  Ref<Graphic> m_rdr_varnek_cursor;
  int m_hk_varnek_p = -1;
};
