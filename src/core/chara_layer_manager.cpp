/*
 * Decides what is drawn in front on the map. EntryList gives objects of a fixed kind their order
 * at once and lists the others, whose order onLateFrame derives again from their current height.
 * RemoveList also drops entries whose object is gone.
 */
#include "core/chara_layer_manager.h"

#include <algorithm>

#include "core/scene_names.h"
#include "engine/draw/tile_map.h"

bool CharaLayerManager::EntryList(Object& node, const sLayer& layer, Layered* renderer) {
  // A second entry changes nothing; call RemoveList first to give a listed node another layer.
  for (const Entry& entry : m_list)
    if (entry.node == &node) return true;
  const bool fixed = eLayerTypeExtension::CheckFixCoordinate(layer.m_type);
  if (renderer) {
    renderer->sortingLayer = eLayerTypeExtension::GetSortingLayerID(layer.m_type);
    if (fixed) renderer->order = layer.m_order;
  }
  if (!fixed) m_list.push_back({&node, layer, renderer});
  return !fixed;
}

void CharaLayerManager::RemoveList(const Object& node) {
  std::erase_if(m_list, [&](const Entry& entry) { return !entry.node || entry.node == &node; });
}

void CharaLayerManager::onLateFrame() {
  const TileMap* map = TileMap::current();
  if (m_list.empty() || !map || map->height() == 0) return;
  const Rect area = map->area();
  constexpr float kRange = DEFAULT_ORDER_RANGE_MAX - DEFAULT_ORDER_RANGE_MIN;
  for (const Entry& entry : m_list) {
    if (!entry.node || !entry.renderer) continue;
    const float y =
        entry.node->worldPosition().y - static_cast<float>(entry.layer.m_priority) * PRIORITY_ADD;
    // 0 at the top edge, 1 at the bottom. With the top at 100, a height of 200 and y at 50, way is
    // 0.25 and the order -15000. A priority of -1 raises y slightly and so draws further back.
    const float way = std::abs(area.max().y - y) / area.h;
    entry.renderer->order = TruncToInt(DEFAULT_ORDER_RANGE_MIN + way * kRange);
  }
}

int eLayerTypeExtension::GetSortingLayerID(int e) {
  using eLayerType = CharaLayerManager::eLayerType;
  return e == eLayerType::Overlay  ? SortingLyaerIDs::MapOverlay
         : e == eLayerType::Ground ? SortingLyaerIDs::MapUnder
                                   : SortingLyaerIDs::Default;
}

bool eLayerTypeExtension::CheckFixCoordinate(int e) {
  return e != CharaLayerManager::eLayerType::Default;
}
