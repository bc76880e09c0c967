#pragma once
#include "characters/base_character_controller.h"

// One of those who follow the leader.
class SubPlayerController final : public BaseCharacterController {
 public:
  void onCreate() override;
  void onDestroy() override;
  void Follow_UpdateDirection(Vec2 pos, int kind) override;
  void SetPartyNumbher(int number) { m_party_number = number; }

  int m_party_number = -1;  // the place in the party whose character it shows
};
