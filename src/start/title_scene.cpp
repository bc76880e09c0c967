/*
 * Runs the title screen from loading its assets to handing over to the map scene. onFrame is a
 * state machine over m_turn_state: wait for the assets, fade in, show the touch prompt, fade the
 * menu in, run the menu, fade out and start the map load. Most turns share one deadline,
 * m_end_time, which SetTurn sets. While a window is open over the menu, Main_Proc leaves the input
 * to it. The map load itself is a static routine that gets copies of the player's choice, because
 * it goes on after the change of scene.
 */
#include "start/title_scene.h"

#include "core/language.h"
#include "core/scene_names.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "core/util_screen.h"
#include "data/asset_loader.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "engine/scene/needed.h"
#include "field/map_scene.h"
#include "frame/buttons/btn_anim.h"
#include "frame/buttons/btn_connector.h"
#include "frame/effects/effect_manager.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/touch_manager.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/publisher/torvu_news.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "frame/windows/ui_manager.h"
#include "progress/review.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"

namespace {
// Positions in m_btns, so they have to match the order of that list in the layout. They are not
// the CMD_KIND values that the buttons report: continue is 0 here and 1 there.
enum : int { BTN_CONTINUE, BTN_NEW, BTN_LOAD, BTN_OPTION, BTN_DEBUG };
constexpr int SE_CHANGE = 2;
constexpr const char* MAP_OPENING = "E00_B_OP用";
constexpr const char* MAP_AFTER_OPENING = "T00_A_オルナ";

// Text boxes that are as large as what stands in them.
void FitBox(Object& box, Text& text, float add_w, float add_h) {
  // The text has to get its new size first, since the box is measured from it. With 50 added each
  // way, a text of 300 by 40 gives a box of 350 by 90.
  Util_Extension::UpdatePreferredSize(text, true, true);
  box.setSize(text.object().size() + Vec2{add_w, add_h});
}
}  // namespace

TitleScene::TitleScene() : BaseScene(eUserSceneKind::Title) {}

void TitleScene::fields(Fields& f) {
  needed(f)("background", m_bg_img)("opSkip", m_check_op_skip_canvas);
  needed(f)("opSkipKeys", m_check_op_skip_connector)("main", m_main_cvs)("menu", m_main_cvs_gp);
  needed(f)("prompt", m_touch_screen)("promptText", m_touch_screen_text)("notice", m_copy_right);
  needed(f)("noticeText", m_copy_right_text)("column", m_btn_layout)("keys", m_btn_hk);
  f("top", m_eff_top)("left", m_eff_left)("center", m_eff_center)("bottom", m_eff_bottom);
  f("right", m_eff_right)("opSkipBack", m_check_op_skip_back_btn)("options", m_option_space);
  f("review", m_review_btn)("buttons", m_btns);
}

void TitleScene::onStart() {
  // All three start hidden. The main canvas appears with the touch prompt, the menu in Main_Show,
  // and the question about the opening only when a new game is chosen over an autosave.
  m_check_op_skip_canvas->setActive(false);
  m_main_cvs_gp->object().setActive(false);
  m_main_cvs->setActive(false);
  AudioManager::Instance()->BGM_Play("bgm00", -1, -1, true);

  const bool japanese = SaveDataManager::Instance()->Sys_GetLocale() == eLocaleLanguage::JP;
  m_bg = AssetLoader::LoadAsset<Texture>("Texture_title_bg");
  m_eff_obj = AssetLoader::LoadAsset<EffectData>(japanese ? "Effects_Title_title_Control"
                                                          : "Effects_Title_title_en_Control");
  UserCacheManager& cache = *UserCacheManager::Instance();
  // Each set is loaded only if the cache still needs it. IsLoadEnd asks the same question of the
  // save and Varnek data before the title goes on.
  if (cache.PartyUtilXml_IsNeedLoad()) cache.PartyUtilXml_Load();
  if (cache.PartySaveXmls_IsNeedLoad()) cache.PartySaveXmls_Load();
  if (cache.VarnekXmls_IsNeedLoad()) cache.VarnekXmls_Load();

  m_torvu_news = &object().add<TorvuNews>();
  m_torvu_news->Create(Language::current() == eLocaleLanguage::JP ? "ja" : "en");
  m_torvu_news->Show(true);
}

