#pragma once
#include <vector>

#include "frame/lists/btn_scroll.h"

class ScrollCustom;

// Moves over the rows of a scrolling list by the direction keys. A row that is reached is clicked,
// and the confirm key clicks it again: lists take that for the decision.
class GridConnecter {
 public:
  enum class eDir { Horiz, Vert };
  enum class eMove {
    SameAxisLoop,  // stays in its line
    NextPage       // goes on into the next one
  };

  // After every rebuild of the list. first_p is the select index of the row that has the cursor.
  void Register(const std::vector<Btn_Scroll*>& btns, int list_len, int first_p, eDir dir,
                int axis_cnt, eMove move_horiz, eMove move_vert, ScrollCustom* scroll);
  // Once a frame, while the list has the input. With down_cnt it moves that many rows down instead.
  void KeyProc(int down_cnt = 0);
  void SearchBtnP(int btn_sel);  // the row of that select index becomes the current one

  int m_btn_p = -1;  // the current row among the buttons

 private:
  Btn_Scroll* Now() const;
  void Move(int x, int y);  // to the right and upwards
  int Target(int now, int x, int y) const;

  std::vector<Ref<Btn_Scroll>> m_btns;
  int m_list_len = 0, m_axis_cnt = 1;
  eDir m_dir = eDir::Vert;
  eMove m_move_horiz = eMove::SameAxisLoop, m_move_vert = eMove::SameAxisLoop;
  Ref<ScrollCustom> m_scroll;
  bool m_need_key_upd = false;  // the current row has changed and wasn't clicked yet
};
