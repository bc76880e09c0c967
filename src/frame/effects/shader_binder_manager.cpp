/*
 * Keeps all materials in one list, in which a shared entry has m_origin set and a copy names the
 * object that uses it. GetMaterial finds or makes the shared one and copies it on request; the
 * destroying methods take entries out again by their place. The shaders come from the settings
 * fetched in onCreate, without which no material can be made.
 */
#include "frame/effects/shader_binder_manager.h"

#include <algorithm>

#include "core/util_game.h"

bool ShaderVariantCollection::WarmUp() const {
  bool made = false;
  for (const Variant& v : variants)
    if (v.shader) made |= v.shader->prepare({v.keywords.begin(), v.keywords.end()});
  return made;
}

Shader* ShaderBinderProperty::GetShader(int shader_id) const {
  if (shader_id < 0 || shader_id >= static_cast<int>(m_shaders.size())) return nullptr;
  return m_shaders[static_cast<size_t>(shader_id)];
}

void ShaderBinderProperty::WarmUp() const {
  for (const ShaderVariantCollection& svc : m_svcs) svc.WarmUp();
}

Routine ShaderBinderProperty::WarmUp_Async() const {
  // The settings may go away while the routine waits, so it holds a reference and tests it after
  // each wait. A frame is given up only after a collection that had something to make.
  const Ref<const ShaderBinderProperty> self = this;
  for (size_t i = 0; self && i < self->m_svcs.size(); ++i)
    if (self->m_svcs[i].WarmUp()) co_yield Wait::frame();
}

ShaderBinderManager::cMat ShaderBinderManager::cMat::Copy(const cMat& src, Object* user_obj) {
  return {src.m_shader_id, false, &src.m_mat->copy(), user_obj};
}

void ShaderBinderManager::onCreate() {
  if (CheckInstance()) m_property = Util_Game::GetSettings<ShaderBinderProperty>();
}

Material* ShaderBinderManager::GetMaterial(int shader_id, bool need_copy, Object* user_obj) {
  int index = SearchMaterial(shader_id, true);
  if (index < 0) return nullptr;
  const cMat& shared = m_mat_list[static_cast<size_t>(index)];
  if (!need_copy) return shared.m_mat;
  // The copy is finished before the list grows. Growing may move the entries and leave shared
  // dangling, so the result is read from back().
  m_mat_list.push_back(cMat::Copy(shared, user_obj));
  return m_mat_list.back().m_mat;
}

int ShaderBinderManager::SearchMaterial(int shader_id, bool not_found_create) {
  // Copies are passed over, and so is a shared entry whose material is gone; a new one is then
  // made in its place.
  auto found = std::find_if(m_mat_list.begin(), m_mat_list.end(), [&](const cMat& m) {
    return m.m_origin && m.m_shader_id == shader_id && m.m_mat;
  });
  if (found != m_mat_list.end()) return static_cast<int>(found - m_mat_list.begin());
  return not_found_create ? CreateMaterial(shader_id) : -1;
}

int ShaderBinderManager::CreateMaterial(int shader_id) {
  Shader* shader = m_property ? m_property->GetShader(shader_id) : nullptr;
  if (!shader) return -1;
  m_mat_list.push_back({shader_id, true, &Material::create(*shader), nullptr});
  return static_cast<int>(m_mat_list.size()) - 1;
}

// Erasing moves the later entries down by one, so places kept from before no longer fit. With
// use_skip_id a listed shader's entry stays as long as its material exists.
void ShaderBinderManager::MaterialDestroy(int index, bool use_skip_id) {
  if (index < 0 || index >= static_cast<int>(m_mat_list.size())) return;
  const cMat& entry = m_mat_list[static_cast<size_t>(index)];
  if (Material* mat = entry.m_mat) {
    auto end = std::end(SKIP_IDS);
    if (use_skip_id && std::find(std::begin(SKIP_IDS), end, entry.m_shader_id) != end) return;
    Assets::destroy(*mat);
  }
  m_mat_list.erase(m_mat_list.begin() + index);
}

void ShaderBinderManager::AllMaterialDestroy(bool use_skip_id) {
  // Runs from the back, so that an erased entry shifts only those already visited.
  for (int i = static_cast<int>(m_mat_list.size()) - 1; i >= 0; --i)
    MaterialDestroy(i, use_skip_id);
}

// Shared entries stay. A copy that was asked for without a user counts as abandoned and is up for
// removal at the next call.
void ShaderBinderManager::MonitoringMaterialDestroy(bool use_skip_id) {
  for (int i = static_cast<int>(m_mat_list.size()) - 1; i >= 0; --i) {
    const cMat& entry = m_mat_list[static_cast<size_t>(i)];
    if (!entry.m_origin && (!entry.m_user_obj || !entry.m_mat)) MaterialDestroy(i, use_skip_id);
  }
}

void ShaderBinderManager::AllShaderWarpUp() {
  if (m_property) m_property->WarmUp();
}

Routine ShaderBinderManager::AllShaderWarpUp_Async() {
  return m_property ? m_property->WarmUp_Async() : Routine();
}
