#pragma once
#include "frame/buttons/btn_default.h"

class Parent_BtnScroll;

// A row of a scrolling list: a click also moves the list's cursor to it, and a drag that begins on
// it scrolls the list. The rows of all lists derive from it.
class Btn_Scroll : public Btn_Default, public PotentialDragHandler {
 public:
  using DragAction = std::function<void(PointerEvent&)>;

  Ref<Object> m_rect;               // where the cursor goes; the row itself by default
  Ref<Button> m_btn;                // the row's own by default
  int m_self_p = -1;                // its place in the list
  Ref<Parent_BtnScroll> m_ctrl;     // the cursor of its list
  bool m_skip_cursor_anim = false;  // the cursor jumps instead of gliding

  void fields(Fields& f) override;
  void onCreate() override;
  void onDestroy() override;
  void ButtonProc() override;

  const DragAction& GetInitializeDragAction() const { return m_init_drag_func; }
  void SetInitializeDragAction(const DragAction& action) { m_init_drag_func = action; }
  void OnInitializeDrag(PointerEvent& event);
  void onPotentialDrag(PointerEvent& event) override { OnInitializeDrag(event); }

 private:
  DragAction m_init_drag_func;
};
