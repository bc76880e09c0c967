/*
 * Drives the menu as a state machine that the map steps through TurnProc. ChangeMenu only records
 * the target; the following turns fade out if needed, swap the current and the previous state,
 * create the new canvas and slide it in, with input off from the request until Init_Eff. Below the
 * top menu each layer has one slot, so a new screen replaces its neighbour on the same layer and
 * leaves shallower ones standing. Initialize must come first, since the map it stores is used
 * throughout, and Free ends the slide, destroys the canvases and lets go of the map.
 */
#include "menus/menu_scene.h"

#include "characters/character_manager.h"
#include "core/asked_by_code.h"
#include "core/util_extension.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "field/scene/map_menu.h"
#include "frame/buttons/btn_anim.h"
#include "frame/scenes/fade_manager.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/party_walk.h"
#include "menus/options/config_controller.h"
#include "menus/save/save_ui_ctrl.h"
#include "menus/top/menu_top_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

namespace {
using eMenu = MenuScene::eMenu;
constexpr Color BLACK{0, 0, 0, 1};

// The layout paths are put together at run time and stand nowhere as whole strings, so they are
// announced here during static initialisation.
[[maybe_unused]] const bool kLayoutsAsked = [] {
  for (const MenuScene::sScreen& screen : MenuScene::SCREENS)
    AskedByCode::one("layout", std::string("Prefabs/Canvas/canvas_") + screen.layout);
  return true;
}();

// Without a row there is no layout, and the menu goes back.
MenuScene::sScreen ScreenOf(int state) {
  const auto* row = std::ranges::find(MenuScene::SCREENS, state, &MenuScene::sScreen::state);
  // Skl, for example, has no row: it gets an empty layout name and layer 1, so it counts as deeper
  // than the top menu and uses slot 1.
  return row != std::end(MenuScene::SCREENS) ? *row : MenuScene::sScreen{state, "", 1};
}

// Equipment and riders change the maxima.
void RecalcHealth() {
  SaveDataManager& save = *SaveDataManager::Instance();
  for (const PartyWalk::sMember& member : PartyWalk::Fighters()) {
    save.Chr_RecalcHP(member.chr_id);
    // A vnk_id of -1 means that the member has no machine, so only the HP are recalculated.
    if (member.vnk_id != -1) save.Vnk_RecalcLeftBP(member.vnk_id);
  }
}

void SetInput(bool enable) {
  UIManager::Instance()->SetEventSystemEnable(enable);
}

void Show(Object* canvas, bool shown) {
  if (!canvas) return;
  canvas->setActive(shown);
  if (auto* drawn = canvas->get<Canvas>()) drawn->setEnabled(shown);
}
}  // namespace

// --- opening and closing

void MenuScene::Initialize(MapMenu& map) {
  m_map = &map;
  m_is_finish = m_is_finish_start = m_is_autosave = m_is_title_back = false;
  // There is no earlier screen to slide away from on the first turn; the flag makes TurnInit set
  // up the top menu at once.
  m_is_first_turn = true;
  m_load_file = -1;
  m_menu_state = m_menu_next_state = m_menu_prev_state = eMenu::Top;
  m_turn_state = eTurn::Init;
  SetInput(false);
  Show(GetCanvas(eMenu::Top), true);
  LoadDataManager::Instance()->ChrSkl_UpdLearn();
  RecalcHealth();
}

void MenuScene::Top_MenuEnd() {
  m_is_finish = true;
  m_is_finish_start = false;
}

void MenuScene::FinishMenu() {
  ChangeMenu(eMenu::Top);
  Top_MenuEnd();
}

bool MenuScene::FinishProc() {
  // Closing takes two calls: the first decides on the fade and returns false, the second returns
  // true without starting the fade again.
  if (std::exchange(m_is_finish_start, true)) return true;
  m_map->m_menu_need_fad = m_map->Menu_IsNeedFadOut();
  if (m_map->m_menu_need_fad) FadeManager::Instance()->FadeOut(FINISH_FADE_TIME, {}, BLACK);
  return false;
}

