/*
 * Answers questions about the ground at a point of the world and draws the map's layers as
 * textured squares. TileMap::load has to come first: it keeps the data, makes a TileLayer child
 * for each layer and works out the open ground. The object's position is the upper left corner of
 * the map; rows count downwards while the world's y grows upwards, and cellAt does that conversion
 * for the queries. The layers draw from the same data and ask their map about animation and
 * clearings.
 */
#include "engine/draw/tile_map.h"

#include "engine/base/clock.h"
#include "engine/scene/object.h"

namespace {
std::vector<TileMap*>& maps() {
  static std::vector<TileMap*> all;
  return all;
}
}  // namespace

const TileSet::Tile& TileSet::tile(int number) const {
  // Stands in for numbers outside the set, so callers needn't check the range.
  static const Tile plain;
  return number >= 0 && number < std::ssize(tiles) ? tiles[static_cast<size_t>(number)] : plain;
}

Rect TileSet::uv(int number) const {
  const Vec2 unit = Vec2{static_cast<float>(size), static_cast<float>(size)} / texture->size();
  const float row = static_cast<float>(number / columns + 1);
  // A little less than the tile, or its neighbours on the sheet show as thin lines.
  const Vec2 inset = Vec2{0.02f, 0.02f} / texture->size();
  // The texture's v grows upwards but rows count from the top, hence 1 - row. Tile 5 of a 64 by 32
  // sheet with 4 columns of 16 pixels is in column 1 of the second row: x 0.25 and y 0, before the
  // inset.
  return {static_cast<float>(number % columns) * unit.x + inset.x, 1 - row * unit.y + inset.y,
          unit.x - 2 * inset.x, unit.y - 2 * inset.y};
}

void TileSet::fitCovers(std::vector<uint16_t>& cells, int width,
                        const std::vector<bool>& joined) const {
  // A copy, because cells are overwritten while their neighbours are still compared with what was
  // painted.
  const std::vector<uint16_t> painted = cells;
  const int height = width ? static_cast<int>(cells.size()) / width : 0;
  for (const Cover& cover : covers) {
    // What lies outside is covered like the border.
    auto full = [&](int x, int y) {
      x = std::clamp(x, 0, width - 1);
      y = std::clamp(y, 0, height - 1);
      const auto cell = static_cast<size_t>(y * width + x);
      // Joined cells count as covered for their neighbours, but aren't changed for that
      // themselves.
      return painted[cell] == cover[15] || (!joined.empty() && joined[cell]);
    };
    for (int y = 0; y < height; ++y)
      for (int x = 0; x < width; ++x) {
        const auto cell = static_cast<size_t>(y * width + x);
        // Index 15 has all four corners, the full tile; painting with it marks the cells to fit.
        if (painted[cell] != cover[15]) continue;
        size_t corners = 0;
        for (int corner = 0; corner < 4; ++corner) {
          const int dx = corner % 2 * 2 - 1, dy = corner / 2 * 2 - 1;
          // A corner is filled only if both sides next to it and the diagonal are full. If just
          // the right neighbour is missing, corners 0 and 2 remain, which is cover[5], the left
          // half.
          if (full(x + dx, y) && full(x, y + dy) && full(x + dx, y + dy))
            corners |= size_t{1} << corner;
        }
        cells[cell] = cover[corners];
      }
  }
}

TileMap* TileMap::current() {
  for (TileMap* map : maps())
    if (map->live()) return map;
  return nullptr;
}

void TileMap::onCreate() {
  maps().push_back(this);
}

void TileMap::onDestroy() {
  std::erase(maps(), this);
}

void TileMap::load(TileMapData& data, TileSet& tileSet) {
  data_ = &data;
  tileSet_ = &tileSet;
  // These areas belonged to the map before, and findOpenGround below would still count them as
  // free.
  passable_.clear();
  for (Object* old : object().children())
    if (old->get<TileLayer>()) old->destroyNow();
  for (size_t i = 0; i < data.layers.size(); ++i)
    Object::create(data.layers[i].name, &object()).add<TileLayer>().show(data, tileSet, i);
  // Last, since it reads the data set above.
  findOpenGround();
}

void TileMap::findOpenGround() {
  openSteps_.clear();
  const Vec2 corner = object().worldPosition();
  for (int row = 0; row < height(); ++row)
    for (int column = 0; column < width(); ++column) {
      const Vec2 middle =
          corner + Vec2{static_cast<float>(column) + 0.5f, -static_cast<float>(row) - 0.5f} * kCell;
      // Without steps the whole map is level; stepAt would answer -1, which here means closed.
      const int step = data_->steps.empty() ? kLevel : stepAt(middle);
      bool open = step != kSea;
      // kindAt tells the quarters of a cell apart, so one point in the middle of each quarter
      // tests the whole cell.
      for (Vec2 quarter : {Vec2{-1, -1}, Vec2{1, -1}, Vec2{-1, 1}, Vec2{1, 1}})
        open = open && isFree(middle + quarter * (kCell / 4));
      // Pushed row by row, so that the index is the one cellAt returns.
      openSteps_.push_back(static_cast<int16_t>(open ? step : -1));
    }
}

