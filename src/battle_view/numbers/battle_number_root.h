#pragma once
#include "engine/assets/curve.h"
#include "engine/ui/graphic.h"

// How the digits of a number move. Curves run over a time of 0 to 1.
struct BattleNumberMotionData {
  enum class eHide {
    Def,     // it vanishes
    All,     // it flares out, and so does the number that it is linked to
    Connect  // it stays until one that is linked to it flares out
  };
  float PlayTime = 1;
  float MoveXDiff = 0, MoveYDiff = 0;
  Curve MoveXCurve, MoveYCurve;
  float MarginX = 0;  // from one digit to the next
  bool IsAlphaUse = false, IsScaleUse = false;
  Curve AlphaCurve, ScaleXCurve, ScaleYCurve;
  float SizeWidth = 0, SizeHeight = 0;
  float m_next_digit_show_delay = 0.025f;
  eHide m_hide = eHide::Def;

  void fields(Fields& f);
};

// One digit, or a whole label.
class BattleNumberRoot final : public Component {
 public:
  void fields(Fields& f) override;

  // It waits unseen at the place where its object is.
  void Create(const BattleNumberMotionData& motion, Sprite* sprite, float btl_spd);
  void Initialize(float delay);
  void Play();  // one frame
  bool IsFinish() const { return m_is_finish; }
  void Hide(float rate);  // the flare, from 0 to 1

 private:
  static constexpr float COLOR_DEF = 0.5f;  // its material doubles the colour

  Ref<Image> m_img;
  const BattleNumberMotionData* m_motion = nullptr;  // its creator keeps the settings
  Vec2 m_init_pos;
  float m_time = 0;
  double m_end_time = 0;
  bool m_is_finish = false;
};
