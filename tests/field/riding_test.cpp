/*
 * Plays through rides of two kinds, vehicles on the map and Varnek that members of the party
 * mount. The Riding fixture sets flags and party before a map is entered, and its helpers put the
 * leader somewhere, wait for a ride to begin or end and close windows; VarnekRiding builds on it.
 * A ride shows in several places that must agree, so tests compare the save, which knows who rides
 * what, with the figures and waiting vehicles in characters and with the animation data in the
 * cache. On foot the party has its own looks and two followers, in a vehicle neither.
 */
#include "characters/emotion_controller.h"
#include "characters/move_camera.h"
#include "characters/rider_ui_controller.h"
#include "characters/warp_contlloer.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "field/riding/map_riding.h"
#include "field/scene/map_menu.h"
#include "field/widgets/map_minimap.h"
#include "frame/windows/ui_manager.h"
#include "support/field_test.h"

// Vehicles on the world map, and Varnek in town.
namespace {
using Dir = Chara_GraphicInterface::ePlayDir;
constexpr const char *WORLD = "W00_A_低い国", *TOWN = "T00_A_オルナ", *FLATS = "D00_A_干潟";
constexpr const char* OFF_BUTTON = "ride/off/button";

struct Riding : FieldTest {
  Riding() {
    flags().ms_EV_EF_OFF(ConstantName::FLG_OPENING);
    // Battles would break into the walks and shift every place that is checked after them.
    flags().ms_EV_EF_ON(ConstantName::FLG_ENCNT_DISABLE);
    flags().ms_EV_EF_ON(ConstantName::FLG_SUPPLY_ENABLE);
    // These two are the followers, hence the 2 that followersSeen() has to give on foot.
    join(1);
    join(2);
  }
  static EventManager& flags() { return *EventManager::Instance(); }
  static MapRiding& riding() { return MapScene::Live()->Riding(); }
  static Vec2 cell(int x, int y) { return Util_Game::ConvertGridToMapCoordinate(x, y, false); }
  static bool isAt(Vec2 a, Vec2 b) { return (a - b).length() < 0.011f; }  // as saves keep places
  static bool asks() { return UIManager::Instance()->SysMes_IsEnabled(); }