bool TileMap::isOpenGround(Rect world) const {
  Vec2 within;
  // The upper left cell and the lower right one; the rectangle's y is its lower edge.
  const int first = cellAt({world.x, world.y + world.h}, within);
  const int last = cellAt({world.x + world.w, world.y}, within);
  if (first < 0 || last < 0) return false;
  // In a map 10 wide, first 12 and last 34 differ by 22, which gives 3 columns; the rows then
  // start at 12, 22 and 32.
  const int step = openSteps_[first], stride = width(), columns = (last - first) % stride + 1;
  for (int row = first; row <= last; row += stride)
    for (int cell = row; cell < row + columns; ++cell)
      if (openSteps_[cell] != step) return false;
  return step != -1;
}

Rect TileMap::area() const {
  const Vec2 corner = object().worldPosition();
  const float w = static_cast<float>(width()) * kCell, h = static_cast<float>(height()) * kCell;
  return {corner.x, corner.y - h, w, h};
}

int TileMap::cellAt(Vec2 world, Vec2& within) const {
  const Vec2 corner = object().worldPosition();
  const float x = (world.x - corner.x) / kCell, y = (corner.y - world.y) / kCell;
  // Outside, within is left untouched. Negative values end here, so truncating below is the same
  // as rounding down.
  if (x < 0 || y < 0 || x >= static_cast<float>(width()) || y >= static_cast<float>(height()))
    return -1;
  const int column = TruncToInt(x), row = TruncToInt(y);
  within = {x - static_cast<float>(column), y - static_cast<float>(row)};
  // In a map 10 wide, a point 2.25 cells right and 1.5 down is in cell 12, with within at 0.25,
  // 0.5.
  return row * width() + column;
}

int TileMap::kindAt(Vec2 world) const {
  // These areas win over the tiles, and even over the block outside the map.
  for (const Rect& area : passable_)
    if (area.contains(world)) return TileKind::Passable;
  Vec2 within;
  const int cell = cellAt(world, within);
  if (cell < 0) return TileKind::Block;
  // The bit of the quarter that holds the point: 0.7, 0.2 gives 2, the upper right.
  const int corner = 1 << ((within.x >= 0.5f) + 2 * (within.y >= 0.5f));
  int hidden = TileKind::Passable;
  // The uppermost tile there decides, unless one only hides what is below.
  for (auto layer = data_->layers.rbegin(); layer != data_->layers.rend(); ++layer) {
    const uint16_t number = layer->tiles[static_cast<size_t>(cell)];
    if (number == TileMapData::kNone) continue;
    const TileSet::Tile& tile = tileSet_->tile(number);
    // A tile that doesn't fill this quarter is passed over, and the layer below decides.
    if (!(tile.corners & corner)) continue;
    // An overlay above a wall gives the wall; above a passable tile it gives Overlay, remembered
    // in hidden.
    if (tile.kind != TileKind::Overlay) return tile.kind == TileKind::Passable ? hidden : tile.kind;
    hidden = TileKind::Overlay;
  }
  return hidden;
}

bool TileMap::isFree(Vec2 world) const {
  const int kind = kindAt(world);
  return kind == TileKind::Passable || kind == TileKind::Overlay;
}

// Asks for an overlay anywhere in the cell, whatever its corners or the layers above it.
bool TileMap::hidesPeople(Vec2 world) const {
  Vec2 within;
  const int cell = cellAt(world, within);
  return cell >= 0 && std::ranges::any_of(data_->layers, [&](const TileMapData::Layer& layer) {
           const uint16_t number = layer.tiles[static_cast<size_t>(cell)];
           return number != TileMapData::kNone && tileSet_->tile(number).kind == TileKind::Overlay;
         });
}

int TileMap::stepAt(Vec2 world) const {
  Vec2 within;
  const int cell = cellAt(world, within);
  return cell < 0 || data_->steps.empty() ? -1 : data_->steps[static_cast<size_t>(cell)];
}

