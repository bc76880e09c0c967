#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/audio/audio_manager.h"
#include "engine/base/clock.h"
#include "events/interpreter/event_manager.h"
#include "frame/effects/effect_manager.h"

// Enemies that turn into others. The battle's states stand still meanwhile.

using namespace BattleTools;

namespace {
constexpr int CHANGE_ORDER = 1700;
}

// --- what goes with a change

void BattleScene::EnyChange_Initialize() {
  m_eny_changing = m_lastboss_enable = false;
  m_eny_change_afts.clear();
}

void BattleScene::EnyChange_SetAft(int e, int id) {
  m_eny_change_afts.resize(m_eny_cnt);
  auto free = std::find_if(m_eny_change_afts.begin(), m_eny_change_afts.end(),
                           [](const sEnyChangeAft& aft) { return aft.e == eEnyChange_Aft::None; });
  if (free != m_eny_change_afts.end()) *free = {e, id};
}

bool BattleScene::EnyChange_IsAft(int e) const {
  return std::any_of(m_eny_change_afts.begin(), m_eny_change_afts.end(),
                     [&](const sEnyChangeAft& aft) { return aft.e == e && aft.id != -1; });
}

void BattleScene::EnyChange_AftReset(int e) {
  for (sEnyChangeAft& aft : m_eny_change_afts)
    if (aft.e == e) aft = {};
}

// The enemies that the entries of a kind are about. Each entry takes one that `does` it.
template <class Func>
std::vector<int> BattleScene::EnyChange_Each(int e, Func does) {
  std::vector<int> found;
  for (const sEnyChangeAft& aft : m_eny_change_afts) {
    if (aft.e != e || aft.id == -1) continue;
    for (const auto& eny : m_enys)
      if (eny->GetID() == aft.id && does(*eny)) {
        found.push_back(eny->GetChrP());
        break;
      }
  }
  EnyChange_AftReset(e);
  return found;
}

void BattleScene::EnyChange_SetSts(int p, int id, bool hp_reset) {
  Chr_Eny& eny = GetEny(p);
  eny.EnyChangeID(id, hp_reset);
  eny.SetTurnCnt(0);
  if (EnemyUIController* ui = Eny_GetUI(p)) ui->SetEnyEffGuide(eny, false);
}

void BattleScene::EnyChange_SetUI(int p) {
  EnemyUIController* ui = Eny_GetUI(p);
  if (!ui) return;
  ui->SetName(GetEny(p));
  ui->SetElemIcon(GetEny(p));
  ui->HP_Initialize();
}

// --- the change

int BattleScene::Eny_GetEff(int p) const {
  return p >= 0 && p < static_cast<int>(m_eny_effs_p.size()) ? m_eny_effs_p[p] : -1;
}

Routine BattleScene::Figure_Fade_Async(int handle, bool out, float time) {
  for (float at = 0; at < time; at += Time::delta()) {
    if (EffectManager* effects = EffectManager::Instance())
      effects->SetAlpha(handle, eCtrl::Btl, out ? 1 - at / time : at / time);
    co_yield Wait::frame();
  }
  if (EffectManager* effects = EffectManager::Instance())
    effects->SetAlpha(handle, eCtrl::Btl, out ? 0.0f : 1.0f);
}

// Figures, windows and their bars of HP together.
Routine BattleScene::Eny_Fade_Async(std::vector<int> enys, bool out, float time) {
  std::vector<int> hp;
  for (int p : enys)
    hp.push_back(!out ? GetEny(p).Sts_HP_Get() : Eny_GetUI(p) ? Eny_GetUI(p)->m_hp_cur : 0);
  auto show = [&](float rate) {
    for (size_t i = 0; i < enys.size(); ++i) {
      if (EffectManager* effects = EffectManager::Instance())
        effects->SetAlpha(Eny_GetEff(enys[i]), eCtrl::Btl, rate);
      if (EnemyUIController* ui = Eny_GetUI(enys[i])) {
        ui->SetAlpha(rate);
        ui->HP_SetCurImg(TruncToInt(static_cast<float>(hp[i]) * rate), 0, hp[i]);
      }
    }
  };
  for (float at = 0; at < time && !enys.empty(); at += Time::delta()) {
    show(out ? 1 - at / time : at / time);
    co_yield Wait::frame();
  }
  show(out ? 0.0f : 1.0f);
}