  void join(int id) {
    save->Chr_SetEntry(id, false);
    save->Party_Entry(id, false);
  }
  // The leader is put down without walking, so the line of followers has to be started afresh from
  // the new place.
  void stand(Vec2 place, int dir = Dir::Down) {
    characters->m_main_ctrl->Move_SetPosition(place);
    characters->Player_PartyFollowInitialize();
    characters->MainPlayer_SetDirection(dir);
    wait(0.6);
  }
  // Right after the input no staging may have begun yet, and the second wait alone would end at
  // once. The first pause gives it time to start.
  void staged() {
    wait(0.3);
    stepUntil([] { return !riding().IsStaging(); }, 5);
    wait(0.3);
  }
  // Return gives the answer under the cursor. The window has to be up for a moment before the key
  // counts, and gone before the test goes on.
  void dismiss() {
    ASSERT_TRUE(asks());
    wait(0.5);
    press("Return");
    stepUntil([] { return !asks(); }, 2);
    wait(0.3);
  }
  // A follower can be out of sight in two ways, by an inactive object or by a figure that is not
  // drawn, so both have to be right.
  int followersSeen() {
    return std::ranges::count_if(characters->m_sub_ctrls, [](SubPlayerController* follower) {
      return follower->object().activeInTree() && follower->GetAnimCtrl()->IsViewEnable();
    });
  }
  // p is a position in the party and not the ID of a character. Tests compare the result with the
  // data that the cache holds for a person, a vehicle or a Varnek.
  Qv_XmlAnim_Data* lookAt(int p) {
    return characters->Party_GetFigure(p)->object().get<Chara_Xml>()->GetXmlData();
  }
  float zoom() { return component<MoveCamera>().m_zoom; }
};

TEST_F(Riding, TheBoatGoesFromBeachToBeach) {
  // Set before the map is entered, so that the boat is already moored there on arrival.
  save->User_SetUmiData(true, cell(16, 29), Dir::Down);
  enter(WORLD, 4);
  // This cell lies right above the boat, and stand() faces down unless told otherwise, so Return
  // is meant for the boat.
  stand(cell(16, 28));
  screenshot("ride_boat_moored");
  press("Return");
  staged();
  ASSERT_EQ(save->User_GetRiderType(), eRider::Umi);
  // While it is ridden the boat must not also lie at its mooring.
  EXPECT_FALSE(characters->Rider_GetObject(eRider::Umi));
  EXPECT_EQ(followersSeen(), 0);

  press("Down", 60);
  EXPECT_LT(leader().y, cell(16, 30).y);
  screenshot("ride_boat");
  for (int language : {eLocaleLanguage::EN, eLocaleLanguage::JP}) {
    speak(language);
    expectFit();
  }
  // Out at sea there is nowhere to get off, so the button brings up a message and the ride goes
  // on.
  tap(object(OFF_BUTTON));
  wait(0.4);
  screenshot("ride_boat_refused");
  dismiss();
  EXPECT_EQ(save->User_GetRiderType(), eRider::Umi);

  // Held long enough to run into the beach. The boat has to stop while it is still below the cell
  // from which it was boarded.
  press("Up", 120);
  const Vec2 at_sea = leader();
  EXPECT_LT(at_sea.y, cell(16, 28).y) << "it doesn't run aground";
  press("Return");
  staged();
  EXPECT_FALSE(save->User_IsRiderEnable());
  EXPECT_EQ(followersSeen(), 2);
  EXPECT_EQ(lookAt(0), cache->PartyXmls_GetOf(0));
  // The boat stays where it was at sea and not where the party now stands. The tolerance allows
  // for the coarser places in a save.
  EXPECT_LT((save->User_GetUmiPos() - at_sea).length(), 0.02f);
  EXPECT_EQ(save->User_GetUmiDir(), Dir::Left);
  screenshot("ride_boat_landed");

  press("Down", 60);
  // Walking towards the water must leave him on level ground. The point is taken 0.02 above his
  // feet, because these can lie on the border of a cell.
  EXPECT_EQ(TileMap::current()->stepAt(leader() + Vec2{0, 0.02f}), TileMap::kLevel);
  press("Return");
  staged();
  EXPECT_EQ(save->User_GetRiderType(), eRider::Umi) << "it is within reach where it was left";
}

TEST_F(Riding, TheBoatIsSteeredAndLandedByTapsAlone) {
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Click);
  save->User_SetUmiData(true, cell(16, 29), Dir::Down);
  MapScene& map = enter(WORLD, 4);
  // Taps the middle of a cell and waits until the target is gone. That also holds where a tap sets
  // no target, so what happened must be checked separately.
  auto go = [&](int x, int y) {
    tap(map.m_cam_main->worldToScreen(cell(x, y) + Vec2{0, 0.12f}));
    stepUntil([&] { return !characters->MainPlayer_CheckTgtEnable(); }, 10);
    wait(0.6);
  };
  go(16, 29);
  EXPECT_FALSE(save->User_IsRiderEnable()) << "the first tap only leads beside it";
  go(16, 29);
  staged();
  ASSERT_EQ(save->User_GetRiderType(), eRider::Umi);
  go(16, 32);
  EXPECT_EQ(leader(), cell(16, 32));
  go(19, 29);
  go(16, 28);  // along the beach
  tap(object(OFF_BUTTON));
  staged();
  EXPECT_FALSE(save->User_IsRiderEnable());

  go(16, 28);
  Map_Minimap& minimap = map.Widgets().Minimap();
  // The icon is deleted first, so that finding it again shows that the next call has made it; -1
  // means not found.
  minimap.IconDelete(Map_Minimap::ICON_ID_RIDER_SEA);
  characters->Rider_CreateMinimapIcon(map);
  EXPECT_NE(minimap.IconSearchP(Map_Minimap::ICON_ID_RIDER_SEA), -1);
  const Object& boat = *characters->Rider_GetObject(eRider::Umi);
  // Taps the sign above the boat instead of the boat, which has to begin the ride just as well.
  tap(map.m_cam_main->worldToScreen(boat.below<EmotionController>()->GetSpriteBounds().center()));
  staged();
  EXPECT_EQ(save->User_GetRiderType(), eRider::Umi);
}

