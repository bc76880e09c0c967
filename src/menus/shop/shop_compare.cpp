/*
 * Works out what an item in a shop would change for the party members who can use it, and shows
 * that in pages. ShopComparePages picks the members by the kind of item and spreads them over its
 * nodes; each Shop_ChrNode then asks the save data for a stat twice, once with the item put on and
 * once as things are, and shows the difference. Nothing is really equipped. Reset has to come
 * before Select or Next, as it makes the member list they rely on.
 */
#include "menus/shop/shop_compare.h"

#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "menus/common/change_text.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

namespace {
using Kind = PlayerState::eItem_Type;
using VnkSts = PlayerState::eVnk_Sts;
// Decides between the two gun slots in MachineChanges: this category is compared with the main
// slot, any other with the sub slot.
constexpr int CATEGORY_MAIN_GUN = 5;
// The order matters twice: the values are passed as slot numbers to the equipment queries, and
// they fix how the array is unpacked in MachineChange.
enum ePart { MAIN, SUB, CORE, CPU, SLOT_LEN };

// Rings, ideas and materials have nothing to compare, and the robot's CPU can't be changed.
std::vector<PartyWalk::sMember> WearersOf(const Ware& ware) {
  // A kind not named here gives an empty list, for which Reset hides the page button.
  switch (ware.kind) {
    case Kind::Wpn:
    case Kind::Armr:
      return PartyWalk::Humans();
    case Kind::Wpn_G:
    case Kind::Core:
      return PartyWalk::Machines();
    case Kind::CPU:
      return PartyWalk::Riders();
  }
  return {};
}

// How a stat of a member's machine changes with that inventory row in one slot.
int MachineChange(const PartyWalk::sMember& member, int sts, ePart slot, int row) {
  // Collects the rows worn now, replaces the one slot and asks for the stat with that set. With
  // 120 in the preview and 100 now, the result is 20; a loss is negative.
  SaveDataManager& save = *SaveDataManager::Instance();
  std::array<int, SLOT_LEN> parts;
  for (int i = 0; i < SLOT_LEN; ++i)
    parts[i] = member.is_rock ? save.Chr_Eqp_GetID(member.chr_id, i)
                              : save.Vnk_Eqp_GetID(member.vnk_id, i);
  // The exchange returns the row that was there before, so fitted is true when the member already
  // wears this very item. The preview gets that as bp_limit.
  const bool fitted = std::exchange(parts[slot], row) == row;
  const auto [main, sub, core, cpu] = parts;
  const sVnkPreview set{.main = main, .sub = sub, .core = core, .cpu = cpu, .bp_limit = fitted};

  if (member.is_rock) return save.Rock_Sts_GetVal(sts, set) - save.Rock_Sts_GetVal(sts);
  return save.Vnk_Sts_GetVal(member.vnk_id, sts, member.chr_id, set) -
         save.Vnk_Sts_GetVal(member.vnk_id, sts, member.chr_id);
}
}  // namespace

// --- one member

void Shop_ChrNode::fields(Fields& f) {
  needed(f)("varnek", m_varnek_anim_root)("name", m_name);
  f("alone", m_human_only_anim_root)("rider", m_human_anim_root)("rows", m_sts_root);
  f("titles", m_sts_name)("values", m_sts_val);
}

void Shop_ChrNode::SetUp(const PartyWalk::sMember& member, const Ware& ware) {
  // Relies on the order of the kinds: those of people come before Wpn_G, those of machines from
  // there on.
  const bool human = ware.kind < Kind::Wpn_G;
  // A member with is_rock is shown without a machine and under its own name, even for machine
  // parts.
  const bool riding = !human && !member.is_rock;
  const LoadDataManager& data = *LoadDataManager::Instance();
  object().setActive(true);
  m_name->setText(riding ? data.Vnk_GetName(member.vnk_id) : data.Chr_GetName(member.chr_id));
  (riding ? m_human_only_anim_root : m_human_anim_root)->Clear();
  (riding ? m_human_anim_root : m_human_only_anim_root)->ShowChr(member.chr_id);
  m_varnek_anim_root->ShowVarnek(riding ? member.vnk_id : -1);

  const auto changes = human ? HumanChanges(member.chr_id, ware) : MachineChanges(member, ware);
  // Rows without a change are hidden. A CPU fills three rows, a core just the first.
  for (size_t row = 0; row < m_sts_root.size(); ++row) {
    m_sts_root[row]->setActive(row < changes.size());
    if (row < changes.size()) SetText(row, changes[row]);
  }
  // Follows the loop, as the layout depends on which rows are active.
  if (auto* rows = object().below<DirectionalLayoutGroupCustom>()) rows->RunLayout();
}

