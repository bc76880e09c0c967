#pragma once
#include <string>

#include "content_builder/build.h"
#include "engine/base/data_folder.h"

// A file of the content while the game's reader has it.
struct ReadFile {
  Build& build;
  Build::Path source;
  std::string name;  // as the game asks for it
  const Bytes& bytes;
};

// Also notes what the map has, and looks whether everybody finds a place there.
void readMap(const ReadFile& file);
