#pragma once
#include <string>

#include "frame/buttons/button_types.h"

// A message box to be opened: SysMes_Register({.text = "Go?", .text_yes = UTIL_YES_ID, ...}).
struct sSysMes {
  // Where it opens. Field hides the widgets of the map meanwhile; both stop the leader.
  struct eSceneType {
    enum Value : int { Field, Field_UI_Skip, Battle, Menu, Other };
  };

  std::string text{};
  int type = eSceneType::Menu;
  // The interface texts of its buttons; -1 for a button that it doesn't have.
  int text_yes = -1;
  Action func_yes{};
  int text_no = -1;
  Action func_no{};        // the back button's, too
  Action func_util{};      // runs after either answer
  bool skip_wait = false;  // it takes input at once
  bool use_back_filter = true;
  bool skip_filter_touch = false;  // the filter is deaf
  bool use_back_btn = false;
  int overwrite_cur_no = -1;  // the button that has the focus first, -1 for the layout's
  bool is_fad_overlay = false;
  bool is_no_unique = false;  // the back button doesn't run func_no

  int ButtonCount() const { return text_yes == -1 ? 0 : text_no == -1 ? 1 : 2; }
};
