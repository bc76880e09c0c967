/*
 * Pins down the small functions that sort enumeration values into groups or give them a number,
 * name or limit, for battle, maps, menus and input. They take plain ints, so values outside the
 * enumeration are tried too and need a defined answer. Battle groups go through expectMembers,
 * which also finds values that belong to a group by mistake. The sort dialog is checked on small
 * data tables, and the pad codes on an axis that is moved between steps.
 */
#include "battle_view/status/btl_tutorial.h"
#include "characters/chara_graphics.h"
#include "core/chara_layer_manager.h"
#include "core/language.h"
#include "core/scene_names.h"
#include "core/util_color.h"
#include "data/battle_rules.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "field/map_scene.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/item_ui_data_view.h"
#include "menus/sort_ui_controller.h"
#include "progress/user_scene_manager.h"
#include "support/game_test.h"
#include "support/table_rows.h"

using Util_Game::eBuf, Util_Game::eSkl_Eff;

// Rules that hold for the values `members` of an enumeration and for no others around it.
namespace {
// Asks the rule about the numbers from -2 to 140, so a wrong member is found as well as a lost
// one. A member outside these numbers would go unnoticed. Set status for rules about eBuf values.
void expectMembers(bool (*rule)(int), std::vector<int> members, const char* name,
                   bool status = false) {
  for (int e = -2; e <= 140; ++e) {
    // A status effect that was added may be anything.
    if (status && e > eBuf::Plus_Block && e < eBuf::Sts_Up) continue;
    bool member = std::find(members.begin(), members.end(), e) != members.end();
    EXPECT_EQ(rule(e), member) << name << " of " << e;
  }
}
// Adds the range to more and returns both, so a group may have gaps, as in upTo(0, 7, {16}). The
// order does not matter to expectMembers.
std::vector<int> upTo(int first, int last, std::vector<int> more = {}) {
  for (int e = first; e <= last; ++e) more.push_back(e);
  return more;
}
}  // namespace

TEST(BattleRules, WhoBelongsToWhat) {
  struct Case {
    const char* name;
    bool (*rule)(int);
    std::vector<int> members;
    bool status = false;
  };
  // Groups overlap: 19 is in both "all" and "human", 22 in both "all" and "varnek". Status 16
  // comes after the plus values 8 to 15 but counts as minus, so one limit cannot separate the two.
  // GetTurnInverse holds for the numbers tried except 7, negative ones included.
  for (const Case& c : {
           Case{"range of enemies", eSkl_Range_Ext::IsTgtEny, upTo(0, 6)},
           {"all", eSkl_Range_Ext::IsRangeAll, {1, 8, 19, 22}},
           {"group", eSkl_Range_Ext::IsRangeGroup, {3, 10, 15}},
           {"platoon", eSkl_Range_Ext::IsRangePlatoon, {5, 12, 16}},
           {"human", eSkl_Range_Ext::IsRangeHuman, {17, 18, 19}},
           {"varnek", eSkl_Range_Ext::IsRangeVarnek, {20, 21, 22}},
           {"every member", eTgt_Ext::IsAllEqual, {14, 16, 18, 28, 30, 32}},
           {"self", eTgt_Ext::IsSelfDead, {3, 4, 5}},
           {"plus", eBuf_Ext::IsPlus, upTo(8, 15), true},
           {"minus", eBuf_Ext::IsMinus, upTo(0, 7, {16}), true},
           {"before the turn", eBuf_Ext::PrevTurnProc, {0, 6, 7, 8, 14}, true},
           {"split damage", eBuf_Ext::IsSplit, {6, 7}, true},
           {"damage before the turn", eBuf_Ext::IsDmgInsertTurn, {6, 7}, true},
           {"healing before the turn", eBuf_Ext::IsHealInsertTurn, {8}, true},
           {"turns that run down", eBuf_Ext::GetTurnInverse, upTo(-2, 6, upTo(8, 140)), true},
           {"damage", eSklEff_Ext::IsDmg, upTo(50, 59, {62})},
           {"heal", eSklEff_Ext::IsHeal, upTo(30, 41)},
           {"HP heal", eSklEff_Ext::IsHPHeal, upTo(34, 37)},
           {"BP heal", eSklEff_Ext::IsBPHeal, upTo(38, 41)},
           {"nothing to calculate", eSklEff_Ext::IsCalcSkip, {-1, 0}},
           {"event", eSklEff_Ext::IsEvt, {80, 81}},
       })
    expectMembers(c.rule, c.members, c.name, c.status);
  EXPECT_EQ(eSkl_Range_Ext::GetRndCnt(Util_Game::eSkl_Range::Human_Rnd), 0);
}

