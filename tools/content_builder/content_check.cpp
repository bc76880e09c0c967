// Maps are read as the game reads them, and every name that leads from one file to another is
// followed.
#include <fmt/format.h>

#include <algorithm>

#include "characters/map_data_object.h"
#include "content_builder/scripts.h"
#include "content_builder/table_rules.h"
#include "data/register_data.h"
#include "engine/base/log.h"
#include "progress/user_cache_manager.h"

namespace {
using Path = Build::Path;

// The readers keep no lines; the first one that has the name is the one to look at.
int lineOf(const Path& file, const std::string& name) {
  // With two line breaks before the quoted name the answer is 3. A name that isn't found gives 0,
  // and the fault then names the file alone.
  const std::string text = readText(file);
  const size_t at = text.find('"' + name + '"');
  return at == text.npos ? 0 : 1 + std::count(text.begin(), text.begin() + at, '\n');
}

// Reads all scripts, maps and group names before it checks the first of them, because a name may
// lead to a file that comes later. As long as it lives, Assets reads from the output folder, while
// faults name the files of the sources.
class ContentCheck {
 public:
  explicit ContentCheck(Build& build) : build_(build), rootBefore_(Assets::root()) {
    registerData();
    Assets::setRoot(build.output());
  }
  // Also runs when a ContentError leaves run(), so the root is put back in any case. The maps go
  // first, so that maps_ refers to none of them when unused assets are unloaded.
  ~ContentCheck() {
    maps_.clear();
    Assets::unloadUnused();
    Assets::setRoot(rootBefore_);
  }

  void run() {
    const ScriptFolder folder(build_);
    // Scripts, maps and figures are known by their file name without folder and extension, as
    // other files refer to them.
    for (const Path& file : folder.files()) scripts_[file.stem()] = {file, folder.compile(file)};
    for (const Path& file : build_.files("resources/MapData", ".xml")) load(file);
    for (const Path& file : build_.files("groups")) assets_.insert(file.stem());

    for (const auto& [name, script] : scripts_) check(script);
    for (const auto& [name, map] : maps_) check(map);
  }

 private:
  struct Script {
    Path file;
    CompiledScript compiled;
  };
  struct Map {
    Path file;
    Ref<MapDataObject> data;
  };

  void load(const Path& file) {
    // Collects what is logged while the map is read, as errors in it are logged. They become
    // faults of the source file; messages of other levels are passed over.
    const Log::Capture log;
    const std::string name = file.stem();
    maps_[name] = {file, &Assets::resource<MapDataObject>("MapData/" + name)};
    for (const auto& [level, message] : log.messages)
      if (level == Log::Level::Error) build_.fault(file, 0, message);
  }

  // --- what is wrong with a name; nothing when it is right

  std::string wrongEvent(const std::string& file, const std::string& event) const {
    const auto script = scripts_.find(file);
    if (script == scripts_.end()) return "there is no script file " + file;
    if (script->second.compiled.events.contains(event)) return {};
    return fmt::format("the script {} has no event {}", file, event);
  }

  std::string wrongPlace(const std::string& name, int location) const {
    // This map needs no file, and any location on it is accepted.
    if (name == UserCacheManager::MAP_ROGUE_NAME) return {};
    const auto map = maps_.find(name);
    if (map == maps_.end()) return "there is no map " + name;
    const MapDataObject& data = *map->second.data;
    // -1 asks only whether the map exists. A map that failed to load can't be asked for its
    // locations, so names that lead there aren't refused as well.
    if (location == -1 || data.failed() ||
        std::ranges::count(data.m_locat_datas, location, &MapDataLocation::m_self_number))
      return {};
    return fmt::format("the map {} has no location {}", name, location);
  }

  std::string wrongFigure(const MapData_NPC_Anim& anim) const {
    // Other types of view, and an empty name, ask for no figure.
    const bool named = anim.m_view_type == eNPC_AnimType::Xml && !anim.m_res_name.empty();
    return named && !assets_.contains(anim.m_res_name) ? "there is no figure " + anim.m_res_name
                                                       : "";
  }

  // --- the files

  void check(const Script& script) {
    // Takes the answer of the wrong... functions as it is; an empty one is no fault.
    auto refuse = [&](int line, const std::string& reason) {
      if (!reason.empty()) build_.fault(script.file, line, reason);
    };
    for (const auto& [line, file, event] : script.compiled.started)
      refuse(line, wrongEvent(file, event));
    for (const auto& [line, map] : script.compiled.entered) refuse(line, wrongPlace(map, -1));
  }

  void check(const Map& map) {
    const MapDataObject& data = *map.data;
    auto refuse = [&](const std::string& name, const std::string& reason) {
      if (!reason.empty()) build_.fault(map.file, lineOf(map.file, name), reason);
    };
    // Here m_res_name is the script and m_file_name the event in it, so they are passed in that
    // order. The line is looked up by the event.
    auto script = [&](const MapData_Event_Res& res) {
      refuse(res.m_file_name, wrongEvent(res.m_res_name, res.m_file_name));
    };
    // An event that isn't in use may name anything, so it is followed only when its switch is on.
    // The same holds for the way out and for the events of people.
    if (data.m_init_evt_use) script(data.m_init_evt);
    if (data.m_start_evt_use) script(data.m_start_evt);
    if (data.m_esc_use)
      refuse(data.m_esc_map_name, wrongPlace(data.m_esc_map_name, data.m_esc_locat_index));
    for (const MapDataEvent& event : data.m_evt_datas) script(event.m_res_data);
    for (const MapDataWarp& warp : data.m_warp_datas)
      refuse(warp.m_goto_map_name, wrongPlace(warp.m_goto_map_name, warp.m_goto_locat_number));
    for (const MapDataNPC& person : data.m_npc_datas) {
      if (person.m_use_event) script(person.m_event_data.m_res_data);
      refuse(person.m_anim_ctrl.m_res_name, wrongFigure(person.m_anim_ctrl));
    }
  }

  Build& build_;
  Path rootBefore_;
  std::map<std::string, Script> scripts_;
  std::map<std::string, Map> maps_;
  std::set<std::string> assets_;  // the keys of the content groups
};

// A table without a sheet would be empty, and nobody would be told.
void requireSheets(Build& build) {
  // Sources without this folder need no sheets; once it exists, each table must have one.
  if (!exists(build.source() / "tables")) return;
  const MasterTables tables;
  for (const TableBase* table : tables.all)
    if (const Path file = build.source() / "tables" / (sheetName(*table) + ".tsv"); !exists(file))
      build.fault(file, 0, "the sheet is missing");
}
}  // namespace

void checkContent(Build& build) {
  requireSheets(build);
  if (build.faults()) return;  // what was refused would only be missed again
  std::vector<Path> sources;
  for (const char* folder :
       {"scripts", "resources/MapData", "resources/maps", "resources/tiles", "groups"})
    std::ranges::copy(build.files(folder), std::back_inserter(sources));
  // product() reports faults at its first source, so it can't do with an empty list.
  if (sources.empty()) return;
  // Maps are loaded from the output. What an earlier run left there must go first, or a map could
  // still find a file whose source was deleted.
  build.clean("resources/");
  constexpr const char* kPassed = ".checked";
  // The product is an empty file that stands for a passed check. While the sources stay the same
  // the check is skipped; after a fault the state stays empty and the check runs again.
  build.product({kPassed}, sources, [&] {
    ContentCheck(build).run();
    build.write(kPassed, {});
  });
}
