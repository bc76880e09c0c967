/*
 * Drives the screen after a victory as a chain of states in m_proc, with MainProc called every
 * frame. The first step grants the rewards; then come the fade, the counting, a wait for a click,
 * the robot's panel if he has risen, and the drops. Each way ends in RequestFinish, the one place
 * where experience is written back, because the counting and the level forecasts need the old
 * values until then. Without a screen the first step goes straight there. Timed states share one
 * duration and end time, set by SetProcTime.
 */
#include "battle_view/result/result_ui_controller.h"

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "core/util_math.h"
#include "data/asset_names.h"
#include "data/audio/audio_manager.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "field/widgets/rock_status_controller.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/touch_manager.h"
#include "frame/publisher/admob_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_cache_manager.h"

using namespace BattleTools;
using namespace LocaleTextNames;
using ConstantName::CHR_ROCK_ID;

namespace {
constexpr Color BLACK{0, 0, 0, 1};

bool IsClick() {
  return TouchManager::Instance()->CheckTouch(eTouch::Click, false) ||
         TouchManager::IsOtherFingerDown() || GamePadController::PUSH_CIRCLE_ONE();
}

bool IsRogueCleared() {
  constexpr int LAST_LEVEL = 50;
  // Only the boss on exactly this level ends the run.
  return Save().Rogue_IsEnable() && Save().Rogue_GetLevel() == LAST_LEVEL &&
         UserCacheManager::Instance()->m_encnt_rogue_boss;
}
}  // namespace

void ResultUIController::fields(Fields& f) {
  needed(f)("group", m_cvs_group)("gold", m_gold_text)("chrList", m_chr_list);
  needed(f)("chrLayout", m_chr_layout)("itemList", m_item_list)("itemLayout", m_item_layout);
  f("rock", m_rock_sts_ctrl)("chrs", m_chrs)("items", m_items);
}

void ResultUIController::ProcStart(BattleScene& btl, bool skip_ui) {
  // Nothing is granted yet; that happens in the first MainProc. Until this call the state is Done,
  // in which MainProc does nothing.
  m_proc = eProc::Init;
  m_skip_ui = skip_ui;
  btl.RequestChangeProcResult();
}

void ResultUIController::SetProcTime(eProc proc, float time) {
  m_proc = proc;
  m_proc_time = time;
  m_proc_end_time = Time::now() + time;
}

float ResultUIController::GetProcTime(bool is_click) {
  // An end time of 0 lies in the past, so nothing is left for this call or for later ones in the
  // same state. Otherwise 0.6 of 1.5 seconds to go gives 0.4.
  if (is_click) m_proc_end_time = 0;
  return Util::RestRate(m_proc_end_time, Time::now(), m_proc_time);
}

void ResultUIController::MainProc(BattleScene& btl) {
  // An open message takes all the input and holds every state until it is closed.
  if (UIManager& ui = *UIManager::Instance(); !m_skip_ui && ui.SysMes_IsEnabled()) {
    ui.SysMes_InputProcess();
    return;
  }
  // This runs in every state, so a cheer that began during the counting plays to its end after it.
  for (int p = 0; p < m_chr_len; ++p) m_chrs[p]->LavelUpStaging();
  switch (m_proc) {
    case eProc::Init:
      return Proc_Initialize(btl);
    case eProc::FadIn:
      return Proc_FadIn();
    case eProc::DataAdd:
    case eProc::DataWait:
      return Proc_DataAdd(btl);
    case eProc::Dialog_MainProc:
      return Dialog_MainProc(btl);
    case eProc::Item_End:
      return Item_Proc(btl);
    case eProc::Item_Message:
      // The open message returns further up, so this is reached only when the player has closed
      // it.
      return RequestFinish(btl);
    case eProc::FadeOut:
      if (GetProcTime(false) > 0) return;
      m_proc = eProc::Done;
      SetEnable(false);
      // A finished run goes on from here and doesn't ask for the usual end of battle.
      return btl.GotoRogue();
    case eProc::SkipUI_FadOut:
      if (GetProcTime(false) > 0) return;
      m_proc = eProc::Done;
      return btl.RequestChangeProcBattleEnd();
    case eProc::Done:
      return;
  }
}

