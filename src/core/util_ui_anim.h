#pragma once
#include "engine/ui/graphic.h"

// Endless small movements of interface elements, set in the layout.
class UtilUIAnim final : public Component {
 public:
  enum class eAnim { None, Pingpong_X, Pingpong_Y, Pingpong_Alpha };
  eAnim m_anim = eAnim::None;
  Ref<Object> m_target;

  void fields(Fields& f) override;
  void onFrame() override;

  static void listNames(Fields& f, eAnim& anim);
  static void move(Object& target, eAnim anim);
};

// The same for an image, which can also pulse.
class UtilUIAnim_Img final : public Component {
 public:
  UtilUIAnim::eAnim m_anim = UtilUIAnim::eAnim::None;
  Ref<Image> m_target;

  void fields(Fields& f) override;
  void onFrame() override;
};
