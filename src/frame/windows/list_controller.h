#pragma once
#include <string>
#include <vector>

#include "frame/lists/grid_connecter.h"
#include "frame/lists/parent_btn_scroll.h"
#include "frame/lists/scroll_custom.h"

// One row of a script's list.
class ListBtn final : public Btn_Scroll {
 public:
  void fields(Fields& f) override;
  void Setup(ScrollCustom& list, int index, int row, const std::string& title);

 private:
  Ref<Text> m_title;
};

class ListScroll final : public ScrollCustom {
 public:
  void SetNodeUnique(int row, Object& node) override;
  void SetNodeCreateLength(int type) override;
  int GetFirstIndex() const override { return m_indexes.empty() ? -1 : m_indexes.front(); }
  int GetListLength() const override;
  void AddIndexes(int row, const std::string& title);
  void Release();

 private:
  std::vector<int> m_indexes;  // a single -1 for an empty list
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
  std::vector<std::string> m_title;
  std::vector<int> m_block;
  int m_list_p = -1;
  GridConnecter m_grid;
};
