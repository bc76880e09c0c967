/*
 * Puts a single chest into the treasure table, enters the town and opens the chest by key, by tap
 * or by a direct call. The tests then compare the save, the log, the minimap and the collision
 * with what the row said. Chests::before must run first, since chest() and blocks() work on the
 * characters of the map that it loads. Later tests cover chests that hold monsters, a Varnek or an
 * ally, and the last one uses a generated floor instead of the table.
 */
#include "characters/emotion_controller.h"
#include "characters/treasure_controller.h"
#include "characters/warp_contlloer.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_minimap.h"
#include "frame/scenes/fade_manager.h"
#include "widgets_test.h"

namespace {
using eItem_Type = PlayerState::eItem_Type;
using ePlayDir = Chara_GraphicInterface::ePlayDir;

struct Chests : WidgetsTest {
  // The town's only chest stands right before the leader.
  void before(int type, int id, TableRow more = {}) {
    more.insert(more.end(), {{"map", orna()}, {"x", X}, {"y", Y}, {"anim_close", 8}, {"icon", 8}});
    more.insert(more.end(), {{"item_type", type}, {"item_id", id}});
    fillTable(data->m_trsr, {more});
    // The table must be filled before the save is set up from it and before the town is entered,
    // or the map would be built without this chest.
    save->Trsr_Initialize();
    town();
  }
  TreasureController& chest() { return *characters->m_trsr.at(0); }
  // Id 1000 is the icon of chest 0, and 2000 plus its id that of a Varnek. The search gives -1
  // when there is no such icon.
  bool onMinimap(int id) { return widgets().Minimap().IconSearchP(id) != -1; }
  bool blocks(int x, int y) {
    const Vec2 at = cell(x, y);
    // The probe is 0.1 wide and high and centred on the cell's x. A cell measures 0.24, so a chest
    // next door isn't touched.
    return characters->Trsr_IsCollision({at.x - 0.05f, at.y + 0.07f, 0.1f, 0.1f}, true);
  }
  Vec2 icon() {
    const Rect bounds = chest().object().below<EmotionController>()->GetSpriteBounds();
    return Camera::main()->worldToScreen(bounds.center());
  }
};

TEST_F(Chests, OneOpensOnceAndStaysOpen) {
  before(eTrsr::Item, 701, {{"item_cnt", 5}});
  // Item 701 of the chest is material 1 in the save.
  const int had = save->Item_GetCnt(eItem_Type::Matl, 1);
  EXPECT_TRUE(onMinimap(1000));
  screenshot("chest_closed");
  press("Return");
  wait(0.5);
  screenshot("chest_open");
  EXPECT_EQ(save->Item_GetCnt(eItem_Type::Matl, 1), had + 5);
  EXPECT_TRUE(text("log/slide/name").ends_with(" × 5"));
  EXPECT_FALSE(onMinimap(1000));

  // Entering again builds the chest anew from the save: it gives nothing more and has no icon, but
  // still stands in the way.
  town();
  press("Return");
  wait(0.2);
  EXPECT_EQ(save->Item_GetCnt(eItem_Type::Matl, 1), had + 5);
  EXPECT_TRUE(blocks(X, Y));
  EXPECT_FALSE(onMinimap(1000));

  // Closing them all must bring back the icon at once, without entering the town again.
  characters->Trsr_AllClose();
  EXPECT_TRUE(save->Trsr_IsFree(0));
  EXPECT_TRUE(onMinimap(1000));
}

TEST_F(Chests, ATapOnItsIconTurnsTheLeaderFirst) {
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Click);
  before(eTrsr::Gold, 12345);
  const int had = save->User_GetGold();
  // The leader looks away from the chest, so the first tap can only turn him. The chest stays
  // closed until a later one.
  stand(X, Y + 1, ePlayDir::Down);
  tap(icon());
  wait(0.3);
  EXPECT_TRUE(chest().IsFree());
  EXPECT_EQ(characters->MainPlayer_GetAnimCtrl()->m_dir, ePlayDir::Up);
  touch(icon());
  // Held for 0.8, the touch no longer counts as a tap when it is released.
  wait(0.8);
  release();
  wait(0.3);
  EXPECT_TRUE(chest().IsFree()) << "it was held, not tapped";
  tap(icon());
  wait(0.3);
  EXPECT_EQ(save->User_GetGold(), had + 12345);
  EXPECT_NE(text("log/slide/text").find("12,345 G"), std::string::npos);
  EXPECT_FALSE(shown("log/slide/info"));
}

