/*
 * Finds out which content groups are missing from the cache, asks the player whether to download
 * them, shows the progress and goes on to the Init scene, or quits. onFrame steps through the
 * states in m_turn_state, while two coroutines do the slow work: CheckNeedDownLoad_Async fills
 * m_dl_index_list and picks the next state, and DownLoad_Async leaves its result in m_load_state.
 * Delays and fades share m_end_time, so only one of them can run at a time.
 */
#include "start/dl_scene.h"

#include <algorithm>

#include "core/util_game.h"
#include "core/util_math.h"
#include "data/content_groups.h"
#include "data/locale_text_names.h"
#include "engine/assets/delivery.h"
#include "engine/base/clock.h"
#include "engine/engine.h"
#include "engine/scene/needed.h"
#include "frame/buttons/btn_connector.h"
#include "frame/input/game_pad_controller.h"
#include "frame/scenes/loading_manager.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_scene_manager.h"

namespace fs = std::filesystem;

namespace {
constexpr std::string_view BUNDLE_END = ".bundle", VERSION_START = "_all_";

void SetShown(Group& space, bool shown) {
  space.object().setActive(shown);
}

// They only take up room. The present one may be there already: another game has brought it.
void RemoveOlderVersions(int group) {
  const std::vector<std::string> present = Delivery::bundles(AA_SizeList::LABEL_LIST[group]);
  // A cache folder that can't be opened gives an empty list instead of an exception, and an entry
  // that can't be removed is passed over.
  std::error_code ignored;
  // The folder is listed in full first, so that removing entries doesn't disturb the iteration.
  const std::vector<fs::directory_entry> cached(
      fs::directory_iterator(Delivery::cacheFolder(), ignored), {});
  for (const fs::directory_entry& entry : cached) {
    const std::string bundle = entry.path().filename().string();
    if (bundle.starts_with(AA_SizeList::CACHE_LIST[group]) &&
        std::ranges::none_of(present, [&](const std::string& place) {
          // The slash in front makes the whole file name count: a cached "ab" doesn't match
          // ".../xab.bundle".
          return place.ends_with(fmt::format("/{}{}", bundle, BUNDLE_END));
        }))
      fs::remove_all(entry.path(), ignored);
  }
}
}  // namespace

DLScene::DLScene() : BaseScene(eUserSceneKind::DownLoad) {}

void DLScene::fields(Fields& f) {
  needed(f)("canvas", m_canvas);
  needed(f)("check", m_check_space)("checkCancel", m_check_cancel_btn)("checkKeys", m_check_hk);
  needed(f)("failed", m_failed_space)("failedOk", m_failed_btn)("failedKeys", m_failed_hk);
  needed(f)("exit", m_exit_space)("exitCancel", m_exit_cancel_btn)("exitKeys", m_exit_hk);
  needed(f)("load", m_load_space)("loadText", m_load_text)("loadGauge", m_load_gauge);
}

void DLScene::onCreate() {
  BaseScene::onCreate();
  // The canvas stays hidden until the check finds something to download.
  SetCanvasEnable(false);
}

void DLScene::SetCanvasEnable(bool enable) {
  m_canvas->object().setActive(enable);
}

