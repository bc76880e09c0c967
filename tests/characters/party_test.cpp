/*
 * Moves the party over small drawn maps and checks where its figures end up, which way they look
 * and how they are drawn. A walking test lays the ground, which gives walls, heights and edges,
 * makes the party and lets the leader go for a number of frames; followers, persons and vehicles
 * are reached through the character manager. Other tests cover emotions, riding, what is cleared
 * for the title and the drawing order. Distances follow from the cell of 0.24, whose middle is
 * 0.12 from its sides.
 */
#include "characters/a_star.h"
#include "characters/characters_test.h"
#include "core/scene_names.h"
#include "field/map_scene.h"
#include "frame/effects/qv_xml_anim_ctrl.h"

namespace {
using eRider = MapScene::eRider;
constexpr Vec2 UP{0, 1}, DOWN{0, -1}, LEFT{-1, 0}, RIGHT{1, 0};

TEST_F(CharactersTest, TheLeaderStopsAtWhatHeCannotEnter) {
  // He climbs 4, 5 and 6 one by one, but can't get from 4 up to 8. The ship goes from 9 to 8 and
  // can't get from there onto 4.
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
    // His position is at his feet, on the lower edge of the cell. Half a cell is added so that the
    // point lies in the middle of the cell and not on a border.
    Util_Game::ConvertMapCoordinateToGrid(leader.object().worldPosition() + Vec2{0, 0.12f}, x, y,
                                          true, true);
    EXPECT_EQ(std::pair(x, y), std::pair(c.end_x, c.end_y));
  }
  leader.Move_SetPosition(cell(1, 1));
  leader.SetIsCollision(false);  // a scene may lead him anywhere
  walk(RIGHT, 60);
  EXPECT_GT(leader.object().worldPosition().x, cell(2, 1).x);
}

TEST_F(CharactersTest, TheLeaderIsLedAroundACorner) {
  ground({".....", "..#..", "....."});
  // The wall begins at x 0.48 and his middle is at 0.43, so his body meets it close to the corner
  // and he is moved aside.
  MainPlayerController& leader = party(cell(2, 2) - Vec2{0.17f, 0});
  walk(UP, 90);
  // The wall reaches from y -0.48 up to -0.24, so at -0.3 he is already beside it and no longer
  // below.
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
  // He starts at 0.12, the middle of the first cell, and half a cell more makes 0.24.
  EXPECT_NEAR(leader.object().worldPosition().x, 0.24f, 1e-5f);
  walk(RIGHT, 4);
  // Five frames of 0.12 are two and a half cells, yet one question uses up the whole ones.
  EXPECT_TRUE(leader.CheckMoveDistanceOverOneChipSize());
  EXPECT_FALSE(leader.CheckMoveDistanceOverOneChipSize()) << "the rest stays for the next cell";
}

TEST_F(CharactersTest, DashingIsFaster) {
  ground({std::string(20, '.')});
  MainPlayerController& leader = party({});
  float way[2];
  for (const bool dash : {false, true}) {
    leader.Move_SetPosition(cell(0, 0));
    characters.SetMainPlayerMoveDirection(RIGHT, dash);
    walk(RIGHT, 60);
    // The flag serves as the index: 0 holds the walk and 1 the dash.
    way[dash] = leader.object().worldPosition().x - cell(0, 0).x;
    EXPECT_EQ(leader.GetAnimCtrl()->AnimSpd, dash ? 1 : 0.5f);
    EXPECT_EQ(characters.GetChrAnimSpdUseDash(), dash ? 12 : 6);
  }
  EXPECT_NEAR(way[1], 2 * way[0], 0.01f);
}

TEST_F(CharactersTest, WhoStandsInsideSomebodyCanWalkOutButNotBack) {
  ground({"......"});
  make(person(1, 2, 0));
  MainPlayerController& leader = party({});
  for (const bool seen : {true, false}) {
    // He is put there once while switched off, and must get out just the same when he is back.
    leader.SetActive(seen);
    characters.Party_SetPositionToNpc(1, false);
    leader.SetActive(true);
    walk(RIGHT, 60);
    const float outside = leader.object().worldPosition().x;
    // The person stands in the middle of cell 2, at 0.6, and reaches 0.12 to each side, so with
    // 0.2 more the leader's middle is clear of him.
    EXPECT_GT(outside, 0.6f + 0.2f) << "put there " << (seen ? "seen" : "hidden");
    walk(LEFT, 120);
    EXPECT_GT(leader.object().worldPosition().x, 0.6f + 0.2f);
  }
}