TEST_F(Riding, TheBalloonCrossesAllAndLandsOnOpenGroundOnly) {
  save->User_SetSoraData(true, cell(17, 25), Dir::Down);
  enter(WORLD, 4);
  // Taken on foot, since the ride changes the zoom by 0.8 and the landing has to bring back
  // exactly this value.
  const float ground_zoom = zoom();
  stand(cell(17, 26), Dir::Up);
  screenshot("ride_balloon_waits");
  press("Return");
  staged();
  ASSERT_EQ(save->User_GetRiderType(), eRider::Sora);
  EXPECT_FLOAT_EQ(zoom(), ground_zoom - 0.8f);
  EXPECT_TRUE(characters->m_main_ctrl->Shadow_GetRenderer()->isEnabled());

  press("Down", 70);
  EXPECT_EQ(TileMap::current()->stepAt(leader()), TileMap::kSea);
  screenshot("ride_balloon");
  // There is only sea below, so the key brings a message in place of a landing.
  press("Return");
  wait(0.3);
  dismiss();

  stand(cell(47, 38));
  EXPECT_EQ(cache->m_map_name, WORLD) << "the trench isn't entered from the air";
  // Button and key are separate ways to ask for the landing, and both have to be refused without
  // any staging.
  for (const bool by_touch : {true, false}) {
    wait(1);  // the key rests for a while after a window
    by_touch ? tap(object(OFF_BUTTON)) : press("Escape", 20);
    wait(0.3);
    EXPECT_FALSE(riding().IsStaging());
    dismiss();
  }

  stand(cell(49, 41), Dir::Left);
  tap(object(OFF_BUTTON));
  staged();
  EXPECT_FALSE(save->User_IsRiderEnable());
  EXPECT_FLOAT_EQ(zoom(), ground_zoom);
  // Unlike the boat, the balloon is left in the very cell where the party gets off.
  EXPECT_TRUE(isAt(characters->Rider_GetObject(eRider::Sora)->worldPosition(), cell(49, 41)));
  EXPECT_EQ(followersSeen(), 2);
  press("Left", 20);
  screenshot("ride_balloon_landed");
}

TEST_F(Riding, AVehicleIsStillRiddenAfterALoad) {
  using eFrom = MapRequest::eFrom;
  enter(WORLD, 4);
  const float ground_zoom = zoom();
  // Three vehicles times three ways to arrive make nine rounds, each named by the trace.
  for (int rider : {eRider::Sora, eRider::Umi, eRider::Riku})
    for (eFrom from : {eFrom::SavedGame, eFrom::Battle, eFrom::MapChange}) {
      SCOPED_TRACE(std::to_string(rider) + " from " + std::to_string(static_cast<int>(from)));
      // Starts the ride without a vehicle standing near, so all of them can be tried from the same
      // place.
      riding().Rider_SetupUI(rider);
      staged();
      // A saved game and a battle bring back the leader's place from different sources, so both
      // the save and the cache are filled.
      MapScene::Live()->SaveDataCreate();
      cache->m_playerPrevPosition = leader();
      // After a battle the map has a new scene. The other two cases go on in the one that is
      // there.
      if (from == eFrom::Battle) {
        loadScene("unique/Scenes/Map");
        step();
      }
      // With rider_off false the ride has to survive the change of map. The enter() further down
      // ends it.
      MapScene::Live()->Load_RequestMapChange(
          {.map_name = WORLD, .locat_number = 4, .from = from, .rider_off = false});
      ready();
      EXPECT_EQ(riding().GetRider(), rider);
      EXPECT_EQ(lookAt(0), cache->Rider_GetXml(rider));
      EXPECT_EQ(followersSeen(), 0);
      EXPECT_FLOAT_EQ(zoom(), ground_zoom - (rider == eRider::Sora ? 0.8f : 0));
      EXPECT_EQ(component<Group>("ride/off").opacity, 1);

      // Getting off has to undo all that the ride changed: followers, zoom and the shift of the
      // figure. Something left over would also spoil the next round.
      enter(WORLD, 4);
      EXPECT_FALSE(save->User_IsRiderEnable());
      EXPECT_EQ(followersSeen(), 2);
      EXPECT_FLOAT_EQ(zoom(), ground_zoom);
      EXPECT_EQ(characters->MainPlayer_GetAnimCtrl()->CreateChildObject().localPosition(), Vec2{});
    }
}

