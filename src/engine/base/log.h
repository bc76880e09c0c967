#pragma once
#include <fmt/core.h>

#include <string>
#include <typeinfo>
#include <vector>

// The developers' log on standard error: one line a message.
namespace Log {
enum class Level { Info, Warning, Error };

void write(Level level, const std::string& text);

template <class... Args>
void info(fmt::format_string<Args...> format, Args&&... args) {
  write(Level::Info, fmt::format(format, std::forward<Args>(args)...));
}
template <class... Args>
void warning(fmt::format_string<Args...> format, Args&&... args) {
  write(Level::Warning, fmt::format(format, std::forward<Args>(args)...));
}
template <class... Args>
void error(fmt::format_string<Args...> format, Args&&... args) {
  write(Level::Error, fmt::format(format, std::forward<Args>(args)...));
}

// Errors and warnings so far; a start-up run fails when errors were counted.
int count(Level level);

// While one lives it keeps the messages instead of printing them, for tests that expect some.
class Capture {
 public:
  Capture();
  ~Capture();
  bool contains(const std::string& part, Level level) const;
  std::vector<std::pair<Level, std::string>> messages;

 private:
  Capture* outer_;
  int counts_[3];
};
}  // namespace Log

// The readable name of a type, for messages.
std::string typeName(const std::type_info& type);
template <class T>
std::string typeName() {
  return typeName(typeid(T));
}
