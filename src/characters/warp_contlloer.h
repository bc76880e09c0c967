#pragma once
#include "characters/map_data_object.h"
#include "engine/scene/component.h"

class DrawList;

// A place that leads to another map.
class WarpContlloer final : public Component {
 public:
  void onCreate() override;
  void onDestroy() override;
  void Register(const MapDataWarp& warp, bool new_entry);
  bool IsCollision(Rect other) const { return IsFlg() && IsOverlaped(other); }
  bool IsOverlaped(Rect other) const;
  Rect Coll_GetRect() const { return m_coll_rect; }
  bool IsFlg() const;
  const std::string& GetChangeMapName() const { return m_self.m_goto_map_name; }
  int GetChangeMapLocationNumber() const { return m_self.m_goto_locat_number; }
  void UpdMinimapIcon() const;  // makes, moves or deletes it
  int m_icon_alloc_id = -1;     // of its icon on the minimap
  void Debug_DrawRect(DrawList& list, Color color) const;

 private:
  bool IsMinimapIcon() const;

  MapDataWarp m_self;
  Rect m_coll_rect;
};
