/*
 * Plays the map's banner and a strip of notices together on one canvas, once nothing else holds
 * the screen. Register cuts off what is running and arms the component, and Proc then starts the
 * root routine or, with the object inactive, leaves a request that CheckNeedProc takes up later.
 * The root routine waits for quiet, then sets off banner and strip side by side. Whichever ends
 * last turns the canvas off through KillAfterProc.
 */
#include "field/widgets/map_tag.h"

#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "field/widgets/map_name_controller.h"
#include "field/widgets/map_widgets.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "frame/windows/optional_ui.h"
#include "progress/save_data_manager.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"

using namespace LocaleTextNames;

namespace {
// Each is there once.
void TakeNotices(std::vector<std::string>& notices) {
  // A query answers -1 when it has nothing new, so one call adds from none to three lines, the
  // story's first.
  const LoadDataManager& data = *LoadDataManager::Instance();
  SaveDataManager& save = *SaveDataManager::Instance();
  auto add = [&](int text, const std::string& name) {
    notices.push_back(Format(text, {{"【名前】", name}}));
  };
  if (const int p = save.Story_GetNewReleaseP(); p != -1)
    add(MAP_LOG_STORY_RELEASE_ID, data.Story_GetName(p, false));
  if (const int p = save.Qst_GetNewReleaseP(); p != -1)
    add(MAP_LOG_QST_NEW_RELEASE_ID, data.Qst_GetName(p, false));
  if (const int p = save.Qst_GetNewClearP(); p != -1)
    add(MAP_LOG_QST_NEW_CLEAR_ID, data.Qst_GetName(p, false));
}
}  // namespace

void Map_Tag::fields(Fields& f) {
  f("canvas", m_canvas)("banner", m_name_ctrl)("strip", m_qst_cvs_gp)("tags", m_qst_tags);
}

void Map_Tag::Initialize() {
  m_name_ctrl->Initialize(true, false, -1, [self = Ref(this)] {
    if (self) self->KillAfterProc();
  });
  SetEnable(false);
}

// A scene or the menu may have taken the interface away in the middle of the news.
void Map_Tag::onEnable() {
  // A canvas that is still on means the news was cut off before KillAfterProc could run. It is
  // switched off and asked for again, so the news starts over instead of standing still half
  // shown.
  if (!m_qst_enable || !m_canvas->isEnabled()) return;
  SetEnable(false);
  m_need_proc_temp = true;
}

void Map_Tag::SetEnable(bool enable) {
  m_canvas->setEnabled(enable);
  m_name_ctrl->SetAlpha(0);
  m_qst_cvs_gp->opacity = 0;
}

void Map_Tag::Register(int map_p, bool is_map_load, bool come_back_btl, bool skip_map_name) {
  KillCoroutine(true);  // what is cut short mustn't stay frozen over an event
  // Coming back from a battle while a banner is still wanted keeps the flag of the earlier
  // registration. Otherwise a fight soon after arrival would turn that arrival into a mere return.
  if (!come_back_btl || !m_name_ctrl->IsEnable()) m_is_btl_after = come_back_btl;
  m_name_ctrl->Register(map_p, is_map_load, m_is_btl_after, skip_map_name);
  m_qst_enable = true;
}

void Map_Tag::Proc() {
  if (!m_qst_enable) return;
  DropRequest();
  if (IsProcWaiting(true)) {
    m_need_proc_temp = true;
  } else {
    RootProc();
  }
}

void Map_Tag::CheckNeedProc() {
  if (!m_need_proc_temp) return;
  if (m_root_routine) return DropRequest();
  // The count goes from -1 to 0 on the first call, which looks at once. If the object is still
  // inactive it climbs to 15 and falls back to -1, so the next look comes 16 calls after the last.
  if (++m_need_proc_temp_cnt == 0 && !IsProcWaiting(true)) {
    DropRequest();
    RootProc();
  } else if (m_need_proc_temp_cnt >= ROOT_CHECK_WAIT_CNT) {
    m_need_proc_temp_cnt = -1;
  }
}

void Map_Tag::Tag_SaveLoadReset() {
  DropRequest();
  m_notices.clear();
}

