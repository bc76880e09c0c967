/*
 * Sets up the running game for a test and moves about in it. The constructor builds the manager
 * objects, loads the tables and prepares a fresh save, then later calls work through the four
 * references it keeps. enter() brings up a map and waits in ready(); listen() then taps through
 * what is told there.
 */
#include "support/field_test.h"

#include "characters/a_star.h"
#include "data/load_data_manager.h"
#include "frame/locale/locale_manager.h"
#include "frame/scenes/loading_manager.h"
#include "game.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"
#include "start/init_scene.h"

FieldTest::FieldTest() {
  registerGame();
  for (auto& group : std::filesystem::directory_iterator(Assets::root() / "groups"))
    if (group.is_directory()) Assets::addContentFolder(group.path());
  Object& root = layout(R"(
    <object name="Managers" tag="SingletonObject">
      <DontDestroyObject/>
      <SaveDataManager/><UserSceneManager/>
      <LocaleManager settings="Settings/LocaleManagerObject"/>
      <AudioManager settings="Settings/AudioManagerObject"/>
      <GamePadManager/>
      <LoadingManager settings="Settings/LoadingManagerObject" canvas="Prefabs/loading"/>
      <include template="Prefabs/UIManager"/>
      <include template="Prefabs/balloons"/>
      <object name="Audio" tag="AudioObject"/>
    </object>)");
  layout(R"(<object tag="SettingsAssetList"><SettingsAssetList/></object>)")
      .get<SettingsAssetList>()
      ->RequestLoad();
  // Each entry is a function that adds its manager to the same root object. The Instance() calls
  // below rely on that.
  for (auto add : InitScene::Managers()) add(root);
  root.add<AStar>();
  data = LoadDataManager::Instance();
  cache = UserCacheManager::Instance();
  characters = CharacterManager::Instance();
  save = SaveDataManager::Instance();
  save->Share_AllInitialize();
  // Loads the tables to their end before the private part of the save is set up.
  data->AllLoading().finish();
  save->Priv_Initialize(false);
  save->Priv_FirstPlaySetup(false);
}

MapScene& FieldTest::enter(const std::string& name, int location) {
  // The map scene is loaded once; later calls only ask the living one for another map.
  if (!MapScene::Live()) {
    loadScene("unique/Scenes/Map");
    stepUntil([] { return MapScene::Live(); });
  }
  MapScene& map = *MapScene::Live();
  map.Load_RequestMapChange({.map_name = name, .locat_number = location});
  ready();
  return map;
}

void FieldTest::ready() {
  // A map whose event holds the input is as ready as one that the player may walk.
  stepUntil(
      [] {
        return MapScene::Live() && (MapScene::Live()->GetTurnState() == MapScene::TURN_MAIN ||
                                    EventManager::Instance()->IsInputStop());
      },
      120);
  wait(0.3);
}

void FieldTest::listen() {
  EventManager& events = *EventManager::Instance();
  for (int taps = 0; events.IsPlaying() || events.IsInputStop(); ++taps) {
    // At 0.4 seconds for each tap this gives up after about two minutes of game time.
    if (taps > 300) throw std::runtime_error("the party isn't let go");
    wait(0.4);
    // Places count upwards, so this is near the top of the window, in the middle of its width.
    tap(Screen::size() * Vec2{0.5f, 0.9f});
  }
  wait(0.3);
}

void FieldTest::speak(int language) {
  LocaleManager::Instance()->SetLocaleLanguage(language, false, false);
  data->AllLoading().finish();  // the tables hold the texts of one language
}
