#include "characters/room_search.h"

#include <queue>
#include <set>

#include "characters/base_character_controller.h"
#include "characters/character_manager.h"
#include "characters/event_controller.h"
#include "data/map_rules.h"
#include "engine/draw/tile_map.h"

namespace {
constexpr Vec2 WAYS[] = {{-1, 0}, {1, 0}, {0, -1}, {0, 1}};

class Search {
 public:
  Search(const BaseCharacterController& leader, Vec2 start, bool ashore)
      : m_leader(leader), m_start(start), m_ashore(ashore) {}

  std::optional<Vec2> Run() {
    Begin();
    while (!m_open.empty()) {
      const auto [far, spot] = m_open.top();
      m_open.pop();
      if (!m_seen.insert(spot).second) continue;
      const Vec2 place = PlaceOf(spot);
      if (CanWalkOn(place)) return place;
      for (const Vec2 way : WAYS) {
        const Spot next{spot.first + TruncToInt(way.x), spot.second + TruncToInt(way.y)};
        if (CanGoOnFoot(PlaceOf(next), place)) m_open.push({far + PITCH, next});
      }
    }
    return std::nullopt;
  }

  bool IsRoom(Vec2 place) const {
    return Fits(place, place) && !LeadsAway(m_ashore ? m_leader.Coll_GetRectOn(eRider::None, place)
                                                     : m_leader.Coll_GetRect(place, false, false));
  }
  // A whole cell to one side.
  bool CanWalkOn(Vec2 place) const {
    constexpr int STEPS = 4;
    return IsRoom(place) && std::ranges::any_of(WAYS, [&](Vec2 way) {
             for (int step = 1; step <= STEPS; ++step) {
               const Vec2 to = place + way * (PITCH * static_cast<float>(step));
               if (!Fits(to, to - way * PITCH)) return false;
             }
             return true;
           });
  }

 private:
  // Tiles are solid by halves of cells, so there is a spot wherever somebody just fits between two,
  // on foot or in a machine.
  static constexpr float PITCH = TileMap::kCell / 4;
  using Spot = std::pair<int, int>;
  static Vec2 PlaceOf(Spot spot) {
    return Vec2{static_cast<float>(spot.first), static_cast<float>(spot.second)} * PITCH;
  }

  // The spots around him that he gets to. Whoever stands inside something may step out of it.
  void Begin() {
    const bool inside = !Fits(m_start, m_start, true);
    const int x = TruncToInt(std::floor(m_start.x / PITCH));
    const int y = TruncToInt(std::floor(m_start.y / PITCH));
    for (const Spot& spot : {Spot{x, y}, {x + 1, y}, {x, y + 1}, {x + 1, y + 1}}) {
      const Vec2 place = PlaceOf(spot);
      if (CanGoOnFoot(place, inside ? place : m_start))
        m_open.push({(place - m_start).length(), spot});
    }
  }

  bool Fits(Vec2 to, Vec2 from, bool on_foot = false) const {
    return (m_ashore ? m_leader.Coll_GetFootingAshore(to, from, on_foot)
                     : m_leader.Coll_GetFooting(to, from, on_foot))
        .IsClear();
  }
  bool CanGoOnFoot(Vec2 to, Vec2 from) const {
    return Fits(to, from, true) && !LeadsAway(m_leader.Coll_GetRectOnFoot(to));
  }

  // To another map, or into an event that he doesn't stand in already.
  bool LeadsAway(Rect body) const {
    const CharacterManager& characters = *CharacterManager::Instance();
    const Rect now = m_leader.Coll_GetRectOnFoot(m_start);
    auto begins = [&](const EventController* evt) {
      const MapDataEvent* record = evt ? evt->Record() : nullptr;
      return record && record->m_coll_enable &&
             record->m_coll_trigger == MapDataEvent::eCollTrigger::Player &&
             evt->GetCollRect().overlaps(body) && !evt->GetCollRect().overlaps(now);
    };
    return characters.Warp_IsOverlaped(body) || std::ranges::any_of(characters.m_evts, begins);
  }

  const BaseCharacterController& m_leader;
  const Vec2 m_start;
  const bool m_ashore;                   // he will have left boat or balloon
  using Entry = std::pair<float, Spot>;  // how far it is, and where
  std::priority_queue<Entry, std::vector<Entry>, std::greater<>> m_open;
  std::set<Spot> m_seen;
};
}  // namespace

std::optional<Vec2> RoomSearch::Nearest(const BaseCharacterController& leader) {
  return Search(leader, leader.object().worldPosition(), false).Run();
}

// Who has room there stays there.
bool RoomSearch::LeadsOn(const BaseCharacterController& leader, Vec2 place) {
  Search search(leader, place, true);
  return search.IsRoom(place) ? search.CanWalkOn(place) : search.Run().has_value();
}
