// Reads every file of the resources and groups with the reader that the game has for it, and lets
// each say what is wrong. What a reader opens on its way is remembered with the file, so that a
// picture that goes missing brings its layouts back here. Values out of lists that other files keep
// are noted; links.cpp compares them.
#include <fmt/format.h>

#include <algorithm>
#include <optional>
#include <set>

#include "characters/map_data_object.h"
#include "content_builder/readers.h"
#include "engine/assets/effect_data.h"
#include "engine/assets/sound.h"
#include "engine/base/log.h"
#include "engine/device/window.h"
#include "engine/draw/material.h"
#include "engine/engine.h"
#include "engine/scene/template.h"
#include "engine/scene/value_sets.h"
#include "engine/scene/world.h"
#include "frame/effects/qv_xml_anim_data.h"
#include "game.h"

namespace {
using Path = Build::Path;
namespace fs = std::filesystem;

template <class T>
void decode(const ReadFile& file) {
  if (!T::decode(file.name, file.bytes)) throw ContentError("it is damaged");
}

void readLayout(const ReadFile& file) {
  Template::decode(file.name, file.bytes)->tryOut();
}

void readSettings(const ReadFile& file) {
  SettingsTypes::load(file.name);
}

void readPersonTemplates(const ReadFile& file) {
  const auto templates = MapDataNPCTemplate::decode(file.name, file.bytes);
  for (const MapDataNPC& person : templates->m_npcs)
    file.build.offer({"person template", "", std::to_string(person.m_self_id)});
}

void readEffect(const ReadFile& file) {
  const auto effect = EffectData::decode(file.name, file.bytes);
  for (const EffectData::Part& part : effect->parts)
    file.build.offer({"part", file.name, part.name});
}

void readFigure(const ReadFile& file) {
  const std::string xml(file.bytes.begin(), std::ranges::find(file.bytes, uint8_t{0}));
  for (const char* element : {"module", "frame"})
    for (size_t i = 0; i < linesOf(xml, element).size(); ++i)
      file.build.offer({element, file.name, std::to_string(i)});
  const auto figure = Qv_XmlAnim_Data::decode(file.name, file.bytes);
  for (int action = 0; action < figure->AnimCount(); ++action)
    file.build.offer({"action", file.name, std::to_string(action)});
}

// Only the graphics driver can tell whether a shader is right. Where there is none, nobody plays.
void readShader(const ReadFile& file) {
  static const bool graphics = [] {
    try {
      Window::open({.headless = true});
      return true;
    } catch (const std::exception& error) {
      Log::warning("shaders can't be tried here: {}", error.what());
      return false;
    }
  }();
  if (!graphics) return;
  const Log::Capture log;
  Shader::decode(file.name, file.bytes)->prepare();
  for (const auto& [level, message] : log.messages) {
    if (level != Log::Level::Error) continue;
    // The driver says "0:12(3): error: ..." where it knows the line.
    const size_t place = message.find("0:"),
                 at = place == message.npos ? message.find(": ") + 2 : place;
    const int line = place == message.npos ? 1 : std::atoi(&message[place + 2]);
    throw ContentError(fmt::format("{}.glsl:{}: {}", file.name, line,
                                   message.substr(at, message.find('\n', at) - at)));
  }
}

struct Reader {
  const char *folder, *extension;
  void (*read)(const ReadFile&);
};
constexpr Reader kReaders[] = {{"resources/Prefabs/", ".xml", readLayout},
                               {"resources/unique/", ".xml", readLayout},
                               {"resources/MapData/", ".xml", readMap},
                               {"resources/MapDataTemplate/", ".xml", readPersonTemplates},
                               {"resources/Settings/", ".xml", readSettings},
                               {"resources/", ".tmx", decode<TileMapData>},
                               {"resources/", ".tsx", decode<TileSet>},
                               {"resources/", ".glsl", readShader},
                               {"groups/XmlAnim_", ".xml", readFigure},
                               {"groups/Effects", ".xml", readEffect},
                               {"groups/XmlAnim_", ".png", nullptr},  // is part of the figure
                               {"", ".png", decode<Texture>},
                               {"", ".ogg", decode<Sound>},
                               {"", ".wav", decode<Sound>}};

class ContentReader {
 public:
  explicit ContentReader(Build& build) : build_(build), rootBefore_(Assets::root()) {
    Engine::registerTypes();
    registerGame();
    if (!World::exists()) world_.emplace();
    Assets::setRoot(build.output());
    ValueSets::listener = [this](const ValueSets::Use& use) {
      // What an included part uses is found when the part is read.
      if (sourceOf(use.file) == file_)
        build_.use({file_, use.line, use.set, use.owner == "." ? name_ : use.owner, use.value});
    };
  }
  ~ContentReader() {
    ValueSets::listener = {};
    world_.reset();  // its objects still hold what they showed
    Assets::unloadUnused();
    Assets::setRoot(rootBefore_);
  }

