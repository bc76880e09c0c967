/*
 * Ties a list row to the cursor of the list above it and forwards drags. A click runs the row's
 * event first, then asks the cursor to move, then plays the sound; without an event it stops after
 * clearing the selection.
 */
#include "frame/lists/btn_scroll.h"

#include "engine/scene/fields.h"
#include "frame/lists/parent_btn_scroll.h"
#include "frame/lists/scroll_rect_custom.h"
#include "frame/windows/ui_manager.h"

void Btn_Scroll::fields(Fields& f) {
  Btn_Default::fields(f);
  f("rect", m_rect)("button", m_btn)("skipCursorAnim", m_skip_cursor_anim);
}

void Btn_Scroll::onCreate() {
  Btn_Default::onCreate();
  // Defaults only fill what the fields left empty.
  if (!m_rect) m_rect = &object();
  if (!m_btn) m_btn = object().get<Button>();
  if (Object* parent = object().parent()) m_ctrl = parent->above<Parent_BtnScroll>();
}

void Btn_Scroll::onDestroy() {
  Btn_Default::onDestroy();
  m_init_drag_func = {};
}

void Btn_Scroll::ButtonProc() {
  UIManager::ClearSelectedObject();
  if (!SelfEvent) return;
  PlayEvt(true);
  if (m_ctrl && m_rect) m_ctrl->RequestMove(*m_rect, m_skip_cursor_anim);
  PlaySE();
}

void Btn_Scroll::OnInitializeDrag(PointerEvent& event) {
  // A hook takes the drag over completely.
  if (m_init_drag_func) return m_init_drag_func(event);
  // Outside of recycling lists nobody sets a hook, but the page around the row scrolls all the
  // same.
  if (auto* view = object().above<ScrollRectCustom>()) view->ChangeDragObject(event);
}
