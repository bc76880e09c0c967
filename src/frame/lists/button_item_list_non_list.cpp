/*
 * Runs the button's event and then calls the surrounding list's cursor to it.
 */
#include "frame/lists/button_item_list_non_list.h"

#include "frame/windows/ui_manager.h"

void ButtonItemList_NonList::onCreate() {
  Btn_Default::onCreate();
  if (Object* parent = object().parent()) ListCtrl = parent->above<Parent_BtnScroll>();
}

void ButtonItemList_NonList::ButtonProc() {
  UIManager::ClearSelectedObject();
  if (!SelfEvent) return;
  RequestStatePush(false);
  PlaySE();
}

void ButtonItemList_NonList::RequestStatePush(bool anim_cancel) {
  // Checked again here, since code can call this without going through ButtonProc.
  if (!SelfEvent) return;
  PlayEvt(true);
  if (ListCtrl) ListCtrl->RequestMove(object(), anim_cancel);
}
