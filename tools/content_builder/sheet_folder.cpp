/*
 * Loads all table sheets and gathers the names that may replace numbers in their cells. The
 * SheetFolder constructor takes the shared script names, reads the sheets, and last joins the sets
 * of the item tables into "item", which works only once those sets are filled. What read checks
 * depends on the file's name: placeholders for interface texts, enumerations for "names", and a
 * table of that name for the others. wrongName and missingPlaceholder return an empty string when
 * nothing is wrong.
 */
#include "content_builder/sheet_folder.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>

#include "content_builder/scripts.h"
#include "enum_names.h"

namespace {
// What is wrong with a line of the sheet "names"; nothing when it is right. Most sets are
// enumerations of the code, where some go on under the name "..._Ext".
std::string wrongName(const std::string& set, const std::string& name, const std::string& number) {
  // A set that is no enumeration passes unchecked. For the others the number is compared as text,
  // so "07" does not match 7.
  if (!EnumNames().contains(set)) return "";
  for (const std::string& part : {set, set + "_Ext"})
    if (const auto names = EnumNames().find(part); names != EnumNames().end())
      if (const auto found = names->second.find(name); found != names->second.end())
        return std::to_string(found->second) == number
                   ? ""
                   : fmt::format("{} is {} in the code", name, found->second);
  return fmt::format("{} has no {} in the code", set, name);
}

void checkNames(Build& build, const Sheet& sheet) {
  const Sheet::Column *set = sheet.column("set"), *id = sheet.column("id"),
                      *label = sheet.column("label");
  if (!set || !id || !label) return;
  for (const Sheet::Row& row : sheet.rows) {
    build.offer({row.cells[set->index], "", row.cells[id->index]});
    const std::string wrong =
        wrongName(row.cells[set->index], row.cells[label->index], row.cells[id->index]);
    if (!wrong.empty()) build.fault(sheet.file, row.line, wrong);
  }
}

// The words in 【 】 that the game fills in are the same in both languages. Headings, which fill a
// line of a longer text, are in brackets too.
std::set<std::string> placeholders(const std::string& text) {
  static const std::string kOpen = "【", kClose = "】", kBreak = "\\n";
  std::set<std::string> words;
  // Goes from each closing bracket back to the nearest opening one; a closing bracket with none
  // before it is skipped.
  for (size_t end = 0; (end = text.find(kClose, end)) != text.npos; end += kClose.size()) {
    const size_t begin = text.rfind(kOpen, end), after = end + kClose.size();
    if (begin == text.npos) continue;
    const std::string word = text.substr(begin, after - begin);
    const bool starts = begin == 0 || text.substr(0, begin).ends_with(kBreak);
    // The break is a backslash and an n, as written in the sheet. In "【Items】\nTake 【name】" the
    // first is a heading and only 【name】 is collected; a bracket at the very end of the text is no
    // heading.
    const bool heading = starts && text.compare(after, 2, kBreak) == 0;
    // The second test drops spans with an earlier closing bracket inside: in "【a】b】" the second
    // one finds the same opening bracket, and only 【a】 is kept.
    if (!heading && word.find(kClose) == word.size() - kClose.size()) words.insert(word);
  }
  return words;
}

std::string missingPlaceholder(const Translated& text) {
  // Sets are compared, so the order and number of repeats may differ between the languages.
  const std::set<std::string> ja = placeholders(text.ja), en = placeholders(text.en);
  for (const std::string& word : ja)
    if (!en.contains(word)) return word + " is missing in English";
  for (const std::string& word : en)
    if (!ja.contains(word)) return word + " is missing in Japanese";
  return "";
}

void checkInterfaceTexts(Build& build, const Sheet& sheet) {
  const Sheet::Column *ja = sheet.column("jp"), *en = sheet.column("en");
  if (!ja || !en) return;
  for (const Sheet::Row& row : sheet.rows) {
    const std::string wrong = missingPlaceholder({row.cells[ja->index], row.cells[en->index]});
    if (!wrong.empty()) build.fault(sheet.file, row.line, wrong);
  }
}
}  // namespace

SheetFolder::SheetFolder(Build& build, const MasterTables& tables) : build_(build) {
  for (const NameFile& file : readSharedNames(build)) names_.add(file.set, file.names);
  for (const Build::Path& file : build.files("tables", ".tsv")) read(file, tables);
  // Inserting keeps a number that is there already, so when two item tables share a label, the one
  // that comes first in tables.all wins.
  for (const TableBase* table : tables.all)
    if (holdsItems(*table)) names_.addPart("item", sheetName(*table));
}

const Sheet& SheetFolder::of(const TableBase& table) const {
  // Static, because a reference to it is returned.
  static const Sheet kNone;
  const auto found = sheets_.find(sheetName(table));
  return found == sheets_.end() ? kNone : found->second;
}

void SheetFolder::read(const Build::Path& file, const MasterTables& tables) {
  const std::string name = file.stem().string();
  // A std::map leaves its elements in place, so references to a sheet, and pointers to its rows,
  // hold while more files are read.
  const Sheet& sheet = sheets_.emplace(name, Sheet(build_, file)).first->second;
  if (name == "interface_texts") return checkInterfaceTexts(build_, sheet);
  // The id of a formation counts within its group; chests call it by its place.
  const bool formations = name == sheetName(tables.m_encnt_tbl);
  names_.add(build_, formations ? "battle" : name, sheet,
             formations ? SheetNames::Number::Place : SheetNames::Number::Id);
  if (name == "names") return checkNames(build_, sheet);
  if (std::ranges::find(tables.all, name, [](auto* table) { return sheetName(*table); }) ==
      tables.all.end())
    build_.fault(file, 0, "there is no such table");
}

std::string sheetName(const TableBase& table) {
  std::string name = table.place.name;
  std::ranges::transform(name, name.begin(), ::tolower);
  return name;
}

// A first key of 100 or more marks an item table; the weapon table counts by its name, whatever
// its first key.
bool holdsItems(const TableBase& table) {
  return table.place.firstKey >= 100 || sheetName(table) == "weapon";
}
