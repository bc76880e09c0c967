/*
 * Writes small maps of its own under the names of real ones and loads them to check what a load
 * must do: run the scripts, place camera and people, keep treasures, or fall back when a map is
 * missing. write turns two scripts and some XML into a map resource on the town's tiles, and enter
 * or a map change request then loads it like any other. The tests wait until the cache names the
 * new map or the load is over before they look at the scene.
 */
#include "characters/a_star.h"
#include "characters/emotion_controller.h"
#include "characters/map_routes.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "events/script_runner.h"
#include "field/scene/map_menu.h"
#include "frame/effects/effect_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "support/field_test.h"
#include "support/table_rows.h"

// Loads of maps that are written here, on the tiles of the town.
namespace {
constexpr const char *YARD = "T01_A_マール号", *OTHER = "D00_A_干潟", *TOWN = "T00_A_オルナ";

struct MapLoads : FieldTest {
  MapLoads() { EventManager::Instance()->ms_EV_EF_OFF(ConstantName::FLG_OPENING); }
  static Vec2 cell(int x, int y) { return Util_Game::ConvertGridToMapCoordinate(x, y, false); }

  // The first script goes into the map's init, the second into its start. Location 0, where the
  // tests arrive unless they ask for another, is column 30 in row 18.
  void write(const std::string& name, const std::string& set_up, const std::string& start,
             const std::string& things = "") {
    const std::string xml =
        "<MapDataObject tile_map='maps/orna'><location id='0' x='30' y='18'/>"
        "<init res='" +
        provideScript(set_up) +
        "' file='main'/>"
        "<start res='" +
        provideScript(start) + "' file='main'/>" + things + "</MapDataObject>";
    // The Ref is kept as long as the test, since a map change unloads what nobody holds. The
    // decoder gets the length along with the bytes.
    m_written.push_back(&resource(
        "MapData/" + name,
        MapDataObject::decode(name, {reinterpret_cast<const uint8_t*>(xml.data()), xml.size()})));
  }
  std::vector<Ref<MapDataObject>> m_written;
};

TEST_F(MapLoads, AMapsOwnScriptsMayLeadOnAtOnce) {
  const std::string onward = "go_to_map_at \"T00_A_オルナ\" 2";
  // The yard leads on from its init, so its start, which would set flag 90, must not run. The
  // other map leads on from its start.
  write(YARD, onward, "flag_on 90");
  write(OTHER, "", onward);
  enter(TOWN, 0);
  for (const char* name : {YARD, OTHER}) {
    MapScene::Live()->Load_RequestMapChange({.map_name = name});
    // The arrival has to be seen first. The cache still names the town here, so waiting for the
    // town alone would end at once.
    stepUntil([&] { return cache->m_map_name == name; }, 5);
    stepUntil([&] { return cache->m_map_name == TOWN; }, 5);
    ready();
  }
  EXPECT_FALSE(EventManager::Instance()->CheckFlg(90)) << "a map that is left unseen never starts";
}

TEST_F(MapLoads, TheCameraIsThereBeforeThePicture) {
  MapScene& map = enter(TOWN, 2);
  // The same map again, but at another location, so a camera that stayed behind would be far off.
  // It is checked on the very frame the load ends, with no time to catch up.
  map.Load_RequestMapChange({.map_name = TOWN, .locat_number = 0, .use_fade = true});
  stepUntil([&] { return !map.Load_IsProc(); });
  EXPECT_LT((map.m_cam_main->view().center() - leader()).length(), 0.01f);
}

TEST_F(MapLoads, PeopleNeedNoFigureOfTheirOwn) {
  enter(TOWN);
  // Person 1 has no figure at all, 2 takes 1 as template, 3 is an effect that can be talked to,
  // and 4 has a figure but another shadow.
  write(YARD, "show -1", "", R"(<npc id="1" x="28" y="18"/><npc id="2" x="32" y="18" template="1"/>
    <npc id="3" x="31" y="16" rect_w="1" rect_h="1"><anim type="effect" res="Effects_ev_emote_Control" action="3"/>
      <event icon="talk" contact="true" trigger="check"><script res="orna" file="fenn"/></event></npc>
    <npc id="4" x="28" y="16" default_shadow="false" shadow="1"><anim res="XmlAnim_4_chara_npc_19"/></npc>)");
  enter(YARD);
  // Rows count downwards, so from row 17 the leader looks up at person 3 in row 16, and the talk
  // icon appears.
  characters->Player_SetPosition(31, 17);
  characters->MainPlayer_SetDirection(Chara_GraphicInterface::ePlayDir::Up);
  wait(0.5);
  screenshot("map_people_kinds");
  const EmotionController& icon = *characters->NPC_GetTransform(3)->below<EmotionController>();
  EXPECT_TRUE(icon.IsNowShow());
  EXPECT_NEAR(icon.object().worldScale().x, 1, 0.001f);
  EXPECT_NEAR(icon.object().worldPosition().y, cell(31, 16).y + 0.4f, 0.001f);
  EXPECT_FALSE(characters->NPC_GetAnimCtrl(1)->GetMeshRenderer());
  EXPECT_TRUE(characters->NPC_GetAnimCtrl(2)->GetMeshRenderer());
  EXPECT_TRUE(characters->NPC_GetAnimCtrl(3)->GetMeshRenderer());
  stepUntil([&] { return characters->NPC_MoveWait(2); }, 30);
}

TEST_F(MapLoads, AnEffectPersonLeavesTheNextMapsEffectsAlone) {
  auto ghost = [](int id) {
    return "<npc id='" + std::to_string(id) +
           "' x='31' y='16'><anim type='effect' res='Effects_ev_emote_Control'/></npc>";
  };
  // Person 1 is empty in the yard and an effect in the next map, while 2 is an effect in both.
  // Letting go of the old effect must not take a new one along, nor may both share one.
  write(YARD, "show -1", "", "<npc id='1'/>" + ghost(2));
  write(OTHER, "show -1", "", ghost(1) + ghost(2));
  enter(YARD);
  enter(OTHER);
  const Drawable *first = characters->NPC_GetAnimCtrl(1)->GetMeshRenderer(),
                 *second = characters->NPC_GetAnimCtrl(2)->GetMeshRenderer();
  EXPECT_TRUE(first && second && first != second);
}

TEST_F(MapLoads, APersonCanBeABridge) {
  constexpr int X = 41, WALL_Y = 10;
  write(YARD, "show -1", "",
        R"(<npc id="1" x="41" y="11" through="true" coll_player="false" rect_w="1" rect_h="2"/>)");
  enter(TOWN);
  // Both maps use the same tiles. This makes sure that the cell is a wall by itself, so only the
  // person can have opened it.
  ASSERT_FALSE(TileMap::current()->isFree(cell(X, WALL_Y) + Vec2{0, 0.12f}));
  enter(YARD);
  EXPECT_TRUE(TileMap::current()->isFree(cell(X, WALL_Y) + Vec2{0, 0.12f}));
  characters->Player_SetPosition(X, 14);
  // Being free is not enough: the route has to lead onto the bridge, too.
  MapRoutes::Root_Search(cell(X, WALL_Y) + Vec2{0, 0.12f}, false, true);
  EXPECT_EQ(component<AStar>().FeetAt(AStar::ROOTS[0]), cell(X, WALL_Y));
}

TEST_F(MapLoads, AWayToAMissingMapIsTriedOnceAndChangesNothing) {
  // The warp lies one row under the arrival place, so a short step down sets it off.
  write(YARD, "show -1", "", R"(<warp x="30" y="19" h="4" to="D99"/>
    <npc id="1" x="31" y="16"><anim type="effect" res="Effects_ev_emote_Control"/></npc>)");
  MapScene& map = enter(YARD);
  hold("Down");
  stepUntil([&] { return map.Load_IsProc(); }, 2);
  letGo("Down");
  const Vec2 place = leader();
  ready();
  expectError("can't load MapData/D99");
  // The leader still stands at the warp. For 60 frames it must not start another load, or the
  // failure would repeat without end.
  for (int frame = 0; frame < 60; ++frame, step()) ASSERT_FALSE(map.Load_IsProc());
  EXPECT_EQ(cache->m_map_name, YARD);
  EXPECT_EQ(leader(), place);
  // The failed load must not have cleared away the old map's people.
  EXPECT_TRUE(characters->NPC_GetAnimCtrl(1)->GetMeshRenderer());
}

TEST_F(MapLoads, WithoutAnyMapItIsBackToTheTitle) {
  // The scene is loaded without enter, so there is no earlier map to stay on when the request
  // fails.
  loadScene("unique/Scenes/Map");
  stepUntil([] { return MapScene::Live(); });
  MapScene::Live()->Load_RequestMapChange({.map_name = "D99"});
  stepUntil([] { return !MapScene::Live(); }, 20);
  expectError("can't load MapData/D99");
}

TEST_F(MapLoads, TheMenusFadeLetsItsMapChangeThrough) {
  MapScene& map = enter(TOWN);
  press("X");
  stepUntil([&] { return map.Menu().Menu_GetCtrl(); }, 2);
  // Target and fade are both set before the finish is asked for, because closing the menu is what
  // starts the change.
  map.Menu().Menu_SetMapChange(OTHER, 0);
  map.Menu().m_menu_need_fad = true;
  map.Menu().Menu_RequestFinish();
  stepUntil([&] { return cache->m_map_name == OTHER; }, 5);
  ready();
}

TEST_F(MapLoads, APlaceKeepsItsThingsUnderItsSecondIdentifier) {
  constexpr int BEFORE = 95, AFTER = 97, VARNEK = 2;
  write(YARD, "", "");
  // The yard is listed under AFTER, while the treasure and the varnek are put down under BEFORE.
  // Entering the yard must find both all the same.
  fillTable(data->m_map, {{{"id", BEFORE}, {"res", TOWN}}, {{"id", AFTER}, {"res", YARD}}});
  fillTable(data->m_trsr,
            {{{"map", BEFORE}, {"x", 27}, {"y", 18}, {"item_type", eTrsr::Gold}, {"item_id", 5}}});
  save->Trsr_Initialize();
  save->Vnk_SetEntry(VARNEK, BEFORE, 28, 16);
  enter(YARD);
  EXPECT_EQ(characters->m_trsr.size(), 1u);
  EXPECT_TRUE(characters->Varnek_GetCtrl(VARNEK));

  // With this flag the yard no longer shows what is kept under BEFORE. The treasures are set up by
  // a load, so the map is entered again.
  EventManager::Instance()->ms_EV_EF_ON(ConstantName::FLG_EDIT_CANCEL);
  enter(YARD);
  EXPECT_TRUE(characters->m_trsr.empty());
}

TEST_F(MapLoads, TheLeaderIsDrawnBeforeHisFollowers) {
  // The second member joins before the map is entered, so that there is a first follower, number
  // 0, to compare with. The leader needs the higher order.
  save->Chr_SetEntry(1, false);
  save->Party_Entry(1, false);
  enter(TOWN);
  EXPECT_GT(characters->MainPlayer_GetAnimCtrl()->GetMeshRenderer()->order,
            characters->SubPlayer_GetAnimCtrl(0)->GetMeshRenderer()->order);
}
}  // namespace
