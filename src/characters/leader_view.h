#pragma once
#include "characters/character_manager.h"
#include "core/util_extension.h"

namespace LeaderView {
// Whether he stands beside a thing and looks at it, so that turning him there would change nothing.
inline bool Faces(const CharacterManager& characters, Rect thing) {
  const Object* leader = characters.MainPlayer_GetTransform();
  if (!leader || !thing.overlaps(characters.GetMainPlayerSerachAroundRect())) return false;
  const Vec2 feet = thing.center() - Vec2{0, CharacterManager::MAP_CHIP_SIZE_UNIT_HALF};
  const Vec2 way = feet - leader->worldPosition();
  return way == Vec2{} ||
         Util_Extension::ConvertEightDirection(way) == characters.m_main_ctrl->GetAnimDirection();
}
}  // namespace LeaderView
