/*
 * Draws small scenes and compares single pixels with the colours expected there. draw() runs a
 * frame, saves the screen as a picture and decodes it, and take() keeps the pixels that at(),
 * row() and drawnArea() read until the next picture replaces them. Scenes are laid out from XML,
 * with sprites made from rows of digits. Further tests cover text layout, a cover that hides
 * loading, and the events of effect players, which are compared as text without any pixels.
 */
#include "support/game_test.h"

#include <unistd.h>

#include <atomic>
#include <set>
#include <thread>

#include "engine/assets/font.h"
#include "engine/base/background.h"
#include "engine/base/text_codec.h"
#include "engine/draw/camera.h"
#include "engine/draw/effect_player.h"
#include "engine/draw/painter.h"
#include "engine/ui/graphic.h"

namespace {
constexpr int kWidth = 400, kHeight = 200;

// Looks at pixels of what was drawn. Colours are written as their hexadecimal digits.
struct DrawTest : GameTest {
  DrawTest() {
    EngineOptions options = standardOptions();
    options.width = kWidth;
    options.height = kHeight;
    restart(options);
    SortingLayers::define({"Back", "Default", "Front"});
  }
  // The layers are global and would otherwise carry over into the next test.
  ~DrawTest() override { SortingLayers::define({}); }

  void draw() {
    step();
    // The process id keeps test processes that run side by side from overwriting each other's
    // picture.
    const std::filesystem::path file =
        std::filesystem::temp_directory_path() / ("drawn" + std::to_string(::getpid()) + ".png");
    ASSERT_TRUE(Screen::savePicture(file));
    take(*Texture::decode("drawn", *readWholeFile(file)));
    std::filesystem::remove(file);
  }
  void take(const Texture& texture) {
    width_ = texture.width();
    pixels_ = texture.readPixels();
  }
  // Counted from the upper left corner.
  std::string at(int x, int y) const {
    // Four bytes make a pixel, and alpha is left out of the text. The place must lie inside the
    // picture taken last.
    const uint8_t* p = &pixels_[(static_cast<size_t>(y) * width_ + x) * 4];
    return fmt::format("{:02x}{:02x}{:02x}", p[0], p[1], p[2]);
  }
  std::string row(int y, std::initializer_list<int> places) const {
    std::string colors;
    for (int x : places) colors += (colors.empty() ? "" : " ") + at(x, y);
    return colors;
  }
  // The area that differs from black.
  Rect drawnArea() const {
    // If all is black these start values remain and the size comes out negative, -400 x -200 for a
    // window of the usual size. The height is fixed, so this suits pictures of kHeight rows.
    int left = width_, right = -1, top = kHeight, bottom = -1;
    for (int y = 0; y < kHeight; ++y)
      for (int x = 0; x < width_; ++x)
        if (at(x, y) != "000000") {
          left = std::min(left, x), right = std::max(right, x);
          top = std::min(top, y), bottom = std::max(bottom, y);
        }
    return {float(left), float(top), float(right - left + 1), float(bottom - top + 1)};
  }

  // A sprite from rows of digits 0 to 7: bits for red, green and blue.
  void sprite(const std::string& path, const std::vector<std::string>& rows, Edges border = {}) {
    Bytes rgba;
    // The last of the four rounds, marked by 8, writes an alpha of 255. The digit 4 thus becomes
    // 255, 0, 0, 255 and 3 becomes 0, 255, 255, 255. All rows need the length of the first, which
    // sets the texture's width.
    for (const std::string& line : rows)
      for (char c : line)
        for (int bit : {4, 2, 1, 8}) rgba.push_back(bit == 8 || (c - '0') & bit ? 255 : 0);
    Texture& texture = Assets::keep(Texture::fromPixels(static_cast<int>(rows[0].size()),
                                                        static_cast<int>(rows.size()), rgba.data()),
                                    path);
    auto made = Sprite::of(texture);
    made->border = border;
    Assets::provide(path, std::move(made));
  }
  // Two units fill the height of 200 pixels, so a unit is 100 pixels and the origin lies at pixel
  // (200, 100).
  void camera() {
    layout(R"(<object name="camera" tag="MainCamera"><Camera halfHeight="1"/></object>)");
  }

