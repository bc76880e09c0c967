/*
 * Takes a staged event through its phases: begin, open, close and end, mostly behind a fade of the
 * screen. A phase sets its flag, starts a fade and clears the flag in the fade's callback, while
 * the matching "_wait" command polls that flag. Changes to the map are made while the screen is
 * dark. The flags for a running event and for player input live in EventManager, and control
 * returns at the end unless the script asked to keep it off.
 */
#include "events/commands/staged_event.h"

#include "characters/character_manager.h"
#include "events/commands/script_families.h"
#include "field/map_scene.h"
#include "field/movement/map_move.h"
#include "field/movement/tap_to_move.h"
#include "field/widgets/map_minimap.h"
#include "frame/scenes/fade_manager.h"
#include "progress/user_cache_manager.h"
#include "script/script_command.h"

namespace {
// For the fades of begin, close and end; the opening takes its time from m_fad_b_time.
constexpr float FAD_TIME = 0.1f;
}

void StagedEvent::Talk_RequestMapUISetActive(bool enable) {
  // During a staged event the request is ignored, since beginning and ending the scene switch the
  // map's interface themselves.
  MapScene* map = m_events.m_chr_event_now_proc ? nullptr : MapScene::Live();
  if (!map) return;
  if (enable) return map->Widgets().UI_ShowProc(false, false);
  map->Widgets().UI_HideProc(false, false);
  map->Move().Tap().Move_SetGuideSpriteDisable();
}

void StagedEvent::Chr_ChangeTrakingTarget_NPC(int id) {
  CharacterManager& chr_m = *CharacterManager::Instance();
  // Image effects and ordinary effects are tracked separately, so both have to be moved to the new
  // target.
  chr_m.ImgEff_TrakingChange_NPC(id);
  chr_m.Eff_ChangeTrakingTgt(id);
}

void StagedEvent::Chr_ChangeTrakingTarget_Player() {
  CharacterManager& chr_m = *CharacterManager::Instance();
  chr_m.ImgEff_TrakingChange_Player();
  chr_m.Eff_ChangeTrakingTgt(-1);
}

void StagedEvent::Chr_Stage_EvtProc(ScriptCommand& cmd) {
  CharacterManager& chr_m = *CharacterManager::Instance();
  UserCacheManager* cache = UserCacheManager::Instance();
  switch (cmd.opcode) {
    case "control_on"_cmd:
      m_events.m_chr_input_enable = true;
      // Takes back "keep_control_off", which otherwise lasts beyond the end of the scene.
      m_chr_input_disable_keep = false;
      Talk_RequestMapUISetActive(true);
      return;
    case "control_off"_cmd:
      m_events.m_chr_input_enable = false;
      chr_m.Player_Stop();
      chr_m.Player_ResetMoveDistance();
      Talk_RequestMapUISetActive(false);
      return;
    case "scene_begin"_cmd:
      Chr_EventInit();
      return;
    case "scene_begin_wait"_cmd:
      // Waits for the dark screen and also until deleted persons are really gone.
      return cmd.WaitWhile(m_chr_eventInit || chr_m.NPC_DeletedUntilWait());
    case "scene_open"_cmd:
      Chr_EventStart();
      return;
    case "scene_open_wait"_cmd:
      return cmd.WaitWhile(m_chr_eventStart);
    case "scene_close"_cmd:
      Chr_EventAfter();
      return;
    case "scene_close_wait"_cmd:
      // The fade and the load of the party's figures run side by side, and the script goes on when
      // both are done.
      return cmd.WaitWhile(m_chr_eventAfter ||
                           (m_party_changed && cache && cache->PartyXmls_IsNeedLoad()));
    case "scene_end"_cmd:
      Chr_EventEnd(true);
      return;
    case "scene_end_wait"_cmd:
      return cmd.WaitWhile(m_chr_eventEnd);
    case "scene_end_at_once"_cmd:
      Chr_EventEnd(false);
      return;
    case "keep_control_off"_cmd:
      m_chr_input_disable_keep = true;
      return;
    case "effects_follow_leader"_cmd:
      return Chr_ChangeTrakingTarget_Player();
    case "effects_follow_actor"_cmd:
      return Chr_ChangeTrakingTarget_NPC(EventManager::CHR_MAIN_NPC_ID);
    case "effects_follow"_cmd:
      return Chr_ChangeTrakingTarget_NPC(cmd.Number());
    default:
      return cmd.Unhandled();
  }
}

