#pragma once
#include "content_builder/build.h"
#include "content_builder/script_compiler.h"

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