// --- gold and experience

void ResultUIController::Proc_Initialize(BattleScene& btl) {
  // The totals add up inside m_rewards, so this must run only once. Both ways below leave Init in
  // the same call.
  m_rewards.Grant(btl);
  if (m_skip_ui) return RequestFinish(btl);

  AudioManager& audio = *AudioManager::Instance();
  audio.BGM_Stop();
  audio.BGM_Play(BgmNames::GetFileName(Data().Encnt_Tbl_GetResultBGM(btl.m_encnt_id)), -1, -1,
                 false);
  SetEnable(true);
  m_cvs_group->opacity = 0;
  m_back_key.Consume();  // it may still be held from the battle
  // This sets the number of rows and registers them, which the update at rate 0 below relies on.
  ChrUISetting(btl);
  UpdUIAtRate(0);
  SetProcTime(eProc::FadIn, FADE_TIME);
}

void ResultUIController::ChrUISetting(const BattleScene& btl) {
  // Allies beyond the last row aren't shown, but they get their experience all the same, as
  // WriteBack goes through the battle's own list.
  m_chr_len = std::min(btl.m_aly_cnt, static_cast<int>(m_chrs.size()));
  for (int p = 0; p < std::ssize(m_chrs); ++p) {
    m_chrs[p]->object().setActive(p < m_chr_len);
    if (p < m_chr_len) m_chrs[p]->Register(btl.GetAly(p).GetID());
  }
  m_chr_layout->RunLayout();
}

void ResultUIController::UpdUIAtRate(float rate) {
  m_gold_text->setText(
      Format(UTIL_GOLD_ID, {{"【金額】", std::to_string(CountedUp(m_rewards.Gold(), rate))}}));
  bool level_up = false;
  // The update has to run for each row, so the results are gathered with |=; a short-circuiting ||
  // would skip the rows after the first rise. Several rises in one frame share one sound.
  for (int p = 0; p < m_chr_len; ++p) level_up |= m_chrs[p]->UpdUI(m_rewards.Exp(), rate);
  if (level_up) AudioManager::Instance()->SE_Play(ConstantName::SE_LEVEL_UP);
}

void ResultUIController::Proc_FadIn() {
  // A click ends only the fade. The counting still starts from 0 and needs a click of its own.
  const float rest = GetProcTime(IsClick());
  m_cvs_group->opacity = 1 - rest;
  if (rest <= 0) SetProcTime(eProc::DataAdd, DATA_ADD_TIME);
}

void ResultUIController::Proc_DataAdd(BattleScene& btl) {
  const bool click = m_back_key.PushAndroidBackKey(true) || IsClick();
  // The click that cuts the counting short doesn't also leave the screen; that takes another one
  // in a later frame.
  if (m_proc == eProc::DataWait) {
    if (click) Dialog_NextProc(btl);
    return;
  }
  // A click leaves a rest of 0, so the update runs at rate 1 and shows the exact totals and levels
  // before the wait begins.
  const float rest = GetProcTime(click);
  UpdUIAtRate(1 - rest);
  if (rest <= 0) m_proc = eProc::DataWait;
}

// --- the robot's points

bool ResultUIController::Dialog_IsNeed() const {
  // The panel comes only if the scene has one, the robot is in the party, and his level with the
  // gain is above the stored one.
  return m_rock_sts_ctrl && Save().Party_GetChrOrder(CHR_ROCK_ID) != -1 &&
         m_rewards.LevelAfter(CHR_ROCK_ID) > Save().Chr_GetLv(CHR_ROCK_ID);
}

