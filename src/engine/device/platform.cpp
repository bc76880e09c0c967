/*
 * Holds the one Platform object the program talks to, and gives the desktop's answers to its
 * questions. The object is made at first use and can be exchanged by set(); the answers are asked
 * of SDL and the system anew at each call.
 */
#include "engine/device/platform.h"

#include <SDL.h>
#include <unistd.h>

#include <fstream>

#include "engine/base/log.h"
#include "engine/ui/toast.h"

namespace {
std::unique_ptr<Platform>& current() {
  static std::unique_ptr<Platform> platform = std::make_unique<Platform>();
  return platform;
}
}  // namespace

Platform& Platform::instance() {
  return *current();
}

void Platform::set(std::unique_ptr<Platform> platform) {
  current() = platform ? std::move(platform) : std::make_unique<Platform>();
}

void Platform::showToast(const std::string& text) {
  Toast::show(text);
}

void Platform::sendMail(const std::string& address, const std::string& subject,
                        const std::string&) {
  Log::info("No mail is sent from here (to {}: {})", address, subject);
}

std::string Platform::language() {
  SDL_Locale* preferred = SDL_GetPreferredLocales();
  std::string language = preferred && preferred->language ? preferred->language : "en";
  SDL_free(preferred);
  return language;
}

float Platform::dotsPerInch() {
  float dots = 0;
  // A failed query or a density of 0 gives 96, so the result can be divided by.
  return SDL_GetDisplayDPI(0, &dots, nullptr, nullptr) == 0 && dots > 0 ? dots : 96;
}

long Platform::usedMemoryKilobytes() {
  // The first two numbers count pages, all and resident: 500 resident pages of 4096 bytes give 500
  // * 4 = 2000. If the file can't be read, the result is 0.
  long total = 0, used = 0;
  std::ifstream("/proc/self/statm") >> total >> used;
  return used * (sysconf(_SC_PAGESIZE) / 1024);
}
