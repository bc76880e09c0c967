#pragma once
#include <map>
#include <vector>

#include "content_builder/sheet_folder.h"

// Writes sheets as the scripts that the game loads its tables from, and loads them here too.
class TableWriter {
 public:
  TableWriter(Build& build, const SheetFolder& sheets) : build_(build), sheets_(sheets) {}
  void run(MasterTables& tables);
  void save();

  // Of a row in its sheet; 0 for those that only fill the gaps between ids.
  int lineOf(const TableBase& table, int row) const { return lines_.at(&table).at(row); }

 private:
  void write(TableBase& table);
  void writeRow(const TableBase& table, class SheetFields& fields, const Sheet::Row* row,
                size_t place);
  void checkColumns(const TableBase& table, const class SheetFields& fields) const;
  std::vector<const Sheet::Row*> byKey(const TableBase& table) const;
  int wordAt(int position) const;

  Build& build_;
  const SheetFolder& sheets_;
  std::map<const TableBase*, std::vector<int>> lines_;
  StringFile texts_;
  CodeWriter code_;  // of the script that is being written
  ScriptFile script_;
};
