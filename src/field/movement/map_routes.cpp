/*
 * Links the scene to the AStar that finds ways over the map. Root_CahceCreate hands it the tiles
 * of the current TileMap, Root_Search starts a search from the leader, and the rest ask for the
 * outcome, list the positions or reset it. AStar is fetched on first use, and without it these
 * calls do nothing or answer false.
 */
#include "characters/character_manager.h"
#include "core/util_game.h"
#include "field/map_scene.h"
#include "field/movement/a_star.h"

// Ways over the map shown.

AStar* MapScene::Root_CheckNull() {
  if (!m_astar) m_astar = Util_Game::GetSingletonObjectComponent<AStar>();
  return m_astar;
}

void MapScene::Root_CahceCreate() {
  const TileMap& map = *TileMap::current();
  constexpr float kCell = TileMap::kCell, kInset = 0.03f;
  std::vector<bool> blocked;
  blocked.reserve(static_cast<size_t>(map.width() * map.height()));
  for (int y = 0; y < map.height(); ++y)
    for (int x = 0; x < map.width(); ++x) {
      const Vec2 corner{static_cast<float>(x) * kCell, static_cast<float>(-y) * kCell};
      // Rows run downwards, so y is negative. A cell is free only if points just inside its upper
      // left and lower right corners both are; the inset keeps them off the neighbouring cells.
      // With a width of 10, cell (2, 1) becomes entry 12.
      blocked.push_back(!map.isFree(corner + Vec2{kInset, -kInset}) ||
                        !map.isFree(corner + Vec2{kCell - kInset, kInset - kCell}));
    }
  if (AStar* astar = Root_CheckNull())
    astar->CacheCreate(map.width(), map.height(), std::move(blocked), map.data()->steps);
}

void MapScene::Root_Search(Vec2 world, bool coll_skip, bool step_skip) {
  AStar* astar = Root_CheckNull();
  Object* leader = m_chr_m->MainPlayer_GetTransform();
  if (!astar || !leader) return;
  // The feet stand on the lower edge of their cell.
  const Vec2 start = leader->worldPosition() + Vec2{0, TileMap::kCell / 2};
  Util_Game::ConvertMapCoordinateToGrid(start, m_astar_sx, m_astar_sy, true, true);
  Util_Game::ConvertMapCoordinateToGrid(world, m_astar_gx, m_astar_gy, true, true);
  // The cached grid comes from the tiles alone, so objects are entered before each search.
  m_chr_m->CreateObjColls(*astar);
  astar->RootSearch(m_astar_sx, m_astar_sy, m_astar_gx, m_astar_gy, coll_skip, step_skip);
}

bool MapScene::Root_IsSuccess() {
  AStar* astar = Root_CheckNull();
  return astar && astar->CheckSuccess();
}

void MapScene::Root_PosListCreate(Vec2 goal) {
  if (AStar* astar = Root_CheckNull()) astar->CreateRootsPos(goal);
}

void MapScene::Root_StopAnalyzing() {
  if (AStar* astar = Root_CheckNull()) astar->Reset();
}
