#pragma once
#include <string>
#include <vector>

#include "data/table_enums.h"
#include "engine/draw/camera.h"
#include "engine/draw/drawable.h"
#include "engine/scene/object.h"

// The lights of a dark map, and the shadows that the figures in them throw.
class PostEffectLight final : public Component {
 public:
  static constexpr int LIGHT_LENGTH = 5;

  // --- lights. (x, y) is a cell of the map, or how far a light lies from what it follows.
  void Light_Add(int id, int x, int y, float range, int traking_type, Object* traking_tgt);
  void Light_SetRange(int id, float range);
  void Light_Reset();
  void Light_TrakingTargetBind();  // finds targets that were made anew
  void Light_UpdateShaderComplie();

  // --- shadows. A figure gets one for each light that there is now.
  void Shadow_Add(Object& root);
  void Shadow_SetEnable(Object& root, bool enable);
  void Shadow_SetHide(bool hide);
  void Shadow_NullDestroy();
  void Shadow_AllDestroy();

  void SetProcStop(bool enable) { m_proc_stop = enable; }
  void SetNeedUpdate(bool enable) { m_need_update = enable; }
  void SetMaterial(Material* mat) { m_mat = mat; }

  void onLateFrame() override;

  struct cLightData {
    int m_id = -1;
    Vec2 m_pos;
    Vec2 m_wsp;  // on the screen, as the material knows it
    std::string m_mat_pos_id, m_mat_range_id;
    float m_range = 100;
    int m_traking_type = eLight_Traking::None;
    Ref<Object> m_traking_tgt;
    Vec2 m_traking_offset;
  };
  struct cShadowData {
    Ref<Object> m_root;
    Vec2 m_root_offset{0, 0.12f};    // the point that the lights look at
    Vec2 m_shadow_offset{0, 0.11f};  // where the shadows begin
    std::vector<Ref<SpriteRenderer>> m_sp;
    Vec2 m_prev_pos;
    bool m_enable = true;
  };
  const std::vector<cLightData>& Lights() const { return m_lights; }
  const std::vector<cShadowData>& Shadows() const { return m_shadows; }

 private:
  static constexpr const char* SHADOW_ROOT = "shadows";
  static constexpr const char* SHADOW_NAME = "shd";
  static constexpr int SHADOW_ORDER = -30100;

  bool Light_Proc();  // true when a light has moved, in the world or on the screen
  void Shadow_Proc(bool light_upd);
  cShadowData* Shadow_Find(const Object& root);

  Ref<Material> m_mat;
  Ref<Camera> m_cam;
  std::vector<cLightData> m_lights;
  std::vector<cShadowData> m_shadows;
  Ref<Sprite> m_shadow_sp_temp;
  bool m_proc_stop = false, m_need_update = false, m_light_keyword_update = true;
  bool m_shadow_hide = false;
};
