#pragma once
#include "characters/character_manager.h"
#include "core/util_extension.h"
#include "engine/draw/camera.h"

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

// Where he is seen, in fractions of the view; as large as one who rides. Empty while he is hidden.
inline Rect Area() {
  constexpr Vec2 SIDE{0.18f, 0}, HEAD{0, 0.45f};
  const CharacterManager* characters = CharacterManager::Instance();
  const MainPlayerController* leader = characters ? characters->MainPlayer_GetCtrl() : nullptr;
  const Camera* camera = Camera::main();
  if (!leader || !leader->IsActive() || !camera) return {};
  const Vec2 feet = leader->object().worldPosition();
  const Vec2 from = camera->worldToViewport(feet - SIDE);
  const Vec2 size = camera->worldToViewport(feet + SIDE + HEAD) - from;
  return {from.x, from.y, size.x, size.y};
}
}  // namespace LeaderView
