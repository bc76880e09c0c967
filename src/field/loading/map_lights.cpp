/*
 * Sets up, hides and removes the darkness effect, which has two parts sharing one material: one on
 * the main camera, one on the singleton root. Load_Light follows the cache's light flag, so that
 * flag must be set for the new map beforehand. The cache keeps a pointer to the light, set on
 * loading and cleared by Light_Destroy.
 */
#include "field/loading/map_lights.h"

#include "characters/character_manager.h"
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "field/map_scene.h"
#include "frame/effects/post_effect_light.h"
#include "frame/effects/post_effect_util.h"
#include "frame/effects/shader_binder_manager.h"
#include "progress/user_cache_manager.h"

namespace {
PostEffectUtil* CameraEffect() {
  const MapScene* map = MapScene::Live();
  return map ? map->m_cam_main->object().get<PostEffectUtil>() : nullptr;
}

template <class T>
T& WithMaterial(Object& owner, Material* material) {
  // A component left from an earlier load is used again, so repeated loads do not stack up
  // effects.
  T* effect = owner.get<T>();
  if (!effect) effect = &owner.add<T>();
  effect->SetMaterial(material);
  return *effect;
}
}  // namespace

void MapLights::Load_Light(bool come_back_btl) {
  UserCacheManager& cache = *UserCacheManager::Instance();
  if (!cache.m_light_enable) {
    // After a battle without light nothing is touched; on a map change the last map's light has to
    // go.
    if (!come_back_btl) Light_Destroy();
    return;
  }
  Material* material = ShaderBinderManager::Instance()->GetMaterial(ShaderBinderID::PostDarkness);
  WithMaterial<PostEffectUtil>(MapScene::Live()->m_cam_main->object(), material);
  auto& light = WithMaterial<PostEffectLight>(*Util_Game::GetSingletonObjectRoot(), material);
  cache.m_light_post = &light;
  light.Shadow_NullDestroy();
  // After a battle the lights are still in place and only need their targets bound again and their
  // processing resumed. A new map starts from a reset, adds its own lights and then updates the
  // shader.
  if (come_back_btl) {
    light.Light_TrakingTargetBind();
    light.SetProcStop(false);
  } else {
    light.Light_Reset();
    LoadDataManager::Instance()->Light_Add(cache.m_map_id, light);
    light.Light_UpdateShaderComplie();
  }
  CharacterManager::Instance()->Player_ShadowRegiter(light);
}

void MapLights::Light_SetView(bool enable) {
  if (!UserCacheManager::Instance()->m_light_enable) return;
  if (PostEffectUtil* effect = CameraEffect()) effect->setEnabled(enable);
}

void MapLights::Light_Destroy() {
  // The camera part is reached only while a map scene is live; the other part is removed either
  // way.
  if (PostEffectUtil* effect = CameraEffect()) effect->destroy();
  if (auto* light = Util_Game::GetSingletonObjectComponent<PostEffectLight>()) {
    light->Light_Reset();
    light->Shadow_AllDestroy();
    light->destroy();
  }
  UserCacheManager::Instance()->m_light_post = nullptr;
}
