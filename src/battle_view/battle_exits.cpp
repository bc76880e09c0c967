/*
 * Carries out the three ways out of a battle as routines run by LoadingManager: back to the map,
 * to the title, or into the battle again. Each one stops the music and covers the screen, changes
 * the scene and reports its steps through AddProgress. Leave picks the routine and tells the
 * manager how many steps to expect.
 */
#include "battle_view/battle_exits.h"

#include "characters/character_manager.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "events/commands/script_families.h"
#include "field/loading/map_lights.h"
#include "field/map_scene.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"

namespace {

constexpr float FADE_TIME = 0.1f;

void Cover(float time) {
  if (AudioManager* audio = AudioManager::Instance()) audio->BGM_Stop();
  if (FadeManager* fade = FadeManager::Instance()) fade->FadeOut(time, {}, Color{0, 0, 0, 1});
}

void EndTalk() {
  if (EventManager* events = EventManager::Instance())
    ScriptFamilies::Of(*events).fight.Btl_ClearEf();
  if (auto* balloons = HukidashiManager::Instance()) balloons->RemoveForciblyAll();
}

void AddProgress() {
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->AddProgress();
}

Routine ChangeMapScene(Ref<BattleScene> btl) {
  // No time for the fade, so this routine has no wait for it, unlike the two others.
  Cover(0);
  EndTalk();
  // Has to happen before the scene changes, as the battle goes with its scene.
  if (btl) btl->Save_All();
  AddProgress();
  co_yield -1.0f;

  UserSceneManager& scenes = *UserSceneManager::Instance();
  co_yield scenes.ChangeSceneAsync(eUserSceneKind::Map, false, false);
  AddProgress();
  while (!scenes.GetScene<MapScene>()) co_yield -1.0f;
  // The loop above has made sure that the map scene exists; Load_MapData below is called on it
  // without another test.
  AddProgress();
  // Named: GCC 12 destroys a braced temporary of a co_yield twice.
  const MapRequest request{.map_name = UserCacheManager::Instance()->m_map_name,
                           .from = MapRequest::eFrom::Battle};
  co_yield scenes.GetScene<MapScene>()->Load_MapData(request);
}

Routine ChangeTitleScene(bool need_save) {
  Cover(FADE_TIME);
  EndTalk();
  MapLights::Light_Destroy();
  if (auto* characters = CharacterManager::Instance()) characters->AllDestroyRootObject();
  AddProgress();
  // Waits as long as the fade takes, so that the scene changes behind black.
  co_yield Wait::seconds(FADE_TIME);

  SaveDataManager& save = *SaveDataManager::Instance();
  // Saving must come before the call with false further down, after which the battle's changes are
  // lost.
  if (need_save) {
    save.SaveLoadProc(true, 1);
    co_yield -1.0f;
    save.SaveLoadProc(true, 0);
  }
  // Whatever the battle has changed is gone.
  save.SaveLoadProc(false, 1);
  co_yield -1.0f;
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::Title, false, false);
  AddProgress();
  EventManager::Instance()->DeleteAllEventer();
}

Routine ChangeBtlScene() {
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_SetMuteRoot(true);
  Cover(FADE_TIME);
  co_yield Wait::seconds(FADE_TIME);
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::Battle, false, false);
  AddProgress();
  // Cover has stopped the music, so the encounter's own is started again once the new battle scene
  // is there.
  LoadDataManager::Instance()->Encnt_Tbl_BtlBgmPlay();
}

}  // namespace

void BattleExits::Leave(BattleScene& btl, BattlePresentation::eExit exit) {
  // The title and retry routines call AddProgress exactly 2 and 1 times, so these counts must
  // change along with them. The map routine itself makes three of its 16 calls.
  constexpr int MAP_STEPS = 16, TITLE_STEPS = 2, RETRY_STEPS = 1;
  LoadingManager& loading = *Util_Game::GetSingletonObjectComponent<LoadingManager>();
  switch (exit) {
    case BattlePresentation::eExit::Map:
      // Holds a Ref and not a bare pointer, because the routine may outlive the scene;
      // ChangeMapScene tests it before saving.
      return loading.Run([btl = Ref(&btl)] { return ChangeMapScene(btl); }, MAP_STEPS);
    case BattlePresentation::eExit::Title:
      // The flag is copied now, so the routine needs nothing from the battle later.
      return loading.Run([save = btl.m_goto_title_need_save] { return ChangeTitleScene(save); },
                         TITLE_STEPS);
    case BattlePresentation::eExit::Retry:
      return loading.Run(&ChangeBtlScene, RETRY_STEPS);
  }
}
