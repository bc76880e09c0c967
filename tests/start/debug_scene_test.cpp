/*
 * Renders the camera into a texture and compares one pixel at the corner of the main collision
 * rectangle before and after DebugManager is added.
 */
#include "start/debug_scene.h"

#include "support/field_test.h"

namespace {
TEST_F(FieldTest, ADebugRunOutlinesWhoIsInTheWay) {
  enter("T00_A_オルナ", 0);
  Camera& camera = *Camera::main();
  const int w = TruncToInt(camera.targetSize().x), h = TruncToInt(camera.targetSize().y);
  const std::unique_ptr<Texture> picture = Texture::target(w, h);
  auto green = [&] {
    step();
    camera.renderTo(*picture);
    const Vec2 corner = camera.worldToScreen(characters->GetMainCollRect().min());
    // Row 0 of the pixels is the top: with h = 100 and corner.y = 9.5 it is 99 - 10 = 89.
    const size_t pixel =
        4 * static_cast<size_t>((h - 1 - TruncToInt(corner.y + 1)) * w + TruncToInt(corner.x + 1));
    const Bytes pixels = picture->readPixels();
    return pixels[pixel + 1] - pixels[pixel];
  };
  EXPECT_LT(green(), 50);
  Object::create("debug").add<DebugManager>();
  EXPECT_GT(green(), 100);
  screenshot();
}
}  // namespace