Routine BattleScene::EnyChange_Proc_Async(bool tgt_aly, int tgt_p, int id) {
  if (tgt_aly || m_eny_changing || tgt_p < 0 || tgt_p >= m_eny_cnt) co_return;
  m_eny_changing = true;
  const float eff_spd = GetBtlSpd_Eff(false), spd = GetBtlSpd();
  EnyEffLoad(tgt_p, id);
  ViewCtrl_Eff_RegisterInLoading(ConstantName::EFF_ENY_CHANGE);
  while (!m_eny_effs_obj.at(tgt_p) || !ViewCtrl_Eff_WaitLoading(ConstantName::EFF_ENY_CHANGE))
    co_yield Wait::frame();

  EffectManager* effects = EffectManager::Instance();
  EnyChange_SetSts(tgt_p, id, false);
  const int old = Eny_GetEff(tgt_p);
  const Vec2 pos = effects ? effects->GetPosition(old, eCtrl::Btl) : Vec2{};
  Eny_StartFigure(tgt_p, 0);
  const int flash =
      Evt_EffCreate(ConstantName::EFF_ENY_CHANGE, pos, false, eff_spd, CHANGE_ORDER, false);

  if (EnyChange_IsAft(eEnyChange_Aft::Kill))
    co_yield Eny_Fade_Async(EnyChange_Each(eEnyChange_Aft::Kill,
                                           [](Chr_Eny& eny) {
                                             if (!eny.IsAlive()) return false;
                                             eny.Vanish();
                                             return true;
                                           }),
                            true, 0.5f / spd);
  co_yield Wait::seconds(0.7f / eff_spd);
  co_yield Figure_Fade_Async(old, true, 0.5f / eff_spd);
  if (effects) effects->DataClear(old, eCtrl::Btl);
  EnyChange_SetUI(tgt_p);
  co_yield Figure_Fade_Async(Eny_GetEff(tgt_p), false, 0.5f / eff_spd);
  while (!Evt_EffIsOver(flash)) co_yield Wait::frame();
  if (effects && flash != -1) effects->DataClear(flash, eCtrl::Btl);

  std::vector<int> called = EnyChange_Each(
      eEnyChange_Aft::Summon, [&](Chr_Eny& eny) { return eny.Calc_Summon(*this, 100, true) > 0; });
  if (!called.empty()) {
    for (int p : called) {
      Eny_SetIdle(p);
      Eny_SetPlayScale(p);
    }
    co_yield Eny_Fade_Async(called, false, 0.5f / spd);
  }
  m_eny_effs_obj.clear();
  m_eny_changing = false;
}

void BattleScene::Eny_StartFigure(int p, float alpha) {
  SetEnyEffect(p);
  EffectManager* effects = EffectManager::Instance();
  if (!effects) return;
  effects->Play_Waiting(Eny_GetEff(p), eCtrl::Btl);
  effects->SetAlpha(Eny_GetEff(p), eCtrl::Btl, alpha);
}

// --- the last boss

namespace {
struct eLastBoss_Proc {
  enum Value : int {
    Eff_Load_Wait,
    Eff_Play_1,
    Eff_Wait_1,
    Eff_Play_2,
    Eff_Wait_2,
    Change,
    Eff_Wait_3,
    Talk_Wait
  };
};
constexpr int LAST_BOSS_EFFS[] = {
    ConstantName::EFF_LAST_BOSS_DEAD, ConstantName::EFF_LAST_BOSS_DEAD_WAIT,
    ConstantName::EFF_LAST_BOSS_STAGING_1, ConstantName::EFF_LAST_BOSS_STAGING_2,
    ConstantName::EFF_LAST_BOSS_STAGING_3};
}  // namespace

