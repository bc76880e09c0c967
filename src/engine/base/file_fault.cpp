/*
 * Joins place and reason into one message, such as "a.xml:3: no end", and reports it to the
 * listener or, without one, the log.
 */
#include "engine/base/file_fault.h"

#include <fmt/format.h>

#include "engine/base/log.h"

FileFault::FileFault(const std::string& file, int line, const std::string& reason, Lost lost,
                     const std::string& name)
    : std::runtime_error(fmt::format("{}:{}: {}", file, line, reason)),
      file(file),
      line(line),
      reason(reason),
      lost(lost),
      name(name) {}

void FileFault::report() const {
  listener ? listener(*this) : Log::error("{}", what());
}
