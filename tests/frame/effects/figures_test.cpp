/*
 * Decodes a small sprite sheet from markup and plays its actions as a mesh or as interface images.
 * Time is counted in ticks of kTick frames, and many tests compare the part shown after some ticks
 * with the one the sheet lists there. shown() reads that part back from the mesh, so it suits
 * figures with the mesh view. One test reads the sheets of the game instead.
 */
#include <fstream>

#include "frame/effects/qv_xml_anim_ctrl.h"
#include "support/game_test.h"

namespace {

using Data = Qv_XmlAnim_Data;

// Frame n shows part n; frame 4 shows none, frame 5 mirrored ones.
constexpr const char* kSheet = R"(<sheet dirs="1">
  <module rect="0 0 32 48"/><module rect="32 0 8 8"/><module rect="40 0 8 8"/><module rect="48 0 8 8"/>
  <frame cy="3"><sprite module="0" pos="-10 -24" invert="0"/></frame>
  <frame><sprite module="1" pos="0 0"/></frame>
  <frame><sprite module="2" pos="0 0"/></frame>
  <frame><sprite module="3" pos="0 0"/></frame>
  <frame/>
  <frame><sprite module="0" pos="10 0" invert="1"/><sprite module="0" pos="0 20" invert="2"/>
    <sprite module="0" pos="0 0" invert="4"/></frame>
  <action><step frame="0" ticks="1"/><step frame="1" ticks="1"/><step frame="2" ticks="1"/>
    <step frame="3" ticks="1"/></action>
  <action><step frame="5" ticks="3"/><step frame="2" ticks="1"/></action>
  <action><step frame="1" ticks="1"/></action>
  <action/>
</sheet>)";

class FiguresTest : public GameTest {
 protected:
  FiguresTest() {
    data.DecodeText("test", {reinterpret_cast<const uint8_t*>(kSheet), strlen(kSheet)});
    // The expected coordinates follow from this size: a module 32 wide takes 32 / 256 = 0.125 of
    // the texture.
    data.SetTexture(Texture::target(256, 256));
  }
  Qv_XmlAnim_Ctrl& figure(int view = Qv_XmlAnim_Ctrl::eViewType::Mesh,
                          int direction = Qv_XmlAnim_Ctrl::ePlayDirection::Default) {
    auto& made = Object::create("figure").add<Qv_XmlAnim_Ctrl>([&](Qv_XmlAnim_Ctrl& c) {
      c.m_view_type = view;
      c.m_play_direction = direction;
    });
    made.EntryData(data);
    return made;
  }
  static constexpr int kTick = 3;  // frames
  // The first part that the figure shows now, -1 for none.
  int shown(const Qv_XmlAnim_Ctrl& figure) {
    // The modules start at x 0, 32, 40 and 48, so their left edge in the texture tells them apart.
    // The first vertex must belong to a part that is not mirrored; -2 means that nothing fits.
    const std::vector<Vertex>& v = figure.Mesh_GetRenderer()->vertices;
    if (v.empty()) return -1;
    for (int m = 0; m < data.ModuleLength(); ++m)
      if (v[0].uv.x ==
          data.m_texture_data[static_cast<size_t>(m * Data::TEXTURE_LENGTH) + Data::TEXTURE_UV_X])
        return m;
    return -2;
  }
  std::vector<int> play(Qv_XmlAnim_Ctrl& figure, int ticks) {
    // The part at the start is noted before any step, so n ticks take n - 1 steps; `ticks` must be
    // at least 1.
    std::vector<int> parts{shown(figure)};
    while (--ticks) {
      step(kTick);
      parts.push_back(shown(figure));
    }
    return parts;
  }
  Data& data = Assets::keep(std::make_unique<Data>(), "sheet");
};

TEST_F(FiguresTest, ASheetBecomesTables) {
  // Sizes are in hundredths: 32 becomes 0.32. Heights in the texture count from below: 1 - 48 /
  // 256 = 0.8125, and in pixels 256 - 48 = 208.
  EXPECT_EQ((std::vector(data.m_texture_data.begin(), data.m_texture_data.begin() + 6)),
            (std::vector{0.32f, 0.48f, 0.0f, 0.8125f, 0.125f, 1.0f}));
  std::vector<int> frames;
  for (int tick = 0; tick < data.GetAnimLength(1); ++tick)
    frames.push_back(data.GetFrameID(1, tick));
  EXPECT_EQ(frames, (std::vector{5, 5, 5, 2}));
  EXPECT_EQ(data.MaxDrawLength(), 3);
  EXPECT_EQ(data.UserVal_1(), 1);
  EXPECT_EQ(data.GetFrameCY(0), 3);
  EXPECT_EQ(data.GetModule(0, 256), (Rect{0, 208, 32, 48}));
}

