/*
 * Draws the object's camera into a reduced texture and shows that through a second camera, created
 * as a child at start. The size is checked each frame while that camera is active, so a hidden
 * converter stays hidden.
 */
#include "frame/layout/resolution_converter.h"

#include "engine/engine.h"

void ResolutionConverter::onStart() {
  Camera* camera = object().get<Camera>();
  if (!camera) return;
  m_camera = &Object::create("Camera", &object());
  m_camera->add<Camera>([&](Camera& screen) {
    // No layers: this camera contributes just its backdrop.
    screen.layers = 0;
    screen.order = camera->order + 1;
  });
  Show();
}

void ResolutionConverter::onFrame() {
  // The window may take another size.
  if (m_camera && m_camera->isActive()) Show();
}

void ResolutionConverter::Show() {
  if (!m_camera) return;
  TextureCreate();
  object().get<Camera>()->target = m_render_tex;
  m_camera->get<Camera>()->backdrop = m_render_tex;
  m_camera->setActive(true);
}

void ResolutionConverter::Hide() {
  if (Camera* camera = object().get<Camera>()) camera->target = nullptr;
  if (m_camera) m_camera->setActive(false);
}

void ResolutionConverter::Remove() {
  // The camera has to let go of the texture before it is destroyed.
  Hide();
  if (m_camera) m_camera->destroy();
  m_camera = nullptr;
  TextureRemove();
}

void ResolutionConverter::TextureCreate() {
  // A 1920 x 1080 screen gives 1024 x 576.
  const int w = TruncToInt(Screen::size().x / RATE), h = TruncToInt(Screen::size().y / RATE);
  if (m_render_tex && m_render_tex->width() == w && m_render_tex->height() == h) return;
  TextureRemove();
  m_render_tex = &Assets::keep(Texture::target(w, h), "screen");
}

void ResolutionConverter::TextureRemove() {
  if (m_render_tex) Assets::destroy(*m_render_tex);
}
