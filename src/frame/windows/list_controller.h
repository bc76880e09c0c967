#pragma once
#include <string>
#include <vector>

#include "frame/lists/btn_scroll.h"
#include "frame/lists/id_scroll.h"

// One row of a script's list.
class ListBtn final : public Btn_Scroll {
 public:
  void fields(Fields& f) override;
  void Setup(const std::string& title);

 private:
  Ref<Text> m_title;
};

// The rows go by their number.
class ListScroll final : public IdScroll {
 public:
  void SetNodeUnique(int index, Object& node) override;

  std::vector<std::string> m_titleList;
};

// The window in which the player picks one of a script's blocks. A row is chosen by pressing it
// while it already has the cursor.
class ListController final : public Component {
 public:
  static constexpr int BTN_GP_LIST = 10;

  void fields(Fields& f) override;
  void Initalize() { SetEnable(false); }
  void SetEnable(bool enable);
  void Register(int view_pos, int width_len, const std::vector<std::string>& title,
                const std::vector<int>& block, int now_pos);
  int MainProc();  // the chosen row, or -1; the last one for the back button
  int Get_Jump_Event(int row) const;

  bool m_enable = false;
  int m_read_pos_prev = 0;  // where the script goes on after the list

 private:
  Ref<Object> m_back_btn, m_cursor_list;
  Ref<ListScroll> m_scroll;
  std::vector<int> m_block;
  int m_list_p = -1;
};
