#pragma once
#include "engine/draw/draw_list.h"
#include "engine/draw/sorting.h"
#include "engine/scene/component.h"

class Camera;

// Takes part in the one drawing order of sprites, effects, meshes and canvases: by layer, then
// order, then depth, then creation.
class Layered : public Component {
 public:
  Layered();
  ~Layered() override;

  int sortingLayer = 0;  // a number of SortingLayers
  int order = 0;
  void setRank(const SortingLayers::Rank& rank) {
    sortingLayer = rank.layer;
    order = rank.order;
  }

  void fields(Fields& f) override;
  // The list is set to the object's place and to what the component asks for in `setUp`.
  virtual void draw(DrawList& list) = 0;
  virtual void setUp(DrawList&) const {}
  // Whether it belongs to what a camera shows, or (none) to what lies over that on the window.
  virtual bool seenBy(const Camera* camera) const;

  // Its place in the drawing order; smaller ones lie behind.
  struct SortKey {
    int layer = 0, order = 0;
    float nearness = 0;
    uint64_t creation = 0;
    auto operator<=>(const SortKey&) const = default;
  };
  SortKey sortKey() const;
  static const std::vector<Layered*>& all();  // that exist, in no order

 private:
  uint64_t creation_;
  size_t place_;  // in the list of all
};

// Anything that is drawn in the world.
class Drawable : public Layered {
 public:
  Color color;
  BlendMode blend = BlendMode::Normal;
  Ref<Material> material;  // the plain one when none

  void fields(Fields& f) override;
  void setUp(DrawList& list) const override;
};

// Draws a sprite around its pivot, at its own pixels per unit.
class SpriteRenderer final : public Drawable {
 public:
  Ref<Sprite> sprite;
  bool flipX = false, flipY = false;
  void fields(Fields& f) override;
  void draw(DrawList& list) override;
};

// Draws triangles that others fill in.
class MeshRenderer final : public Drawable {
 public:
  std::vector<Vertex> vertices;
  std::vector<uint16_t> indices;
  Ref<Texture> texture;
  void clear();
  void draw(DrawList& list) override;
};

void registerDrawTypes();
