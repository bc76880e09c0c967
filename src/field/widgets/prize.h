#pragma once
#include <string>

#include "data/table_enums.h"
#include "frame/windows/item_ui_data_view.h"

// Something that the party was given, as the log and the item panel show it.
struct Prize {
  int trsr = eTrsr::None;
  int id = -1;  // of gold: the amount
  int cnt = 1;

  int IconType() const { return eTrsr_Ext::GetIconType(trsr, id); }
  int Row() const { return eTrsr_Ext::GetArrP(trsr, id); }
  std::string Name() const;
  std::string ShortText() const;
};
