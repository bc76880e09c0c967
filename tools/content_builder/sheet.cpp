/*
 * Reads tab-separated sheets and turns the names in their cells into numbers. The Sheet
 * constructor takes the first line that is neither blank nor a comment as the heading and brings
 * later rows to its width, so a column's index fits the cells of each row. SheetNames gathers
 * labels in sets, which must be added before number can find them. A malformed row becomes a fault
 * in the build, while a cell that cannot be resolved throws ContentError.
 */
#include "content_builder/sheet.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <sstream>

namespace {
std::vector<std::string> split(const std::string& line) {
  std::vector<std::string> cells;
  // Gives one cell more than there are tabs: "a", two tabs and "b" make a, an empty cell and b.
  for (size_t from = 0, tab = 0; tab != std::string::npos; from = tab + 1) {
    tab = line.find('\t', from);
    size_t end = tab == std::string::npos ? line.size() : tab;
    size_t first = line.find_first_not_of(' ', from);
    // In an empty cell end - 1 would reach into the cell before or, at 0, wrap around; hence the
    // test.
    size_t last = end > from ? line.find_last_not_of(" \r", end - 1) : std::string::npos;
    bool empty = first >= end || last == std::string::npos || last < first;
    cells.push_back(empty ? "" : line.substr(first, last - first + 1));
  }
  return cells;
}

// The whole cell must be a number that fits: "12a" fails because end stops at the a, though value
// is 12 by then.
bool isNumber(const std::string& cell, int64_t& value) {
  auto [end, error] = std::from_chars(cell.data(), cell.data() + cell.size(), value);
  return error == std::errc() && end == cell.data() + cell.size();
}
}  // namespace

Sheet::Sheet(Build& build, const Build::Path& path) : file(path) {
  const std::string source = readText(path);
  if (const int line = lineNotUtf8(source)) build.fault(file, line, kNotUtf8);
  std::istringstream in(source);
  std::string text;
  size_t shortest = 0;  // how many cells a row has that leaves out all that it may
  for (int line = 1; std::getline(in, text); ++line) {
    if (text.starts_with('#') || text.find_first_not_of(" \t\r") == std::string::npos) continue;
    std::vector<std::string> cells = split(text);
    if (columns.empty()) {
      headLine = line;
      shortest = cells.size();
      for (std::string& cell : cells) {
        if (cell.ends_with('?')) {
          cell.pop_back();
          // For columns a, b? and c? this ends as 1, so rows of one or three cells are whole and a
          // row of two is a fault.
          shortest = std::min(shortest, columns.size());
        }
        size_t colon = cell.find(':');
        if (column(cell.substr(0, colon))) build.fault(file, line, "two columns " + cell);
        columns.push_back({cell.substr(0, colon),
                           colon == std::string::npos ? "" : cell.substr(colon + 1),
                           columns.size()});
      }
      continue;
    }
    const bool whole = cells.size() == columns.size() || cells.size() == shortest;
    if (cells.size() > columns.size())
      build.fault(file, line, "more cells than columns");
    else if (!whole)
      build.fault(file, line,
                  fmt::format("{} cells for {} columns; empty ones need their tabs too",
                              cells.size(), columns.size()));
    // Also done for faulty rows, so that looking up a cell by column index stays in range.
    cells.resize(columns.size());
    rows.push_back({line, std::move(cells), whole});
  }
}

const Sheet::Column* Sheet::column(const std::string& name) const {
  for (const Column& column : columns)
    if (column.name == name) return &column;
  return nullptr;
}

void SheetNames::add(Build& build, const std::string& sheetName, const Sheet& sheet,
                     Number number) {
  const Sheet::Column* set = sheet.column("set");
  const Sheet::Column* label = sheet.column("label");
  const Sheet::Column* id = sheet.column("id");
  if (!label || !id) return;
  for (const Sheet::Row& row : sheet.rows) {
    const std::string& name = row.cells[label->index];
    if (name.empty()) continue;
    // The row's place, from 0, is the default; with Number::Id the id overwrites it.
    int64_t value = &row - sheet.rows.data();
    if (number == Number::Id && !isNumber(row.cells[id->index], value))
      build.fault(sheet.file, row.line, "the id of " + name + " is no number");
    auto& names = sets_[sheetName == "names" && set ? row.cells[set->index] : sheetName];
    if (!names.emplace(name, value).second)
      build.fault(sheet.file, row.line, name + " was given already");
  }
}

int64_t SheetNames::number(const std::string& cell, const std::string& set) const {
  int64_t value = 0;
  if (isNumber(cell, value)) return value;
  if (set.empty()) throw ContentError(fmt::format("\"{}\" is no number", cell));
  // A minus negates a flag's name: if door is 12, "-door" gives -12.
  if (set == "flag" && cell.starts_with('-')) return -number(cell.substr(1), set);
  if (has(set))
    if (auto found = sets_.at(set).find(cell); found != sets_.at(set).end()) return found->second;
  throw ContentError(fmt::format("\"{}\" is neither a number nor a name of {}", cell, set));
}
