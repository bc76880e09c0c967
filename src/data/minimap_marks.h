#pragma once
#include <string>

#include "engine/base/math.h"

// The icons of the minimap, for all that is on the map and wants to be found there. Places are
// those of the world; a kind is a cell of the sheet, -1 shows nothing.
class MinimapMarks {
 public:
  // Identifiers of icons. Those below the first are rows of the table of landmarks.
  static constexpr int ICON_ID_TRSR_DEF = 1000, ICON_ID_VARNEK = 2000, ICON_ID_RIDER_SEA = 3000,
                       ICON_ID_RIDER_SKY = 3001, ICON_ID_TRSR_ROGUE = 5000, ICON_ID_WARP = 10000;

  // A name shows only on the big map, that far from its icon.
  virtual void IconCreate(int id, Vec2 pos, Vec2 offset, int kind, const std::string& name = "",
                          Vec2 name_pos = {}) = 0;
  virtual void IconUpd(int id, Vec2 pos, Vec2 offset, int kind) = 0;
  virtual void IconDelete(int id) = 0;
  virtual int IconSearchP(int id) const = 0;  // -1 for none
  // Whether it is there already or not.
  void IconShow(int id, Vec2 pos, Vec2 offset, int kind) {
    if (IconSearchP(id) == -1) return IconCreate(id, pos, offset, kind);
    IconUpd(id, pos, offset, kind);
  }
  // What the picture shows has changed. It follows only once a script has had it taken anew.
  virtual void Minimap_SetNeedUpd() = 0;

 protected:
  ~MinimapMarks() = default;
};
