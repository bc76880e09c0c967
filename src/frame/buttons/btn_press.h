#pragma once
#include "engine/ui/controls.h"

// A button that repeats while it is held. It reports through its own events, not to the UIManager;
// one with `clicks` also clicks itself each time, until the finger leaves it.
class Btn_Press final : public Button, public ExitHandler {
 public:
  Listeners onLongPress, onPoiterUp;
  float m_press_wait = 0.5f;  // seconds until the first event
  float m_interval = 0.1f;    // and between the following ones
  bool m_clicks = false;

  void fields(Fields& f) override;
  void onFrame() override;
  void onDisable() override;
  void onPause(bool paused) override;
  void onPointerDown(PointerEvent& event) override;
  void onPointerUp(PointerEvent& event) override;
  void onPointerExit(PointerEvent& event) override;
  void ResetSetting();  // ends a hold

 private:
  double m_end = 0;  // when the next event is due
  bool m_is_keep_press = false;
  bool m_clicked = false;  // by being held: lifting the finger is no further click
};
