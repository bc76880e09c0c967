/*
 * Loads the material settings and looks materials up by number, giving null without settings or
 * outside the list.
 */
#include "frame/effects/material_manager.h"

#include "core/util_game.h"

void MaterialManager::onCreate() {
  if (CheckInstance()) m_data = Util_Game::GetSettings<MaterialManagerObject>();
}

Material* MaterialManager::GetMaterial(int id) const {
  if (!m_data || id < 0 || id >= static_cast<int>(m_data->m_material_list.size())) return nullptr;
  return m_data->m_material_list[static_cast<size_t>(id)];
}