TEST(BattleRules, ValuesOfStatusEffects) {
  struct Case {
    int buf, array, effect, resistance, icon, copies;
  };
  // The array index is 1 for minus effects, 0 for plus effects and -1 for none. The other numbers
  // need a table: resistances run 50, 51, 57 for 0, 1 and 7, but 16 has 61; effect 16 has icon 8,
  // and effect 8 has icon 9.
  for (Case c : {Case{0, 1, 140, 50, 0, 0},
                 {1, 1, 146, 51, 1, 0},
                 {7, 1, 145, 57, 7, 99},
                 {8, 0, 107, -1, 9, 0},
                 {14, 0, -1, -1, 16, 0},
                 {15, 0, -1, -1, 15, 0},
                 {16, 1, -1, 61, 8, 0},
                 {eBuf::None, -1, -1, -1, -1, 0},
                 {-1, -1, -1, -1, -1, 0}}) {
    EXPECT_EQ(eBuf_Ext::GetArrayIndex(c.buf), c.array) << c.buf;
    EXPECT_EQ(eBuf_Ext::GetEffID(c.buf), c.effect) << c.buf;
    EXPECT_EQ(eBuf_Ext::GetRstType(c.buf), c.resistance) << c.buf;
    EXPECT_EQ(eBuf_Ext::GetIconP(c.buf), c.icon) << c.buf;
    EXPECT_EQ(eBuf_Ext::IsDuplicateCnt(c.buf), c.copies) << c.buf;
  }
  using Group = Util_Game::eBuf_Ext;
  // Group is the enumeration in Util_Game, not the eBuf_Ext whose functions are called above.
  // Effect 0 is in Minus but not in Minus_StopSkip.
  EXPECT_FALSE(eBuf_Ext_Ext::IsEnable(Group::Minus_StopSkip, 0));
  EXPECT_TRUE(eBuf_Ext_Ext::IsEnable(Group::Minus, 0));
  EXPECT_TRUE(eBuf_Ext_Ext::IsEnable(Group::Split_Dmg, 7));
  EXPECT_FALSE(eBuf_Ext_Ext::IsEnable(Group::Plus_Buf, 10));
}

TEST(BattleRules, GroupsOfSkillEffects) {
  for (int e = -1; e <= 110; ++e) {
    if (e > eSkl_Eff::A_Buf_TwoWhichOne && e < eSkl_Eff::B_Heal) continue;  // free for new ones
    // 18 and 93 lie inside ranges tested further down but belong to no group, so they have to come
    // first. What no range catches gives -1 as well.
    int group = e == 18 || e == 63 || e == 93 ? -1
                : e >= 1 && e <= 20           ? 0
                : (e >= 30 && e <= 41) || (e >= 50 && e <= 62) || (e >= 70 && e <= 82) ||
                        (e >= 90 && e <= 99)
                    ? 1
                : e >= 100 && e <= 108 ? 2
                                       : -1;
    EXPECT_EQ(eSklEff_Ext::GetEffType(e), group) << e;
  }
  EXPECT_EQ(eSklEff_Ext::GetBufType(17, 0), 16);
  EXPECT_EQ(eSklEff_Ext::GetBufType(18, 0), eBuf::None);
  std::vector<int> positions;
  for (int e = 99; e <= 109; ++e) positions.push_back(eSklEff_Ext::GetFlgValP(e));
  // The positions are those of 99 to 109. Within the group, 104, 106 and 107 have position 0, and
  // 108 has none.
  EXPECT_EQ(positions, (std::vector{0, 1, 1, 1, 1, 0, 1, 0, 0, -1, 0}));
}