// It may end a rounding error away, and no key would move him then.
TEST_F(CharactersTest, ARouteToWhereHeStandsIsOver) {
  ground({"..."});
  const Vec2 here = cell(1, 0);
  MainPlayerController& leader = party(here);
  // A route made by hand instead of searched: one target, which is the next float to the right of
  // where he stands.
  AStar::ROOTS_POS = {{std::nextafter(here.x, 1.0f), here.y}};
  AStar::ROOT_POS_INDEX = 1;
  leader.Tgt_Register();
  walk({}, 2);
  EXPECT_FALSE(leader.Tgt_IsEnable());
}

// He takes more room then.
TEST_F(CharactersTest, WhoMountsInANarrowPlaceCanStillMove) {
  ground({"......", ".4444.", ".4499.", "......"});
  make(person(1, 2, 0));
  join({0});
  MainPlayerController& leader = party({});
  // Beside the person, at the left edge of the map, and right above the high ground.
  for (const Vec2 place : {cell(3, 0), cell(0, 1), cell(3, 1)}) {
    leader.Move_SetPosition(place);
    walk(UP, 5);
    save.Vnk_Ride(0, 0, false, false);
    float farthest = 0;
    for (const Vec2 way : {RIGHT, LEFT}) {
      const float before = leader.object().worldPosition().x;
      walk(way, 30);
      // One free side is enough, so the longer of the two ways counts.
      farthest = std::max(farthest, std::abs(leader.object().worldPosition().x - before));
    }
    EXPECT_GT(farthest, 0.1f) << "from " << place.x;
    // On foot again, so that he comes to the next place with his smaller body.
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
  // From the middle of his cell the wall is 0.12 away; moving 0.02 at most means that his body
  // reaches at least 0.10 to the side.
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
  // The followers keep a distance along his way, not in a straight line. If he has gone 0.25 down,
  // the first one, 0.4 behind, still has 0.15 to go to the corner and is in the upper row. The
  // second is 0.8 behind in the same manner.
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
  // The bound of 200 makes a call that doesn't come to its end fail below instead of running on.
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
  // The numbers fit one block of animations for an action, as long as the sheet has directions.
  // With four of them Move has Down at 4, Right at 5 and Left at 7; with eight, Down_Right is 9
  // and Right is 10, one and two past 8. A sheet with four directions shows Down for a diagonal,
  // and one of the other kind stays at 0.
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

TEST_F(CharactersTest, TheyLookAtWhomASceneNames) {
  ground(std::vector<std::string>(6, "......"));
  make(person(7, 4, 1));
  join({1, 2});
  const MainPlayerController& leader = party(cell(2, 1), 1);
  // The follower is now two cells below the leader. Seen from him, the person on (4, 1) is two
  // cells to the right and two up, hence Up_Right; seen from the leader on (2, 1) it is Right.
  characters.SubPlayer_GetCtrl(0)->Move_SetPosition(cell(2, 3));
  using Dir = Chara_GraphicInterface::ePlayDir;
  // 101 and 102 stand for the joined 1 and 2, while 115 is nobody in this party; the person goes
  // by the id of his record.
  constexpr int FIRST = 101, SECOND = 102, NOBODY = 115, PERSON = 7;
  struct Case {
    const char* what;
    std::function<void()> turn;
    int leader, follower;
  };
  for (const Case& c : std::initializer_list<Case>{
           {"a person", [&] { characters.MainPlayer_SetDirectionToNPC(PERSON); }, Dir::Right,
            Dir::Left},
           {"a follower", [&] { characters.MainPlayer_SetDirectionToNPC(SECOND); }, Dir::Down,
            Dir::Left},
           {"himself", [&] { characters.MainPlayer_SetDirectionToNPC(FIRST); }, Dir::Left,
            Dir::Left},
           {"nobody", [&] { characters.MainPlayer_SetDirectionToNPC(NOBODY); }, Dir::Left,
            Dir::Left},
           {"all to a person", [&] { characters.SubPlayer_SetDirectionToNPC(PERSON); }, Dir::Left,
            Dir::Up_Right},
           {"all to the leader", [&] { characters.SubPlayer_SetDirectionToNPC(FIRST); }, Dir::Left,
            Dir::Up},
           {"one to a person", [&] { characters.SubPlayer_SetDirToNPC(SECOND, PERSON); }, Dir::Left,
            Dir::Up_Right},
           {"one to the leader", [&] { characters.SubPlayer_SetDireToPlayer(SECOND); }, Dir::Left,
            Dir::Up},
           {"persons have their own way", [&] { characters.SubPlayer_SetDirToNPC(PERSON, FIRST); },
            Dir::Left, Dir::Left}}) {
    // Both look left before each case. No turn here ends in that direction, so Left in the table
    // means that the figure was not turned.
    characters.MainPlayer_SetDirection(Dir::Left);
    characters.SubPlayer_GetAnimCtrl(0)->SetAnimationFromDirection(LEFT, true);
    c.turn();
    EXPECT_EQ(leader.GetAnimCtrl()->m_dir, c.leader) << c.what;
    EXPECT_EQ(characters.SubPlayer_GetAnimCtrl(0)->m_dir, c.follower) << c.what;
  }
}

TEST_F(CharactersTest, AnEmotionEndsInTheLookBeforeIt) {
  ground({"..."});
  MainPlayerController& leader = party({});
  // The shadow is made before RequestAllCache, so that its renderer can be found there.
  Object& shadow = Object::create("shadow", &leader.object());
  shadow.add<SpriteRenderer>();
  leader.RequestAllCache();
  auto sheet = [&](const char* name, bool shadowless) -> Qv_XmlAnim_Data* {
    auto data = Qv_XmlAnim_Data::standIn(name);
    data->m_frames.assign(Qv_XmlAnim_Data::FRAME_LENGTH, 0);
    // The last entry decides whether the figure goes without a shadow while this sheet is shown.
    data->m_frames.back() = shadowless;
    return &resource(name, std::move(data));
  };
  Qv_XmlAnim_Data *usual = sheet("usual", false), *joy = sheet("joy", true),
                  *anger = sheet("anger", false);
  auto& look = dynamic_cast<Chara_Xml&>(*leader.GetAnimCtrl());
  leader.Anim_SetXml(usual);
  look.SetAnimationNumber(3, true);
  EXPECT_TRUE(leader.Shadow_GetRenderer()->isEnabled());

  leader.Anim_SetEmoXml(joy, 2);
  EXPECT_EQ(std::pair(look.GetXmlData(), look.AnimNumber), std::pair(joy, 2));
  EXPECT_FALSE(leader.Shadow_GetRenderer()->isEnabled()) << "who jumps has none";
  // A second emotion on top of the first: the look to return to is still the usual one with number
  // 3, not the first emotion.
  leader.Anim_SetEmoXml(anger, 1);
  look.GetCtrl()->m_anim_timer = 5;
  CharacterManager::SetEmoAction(*look.GetCtrl(), 4);
  EXPECT_EQ(look.GetCtrl()->GetAnimationNumber(), 4);
  EXPECT_EQ(look.GetCtrl()->m_anim_timer, 5) << "it goes on where it is";
  // The second time there is nothing left to revert, and the look must stay as it is.
  for (int i : {0, 1}) {
    leader.Anim_RevertPrevXml();
    EXPECT_EQ(std::pair(look.GetXmlData(), look.AnimNumber), std::pair(usual, 3)) << i;
  }
  EXPECT_TRUE(leader.Shadow_GetRenderer()->isEnabled());
}

TEST_F(CharactersTest, OnlyFightersCountAsRiders) {
  join({1, 5});
  constexpr int GUEST = 5;
  // The guest rides alone here, which doesn't count; further down 1 mounts as well.
  save.Vnk_Ride(0, GUEST, false, false);
  EXPECT_FALSE(characters.Party_CheckRideVarnek());
  save.Vnk_Ride(1, 1, false, false);
  EXPECT_TRUE(characters.Party_CheckRideVarnek());
}

TEST_F(CharactersTest, TheTitleForgetsAllButTheVehicles) {
  characters.AllCreateRootObject(false);
  // The root with this tag comes from AllCreateRootObject, which therefore has to run first.
  Object& people = *World::tagged(TagName::MapNpcData);
  Object::create("person", &people).add<NPCController>();
  Object::create("boat", World::tagged(TagName::MapRiderData)).add<RiderController>();
  characters.Rider_Entry(component<RiderController>("boat"));
  characters.AllDestroyRootObject();
  step();
  EXPECT_TRUE(characters.m_npcs.empty());
  EXPECT_FALSE(exists("person"));
  EXPECT_EQ(characters.m_rider.size(), 1u);
  EXPECT_TRUE(exists("boat"));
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
  // The order grows on the way down, from -30000 at the upper edge. Ten rows are 2.4 high, so -1.2
  // is half way and gets about 0.
  EXPECT_EQ(top->order, -30000);
  EXPECT_NEAR(middle->order, 0, 1);
  EXPECT_GT(before->order, middle->order);
  EXPECT_EQ(fixed->order, 5);
  // Once out of the list, a sprite keeps the order it had, even when it moves down to -2.
  layers.ClearList();
  top->object().setWorldPosition({0, -2});
  step();
  EXPECT_EQ(top->order, -30000);
}
}  // namespace
