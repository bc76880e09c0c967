#include "characters/map_routes.h"

#include <optional>

#include "characters/a_star.h"
#include "characters/character_manager.h"
#include "characters/map_samples.h"
#include "characters/registry.h"
#include "characters/warp_contlloer.h"
#include "core/util_game.h"

namespace {
// Tiles are solid by quarters, so whoever is led from quarter to quarter fits wherever he can walk.
constexpr float QUARTER = TileMap::kCell / 2;

AStar* Root_CheckNull() {
  return Util_Game::GetSingletonObjectComponent<AStar>();
}

float LeaderWidth() {
  const float width = CharacterManager::Instance()->GetMainCollRect().w;
  return width > 0 ? width : TileMap::kCell;  // he may be hidden
}

void Prepare(AStar& astar, float body) {
  const TileMap& map = *TileMap::current();
  const AStar::Grid grid{2 * map.width(), 2 * map.height(), QUARTER, body};
  const int across = std::lround(body / QUARTER);
  std::vector<bool> solid(static_cast<size_t>(grid.w * grid.h)), blocked(solid.size());
  std::vector<int16_t> steps(solid.size());
  auto middle = [](int x, int y) {
    return Vec2{static_cast<float>(x) + 0.5f, -static_cast<float>(y) - 0.5f} * QUARTER;
  };
  for (int y = 0; y < grid.h; ++y)
    for (int x = 0; x < grid.w; ++x)
      solid[static_cast<size_t>(x + y * grid.w)] = !map.isFree(middle(x, y));

  constexpr int16_t CLIFF = 9;  // nobody stands across one
  for (int y = 0; y < grid.h; ++y)
    for (int x = 0; x < grid.w; ++x) {
      const auto at = static_cast<size_t>(x + y * grid.w);
      bool free = x + across <= grid.w && y + across <= grid.h;
      for (int i = 0; free && i < across * across; ++i)
        free = !solid[at + static_cast<size_t>(i % across + i / across * grid.w)];
      blocked[at] = !free;
      const Vec2 corner = middle(x, y + across - 1);
      const Rect ground{corner.x, corner.y, body - QUARTER, body - QUARTER};
      steps[at] = MapSamples::isLevel(map, ground, false) ? 0 : CLIFF;
    }
  astar.CacheCreate(grid, std::move(blocked), steps);
}

// Ways out are in the way as well, but for one that the leader stands on or that lies so near to
// where he is sent.
void AddWaysOut(AStar& astar, Vec2 feet, float near) {
  constexpr float TOUCH = 0.02f;  // less than this isn't on it
  const CharacterManager& characters = *CharacterManager::Instance();
  const MainPlayerController& leader = *characters.m_main_ctrl;
  const Rect here = leader.Coll_GetBody(leader.object().worldPosition());
  const Rect there = leader.Coll_GetRectOnFoot(feet).grown(2 * near - TOUCH);
  Registry::each(characters.m_warps, [&](const WarpContlloer& warp) {
    if (warp.IsFlg() && !warp.IsOverlaped(here) && !warp.IsOverlaped(there))
      astar.SetObjectColl(warp.Coll_GetRect());
  });
}

// Whether the way found gets there. Nothing on the ground is in the way of who flies.
bool Search(AStar& astar, Vec2 feet, bool coll_skip, bool step_skip, float near) {
  constexpr float THERE = 1.5f * QUARTER;  // a large body may not fit into that very cell
  const CharacterManager& characters = *CharacterManager::Instance();
  if (const float width = LeaderWidth(); width != astar.GetGrid().body) Prepare(astar, width);
  characters.CreateObjColls(astar);
  if (!coll_skip) AddWaysOut(astar, feet, near);
  astar.SetSkip(coll_skip, step_skip);
  const AStar::sPoint start =
      astar.PlaceNear(characters.MainPlayer_GetTransform()->worldPosition());
  const AStar::sPoint goal = astar.PlaceNear(feet);
  astar.RootSearch(start.m_x, start.m_y, goal.m_x, goal.m_y, coll_skip, step_skip);
  return astar.CheckSuccess() && (astar.FeetAt(AStar::ROOTS[0]) - feet).length() < THERE;
}

// Where one stands in the cell below a point; nowhere outside the map.
std::optional<Vec2> FeetIn(Vec2 world) {
  int x, y;
  Util_Game::ConvertMapCoordinateToGrid(world, x, y, true, true);
  if (x < 0 || y < 0) return std::nullopt;
  return Util_Game::ConvertGridToMapCoordinate(x, y, false);
}

// The leader may stand between two places, and so may the end.
void AddEnds(const AStar& astar, Vec2 end) {
  std::vector<Vec2>& points = AStar::ROOTS_POS;
  const Vec2 here = CharacterManager::Instance()->MainPlayer_GetTransform()->worldPosition();
  const Vec2 start = astar.FeetAt(AStar::ROOTS[static_cast<size_t>(AStar::ROOT_INDEX)]);
  if (start != here && start != points.front() && !astar.IsOpen(here, points.front()))
    points.insert(points.begin(), start);
  const Vec2 last = points.back();
  if (end != last && (end - last).length() < QUARTER && astar.IsOpen(last, end))
    points.push_back(end);
  AStar::ROOT_POS_INDEX = static_cast<int>(points.size());
}

// Whether there is a way to just there, which then is the one to walk.
bool LeadTo(AStar& astar, Vec2 feet) {
  if (!Search(astar, feet, false, false, 0) ||
      (astar.FeetAt(AStar::ROOTS[0]) - feet).length() > QUARTER)
    return false;
  astar.CreateRootsPos(feet);
  AddEnds(astar, feet);
  return true;
}
}  // namespace