  void read(const Path& file) {
    const std::string place = file.lexically_relative(build_.source()).generic_string();
    const auto reader = std::ranges::find_if(kReaders, [&](const Reader& reader) {
      return place.starts_with(reader.folder) && place.ends_with(reader.extension);
    });
    if (reader == std::end(kReaders) || !reader->read) return;
    const bool media = reader->read == decode<Texture> || reader->read == decode<Sound>;
    build_.reading(file, media, [&] {
      file_ = file;
      const bool content = place.starts_with("groups/");
      name_ = content ? file.stem().string()
                      : fs::path(place.substr(10)).replace_extension().generic_string();
      Path product = build_.output() / place;
      if (reader->read == readFigure) build_.alsoRead(product.replace_extension(".sheet"));
      const std::optional<Bytes> bytes = readWholeFile(product);
      if (!bytes) return;  // it was refused before
      const int before = build_.faults();
      const Log::Capture log;
      const Assets::Trace trace;
      std::string damage;
      try {
        reader->read({build_, file, name_, *bytes});
      } catch (const std::exception& error) {
        damage = error.what();
      }
      partRefused_ = std::ranges::any_of(
          trace.files, [this](const std::string& other) { return refused_.contains(other); });
      if (!damage.empty()) report(damage);
      for (const auto& [level, message] : log.messages)
        if (level == Log::Level::Error) report(message);
      for (const std::string& other : trace.files)
        build_.alsoRead(build_.output() / "resources" / other);
      if (build_.faults() > before && !content) refused_.insert(place.substr(10));
    });
  }

 private:
  // The source of what a message calls "Prefabs/menu.xml", or a group's file "Effects_rain".
  Path sourceOf(const std::string& name) const {
    const Path resource = build_.source() / "resources" / name;
    return name_ != name && fs::exists(resource) ? resource : file_;
  }

  // "can't load maps/town: maps/town.tmx:3: it has no size" is about line 3 of that map.
  void report(std::string message) const {
    static const std::string kOuter = "can't load ", kMissing = "there is no ";
    if (message.starts_with(kOuter)) {
      const size_t reason = message.find(": ") + 2;
      // Whoever wanted a file that isn't there says so with its line; a damaged one is read itself.
      if (lineIn(message.substr(reason)).second.empty()) return;
      message.erase(0, reason);
    }
    const auto [place, reason] = lineIn(message);
    if (reason.empty()) return build_.fault(file_, 0, message);
    // What is there and was refused has its own message.
    if (const size_t at = reason.find(kMissing); at != reason.npos && reason.ends_with('"')) {
      const size_t quote = reason.find('"', at);
      if (partRefused_ || isThere(reason.substr(quote + 1, reason.size() - quote - 2))) return;
    }
    build_.fault(sourceOf(place.first), place.second, reason);
  }

  bool isThere(const std::string& resource) const {
    return std::ranges::any_of(
        std::initializer_list<const char*>{".xml", ".png", ".tmx", ".tsx"},
        [&](const char* extension) { return build_.has("resources/" + resource + extension); });
  }

  // Takes "file:line: reason" apart; no reason when the text is something else.
  static std::pair<std::pair<std::string, int>, std::string> lineIn(const std::string& text) {
    const size_t colon = text.find(':'), end = text.find(": ");
    if (colon == text.npos || end == text.npos || colon >= end) return {};
    const std::string number = text.substr(colon + 1, end - colon - 1);
    if (!std::ranges::all_of(number, [](char c) { return c >= '0' && c <= '9'; })) return {};
    return {{text.substr(0, colon), std::stoi(number)}, text.substr(end + 2)};
  }

  Build& build_;
  Path rootBefore_;
  std::optional<World> world_;
  Path file_;                      // that is being read
  std::string name_;               // and what the game calls it
  std::set<std::string> refused_;  // resources with faults of their own
  bool partRefused_ = false;       // the file includes one, and may miss what that lacks
};
}  // namespace

std::vector<int> linesOf(std::string text, const std::string& element) {
  for (size_t from = 0; (from = text.find("<!--", from)) != text.npos;)
    for (const size_t end = std::min(text.find("-->", from), text.size()); from < end; ++from)
      if (text[from] != '\n') text[from] = ' ';
  std::vector<int> lines;
  int line = 1;
  for (size_t i = 0; i < text.size(); ++i) {
    if (text[i] == '\n') ++line;
    const size_t end = i + 1 + element.size();
    if (text[i] == '<' && text.compare(i + 1, element.size(), element) == 0 && end < text.size() &&
        !std::isalnum(static_cast<unsigned char>(text[end])))
      lines.push_back(line);
  }
  return lines;
}

void readContent(Build& build) {
  build.clean("resources/");  // nobody shall find what is gone
  ContentReader reader(build);
  const std::string parts = "resources/Prefabs/parts";  // of which other layouts are made
  for (const Path& file : build.files(parts)) reader.read(file);
  for (const char* folder : {"resources", "groups"})
    for (const Path& file : build.files(folder))
      if (file.parent_path() != build.source() / parts) reader.read(file);
}
