#pragma once
#include "characters/base_character_controller.h"

// The leader of the party.
class MainPlayerController final : public BaseCharacterController {
 public:
  void onCreate() override;
  // A point before him, where he would hold a lamp.
  Object* GetHand() const { return m_hand; }
  void UpdateHand();
  Object* Shadow_GetTransform() const {
    return Shadow_GetRenderer() ? &Shadow_GetRenderer()->object() : nullptr;
  }

 private:
  Ref<Object> m_hand;
};