TEST(BattleRules, TargetLists) {
  std::vector<std::vector<int>> rows;
  // A row's place is the value of e, and the columns keep the order of the calls, with bools as 0
  // and 1.
  for (int e = 0; e <= 6; ++e)
    rows.push_back({eTgtList_Ext::GetArrLen(e), eTgtList_Ext::GetP_Eff_1(e),
                    eTgtList_Ext::GetP_Flg(e), eTgtList_Ext::IsFlgReset(e),
                    eTgtList_Ext::IsSkipFixTgt(e), eTgtList_Ext::IsSkipFlgTgt(e)});
  EXPECT_EQ(rows, (std::vector<std::vector<int>>{{2, 1, 0, 0, 0, 1},
                                                 {2, 1, 0, 0, 1, 0},
                                                 {2, 3, 0, 1, 1, 1},
                                                 {2, 3, 2, 1, 1, 0},
                                                 {1, 0, 0, 0, 1, 1},
                                                 {1, 0, 4, 0, 1, 0},
                                                 {1, 0, 0, 0, 1, 0}}));
}

TEST(BattleRules, NamesInTexts) {
  struct Case {
    std::string got, expected;
  };
  // The second argument of the item effects picks a variant, here heat for 26. GetEqpText adds the
  // amount to effect 22 but gives the name alone for 28. A value without a name gives an empty
  // text in some functions and なし in others.
  for (const Case& c : {
           Case{eBuf_Ext::GetName(16), "補助阻止"},
           {eBuf_Ext::GetName(eBuf::Sts_Up), ""},
           {eSkl_Type_Ext::GetName(4), "妨害"},
           {eSkl_Type_Ext::GetName(8), ""},
           {eElem_Ext::GetName(-1), "なし"},
           {eElem_Ext::GetName(4), "磁気"},
           {eSklEff_Ext::GetFlgStsName(3), "抵抗"},
           {eSklEff_Ext::GetFlgStsName(57), "爆弾耐性"},
           {eSklEff_Ext::GetFlgStsName(23), ""},
           {eItemEff_Ext::GetName(26, 1), "熱耐性"},
           {eItemEff_Ext::GetName(22, 0), "なし"},
           {eItemEff_Ext::GetName(27, 0), "コンボダメージ軽減"},
           {eItemEff_Ext::GetName(33, 0), "なし"},
           {eItemEff_Ext::GetEqpText(22, 0, -5), "異常解除 -5%"},
           {eItemEff_Ext::GetEqpText(28, 0, 5), "スタン耐性"},
           {eItemEff_Ext::GetEqpText(2, 0, 10), ""},
           {eItemEff_Ext::GetEqpText(29, 0, 10), ""},
       })
    EXPECT_EQ(c.got, c.expected);
  // The variant does not matter to effect 4, so 1 and 2 are equal; for effect 28 it makes a
  // different effect.
  EXPECT_TRUE(eItemEff_Ext::IsEqual(4, 1, 4, 2));
  EXPECT_FALSE(eItemEff_Ext::IsEqual(28, 1, 28, 2));
}

