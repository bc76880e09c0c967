/*
 * Decodes the XML of tile sets and maps into TileSet and TileMapData. Both decoders start with a
 * TileFile, which parses the bytes and checks the root element, and they report faults through its
 * fail, which throws with the file's name and line. A map fetches its tile set before it reads its
 * layers, since layers marked "auto" are fitted with the covers of that set.
 */
#include <charconv>

#include "engine/base/file_fault.h"
#include "engine/draw/tile_map.h"
#include "engine/scene/layout_file.h"

// The files of the map editor.

namespace {
struct TileFile {
  // Declared before root, and so initialised first: root is a handle into this document, which
  // must live as long as the handle is used.
  std::shared_ptr<const LayoutFile> file;
  pugi::xml_node root;

  TileFile(const std::string& name, std::span<const uint8_t> bytes, const char* element)
      : file(LayoutFile::parse(name, bytes)), root(file->xml.document_element()) {
    if (std::string_view(root.name()) != element) fail(root, fmt::format("no <{}>", element));
  }
  [[noreturn]] void fail(pugi::xml_node node, const std::string& why) const {
    const char* name = node.attribute("name").as_string(node.name());
    throw FileFault(file->name, file->lineOf(node), fmt::format("{}: {}", name, why));
  }
  // A path in the file counts from the file's own folder.
  std::string resource(pugi::xml_node node, const char* attribute) const {
    const std::filesystem::path folder = std::filesystem::path(file->name).parent_path();
    const std::filesystem::path path(node.attribute(attribute).value());
    // In "maps/town.tmx" the source "../sets/ground.tsx" becomes "sets/ground": resources are
    // asked for without an extension.
    return (folder / path).lexically_normal().replace_extension().generic_string();
  }
  // pugixml answers a missing node or attribute with an empty handle, so a missing property reads
  // as "", 0 or false and callers needn't check.
  static pugi::xml_attribute property(pugi::xml_node node, const char* name) {
    return node.child("properties").find_child_by_attribute("name", name).attribute("value");
  }
};

int kindOf(const TileFile& file, pugi::xml_node tile) {
  // The position of a name is the number stored as the tile's kind, so the order has to agree with
  // TileKind. A tile without the attribute has the empty name, kind 0.
  static constexpr std::string_view kNames[] = {"", "block", "wall", "fence", "overlay"};
  // Editors call it the one or the other, depending on their version.
  const std::string_view name = tile.attribute(tile.attribute("class") ? "class" : "type").value();
  for (int kind = 0; kind < 5; ++kind)
    if (name == kNames[kind]) return kind;
  file.fail(tile, fmt::format("there is no kind \"{}\"", name));
}

void readCover(TileSet& set, pugi::xml_node wangSet) {
  TileSet::Cover cover;
  // Combinations of corners without a piece stay empty, and fitCovers then empties such cells.
  cover.fill(TileMapData::kNone);
  for (pugi::xml_node piece : wangSet.children("wangtile")) {
    // Eight colours clockwise from the upper edge; the odd ones are the corners.
    const std::string around = piece.attribute("wangid").value();
    size_t corners = 0;
    // Places are characters in the comma-separated text, which holds while colours have one digit.
    // The bits are 1 upper left, 2 upper right, 4 lower left, 8 lower right, as fitCovers and
    // kindAt use them. "0,1,0,0,0,0,0,1" has its corners at 2 and 14 and gives 3, the upper half.
    for (auto [place, corner] : {std::pair{14, 1}, {2, 2}, {10, 4}, {6, 8}})
      if (around.size() > static_cast<size_t>(place) && around[static_cast<size_t>(place)] != '0')
        corners |= static_cast<size_t>(corner);
    const auto number = static_cast<uint16_t>(piece.attribute("tileid").as_uint());
    // When two pieces have the same corners, the later one stays.
    cover[corners] = number;
    if (number < set.tiles.size()) set.tiles[number].corners = static_cast<uint8_t>(corners);
  }
  set.covers.push_back(cover);
}

std::vector<uint16_t> readTiles(const TileFile& file, pugi::xml_node layer, size_t count,
                                int first) {
  pugi::xml_node data = layer.child("data");
  if (std::string_view(data.attribute("encoding").value()) != "csv")
    file.fail(layer, "its tiles aren't stored as CSV");
  std::vector<uint16_t> tiles;
  tiles.reserve(count);
  const std::string_view text = data.child_value();
  for (const char *at = text.data(), *end = at + text.size(); at < end;) {
    uint32_t number;
    auto [next, error] = std::from_chars(at, end, number);
    // No digit starts here: it is a comma or a line break, so one character is skipped.
    if (error == std::errc::invalid_argument) {
      ++at;
      continue;
    }
    // Turned tiles carry flags in the highest bits, which makes their numbers huge. The limit also
    // keeps the number below the mark for empty cells once first is taken off.
    if (error != std::errc() || number >= TileMapData::kNone + static_cast<uint32_t>(first))
      file.fail(layer, "it holds a turned tile, or one of another set");
    // Zero means an empty cell. With first at 1, the file's 5 is tile 4 of the set.
    tiles.push_back(number == 0 ? TileMapData::kNone
                                : static_cast<uint16_t>(static_cast<int>(number) - first));
    at = next;
  }
  if (tiles.size() != count)
    file.fail(layer, fmt::format("it has {} tiles in place of {}", tiles.size(), count));
  return tiles;
}
}  // namespace