void MapRoutes::Root_CahceCreate() {
  if (AStar* astar = Root_CheckNull()) Prepare(*astar, LeaderWidth());
}

void MapRoutes::Root_Search(Vec2 world, bool coll_skip, bool step_skip) {
  AStar* astar = Root_CheckNull();
  if (!astar) return;
  astar->Reset();
  const std::optional<Vec2> feet = FeetIn(world);
  if (!feet || !CharacterManager::Instance()->MainPlayer_GetTransform()) return;
  constexpr float ANYWHERE = 1000, GATE = 2 * TileMap::kCell;
  auto search = [&](float near) { return Search(*astar, *feet, coll_skip, step_skip, near); };
  // Where no other way leads, he goes through a way out; where none leads at all, he takes the one
  // whose gate he was sent to.
  if (!search(0) && !search(ANYWHERE)) search(GATE);
}

bool MapRoutes::Root_IsSuccess() {
  AStar* astar = Root_CheckNull();
  return astar && astar->CheckSuccess();
}

void MapRoutes::Root_PosListCreate(Vec2 goal) {
  AStar* astar = Root_CheckNull();
  if (!astar) return;
  astar->CreateRootsPos(goal);
  if (astar->CheckSuccess()) AddEnds(*astar, FeetIn(goal).value_or(goal));
}

bool MapRoutes::Root_SearchBeside(Rect thing) {
  AStar* astar = Root_CheckNull();
  const Vec2 body = CharacterManager::Instance()->GetMainCollRect().size();
  if (!astar || body.x <= 0) return false;
  const Vec2 middle = thing.center();
  std::optional<Vec2> nearest;
  int shortest = 0;
  for (const Vec2 feet :
       {Vec2{middle.x, thing.y - body.y}, Vec2{middle.x, thing.max().y},
        Vec2{thing.x - body.x / 2, thing.y}, Vec2{thing.max().x + body.x / 2, thing.y}})
    if (LeadTo(*astar, feet) && (!nearest || AStar::ROOT_INDEX < shortest)) {
      nearest = feet;
      shortest = AStar::ROOT_INDEX;
    }
  return nearest && LeadTo(*astar, *nearest);
}

bool MapRoutes::Root_GoAround() {
  AStar* astar = Root_CheckNull();
  return astar && !AStar::ROOTS_POS.empty() && LeadTo(*astar, AStar::ROOTS_POS.back());
}

void MapRoutes::Root_StopAnalyzing() {
  if (AStar* astar = Root_CheckNull()) astar->Reset();
}
