/*
 * Opens a clearing in the tiles around the party while a member is wholly hidden behind them, and
 * closes it otherwise. In each late frame Follow adds the places and reports who is hidden, and
 * onLateFrame moves the strength between 0 and 1.
 */
#include "field/scene/party_clearing.h"

#include "characters/character_manager.h"
#include "data/map_rules.h"
#include "engine/base/clock.h"
#include "progress/save_data_manager.h"

void PartyClearing::onLateFrame() {
  const CharacterManager* characters = CharacterManager::Instance();
  const MainPlayerController* leader = characters ? characters->MainPlayer_GetCtrl() : nullptr;
  if (!leader) return;
  TileMap::Clearing& clearing = m_tiles->clearing;
  clearing.places.clear();
  bool hidden = Follow(*leader);
  for (const auto& follower : characters->m_sub_ctrls)
    if (follower) hidden |= Follow(*follower);
  if (SaveDataManager::Instance()->User_GetRiderType() == eRider::Sora) hidden = false;
  // A full change takes FADE_TIME: after a quarter of it, 0.5 becomes 0.75 if someone is hidden
  // and 0.25 if not.
  clearing.strength =
      std::clamp(clearing.strength + Time::delta() / (hidden ? FADE_TIME : -FADE_TIME), 0.0f, 1.0f);
}

bool PartyClearing::Follow(const BaseCharacterController& figure) {
  if (!figure.IsActive()) return false;
  constexpr float SIDE = 0.06f, KNEE = 0.06f, CHEST = 0.14f, HEAD = 0.27f;
  const Vec2 feet = figure.object().worldPosition();
  m_tiles->clearing.places.push_back(feet + Vec2{0, CHEST});
  // One uncovered point of the four, at knee or head height on either side, is enough to count as
  // visible.
  for (const Vec2 part : {Vec2{-SIDE, KNEE}, {SIDE, KNEE}, {-SIDE, HEAD}, {SIDE, HEAD}})
    if (!m_tiles->hidesPeople(feet + part)) return false;
  return true;
}
