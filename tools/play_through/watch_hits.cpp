#include <fmt/format.h>

#include "battle_view/battle_view.h"
#include "engine/scene/world.h"
#include "play_through/watch.h"

namespace {
constexpr float kSeen = 0.5f;  // an opacity at which one reads it

// What lies on a stage of the battle is seen by the camera of its side only.
bool isInView(const Object& object, const Camera& camera) {
  return camera.view().contains(object.worldPosition());
}

class HitWatcher final : public Watcher {
  Complaints look() override {
    const BattleView* view = BattleView::Live();
    if (!view) return {};
    Complaints found;
    for (const BattleNumberRoot* digit : World::all<BattleNumberRoot>()) {
      const Object& object = digit->object();
      const bool aly = object.above<BattleNumberCreator>() == &view->GetNumberCtrl(true);
      if (object.get<Image>()->color.a > kSeen && !isInView(object, view->Cameras().GetCamera(aly)))
        found.push_back(
            fmt::format("a number over {} is out of view", aly ? "the party" : "an enemy"));
    }
    return found;
  }
};
}  // namespace

std::unique_ptr<Watcher> watchHits() {
  return std::make_unique<HitWatcher>();
}
