#pragma once
#include <vector>

#include "engine/draw/drawable.h"
#include "engine/scene/object.h"

// Keeps its object on another one.
class ImgEff_PlayerTraking final : public Component {
 public:
  static constexpr int kStepOrder = 50;  // after the camera has moved

  void Register_Camera();
  void Register_Player();
  void Register_NPC(int id);
  void onLateFrame() override;

 private:
  void Follow(Object* target);
  Ref<Object> m_tgt;
};

// A picture that lies over a part of the map, or over all that the camera sees.
class IImgEffController : public Component {
 public:
  static constexpr int kStepOrder = ImgEff_PlayerTraking::kStepOrder;

  // Adds the kind for that shader; none when there is no such kind.
  static IImgEffController* AddComponent(Object& object, int type);
  void Register(int index);  // a row of the overlay table
  void onLateFrame() override;
  void onDestroy() override;

  // What an overlay of the whole screen moves with.
  void TrakingRegister_Camera();
  void TrakingChange_Player();
  void TrakingChange_NPC(int id);

  virtual void SetProperty() {}  // hands its values to its material
  virtual void ChangePropertyTarget_Player() {}
  virtual void ChangePropertyTarget_NPC(int) {}

 protected:
  Ref<Material> m_mat;

 private:
  static constexpr float SCREEN_MARGIN = 1.05f;

  void Cover(Vec2 size);

  Ref<SpriteRenderer> m_sp;
  Ref<ImgEff_PlayerTraking> m_traking_ctrl;  // of one that fills the screen
};

class ImgEff_NonProperty final : public IImgEffController {};

// An overlay with a hole around the leader, or around whom an event looks at.
class ImgEff_PlayerPos final : public IImgEffController {
 public:
  void SetProperty() override { ChangePropertyTarget_Player(); }
  void ChangePropertyTarget_Player() override;
  void ChangePropertyTarget_NPC(int id) override;
  void SetTrakingTarget(Object* target) { m_tgt = target; }
  void onLateFrame() override;

 private:
  static constexpr float HOLE_SIZE = 400, REFERENCE_HEIGHT = 1080;  // pixels
  static constexpr Vec2 POS_OFFSET{-0.005f, 0.185f};                // from the feet to the middle

  Ref<Object> m_tgt;
};
