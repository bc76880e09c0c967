#pragma once
#include "frame/lists/id_scroll.h"

// The inventory of one tab: first what is worn, with the wearer's face, then the free copies. Its
// entries are inventory rows; the group code tells their kind within the tab, and the wearer.
class ItemScroll final : public IdScroll {
 public:
  struct eList {
    enum Value : int { Item, Human, Varnek, Core, CPU, Idea };
  };
  static constexpr int BTN_GP_LIST = 10;  // the lowest group code of an item

  static int ListOf(int type);  // the tab of an eItem_Type
  void SetList(int tab);
  int GetItemType(int group) const;  // the eItem_Type of an entry
  void SetNodeUnique(int index, Object& node) override;

 private:
  static constexpr int GROUP_STEP = 100;

  int FirstType() const;
  int TypeCount() const { return m_list_type == eList::Human ? 3 : 1; }
  void SetEquipedList();
  void AddFree(int type, int group);
};