// SetPage calls this for nodes that have no member, so a figure from the previous page doesn't
// stay.
void Shop_ChrNode::Release() {
  for (MenuFigure* figure : {m_human_only_anim_root, m_human_anim_root, m_varnek_anim_root})
    figure->Clear();
  object().setActive(false);
}

// A weapon is judged by attack and armour by defence. The preview names just the new piece, and
// both values are asked for with the same flag so that they can be compared.
std::vector<Shop_ChrNode::sChange> Shop_ChrNode::HumanChanges(int chr_id, const Ware& ware) {
  SaveDataManager& save = *SaveDataManager::Instance();
  const bool weapon = ware.kind == Kind::Wpn;
  const int sts = weapon ? PlayerState::eChr_Sts::AT : PlayerState::eChr_Sts::DF;
  const int after = save.Chr_Sts_GetVal(
      chr_id, sts, true, weapon ? sChrPreview{.wpn = ware.row} : sChrPreview{.armr = ware.row});
  return {{weapon ? STS_ATK_ID : STS_DEF_ID, after - save.Chr_Sts_GetVal(chr_id, sts, true)}};
}

// Each kind has its own slot and its own stats; the helper pairs a title with the change of one
// stat.
std::vector<Shop_ChrNode::sChange> Shop_ChrNode::MachineChanges(const PartyWalk::sMember& member,
                                                                const Ware& ware) {
  auto change = [&](int title, int sts, ePart slot) {
    return sChange{title, MachineChange(member, sts, slot, ware.row)};
  };
  if (ware.kind == Kind::CPU)
    return {change(STS_ATK_ID, VnkSts::ATK, CPU), change(STS_DEF_ID, VnkSts::DEF, CPU),
            change(STS_SPD_2_ID, VnkSts::SPD, CPU)};
  if (ware.kind == Kind::Core) return {change(STS_BP_ID, VnkSts::BP, CORE)};
  if (LoadDataManager::Instance()->Eqp_GetCategory(ware.kind, ware.row) == CATEGORY_MAIN_GUN)
    return {change(STS_ATK_MAIN_ID, VnkSts::ATK, MAIN)};
  return {change(STS_ATK_SUB_ID, VnkSts::Atk_Sub, SUB)};
}

void Shop_ChrNode::SetText(size_t row, const sChange& change) {
  m_sts_name[row]->setNumber(change.title);
  ChangeText::Show(*m_sts_val[row], change.amount);
}

// --- the pages

void ShopComparePages::fields(Fields& f) {
  needed(f)("detail", m_detail)("members", m_member_area)("button", m_button);
  needed(f)("buttonText", m_button_text);
  f("nodes", m_nodes);
}

// The members must be found before SetPage, which counts the pages from them.
void ShopComparePages::Reset(const Ware& ware) {
  m_ware = ware;
  m_members = WearersOf(ware);
  m_button->setActive(!m_members.empty());
  SetPage(0);
}

// Keeps the member list and the page, so the new item must suit the same wearers as the last one;
// otherwise Reset is needed.
void ShopComparePages::Select(const Ware& ware) {
  m_ware = ware;
  SetPage(m_page_p);
}

// Goes round through page 0: with two member pages the order is 0, 1, 2, 0. Without members it
// stays on 0.
void ShopComparePages::Next() {
  SetPage((m_page_p + 1) % (MemberPages() + 1));
}

// Rounds up: five members on three nodes give (5 + 3 - 1) / 3 = 2 pages. There must be at least
// one node, as their number is the divisor.
int ShopComparePages::MemberPages() const {
  return static_cast<int>((m_members.size() + m_nodes.size() - 1) / m_nodes.size());
}

void ShopComparePages::SetPage(int page) {
  m_page_p = page;
  m_detail->setActive(page == 0 && m_ware);
  m_member_area->setActive(page > 0);
  for (int i = 0; i < std::ssize(m_nodes); ++i) {
    // With three nodes, node 1 on page 2 shows member (2 - 1) * 3 + 1 = 4. On page 0 the result is
    // negative, so the page is tested before it is used.
    const auto p = (page - 1) * std::ssize(m_nodes) + i;
    if (page > 0 && p < std::ssize(m_members))
      m_nodes[i]->SetUp(m_members[p], m_ware);
    else
      m_nodes[i]->Release();
  }
  // The button names the page it leads to: on page 0 of 2 it offers 1, and on the last page it
  // offers the item's own page again.
  m_button_text->setText(
      page == MemberPages()
          ? GetLocaleText(SHOP_EQUIP_DELTA_ID)
          : Format(SHOP_EQUIP_COMPARE_ID, {{"【次】", std::to_string(page + 1)},
                                           {"【ページ数】", std::to_string(MemberPages())}}));
}