TEST_F(Chests, ATapLeadsBesideOneAndTheNextOpensIt) {
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Click);
  // Aims at the middle of the chest itself, not at its icon, and leaves time for the walk that may
  // follow.
  auto tapChest = [&] {
    tap(Camera::main()->worldToScreen(chest().Coll_GetRect().center()));
    wait(1.5);
  };
  before(eTrsr::Gold, 100);
  const int had = save->User_GetGold();
  // From here the chest is out of reach, so the first tap is spent on walking up to it.
  stand(X + 1, Y + 3);
  tapChest();
  EXPECT_TRUE(chest().IsFree());
  tapChest();
  EXPECT_EQ(save->User_GetGold(), had + 100);

  // What nobody sees is ground like any other.
  before(eTrsr::Gold, 100, {{"invisible_free", 1}, {"invisible_close", 1}});
  stand(X + 1, Y + 3);
  tapChest();
  // The leader ends on the very cell of the chest, which the tap has treated as a place to walk
  // to.
  EXPECT_LT((leader() - cell(X, Y)).length(), 0.01f);
}

TEST_F(Chests, WhatCannotBeCarriedStaysInside) {
  before(eTrsr::Item, 0);
  const int limit = data->Eqp_GetLimit(eItem_Type::Wpn, 0);
  // Item 0 is weapon 0, and the party already holds as many as it may.
  save->Item_SetCnt(eItem_Type::Wpn, 0, limit);
  tap(object("check/button"));
  wait(1.2);
  ASSERT_TRUE(ui().SysMes_IsEnabled());
  EXPECT_TRUE(save->Trsr_IsFree(0));
  press("Return");
  wait(1.2);
  EXPECT_FALSE(ui().SysMes_IsEnabled());

  // With room for exactly one, the same chest now opens and fills the count up to the limit.
  save->Item_SetCnt(eItem_Type::Wpn, 0, limit - 1);
  press("Return");
  wait(0.2);
  EXPECT_EQ(save->Item_GetCnt(eItem_Type::Wpn, 0), limit);
}

TEST_F(Chests, ALargeOneCoversItsCellsToTheRightAndDown) {
  before(eTrsr::Gold, 1, {{"w", 2}, {"h", 3}});
  // The loops go one cell beyond the chest on each side: of 20 cells only the 2 by 3 from its own
  // corner may block.
  for (int y = -1; y <= 3; ++y)
    for (int x = -1; x <= 2; ++x)
      EXPECT_EQ(blocks(X + x, Y + y), x >= 0 && x < 2 && y >= 0 && y < 3) << x << " " << y;
}

TEST_F(Chests, AHiddenOneBlocksOnlyIfItIsEverSeen) {
  // Hidden only while closed, it blocks in both states. Hidden only once open, it stops blocking
  // when opened. Hidden in both, it never blocks.
  const struct {
    int hidden_closed, hidden_open;
    bool blocks_closed, blocks_open;
  } cases[] = {{1, 0, true, true}, {0, 1, true, false}, {1, 1, false, false}};
  for (const auto& c : cases) {
    before(eTrsr::Gold, 1,
           {{"invisible_free", c.hidden_closed}, {"invisible_close", c.hidden_open}});
    // Asks for all chests to be shown, which must not reveal one that its row hides while closed.
    characters->Trsr_SetAllVisual(true);
    EXPECT_EQ(chest().GetAnimCtrl()->IsViewEnable(), !c.hidden_closed);
    EXPECT_EQ(blocks(X, Y), c.blocks_closed);
    chest().SetOpen();
    EXPECT_EQ(chest().GetAnimCtrl()->IsViewEnable(), !c.hidden_open);
    EXPECT_EQ(blocks(X, Y), c.blocks_open);
  }
}

TEST_F(Chests, ItIsDrawnBetweenThoseAboveAndBelowIt) {
  before(eTrsr::Gold, 1);
  const Drawable& drawn = *chest().GetAnimCtrl()->GetMeshRenderer();
  const Drawable& hero = *characters->MainPlayer_GetAnimCtrl()->GetMeshRenderer();
  // The leader stands below the chest at first and has the higher key. Above it the order turns
  // round.
  EXPECT_LT(drawn.sortKey(), hero.sortKey());
  stand(X, Y - 1);
  EXPECT_GT(drawn.sortKey(), hero.sortKey());
}

