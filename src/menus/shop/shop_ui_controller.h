#pragma once
#include <functional>

#include "engine/scene/component.h"

class MapScene;

// The shops. So far they are closed.
class ShopUIController final : public Component {
 public:
  struct eShopKind {
    enum Value : int { Human, Varnek, Item };
  };
  void Initialize(std::function<void(bool)>, std::function<void()>) {}
  void ProcStart(MapScene&, int, int) {}
  bool InputProc(MapScene&) { return m_enable; }
  bool m_enable = false;
};