TEST_F(Riding, TheLandVehicleWaitsOnArrivalAndIsLeftAnywhere) {
  flags().ms_EV_EF_ON(ConstantName::FLG_RIDER_RIKU);
  // With the flag and this setting in place before the map is entered, the party arrives already
  // riding, without any key or tap.
  save->User_SetRiderSetup(1);
  enter(WORLD, 4);
  ASSERT_EQ(riding().GetRider(), eRider::Riku);
  tap(object(OFF_BUTTON));
  staged();
  EXPECT_FALSE(save->User_IsRiderEnable());
  EXPECT_EQ(followersSeen(), 2);
}

TEST_F(Riding, TheLandVehicleIsHeardOnlyWhileItDrives) {
  enter(WORLD, 4);
  stand(cell(16, 27));
  riding().Rider_SetupUI(eRider::Riku);
  staged();
  // The engine is the one sound expected to loop here. A channel that loops but is muted counts as
  // silent.
  auto heard = [] {
    const auto channels = AudioManager::GetAudioObject()->getAll<Channel>();
    // The first one is the music's.
    return std::any_of(channels.begin() + 1, channels.end(),
                       [](Channel* c) { return c->loop() && c->playing() && !c->mute(); });
  };
  EXPECT_FALSE(heard());
  hold("Left");
  int frames = 0;
  for (int frame = 0; frame < 30; ++frame, step()) frames += heard();
  // Up to four of the 30 frames may be silent, which leaves the sound a moment to set in.
  EXPECT_GT(frames, 25);
  letGo("Left");
  step(5);
  EXPECT_FALSE(heard());
}

TEST_F(Riding, TheMenuIsAskedForARideAndItsEnd) {
  MapScene& map = enter(WORLD, 4);
  // What is asked for inside the menu takes effect when it closes, so the helper waits for the map
  // and then for a possible staging before anything is checked.
  auto fromMenu = [&](const std::function<void()>& ask) {
    press("X");
    stepUntil([&] { return map.Menu().Menu_IsEnable(); }, 2);
    ask();
    map.Menu().Menu_RequestFinish();
    wait(0.5);
    ready();
    staged();
  };
  fromMenu([&] { map.Menu().Menu_SetRider(eRider::Riku); });
  EXPECT_EQ(save->User_GetRiderType(), eRider::Riku);
  fromMenu([&] { map.Menu().Menu_SetRideOFF(); });
  EXPECT_FALSE(save->User_IsRiderEnable());

  // Ride and change of map are asked for in the same visit, and only the change may be carried
  // out.
  fromMenu([&] {
    map.Menu().Menu_SetRider(eRider::Riku);
    map.Menu().Menu_SetMapChange(FLATS, 0);
  });
  EXPECT_EQ(cache->m_map_name, FLATS);
  // A visit that asks for nothing shows that the dropped ride was not merely kept for the next
  // time the menu closes.
  fromMenu([] {});
  EXPECT_FALSE(save->User_IsRiderEnable()) << "the way to another map was taken instead";
}

