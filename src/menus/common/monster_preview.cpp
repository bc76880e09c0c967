/*
 * Loads a monster's effect in the background and fades it in. Show records the wish and starts a
 * load if none is running; Eff_LoadCheck, called each frame, turns the wait mark, takes the result
 * and either plays it or loads what is wanted by then. m_wanted is the wish still open, while
 * m_loading_name tells what the running load will bring.
 */
#include "menus/common/monster_preview.h"

#include "core/scene_names.h"
#include "data/asset_loader.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/effects/effect_manager.h"

void MonsterPreview::fields(Fields& f) {
  needed(f)("place", m_eff_space)("wait", m_loading_img);
}

void MonsterPreview::Show(const Monster& monster) {
  Eff_Destroy();
  m_wanted = monster;
  m_loading_img->object().setActive(true);
  // A running load isn't broken off. Eff_LoadCheck compares the names when it ends and then loads
  // the newer wish.
  if (!m_eff_loading) Eff_Load();
}

void MonsterPreview::Clear() {
  Eff_Destroy();
  m_wanted.reset();
  m_loading_img->object().setActive(false);
}

void MonsterPreview::Eff_Load() {
  m_loading_name = m_wanted->effect;
  m_eff_loading =
      AssetLoader::LoadAsset<EffectData>(EffectManager::GetLoadPath_Eny(m_loading_name));
  m_loading_img->object().setRotation(0);
  m_loading_img->setOpacity(0);
}

void MonsterPreview::Eff_LoadCheck() {
  if (m_eff_ctrl_id != -1 && m_eff_alpha < 1) {
    // At 6 a second the fade takes about a sixth of a second, whatever the frame rate.
    m_eff_alpha = std::min(m_eff_alpha + EFF_ALPHA_SPD * Time::delta(), 1.0f);
    EffectManager::Instance()->SetAlpha(m_eff_ctrl_id, eCtrl::MonsterAlbum, m_eff_alpha);
  }
  if (!m_eff_loading) return;
  TurnWaitMark();
  EffectData* effect = m_eff_loading->result();
  if (!effect) return;

  m_eff_loading.reset();
  // Clear was called during the load, so the result is dropped.
  if (!m_wanted) return;
  // If A was loading when B was asked for, the names differ here and B's load starts now.
  if (m_wanted->effect == m_loading_name) return Eff_Play(*effect);
  Eff_Load();
}

void MonsterPreview::TurnWaitMark() {
  Object& mark = m_loading_img->object();
  mark.setRotation(mark.rotation() + EFF_LOAD_RAD * Time::delta());
  m_loading_img->setOpacity(
      std::min(m_loading_img->color.a + EFF_LOAD_ALPHA * Time::delta(), 1.0f));
}

void MonsterPreview::Eff_Play(EffectData& effect) {
  m_loading_img->object().setActive(false);
  // The place must move first, because its world position is read for the effect below.
  m_eff_space->setPosition(m_wanted->position);
  EffectManager& effects = *EffectManager::Instance();
  m_eff_ctrl_id = effects.Create(eCtrl::MonsterAlbum, effect,
                                 {.parent = m_eff_space,
                                  .position = m_eff_space->worldPosition(),
                                  .scale = m_wanted->scale,
                                  .loop = true});
  effects.Play_Waiting(m_eff_ctrl_id, eCtrl::MonsterAlbum);
  effects.SetLayer(m_eff_ctrl_id, eCtrl::MonsterAlbum, SortingLyaerIDs::Menu, ORDER);
  // Also resets the counter, from which Eff_LoadCheck starts the fade.
  effects.SetAlpha(m_eff_ctrl_id, eCtrl::MonsterAlbum, m_eff_alpha = 0);
  m_wanted.reset();
}

void MonsterPreview::Eff_Destroy() {
  // The handle is given up before the call, so a second call does nothing. The manager may already
  // be gone when this runs from onDestroy.
  const int handle = std::exchange(m_eff_ctrl_id, -1);
  EffectManager* effects = EffectManager::Instance();
  if (effects && handle != -1) effects->DataClear(handle, eCtrl::MonsterAlbum);
}

void MonsterPreview::Eff_Release() {
  Eff_Destroy();
  m_wanted.reset();
  // Unlike Clear, this also lets go of a running load.
  m_eff_loading.reset();
}
