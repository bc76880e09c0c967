#pragma once
#include "engine/scene/component.h"

// What the options screen opens of the publisher's and the phone's own dialogs.

class TorvuEula final : public Component {
 public:
  static void ShowPrivacy();
};

class TorvuOtoiawase final : public Component {
 public:
  static constexpr const char* PRODUCT_CODE = "EBB_EMBER";  // tells the publisher which game it is
  static void Otoiawase();                                  // a mail to the publisher
};
