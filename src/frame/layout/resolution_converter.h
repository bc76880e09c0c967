#pragma once
#include "engine/draw/camera.h"
#include "engine/scene/object.h"

// Lets the camera on its object draw a smaller picture, which then fills the screen with square
// pixels. Positions that come from that camera are pixels of the small picture.
class ResolutionConverter final : public Component {
 public:
  static constexpr float RATE = 1.875f;  // pixels of the screen for one of the picture
  void onStart() override;
  void onFrame() override;
  void onDestroy() override { Remove(); }
  void Show();
  void Hide();  // the camera draws to the screen
  void Remove();

 private:
  void TextureCreate();
  void TextureRemove();
  Ref<Texture> m_render_tex;
  Ref<Object> m_camera;  // shows the picture
};
