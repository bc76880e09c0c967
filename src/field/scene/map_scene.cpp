/*
 * Runs the map frame by frame as a state machine. onFrame first gives way to scene changes,
 * loading and the arrival, then steps the screens and widgets, the question about skipping the
 * opening and the event scripts, and only then the current turn state and the characters. In
 * TURN_MAIN the input passes down a chain of screens, windows, back key, keys and buttons, and the
 * first taker ends the turn. The parts share m_turn_state and m_load_proc, which are read again
 * after steps that may have changed them.
 */
#include "field/map_scene.h"

#include "characters/character_manager.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "events/commands/script_families.h"
#include "field/loading/map_party.h"
#include "field/movement/map_move.h"
#include "field/objects/warp_ui_controller.h"
#include "field/riding/map_riding.h"
#include "field/riding/ride_hud.h"
#include "field/scene/map_menu.h"
#include "field/widgets/map_check_btn.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_menu_button.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_rock_controller.h"
#include "field/widgets/map_tag.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/game_pad_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/save/save_ui_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"

// The frame of the map.

namespace {
std::string text(int id) {
  return LocaleTextNames::GetLocaleText(id);
}

// A missing LoadingManager counts as no loading screen, so the map runs on instead of waiting for
// it.
bool IsLoadingScreenUp() {
  const auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  return loading && loading->IsNowLoading();
}
}  // namespace

MapScene::MapScene() : MapStage(eUserSceneKind::Map) {}

// Static callbacks such as OpSkip_Start look the map up here when they run, so they hold no
// pointer to a map that may be gone. The result can be null and has to be tested.
MapScene* MapScene::Live() {
  UserSceneManager* scenes = UserSceneManager::Instance();
  return scenes ? scenes->GetScene<MapScene>() : nullptr;
}

void MapScene::fields(Fields& f) {
  f("settings", SelfData)("camera", m_cam_main)("widgets", m_widgets)("screens", m_screens);
  f("party", m_party)("move", m_move)("riding", m_riding)("menu", m_menu);
  f("skip", m_menu_op_skip_cvs)("skipGroup", m_menu_op_skip_cvs_grp);
  f("skipButton", m_menu_op_skip_btn);
}

// The four accessors dereference without a test, so the references handed out in fields must be
// set before anyone calls them.
MapParty& MapScene::Party() const {
  return *m_party;
}
MapMove& MapScene::Move() const {
  return *m_move;
}
MapRiding& MapScene::Riding() const {
  return *m_riding;
}
MapMenu& MapScene::Menu() const {
  return *m_menu;
}

// The widgets come before the screens because MapScreens::Initialize takes their UI_Switch and
// hands it on.
void MapScene::onCreate() {
  BaseScene::onCreate();
  m_chr_m = CharacterManager::Instance();
  m_widgets->Initialize([this](int p) { Warp_Choose(p); });
  m_screens->Initialize(*this);
  m_menu_op_skip_cvs->setEnabled(false);
  m_menu->Menu_Initialize(*this);
}

void MapScene::onDestroy() {
  BaseScene::onDestroy();
  Resolution_Destroy();
}

void MapScene::onFrame() {
  if (IsNowSceneChange() || m_load_proc || IsLoadingScreenUp() || !m_chr_m) return;
  // The flag is cleared as it is read, so the title is requested once and not again in the frames
  // that follow.
  if (std::exchange(m_load_no_map, false)) return RequestChangeTitleScene();
  EventManager& evt_m = *EventManager::Instance();
  if (m_arrival.Load_AfterEventPlaying(*this, evt_m)) return;

  m_screens->MainProc();
  Widgets().Item().Proc(*this);
  Widgets().Rock().MainProc();

  if (OpSkip_Proc()) return;
  // Save_Exists asks for the object, not for m_save_proc, so the events' UI stays idle until the
  // save screen is destroyed, not just until it is closed.
  if (!m_screens->Save_Exists()) evt_m.UI_Proc(true);
  evt_m.PlayEventAll();

  // Read after PlayEventAll, so a stop that a script sets in this frame already counts in this
  // frame.
  const bool stop_player = evt_m.IsPlayerStop(), stop_npc = evt_m.IsNPCStop();
  // Turn_Proc has to stand last: it does the work of the state, and the short circuit holds it
  // back during a load or while scripts stop the input. m_btl_eff_only lets it run in spite of
  // that stop. m_load_proc is tested again because the scripts have run since the first test.
  const bool ran = !m_load_proc && (!evt_m.IsInputStop() || m_btl_eff_only) && Turn_Proc();
  // The turn may have started a load or a battle itself; the characters and the next event ID are
  // then left alone.
  if (m_load_proc || m_btl_start) return;
  m_chr_m->DoUpdate(*this, stop_player, stop_npc, !ran || m_riding->IsStaging(), IsSkipWind(evt_m));
  if (m_turn_state == TURN_MAIN && !stop_player) Widgets().Minimap().PlayerIconUpd(false);
  evt_m.UpdateNextID();
}

