#pragma once
#include <functional>
#include <stdexcept>
#include <string>

// What is wrong in a file that somebody wrote, with its place and the reason apart.
struct FileFault : std::runtime_error {
  // What the line names in vain, if it does.
  enum class Lost {
    Nothing,
    File,      // another resource
    Template,  // a layout to include
    Part,      // of an included layout
    Type,      // of a component
    Object     // or its component: one of the last three may have taken it away
  };
  FileFault(const std::string& file, int line, const std::string& reason, Lost lost = Lost::Nothing,
            const std::string& name = "");

  // Logs it, or tells the listener.
  void report() const;
  // The game has none; the content builder shows faults in its own way.
  static inline std::function<void(const FileFault&)> listener;

  std::string file;
  int line;
  std::string reason;
  Lost lost;
  std::string name;  // of the lost file
};