 private:
  int width_ = 0;
  Bytes pixels_;
};

TEST_F(DrawTest, OneOrderHoldsForSpritesAndCanvases) {
  struct Case {
    const char *sprite, *canvas, *front;
  };
  const char* kSprite = "ff0000";
  const char* kCanvas = "00ff00";
  // The sorting layer decides first, then the order inside it: Front with order -5 covers order 9
  // in the default layer. If both are equal, the one made later is in front, here the canvas.
  const Case cases[] = {
      {"", "", kCanvas},  // made later
      {R"(order="1")", "", kSprite},
      {R"(order="-30100")", R"(order="-30101")", kSprite},
      {R"(sortingLayer="Front" order="-5")", R"(order="9")", kSprite},
      {R"(order="9")", R"(sortingLayer="Front")", kCanvas},
      {R"(sortingLayer="Back" order="9")", "", kCanvas},
  };
  camera();
  sprite("red", {"4"});
  for (const Case& c : cases) {
    Object& both = layout(fmt::format(R"(<object name="both">
        <object name="sprite" scale="100"><SpriteRenderer sprite="red" {}/></object>
        <object name="canvas"><Canvas place="camera" {}/>
          <object stretch="0"><Image color="#00ff00"/></object></object></object>)",
                                      c.sprite, c.canvas));
    draw();
    EXPECT_EQ(at(200, 100), c.front) << c.sprite << " under " << c.canvas;
    // Destroyed at once, so that nothing of it is left in the picture of the next case.
    both.destroyNow();
  }
}

TEST_F(DrawTest, NearerSpritesHideFartherOnes) {
  camera();
  sprite("red", {"4"});
  sprite("blue", {"1"});
  // The blue sprite is a child and lies farther back than its parent. Drawn simply in the order of
  // creation it would cover the red one.
  layout(R"(<object depth="0.5" scale="50"><SpriteRenderer sprite="red"/>
      <object depth="0.1"><SpriteRenderer sprite="blue"/></object></object>)");
  draw();
  EXPECT_EQ(at(200, 100), "ff0000");
}