void DLScene::onFrame() {
  if (IsNowSceneChange()) return;
  switch (m_turn_state) {
    case TURN_NEED_CHECK:
      // Set before the coroutine starts, so that the state it chooses isn't overwritten. This
      // state has no case below; the scene waits in it for the coroutine.
      m_turn_state = TURN_NEED_CHECK_WAIT;
      start(CheckNeedDownLoad_Async());
      break;
    case TURN_CHECK_WAIT:
      if (m_end_time >= Time::now()) break;
      m_exit_enable = false;
      SetCheckText();
      Show(*m_check_space, TURN_CHECK_SHOW);
      m_check_hk->Initialize();
      m_exit_hk->Initialize();
      break;
    case TURN_CHECK_SHOW:
      if (!FadeIn(*m_check_space)) break;
      UIManager::Instance()->ResetBtnData();
      m_turn_state = TURN_CHECK_PROC;
      break;
    case TURN_CHECK_PROC:
      Check_Proc();
      break;
    case TURN_CHECK_HIDE:
      if (!FadeOut(*m_check_space)) break;
      // Sets the gauge back to empty before the space fades in.
      SetDownLoadUI(0);
      Show(*m_load_space, TURN_LOAD_SHOW);
      break;
    case TURN_LOAD_SHOW:
      if (!FadeIn(*m_load_space)) break;
      m_turn_state = TURN_LOAD_PROC;
      start(DownLoad_Async());
      break;
    case TURN_LOAD_PROC:
      // Success and failure both fade the gauge out first; TURN_LOAD_HIDE then tells them apart.
      if (m_load_state != LOAD_STATE_NONE) Hide(*m_load_space, TURN_LOAD_HIDE);
      break;
    case TURN_LOAD_HIDE:
      if (!FadeOut(*m_load_space)) break;
      if (m_load_state == LOAD_STATE_SUCCESS) {
        m_turn_state = TURN_NEXT_SCENE;
        break;
      }
      Show(*m_failed_space, TURN_FAILED_SHOW);
      m_failed_hk->Initialize();
      break;
    case TURN_FAILED_SHOW:
      if (!FadeIn(*m_failed_space)) break;
      UIManager::Instance()->ResetBtnData();
      m_turn_state = TURN_FAILED_PROC;
      break;
    case TURN_FAILED_PROC:
      // The OK button is passed as the cancel button, so cross presses it too.
      if (Input_Proc(*m_failed_hk, m_failed_btn) == eButtonUniqueType::Menu_Common_Yes)
        Hide(*m_failed_space, TURN_FAILED_HIDE);
      break;
    case TURN_FAILED_HIDE:
      if (!FadeOut(*m_failed_space)) break;
      // No case handles TURN_AFTER, so nothing is started twice while the game quits or changes
      // the scene.
      m_turn_state = TURN_AFTER;
      Engine::quit();
      break;
    case TURN_NEXT_SCENE:
      m_turn_state = TURN_AFTER;
      SetCanvasEnable(false);
      Util_Game::GetSingletonObjectComponent<LoadingManager>()->Run(&DLScene::ChangeNextScene, 1,
                                                                    false, true);
      break;
    default:
      break;
  }
}

void DLScene::Check_Proc() {
  // Two questions share this state. No switches between them without a fade; Yes starts the
  // download from the first and quits from the second.
  const int uniq = m_exit_enable ? Input_Proc(*m_exit_hk, m_exit_cancel_btn)
                                 : Input_Proc(*m_check_hk, m_check_cancel_btn);
  if (uniq == eButtonUniqueType::Menu_Common_No) {
    m_exit_enable = !m_exit_enable;
    SetShown(*m_check_space, !m_exit_enable);
    SetShown(*m_exit_space, m_exit_enable);
  } else if (uniq == eButtonUniqueType::Menu_Common_Yes && m_exit_enable) {
    m_turn_state = TURN_AFTER;
    Engine::quit();
  } else if (uniq == eButtonUniqueType::Menu_Common_Yes) {
    Hide(*m_check_space, TURN_CHECK_HIDE);
  }
}

int DLScene::Input_Proc(BtnConnector& keys, Object* cancel) {
  keys.KeyProc();
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(cancel);
  // Taken last, after the keys and the cross button have had their chance to click.
  return BtnEvent::Take().uniq;
}

void DLScene::SetTurn(int turn, float time) {
  m_turn_state = turn;
  m_end_time = Time::now() + time;
}

void DLScene::Show(Group& space, int turn) {
  // Made transparent before it becomes active, so it can't flash up at full opacity. Input stays
  // off until FadeIn has finished.
  space.opacity = 0;
  space.interactable = false;
  SetShown(space, true);
  SetTurn(turn, FADE_TIME);
}

void DLScene::Hide(Group& space, int turn) {
  space.interactable = false;
  SetTurn(turn, FADE_TIME);
}

bool DLScene::FadeIn(Group& space) {
  // The rest falls to 0 at m_end_time: at a rest of 0.25 the opacity is 0.75. Callers repeat this
  // each frame until it returns true.
  const float rest = Util::RestRate(m_end_time, Time::now(), FADE_TIME);
  space.opacity = 1 - rest;
  if (rest > 0) return false;
  space.interactable = true;
  return true;
}

bool DLScene::FadeOut(Group& space) {
  const float rest = Util::RestRate(m_end_time, Time::now(), FADE_TIME);
  space.opacity = rest;
  if (rest > 0) return false;
  // Switched off only at the end, since it has to be drawn while it fades.
  SetShown(space, false);
  return true;
}

