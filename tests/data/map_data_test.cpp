/*
 * Fills the tables of LoadDataManager with a few rows, sets flags and save data, and checks what
 * the lookups return for maps, encounters, shops, the generated dungeon and winds. Where chance
 * decides, draws() lines up the random results beforehand, so a test fixes both the outcome and
 * the number and order of the draws. Columns a row doesn't name keep their defaults, and several
 * tests rest on these. Tables, flags and replays are shared by the steps of one test, so later
 * checks build on what earlier ones left behind.
 */
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/map_winds.h"
#include "engine/base/random.h"
#include "field/map_scene.h"
#include "frame/effects/effect_manager.h"
#include "frame/locale/locale_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"
#include "support/game_test.h"
#include "support/table_rows.h"

// What maps, encounters and the generated dungeon draw and decide, on small tables.
namespace {
class MapDataTest : public GameTest {
 protected:
  MapDataTest()
      : managers(Object::create("managers")),
        events(managers.add<EventManager>()),
        data(managers.add<LoadDataManager>()),
        save(managers.add<SaveDataManager>()),
        cache(managers.add<UserCacheManager>()),
        audio(managers.add<AudioManager>()) {}

  // The results are handed out in the order given, one for each draw the code makes.
  void draws(std::vector<double> results) { Random::shared().replay(std::move(results)); }
  size_t left() { return Random::shared().replaysLeft(); }

  // Must stay the first member: members are initialised in the order they are declared, and the
  // managers below are added to this object.
  Object& managers;
  EventManager& events;
  LoadDataManager& data;
  SaveDataManager& save;
  UserCacheManager& cache;
  AudioManager& audio;
};
}  // namespace

TEST_F(MapDataTest, FormationsAreDrawnByWeightAndFlags) {
  fillTable(data.m_encnt_tbl, {{{"ctrl", 1}, {"id", 1}, {"rate", 10}},
                               {{"ctrl", 2}, {"id", 1}, {"rate", 99}},
                               {{"ctrl", 1}, {"id", 2}, {"rate", 20}, {"flg", 5}},
                               {{"ctrl", 1}, {"id", 3}, {"rate", 30}, {"skip_flg", 6}},
                               {{"ctrl", 1}, {"id", 201}, {"rate", 40}}});
  struct Case {
    double drawn;
    int any, usable;
  };
  // Over all rows of ctrl 1 the weights 10, 20, 30 and 40 cover 0 to 9, 10 to 29, 30 to 59 and 60
  // to 99. Among the usable ones row 2 is out while flag 5 is off, and row 4 is out too, so row 3
  // covers 10 to 39 and 60 hits nothing.
  for (Case c : {Case{9, 0, 0}, {10, 2, 3}, {30, 3, 3}, {39, 3, 3}, {60, 4, -1}}) {
    draws({c.drawn, c.drawn});
    EXPECT_EQ(data.Encnt_Tbl_GetArrNumFromCtrl(1), c.any) << c.drawn;
    EXPECT_EQ(data.Encnt_Tbl_GetUseID_FromCtrID(1), c.usable) << c.drawn;
  }
  // Now row 2 counts, row 3 is skipped because of flag 6, and row 4 has come in. Its share begins
  // at 10 + 20, so a draw of 30 gives 4.
  for (int flag : {5, 6, 621}) events.ms_EV_EF_ON(flag);
  draws({30});
  EXPECT_EQ(data.Encnt_Tbl_GetUseID_FromCtrID(1), 4);
  EXPECT_EQ(data.Encnt_Tbl_GetArrNumFromCtrl(3), -1);
  // Looks up a row by ctrl and id, without flags or chance.
  EXPECT_EQ(data.Encnt_Tbl_GetArrNumFromCtrlAndID(1, 3), 3);
}

