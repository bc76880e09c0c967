/*
 * Runs the effects that a map has placed and the overlays above it. In a frame, Eff_MainProc first
 * lets Eff_RectProc fade effects by where the leader stands, then lets Eff_PlayProc start, pause
 * or restart them; the second relies on fade flags that the first has just set. Effects with a
 * handle of -1 are passed over. Other calls put positions and targets right after a battle or when
 * an event looks at someone else, and switch the effects on or off together.
 */
#include "characters/character_manager.h"
#include "characters/i_img_eff_controller.h"
#include "characters/map_stage.h"
#include "characters/registry.h"
#include "core/scene_names.h"
#include "data/load_data_manager.h"
#include "data/minimap_marks.h"
#include "engine/base/clock.h"
#include "engine/draw/camera.h"
#include "frame/effects/effect_manager.h"
#include "progress/save_data_manager.h"

// The effects of a map and the pictures over it.

namespace {
void ShowObject(int handle, bool shown) {
  if (Object* object = EffectManager::Instance()->GetEffectObject(handle, eCtrl::Map))
    object->setActive(shown);
}

// How far a fade is, and whether it is over.
float FadeRate(const CharacterManager::sEffData& eff, bool& over) {
  const double length = eff.m_rect_fad_time_e - eff.m_rect_fad_time_s;
  over = Time::now() >= eff.m_rect_fad_time_e;
  // A length of 0 counts as done at once, which also avoids a division by it.
  return over || length <= 0 ? 1
                             : static_cast<float>((Time::now() - eff.m_rect_fad_time_s) / length);
}
}  // namespace

void CharacterManager::Eff_Entry(const sEffData& eff) {
  // An entry equal to one in the list is left out, so Eff_Remove needs to erase just one.
  if (std::find(m_effs.begin(), m_effs.end(), eff) == m_effs.end()) m_effs.push_back(eff);
}

void CharacterManager::Eff_Remove(const sEffData& eff) {
  if (auto found = std::find(m_effs.begin(), m_effs.end(), eff); found != m_effs.end())
    m_effs.erase(found);
}

void CharacterManager::Eff_MainProc() {
  if (m_effs.empty()) return;
  if (m_eff_rect_enable) Eff_RectProc();
  Eff_PlayProc();
}

// Effects that belong to a part of the map come and go with the leader. Of those that don't share,
// the one with the lowest priority number shows.
void CharacterManager::Eff_RectProc() {
  EffectManager& effects = *EffectManager::Instance();
  const LoadDataManager& data = *LoadDataManager::Instance();
  const bool low = SaveDataManager::Instance()->Sys_IsLowMode();
  const Rect leader = GetMainCollRect();
  const sEffData* best = nullptr;
  for (sEffData& eff : m_effs) {
    if (!eff.m_rect_enable || eff.m_ctrl_p == -1) continue;
    eff.m_rect_play_register = eff.m_rect_stop_register = false;
    // In low-load mode the leader counts as outside, so what is playing fades out.
    const bool inside = !low && eff.m_rect.overlaps(leader);
    if (inside) {
      // On a tie the earlier entry stays, since the comparison is strict. One that shares can win
      // too and then displaces those that don't.
      if (!best ||
          data.MapEffList_GetPriority(eff.m_arr_p) < data.MapEffList_GetPriority(best->m_arr_p))
        best = &eff;
      eff.m_rect_stop_register = !data.MapEffList_IsMulti(eff.m_arr_p);
    }
    bool over = false;
    // A fade out that reaches its end hides the object; if the leader is inside by then, the
    // branches below register it to start afresh.
    if (eff.m_rect_playing && eff.m_rect_fad_out) {
      effects.SetAlpha(eff.m_ctrl_p, eCtrl::Map, 1 - FadeRate(eff, over));
      if (over) {
        eff.m_rect_fad_out = eff.m_rect_playing = false;
        ShowObject(eff.m_ctrl_p, false);
      }
    }
    if (eff.m_rect_playing && inside) {
      if (eff.m_rect_fad_in) {
        effects.SetAlpha(eff.m_ctrl_p, eCtrl::Map, FadeRate(eff, over));
        eff.m_rect_fad_in = !over;
      }
      // Registers just one that was fading out, so the second loop turns it back in.
      eff.m_rect_play_register = eff.m_rect_fad_out;
    } else if (eff.m_rect_playing && !eff.m_rect_fad_out) {
      // Reached when the leader has left; the test of m_rect_fad_out keeps the fade from starting
      // over in the next frame.
      Eff_SetFad(eff, false);
    } else if (inside) {
      eff.m_rect_play_register = true;
    }
  }

  // A second loop is needed because the winner is known only after the whole list has been looked
  // at. best points into the list, so nothing may be added or removed in between.
  for (sEffData& eff : m_effs) {
    if (!eff.m_rect_enable || eff.m_ctrl_p == -1) continue;
    if (best && &eff != best && eff.m_rect_stop_register) {
      eff.m_rect_play_register = false;
      if (eff.m_rect_playing && !eff.m_rect_fad_out) Eff_SetFad(eff, false);
    }
    if (!eff.m_rect_play_register) continue;
    if (!eff.m_rect_playing) {
      eff.m_rect_playing = true;
      // Clearing the flag makes the last test of the loop begin the fade.
      eff.m_rect_fad_in = false;
      ShowObject(eff.m_ctrl_p, true);
    }
    if (!eff.m_rect_fad_in) Eff_SetFad(eff, true);
  }
}