TEST_F(Riding, TheDungeonVehicleComesAlongButNotIntoTown) {
  enter(FLATS);
  riding().Rider_SetupUI(eRider::Dungeon);
  staged();
  // The same plain enter() ends a ride on the other three vehicles, as
  // AVehicleIsStillRiddenAfterALoad checks, but this one has to stay.
  enter(WORLD);
  EXPECT_EQ(riding().GetRider(), eRider::Dungeon);
  EXPECT_EQ(lookAt(0), cache->Rider_GetXml(eRider::Dungeon));
  enter(TOWN);
  EXPECT_FALSE(save->User_IsRiderEnable());
  EXPECT_EQ(lookAt(0), cache->PartyXmls_GetOf(0));
}

TEST_F(Riding, EachVehicleIsCalledWhereItCanGo) {
  using namespace RiderUIController;
  enter(WORLD, 4);
  stand(cell(16, 28));
  EXPECT_FALSE(IsReleaseAll() || IsCanUseAll());
  for (int flag :
       {ConstantName::FLG_RIDER_RIKU, ConstantName::FLG_RIDER_UMI, ConstantName::FLG_RIDER_SORA})
    flags().ms_EV_EF_ON(flag);
  // The first round is on the world map beside the sea and the second in town. The flags stay set,
  // so only what depends on the place may change.
  for (bool in_the_open : {true, false}) {
    EXPECT_EQ(IsCanUse(eRider::Riku) && IsCanUse(eRider::Sora), in_the_open);
    EXPECT_EQ(IsCanUseUmi(), in_the_open) << "before the sea";
    EXPECT_EQ(IsCanUseAll(), in_the_open);
    EXPECT_TRUE(IsReleaseAll() && IsRelease(eRider::Riku));
    // IsRelease() says no for the boat even though its flag is set. The boat has a question of its
    // own, IsCanUseUmi().
    EXPECT_FALSE(IsRelease(eRider::Umi) || IsCanUse(eRider::Dungeon));
    EXPECT_FALSE(IsReleaseDungeon() || IsCanUseDungeon());
    if (in_the_open) enter(TOWN, 0);
  }
}

TEST_F(Riding, FromTheAirOneWayLeadsOnAndFromTheSeaNone) {
  MapScene& map = enter(TOWN, 0);
  // Takes away the town's own warps, so that only those made below can lead on.
  characters->Warp_Clear();
  auto leadsOn = [&](int rider) {
    // Changes only the save, with no staging and no new figure, because the check asks for no more
    // than the kind of ride.
    save->User_SetRiderEnable(true, rider);
    return characters->Warp_IsCollPlayer(map);
  };
  MapDataWarp everywhere;
  everywhere.m_coll_rect_w = everywhere.m_coll_rect_h = 99;
  everywhere.m_goto_map_name = TOWN;
  // Each round asks before it adds a warp, so the balloon is refused with 0 to 33 of them. The
  // 34th lets it through, while the boat is refused with all 34 there.
  for (int way = 1; way <= 34; ++way) {
    EXPECT_FALSE(leadsOn(eRider::Sora));
    Object::create("way").add<WarpContlloer>().Register(everywhere, false);
  }
  EXPECT_FALSE(leadsOn(eRider::Umi));
  EXPECT_TRUE(leadsOn(eRider::Sora));
}

// --- Varnek

struct VarnekRiding : Riding {
  void give(int varnek, int chr) {
    // Entered under the garage's map ID, the Varnek stands on no map and can be mounted from
    // anywhere.
    save->Vnk_SetEntry(varnek, ConstantName::VNK_GARRAGE_ID, 0, 0);
    save->Vnk_Ride(varnek, chr, false, false);
  }
  void getOff(const std::string& button) {
    tap(object("ride/varnek/row/" + button));
    wait(0.3);
  }
  // Walks up to it from above and checks it.
  void check(int varnek) {
    // The leader faces down by default and 0.3 is a little more than one cell, so the Varnek is
    // right in front of him.
    stand(save->Vnk_GetPos(varnek) + Vec2{0, 0.3f});
    press("Return");
    wait(0.3);
  }
  const Vec2 square = cell(30, 16);
};

