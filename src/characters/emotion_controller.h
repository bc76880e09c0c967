#pragma once
#include "engine/draw/drawable.h"
#include "engine/scene/object.h"

// The icon over something on the map that can be used. It pops up and shrinks away.
class EmotionController final : public Component {
 public:
  static constexpr float HALF_ALPHA = 0.5f;  // of an icon that is near but out of reach

  void onCreate() override { HideIcon(); }
  void onDisable() override;

  void RequestShowProc(float alpha);
  void RequestHideProc(bool skip_anim);
  void HideIcon();
  // `scale` is that of the owner, which the icon doesn't take part in.
  void SetPosition(float scale, Vec2 pos, bool def_cancel);
  void SetSprite(Sprite* sprite);

  bool IsNowShow() const { return m_now_show; }
  bool IsDim() const { return GetSpriteAlpha() <= HALF_ALPHA + 0.01f; }
  SpriteRenderer* GetSpriteRenderer() const { return object().get<SpriteRenderer>(); }
  float GetSpriteAlpha() const { return GetSpriteRenderer() ? GetSpriteRenderer()->color.a : 0; }
  Rect GetSpriteBounds() const;

 private:
  static constexpr float DEF_SHOW_TIME = 0.2f, DEF_HIDE_TIME = 0.2f;
  static constexpr float DEF_POS_Y = 0.4f, DEF_POS_Z = -2;

  static Routine Scale_Async(Ref<EmotionController> icon, float to, float time);
  RunningRoutine m_routine;
  bool m_now_show = false;
  float m_add_scale = 1;  // its full size
};
