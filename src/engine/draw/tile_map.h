#pragma once
#include <array>
#include <cstdint>
#include <span>
#include <vector>

#include "engine/assets/picture.h"
#include "engine/draw/drawable.h"

// What a tile is to whoever walks there.
struct TileKind {
  enum Value : uint8_t { Passable, Block, Wall, Fence, Overlay };  // Overlay hides who is behind it
};

// A sheet of square tiles, numbered row by row: a .tsx file of the map editor with its picture
// beside it. A tile's type there is its kind in lower case.
class TileSet final : public Asset {
 public:
  static constexpr const char* kExtensions = "tsx";
  static std::unique_ptr<TileSet> decode(const std::string& name, std::span<const uint8_t> bytes);
  static std::unique_ptr<TileSet> standIn(const std::string& name);

  struct Tile {
    uint8_t kind = TileKind::Passable;
    uint8_t corners = 15;          // that it covers: 1 upper left, 2 upper right, 4 and 8 below
    std::vector<uint16_t> frames;  // of a moving tile
    float frameTime = 0.25f;       // seconds
  };
  const Tile& tile(int number) const;
  Rect uv(int number) const;

  // A cover for the ground (the editor's corner sets): its pieces by the corners that they cover.
  using Cover = std::array<uint16_t, 16>;
  std::vector<Cover> covers;
  // Cells painted with the full piece of a cover get the piece that fits to their neighbours. It
  // also joins the cells marked in `joined`, if there are any.
  void fitCovers(std::vector<uint16_t>& tiles, int width,
                 const std::vector<bool>& joined = {}) const;

  Ref<Texture> texture;
  int size = 24, columns = 8;  // pixels of a tile, tiles in a row
  std::vector<Tile> tiles;
};

// The tiles of a map: a .tmx file of the map editor, or made in code. Beside its sorting layer
// ("sorting"), "order" and "depth", a layer of the file may have a "step", the height of the cells
// that it fills, and "auto", for covers that are to be fitted.
class TileMapData final : public Asset {
 public:
  static constexpr const char* kExtensions = "tmx";
  static std::unique_ptr<TileMapData> decode(const std::string& name,
                                             std::span<const uint8_t> bytes);
  static std::unique_ptr<TileMapData> standIn(const std::string& name);

  static constexpr uint16_t kNone = 0xffff;
  struct Layer {
    std::string name;
    int sortingLayer = 0, order = 0;
    float depth = 0;
    std::vector<uint16_t> tiles;  // row by row from the upper left cell
  };

  int width = 0, height = 0;
  std::vector<Layer> layers;   // from back to front
  std::vector<int16_t> steps;  // the height of each cell; none: all is level
  float frameTime = 0;         // of moving tiles; 0 leaves the tile set's own
  Ref<TileSet> tileSet;        // that of the file
};

// Shows a map, whose upper left corner is the place of its object, and knows where one can walk.
class TileMap final : public Component {
 public:
  static constexpr float kCell = 0.24f;                   // in world units
  static constexpr int kLevel = 4, kShore = 8, kSea = 9;  // steps

  static TileMap* current();  // none before there is one
  void onCreate() override;
  void onDestroy() override;

  void load(TileMapData& data, TileSet& tileSet);
  int width() const { return data_ ? data_->width : 0; }
  int height() const { return data_ ? data_->height : 0; }
  Rect area() const;
  TileMapData* data() const { return data_; }
  bool animated = true;  // moving tiles move
  // Around these places one sees through what hides people; strength 0 shows it as it is.
  struct Clearing {
    std::vector<Vec2> places;
    float strength = 0;
  };
  Clearing clearing;

  // A TileKind; what lies outside blocks.
  int kindAt(Vec2 world) const;
  bool isFree(Vec2 world) const;  // passable, perhaps behind something
  bool hidesPeople(Vec2 world) const;
  int stepAt(Vec2 world) const;  // -1 outside
  // Whether one gets from one place to the other, by land or by sea. `edge` only compares heights.
  bool canStep(Vec2 to, Vec2 from, bool sea, bool edge) const;
  // A quick yes for open ground: all cells under the area are free and of one height, on land.
  bool isOpenGround(Rect world) const;

  // Areas that can be walked on whatever lies there.
  void addPassable(Rect world) { passable_.push_back(world); }
  void clearPassable() { passable_.clear(); }

 private:
  int cellAt(Vec2 world, Vec2& within) const;  // -1 outside
  void findOpenGround();
  Ref<TileMapData> data_;
  Ref<TileSet> tileSet_;
  std::vector<Rect> passable_;
  std::vector<int16_t> openSteps_;  // the height of each cell that is open ground, else -1
};

// Draws one layer of the map above it.
class TileLayer final : public Drawable {
 public:
  void draw(DrawList& list) override;
  void show(const TileMapData& data, const TileSet& tileSet, size_t layer);

 private:
  float opacityAt(Vec2 world) const;  // of tiles that hide people
  Ref<TileMapData> data_;
  Ref<TileSet> tileSet_;
  Ref<TileMap> map_;
  size_t layer_ = 0;
  std::vector<Vertex> vertices_;  // kept for the next frame
  std::vector<uint16_t> indices_;
};
