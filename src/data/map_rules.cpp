/*
 * Maps the kind of a map to walking speeds, camera zoom and player scale through one rule lookup,
 * and gives the speed factor of what the party rides.
 */
#include "data/map_rules.h"

#include "data/table_enums.h"

namespace eMap_Type_Ext {
namespace {
struct Rule {
  float spdMax, spdMin, zoom, scale;
};
Rule ruleOf(int e) {
  // World lies within the range tested below, so it must be picked out first. A kind outside that
  // range gets zeros.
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
bool IsStepSeEnable(int e) {
  return e != eMap_Type::World;
}
}  // namespace eMap_Type_Ext

float eRiderExtension::GetSpdRate(int e) {
  return e == eRider::Sora ? 1.5f : 1;
}
