#pragma once
#include "engine/draw/tile_map.h"

class BaseCharacterController;

// Lets the player see the party where treetops and roofs would hide it: the tiles over it turn
// faint.
class PartyClearing final : public Component {
 public:
  void onStart() override { m_tiles = object().get<TileMap>(); }
  void onLateFrame() override;

 private:
  static constexpr float FADE_TIME = 0.25f;

  bool Follow(const BaseCharacterController& figure);  // true where he can't be seen

  Ref<TileMap> m_tiles;
};