void Map_Tag::DropRequest() {
  m_need_proc_temp = false;
  m_need_proc_temp_cnt = -1;
}

// RootProc passes false, as it turns the canvas on again right away.
void Map_Tag::KillCoroutine(bool use_after_proc) {
  m_root_routine.stop();
  m_name_ctrl->KillCoroutine();
  m_qst_routine.stop();
  if (use_after_proc) KillAfterProc();
}

void Map_Tag::KillAfterProc() {
  if (!m_root_routine && !m_name_ctrl->IsCoroutineEnable() && !m_qst_routine) SetEnable(false);
}

// --- waiting for quiet

bool Map_Tag::IsProcWaiting(bool first_check) const {
  // The first check asks only whether the object is active. Events, fades, scene changes and
  // loading are left to the root routine, which can wait for them by itself.
  if (!object().activeInTree()) return true;
  if (first_check) return false;
  const EventManager& evt_m = *EventManager::Instance();
  auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  return evt_m.m_chr_event_now_proc || evt_m.IsPlaying() || FadeManager::Instance()->IsFading() ||
         UserSceneManager::Instance()->IsNowSceneChange() || (loading && loading->IsNowLoading());
}

void Map_Tag::RootProc() {
  KillCoroutine(false);
  SetEnable(true);
  m_root_routine = start(RootProc_Async());
}

Routine Map_Tag::RootProc_Async() {
  co_yield Wait::frame();  // a script that asks for it counts as playing only after its pass
  while (IsProcWaiting(false)) co_yield Wait::frames(ROOT_CHECK_WAIT_CNT + 1);
  m_name_ctrl->Proc();
  m_qst_routine = start(Qst_Proc_Async());
}

// --- the strip of tags

Routine Map_Tag::Qst_Proc_Async() {
  // New lines go behind those that an interrupted strip left over. With seven in the list the
  // passes show 3, 3 and 1. With none there is still one pass, with every tag switched off.
  TakeNotices(m_notices);
  do {
    const size_t told = std::min(m_notices.size(), TAGS);
    for (size_t p = 0; p < TAGS; ++p) {
      m_qst_tags[p]->setActive(p < told);
      if (p < told) Qst_SetTag(p, m_notices[p]);
    }
    if (told > 0) AudioManager::Instance()->SE_Play(ConstantName::SE_QUEST_NOTIFICATION);

    constexpr float GONE = QST_FAD_IN_TIME + QST_SHOW_TIME + QST_FAD_OUT_TIME;
    // The smallest of the three terms makes the ramps: 0.5 at 0.075 s, 1 in the middle, about 0.67
    // at 2.2 s of 2.3. While the interface is hidden NoticeTime adds nothing, so the strip waits
    // rather than running out unseen.
    for (float t = 0; t < GONE; t += MapWidgets::NoticeTime()) {
      m_qst_cvs_gp->opacity = std::min({t / QST_FAD_IN_TIME, 1.0f, (GONE - t) / QST_FAD_OUT_TIME});
      co_yield Wait::frame();
    }
    // Dropped only after their full time, so a strip that is killed half-way shows these lines
    // again.
    m_notices.erase(m_notices.begin(), m_notices.begin() + static_cast<std::ptrdiff_t>(told));
  } while (!m_notices.empty());
  m_qst_cvs_gp->opacity = 0;
  // The routine is still inside its own body here. Its handle must read as stopped before
  // KillAfterProc tests it, or the canvas would stay on.
  m_qst_routine.stop();
  KillAfterProc();
}

void Map_Tag::Qst_SetTag(size_t p, const std::string& text) {
  Object& tag = *m_qst_tags[p];
  ItemUIDataView::SetIconDataAtTexture(*tag.below<TextureImage>(true), ConstantName::ICON_QST, {});
  Text* label = tag.below<Text>(true);
  OptionalUI::SetTextFitWidth(label, text);
  // Measured after the text is set: a label 200 wide gives a tag of 350.
  Util_Extension::SetSizeDeltaW(tag, label->preferredWidth() + QST_RECT_COR_SIZE_W);
}
