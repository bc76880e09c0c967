#pragma once
#include <deque>

#include "engine/ui/controls.h"
#include "field/widgets/prize.h"

// The banner that slides in and tells what was found, one prize after the other. A tap on it
// opens the prize's details.
class Map_Log final : public Component {
 public:
  void fields(Fields& f) override;
  void onEnable() override;
  void Initialize() { Stop(); }
  void Register(int trsr, int id, int cnt);  // dropped when too many wait
  void Stop();
  bool IsEnable() const { return m_routine.running(); }

  void HardKeyProc() const;
  bool BtnProc(int btn_uniq);  // true when the click was on the banner
  void TimerStopOff() { m_timer_stop = false; }

 private:
  static constexpr size_t TEMP_LEN = 10;
  static constexpr float FAD_INT_TIME = 0.15f, MOVE_TIME = 0.2f, WAIT_TIME = 4,
                         NEXT_WAIT_TIME = 0.3f, FAD_OUT_TIME = 0.2f;
  static constexpr float BG_ADD_W = 200;

  Routine Proc_Async();
  Routine SlideIn_Async();
  Routine Stay_Async();
  Routine FadeOut_Async();
  float Tick() const;  // the time of this frame, unless the clock is held or nobody sees it
  void Show(const Prize& prize);
  void SetIcon(const Prize& prize);
  bool HasDetails() const { return m_cur.trsr == eTrsr::Item || m_cur.trsr == eTrsr::Psv; }

  Ref<Canvas> m_canvas;
  Ref<Group> m_cvs_gp;
  Ref<Object> m_root, m_bg, m_info_sprite;
  Ref<Button> m_btn;
  Ref<TextureImage> m_icon;
  Ref<Text> m_name, m_text;
  Ref<Sprite> m_gold_icon, m_ally_icon;

  RunningRoutine m_routine;
  bool m_timer_stop = false;
  std::deque<Prize> m_temps;  // that wait
  Prize m_cur;
};
