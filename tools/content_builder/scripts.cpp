#include <fstream>
#include <sstream>

#include "content_builder/build.h"
#include "content_builder/script_compiler.h"

namespace {
std::string readText(const std::filesystem::path& file) {
  std::ifstream in(file, std::ios::binary);
  std::ostringstream text;
  text << in.rdbuf();
  return text.str();
}
}  // namespace

void buildScripts(Build& build) {
  auto faultsOf = [&build](const std::filesystem::path& file) {
    return [&build, file](int line, const std::string& reason) { build.fault(file, line, reason); };
  };
  ScriptNames names;
  std::vector<std::filesystem::path> nameFiles = build.files("scripts", ".names");
  for (auto& file : nameFiles) readNames(readText(file), names, faultsOf(file));

  for (auto& file : build.files("scripts", ".txt")) {
    std::string name = file.stem().string(), bin = "resources/Bin/", texts = bin + "ev_str_" + name;
    std::vector<std::filesystem::path> sources{file};
    sources.insert(sources.end(), nameFiles.begin(), nameFiles.end());
    build.product({bin + name, texts + "_jp", texts + "_en"}, sources, [&] {
      int before = build.faults();
      CompiledScript compiled = compileScript(readText(file), names, faultsOf(file));
      if (build.faults() > before) return;
      build.write(bin + name, compiled.script.bytes());
      build.write(texts + "_jp", compiled.texts.bytes(&Translated::ja));
      build.write(texts + "_en", compiled.texts.bytes(&Translated::en));
    });
  }
}
