/*
 * Turns one enemy into another through a scripted sequence. LastBoss_Setup looks up the fighter
 * and creates the Staging_Async routine, which then moves on by one step per LastBoss_Proc call.
 * The routine loads what it needs, plays the fall, has EnemyChange swap the figures under a
 * covering effect, and lets a closing talk run before it ends with LastBoss_Finish.
 */
#include "battle_view/staging/last_boss.h"

#include <algorithm>

#include "battle_view/battle_view.h"
#include "core/util_delay.h"
#include "data/audio/audio_manager.h"
#include "script/event_manager.h"

using namespace ConstantName;

void LastBoss::LastBoss_Setup(int id, int next_id) {
  const auto& enys = m_view.Battle().m_enys;
  const auto boss = std::ranges::find(enys, id, &Chr_Eny::GetID);
  // A request during a running staging is dropped, since assigning m_staging then would throw away
  // the routine halfway.
  if (boss != enys.end() && m_staging.done())
    m_staging = Staging_Async((*boss)->GetChrP(), next_id);
}

// The call that finishes the routine still returns true; the one after it returns false.
bool LastBoss::LastBoss_Proc() {
  if (m_staging.done()) return false;
  m_staging.step();
  return true;
}

// On an enemy's figure, or with -1 in the middle of the view.
int LastBoss::Play(int eff_id, int on_eny, int order, bool after_destroy) {
  const Vec2 pos = on_eny == -1 ? m_view.Cameras().GetViewCenter(false)
                                : BattleEffects::Effect_GetPos(m_view.Figures().Eny_GetEff(on_eny));
  const int handle = m_view.Effects().Effect_Create(eff_id, false,
                                                    {.pos = pos,
                                                     .speed = m_view.Battle().GetBtlSpd_Eff(true),
                                                     .after_destroy = after_destroy,
                                                     .order = order});
  BattleEffects::Effect_Play(handle);
  return handle;
}

Routine LastBoss::Staging_Async(int p, int next_id) {
  constexpr int BOSS_ORDER = 700, BACK_ORDER = 690, FRONT_ORDER = 1800;
  constexpr float LAST_BOSS_BGM_FAD_OUT = 8, LAST_BOSS_SE_TIME = 0.2f;
  BattleScene& btl = m_view.Battle();
  BattleEffects& effects = m_view.Effects();
  BattleFigures& figures = m_view.Figures();

  // Effects and the new figure are requested together and awaited before the old figure is
  // touched, so the staging doesn't begin with parts still loading.
  for (int eff : {EFF_LAST_BOSS_DEAD, EFF_LAST_BOSS_DEAD_WAIT, EFF_LAST_BOSS_STAGING_1,
                  EFF_LAST_BOSS_STAGING_2, EFF_LAST_BOSS_STAGING_3})
    effects.ViewCtrl_Eff_RegisterInLoading(eff);
  figures.EnyEffLoad(p, next_id);
  while (!figures.IsLoaded(false) || effects.ViewCtrl_Eff_IsLoading()) co_yield Wait::frame();

  int old = figures.Eny_GetEff(p);
  int boss = Play(EFF_LAST_BOSS_DEAD, p, BOSS_ORDER);
  int back = Play(EFF_LAST_BOSS_STAGING_1, -1, BACK_ORDER);
  // Hidden, not removed: Play takes the position for EFF_LAST_BOSS_DEAD_WAIT from this figure's
  // effect, so it has to exist until that call is done.
  effects.Effect_SetAlpha(old, 0);
  AudioManager::Instance()->BGM_FadeOut(true, LAST_BOSS_BGM_FAD_OUT, -1);
  while (!effects.Effect_IsOver(boss) || !effects.Effect_IsOver(back)) co_yield Wait::frame();

  effects.Effect_Remove(boss);
  boss = Play(EFF_LAST_BOSS_DEAD_WAIT, p, BOSS_ORDER);
  // The cover's order, 1700, lies between the boss effects at 700 and the front effect at 1800,
  // and the swap takes place while it plays.
  int cover = Play(EFF_LAST_BOSS_STAGING_2, -1, EnemyChange::CHANGE_ORDER);
  // Its handle isn't kept, so after_destroy is set here, whereas the other effects are removed by
  // hand.
  Play(EFF_LAST_BOSS_STAGING_3, -1, FRONT_ORDER, true);
  // Started on the view as a routine of its own, so the delay doesn't hold up the staging.
  m_view.start(Util::DelayFunc_Time(LAST_BOSS_SE_TIME, false,
                                    [] { AudioManager::Instance()->SE_Play(SE_LAST_BOSS); }));
  while (!effects.Effect_IsOver(boss)) co_yield Wait::frame();

  // The old figure goes before Replace brings in the new one for the same p; the cover is still
  // there and is awaited afterwards.
  for (int* handle : {&boss, &back, &old}) effects.Effect_Remove(*handle);
  m_view.Change().Replace(p, next_id, true);
  m_view.Change().EnyChange_SetUI(p);
  while (!effects.Effect_IsOver(cover)) co_yield Wait::frame();

  effects.Effect_Remove(cover);
  if (EventManager::Instance()->SetEventer(BTL_EV_NAME, "EV_TALK_LAST_BOSS") != -1)
    btl.CalcSkl_EvtPlay();
  while (btl.Talk_Upd()) co_yield Wait::frame();

  AudioManager::Instance()->BGM_Play("bgm09");
  // The turn that set it off is over, too.
  if (btl.m_act_order.m_chr_p != -1) m_view.Show_TurnEnd(btl.GetActer());
  btl.LastBoss_Finish();
}
