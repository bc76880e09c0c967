/*
 * Keeps the current speed of a figure, which SetMoveSpd changes and GetMoveSpd reads: at once in
 * the base class, and by a factor a call in the custom one where IsAxel or IsBrake is set.
 */
#include "characters/base_character_move.h"

#include <algorithm>

#include "engine/scene/fields.h"

void BaseCharacterMove::fields(Fields& f) {
  f("IsMove", IsMove)("Speed", Speed);
}

void BaseCharacterMove::SetMoveSpd(bool is_move) {
  m_cur_spd = is_move ? Speed : 0;
}

float BaseCharacterMove::GetMoveSpd() const {
  if (!IsMove) return 0;
  return m_cur_spd > 0 ? m_cur_spd : Speed;
}

void CharacterMoveCustom::fields(Fields& f) {
  BaseCharacterMove::fields(f);
  f("SpeedMax", SpeedMax)("SpeedMin", SpeedMin)("AxelRate", AxelRate)("BrakeRate", BrakeRate);
  f("IsAxel", IsAxel)("IsBrake", IsBrake);
}

void CharacterMoveCustom::SetMoveSpd(bool is_move) {
  if (is_move) {
    // From rest, with SpeedMin 0.4, SpeedMax 0.8 and AxelRate 1.2, the calls give 0.48, 0.576,
    // 0.691 and then 0.8.
    m_cur_spd = IsAxel ? std::max(m_cur_spd, SpeedMin) * AxelRate : SpeedMax;
  } else {
    m_cur_spd = IsBrake ? std::min(m_cur_spd, SpeedMax) * BrakeRate : SpeedMin;
  }
  m_cur_spd = std::max(SpeedMin, std::min(m_cur_spd, SpeedMax));
}

float CharacterMoveCustom::GetMoveSpd() const {
  return IsMove ? std::max(m_cur_spd, SpeedMin) : 0;
}
