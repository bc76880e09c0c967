/*
 * Keeps the language of the run in one variable and translates language numbers into file endings
 * and Android codes. Both tables must follow the order of eLocaleLanguage. A number outside them
 * gives "_en" as the ending, but an empty Android code.
 */
#include "core/language.h"

namespace {
int now = eLocaleLanguage::JP;
}

int Language::current() {
  return now;
}

void Language::set(int language) {
  now = language;
}

std::string eLocaleLanguageExtension::GetEventName(int e) {
  constexpr const char* kNames[] = {"_jp", "_en", "_cn", "_tw"};
  return e >= 0 && e < std::ssize(kNames) ? kNames[e] : "_en";
}

std::string eLocaleLanguageExtension::GetAndroidLanguage(int e) {
  constexpr const char* kCodes[] = {"ja", "en", "zh_CN", "zh_TW"};
  return e >= 0 && e < std::ssize(kCodes) ? kCodes[e] : "";
}
