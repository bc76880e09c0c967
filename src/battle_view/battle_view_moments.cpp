/*
 * Shows the opening, the closing, a quest enemy, an escape and the edges of a turn. Calls on
 * windows and figures act at once, while View_Add steps wait for their place in the queue, so the
 * order in the text isn't always the order on screen. The quest enemy takes two turn states:
 * QuestEff_Proc_Init stores the index and zooms in, and QuestEff_Proc_After uses that index and
 * zooms out.
 */
#include <algorithm>

#include "battle_view/battle_view.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"

// How the moments of a battle are shown that need no records.

namespace {
constexpr Color BLACK{0, 0, 0, 1};
}

void BattleView::Show_Opening() {
  constexpr float FADE = 0.2f;
  const float spd = m_btl->GetBtlSpd();
  m_figures.Place();
  // Both cameras are at their places before the cover lifts.
  for (bool aly : {true, false})
    m_cameras->GetCamera(aly).object().setWorldPosition(Calc_CenterPos(aly));
  RectPinchi& pinchi = m_pinchi->Pinchi_GetCtrl();
  // The zoom is set directly to its starting rate, so that the queued Pinchi_Update has something
  // to run from, down or up to 1.
  pinchi.SetCenterPositoonAtView(m_self->DefaultZoomCenterViewPort);
  pinchi.SetZoomRate(m_self->InitZoomRate);
  pinchi.UpdatePinchi(1);

  // A time of 0 hides the enemy windows at once, and the last step fades them in again.
  View_Add(true, true).EneUI_Hide(0);
  View_Add(true, true).Pinchi_Update(m_self->InitZoomTime / spd, {}, 1.0f);
  // next_play is false here, so the enemy windows don't start to appear together with the lifting
  // cover.
  View_Add(false, true).Fad_Out(FADE / spd, BLACK);
  View_Add(true, true).EneUI_Show(FADE / spd);
}

void BattleView::Show_Closing() {
  // Fad_In brings the black over the picture, the reverse of Fad_Out in Show_Opening.
  View_Add(false, true).Fad_In(BattleScene::BTL_END_FADE_OUT_TIME / m_btl->GetBtlSpd(), BLACK);
}

// --- an enemy that is wanted

void BattleView::QuestEff_Proc_Init() {
  // These times aren't divided by the battle's speed, so the staging lasts equally long at any
  // speed.
  constexpr float QUEST_EFF_ZOOM_IN_TIME = 0.5f, QUEST_EFF_ZOOM_IN_RATE = 1.3f,
                  QUEST_EFF_BF_COLOR_INT = 0.5f;
  // Only the first quest enemy in the list is staged, even if there are more.
  const auto wanted = std::ranges::find_if(m_btl->m_enys, [](const auto& eny) {
    return LoadDataManager::Instance()->Eny_IsQuest(eny->GetID());
  });
  if (wanted == m_btl->m_enys.end()) return m_btl->RequestTurnChange(BattleScene::TURN_CMD_INIT);
  const int p = m_quest_eff_eny_index = (*wanted)->GetChrP();
  View_Add(false, true).Camera_Move_Tgt(false, p, QUEST_EFF_ZOOM_IN_TIME);
  const int figure = m_figures.Eny_GetEff(p);
  // Without a figure there are no bounds to zoom to. The second state is skipped too, and the
  // camera move queued above remains.
  if (figure == -1) return m_btl->RequestTurnChange(BattleScene::TURN_CMD_INIT);
  View_Add(true, true)
      .Pinchi_Update(QUEST_EFF_ZOOM_IN_TIME, BattleEffects::Effect_GetBounds(figure).center(),
                     QUEST_EFF_ZOOM_IN_RATE);
  // The background goes to half its colour, and QuestEff_Proc_After must bring it back to 1.
  View_Add(true, true).BG_FadColor(QUEST_EFF_BF_COLOR_INT, QUEST_EFF_ZOOM_IN_TIME);
  m_btl->RequestTurnChange(BattleScene::TURN_QUEST_EFF_AFTER);
}