void BattleScene::LastBoss_Setup(int id, int next_id) {
  m_lastboss_tgt_p = -1;
  m_lastboss_tgt_id = next_id;
  auto boss = std::find_if(m_enys.begin(), m_enys.end(),
                           [&](const auto& eny) { return eny->GetID() == id; });
  if (boss == m_enys.end()) return;
  m_lastboss_tgt_p = (*boss)->GetChrP();
  m_lastboss_enable = true;
  m_lastboss_proc = eLastBoss_Proc::Eff_Load_Wait;
  for (int eff : LAST_BOSS_EFFS) ViewCtrl_Eff_RegisterInLoading(eff);
  EnyEffLoad(m_lastboss_tgt_p, next_id);
}

void BattleScene::LastBoss_Proc() {
  constexpr float SPEED = 3.0f;
  constexpr int SE_CHANGE = 97;
  const int p = m_lastboss_tgt_p;
  EffectManager* effects = EffectManager::Instance();
  AudioManager* audio = AudioManager::Instance();
  auto play = [&](int eff, bool center, int order, bool after_destroy = false) {
    Vec2 pos =
        center || !effects ? GetViewCenter() : effects->GetPosition(Eny_GetEff(p), eCtrl::Btl);
    return Evt_EffCreate(eff, pos, false, SPEED, order, after_destroy);
  };
  auto remove = [&](int& handle) {
    if (effects && handle != -1) effects->DataClear(handle, eCtrl::Btl);
    handle = -1;
  };
  switch (m_lastboss_proc) {
    case eLastBoss_Proc::Eff_Load_Wait:
      if (!m_eny_effs_obj.at(p) ||
          !std::all_of(std::begin(LAST_BOSS_EFFS), std::end(LAST_BOSS_EFFS),
                       [&](int eff) { return ViewCtrl_Eff_WaitLoading(eff); }))
        return;
      break;
    case eLastBoss_Proc::Eff_Play_1:
      m_lastboss_eff_p_1 = play(ConstantName::EFF_LAST_BOSS_DEAD, false, 700);
      m_lastboss_eff_p_2 = play(ConstantName::EFF_LAST_BOSS_STAGING_1, true, 690);
      if (effects) effects->SetAlpha(Eny_GetEff(p), eCtrl::Btl, 0);
      if (audio) audio->BGM_FadeOut(true, 8, -1);
      break;
    case eLastBoss_Proc::Eff_Wait_1:
      if (!Evt_EffIsOver(m_lastboss_eff_p_1) || !Evt_EffIsOver(m_lastboss_eff_p_2)) return;
      break;
    case eLastBoss_Proc::Eff_Play_2:
      remove(m_lastboss_eff_p_1);
      m_lastboss_eff_p_1 = play(ConstantName::EFF_LAST_BOSS_DEAD_WAIT, false, 700);
      m_lastboss_eff_p_3 = play(ConstantName::EFF_LAST_BOSS_STAGING_2, true, CHANGE_ORDER);
      play(ConstantName::EFF_LAST_BOSS_STAGING_3, true, 1800, true);
      start(Sound_Async(SE_CHANGE, 0.2f));
      break;
    case eLastBoss_Proc::Eff_Wait_2:
      if (!Evt_EffIsOver(m_lastboss_eff_p_1)) return;
      break;
    case eLastBoss_Proc::Change: {
      remove(m_lastboss_eff_p_1);
      remove(m_lastboss_eff_p_2);
      int old = Eny_GetEff(p);
      remove(old);
      EnyChange_SetSts(p, m_lastboss_tgt_id, true);
      Eny_StartFigure(p, 1);
      EnyChange_SetUI(p);
      break;
    }
    case eLastBoss_Proc::Eff_Wait_3:
      if (!Evt_EffIsOver(m_lastboss_eff_p_3)) return;
      remove(m_lastboss_eff_p_3);
      if (EventManager::Instance()->SetEventer(ConstantName::BTL_EV_NAME, "EV_TALK_LAST_BOSS") !=
          -1)
        CalcSkl_EvtPlay();
      break;
    case eLastBoss_Proc::Talk_Wait:
      if (Talk_Upd()) return;
      if (audio) audio->BGM_Play("bgm09");
      m_lastboss_enable = false;
      return RequestTurnChange(TURN_CMD_INIT_PREV);
  }
  ++m_lastboss_proc;
}

Routine BattleScene::Sound_Async(int se, float delay) {
  co_yield Wait::seconds(delay);
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_Play(se);
}
