/*
 * Times the frames of a headless engine with a made-up scene. Frame builds the engine, lets fill()
 * set up a camera, moving and resting sprites and a canvas of rows, and hands the stepping to
 * measure(), which supplies the manual time that the registration asks for.
 */
#include <benchmark/benchmark.h>

#include "engine/assets/picture.h"
#include "engine/draw/camera.h"
#include "engine/draw/drawable.h"
#include "engine/engine.h"
#include "engine/scene/template.h"
#include "engine/scene/world.h"
#include "engine/ui/graphic.h"
#include "measure.h"

namespace {
// Moves about, like a figure on a map.
struct Walker final : Component {
  void onFrame() override {
    const Vec2 place = object().position();
    object().setPosition({place.x > 9 ? -9 : place.x + 0.01f, place.y});
  }
};

void fill(int sprites, int elements, int steps) {
  Object& camera = Object::create("camera");
  camera.tag = "MainCamera";
  camera.add<Camera>();

  const std::vector<uint8_t> white(24 * 24 * 4, 255);
  Texture& texture = Assets::keep(Texture::fromPixels(24, 24, white.data()), "white");
  Sprite& sprite = Assets::keep(Sprite::of(texture), "white");
  for (int i = 0; i < sprites; ++i) {
    Object& object = Object::create("sprite");
    // Forty to a row, 0.4 apart: sprite 85 is in column 5 of row 2, at x = -6 and y = 0.8.
    object.setPosition({static_cast<float>(i % 40) * 0.4f - 8, static_cast<float>(i / 40) * 0.4f});
    object.add<SpriteRenderer>([&](SpriteRenderer& r) {
      r.sprite = &sprite;
      r.order = i % 7;
    });
    if (i < steps) object.add<Walker>();
  }

  Object& canvas = Object::create("canvas");
  canvas.add<Canvas>();
  // A row brings three elements, its own image, an icon and a text, so 300 elements make 100 rows.
  for (int i = 0; i < elements / 3; ++i) {
    Object& row = Object::create("row", &canvas);
    row.setSize({200, 40});
    row.setPosition({static_cast<float>(i % 8) * 210 - 800, static_cast<float>(i / 8) * 45 - 400});
    row.add<Image>([&](Image& image) { image.sprite = &sprite; });
    Object::create("icon", &row).add<Image>([&](Image& image) { image.sprite = &sprite; });
    Object::create("text", &row).add<Text>().setText("Salt lamp 12");
  }
}

// A frame's processor time on the game's thread, for 5 sprites, 3 interface elements and 2
// components with steps a unit.
void Frame(benchmark::State& state) {
  const int share = static_cast<int>(state.range(0));
  EngineOptions options;
  options.headless = true;
  Engine engine(options);
  engine.setRehearsing(true);
  fill(5 * share, 3 * share, 2 * share);
  // Sixty frames go by untimed, so that what only the first ones do stays out of the result.
  engine.step(60);

  measure(state, [&] { engine.step(); });
}
BENCHMARK(Frame)->Arg(100)->Arg(200)->Arg(400)->UseManualTime()->Unit(benchmark::kMicrosecond);
}  // namespace
