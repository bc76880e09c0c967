/*
 * Hands the cover's range and colour to its material and keeps the painter informed whether the
 * cover hides everything.
 */
#include "frame/scenes/fade_setting.h"

#include "engine/draw/painter.h"

void FadeSetting::fields(Fields& f) {
  Image::fields(f);
  f("mask", MaskTexture);
}

void FadeSetting::onStart() {
  if (!material) return;
  if (MaskTexture) material->setTexture("_MaskTex", MaskTexture);
  material->setColor("_Color", color);
}

void FadeSetting::SetRange(float range) {
  FadeRange = range;
  // The material counts the other way: a range of 0.25 is passed as 0.75, a full cover as 0.
  if (material) material->setFloat("_Range", 1 - range);
  setEnabled(range > 0);
  TellPainter();
}

void FadeSetting::SetFadeColor(Color c) {
  if (c == color) return;
  setColor(c);
  if (material) material->setColor("_Color", c);
  TellPainter();
}

void FadeSetting::TellPainter() const {
  // A full range in a translucent colour still shows what is behind, so the canvas is withdrawn as
  // cover.
  Painter::setCover(FadeRange >= 1 && color.a >= 1 ? object().above<Canvas>() : nullptr);
}
