#pragma once
#include "engine/scene/object.h"

// The frame that the Square key presses during a command.
class Btl_Status final : public Component {
 public:
  void fields(Fields& f) override;
  Object* GetBtnObject() const { return m_frame; }
  // Slides it there in real time; a slide that still runs goes on unless force_stop is set.
  void StartMove(float proc_timer, Vec2 move, bool force_stop);

 private:
  Routine Move(float proc_timer, Vec2 move);

  Ref<Object> m_frame;
  RunningRoutine m_move;
};
