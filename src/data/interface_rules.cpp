/*
 * Answers questions about the coded values of interface, map and input, mostly by looking the
 * number up in a small table or a chain of conditions. No state is kept here; names, sorts and key
 * states are read from LoadDataManager and Input on each call. For the sort dialog, nodesOf first
 * decides what a group's nodes stand for, and the functions for length, title, name and membership
 * branch on its answer. Tables indexed by a plain number depend on the order of their enumeration,
 * so the two have to change together.
 */
#include "data/interface_rules.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "battle_view/btl_tutorial.h"
#include "characters/chara_graphics.h"
#include "characters/chara_layer_manager.h"
#include "core/util_color.h"
#include "core/util_math.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "data/scene_names.h"
#include "engine/device/input.h"
#include "field/map_scene.h"
#include "frame/button_dark_state.h"
#include "frame/game_pad_controller.h"
#include "menus/item_ui_data_view.h"
#include "menus/sort_ui_controller.h"
#include "progress/user_scene_manager.h"

using eSort = SortUIController::eSort;

namespace {

// Looks up a text by number; a negative number or one past the end gives an empty string instead
// of reading outside the list.
template <class List>
std::string textOf(const List& list, int e) {
  return e >= 0 && e < static_cast<int>(std::size(list)) ? list[e] : "";
}

// What the nodes of a group in the sort dialog stand for.
enum class Nodes { None, Category, Equipment, Passive };
// Weapons are the one kind with a second group: categories in group 0 and equipment effects in
// group 1. The other kinds have group 0 at most, so a higher node_p gives None.
Nodes nodesOf(int e, int node_p) {
  if (e == eSort::Wpn && node_p == 0) return Nodes::Category;
  if (e == eSort::Wpn && node_p == 1) return Nodes::Equipment;
  if (node_p != 0) return Nodes::None;
  if (e == eSort::Armr || e == eSort::Ring || e == eSort::Matl) return Nodes::Equipment;
  return e == eSort::Psv ? Nodes::Passive : Nodes::None;
}

}  // namespace

namespace eSort_Ext {

// Has to agree with nodesOf: a kind counted here but unknown there would get a group without
// nodes. The range test also relies on the numeric order of the eSort values.
int GetGroupLength(int e) {
  return e == eSort::Wpn ? 2 : e >= eSort::Armr && e <= eSort::Psv ? 1 : 0;
}

int GetAllocLength(int e, int node_p) {
  switch (nodesOf(e, node_p)) {
    case Nodes::Category:
      return 1;
    case Nodes::Equipment:
      return 31;
    case Nodes::Passive:
      // Passive nodes are numbered from 0 like ePsv_Sort, so the length is the last value plus
      // one; a value added behind Cure_Minus would get no node.
      return ePsv_Sort::Cure_Minus + 1;
    default:
      return 0;
  }
}

std::string GetTitleName(int e, int node_p) {
  using namespace LocaleTextNames;
  switch (nodesOf(e, node_p)) {
    case Nodes::Category:
      return GetLocaleText(SORT_CATEGORY_ID);
    case Nodes::Equipment:
      return GetLocaleText(e == eSort::Matl ? SORT_ITEM_EFF_ID : SORT_EQP_EFF_ID);
    case Nodes::Passive:
      return GetLocaleText(SORT_SKILL_EFF_ID);
    default:
      return {};
  }
}

std::string GetNodeName(int e, int node_p, int p) {
  switch (nodesOf(e, node_p)) {
    case Nodes::Category:
      return LoadDataManager::Eqp_GetCategory_Name(p);
    case Nodes::Equipment:
      return LoadDataManager::Eqp_GetSortName(p);
    case Nodes::Passive:
      return LoadDataManager::Psv_GetSortName(p);
    default:
      return {};
  }
}

// Hands the sort kind on unchanged, which works only while Wpn to Ring have the same numbers as
// the inventory's item kinds.
int GetSavType(int e) {
  return e >= eSort::Wpn && e <= eSort::Ring ? e : -1;
}

bool IsSort(int e, int node_p, int p, const LoadDataManager& data_m, int data_p, int fix_temp) {
  switch (nodesOf(e, node_p)) {
    case Nodes::Equipment:
      if (e == eSort::Matl) return data_m.Matl_GetSort(data_p) == p;
      // A piece of equipment has two sorts, 0 and 1, and belongs to the node if either one
      // matches; a material has just one.
      return data_m.Eqp_GetSort(e, data_p, 0) == p || data_m.Eqp_GetSort(e, data_p, 1) == p;
    case Nodes::Passive:
      // With -1 the passive is tested as a whole, with another number only the sort at that place.
      return fix_temp == -1 ? data_m.Psv_IsSort(data_p, p) : data_m.Psv_IsSort(data_p, fix_temp, p);
    default:
      return false;
  }
}

}  // namespace eSort_Ext

