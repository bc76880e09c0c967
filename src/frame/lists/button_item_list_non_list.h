#pragma once
#include "frame/buttons/btn_default.h"
#include "frame/lists/parent_btn_scroll.h"

// A button outside of scrolling lists that draws the cursor of the list around it to itself.
class ButtonItemList_NonList final : public Btn_Default {
 public:
  Ref<Parent_BtnScroll> ListCtrl;

  void onCreate() override;
  void ButtonProc() override;
  void RequestStatePush(bool anim_cancel);  // pressed by code, without a sound
};
