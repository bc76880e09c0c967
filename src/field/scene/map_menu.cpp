#include <algorithm>

#include "characters/character_manager.h"
#include "characters/map_routes.h"
#include "core/util_math.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "engine/base/log.h"
#include "field/loading/map_lights.h"
#include "field/map_scene.h"
#include "field/movement/map_move.h"
#include "field/movement/tap_to_move.h"
#include "field/riding/map_riding.h"
#include "field/riding/ride_hud.h"
#include "field/widgets/map_check_btn.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_tag.h"
#include "frame/effects/effect_manager.h"
#include "frame/input/pad_controller.h"
#include "frame/scenes/fade_manager.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/menu_scene.h"
#include "menus/save/save_ui_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

// The menu over the map.

namespace {
constexpr const char* MAP_OPENING = "E00_B_OP用";
constexpr Color BLACK{0, 0, 0, 1};

// What was done in the menu may have opened a chapter or a bounty.
void TellNews(Map_Tag& tags) {
  SaveDataManager& save = *SaveDataManager::Instance();
  save.Qst_Upd();
  if (save.m_story_new_release_p == -1 && save.m_qst_new_release_p == -1 &&
      save.m_qet_new_clear_p == -1)
    return;
  tags.Register(UserCacheManager::Instance()->m_map_data_p, false, true, false);
  tags.Proc();
}
}  // namespace

// --- its states

void MapScene::Menu_Proc_Init() {
  m_menu_cvs_fad_out = m_menu_need_fad = false;
  m_menu_need_setup = true;
  m_turn_state = TURN_MENU;
  UIManager::Instance()->SetEventSystemEnable(false);
  m_chr_m->Player_Stop();
  Resolution_Switch(false);
}

void MapScene::Menu_Proc_Main() {
  if (std::exchange(m_menu_need_setup, false)) Menu_Setup();
  if (!m_menu_ctrl->TurnProc()) return;
  if (m_title_back_enable || m_load_enable) return Menu_Finish();
  m_menu_cvs_fad_t = 0;
  m_menu_cvs_fad_out = true;
  m_menu_xml_load_start = false;
  m_turn_state = TURN_MENU_FINISH_PREV;
}

void MapScene::Menu_Setup() {
  m_menu_ctrl = object().get<MenuScene>();
  if (!m_menu_ctrl) m_menu_ctrl = &object().add<MenuScene>();
  m_menu_ctrl->Initialize(*this);
  MapLights::Light_SetView(false);
  MapRoutes::Root_StopAnalyzing();
  Move().Tap().Move_SetGuideSpriteDisable();
  Widgets().UI_SetActive(false);
  Menu_SetAlpha(1);
  if (m_menu_top_canvas) m_menu_top_canvas->setEnabled(true);
  if (m_menu_under_canvas) m_menu_under_canvas->setEnabled(true);
  Menu_SetUnderAlpha(0);
  Menu_SetOverCanvasEnable(false);
  Menu_ReplaceMinimap();
  Load_Disable();
  // A map change leaves these of the last time undone.
  m_menu_rider_enable = m_menu_ride_off_enable = false;
}

void MapScene::Menu_Proc_FinishPrev() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  if (cache.PartyXmls_IsNeedLoad()) {
    if (!std::exchange(m_menu_xml_load_start, true)) cache.PartyXmls_Load();
    return;
  }
  m_chr_m->Player_AllAnimSetting(false, false, false);
  if (m_menu_cvs_fad_out) {
    m_menu_cvs_fad_t = std::min(m_menu_cvs_fad_t + Time::delta(), MENU_CVS_FAD_OUT_TIME);
    m_menu_cvs_fad_out = m_menu_cvs_fad_t < MENU_CVS_FAD_OUT_TIME;
    return Menu_SetAlpha(1 - m_menu_cvs_fad_t / MENU_CVS_FAD_OUT_TIME);
  }
  Menu_Finish();
  if (!m_menu_need_fad || m_load_proc) return;  // a map change brings the picture back itself
  FadeManager::Instance()->FadeIn(MENU_BACK_FADE_TIME, {}, BLACK);
  m_turn_state = TURN_MENU_FINISH_FAD_WAIT;
}

void MapScene::Menu_FinishFadWait() {
  if (!FadeManager::Instance()->IsFading()) m_turn_state = TURN_MAIN;
}

// Closes it, and does what it was asked for.
void MapScene::Menu_Finish() {
  m_turn_state = TURN_MAIN;
  m_menu_ctrl->Free();
  m_menu_ctrl = nullptr;
  EffectManager::Instance()->DataClear(eCtrl::Menu);
  Resolution_Switch(true);
  if (std::exchange(m_title_back_enable, false)) return RequestChangeTitleScene();

  MapLights::Light_SetView(true);
  Menu_RefuseDamagedSave();
  if (!m_load_enable) LowMode_Apply();
  Widgets().UI_SetActive(true);
  Menu_CvsAllDisable();
  Widgets().Minimap().Replace_Min();
  Widgets().Minimap().CheckSystemSetupChanged(true);
  Widgets().Pad().ChangeSetup();
  Widgets().CheckBtn().SetAlpha(false);

  if (std::exchange(m_menu_map_change, false))
    return Load_RequestMapChange({.map_name = m_menu_map_chagne_name,
                                  .locat_number = m_menu_map_chagne_locate,
                                  .use_fade = true});
  if (std::exchange(m_menu_rider_enable, false)) Riding().Rider_SetupUI(m_menu_rider_e);
  if (std::exchange(m_menu_ride_off_enable, false)) {
    Widgets().UI_ShowProc(true, false);
    Riding().Rider_CheckCancel();
  }
  if (m_load_enable) return Menu_GameLoad();
  TellNews(Widgets().Tags());
}