void MenuScene::Free() {
  // The slide is ended while the canvases and m_map still exist, because CanvasMoveEnd works on
  // both.
  StopSlide();
  SetInput(true);
  // Slots that were not used hold the state Top, which DestoryCanvas passes over.
  for (const sSlot& slot : m_canvas_list) DestoryCanvas(slot.state);
  Show(GetCanvas(eMenu::Top), false);
  m_errand = {};
  CharacterManager::Instance()->Encnt_SetOneStepEnccnt();
  RecalcHealth();
  // The autosave that is about to be loaded must stay as it is.
  if (m_is_title_back || m_is_autosave)
    SaveDataManager::Instance()->Auto_All(m_load_file != SaveDataManager::FILE_AUTO, true);
  m_map = nullptr;
}

// --- from screen to screen

void MenuScene::ChangeMenu(int state, bool remove_force) {
  SetInput(false);
  m_menu_next_state = state;
  // Read when the slide ends: if set, the screen that was left is destroyed even when the new one
  // lies deeper.
  m_remove_force = remove_force;
  // The old canvas stays current until TurnFadeWait, so a screen can call this from its own
  // MainProc without being destroyed while it runs.
  m_turn_state = eTurn::End;
}

void MenuScene::Eqp_Setup(int e, const EquipSlot& slot, const Action& func_changed) {
  m_errand = {slot, e, func_changed};
  ChangeMenu(eMenu::Eqp);
}

void MenuScene::Psv_Setup(int vnk_id, const Action& func_changed) {
  // Unlike Eqp_Setup, this only stores the errand; changing the screen is left to the caller.
  m_errand = {EquipSlot::OfMachine(vnk_id, EquipSlot::PASSIVE), eMenu::Status, func_changed};
}

void MenuScene::Save_ChangeTurn(int e) {
  m_save_e = e;
  ChangeMenu(eMenu::Save);
}

bool MenuScene::TurnProc() {
  // Tested before the states, so the change to Top that FinishMenu requests is not carried out as
  // a turn; the menu closes from the screen it is on.
  if (m_is_finish) return FinishProc();
  switch (m_turn_state) {
    case eTurn::Init:
      TurnInit();
      break;
    case eTurn::Init_Eff:
      SetInput(true);
      m_turn_state = eTurn::Main;
      break;
    case eTurn::Main:
      ProcCanvas();
      break;
    case eTurn::End:
      SetInput(false);
      m_turn_state = eTurn::End_Eff;
      break;
    case eTurn::End_Eff:
      TurnEndEffect();
      break;
    case eTurn::Fad_Wait:
      TurnFadeWait();
      break;
  }
  return false;
}

void MenuScene::TurnEndEffect() {
  // Screens on the same layer swap behind a fade, the others slide. Item to Status, both on layer
  // 1, fades out; Top to Item, 0 to 1, does not.
  if (GetCanvasLayer(m_menu_state) == GetCanvasLayer(m_menu_next_state))
    FadeManager::Instance()->FadeOut(FAD_OUT_TIME);
  m_turn_state = eTurn::Fad_Wait;
}

void MenuScene::TurnFadeWait() {
  if (FadeManager::Instance()->IsFading()) return;
  // A slide that is still running belongs to the current pair of states, so it must be ended
  // before the exchange below.
  StopSlide();
  // The next screen would take what these are about to report for its own.
  if (const Object* old = GetCanvas(m_menu_state)) Btn_Anim::ForgetBelow(*old);
  m_menu_prev_state = std::exchange(m_menu_state, m_menu_next_state);
  m_turn_state = eTurn::Init;
}

