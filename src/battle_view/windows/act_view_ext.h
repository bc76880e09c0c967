#pragma once
#include <string>

#include "engine/assets/picture.h"

// What a caption of a kind, an eActView, says and how it looks.
namespace eActView_Ext {
constexpr int ACTION_VIEW_ICON_BUFF_KIND = 10000;  // icons from here on are those of statuses

std::string GetName(int e, int val, int val2);
int GetIcon(int e, int val, int val2);  // -1 for none
Color GetColor(int e, int val);
constexpr Color GetOutlineColor() {
  return {0, 0, 0, 1};
}
Sprite* GetSubIcon(int e, int val, int val2);  // the mark of its element
}  // namespace eActView_Ext
