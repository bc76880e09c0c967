#include "content_builder/scripts.h"

#include <fmt/format.h>

#include "core/shared_names.h"

ScriptFolder::ScriptFolder(Build& build)
    : build_(build), nameFiles_(build.files("scripts", ".names")) {
  for (auto& file : nameFiles_) readNames(readText(file), names_, faultsOf(file));
}

CompiledScript ScriptFolder::compile(const Build::Path& file) const {
  return compileScript(readText(file), names_, faultsOf(file));
}

ScriptFaults ScriptFolder::faultsOf(const Build::Path& file) const {
  return [this, file](int line, const std::string& reason) { build_.fault(file, line, reason); };
}

std::map<std::string, std::map<std::string, int>> sharedNames(const Build& build) {
  std::map<std::string, std::map<std::string, int>> sets;
  for (const auto& [file, set] : {std::pair{"flags.names", "flag"}, {"people.names", "person"}}) {
    const Build::Path path = build.source() / "scripts" / file;
    ScriptNames names;
    // Their faults are told where the scripts are built.
    if (exists(path)) readNames(readText(path), names, [](int, const std::string&) {});
    for (const auto& [word, value] : names)
      if (const double* number = std::get_if<double>(&value))
        sets[set][word] = static_cast<int>(*number);
  }
  return sets;
}

namespace {
// For the game, which reads the maps as they were written.
void writeSharedNames(Build& build, const std::vector<Build::Path>& nameFiles) {
  const std::string product = fmt::format("resources/{}.xml", SharedNames::RES_NAME);
  build.product({product}, nameFiles, [&] {
    std::string xml = "<SharedNames>\n";
    for (const auto& [set, names] : sharedNames(build))
      for (const auto& [word, number] : names)
        xml += fmt::format("<name set=\"{}\" word=\"{}\" number=\"{}\"/>\n", set, word, number);
    xml += "</SharedNames>\n";
    build.write(product, {reinterpret_cast<const uint8_t*>(xml.data()), xml.size()});
  });
}
}  // namespace

void buildScripts(Build& build) {
  const ScriptFolder scripts(build);
  writeSharedNames(build, scripts.nameFiles());
  for (auto& file : scripts.files()) {
    std::string name = file.stem().string(), bin = "resources/Bin/", texts = bin + "ev_str_" + name;
    std::vector<Build::Path> sources{file};
    sources.insert(sources.end(), scripts.nameFiles().begin(), scripts.nameFiles().end());
    build.product({bin + name, texts + "_jp", texts + "_en"}, sources, [&] {
      int before = build.faults();
      CompiledScript compiled = scripts.compile(file);
      build.offer({"script", "", name});
      for (const std::string& event : compiled.events) build.offer({"event", name, event});
      for (const auto& [line, set, owner, value] : compiled.uses)
        build.use({file, line, set, owner, value});
      if (build.faults() > before) return;
      build.write(bin + name, compiled.script.bytes());
      build.write(texts + "_jp", compiled.texts.bytes(&Translated::ja));
      build.write(texts + "_en", compiled.texts.bytes(&Translated::en));
    });
  }
}