TEST_F(VarnekRiding, AnyMemberGetsOffAndOnAgain) {
  constexpr int PIM = 5;
  // Nobody is tied to a place in the party, and there may be gaps.
  save->Party_EntryByPos(0, 2);
  save->Party_EntryByPos(2, 0);
  save->Chr_SetEntry(PIM, false);
  // Position 3 stays empty, so this member comes after a gap. Character 2 now leads and character
  // 0 is at position 2.
  save->Party_EntryByPos(4, PIM);
  enter(TOWN, 0);
  for (int chr : {2, 0, PIM}) {
    SCOPED_TRACE(chr);
    // Characters 2, 0 and 5 get Varnek 2, 0 and 2 and stand at positions 0, 2 and 4, so no test
    // value can be taken for another by chance of being equal throughout.
    const int varnek = chr % 3, p = save->Party_GetChrPosFromID(chr);
    give(varnek, chr);
    // give() works on the save, and the figures take over the ride when the map is entered again.
    enter(TOWN, 0);
    stand(square);
    EXPECT_EQ(lookAt(p), cache->VarnekXmls_Get(varnek));
    screenshot("ride_varnek_" + std::to_string(chr));

    wait(1);  // the key rests for a while after a script
    press("C");
    wait(0.3);
    EXPECT_FALSE(save->Chr_IsRideVarnek(chr));
    EXPECT_EQ(lookAt(p), cache->PartyXmls_GetOf(chr));
    ASSERT_TRUE(characters->Varnek_GetCtrl(varnek));
    EXPECT_EQ(save->Vnk_GetMapID(varnek), cache->m_map_id);

    check(varnek);
    EXPECT_EQ(save->Chr_GetVarnekID(chr), varnek);
    EXPECT_FALSE(characters->Varnek_GetCtrl(varnek));
    EXPECT_EQ(isAt(leader(), square), p == 0) << "only the leader climbs in where it stands";
    // Here -1 stands for no Varnek. The rider gets off, so that the next round begins without one
    // and can use the same Varnek again.
    characters->RideVarnek(chr, -1);
  }
}

TEST_F(VarnekRiding, EachRiderHasAButton) {
  give(0, 0);
  give(1, 2);
  enter(TOWN, 0);
  stand(square);
  // The walk draws the party out into a line. Without it, a Varnek left at its rider's place could
  // not be told from one left at the leader's.
  press("Right", 40);
  wait(0.5);
  screenshot("ride_varnek_buttons");
  expectFit();
  // The button of somebody who rides nothing must not put a Varnek on the map.
  getOff("second");
  EXPECT_TRUE(characters->m_varnek.empty()) << "Ember is on foot";
  getOff("third");
  ASSERT_FALSE(save->Chr_IsRideVarnek(2));
  EXPECT_TRUE(isAt(characters->Varnek_GetCtrl(1)->object().worldPosition(),
                   characters->Party_GetFigure(2)->object().worldPosition()));
  EXPECT_TRUE(save->Chr_IsRideVarnek(0));
}

TEST_F(VarnekRiding, NobodyMountsFromAfar) {
  give(1, 1);
  enter(TOWN, 0);
  stand(square);
  getOff("second");
  // With its rider out of the party there is nobody to mount it, so checking it may only bring a
  // message.
  save->Party_Release(1, false);
  check(1);
  dismiss();
  EXPECT_FALSE(save->Chr_IsRideVarnek(1));
  EXPECT_TRUE(characters->Varnek_GetCtrl(1));

  // The same check and the same key now have another result: the Varnek leaves the map and gets
  // the garage's map ID.
  flags().ms_EV_EF_ON(ConstantName::FLG_GAME_CLEAR);  // now it can be stored
  check(1);
  dismiss();
  EXPECT_FALSE(characters->Varnek_GetCtrl(1));
  EXPECT_EQ(save->Vnk_GetMapID(1), ConstantName::VNK_GARRAGE_ID);
}

