#pragma once
#include <functional>
#include <vector>

#include "engine/scene/component.h"

// The dialog that sorts and filters lists. So far it never opens.
class SortUIController final : public Component {
 public:
  struct eSort {
    enum Value : int { None = -1, Wpn, Armr, Ring, Matl, Psv };
  };
  struct eInputRet {
    enum Value : int { None = -1, Continue, Finish, Sort };
  };

  void Initialize() {}
  void SetEnable(bool, int, const std::vector<int>&) {}
  void FuncRegister(std::function<void()>, std::function<void()>) {}
  void Release() {}
  int InputProc() { return eInputRet::None; }
  bool m_enable = false;
};
