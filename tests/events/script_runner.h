#pragma once
#include <gtest/gtest.h>

#include "content_builder/script_compiler.h"
#include "script/event_manager.h"

// Makes a script of one event, "main", whose commands are written as in the game's scripts. Returns
// the script's name.
inline std::string provideScript(const std::string& commands) {
  static int count = 0;
  const std::string name = "test_script_" + std::to_string(++count);
  const CompiledScript compiled =
      compileScript("event main\n" + commands, {}, [&](int line, const std::string& reason) {
        ADD_FAILURE() << "script line " << line - 1 << ": " << reason << "\n" << commands;
      });
  auto provide = [](const std::string& path, std::vector<uint8_t> bytes) {
    auto asset = std::make_unique<BytesAsset>();
    asset->bytes = std::move(bytes);
    static std::vector<Ref<BytesAsset>> kept;  // a map change unloads what nobody names
    kept.push_back(&Assets::provide("Bin/" + path, std::move(asset)));
  };
  provide(name, compiled.script.bytes());
  provide("ev_str_" + name + "_jp", compiled.texts.bytes(&Translated::ja));
  provide("ev_str_" + name + "_en", compiled.texts.bytes(&Translated::en));
  return name;
}

// Starts such an event. Returns its slot.
inline int runScript(EventManager& events, const std::string& commands) {
  return events.SetEventer(provideScript(commands), "main");
}
