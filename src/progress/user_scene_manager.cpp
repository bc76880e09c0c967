/*
 * Keeps a list of live scene objects and runs scene loads and unloads as routines that advance
 * when the caller drives them. Both kinds raise m_is_now_change and leave the rest to Wait_Async,
 * which reports progress, permits activation and lowers the flag unless told to skip that.
 */
#include "progress/user_scene_manager.h"

#include <algorithm>

#include "core/asked_by_code.h"
#include "data/audio/audio_manager.h"
#include "frame/scenes/base_scene.h"

namespace {

constexpr float READY = 0.9f;  // where a load stays until its scene may be activated

// Indexed by eUserSceneKind, so the order has to match that enum.
const std::vector<std::string> kScenes = AskedByCode::several(
    "layout",
    {"unique/Scenes/Logo", "unique/Scenes/Debug", "unique/Scenes/Init", "unique/Scenes/Map",
     "unique/Scenes/Battle", "unique/Scenes/Title", "unique/Scenes/DownLoad"});

}  // namespace

void UserSceneManager::Register(BaseScene& scene, int kind) {
  // A second registration changes neither the order, on which GetScene depends, nor
  // m_now_open_scene.
  if (std::find(m_scene_list.begin(), m_scene_list.end(), &scene) != m_scene_list.end()) return;
  m_scene_list.push_back(&scene);
  m_now_open_scene = kind;
}

void UserSceneManager::Remove(BaseScene& scene) {
  std::erase_if(m_scene_list, [&](const Ref<BaseScene>& s) { return s == &scene; });
}

Routine UserSceneManager::ChangeSceneAsync(int kind, bool skip_after_end, bool additive) {
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_AllStop(true);
  m_is_now_change = true;
  co_yield Wait_Async(World::load(eUserSceneKindExtension::GetPath(kind), additive, false),
                      skip_after_end);
}

Routine UserSceneManager::UnloadSceneAsync(int kind, bool skip_after_end) {
  m_is_now_change = true;
  co_yield Wait_Async(World::unload(eUserSceneKindExtension::GetPath(kind)), skip_after_end);
}

// Progress is scaled so that READY counts as 1: 0.45 is reported as 0.5. With skip_after_end the
// flag stays raised after the routine ends.
Routine UserSceneManager::Wait_Async(std::shared_ptr<SceneOperation> operation,
                                     bool skip_after_end) {
  while (operation->progress() < READY) co_yield operation->progress() / READY;
  operation->allowActivation(true);
  if (!skip_after_end) m_is_now_change = false;
}

std::string eUserSceneKindExtension::GetPath(int e) {
  return e >= 0 && e < std::ssize(kScenes) ? kScenes[static_cast<size_t>(e)] : "";
}
