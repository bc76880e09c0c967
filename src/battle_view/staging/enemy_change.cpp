/*
 * Exchanges one enemy for another in its slot during a battle. Start runs a single routine that
 * loads the new figure, swaps the enemy in the battle, covers the place with an effect and fades
 * the old figure into the new. Around this it fades out the enemies that EnyChange_Kill returns,
 * and at the end fades in those from EnyChange_Summon. The battle's data changes early, while
 * name, gauge and order node follow once the old figure is gone.
 */
#include "battle_view/staging/enemy_change.h"

#include "battle_view/battle_view.h"
#include "engine/base/clock.h"

namespace {

constexpr float ENY_CHANGE_OUT_WAIT = 0.7f, ENY_CHANGE_HIDE_TIME = 0.5f,
                ENY_CHANGE_SHOW_TIME = 0.5f, ENY_CHANGE_SUMMON_TIME = 0.5f,
                ENY_CHANGE_KILL_TIME = 0.5f;

Routine Figure_Fade_Async(int handle, bool out, float time) {
  for (float at = 0; at < time; at += Time::delta()) {
    BattleEffects::Effect_SetAlpha(handle, out ? 1 - at / time : at / time);
    co_yield Wait::frame();
  }
  // The loop stops before the full time, so the end value is set here; with a time of 0 this is
  // the only step.
  BattleEffects::Effect_SetAlpha(handle, out ? 0.0f : 1.0f);
}

}  // namespace

void EnemyChange::Start(int p, int id) {
  if (IsChanging() || p < 0 || p >= m_view.Battle().m_eny_cnt) return;
  m_routine = m_view.start(EnyChange_Proc_Async(p, id));
}

void EnemyChange::Replace(int p, int id, bool hp_reset) {
  // The data must change first: the guide and SetEnyEffect both read the new enemy from the
  // battle.
  m_view.Battle().EnyChange_SetSts(p, id, hp_reset);
  EnemyUIController& ui = m_view.Windows().Eny_GetUI(p);
  ui.SetEnyEffGuide(m_view.Battle().GetEny(p));
  ui.Buf_Initialize();
  m_view.Figures().SetEnyEffect(p);
}

void EnemyChange::EnyChange_SetUI(int p) {
  EnemyUIController& ui = m_view.Windows().Eny_GetUI(p);
  ui.SetName(m_view.Battle().GetEny(p));
  ui.HP_Initialize();
  m_view.Order_GetCtrl().Node_SetUp(m_view.Battle().GetEny(p));
}

Routine EnemyChange::EnyChange_Proc_Async(int p, int id) {
  constexpr int EFF = ConstantName::EFF_ENY_CHANGE;
  BattleScene& btl = m_view.Battle();
  BattleFigures& figures = m_view.Figures();
  BattleEffects& effects = m_view.Effects();
  // Read once, so the whole change keeps one speed even if the battle's is altered meanwhile.
  const float eff_spd = btl.GetBtlSpd_Eff(false), spd = btl.GetBtlSpd();
  figures.EnyEffLoad(p, id);
  effects.ViewCtrl_Eff_RegisterInLoading(EFF);
  while (!figures.IsLoaded(false) || !effects.ViewCtrl_Eff_WaitLoading(EFF)) co_yield Wait::frame();

  // Taken before Replace, which stores the new figure's handle in the same slot.
  int old = figures.Eny_GetEff(p);
  Replace(p, id, false);
  // Both figures now stand in the slot; the new one stays unseen until the old one has faded.
  effects.Effect_SetAlpha(figures.Eny_GetEff(p), 0);
  int cover = effects.Effect_Create(EFF, false,
                                    {.pos = effects.Effect_GetPos(old),
                                     .speed = eff_spd,
                                     .after_destroy = false,
                                     .order = CHANGE_ORDER});
  effects.Effect_Play(cover);

  co_yield Eny_Fade_Async(btl.EnyChange_Kill(), true, ENY_CHANGE_KILL_TIME / spd);
  co_yield Wait::seconds(ENY_CHANGE_OUT_WAIT / eff_spd);
  co_yield Figure_Fade_Async(old, true, ENY_CHANGE_HIDE_TIME / eff_spd);
  effects.Effect_Remove(old);
  EnyChange_SetUI(p);
  co_yield Figure_Fade_Async(figures.Eny_GetEff(p), false, ENY_CHANGE_SHOW_TIME / eff_spd);
  while (!effects.Effect_IsOver(cover)) co_yield Wait::frame();
  effects.Effect_Remove(cover);

  const std::vector<int> called = btl.EnyChange_Summon();
  // Colour and motion are reset before the fade, so they don't change while the figures appear.
  for (int eny : called) figures.Eny_SetIdle(eny);
  co_yield Eny_Fade_Async(called, false, ENY_CHANGE_SUMMON_TIME / spd);
}

// Figures, heads, windows and their gauges together.
Routine EnemyChange::Eny_Fade_Async(std::vector<int> enys, bool out, float time) {
  BattleWindows& windows = m_view.Windows();
  std::vector<int> hp;
  for (int p : enys) {
    const Chr_Eny& eny = m_view.Battle().GetEny(p);
    // Going out, the gauge sinks from what it shows now; coming in, it fills up to the enemy's HP.
    hp.push_back(out ? windows.Eny_GetUI(p).HP_GetCurVal() : eny.Sts_HP_Get());
    windows.Eny_GetUI(p).Buf_Initialize();
    windows.Eny_GetUI(p).SetAutoIconEnable(false);
  }
  auto show = [&](float rate) {
    for (size_t i = 0; i < enys.size(); ++i) {
      BattleEffects::Effect_SetAlpha(m_view.Figures().Eny_GetEff(enys[i]), rate);
      m_view.Order_GetCtrl().Node(false, enys[i]).SetAlpha(rate);
      EnemyUIController& ui = windows.Eny_GetUI(enys[i]);
      ui.SetAlpha(rate);
      // The gauge follows the fade: 201 HP at a rate of 0.5 show as 100, the fraction being cut
      // off.
      ui.HP_SetCurImg(TruncToInt(static_cast<float>(hp[i]) * rate), 0, hp[i]);
    }
  };
  // An empty list takes no time at all, so the change goes straight on when nobody is killed or
  // called.
  for (float at = 0; at < time && !enys.empty(); at += Time::delta()) {
    show(out ? 1 - at / time : at / time);
    co_yield Wait::frame();
  }
  show(out ? 0.0f : 1.0f);
}
