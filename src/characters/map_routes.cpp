#include "characters/map_routes.h"

#include "characters/a_star.h"
#include "characters/character_manager.h"
#include "core/util_game.h"

namespace {
AStar* Root_CheckNull() {
  return Util_Game::GetSingletonObjectComponent<AStar>();
}
}  // namespace

void MapRoutes::Root_CahceCreate() {
  const TileMap& map = *TileMap::current();
  constexpr float kCell = TileMap::kCell, kInset = 0.03f;
  std::vector<bool> blocked;
  blocked.reserve(static_cast<size_t>(map.width() * map.height()));
  for (int y = 0; y < map.height(); ++y)
    for (int x = 0; x < map.width(); ++x) {
      const Vec2 corner{static_cast<float>(x) * kCell, static_cast<float>(-y) * kCell};
      blocked.push_back(!map.isFree(corner + Vec2{kInset, -kInset}) ||
                        !map.isFree(corner + Vec2{kCell - kInset, kInset - kCell}));
    }
  if (AStar* astar = Root_CheckNull())
    astar->CacheCreate(map.width(), map.height(), std::move(blocked), map.data()->steps);
}

void MapRoutes::Root_Search(Vec2 world, bool coll_skip, bool step_skip) {
  const CharacterManager& characters = *CharacterManager::Instance();
  AStar* astar = Root_CheckNull();
  Object* leader = characters.MainPlayer_GetTransform();
  if (!astar || !leader) return;
  // The feet stand on the lower edge of their cell.
  const Vec2 start = leader->worldPosition() + Vec2{0, TileMap::kCell / 2};
  int sx, sy, gx, gy;
  Util_Game::ConvertMapCoordinateToGrid(start, sx, sy, true, true);
  Util_Game::ConvertMapCoordinateToGrid(world, gx, gy, true, true);
  characters.CreateObjColls(*astar);
  astar->RootSearch(sx, sy, gx, gy, coll_skip, step_skip);
}

bool MapRoutes::Root_IsSuccess() {
  AStar* astar = Root_CheckNull();
  return astar && astar->CheckSuccess();
}

void MapRoutes::Root_PosListCreate(Vec2 goal) {
  if (AStar* astar = Root_CheckNull()) astar->CreateRootsPos(goal);
}

void MapRoutes::Root_StopAnalyzing() {
  if (AStar* astar = Root_CheckNull()) astar->Reset();
}
