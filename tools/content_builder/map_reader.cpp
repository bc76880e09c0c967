#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "characters/map_data_object.h"
#include "content_builder/readers.h"
#include "engine/scene/object.h"

namespace {
class MapReader {
 public:
  explicit MapReader(const ReadFile& file)
      : file_(file),
        name_(Build::Path(file.name).filename()),
        text_(file.bytes.begin(), file.bytes.end()) {}

  void run() {
    file_.build.offer({"map file", "", name_});
    file_.build.use({file_.source, 0, "map row", "", name_});
    try {
      map_ = MapDataObject::decode(file_.name, file_.bytes);
    } catch (...) {
      file_.build.offer({"location", name_, "*"});  // nobody knows
      throw;
    }
    for (const MapDataLocation& location : map_->m_locat_datas)
      file_.build.offer({"location", name_, std::to_string(location.m_self_number)});
    checkNumbers();
    if (!map_->m_tile_map) file_.build.fault(file_.source, 1, "the map names no tile_map");
    if (!map_->m_tile_map || map_->m_tile_map->failed()) return;
    measure();
    checkPlaces();
  }

 private:
  void checkNumbers() const {
    auto unique = [&](const char* element, const char* what, const auto& records, auto number) {
      const std::vector<int> lines = linesOf(text_, element);
      std::map<int, int> seen;
      for (size_t i = 0; i < records.size() && i < lines.size(); ++i)
        if (const auto [first, fresh] = seen.emplace(records[i].*number, lines[i]); !fresh)
          file_.build.fault(file_.source, lines[i],
                            fmt::format("{} {} is on line {} already; give it another id", what,
                                        first->first, first->second));
    };
    unique("npc", "person", map_->m_npc_datas, &MapDataNPC::m_self_id);
    unique("location", "location", map_->m_locat_datas, &MapDataLocation::m_self_number);
  }

  // Where one can stand, as the game will find it.
  void measure() {
    const TileMapData& tiles = *map_->m_tile_map;
    Object& object = Object::create("tiles");
    TileMap& ground = object.add<TileMap>();
    ground.load(*map_->m_tile_map, *map_->m_tile_set);
    width_ = tiles.width;
    for (int y = 0; y < tiles.height; ++y)
      for (int x = 0; x < tiles.width; ++x)
        free_ += ground.isFree(Vec2{static_cast<float>(x) + 0.5f, -static_cast<float>(y) - 0.5f} *
                               TileMap::kCell)
                     ? '1'
                     : '0';
    object.destroyNow();
    checkGround(tiles);
    file_.build.offer({"ground", name_, std::to_string(width_), free_});
  }

  // Where one can stand there is something to stand on, unless a layer has been lost.
  void checkGround(const TileMapData& tiles) const {
    for (size_t cell = 0; cell < free_.size(); ++cell) {
      const bool bare = std::ranges::all_of(tiles.layers, [&](const TileMapData::Layer& layer) {
        return layer.tiles[cell] == TileMapData::kNone;
      });
      if (!bare || free_[cell] == '0') continue;
      const int at = static_cast<int>(cell);
      return file_.build.fault(file_.source, 1,
                               fmt::format("{}.tmx has no ground at {} {}; is a layer missing?",
                                           tiles.name(), at % width_, at / width_));
    }
  }

  void checkPlaces() const {
    const std::vector<int> people = linesOf(text_, "npc"), places = linesOf(text_, "location");
    for (size_t i = 0; i < map_->m_npc_datas.size() && i < people.size(); ++i) {
      const MapDataNPC& person = map_->m_npc_datas[i];
      // Somebody without a body, who does nothing, belongs to the scenery.
      const bool stands =
          person.m_use_event || person.m_move_ctrl.m_enable || person.m_coll_rect_w > 0;
      checkPlace(people[i], stands, "person", person.m_self_id, person.m_pos_x, person.m_pos_y);
    }
    for (size_t i = 0; i < map_->m_locat_datas.size() && i < places.size(); ++i) {
      const MapDataLocation& place = map_->m_locat_datas[i];
      checkPlace(places[i], true, "location", place.m_self_number, place.m_pos_x, place.m_pos_y);
    }
  }

  void checkPlace(int line, bool stands, const char* what, int id, int x, int y) const {
    file_.build.use({file_.source, line, stands ? "free cell" : "cell", name_,
                     fmt::format("{} {} {} {}", x, y, what, id)});
  }

  const ReadFile& file_;
  const std::string name_, text_;
  std::unique_ptr<MapDataObject> map_;
  int width_ = 0;
  std::string free_;  // a 1 for each cell on which one can stand, row by row
};
}  // namespace

void readMap(const ReadFile& file) {
  MapReader(file).run();
}
