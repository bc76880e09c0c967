#pragma once
#include <string>

#include "core/settings_asset_list.h"
#include "engine/base/log.h"
#include "engine/base/math.h"
#include "engine/scene/world.h"

class Text;

// Helpers that know the game: its map grid, its root of managers, its texts.
namespace Util_Game {

constexpr int BUF_TYPE_GOOD = 0, BUF_TYPE_BAD = 1, BUF_TYPE_LENGTH = 2;
constexpr const char* CONV_NAME_CODE = "NAME_";

// --- managers
inline Object* GetSingletonObjectRoot() {
  return World::tagged("SingletonObject");
}
template <class T>
T* GetSingletonObjectComponent() {
  Object* root = GetSingletonObjectRoot();
  return root ? root->get<T>() : nullptr;
}

SettingsAssetList* GetSettingsAssetList();
// The configured values of a type; its defaults where nothing is configured.
template <class T>
T* GetSettings() {
  SettingsAssetList* list = GetSettingsAssetList();
  T* found = list ? list->GetData<T>() : nullptr;
  return found ? found : &Assets::keep(std::make_unique<T>(), typeName<T>());
}

// --- the map grid: cells of 24 pixels, rows downwards. A negative value stands for the same cell,
// moved by half a cell to the left or upwards.
constexpr float MAP_CELL = 0.24f;
// Where a character stands in the cell: the middle of its lower edge. With center_cancel, the
// cell's upper left corner.
Vec2 ConvertGridToMapCoordinate(int x, int y, bool center_cancel);
Rect ConvertGridToMapRect(int x, int y, int w, int h);
Rect ConvertGridToMapRect(Rect r);
// Between two cells the answer is the first one, negative unless half_cancel is set.
void ConvertMapCoordinateToGrid(Vec2 pos, int& x, int& y, bool center_cancel, bool half_cancel);

// --- rules of the battle
constexpr int Buf_GetArrayLength(int p) {
  return p == BUF_TYPE_GOOD ? 8 : p == BUF_TYPE_BAD ? 10 : 0;
}
// No element is strong or weak against another.
constexpr bool Elem_IsGood(int, int) {
  return false;
}
constexpr bool Elem_IsBad(int, int) {
  return false;
}

// --- texts
// Every text that may name a character passes here before it is shown.
inline std::string ConvCharaName(const std::string& text) {
  return text;
}
constexpr int LF_CONV_EN_TYPE_0 = 0, LF_CONV_EN_TYPE_1 = 1, LF_CONV_EN_TYPE_2 = 2,
              LF_CONV_EN_TYPE_3 = 3;
// Lays an English message out for a speech balloon: lines, pages, and the printer's codes for both.
// The text element is the balloon's own; it measures the words.
std::string LFConv_EN(int type, const std::string& mes, const Text& ctrl);

}  // namespace Util_Game
