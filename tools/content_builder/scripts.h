#pragma once
#include <map>
#include <string>

#include "content_builder/build.h"
#include "content_builder/script_compiler.h"

// The words of flags.names and people.names, by the set that they belong to: "flag" and "person".
// Maps and tables take them too.
std::map<std::string, std::map<std::string, int>> sharedNames(const Build& build);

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
