#pragma once
#include <vector>

#include "engine/scene/object.h"
#include "frame/buttons/button_arrow_setting.h"
#include "frame/buttons/i_link_child_anim.h"

// Swings the arrows of a screen out and back together, each towards the side of its pivot. One that
// has an animation of its own stands still meanwhile and falls in again when the others pass.
class LinkChildAnim final : public Component {
 public:
  Ref<ButtonArrowSetting> AnimData;
  bool m_use_tgt = false;  // the listed ones instead of all below
  std::vector<Ref<Object>> m_tgts;

  void fields(Fields& f) override;
  void onCreate() override;
  void onStart() override { Reset(); }
  void onFrame() override;
  void Reset();  // takes the present places as those of rest
  void ResetRequest() { Reset(); }
  void SkipProcEnableSetup(bool skip) { m_skip_proc = skip; }

 private:
  struct Target {
    Ref<ILinkChildAnim> element;
    Ref<Object> rect;
    Vec2 init, direction;
    bool stopped = false, stop_push = false;  // and in which phase
    float stop_rate = 0;
  };
  std::vector<ILinkChildAnim*> Find() const;
  void Move(Target& target, float rate);

  std::vector<Target> m_targets;
  double m_temp_time = 0;  // the end of the phase
  bool m_is_push = true;   // outwards
  bool m_skip_proc = false;
};
