#include <algorithm>
#include <cmath>

#include "characters/character_manager.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "field/map_scene.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/pad_controller.h"
#include "frame/input/touch_manager.h"
#include "frame/layout/resolution_converter.h"
#include "progress/save_data_manager.h"

// How the player walks: hard keys, the pad on the screen, holding a finger where to go, or tapping
// there.

namespace {
constexpr float HALF_CELL = TileMap::kCell / 2;

void SetShown(const Ref<SpriteRenderer>& sprite, bool shown) {
  if (sprite) sprite->object().setActive(shown);
}
}  // namespace

void MapScene::Move_PlayerMove(bool front_check) {
  using Keys = GamePadController;
  const SaveDataManager& save = *SaveDataManager::Instance();
  const bool pad = save.Sys_IsEqualMoveType(SaveDataManager::eSys_Move::Pad);
  Vec2 dir;
  float strength = 0;
  auto key = [&](bool held, float axis, float& way, float sign) {
    if (!held || way != 0) return;
    way = sign;
    strength = std::max(strength, axis);
  };
  key(Keys::PRESS_UP(), Keys::AXIS_UP(), dir.y, 1);
  key(Keys::PRESS_DOWN(), Keys::AXIS_DOWN(), dir.y, -1);
  key(Keys::PRESS_RIGHT(), Keys::AXIS_RIGHT(), dir.x, 1);
  key(Keys::PRESS_LEFT(), Keys::AXIS_LEFT(), dir.x, -1);
  const bool by_key = strength > 0;
  m_move_dash = strength >= 0.5f;
  if (pad) {
    Widgets().Pad().MainProc();
    m_move_dash |= Widgets().Pad().IsDash();
    if (dir.x == 0) dir.x = Widgets().Pad().GetLeverVector().x;
    if (dir.y == 0) dir.y = Widgets().Pad().GetLeverVector().y;
  }
  m_chr_m->SetMainPlayerMoveDirection(dir, m_move_dash);

  if (!by_key) {
    const bool walking = m_chr_m->MainPlayer_CheckTgtEnable();
    if (!walking && std::exchange(m_move_guide_first, false)) SetShown(m_move_guide_fix, false);
    TouchManager& touch_m = *TouchManager::Instance();
    if (!pad && save.Sys_IsEqualTouchType(SaveDataManager::eSys_Touch::Click))
      dir = Move_Click(dir, walking);
    else if (!pad)
      Move_Hold(touch_m);
  }
  m_chr_m->m_player_front_check = front_check;
  if (m_move_step_se_enable && dir != Vec2{}) Move_SeProc(m_move_dash);
}

void MapScene::Move_Hold(TouchManager& touch_m) {
  Vec2 way;
  if (touch_m.CheckTouch(eTouch::Touch, true))
    way = Move_GetWorldPos(touch_m) - m_chr_m->MainPlayer_GetTransform()->worldPosition();
  m_chr_m->SetMainPlayerMoveDirection(way.normalized(), true);
}

// --- tapping

// The result tells the footsteps whether the leader moves.
Vec2 MapScene::Move_Click(Vec2 vec, bool now_tgt_enable) {
  m_move_dash = true;
  constexpr float POP_TIME = 0.3f;
  if (m_move_guide_fix_eff && m_move_guide_fix_eff->object().isActive()) {
    const float rest = 1 - static_cast<float>(Time::now() - m_move_guide_fix_eff_time) / POP_TIME;
    SetShown(m_move_guide_fix_eff, rest > 0);
    m_move_guide_fix_eff->color.a = rest;
    m_move_guide_fix_eff->object().setScale(3 * std::max(rest, 0.0f));
  }
  Move_Gesture(*TouchManager::Instance());
  return now_tgt_enable ? Vec2{0, 1} : vec;
}

