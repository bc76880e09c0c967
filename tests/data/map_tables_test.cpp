/*
 * Checks how small map, encounter, shop and story tables are loaded from their stored order. A
 * test writes the values of one table into bytes, calls load with the table's number, and then
 * reads rows and getters of data. Where the written values simply rise, a field read out of order
 * shows up as a wrong number. Other values show conversions, such as hundredths to fractions or
 * marks to line breaks.
 */
#include "data/stored_order_test.h"

// The tables of maps, encounters, shops and story.
namespace {
using MapTablesTest = StoredOrderTest;
using Values = std::vector<int>;
}  // namespace

TEST_F(MapTablesTest, EncounterAreas) {
  // The leading 1 is the number of rows. The row holds 10 to 21, and 0xFFFF follows where another
  // row could begin.
  up(1, 1), up(10, 12).h({0xFFFF});
  load(524);
  const EncounterAreaRow& row = data.m_encnt_list[0];
  EXPECT_EQ((Values{row.map, data.Encnt_List_GetTblID(0), row.x, row.y, row.w, row.h,
                    data.Encnt_List_GetBtlBg(0), data.Encnt_List_GetDisableFlg(0), row.evt[0].id,
                    row.evt[0].disable_flg, row.evt[1].id, row.evt[1].disable_flg}),
            (Values{10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21}));
}

TEST_F(MapTablesTest, Formations) {
  up(1, 1), up(10, 37).h({0xFFFF});
  load(513);
  const EncounterRow& row = data.m_encnt_tbl[0];
  EXPECT_EQ((Values{row.ctrl, row.id, row.rate, row.flg, row.skip_flg}),
            (Values{10, 11, 12, 13, 14}));
  // Five groups of five numbers, 15 to 39, follow the first five values. If the last one reads 35
  // to 39, the four before it had the right length.
  const EncounterRow::Group& last = row.eny[4];
  EXPECT_EQ((Values{last.id, last.min, last.max, last.rate, last.plat}),
            (Values{35, 36, 37, 38, 39}));
  EXPECT_EQ((Values{data.Encnt_Tbl_GetBtlBG(0), row.bgm, data.Encnt_Tbl_GetRateType(0),
                    row.esc_kind, row.exp_rate, row.gold_rate, data.Encnt_Tbl_GetResultBGM(0)}),
            (Values{40, 41, 42, 43, 44, 45, 46}));
  // The stored 44 counts tenths, and the row keeps it raw.
  EXPECT_EQ(data.Encnt_Tbl_GetExpRate(0), 4.4f);
}

TEST_F(MapTablesTest, TheGeneratedDungeonInItsSections) {
  constexpr int END = 0xD8F1;
  // A section starts with its number of rows and ends with END, so a row read too long or too
  // short also spoils the sections after it.
  bytes.h({2, 1, 11, 12, 6, 13, 14, END});        // levels
  bytes.h({1, 0, 21, 22, 23, 24, END});           // areas
  bytes.h({1, 0, 30, 5, 2, END, 1, 0, 40, END});  // objects, chests
  // The seven item tables have different row lengths: types 0 to 3 carry two flags, and types 0
  // and 1 one more number at the end. Nothing in the data announces this, so the loader must
  // choose the layout by type.
  for (int type = 0; type < 7; ++type) {
    bytes.h({1, 0, 100 + type, 7});
    if (type < 4) bytes.b({1, 0});
    bytes.h({50 + type});
    if (type < 2) bytes.h({60 + type});
    bytes.h({END});
  }
  // The three numbers after END belong to no row; the last of them is the encounter limit.
  bytes.h({1, 1, 3, 5, 40, 41, END, 71, 72, 73});
  load(525);
  // Level 7 has no row of its own and takes 13 from the row that begins at 6.
  EXPECT_EQ(data.Rogue_GetEnyLevel(7), 13);
  EXPECT_EQ(data.Rogue_GetBossLevel(1), 12);
  EXPECT_EQ((Values{data.Rogue_GetBossTbl(0), data.Rogue_GetEnyTbl(0), data.Rogue_GetMapID(0)}),
            (Values{21, 22, 24}));
  EXPECT_EQ(data.m_rogue_obj[0].max, 5);
  EXPECT_EQ(data.m_rogue_trsr[0].rate, 40);
  EXPECT_EQ(data.m_rogue_item[1][0].max, 61);
  EXPECT_TRUE(data.m_rogue_item[3][0].normal);
  EXPECT_EQ(data.m_rogue_item[3][0].trend, 53);
  EXPECT_EQ(data.m_rogue_item[6][0].id, 106);
  EXPECT_EQ((Values{data.Rogue_GetMinRoom(0), data.Rogue_GetMaxRoom(0), data.Rogue_GetWidth(0),
                    data.Rogue_GetHeight(0), data.Rogue_GetEncntLimit()}),
            (Values{3, 5, 40, 41, 73}));
}