TEST_F(MapDataTest, EnemiesOfAFormation) {
  fillTable(data.m_encnt_tbl, {{{"eny0_id", 7},
                                {"eny0_min", 3},
                                {"eny0_max", 3},
                                {"eny0_plat", 2},
                                {"eny1_id", 8},
                                {"eny1_min", 1},
                                {"eny1_max", 4},
                                {"eny1_rate", 50},
                                {"eny2_id", 9},
                                {"eny2_min", 9},
                                {"eny2_max", 9}}});
  auto ids = [&](int group) {
    std::vector<int> found;
    // Each group has five slots, and -1 marks an empty one.
    for (int slot = 0; slot < 5; ++slot) found.push_back(cache.m_encnt_eny(group, slot, 0));
    return found;
  };
  // 49 is below the rate of 50, so the group comes. The first and third group draw nothing: they
  // have no rate, and their smallest and largest numbers are the same.
  draws({49, 2});  // the chance of the second group, then its number
  EXPECT_EQ(data.Encnt_Tbl_GetEnyIDs(0), 25);
  EXPECT_EQ(left(), 0u);
  EXPECT_EQ(ids(0), (std::vector{7, 7, 7, -1, -1}));
  EXPECT_EQ(ids(1), (std::vector{8, 8, -1, -1, -1}));
  // Nine are asked for, but a group ends at its five slots.
  EXPECT_EQ(ids(2), (std::vector{9, 9, 9, 9, 9}));
  // The platform value is written for every slot tested here, even this one without an enemy.
  EXPECT_EQ(cache.m_encnt_eny(0, 4, 1), 2);

  cache.m_encnt_eny_id_use = true;  // a retry
  // A retry keeps the enemies already chosen. It uses up the mark, so the next call draws again,
  // and 50 is no longer below the rate.
  EXPECT_EQ(data.Encnt_Tbl_GetEnyIDs(0), 25);
  draws({50, 2});
  data.Encnt_Tbl_GetEnyIDs(0);
  EXPECT_EQ(ids(1), (std::vector(5, -1)));

  // The first floor of the dungeon stays small.
  save.m_rouge_i[SaveDataManager::ROUGE_ENABLE] = 1;
  save.m_rouge_i[SaveDataManager::ROUGE_STAGE_LEVEL] = 1;
  // The draws would let the second group in with its largest number, yet only the first group is
  // placed.
  draws({0, 4});
  data.Encnt_Tbl_GetEnyIDs(0);
  EXPECT_EQ(ids(0)[0], 7);
  EXPECT_EQ(ids(1)[0], -1);
  EXPECT_EQ(ids(2)[0], -1);
}

TEST_F(MapDataTest, AreasOfAMapAndTheirEvents) {
  fillTable(data.m_btl_evt, {{{"id", 0}, {"eventer", "ZERO"}}, {{"id", 3}, {"eventer", "EV"}}});
  fillTable(data.m_encnt_list, {{{"map", 1}},
                                {{"map", 2}, {"h", 4}},
                                {{"map", 1}, {"start_id", 3}, {"start_disable_flg", 9}}});
  EXPECT_EQ(data.Encnt_List_GetCreateLength(1), 2);
  // Counts the areas of map 1 and returns the table row, so the second one is row 2. Asking past
  // the last gives -1.
  EXPECT_EQ(data.Encnt_List_GetCtrlID(1, 1), 2);
  EXPECT_EQ(data.Encnt_List_GetCtrlID(1, 2), -1);
  EXPECT_TRUE(data.Encnt_List_IsAllCollision(1));
  EXPECT_EQ(data.Encnt_List_GetEvt(2, events, true), "EV");
  // The row names an event for the start only. The end must come out empty and not as the event
  // with id 0.
  EXPECT_EQ(data.Encnt_List_GetEvt(2, events, false), "");
  for (int unlisted : {100000, 99999, -1})  // the sea, a generated floor, a scripted battle
    EXPECT_EQ(data.Encnt_List_GetEvt(unlisted, events, true), "") << unlisted;
  events.ms_EV_EF_ON(9);
  // Flag 9 is the one that switches this start event off.
  EXPECT_EQ(data.Encnt_List_GetEvt(2, events, true), "");
}

TEST_F(MapDataTest, SkillsAndPassivesNameBattleEvents) {
  fillTable(data.m_btl_evt, {{{"id", 0}, {"eventer", "ZERO"}}, {{"id", 3}, {"eventer", "EV"}}});
  fillTable(data.m_skl, {{{"eff0_val0", 3}, {"eff1_val0", -1}}});
  fillTable(data.m_psv, {{{"eff0_val0", -1}, {"eff1_val0", 0}}});
  EXPECT_EQ(data.Skl_GetEvt(0, 0), "EV");
  EXPECT_EQ(data.Skl_GetEvt(0, 1), "");
  EXPECT_EQ(data.Psv_GetEvt(0, 0), "");
  // 0 is a real event id; only -1 means none.
  EXPECT_EQ(data.Psv_GetEvt(0, 1), "ZERO");
}

