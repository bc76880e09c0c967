#pragma once
#include "frame/layout/rect_pinchi.h"

class BattleView;

// What a zoom looks at.
struct ePinchi_Tgt {
  enum Value : int { None = -1, Sel, Center, Center_Top, Center_Btm, OFF };
};

// Zooms the stage in on an actor or a hit, and back. The cameras stay as they are.
class BattlePinchi final : public Component {
 public:
  void fields(Fields& f) override;
  RectPinchi& Pinchi_GetCtrl() const { return *m_pinchi_ctrl; }

  // In place of one that runs. `pos` is the place in the world that Sel looks at. A level that the
  // settings don't know is passed over.
  void Pinchi_RequestProc(int level, int tgt, Vec2 pos);
  bool Pinchi_ProcEndWait() const { return m_routine.running(); }
  void Pinchi_StopProc() { m_routine.stop(); }

 private:
  Routine Pinchi_ProcAsync(float rate, float time, bool off);
  void SetCenter(int tgt, Vec2 pos);

  Ref<BattleView> m_view;
  Ref<RectPinchi> m_pinchi_ctrl;
  RunningRoutine m_routine;
  int m_pinchi_prev_tgt = ePinchi_Tgt::None;
};
