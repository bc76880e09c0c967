#pragma once
#include "engine/scene/fields.h"
#include "engine/ui/graphic.h"

// Marks on elements of a screen. The first and the last only name their place.
class UIHide final : public Component {};
class dummy_sprite final : public Component {};

class UIHide_Btn final : public Component {
 public:
  Ref<Image> m_target;
  void fields(Fields& f) override { f("target", m_target); }
};

// A graphic of the guide, which the player can switch off.
class UIHide_Guide final : public Component {
 public:
  void onCreate() override;
  void Hide() { object().setScale(0); }
  void Show() { object().setScale(1); }
};
