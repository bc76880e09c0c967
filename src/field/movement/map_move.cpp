/*
 * Turns the input of a frame into a direction and a pace for the leader. Move_PlayerMove reads the
 * keys first, then adds the pad's lever or, if no key steers, takes a held finger or taps, as the
 * options have it. After a change of map, the name noted by Move_LeaveMap lets Move_Rests hold
 * back a direction that leads straight back. The first move uses up that name, so
 * Move_InputReturns, which also looks at it, has to run before.
 */
#include "field/movement/map_move.h"

#include <algorithm>

#include "characters/character_manager.h"
#include "characters/warp_contlloer.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "field/movement/tap_to_move.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/pad_controller.h"
#include "frame/input/touch_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

namespace {
// Whether a way to that map lies straight ahead.
bool LeadsTo(const std::string& map_name, Vec2 dir) {
  const CharacterManager& characters = *CharacterManager::Instance();
  const Rect area = TileMap::current()->area();
  const Vec2 step = dir.normalized() * (TileMap::kCell / 2);
  // A zero step would leave rect where it is, and the loop would never end.
  if (step == Vec2{}) return false;
  for (Rect rect = characters.GetMainCollRect(); rect.overlaps(area);
       rect.x += step.x, rect.y += step.y)
    for (const WarpContlloer* warp : characters.m_warps)
      if (warp && warp->GetChangeMapName() == map_name && warp->IsCollision(rect)) return true;
  return false;
}
}  // namespace

void MapMove::fields(Fields& f) {
  f("pad", m_pad)("tap", m_tap);
}

void MapMove::Move_PlayerMove(bool front_check, bool flying) {
  using Save = SaveDataManager;
  const Save& save = *Save::Instance();
  CharacterManager& characters = *CharacterManager::Instance();
  const bool on_route = characters.MainPlayer_CheckTgtEnable();
  Steering steering = ReadKeys();
  if (!steering.by_key && !on_route) m_tap->Move_Arrived();

  bool taps = false;
  const bool pad = save.Sys_IsEqualMoveType(Save::eSys_Move::Pad);
  if (m_finger.TakeResume()) ResumeFinger(pad);
  if (pad) {
    AddPad(steering);
  } else if (!steering.by_key) {
    taps = save.Sys_IsEqualTouchType(Save::eSys_Touch::Click);
    if (!taps) steering = ReadFinger();
  }
  // Set before Move_Rests can clear the direction, so a finger that is held back still counts as
  // steering.
  m_finger.SetSteers(pad ? m_pad->IsHeld() : !taps && !steering.by_key && steering.dir != Vec2{});
  if (Move_Rests(steering.dir)) steering.dir = {};
  characters.SetMainPlayerMoveDirection(steering.dir, steering.dash);
  if (taps) m_tap->Move_Click(flying);
  characters.MainPlayer_SetFrontCheck(front_check);

  // on_route dates from the start of the frame, so a route begun by this frame's tap isn't heard
  // yet.
  const bool walks = steering.dir != Vec2{} || (taps && on_route);
  if (m_move_step_se_enable && walks) Move_SeProc(steering.dash || taps);
}

MapMove::Steering MapMove::ReadKeys() {
  using Keys = GamePadController;
  constexpr float DASH_FROM = 0.5f;  // of a stick's way
  Vec2 dir;
  float strength = 0;
  auto key = [&](bool held, float axis, float& way, float sign) {
    // The first key to take an axis keeps it: up beats down, and right beats left.
    if (!held || way != 0) return;
    way = sign;
    strength = std::max(strength, axis);
  };
  key(Keys::PRESS_UP(), Keys::AXIS_UP(), dir.y, 1);
  key(Keys::PRESS_DOWN(), Keys::AXIS_DOWN(), dir.y, -1);
  key(Keys::PRESS_RIGHT(), Keys::AXIS_RIGHT(), dir.x, 1);
  key(Keys::PRESS_LEFT(), Keys::AXIS_LEFT(), dir.x, -1);
  // The strength sets the pace, not the direction. Right at 0.3 with up at 0.6 gives (1, 1) and a
  // dash; right at 0.3 alone gives (1, 0) at a walk.
  return {.dir = dir, .dash = strength >= DASH_FROM, .by_key = strength > 0};
}

void MapMove::Move_InputReturns() {
  m_finger.InputReturns(!m_left_map.empty());
  if (m_finger.IsForeign()) m_pad->FadeProc(false, false);
  m_tap->Gesture_Cancel();
}

// It may have held still while a cover came and went.
void MapMove::ResumeFinger(bool pad) {
  TouchManager::Instance()->ForgetInterface(0);
  if (pad && !m_pad->IsHeld()) m_pad->Resume();
}

MapMove::Steering MapMove::ReadFinger() const {
  TouchManager& touch_m = *TouchManager::Instance();
  if (m_finger.IsForeign() || !touch_m.CheckTouch(eTouch::Touch, true)) return {.dash = true};
  const Vec2 leader = CharacterManager::Instance()->MainPlayer_GetTransform()->worldPosition();
  // Only the direction counts, not how far off the finger is: from (2, 3) to (5, 7) gives (0.6,
  // 0.8).
  return {.dir = (TapToMove::Move_GetWorldPos(touch_m) - leader).normalized(), .dash = true};
}

// The lever fills the axes that no key has taken.
void MapMove::AddPad(Steering& steering) {
  if (!m_finger.IsForeign()) m_pad->MainProc();
  steering.dash |= m_pad->IsDash();
  // An up key with the lever at (0.5, -0.8) gives (0.5, 1).
  if (steering.dir.x == 0) steering.dir.x = m_pad->GetLeverVector().x;
  if (steering.dir.y == 0) steering.dir.y = m_pad->GetLeverVector().y;
}

TapToMove& MapMove::Tap() const {
  return *m_tap;
}

void MapMove::Move_PadReset() {
  m_pad->FadeProc(false, true);
}

void MapMove::Move_LeaveMap() {
  m_left_map = UserCacheManager::Instance()->m_map_name;
}

// Whoever still holds the direction that led here mustn't be sent straight back.
bool MapMove::Move_Rests(Vec2 dir) {
  constexpr float SAME = 0.9f;  // of a stick or a finger that isn't quite still
  // The name is emptied as it is read, so the way back is looked for only in the first move after
  // arriving.
  const std::string left = std::exchange(m_left_map, {});
  if (!left.empty() && LeadsTo(left, dir)) m_resting_dir = dir;
  // With (1, 0) resting, (0.96, 0.28) is still held back, while (0.8, 0.6) gives 0.8 and walks.
  // Letting go gives 0, which ends the rest too.
  if (dir.normalized().dot(m_resting_dir.normalized()) < SAME) m_resting_dir = {};
  return m_resting_dir != Vec2{};
}

void MapMove::Move_SeProc(bool now_dash) {
  constexpr float VARNEK_SE_INTERVAL = 0.6f;
  const double since = Time::now() - m_move_se_prev_time;
  if (since < (now_dash ? ConstantName::RUN_SE_INTERVAL : ConstantName::WALK_SE_INTERVAL)) return;
  int se = now_dash ? ConstantName::RUN_SE : ConstantName::WALK_SE;
  if (BaseCharacterController::IsPartyOnVarnek()) {
    // On Varnek both intervals must have passed, so the longer one decides.
    if (since < VARNEK_SE_INTERVAL) return;
    se = ConstantName::VARNEK_WALK_SE;
  }
  AudioManager::Instance()->SE_Play(se);
  m_move_se_prev_time = Time::now();
}