bool TileMap::canStep(Vec2 to, Vec2 from, bool sea, bool edge) const {
  const int a = stepAt(to), b = stepAt(from);
  // A place outside, or a map without steps, sets no limit.
  if (a == -1 || b == -1) return true;
  if (!edge && (sea ? a < kShore : a == kSea)) return false;
  // Neighbouring steps can be walked, so 1 to 2 passes and 1 to 3 doesn't. With edge set, this is
  // the only test.
  return std::abs(a - b) < 2;
}

void TileLayer::show(const TileMapData& data, const TileSet& tileSet, size_t layer) {
  data_ = const_cast<TileMapData*>(&data);
  tileSet_ = const_cast<TileSet*>(&tileSet);
  map_ = object().above<TileMap>();
  layer_ = layer;
  sortingLayer = data.layers[layer].sortingLayer;
  order = data.layers[layer].order;
  object().setDepth(data.layers[layer].depth);
}

float TileLayer::opacityAt(Vec2 world) const {
  constexpr float kInner = 0.2f, kOuter = 0.65f, kFaint = 0.3f;
  float distance = kOuter;
  for (const Vec2 place : map_->clearing.places)
    distance = std::min(distance, (world - place).length());
  // The nearest place counts. At full strength, opacity is 0.3 up to a distance of 0.2, 0.65 at
  // 0.425, and 1 from 0.65 on, which is also the result without places.
  const float within = std::min((kOuter - distance) / (kOuter - kInner), 1.0f);
  return 1 - (1 - kFaint) * within * map_->clearing.strength;
}

void TileLayer::draw(DrawList& list) {
  if (!data_ || !tileSet_) return;
  constexpr float kCell = TileMap::kCell;
  const TileMapData& map = *data_;
  const Vec2 corner = object().worldPosition();
  auto cell = [](float place, int limit) {
    // Limited to the size itself, not the last index, because right and bottom are exclusive ends.
    return std::clamp(TruncToInt(std::floor(place / kCell)), 0, limit);
  };
  const Rect& view = list.view;
  const int left = cell(view.x - corner.x, map.width);
  // One cell more, so that a column cut by the view's edge is still drawn.
  const int right = cell(view.x + view.w - corner.x + kCell, map.width);
  const int top = cell(corner.y - view.y - view.h, map.height);
  const int bottom = cell(corner.y - view.y + kCell, map.height);

  vertices_.clear();
  indices_.clear();
  auto flush = [&] {
    list.triangles(tileSet_->texture, vertices_, indices_);
    vertices_.clear();
    indices_.clear();
  };
  const auto most = static_cast<size_t>(std::max(0, (bottom - top) * (right - left)));
  // The loop flushes once it has passed 60000 vertices, so a batch holds at most 60004, and 6
  // indices for every 4 of them.
  vertices_.reserve(std::min<size_t>(most * 4, 60004));
  indices_.reserve(std::min<size_t>(most * 6, 90006));
  const double now = map_ && map_->animated ? Time::now() : 0;
  const bool clearing = map_ && map_->clearing.strength > 0;
  for (int y = top; y < bottom; ++y)
    for (int x = left; x < right; ++x) {
      int number = map.layers[layer_].tiles[static_cast<size_t>(y * map.width + x)];
      if (number == TileMapData::kNone) continue;
      const TileSet::Tile& tile = tileSet_->tile(number);
      if (!tile.frames.empty()) {
        const float time = map.frameTime > 0 ? map.frameTime : tile.frameTime;
        // At 0.1 seconds a frame, 0.75 seconds is step 7, which is frame 3 of 4. The kind used
        // below is still that of the tile on the map, not of the frame.
        number = tile.frames[static_cast<size_t>(now / time) % tile.frames.size()];
      }
      const Rect uv = tileSet_->uv(number);
      // Relative to the object, since drawSeen has put its transform into list.place.
      const float x0 = static_cast<float>(x) * kCell, y0 = static_cast<float>(-y) * kCell;
      const auto first = static_cast<uint16_t>(vertices_.size());
      vertices_.push_back({{x0, y0 - kCell}, uv.min(), {}});
      vertices_.push_back({{x0 + kCell, y0 - kCell}, {uv.x + uv.w, uv.y}, {}});
      vertices_.push_back({{x0 + kCell, y0}, uv.max(), {}});
      vertices_.push_back({{x0, y0}, {uv.x, uv.y + uv.h}, {}});
      if (clearing && tile.kind == TileKind::Overlay)
        for (size_t i = first; i < vertices_.size(); ++i)
          vertices_[i].color.a = opacityAt(corner + vertices_[i].position);
      for (int i : {0, 1, 2, 2, 3, 0}) indices_.push_back(static_cast<uint16_t>(first + i));
      // Indices have 16 bits, so the batch is sent well before 65536 vertices.
      if (vertices_.size() > 60000) flush();
    }
  flush();
}
