/*
 * Scripts book talks, waits and effects with EvtKeep_Register, and EvtKeep_Push starts them from
 * the front slot on. Talk_Upd joins the two to the frame: it returns true while the battle has to
 * stand still, because a wait or an effect runs, balloons are being analyzed, or a push has just
 * started something. A push comes last there, so nothing new starts during a wait.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "characters/talk/hukidashi_manager.h"
#include "engine/base/clock.h"
#include "events/commands/script_families.h"
#include "script/event_manager.h"

// What scripts want to happen in a battle waits in a queue. The battle works it off between its
// states, and stands still meanwhile.

void BattleScene::EvtKeep_Initialize() {
  m_evt_keeps = {};
  m_evt_keep_enable = false;
}

int BattleScene::EvtKeep_Register(int type, int id, bool is_aly, int aly_p, int chain_p) {
  auto taken = [](const cEvtKeep& item) { return item.m_enable; };
  // A free slot is sought only behind the first taken one, so a new item lands after the one at
  // the head: with 0 and 1 done and 2 waiting, it goes to 3. If no slot is free from there on, the
  // result is -1, even when earlier ones are.
  auto first = std::find_if(m_evt_keeps.begin(), m_evt_keeps.end(), taken);
  if (first == m_evt_keeps.end()) first = m_evt_keeps.begin();
  auto free = std::find_if_not(first, m_evt_keeps.end(), taken);
  if (free == m_evt_keeps.end()) return -1;
  *free = {true, type, id, is_aly, aly_p, chain_p};
  m_evt_keep_enable = true;
  if (type == cEvtKeep::EVT_KEEP_EFF) View().Evt_LoadEff(id);
  return static_cast<int>(free - m_evt_keeps.begin());
}

bool BattleScene::Talk_Upd() {
  if (EventManager* events = EventManager::Instance()) events->UI_Proc(false);
  const HukidashiManager* balloons = HukidashiManager::Instance();
  return EvtKeep_CheckWait() || (balloons && balloons->m_now_analyzing) || EvtKeep_Push();
}

bool BattleScene::EvtKeep_CheckWait() {
  if (View().Evt_IsEffPlaying()) return true;
  if (m_evt_keep_wait_timer <= 0) return false;
  m_evt_keep_wait_timer -= Time::delta() * static_cast<float>(m_btl_spd_cnt + 1);
  return true;
}

bool BattleScene::EvtKeep_Push() {
  if (!m_evt_keep_enable) return false;
  m_evt_keep_wait_timer = -1;
  int chain = -1;
  bool started = false;
  for (cEvtKeep& item : m_evt_keeps) {
    const bool effect = item.m_type == cEvtKeep::EVT_KEEP_EFF;
    // Once an effect with a chain number has started, this pass looks only for more effects of
    // that chain. Talks and waits in between stay enabled for a later push.
    if (!item.m_enable || (chain != -1 && !effect)) continue;
    // The id of a wait counts hundredths of a second: 150 gives 1.5, which EvtKeep_CheckWait runs
    // off twice as fast when m_btl_spd_cnt is 1.
    if (item.m_type == cEvtKeep::EVT_KEEP_WAIT)
      m_evt_keep_wait_timer = static_cast<float>(item.m_id) / 100.0f;
    if (item.m_type == cEvtKeep::EVT_KEEP_TALK)
      ScriptFamilies::Of(*EventManager::Instance()).talk.Talk_Btl_HoldListProc();
    if (effect) {
      if (chain != -1 && item.m_chain_p != chain) {  // it would come too late
        item.m_enable = false;
        continue;
      }
      // The effect is still loading, so its item stays enabled and a later push tries it again.
      if (!View().Evt_PlayEff(item)) return true;
      chain = item.m_chain_p;
    }
    item.m_enable = false;
    started = true;
    if (chain == -1) return true;
  }
  // Only a pass that started nothing switches the queue off; until then Talk_Upd keeps coming back
  // for the rest.
  if (!started) m_evt_keep_enable = false;
  return started;
}
