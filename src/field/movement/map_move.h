#pragma once
#include <limits>
#include <string>

#include "engine/base/math.h"
#include "engine/scene/component.h"
#include "field/movement/steering_finger.h"

class PadController;
class TapToMove;

// How the player steers the leader: hard keys, the pad on the screen, holding a finger where to go,
// or tapping there. It also sounds the footsteps.
class MapMove final : public Component {
 public:
  void fields(Fields& f) override;

  void Move_PlayerMove(bool front_check, bool flying);  // one frame
  void Move_InputReturns();  // from a talk, a window or another map; before the frame's move
  void Move_PadReset();
  void Move_LeaveMap();  // before the next one is loaded
  TapToMove& Tap() const;

  bool m_move_step_se_enable = true;

 private:
  struct Steering {
    Vec2 dir;
    bool dash = false;
    bool by_key = false;
  };
  static Steering ReadKeys();
  void ResumeFinger(bool pad);
  Steering ReadFinger() const;
  void AddPad(Steering& steering);
  bool Move_Rests(Vec2 dir);
  void Move_SeProc(bool now_dash);

  Ref<PadController> m_pad;
  Ref<TapToMove> m_tap;
  SteeringFinger m_finger;
  std::string m_left_map;  // until the party may walk on the next one
  Vec2 m_resting_dir;      // held since then, and would lead back
  double m_move_se_prev_time = -std::numeric_limits<double>::infinity();
};