void TitleScene::onDestroy() {
  BaseScene::onDestroy();
  // The manager may already be gone when the scene is destroyed, hence the check.
  if (EffectManager* effects = EffectManager::Instance()) effects->DataClear(eCtrl::Title);
  if (m_torvu_news) m_torvu_news->RequestDestroy();
  // Both calls do nothing harmful when no window is open, so they need no check here.
  Save_Close();
  Config_Close();
}

// The news show themselves whenever the game returns.
void TitleScene::onPause(bool paused) {
  // Only the load screen and the options need the news out of the way. Over the bare menu they may
  // stay.
  if (paused || !(m_save_proc || m_config_proc)) return;
  // The news are passed as a parameter and not captured: a coroutine keeps its parameters in its
  // own frame, while the lambda and its captures are gone when this statement ends.
  start([](Ref<TorvuNews> news) -> Routine {
    // Waits a frame so that the news have had the chance to show themselves before they are
    // hidden. They may be destroyed meanwhile, so the reference is checked afterwards.
    co_yield Wait::frame();
    if (news) news->Hide();
  }(m_torvu_news));
}

void TitleScene::onFrame() {
  if (IsNowSceneChange()) return;
  switch (m_turn_state) {
    case TURN_LOAD_WAIT:
      if (!IsLoadEnd()) break;
      Background_Show();
      Effect_Setup();
      FadeManager::Instance()->FadeIn(FADE_IN_TIME);
      // The turn lasts exactly as long as the fade, so the prompt appears when the screen is fully
      // visible.
      SetTurn(TURN_FADE_IN_WAIT, FADE_IN_TIME);
      break;
    case TURN_FADE_IN_WAIT:
      if (IsTurnEnd()) TouchScreen_Show();
      break;
    case TURN_TOUCH_SCREEN:
      TouchScreen_Proc();
      break;
    case TURN_MAIN_FADE_IN_WAIT:
      Main_FadeIn();
      break;
    case TURN_MAIN:
      Main_Proc();
      break;
    case TURN_LOAD_FADE_OUT_WAIT:
      if (IsTurnEnd()) Load_Start();
      break;
    default:
      break;
  }
}

void TitleScene::SetTurn(int turn, float time) {
  m_turn_state = turn;
  m_end_time = Time::real() + time;
}

bool TitleScene::IsTurnEnd() const {
  return m_end_time < Time::real();
}

// What can't be loaded arrives as a stand-in: the title goes on without it.
bool TitleScene::IsLoadEnd() const {
  UserCacheManager& cache = *UserCacheManager::Instance();
  return m_bg.done() && m_eff_obj.done() && !cache.PartySaveXmls_IsNeedLoad() &&
         !cache.VarnekXmls_IsNeedLoad();
}

void TitleScene::Background_Show() {
  // The load counts as done even when it failed, so the failure is caught here and the image stays
  // as the layout has it.
  if (m_bg.failed()) return;
  m_bg_img->setSprite(&Util::CreateSprite(*m_bg.result()));
  m_bg_img->setEnabled(true);
}

void TitleScene::Effect_Setup() {
  // Each layer plays its opening once, then the action that it was created with.
  const struct {
    Ref<Object> anchor;
    // The action in which the layer stays, while opening is the one it starts with. The moon, for
    // example, has a delay of 1, plays action 2 and then loops action 3. Leaves, light and shadow
    // use the same action for both.
    int loop;
    float delay;
    int opening, order;
  } layers[] = {{m_eff_center, 1, 0, 0, 100},                              // logo
                {m_eff_top, 3, 1, 2, 0},                                   // moon
                {m_eff_left, 5, 0, 4, 1},                                  // near rocks
                {m_eff_right, 7, 1, 6, 3},    {m_eff_bottom, 8, 0, 8, 4},  // hanging kelp
                {m_eff_bottom, 9, 0, 9, 5},                                // leaves
                {m_eff_top, 10, 0, 10, 6},                                 // light
                {m_eff_bottom, 11, 0, 11, 7},                              // shadow
                {m_eff_bottom, 13, 0, 12, 8},                              // mist
                {m_eff_bottom, 15, 0, 14, 9}};                             // dark edges
  EffectManager& effects = *EffectManager::Instance();
  for (const auto& layer : layers) {
    // The handle is valid together with eCtrl::Title, so the calls below pass both. onDestroy
    // clears the effects by that same group.
    const int handle = effects.Create(eCtrl::Title, *m_eff_obj.result(),
                                      {.parent = layer.anchor,
                                       .position = layer.anchor->worldPosition(),
                                       .action = layer.loop,
                                       .loop = true,
                                       .layer = SortingLyaerIDs::TitleEffect,
                                       .delay = layer.delay});
    effects.Play_Waiting(handle, eCtrl::Title);
    effects.SetAction(handle, eCtrl::Title, layer.opening, 1, false, true);
    effects.SetSortingOrder(handle, eCtrl::Title, layer.order);
  }
}

