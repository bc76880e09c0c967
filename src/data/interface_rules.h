#pragma once
#include <string>

#include "engine/base/math.h"

// Rules of the coded values of interface, map and input: each namespace holds those of one
// enumeration. Arguments are the plain numbers.

class LoadDataManager;

// The nodes of the sort dialog, in one or two groups for each SortUIController::eSort.
namespace eSort_Ext {
int GetGroupLength(int e);
int GetAllocLength(int e, int node_p);
std::string GetTitleName(int e, int node_p);
std::string GetNodeName(int e, int node_p, int p);
int GetSavType(int e);  // the item kind of the inventory, or -1
// Whether a row of the list's table belongs to a node. fix_temp picks one sort of a passive.
bool IsSort(int e, int node_p, int p, const LoadDataManager& data_m, int data_p, int fix_temp);
}  // namespace eSort_Ext

namespace eTrsr_Ext {
int GetIconType(int e, int id);  // ItemUIDataView::eItemType
int GetArrP(int e, int id);
}  // namespace eTrsr_Ext

namespace eUserSceneKindExtension {
std::string GetPath(int e);
}

namespace e_btn_dark_state_ext {
bool IsInteractable(int e);
}

// Of a Btl_Tutorial::eTgt.
namespace e_tuto_tgt {
constexpr bool IsNeedDestroy(int) {
  return true;
}
constexpr bool IsSkipCreate(int) {
  return false;
}
constexpr bool IsCursorMoveX(int) {
  return true;
}
std::string GetText(int e);
}  // namespace e_tuto_tgt

// Of a Chara_GraphicInterface::ePlayDir.
namespace eAnimDirExtension {
Vec2 GetVector(int dir);
// The action of a figure's sheet: xml is a Chara_Xml::eXmlType, action an eFixActionType.
int ConvertToAnimationNumber(int dir, int xml, int action);
}  // namespace eAnimDirExtension

// Of a GamePadController::eCode.
namespace eCodeExtension {
bool GetNowKey(int code, float axis_on);
float GetAxisValue(int code);
}  // namespace eCodeExtension

namespace eColorListExtension {
Color GetColor(int e);
}

namespace eLayerTypeExtension {
int GetSortingLayerID(int e);
bool CheckFixCoordinate(int e);
}  // namespace eLayerTypeExtension

namespace eLocaleLanguageExtension {
std::string GetEventName(int e);  // how the text files of scripts end
std::string GetAndroidLanguage(int e);
}  // namespace eLocaleLanguageExtension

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