TEST_F(VarnekRiding, ATapLeadsBesideOneAndTheNextAsks) {
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Click);
  MapScene& map = enter(TOWN, 0);
  listen();
  const Vec2 parked = cell(27, 18);
  characters->Varnek_Create(2, cache->m_map_id, parked, true);
  stand(cell(28, 21));
  // Both rounds make the very same tap. After the first the leader only stands beside the Varnek,
  // and after the second the question is up.
  for (const bool there : {false, true}) {
    tap(map.m_cam_main->worldToScreen(parked + Vec2{0, 0.3f}));  // its head
    wait(1.5);
    EXPECT_EQ(asks(), there);
  }
}

TEST_F(VarnekRiding, WhoRidesAnotherOneSwitchesOrStoresIt) {
  give(0, 0);
  // Character 0 gets Varnek 1 last, so that is the one he rides, and Varnek 0 is free to be put in
  // the square.
  give(1, 0);
  enter(TOWN, 0);
  characters->Varnek_Create(0, cache->m_map_id, square, true);
  check(0);  // and not the thing behind the leader, which could be checked, too
  const Vec2 before = leader();
  screenshot("ride_varnek_switch");
  // Return accepts the switch. He climbs onto Varnek 0 in the square, and Varnek 1 is left where
  // he stood before.
  dismiss();
  EXPECT_EQ(save->Chr_GetVarnekID(0), 0);
  EXPECT_EQ(lookAt(0), cache->VarnekXmls_Get(0));
  EXPECT_TRUE(isAt(leader(), square));
  EXPECT_FALSE(characters->Varnek_GetCtrl(0));
  ASSERT_TRUE(characters->Varnek_GetCtrl(1));
  EXPECT_TRUE(isAt(save->Vnk_GetPos(1), before));

  // Varnek 1 is now above the square, so he turns up to check it.
  stand(square, Dir::Up);
  press("Return");
  wait(0.8);
  ASSERT_TRUE(asks());
  // The other answer to the same question: he stays on Varnek 0, and Varnek 1 goes to the garage.
  press("Backspace");
  stepUntil([] { return !asks(); }, 2);
  EXPECT_EQ(save->Chr_GetVarnekID(0), 0);
  EXPECT_FALSE(characters->Varnek_GetCtrl(1));
  EXPECT_EQ(save->Vnk_GetMapID(1), ConstantName::VNK_GARRAGE_ID);
}

TEST_F(VarnekRiding, WhoStandsWhereItDoesNotFitCannotMount) {
  give(1, 1);
  enter(TOWN, 0);
  characters->Varnek_Create(1, cache->m_map_id, square, true);
  stand(square + Vec2{0, 0.3f});
  characters->Party_GetFigure(1)->Move_SetPosition({-1, 1});  // beyond the walls
  characters->Varnek_Get(0);
  wait(0.3);
  Group& widgets = MapScene::Live()->Widgets().UI_GetMapUIGroup();
  // The map's widgets give way to the message and have to come back once it is closed, though no
  // ride has begun.
  EXPECT_EQ(widgets.opacity, 0);
  dismiss();
  EXPECT_EQ(widgets.opacity, 1);
  EXPECT_TRUE(characters->Varnek_GetCtrl(1));
  // The refusal must leave the Varnek as it was, so that it can still be stored afterwards.
  EXPECT_EQ(VarnekController::VarnekStore(1, false), 1);
  EXPECT_EQ(save->Vnk_GetMapID(1), ConstantName::VNK_GARRAGE_ID);
}

TEST_F(VarnekRiding, OneInTheNextColumnIsNotAhead) {
  enter(TOWN, 0);
  for (int x = 28; x < 34; ++x) {
    // He looks down at (x, 17) while the Varnek stands at (x + 1, 17), so only the column is
    // wrong. Several columns are tried, as rounding can differ between them.
    characters->Varnek_Create(1, cache->m_map_id, x + 1, 17, false);
    stand(cell(x, 16));
    EXPECT_FALSE(characters->m_varnek_around_alive) << x;
    // Removed in each round, or the one before would stand straight ahead in the next.
    characters->Varnek_RemoveAtID(1);
  }
}
}  // namespace