TEST_F(MapDataTest, TheWayThroughTheGeneratedDungeon) {
  fillTable(data.m_rogue_area, std::vector<TableRow>(5));
  fillTable(data.m_rogue_level, {{{"start", 3}}, {{"start", 6}}, {{"start", 11}}});
  // Level 46 gives the last area without a draw.
  EXPECT_EQ(data.Rogue_GetAreaID(2, 46), 4);
  for (int drawn : {0, 1, 2}) {
    // The product makes it a double: an int variable inside the braces would be a narrowing
    // conversion, which doesn't compile. The draw picks among areas 0, 2 and 3, because 1 is the
    // area just left and 4 is kept out at this level.
    draws({1.0 * drawn});
    EXPECT_EQ(data.Rogue_GetAreaID(1, 10), (std::vector{0, 2, 3})[drawn]);
  }
  // The replayed results are used up, so these are real random draws.
  for (int i = 0; i < 50; ++i) EXPECT_NE(data.Rogue_GetAreaID(-1, 1), 4);
  struct Case {
    int level, band;
  };
  // A band reaches from its start to just before the next one. Level 1 lies below the first start
  // and still belongs to band 0.
  for (Case c : {Case{1, 0}, {5, 0}, {6, 1}, {10, 1}, {50, 2}})
    EXPECT_EQ(data.Rogue_GetLevelRange(c.level), c.band) << c.level;

  fillTable(data.m_rogue_obj, {{{"rate", 30}, {"min", 1}, {"max", 4}}});
  // The rate of 30 is multiplied by the last argument: 59 is below 60 and leads to a second draw
  // for the number, 60 is not and gives none. With true the 99 is drawn but doesn't count, and the
  // 2 is the number.
  draws({59, 3, 60, 99, 2});
  EXPECT_EQ(data.Rogue_GetObjCreateLength(0, false, 2), 3);
  EXPECT_EQ(data.Rogue_GetObjCreateLength(0, false, 2), 0);
  EXPECT_EQ(data.Rogue_GetObjCreateLength(0, true, 1), 2);

  fillTable(data.m_rogue_trsr, {{{"rate", 10}}, {{"rate", 20}}});
  // Two draws for each result. The first picks the row, with 0 to 9 for row 0 and 10 to 29 for row
  // 1, and the row gives the tens. The second gives the units: 29 gives 0, 30 gives 1, 93 gives 4
  // and 94 gives 5.
  draws({10, 29, 9, 30, 29, 93, 0, 94});
  for (int expected : {10, 1, 14, 5}) EXPECT_EQ(data.Rogue_GetItemType(), expected);
}