void StagedEvent::Chr_EventInit() {
  CharacterManager& chr_m = *CharacterManager::Instance();
  // Set before the fade starts, so a "scene_begin_wait" that follows at once already finds the
  // flag, and input is off while the screen darkens.
  m_events.m_chr_event_now_proc = m_chr_eventInit = true;
  m_events.m_chr_input_enable = false;
  chr_m.Chr_AllStopMoving();
  chr_m.Npc_SetAutoCancel(-1, true);
  FadeManager::Instance()->FadeOut(FAD_TIME, [self = Ref(this)] {
    // Looked up anew, since the callback runs after this function has returned. It captures just a
    // Ref to the event.
    CharacterManager& chr_m = *CharacterManager::Instance();
    self->m_chr_eventInit = false;
    chr_m.Chr_AllSetEnable(false);
    chr_m.NPC_SetAllCollProc(false);
    chr_m.Varnek_SetAllVisual(false);
    chr_m.HideEmotion(false);
    if (MapScene* map = MapScene::Live()) {
      map->Move().Tap().Move_SetGuideSpriteDisable();
      map->Move().Move_PadReset();
      map->Widgets().MapUISetActive(false);
    }
    chr_m.NPC_EvtAfter();
  });
}

void StagedEvent::Chr_EventStart() {
  m_chr_eventStart = true;
  Chr_ChangeTrakingTarget_NPC(EventManager::CHR_MAIN_NPC_ID);
  FadeManager::Instance()->FadeIn(m_fad_b_time, [self = Ref(this)] {
    self->m_chr_eventStart = false;
    // A special opening time holds for one scene; afterwards the default is back.
    self->m_fad_b_time = FAD_B_TIME;
  });
}

void StagedEvent::Chr_EventAfter() {
  m_chr_eventAfter = true;
  FadeManager::Instance()->FadeOut(FAD_TIME,
                                   [self = Ref(this)] { self->m_chr_eventAfter = false; });
  UserCacheManager* cache = UserCacheManager::Instance();
  if (m_party_changed && cache && cache->PartyXmls_IsNeedLoad()) cache->PartyXmls_Load();
}

// Without a fade nobody sees how the map comes back: then its pictures are left to the next load.
void StagedEvent::Chr_EventEnd(bool fade) {
  CharacterManager& chr_m = *CharacterManager::Instance();
  MapScene* map = MapScene::Live();
  // Without a fade there is nothing to wait for, so the flag stays false and "scene_end_wait"
  // passes at once.
  m_chr_eventEnd = fade;
  chr_m.NPC_EvtAfter();
  // Ends the event's own effects and spares the lasting ones.
  ScriptFamilies::Of(m_events).effects.Map_Effect_Destroy(true);
  Chr_ChangeTrakingTarget_Player();
  // The exchange is reached only with a fade. An end without one leaves m_party_changed set, so a
  // later end with a fade still renews the figures.
  if (fade && std::exchange(m_party_changed, false))
    chr_m.Player_AllAnimSetting(false, false, false);
  chr_m.Chr_AllSetEnable(true);
  chr_m.NPC_SetAllCollProc(true);
  chr_m.Varnek_SetAllVisual(true);
  chr_m.ResetEmoHideKeep();
  if (map && fade) map->Widgets().Minimap().Minimap_CheckUpd();
  if (map && !m_chr_input_disable_keep) map->Widgets().MapUISetActive(true);
  // The map is already restored here, so the event can be closed directly. With a fade, closing
  // waits until the picture is back, and input stays off until then.
  if (!fade) return Chr_EventEnded();
  if (map) map->OpSkip_SetAlpha(0);
  FadeManager::Instance()->FadeIn(FAD_TIME, [self = Ref(this)] { self->Chr_EventEnded(); });
}

void StagedEvent::Chr_EventEnded() {
  m_events.m_chr_event_now_proc = m_chr_eventEnd = false;
  // Undoes the cancelling of roaming that Chr_EventInit asked for with the same -1.
  CharacterManager::Instance()->Npc_SetAutoCancel(-1, false);
  if (!m_chr_input_disable_keep) m_events.m_chr_input_enable = true;
}

// Clears the phase flags so that no wait can hold, and gives control back even if the script
// wanted it kept off. m_party_changed is left alone.
void StagedEvent::Abandon() {
  m_chr_eventInit = m_chr_eventStart = m_chr_eventAfter = m_chr_eventEnd = false;
  m_events.m_chr_event_now_proc = m_chr_input_disable_keep = false;
  m_events.m_chr_input_enable = true;
  m_fad_b_time = FAD_B_TIME;
}
