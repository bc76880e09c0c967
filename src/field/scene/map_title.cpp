/*
 * Leads from the map back to the title and writes the leader's place into the save data.
 * RequestChangeTitleScene gives a routine to the loading manager and parks the map in a state
 * without a handler; the routine clears the stage, waits for the fade, may show an advert and
 * changes the scene.
 */
#include "characters/character_manager.h"
#include "characters/map_routes.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "field/loading/map_lights.h"
#include "field/map_scene.h"
#include "frame/effects/effect_manager.h"
#include "frame/publisher/admob_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"

// From the map back to the title, and what a save has to know of the map.

void MapScene::RequestChangeTitleScene(bool from_menu) {
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->Run(
      [from_menu] { return ChangeTitleScene(from_menu); }, 2);
  m_turn_state = TURN_TITLE_BACK_AFTER;
}

// Goes on after the scene of the map is gone.
Routine MapScene::ChangeTitleScene(bool from_menu) {
  constexpr float FADE_TIME = 0.1f;
  auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  MapRoutes::Root_StopAnalyzing();
  FadeManager::Instance()->FadeOut(FADE_TIME, {}, Color{0, 0, 0, 1});
  AudioManager::Instance()->BGM_Stop();
  MapLights::Light_Destroy();
  if (HukidashiManager* balloons = HukidashiManager::Instance()) balloons->RemoveForciblyAll();
  EffectManager::Instance()->DataClear(eCtrl::Map);
  CharacterManager::Instance()->AllDestroyRootObject();
  LoadDataManager::Instance()->Release();
  loading->AddProgress();
  // Waits as long as the fade takes, 0.1 seconds, so the scene doesn't change before the picture
  // is dark.
  for (const double end = Time::now() + FADE_TIME; Time::now() < end;) co_yield -1.0f;

  if (AdmobManager* adverts = AdmobManager::Instance(); adverts && from_menu) {
    adverts->Admob_View_BackTitle();
    co_yield -1.0f;
    while (adverts->Check_Admob_ViewFlag()) {
      adverts->TorvuAd_Dismiss();
      co_yield 0.0f;
    }
  }
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::Title, false, false);
  loading->AddProgress();
  EventManager::Instance()->DeleteAllEventer();
}

void MapScene::SaveDataCreate() {
  CharacterManager* characters = CharacterManager::Instance();
  Object* leader = characters ? characters->MainPlayer_GetTransform() : nullptr;
  // Without a leader the player data saved earlier stays as it is.
  if (!leader) return;
  SaveDataManager* save_m = SaveDataManager::Instance();
  Chara_GraphicInterface* anim = characters->MainPlayer_GetAnimCtrl();
  // If there is no animation controller, the direction already in the save is written back
  // unchanged.
  save_m->User_SetPlayerData(UserCacheManager::Instance()->m_map_name, leader->worldPosition(),
                             anim ? anim->m_dir : save_m->User_GetPlayerDir());
}
