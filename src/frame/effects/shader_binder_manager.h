#pragma once
#include <string>
#include <vector>

#include "core/singleton_component.h"
#include "engine/assets/settings.h"
#include "engine/draw/material.h"
#include "engine/scene/object.h"

struct ShaderBinderID {
  enum Value : int {
    LiquidWaveBG,
    LiquidWaveBG_Hole,
    NoiseBlur_Vertical,
    CharaShadow,
    PostDarkness,
    PostGrayScale
  };
};

// Variants of shaders that are made together, ahead of their first use.
struct ShaderVariantCollection {
  struct Variant {
    Ref<Shader> shader;
    std::vector<std::string> keywords;
    void fields(Fields& f) { f("shader", shader)("keywords", keywords); }
  };
  std::vector<Variant> variants;
  void fields(Fields& f) { f("variant", variants); }
  bool WarmUp() const;  // false when all were there already
};

class ShaderBinderProperty final : public SettingsOf<ShaderBinderProperty> {
 public:
  void fields(Fields& f) override { f("m_svcs", m_svcs)("m_shaders", m_shaders); }
  Shader* GetShader(int shader_id) const;
  void WarmUp() const;
  Routine WarmUp_Async() const;

  std::vector<ShaderVariantCollection> m_svcs;
  std::vector<Ref<Shader>> m_shaders;  // by ShaderBinderID
};

// Makes materials when they are asked for, one a shader, and frees them when a map is loaded.
class ShaderBinderManager final : public SingletonComponent<ShaderBinderManager> {
 public:
  void onCreate() override;

  // The shared material, or a copy that lives as long as its user. None for an unknown shader.
  Material* GetMaterial(int shader_id, bool need_copy = false, Object* user_obj = nullptr);
  int SearchMaterial(int shader_id, bool not_found_create);  // a place in the list, or -1
  int CreateMaterial(int shader_id);

  // use_skip_id spares what every map needs.
  void MaterialDestroy(int index, bool use_skip_id);
  void AllMaterialDestroy(bool use_skip_id);
  void MonitoringMaterialDestroy(bool use_skip_id);  // copies whose user is gone

  void AllShaderWarpUp();
  Routine AllShaderWarpUp_Async();

 private:
  struct cMat {
    int m_shader_id = -1;
    bool m_origin = false;  // shared by all
    Ref<Material> m_mat;
    Ref<Object> m_user_obj;
    static cMat Copy(const cMat& src, Object* user_obj);
  };
  static constexpr int SKIP_IDS[] = {ShaderBinderID::NoiseBlur_Vertical};

  Ref<ShaderBinderProperty> m_property;
  std::vector<cMat> m_mat_list;
};
