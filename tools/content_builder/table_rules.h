#pragma once
#include <functional>
#include <string>

#include "content_builder/build.h"
#include "data/tables/master_tables.h"

// What a correct row must keep to beyond the limits of its fields.
using TableFault = std::function<void(const TableBase& table, int row, const std::string& reason)>;
void checkTables(const MasterTables& tables, const TableFault& fault);
