#pragma once
#include "engine/scene/component.h"

// The bar with automatic battle, speed and escape. So far it only keeps what is on.
class Btl_Option final : public Component {
 public:
  bool m_auto_proc = false;
};