void CharacterManager::Eff_SetFad(sEffData& eff, bool fade_in) const {
  const float alpha = EffectManager::Instance()->GetAlpha(eff.m_ctrl_p, eCtrl::Map);
  const float time = LoadDataManager::Instance()->MapEffList_GetFadTime(eff.m_arr_p);
  // One of the two flags is on after this; Eff_RectProc clears it when the fade is over.
  eff.m_rect_fad_in = fade_in;
  eff.m_rect_fad_out = !fade_in;
  // One that turns back begins later by as much as the other had left to do.
  eff.m_rect_fad_time_s = Time::now() + time * (fade_in ? alpha : 1 - alpha);
  eff.m_rect_fad_time_e = Time::now() + time;
}

// The low-load mode has none of them.
void CharacterManager::Eff_PlayProc() {
  EffectManager& effects = *EffectManager::Instance();
  const bool low = SaveDataManager::Instance()->Sys_IsLowMode();
  for (const sEffData& eff : m_effs) {
    const EffectViewCtrl* view = eff.m_ctrl_p == -1 ? nullptr : effects.GetViewList(eff.m_ctrl_p);
    if (!view) continue;
    const bool waiting = view->IsCtrlEqual(eCtrl::Map) && view->m_is_waiting;
    // It stays waiting, so it can still start once the mode is left.
    if (low && waiting) continue;
    if (waiting) {
      effects.Play_Waiting(eff.m_ctrl_p, eCtrl::Map);
    } else if (!low) {
      effects.PauseOff(eff.m_ctrl_p, eCtrl::Map, true);
    } else if (!eff.m_rect_fad_out) {
      // One that fades out must keep running to its end; it is paused after that.
      effects.PauseOn(eff.m_ctrl_p, eCtrl::Map, true);
    }
    // The place is worked out anew for the next run, as the leader or the camera may have moved.
    if (eff.m_is_restart && effects.Play_EndCheck(eff.m_ctrl_p, eCtrl::Map))
      effects.Play_UpdPosition(eff.m_ctrl_p, eCtrl::Map, Eff_GetPos(eff));
  }
}

// The offset is added to the leader or the camera; when that one is missing, m_pos alone is the
// place.
Vec2 CharacterManager::Eff_GetPos(const sEffData& eff) const {
  const Object* leader = MainPlayer_GetTransform();
  const Camera* camera = Camera::main();
  if (eff.m_place == eMapEff_Place::Player && leader) return eff.m_pos + leader->worldPosition();
  if (eff.m_place == eMapEff_Place::Camera && camera) return eff.m_pos + camera->view().center();
  return eff.m_pos;
}

void CharacterManager::Eff_BtlComeback() {
  if (m_effs.empty()) return;
  EffectManager& effects = *EffectManager::Instance();
  for (const sEffData& eff : m_effs) {
    if (eff.m_ctrl_p == -1) continue;
    effects.SetPosition(eff.m_ctrl_p, eCtrl::Map, Eff_GetPos(eff), false);
    if (eff.m_is_traking)
      effects.TrakingSet(eff.m_ctrl_p, eCtrl::Map,
                         LoadDataManager::Instance()->MapEff_GetTraking(eff.m_id), -1);
  }
}

void CharacterManager::Eff_ChangeTrakingTgt(int npc_id) {
  if (m_effs.empty()) return;  // the manager may not exist yet
  EffectManager& effects = *EffectManager::Instance();
  // An id of -1, or one with no such person, goes back to the leader and the table's tracking.
  const Object* person = npc_id == -1 ? nullptr : NPC_GetTransform(npc_id);
  for (const sEffData& eff : m_effs) {
    // Effects tied to the camera or to a fixed place are left as they are.
    if (eff.m_ctrl_p == -1 || !eff.m_is_traking || eff.m_place != eMapEff_Place::Player) continue;
    effects.SetPosition(eff.m_ctrl_p, eCtrl::Map,
                        person ? eff.m_pos + person->worldPosition() : Eff_GetPos(eff), false);
    effects.TrakingSet(eff.m_ctrl_p, eCtrl::Map,
                       person ? static_cast<int>(eTraking::NPC)
                              : LoadDataManager::Instance()->MapEff_GetTraking(eff.m_id),
                       npc_id);
  }
}

void CharacterManager::Eff_SetAllEnable(bool enable) {
  bool minimap = false;
  for (const sEffData& eff : m_effs) {
    Object* object = eff.m_ctrl_p == -1
                         ? nullptr
                         : EffectManager::Instance()->GetEffectObject(eff.m_ctrl_p, eCtrl::Map);
    if (!object) continue;
    object->setActive(enable);
    minimap |= object->layer == LayerName::Default_Minimap;
  }
  // The minimap is asked to update just when an object on its layer was among those switched.
  if (MapStage* map = MapStage::Live(); map && minimap) map->Marks().Minimap_SetNeedUpd();
}

// --- pictures over the map

void CharacterManager::ImgEff_Entry(IImgEffController& eff) {
  Registry::entry(m_img_effs, eff);
}
void CharacterManager::ImgEff_Remove(IImgEffController& eff) {
  Registry::remove(m_img_effs, eff);
}
void CharacterManager::ImgEff_TrakingChange_Player() {
  Registry::each(m_img_effs, [](IImgEffController& eff) { eff.ChangePropertyTarget_Player(); });
}
void CharacterManager::ImgEff_TrakingChange_NPC(int id) {
  Registry::each(m_img_effs, [&](IImgEffController& eff) { eff.ChangePropertyTarget_NPC(id); });
}
void CharacterManager::ImgEff_Comeback_Btl() {
  Registry::each(m_img_effs, [](IImgEffController& eff) {
    eff.TrakingRegister_Camera();
    // For the hole this aims at the leader again, whomever an event had chosen.
    eff.SetProperty();
  });
}
void CharacterManager::ImgEff_SetEnable(bool enable) {
  Registry::each(m_img_effs, [&](IImgEffController& eff) { eff.object().setActive(enable); });
}