TEST_F(MapDataTest, WhatTheDungeonHolds) {
  std::vector<int> ids, rates;
  int total = 0;
  auto weights = [&](int type, int level, bool rare = false) {
    data.Rogue_AllocItemID(ids, rates, total, level, type, rare, {});
    return rates;
  };
  // A normal list leaves out rows without an item, those meant for rare finds and items already
  // owned. An item outside its levels stays in the list with weight 0, and a rate of 2 becomes
  // 2000.
  fillTable(data.m_rogue_item[0], {{{"id", 1}, {"rate", 2}, {"min", 5}, {"max", 10}},
                                   {{"id", -1}},
                                   {{"id", 2}, {"normal", 0}, {"rare", 1}},
                                   {{"id", 3}}});
  save.m_item_sh(0, 3, 0) = 1;  // owned
  EXPECT_EQ(weights(0, 4), (std::vector{0}));
  EXPECT_EQ(weights(0, 5), (std::vector{2000}));
  EXPECT_EQ(weights(0, 11), (std::vector{0}));
  EXPECT_EQ(weights(0, 5, true), (std::vector{1000}));

  fillTable(data.m_rogue_item[4], {{{"id", 30}, {"rate", 5}, {"trend", 0}},
                                   {{"id", 31}, {"rate", 5}, {"trend", 1}},
                                   {{"id", 32}, {"rate", 5}, {"trend", 2}}});
  // Trend 0 divides the weight by the level, trend 1 leaves it alone, and trend 2 grows with the
  // level, here by 100 each. At level 10 that makes 5000 / 10 = 500, 5000 and 1000.
  EXPECT_EQ(weights(4, 1), (std::vector{5000, 5000, 100}));
  EXPECT_EQ(weights(4, 0), (std::vector{5000, 5000, 0})) << "level 0 must not divide";
  EXPECT_EQ(weights(4, 10), (std::vector{500, 5000, 1000}));
  // 500 is just past the first weight and hits 31. That item is then taken out, so the same draw
  // hits 32, and 0 finds 30. After that the total is 0 and the answer is -1.
  draws({500, 500, 0, 0});
  std::vector<int> drawn;
  for (int i = 0; i < 4; ++i) drawn.push_back(data.Rogue_GetItemID(ids, rates, total, 4, 10, 0));
  EXPECT_EQ(drawn, (std::vector{31, 32, 30, -1})) << "nobody learns a passive twice";
  EXPECT_EQ(total, 0);

  fillTable(data.m_rogue_item[0], {{{"id", 1}}, {{"id", 2}}});
  weights(0, 1);
  // Set after the list was made; otherwise the item would not be in it at all.
  save.m_item_sh(0, 1, 0) = 1;  // found on the floor before
  auto weapon = [&](int tries) { return data.Rogue_GetItemID(ids, rates, total, 0, 1, tries); };
  // The two items weigh 1000 each. The first draw and one repeat find item 1, which is owned, and
  // the second repeat finds item 2. With a single repeat the owned item is accepted in the end.
  draws({0, 0, 1000});
  EXPECT_EQ(weapon(2), 2) << "what the party has is drawn anew";
  draws({0, 0});
  EXPECT_EQ(weapon(1), 1) << "but not for ever";
}

TEST_F(MapDataTest, ShopsListWhatTheySell) {
  fillTable(data.m_shop, {{{"item", 5}, {"shop0", 1}},
                          {{"item", -1}, {"shop0", 1}},
                          {{"item", 350}, {"shop0", 1}},
                          {{"item", 6}, {"shop1", 1}}});
  std::vector<int> list{99};
  // Results are added behind what the list already holds. The second argument selects the kind: 0
  // finds item 5, 3 finds 350, and 8 finds both. The row with -1 is skipped, and item 6 belongs to
  // another shop.
  data.Shop_GetItemIDs(0, 0, list);
  data.Shop_GetItemIDs(0, 3, list);
  data.Shop_GetItemIDs(0, 8, list);
  EXPECT_EQ(list, (std::vector{99, 5, 350, 5, 350}));

  fillTable(data.m_matl, {{{"category", 2}, {"album", 1}, {"sell", 0}},
                          {{"category", 2}, {"album", 1}, {"sell", 7}},
                          {{"category", 2}, {"sell", 0}}});
  // Only row 0 has the category, the album mark and no selling price; it is returned as 700.
  EXPECT_EQ(data.Shop_GetItemIDs_SP_Only(), (std::vector{700}));
}

TEST_F(MapDataTest, ABoxOffersFifteenPrizesAtMost) {
  fillTable(data.m_gacha, std::vector<TableRow>(20, {{"table", 1}}));
  data.Init_CopyListTable(1);
  EXPECT_EQ(data.m_copy_gacha_len, 15);
  data.Init_CopyListTable(2);
  EXPECT_EQ(data.m_copy_gacha_len, 0);
  // 15 is one past the last slot, and the answer is 0 instead of a read outside.
  EXPECT_EQ(data.gacha_max(15), 0);
}

