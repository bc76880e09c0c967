#pragma once
#include "engine/ui/graphic.h"
#include "menus/common/menu_figure.h"
#include "menus/common/party_walk.h"
#include "menus/common/ware.h"

// What wearing an item would do to one party member.
class Shop_ChrNode final : public Component {
 public:
  void fields(Fields& f) override;
  void SetUp(const PartyWalk::sMember& member, const Ware& ware);
  void Release();

 private:
  struct sChange {
    int title = -1;  // a text number
    int amount = 0;
  };
  static std::vector<sChange> HumanChanges(int chr_id, const Ware& ware);
  static std::vector<sChange> MachineChanges(const PartyWalk::sMember& member, const Ware& ware);
  void SetText(size_t row, const sChange& change);

  Ref<MenuFigure> m_human_only_anim_root, m_human_anim_root, m_varnek_anim_root;
  Ref<Text> m_name;
  std::vector<Ref<Object>> m_sts_root;
  std::vector<Ref<Text>> m_sts_name, m_sts_val;
};

// The pages beside a shop's list: page 0 is the item's own, the others compare it with what the
// party wears.
class ShopComparePages final : public Component {
 public:
  void fields(Fields& f) override;

  void Reset(const Ware& ware);   // finds out who can wear it, and shows page 0
  void Select(const Ware& ware);  // another of the same kind, on the same page
  void Next();
  Object* GetButton() const { return m_button; }

 private:
  int MemberPages() const;
  void SetPage(int page);

  Ref<Object> m_detail, m_member_area, m_button;
  Ref<Text> m_button_text;
  std::vector<Ref<Shop_ChrNode>> m_nodes;

  Ware m_ware;
  std::vector<PartyWalk::sMember> m_members;
  int m_page_p = 0;
};
