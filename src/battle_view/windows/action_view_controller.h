#pragma once
#include "battle_view/battle_scene_object.h"
#include "engine/draw/camera.h"
#include "engine/ui/graphic.h"

// A caption that rises from a combatant: what he does, or what has happened to him.
class ActionViewController final : public Component {
 public:
  void fields(Fields& f) override;

  bool IsPlaying() const { return m_playing; }
  void RequestPlaying(const BattleSceneObject& look);
  // `e` is an eActView. `pos` lies in the world that the camera shows.
  void ActView_Initialize(int e, int val, int val2, Vec2 pos, const Camera& camera);
  void ActView_Proc(float rate);
  void RequestFinish();

 private:
  void SetIcon(int icon);
  void FindRow();
  void KeepInView();

  Ref<const BattleSceneObject> m_look;
  Ref<const Camera> m_camera;
  Ref<Group> m_group;
  Ref<Text> m_selfText;
  Ref<TextureImage> m_selfIcon;
  Ref<Image> m_icon_sub;
  Vec2 m_pos;
  float m_row = 0;  // where it begins to rise
  bool m_playing = false, m_shown = false;
};