TEST_F(DrawTest, SpritesMixAndColourAsTheyAreTold) {
  struct Case {
    const char *fields, *result;
  };
  // In the first case alpha 33 is 0.2: red becomes 0.2 x 255 = 51, or 33, and blue 0.8 x 192 =
  // 154, or 9a. Adding keeps the background's 40 and c0 beside the full red. Multiplying by ff00ff
  // leaves c0 of the blue and nothing of the green.
  const Case cases[] = {
      {R"(color="#ff000033")", "33339a"},
      {R"(color="#ff0000" blend="add")", "ff40c0"},
      {R"(color="#ff00ff" blend="multiply")", "0000c0"},
      {R"(color="#0000ff" material="shaders/UIDefaultCustomGray")", "3a3a3a"},
  };
  sprite("white", {"7"});
  layout(R"(<object tag="MainCamera"><Camera background="#0040c0"/></object>)");
  for (const Case& c : cases) {
    Object& object = layout(fmt::format(
        R"(<object scale="900"><SpriteRenderer sprite="white" {}/></object>)", c.fields));
    draw();
    EXPECT_EQ(at(200, 100), c.result) << c.fields;
    object.destroyNow();
  }
}

TEST_F(DrawTest, SpritesBelowAWindowCanvasLieAmongItsThings) {
  camera();
  sprite("red", {"4"});
  // The canvas is scaled by 200 / 1080, so -480 units put the sprite's centre at pixel 111. Its
  // one pixel is 0.01 units wide, times 9600 is 96 units or about 18 pixels, from 102 to 120.
  // Order 2 lifts it above the canvas's order 1.
  layout(R"(<object><Canvas order="1"/><object stretch="0"><Image color="#0000ff"/></object>
      <object pos="-480 0" scale="9600"><SpriteRenderer sprite="red" order="2"/></object></object>)");
  // This one isn't below the canvas. In spite of its order 9 it stays behind it, as pixel 300
  // shows.
  layout(R"(<object scale="900"><SpriteRenderer sprite="red" order="9"/></object>)");
  draw();
  EXPECT_EQ(row(100, {105, 117, 300}), "ff0000 ff0000 0000ff");
}

TEST_F(DrawTest, ACanvasInsideAnotherMayLeaveItsOrder) {
  layout(R"(<object name="outer"><Canvas order="3"/>
      <object name="inner" stretch="0"><Canvas order="4"/>
        <object stretch="0"><Image color="#ff0000"/></object></object>
      <object stretch="0"><Image color="#0000ff"/></object></object>)");
  draw();
  EXPECT_EQ(at(200, 100), "0000ff") << "in tree order";
  // From here on the inner canvas's order 4 counts against the outer one's 3. Before, it was
  // ignored and the sibling that follows in the tree lay on top.
  component<Canvas>("outer/inner").overrideSorting = true;
  draw();
  EXPECT_EQ(at(200, 100), "ff0000") << "in its own order";
  // Touches follow the same order as drawing, with the topmost image first in the list.
  EXPECT_EQ(Canvas::touchedAt({200, 100}).front()->object().parent()->name, "inner");
  object("outer").get<Canvas>()->setEnabled(false);
  draw();
  EXPECT_EQ(at(200, 100), "000000") << "switched off with the outer one";
}

TEST_F(DrawTest, CanvasesFillEveryWindow) {
  Object& canvas = layout(R"(<object><Canvas/>
      <object stretch="0"><Image color="#ff0000"/></object></object>)");
  struct Case {
    int width, height;
    float match, scale;
  };
  // The scales fit a reference of 1920 x 1080. A match of 0 takes the ratio of the widths, 960 /
  // 1920 = 0.5, and 1 that of the heights. With -1 it is the smaller of the two, so 1440 x 1080
  // gives 0.75 and 2400 x 1080 gives 1.
  const Case cases[] = {{2400, 1080, -1, 1},
                        {1440, 1080, -1, 0.75f},
                        {1440, 1080, 1, 1},
                        {960, 1080, 0, 0.5f},
                        {1280, 720, 0.5f, 2.0f / 3}};
  for (const Case& c : cases) {
    canvas.get<Canvas>()->match = c.match;
    Screen::resize(c.width, c.height);
    draw();
    EXPECT_NEAR(canvas.get<Canvas>()->scaleFactor(), c.scale, 1e-4) << c.width;
    // Two opposite corners in red show that the stretched image reaches the edges of the window,
    // whatever its shape.
    EXPECT_EQ(at(0, 0) + at(c.width - 1, c.height - 1), "ff0000ff0000") << c.width;
  }
}

TEST_F(DrawTest, CamerasShowTheirLayersInTheirViewports) {
  sprite("red", {"4"});
  layout(
      R"(<object name="left"><Camera viewport="0 0 0.5 1" layers="1" background="#00ff00"/></object>)");
  layout(
      R"(<object name="right" pos="50 0"><Camera viewport="0.5 0 0.5 1" halfHeight="1"/></object>)");
  layout(R"(<object scale="500" pos="2.5 0"><SpriteRenderer sprite="red"/></object>)");
  // This sprite would cover the left half of the left viewport if that camera showed layer 3.
  // There its green background has to remain.
  layout(R"(<object scale="500" pos="-2.5 0" layer="3"><SpriteRenderer sprite="red"/></object>)");
  // The right camera sees x from 49 to 51. This sprite reaches from 50 to 51 and so fills the
  // right half of that viewport, pixels 300 to 400.
  layout(R"(<object scale="100" pos="50.5 0" layer="3"><SpriteRenderer sprite="red"/></object>)");
  const Camera& right = component<Camera>("right");
  draw();
  EXPECT_EQ(row(100, {10, 90, 110, 190, 210, 290, 310, 390}),
            "00ff00 00ff00 ff0000 ff0000 000000 000000 ff0000 ff0000")
      << "the left one doesn't show layer 3";
  // One half height up and to the right of the camera's centre is the corner of its view. Screen
  // places count y from the bottom, so this is the window's upper right corner.
  const Vec2 corner = right.worldToScreen({51, 1});
  EXPECT_NEAR(corner.x, 400, 0.01);
  EXPECT_NEAR(corner.y, 200, 0.01);
  // Pixel (300, 150) lies 50 pixels above the viewport's centre, and 100 pixels make one unit.
  EXPECT_NEAR(right.screenToWorld({300, 150}).y, 0.5, 0.001);
}

TEST_F(DrawTest, ACameraDrawsIntoATextureWithinTheCall) {
  camera();
  sprite("corners", {"42", "17"});
  layout(R"(<object scale="100"><SpriteRenderer sprite="corners"/></object>)");
  auto texture = Texture::target(20, 20);
  // The texture can be read as soon as this returns, without a step. The camera then has the size
  // of the screen as its target again.
  Camera::main()->renderTo(*texture);
  take(*texture);
  // The digits 4 and 2 are the upper row, 1 and 7 the lower one, so a picture that is upside down
  // or mirrored would show here.
  EXPECT_EQ(row(2, {2, 17}), "ff0000 00ff00");
  EXPECT_EQ(row(17, {2, 17}), "0000ff ffffff");
  EXPECT_EQ(Camera::main()->targetSize(), Screen::size());
}

TEST_F(DrawTest, EdgesInATextureAreSmoothWithSeveralSamples) {
  camera();
  sprite("white", {"77", "77"});
  layout(R"(<object scale="50" rotation="30"><SpriteRenderer sprite="white"/></object>)");
  for (int samples : {1, 4}) {
    auto texture = Texture::target(40, 40, samples);
    Camera::main()->renderTo(*texture);
    take(*texture);
    std::set<std::string> shades;
    for (int y = 0; y < 40; ++y)
      for (int x = 0; x < 40; ++x) shades.insert(at(x, y));
    // With one sample a pixel is either white or background, two shades in all. Four samples add
    // shades between them along the turned edges.
    EXPECT_EQ(shades.size() > 2, samples > 1);
    EXPECT_EQ(at(20, 20), "ffffff");
  }
}

TEST_F(DrawTest, ViewportsCutAndGroupsFadeWhatIsBelowThem) {
  layout(R"(<object><Canvas pixelUnits="true"/>
      <object size="200 100"><Viewport/><Group opacity="0.5"/>
        <object size="100 400" pos="50 0"><Viewport padding="10 0 0 0"/>
          <object size="400 400"><Group opacity="0.5"/><Image color="#ffffff"/></object>
        </object></object></object>)");
  draw();
  // The outer viewport shows x from 100 to 300 and y from 50 to 150. The inner one begins at 200,
  // and its padding takes 10 more from the left, which leaves 210 to 300.
  EXPECT_EQ(drawnArea(), (Rect{210, 50, 90, 100}));
  // The opacities of nested groups multiply: 0.5 x 0.5 x 255 is 64, or 40.
  EXPECT_EQ(at(250, 100), "404040");
  // Pixel 205 lies in the padding, where touches are cut off like the drawing.
  EXPECT_EQ(Canvas::touchedAt({205, 100}).size(), 0u);
  EXPECT_EQ(Canvas::touchedAt({215, 100}).size(), 1u);
}

TEST_F(DrawTest, ImagesFillTheirAreas) {
  sprite("panel", {"4442", "4772", "1773", "1113"}, {1, 1, 1, 1});
  struct Case {
    const char *fields, *top, *middle;  // at the area's 1st, 2nd, 5th and 8th column
  };
  // The sprite of 4 x 4 pixels fills 8 x 8. Simple doubles each pixel, so the 2nd column still
  // shows the left edge. Sliced keeps the border of 1 pixel, so there the middle has already
  // begun. Half filled shows the left half, from the end the right one, and radial the right one
  // too.
  const Case cases[] = {
      {R"(kind="simple")", "ff0000 ff0000 ff0000 00ff00", "0000ff 0000ff ffffff 00ffff"},
      {R"(kind="sliced")", "ff0000 ff0000 ff0000 00ff00", "0000ff ffffff ffffff 00ffff"},
      {R"(kind="sliced" flipX="true")", "00ff00 ff0000 ff0000 ff0000",
       "00ffff ffffff ffffff 0000ff"},
      {R"(kind="tiled")", "ff0000 ff0000 ff0000 00ff00", "0000ff ffffff ffffff 00ffff"},
      {R"(kind="filled" fill="0.5")", "ff0000 ff0000 000000 000000", "0000ff 0000ff 000000 000000"},
      {R"(kind="filled" fill="0.5" fillFromEnd="true")", "000000 000000 ff0000 00ff00",
       "000000 000000 ffffff 00ffff"},
      {R"(kind="filled" fillKind="radial" fill="0.5")", "000000 000000 ff0000 00ff00",
       "000000 000000 ffffff 00ffff"},
  };
  for (const Case& c : cases) {
    Object& canvas = layout(fmt::format(R"(<object><Canvas pixelUnits="true"/>
        <object size="8 8"><Image sprite="panel" {}/></object></object>)",
                                        c.fields));
    draw();
    // The area begins at pixel (196, 96), so row 96 is its upper edge and row 100 shows the third
    // row of the sprite when that is doubled.
    EXPECT_EQ(row(96, {196, 197, 200, 203}), c.top) << c.fields;
    EXPECT_EQ(row(100, {196, 197, 200, 203}), c.middle) << c.fields;
    canvas.destroyNow();
  }
}

TEST_F(DrawTest, AnImageStaysInItsAreaWhenThePivotMoves) {
  layout(R"(<object><Canvas pixelUnits="true"/>
      <object name="area" size="8 8"><Image/></object></object>)");
  draw();
  const Rect before = drawnArea();
  object("area").setPivot({0, 0.5f});
  draw();
  // The place stays and the area moves around it. With the pivot on the left edge instead of the
  // centre, it goes half its width of 8 to the right.
  EXPECT_EQ(drawnArea(), (Rect{before.x + 4, before.y, before.w, before.h}));
}

TEST_F(DrawTest, TextsAreDrawnAsTheyMeasure) {
  layout(R"(<object><Canvas pixelUnits="true"/>
      <object name="text" size="300 150"><Text align="center"/></object></object>)");
  Text& text = component<Text>("text");
  // The trailing blanks are there because they must neither count in the width nor push the
  // centred text aside.
  for (const char* written :
       {"国国", "HHHH", "国H\n国国H", "<size=48>国</size>国", "国国  ", "<b>国</b>"})
    for (int size : {16, 27, 40}) {
      text.setText(written);
      text.setSize(size);
      draw();
      // Glyphs keep a small distance to their neighbours.
      const Rect drawn = drawnArea();
      EXPECT_LE(drawn.w, text.preferredWidth() + 1) << written << size;
      // The margins are shares of 48, the largest size that occurs: glyphs may leave 0.2 x 48 =
      // 9.6 pixels of the measured width blank, and the middle may be off by 2.9.
      EXPECT_GE(drawn.w, text.preferredWidth() - 0.2f * 48) << written << size;
      EXPECT_LE(drawn.h, text.preferredHeight()) << written << size;
      EXPECT_NEAR(drawn.center().x, 200, 0.06f * 48) << written << size;
    }
}

TEST_F(DrawTest, TextsBreakWhereReadersExpectIt) {
  Font& font = Font::standard();
  struct Case {
    const char* text;
    float widthInCharacters;
    std::vector<std::string> lines;
  };
  // A closing 。 or 」 may not begin a line and an opening 「 may not end one, so a character moves
  // down with them even if it would have fitted. Latin text breaks behind a blank, which stays on
  // its line, and inside a word if that alone is too wide. An unknown tag such as <x> is kept as
  // text.
  const Case cases[] = {
      {"海の底を歩く", 3, {"海の底", "を歩く"}},
      {"海の底。歩く", 3, {"海の", "底。歩", "く"}},
      {"海の「底」", 3, {"海の", "「底」"}},
      {"go to sea", 3, {"go to ", "sea"}},
      {"a b\nc", 3, {"a b", "c"}},
      {"abcdefgh", 2, {"abcd", "efgh"}},
      {"<color=#ff0000>海</color>の<x>", 2, {"海の", "<x>"}},
      {"", 3, {""}},
  };
  for (const Case& c : cases) {
    const TextLayout laid(c.text, font, {.size = 32}, 32 * c.widthInCharacters);
    std::vector<std::string> lines;
    // The characters of a line are put together again, which shows both the breaks and which tags
    // have vanished.
    for (const TextLayout::Line& line : laid.lines) {
      std::u32string codes;
      for (const TextLayout::Character& character : line.characters) codes += character.code;
      lines.push_back(TextCodec::fromCodePoints(codes));
    }
    EXPECT_EQ(lines, c.lines) << c.text;
  }
}

TEST_F(DrawTest, WidthsAreThereAtOnceAndLeaveOutTagsAndTrailingBlanks) {
  layout(R"(<object><Canvas/><object name="text"><Text size="32"/></object></object>)");
  Text& text = component<Text>("text");
  // Measures right after the text is set, with no frame between.
  auto width = [&](const char* written) {
    text.setText(written);
    return text.preferredWidth();
  };
  EXPECT_EQ(width("<color=#ff0000>"), 0);
  EXPECT_EQ(width("</size>"), 0);
  EXPECT_EQ(width(" "), 0);
  EXPECT_EQ(width("<b>mm</b>"), width("mm"));
  // A blank between letters counts, half of the size 32, while the one standing alone above
  // measures 0 as a trailing blank.
  EXPECT_EQ(width("m m") - width("mm"), 16);
  text.setTags(false);
  // With tags switched off the three characters are plain text of 16 each.
  EXPECT_EQ(width("<b>"), 3 * 16);
}

TEST_F(DrawTest, ACoverHidesNothingAtOneAndAllAtZero) {
  layout(R"(<object><Canvas/><object stretch="0"><Image color="#ffffff"/></object>
      <object name="cover" stretch="0"><Image/></object></object>)");
  Material& material = Material::create("FadeCover");
  component<Image>("cover").material = &material;
  material.setColor("_Color", {1, 0, 0, 1});
  // Two pixels, black on the left and white on the right.
  const uint8_t mask[] = {0, 0, 0, 255, 255, 255, 255, 255};
  auto halves = Texture::fromPixels(2, 1, mask);
  for (Texture* texture : {halves.get(), static_cast<Texture*>(nullptr)}) {
    material.setTexture("_MaskTex", texture);
    material.setFloat("_Range", 1);
    draw();
    EXPECT_EQ(row(100, {10, 391}), "ffffff ffffff");
    material.setFloat("_Range", 0.6f);
    draw();
    // Without a mask the cover lies evenly over the white with 1 - 0.6 = 0.4 of its red, which
    // leaves 0.6 x 255 = 153, or 99, of green and blue. With the mask, the black half is still
    // open at 0.6 and the white half already closed.
    EXPECT_EQ(row(100, {10, 391}), texture ? "ffffff ff0000" : "ff9999 ff9999");
    material.setFloat("_Range", 0);
    draw();
    EXPECT_EQ(row(100, {10, 391}), "ff0000 ff0000");
  }
}

// Keeps the threads beside the game busy until it is let go.
struct Busy final : Background::Task {
  explicit Busy(const std::atomic<bool>& on) : on_(on) {}
  void run() override {
    while (on_) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  // Only refers to the flag, which therefore has to live as long as run() may look at it.
  const std::atomic<bool>& on_;
};

TEST_F(DrawTest, BehindACoverNoFrameWaitsForPictures) {
  const std::filesystem::path file = DataFolder::path() / "resources" / "red.png";
  std::filesystem::create_directories(file.parent_path());
  layout(R"(<object name="all"><Canvas/><object stretch="0"><Image color="#ff0000"/></object>
      </object>)");
  // The red screen itself becomes the picture file. Sprites made by sprite() are in memory from
  // the start, while this one has to be loaded.
  ASSERT_TRUE(Screen::savePicture(file));
  object("all").destroyNow();
  Assets::setRoot(DataFolder::path());

  std::atomic<bool> on = true;
  std::vector<std::shared_ptr<Busy>> busy;
  // Added before the sprite is laid out, so that loading its picture has to wait behind these
  // tasks.
  for (int i = 0; i < 9; ++i) Background::add(busy.emplace_back(std::make_shared<Busy>(on)));
  Clock::instance().reset(false);
  camera();
  layout(R"(<object><SpriteRenderer sprite="red"/></object>)");
  Painter::setCover(layout("<object><Canvas/></object>").get<Canvas>());
  // With a cover set this returns although the picture is missing. If the frame waited for it, the
  // test would hang here, since the tasks are let go further down.
  Painter::drawFrame();
  EXPECT_FALSE(Painter::isReadyToUncover());

  // The tasks now end and the picture can be loaded; drawing goes on until the painter says that
  // nothing is missing.
  on = false;
  while (!Painter::isReadyToUncover()) Painter::drawFrame();
  Painter::setCover(nullptr);
  Clock::instance().reset(true);
  draw();
  EXPECT_EQ(at(200, 100), "ff0000");
}

TEST_F(DrawTest, AnEffectShowsThePictureThatAPartWasGiven) {
  camera();
  sprite("red", {"4"});
  sprite("blue", {"1"});
  const std::string xml = R"(<effect><part name="gun" sprite="red"/><action length="9">
      <track part="gun"><key time="0" sprite="red" scale="100 100"/></track></action></effect>)";
  Assets::provide(
      "machine",
      EffectData::decode("machine", {reinterpret_cast<const uint8_t*>(xml.data()), xml.size()}));
  layout(R"(<object name="machine"><EffectPlayer data="machine"/></object>)");
  draw();
  EXPECT_EQ(at(200, 100), "ff0000");
  // The picture given to the part wins over the sprite that the key names, also while the action
  // is playing.
  component<EffectPlayer>("machine").pictures["gun"] = &Assets::resource<Sprite>("blue");
  draw();
  EXPECT_EQ(at(200, 100), "0000ff");
}

struct EffectTest : GameTest {
  EffectTest() {
    const std::string xml = R"(<effect>
        <action length="30"><event time="0" number="0"/><event time="10" number="1" text="35"/>
          <event time="30" number="3" point="4 5"/></action>
        <action length="6"><event time="3" number="9"/></action></effect>)";
    Assets::provide(
        "effect",
        EffectData::decode("effect", {reinterpret_cast<const uint8_t*>(xml.data()), xml.size()}));
    layout(R"(<object name="effect"><EffectPlayer data="effect" startStopped="true"/></object>)");
    step();
    player().onEvent = [this](EffectPlayer&, const EffectPlayer::Event& event) {
      // The number is optional in an event, but the events of this effect all have one.
      events += std::to_string(*event.number) + " ";
    };
    player().onEnd = [this](EffectPlayer&) {
      events += "end ";
      // True keeps the object. False has it destroyed, as the last test does after its second
      // action.
      return true;
    };
  }
  EffectPlayer& player() { return component<EffectPlayer>("effect"); }
  std::string events;
};

TEST_F(EffectTest, EveryEventPassedIsRaisedOnce) {
  struct Case {
    bool loop, pingPong;
    float seconds;  // of every frame
    int frames;
    const char* events;
  };
  // Times count sixtieths of a second, so the first action lasts half a second. Looping for 3 x
  // 0.4 seconds gives 72, two rounds of 30 and 12 more, hence 0 1 3 twice and then 0 1. A frame of
  // 10 seconds passes everything at once, and still nothing is skipped or repeated. When it swings
  // back, the event at the turning point is raised once.
  const Case cases[] = {
      {false, false, 1.0f / 60, 40, "0 1 3 end "}, {false, false, 10, 3, "0 1 3 end "},
      {false, true, 0.25f, 10, "0 1 3 1 0 end "},  {true, false, 0.4f, 3, "0 1 3 0 1 3 0 1 "},
      {true, true, 0.5f, 4, "0 1 3 1 0 1 3 1 0 "},
  };
  for (const Case& c : cases) {
    events.clear();
    player().loop = c.loop;
    player().pingPong = c.pingPong;
    player().play();
    // Calls advance() directly, so the length of a frame is up to the case and not to the clock.
    for (int i = 0; i < c.frames; ++i) player().advance(c.seconds);
    EXPECT_EQ(events, c.events) << c.seconds;
  }
}

TEST_F(EffectTest, TheEndMayStartAnotherActionOrDestroyTheObject) {
  // Starts the second action from inside the end of the first, so the player must allow being
  // changed during this call.
  player().onEnd = [this](EffectPlayer& p) {
    events += "end ";
    if (p.action() == 1) return false;
    p.setAction(1);
    p.play();
    return true;
  };
  player().play();
  // Each step now moves on by 2. After 14 steps the time is 28, short of the end at 30, and two
  // more steps pass it.
  player().speed = 2;
  step(14);
  EXPECT_EQ(events, "0 1 ");
  step(2);
  EXPECT_EQ(events, "0 1 3 end ");
  step(6);
  EXPECT_EQ(events, "0 1 3 end 9 end ");
  EXPECT_FALSE(exists("effect"));
}
}  // namespace
