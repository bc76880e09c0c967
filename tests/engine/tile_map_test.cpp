/*
 * Builds small maps from Tiled XML in memory and checks who may pass where, how covers pick their
 * pieces, which errors are reported and how much is drawn. The fixture registers one tile set,
 * which every map refers to. A test strings layers together with layer(), decodes them with map()
 * and, where it needs a live map, puts the result into the world with show(). Layers count tiles
 * from 1, with 0 for nothing, so a 2 there is the tile with id 1.
 */
#include "engine/draw/tile_map.h"

#include "engine/draw/painter.h"

#include "support/game_test.h"

namespace {
constexpr const char* SET = R"(<tileset tilewidth="24" tilecount="64" columns="8">
  <image source="sheet.png"/>
  <tile id="1" type="block"/><tile id="2" type="overlay"/><tile id="3" class="fence"/>
  <tile id="4"><animation><frame tileid="4" duration="500"/><frame tileid="5" duration="500"/></animation></tile>
  <wangsets><wangset>%s</wangset></wangsets></tileset>)";

struct TileMaps : GameTest {
  TileMaps() {
    resource("tiles/sheet", Texture::target(192, 192));
    // A cover that blocks, its pieces by their corners from tile 32 on.
    std::string pieces, kinds;
    // The bits of i are the covered corners: 1 upper left, 2 upper right, 4 lower left, 8 lower
    // right. Tiled lists corners clockwise from the upper right at every second place of a wangid,
    // hence the order of the shifts. With i = 8, tile 40 covers just its lower right corner.
    for (int i = 1; i < 16; ++i) {
      pieces += fmt::format(R"(<wangtile tileid="{}" wangid="0,{},0,{},0,{},0,{}"/>)", 32 + i,
                            i >> 1 & 1, i >> 3 & 1, i >> 2 & 1, i & 1);
      kinds += fmt::format(R"(<tile id="{}" type="block"/>)", 32 + i);
    }
    std::string text = SET;
    text.replace(text.find("%s"), 2, pieces);
    text.replace(text.find("<wangsets>"), 0, kinds);
    resource("tiles/set", decode<TileSet>("tiles/set", text));
  }
  template <class T>
  std::unique_ptr<T> decode(const std::string& name, const std::string& text) {
    return T::decode(name, {reinterpret_cast<const uint8_t*>(text.data()), text.size()});
  }
  std::unique_ptr<TileMapData> map(int w, int h, const std::string& layers) {
    return decode<TileMapData>(
        "maps/test",
        fmt::format(
            R"(<map width="{}" height="{}"><tileset firstgid="1" source="../tiles/set.tsx"/>{}</map>)",
            w, h, layers));
  }
  static std::string layer(const std::string& name, const std::string& csv,
                           const std::string& properties = "") {
    return fmt::format(
        R"(<layer name="{}"><properties>{}</properties><data encoding="csv">{}</data></layer>)",
        name, properties, csv);
  }
  TileMap& show(std::unique_ptr<TileMapData> data) {
    // The map is loaded from references to the data and its tile set, so the data goes to the
    // resources first, which keep it.
    TileMapData& kept = resource("maps/test", std::move(data));
    TileMap& map = Object::create("map").add<TileMap>();
    map.load(kept, *kept.tileSet);
    return map;
  }
};

TEST_F(TileMaps, TheUppermostTileDecidesWhoPasses) {
  // ground; block; a bridge over it; a roof over ground; a roof over a block; a fence; nothing
  TileMap& shown = show(map(7, 1, layer("a", "1,2,2,1,2,4,0") + layer("b", "0,0,1,3,3,0,0")));
  // An overlay counts only above something passable; above a block, the block wins. A plain tile
  // on top, like the bridge, frees the way.
  const int kinds[] = {TileKind::Passable, TileKind::Block, TileKind::Passable, TileKind::Overlay,
                       TileKind::Block,    TileKind::Fence, TileKind::Passable};
  // Tiles are 0.24 units wide and rows run down from y = 0, so these points are the middles of the
  // cells.
  for (int x = 0; x < 7; ++x)
    EXPECT_EQ(shown.kindAt({0.12f + 0.24f * static_cast<float>(x), -0.12f}), kinds[x]) << x;
  EXPECT_EQ(shown.kindAt({0.1f, 0.1f}), TileKind::Block) << "outside";
  shown.addPassable({0.24f, -0.24f, 0.24f, 0.24f});
  EXPECT_EQ(shown.kindAt({0.36f, -0.12f}), TileKind::Passable);
  shown.clearPassable();
  EXPECT_EQ(shown.kindAt({0.36f, -0.12f}), TileKind::Block);
}

