#pragma once
#include <vector>

#include "core/singleton_component.h"
#include "engine/draw/drawable.h"

// The drawing order of what stands on the map: who stands lower is in front.
class CharaLayerManager final : public SingletonComponent<CharaLayerManager> {
 public:
  struct eLayerType {
    enum Value : int { Default, Overlay, Ground, None = 99 };
  };
  struct sLayer {
    int m_type = eLayerType::Default;
    int m_order = 0;     // of a fixed kind
    int m_priority = 0;  // among those of the same height; higher ones are in front
  };

  // True when the node is sorted by its height from now on, false when its order is fixed.
  bool EntryList(Object& node, const sLayer& layer, Layered* renderer);
  void RemoveList(const Object& node);
  void ClearList() { m_list.clear(); }
  void onLateFrame() override;

 private:
  static constexpr float PRIORITY_ADD = 0.0024f;  // world units
  static constexpr int DEFAULT_ORDER_RANGE_MIN = -30000, DEFAULT_ORDER_RANGE_MAX = 30000;

  struct Entry {
    Ref<Object> node;
    sLayer layer;
    Ref<Layered> renderer;
  };
  std::vector<Entry> m_list;
};

namespace eLayerTypeExtension {
int GetSortingLayerID(int e);
bool CheckFixCoordinate(int e);
}  // namespace eLayerTypeExtension
