/*
 * Shows the logos one after another, fades the back image out and changes to the download scene.
 * onFrame is a state machine in which Wait sets the next turn together with its deadline. The
 * shared save data and the language are set up in the first turn, before any logo appears.
 */
#include "start/logo_scene.h"

#include "core/util_game.h"
#include "core/util_math.h"
#include "engine/base/clock.h"
#include "frame/locale/locale_manager.h"
#include "frame/scenes/loading_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_scene_manager.h"

LogoScene::LogoScene() : BaseScene(eUserSceneKind::Logo) {}

void LogoScene::fields(Fields& f) {
  f("settings", SelfData)("logos", m_createCanvas)("back", m_backImage);
}

void LogoScene::onFrame() {
  const double now = Time::real();
  switch (m_turn_state) {
    case TURN_INIT:
      SystemSaveDataLoading();
      Wait(TURN_LOGO_INIT, SelfData->InitWaitTime);
      break;
    case TURN_LOGO_INIT:
      if (m_proc_time >= now) break;
      // Taken only when the list of logos is empty, since the view turn comes back here only while
      // one is left.
      if (!IsLogoLeft()) return Wait(TURN_BACK_HIDE, SelfData->BackEndTime);
      LogoObject = SelfData->Logos[m_create_cnt++]->copy(m_createCanvas).below<Image>();
      LogoObject->setOpacity(0);
      Wait(TURN_LOGO_VIEW, SelfData->LogoViewTime);
      break;
    case TURN_LOGO_VIEW: {
      const float rest = Util::RestRate(m_proc_time, now, SelfData->LogoViewTime);
      // The rest runs from 1 down to 0 and the curve is read upwards: with a view time of 1, after
      // a quarter of a second the rest is 0.75 and the curve is read at 0.25.
      LogoObject->setOpacity(SelfData->LogoAlphaMotion.at(1 - rest));
      if (rest > 0) break;
      LogoObject->object().destroy();
      if (IsLogoLeft())
        Wait(TURN_LOGO_INIT, SelfData->IntervalTime);
      else
        Wait(TURN_BACK_HIDE, SelfData->BackEndTime);
      break;
    }
    case TURN_BACK_HIDE: {
      const float rest = Util::RestRate(m_proc_time, now, SelfData->BackEndTime);
      m_backImage->setOpacity(rest);
      if (rest > 0) break;
      m_backImage->object().setActive(false);
      // This turn has no case above, so the scene change is started once.
      m_turn_state = TURN_SCENE_CHANGE;
      Util_Game::GetSingletonObjectComponent<LoadingManager>()->Run(&LogoScene::ChangeScene, 1,
                                                                    false);
      break;
    }
    default:
      break;
  }
}

void LogoScene::Wait(int turn, float time) {
  m_turn_state = turn;
  m_proc_time = Time::real() + time;
}

void LogoScene::SystemSaveDataLoading() {
  SaveDataManager* save = SaveDataManager::Instance();
  save->Share_AllInitialize();
  // After the initialization, which would otherwise wipe what was read.
  save->SaveLoadProc(false, SaveDataManager::FILE_SHARE);
  save->Share_FirstPlayCheck();
  save->Share_AllUpdate();
  LocaleManager::Instance()->Initialize(false);
}

Routine LogoScene::ChangeScene() {
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::DownLoad, false, true);
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->AddProgress();
}
