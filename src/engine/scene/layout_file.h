#pragma once
// A parsed XML file and the reading of its values; for the sources of Fields and Template only.
#include <pugixml.hpp>

#include "engine/scene/fields.h"

struct LayoutFile {
  static std::shared_ptr<const LayoutFile> parse(const std::string& name,
                                                 std::span<const uint8_t> xml);
  int lineOf(pugi::xml_node node) const { return lineAt(node.offset_debug()); }
  int lineAt(ptrdiff_t offset) const;

  std::string name, text;
  pugi::xml_document xml;
};

struct Fields::Source {
  std::shared_ptr<const LayoutFile> file;
  pugi::xml_node node;
  Object* owner = nullptr;                      // references are looked up from here
  const std::vector<Object*>* roots = nullptr;  // and no further than these
  bool elementsAreFields = true;

  const std::string* single = nullptr;  // one value of a list
  struct From {
    const char* set = nullptr;
    std::string owner;
  };
  From from, elementsFrom;  // the list that the next value, or each value of a list, is taken from
  uint64_t attributesRead = 0;
  std::vector<std::string> elementsRead;
  std::vector<std::shared_ptr<Source>> inner;
};
