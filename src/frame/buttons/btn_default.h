#pragma once
#include "engine/ui/controls.h"
#include "frame/buttons/button_types.h"

// What a button of the game does when its Button is clicked: it plays its sound and reports to the
// UIManager, where the screen in charge asks for it. The layout puts one of these kinds beside
// every Button.
class Btn_Default : public Component {
 public:
  int ActionType = eButtonActionType::Default;
  int GroupIndex = 0;   // screens accept only the groups that are theirs
  int SelectIndex = 0;  // of a Select or List button. One that is made with -1 never reports.
  int UniqueType = eButtonUniqueType::None;
  int SeName = -1;  // number of its sound
  bool SeCancel = false, SeForceStop = false;
  Action SelfEvent;

  void fields(Fields& f) override;
  void onCreate() override;
  void onDestroy() override { SelfEvent = {}; }

  virtual void ButtonProc();
  void PlaySE();
  void SaveBtnEvent(const Action& action) { SelfEvent = action; }

 protected:
  void PlayEvt(bool anim_after);
};
