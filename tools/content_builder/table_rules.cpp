/*
 * Checks loaded tables for values that a field can hold but that break rules between rows or
 * tables. checkTables tests the divisors and then calls four groups of checks; none of them stops
 * at a fault, so one run covers them all. The tables are only read, and the results leave through
 * the fault function.
 */
#include "content_builder/table_rules.h"

#include <map>

#include "data/load_data_manager.h"

namespace {
void checkCurves(const MasterTables& t, const TableFault& fault) {
  // Curves count from 1 here: with 5 of them, 1 to 5 pass, and 0 and 6 are faults.
  for (int id = 0; id < t.m_chr.len(); ++id)
    for (int curve : t.m_chr[id].grow.all)
      if (curve < 1 || curve > t.m_grow_up.len()) fault(t.m_chr, id, "no such growth curve");
  for (int id = 0; id < t.m_eny.len(); ++id)
    for (const EnemyRow::Growth& cor : t.m_eny[id].cor.all)
      if (cor.curve < 1 || cor.curve > t.m_grow_up_eny.len())
        fault(t.m_eny, id, "no such growth curve");
}

// Some look a map up by its identifier, others by its row.
void checkMaps(const MasterTables& t, const TableFault& fault) {
  // Rows count from 0, so the third map must have the id 2.
  for (int row = 0; row < t.m_map.len(); ++row)
    if (t.m_map[row].id != row) fault(t.m_map, row, "the id of a map must be its row, from 0");
  // The fault goes to the map's row, though the name that is missing belongs in map_text.
  for (int row = 0; row < t.m_map.len(); ++row)
    if (t.m_map_text[row].name.empty())
      fault(t.m_map, row, "map_text has no name for this map; games saved there would show none");
  for (int row = 0; row < t.m_map_text.len(); ++row)
    if (t.m_map_text[row].id != row)
      fault(t.m_map_text, row, "the id of a place must be its row, from 0");
}

// Rows that would load and then never act.
void checkBattleRules(const MasterTables& t, const TableFault& fault) {
  for (int id = 0; id < t.m_psv.len(); ++id)
    for (int never :
         {ePsv_Tim::Atk_Normal, ePsv_Tim::Turn_Start, ePsv_Tim::Dmg_Take, ePsv_Tim::Esc})
      if (t.m_psv[id].tim == never) fault(t.m_psv, id, "no battle raises this timing");
  for (int id = 0; id < t.m_eny.len(); ++id)
    for (const EnemyRow::Action& act : t.m_eny[id].act.all)
      if (act.ct > 0) fault(t.m_eny, id, "a scripted action with a wait is never taken");
}

void checkPrizes(const MasterTables& t, const TableFault& fault) {
  std::map<int, int> prizes;
  // Counts the rows of each box as it meets them, wherever they stand. With a limit of 15, the
  // 16th row of a box and those after it each get a fault. The message has its 15 written out,
  // apart from the constant.
  for (int i = 0; i < t.m_gacha.len(); ++i)
    if (++prizes[t.m_gacha[i].table] > LoadDataManager::COPY_LOAD_GACHA_SIZE)
      fault(t.m_gacha, i, "a box holds 15 prizes at most");
}
}  // namespace

void checkTables(const MasterTables& t, const TableFault& fault) {
  for (int i = 0; i < t.m_const.len(); ++i)
    if (t.m_const[i].divisor == 0) fault(t.m_const, i, "the divisor is 0");
  checkCurves(t, fault);
  checkMaps(t, fault);
  checkBattleRules(t, fault);
  checkPrizes(t, fault);
}
