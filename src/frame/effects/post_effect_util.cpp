/*
 * Rebuilds the camera's whole list of passes from the live effects on its object at each change,
 * in the order getAll gives them.
 */
#include "frame/effects/post_effect_util.h"

void PostEffectUtil::SetMaterial(Material* mat) {
  m_mat = mat;
  Apply();
}

void PostEffectUtil::SetFloat(const std::string& id, float val) {
  if (m_mat) m_mat->setFloat(id, val);
}

void PostEffectUtil::Apply() {
  Camera* camera = object().get<Camera>();
  if (!camera) return;
  camera->passes.clear();
  for (PostEffectUtil* effect : object().getAll<PostEffectUtil>())
    if (effect->live() && effect->m_mat) camera->passes.push_back(effect->m_mat);
}
