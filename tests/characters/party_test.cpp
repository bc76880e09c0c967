#include "characters/characters_test.h"
#include "field/map_scene.h"

namespace {
using eRider = MapScene::eRider;
constexpr Vec2 UP{0, 1}, DOWN{0, -1}, LEFT{-1, 0}, RIGHT{1, 0};

TEST_F(CharactersTest, TheLeaderStopsAtWhatHeCannotEnter) {
  ground({"......", "..#456", "......", "444899"});
  MainPlayerController& leader = party({});
  struct Case {
    const char* what;
    int x, y;
    Vec2 dir;
    int rider;
    int end_x, end_y;  // the cell he gets to
  };
  for (const Case& c : {Case{"a wall", 1, 1, RIGHT, eRider::None, 1, 1},
                        {"the edge of the map", 1, 0, UP, eRider::None, 1, 0},
                        {"one up, not two", 3, 1, RIGHT, eRider::None, 5, 1},
                        {"along a wall", 1, 1, {1, 1}, eRider::None, 5, 0},
                        {"the shore is too high", 1, 3, RIGHT, eRider::None, 2, 3},
                        {"no ship on land", 4, 3, LEFT, eRider::Umi, 3, 3},
                        {"over it all", 1, 1, RIGHT, eRider::Sora, 5, 1}}) {
    SCOPED_TRACE(c.what);
    save.User_SetRiderEnable(c.rider != eRider::None, c.rider);
    leader.Move_SetPosition(cell(c.x, c.y));
    walk(c.dir, 120);
    int x, y;
    Util_Game::ConvertMapCoordinateToGrid(leader.object().worldPosition() + Vec2{0, 0.12f}, x, y,
                                          true, true);
    EXPECT_EQ(std::pair(x, y), std::pair(c.end_x, c.end_y));
  }
}

TEST_F(CharactersTest, TheLeaderIsLedAroundACorner) {
  ground({".....", "..#..", "....."});
  MainPlayerController& leader = party(cell(2, 2) - Vec2{0.17f, 0});
  walk(UP, 90);
  EXPECT_GT(leader.object().worldPosition().y, -0.3f);
  leader.Move_SetPosition(cell(2, 2));
  walk(UP, 90);
  EXPECT_LT(leader.object().worldPosition().y, -0.45f) << "right before it there is no way";
}

TEST_F(CharactersTest, OneFrameIsHalfACellAtMost) {
  ground({"......"});
  MainPlayerController& leader = party(cell(0, 0));
  leader.Move_OverwriteSpd(true, 100);
  walk(RIGHT, 1);
  EXPECT_NEAR(leader.object().worldPosition().x, 0.24f, 1e-5f);
  walk(RIGHT, 4);
  EXPECT_TRUE(leader.CheckMoveDistanceOverOneChipSize());
  EXPECT_FALSE(leader.CheckMoveDistanceOverOneChipSize()) << "the rest stays for the next cell";
}

TEST_F(CharactersTest, WhoStandsInsideSomebodyCanWalkOutButNotBack) {
  ground({"......"});
  make(person(1, 2, 0));
  MainPlayerController& leader = party(cell(2, 0));
  leader.CheckStartContain();
  walk(RIGHT, 60);
  const float outside = leader.object().worldPosition().x;
  EXPECT_GT(outside, 0.6f + 0.2f);
  walk(LEFT, 120);
  EXPECT_GT(leader.object().worldPosition().x, 0.6f + 0.2f);
}

// He takes more room then.
TEST_F(CharactersTest, WhoMountsInANarrowPlaceCanStillMove) {
  ground({"......", ".4444.", ".4499.", "......"});
  make(person(1, 2, 0));
  join({0});
  MainPlayerController& leader = party({});
  for (const Vec2 place : {cell(3, 0), cell(0, 1), cell(3, 1)}) {
    leader.Move_SetPosition(place);
    walk(UP, 5);
    save.Vnk_Ride(0, 0, false, false);
    float farthest = 0;
    for (const Vec2 way : {RIGHT, LEFT}) {
      const float before = leader.object().worldPosition().x;
      walk(way, 30);
      farthest = std::max(farthest, std::abs(leader.object().worldPosition().x - before));
    }
    EXPECT_GT(farthest, 0.1f) << "from " << place.x;
    save.Chr_RideOff(0);
  }
}

TEST_F(CharactersTest, WhoIsPutIntoAWallCanWalkOutButNotBack) {
  ground({".......", "...#...", "......."});
  MainPlayerController& leader = party(cell(0, 0));
  characters.Player_SetPosition(3, 1);
  walk({1, 0}, 60);
  EXPECT_GT(leader.object().worldPosition().x, cell(4, 1).x);
  characters.Player_SetPosition(4, 1);
  walk({-1, 0}, 60);
  EXPECT_NEAR(leader.object().worldPosition().x, cell(4, 1).x, 0.02f);
}

TEST_F(CharactersTest, TheOthersFollowInAFile) {
  ground({"............", "............", "............"});
  MainPlayerController& leader = party(cell(1, 0), 2);
  auto follower = [&](int i) { return characters.SubPlayer_GetTransform(i)->worldPosition(); };
  walk(RIGHT, 20);
  EXPECT_EQ(follower(0), cell(1, 0)) << "they wait until there is room";
  walk(RIGHT, 80);
  walk(DOWN, 15);  // around the corner they keep to his way
  const Vec2 at = leader.object().worldPosition();
  const float down = cell(0, 0).y - at.y;
  EXPECT_NEAR(follower(0).y, cell(0, 0).y, 1e-4f);
  EXPECT_NEAR(follower(0).x, at.x - (0.4f - down), 1e-3f);
  EXPECT_NEAR(follower(1).x, at.x - (0.8f - down), 1e-3f);
  using Look = Chara_GraphicInterface;
  EXPECT_EQ(characters.SubPlayer_GetAnimCtrl(1)->GetAction(), Look::eFixActionType::Move);
  walk({}, 30);
  for (int i : {0, 1}) {
    EXPECT_EQ(characters.SubPlayer_GetAnimCtrl(i)->GetAction(), Look::eFixActionType::Idle);
    EXPECT_EQ(characters.SubPlayer_GetAnimCtrl(i)->m_dir, Look::ePlayDir::Right);
  }
  // Called together, they walk into him.
  int frames = 0;
  for (; !characters.Player_PartyCall(false) && frames < 200; ++frames) step();
  EXPECT_GT(frames, 20);
  EXPECT_LT(frames, 60);
  EXPECT_FALSE(characters.Player_CheckPartyExist());
}

TEST_F(CharactersTest, FiguresTurnToWhereTheyGo) {
  using Look = Chara_GraphicInterface;
  struct Case {
    Vec2 dir;
    int dirs;  // of the sheet
    int facing, number;
  };
  for (const Case& c :
       {Case{{1, -1}, Chara_Xml::eXmlType::Eight_Dir, Look::ePlayDir::Down_Right, 9},
        {{1, -1}, Chara_Xml::eXmlType::Four_Dir, Look::ePlayDir::Down, 4},
        {{1, 0}, Chara_Xml::eXmlType::Eight_Dir, Look::ePlayDir::Right, 10},
        {{1, 0}, Chara_Xml::eXmlType::Four_Dir, Look::ePlayDir::Right, 5},
        {{-1, 0.1f}, Chara_Xml::eXmlType::Four_Dir, Look::ePlayDir::Left, 7},
        {{1, 0}, Chara_Xml::eXmlType::Other, Look::ePlayDir::Down, 0}}) {
    Chara_Xml& look = Object::create("look").add<Chara_Xml>();
    look.Initialize(nullptr, false, c.dirs, 0, 1);
    look.SetAnimationFromDirection(c.dir, Look::eFixActionType::Move, false);
    EXPECT_EQ(std::pair(look.m_dir, look.AnimNumber), std::pair(c.facing, c.number));
    look.SetAnimationFromDirection({}, Look::eFixActionType::Idle, false);
    EXPECT_EQ(look.m_dir, c.facing) << "who stands still keeps looking there";
  }
}

TEST_F(CharactersTest, WhoStandsLowerIsDrawnInFront) {
  ground(std::vector<std::string>(10, "....."));
  auto& layers = managers.add<CharaLayerManager>();
  using Layer = CharaLayerManager::eLayerType;
  auto sprite = [&](float y, int type, int order, int priority) {
    Object& object = Object::create("sprite");
    object.setWorldPosition({0, y});
    auto& drawn = object.add<SpriteRenderer>();
    layers.EntryList(object, {type, order, priority}, &drawn);
    return &drawn;
  };
  SpriteRenderer *top = sprite(0, Layer::Default, 0, 0),
                 *middle = sprite(-1.2f, Layer::Default, 0, 0),
                 *before = sprite(-1.2f, Layer::Default, 0, 1),
                 *fixed = sprite(-2, Layer::Overlay, 5, 0);
  step();
  EXPECT_EQ(top->order, -30000);
  EXPECT_NEAR(middle->order, 0, 1);
  EXPECT_GT(before->order, middle->order);
  EXPECT_EQ(fixed->order, 5);
}
}  // namespace
