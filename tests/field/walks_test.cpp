/*
 * Moves the leader over the sample maps by route, by held key and by single direction, and checks
 * where he stops and what he can do there. Most of the checks drive his movement directly, without
 * running whole frames of the game, which makes thousands of places affordable. Maps without tiles
 * or locations are passed over. Lower bounds on the counts at the end of the sweeps keep a test
 * from passing because it found nothing to try.
 */
#include "field/walks_test.h"
#include "characters/a_star.h"
#include "characters/map_routes.h"
#include "characters/registry.h"
#include "characters/warp_contlloer.h"
#include "engine/base/clock.h"

namespace {
struct Walks : WalksTest {
  // Walks the route at once, while all others stand still; gives the seconds that it took.
  float walkRoute() {
    float time = 0;
    // No direction is given, so only the registered target moves him. The loop ends when that
    // target is dropped, or after 120 seconds of game time if he never gets there.
    for (; walker().Tgt_IsEnable() && time < 120; time += Time::delta()) {
      characters->SetMainPlayerMoveDirection({}, true);
      walker().UpdateDirectionUseDash({});
      walker().Move_Update(false, {});
    }
    return time;
  }
  bool leaves(Vec2 place) {
    const Rect body = walker().Coll_GetBody(place);
    return Registry::find(characters->m_warps,
                          [&](const WarpContlloer& warp) { return warp.IsCollision(body); }) != -1;
  }
};

TEST_F(Walks, EndWhereTheyWereToOnEveryMap) {
  constexpr int WALKS = 60;
  for (const std::string& name : Assets::resourcesIn("MapData")) {
    const MapDataObject& map = Assets::resource<MapDataObject>(name);
    if (!map.m_tile_map || map.m_locat_datas.empty()) continue;
    enter(map.name(), map.m_locat_datas[0].m_self_number);
    for (bool rides : {false, true}) {
      SCOPED_TRACE(map.name() + (rides ? ", riding" : ", on foot"));
      ride(rides);
      const MapDataLocation& start = map.m_locat_datas[0];
      walker().Move_SetPosition(feet(start.m_pos_x, start.m_pos_y));
      walker().Move_Update(false, {});
      uint32_t seed = 1;
      auto draw = [&](int below) {
        // A fixed seed gives the same walks in every run, so a failure can be repeated. The shift
        // drops the low bits, which in such a generator repeat after short cycles.
        seed = seed * 1664525 + 1013904223;
        return static_cast<int>((seed >> 8) % static_cast<uint32_t>(below));
      };
      int far = 0;
      for (int walk = 0; walk < WALKS; ++walk) {
        const Vec2 from = leader();
        const int x = draw(map.m_tile_map->width), y = draw(map.m_tile_map->height);
        walker().Tgt_Register(feet(x, y) + Vec2{0, 0.12f});
        // Points off the ways out must all come before those on one. A route may therefore end on
        // a way out but not cross it: off, off, on passes, while off, on, off fails. A start that
        // is on one already is exempt.
        EXPECT_TRUE(leaves(from) || std::ranges::is_partitioned(AStar::ROOTS_POS,
                                                                [&](Vec2 p) { return !leaves(p); }))
            << "from " << from.x << " " << from.y << " to " << x << " " << y << " over a way out";
        // A drawn cell may be blocked, so the end of the planned route counts and not the cell. It
        // is copied before the walk begins.
        const Vec2 end = AStar::ROOTS_POS.back();
        const float time = walkRoute();
        ASSERT_LT((leader() - end).length(), 0.001f)
            << "from " << from.x << " " << from.y << " to " << x << " " << y << ", stopped at "
            << leader().x << " " << leader().y << " after " << time << " s";
        // More than 20 of the 60 walks must cover over five cells, or the routes would show
        // little.
        far += (leader() - from).length() > 5 * TileMap::kCell;
      }
      EXPECT_GT(far, WALKS / 3);
    }
    ride(false);
  }
}

TEST_F(Walks, GoAroundWhoComesBetweenOrStopSoon) {
  enter("T00_A_オルナ", 0);
  listen();
  const Vec2 from = feet(26, 19), to = feet(33, 18);
  auto put = [&](int x, int y, int h) {
    MapDataNPC record;
    record.m_self_id = 900;
    record.m_pos_x = x;
    record.m_pos_y = y;
    record.m_coll_rect_w = 1;
    record.m_coll_rect_h = h;
    characters->NPC_Make(eNPC_AnimType::Xml, *characters->NPC_GetTransform(3)->parent())
        .Register(record, cache->PartyXmls_Get(0), nullptr, true, false, true, false);
  };
  for (const bool closed : {false, true}) {
    walker().Move_SetPosition(from);
    // Registered before anybody is put in between, so the route is planned through the free cell
    // and has to be changed on the way.
    walker().Tgt_Register(to + Vec2{0, 0.12f});
    put(30, 19, 1);
    if (closed) put(30, 39, 39);  // from one edge of the map to the other
    const float time = walkRoute();
    if (closed) {
      EXPECT_LT(time, 1.5f);
      EXPECT_LT(leader().x, feet(30, 19).x);
    } else {
      EXPECT_LT((leader() - to).length(), 0.01f);
      EXPECT_LT(time, 2.5f);
    }
  }
}

// Whoever goes on holding the key that led out of a map stays on the next one.
TEST_F(Walks, NeverLeadStraightBack) {
  struct Way {
    const char* key;
    Vec2 dir;
  };
  constexpr Way WAYS[] = {{"Up", {0, 1}}, {"Down", {0, -1}}, {"Left", {-1, 0}}, {"Right", {1, 0}}};
  int taken = 0;
  for (const std::string& name : Assets::resourcesIn("MapData")) {
    const MapDataObject& map = Assets::resource<MapDataObject>(name);
    if (!map.m_tile_map || map.m_locat_datas.empty()) continue;
    const std::string here = map.name();  // the map itself is released on the way
    // The list is copied for the same reason as the name.
    for (const MapDataWarp& warp : std::vector(map.m_warp_datas))
      for (const auto& [key, dir] : WAYS) {
        // Only needed if the way before has led off this map.
        if (cache->m_map_name != here) enter(here);
        // Right before the middle of the way's edge.
        const Vec2 middle = feet(warp.m_coll_rect_x, warp.m_coll_rect_y) +
                            Vec2{static_cast<float>(warp.m_coll_rect_w - 1),
                                 static_cast<float>(1 - warp.m_coll_rect_h)} *
                                0.12f;
        const Vec2 off{static_cast<float>(warp.m_coll_rect_w + 1),
                       static_cast<float>(warp.m_coll_rect_h + 1)};
        // For a way 3 cells wide and the key Right, off.x is 4, so he starts 0.48 left of the
        // middle: 0.36 to the edge and half a cell of 0.12 more.
        const Vec2 place = middle - dir * off * 0.12f;
        if (!fits(place) ||
            characters->Warp_IsOverlaped(walker().Coll_GetRect(place, false, false)))
          continue;
        SCOPED_TRACE(here + " to " + warp.m_goto_map_name + " by " + key);
        walker().Move_SetPosition(place);
        hold(key);
        // The key stays down while the next map loads and for three seconds after, which is what
        // would carry him back. It is let go in either case, so that it doesn't reach into the
        // next round.
        for (int frame = 0; frame < 30 && !MapScene::Live()->Load_IsProc(); ++frame) step();
        const bool leaves = MapScene::Live()->Load_IsProc();
        if (leaves) {
          ready();
          wait(3);
          EXPECT_EQ(cache->m_map_name, warp.m_goto_map_name);
          ++taken;
        }
        letGo(key);
        step();
      }
  }
  EXPECT_GT(taken, 10);
}

// At most one tap turns the leader; the next one does something.
TEST_F(Walks, TheCheckButtonDoesWhatItOffers) {
  // Tells whether an event starts here, with or without the button. Eventers are deleted at once,
  // so nothing is carried over to the next place, and chests are looked at only if no event
  // started.
  auto asks = [&](bool check) {
    characters->m_player_can_check = false;
    characters->MainPlayer_SetFrontCheck(check);
    const bool started = characters->Evt_MainProc();
    EventManager::Instance()->DeleteAllEventer();
    if (!started) characters->Trsr_IsOpen();
    return started;
  };
  int offers = 0;
  for (const std::string& name : Assets::resourcesIn("MapData")) {
    const MapDataObject& map = Assets::resource<MapDataObject>(name);
    if (!map.m_tile_map || map.m_locat_datas.empty()) continue;
    enter(map.name());
    for (bool rides : {false, true}) {
      SCOPED_TRACE(map.name() + (rides ? ", riding" : ", on foot"));
      ride(rides);
      for (int y = 0; y < 4 * map.m_tile_map->height; ++y)
        for (int x = 0; x < 4 * map.m_tile_map->width; ++x) {
          const Vec2 place = Vec2{static_cast<float>(x), static_cast<float>(-y)} * 0.06f;
          if (!fits(place)) continue;
          walker().Move_SetPosition(place);
          // Leaves out places where an event starts without the button and those where nothing is
          // offered.
          if (asks(false) || !characters->m_player_can_check) continue;
          ++offers;
          bool done = false;
          for (int tap = 0; tap < 2 && !done; ++tap) {
            done = characters->m_trsr_around_alive || asks(true);
            // The first tap may only have turned him, so the offer is worked out again before the
            // second.
            if (!done) asks(false);
          }
          EXPECT_TRUE(done) << "at " << place.x << " " << place.y;
        }
      ride(false);
    }
  }
  EXPECT_GT(offers, 1000);
}

// Where the way is open half a cell to one side, a held direction leads around the corner.
TEST_F(Walks, SlideAroundCorners) {
  constexpr Vec2 DIRS[] = {{0, 1}, {0, -1}, {1, 0}, {-1, 0}};
  auto getsAround = [&](Vec2 place, Vec2 dir) {
    walker().Move_SetPosition(place);
    go(dir, 40);
    return (leader() - place).dot(dir) > 0.05f;
  };
  int corners = 0, stops = 0;
  for (const std::string& name : Assets::resourcesIn("MapData")) {
    const MapDataObject& map = Assets::resource<MapDataObject>(name);
    if (!map.m_tile_map || map.m_locat_datas.empty()) continue;
    enter(map.name());
    for (bool rides : {false, true}) {
      ride(rides);
      for (int y = 0; y < 2 * map.m_tile_map->height; ++y)
        for (int x = 0; x < 2 * map.m_tile_map->width; ++x)
          for (Vec2 dir : DIRS) {
            const Vec2 place{static_cast<float>(x) * 0.12f + (rides ? 0.06f : 0),
                             static_cast<float>(-y) * 0.12f};
            // Both are half a cell long. The side is the direction with x and y swapped, so for
            // {0, 1} it points right.
            const Vec2 next = place + dir * 0.12f, side = Vec2{dir.y, dir.x} * 0.12f;
            if (!fits(place) || fits(next)) continue;
            // Before people and chests one stands still, and on a way out one isn't any more.
            const Rect body = walker().Coll_GetRect(next, false, false).grown(-0.02f);
            if (characters->IsColl_Solid(body, true) || isOnWayOut(place)) continue;
            const bool ahead = fits(place + side) && fits(next + side);
            const bool behind = fits(place - side) && fits(next - side);
            // Exactly one side must be open. With both or neither there is no single corner to
            // slide around.
            if (ahead == behind) continue;
            ++corners;
            stops += !getsAround(place, dir);
          }
      ride(false);
    }
  }
  // A few lie between two things.
  EXPECT_GT(corners, 2000);
  // Whole-number division: 2001 corners allow at most 49 stops.
  EXPECT_LT(stops, corners / 40);
}
}  // namespace
