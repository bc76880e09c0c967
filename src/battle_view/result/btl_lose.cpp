/*
 * Runs the end of a lost battle as a chain of states in m_proc. Proc_First either darkens the view
 * and asks for the finishing turn, or sets Init, from where Proc_Main goes on frame by frame: dim
 * the battle, fade in the buttons, wait for a choice, ask whether it is meant. The answer comes
 * back through callbacks: Func_Yes leaves the battle, Func_Cancel returns to the choice.
 */
#include "battle_view/result/btl_lose.h"

#include "battle/battle_scene.h"
#include "battle_view/battle_view.h"
#include "core/story_flags.h"
#include "core/util_extension.h"
#include "data/audio/audio_manager.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

using namespace LocaleTextNames;

void Btl_Lose::fields(Fields& f) {
  needed(f)("group", m_cvs_gp)("layout", m_text_layout)("filter", m_filter)("keys", m_hk);
  f("texts", m_text_texts);
}

void Btl_Lose::Initialize() {
  for (const Ref<Text>& text : m_text_texts) {
    // The text needs its new height first, as the row takes its own from it: a text of 100 makes a
    // row of 172.
    Util_Extension::UpdatePreferredSize(*text, false, true);
    Util_Extension::SetSizeDeltaH(*text->object().parent(), text->object().size().y + TEXT_DEF_H);
  }
  // The padding has to be set before the layout runs, or the rows keep the old indent.
  m_text_layout->m_padding_left =
      Language::current() == eLocaleLanguage::EN ? TEXT_LAYOUT_L_EN : TEXT_LAYOUT_L_DEF;
  m_text_layout->RunLayout();
  SetEnable(false);
}

void Btl_Lose::Proc_First(BattleView& view) {
  BattleScene& btl = view.Battle();
  if (!StoryFlags::Current()->CheckFlg(ConstantName::FLG_GAMEOVER_SKIP) &&
      !SaveDataManager::Instance()->Rogue_IsEnable()) {
    m_proc = eProc::Init;
    return btl.RequestTurnChange(BattleScene::TURN_GAMEOVER);
  }
  // This way leaves m_proc alone, so from its initial None the buttons never come up and Proc_Main
  // does nothing.
  view.View_Add(true, true).Pinchi_Update(TIME_SKIP, {}, TIME_PINCHI);
  view.View_Add(true, true).Fad_In(TIME_SKIP, Color{0, 0, 0, 1});
  AudioManager::Instance()->BGM_FadeOut(false, 0.5f, -1);
  btl.RequestTurnChange(BattleScene::TURN_FINISH);
}

void Btl_Lose::SetTime(eProc proc, float time) {
  m_proc = proc;
  m_time_s = Time::now();
  m_time_e = m_time_s + time;
}

float Btl_Lose::Progress() const {
  // RestRate gives the share of time that is left. With 0.15 of 0.25 seconds to go that is 0.6, so
  // the progress is 0.4.
  return 1 - Util::RestRate(m_time_e, Time::now(), static_cast<float>(m_time_e - m_time_s));
}

void Btl_Lose::Proc_Main(BattleScene& btl) {
  switch (m_proc) {
    case eProc::None:
      return;
    case eProc::Init:
      return Proc_Initialize();
    case eProc::BackHide:
      // The filter stops at 0.78, so it never covers the battle fully.
      m_filter->setOpacity(Progress() * BACK_HIDE_ALPHA_MAX);
      if (Progress() >= 1) SetTime(eProc::Btn_Fad, TIME_BTN_FADE);
      return;
    case eProc::Btn_Fad:
      m_cvs_gp->opacity = Progress();
      // The buttons take input only when they are fully visible.
      m_cvs_gp->interactable = Progress() >= 1;
      if (Progress() >= 1) m_proc = eProc::Btn_Sel;
      return;
    case eProc::Btn_Sel:
      return Proc_BtnSel(btl);
    case eProc::Check_Sel:
      // The open question gets the input; its callbacks are what ends this state.
      UIManager::Instance()->SysMes_InputProcess();
      return;
  }
}

void Btl_Lose::Proc_Initialize() {
  SetEnable(true);
  m_filter->setOpacity(0);
  m_cvs_gp->opacity = 0;
  m_cvs_gp->interactable = false;
  m_hk->Initialize();
  SetTime(eProc::BackHide, TIME_BACK_HIDE_FADE);
}

void Btl_Lose::Proc_BtnSel(BattleScene& btl) {
  m_back_key.PushAndroidBackKey_Toast(true);
  // Nothing is chosen at first. The confirm key brings the cursor, as an arrow does.
  if (m_hk->GetCursorP() < 0 && GamePadController::PUSH_CIRCLE_ONE()) {
    m_hk->Initialize(0);
    m_hk->SetCursorEnable(true, false);
    // Returning here keeps the press that brought the cursor from also choosing the button under
    // it.
    return AudioManager::Instance()->SE_Play(ConstantName::SE_CURSOR_MOVE);
  }
  m_hk->KeyProc();
  // The choice is kept in a member, since Func_Yes needs it after the question is answered. A
  // negative value means that no button was pressed.
  m_btn_p = BtnEvent::Take().sel;
  if (m_btn_p < 0) return;

  constexpr int CURSOR_ON_CANCEL = 1;
  const bool retry = m_btn_p == eBtn::Retry;
  // The answer comes in a later frame, when the screen or the scene may be gone, so the callbacks
  // hold references that they test before use.
  const Ref self(this);
  m_hk->SetCursorEnable(false);
  UIManager::Instance()->SysMes_Register(
      {.text = GetLocaleText(retry ? BTL_LOSE_CHECK_RETRY_ID : BTL_LOSE_CHECK_TITLE_BACK_ID),
       .text_yes = retry ? BTL_LOSE_OK_RETRY_ID : BTL_LOSE_OK_TITLE_BACK_ID,
       .func_yes =
           [self, scene = Ref(&btl)] {
             if (self && scene) self->Func_Yes(*scene);
           },
       .text_no = BTL_LOSE_BTN_CANCEL_ID,
       .func_no =
           [self] {
             if (self) self->Func_Cancel();
           },
       .skip_wait = true,
       .skip_filter_touch = true,
       .use_back_btn = true,
       .overwrite_cur_no = CURSOR_ON_CANCEL});
  m_proc = eProc::Check_Sel;
}

void Btl_Lose::Func_Yes(BattleScene& btl) {
  m_hk->SetCursorEnable(true);
  // None stops Proc_Main while the scene changes.
  m_proc = eProc::None;
  btl.RevertLearnTemp();
  if (m_btn_p == eBtn::TitleBack) return btl.GotoTitle(false);
  // Only another try sets this, and it must be set before the battle is requested.
  UserCacheManager::Instance()->m_encnt_eny_id_use = true;
  btl.GotoBtl();
}

void Btl_Lose::Func_Cancel() {
  m_hk->SetCursorEnable(true);
  m_proc = eProc::Btn_Sel;
  // The back key may have given this answer. Consumed, it doesn't count once more in Proc_BtnSel.
  m_back_key.Consume();
}
