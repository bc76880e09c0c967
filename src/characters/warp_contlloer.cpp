/*
 * Keeps one exit of a map with its rectangle, story flag and minimap icon. Register has to run
 * first, since the other methods work on the record and rectangle it stores. Flags are asked anew
 * on each call, so collisions follow the story at once, while the icon changes only when
 * UpdMinimapIcon is called.
 */
#include "characters/warp_contlloer.h"

#include "characters/character_manager.h"
#include "characters/map_stage.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "core/util_screen.h"
#include "data/minimap_marks.h"

void WarpContlloer::onCreate() {
  if (auto* characters = CharacterManager::Instance()) characters->Warp_Entry(*this);
}

void WarpContlloer::onDestroy() {
  if (auto* characters = CharacterManager::Instance()) characters->Warp_Remove(*this);
}

void WarpContlloer::Register(const MapDataWarp& warp, bool new_entry) {
  m_self = warp;
  if (new_entry) CharacterManager::Instance()->Warp_Entry(*this);
  m_coll_rect = Util_Game::ConvertGridToMapRect(warp.m_coll_rect_x, warp.m_coll_rect_y,
                                                warp.m_coll_rect_w, warp.m_coll_rect_h);
  // Grid rows grow downwards, world heights upwards. A rectangle from 64 to 96 gets y = -96 and so
  // covers -96 to -64.
  m_coll_rect.y = -m_coll_rect.max().y;
  m_icon_alloc_id = CharacterManager::Instance()->Warp_GetAllocateID();
}

bool WarpContlloer::IsOverlaped(Rect other) const {
  return m_coll_rect.overlaps(other);
}

bool WarpContlloer::IsFlg() const {
  return StoryFlags::Current()->CheckFlg(m_self.m_enable_flag);
}

bool WarpContlloer::IsMinimapIcon() const {
  return m_self.m_icn_id != -1 && IsFlg() && StoryFlags::Current()->CheckFlg(m_self.m_icn_flg);
}

void WarpContlloer::UpdMinimapIcon() const {
  // Call this only while a map stage is live.
  MinimapMarks& minimap = MapStage::Live()->Marks();
  if (!IsMinimapIcon()) return minimap.IconDelete(m_icon_alloc_id);
  const Vec2 cells{static_cast<float>(m_self.m_icn_add_x), static_cast<float>(m_self.m_icn_add_y)};
  minimap.IconShow(m_icon_alloc_id, m_coll_rect.center(), cells * Util_Game::MAP_CELL,
                   m_self.m_icn_id);
}

void WarpContlloer::Debug_DrawRect(DrawList& list, Color color) const {
  Util::WorldPositionToScreenDrawGUIRect(list, m_coll_rect.min(), m_coll_rect.max(), color);
}
