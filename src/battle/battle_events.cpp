#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/audio/audio_manager.h"
#include "engine/base/clock.h"
#include "events/interpreter/event_manager.h"
#include "events/talk/hukidashi_manager.h"
#include "frame/effects/effect_manager.h"

// What scripts want to happen in a battle waits in a queue. The battle works it off between its
// states, and stands still meanwhile.

using namespace BattleTools;

void BattleScene::EvtKeep_Initialize() {
  m_evt_keeps = {};
  m_evt_keep_enable = false;
}

int BattleScene::EvtKeep_Register(int type, int id, bool is_aly, int aly_p, int chain_p) {
  auto taken = [](const cEvtKeep& item) { return item.m_enable; };
  auto first = std::find_if(m_evt_keeps.begin(), m_evt_keeps.end(), taken);
  if (first == m_evt_keeps.end()) first = m_evt_keeps.begin();
  auto free = std::find_if_not(first, m_evt_keeps.end(), taken);
  if (free == m_evt_keeps.end()) return -1;
  *free = {true, type, id, is_aly, aly_p, chain_p};
  m_evt_keep_enable = true;
  if (type == cEvtKeep::EVT_KEEP_EFF) ViewCtrl_Eff_RegisterInLoading(id);
  return static_cast<int>(free - m_evt_keeps.begin());
}

bool BattleScene::Talk_Upd() {
  if (EventManager* events = EventManager::Instance()) events->UI_Proc(false);
  const HukidashiManager* balloons = HukidashiManager::Instance();
  return EvtKeep_CheckWait() || (balloons && balloons->m_now_analyzing) || EvtKeep_Push();
}

bool BattleScene::EvtKeep_CheckWait() {
  if (m_evt_keep_eff_p != -1) {
    const EffectManager* effects = EffectManager::Instance();
    if (effects && !Evt_EffIsOver(m_evt_keep_eff_p) &&
        effects->EndWaitAtAction(m_evt_keep_eff_p, eCtrl::Btl, m_evt_keep_eff_action))
      return true;
    m_evt_keep_eff_p = -1;
    return false;
  }
  if (m_evt_keep_wait_timer <= 0) return false;
  m_evt_keep_wait_timer -= Time::delta() * static_cast<float>(m_btl_spd_cnt + 1);
  return true;
}

bool BattleScene::EvtKeep_Push() {
  if (!m_evt_keep_enable) return false;
  m_evt_keep_eff_p = -1;
  m_evt_keep_wait_timer = -1;
  int chain = -1;
  bool started = false;
  for (cEvtKeep& item : m_evt_keeps) {
    const bool effect = item.m_type == cEvtKeep::EVT_KEEP_EFF;
    if (!item.m_enable || (chain != -1 && !effect)) continue;
    if (item.m_type == cEvtKeep::EVT_KEEP_WAIT)
      m_evt_keep_wait_timer = static_cast<float>(item.m_id) / 100.0f;
    if (item.m_type == cEvtKeep::EVT_KEEP_TALK) EventManager::Instance()->Talk_Btl_HoldListProc();
    if (effect) {
      if (chain != -1 && item.m_chain_p != chain) {  // it would come too late
        item.m_enable = false;
        continue;
      }
      if (ViewCtrl_Eff_IsLoading()) return true;
      chain = item.m_chain_p;
      EvtKeep_PlayEff(item);
    }
    item.m_enable = false;
    started = true;
    if (chain == -1) return true;
  }
  if (!started) m_evt_keep_enable = false;
  return started;
}

void BattleScene::EvtKeep_PlayEff(const cEvtKeep& item) {
  Vec2 pos = GetViewCenter();
  if (item.m_aly_p != -1)
    if (const CharaUIController* ui = GetChrUI(item.m_is_aly, item.m_aly_p))
      pos = ui->GetEffectCreatePosition(false, 0, false);
  m_evt_keep_eff_p = Evt_EffCreate(item.m_id, pos, item.m_is_aly, GetBtlSpd_Eff(false), -1, true);
  m_evt_keep_eff_action = Data().Eff_GetAction(item.m_id);
}

int BattleScene::Evt_EffCreate(int eff_id, Vec2 pos, bool is_aly, float speed, int order,
                               bool after_destroy) {
  EffectManager* effects = EffectManager::Instance();
  EffectData* effect = ViewCtrl_Eff_GetObj(eff_id);
  if (!effects || !effect) return -1;
  const LoadDataManager& data = Data();
  int handle = effects->Create(eCtrl::Btl, *effect,
                               {.parent = is_aly ? m_aly_eff_view_space : m_eny_eff_view_space,
                                .position = pos,
                                .scale = data.Eff_GetScaleBtlVec(eff_id).x,
                                .action = data.Eff_GetAction(eff_id),
                                .speed = data.Eff_GetSpeed(eff_id) * speed,
                                .after_destroy = after_destroy});
  if (order != -1) effects->SetSortingOrder(handle, eCtrl::Btl, order);
  effects->Play_Waiting(handle, eCtrl::Btl);
  return handle;
}

bool BattleScene::Evt_EffIsOver(int handle) {
  const EffectManager* effects = EffectManager::Instance();
  return handle == -1 || !effects || !effects->GetViewList(handle) ||
         effects->Play_EndCheck(handle, eCtrl::Btl);
}

void BattleScene::SetWaitEvent(float time) {
  View_Add(eView::Wait, false, true).Wait(time / GetBtlSpd_Eff(false));
}

// --- an enemy that is wanted

void BattleScene::QuestEff_Proc_Init() {
  auto wanted = std::find_if(m_enys.begin(), m_enys.end(),
                             [](const auto& eny) { return Data().Eny_IsQuest(eny->GetID()); });
  if (wanted == m_enys.end()) return RequestTurnChange(TURN_CMD_INIT);
  const int p = m_quest_eff_eny_index = (*wanted)->GetChrP();
  View_Add(eView::Camera_Move_Tgt, false, true).Camera_Move_Tgt(false, p, 0.5f);

  EffectManager* effects = EffectManager::Instance();
  const Drawable* figure = effects && p < static_cast<int>(m_eny_effs_p.size())
                               ? effects->GetMeshRenderer(m_eny_effs_p[p], eCtrl::Btl)
                               : nullptr;
  if (!figure) return RequestTurnChange(TURN_CMD_INIT);
  View_Add(eView::Pinchi_Update, true, true)
      .Pinchi_Update(0.5f, effects->GetPosition(m_eny_effs_p[p], eCtrl::Btl), 1.3f);
  View_Add(eView::BG_FadColor, true, true).BG_FadColor(0.5f, 0.5f);
  RequestTurnChange(TURN_QUEST_EFF_AFTER);
}

void BattleScene::QuestEff_Proc_After() {
  constexpr float STAGING = 3.0f, BACK = 0.3f;
  constexpr int SE_QUEST = 98;
  if (EnemyUIController* ui = Eny_GetUI(m_quest_eff_eny_index)) ui->QstStaging(STAGING);
  View_Add(eView::Wait, false, true).Wait(STAGING);
  View_Add(eView::Pinchi_Update, true, true).Pinchi_Update(BACK, GetViewCenter(), 1.0f);
  View_Add(eView::BG_FadColor, true, true).BG_FadColor(1.0f, BACK);
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_Play(SE_QUEST);
  RequestTurnChange(TURN_CMD_INIT);
}
