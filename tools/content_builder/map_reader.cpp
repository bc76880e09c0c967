/*
 * Decodes one map and notes what other files may ask of it, such as its locations and people, and
 * what it asks of them. Faults that show within the map itself, such as repeated ids or missing
 * ground, are reported at once. The walkable cells are measured with the game's own TileMap, and
 * everything after that depends on them. Whether people and locations stand on free cells is only
 * noted here and compared later.
 */
#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "characters/map_data_object.h"
#include "content_builder/readers.h"
#include "engine/scene/object.h"
#include "engine/scene/record_lines.h"

namespace {
class MapReader {
 public:
  explicit MapReader(const ReadFile& file)
      : file_(file), name_(Build::Path(file.name).filename()) {}

  void run() {
    // Offered before decoding, so that the map file counts as present even if its contents turn
    // out to be damaged.
    file_.build.offer({"map file", "", name_});
    file_.build.use({file_.source, 0, "map row", {}, name_});
    try {
      map_ = MapDataObject::decode(file_.name, file_.bytes);
    } catch (...) {
      // What locations a damaged map has can't be known, so its list is noted as open to anything.
      // The error then goes on to the caller.
      file_.build.offer(Notes::anything("location", name_));
      throw;
    }
    noteContents();
    checkNumbers();
    if (!map_->m_tile_map) file_.build.fault(file_.source, 1, "the map names no tile_map");
    // Without tiles there is no ground to measure, so neither ground nor places are noted.
    if (!map_->m_tile_map || map_->m_tile_map->failed()) return;
    measure();
    checkPlaces();
  }

 private:
  void noteContents() const {
    Notes& notes = file_.build.notes();
    for (const MapDataLocation& l : map_->m_locat_datas) {
      notes.offers.push_back({"location", name_, std::to_string(l.m_self_number)});
      notes.locations.push_back({name_, l.m_self_number, l.m_pos_x, l.m_pos_y});
    }
    // People are listed under the full resource name, as in "MapData/Town", but locations, ways
    // and grounds under the last part alone. The lookups elsewhere rely on this difference. The
    // bare list keeps a map without people known.
    notes.offers.push_back(Notes::list("person", file_.name));
    for (const MapDataNPC& person : map_->m_npc_datas)
      notes.offers.push_back({"person", file_.name, std::to_string(person.m_self_id)});
    const std::vector<int> lines = recordLines(file_.bytes, "warp");
    for (size_t i = 0; i < map_->m_warp_datas.size(); ++i) {
      const MapDataWarp& way = map_->m_warp_datas[i];
      // Pairs the records with their lines by index, so recordLines must find the elements in the
      // order in which they were decoded.
      notes.ways.push_back({file_.source, lines[i], name_, way.m_coll_rect_x, way.m_coll_rect_y,
                            way.m_coll_rect_w, way.m_coll_rect_h, way.m_goto_map_name,
                            way.m_goto_locat_number});
    }
  }

  void checkNumbers() const {
    auto unique = [&](const char* element, const char* what, const auto& records, auto number) {
      const std::vector<int> lines = recordLines(file_.bytes, element);
      std::map<int, int> seen;
      for (size_t i = 0; i < records.size(); ++i)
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
    // The TileMap goes with its object, so ground must not be used from here on.
    object.destroyNow();
    checkGround(tiles);
    file_.build.notes().grounds.push_back({name_, width_, free_});
  }

  // Where one can get to there is something to stand on, unless a layer has been lost. What lies
  // outside may stay unpainted.
  void checkGround(const TileMapData& tiles) const {
    for (const int cell : reached()) {
      // A cell is bare only if no layer paints it, and a map with no layers at all is bare
      // everywhere. The first such cell ends the check, so one lost layer gives one fault.
      const bool bare = std::ranges::all_of(tiles.layers, [&](const TileMapData::Layer& layer) {
        return layer.tiles[static_cast<size_t>(cell)] == TileMapData::kNone;
      });
      if (bare)
        return file_.build.fault(file_.source, 1,
                                 fmt::format("{}.tmx has no ground at {} {}, where one can walk; "
                                             "is a layer missing?",
                                             tiles.name(), cell % width_, cell / width_));
    }
  }

  // The cells to which one can walk from where one arrives.
  std::vector<int> reached() const {
    std::vector<int> cells;
    // A copy, because visited cells are struck out in it while free_ must stay whole for the
    // notes.
    std::string free = free_;
    auto enter = [&](int x, int y) {
      const int height = static_cast<int>(free.size()) / width_;
      if (x < 0 || y < 0 || x >= width_ || y >= height) return;
      char& cell = free[static_cast<size_t>(y * width_ + x)];
      if (std::exchange(cell, '0') == '1') cells.push_back(y * width_ + x);
    };
    for (const MapDataLocation& place : map_->m_locat_datas) enter(place.m_pos_x, place.m_pos_y);
    // The list is its own queue: enter appends to it while the loop runs, so it goes by index, as
    // iterators could become invalid. Each cell enters once, since enter turns its 1 into a 0, and
    // therefore the walk ends. Steps go to the four sides, not diagonally.
    for (size_t i = 0; i < cells.size(); ++i) {
      const int x = cells[i] % width_, y = cells[i] / width_;
      enter(x - 1, y), enter(x + 1, y), enter(x, y - 1), enter(x, y + 1);
    }
    return cells;
  }

  void checkPlaces() const {
    const std::vector<int> people = recordLines(file_.bytes, "npc"),
                           places = recordLines(file_.bytes, "location");
    for (size_t i = 0; i < map_->m_npc_datas.size(); ++i) {
      const MapDataNPC& person = map_->m_npc_datas[i];
      // Somebody without a body, who does nothing, belongs to the scenery.
      const bool stands =
          person.m_use_event || person.m_move_ctrl.m_enable || person.m_coll_rect_w > 0;
      checkPlace(people[i], stands, "person", person.m_self_id, person.m_pos_x, person.m_pos_y);
    }
    for (size_t i = 0; i < map_->m_locat_datas.size(); ++i) {
      const MapDataLocation& place = map_->m_locat_datas[i];
      // One always arrives standing, so a location needs a free cell whatever else it holds.
      checkPlace(places[i], true, "location", place.m_self_number, place.m_pos_x, place.m_pos_y);
    }
  }

  void checkPlace(int line, bool stands, const char* what, int id, int x, int y) const {
    file_.build.notes().places.push_back(
        {file_.source, line, {name_}, x, y, fmt::format("{} {}", what, id), stands});
  }

  // Only a reference, so the file must outlive the reader.
  const ReadFile& file_;
  const std::string name_;
  std::unique_ptr<MapDataObject> map_;
  int width_ = 0;
  std::string free_;  // a 1 for each cell on which one can stand, row by row
};
}  // namespace

void readMap(const ReadFile& file) {
  MapReader(file).run();
}