TEST(InterfaceRules, FiguresOnMaps) {
  using Dir = Chara_GraphicInterface::ePlayDir;
  using Xml = Chara_Xml::eXmlType;
  using Act = Chara_Xml::eFixActionType;
  struct Case {
    int dir, xml, action, number;
  };
  // With eight directions the results fit moving figures that begin at 8: the unknown direction 9
  // gives the first of them, and Up_Left gives 13. The same diagonal gives 6 where there are four
  // directions.
  for (Case c : {Case{Dir::Up_Left, Xml::Four_Dir, Act::Move, 6},
                 {Dir::Up_Left, Xml::Eight_Dir, Act::Move, 13},
                 {Dir::Down_Left, Xml::Eight_Dir, Act::None, 7},
                 {Dir::Right, Xml::Other, Act::Move, 0},
                 {9, Xml::Eight_Dir, Act::Move, 8}})
    EXPECT_EQ(eAnimDirExtension::ConvertToAnimationNumber(c.dir, c.xml, c.action), c.number);
  EXPECT_EQ(eAnimDirExtension::GetVector(Dir::Left), (Vec2{-1, 0}));
  // 0.7071 is 1 divided by the square root of 2, the share of one axis in a diagonal of length 1.
  // With a full 1 on both axes a diagonal would be longer than a straight direction.
  EXPECT_NEAR(eAnimDirExtension::GetVector(Dir::Up_Right).y, 0.7071f, 1e-4f);
  EXPECT_EQ(eAnimDirExtension::GetVector(8), Vec2{});
  EXPECT_EQ(eLayerTypeExtension::GetSortingLayerID(2), SortingLyaerIDs::MapUnder);
  // An unknown layer falls back to Default instead of an invalid number.
  EXPECT_EQ(eLayerTypeExtension::GetSortingLayerID(99), SortingLyaerIDs::Default);
  EXPECT_EQ(eMap_Type_Ext::GetPlayerMoveSpdMax(4), 0);
  EXPECT_EQ(eMap_Type_Ext::GetCameraZoom(eMap_Type::World), 4);
  EXPECT_FALSE(eMap_Type_Ext::IsStepSeEnable(eMap_Type::World));
  EXPECT_EQ(eRiderExtension::GetSpdRate(MapScene::eRider::Sora), 1.5f);
  EXPECT_EQ(eRiderExtension::GetSpdRate(MapScene::eRider::Varnek), 1);
}

TEST(InterfaceRules, PrizesScenesAndLanguages) {
  using Icon = ItemUIDataView::eItemType;
  EXPECT_EQ(eTrsr_Ext::GetIconType(eTrsr::Item, 705), Icon::Matl);
  EXPECT_EQ(eTrsr_Ext::GetIconType(eTrsr::Item, 350), Icon::WpnG);
  EXPECT_EQ(eTrsr_Ext::GetIconType(eTrsr::Eny, 5), Icon::None);
  EXPECT_EQ(eTrsr_Ext::GetIconType(eTrsr::Varnek, 5), Icon::Varnek);
  EXPECT_EQ(eTrsr_Ext::GetArrP(eTrsr::Item, 705), 5);
  // 500 could also be an item number, but with Gold it is an amount and must not be split into
  // kind and row.
  EXPECT_EQ(eTrsr_Ext::GetArrP(eTrsr::Gold, 500), 500);
  EXPECT_EQ(eUserSceneKindExtension::GetPath(6), "unique/Scenes/DownLoad");
  EXPECT_EQ(eUserSceneKindExtension::GetPath(7), "");
  EXPECT_EQ(eLocaleLanguageExtension::GetEventName(0), "_jp");
  // The unknown language 5 falls back to English for events, while its Android name is empty.
  EXPECT_EQ(eLocaleLanguageExtension::GetEventName(5), "_en");
  EXPECT_EQ(eLocaleLanguageExtension::GetAndroidLanguage(2), "zh_CN");
  EXPECT_EQ(eLocaleLanguageExtension::GetAndroidLanguage(5), "");
  EXPECT_EQ(eColorListExtension::GetColor(Util::eColorList::Yellow), (Color{1, 1, 0}));
  EXPECT_EQ(eColorListExtension::GetColor(13), Color{});
}