TEST_F(MapDataTest, MusicFollowsFlagsAndVehicles) {
  allowMissing({"se"});
  fillTable(data.m_map, {{{"bgm", 7},
                          {"bgm_ev0_flg", -7},
                          {"bgm_ev0_bgm", 3},
                          {"bgm_ev1_flg", 8},
                          {"bgm_ev1_bgm", 4}},
                         {}});
  events.ms_EV_EF_ON(8);
  // A negative flag number asks for the flag to be off. Flag 7 is off and flag 8 is on, so both
  // entries apply and the earlier one decides.
  EXPECT_EQ(data.Map_GetBGM(0, false), 3) << "the first one wins";
  events.ms_EV_EF_ON(7);
  EXPECT_EQ(data.Map_GetBGM(0, false), 4);
  events.ms_EV_EF_OFF(8);
  EXPECT_EQ(data.Map_GetBGM(0, false), 7);

  Assets::addContentFolder(Assets::root() / "groups/Audio_BGM");
  struct Case {
    int map, rider;
    const char* bgm;
  };
  using eRider = MapScene::eRider;
  // Flag 7 is still on and 8 off, so the map's own piece is 7. Sora replaces it, Riku doesn't, and
  // map 1 has no music at all. Each case starts from the music of the one before, so changing and
  // stopping are covered as well.
  for (Case c : {Case{0, eRider::Sora, "bgm15"},
                 {0, eRider::Riku, "bgm07"},
                 {1, eRider::Umi, ""},
                 {0, eRider::None, "bgm07"}}) {
    data.Map_PlayBGM(c.map, c.rider);
    stepUntil([&] { return audio.BGM_GetPlaingName() == c.bgm; }, 5);
  }
}

TEST_F(MapDataTest, MapsAreFoundByNameAndIdentifier) {
  fillTable(data.m_map, {{{"id", 5}, {"res", "A"}, {"name", "Shore"}}, {{"id", 9}, {"res", "B"}}});
  fillTable(data.m_rogue_area, {{{"map", 9}}});
  // The identifier and the row are different numbers: map B has id 9 but lies in row 1. Names are
  // compared with upper and lower case.
  EXPECT_EQ(data.Map_GetIDFromRes("B"), 9);
  EXPECT_EQ(data.Map_GetIndexFromRes("B"), 1);
  EXPECT_EQ(data.Map_GetIDFromRes("b"), -1);
  EXPECT_EQ(data.Map_GetResNameFromID(6), "");
  // No row has this name; it leads to the map of the dungeon's area, which is 9.
  EXPECT_EQ(data.Map_GetIDFromRes("R_ローグライク"), 9);
  EXPECT_EQ(data.Map_GetIndexFromRes("R_ローグライク"), 1);
  EXPECT_FALSE(data.Map_IsTagSkip(-1, 1));
  EXPECT_TRUE(data.Map_IsTagSkip(0, 1));

  EXPECT_EQ(data.Map_GetName(0), "Shore");
  save.m_rouge_i[SaveDataManager::ROUGE_ENABLE] = 1;
  save.m_rouge_i[SaveDataManager::ROUGE_STAGE_LEVEL] = 3;
  // Inside the dungeon the floor is added to the name.
  EXPECT_EQ(data.Map_GetName(0), "Shore 3階");
}

TEST_F(MapDataTest, EffectsOfAMapDependOnFlags) {
  fillTable(data.m_map_eff_list, {{{"map", 3}, {"eff", 1}},
                                  {{"map", 3}, {"eff", 2}, {"flg", 5}},
                                  {{"map", 4}, {"eff", 1}},
                                  {{"map", 3}, {"eff", -1}},
                                  {{"map", 3}, {"eff", 3}}});
  // The length counts every row of the map, also those that show nothing now. A -1 in between is
  // therefore not the end: row 1 waits for flag 5 and row 3 has no effect, but row 4 still
  // follows.
  EXPECT_EQ(data.MapEffList_GetLength(3), 4);
  std::vector<int> rows;
  for (int cnt = 0; cnt < 5; ++cnt) rows.push_back(data.MapEffList_GetArrP(3, cnt));
  EXPECT_EQ(rows, (std::vector{0, -1, -1, 4, -1}));
}

TEST_F(MapDataTest, WarpsAreLockedByFlags) {
  fillTable(data.m_warp, {{{"flg", -25}}, {{"flg", 26}}, {}});
  EXPECT_EQ(data.Warp_GetUsableCnt(), 2);
  data.Warp_SetAllFlg(true);
  EXPECT_EQ(data.Warp_GetUsableCnt(), 0);
  // The first row is open while flag 25 is off, so clearing that flag gives back one warp.
  events.ms_EV_EF_OFF(25);
  EXPECT_EQ(data.Warp_GetUsableCnt(), 1);

  cache.m_map_type = eMap_Type::Dungeon;
  EXPECT_FALSE(data.Esc_IsCanUse());
  // A dungeon must allow escaping, and the cancel flag overrules that. The generated dungeon
  // doesn't heed the flag, which is still on in the last check.
  cache.m_escapeUse = true;
  EXPECT_TRUE(data.Esc_IsCanUse());
  events.ms_EV_EF_ON(ConstantName::FLG_ESC_CANCEL);
  EXPECT_FALSE(data.Esc_IsCanUse());
  cache.m_map_type = eMap_Type::RogueLike;
  EXPECT_TRUE(data.Esc_IsCanUse());
}

