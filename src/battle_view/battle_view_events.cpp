/*
 * Carries out what scripts and effect timelines ask of the screen, partly at once and partly as
 * steps queued through View_Add. A script's effect takes two calls: Evt_LoadEff registers the id
 * for loading, then Evt_PlayEff starts it once nothing is loading and keeps its object in
 * m_evt_keep_eff, which Evt_IsEffPlaying reads. Effect_OnEvent sends a timeline's code on to the
 * hits, guns, shake, zoom or the learning of a skill.
 */
#include "battle_view/battle_view.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"

// What scripts and the timelines of effects ask of the screen.

namespace {

void Learn_Show(BattleScene& btl) {
  using namespace LocaleTextNames;
  btl.m_learn_sys_mes = true;
  btl.m_learn_sys_mes_wait_time = 0;
  const int skl_id = btl.m_learn_skl_id_temp;
  // The id is tested before m_learn_have_temp, so with -1 that flag has no say.
  const int text = skl_id == -1            ? BTL_LEARN_NONE_ID
                   : btl.m_learn_have_temp ? BTL_LEARN_HAVE_ID
                                           : BTL_LEARN_NEW_ID;
  UIManager::Instance()->SysMes_Register(
      {.text = Format(text, {{"【スキル名】", LoadDataManager::Instance()->Skl_GetName(skl_id)}}),
       .type = SysMesController::eSceneType::Battle,
       .text_yes = BTL_LEARN_BTN_ID,
       .skip_wait = true,
       .use_back_btn = true,
       .overwrite_cur_no = 1});
}

}  // namespace

// --- scripts

void BattleView::SetChrAlpha(bool aly, int p, float alpha) {
  // The two sides are drawn differently: an ally is a picture in a window, an enemy is an effect
  // with a handle.
  if (aly) return m_windows->Aly_GetUI(p).ChrImgSetAlpha(alpha);
  BattleEffects::Effect_SetAlpha(m_figures.Eny_GetEff(p), alpha);
}

void BattleView::SetWaitEvent(float time) {
  // At an effect speed of 2, a script's wait of 3 seconds lasts 1.5, so it keeps pace with the
  // effects around it.
  View_Add(false, true).Wait(time / m_btl->GetBtlSpd_Eff(false));
}

void BattleView::ViewCtrl_Eff_LoadPlay(bool tgt_aly, int tgt_p, int id, float delay,
                                       bool cam_center) {
  // The step is queued only if the registration accepts the id.
  if (m_effects->ViewCtrl_Eff_RegisterInLoading(id))
    View_Add(true, true).Eff_LoadPlay(tgt_aly, tgt_p, id, delay, cam_center);
}

void BattleView::Evt_LoadEff(int eff_id) {
  m_effects->ViewCtrl_Eff_RegisterInLoading(eff_id);
}

bool BattleView::Evt_PlayEff(const cEvtKeep& item) {
  // False means nothing was created, so the caller has to ask again to get the effect played.
  if (m_effects->ViewCtrl_Eff_IsLoading()) return false;
  const bool aly = item.m_is_aly;
  // An index of -1 names no single fighter, and the effect goes to the middle of that side's view.
  const Vec2 pos = item.m_aly_p == -1
                       ? m_cameras->GetViewCenter(aly)
                       : m_windows->GetChrUI(aly, item.m_aly_p).GetEffectCreatePosition();
  const int handle =
      m_effects->Effect_Create(item.m_id, aly, {.pos = pos, .speed = m_btl->GetBtlSpd_Eff(false)});
  BattleEffects::Effect_Play(handle);
  m_evt_keep_eff = EffectManager::Instance()->GetEffectObject(handle, eCtrl::Btl);
  return true;
}

// --- effects

void BattleView::Effect_OnEvent(int handle, int code, int value, Vec2 point) {
  EffectManager& effects = *EffectManager::Instance();
  const EffectViewCtrl& effect = *effects.GetViewList(handle);
  // The entry belongs to one code only. An event with another code passes on -1 instead of an
  // entry that isn't its own.
  const int entry = effect.m_user_entry_e == code ? effect.m_user_entry_id : -1;
  switch (code) {
    case eUser::Dmg:
      return m_builder.Hits().ViewCtrl_Num_Proc(entry);
    case eUser::Effect:
      m_guns.Fire(handle);
      return m_builder.Hits().ViewCtrl_Eff_Play(entry);
    case eUser::Shake:
      return m_shake->Shake_Proc(value);
    case eUser::Zoom_On:
      if (value < 0) return;
      // One number carries two arguments: 12 gives 1 and 2. Negative values have returned by now,
      // as they would split into negative parts.
      return m_pinchi->Pinchi_RequestProc(value / 10, value % 10,
                                          BattleEffects::Effect_GetPos(handle, point));
    case eUser::Zoom_Off:
      return m_pinchi->Pinchi_RequestProc(-1, ePinchi_Tgt::OFF, {});
    case eUser::Learn_Move:
      // With no learner there is no window to move to.
      if (m_btl->m_learn_user_p == -1) return;
      start(effects.MovePositionAtRoutine(
          handle, eCtrl::Btl,
          m_windows->GetChrUI(m_btl->m_learn_user_aly, m_btl->m_learn_user_p)
              .GetEffectCreatePosition(),
          EffectManager::LEARN_MOVE_TIME / effect.GetRoot()->speed));
      return;
    case eUser::Learn_Show:
      return Learn_Show(*m_btl);
  }
}
