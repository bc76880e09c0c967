#pragma once
#include <initializer_list>
#include <optional>
#include <string>
#include <utility>

#include "core/language.h"

// The fixed texts of the interface, from content/tables/interface_texts.tsv. Words in full-width
// brackets such as "【名前】" are replaced by whoever shows the text.
namespace LocaleTextNames {

enum : int {
#define NAME(name, id) name = id,
#include "data/interface_text_names.inc"
#undef NAME
};

// `e` is an eLocaleLanguage; any but Japanese gets English.
std::string GetLocaleText(int id, int e = Language::current());
int CountLocaleTexts();
// The number behind a name such as "UTIL_OK_ID".
std::optional<int> FindLocaleText(const std::string& name);
// The text with its placeholders filled: Format(UTIL_GOLD_ID, {{"【金額】", "120"}}).
std::string Format(int id, std::initializer_list<std::pair<const char*, std::string>> values);

}  // namespace LocaleTextNames