void MenuScene::TurnInit() {
  const int now = m_menu_state, old = m_menu_prev_state;
  const bool is_first = std::exchange(m_is_first_turn, false);
  // From Item (1) to Eqp (2) the canvas is created and deeper, so its setup is left to the slide.
  // Back from Eqp to Item, the kept canvas is just shown again as it was. From Item to Ride, both
  // on 1, it is created but not deeper, so it is set up here.
  const bool created = CreateCanvas(now);
  const bool same_layer = GetCanvasLayer(now) == GetCanvasLayer(old);
  const bool deeper = GetCanvasLayer(now) > GetCanvasLayer(old);
  // A deeper screen starts with its slide.
  if (is_first || (created && !deeper)) {
    InitializeCanvas(now);
    SetDrawn(now, true);
  }
  if (is_first || created || same_layer) FadeManager::Instance()->FadeIn(FAD_IN_TIME);
  if (Object* top = now == eMenu::Top && !is_first ? GetCanvas(now) : nullptr)
    if (auto* ctrl = top->get<MenuTopCtrl>()) ctrl->ComeBack();

  m_turn_state = eTurn::Init_Eff;
  // CreateCanvas parks a new canvas one width to the side; without a slide it has to be put in
  // place here.
  if (same_layer) return SetShift(now, 0);
  m_slide = start(CanvasMoveStaging(deeper, now, old));
}

// --- canvases

int MenuScene::GetCanvasLayer(int state) {
  return ScreenOf(state).layer;
}

Object* MenuScene::GetCanvas(int state) const {
  if (state == eMenu::Top) {
    Canvas* top = m_map ? m_map->Menu_GetTopCanvas() : nullptr;
    return top ? &top->object() : nullptr;
  }
  const sSlot& slot = m_canvas_list[GetCanvasLayer(state)];
  // The slot may hold another screen of the same layer, so the state is compared too; a mismatch
  // gives null.
  return slot.state == state ? slot.canvas.get() : nullptr;
}

bool MenuScene::CreateCanvas(int state) {
  if (state == eMenu::Top || GetCanvas(state)) {
    Show(GetCanvas(state), true);
    return false;
  }
  sSlot& slot = m_canvas_list[GetCanvasLayer(state)];
  // The layer's former screen is destroyed before the slot is overwritten, as the slot is what
  // GetCanvas finds it by.
  DestoryCanvas(slot.state);
  const Template* layout = UserCacheManager::Instance()->UICanvas_Get(ScreenOf(state).layout);
  slot = {state, layout ? &layout->copy() : nullptr};
  SetShift(state, 1);
  SetDrawn(state, false);
  return true;
}

void MenuScene::DestoryCanvas(int state) {
  if (Object* canvas = state == eMenu::Top ? nullptr : GetCanvas(state)) canvas->destroyNow();
}

void MenuScene::InitializeCanvas(int state) {
  Object* canvas = GetCanvas(state);
  // Without its layout, nothing could lead back from a screen.
  if (!canvas) return state == eMenu::Top ? Top_MenuEnd() : ChangeMenu(m_menu_prev_state);
  // These two screens get callbacks into this class, so they are started by functions of their own
  // and not through MenuScreen.
  if (state == eMenu::Config) return Config_Initialize(*canvas);
  if (state == eMenu::Save) return Save_Initialize(*canvas);
  if (auto* screen = canvas->get<MenuScreen>()) screen->Initialize();
}

void MenuScene::ProcCanvas() {
  Object* canvas = GetCanvas(m_menu_state);
  if (!canvas) return;
  if (auto* screen = canvas->get<MenuScreen>()) screen->MainProc();
  if (auto* config = canvas->get<ConfigController>()) config->MainProc();
  if (auto* save = canvas->get<SaveUICtrl>()) save->InputProc();
}