void ResultUIController::Dialog_NextProc(BattleScene& btl) {
  if (!Dialog_IsNeed()) return Item_Initialize(btl);
  m_rock_sts_ctrl->Initialize(Save().Chr_GetLv(CHR_ROCK_ID), m_rewards.LevelAfter(CHR_ROCK_ID),
                              true, false, false);
  m_proc = eProc::Dialog_MainProc;
  // The panel stays deaf for half a second, so that clicks meant for the counting don't reach it.
  m_pause_end_time = Time::now() + PAUSE_TIME;
}

// Who still reads on quickly would spend a point by that. Whoever taps the panel's buttons doesn't.
bool ResultUIController::IsReadingOn() {
  if (Time::now() >= m_pause_end_time) return false;
  const Vec2 finger = TouchManager::Instance()->GetPositon(0);
  // Each click beside the buttons starts the pause again: with its end at 10.5, a click at 10.4
  // moves it to 10.9.
  if (IsClick() && !TouchManager::IsOnButton(finger)) m_pause_end_time = Time::now() + PAUSE_TIME;
  // A button pressed during the pause is dropped here, or its event would still be waiting when
  // the panel starts to listen.
  BtnEvent::Take();
  return true;
}

void ResultUIController::Dialog_MainProc(BattleScene& btl) {
  // During the pause the panel's MainProc isn't called at all. Later its true result means that
  // the player is done.
  if (IsReadingOn() || !m_rock_sts_ctrl->MainProc()) return;
  m_rock_sts_ctrl->Release();
  Item_Initialize(btl);
}

// --- drops

void ResultUIController::Item_Initialize(BattleScene& btl) {
  const auto& drops = m_rewards.Drops();
  // Without drops there is no list and no further click to wait for.
  if (drops.empty()) return RequestFinish(btl);
  m_chr_list->setActive(false);
  m_item_list->setActive(true);
  // Those beyond the last row are the player's all the same.
  for (size_t p = 0; p < m_items.size(); ++p) {
    m_items[p]->object().setActive(p < drops.size());
    if (p < drops.size()) m_items[p]->Register(drops[p].id, drops[p].cnt);
  }
  m_item_layout->RunLayout();
  m_proc = eProc::Item_End;
}

void ResultUIController::Item_Proc(BattleScene& btl) {
  if (!IsClick()) return;
  // If something didn't fit, the end waits until the message about it has been read.
  if (!m_rewards.IsNoSpace()) return RequestFinish(btl);
  UIManager::Instance()->SysMes_Register({.text = GetLocaleText(RESULT_DROP_NO_SPACE_ID),
                                          .type = SysMesController::eSceneType::Battle,
                                          .text_yes = UTIL_OK_ID,
                                          .use_back_filter = false});
  m_proc = eProc::Item_Message;
}

// --- the end

void ResultUIController::RequestFinish(BattleScene& btl) {
  // This adds the gain to the stored values, so it must run once, and only after the last
  // forecast. Each way below changes the state, which keeps MainProc from coming back here.
  m_rewards.WriteBack(btl);
  FadeManager& fade = *FadeManager::Instance();
  if (m_skip_ui) {
    fade.FadeOut(SKIP_UI_FAD_OUT_TIME, {}, BLACK);
    return SetProcTime(eProc::SkipUI_FadOut, SKIP_UI_FAD_OUT_TIME);
  }
  if (IsRogueCleared()) {
    fade.FadeOut(FADE_OUT_TIME, {}, BLACK);
    // The fade takes 0.5 of this 1 second, so the screen stays black for the other half before the
    // run goes on.
    return SetProcTime(eProc::FadeOut, ROGUE_NEXT_TIME);
  }
  m_proc = eProc::Done;
  AdmobManager* adverts = AdmobManager::Instance();
  // No advert is shown without a manager, or after a battle that the table marks as one without
  // escape.
  if (adverts && !Data().Encnt_Tbl_IsEscDisable(btl.m_encnt_id)) adverts->Admob_View_Result();
  btl.RequestChangeProcBattleEnd();
}