TEST_F(FiguresTest, ActionsRunEachWay) {
  using Dir = Qv_XmlAnim_Ctrl::ePlayDirection;
  // Reverse leaves out the first tick when it wraps: 3, 2, 1, 3. Pingpong does not come back to it
  // either: it turns at tick 1, which then shows twice. An empty action and a number beyond the
  // last one both show nothing.
  const struct {
    int direction, action;
    std::vector<int> parts;
  } cases[] = {{Dir::Default, 0, {0, 1, 2, 3, 0, 1}},
               {Dir::Reverse, 0, {3, 2, 1, 3, 2, 1}},
               {Dir::Pingpong, 0, {0, 1, 2, 3, 2, 1, 1, 2, 3, 2, 1, 1}},
               {Dir::Pingpong, 2, {1, 1, 1, 1}},
               {Dir::Reverse, 2, {1, 1, 1}},
               {Dir::Default, 3, {-1, -1, -1}},
               {Dir::Pingpong, 99, {-1, -1, -1}}};
  for (const auto& c : cases) {
    Qv_XmlAnim_Ctrl& anim = figure(0, c.direction);
    anim.SetAnimationNumber(c.action, true);
    EXPECT_EQ(play(anim, static_cast<int>(c.parts.size())), c.parts)
        << "direction " << c.direction << ", action " << c.action;
  }
}

TEST_F(FiguresTest, KeepsItsStepWhenItTurns) {
  Qv_XmlAnim_Ctrl& anim = figure();
  step(3 * kTick);
  // false keeps the tick, here 3, where true would begin at 0. Tick 3 of action 1 shows frame 2.
  anim.SetAnimationNumber(1, false);
  step();
  EXPECT_EQ(shown(anim), 2);  // the fourth tick of the other action
  anim.SetAnimationNumber(2, false);
  step();
  EXPECT_EQ(shown(anim), 1);  // which is too short for that
}

TEST_F(FiguresTest, EndsAfterItsPlays) {
  Qv_XmlAnim_Ctrl& anim = figure();
  int ends = 0;
  anim.SetLoopOFF([&] { ++ends; }, true, 2);
  // Two plays of four ticks last 8 ticks: no end is reported after 7, and after 13 it has come
  // once. The figure then rests on its last part.
  step(7 * kTick);
  EXPECT_EQ(ends, 0);
  step(6 * kTick);
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(shown(anim), 3);

  anim.SetLoopOFF([&] { anim.SetAnimationNumber(2, true); }, false, 1,
                  Qv_XmlAnim_Ctrl::ePlayEndAfter::Delete);
  anim.SetAnimationNumber(0, true);
  step(4 * kTick);  // the callback plays on, so that the figure stays
  EXPECT_EQ(shown(anim), 1);
}

TEST_F(FiguresTest, SpeedAndHidingRuleTheClock) {
  Qv_XmlAnim_Ctrl& still = figure();
  still.SetAnimationSpd(0);
  Qv_XmlAnim_Ctrl& fast = figure();
  fast.SetAnimationSpd(2);
  // In the time of one tick the fast figure moves two ticks on. While it is hidden, its clock
  // stands still.
  step(kTick);
  EXPECT_EQ(shown(still), 0);
  EXPECT_EQ(shown(fast), 2);
  fast.SetViewEnable(false);
  step(kTick);
  fast.SetViewEnable(true);
  EXPECT_EQ(shown(fast), 2);
}