TEST_F(Chests, ItsMonstersComeBeforeAWayOut) {
  constexpr int MONSTERS = 3;
  before(eTrsr::Eny, MONSTERS);
  MapDataWarp way_out;
  way_out.m_coll_rect_x = X;
  // The way out lies on the cell where the leader stands, so that both it and the chest could act
  // in the same update.
  way_out.m_coll_rect_y = Y + 1;
  way_out.m_coll_rect_w = way_out.m_coll_rect_h = 1;
  way_out.m_goto_map_name = "nowhere";
  characters->m_warps.at(0)->Register(way_out, false);
  characters->MainPlayer_SetFrontCheck(true);
  // One direct update with the front check set replaces the key press and makes the two compete.
  characters->DoUpdate(*map, false, false, false, true);
  wait(0.2);
  EXPECT_EQ(map->GetTurnState(), MapScene::TURN_BTL);
  EXPECT_EQ(cache->m_encnt_list_p, -1);
  // The id in the chest's row names the table of the encounter, while the list stays at -1.
  EXPECT_EQ(cache->m_encnt_tbl_p, MONSTERS);
  EXPECT_FALSE(save->Trsr_IsFree(0));
  EXPECT_FALSE(FadeManager::Instance()->IsFading());
  EXPECT_FALSE(widgets().Log().IsEnable());
}

TEST_F(Chests, OneThatIsAVarnekStaysAsThatVarnek) {
  constexpr int VARNEK = 4;
  before(eTrsr::Varnek, VARNEK);
  EXPECT_FALSE(blocks(X, Y));
  press("Return");
  wait(1.2);
  screenshot("chest_varnek");
  EXPECT_TRUE(ui().SysMes_IsEnabled());
  // The chest is replaced: its object and icon 1000 are gone, and Varnek 4 has icon 2004.
  EXPECT_TRUE(characters->m_trsr.empty());
  EXPECT_FALSE(onMinimap(1000));
  EXPECT_TRUE(onMinimap(2000 + VARNEK));
  EXPECT_TRUE(characters->Varnek_GetCtrl(VARNEK)->object().find("shadow"));
  press("Escape");
  wait(1.2);

  // A new visit must put the Varnek on the same cell, and no chest beside it.
  town();
  EXPECT_TRUE(characters->m_trsr.empty());
  ASSERT_TRUE(characters->Varnek_GetCtrl(VARNEK));
  const Vec2 parked = characters->Varnek_GetCtrl(VARNEK)->object().worldPosition();
  EXPECT_LT((parked - cell(X, Y)).length(), 0.001f);
}

TEST_F(Chests, ThoseOfAGeneratedFloorVanishAndOneIsAnAlly) {
  enter("R_ローグライク");
  listen();
  map = MapScene::Live();
  int ally = -1, opened = 0;
  // The call gives the next used slot from the given one on, or -1 at the end. Slots can have gaps
  // while m_trsr has none, so opened counts apart: slots 0, 2 and 5 would be chests 0, 1 and 2.
  for (int slot = 0; (slot = save->Rogue_TrsrGetCreateID(slot)) != -1; ++slot) {
    TreasureController& each = *characters->m_trsr.at(opened++);
    const bool joins = save->Rogue_TrsrGetItemType(slot) == eTrsr::Ally;
    const int weapons = save->Item_GetCnt(eItem_Type::Wpn, save->Rogue_TrsrGetItemID(slot));
    if (joins) {
      ally = save->Rogue_TrsrGetItemID(slot);
      widgets().Log().Stop();
      characters->m_main_ctrl->Move_SetPosition(each.object().worldPosition() - Vec2{0, 0.3f});
    }
    each.SetOpen();
    EXPECT_FALSE(save->Rogue_TrsrCheckClose(slot));
    EXPECT_FALSE(each.GetAnimCtrl()->IsViewEnable());
    // An ally's id is also a valid weapon id, so this makes sure that the ally's chest did not
    // hand out the weapon of that number.
    EXPECT_TRUE(!joins || save->Item_GetCnt(eItem_Type::Wpn, ally) == weapons);
  }
  ASSERT_NE(ally, -1) << "the first floor always has one";
  wait(1);
  screenshot("chest_ally");
  EXPECT_EQ(save->Party_GetChrPosFromID(ally), 2);
  EXPECT_EQ(save->Chr_GetLeftHP(ally), save->Chr_GetMaxHP(ally));
  // The leader isn't among the sub players, so number 1 of them is position 2 of the party.
  EXPECT_TRUE(characters->SubPlayer_GetCtrl(1)->IsActive());
  EXPECT_EQ(static_cast<Chara_Xml*>(characters->SubPlayer_GetAnimCtrl(1))->GetXmlData(),
            cache->PartyXmls_Get(2));
}
}  // namespace
