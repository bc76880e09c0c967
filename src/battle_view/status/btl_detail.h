#pragma once
#include <vector>

#include "engine/ui/graphic.h"

class BattleView;
class Chr_Aly;

// A large view of one ally: portrait, HP, his machine's BP, and his status effects one after the
// other. Its buttons step through the party.
class Btl_Detail final : public Component {
 public:
  void fields(Fields& f) override;
  void Set_Chr(const Chr_Aly& aly);
  void ProcStart(const BattleView& view);
  bool MainProc(const BattleView& view);  // every frame; false while it is closed
  void SetEnable(bool enable);
  bool CheckEnable() const { return m_enable; }
  void SetActiveWindow(bool active) { m_detail_canvas->setActive(active); }

  // Each moves the window and the portrait; a move that still runs goes on unless force_stop is
  // set.
  void StartFullOpen(float proc_timer, bool force_stop);
  void StartOpen(float proc_timer, bool force_stop);
  void StartClose(float proc_timer, bool force_stop) { StartOpen(proc_timer, force_stop); }
  void StartFullClose(float proc_timer, bool force_stop);

 private:
  struct sShape {
    Vec2 pos, size;  // of the window
    Vec2 img_pos;
  };
  static constexpr float BUF_TIMER = 1.5f, MOVE_TIME = 0.25f;

  void SetDelta(const BattleView& view);
  void ShowBuf(const BattleView& view, int p);
  void StartMove(float proc_timer, const sShape& shape, bool force_stop);
  Routine Move(float proc_timer, sShape shape);

  Ref<Object> m_btn_canvas, m_detail_canvas, m_human_space, m_varnek_space, m_buf_space;
  Ref<Viewport> m_mask;
  Ref<Image> m_human_img, m_hp_gauge, m_bp_gauge, m_buf_icon;
  Ref<Text> m_human_name, m_hp, m_varnek_name, m_bp, m_buf_name;
  Ref<Sprite> m_register_sprite;  // the HP gauge's own, while the robot borrows that of BP

  std::vector<int> m_bufList;
  int m_buf_p = 0;
  double m_end_timer = 0;  // of the status that is shown
  bool m_enable = false;
  int m_chr_p = 0;                          // the ally that is shown
  int m_init_chr_p = 0, m_init_chr_id = 0;  // the one that it was opened for
  RunningRoutine m_move;
};
