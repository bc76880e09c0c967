/*
 * Runs the map's menu as steps of the map's turn state: one step stops the player, the next sets
 * the menu up and waits until it is done, then its canvases fade out and it is closed. What is
 * asked for meanwhile is only stored in m_pending, and DoPending carries it out once the menu is
 * freed. Leaving for the title or a load skips the canvas fade. Menu_Initialize has to come first,
 * since it sets the map pointer that the steps use.
 */
#include "field/scene/map_menu.h"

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

namespace {
constexpr const char* MAP_OPENING = "E00_B_OP用";
constexpr Color BLACK{0, 0, 0, 1};

// What was done in the menu may have opened a chapter or a bounty.
void TellNews(Map_Tag& tags) {
  SaveDataManager& save = *SaveDataManager::Instance();
  save.Qst_Upd();
  // Read after the update above. -1 in all three means no news; one that is set is enough to show
  // the tags.
  if (save.m_story_new_release_p == -1 && save.m_qst_new_release_p == -1 &&
      save.m_qet_new_clear_p == -1)
    return;
  tags.Register(UserCacheManager::Instance()->m_map_data_p, false, true, false);
  tags.Proc();
}
}  // namespace

void MapMenu::fields(Fields& f) {
  f("top", m_menu_top_canvas)("topGroup", m_menu_top_cvs_gp);
  f("map", m_menu_top_map_img)("mapFrame", m_menu_top_map_frame)("mapMask", m_menu_top_map_mask);
  f("under", m_menu_under_canvas)("underImage", m_menu_under_img)("over", m_menu_over_canvas);
}

void MapMenu::Menu_Initialize(MapScene& map) {
  m_map = &map;
  m_pending = {};
  m_menu_need_fad = m_menu_cvs_fad_out = false;
  m_menu_need_setup = true;
  Menu_CvsAllDisable();
}

// --- its states

void MapMenu::Menu_Proc_Init() {
  m_menu_cvs_fad_out = m_menu_need_fad = false;
  // Only marks the setup as due. Menu_Proc_Main does it on its first run.
  m_menu_need_setup = true;
  m_map->SetTurnState(MapScene::TURN_MENU);
  UIManager::Instance()->SetEventSystemEnable(false);
  m_map->m_chr_m->Player_Stop();
  // Hidden while the menu is open and shown again in Menu_Finish. Without a converter the call
  // does nothing.
  m_map->Resolution_Switch(false);
}

void MapMenu::Menu_Proc_Main() {
  // exchange clears the flag as it reads it, so the setup runs once for an opening though this
  // step is called again and again.
  if (std::exchange(m_menu_need_setup, false)) Menu_Setup();
  if (!m_menu_ctrl->TurnProc()) return;
  // No canvas fade here: Menu_Finish sets the turn state itself, and the lines below are for
  // staying on the map.
  if (IsLeavingGame()) return Menu_Finish();
  m_menu_cvs_fad_t = 0;
  m_menu_cvs_fad_out = true;
  m_menu_xml_load_start = false;
  m_map->SetTurnState(MapScene::TURN_MENU_FINISH_PREV);
}

void MapMenu::Menu_Setup() {
  // A request left from an earlier opening must not be carried out when this one closes.
  m_pending = {};
  m_menu_ctrl = object().get<MenuScene>();
  if (!m_menu_ctrl) m_menu_ctrl = &object().add<MenuScene>();
  m_menu_ctrl->Initialize(*this);
  MapLights::Light_SetView(false);
  MapRoutes::Root_StopAnalyzing();
  m_map->Move().Tap().Move_SetGuideSpriteDisable();
  m_map->Widgets().UI_SetActive(false);
  Menu_SetAlpha(1);
  if (m_menu_top_canvas) m_menu_top_canvas->setEnabled(true);
  if (m_menu_under_canvas) m_menu_under_canvas->setEnabled(true);
  // Has to follow Menu_SetAlpha(1), which has just set the under image to 0.529; the image starts
  // out transparent while the top group stays at 1.
  Menu_SetUnderAlpha(0);
  Menu_SetOverCanvasEnable(false);
  Menu_ReplaceMinimap();
}

