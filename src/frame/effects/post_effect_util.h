#pragma once
#include "engine/draw/camera.h"
#include "engine/scene/object.h"

// Sends the finished picture of the camera on its object through a material. Several do so one
// after the other.
class PostEffectUtil final : public Component {
 public:
  struct ePostEffect {
    enum Value : int { None = -1, Light, GrayScale };
  };

  void onEnable() override { Apply(); }
  void onDisable() override { Apply(); }
  void SetMaterial(Material* mat);
  void SetFloat(const std::string& id, float val);
  void SetPostEffectKind(int effect) { m_effect = effect; }

 private:
  void Apply();
  Ref<Material> m_mat;
  int m_effect = ePostEffect::None;
};
