/*
 * Gathers triangles in world space and groups them into batches that share material, texture,
 * blend and clip. `quad` and `sprite` end in `triangles`, which appends vertices and indices,
 * picks a batch and notes a run. `sortIndices` then lays the runs out batch by batch, so it has to
 * follow the last `triangles` and come before a batch's `end` is read as a position.
 */
#include "engine/draw/draw_list.h"

#include <utility>

namespace {
constexpr uint16_t kQuad[] = {0, 1, 2, 2, 3, 0};

uint8_t toByte(float fraction) {
  return static_cast<uint8_t>(std::clamp(fraction, 0.0f, 1.0f) * 255 + 0.5f);
}
}  // namespace

void DrawList::reset() {
  place = {};
  color = {};
  blend = BlendMode::Normal;
  material = nullptr;
  clip.reset();
  setOverlay({});
  vertices_.clear();
  indices_.clear();
  batches_.clear();
  runs_.clear();
}

void DrawList::setOverlay(const std::optional<Color>& over, BlendMode kind) {
  overlayFactor_ = {};
  std::fill_n(added_, 4, uint8_t{0});
  if (!over) return;
  const float a = over->a;
  // At opacity 0.25 black leaves 0.75 of the picture's colour here. Normal scales by 1 - a and
  // adds the overlay's share through `added_`; other kinds only add. The factor's alpha of 1 keeps
  // the picture's own opacity.
  if (kind == BlendMode::Multiply)
    overlayFactor_ = {lerp(1.0f, over->r, a), lerp(1.0f, over->g, a), lerp(1.0f, over->b, a), 1};
  if (kind == BlendMode::Normal) overlayFactor_ = {1 - a, 1 - a, 1 - a, 1};
  if (kind == BlendMode::Multiply) return;
  added_[0] = toByte(over->r * a);
  added_[1] = toByte(over->g * a);
  added_[2] = toByte(over->b * a);
}

size_t DrawList::batchFor(Texture* texture, Vec2 min, Vec2 max) {
  constexpr size_t kLookBack = 12;
  const size_t oldest = batches_.size() - std::min(batches_.size(), kLookBack);
  // Joining an older batch moves the new triangles behind every batch after it. The search
  // therefore ends at the first one whose bounds they overlap; bounds that only share an edge
  // don't stop it.
  for (size_t i = batches_.size(); i > oldest; --i) {
    const Batch& b = batches_[i - 1];
    if (b.material == material && b.texture == texture && b.blend == blend && b.clip == clip)
      return i - 1;
    if (min.x < b.max.x && max.x > b.min.x && min.y < b.max.y && max.y > b.min.y) break;
  }
  batches_.push_back({material, texture, blend, clip, min, max});
  return batches_.size() - 1;
}

void DrawList::triangles(Texture* texture, std::span<const Vertex> vertices,
                         std::span<const uint16_t> indices) {
  if (vertices.empty() || indices.empty()) return;
  const size_t first = vertices_.size();
  const Color factor = color * overlayFactor_;
  vertices_.resize(first + vertices.size());
  DeviceVertex* out = &vertices_[first];
  Vec2 min = place * vertices[0].position, max = min;
  for (const Vertex& v : vertices) {
    const Vec2 at = place * v.position;
    min = {std::min(min.x, at.x), std::min(min.y, at.y)};
    max = {std::max(max.x, at.x), std::max(max.y, at.y)};
    *out++ = {at, v.uv, v.color * factor, {added_[0], added_[1], added_[2], 0}};
  }
  // Callers count from their own first vertex: with 8 vertices already stored, index 2 becomes 10.
  for (uint16_t i : indices) indices_.push_back(static_cast<uint32_t>(first) + i);

  const size_t number = batchFor(texture, min, max);
  Batch& batch = batches_[number];
  batch.min = {std::min(min.x, batch.min.x), std::min(min.y, batch.min.y)};
  batch.max = {std::max(max.x, batch.max.x), std::max(max.y, batch.max.y)};
  batch.end += indices.size();
  if (!runs_.empty() && runs_.back().batch == number) {
    runs_.back().end = indices_.size();
  } else {
    runs_.push_back({number, indices_.size()});
  }
}

void DrawList::sortIndices() {
  sorted_.resize(indices_.size());
  size_t place = 0;
  // Until now `end` held a count. Counts of 6, 12 and 6 become the starts 0, 6 and 18; the copying
  // below moves them on to the ends 6, 18 and 24.
  for (Batch& batch : batches_) place += std::exchange(batch.end, place);
  size_t begin = 0;
  for (const Run& run : runs_) {
    size_t& to = batches_[run.batch].end;  // now where its next ones go
    std::copy(&indices_[begin], indices_.data() + run.end, &sorted_[to]);
    to += run.end - begin;
    begin = run.end;
  }
}

void DrawList::quad(Texture* texture, const Vertex (&corners)[4]) {
  triangles(texture, corners, kQuad);
}

void DrawList::quad(Texture* texture, Rect area, Rect uv, Color c) {
  const Vec2 a = area.min(), b = area.max(), u = uv.min(), v = uv.max();
  quad(texture, {{{a.x, a.y}, {u.x, u.y}, c},
                 {{a.x, b.y}, {u.x, v.y}, c},
                 {{b.x, b.y}, {v.x, v.y}, c},
                 {{b.x, a.y}, {v.x, u.y}, c}});
}

void DrawList::sprite(const Sprite& sprite, Color c, bool flipX, bool flipY) {
  const Vec2 size = sprite.area.size() / sprite.pixelsPerUnit;
  Vec2 a = -(size * sprite.pivot), b = a + size;
  // A width of 2 with its pivot at 0.25 spans -0.5 to 1.5; flipped, it runs from 0.5 to -1.5, a
  // width of -2.
  if (flipX) a.x = -a.x, b.x = -b.x;
  if (flipY) a.y = -a.y, b.y = -b.y;
  quad(sprite.texture, {a.x, a.y, b.x - a.x, b.y - a.y}, sprite.uv(), c);
}