std::unique_ptr<TileSet> TileSet::decode(const std::string& name, std::span<const uint8_t> bytes) {
  TileFile file(name + ".tsx", bytes, "tileset");
  auto set = std::make_unique<TileSet>();
  set->size = file.root.attribute("tilewidth").as_int();
  set->columns = file.root.attribute("columns").as_int();
  const int count = file.root.attribute("tilecount").as_int();
  // The count stays below kNone so that no tile's number equals the mark for an empty cell.
  if (set->size <= 0 || set->columns <= 0 || count <= 0 || count >= TileMapData::kNone)
    file.fail(file.root, "it has no tiles");
  const pugi::xml_node image = file.root.child("image");
  const std::string picture = file.resource(image, "source");
  if (!Assets::hasResource(picture, Texture::kExtensions))
    file.fail(image, fmt::format("the picture {} is missing", image.attribute("source").value()));
  set->texture = &Assets::resource<Texture>(picture);
  // Files may list just the tiles that have something special; the others keep the defaults.
  set->tiles.resize(static_cast<size_t>(count));
  for (pugi::xml_node node : file.root.children("tile")) {
    const unsigned number = node.attribute("id").as_uint();
    if (number >= set->tiles.size()) file.fail(node, "its number is too high");
    Tile& tile = set->tiles[number];
    tile.kind = static_cast<uint8_t>(kindOf(file, node));
    for (pugi::xml_node frame : node.child("animation").children("frame")) {
      tile.frames.push_back(static_cast<uint16_t>(frame.attribute("tileid").as_uint()));
      // From milliseconds to seconds. One time serves the whole tile, so the last frame's duration
      // stays; the minimum keeps TileLayer::draw from dividing by zero.
      tile.frameTime = std::max(0.01f, frame.attribute("duration").as_float() / 1000);
    }
  }
  // Comes after the resize above, because readCover writes corners into the tiles.
  for (pugi::xml_node wangSet : file.root.child("wangsets").children("wangset"))
    readCover(*set, wangSet);
  return set;
}

std::unique_ptr<TileSet> TileSet::standIn(const std::string& name) {
  // There are no tiles in it, so tile() answers with the plain one for any number.
  auto set = std::make_unique<TileSet>();
  set->texture = &Assets::keep(Texture::standIn(name), name);
  return set;
}

std::unique_ptr<TileMapData> TileMapData::decode(const std::string& name,
                                                 std::span<const uint8_t> bytes) {
  TileFile file(name + ".tmx", bytes, "map");
  auto map = std::make_unique<TileMapData>();
  map->width = file.root.attribute("width").as_int();
  map->height = file.root.attribute("height").as_int();
  // Infinite maps store their tiles in chunks, not as the one list that readTiles expects.
  if (map->width <= 0 || map->height <= 0 || file.root.attribute("infinite").as_bool())
    file.fail(file.root, "it has no size");
  pugi::xml_node setNode = file.root.child("tileset");
  // Cells store numbers within one set and the map holds a single tileSet, so a second set
  // couldn't be told apart.
  if (!setNode.attribute("source") || setNode.next_sibling("tileset"))
    file.fail(file.root, "it doesn't use one tile set of its own file");
  map->tileSet = &Assets::resource<TileSet>(file.resource(setNode, "source"));

  const auto count = static_cast<size_t>(map->width * map->height);
  for (pugi::xml_node node : file.root.children("layer")) {
    Layer& layer = map->layers.emplace_back();
    layer.name = node.attribute("name").value();
    layer.sortingLayer = SortingLayers::number(file.property(node, "sorting").value());
    layer.order = file.property(node, "order").as_int();
    layer.depth = file.property(node, "depth").as_float();
    layer.tiles = readTiles(file, node, count, setNode.attribute("firstgid").as_int(1));
    // Fitting goes before the steps: a cell that it empties gets no step from this layer.
    if (file.property(node, "auto").as_bool()) map->tileSet->fitCovers(layer.tiles, map->width);
    if (pugi::xml_attribute step = file.property(node, "step")) {
      // Steps exist only when a layer has the property. Cells start at kLevel, and where several
      // such layers have a tile, the last one in the file decides.
      if (map->steps.empty()) map->steps.assign(count, TileMap::kLevel);
      for (size_t i = 0; i < count; ++i)
        if (layer.tiles[i] != kNone) map->steps[i] = static_cast<int16_t>(step.as_int());
    }
  }
  if (map->layers.empty()) file.fail(file.root, "it has no layer of tiles");
  return map;
}

std::unique_ptr<TileMapData> TileMapData::standIn(const std::string& name) {
  // Without layers, TileMap::load makes no TileLayer for it.
  auto map = std::make_unique<TileMapData>();
  map->tileSet = &Assets::keep(TileSet::standIn(name), name);
  return map;
}
