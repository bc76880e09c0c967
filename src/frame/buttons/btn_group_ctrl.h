#pragma once
#include <vector>

#include "engine/scene/object.h"
#include "frame/buttons/button_types.h"

// A button of a row in which one is selected and the others are not.
struct IBtnGroup {
  virtual ~IBtnGroup() = default;
  virtual void SetPullAnim(const Action& action) = 0;   // releases the other ones
  virtual void RunPullAnim() = 0;                       // releases this one
  virtual void SetFuncAlign(const Action& action) = 0;  // draws the other ones behind
  virtual void RunFuncAlign() = 0;                      // draws this one behind
  virtual void AllReset() = 0;
};

// Links the buttons of such a row: all below it, or the listed ones.
class BtnGroupCtrl final : public Component {
 public:
  void fields(Fields& f) override;
  // Screens may select one at once; others join only before the first frame.
  void onCreate() override { Link(); }
  void onStart() override { Link(); }
  void onDisable() override;
  void onDestroy() override { m_func_all_reset = {}; }

 private:
  void Link();
  std::vector<Ref<IBtnGroup>> Members() const;
  bool m_use_tgt = false;
  std::vector<Ref<Object>> m_tgts;
  Action m_func_all_reset;
};
