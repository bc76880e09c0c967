#pragma once
#include <string>
#include <vector>

#include "data/tables/table.h"

// One value of a row by the name of its column, as in the sheets: {"eff0_type", 4}.
struct TableCell {
  TableCell(std::string column, int number) : column(std::move(column)), number(number) {}
  TableCell(std::string column, std::string text)
      : column(std::move(column)), text(std::move(text)) {}
  std::string column;
  int number = 0;
  std::string text;
};
using TableRow = std::vector<TableCell>;

// Fills a master table for a test. Cells left out are blank.
void fillTable(TableBase& table, const std::vector<TableRow>& rows);