void MenuScene::Config_Initialize(Object& canvas) {
  auto* config = canvas.get<ConfigController>();
  if (!config) return;
  // Opening the options is enough to make Free autosave, even if nothing is changed there.
  SetAutoSaveEnable();
  config->Initialize([this] { ChangeMenu(eMenu::Top); }, [this] { SetAutoSaveEnable(); },
                     [this] {
                       m_is_title_back = true;
                       m_map->TitleBack_SetEnable();
                       FinishMenu();
                     });
}

void MenuScene::Save_Initialize(Object& canvas) {
  const auto load = [this](int file) {
    m_load_file = file;
    m_map->Load_Register({.file_index = file});
    FinishMenu();
    // With a time of 0 the screen is black at once, ahead of the timed fade that FinishProc may
    // start.
    FadeManager::Instance()->FadeOut(0, {}, BLACK);
  };
  if (auto* save = canvas.get<SaveUICtrl>())
    save->Initialize(m_save_e, SaveUICtrl::eBackBtn::None, [this] { ChangeMenu(eMenu::Top); }, load,
                     {}, {});
}

// --- the slide

Routine MenuScene::CanvasMoveStaging(bool is_layer_up, int now, int old) {
  if (is_layer_up) {
    // Setup and first drawing each wait for a frame of their own before the clock below is read,
    // so a slow setup does not eat into the time of the slide.
    co_yield Wait::frame();
    InitializeCanvas(now);
    co_yield Wait::frame();
    SetDrawn(now, true);
  }
  SetSliding(now, old, true);
  const float side = is_layer_up ? 1 : -1;  // from where the new one comes
  for (const double begin = Time::now();; co_yield Wait::frame()) {
    // At 0.025 s of 0.1 s, p is 0.25. Going deeper, the new panel then stands 0.75 widths to the
    // right and the old one 0.25 to the left; going back, the sides are swapped.
    const auto p = static_cast<float>((Time::now() - begin) / CANVAS_MOVE_TIME);
    if (p >= 1) break;
    SetShift(now, side * (1 - p));
    SetShift(old, -side * p);
  }
  CanvasMoveEnd(now, old);
}

void MenuScene::CanvasMoveEnd(int now, int old) {
  // Reached from the finished slide and from StopSlide alike, so it sets the final position itself
  // and does not rely on the last step of the loop.
  SetShift(now, 0);
  SetSliding(now, old, false);
  Show(GetCanvas(old), false);
  if (m_remove_force || GetCanvasLayer(now) < GetCanvasLayer(old)) DestoryCanvas(old);
}

// One that is cut short jumps to its end, so that no screen is left standing halfway.
void MenuScene::StopSlide() {
  if (!m_slide) return;
  m_slide.stop();
  CanvasMoveEnd(m_menu_state, m_menu_prev_state);
}

Object* MenuScene::GetPanel(int state) const {
  Object* canvas = GetCanvas(state);
  return canvas ? canvas->find(CANVAS_MOVE_TGT) : nullptr;
}

void MenuScene::SetShift(int state, float widths) {
  // The shift is a multiple of the parent's width, which fits the slide to any screen size: -0.5
  // with a parent 800 wide gives -400.
  if (Object* panel = GetPanel(state))
    Util_Extension::SetAnchoredPositionX(*panel, widths * panel->parent()->size().x);
}

// A layout shows all of its windows until its screen is set up.
void MenuScene::SetDrawn(int state, bool drawn) {
  Object* canvas = GetCanvas(state);
  // Only the drawing is switched here. The object stays active, unlike with Show, which switches
  // both.
  if (auto* drawer = canvas ? canvas->get<Canvas>() : nullptr) drawer->setEnabled(drawn);
}

void MenuScene::SetSliding(int now, int old, bool sliding) {
  m_map->Menu_SetOverCanvasEnable(sliding);
  // Either panel may be missing or have no back button; such a one is passed over.
  for (Object* panel : {GetPanel(now), GetPanel(old)})
    if (Object* back = panel ? panel->find(CANVAS_UTIL_BACK_BTN) : nullptr)
      back->setActive(!sliding);
}