TEST_F(FiguresTest, MirroredPartsLieBeyondTheirCorner) {
  Qv_XmlAnim_Ctrl& anim = figure();
  anim.SetAnimationNumber(1, true);
  const std::vector<Vertex>& v = anim.Mesh_GetRenderer()->vertices;
  ASSERT_EQ(v.size(), 12u);
  auto corner = [&](size_t i) { return std::pair(v[i].position, v[i].uv); };
  auto expect = [&](size_t i, Vec2 position, Vec2 uv) {
    EXPECT_NEAR((corner(i).first - position).length(), 0, 1e-5) << i;
    EXPECT_EQ(corner(i).second, uv) << i;
  };
  // Vertex 0 of a part is its lower left corner. Mirrored sideways, the part lies to the left of
  // its x: 10 - 32 = -22. Upside down, it rises from its y, so its lower edge is at -0.2, where an
  // upright part hangs 48 below.
  expect(0, {-0.22f, -0.48f}, {0.125f, 0.8125f});  // left to right
  expect(4, {0, -0.2f}, {0, 1});                   // upside down
  expect(8, {0, -0.48f}, {0, 0.8125f});            // neither
}

TEST_F(FiguresTest, StandsOnInterfaceScreens) {
  Qv_XmlAnim_Ctrl& anim = figure(Qv_XmlAnim_Ctrl::eViewType::RawImage);
  anim.SetAnimationNumber(1, true);
  std::vector<TextureImage*> images = anim.object().allBelow<TextureImage>(true);
  ASSERT_EQ(images.size(), 3u);
  EXPECT_EQ(images[0]->object().size(), (Vec2{32, 48}));
  EXPECT_EQ(images[0]->object().localPosition(), (Vec2{10, 0}));
  EXPECT_EQ(images[0]->object().scale(), (Vec2{-1, 1}));
  EXPECT_EQ(images[0]->uv, (Rect{0, 0.8125f, 0.125f, 0.1875f}));

  // Action 2 draws a single part; images left over are switched off, not removed.
  anim.SetAnimationNumber(2, true);
  EXPECT_TRUE(images[0]->isEnabled());
  EXPECT_FALSE(images[1]->isEnabled());
}

// Every sheet of the sample game.
TEST_F(FiguresTest, SheetsOfTheGameAreWhole) {
  int sheets = 0;
  for (const char* group : {"XmlAnim_8", "XmlAnim_4", "XmlAnim_Other"}) {
    for (auto& file : std::filesystem::directory_iterator(contentFolder() / "groups" / group)) {
      std::ifstream in(file.path(), std::ios::binary);
      std::vector<uint8_t> bytes{std::istreambuf_iterator<char>(in), {}};
      auto sheet = Data::decode(file.path().stem(), bytes);
      ++sheets;
      // The sheet's own value tells how many directions it must have: 8 for 0, 4 for 1, no demand
      // for others.
      const int dirs = sheet->UserVal_1() == 0 ? 8 : sheet->UserVal_1() == 1 ? 4 : 0;
      EXPECT_GE(sheet->AnimCount(), dirs) << file.path();
      for (int anim = 0; anim < sheet->AnimCount(); ++anim)
        EXPECT_GT(sheet->GetAnimLength(anim), 0) << file.path() << " " << anim;
    }
  }
  // Without this, empty folders would pass.
  EXPECT_GT(sheets, 100);
}

TEST_F(FiguresTest, GoesAwayAfterItsLastPlay) {
  Qv_XmlAnim_Ctrl& anim = figure();
  const Ref<Object> object = &anim.object();
  anim.SetLoopOFF({}, false, 2, Qv_XmlAnim_Ctrl::ePlayEndAfter::Delete);
  // Four ticks make a play: after 5 one play is counted and the object still lives, after 9 both
  // are over and it is gone.
  step(5 * kTick);
  ASSERT_TRUE(object);
  EXPECT_EQ(anim.GetPlayCnt(), 1);
  step(4 * kTick);
  EXPECT_FALSE(object);
}

TEST_F(FiguresTest, LetsGoOfItsSheet) {
  Qv_XmlAnim_Ctrl& anim = figure();
  SortingLayers::define({"Map/Rider"});
  anim.SetLayerName("Map/Rider");
  EXPECT_EQ(anim.Mesh_GetRenderer()->sortingLayer, 1);
  // Release() empties the mesh but leaves the figure, which can take the sheet again and then
  // shows part 0.
  anim.Release();
  step(kTick);
  EXPECT_EQ(shown(anim), -1);
  anim.EntryData(data);
  EXPECT_EQ(shown(anim), 0);
}

}  // namespace
