#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/scene/component.h"

// The dialog that sorts and filters lists. No list offers it: it always reports closed.
class SortUIController final : public Component {
 public:
  struct eSort {
    enum Value : int { None = -1, Wpn, Armr, Ring, Matl, Psv };
  };
  struct eInputRet {
    enum Value : int { None = -1, Continue, Finish, Sort };
  };

  void Initialize() {}
  void SetEnable(bool, int, const std::vector<int>&) {}
  void FuncRegister(std::function<void()>, std::function<void()>) {}
  void Release() {}
  int InputProc() { return eInputRet::None; }
  bool m_enable = false;
};

class LoadDataManager;

// The nodes of the sort dialog, in one or two groups for each SortUIController::eSort.
namespace eSort_Ext {
int GetGroupLength(int e);
int GetAllocLength(int e, int node_p);
std::string GetTitleName(int e, int node_p);
std::string GetNodeName(int e, int node_p, int p);
int GetSavType(int e);  // the item kind of the inventory, or -1
// Whether a row of the list's table belongs to a node. fix_temp picks one sort of a passive.
bool IsSort(int e, int node_p, int p, const LoadDataManager& data_m, int data_p, int fix_temp);
}  // namespace eSort_Ext
