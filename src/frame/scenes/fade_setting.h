#pragma once
#include "engine/ui/graphic.h"
#include "frame/scenes/fade_manager.h"

// The cover itself: a picture whose mask says which places are covered first.
class FadeSetting final : public Image, public FadeSettingInterface {
 public:
  void fields(Fields& f) override;
  void onStart() override;

  float Range() const override { return FadeRange; }
  void SetRange(float range) override;
  void SetFadeColor(Color color) override;

  Ref<Texture> MaskTexture;  // evenly when none
  float FadeRange = 0;

 private:
  void TellPainter() const;
};
