/*
 * Tests how assets are requested, kept and let go, how a damaged picture is replaced, and how
 * settings and curves are read. Files are written into DataFolder, and step() runs the frames in
 * which pending requests end and their callbacks are called. Where resources come from that
 * folder, the engine is first restarted with it as content.
 */
#include "engine/assets/assets.h"

#include <gtest/gtest.h>

#include "engine/assets/curve.h"
#include "engine/assets/picture.h"
#include "engine/assets/settings.h"
#include "support/game_test.h"

namespace {
// Names in fields() are those of the XML: a "door" element adds to the vector, while order is a
// list inside one attribute.
struct Doors final : SettingsOf<Doors> {
  struct Door {
    int id = 0;
    Color color;
    void fields(Fields& f) { f("id", id)("color", color); }
  };
  float speed = 1;
  std::vector<Door> doors;
  std::vector<int> order;
  Curve curve;
  void fields(Fields& f) override {
    f("speed", speed)("door", doors)("order", order)("curve", curve);
  }
};

class AssetsTest : public GameTest {
 protected:
  AssetsTest() {
    Assets::addContentFolder(DataFolder::path() / "content");
    write("content/a", "first");
    write("content/b", "second");
  }
  // Content folders are registered through static calls, so they are cleared here to keep them out
  // of the next test.
  ~AssetsTest() override { Assets::clearContentFolders(); }
  static void write(const std::string& file, std::string_view text) {
    DataFolder::write(file, Bytes{text.begin(), text.end()});
  }
};

TEST_F(AssetsTest, RequestsEndOnALaterFrameInOrder) {
  std::string order;
  auto note = [&](BytesAsset& asset) { order += asset.name() + " "; };
  auto a = Assets::request<BytesAsset>("a").then(note);
  auto missing = Assets::request<BytesAsset>("folder/missing").then(note);
  auto dropped = Assets::request<BytesAsset>("b").then(note);
  auto b = Assets::request<BytesAsset>("b").then(note);
  // Dropping one request silences its callback alone; the other request for the same file still
  // ends, so "b" is noted once.
  dropped.drop();
  EXPECT_FALSE(a.done());
  EXPECT_EQ(a.result(), nullptr);
  step();
  EXPECT_EQ(order, "a missing b ");
  EXPECT_EQ(a.result()->bytes, (Bytes{'f', 'i', 'r', 's', 't'}));
  // A request that fails still calls its callback, in its turn.
  EXPECT_TRUE(missing.failed());
  EXPECT_FALSE(b.failed());

  a.then(note);
  EXPECT_EQ(order, "a missing b ") << "not inside the call";
  step();
  EXPECT_EQ(order, "a missing b a ");
  expectError("can't load folder/missing");
}

TEST_F(AssetsTest, UnusedAssetsAreLetGo) {
  // Holding a Ref counts as use, so unloadUnused() spares this asset. destroy() does not heed the
  // Ref, which then tests false.
  Ref<BytesAsset> used = &Assets::keep(std::make_unique<BytesAsset>(), "used");
  Assets::keep(std::make_unique<BytesAsset>(), "unused");
  Assets::unloadUnused();
  EXPECT_TRUE(used);
  Assets::destroy(*used);
  EXPECT_FALSE(used);
}

// Its beginning tells the size; what follows is found to be missing only later.
TEST_F(AssetsTest, APictureThatIsCutOffIsReportedOnce) {
  EngineOptions options = standardOptions();
  options.content = DataFolder::path();
  restart(options);
  // A PNG signature and header that state 8 by 4, with no picture data after them. That is enough
  // for size() to answer.
  Bytes file{0x89, 'P', 'N', 'G', '\r', '\n', 0x1a, '\n', 0, 0, 0, 13, 'I', 'H', 'D', 'R'};
  file.insert(file.end(), {0, 0, 0, 8, 0, 0, 0, 4, 8, 6, 0, 0, 0});
  DataFolder::write("resources/cut.png", file);
  DataFolder::write("resources/gone.png", file);
  const Texture& cut = Assets::resource<Texture>("cut");
  EXPECT_EQ(cut.size(), Vec2(8, 4));
  // Just as cut off, but destroyed before a frame runs, so only "cut" is reported.
  Assets::destroy(Assets::resource<Texture>("gone"));
  step(2);
  EXPECT_EQ(cut.readPixels().size(), 2u * 2 * 4) << "checks stand in for it";
  expectError("can't load cut");
}

TEST_F(AssetsTest, SettingsAreReadAndShared) {
  EngineOptions options = standardOptions();
  options.content = DataFolder::path();
  restart(options);
  write("resources/so/doors.xml", R"(<Doors speed="2.5" order="3, 1,2">
    <door id="7" color="#ff000080"/><door/>
    <curve><keys time="1" value="2"/><keys time="0"/></curve>
  </Doors>)");
  write("resources/so/other.xml", "<Unknown/>");
  // A type has to be added under its element name before it is loaded; Unknown is not, so that
  // load gives null and an error.
  SettingsTypes::add<Doors>("Doors");
  EXPECT_EQ(Assets::resourcesIn("so"), (std::vector<std::string>{"so/doors", "so/other"}));

  auto* doors = dynamic_cast<Doors*>(SettingsTypes::load("so/doors"));
  ASSERT_TRUE(doors);
  EXPECT_EQ(doors, &Assets::resource<Doors>("so/doors"));
  EXPECT_EQ(doors->speed, 2.5f);
  EXPECT_EQ(doors->order, (std::vector<int>{3, 1, 2}));
  ASSERT_EQ(doors->doors.size(), 2u);
  EXPECT_EQ(doors->doors[0].id, 7);
  // The alpha 80 is 128 of 255, about 0.502, hence the tolerance.
  EXPECT_NEAR(doors->doors[0].color.a, 0.5f, 0.01f);
  // The keys stand in the file with time 1 before time 0 and the missing value counts as 0, so the
  // curve runs from 0 to 2 and holds its end values outside.
  EXPECT_EQ(doors->curve.at(-1), 0);
  EXPECT_EQ(doors->curve.at(0.5f), 1);
  EXPECT_EQ(doors->curve.at(9), 2);

  EXPECT_EQ(SettingsTypes::load("so/other"), nullptr);
  expectError("there is no settings type Unknown");
}

TEST(Curve, RunsStraightWhenLinear) {
  // From 10 at time 1 to 20 at time 3 is 5 per unit, so 1.5 gives 12.5. Outside the keys the end
  // values hold, and a curve without keys gives 0.
  const Curve curve = Curve::linear(1, 10, 3, 20);
  EXPECT_FLOAT_EQ(curve.at(0), 10);
  EXPECT_FLOAT_EQ(curve.at(1.5f), 12.5f);
  EXPECT_FLOAT_EQ(curve.at(4), 20);
  EXPECT_EQ(Curve{}.at(1), 0);
}
}  // namespace
