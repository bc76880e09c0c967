#pragma once
#include <functional>

#include "engine/scene/object.h"

// The list of places that one can go to at once. So far it never opens.
class WarpUIController final : public Component {
 public:
  void Initialize(std::function<void(int p)> func_warp, std::function<void()> func_back,
                  std::function<void(bool)> func_ui_hide) {
    m_func_warp = std::move(func_warp);
    m_func_back = std::move(func_back);
    m_func_ui_hide = std::move(func_ui_hide);
  }
  void SetEnable(bool) {}
  bool InputProc() { return m_enable; }  // true while it is open

  bool m_enable = false;

 private:
  std::function<void(int)> m_func_warp;
  std::function<void()> m_func_back;
  std::function<void(bool)> m_func_ui_hide;
};
