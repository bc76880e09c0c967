#pragma once
#include <string>

#include "data/battle_enums.h"

// What the battle's coded values have in common: each namespace holds the rules of one enumeration.
// Arguments are the plain numbers; one that the enumeration doesn't have belongs to nothing.

class BattleScene;
class Chr_Root;

namespace eSkl_Range_Ext {
bool IsTgtEny(int e);
bool IsTgtSelf(int e);
bool IsRangeAll(int e);
bool IsRangeGroup(int e);
bool IsRangePlatoon(int e);
bool IsRangeHuman(int e);
bool IsRangeVarnek(int e);
constexpr bool IsRangeAdjacent(int) {
  return false;
}
int GetRndCnt(int e);
inline std::string GetRangeName(int) {
  return {};
}
inline std::string GetTgtName(int) {
  return {};
}
}  // namespace eSkl_Range_Ext

namespace eSkl_Type_Ext {
std::string GetName(int e);
}

namespace eTgtList_Ext {
int GetArrLen(int e);    // one list for each effect
int GetP_Eff_1(int e);   // the list that holds the targets of the first effect
int GetP_Flg(int e);     // the list that the targets Flg and Flg_One copy
bool IsFlgReset(int e);  // conditions start anew after the test
bool IsSkipFixTgt(int e);
bool IsSkipFlgTgt(int e);
}  // namespace eTgtList_Ext

// Of an eTgt.
namespace eTgt_Ext {
bool IsAllEqual(int e);  // a condition has to hold for all of them
bool IsSelfDead(int e);
}  // namespace eTgt_Ext

namespace eBuf_Ext {
std::string GetName(int e);
bool IsPlus(int e);
bool IsMinus(int e);
inline bool IsPlus_OnlySup(int e) {
  return IsPlus(e);
}
inline bool IsMinus_OnlyBad(int e) {
  return IsMinus(e);
}
// No effect changes a stat alone.
constexpr bool IsPlus_OnlyBuf(int) {
  return false;
}
constexpr bool IsMinus_OnlyDebuf(int) {
  return false;
}
int GetArrayIndex(int e);  // the array of slots that holds it
constexpr bool IsStack(int) {
  return false;
}
int IsDuplicateCnt(int e);  // how many of it fit in beside the first
constexpr bool IsToSkipForTurn(int) {
  return false;
}
bool GetTurnInverse(int e);
bool PrevTurnProc(int e);  // counts down before the owner's turn
inline bool AfterTurnProc(int e) {
  return !PrevTurnProc(e);
}
inline bool SameTurnIfTurnToSkip(int e) {
  return !PrevTurnProc(e);
}
bool IsStop(int e);
bool IsSplit(int e);
bool IsHealInsertTurn(int e);
bool IsDmgInsertTurn(int e);
int GetEffID(int e);    // a row of the effect table
int GetRstType(int e);  // the eSkl_Eff_FlgSts that protects from it
int GetIconP(int e);
constexpr bool IsNumDisable(int) {
  return false;
}
}  // namespace eBuf_Ext

namespace eBuf_Ext_Ext {
bool IsEnable(int group, int buf);  // whether a Util_Game::eBuf_Ext holds the effect
}

namespace eSklEff_Ext {
int GetEffType(int e);           // eSkl_Eff_Group
int GetBufType(int e, int val);  // the eBuf that it adds
bool IsDmg(int e);
bool IsHeal(int e);
bool IsDependHeal(int e);
bool IsHPHeal(int e);
bool IsBPHeal(int e);
constexpr bool IsSpHeal(int) {
  return false;
}
bool IsRevival(int e);
bool IsDeadSelect(int e);
bool IsCalcSkip(int e);
bool IsEvt(int e);
int GetFlgValP(int e);  // the value that tells whether the effect is there already
inline void After(int, BattleScene&, Chr_Root&, int, int, int) {}
std::string GetFlgStsName(int sts);
}  // namespace eSklEff_Ext

namespace eElem_Ext {
std::string GetName(int e);
constexpr int GetResistType(int) {
  return -1;
}
}  // namespace eElem_Ext

namespace eItemEff_Ext {
// `kind` is the element or status effect that a resistance is about.
std::string GetName(int eff, int kind);
std::string GetEqpText(int eff, int kind, int value);
bool IsEqual(int eff, int type, int tgt_eff, int tgt_type);
}  // namespace eItemEff_Ext