void MapMenu::Menu_Proc_FinishPrev() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  if (cache.PartyXmls_IsNeedLoad()) {
    // The load is asked for once, and later calls only wait. Neither the fade nor the closing
    // starts before it is done.
    if (!std::exchange(m_menu_xml_load_start, true)) cache.PartyXmls_Load();
    return;
  }
  m_map->m_chr_m->Player_AllAnimSetting(false, false, false);
  if (m_menu_cvs_fad_out) {
    // Held at 0.2 so that the last step gives exactly 0; after 0.05 s the alpha is 1 - 0.05 / 0.2
    // = 0.75. The menu is closed on the call after that last step.
    m_menu_cvs_fad_t = std::min(m_menu_cvs_fad_t + Time::delta(), MENU_CVS_FAD_OUT_TIME);
    m_menu_cvs_fad_out = m_menu_cvs_fad_t < MENU_CVS_FAD_OUT_TIME;
    return Menu_SetAlpha(1 - m_menu_cvs_fad_t / MENU_CVS_FAD_OUT_TIME);
  }
  Menu_Finish();
  // A map change brings the picture back itself.
  if (!m_menu_need_fad || m_map->Load_IsProc()) return;
  FadeManager::Instance()->FadeIn(MENU_BACK_FADE_TIME, {}, BLACK);
  // Replaces the TURN_MAIN that Menu_Finish has set. Menu_FinishFadWait sets it again when the
  // fade is over.
  m_map->SetTurnState(MapScene::TURN_MENU_FINISH_FAD_WAIT);
}

void MapMenu::Menu_FinishFadWait() {
  if (!FadeManager::Instance()->IsFading()) m_map->SetTurnState(MapScene::TURN_MAIN);
}

// Closes it, and does what it was asked for.
void MapMenu::Menu_Finish() {
  // Comes first, so that a turn state set by a later step, such as a map change, isn't
  // overwritten.
  m_map->SetTurnState(MapScene::TURN_MAIN);
  m_menu_ctrl->Free();
  m_menu_ctrl = nullptr;
  EffectManager::Instance()->DataClear(eCtrl::Menu);
  m_map->Resolution_Switch(true);
  // Has to run before the test below: when it drops the load, the game isn't being left and the
  // low mode is applied to the map that stays.
  Menu_RefuseDamagedSave();
  if (!IsLeavingGame()) m_map->LowMode_Apply();
  // Left out only on the way to the title. A load or a map change brings the widgets back first.
  if (!std::holds_alternative<sTitleBack>(m_pending)) ShowMap();
  DoPending();
}

void MapMenu::ShowMap() {
  MapLights::Light_SetView(true);
  MapWidgets& widgets = m_map->Widgets();
  widgets.UI_SetActive(true);
  Menu_CvsAllDisable();
  widgets.Minimap().Replace_Min();
  widgets.Minimap().CheckSystemSetupChanged(true);
  widgets.Pad().ChangeSetup();
  widgets.CheckBtn().SetAlpha(false);
}

// The running game goes on when the one asked for can't take its place.
void MapMenu::Menu_RefuseDamagedSave() {
  const auto* load = std::get_if<sLoad>(&m_pending);
  // A negative index asks for another map of the running game, so there is no file to check.
  if (!load || load->file_index < 0) return;
  if (SaveDataManager::Instance()->CanLoadGame(load->file_index)) return;
  Log::warning("{} can't be read", SaveDataManager::CreateSaveDataFileName(load->file_index));
  m_pending = {};
  // Leaving the game calls for a fade-out, so the screen may be black here; a fade of length 0
  // brings it back at once.
  FadeManager::Instance()->FadeIn(0, {}, BLACK);
  SaveUICtrl::ShowLoadFailed(SysMesController::eSceneType::Field_UI_Skip);
}

void MapMenu::DoPending() {
  // Cleared before it is carried out, so it can't happen twice, and a request made meanwhile isn't
  // wiped.
  const auto pending = std::exchange(m_pending, {});
  if (std::holds_alternative<sTitleBack>(pending)) return m_map->RequestChangeTitleScene(true);
  if (const auto* load = std::get_if<sLoad>(&pending)) return Menu_GameLoad(*load);
  if (const auto* change = std::get_if<sMapChange>(&pending))
    return m_map->Load_RequestMapChange(
        {.map_name = change->name, .locat_number = change->locate, .use_fade = true});

  // The ride requests don't return: the map stays, so the news at the end is still told.
  if (const auto* ride = std::get_if<sRider>(&pending)) m_map->Rider_SetupUI(ride->rider);
  if (std::holds_alternative<sRideOff>(pending)) {
    m_map->UI_ShowProc(true, false);
    m_map->Riding().Rider_CheckCancel();
  }
  TellNews(m_map->Widgets().Tags());
}