TEST_F(MapTablesTest, ShopsPrizesAndTheMonsterBook) {
  // Just the value 1 sets a shop flag: the 1 at position 3 reads as true, the 2 at position 15 as
  // false.
  bytes.h({1, 0, 350}).b({0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 2}).h({0xFFFF});
  load(508);
  EXPECT_TRUE(data.m_shop[0].shops[3]);
  EXPECT_FALSE(data.m_shop[0].shops[15]);

  bytes.h({1, 4, 0, 705, 2, 3, 9, 0xFFFF});
  load(549);
  // The list for number 4 is built after loading and before the getters are read. Three expected
  // values are derived: 705 splits into kind 7 and row 5, and 6 is 2 x 3.
  data.Init_CopyListTable(4);
  EXPECT_EQ((Values{data.gacha_table_id(0), data.gacha_item_id(0), data.gacha_get_cnt(0),
                    data.gacha_max(0), data.gacha_rank(0), data.gacha_itemtype(0),
                    data.gacha_getid(0), data.gacha_allmax(0)}),
            (Values{0, 705, 2, 3, 9, 7, 5, 6}));
  bytes.h({1, 4}).b({1}).h({8, 0xFFFF});
  load(550);
  EXPECT_TRUE(data.GachaTbl_CanReAppearance(0));

  bytes.h({1, 5, 6}).t({"name"}).h({701, 702}).t({"place", "a%rb", "picture"}).w({-70000});
  bytes.h({0xFFFF});
  load(530);
  EXPECT_EQ(data.Mnstr_GetAlbum(0), 6);
  EXPECT_EQ(data.Mnstr_GetDropID_Item(0, 1), 702);
  EXPECT_EQ(data.Mnstr_GetFlavor(0), "a\nb");
  EXPECT_EQ(data.Mnstr_GetEff(0), "picture");
  EXPECT_EQ(data.Mnstr_GetEffY(0), -70000);
}

TEST_F(MapTablesTest, Maps) {
  bytes.h({1, 7}).t({"name", "res"});
  up(10, 13).h({0xFFFF});
  load(516);
  const MapRow& row = data.m_map[0];
  EXPECT_EQ((Values{data.Map_GetType(0), row.same_id, row.bgm, row.bgm_ev[0].flg, row.bgm_ev[0].bgm,
                    row.bgm_ev[1].flg, row.bgm_ev[1].bgm}),
            (Values{10, 11, 12, 13, 14, 15, 16}));
  EXPECT_EQ(data.Map_GetRiderPos_Sky(0), (GridCell{17, 18}));
  EXPECT_EQ(data.Map_GetRiderPos_Sea(0), (GridCell{20, 21}));
  EXPECT_EQ(data.Map_GetRiderDir_Sea(0), 22);
  // The lookup goes by the map's number 7, not by its row, which is 0.
  EXPECT_EQ(data.Map_GetResNameFromID(7), "res");

  bytes.h({1, 7, 3}).t({"place"}).h({0xFFFF});
  load(515);
  EXPECT_EQ(data.MapText_GetName(0), "place");
  up(1, 1), up(10, 5).t({"label"}), up(20, 4).h({0});
  load(522);
  EXPECT_EQ(data.m_map_icon[0].y, 14);
  EXPECT_EQ(data.m_map_icon[0].text[3], 23);
  bytes.h({1, 0}).t({"tiles"}), up(10, 4).h({0xFFFF});
  load(532);
  EXPECT_EQ((Values{data.AM_Tile_GetTileLength(0), data.AM_Tile_GetFixObjectLength(0),
                    data.AM_Tile_GetAnimObjectLength(0), data.AM_Tile_GetAnimSpd(0)}),
            (Values{10, 11, 12, 13}));
}

