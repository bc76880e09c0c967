#pragma once
#include "engine/ui/graphic.h"

// The banner that tells for a moment that automatic battle was switched on or off.
class AutoLabel final : public Component {
 public:
  void fields(Fields& f) override;
  void AutoLabel_SetEnable(bool enable, const std::string& text = "");
  void AutoLabel_Proc();  // every frame

 private:
  enum ePhase { AUTO_LABEL_OFF, AUTO_LABEL_FAD_IN, AUTO_LABEL_ON, AUTO_LABEL_FAD_OUT };
  static constexpr float AUTO_LABEL_ADD_W = 200, AUTO_LABEL_FAD_TIME = 0.13f,
                         AUTO_LABEL_ON_TIME = 2.0f;

  void Enter(ePhase phase);

  Ref<Group> m_group;
  Ref<Text> m_auto_label_text;
  ePhase m_auto_label_proc = AUTO_LABEL_OFF;
  float m_auto_label_timer = 0;
};
