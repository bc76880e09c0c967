/*
 * Declares the material settings and the singleton that hands out their entries by number.
 */
#pragma once
#include <vector>

#include "core/singleton_component.h"
#include "engine/assets/settings.h"
#include "engine/draw/material.h"

struct MaterialName {
  // The values are positions in m_material_list, so a new name must match the order of the list in
  // the settings.
  enum Value : int { UIDefaultCustom, UIDefaultCustomGray, Qv_XmlAnimDefault };
};

class MaterialManagerObject final : public SettingsOf<MaterialManagerObject> {
 public:
  void fields(Fields& f) override { f("m_material_list", m_material_list); }
  std::vector<Ref<Material>> m_material_list;  // by MaterialName
};

// Hands out the prepared materials.
class MaterialManager final : public SingletonComponent<MaterialManager> {
 public:
  void onCreate() override;
  Material* GetMaterial(int id) const;

 private:
  Ref<MaterialManagerObject> m_data;
};