void BattleView::QuestEff_Proc_After() {
  constexpr float QST_STAGING_WAIT = 3.0f, QUEST_EFF_ZOOM_OUT_TIME = 0.3f,
                  QUEST_EFF_ZOOM_OUT_RATE = 1, QUEST_EFF_BF_COLOR_OUT = 1;
  // The window's staging starts now and isn't a step. The Wait of the same 3 seconds keeps the
  // zoom out from starting before it is over.
  m_windows->Eny_GetUI(m_quest_eff_eny_index).QstStaging(QST_STAGING_WAIT);
  View_Add(false, true).Wait(QST_STAGING_WAIT);
  View_Add(true, true).Pinchi_Update(QUEST_EFF_ZOOM_OUT_TIME, {}, QUEST_EFF_ZOOM_OUT_RATE);
  View_Add(true, true).BG_FadColor(QUEST_EFF_BF_COLOR_OUT, QUEST_EFF_ZOOM_OUT_TIME);
  // Played at once, so it is heard at the start of the staging although the zoom out is queued
  // above it.
  AudioManager::Instance()->SE_Play(ConstantName::SE_QUEST_ENY);
  m_btl->RequestTurnChange(BattleScene::TURN_CMD_INIT);
}

// --- an enemy that runs away

void BattleView::TurnChange_EnyEsc(int p) {
  constexpr float SHOW = 0.3f, HOLD = 4, FADE = 0.5f;
  const float spd = m_btl->GetBtlSpd();
  // The name goes into the text now, while the enemy can still be looked up; the step only carries
  // the finished text.
  const std::string text = LocaleTextNames::Format(LocaleTextNames::BTL_ENY_ESC_ID,
                                                   {{"【名前】", m_btl->GetEny(p).GetName()}});
  View_Add(true, true).Eff_FadOut(m_figures.Eny_GetEff(p), FADE / spd);
  View_Add(true, true).EneUI_HideAtIndex(p, FADE / spd);
  // The figure and the window fade while this message comes up. With next_play false, hiding it
  // doesn't start along with showing it.
  View_Add(false, true).HeadMsg_ShowOnly(text, SHOW / spd, HOLD / spd);
  View_Add(false, true).HeadMsg_HideOnly(SHOW / spd);
}

// --- a turn

void BattleView::Show_Counters() {
  m_order_ctrl->Node_MoveAll();
}

void BattleView::Show_TurnStart(const Chr_Root& acter) {
  const bool aly = acter.IsAly();
  // At speed 2 a beat is 0.25 seconds, and the camera's move to the fighter gets 0.5.
  const float beat = 0.5f / m_btl->GetBtlSpd();
  // One ViewSteps is used for the whole row, so next_play is false for each step and none starts
  // together with the one before it.
  ViewSteps next = View_Add(false, true);
  next.OrderNodeUI_MoveToEnd(aly, acter.GetChrP(), beat);
  next.Camera_Move(aly ? eCamTurn::Cam_Aly : eCamTurn::Cam_Eny);
  next.Wait(beat);
  next.Camera_Move_Tgt(aly, acter.GetChrP(), 2 * beat);
  next.Wait(beat);
}

void BattleView::Show_TurnEnd(const Chr_Root& acter) {
  View_Add(false, true).OrderNodeUI_Reset(acter.IsAly(), acter.GetChrP());
  // wait_to_finish is false, so the battle's state may go on once this zoom has started.
  View_Add(true, false).Camera_Zoom(false);
  View_Add(true, true).Camera_Zoom_Aly(false);
  if (acter.IsAly()) View_Add(true, true).AlyUI_SelectOff(acter.GetChrP());
  // Not a step: the enemy windows turn transparent right away, without waiting for the steps
  // queued above.
  for (EnemyUIController* ui : m_windows->Enys()) ui->SetAlpha(0);
}

void BattleView::Show_Bufs(const Chr_Root& chr) {
  ViewSteps next = View_Add(false, true);
  // Queued, so the icons don't change ahead of steps that were added earlier.
  chr.IsAly() ? next.AlyUI_BuffUpdate(chr.GetChrP()) : next.EneUI_BuffUpdate(chr.GetChrP());
}

void BattleView::Show_Gauge(int aly_p) {
  m_windows->Aly_GetUI(aly_p).GaugeSwap();
}

void BattleView::Show_Ride(int aly_p) {
  // The form is read from the battle, so the rules must have swapped the ride before they call
  // this. Nothing here is queued.
  m_figures.Aly_ShowForm(aly_p, m_btl->GetAly(aly_p).IsRideVarnek());
  Show_Gauge(aly_p);
  m_order_ctrl->Node_SwapGauge(aly_p);
  AudioManager::Instance()->SE_Play(ConstantName::VARNEK_RIDE_SE);
}

void BattleView::Eny_ShowAsTgt(int p) {
  constexpr float FADE = 0.2f;
  View_Add(true, true).EneUI_ShowAtIndex(p, FADE);
  // The figure changes at once, while its window fades in as a step.
  BattleEffects::Effect_ColorOff(m_figures.Eny_GetEff(p));
}
