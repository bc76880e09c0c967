/*
 * Puts the leader down on foot, mounted, sailing or flying at places on a grid of half or quarter
 * cells, moves him with go() and checks where he ends up. The TightPlaces fixture gathers the
 * ground that can be walked on, then climbs in at the spots of it where the machine doesn't fit.
 * The later tests place him beside shores, people and ways out. What fits() answers depends on the
 * last ride(), so the order of riding, placing and testing matters throughout.
 */
#include "characters/event_controller.h"
#include "characters/map_samples.h"
#include "field/riding/map_riding.h"
#include "field/walks_test.h"
#include "frame/windows/ui_manager.h"

// Where there is hardly room for a machine, or somebody or something stands in the way.
namespace {
constexpr Vec2 WAYS[] = {{0, 1}, {0, -1}, {1, 0}, {-1, 0}, {1, 1}, {1, -1}, {-1, 1}, {-1, -1}};
constexpr float HALF = TileMap::kCell / 2;

struct TightPlaces : WalksTest {
  using Spot = std::pair<int, int>;
  // Rows count downwards while y grows upwards, hence the minus: spot {3, 5} lies at x = 3 * HALF,
  // y = -5 * HALF.
  static Vec2 placeOf(Spot spot) {
    return Vec2{static_cast<float>(spot.first), static_cast<float>(-spot.second)} * HALF;
  }

