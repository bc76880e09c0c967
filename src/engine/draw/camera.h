#pragma once
#include <cstdint>
#include <vector>

#include "engine/draw/material.h"
#include "engine/scene/component.h"

// Looks straight at the world from its object's place. Cameras draw in their order, each into its
// viewport of the window or of its target.
class Camera final : public Component {
 public:
  Camera();
  ~Camera() override;

  // The first live camera on an object tagged "MainCamera": another one after every scene load.
  static Camera* main();
  static const std::vector<Camera*>& all();  // in order of creation
  void fields(Fields& f) override;

  float halfHeight = 5.4f;       // of the view, in world units
  Rect viewport{0, 0, 1, 1};     // part of the target, as fractions
  uint32_t layers = 0xffffffff;  // bit n draws objects of render layer n
  int order = 0;
  bool clear = true;
  Color background{0, 0, 0, 1};
  Ref<Texture> target;                // the window when none
  Ref<Texture> backdrop;              // fills the view behind all else
  std::vector<Ref<Material>> passes;  // the finished picture goes through these materials

  Vec2 targetSize() const;  // pixels of the viewport
  float aspect() const;
  Rect view() const;  // what it sees, in world units
  // Pixels count from the lower left corner of the camera's own target.
  Vec2 worldToScreen(Vec2 world) const;
  Vec2 screenToWorld(Vec2 pixels) const;
  Vec2 worldToViewport(Vec2 world) const;
  Vec2 viewportToWorld(Vec2 fraction) const;

  // Draws what it sees into all of `texture` within the call.
  void renderTo(Texture& texture);
};
