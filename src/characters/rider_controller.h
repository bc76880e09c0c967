#pragma once
#include "characters/touchable.h"

// A vehicle that waits on the map of the world.
class RiderController final : public Touchable {
 public:
  static constexpr int ICON_SEA_ID = 15, ICON_SKY_ID = 16;  // on the minimap

  void onCreate() override;
  void onDestroy() override;
  // An eRider and a direction.
  void Register(int rider, int dir, Vec2 pos, std::span<const Ref<Sprite>> emo_sps, bool new_entry);
  void Release() { object().destroy(); }

  // True when the leader gets on.
  bool Coll_IsSearch(Rect front, Rect search, CharacterManager& manager, bool check, int position,
                     bool riding);
  void Ride();

  void Minmap_Create(MapStage& map) const;
  void Minmap_Upd(MapStage& map) const;
  int Minmap_GetIconID() const;
  int GetIconType() const;

  int m_rider_type = 0;

 private:
  void Use() override { Ride(); }
};
