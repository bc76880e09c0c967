#pragma once
#include <vector>

#include "engine/assets/settings.h"
#include "engine/ui/graphic.h"

class ButtonDarkStateSetting final : public SettingsOf<ButtonDarkStateSetting> {
 public:
  float DarkRate = 0.5f;
  void fields(Fields& f) override { f("DarkRate", DarkRate); }
};

// Darkens a button that can't be used, with all that is drawn on it.
class ButtonDarkState final : public Component {
 public:
  struct eState {
    enum Value : int { Def, Dark };
  };
  Ref<ButtonDarkStateSetting> SelfData;

  void fields(Fields& f) override { f("setting", SelfData); }
  void onStart() override { Collect(); }
  // Also makes the button react only in the Def state, unless skip_interactable is set.
  void ChangeState(int state, bool skip_interactable = false);
  int GetState() const { return m_state; }

 private:
  struct Tinted {
    Ref<Graphic> graphic;
    Color init;
  };
  void Collect();
  int m_state = eState::Def;
  bool m_collected = false;
  std::vector<Tinted> m_tgt_graphics;
};

namespace e_btn_dark_state_ext {
bool IsInteractable(int e);
}