int eTrsr_Ext::GetIconType(int e, int id) {
  using eItemType = ItemUIDataView::eItemType;
  switch (e) {
    case eTrsr::Item:
      return LoadDataManager::Eqp_GetArrType(id);  // the kinds of items have the same numbers
    case eTrsr::Gold:
      return eItemType::Gold;
    case eTrsr::Psv:
      return eItemType::Psv;
    case eTrsr::Varnek:
      return eItemType::Varnek;
    default:
      return eItemType::None;
  }
}

// An item's id is turned into its table position; for the other kinds the id is passed on as it
// is.
int eTrsr_Ext::GetArrP(int e, int id) {
  return e == eTrsr::Item ? LoadDataManager::Item_GetArrP(id) : id;
}

std::string eUserSceneKindExtension::GetPath(int e) {
  constexpr const char* kScenes[] = {"Logo", "Debug", "Init", "Map", "Battle", "Title", "DownLoad"};
  std::string scene = textOf(kScenes, e);
  // An unknown scene stays empty rather than becoming the bare folder. Number 4 gives
  // "unique/Scenes/Battle".
  return scene.empty() ? scene : "unique/Scenes/" + scene;
}

bool e_btn_dark_state_ext::IsInteractable(int e) {
  return e == ButtonDarkState::eState::Def;
}

std::string e_tuto_tgt::GetText(int e) {
  using namespace LocaleTextNames;
  if (e == Btl_Tutorial::eTgt::Order) return GetLocaleText(TUTO_BTL_ORDER_ID);
  return e == Btl_Tutorial::eTgt::SP ? GetLocaleText(TUTO_BTL_SP_ID) : "";
}

// Goes round from down over right, up and left in eighths of a turn: 0 is down, 2 right, 4 up and
// 6 left.
Vec2 eAnimDirExtension::GetVector(int dir) {
  constexpr Vec2 kVectors[] = {
      {0, -1}, Util::UnitVector2RightDown, {1, 0},  Util::UnitVector2RightUp,
      {0, 1},  Util::UnitVector2LeftUp,    {-1, 0}, Util::UnitVector2LeftDown};
  return dir >= 0 && dir < static_cast<int>(std::size(kVectors)) ? kVectors[dir] : Vec2{};
}

// The sheet holds one block of directions after another, a block for each action. Left, number 6,
// with action 2 gives 6 + 2 * 8 = 22 on a sheet of eight directions. On one of four it gives 6 / 2
// + 2 * 4 = 11. An invalid direction counts as 0.
int eAnimDirExtension::ConvertToAnimationNumber(int dir, int xml, int action) {
  if (xml == Chara_Xml::eXmlType::Other) return 0;
  int number = dir >= 0 && dir <= Chara_GraphicInterface::ePlayDir::Down_Left ? dir : 0;
  int directions = 8;
  if (xml == Chara_Xml::eXmlType::Four_Dir) {
    // Halving also sends each diagonal to a main direction: 7, left and down, becomes 3, the same
    // as left.
    number /= 2;
    directions = 4;
  }
  return action == Chara_Xml::eFixActionType::None ? number : number + action * directions;
}

