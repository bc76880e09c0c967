#pragma once
#include "battle_view/details/ui_detail_data.h"

// Shows one passive, or that a slot has none.
class UI_PsvData final : public UI_DetailData {
 public:
  void Setup(int id, bool same_skip);
  int GetID() const { return m_id; }
};
