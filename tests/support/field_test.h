#pragma once
#include "characters/character_manager.h"
#include "core/language.h"
#include "data/load_data_manager.h"
#include "field/map_scene.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"
#include "support/game_test.h"

// The sample game as it stands after its start, without the way there.
class FieldTest : public GameTest {
 protected:
  FieldTest();

  void speak(int language);  // an eLocaleLanguage; before a map is entered
  // Shows a map as a map change does; the party comes to that place of it.
  MapScene& enter(const std::string& name, int location = -1);
  void ready();   // waits until the map stands
  void listen();  // taps through what is told there, until the party may walk
  Vec2 leader() { return characters->MainPlayer_GetTransform()->worldPosition(); }

  Ref<LoadDataManager> data;
  Ref<SaveDataManager> save;
  Ref<UserCacheManager> cache;
  Ref<CharacterManager> characters;
};