TEST_F(MapDataTest, TipsAndStoryFollowTheFlags) {
  EXPECT_EQ(data.TIPS_GetText(), "") << "there are none";
  fillTable(data.m_tips, {{{"flg", 5}, {"text", "a"}},
                          {{"priority", 1}, {"text", "b"}},
                          {{"priority", 3}, {"text", "c"}}});
  // The priorities are weights. Flag 5 is off, so "b" has 0 and "c" has 1 to 3.
  draws({0, 1, 3});
  for (const char* text : {"b", "c", "c"}) EXPECT_EQ(data.TIPS_GetText(), text);
  fillTable(data.m_tips, {{{"flg", 5}, {"text", "a"}}, {{"flg", 5}, {"text", "b"}}});
  EXPECT_EQ(data.TIPS_GetText(), "a") << "the first one when none applies";

  events.ms_EV_EF_ON(6);
  fillTable(data.m_story, {{}, {{"flg", 5}}, {{"flg", 6}}});
  std::vector<int> list;
  data.Story_StoreIndex(list);
  // Later rows come first, and the one waiting for flag 5 is left out.
  EXPECT_EQ(list, (std::vector{2, 0}));
}

namespace {
// A leader of no size at a place.
Rect at(float x, float y) {
  return {x - 0.01f, y - 0.01f, 0.02f, 0.02f};
}

class WindTest : public MapDataTest {
 protected:
  WindTest() {
    managers.add<EffectManager>();
    LoadDataSO& settings = *Util_Game::GetSettings<LoadDataSO>();
    // Two flat curves of strength 1 and 0.5. With a correction of 1, a push is just the direction
    // times the strength of the curve its cycle names.
    settings.m_wind_curves = {Curve::linear(0, 1, 1, 1), Curve::linear(0, 0.5f, 1, 0.5f)};
    settings.m_wind_corr = 1;
    data.m_so = &settings;
  }
  void expectPush(Vec2 push, Rect leader, const char* what) {
    Vec2 got = data.Winds().Wind_Proc(leader);
    EXPECT_NEAR(got.x, push.x, 1e-4f) << what;
    EXPECT_NEAR(got.y, push.y, 1e-4f) << what;
  }
};
}  // namespace

TEST_F(WindTest, PushesFadeTowardsTheEdgeTheyBlowTo) {
  using Dir = eWind_Dir;
  fillTable(data.m_wind, {{{"dir", Dir::Right}, {"cycle0_id", 0}},
                          {{"dir", Dir::Left_Up}, {"cycle0_id", 0}},
                          {{"dir", Dir::Left}, {"cycle0_id", 0}}});
  // The arguments are the wind's number, its table row, whether it blows everywhere, and its area
  // in cells of 0.24. The area reaches downwards, so y inside it is negative.
  data.Winds().Wind_Create(1, 0, false, 0, 0, 20, 20);  // x 0 to 4.8
  EXPECT_FALSE(data.Winds().Wind_IsProc());
  data.Winds().Wind_SetEnable(true, 1);
  EXPECT_TRUE(data.Winds().Wind_IsProc());
  expectPush({1, 0}, at(2.4f, -2.4f), "in the middle");
  // The edge is 4.8 - 4.44 = 0.36 away. The push fades over the last three cells, 0.72, so half of
  // it is left.
  expectPush({0.5f, 0}, at(4.44f, -2.4f), "one and a half cells from the edge");
  expectPush({0, 0}, at(9, -2.4f), "outside");

  // Pushes of all enabled winds are added up, and this one blows left everywhere against the
  // first.
  data.Winds().Wind_Create(2, 2, true, 0, 0, 0, 0);
  data.Winds().Wind_SetEnable(true, 2);
  expectPush({0, 0}, at(2.4f, -2.4f), "two that cancel out");
  data.Winds().Wind_SetEnable(false, 1);
  data.Winds().Wind_SetEnable(false, 2);
  data.Winds().Wind_Create(3, 1, false, 0, 0, 20, 20);
  data.Winds().Wind_SetEnable(true, 3);
  // Each axis fades by itself: the left edge is 0.36 away and halves x, while the upper edge is
  // far enough off to leave y whole.
  expectPush({-0.7071068f / 2, 0.7071068f}, at(0.36f, -2.4f), "slantwise, near one edge");
  data.Winds().Wind_Release();
  EXPECT_FALSE(data.Winds().Wind_IsProc());
  expectPush({0, 0}, at(50, 50), "the map is left");
}