// The handlers return nothing, so the comma supplies the true. False is left for states without a
// handler, such as TURN_TITLE_BACK_AFTER, where the map takes no more input while the title is on
// its way.
bool MapScene::Turn_Proc() {
  switch (m_turn_state) {
    case TURN_INIT:
      return TurnInit(), true;
    case TURN_MAIN:
      return TurnMain(), true;
    case TURN_MENU_INIT:
      return m_menu->Menu_Proc_Init(), true;
    case TURN_MENU:
      return m_menu->Menu_Proc_Main(), true;
    case TURN_MENU_FINISH_PREV:
      return m_menu->Menu_Proc_FinishPrev(), true;
    case TURN_MENU_FINISH_FAD_WAIT:
      return m_menu->Menu_FinishFadWait(), true;
    case TURN_BTL_INIT:
      return Btl_Proc_Init(), true;
    case TURN_BTL:
      return Btl_Proc(), true;
    default:
      return false;
  }
}

bool MapScene::IsSkipWind(const EventManager& evt_m) {
  return m_turn_state != TURN_MAIN || evt_m.IsInputStop() || Widgets().Item().IsEnable();
}

// --- skipping the opening

// True while its question is open.
bool MapScene::OpSkip_Proc() {
  const bool opening = EventManager::Instance()->CheckFlg(ConstantName::FLG_OPENING);
  UIManager* ui = UIManager::Instance();
  // The window is driven here because true ends onFrame before TurnMain, which would otherwise do
  // it. The scripts and characters stand still for as long.
  if (opening && ui->SysMes_IsEnabled()) {
    m_menu_op_skip_cvs->setEnabled(false);
    ui->SysMes_InputProcess();
    return true;
  }
  m_menu_op_skip_cvs->setEnabled(opening);
  if (!opening) return false;
  // The key only requests a click on the button, so key and touch both reach the question through
  // GetBtnEvt below.
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(m_menu_op_skip_btn);
  if (ui->GetBtnEvt(eButtonActionType::Unique) == eButtonUniqueType::Map_OP_SKIP)
    ui->SysMes_Register({.text = text(LocaleTextNames::TITLE_OPENING_SKIP_ID),
                         .type = SysMesController::eSceneType::Field,
                         .text_yes = LocaleTextNames::UTIL_YES_ID,
                         .func_yes = [] { OpSkip_Start(); },
                         .text_no = LocaleTextNames::UTIL_NO_ID,
                         .is_fad_overlay = true});
  return false;
}

// The fade with a time of 0 comes before the scripts are ended and the balloons removed, so the
// clearing up happens behind it. The save data is set up before the map change is requested.
void MapScene::OpSkip_Start() {
  UIManager& ui = *UIManager::Instance();
  ui.Telop_SetHideTime(0);
  ui.Telop_Show("", 0, 0, 0, 0, Color{0, 0, 0, 0}, true, 1);
  FadeManager::Instance()->FadeOut(0);
  EventManager& evt_m = *EventManager::Instance();
  ScriptFamilies::Of(evt_m).stage.Chr_EventEnd(false);
  // The end of a script would let an unread balloon stay, all the way into town.
  if (HukidashiManager* balloons = HukidashiManager::Instance()) balloons->RemoveForciblyAll();
  evt_m.ms_EV_FINISH();
  SaveDataManager::Instance()->Priv_FirstPlaySetup_OP_Skip(evt_m);
  if (MapScene* map = Live()) map->Load_RequestMapChange_OP_Skip();
}

