/*
 * Loads the game's shared data behind the loading screen and then changes to the title scene.
 * onFrame counts the turns and starts the work once, and ChangeScene then runs as a routine of the
 * loading manager. That routine downloads the preload labels, requests the settings, lets
 * ManagerLoading add the managers to the singleton root, and reads the autosave before the scene
 * change. The managers have to be in place before the routine asks for their instances.
 */
#include "start/init_scene.h"

#include "characters/a_star.h"
#include "characters/character_manager.h"
#include "core/chara_layer_manager.h"
#include "core/util_game.h"
#include "data/content_groups.h"
#include "data/load_data_manager.h"
#include "engine/assets/delivery.h"
#include "frame/effects/effect_manager.h"
#include "frame/effects/flash_manager.h"
#include "frame/effects/material_manager.h"
#include "frame/effects/shader_binder_manager.h"
#include "frame/input/touch_manager.h"
#include "frame/publisher/local_notification.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/fps_manager.h"
#include "frame/scenes/loading_manager.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"

namespace {
// Handed to Run with the routine. ChangeScene itself adds progress once for each label and four
// times more, and ManagerLoading adds ten, one for each entry of STEPS.
constexpr int LOAD_CNT = 73;
constexpr float NO_PROGRESS = -1;  // within the present step

LoadingManager& Loading() {
  return *Util_Game::GetSingletonObjectComponent<LoadingManager>();
}
}  // namespace

InitScene::InitScene() : BaseScene(eUserSceneKind::Init) {}

void InitScene::onFrame() {
  if (IsNowSceneChange() || m_turn_state == TURN_OTHER) return;
  // The old value is compared, then the turn moves on. From TURN_INIT the first frame only counts
  // up, the second starts the load, and TURN_OTHER stops the third at the check above.
  if (m_turn_state++ == TURN_SCENE_CHANGE) SetLoadData();
}

void InitScene::SetLoadData() {
  Loading().Run(&InitScene::ChangeScene, LOAD_CNT);
}

Routine InitScene::ChangeScene() {
  for (const char* label : AA_SizeList::LABEL_LIST) {
    ContentDownload preload = Delivery::download(label);
    while (!preload.done()) co_yield NO_PROGRESS;
    Loading().AddProgress();
  }

  while (!Util_Game::GetSettingsAssetList()) co_yield NO_PROGRESS;
  Util_Game::GetSettingsAssetList()->RequestLoad();
  Loading().AddProgress();
  co_yield NO_PROGRESS;

  // Must be finished before the next line, because one of its steps adds the LoadDataManager that
  // is asked for there.
  co_yield ManagerLoading();
  co_yield LoadDataManager::Instance()->AllLoading();
  // The managers have taken theirs.
  Util_Game::GetSettingsAssetList()->RequestDestroy();
  co_yield ShaderBinderManager::Instance()->AllShaderWarpUp_Async();
  Loading().AddProgress();
  co_yield NO_PROGRESS;

  // Without a readable autosave the fresh state stays.
  SaveDataManager* save = SaveDataManager::Instance();
  save->Priv_Initialize(false);
  save->SaveLoadProc(false, SaveDataManager::FILE_AUTO);
  Loading().AddProgress();
  co_yield NO_PROGRESS;

  LocalNotification::NotificationOK();
  FadeManager* fade = FadeManager::Instance();
  // Covers the screen in black at once, with a fade of length 0. The title scene fades in from
  // this cover when its own assets are there.
  fade->SetColor({0, 0, 0, 1});
  fade->FadeOut(0);
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::Title, false, false);
  Loading().AddProgress();
}

// A frame for each step, so that none is held up by all of them.
Routine InitScene::ManagerLoading() {
  const Ref<Object> root = Util_Game::GetSingletonObjectRoot();
  for (auto add : Managers()) {
    add(*root);
    Loading().AddProgress();
    co_yield NO_PROGRESS;
  }
  // Unlike the steps above, this one looks first, so a root that already has the component doesn't
  // get a second.
  if (!root->get<AStar>()) root->add<AStar>();
  UIManager::Instance()->UtilUI_LocaleSetup();
}

// The fold over the comma adds the types from left to right, so MaterialManager is added before
// ShaderBinderManager.
template <class... Manager>
static void Add(Object& root) {
  (root.add<Manager>(), ...);
}

std::span<void (*const)(Object& root)> InitScene::Managers() {
  static constexpr void (*STEPS[])(Object&) = {
      Add<FPSManager>,
      Add<EventManager>,
      Add<TouchManager>,
      Add<FadeManager>,
      Add<LoadDataManager, UserCacheManager>,
      Add<CharacterManager>,
      Add<CharaLayerManager>,
      Add<FlashManager>,
      Add<EffectManager>,
      Add<MaterialManager, ShaderBinderManager>,
  };
  // The table is static, so the span stays valid after the return.
  return STEPS;
}