TEST_F(MapTablesTest, WhatDressesAMap) {
  // Positions are stored in hundredths and the scale in ten-thousandths: 150 gives 1.5, and 15000
  // gives 1.5 for both axes.
  bytes.h({1, 0}).t({"effect"}).h({10, 5}).b({1, 0}).h({1, 150, -250}).w({15000, 5000});
  bytes.b({1}).h({2, 40}).b({1}).h({0xFFFF});
  load(520);
  EXPECT_EQ(data.MapEff_GetAct(0), 10);
  EXPECT_EQ(data.MapEff_GetTraking(0), -1);
  EXPECT_TRUE(data.MapEff_IsTraking(0));
  EXPECT_EQ(data.MapEff_GePos(0), (Vec2{1.5f, -2.5f}));
  EXPECT_EQ(data.MapEff_GetScale(0), (Vec2{1.5f, 1.5f}));
  EXPECT_EQ(data.MapEff_GetOrder(0), 40);
  EXPECT_TRUE(data.MapEff_IsMinimap(0));

  bytes.h({1, 7, 1, 2}).b({1}).h({2, 3, 4, 2, 9, 150}).b({1}).h({0xFFFF});
  load(539);
  EXPECT_EQ(data.MapEffList_GetPriority(0), 9);
  EXPECT_EQ(data.MapEffList_GetFadTime(0), 1.5f);
  // The stored 2, 3, 4, 2 fit cells of 0.24: 2 x 0.24 = 0.48, then 0.48 + 4 x 0.24 = 1.44; and -3
  // x 0.24 - 0.12 = -0.84, then -0.84 - 2 x 0.24 = -1.32.
  Rect area = data.MapEffList_GetRect(0);
  EXPECT_NEAR(area.x, 0.48f, 1e-5f);
  EXPECT_NEAR(area.max().x, 1.44f, 1e-5f);
  EXPECT_NEAR(area.max().y, -0.84f, 1e-5f);
  EXPECT_NEAR(area.y, -1.32f, 1e-5f);

  bytes.h({1, 0, 7, 1, 2, 0}).b({1}).h({1, 2, 3, 4, 1, 30, 0xFFFF});
  load(527);
  EXPECT_EQ(data.ImgEff_GetImgName(0), "wave");
  EXPECT_EQ(data.ImgEff_GetShaderType(0), 1);
  EXPECT_NEAR(data.ImgEff_GetRect(0).h, 0.96f, 1e-5f);
  EXPECT_EQ(data.ImgEff_GetSortingOrder(0), 30);

  bytes.h({1, 3, 7, 1, 2, 1, 4, 5, 6}).w({250, 70000}).h({0xFFFF});
  load(528);
  EXPECT_EQ(data.Light_GetRange(3), 2.5f);
  EXPECT_EQ(data.Light_GetRange(4), 0);
  EXPECT_TRUE(data.Light_CheckEnable(7));

  bytes.h({1, 0, 4, 6, 1, 150, 2, 250, -1, 0, 0xFFFF});
  load(538);
  EXPECT_EQ(data.m_wind[0].cycle[1].id, 2);
  EXPECT_EQ(data.m_wind[0].cycle[1].time, 250);
}