void TitleScene::TouchScreen_Show() {
  m_main_cvs->setActive(true);
  m_touch_screen->object().setActive(true);
  m_touch_screen->opacity = 0;
  FitBox(m_touch_screen->object(), *m_touch_screen_text, TOUCH_SCREEN_ADD_SIZE,
         TOUCH_SCREEN_ADD_SIZE);
  // Here the deadline doesn't end the turn. It is the time for which the prompt ignores input, so
  // that a touch made during the fade doesn't skip it.
  SetTurn(TURN_TOUCH_SCREEN, TOUCH_SCREEN_WAIT_TIME);
}

void TitleScene::TouchScreen_Proc() {
  const double pulse = Time::now() * TOUCH_SCREEN_FLASH_SPD;
  // The opacity goes from 0 to 1 and back while the pulse grows by 2, about 2.2 seconds at a speed
  // of 0.9. At a time of 2 the pulse is 1.8 and the opacity 0.2. The remainder is taken as a
  // double, before the cast, so that the motion stays smooth when the clock has run for long.
  m_touch_screen->opacity = Util::Pingpong(static_cast<float>(std::fmod(pulse, 2)), 1);
  if (!IsTurnEnd()) return;
  TouchManager& touch = *TouchManager::Instance();
  if (touch.CheckTouch(eTouch::Click, true) || touch.CheckTouch(eTouch::Touch, true) ||
      GamePadController::PUSH_CIRCLE_ONE() || GamePadController::GetNowKey_Android_Back())
    Main_Show();
}

void TitleScene::Main_Show() {
  AudioManager::Instance()->SE_Play(SE_CHANGE);
  m_touch_screen->object().setActive(false);
  m_main_cvs_gp->object().setActive(true);
  m_main_cvs_gp->opacity = 0;
  // Main_FadeIn turns this on again at its end, so a half visible menu can't be used.
  m_main_cvs_gp->interactable = false;
  FitBox(*m_copy_right, *m_copy_right_text, COPY_RIGHT_ADD_W, COPY_RIGHT_ADD_H);
  if (m_option_space) m_option_space->setActive(false);
  // The buttons are settled while the menu is still transparent, so none is seen to vanish or
  // move.
  Main_SetButtons();
  SetTurn(TURN_MAIN_FADE_IN_WAIT, MAIN_FADE_IN_TIME);
}

void TitleScene::Main_SetButtons() {
  SaveDataManager& save = *SaveDataManager::Instance();
  m_auto_slot_exsist = save.Slot_IsExsist(0, true);
  // Slot 0 is the autosave and counts as loadable, too. The loop stops at the first slot found:
  // with only slot 2 in use, load is shown and continue is not.
  bool can_load = m_auto_slot_exsist;
  for (int slot = 1; slot <= 3 && !can_load; ++slot) can_load = save.Slot_IsExsist(slot, true);
  // An autosave that couldn't be read is still there, but there is no game to go on with.
  const bool in_memory = !save.Priv_IsFirstPlay() && save.User_GetMapID() != -1;
  m_btns.at(BTN_CONTINUE)->setActive(m_auto_slot_exsist && in_memory);
  m_btns.at(BTN_LOAD)->setActive(can_load);
  m_btns.at(BTN_DEBUG)->setActive(false);
  // The layout runs after the last change of visibility, and the key navigation is initialized
  // after the layout. Keep this order when buttons are added.
  m_btn_layout->RunLayout();
  m_btn_hk->Initialize();
}

