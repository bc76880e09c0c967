/*
 * Compiles each script text into a binary and two string files, and writes the shared flags and
 * people as XML. The ScriptFolder constructor reads all name files into one table first, because
 * compile looks words up in it. Each output is declared through build.product with its sources and
 * a function that does the work.
 */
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

// The function returned holds this and a copy of file, so it may outlive the argument but not the
// ScriptFolder.
ScriptFaults ScriptFolder::faultsOf(const Build::Path& file) const {
  return [this, file](int line, const std::string& reason) { build_.fault(file, line, reason); };
}

std::vector<NameFile> readSharedNames(const Build& build) {
  std::vector<NameFile> files{{build.source() / "scripts/flags.names", "flag", {}},
                              {build.source() / "scripts/people.names", "person", {}}};
  // Either file may be absent; it is dropped here, before readText would be called on it.
  std::erase_if(files, [](const NameFile& file) { return !exists(file.path); });
  for (NameFile& file : files) {
    ScriptNames names;
    // Their faults are told where the scripts are built.
    readNames(readText(file.path), names, [](int, const std::string&) {});
    // Only words whose value is a double are taken over, and the cast cuts off a fraction: 3.7
    // becomes 3.
    for (const auto& [word, value] : names)
      if (const double* number = std::get_if<double>(&value))
        file.names[word] = static_cast<int>(*number);
  }
  return files;
}

namespace {
// For the game, which reads the maps as they were written.
void writeSharedNames(Build& build) {
  const std::vector<NameFile> files = readSharedNames(build);
  if (files.empty()) return;
  std::vector<Build::Path> sources;
  std::string xml = "<SharedNames>\n";
  for (const NameFile& file : files) {
    sources.push_back(file.path);
    for (const auto& [word, number] : file.names)
      xml += fmt::format("<name set=\"{}\" word=\"{}\" number=\"{}\"/>\n", file.set, word, number);
  }
  xml += "</SharedNames>\n";
  const std::string product = fmt::format("resources/{}.xml", SharedNames::RES_NAME);
  // The function refers to xml and product of this call, so it has to run before the call returns.
  build.product({product}, sources, [&] {
    build.write(product, {reinterpret_cast<const uint8_t*>(xml.data()), xml.size()});
  });
}
}  // namespace

void buildScripts(Build& build) {
  const ScriptFolder scripts(build);
  writeSharedNames(build);
  for (auto& file : scripts.files()) {
    std::string name = file.stem().string(), bin = "resources/Bin/", texts = bin + "ev_str_" + name;
    std::vector<Build::Path> sources{file};
    // A changed name can alter any compiled script, so every name file is a source of each one.
    sources.insert(sources.end(), scripts.nameFiles().begin(), scripts.nameFiles().end());
    build.product({bin + name, texts + "_jp", texts + "_en"}, sources, [&] {
      // The count is a mark: if it has risen by the end, none of the three files is written.
      // Offers and uses are told before that test, so they are known even for a script with
      // faults.
      int before = build.faults();
      CompiledScript compiled = scripts.compile(file);
      build.offer({"script", "", name});
      for (const std::string& event : compiled.events) build.offer({"event", name, event});
      for (const std::string& person : compiled.created) build.offer({"new person", "", person});
      for (const auto& [line, set, owner, value] : compiled.uses)
        build.use({file, line, set, owner, value});
      if (build.faults() > before) return;
      build.write(bin + name, compiled.script.bytes());
      build.write(texts + "_jp", compiled.texts.bytes(&Translated::ja));
      build.write(texts + "_en", compiled.texts.bytes(&Translated::en));
    });
  }
}
