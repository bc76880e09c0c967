#pragma once
#include <vector>

#include "engine/assets/picture.h"
#include "engine/scene/object.h"

// A picture that lies over the map. So far there is no kind of them.
class IImgEffController : public Component {
 public:
  // Adds the kind for that shader; none when there is no such kind.
  static IImgEffController* AddComponent(Object&, int) { return nullptr; }
  void Register(int, std::vector<Ref<Sprite>>&) {}
  virtual void SetProperty() {}  // hands its values to its material
  virtual void ChangePropertyTarget_Player() {}
  virtual void ChangePropertyTarget_NPC(int) {}
  void TrakingRegister_Camera() {}
};
