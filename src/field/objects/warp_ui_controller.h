#pragma once
#include <functional>
#include <vector>

#include "engine/ui/graphic.h"
#include "frame/lists/grid_connecter.h"
#include "frame/lists/scroll_custom.h"

// One destination of the warp list.
class WarpNode final : public Btn_Scroll {
 public:
  void fields(Fields& f) override;
  void Setup(ScrollCustom& list, int index, int p);  // p: its row of the warp table, or -1

 private:
  Ref<TextureImage> m_icon;
  Ref<Text> m_text;
};

// The destinations that are open by now, in the order that their table gives them.
class WarpScroll final : public ScrollCustom {
 public:
  void SetNodeUnique(int index, Object& node) override;
  void SetNodeCreateLength(int type) override;
  int GetFirstIndex() const override { return m_indexs.empty() ? -1 : m_indexs.front(); }
  int GetListLength() const override;

 private:
  std::vector<int> m_indexs;  // a single -1 for an empty list
};

// The screen on which the player chooses a place to go to at once.
class WarpUIController final : public Component {
 public:
  static constexpr int BTN_GP_LIST = 100;

  void fields(Fields& f) override;
  // func_ui_hide gets false while the screen needs the place of the map's interface.
  void Initialize(std::function<void(int p)> func_warp, std::function<void(bool)> func_ui_hide);
  void SetEnable(bool enable);
  bool IsEnable() const { return m_enable; }
  bool InputProc();  // true while it is open

 private:
  static constexpr int COLUMNS = 2;

  void SetList();
  void AskToWarp();

  Ref<WarpScroll> m_scroll;
  Ref<Object> m_cursor, m_back_btn;
  GridConnecter m_grid;
  int m_list_p = -1;  // the chosen row of the warp table
  bool m_enable = false;
  std::function<void(int)> m_func_warp;
  std::function<void(bool)> m_func_ui_hide;
};
