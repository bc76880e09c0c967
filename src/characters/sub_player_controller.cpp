/*
 * Keeps a follower entered with the CharacterManager while it exists, and turns it the way it
 * walks.
 */
#include "characters/sub_player_controller.h"

#include "characters/character_manager.h"

void SubPlayerController::onCreate() {
  BaseCharacterController::onCreate();
  m_self_kind = eCharacterKind::Sub;
  if (auto* characters = CharacterManager::Instance()) characters->SubPlayer_Entry(*this);
}

void SubPlayerController::onDestroy() {
  BaseCharacterController::onDestroy();
  if (auto* characters = CharacterManager::Instance()) characters->SubPlayer_Remove(*this);
}

void SubPlayerController::Follow_UpdateDirection(Vec2 pos, int kind) {
  // Idle leaves the direction at zero. Otherwise it is measured from the present place, so this
  // has to run before the follower is moved to `pos`.
  m_move_dir = {};
  if (kind != ePlayerAnimationKind::Idle) {
    m_move_dir = pos - object().worldPosition();
    SetMoveAnimationSpeed(kind);
  }
  UpdateDirectionAnimation();
}
