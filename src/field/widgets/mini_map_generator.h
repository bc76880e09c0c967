#pragma once
#include "engine/draw/camera.h"

// Takes the picture of the whole map, with a camera that sees only what belongs on the minimap.
class MiniMapGenerator final : public Component {
 public:
  void fields(Fields& f) override;
  void onCreate() override { m_cam->setEnabled(false); }
  void onDestroy() override { Release(); }
  void Generate();
  Sprite* GetSprite() const { return m_sprite; }  // none before the first map

 private:
  enum class RT_Anti { None = 1, Sample2 = 2, Sample4 = 4, Sample8 = 8 };  // samples a pixel

  void Prepare(Vec2 pixels);
  void Release();

  Ref<Camera> m_cam;
  float m_rt_scale = 1;  // the picture fits into the window's size divided by this
  bool m_rt_filter = true;
  RT_Anti m_rt_anti = RT_Anti::None;
  Ref<Sprite> m_sprite;
};