void MapMenu::Menu_GameLoad(const sLoad& load) {
  SaveDataManager& save = *SaveDataManager::Instance();
  FadeManager::Instance()->FadeOut(0, {}, BLACK);
  MapRequest request{.map_name = load.map_name, .locat_number = load.locat_index};
  // Without a file the name and place in the request are used as they are. With one, the file is
  // read first, because the map's name is looked up from the data it brings.
  if (load.file_index >= 0) {
    save.SaveLoadProc(false, load.file_index);
    m_map->Widgets().Tags().Tag_SaveLoadReset();
    if (load.newgame) {
      save.Priv_Initialize(true);
      save.Priv_FirstPlaySetup(false);
      request.map_name = MAP_OPENING;
    } else {
      request.map_name = LoadDataManager::Instance()->Map_GetResNameFromID(save.User_GetMapID());
      request.from = MapRequest::eFrom::SavedGame;
    }
  }
  EventManager::Instance()->DeleteAllEventer();
  start(m_map->Load_MapData(request));
}

// --- what it asks for

void MapMenu::Menu_SetMapChange(const std::string& name, int locate) {
  m_pending = sMapChange{name, locate};
}

void MapMenu::Menu_SetRider(int rider) {
  m_pending = sRider{rider};
}

void MapMenu::Menu_SetRideOFF() {
  m_pending = sRideOff{};
  // The display changes at once, but the ride itself is dealt with in DoPending, after the menu
  // has closed.
  m_map->Riding().Hud().Rdr_OFF_SetEnable(false, false);
}

void MapMenu::TitleBack_SetEnable() {
  m_pending = sTitleBack{};
}

void MapMenu::Load_Register(const sLoad& load) {
  m_pending = load;
}

void MapMenu::Menu_RequestFinish() {
  if (m_menu_ctrl) m_menu_ctrl->FinishMenu();
}

bool MapMenu::IsLeavingGame() const {
  // An sLoad without a file counts as well, though it stays in the running game.
  return std::holds_alternative<sTitleBack>(m_pending) || std::holds_alternative<sLoad>(m_pending);
}

bool MapMenu::Menu_IsNeedFadOut() const {
  // Party xmls still to be loaded also call for a fade, since Menu_Proc_FinishPrev waits for them
  // before it closes the menu.
  return IsLeavingGame() || UserCacheManager::Instance()->PartyXmls_IsNeedLoad();
}

// --- its canvases

void MapMenu::Menu_SetAlpha(float alpha) {
  Menu_SetUnderAlpha(alpha);
  if (m_menu_top_cvs_gp) m_menu_top_cvs_gp->opacity = alpha;
}

void MapMenu::Menu_SetUnderAlpha(float alpha) {
  // Full alpha gives 0.529 and half gives about 0.265, so the map behind is dimmed but not
  // covered.
  if (m_menu_under_img) m_menu_under_img->setOpacity(alpha * MENU_UNDER_ALPHA_LIMIT);
}

void MapMenu::Menu_SetOverCanvasEnable(bool enable) {
  if (m_menu_over_canvas) m_menu_over_canvas->setEnabled(enable);
}

void MapMenu::Menu_CvsAllDisable() {
  for (Canvas* canvas :
       {m_menu_under_canvas.get(), m_menu_over_canvas.get(), m_menu_top_canvas.get()})
    if (canvas) canvas->setEnabled(false);
}

void MapMenu::Menu_ReplaceMinimap() {
  if (!m_menu_top_map_img) return;
  Map_Minimap& minimap = m_map->Widgets().Minimap();
  minimap.SetMenuSprite(*m_menu_top_map_img, m_menu_top_map_frame, m_menu_top_map_mask);
  minimap.Replace_BigSetup(m_menu_top_map_img);
}
