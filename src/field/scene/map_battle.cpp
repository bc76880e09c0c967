/*
 * Takes the map into a battle step by step. Btl_StartProc only records the request; Btl_Proc_Init
 * chooses the first effect step, and repeated calls of Btl_Proc create the encounter effect, wait
 * for its end and start the change of scene. m_turn_state says which of these is due,
 * m_btl_eff_proc how far the effect has come. The change itself runs as a routine handed to the
 * loading manager.
 */
#include "characters/character_manager.h"
#include "characters/map_routes.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "field/map_scene.h"
#include "frame/effects/effect_manager.h"
#include "frame/effects/post_effect_light.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"

// From the map into a battle.

void MapScene::Btl_StartProc(bool eff_skip, bool eff_only) {
  m_btl_start = m_btl_eff_start = true;
  m_btl_eff_skip = eff_skip;
  m_btl_eff_only = eff_only;
  m_turn_state = TURN_BTL_INIT;
  m_chr_m->Player_Stop();
}

void MapScene::Btl_Proc_Init() {
  m_turn_state = TURN_BTL;
  UserCacheManager::Instance()->m_now_encnt_proc = true;
  // Starting at Finish takes the first Btl_Proc straight past the effect, so none is created or
  // waited for.
  m_btl_eff_proc = m_btl_eff_skip ? eBtlEff::Finish : eBtlEff::Eff_Create;
  Widgets().UI_HideProc(false, false);
  if (!m_btl_eff_skip) AudioManager::Instance()->SE_Play(ConstantName::SE_ENCNT);
  m_chr_m->HideEmotion(false);
}

void MapScene::Btl_Proc() {
  EffectManager& effects = *EffectManager::Instance();
  switch (m_btl_eff_proc) {
    case eBtlEff::Eff_Create:
      Btl_EffCreate();
      m_btl_eff_proc = eBtlEff::Eff_Wait;
      return;
    case eBtlEff::Eff_Wait:
      if (!effects.Play_EndCheck(m_btl_eff_p, eCtrl::Encnt)) return;
      // A fade of length 0 blackens the screen before the effect is cleared, so the bare map
      // doesn't show in between.
      FadeManager::Instance()->FadeOut(0, {}, Color{0, 0, 0, 1});
      effects.DataClear(eCtrl::Encnt);
      m_btl_eff_proc = eBtlEff::Finish;
      m_btl_eff_start = false;
      return;
    default:
      break;
  }
  if (m_btl_eff_only) return;  // the event that asked for the effect goes on
  // The routine is passed without a scene object and gets what it needs from singletons, because
  // it outlives this scene. The 1 matches its single AddProgress.
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->Run(&MapScene::Btl_ChangeScene, 1);
  m_turn_state = TURN_BTL_AFTER;
}

void MapScene::Btl_EffCreate() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  EffectManager& effects = *EffectManager::Instance();
  constexpr int EFF = ConstantName::EFF_ENCNT;
  m_btl_eff_p = effects.Create(eCtrl::Encnt, *UserCacheManager::Instance()->m_encnt_eff,
                               {.parent = World::tagged(TagName::MapEffectData),
                                .position = m_cam_main->view().center(),
                                .scale = data.Eff_GetScaleMap(EFF),
                                .action = data.Eff_GetAction(EFF)});
  effects.Play_Waiting(m_btl_eff_p, eCtrl::Encnt);
  data.Eff_SetLayer(EFF, m_btl_eff_p, eCtrl::Encnt);
}

// Goes on after the scene of the map is gone.
Routine MapScene::Btl_ChangeScene() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  CharacterManager& characters = *CharacterManager::Instance();
  UIManager::Instance()->SetEventSystemEnable(false);
  characters.RequestAllCreateSpaceDisable(false);
  // Position and direction go into the cache while the player's objects still exist; after the
  // change of scene they can no longer be asked.
  cache.m_playerPrevPosition = characters.MainPlayer_GetTransform()->worldPosition();
  if (auto* anim = characters.MainPlayer_GetAnimCtrl()) cache.m_playerPrevDirection = anim->m_dir;
  // Load_Light lets the light run again on the return from the battle.
  if (auto* light = Util_Game::GetSingletonObjectComponent<PostEffectLight>())
    light->SetProcStop(true);
  FadeManager::Instance()->FadeOut(0, {}, Color{0, 0, 0, 1});
  MapRoutes::Root_StopAnalyzing();
  if (HukidashiManager* balloons = HukidashiManager::Instance()) balloons->RemoveForciblyAll();
  AudioManager::Instance()->SE_SetMuteRoot(true);
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::Battle, false, false);
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->AddProgress();
  LoadDataManager::Instance()->Encnt_Tbl_BtlBgmPlay();
  // True since Btl_Proc_Init, so the flag covers the effect and the whole change of scene.
  cache.m_now_encnt_proc = false;
}
