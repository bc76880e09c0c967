#pragma once
#include "engine/scene/component.h"

// How fast a figure is, in world units a second.
class BaseCharacterMove : public Component {
 public:
  void fields(Fields& f) override;
  virtual void SetMoveSpd(bool is_move);  // once a frame
  virtual float GetMoveSpd() const;
  virtual bool IsMinSpd() const { return m_cur_spd < Speed; }

  bool IsMove = true;  // it can move at all
  float Speed = 0.8f;

 protected:
  float m_cur_spd = 0;
};

// One that takes a few frames to start and to stop.
class CharacterMoveCustom final : public BaseCharacterMove {
 public:
  void fields(Fields& f) override;
  void SetMoveSpd(bool is_move) override;
  float GetMoveSpd() const override;
  bool IsMinSpd() const override { return m_cur_spd <= SpeedMin; }

  float SpeedMax = 0.8f, SpeedMin = 0.8f;
  float AxelRate = 1.2f, BrakeRate = 0.8f;  // a frame
  bool IsAxel = true, IsBrake = true;
};
