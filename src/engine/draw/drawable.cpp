/*
 * Keeps the list of all living `Layered` components, gives each its sort key, and passes sprites
 * and meshes on to a `DrawList`. Colour, blend and material reach the list through `setUp`, apart
 * from the shapes that `draw` adds.
 */
#include "engine/draw/drawable.h"

#include "engine/base/log.h"
#include "engine/draw/camera.h"
#include "engine/draw/effect_player.h"
#include "engine/draw/tile_map.h"
#include "engine/scene/fields.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"

namespace {
std::vector<Layered*> layered;
uint64_t created = 0;
}  // namespace

Layered::Layered() : creation_(++created), place_(layered.size()) {
  layered.push_back(this);
}

Layered::~Layered() {
  // The last entry fills the gap, so removal takes constant time but changes the order. The last
  // one's place must be set before it is popped; when that is this object, both writes change
  // nothing.
  layered.back()->place_ = place_;
  layered[place_] = layered.back();
  layered.pop_back();
}

const std::vector<Layered*>& Layered::all() {
  return layered;
}

Layered::SortKey Layered::sortKey() const {
  // Depth is negated so that what is deeper sorts first and lies behind. The creation number
  // differs for each object and settles ties.
  return {SortingLayers::rank(sortingLayer), order, -object().worldDepth(), creation_};
}

void Layered::fields(Fields& f) {
  std::string rank, layer;
  f("rank", rank);
  if (const SortingLayers::Rank* named = SortingLayers::findRank(rank))
    setRank(*named);
  else if (!rank.empty())
    f.fail("rank", "no place in the drawing order is called " + rank);
  f("sortingLayer", layer)("order", order);
  // Read after the rank, so a layer named here replaces the rank's.
  if (!layer.empty()) sortingLayer = SortingLayers::number(layer);
}

bool Layered::seenBy(const Camera* camera) const {
  return Canvas::isOnWindow(object()) == !camera;
}

void Drawable::fields(Fields& f) {
  Layered::fields(f);
  f("color", color)("material", material);
  blendField(f, blend);
}

void Drawable::setUp(DrawList& list) const {
  list.color = color;
  list.blend = blend;
  list.material = material;
}

void SpriteRenderer::fields(Fields& f) {
  Drawable::fields(f);
  f("sprite", sprite)("flipX", flipX)("flipY", flipY);
}

void SpriteRenderer::draw(DrawList& list) {
  if (sprite) list.sprite(*sprite, {}, flipX, flipY);
}

void MeshRenderer::clear() {
  vertices.clear();
  indices.clear();
}

void MeshRenderer::draw(DrawList& list) {
  list.triangles(texture, vertices, indices);
}

void registerDrawTypes() {
  ComponentTypes::add<Camera>("Camera");
  ComponentTypes::add<SpriteRenderer>("SpriteRenderer");
  ComponentTypes::add<MeshRenderer>("MeshRenderer");
  ComponentTypes::add<EffectPlayer>("EffectPlayer");
  ComponentTypes::add<TileMap>("TileMap");
}
