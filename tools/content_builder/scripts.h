#pragma once
#include <map>
#include <string>
#include <vector>

#include "content_builder/build.h"
#include "content_builder/script_compiler.h"

// A file of words for scripts that maps and tables take too.
struct NameFile {
  Build::Path path;
  std::string set;  // "flag" or "person"
  std::map<std::string, int> names;
};
std::vector<NameFile> readSharedNames(const Build& build);

// The script files of the content, with the names that they share.
class ScriptFolder {
 public:
  explicit ScriptFolder(Build& build);
  std::vector<Build::Path> files() const { return build_.files("scripts", ".txt"); }
  const std::vector<Build::Path>& nameFiles() const { return nameFiles_; }
  CompiledScript compile(const Build::Path& file) const;

 private:
  ScriptFaults faultsOf(const Build::Path& file) const;

  Build& build_;
  std::vector<Build::Path> nameFiles_;
  ScriptNames names_;
};
