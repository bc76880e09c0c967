#pragma once
#include <string>

struct eLocaleLanguage {
  enum Value : int { JP, EN, CN, TW, Max };
};

// The language of the run, for everything that looks up a text. LocaleManager chooses it; without
// one it is Japanese.
namespace Language {
int current();  // an eLocaleLanguage
void set(int language);
}  // namespace Language

namespace eLocaleLanguageExtension {
std::string GetEventName(int e);  // how the text files of scripts end
std::string GetAndroidLanguage(int e);
}  // namespace eLocaleLanguageExtension
