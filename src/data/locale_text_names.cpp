/*
 * Serves the interface texts from tables built by including generated-style lists under different
 * macros. Names lead to numbers, numbers to a text in one of two languages, and Format fills
 * placeholders in the result.
 */
#include "data/locale_text_names.h"

#include <iterator>
#include <unordered_map>

#include "core/util_text.h"

namespace {
struct LocaleText {
  const char *jp, *en;
};
// TEXT drops its id, so a text's number is its position in the list.
constexpr LocaleText kTexts[] = {
#define TEXT(id, jp, en) {jp, en},
#include "data/interface_texts.inc"
#undef TEXT
};
}  // namespace

std::string LocaleTextNames::GetLocaleText(int id, int e) {
  // An unknown number gives an empty string.
  if (id < 0 || id >= static_cast<int>(std::size(kTexts))) return {};
  return e == eLocaleLanguage::JP ? kTexts[id].jp : kTexts[id].en;
}

int LocaleTextNames::CountLocaleTexts() {
  return static_cast<int>(std::size(kTexts));
}

std::optional<int> LocaleTextNames::FindLocaleText(const std::string& name) {
  // Built at the first call and kept; the keys view string literals, which outlive the map.
  static const std::unordered_map<std::string_view, int> numbers = {
#define NAME(name, id) {#name, id},
#include "data/interface_text_names.inc"
#undef NAME
  };
  const auto found = numbers.find(name);
  return found == numbers.end() ? std::nullopt : std::optional(found->second);
}

std::string LocaleTextNames::Format(
    int id, std::initializer_list<std::pair<const char*, std::string>> values) {
  std::string text = GetLocaleText(id);
  // Values go in one after the other, so an earlier value that contains a later placeholder is
  // itself subject to replacement.
  for (const auto& [place, value] : values) Util::ReplaceAll(text, place, value);
  return text;
}
