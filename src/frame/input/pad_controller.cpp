/*
 * Turns the finger that TouchManager follows into a direction, a dash flag and the picture of a
 * stick. MainProc takes up a finger, moves the lever with it and lets go at its release;
 * m_use_touch_id is -1 while no finger is held. A floating pad fades in at the touch, whereas a
 * fixed one stays visible and moves the touch's origin to its own centre. Sizes must be set before
 * positions, because the margin is taken from the pad's size.
 */
#include "frame/input/pad_controller.h"

#include <algorithm>

#include "core/util_screen.h"
#include "engine/base/clock.h"
#include "engine/engine.h"
#include "engine/scene/fields.h"
#include "progress/save_data_manager.h"

namespace {
constexpr float PAD_SIZE_MM = 10;  // for each step of the setting
constexpr float EDGE_MM = 3;       // from the corner to a fixed pad's margin

int sizeSteps() {
  constexpr int MOST = 4;  // whatever a damaged file says
  SaveDataManager* save = SaveDataManager::Instance();
  // The setting counts from 0: a stored 1 gives 2 steps, the same as when there is no save
  // manager.
  return save ? std::clamp(save->Sys_GetPadSize() + 1, 1, MOST) : 2;
}

// Half the window in whole pixels, so that the pad's picture stays sharp.
Vec2 halfScreen() {
  return {static_cast<float>(Screen::width() / 2), static_cast<float>(Screen::height() / 2)};
}
}  // namespace

void PadController::fields(Fields& f) {
  f("group", SelfGroup)("pad", SelfRect)("lever", LeverRect);
}

void PadController::onCreate() {
  if (Canvas* canvas = object().above<Canvas>()) canvas->pixelUnits = true;
  SetAlpha(0);
}

void PadController::onStart() {
  touch_m = TouchManager::Instance();
  Initialize();
}

void PadController::onResize() {
  // A floating pad needs nothing here, since it gets its place anew when a finger is taken up.
  if (IsHideMode()) SelfRect->setPosition(GetFixedPostion(true));
}

void PadController::Initialize() {
  m_use_touch_id = -1;
  SetLeverPosition(true);
  SetAlpha(0);
  ChangePadScale();
  if (IsHideMode()) SelfRect->setPosition(GetFixedPostion(true));
}

void PadController::MainProc() {
  if (SelfGroup->opacity <= 0 || IsFadeOut()) {
    // While the pad is gone or going, a finger that already rests can't bring it back; only a new
    // touch off the interface does.
    if (!touch_m->CheckTouch(eTouch::Began, true)) return;
    m_use_touch_id = 0;
    FirstSetup(true);
    return;
  }
  if (IsTouch(eTouch::Touch, std::max(m_use_touch_id, 0))) {
    // This happens with a visible pad that has no finger, such as the fixed one: it also accepts a
    // touch that began earlier.
    if (m_use_touch_id < 0) {
      m_use_touch_id = 0;
      FirstSetup(true);
    }
    // Within the minimum distance the lever isn't updated, so it keeps its last direction instead
    // of trembling around the centre.
    if (IsInitPositionDistance()) SetLeverPosition(false);
  }
  // The second test catches a finger whose record was cleared without its release being seen here,
  // for example because it counted as a touch of the interface.
  if (m_use_touch_id >= 0 &&
      (IsTouch(eTouch::Release, m_use_touch_id) || !touch_m->CheckTouchIDActive(m_use_touch_id)))
    FadeProc(false, false);
}

void PadController::Resume() {
  m_use_touch_id = 0;
  FirstSetup(true);
  // FirstSetup centres a floating pad's lever, so it is made to lean towards the finger again at
  // once.
  SetLeverPosition(false);
}

void PadController::ChangeSetup() {
  // The new size comes first, as the fixed position below depends on it.
  ChangePadScale();
  const bool fixed = IsHideMode();
  FadeProc(fixed, true);
  if (fixed) SelfRect->setPosition(GetFixedPostion(true));
}

bool PadController::IsTouch(int e, int p) const {
  return touch_m->CheckTouch(e, p, true);
}

bool PadController::IsInitPositionDistance() const {
  return touch_m->CalcDistanceToInitPosition(m_use_touch_id) > m_lever_proc_min_dis;
}

// --- places and sizes

void PadController::FirstSetup(bool is_upd_pos) {
  SelfRect->setPosition(GetFixedPostion(is_upd_pos));
  FadeProc(true, false);
}