// --- the states

void MapScene::TurnInit() {
  if (!UserSceneManager::Instance()->IsNowSceneChange()) m_turn_state = TURN_MAIN;
}

// The order of the steps decides who gets the input: each early return keeps the steps after it
// from acting on the same press.
void MapScene::TurnMain() {
  m_chr_m->SetMainPlayerMoveDirection({}, false);  // unless this frame comes to the steering
  if (m_riding->Rider_EffProc() || Screens_IsOpen()) return;
  Widgets().Tags().CheckNeedProc();
  if (Windows_Proc()) return;
  if (HukidashiManager* balloons = HukidashiManager::Instance();
      balloons && balloons->m_list_resistering)
    return;
  if (SaveDataManager::Instance()->Auto_IsFailureNew())
    return SaveUICtrl::ShowWriteFailed(SysMesController::eSceneType::Field_UI_Skip);
  // The button data is dropped as well, otherwise a click meant for a window could still reach
  // Buttons_Proc.
  if (!Input_Take()) return UIManager::Instance()->ResetBtnData();

  // m_player_moving and m_player_can_check hold for one pass: they steer the fading of the buttons
  // here and are then cleared, so they stay false unless something sets them again before the next
  // one.
  Widgets().MenuBtn().MenuBtn_FadRegister(m_chr_m->m_player_moving);
  Widgets().MenuBtn().MenuBtn_Upd();
  m_riding->Hud().Upd();
  m_chr_m->m_player_moving = false;
  Widgets().CheckBtn().FadRegister(m_chr_m->m_player_can_check);
  Widgets().CheckBtn().Upd();
  m_chr_m->m_player_can_check = false;

  if (!BackKey_Proc()) Keys_Proc();
}

// WarpList().InputProc() is a step as well as a question. It runs only when neither the item
// window nor one of the screens is open, so the order of the operands matters.
bool MapScene::Screens_IsOpen() {
  return Widgets().Item().IsEnable() || m_screens->IsOpen() || Widgets().WarpList().InputProc() ||
         Widgets().Rock().IsEnable();
}

// True when a window has the input.
bool MapScene::Windows_Proc() {
  UIManager& ui = *UIManager::Instance();
  if (ui.SysMes_IsEnabled()) {
    // A window for which SysMes_IsEvtEnabled is true isn't driven from here, but it still keeps
    // the input from the map.
    if (!ui.SysMes_IsEvtEnabled()) ui.SysMes_InputProcess();
    return true;
  }
  return ui.List_IsEnabled() || ui.Select_IsEnabled() || ui.InputField_InputProc();
}

// False in the first frame after anything else had the input: what was pressed and clicked until
// then was meant for that.
bool MapScene::Input_Take() {
  // m_input_frame is the last frame that got this far. If it is 120, frame 121 passes. If a window
  // holds the input up to frame 150, frame 151 finds 120 + 1 unequal to 151, restarts the wait in
  // m_input_since and returns false; frame 152 passes again.
  const uint64_t before = std::exchange(m_input_frame, Time::frame());
  if (before + 1 == Time::frame()) return true;
  m_input_since = Time::now();
  m_move->Move_InputReturns();
  return false;
}

// One press too many for a window mustn't put anybody on foot.
bool MapScene::CanGetOffByKey() const {
  // Counted from the return of the input: if that was at 10.0 seconds, a press at 10.6 is refused
  // and one at 11.0 counts.
  constexpr float WAIT = 1;
  return Time::now() - m_input_since >= WAIT;
}

