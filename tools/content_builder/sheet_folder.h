#pragma once
#include <map>
#include <string>

#include "content_builder/sheet.h"
#include "data/tables/master_tables.h"

// All sheets of the tables, with the names that may stand in them.
class SheetFolder {
 public:
  SheetFolder(Build& build, const MasterTables& tables);

  // Without a line when the folder lacks it.
  const Sheet& of(const TableBase& table) const;
  const SheetNames& names() const { return names_; }

 private:
  void read(const Build::Path& file, const MasterTables& tables);

  Build& build_;
  std::map<std::string, Sheet> sheets_;
  SheetNames names_;
};

std::string sheetName(const TableBase& table);
// Items of all kinds share one range of identifiers.
bool holdsItems(const TableBase& table);
