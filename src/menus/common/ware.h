#pragma once
#include <string>

#include "progress/player_state.h"

// An item as traders know it, by its identifier: equipment and materials answer alike.
struct Ware {
  int id = -1;
  int kind = PlayerState::eItem_Type::None, row = -1;

  Ware() = default;
  explicit Ware(int item_id);
  explicit operator bool() const { return id != -1; }

  bool IsMaterial() const { return kind == PlayerState::eItem_Type::Matl; }
  bool IsAmmunition() const;
  std::string Name() const;  // "N/A" for none
  int Album() const;
  int BuyPrice() const;
  int SellPrice() const;  // -1 for what shops don't take
  int Limit() const;

  int Owned() const;
  int Unworn() const;
  bool HasRoomFor(int count) const;
  void Add(int count) const;  // signed; what is beyond the limit is lost
};