Vec2 PadController::GetFixedPostion(bool is_upd_pos) {
  const Vec2 half = halfScreen(), margin = SelfRect->size() * 0.75f;
  const bool followed = touch_m && m_use_touch_id >= 0;
  if (!IsHideMode()) {
    SetLeverPosition(true);
    // Touches count from the window's corner, the pad from its middle. In a 1920 x 1080 window
    // with a pad of 200, the margin is 150 and the room 810 x 390, so a touch at (50, 500) becomes
    // (-910, -40) and is held at (-810, -40).
    const Vec2 touch = followed ? touch_m->GetInitPositon(m_use_touch_id) - half : -half;
    const Vec2 room = half - margin;
    auto clamp = [](float v, float limit) { return std::max(std::min(v, limit), -limit); };
    return {clamp(touch.x, room.x), clamp(touch.y, room.y)};
  }
  const Vec2 pos = Util::GetDisplayPixelRequiredTargetVector(EDGE_MM) - half + margin;
  // From here on the finger's way is measured from the pad's centre, so a touch beside the centre
  // leans the lever immediately. This must precede SetLeverPosition.
  if (is_upd_pos && followed) touch_m->SetInitPosition(m_use_touch_id, pos + half);
  SetLeverPosition(false);
  return pos;
}

void PadController::SetLeverPosition(bool is_init) {
  const bool follows = !is_init && touch_m && m_use_touch_id >= 0;
  const Vec2 way = follows ? touch_m->GetVectorToInitPosition(m_use_touch_id) : Vec2{};
  // The lever stops at the maximum while the direction keeps length 1. With a maximum of 100, a
  // finger 130 away puts the lever at 100 and dashes; one 40 away gives a full direction without a
  // dash.
  const float distance = std::min(way.length(), m_lever_proc_max_dis);
  m_lever_vec = way.normalized();
  m_now_dash = follows && distance >= m_lever_proc_max_dis * 0.5f;
  LeverRect->setPosition(m_lever_vec * distance);
}

void PadController::ChangePadScale() {
  const int steps = sizeSteps();
  // Two steps give a pad of 20 mm, a lever way of up to 10 mm and a dead zone of 0.1 mm.
  CalcLeverProcDistance(static_cast<float>(steps) * 0.5f);
  const float size =
      Util::GetDisplayPixelRequiredTargetSizeW(static_cast<float>(steps) * PAD_SIZE_MM);
  SelfRect->setSize({size, size});
  LeverRect->setSize(SelfRect->size() * (BASE_LEVER_SIZE / BASE_PAD_SIZE));
}

void PadController::CalcLeverProcDistance(float scale) {
  m_lever_proc_max_dis = Util::GetDisplayPixelRequiredTargetSize(scale * 10);
  m_lever_proc_min_dis = Util::GetDisplayPixelRequiredTargetSize(scale * 0.1f);
}

// --- opacity

float PadController::GetAlphaRate() {
  SaveDataManager* save = SaveDataManager::Instance();
  if (!save) return 1;
  // A setting of 0 gives 1, 50 gives 0.51 and 100 gives 0.01. It never reaches 0, because FadeProc
  // divides by it and MainProc takes an opacity of 0 for a hidden pad.
  return std::clamp(1.01f - static_cast<float>(save->Sys_GetPadAlpha()) / 100, 0.01f, 1.0f);
}

bool PadController::IsHideMode() {
  SaveDataManager* save = SaveDataManager::Instance();
  return save && save->Sys_IsEqualMoveType(SaveDataManager::eSys_Move::Pad) &&
         save->Sys_IsEqualPadType(SaveDataManager::eSys_Pad::Fixed);
}

void PadController::SetAlpha(float alpha) {
  const float rate = GetAlphaRate();
  // A fixed pad ignores the wanted opacity, so a request to hide it leaves it at the player's
  // setting.
  SelfGroup->opacity = IsHideMode() ? rate : std::clamp(alpha, 0.0f, rate);
}

void PadController::FadeProc(bool fad_in, bool skip_time) {
  // A fade already running the same way goes on; restarting it each frame would keep stretching
  // it.
  if (!skip_time && (fad_in ? IsFadeIn() : IsFadeOut())) return;
  if (!fad_in) {
    m_use_touch_id = -1;
    SetLeverPosition(true);
  }
  m_fade.stop();
  const float to = fad_in ? GetAlphaRate() : 0;
  if (skip_time || IsHideMode()) return SetAlpha(to);
  // A fade that starts halfway takes half the time: from 0.255 to 0.51 it lasts 0.125 s.
  const float left = std::abs(to - SelfGroup->opacity) / GetAlphaRate();
  m_fade_in_out = fad_in;
  m_fade = start(Fade(to, GetFadeTime(fad_in) * left));
}

Routine PadController::Fade(float to, float time) {
  const float from = SelfGroup->opacity;
  const double begin = Time::now();
  // With a time of 0 the loop is skipped, and so is its division; the line after it sets the exact
  // end value.
  for (double past = 0; past < time; past = Time::now() - begin) {
    SetAlpha(lerp(from, to, static_cast<float>(past) / time));
    co_yield Wait::frame();
  }
  SetAlpha(to);
}
