/*
 * Describes the nodes of the sort dialog through free functions that take a kind of list and the
 * index of a group. nodesOf turns that pair into a sort of node, and the lengths, titles, names
 * and the row test all switch on the result. GetGroupLength counts the groups on its own, so the
 * two have to agree when a group is added.
 */
#include "menus/sort_ui_controller.h"

#include "data/load_data_manager.h"
#include "data/locale_text_names.h"

using eSort = SortUIController::eSort;

namespace {

// What the nodes of a group in the sort dialog stand for.
enum class Nodes { None, Category, Equipment, Passive };
// Anything without nodes, such as Ring with group 1, ends as None, which the callers turn into 0,
// an empty text or false.
Nodes nodesOf(int e, int node_p) {
  if (e == eSort::Wpn && node_p == 0) return Nodes::Category;
  if (e == eSort::Wpn && node_p == 1) return Nodes::Equipment;
  if (node_p != 0) return Nodes::None;
  if (e == eSort::Armr || e == eSort::Ring || e == eSort::Matl) return Nodes::Equipment;
  return e == eSort::Psv ? Nodes::Passive : Nodes::None;
}

}  // namespace

namespace eSort_Ext {

// The range test relies on Armr to Psv being consecutive in eSort; eSort::None (-1) gives 0.
int GetGroupLength(int e) {
  return e == eSort::Wpn ? 2 : e >= eSort::Armr && e <= eSort::Psv ? 1 : 0;
}

int GetAllocLength(int e, int node_p) {
  switch (nodesOf(e, node_p)) {
    case Nodes::Category:
      return 1;
    case Nodes::Equipment:
      return 31;
    case Nodes::Passive:
      return ePsv_Sort::Cure_Minus + 1;
    default:
      return 0;
  }
}

std::string GetTitleName(int e, int node_p) {
  using namespace LocaleTextNames;
  switch (nodesOf(e, node_p)) {
    case Nodes::Category:
      return GetLocaleText(SORT_CATEGORY_ID);
    case Nodes::Equipment:
      return GetLocaleText(e == eSort::Matl ? SORT_ITEM_EFF_ID : SORT_EQP_EFF_ID);
    case Nodes::Passive:
      return GetLocaleText(SORT_SKILL_EFF_ID);
    default:
      return {};
  }
}

std::string GetNodeName(int e, int node_p, int p) {
  switch (nodesOf(e, node_p)) {
    case Nodes::Category:
      return LoadDataManager::Eqp_GetCategory_Name(p);
    case Nodes::Equipment:
      return LoadDataManager::Eqp_GetSortName(p);
    case Nodes::Passive:
      return LoadDataManager::Psv_GetSortName(p);
    default:
      return {};
  }
}

int GetSavType(int e) {
  return e >= eSort::Wpn && e <= eSort::Ring ? e : -1;
}

bool IsSort(int e, int node_p, int p, const LoadDataManager& data_m, int data_p, int fix_temp) {
  switch (nodesOf(e, node_p)) {
    case Nodes::Equipment:
      if (e == eSort::Matl) return data_m.Matl_GetSort(data_p) == p;
      // An item has two effect slots and a match in either is enough, so one item may belong to
      // two nodes.
      return data_m.Eqp_GetSort(e, data_p, 0) == p || data_m.Eqp_GetSort(e, data_p, 1) == p;
    case Nodes::Passive:
      return fix_temp == -1 ? data_m.Psv_IsSort(data_p, p) : data_m.Psv_IsSort(data_p, fix_temp, p);
    default:
      return false;
  }
}

}  // namespace eSort_Ext