// The running game goes on when the one asked for can't take its place.
void MapScene::Menu_RefuseDamagedSave() {
  if (!m_load_enable || !m_load_use_save_data) return;
  if (SaveDataManager::Instance()->CanLoadGame(m_load_index)) return;
  Log::warning("{} can't be read", SaveDataManager::CreateSaveDataFileName(m_load_index));
  Load_Disable();
  FadeManager::Instance()->FadeIn(0, {}, BLACK);
  SaveUICtrl::ShowLoadFailed(SysMesController::eSceneType::Field_UI_Skip);
}

void MapScene::Menu_GameLoad() {
  SaveDataManager& save = *SaveDataManager::Instance();
  FadeManager::Instance()->FadeOut(0, {}, BLACK);
  MapRequest request{.map_name = m_load_map_name, .locat_number = m_load_locat_index};
  if (m_load_use_save_data) {
    save.SaveLoadProc(false, m_load_index);
    Widgets().Tags().Tag_SaveLoadReset();
    if (m_load_use_newgame) {
      save.Priv_Initialize(true);
      save.Priv_FirstPlaySetup(false);
      request.map_name = MAP_OPENING;
    } else {
      request.map_name = LoadDataManager::Instance()->Map_GetResNameFromID(save.User_GetMapID());
      request.from = MapRequest::eFrom::SavedGame;
    }
  }
  EventManager::Instance()->DeleteAllEventer();
  start(Load_MapData(request));
  Load_Disable();
}

// --- what it asks for

void MapScene::Menu_SetMapChange(const std::string& name, int locate) {
  m_menu_map_change = true;
  m_menu_map_chagne_name = name;
  m_menu_map_chagne_locate = locate;
}

void MapScene::Menu_SetRider(int rider) {
  m_menu_rider_enable = true;
  m_menu_rider_e = rider;
}

void MapScene::Menu_SetRideOFF() {
  m_menu_ride_off_enable = true;
  Riding().Hud().Rdr_OFF_SetEnable(false, false);
}

void MapScene::TitleBack_SetEnable(bool from_menu) {
  m_title_back_enable = true;
  m_title_back_enable_from_menu = from_menu;
}

void MapScene::Load_Register(bool use_save_data, int file_index, const std::string& map_name,
                             int locat_index, bool newgame) {
  m_load_enable = true;
  m_load_use_save_data = use_save_data;
  m_load_index = file_index;
  m_load_map_name = map_name;
  m_load_locat_index = locat_index;
  m_load_use_newgame = newgame;
}

void MapScene::Load_Disable() {
  m_load_enable = false;
  m_load_index = -1;
}

void MapScene::Menu_RequestFinish() {
  if (m_menu_ctrl) m_menu_ctrl->FinishMenu();
}

bool MapScene::Menu_IsNeedFadOut() const {
  return m_title_back_enable || m_load_enable ||
         UserCacheManager::Instance()->PartyXmls_IsNeedLoad();
}

// --- its canvases

void MapScene::Menu_Initialize() {
  m_menu_map_change = m_menu_need_fad = m_menu_cvs_fad_out = false;
  m_menu_need_setup = true;
  Menu_CvsAllDisable();
}

void MapScene::Menu_SetAlpha(float alpha) {
  Menu_SetUnderAlpha(alpha);
  if (m_menu_top_cvs_gp) m_menu_top_cvs_gp->opacity = alpha;
}

void MapScene::Menu_SetUnderAlpha(float alpha) {
  if (m_menu_under_img) m_menu_under_img->setOpacity(alpha * MENU_UNDER_ALPHA_LIMIT);
}

void MapScene::Menu_SetOverCanvasEnable(bool enable) {
  if (m_menu_over_canvas) m_menu_over_canvas->setEnabled(enable);
}

void MapScene::Menu_CvsAllDisable() {
  for (Canvas* canvas :
       {m_menu_under_canvas.get(), m_menu_over_canvas.get(), m_menu_top_canvas.get()})
    if (canvas) canvas->setEnabled(false);
}

void MapScene::Menu_ReplaceMinimap() {
  if (!m_menu_top_map_img) return;
  Map_Minimap& minimap = Widgets().Minimap();
  minimap.SetMenuSprite(*m_menu_top_map_img, m_menu_top_map_frame, m_menu_top_map_mask);
  minimap.Replace_BigSetup(m_menu_top_map_img);
}