void DLScene::SetCheckText() {
  using namespace LocaleTextNames;
  constexpr std::string_view SIZE = "【サイズ】";
  float size = 0;
  for (int p : m_dl_index_list) size += AA_SizeList::SIZE_LIST[p];
  std::string text = GetLocaleText(LOAD_DL_CHECK_TEXT_ID);
  // A text without the placeholder is shown as it is, without the size.
  if (size_t at = text.find(SIZE); at != text.npos)
    text.replace(at, SIZE.size(), fmt::format("{:.1f}", size));
  text += "\n" + GetLocaleText(LOAD_DL_WIFI_RECOMMEND_ID);
  m_check_space->object().find(CHECK_TEXT)->get<Text>()->setText(text);
}

bool DLScene::IsCached(const std::string& label) {
  for (const std::string& place : Delivery::bundles(label)) {
    for (const std::string name : AA_SizeList::CACHE_LIST) {
      const size_t at = place.find(name);
      if (at == place.npos) continue;
      // For the name "x", ".../x_all_12.bundle" becomes the bundle "x_all_12" with the version
      // "12". One cached version that matches is enough for the whole label.
      std::string bundle = place.substr(at);
      if (bundle.ends_with(BUNDLE_END)) bundle.resize(bundle.size() - BUNDLE_END.size());
      const std::string version = bundle.substr(bundle.find(VERSION_START) + VERSION_START.size());
      const std::vector<std::string> cached = Delivery::cachedVersions(bundle);
      if (std::find(cached.begin(), cached.end(), version) != cached.end()) return true;
    }
  }
  return false;
}

Routine DLScene::CheckNeedDownLoad_Async() {
  while (!Delivery::ready()) co_yield Wait::frame();
  // Done before the groups are checked, so that what is cleared here can be listed as missing.
  if (Delivery::cachedBytes() >= AA_SizeList::TOTAL_LIMIT_SIZE) Delivery::clearCache();
  m_dl_index_list.clear();
  for (int p = 0; p < AA_SizeList::DATA_LENGTH; ++p) {
    if (!IsCached(AA_SizeList::LABEL_LIST[p])) m_dl_index_list.push_back(p);
    // One group per frame, so the check doesn't hold up the frame for all of them.
    co_yield Wait::frame();
  }
  if (m_dl_index_list.empty()) {
    // Nothing is missing: the dialogs are left out and the canvas is never switched on by this
    // check.
    m_turn_state = TURN_NEXT_SCENE;
    co_return;
  }
  // The spaces go off before the canvas comes on, or they would all show at once.
  for (const Ref<Group>& space : {m_check_space, m_failed_space, m_exit_space, m_load_space})
    SetShown(*space, false);
  SetCanvasEnable(true);
  SetTurn(TURN_CHECK_WAIT, WAIT_TIME);
}

Routine DLScene::DownLoad_Async() {
  m_load_state = LOAD_STATE_NONE;
  // Each group counts the same whatever its size. With four groups, the second one half done gives
  // 0.25 + 0.5 * 0.25 = 0.375. The list can't be empty here, as the check skips the download then.
  const float share = 1 / static_cast<float>(m_dl_index_list.size());
  float best = 0, done = 0;
  for (int p : m_dl_index_list) {
    RemoveOlderVersions(p);
    ContentDownload download = Delivery::download(AA_SizeList::LABEL_LIST[p]);
    for (; !download.done(); co_yield Wait::frame()) {
      const float rate = done + download.progress() * share;
      // Only a new best is shown, so the gauge doesn't run backwards when the reported progress
      // drops.
      if (rate > best) SetDownLoadUI(best = rate);
    }
    // The first failure ends the whole download; the remaining groups aren't tried.
    if (download.failed()) {
      m_load_state = LOAD_STATE_FAILED;
      co_return;
    }
    done += share;
    SetDownLoadUI(best = done);
  }
  m_load_state = LOAD_STATE_SUCCESS;
}

Routine DLScene::ChangeNextScene() {
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::Init, false, false);
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->AddProgress();
}

void DLScene::SetDownLoadUI(float rate) {
  SetDonwLoadText(rate);
  SetDownLoadBar(rate);
}

void DLScene::SetDonwLoadText(float rate) {
  // Cut off, not rounded: 0.999 still shows 99%.
  m_load_text->setText(fmt::format("{}%", std::clamp(TruncToInt(rate * 100), 0, 100)));
}

void DLScene::SetDownLoadBar(float rate) {
  // The parent's width stands for 100%: at 400 wide, a rate of 0.25 makes the gauge 100 wide. Its
  // height is kept.
  const float length = m_load_gauge->parent()->size().x;
  m_load_gauge->setSize({length * std::clamp(rate, 0.0f, 1.0f), m_load_gauge->size().y});
}