TEST_F(TileMaps, CoversFitTheirNeighboursAndBlockWhereTheyLie) {
  auto data = map(
      4, 3,
      layer("pool", "0,0,0,0, 0,48,48,48, 0,48,48,48", R"(<property name="auto" value="true"/>)"));
  constexpr uint16_t none = TileMapData::kNone;
  // The lower and the right edge of the map go on outside.
  EXPECT_EQ(data->layers[0].tiles,
            (std::vector<uint16_t>{none, none, none, none, none, 40, 44, 44, none, 42, 47, 47}));
  TileMap& shown = show(std::move(data));
  EXPECT_TRUE(shown.isFree({0.3f, -0.3f})) << "the corner that isn't covered";
  EXPECT_FALSE(shown.isFree({0.45f, -0.45f}));
}

TEST_F(TileMaps, HeightsLetOneWalkOrSail) {
  auto step = [](int height) {
    return fmt::format(R"(<property name="step" value="{}"/>)", height);
  };
  // level 4, then 5, 6, 8 (shore), 9 (sea)
  TileMap& shown =
      show(map(5, 1,
               layer("g", "1,1,1,1,1") + layer("a", "0,1,0,0,0", step(5)) +
                   layer("b", "0,0,1,0,0", step(6)) + layer("c", "0,0,0,1,0", step(8)) +
                   layer("d", "0,0,0,0,1", step(9))));
  auto at = [](int x) { return Vec2{0.12f + 0.24f * static_cast<float>(x), -0.12f}; };
  struct Case {
    int to, from;
    bool sea, edge, passes;
  };
  // One level up passes, two don't. From shore to sea it takes either sea or edge, and with sea
  // set a step between land cells is refused. Stepping off the map passes.
  for (auto [to, from, sea, edge, passes] : {Case{1, 0, false, false, true},
                                             {2, 0, false, false, false},
                                             {4, 3, false, false, false},
                                             {4, 3, true, false, true},
                                             {4, 3, false, true, true},
                                             {0, 1, true, false, false},
                                             {-1, 2, false, false, true}})
    EXPECT_EQ(shown.canStep(at(to), at(from), sea, edge), passes) << from << " to " << to;
}

TEST_F(TileMaps, DamagedFilesSayWhere) {
  auto reason = [&](const std::string& layers) -> std::string {
    try {
      map(2, 1, layers);
      return "";
    } catch (const std::exception& error) {
      return error.what();
    }
  };
  EXPECT_EQ(reason(layer("Roofs", "1,2,3")),
            "maps/test.tmx:1: Roofs: it has 3 tiles in place of 2");
  // 2147483649 is 2^31 + 1, tile 1 with the top bit set, by which Tiled marks a tile as flipped
  // sideways.
  EXPECT_EQ(reason(layer("Roofs", "1,2147483649")),
            "maps/test.tmx:1: Roofs: it holds a turned tile, or one of another set");
}

TEST_F(TileMaps, AreDrawnInFewCalls) {
  layout(R"(<object name="camera" tag="MainCamera"><Camera/></object>)");
  std::string tiles;
  for (int i = 0; i < 100 * 100; ++i) tiles += "1,";
  show(map(100, 100, layer("a", tiles) + layer("b", tiles)));
  step();
  Painter::rehearseFrame();
  EXPECT_LE(Painter::counts().calls, 2);
  // Both layers in full would be 2 * 2 * 10,000 = 40,000 triangles, and fewer than half of them
  // may be drawn.
  EXPECT_LT(Painter::counts().triangles, 2 * 2 * 100 * 50) << "only what is seen";
}
}  // namespace
