#pragma once
#include "engine/draw/drawable.h"

// Keeps an effect in the drawing order of the map's figures while it lives.
class Effect_ObjectLayerEntry final : public Component {
 public:
  void EntryList(int kind, int order, int priority, Layered* renderer);
  void onDestroy() override;

 private:
  bool m_entryed = false;
};
