#pragma once
#include "frame/lists/id_scroll.h"
#include "menus/common/item_row.h"
#include "menus/common/ware.h"

// A row of a shop's list: an item with its price.
class ShopNode final : public ItemRow {
 public:
  void Setup(const Ware& ware, bool is_buy);
};

// What a shop offers or takes, by item identifier, in the order of the album.
class ShopScroll final : public IdScroll {
 public:
  struct eList {  // the first ones are the kinds of the inventory
    enum Value : int { Wpn, Armr, Ring, Wpn_G, Core, CPU, Idea, Matl, Human, SP };
  };

  int m_shop_p = -1;
  bool m_is_buy = true;

  void SetNodeCreateLength(int type) override;
  void SetNodeUnique(int index, Object& node) override;

 private:
  void CreateItemList(int type);
  std::vector<int> Gather(int type) const;
};
