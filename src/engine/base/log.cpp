/*
 * Counts each message by level, then prints it to standard error or hands it to the innermost
 * living Capture. Captures form a stack through one shared pointer: each remembers the one before
 * it, so they must be destroyed in the reverse order of their creation.
 */
#include "engine/base/log.h"

#include <cxxabi.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>

namespace Log {
namespace {
std::atomic<int> counts[3];
Capture* capture = nullptr;
}  // namespace

void write(Level level, const std::string& text) {
  ++counts[static_cast<int>(level)];
  if (capture) {
    capture->messages.emplace_back(level, text);
    return;
  }
  static constexpr const char* kPrefixes[] = {"", "warning: ", "error: "};
  std::fprintf(stderr, "%s%s\n", kPrefixes[static_cast<int>(level)], text.c_str());
}

int count(Level level) {
  return counts[static_cast<int>(level)];
}

Capture::Capture() : outer_(capture) {
  for (int i = 0; i < 3; ++i) counts_[i] = counts[i];
  capture = this;
}

// What was captured was expected: it doesn't count.
Capture::~Capture() {
  // Puts back the counts saved at construction: with 2 errors before and 3 captured, count() gives
  // 2 again.
  for (int i = 0; i < 3; ++i) counts[i] = counts_[i];
  capture = outer_;
}

bool Capture::contains(const std::string& part, Level level) const {
  return std::any_of(messages.begin(), messages.end(), [&](auto& message) {
    return message.first == level && message.second.find(part) != std::string::npos;
  });
}
}  // namespace Log

std::string typeName(const std::type_info& type) {
  // The demangler allocates its result with malloc, hence the free below; on failure it gives
  // null, which free accepts.
  char* readable = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
  std::string name = readable ? readable : type.name();
  std::free(readable);
  return name;
}
