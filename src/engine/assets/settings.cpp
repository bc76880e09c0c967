/*
 * Fills settings from XML and loads files whose type is known only from their root element.
 * SettingsTypes::load() parses the file for that name, then passes the path to the loader stored
 * by addType(), so a type has to be added before its files are loaded.
 */
#include "engine/assets/settings.h"

#include <map>

#include "engine/base/file_fault.h"

namespace {
using Load = Settings& (*)(const std::string&);
// Created at first use, so static initialisers elsewhere can add types in any order.
auto& settingsTypes() {
  static std::map<std::string, Load> types;
  return types;
}
}  // namespace

void Settings::read(Settings& into, const std::string& name, std::span<const uint8_t> bytes) {
  Fields fields = Fields::parse(name + ".xml", bytes);
  into.fields(fields);
  fields.finish();
}

void SettingsTypes::addType(const char* name, Load load) {
  settingsTypes()[name] = load;
}

Settings* SettingsTypes::load(const std::string& path) {
  const BytesAsset& file = Assets::resource<BytesAsset>(path + ".xml");
  if (file.failed()) return nullptr;
  try {
    const std::string type = Fields::parse(path + ".xml", file.bytes).elementName();
    auto known = settingsTypes().find(type);
    if (known != settingsTypes().end()) return &known->second(path);
    FileFault(path + ".xml", 1, "there is no settings type " + type).report();
  } catch (const FileFault& damage) {
    damage.report();
  }
  return nullptr;
}
