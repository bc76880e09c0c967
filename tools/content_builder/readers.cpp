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
#include "engine/base/file_fault.h"
#include "engine/base/log.h"
#include "engine/device/window.h"
#include "engine/draw/material.h"
#include "engine/engine.h"
#include "engine/scene/record_lines.h"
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
  const std::span xml(file.bytes.begin(), std::ranges::find(file.bytes, uint8_t{0}));
  for (const char* record : {"module", "frame"})
    for (size_t i = 0, count = recordLines(xml, record).size(); i < count; ++i)
      file.build.offer({record, file.name, std::to_string(i)});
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
  Shader::decode(file.name, file.bytes)->prepare();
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
        build_.use({file_, use.line, use.set, {use.owner == "." ? name_ : use.owner}, use.value});
    };
    FileFault::listener = [this](const FileFault& fault) { heard_.push_back(fault); };
  }
  ~ContentReader() {
    ValueSets::listener = {};
    FileFault::listener = {};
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
      if (reader->read == readFigure)
        build_.notes().read.push_back(product.replace_extension(".sheet"));
      const std::optional<Bytes> bytes = readWholeFile(product);
      if (!bytes) return;  // it was refused before
      const int before = build_.faults();
      if (file.extension() == ".xml") checkEncoding(file);
      const Assets::Trace trace;
      listen([&] { reader->read({build_, file, name_, *bytes}); });
      partRefused_ = std::ranges::any_of(
          trace.files, [this](const std::string& other) { return refused_.contains(other); });
      report();
      for (const std::string& other : trace.files)
        build_.notes().read.push_back(build_.output() / "resources" / other);
      if (build_.faults() > before && !content) refused_.insert(place.substr(10));
    });
  }

 private:
  // The source of what a message calls "Prefabs/menu.xml", or a group's file "Effects_rain".
  Path sourceOf(const std::string& name) const {
    const Path resource = build_.source() / "resources" / name;
    return name_ != name && fs::is_regular_file(resource) ? resource : file_;
  }

  void checkEncoding(const Path& file) const {
    if (const int line = lineNotUtf8(readText(file))) build_.fault(file, line, kNotUtf8);
  }

  // Collects what the readers find. The log only repeats it, and says which other files can't be
  // loaded: those are read themselves, or whoever names them in vain is told.
  void listen(const std::function<void()>& read) {
    heard_.clear();
    const Log::Capture log;
    try {
      read();
    } catch (const FileFault& fault) {
      heard_.push_back(fault);
    } catch (const std::exception& error) {
      build_.fault(file_, 0, error.what());
    }
  }

  void report() {
    for (const FileFault& fault : heard_)
      // Other files are read themselves.
      if (sourceOf(fault.file) == file_ && !follows(fault)) tell(fault);
  }

  // Whether it only shows that something else is wrong.
  bool follows(const FileFault& fault) const {
    using Lost = FileFault::Lost;
    if (fault.lost == Lost::Part) return partRefused_;
    if (fault.lost != Lost::Object) return false;
    return partRefused_ || std::ranges::any_of(heard_, [](const FileFault& f) {
             return f.lost == Lost::Template || f.lost == Lost::Part || f.lost == Lost::Type;
           });
  }

  void tell(const FileFault& fault) {
    using Lost = FileFault::Lost;
    const bool file = fault.lost == Lost::File || fault.lost == Lost::Template;
    const bool object = fault.lost == Lost::Object;
    if (fault.lost == Lost::Part || object)
      build_.notes().lacks.push_back({file_, fault.line, fault.reason, object});
    else if (!file || fault.name.find('#') != fault.name.npos)
      build_.fault(file_, fault.line, fault.reason);
    else if (!isThere(fault.name))  // what is there was refused itself
      build_.use({file_, fault.line, "resource", {}, fault.name});
  }

  bool isThere(const std::string& resource) const {
    return std::ranges::any_of(
        std::initializer_list<const char*>{".xml", ".png", ".tmx", ".tsx"},
        [&](const char* extension) { return build_.has("resources/" + resource + extension); });
  }

  Build& build_;
  Path rootBefore_;
  std::optional<World> world_;
  Path file_;                      // that is being read
  std::string name_;               // and what the game calls it
  std::vector<FileFault> heard_;   // what is wrong in it
  std::set<std::string> refused_;  // resources with faults of their own
  bool partRefused_ = false;       // the file includes one, and may miss what that lacks
};
}  // namespace

void readContent(Build& build) {
  build.clean("resources/");  // nobody shall find what is gone
  ContentReader reader(build);
  const std::string parts = "resources/Prefabs/parts";  // of which other layouts are made
  for (const Path& file : build.files(parts)) reader.read(file);
  for (const char* folder : {"resources", "groups"})
    for (const Path& file : build.files(folder))
      if (file.parent_path() != build.source() / parts) reader.read(file);
}
