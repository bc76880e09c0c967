/*
 * Compares the marks on the minimap with the places they stand for in the world. The fixture turns
 * a mark's position on the picture back into world units, so the same check serves the small
 * window and the big map. The tests move the leader, step through the sizes, switch icons by flags
 * and read the pixels of the picture itself.
 */
#include <set>

#include "characters/warp_contlloer.h"
#include "engine/draw/tile_map.h"
#include "field/widgets/map_minimap.h"
#include "widgets_test.h"

namespace {
struct Minimap : WidgetsTest {
  Map_Minimap& minimap() { return widgets().Minimap(); }
  Object& icon(int id) { return object("marks/icons/" + std::to_string(id)); }
  Vec2 window() { return object("minimap/window").size(); }
  // The place of the world that a mark stands for on that picture.
  Vec2 marked(const Object& mark, const Object& picture) {
    // The mark's offset is first freed from the picture's scale and turned into a share of its
    // size. Taking 1 from y counts it from the top edge downwards, as the world does: the middle,
    // (0.5, 0.5), becomes (0.5, -0.5) times the size of the map.
    const Vec2 share = (mark.worldPosition() - picture.worldPosition()) / picture.worldScale();
    return ((share - picture.rect().min()) / picture.size() - Vec2{0, 1}) *
           TileMap::current()->area().size();
  }
  void expectMarks(const Object& mark, const Object& picture, Vec2 place) {
    EXPECT_LT((marked(mark, picture) - place).length(), 0.01f) << mark.name;
  }
};

TEST_F(Minimap, ThePictureScrollsUnderTheMarkerUntilItsEdge) {
  town();
  const Object &view = object("minimap/window"), &picture = object("window/picture");
  // Away from the edges the marker stays within 1 of the window's centre and the picture moves.
  EXPECT_LT((placeOf(object("marks/leader")) - placeOf(view)).length(), 1);
  expectMarks(object("marks/leader"), picture, leader());

  stand(1, 1);
  EXPECT_EQ(picture.position(), Vec2{});
  expectMarks(object("marks/leader"), picture, leader());
  stand(TileMap::current()->width() - 1, TileMap::current()->height() - 1);
  // The picture can move only by what the window doesn't show. For a picture of 500 by 400 in a
  // window of 240 by 135 that would be 260 to the left and 265 up.
  const Vec2 beyond = picture.size() - view.size();
  EXPECT_EQ(picture.position(), (Vec2{-beyond.x, beyond.y}));
}

TEST_F(Minimap, ATapOrTheShoulderKeyStepsThroughItsSizes) {
  save->Sys_SetMinimapSize(0);
  town();
  EXPECT_EQ(window(), (Vec2{240, 135}));
  const Vec2 stood = leader();
  tap(object("minimap/window"));
  // After two steps the size must lie between the old and the new one, since it grows gradually.
  step(2);
  EXPECT_GT(window().x, 240);
  EXPECT_LT(window().x, 320);
  wait(0.2);
  EXPECT_EQ(window(), (Vec2{320, 180}));
  // The tap was for the minimap and must not send the leader walking.
  EXPECT_EQ(leader(), stood);

  press("Q");
  step(2);
  // Stopping takes the change to its end at once, so the full size can be checked without waiting.
  widgets().UI_Ctrl_Stop();
  EXPECT_EQ(window(), (Vec2{480, 270}));
  screenshot("minimap_big");
  expectMarks(icon(1000), object("window/picture"), cell(data->Trsr_GetX(0), data->Trsr_GetY(0)));

  // The setting is a percentage of transparency, so 75 leaves an opacity of 0.25.
  save->Sys_SetMinmapAlpha(75);
  minimap().CheckSystemSetupChanged(true);
  EXPECT_FLOAT_EQ(component<Group>("minimap").opacity, 0.25f);
  EXPECT_FLOAT_EQ(component<Image>("minimap/frame").color.a, 0.5f);
}

TEST_F(Minimap, LandmarksFollowTheirFlagsAndShowNamesOnTheBigMapOnly) {
  constexpr int FLAG = 905;
  speak(eLocaleLanguage::EN);
  // The first row has a name and needs no flag, the second depends on FLAG, and the third belongs
  // to another map. The offset 3 for English must win over the general 1.
  fillTable(
      data->m_map_icon,
      {{{"map", orna()}, {"x", 9}, {"y", 4}, {"name", "Well"}, {"text_x", 1}, {"text_x_en", 3}},
       {{"map", orna()}, {"flg", FLAG}},
       {{"map", orna() + 1}}});
  town();
  EXPECT_EQ(minimap().IconSearchP(1), -1);
  EXPECT_EQ(minimap().IconSearchP(2), -1);
  for (bool on : {true, false}) {
    run(fmt::format("flag_{} {}", on ? "on" : "off", FLAG));
    EXPECT_EQ(minimap().IconSearchP(1) != -1, on);
  }
  EXPECT_FALSE(shown("labels/label"));

  Object& big = layout("<object name='big'><Image/></object>", &object("Widgets"));
  minimap().SetMenuSprite(*big.get<Image>(), nullptr, nullptr);
  minimap().Replace_BigSetup(big.get<Image>());
  // The picture keeps its shape inside a box of 775 by 575, so only one of its sides has to reach
  // the limit.
  EXPECT_TRUE(big.size().x == 775 || std::abs(big.size().y - 575) < 0.01f);
  EXPECT_TRUE(shown("labels/label"));
  EXPECT_EQ(object("labels/label").position().x, 3);
  // The icon sits half a cell, 0.12, above the foot of its cell.
  const Vec2 well = cell(9, 4) + Vec2{0, 0.12f};
  expectMarks(icon(0), big, well);
  expectMarks(object("marks/leader"), big, leader());

  minimap().Replace_Min();
  EXPECT_FALSE(shown("labels/label"));
  expectMarks(icon(0), object("window/picture"), well);
}

TEST_F(Minimap, AWayOutShowsInsideTheEdgeWhileItIsOpen) {
  constexpr int FLAG = 905;
  town();
  MapDataWarp way;
  way.m_coll_rect_y = 10;
  way.m_coll_rect_w = way.m_coll_rect_h = 2;
  way.m_enable_flag = FLAG;
  WarpContlloer& warp = *characters->m_warps.at(0);
  warp.Register(way, false);
  // Each warp must have an icon id of its own, or the searches below could find another's icon.
  for (const auto& other : characters->m_warps)
    EXPECT_EQ(other->m_icon_alloc_id == warp.m_icon_alloc_id, other == &warp);
  run("minimap_rebuild");
  EXPECT_EQ(minimap().IconSearchP(warp.m_icon_alloc_id), -1);

  run(fmt::format("flag_on {}\nminimap_rebuild", FLAG));
  // The way covers rows 10 and 11, whose middle is 11 cells down. Its x is moved in from the edge,
  // to 2/48 of the map's width.
  expectMarks(icon(warp.m_icon_alloc_id), object("window/picture"),
              {TileMap::current()->area().w * 1.25f * 1.6f / 48, -11 * 0.24f});
}

TEST_F(Minimap, ThePictureHoldsTheTilesAndWhoIsMarkedForIt) {
  town();
  auto pixels = [&] { return component<Image>("window/picture").sprite->texture->readPixels(); };
  // Moving tiles would change the pixels between two pictures, and the comparisons below need them
  // equal.
  TileMap::current()->animated = false;
  minimap().Minimap_ReGenerate(false);
  const Bytes empty = pixels();
  // More than four different byte values mean that the picture isn't just one flat colour.
  EXPECT_GT(std::set(empty.begin(), empty.end()).size(), 4u);

  stand(X - 2, Y);
  minimap().Minimap_ReGenerate(false);
  EXPECT_TRUE(pixels() == empty) << "the party isn't on it";

  const int person = characters->m_npcs.at(0)->GetID();
  characters->NPC_SetEnable(person, true, false);
  characters->NPC_SetMinimapLayer(person, true);
  step(5);
  // Here the picture isn't asked for directly: the check has to notice the marked person by
  // itself.
  minimap().Minimap_CheckUpd();
  EXPECT_FALSE(pixels() == empty);
}
}  // namespace
