#include "content_builder/scripts.h"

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

void buildScripts(Build& build) {
  const ScriptFolder scripts(build);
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
