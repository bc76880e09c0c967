#include "characters/emotion_controller.h"
#include "core/util_game.h"
#include "field/widgets/map_minimap.h"
#include "frame/windows/ui_manager.h"
#include "support/field_test.h"

// The figures of the sample town.
namespace {
struct Town : FieldTest {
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

TEST_F(Town, VehiclesWaitInTheOpenOnly) {
  visit({});
  using eRider = MapScene::eRider;
  const Vec2 ahead = leader() - Vec2{0, 0.3f};
  characters->Rider_Create(eRider::Sora, 2, ahead, true);
  EXPECT_FALSE(characters->Rider_GetObject(eRider::Sora)) << "but it is known where it was left";
  EXPECT_TRUE(save->User_IsSoraRelease());

  cache->m_map_id = 0;  // the world
  characters->Rider_Create(eRider::Sora, 0, {}, false);
  characters->Rider_Create(eRider::Umi, 0, {9, -9}, true);
  characters->Rider_Create(eRider::Sora, 0, {}, false);
  ASSERT_EQ(characters->m_rider.size(), 2u);
  EXPECT_EQ(characters->m_rider[0]->m_rider_type, eRider::Umi);
  EXPECT_LT((characters->Rider_GetObject(eRider::Sora)->worldPosition() - ahead).length(), 0.001f);

  characters->MainPlayer_SetDirection(Chara_GraphicInterface::ePlayDir::Up);
  characters->MainPlayer_SetFrontCheck(true);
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
  characters->Varnek_StartTouchEmotion(characters->Varnek_CheckTouchEmotions(
      varnek.object().below<EmotionController>()->GetSpriteBounds().center()));
  EXPECT_TRUE(save->Vnk_IsEntry(2));
  EXPECT_TRUE(UIManager::Instance()->SysMes_IsEnabled());
  step(30);
  screenshot("town_varnek_question");
}
}  // namespace
