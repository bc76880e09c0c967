/*
 * Feeds light positions and ranges to a material and turns, stretches and fades a shadow sprite
 * per light under each registered figure. Light_Proc runs first in the late frame and reports
 * movement; Shadow_Proc then updates the shadows that this, a moved figure or m_need_update calls
 * for. Shadows and lights are paired by index, and Shadow_Add makes sprites only for the lights
 * present, so lights have to be added before figures.
 */
#include "frame/effects/post_effect_light.h"

#include <algorithm>
#include <cmath>

#include "characters/character_manager.h"
#include "core/util_game.h"
#include "data/img_eff_names.h"
#include "frame/effects/shader_binder_manager.h"

// --- lights

void PostEffectLight::Light_Add(int id, int x, int y, float range, int traking_type,
                                Object* traking_tgt) {
  // Lights beyond LIGHT_LENGTH are dropped without notice.
  if (m_lights.size() == LIGHT_LENGTH) return;
  // The material counts from 1, so the third light uses _LightPos_3 and _LightRange_3.
  const std::string n = std::to_string(m_lights.size() + 1);
  cLightData& light = m_lights.emplace_back();
  light.m_id = id;
  light.m_range = range;
  light.m_mat_pos_id = "_LightPos_" + n;
  light.m_mat_range_id = "_LightRange_" + n;
  light.m_traking_type = traking_type;
  light.m_traking_tgt = traking_tgt;
  const bool follows = traking_type != eLight_Traking::None;
  light.m_pos = Util_Game::ConvertGridToMapCoordinate(x, y, follows);
  if (follows) {
    // For a light that follows, the converted cell is a distance from its target; Light_Proc adds
    // it to the target's position on each run.
    light.m_traking_offset = light.m_pos;
    if (traking_tgt) light.m_pos = traking_tgt->worldPosition();
  }
  if (m_mat) m_mat->setFloat(light.m_mat_range_id, range);
  m_light_keyword_update = true;
}

void PostEffectLight::Light_SetRange(int id, float range) {
  auto found = std::find_if(m_lights.begin(), m_lights.end(),
                            [&](const cLightData& light) { return light.m_id == id; });
  if (found == m_lights.end()) return;
  found->m_range = range;
  m_need_update = true;  // shadows grow weak toward its end
  if (m_mat) m_mat->setFloat(found->m_mat_range_id, range);
}

void PostEffectLight::Light_Reset() {
  m_lights.clear();
}

void PostEffectLight::Light_TrakingTargetBind() {
  CharacterManager* characters = CharacterManager::Instance();
  for (cLightData& light : m_lights) {
    // Only lights without a living target are bound, so a target given to Light_Add stays.
    if (light.m_traking_tgt) continue;
    if (light.m_traking_type == eLight_Traking::Camera && Camera::main())
      light.m_traking_tgt = &Camera::main()->object();
    if (light.m_traking_type == eLight_Traking::Player && characters)
      light.m_traking_tgt = characters->MainPlayer_GetTransform();
    if (light.m_traking_type == eLight_Traking::Player_Hand && characters)
      light.m_traking_tgt = characters->MainPlayer_GetHand();
  }
}

void PostEffectLight::Light_UpdateShaderComplie() {
  // Without a material the flag stays set, and the next call tries again.
  if (!m_light_keyword_update || !m_mat) return;
  m_light_keyword_update = false;
  // At most one keyword is on: three lights turn on _COUNT_LIGHT_3 and turn off the rest, and no
  // lights turn off all five.
  for (size_t k = 1; k <= LIGHT_LENGTH; ++k)
    m_mat->setKeyword("_COUNT_LIGHT_" + std::to_string(k), k == m_lights.size());
}

void PostEffectLight::onLateFrame() {
  if (m_proc_stop) return;
  const bool light_upd = Light_Proc();
  Shadow_Proc(light_upd);
  // Cleared only after both steps have read it. While processing is stopped a request stays
  // pending.
  m_need_update = false;
}

bool PostEffectLight::Light_Proc() {
  if (!m_cam) m_cam = Camera::main();
  bool moved = false;
  for (cLightData& light : m_lights) {
    if (light.m_traking_tgt) {
      const Vec2 pos = light.m_traking_tgt->worldPosition() + light.m_traking_offset;
      // Stores the new position and compares the old one with it in a single step.
      moved |= std::exchange(light.m_pos, pos) != pos;
    }
    const Vec2 wsp = m_cam ? m_cam->worldToScreen(light.m_pos) : light.m_wsp;
    // A moving camera changes the screen position of a light that stands still, so this is checked
    // for fixed lights too.
    if (!m_need_update && wsp == light.m_wsp) continue;
    light.m_wsp = wsp;
    if (m_mat) m_mat->setVector(light.m_mat_pos_id, {wsp.x, wsp.y, 0, 0});
    moved = true;
  }
  Light_UpdateShaderComplie();
  return moved;
}

