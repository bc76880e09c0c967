#pragma once
#include "engine/base/math.h"
#include "engine/scene/component.h"

// A part of the map, or all of it, where enemies wait. It counts the leader's steps up to a number
// that it draws.
class EncountController final : public Component {
 public:
  static constexpr int ROGUE_CHECKER = 99999, UMI_CHECKER = 100000;  // in place of a table row
  static constexpr int UMI_TBL_ID = 34, UMI_TBL2_ID = 51;
  static constexpr int UMI_TBL_ID_FLG = 1300;  // while it is on the second one counts

  void onCreate() override;
  void onDestroy() override;
  void Register(int ctrl_p, bool new_entry, int umi);

  // Whether it counts for a leader there, with that vehicle.
  bool IsEncNeed(Rect other_rect, int rider) const;
  bool IsEncnt(Rect other_rect, int rider);  // counts a step; true when enemies come
  void StepReset();
  int GetTblNumber() const { return m_tbl_id; }
  int GetCtrlP() const { return m_ctrl_p; }

 private:
  int GetStepCnt() const;

  int m_ctrl_p = 0;
  int m_step = -1, m_step_cur = -1;  // -1: not drawn yet
  int m_step_type = 0;               // 0 seldom to 4 often
  int m_tbl_id = -1, m_disable_flg = 0;
  Rect m_coll_rect;
  bool m_coll_all = false, m_umi_tbl = false;
};
