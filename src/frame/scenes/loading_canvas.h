#pragma once
#include "engine/scene/fields.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"

// The parts of the loading screen.
class LoadingCanvas final : public Component {
 public:
  Ref<Group> SelfCanvasGroup;
  Ref<Text> LoadText;
  Ref<Object> GaugeSpace;  // the whole gauge
  Ref<Object> GaugeMask;   // as long as a full one
  Ref<Object> GaugeFront;
  Ref<Text> GaugeText;
  Ref<TextureImage> m_chip_anim;

  void fields(Fields& f) override {
    f("group", SelfCanvasGroup)("text", LoadText)("gauge", GaugeSpace)("full", GaugeMask);
    f("filled", GaugeFront)("number", GaugeText)("chip", m_chip_anim);
  }
};
