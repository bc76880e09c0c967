/*
 * Plays through the sample town by key presses, script calls and direct orders, and checks the
 * party, the people and the vehicles by position, direction and saved state. visit fills the party
 * and enters the map; after that the tests let time pass with wait, step or stepUntil. Talks adds
 * conversations: talkTo puts the leader beside a person, presses Return and runs a callback while
 * the talk is open. A cell measures 0.24, so 0.3 is just over one cell and 0.72 is three.
 */
#include "characters/emotion_controller.h"
#include "core/util_game.h"
#include "data/constant_name.h"
#include "field/widgets/map_minimap.h"
#include "frame/windows/ui_manager.h"
#include "support/field_test.h"

// The figures of the sample town.
namespace {
struct Town : FieldTest {
  // The members join a leader who is there already: three ids make three followers, and an empty
  // list leaves him alone. They join before the map is entered, so it starts with them.
  MapScene& visit(std::initializer_list<int> members) {
    for (int id : members) {
      save->Chr_SetEntry(id, false);
      save->Party_Entry(id, false);
    }
    MapScene& map = enter("T00_A_オルナ", 0);
    characters->NPC_SetEnable(-1, true, false);
    return map;
  }
  // Puts the party there, as after a load.
  void stand(int x, int y) {
    characters->Player_SetPosition(x, y);
    characters->Player_PartyFollowInitialize();
  }
};

TEST_F(Town, ThePartyWalksThroughItInAFile) {
  visit({1, 2, 3});
  hold("Down");
  wait(1.2);
  letGo("Down");
  hold("Left");
  wait(0.8);
  screenshot("town_party");
  letGo("Left");
  const Vec2 first = characters->SubPlayer_GetTransform(0)->worldPosition();
  EXPECT_GT((leader() - first).length(), 0.25f);
  EXPECT_LT((leader() - first).length(), 0.41f);
  EXPECT_EQ(std::ranges::count_if(characters->m_sub_ctrls, [](auto& f) { return f->IsActive(); }),
            3);
}

TEST_F(Town, AScriptLeadsTheParty) {
  const MapScene& map = visit({1, 2});
  EXPECT_EQ(characters->GetMapScene(), &map);
  using Dir = Chara_GraphicInterface::ePlayDir;
  const Vec2 start = leader();
  // Three cells down are 3 * 0.24 = 0.72. He faces left on the way and looks down once he is
  // there.
  characters->MainPlayer_GotoDirection(Dir::Down, 3, Dir::Left);
  step(5);
  EXPECT_TRUE(characters->MainPlayer_CheckMoving());
  for (const Chara_GraphicInterface* look :
       {characters->MainPlayer_GetAnimCtrl(), characters->SubPlayer_GetAnimCtrl(0)})
    EXPECT_EQ(look->m_dir, Dir::Left) << "they walk backwards";
  stepUntil([&] { return !characters->MainPlayer_MoveWait(); }, 5);
  EXPECT_NEAR(leader().y, start.y - 0.72f, 0.13f);
  EXPECT_EQ(characters->MainPlayer_GetAnimCtrl()->m_dir, Dir::Down);

  int x, y;
  Util_Game::ConvertMapCoordinateToGrid(start, x, y, true, true);
  characters->MainPlayer_GotoMapIndex(x, y, -1);
  step(5);
  // Halted five steps into the way back, he must still be more than a cell below the start 30
  // steps later.
  characters->StopMainPlayerTargetMoving();
  step(30);
  EXPECT_LT(leader().y, start.y - 0.24f);
  EXPECT_FALSE(characters->MainPlayer_CheckMoving());
}

TEST_F(Town, ItsChildrenRunAbout) {
  visit({});
  constexpr int CHILD = 7;
  const Vec2 before = characters->NPC_GetTransform(CHILD)->worldPosition();
  stepUntil([&] { return characters->NPC_GetTransform(CHILD)->worldPosition() != before; }, 15);
}

struct Talks : Town {
  Talks() { EventManager::Instance()->ms_EV_EF_OFF(ConstantName::FLG_OPENING); }
  static constexpr int GIRL = 7, GUARD = 10, PILOT = 11;
  NPCController& person(int id) { return *characters->NPC_GetCtrl(id); }
  int look(int id) { return person(id).Anim_GetCtrl()->AnimNumber; }
  // From his right, until the words have gone.
  void talkTo(int id, const std::function<void()>& meanwhile = {}) {
    // At 0.3 to the right he stands just over a cell away, and facing left he is turned to the
    // person when Return is pressed.
    characters->m_main_ctrl->Move_SetPosition(person(id).object().worldPosition() + Vec2{0.3f, 0});
    characters->MainPlayer_SetDirection(Dir::Left);
    step(5);
    press("Return");
    stepUntil([] { return EventManager::Instance()->IsPlayerStop(); }, 1);
    // The player is held by now, and listen has yet to see the talk through, so meanwhile finds
    // the person as they are during the talk.
    if (meanwhile) meanwhile();
    listen();
  }
  using Dir = Chara_GraphicInterface::ePlayDir;
};

TEST_F(Talks, WhoeverStandsTurnsAndTurnsBack) {
  visit({});
  for (const int talk : {1, 2}) {
    SCOPED_TRACE(talk);
    for (const int id : {PILOT, GUARD}) {
      SCOPED_TRACE(id);
      // Neither direction is Right, the side the leader talks from, so both the turn and the
      // turning back can be seen.
      characters->NPC_SetDir(id, id == GUARD ? Dir::Left : Dir::Up);
      const int before = look(id);
      talkTo(id, [&] {
        EXPECT_TRUE(person(id).Talk_IsListening());
        EXPECT_EQ(person(id).Anim_GetDirection(), Dir::Right);
      });
      EXPECT_FALSE(person(id).Talk_IsListening());
      EXPECT_EQ(look(id), before);
    }
  }
  talkTo(PILOT, [&] { characters->NPC_SetDir(PILOT, Dir::Up); });
  EXPECT_EQ(person(PILOT).Anim_GetDirection(), Dir::Up) << "the talk's own script said so";
}

TEST_F(Talks, WhoeverWalksGoesOnAsBefore) {
  visit({});
  NPCController& girl = person(GIRL);
  auto place = [&] { return girl.object().worldPosition(); };
  girl.Move_SetAutoCancel(true);
  stepUntil([&] { return !girl.Move_IsMoving(); }, 5);
  // She has come to rest by auto cancel. Neither the end of the talk nor the party's going off to
  // 30, 20 may set her walking again.
  const Vec2 rests = place();
  talkTo(GIRL);
  stand(30, 20);
  wait(12);
  EXPECT_EQ(place(), rests) << "a script had told her to stay";

  // Halfway, on her own.
  const Vec2 goal = rests + Vec2{0, -0.72f};
  // The last argument tells her own walk, false, from one ordered by a script, true. Her own stops
  // for the talk and is finished afterwards; a script's goes on while the talk is open.
  girl.Move_SetTargetPosition(goal, -1, false);
  wait(0.3);
  talkTo(GIRL, [&] {
    const Vec2 halfway = place();
    EXPECT_GT(halfway.y, goal.y + 0.1f);
    wait(0.5);
    EXPECT_EQ(place(), halfway);
  });
  stepUntil([&] { return !girl.Move_IsMoving(); }, 5);
  EXPECT_EQ(place(), goal);

  // Sent by a script.
  girl.Move_SetTargetPosition(rests, -1, true);
  wait(0.3);
  const int walking = look(GIRL);
  talkTo(GIRL, [&] {
    EXPECT_EQ(look(GIRL), walking);
    wait(0.2);
    EXPECT_GT(place().y, goal.y + 0.2f);
  });
  stepUntil([&] { return !characters->NPC_MoveWait(GIRL); }, 5);
  EXPECT_EQ(place(), rests);
}

TEST_F(Town, VehiclesWaitInTheOpenOnly) {
  visit({});
  using eRider = MapScene::eRider;
  const Vec2 ahead = leader() - Vec2{0, 0.3f};
  // In town no object appears, yet the release and the place are kept: later, on the world, Sora
  // is created with an empty position and false, and still stands at ahead.
  characters->Rider_Create(eRider::Sora, 2, ahead, true);
  EXPECT_FALSE(characters->Rider_GetObject(eRider::Sora)) << "but it is known where it was left";
  EXPECT_TRUE(save->User_IsSoraRelease());

  cache->m_map_id = 0;  // the world
  characters->Rider_Create(eRider::Sora, 0, {}, false);
  characters->Rider_Create(eRider::Umi, 0, {9, -9}, true);
  // Creating Sora again replaces the first one and puts it behind Umi, so two riders remain and
  // Umi has index 0.
  characters->Rider_Create(eRider::Sora, 0, {}, false);
  ASSERT_EQ(characters->m_rider.size(), 2u);
  EXPECT_EQ(characters->m_rider[0]->m_rider_type, eRider::Umi);
  EXPECT_LT((characters->Rider_GetObject(eRider::Sora)->worldPosition() - ahead).length(), 0.001f);

  characters->MainPlayer_SetDirection(Chara_GraphicInterface::ePlayDir::Up);
  characters->MainPlayer_SetFrontCheck(true);
  // Rider_CanRide changes things, so the order of these calls matters. The first turns the leader
  // down towards Sora and answers false, the second answers true, and a step later the object is
  // gone.
  EXPECT_FALSE(characters->Rider_CanRide()) << "he only turns to it";
  EXPECT_EQ(characters->m_main_ctrl->GetAnimDirection(), (Vec2{0, -1}));
  EXPECT_TRUE(characters->Rider_CanRide());
  step();
  EXPECT_FALSE(characters->Rider_GetObject(eRider::Sora));
}

TEST_F(Town, AVarnekOnTheWayOffersARide) {
  MapScene& map = visit({1});
  const int here = data->Map_GetIDFromRes(cache->m_map_name);
  characters->Varnek_Create(2, here, leader() - Vec2{0, 0.3f}, true);
  characters->MainPlayer_SetDirection(Chara_GraphicInterface::ePlayDir::Down);
  wait(0.4);
  VarnekController& varnek = *characters->Varnek_GetCtrl(2);
  EXPECT_TRUE(varnek.object().below<EmotionController>()->IsNowShow());
  EXPECT_FALSE(save->Vnk_IsEntry(2));
  screenshot("town_varnek");
  map.Widgets().Minimap().IconDelete(varnek.Minmap_GetIconID());
  characters->Varnek_CreateMinimapIcon(map);
  EXPECT_NE(map.Widgets().Minimap().IconSearchP(varnek.Minmap_GetIconID()), -1);
  for (bool shown : {false, true}) {
    characters->Varnek_SetAllVisual(shown);
    EXPECT_EQ(varnek.GetAnimCtrl()->IsViewEnable(), shown);
  }
  EXPECT_EQ(characters->Varnek_CheckTouchEmotions({}), -1);
  // The centre of the emotion's picture gives the index that starts the touch, while the origin
  // gave -1 above. The entry is saved as soon as the message opens, not after an answer.
  characters->Varnek_StartTouchEmotion(characters->Varnek_CheckTouchEmotions(
      varnek.object().below<EmotionController>()->GetSpriteBounds().center()));
  EXPECT_TRUE(save->Vnk_IsEntry(2));
  EXPECT_TRUE(UIManager::Instance()->SysMes_IsEnabled());
  step(30);
  screenshot("town_varnek_question");
}
}  // namespace
