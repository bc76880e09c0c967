/*
 * Finds characters whose walking animation plays while their position stays the same. On each
 * look, marches compares a character with its entry in steps_ and tells whether this has lasted
 * longer than kLongest.
 */
#include <fmt/format.h>

#include <map>

#include "characters/character_manager.h"
#include "engine/base/clock.h"
#include "play_through/sight.h"
#include "play_through/watch.h"
#include "progress/user_cache_manager.h"

namespace {
// Nobody walks on the spot. The leader may, where a key holds him against a wall.
class WalkWatcher final : public Watcher {
  static constexpr double kLongest = 1;

  struct Steps {
    Vec2 place;
    double since = 0;
  };

  bool marches(const void* who, const Chara_GraphicInterface* look, Vec2 place) {
    Steps& steps = steps_[who];
    const bool walks = look && look->GetAction() == Chara_GraphicInterface::eFixActionType::Move &&
                       look->IsPlaying;
    // Standing still or the slightest move restarts the clock, so only unbroken marching counts:
    // begun at 5.0, it passes at 5.9 and is reported at 6.1.
    if (!walks || place != steps.place) steps = {place, Time::now()};
    return Time::now() - steps.since > kLongest;
  }

  Complaints look() override {
    const CharacterManager* characters = CharacterManager::Instance();
    if (!Sight::isFreeOnMap() || !characters->m_main_ctrl) {
      // Forgetting all clocks keeps the time of an event or a scene change from counting as
      // marching.
      steps_.clear();
      return {};
    }
    Complaints found;
    const std::string& map = UserCacheManager::Instance()->m_map_name;
    const MainPlayerController& leader = *characters->m_main_ctrl;
    // Without an enabled target the animation is passed as null, which marches takes for standing.
    if (marches(&leader, leader.Tgt_IsEnable() ? leader.GetAnimCtrl() : nullptr,
                leader.object().worldPosition()))
      found.push_back(fmt::format("the leader walks on the spot in {}", map));
    for (const NPCController* npc : characters->m_npcs)
      if (npc && npc->object().activeInTree() &&
          marches(npc, npc->Anim_GetCtrl(), npc->object().worldPosition()))
        found.push_back(fmt::format("person {} walks on the spot in {}", npc->GetID(), map));
    return found;
  }

  std::map<const void*, Steps> steps_;
};
}  // namespace

std::unique_ptr<Watcher> watchWalks() {
  return std::make_unique<WalkWatcher>();
}