void MapScene::Move_Gesture(TouchManager& touch_m) {
  if (!m_move_touch_began) {
    if (!touch_m.CheckTouch(eTouch::Began, true)) return;
    m_move_touch_began = true;
    const Vec2 world = Move_GetWorldPos(touch_m);
    m_move_touch_emotion_p = m_chr_m->Evt_CheckTouchEmotions(world);
    m_move_touch_emotion_evt = m_move_touch_emotion_p != -1;
    if (!m_move_touch_emotion_evt) m_move_touch_emotion_p = m_chr_m->Trsr_CheckTouchEmotions(world);
    if (m_move_touch_emotion_p == -1) {
      m_move_touch_pos = Move_GetTouchPos(world);
      SetShown(m_move_guide_moving, true);
      if (m_move_guide_moving) Move_SetGuideSpritePos(*m_move_guide_moving, m_move_touch_pos);
    }
    return;
  }

  if (m_move_touch_emotion_p != -1) {
    if (touch_m.CheckTouch(eTouch::Click, false)) {
      m_move_touch_began = false;
      if (m_move_touch_emotion_evt) {
        m_chr_m->Evt_StartTouchEmotion(m_move_touch_emotion_p);
      } else {
        m_chr_m->Trsr_StartTouchEmotion(m_move_touch_emotion_p);
      }
    } else if (touch_m.CheckTouch(eTouch::Release, false)) {
      m_move_touch_began = false;
    }
    return;
  }
  if (touch_m.CheckTouch(eTouch::Touch_Stop, true)) return;
  if (touch_m.CheckTouch(eTouch::Touch_Move, true)) {
    const Vec2 pos = Move_GetTouchPos(Move_GetWorldPos(touch_m));
    if (pos != m_move_touch_pos && m_move_guide_moving)
      Move_SetGuideSpritePos(*m_move_guide_moving, pos);
    m_move_touch_pos = pos;
    return;
  }
  Move_SetGuideSpriteDisable();
  m_move_touch_began = false;
  if (touch_m.CheckTouch(eTouch::Ended, true)) Move_Go(Move_GetWorldPos(touch_m));
}

void MapScene::Move_Go(Vec2 world) {
  const bool flying = m_rider_type == eRider::Sora;
  const Vec2 target = Move_GetTouchPos(world);
  Root_Search(target + Vec2{0, HALF_CELL}, flying, flying);
  if (!Root_IsSuccess()) return;
  m_move_guide_first = true;
  Root_PosListCreate(target);
  MainPlayerController& leader = *m_chr_m->m_main_ctrl;
  leader.Tgt_Register();

  for (const Ref<SpriteRenderer>& guide : {m_move_guide_fix, m_move_guide_fix_eff}) {
    SetShown(guide, true);
    if (guide) Move_SetGuideSpritePos(*guide, target);
  }
  m_move_guide_fix_eff_time = Time::now();
  if (m_move_guide_fix_eff) {
    m_move_guide_fix_eff->color.a = 1;
    m_move_guide_fix_eff->object().setScale(3);
  }
  const Vec2 goal = Util_Game::ConvertGridToMapCoordinate(m_astar_gx, m_astar_gy, false);
  leader.UpdateDirectionAnimation(goal - leader.object().worldPosition());
}

Vec2 MapScene::Move_GetWorldPos(const TouchManager& touch_m) const {
  const Vec2 screen = touch_m.GetPositon(0);
  return m_cam_main->screenToWorld(m_resoluiton_ctrl ? screen / ResolutionConverter::RATE : screen);
}

// Where one stands in the cell under that point.
Vec2 MapScene::Move_GetTouchPos(Vec2 world) {
  constexpr float kCell = TileMap::kCell;
  return {(std::floor(world.x / kCell) + 0.5f) * kCell, std::floor(world.y / kCell) * kCell};
}

void MapScene::Move_SetGuideSpritePos(SpriteRenderer& sprite, Vec2 pos) {
  sprite.object().setWorldPosition(pos + Vec2{0, HALF_CELL});
}

void MapScene::Move_SetGuideSpriteDisable() {
  for (const Ref<SpriteRenderer>& guide :
       {m_move_guide_moving, m_move_guide_fix, m_move_guide_fix_eff})
    SetShown(guide, false);
}

void MapScene::Move_PadReset() {
  Widgets().Pad().FadeProc(false, true);
}

// --- footsteps

void MapScene::Move_SeProc(bool now_dash) {
  constexpr float VARNEK_SE_INTERVAL = 0.6f;
  const double since = m_move_se_prev_time < 0 ? 1e9 : Time::now() - m_move_se_prev_time;
  if (since < (now_dash ? ConstantName::RUN_SE_INTERVAL : ConstantName::WALK_SE_INTERVAL)) return;
  const SaveDataManager& save = *SaveDataManager::Instance();
  int se = now_dash ? ConstantName::RUN_SE : ConstantName::WALK_SE;
  for (int order = 0; order < 12; ++order) {
    const int id = save.Party_GetChrIDSpecOrder(order, false);
    if (id == -1 || !LoadDataManager::Instance()->Chr_IsHuman(id) || !save.Chr_IsRideVarnek(id))
      continue;
    if (since < VARNEK_SE_INTERVAL) return;
    se = ConstantName::VARNEK_WALK_SE;
    break;
  }
  AudioManager::Instance()->SE_Play(se);
  m_move_se_prev_time = Time::now();
}