// True when nothing else happens in this frame.
bool MapScene::BackKey_Proc() {
  if (!GamePadController::PUSH_BACK_ONE()) return false;
  // On a vehicle a press that comes too early is swallowed: the true keeps Keys_Proc from running
  // too, and the title question doesn't open. After the wait Rider_BackKey decides.
  if (m_riding->IsOnVehicle()) return !CanGetOffByKey() || m_riding->Rider_BackKey();
  AudioManager::Instance()->SE_Play(ConstantName::SE_CANCEL);
  UIManager::Instance()->SysMes_Register({.text = text(LocaleTextNames::CONFIG_TITLE_BACK_TEXT_ID),
                                          .type = SysMesController::eSceneType::Field,
                                          .text_yes = LocaleTextNames::CONFIG_TITLE_BACK_YES_ID,
                                          .func_yes = [] { TitleBack_Start(); },
                                          .text_no = LocaleTextNames::CONFIG_TITLE_BACK_NO_ID,
                                          .skip_wait = true,
                                          .skip_filter_touch = true,
                                          .use_back_btn = true,
                                          .overwrite_cur_no = 1});
  return true;  // on a keyboard it is the cancel key as well
}

void MapScene::TitleBack_Start() {
  FadeManager::Instance()->FadeOut(0, {}, Color{0, 0, 0, 1});
  // Saving comes before the request, since the routine that the request starts destroys the
  // characters.
  SaveDataManager::Instance()->Auto_All(true, true);
  if (MapScene* map = Live()) map->RequestChangeTitleScene(true);
}

void MapScene::Keys_Proc() {
  RideHud& hud = m_riding->Hud();
  bool open_menu = false;
  if (GamePadController::PUSH_CIRCLE_ONE()) {
    // An enabled check button takes the key before getting off does, so one press never does both.
    if (const Map_CheckBtn& check = Widgets().CheckBtn(); check.Is_CheckBtn_Enable())
      return UIManager::RequestBtnClick(&check.GetObj());
    if (m_riding->IsOnSeaOrSky() && CanGetOffByKey()) hud.Rdr_OFF_Click();
  } else if (GamePadController::PUSH_CROSS_ONE() && GamePadManager::m_hardkey_enable) {
    if (CanGetOffByKey()) hud.Varnek_ClickKey();
    return;
  } else {
    if (GamePadController::PUSH_TRIANGLE_ONE()) {
      if (Widgets().UI_IsFadingIn()) return;
      // A usable button gets a click, which comes back as Map_GotoMenu in Buttons_Proc. Otherwise
      // open_menu leads to the same state without the button.
      if (const MapMenuButton& menu = Widgets().MenuBtn(); menu.IsInteractable()) {
        UIManager::RequestBtnClick(&menu.GetObj());
      } else {
        AudioManager::Instance()->SE_Play(ConstantName::SE_CURSOR_CONFIRM);
        open_menu = true;
      }
    }
    Widgets().Log().HardKeyProc();
    if (GamePadController::PUSH_L1_ONE())
      UIManager::RequestBtnClick(Widgets().Minimap().GetBtnObj());
  }
  if (GamePadController::PUSH_R1_ONE()) return hud.Varnek_NextKey();

  bool front_check = false;
  if (!Buttons_Proc(front_check)) return;
  if (open_menu) {
    m_turn_state = TURN_MENU_INIT;
  } else {
    m_move->Move_PlayerMove(front_check, m_riding->GetRider() == eRider::Sora);
  }
}

// False when a button has led elsewhere.
bool MapScene::Buttons_Proc(bool& front_check) {
  // The event is offered to the rider, then to the log, then to the switch. A front check or a
  // change of the minimap's scale still returns true, so Move_PlayerMove runs in the same frame
  // and receives front_check.
  const int uniq = UIManager::Instance()->GetBtnEvt(eButtonActionType::Unique);
  if (m_riding->Rider_InputProc(uniq) || Widgets().Log().BtnProc(uniq)) return false;
  switch (uniq) {
    case eButtonUniqueType::Map_GotoMenu:
      m_turn_state = TURN_MENU_INIT;
      return false;
    case eButtonUniqueType::Map_FrontCheck:
      front_check = true;
      break;
    case eButtonUniqueType::Map_Minimap:
      Widgets().Minimap().Minimap_ChangeScale();
      break;
    default:
      break;
  }
  return true;
}
