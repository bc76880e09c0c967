#pragma once
#include "engine/assets/assets.h"
#include "engine/scene/fields.h"

// Configured values: an XML file whose root element names the type and whose attributes are its
// fields. One instance is shared by all who ask for it; some managers write to theirs at run time.
class Settings : public Asset {
 public:
  virtual void fields(Fields& f) = 0;

 protected:
  static void read(Settings& into, const std::string& name, std::span<const uint8_t> bytes);
};

//   class LoadDataSO : public SettingsOf<LoadDataSO> { ... void fields(Fields& f) override; };
template <class Self>
class SettingsOf : public Settings {
 public:
  static constexpr const char* kExtensions = "xml";
  static std::unique_ptr<Self> decode(const std::string& name, std::span<const uint8_t> bytes) {
    auto settings = std::make_unique<Self>();
    read(*settings, name, bytes);
    return settings;
  }
  static std::unique_ptr<Self> standIn(const std::string&) { return std::make_unique<Self>(); }
};

// The settings types by the name of their root element, for loading files of any type.
class SettingsTypes {
 public:
  template <class T>
  static void add(const char* name) {
    addType(name, [](const std::string& path) -> Settings& { return Assets::resource<T>(path); });
  }
  // None when the file is missing or its type unknown (logged).
  static Settings* load(const std::string& path);

 private:
  static void addType(const char* name, Settings& (*load)(const std::string&));
};