namespace eCodeExtension {
namespace {
using eCode = GamePadController::eCode;
// The value of an axis code's axis: codes come in pairs for its two directions.
float axisOf(int code) {
  constexpr const char* kAxes[] = {"Xaxis",   "Yaxis",   "3rdAxis", "4thAxis",
                                   "5thAxis", "6thAxis", "7thAxis", "8thAxis"};
  if (code < eCode::Axis_x_p || code > eCode::Axis_8_m) return 0;
  // Offsets 0 and 1 from Axis_x_p both give "Xaxis", 2 and 3 both give "Yaxis", and so on.
  return Input::axis(kAxes[(code - eCode::Axis_x_p) / 2]);
}
}  // namespace

bool GetNowKey(int code, float axis_on) {
  if (code >= eCode::Btn_0 && code <= eCode::Btn_9) return Input::button(code);
  if (code < eCode::Axis_x_p || code > eCode::Axis_8_m) return false;
  // Even codes stand for the positive direction and odd ones for the negative. The test uses the
  // code itself, not its offset, so Axis_x_p has to stay even.
  return code % 2 == 0 ? axisOf(code) > axis_on : axisOf(code) < -axis_on;
}

// The sign is dropped, so both codes of an axis give the same value; a button's code gives 0.
float GetAxisValue(int code) {
  return std::abs(axisOf(code));
}
}  // namespace eCodeExtension

Color eColorListExtension::GetColor(int e) {
  constexpr Color kColors[] = {
      {0, 0, 0},
      {1, 1, 1},
      {1, 0, 0},
      {0, 0, 1},
      {1, 1, 0},
      {1, 0.6471f, 0},
      {0.5f, 0, 0.5f},
      {0, 0.5f, 0},
      {1, 0.7529f, 0.7961f},
      {0.5294f, 0.8078f, 0.9216f},
      {0.6784f, 1, 0.1843f},
      {0.5f, 0.5f, 0.5f},
      {0.6471f, 0.1647f, 0.1647f},
  };
  // Stops the build when the table's length no longer fits the last colour, Brown. It can't notice
  // two colours in the wrong order.
  static_assert(std::size(kColors) == Util::eColorList::Brown + 1);
  return e >= 0 && e < static_cast<int>(std::size(kColors)) ? kColors[e] : Color{};
}

// Unknown types share the default layer. LoadDataManager::Eff_SetLayer places effects by this rule
// too.
int eLayerTypeExtension::GetSortingLayerID(int e) {
  using eLayerType = CharaLayerManager::eLayerType;
  return e == eLayerType::Overlay  ? SortingLyaerIDs::MapOverlay
         : e == eLayerType::Ground ? SortingLyaerIDs::MapUnder
                                   : SortingLyaerIDs::Default;
}

bool eLayerTypeExtension::CheckFixCoordinate(int e) {
  return e != CharaLayerManager::eLayerType::Default;
}

std::string eLocaleLanguageExtension::GetEventName(int e) {
  constexpr const char* kNames[] = {"_jp", "_en", "_cn", "_tw"};
  std::string name = textOf(kNames, e);
  // An unknown language falls back to English here, whereas GetAndroidLanguage returns an empty
  // string for it.
  return name.empty() ? "_en" : name;
}

std::string eLocaleLanguageExtension::GetAndroidLanguage(int e) {
  constexpr const char* kCodes[] = {"ja", "en", "zh_CN", "zh_TW"};
  return textOf(kCodes, e);
}

namespace eMap_Type_Ext {
namespace {
struct Rule {
  float spdMax, spdMin, zoom, scale;
};
// The map types from Town to RogueLike share one rule, which relies on their being numbered in a
// row. A type outside gets zeros throughout, and so a speed, zoom and scale of 0.
Rule ruleOf(int e) {
  if (e == eMap_Type::World) return {0.5f, 0.3f, 4, 0.75f};
  return e >= eMap_Type::Town && e <= eMap_Type::RogueLike ? Rule{0.9f, 0.5f, 3.5f, 1} : Rule{};
}
}  // namespace

float GetPlayerMoveSpdMax(int e) {
  return ruleOf(e).spdMax;
}
float GetPlayerMoveSpdMin(int e) {
  return ruleOf(e).spdMin;
}
float GetCameraZoom(int e) {
  return ruleOf(e).zoom;
}
float GetPlayerScale(int e) {
  return ruleOf(e).scale;
}
// Unlike the values from ruleOf, this is also true for an unknown type.
bool IsStepSeEnable(int e) {
  return e != eMap_Type::World;
}
}  // namespace eMap_Type_Ext

float eRiderExtension::GetSpdRate(int e) {
  return e == MapScene::eRider::Sora ? 1.5f : 1;
}
