#pragma once

// How the kind of a map and what the party rides there change its pace and its view.

struct eRider {
  enum Value : int { None, Umi, Sora, Varnek, Riku, Dungeon };  // sea, sky, -, land, -
};

namespace eMap_Type_Ext {
float GetPlayerMoveSpdMax(int e);
float GetPlayerMoveSpdMin(int e);
float GetCameraZoom(int e);
float GetPlayerScale(int e);
constexpr bool IsSubPlayerShow(int) {
  return true;
}
bool IsStepSeEnable(int e);
}  // namespace eMap_Type_Ext

namespace eRiderExtension {
float GetSpdRate(int e);
}