TEST_F(MapTablesTest, WarpsChestsAndPeople) {
  bytes.h({1, 0, 5}).t({"text"}).h({-25}), up(10, 9).h({0xFFFF});
  load(521);
  // The flag is stored as -25, and the getter drops the sign.
  EXPECT_EQ(data.Warp_GetFlg(0), 25);
  EXPECT_EQ((Values{data.Warp_GetAlbum(0), data.Warp_GetMap(0), data.Warp_GetLocale(0),
                    data.Warp_GetIcon(0), data.Warp_GetDir_Sea(0), data.Warp_GetDir_Sky(0)}),
            (Values{5, 10, 11, 12, 15, 18}));
  EXPECT_EQ(data.Warp_GetPos_Sky(0), (GridCell{16, 17}));
  bytes.h({1, 30}).t({"warning"}).h({0xFFFF});
  load(533);
  EXPECT_EQ(data.m_esc[0].flg, 30);

  // The table has two rows, but one is written. Its number 1 is also its place, so the getters ask
  // for row 1. The item number 100000 needs more than 16 bits.
  bytes.h({2, 1}), up(10, 7).b({0, 1}).h({1}).w({100000, 2}).h({9, 0xFFFF});
  load(517);
  EXPECT_EQ((Values{data.Trsr_GetID(1), data.Trsr_GetMapID(1), data.Trsr_GetX(1), data.Trsr_GetY(1),
                    data.Trsr_GetSizeW(1), data.Trsr_GetSizeH(1), data.Trsr_GetAnim(1, true),
                    data.Trsr_GetAnim(1, false), data.Trsr_GetItemType(1), data.Trsr_GetItemID(1),
                    data.Trsr_GetItemCnt(1), data.Trsr_GetIcon(1)}),
            (Values{1, 10, 11, 12, 13, 14, 15, 16, 1, 100000, 2, 9}));
  EXPECT_FALSE(data.Trsr_IsInvisible(1, true));
  EXPECT_TRUE(data.Trsr_IsInvisible(1, false));

  bytes.h({1, 3}).t({"key"}).h({1, 150, 200, 50, 0, 0, 0});
  load(523);
  EXPECT_EQ(data.NPC_GetType(0), 1);
  EXPECT_EQ(data.NPC_GetScale(0), (Vec2{1.5f, 2}));
  EXPECT_EQ(data.NPC_GetPlaySpd(0), 0.5f);
}

TEST_F(MapTablesTest, BountiesStoryAndTips) {
  bytes.h({2, 1}).t({"name"}).w({70000}).t({"size", "map", "%x9f3b2ehot%z%rair"});
  up(10, 5).t({"effect"}), up(20, 3).t({"hint"}), up(30, 3).b({1}).h({0xFFFF});
  load(512);
  EXPECT_EQ((Values{data.Qst_GetGold(1), data.Qst_GetReleaseFlg(1), data.Qst_GetClearFlg(1),
                    data.Qst_GetRewardFlg(1), data.Qst_GetItem(1), data.Qst_GetDisableFlg(1),
                    data.Qst_GetWarnig(1)}),
            (Values{70000, 10, 11, 12, 30, 31, 32}));
  EXPECT_EQ(data.Qst_GetPos(1), (Vec2{20, 21}));
  EXPECT_EQ(data.Qst_GetScale(1).x, 0.22f);
  EXPECT_EQ(data.Qst_GetHint(1), "hint");
  // In stored texts %x with six digits opens a colour, %z closes it and %r breaks the line.
  EXPECT_EQ(data.Qst_GetText(1), "<color=#9f3b2e>hot</color>\nair");
  // Nothing was written for row 0, so its name is empty.
  EXPECT_EQ(data.Qst_GetName(0, false), "");

  bytes.h({1, 4, 0}).t({"title", "a%rb"}).h({21, 0xFFFF});
  load(529);
  // The number shown is the stored 4 plus one, padded to two digits.
  EXPECT_EQ(data.Story_GetName(0, true), "No.05 title");
  EXPECT_EQ(data.Story_GetText(0), "a\nb");
  EXPECT_EQ(data.Story_GetFlg(0), 21);
  bytes.h({1, 21, 3}).t({"tip"}).h({0});
  load(542);
  EXPECT_EQ(data.m_tips[0].priority, 3);
}
