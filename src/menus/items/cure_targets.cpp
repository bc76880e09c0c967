/*
 * Lets the player choose whom a healing item treats, and applies it. Open picks humans or machines
 * by the skill's range, fills one node for each and links them for the keys; Choose then handles
 * the clicks. A node reads health and works out recovery through PartyWalk and keeps no health of
 * its own. Whether anything was healed travels back from Cure_Execute through Choose, so that the
 * caller knows if the item was used.
 */
#include "menus/items/cure_targets.h"

#include "data/battle_rules.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "engine/scene/template.h"
#include "frame/buttons/btn_default.h"

void Menu_ItemChrNode::fields(Fields& f) {
  needed(f)("figure", m_anim_root)("name", m_name)("title", m_sts_name)("cursor", m_cursor_root);
  needed(f)("gauge", m_hp_gauge)("after", m_hp_gauge_prev);
  f("hpSprite", m_human_gauge)("bpSprite", m_varnek_gauge);
}

void Menu_ItemChrNode::Setup(const PartyWalk::sMember& member, bool is_vnk, int cure) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_member = member;
  m_isVarnek = is_vnk;
  m_cure = cure;
  // The robot has BP but no Varnek to show, so with is_vnk he still appears by his character's
  // figure and name.
  const bool ridden = is_vnk && !member.is_rock;
  ridden ? m_anim_root->ShowVarnek(member.vnk_id) : m_anim_root->ShowChr(member.chr_id);
  m_anim_root->object().setScale(ridden ? 2 : 3);
  m_name->setText(ridden ? data.Vnk_GetName(member.vnk_id) : data.Chr_GetName(member.chr_id));
  m_sts_name->setNumber(is_vnk ? LocaleTextNames::STS_BP_ID : LocaleTextNames::STS_HP_ID);
  for (MenuGauge* gauge : {m_hp_gauge.get(), m_hp_gauge_prev.get()})
    gauge->SetSprite(is_vnk ? m_varnek_gauge : m_human_gauge);
  Refresh();
}

void Menu_ItemChrNode::Refresh() {
  const PartyWalk::sHealth health = PartyWalk::Health(m_member, m_isVarnek);
  m_hp_gauge->Set(health.left, health.max);
  // The last argument asks for the result without healing, unlike the call in Cure_Execute. After
  // a cure this runs again, so the rear gauge shows what one more would bring.
  m_hp_gauge_prev->Set(PartyWalk::Recovery(m_member, m_isVarnek, m_cure, true), health.max);
}

bool Menu_ItemChrNode::Cure_Execute() {
  // Somebody who is full is turned away before Recovery, so he does not count as a use.
  if (PartyWalk::Health(m_member, m_isVarnek).IsFull()) return false;
  PartyWalk::Recovery(m_member, m_isVarnek, m_cure);
  Refresh();
  return true;
}

// --- the window

void CureTargets::fields(Fields& f) {
  needed(f)("node", m_node)("focus", m_cure_connector);
  f("grid", m_grid);
}

bool CureTargets::Open(int skill) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int range = data.Skl_GetRange(skill);
  const bool is_vnk = eSkl_Range_Ext::IsRangeVarnek(range);
  const std::vector<PartyWalk::sMember> members =
      is_vnk ? PartyWalk::Machines() : PartyWalk::Humans();
  // Leaves before the window is shown, so a refusal changes nothing on the screen.
  if (members.empty()) return false;

  object().setActive(true);
  m_cure_all = eSkl_Range_Ext::IsRangeAll(range);
  m_cure_list_max = static_cast<int>(members.size());
  while (m_cure_chr_node.size() < members.size()) AddNode();
  // Nodes are kept between openings and just added to when too few. With five nodes and three
  // members, nodes 3 and 4 are hidden and keep their old contents.
  for (int p = 0; p < std::ssize(m_cure_chr_node); ++p) {
    m_cure_chr_node[p]->object().setActive(p < m_cure_list_max);
    if (p < m_cure_list_max)
      m_cure_chr_node[p]->Setup(members[p], is_vnk, data.Skl_GetVal(skill, 0));
  }
  // Relies on m_cure_all, m_cure_list_max and the nodes, all of which must be set by now.
  Connect();
  SetCursor(0);
  return true;
}

void CureTargets::AddNode() {
  const int p = static_cast<int>(m_cure_chr_node.size());
  Object& node = m_node->copy(m_grid);
  node.name = fmt::format("target_{}", p);
  // Node 4 comes to column 1 of row 1, one step right and one down, as y grows upwards. A step is
  // the node's size plus the gap.
  node.setPosition(Vec2(p % COLUMNS, -(p / COLUMNS)) * (node.size() + Vec2{GAP, GAP}));
  node.get<Btn_Default>()->SelectIndex = p;
  m_cure_chr_node.emplace_back(node.get<Menu_ItemChrNode>());
}

void CureTargets::Connect() {
  const int len = m_cure_list_max;
  m_cure_connector->Register_BtnLength(len);
  for (int p = 0; p < len; ++p) {
    m_cure_connector->Register_Btn(p, *m_cure_chr_node[p]->object().get<Button>(),
                                   BtnConnector::ATTACH_INIT);
    // When all are chosen, a move would count as the click that uses the item.
    if (!m_cure_all)
      m_cure_connector->Register_Btn_MoveID(p, p - COLUMNS, p + COLUMNS, (p + len - 1) % len,
                                            (p + 1) % len);
  }
  m_cure_connector->Initialize(0);
}

void CureTargets::SetCursor(int p) {
  m_cure_p = p;
  for (int i = 0; i < m_cure_list_max; ++i) m_cure_chr_node[i]->SetCursor(m_cure_all || i == p);
}

bool CureTargets::Choose(int p) {
  // Since Open puts the cursor on 0, a click there treats the first target at once. When all are
  // chosen there is no cursor to move, so the first click already uses the item.
  if (!m_cure_all && p != m_cure_p) {
    SetCursor(p);
    return false;
  }
  bool used = false;
  for (int i = 0; i < m_cure_list_max; ++i)
    if (m_cure_all || i == p) used |= m_cure_chr_node[i]->Cure_Execute();
  return used;
}
