#pragma once
#include <string>

// Explains parts of the battle screen. So far it names them.
class Btl_Tutorial {
 public:
  struct eTgt {
    enum Value : int { Order, SP };
  };
};

// Of a Btl_Tutorial::eTgt.
namespace e_tuto_tgt {
constexpr bool IsNeedDestroy(int) {
  return true;
}
constexpr bool IsSkipCreate(int) {
  return false;
}
constexpr bool IsCursorMoveX(int) {
  return true;
}
std::string GetText(int e);
}  // namespace e_tuto_tgt