void TitleScene::Main_FadeIn() {
  const float rest = Util::RestRate(m_end_time, Time::real(), MAIN_FADE_IN_TIME);
  m_main_cvs_gp->opacity = 1 - rest;
  if (rest > 0) return;
  m_main_cvs_gp->interactable = true;
  UIManager::Instance()->ResetBtnData();
  for (const Ref<Object>& btn : m_btns)
    if (Btn_Anim* anim = btn->get<Btn_Anim>()) anim->Reset();
  // Set directly, because the menu has no deadline.
  m_turn_state = TURN_MAIN;
}

void TitleScene::Main_Proc() {
  // The order matters: a failed save is told only when no window has taken the input, and either
  // one ends the menu's frame.
  if (Windows_Proc() || Auto_TellFailure()) return;
  UIManager& ui = *UIManager::Instance();
  if (GamePadController::PUSH_CROSS_ONE()) {
    ui.ResetBtnData();
    // The news get the key first. The question whether to quit comes only when their Reset returns
    // false.
    if (!m_torvu_news->Reset()) Quit_SetEnable();
    return;
  }
  // Goes by way of the button, so that the key and a touch end in the same command below.
  if (GamePadController::PUSH_L1_ONE()) UIManager::RequestBtnClick(m_review_btn);
  m_btn_hk->KeyProc();

  switch (BtnEvent::Take().sel) {
    case CMD_KIND_CONTINUE:
      return Main_GotoMap(eLoad::Continue);
    case CMD_KIND_NEW:
      // Without an autosave there is nothing to lose, so the new game starts unasked.
      return m_auto_slot_exsist ? Check_SetEnable() : Main_GotoMap(eLoad::New);
    case CMD_KIND_LOAD:
      return Save_SetEnable();
    case CMD_KIND_OPTION:
      return Config_SetEnable();
    case CMD_KIND_REVIEW:
      return Review::RequestReview(true, false);
    default:
      return;
  }
}

void TitleScene::Main_GotoMap(int load) {
  m_load_type = load;
  // Keeps the buttons from being pressed again during the fade. The new turn also stops Main_Proc,
  // so no second choice can replace m_load_type.
  UIManager::Instance()->SetEventSystemEnable(false);
  SetTurn(TURN_LOAD_FADE_OUT_WAIT, LOAD_FADE_OUT_TIME);
  FadeManager::Instance()->FadeOut(LOAD_FADE_OUT_TIME);
}

void TitleScene::Load_Start() {
  // No case handles this turn, so the load is started once.
  m_turn_state = TURN_MAP_LOAD_AFTER;
  m_torvu_news->RequestDestroy();
  m_torvu_news->destroy();  // else it would come back over the loading screen after a pause
  // The choice is captured by value and the routine is static, because this scene doesn't last as
  // long as the load.
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->Run(
      [load = m_load_type, skip = m_load_op_skip] { return Load_MapLoad_Async(load, skip); },
      MAP_LOAD_CNT);
}

Routine TitleScene::Load_MapLoad_Async(int load, bool op_skip) {
  AudioManager::Instance()->BGM_Stop();
  SaveDataManager& save = *SaveDataManager::Instance();
  std::string map = MAP_OPENING;
  const bool goes_on =
      load == eLoad::Continue && !save.Priv_IsFirstPlay() && save.User_GetMapID() != -1;
  // Continuing needs a game in memory: a first play or a map ID of -1 begins a new game, even when
  // continue was asked for.
  if (goes_on) {
    map = LoadDataManager::Instance()->Map_GetResNameFromID(save.User_GetMapID());
  } else {
    if (op_skip) map = MAP_AFTER_OPENING;
    // The reset comes before the setup, which would otherwise be wiped. A cleared game taken over
    // passes true here, a plain new game false. With the opening skipped, both start on the later
    // map.
    save.Priv_Initialize(load == eLoad::Transfor);
    save.Priv_FirstPlaySetup(op_skip);
  }
  co_yield -1.0f;

  using eFrom = MapRequest::eFrom;
  UserSceneManager& scenes = *UserSceneManager::Instance();
  // From here on the title scene may be gone, so only locals and singletons are used.
  co_yield scenes.ChangeSceneAsync(eUserSceneKind::Map, false, false);
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->AddProgress();
  while (!scenes.GetScene<MapScene>()) co_yield -1.0f;
  const MapRequest request{.map_name = map, .from = goes_on ? eFrom::SavedGame : eFrom::MapChange};
  co_yield scenes.GetScene<MapScene>()->Load_MapData(request);
}
