#pragma once

// Explains parts of the battle screen. So far it names them.
class Btl_Tutorial {
 public:
  struct eTgt {
    enum Value : int { Order, SP };
  };
};