TEST_F(WindTest, BlowsInEightDirections) {
  const float slant = 0.7071068f;
  // Starts at down and goes round by way of left, up and right; the ninth direction doesn't push.
  // The slanted parts are 0.7071 so that every push has length 1.
  const Vec2 pushes[] = {{0, -1},         {-slant, -slant}, {-1, 0},
                         {-slant, slant}, {0, 1},           {slant, slant},
                         {1, 0},          {slant, -slant},  {}};
  for (int dir = 0; dir < 9; ++dir) {
    fillTable(data.m_wind, {{{"dir", dir}, {"cycle0_id", 0}}});
    data.Winds().Wind_Create(1, 0, true, 0, 0, 0, 0);
    data.Winds().Wind_SetEnable(true, 1);
    // A wind that blows everywhere has no edge to fade at, so the full push is felt even this far
    // out.
    expectPush(pushes[dir], at(50, 50), std::to_string(dir).c_str());
    data.Winds().Wind_Release();
  }
}

TEST_F(WindTest, PhasesFollowEachOtherWhileTheLeaderIsThere) {
  fillTable(data.m_wind, {{{"dir", eWind_Dir::Up},
                           {"cycle0_id", 0},
                           {"cycle0_time", 5},
                           {"cycle1_id", 1},
                           {"cycle1_time", 0}}});
  data.Winds().Wind_Create(1, 0, true, 0, 0, 0, 0);
  data.Winds().Wind_SetEnable(true, 1);
  std::vector<float> strengths;
  // The first phase lasts three of these frames. The second has a time of 0 but still gets one
  // frame at half strength before the first begins again.
  for (int frame = 0; frame < 6; ++frame) {
    step();
    strengths.push_back(data.Winds().Wind_Proc({}).y);
  }
  EXPECT_EQ(strengths, (std::vector<float>{1, 1, 1, 0.5f, 1, 1}));
}

TEST_F(WindTest, EffectsArriveLater) {
  fillTable(data.m_eff, {{}, {{"prefab", "Effects/none"}}});
  fillTable(data.m_wind, {{{"eff", 1}}, {}});
  data.Winds().Wind_Create(1, 0, true, 0, 0, 0, 0);
  // Despite its name, Wind_Loading is true once there is nothing left to wait for.
  EXPECT_FALSE(data.Winds().Wind_Loading(1));
  stepUntil([&] { return data.Winds().Wind_Loading(1); });
  EXPECT_TRUE(exists("Effects_none"));
  const EffectViewCtrl& effect = *EffectManager::Instance()->GetViewList(0);
  // The effect is held back until its wind is first switched; after that only the pause follows
  // the wind.
  EXPECT_TRUE(effect.m_is_waiting);
  for (bool on : {true, false, true}) {
    data.Winds().Wind_SetEnable(on, 1);
    EXPECT_FALSE(effect.m_is_waiting);
    EXPECT_EQ(effect.m_is_pause, !on) << "it pauses with its wind";
  }

  data.Winds().Wind_Create(2, 0, true, 0, 0, 0, 0);
  step(5);
  EXPECT_TRUE(data.Winds().Wind_Loading(7)) << "a script that waits for no wind goes on";
  data.Winds().Wind_Release();
  // The same number again, but with a row that has no effect, so it is ready at once. Anything
  // kept from the released wind would show here.
  data.Winds().Wind_Create(1, 1, true, 0, 0, 0, 0);
  EXPECT_TRUE(data.Winds().Wind_Loading(1)) << "nothing is left from the map before";
  // The prefab can't be loaded. That is reported as an error, but it doesn't keep the wind from
  // becoming ready.
  expectError("can't load Effects_none");
}