// --- shadows

void PostEffectLight::Shadow_Proc(bool light_upd) {
  if (m_shadow_hide) return;
  for (cShadowData& shadow : m_shadows) {
    if (!shadow.m_enable || !shadow.m_root) continue;
    const Vec2 pos = shadow.m_root->worldPosition() + shadow.m_root_offset;
    if (!m_need_update && !light_upd && pos == shadow.m_prev_pos) continue;
    shadow.m_prev_pos = pos;
    // Lights that came later throw none.
    for (size_t k = 0; k < std::min(shadow.m_sp.size(), m_lights.size()); ++k) {
      if (!shadow.m_sp[k]) continue;
      // Points from the light to the figure, so the shadow falls away from the light. For d = (3,
      // 4) the length is 5: the angle is about 53 degrees, the x scale 3.5, and with range 10 the
      // alpha is 0.5.
      const Vec2 d = pos - m_lights[k].m_pos;
      Object& node = shadow.m_sp[k]->object();
      node.setRotation(std::atan2(d.y, d.x) * 180 / kPi);
      node.setLocalPosition(shadow.m_shadow_offset);
      node.setScale({d.length() * 0.5f + 1, node.scale().y});
      // Keeps a range of 0 from causing a division by zero.
      const float reach = std::max(m_lights[k].m_range, 0.01f);
      shadow.m_sp[k]->color.a = std::max(1 - d.length() / reach, 0.0f);
    }
  }
}

PostEffectLight::cShadowData* PostEffectLight::Shadow_Find(const Object& root) {
  for (cShadowData& shadow : m_shadows)
    if (shadow.m_root.get() == &root) return &shadow;
  return nullptr;
}

void PostEffectLight::Shadow_Add(Object& root) {
  if (Shadow_Find(root)) return;
  if (!m_shadow_sp_temp)
    m_shadow_sp_temp = &Assets::resource<Sprite>(ImgEff_ImgID::GetResourcesName("shadow"));
  ShaderBinderManager* shaders = ShaderBinderManager::Instance();
  Material* mat = shaders ? shaders->GetMaterial(ShaderBinderID::CharaShadow) : nullptr;

  // A shadow node left from before is removed first, or the figure would carry two sets.
  if (Object* old = root.find(SHADOW_ROOT)) old->destroyNow();
  Object& space = Object::create(SHADOW_ROOT, &root);
  cShadowData& shadow = m_shadows.emplace_back();
  shadow.m_root = &root;
  for (size_t k = 0; k < m_lights.size(); ++k) {
    Object& node = Object::create(SHADOW_NAME, &space);
    node.setScale({1, 0.48f});
    node.setActive(!m_shadow_hide);
    shadow.m_sp.push_back(&node.add<SpriteRenderer>([&](SpriteRenderer& sp) {
      sp.sprite = m_shadow_sp_temp;
      sp.material = mat;
      sp.order = SHADOW_ORDER;
    }));
  }
  // Forces a first placement even if neither figure nor light moves.
  m_need_update = true;
}

void PostEffectLight::Shadow_SetEnable(Object& root, bool enable) {
  cShadowData* shadow = Shadow_Find(root);
  if (!shadow) return;
  shadow->m_enable = enable;
  // Switches the renderers, while Shadow_SetHide switches their objects, so a disabled shadow
  // stays unseen when hiding ends.
  for (SpriteRenderer* sp : shadow->m_sp)
    if (sp) sp->setEnabled(enable);
}

void PostEffectLight::Shadow_SetHide(bool hide) {
  m_shadow_hide = hide;
  // Shadow_Proc does nothing while hidden, so the shadows must be placed anew once they show
  // again.
  m_need_update = true;
  for (cShadowData& shadow : m_shadows)
    for (SpriteRenderer* sp : shadow.m_sp)
      if (sp) sp->object().setActive(!hide);
}

void PostEffectLight::Shadow_NullDestroy() {
  std::erase_if(m_shadows, [](const cShadowData& shadow) { return !shadow.m_root; });
}

void PostEffectLight::Shadow_AllDestroy() {
  for (cShadowData& shadow : m_shadows)
    if (Object* space = shadow.m_root ? shadow.m_root->find(SHADOW_ROOT) : nullptr)
      space->destroyNow();
  m_shadows.clear();
  // The next Shadow_Add loads the sprite again.
  m_shadow_sp_temp = nullptr;
}
