#pragma once
#include <limits>

#include "engine/base/math.h"
#include "engine/scene/component.h"

class PadController;
class TapToMove;

// How the player steers the leader: hard keys, the pad on the screen, holding a finger where to go,
// or tapping there. It also sounds the footsteps.
class MapMove final : public Component {
 public:
  void fields(Fields& f) override;

  void Move_PlayerMove(bool front_check, bool flying);  // one frame
  void Move_PadReset();
  TapToMove& Tap() const;

  bool m_move_step_se_enable = true;

 private:
  struct Steering {
    Vec2 dir;
    bool dash = false;
    bool by_key = false;
  };
  static Steering ReadKeys();
  static Steering ReadFinger();
  void AddPad(Steering& steering);
  void Move_SeProc(bool now_dash);

  Ref<PadController> m_pad;
  Ref<TapToMove> m_tap;
  double m_move_se_prev_time = -std::numeric_limits<double>::infinity();
};
