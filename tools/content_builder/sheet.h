#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "content_builder/build.h"

// A table as its authors write it: a line of column names, then a line for each row, with tabs
// between the cells. Lines that begin with # are comments. A row may end before the column whose
// name has a "?" behind it; otherwise it has all cells.
struct Sheet {
  struct Column {
    std::string name;
    std::string set;  // behind a colon: whose names may stand in the cells in place of numbers
    size_t index;
  };
  struct Row {
    int line;
    std::vector<std::string> cells;
    bool whole = true;  // else nobody knows what stands where
  };

  Sheet() = default;
  Sheet(Build& build, const Build::Path& file);
  const Column* column(const std::string& name) const;  // none when the sheet leaves it out

  Build::Path file;
  int headLine = 0;
  std::vector<Column> columns;
  std::vector<Row> rows;
};

// Names for numbers: those that the sheet "names" lists in sets, and the rows of every other sheet
// that has a column "label", by their id or their place.
class SheetNames {
 public:
  enum class Number { Id, Place };
  void add(Build& build, const std::string& set, const Sheet& sheet, Number number = Number::Id);
  void add(const std::string& set, const std::map<std::string, int>& names) {
    sets_[set].insert(names.begin(), names.end());
  }
  void addPart(const std::string& set, const std::string& part) {
    sets_[set].insert(sets_[part].begin(), sets_[part].end());
  }
  bool has(const std::string& set) const { return sets_.contains(set); }
  int64_t number(const std::string& cell, const std::string& set) const;

 private:
  std::map<std::string, std::map<std::string, int64_t>> sets_;
};
