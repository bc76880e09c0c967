/*
 * Makes a figure the leader: marks its kind, finds or creates its hand and enters it with the
 * manager. The hand is placed before the entry, 0.2 ahead and 0.12 up.
 */
#include "characters/main_player_controller.h"

#include "characters/character_manager.h"

void MainPlayerController::onCreate() {
  BaseCharacterController::onCreate();
  m_self_kind = eCharacterKind::Main;
  m_hand = object().find("hand");
  if (!m_hand) m_hand = &Object::create("hand", &object());
  UpdateHand();
  if (auto* characters = CharacterManager::Instance()) characters->MainPlayer_Entry(*this);
}

void MainPlayerController::UpdateHand() {
  constexpr float REACH = 0.2f, HEIGHT = 0.12f;
  if (m_hand) m_hand->setLocalPosition(GetAnimDirection() * REACH + Vec2{0, HEIGHT});
}
