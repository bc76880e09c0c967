/*
 * Puts figures on small maps drawn as text, one character a cell, and checks where they are after
 * a given number of frames. Movement tests lay the ground, make people from records, give orders
 * through the characters object and let frames pass with live. Cells are 0.24 wide and rows go
 * down into negative y, which the plain numbers in some tests rely on.
 */
#include "characters/characters_test.h"
#include "engine/base/random.h"

namespace {
using Move = MapData_NPC_Move;

struct People : CharactersTest {
  // watch runs after the move of each frame, so it sees the place just reached, and what it
  // changes counts from the next frame on.
  void live(int frames, const std::function<void()>& watch = {}) {
    for (int i = 0; i < frames; ++i) {
      step();
      characters.NPC_MoveUpdate();
      if (watch) watch();
    }
  }
};

TEST_F(People, WalkOnFromWhereTheyWerePut) {
  ground({"..77....", "..77...."});
  NPCController& npc = make(person(1, 2, 0));
  // From column 5 he has two cells to go; from column 2, where he was made, it would be five.
  characters.NPC_SetPos(1, 5, 1);
  characters.NPC_SetMoveToPos(1, 7, 1, -1, true);
  live(60);
  EXPECT_EQ(npc.object().worldPosition(), cell(7, 1));
}

TEST_F(People, AnActorIsGoneThoughSomebodyElseHasHisNumber) {
  ground({"...."});
  make(person(1, 0, 0));
  // This second figure has number 1 too, and its last argument is true where the other calls of
  // Register here pass false. One figure must go and one stay, and the one with the same number
  // mustn't look like a deletion still to be waited for.
  Object::create("actor").add<NPCController>().Register(person(1, 2, 0), nullptr, nullptr, true,
                                                        false, true, true);
  characters.NPC_EvtAfter();
  step();
  EXPECT_FALSE(characters.NPC_DeletedUntilWait());
  EXPECT_EQ(characters.m_npcs.size(), 1u);
}

TEST_F(People, WanderWithinTheirAreaAndAroundTheWalls) {
  ground({"........", "...#....", "........", "........"});
  MapDataNPC record = person(1, 2, 1);
  Move& move = record.m_move_ctrl;
  move.m_enable = true;
  move.m_can_dis_max = 3;
  move.m_can_move_rects_x = {1};
  move.m_can_move_rects_y = {0};
  move.m_can_move_rects_w = {5};
  move.m_can_move_rects_h = {3};
  Random::shared() = Random(3);
  NPCController& npc = make(record);
  // The area is columns 1 to 5 and rows 0 to 2: x starts at 1 * 0.24, the width is 5 * 0.24 = 1.2
  // and the lower edge is -3 * 0.24 = -0.72. The wall is cell 3, 1, with its lower edge at -2 *
  // 0.24 = -0.48.
  const Rect area{0.24f, -0.72f, 1.2f, 0.72f}, wall{0.72f, -0.48f, 0.24f, 0.24f};
  std::set<std::pair<int, int>> seen;
  live(6000, [&] {
    const Rect rect = npc.Coll_GetRect().grown(-0.001f);
    ASSERT_TRUE(area.contains(rect.center()));
    ASSERT_FALSE(wall.overlaps(rect));
    int x, y;
    Util_Game::ConvertMapCoordinateToGrid(rect.center(), x, y, true, true);
    seen.emplace(x, y);
  });
  // The area has 15 cells, 14 without the wall, and he must have been on at least 11 of them.
  EXPECT_GT(seen.size(), 10u);
}

TEST_F(People, WalkTheirRoundAndWaitForWhoeverIsInTheWay) {
  ground({".....", ".....", "....."});
  MapDataNPC record = person(1, 1, 1);
  record.m_move_ctrl.m_enable = true;
  record.m_move_ctrl.m_move_type = Move::eNPC_AutoMoveType::Fixed;
  record.m_move_ctrl.m_fix_roots_x = {1, 4};
  record.m_move_ctrl.m_fix_roots_y = {1, 1};
  NPCController& npc = make(record);
  auto x = [&] { return npc.object().worldPosition().x; };
  live(44);
  EXPECT_NEAR(x(), cell(4, 1).x, 0.05f);
  party(cell(2, 1));
  live(120);
  EXPECT_NEAR(x(), cell(3, 1).x, 0.03f);
  characters.m_main_ctrl->Move_SetPosition(cell(2, 2));
  live(40);
  EXPECT_LT(x(), cell(3, 1).x - 0.2f);
}

TEST_F(People, RunFromTheLeaderAndRestThen) {
  ground(std::vector<std::string>(1, std::string(20, '.')));
  MapDataNPC record = person(1, 5, 0);
  Move& move = record.m_move_ctrl;
  move.m_enable = move.m_map_all_move = move.m_esc_enable = move.m_esc_other_stop = true;
  move.m_esc_start_dis = 2;
  move.m_esc_can_move_dis = 3;
  move.m_esc_interval = 5;
  NPCController& npc = make(record);
  party(cell(1, 0));
  live(60);
  EXPECT_EQ(npc.object().worldPosition(), cell(5, 0));
  MainPlayerController& leader = *characters.m_main_ctrl;
  // Keeps the leader 0.3 behind him, which is 1.25 cells and so within the 2 of m_esc_start_dis;
  // the 4 cells before were too far. One run covers m_esc_can_move_dis, from column 5 to 5 + 3 =
  // 8. There he still rests after 280 frames of chase, and after 400 he has run on.
  auto chase = [&] { leader.Move_SetPosition(npc.object().worldPosition() - Vec2{0.3f, 0}); };
  live(100, chase);
  EXPECT_NEAR(npc.object().worldPosition().x, cell(8, 0).x, 0.03f);
  live(180, chase);
  EXPECT_NEAR(npc.object().worldPosition().x, cell(8, 0).x, 0.03f);
  live(120, chase);
  EXPECT_GT(npc.object().worldPosition().x, cell(9, 0).x);
}

TEST_F(People, RunAroundACorner) {
  ground({"......", "...#..", "......"});
  MapDataNPC record = person(1, 2, 1);
  Move& move = record.m_move_ctrl;
  move.m_enable = move.m_map_all_move = move.m_esc_enable = move.m_esc_other_stop = true;
  NPCController& npc = make(record);
  party(cell(1, 1));
  // The wall on column 3 bars the straight way from the leader, so he turns aside. Up and down are
  // both open, hence the absolute value.
  live(10);
  EXPECT_NEAR(npc.object().worldPosition().x, cell(2, 1).x, 0.001f);
  EXPECT_GT(std::abs(npc.object().worldPosition().y - cell(2, 1).y), 0.1f);
}

TEST_F(People, LeaveOffRunningWhenAScriptSendsThem) {
  ground(std::vector<std::string>(2, std::string(20, '.')));
  MapDataNPC record = person(1, 5, 0);
  Move& move = record.m_move_ctrl;
  move.m_enable = move.m_map_all_move = move.m_esc_enable = true;
  move.m_esc_can_move_dis = 10;
  NPCController& npc = make(record);
  party(cell(4, 0));
  live(20);
  EXPECT_GT(npc.object().worldPosition().x, cell(5, 0).x);
  characters.Npc_SetAutoCancel(1, true);
  characters.NPC_SetMoveToPos(1, 6, 1, -1, true);
  live(60);
  EXPECT_EQ(npc.object().worldPosition(), cell(6, 1));
}

TEST_F(People, PosesAndShadowsAreSetByHand) {
  Object& object = Object::create("person");
  Object& shadow = Object::create("shadow", &object);
  shadow.add<SpriteRenderer>();
  auto& npc = object.add<NPCController>();
  npc.Register(person(1, 0, 0), nullptr, nullptr, true, false, true, false);
  npc.Anim_SetAction(3);
  EXPECT_EQ(npc.Anim_GetCtrl()->AnimNumber, 3);
  characters.NPC_Shadow_SetSpeed(0, 1);
  // The first argument is 0 though the person's number is 1, so it isn't that number. After 30
  // frames the shadow is at 0.5; the last 0.1 is done well before frame 60, and then it must stay
  // exactly on its target.
  characters.NPC_Shadow_SetTarget(0, 0.6f, MapDataNPC::SHADOW_INIT_POS.y);
  characters.NPC_Shadow_SetTarget(9, 0, 0);  // nobody
  live(30);
  EXPECT_NEAR(shadow.localPosition().x, 0.5f, 0.02f);
  live(30);
  EXPECT_EQ(shadow.localPosition(), (Vec2{0.6f, MapDataNPC::SHADOW_INIT_POS.y}));
}

TEST_F(People, WhatLiesFlatThrowsNoShadow) {
  auto data = Qv_XmlAnim_Data::standIn("sheet");
  data->m_frames.assign(2 * Qv_XmlAnim_Data::FRAME_LENGTH, 0);
  data->m_frames.back() = 1;
  data->m_actions = {0, 1, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0};
  data->m_sequences = {0, 1};
  Qv_XmlAnim_Data& sheet = resource("sheet", std::move(data));
  for (const bool flat : {false, true}) {
    Object& object = Object::create("person");
    auto& shadow = Object::create("shadow", &object).add<SpriteRenderer>();
    MapDataNPC record = person(1, 0, 0);
    // The bool picks action 0 or 1. In m_frames only the last value of the second frame is set,
    // and only action 1 may switch the shadow off.
    record.m_anim_ctrl.m_action_index = flat;
    object.add<NPCController>().Register(record, &sheet, nullptr, true, false, true, false);
    EXPECT_EQ(shadow.isEnabled(), !flat);
  }
}

TEST_F(People, GoWhereAScriptSendsThem) {
  ground({"......", "......"});
  make(person(7, 0, 0));
  make(person(7, 5, 1));  // of two the first one counts
  characters.NPC_SetMoveToPos(7, 3, 1, Chara_GraphicInterface::ePlayDir::Up, true);
  EXPECT_TRUE(characters.NPC_MoveWait(7));
  live(120);
  EXPECT_FALSE(characters.NPC_MoveWait(7));
  EXPECT_EQ(characters.NPC_GetTransform(7)->worldPosition(), cell(3, 1));
  characters.NPC_SetMoveToPos(8, 3, 1, -1, true);  // nobody
  EXPECT_FALSE(characters.NPC_MoveWait(8));

  characters.NPC_SetCollProc(-1, false);
  // Switching everybody off and on must bring back what was there before, so a rect that was empty
  // keeps its width of 0.
  characters.NPC_SetAllCollProc(false);
  characters.NPC_SetAllCollProc(true);
  EXPECT_EQ(characters.NPC_GetCollRect(7).w, 0) << "they were off before";
}
}  // namespace
