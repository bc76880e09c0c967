#include "field/widgets/room_for_leader.h"

#include "characters/character_manager.h"
#include "engine/base/clock.h"
#include "engine/engine.h"
#include "engine/ui/graphic.h"

namespace {
// In pixels of the window; as large as one who rides.
Rect LeaderArea() {
  constexpr Vec2 SIDE{0.18f, 0}, HEAD{0, 0.45f};
  const CharacterManager* characters = CharacterManager::Instance();
  const MainPlayerController* leader = characters ? characters->MainPlayer_GetCtrl() : nullptr;
  const Camera* camera = Camera::main();
  if (!leader || !leader->IsActive() || !camera) return {};
  const Vec2 feet = leader->object().worldPosition();
  const Vec2 from = camera->worldToViewport(feet - SIDE) * Screen::size();
  const Vec2 to = camera->worldToViewport(feet + SIDE + HEAD) * Screen::size();
  return {from.x, from.y, to.x - from.x, to.y - from.y};
}
}  // namespace

void RoomForLeader::onStart() {
  m_canvas = object().get<Canvas>();
  m_group = object().get<Group>();
}

void RoomForLeader::onFrame() {
  if (!m_canvas->isEnabled()) return;
  const float step = Time::delta() / (IsOver(LeaderArea()) ? -FADE_TIME : FADE_TIME);
  m_group->opacity = std::clamp(m_group->opacity + step, FAINT, 1.0f);
}

bool RoomForLeader::IsOver(Rect window) const {
  return std::ranges::any_of(object().allBelow<Graphic>(), [&](const Graphic* graphic) {
    const Object& shown = graphic->object();
    if (!graphic->live() || Group::opacityOf(shown) <= 0) return false;
    const Rect area = shown.rect();
    const Vec2 from = m_canvas->worldToWindow(shown.toWorld() * area.min());
    const Vec2 to = m_canvas->worldToWindow(shown.toWorld() * area.max());
    return Rect{from.x, from.y, to.x - from.x, to.y - from.y}.overlaps(window);
  });
}