  // All half cells that one gets to on foot.
  std::set<Spot> onFoot(Vec2 start) {
    std::set<Spot> seen;
    std::vector<Spot> open{{std::lround(start.x / HALF), std::lround(-start.y / HALF)}};
    while (!open.empty()) {
      const Spot spot = open.back();
      open.pop_back();
      // The insertion comes last, so only spots that fit and lie on no way out get into the set.
      // It also ends the search, as a spot already seen isn't spread from again.
      if (!fits(placeOf(spot)) || isOnWayOut(placeOf(spot)) || !seen.insert(spot).second) continue;
      for (const auto& [x, y] : {Spot{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
        open.emplace_back(spot.first + x, spot.second + y);
    }
    return seen;
  }

  // Climbs in there, or is loaded there in his machine, and goes on by these keys.
  void climbIn(Vec2 place, bool loaded, const std::vector<Vec2>& keys = {}) {
    ride(false);
    walker().Move_SetPosition(place);
    walker().CheckStartContain();
    go({}, 1);
    ride(true);
    if (loaded) go({}, 1);  // he was in it already
    // Mounting and the idle frame may have shifted him, so he is put back on the exact place, now
    // with the machine.
    if (loaded) {
      walker().Move_SetPosition(place);
      walker().CheckStartContain();
    }
    go({}, 1);
    for (Vec2 key : keys) go(key, 6);
  }
  bool standsFree() {
    const Rect body = walker().Coll_GetRect().grown(-0.02f);
    return !characters->IsColl_Solid(body, true) && !MapSamples::any(body, 0, 0, [](Vec2 point) {
      return !TileMap::current()->isFree(point);
    });
  }
  // Whether some way of keys ends where none moves him. Once he stands free, he can always go back.
  bool getsStuck(Vec2 place, bool loaded, const std::vector<Vec2>& keys = {}) {
    // Three keys in a row at most, which with eight ways makes no more than 8 + 64 + 512 sequences
    // for a place. Whoever still moves at the third key counts as not stuck.
    constexpr size_t LONGEST = 3;
    climbIn(place, loaded, keys);
    const Vec2 from = leader();
    const bool free = standsFree();
    bool moves = false;
    for (Vec2 way : WAYS) {
      std::vector<Vec2> longer = keys;
      longer.push_back(way);
      // Replays all keys from the start, since the try before has left him somewhere else.
      climbIn(place, loaded, longer);
      const bool moved = (leader() - from).length() > 0.01f;
      moves |= moved;
      // If he stands free, one way that moves him is enough. If not, each way that moved him is
      // followed further, and a single dead end behind it makes the place count as stuck.
      if (free && moves) return false;
      if (!free && moved && longer.size() < LONGEST && getsStuck(place, loaded, longer))
        return true;
    }
    return !moves;
  }

  // Climbs in at each place of the map that has too little room, and off again; how many there are.
  size_t tryPlaces() {
    size_t tight = 0;
    ride(false);
    const std::set<Spot> ground = onFoot(leader());
    EXPECT_GT(ground.size(), 300u);
    for (const Spot& spot : ground) {
      const Vec2 place = placeOf(spot);
      // Needed in each round, as tryPlace() leaves him on foot.
      ride(true);
      if (fits(place)) continue;
      ++tight;
      tryPlace(place, ground);
      if (HasFailure()) break;
    }
    ride(false);
    return tight;
  }
  void tryPlace(Vec2 place, const std::set<Spot>& ground) {
    SCOPED_TRACE(fmt::format("from {} {}", place.x, place.y));
    for (const bool loaded : {false, true}) {
      EXPECT_FALSE(getsStuck(place, loaded)) << loaded;
      climbIn(place, loaded);
      const Vec2 end = leader();
      EXPECT_FALSE(isOnWayOut(end));
      // He may stop between two half cells, so the ground on either side will do: 4.5 half cells
      // give columns 4 and 5. The 0.1 forgives small offsets, so 4.05 and 3.95 both give 4 twice.
      const int row = std::lround(-end.y / HALF);
      EXPECT_TRUE(ground.contains({TruncToInt(std::floor(end.x / HALF + 0.1f)), row}) ||
                  ground.contains({TruncToInt(std::ceil(end.x / HALF - 0.1f)), row}))
          << "carried away to " << end.x << " " << end.y;
    }
    // Gets off where the loaded try ended. The ways are walked one after the other without a
    // return to the start.
    ride(false);
    go({}, 1);
    const Vec2 off = leader();
    EXPECT_TRUE(std::ranges::any_of(WAYS,
                                    [&](Vec2 way) {
                                      go(way, 6);
                                      return (leader() - off).length() > 0.05f;
                                    }))
        << "got off at " << off.x << " " << off.y;
  }
};

TEST_F(TightPlaces, NeverHoldWhoeverClimbsIn) {
  size_t tight = 0;
  onEveryMap([&](const MapDataObject&) { tight += tryPlaces(); });
  EXPECT_GT(tight, 3000u);
}

TEST_F(TightPlaces, NeverHoldAnybodyInTheUndertow) {
  enter("T00_A_オルナ", 4);
  EventManager::Instance()->SetEventer("orna", "well");
  stepUntil([] { return UIManager::Instance()->Select_IsEnabled(); }, 5);
  wait(0.5);
  press("Return");
  stepUntil([] { return !UIManager::Instance()->Select_IsEnabled(); }, 2);
  step(5);
  ready();
  ASSERT_TRUE(save->Rogue_IsEnable());
  EXPECT_GT(tryPlaces(), 10u);
}

// Sails against every shore and flies to everywhere, and gets off where that is allowed.
TEST_F(TightPlaces, NeverHoldWhoeverLands) {
  constexpr float ASHORE = 0.39f;  // from the boat
  enter("W00_A_低い国", 4);
  MapRiding& riding = MapScene::Live()->Riding();
  const TileMap& map = *TileMap::current();
  auto stepUnder = [&](Vec2 feet) { return map.stepAt(feet + Vec2{0, 0.02f}); };
  auto board = [&](int rider) {
    save->User_SetRiderEnable(rider != eRider::None, rider);
    riding.StartupWhenActivateInProcess(rider);
  };
  // Each way starts from the same place again and has to lead more than three quarters of a cell
  // away, so shuffling on the spot isn't enough.
  auto getsAnywhere = [&](Vec2 place) {
    return stepUnder(place) == TileMap::kLevel && std::ranges::any_of(WAYS, [&](Vec2 way) {
             walker().Move_SetPosition(place);
             walker().CheckStartContain();
             go({}, 1);
             const Vec2 from = leader();
             go(way, 12);
             return (leader() - from).length() > 0.75f * TileMap::kCell;
           });
  };
  std::map<int, int> landings;
  auto land = [&](int rider, Vec2 place, Vec2 dir, int frames) {
    board(rider);
    walker().Move_SetPosition(place);
    walker().GetAnimCtrl()->SetAnimationFromDirection(dir, false);
    go(dir, frames);
    if (!fits(leader()) || !riding.CanLand()) return;
    ++landings[rider];
    // The rider is taken away here, and the spot tested lies ASHORE further on in the direction of
    // travel. In the air that direction is zero, which leaves the spot straight below.
    const Vec2 from = leader();
    board(eRider::None);
    EXPECT_TRUE(getsAnywhere(from + dir * ASHORE))
        << "by " << rider << " at cell " << from.x / TileMap::kCell << " "
        << -from.y / TileMap::kCell;
  };
  for (const bool rides : {false, true}) {
    ride(rides);
    for (int y = 2; y < 2 * map.height(); ++y)
      for (int x = 1; x < 2 * map.width(); ++x) {
        const Vec2 place = placeOf({x, y});
        land(eRider::Sora, place, {}, 0);
        if (stepUnder(place) != TileMap::kShore) continue;
        for (const Vec2 dir : std::span(WAYS).first(4))
          for (const int frames : {0, 12}) land(eRider::Umi, place, dir, frames);
      }
    board(eRider::None);
  }
  EXPECT_GT(landings[eRider::Umi], 100);
  EXPECT_GT(landings[eRider::Sora], 1000);
}

// Whoever walks up to somebody, though not quite to his middle, can speak to him.
TEST_F(TightPlaces, PeopleStopWhoeverWalksUpToThem) {
  int meetings = 0;
  onEveryMap([&](const MapDataObject&) {
    for (const bool rides : {false, true}) {
      ride(rides);
      for (const NPCController* npc : characters->m_npcs) {
        const EventController* evt = npc ? npc->object().get<EventController>() : nullptr;
        if (!evt || !npc->Coll_IsCollision(npc->Coll_GetRect(), true)) continue;
        const Rect person = npc->Coll_GetRect(), body = walker().Coll_GetRect();
        for (const Vec2 way : std::span(WAYS).first(4))
          for (const float aside : {-0.12f, -0.1f, -0.08f, 0.0f, 0.08f, 0.1f, 0.12f}) {
            // Bodies 0.2 and 0.3 wide give 0.25 + 0.1 = 0.35 between the middles, so he starts 0.1
            // short of touching. The place names his feet, hence half his height is taken off
            // below.
            const float gap = (way.x != 0 ? person.w + body.w : person.h + body.h) / 2 + 0.1f;
            const Vec2 place =
                person.center() + Vec2{way.y, way.x} * aside - way * gap - Vec2{0, body.h / 2};
            if (!fits(place)) continue;
            ++meetings;
            walker().Move_SetPosition(place);
            go(way, 40);
            EXPECT_TRUE(evt->GetCollRect().overlaps(characters->GetMainPlayerFrontCheckRect()))
                << npc->GetID() << " from " << way.x << " " << way.y << " at " << aside;
          }
      }
      ride(false);
    }
  });
  EXPECT_GT(meetings, 1000);
}

// Nobody is led into a way out by a corner or a post beside it.
TEST_F(TightPlaces, WaysOutTakeOnlyWhoWalksIntoThem) {
  constexpr float AROUND = 0.72f, FAR = 2;
  auto spotOf = [](float place) { return std::lround(place / HALF * 2); };
  onEveryMap([&](const MapDataObject& map) {
    for (const bool rides : {false, true}) {
      ride(rides);
      for (const MapDataWarp& warp : map.m_warp_datas) {
        Rect area = Util_Game::ConvertGridToMapRect(warp.m_coll_rect_x, warp.m_coll_rect_y,
                                                    warp.m_coll_rect_w, warp.m_coll_rect_h);
        // Turns the rectangle from y downwards to y upwards: one from 1 to 3 now starts at -3 and
        // ends at -1.
        area.y = -area.max().y;
        const Rect around = area.grown(2 * AROUND);
        for (long y = spotOf(around.y); y <= spotOf(around.max().y); ++y)
          for (long x = spotOf(around.x); x <= spotOf(around.max().x); ++x)
            for (const Vec2 way : std::span(WAYS).first(4)) {
              const Vec2 place = Vec2{static_cast<float>(x), static_cast<float>(y)} * (HALF / 2);
              // Only spots with an obstacle half a cell ahead matter, since there he may be led
              // sideways around it.
              if (!fits(place) || fits(place + way * HALF) || isOnWayOut(place)) continue;
              const Rect body = walker().Coll_GetRect(place, false, false).grown(-0.02f);
              // The body stretched by FAR in the walking direction. For {-1, 0} the left edge
              // moves 2 to the left and the width grows by 2. If this strip meets the way out, he
              // walks into it by himself, which is allowed.
              const Rect ahead{body.x + std::min(way.x * FAR, 0.0f),
                               body.y + std::min(way.y * FAR, 0.0f), body.w + std::abs(way.x) * FAR,
                               body.h + std::abs(way.y) * FAR};
              if (ahead.overlaps(area)) continue;
              walker().Move_SetPosition(place);
              bool taken = false;
              // Checked after each single frame, so that a way out he merely passes over is
              // noticed too.
              for (int frame = 0; frame < 40 && !taken; ++frame) {
                go(way, 1);
                taken = isOnWayOut(leader());
              }
              EXPECT_FALSE(taken) << "to " << warp.m_goto_map_name << " from " << place.x << " "
                                  << place.y << " by " << way.x << " " << way.y;
            }
      }
      ride(false);
    }
  });
}
}  // namespace
