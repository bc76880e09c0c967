/*
 * Hands a press of its button on to the scrolling list above it, which moves to this item before
 * the sound plays. Without SelfEvent a press only clears the selection.
 */
#include "menus/button_item_list_non_list.h"

#include "frame/ui_manager.h"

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
  if (!SelfEvent) return;
  PlayEvt(true);
  if (ListCtrl) ListCtrl->RequestMove(object(), anim_cancel);
}
