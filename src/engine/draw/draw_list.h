#pragma once
#include <optional>
#include <span>
#include <vector>

#include "engine/draw/material.h"

struct Vertex {
  Vec2 position;  // in the drawing's own space
  Vec2 uv;        // fractions, y upwards
  Color color;
};

// Collects triangles and joins those that the device can draw at once, also past others that they
// don't touch. What is set here holds for the triangles that follow.
class DrawList {
 public:
  Affine place;  // from the vertices' space to the world
  Color color;   // multiplies the vertices' colours
  BlendMode blend = BlendMode::Normal;
  Material* material = nullptr;  // the plain one when none
  std::optional<Rect> clip;      // in the world
  // Lays a colour over what follows, as strongly as its opacity says; Normal mixes it in.
  void setOverlay(const std::optional<Color>& color, BlendMode blend = BlendMode::Normal);

  void triangles(Texture* texture, std::span<const Vertex> vertices,
                 std::span<const uint16_t> indices);
  void quad(Texture* texture, Rect area, Rect uv, Color color = {});
  void quad(Texture* texture, const Vertex (&corners)[4]);  // around the area
  // Around its pivot, at its own pixels per unit; flipped ones are mirrored at the pivot.
  void sprite(const Sprite& sprite, Color color = {}, bool flipX = false, bool flipY = false);

  // Pixels of the picture for one world unit, and the world's point at a pixel's corner.
  float pixelsPerUnit = 100;
  Vec2 pixelOrigin;
  Rect view;  // the part of the world that the picture shows

 private:
  friend class PainterDevice;
  struct DeviceVertex {
    Vec2 position, uv;
    Color color;
    uint8_t added[4];
  };
  struct Batch {
    Material* material;
    Texture* texture;
    BlendMode blend;
    std::optional<Rect> clip;
    Vec2 min, max;   // around all that is in it
    size_t end = 0;  // of its indices, once they are sorted
  };
  // Indices that follow each other and belong to one batch.
  struct Run {
    size_t batch, end;
  };
  void reset();
  size_t batchFor(Texture* texture, Vec2 min, Vec2 max);
  void sortIndices();  // by batch

  Color overlayFactor_;
  uint8_t added_[4] = {};
  std::vector<DeviceVertex> vertices_;
  std::vector<uint32_t> indices_, sorted_;
  std::vector<Batch> batches_;
  std::vector<Run> runs_;
};