TEST(InterfaceRules, NodesOfTheSortDialog) {
  using eSort = SortUIController::eSort;
  // The columns are the number of groups, the nodes of groups 0 and 1, and the save type. Where
  // there is one group, the second has no nodes.
  std::vector<std::vector<int>> lengths;
  for (int e = eSort::None; e <= eSort::Psv; ++e)
    lengths.push_back({eSort_Ext::GetGroupLength(e), eSort_Ext::GetAllocLength(e, 0),
                       eSort_Ext::GetAllocLength(e, 1), eSort_Ext::GetSavType(e)});
  EXPECT_EQ(lengths, (std::vector<std::vector<int>>{{0, 0, 0, -1},
                                                    {2, 1, 31, 0},
                                                    {1, 31, 0, 1},
                                                    {1, 31, 0, 2},
                                                    {1, 31, 0, -1},
                                                    {1, 13, 0, -1}}));
  EXPECT_EQ(eSort_Ext::GetTitleName(eSort::Armr, 1), "");
  EXPECT_EQ(eSort_Ext::GetTitleName(eSort::Psv, 0), "発動効果");
  EXPECT_EQ(eSort_Ext::GetNodeName(eSort::Psv, 0, 11), "プラス解除");
  // The last node must have a name and the next one none, which keeps the list of names and the
  // length in step.
  for (int e : {eSort::Ring, eSort::Psv}) {
    const int length = eSort_Ext::GetAllocLength(e, 0);
    EXPECT_NE(eSort_Ext::GetNodeName(e, 0, length - 1), "") << e;
    EXPECT_EQ(eSort_Ext::GetNodeName(e, 0, length), "") << e;
  }

  LoadDataManager data;
  fillTable(data.m_eqp[0], {{{"sort0", 3}, {"sort1", 7}}});
  fillTable(data.m_psv, {{{"sort0", 2}, {"sort1", 5}}});
  fillTable(data.m_matl, {{{"sort", 30}}});
  // Group 1 is compared with sort1, and group 0 with sort0, which is 3 here and so does not match
  // 0.
  EXPECT_TRUE(eSort_Ext::IsSort(eSort::Wpn, 1, 7, data, 0, -1));
  EXPECT_FALSE(eSort_Ext::IsSort(eSort::Wpn, 0, 0, data, 0, -1));
  EXPECT_TRUE(eSort_Ext::IsSort(eSort::Matl, 0, 30, data, 0, -1));
  // With -1 at the end either sort of a passive may match, so 5 is found in sort1. With 0 the
  // first sort alone counts, and that is 2.
  EXPECT_TRUE(eSort_Ext::IsSort(eSort::Psv, 0, 5, data, 0, -1));
  EXPECT_FALSE(eSort_Ext::IsSort(eSort::Psv, 0, 5, data, 0, 0)) << "its first sort is another one";
}

class PadCodes : public GameTest {};
TEST_F(PadCodes, HaveADirectionOnTheirAxis) {
  using eCode = GamePadController::eCode;
  axis("Xaxis", -0.5f);
  step();
  // An axis counts as pressed when it goes beyond the limit in the direction of the code: -0.5
  // only reaches 0.5, while -0.8 passes it. The code for the opposite direction stays released.
  EXPECT_FALSE(eCodeExtension::GetNowKey(eCode::Axis_x_m, 0.5f));
  axis("Xaxis", -0.8f);
  step();
  EXPECT_TRUE(eCodeExtension::GetNowKey(eCode::Axis_x_m, 0.5f));
  EXPECT_FALSE(eCodeExtension::GetNowKey(eCode::Axis_x_p, 0.5f));
  // An axis at rest is not beyond a limit of 0.
  EXPECT_FALSE(eCodeExtension::GetNowKey(eCode::Axis_l_d, 0));
  // The value is measured in the code's own direction, so -0.8 reads as 0.8.
  EXPECT_FLOAT_EQ(eCodeExtension::GetAxisValue(eCode::Axis_x_m), 0.8f);
}
