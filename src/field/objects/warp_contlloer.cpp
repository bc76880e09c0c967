/*
 * Keeps a warp area listed with the character manager while its component lives, and tells whether
 * a rect touches it and whether its flag holds.
 */
#include "field/objects/warp_contlloer.h"

#include "characters/character_manager.h"
#include "core/util_game.h"
#include "events/interpreter/event_manager.h"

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
  // Grid rows count downwards, the map's y upwards. A rect from 2 to 5 gets y = -5 and so spans -5
  // to -2.
  m_coll_rect.y = -m_coll_rect.max().y;
}

bool WarpContlloer::IsOverlaped(Rect other) const {
  return m_coll_rect.overlaps(other);
}

bool WarpContlloer::IsFlg() const {
  return EventManager::Instance()->CheckFlg(m_self.m_enable_flag);
}
