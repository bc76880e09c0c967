/*
 * Builds a strip of buttons from a template and links them for the keys. Setup runs through the
 * members, adds a button for each and, where wanted, one for his Varnek, and then hands the chosen
 * index to the connector. Indexes 0 to len - 1 are the members, and len + p is the Varnek of
 * member p.
 */
#include "menus/common/member_strip.h"

#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "engine/scene/template.h"
#include "frame/buttons/btn_default.h"
#include "menus/common/menu_figure.h"

void MemberStrip::fields(Fields& f) {
  needed(f)("button", m_button)("focus", m_connector);
  f("row", m_row)("step", m_step)("withVarnek", m_with_varnek);
}

// The focus knows the members' buttons first, then those of their Varnek.
void MemberStrip::Setup(const std::vector<PartyWalk::sMember>& members, int chosen_chr) {
  const int len = static_cast<int>(members.size());
  int chosen = 0;
  // Must come before AddButton, which works out the member count from the connector's length.
  m_connector->Register_BtnLength(2 * len);
  for (int p = 0; p < len; ++p) {
    // The ends wrap round: of three members, the first has 2 on its left and 1 on its right.
    const int left = (p + len - 1) % len, right = (p + 1) % len;
    const bool rides = m_with_varnek && members[p].vnk_id != -1;
    AddButton(p, members[p], SEL_HUMAN);
    // Up and down lead to the same button, as there are just two rows. Of three members, the
    // Varnek of member 1 has index 4.
    const int below = rides ? len + p : -1;
    m_connector->Register_Btn_MoveID(p, below, below, left, right);
    if (members[p].chr_id == chosen_chr) chosen = p;
    if (!rides) continue;
    AddButton(p, members[p], SEL_VARNEK);
    // Sideways from a Varnek leads to the members' row, since a neighbour may have no Varnek
    // button.
    m_connector->Register_Btn_MoveID(len + p, p, p, left, right);
  }
  // Somebody who isn't among the members leaves the first one chosen.
  m_connector->Initialize(chosen);
}

void MemberStrip::AddButton(int p, const PartyWalk::sMember& member, int sel) {
  Object& button = m_button->copy(m_row);
  button.name = fmt::format("{}_{}", sel == SEL_HUMAN ? "human" : "varnek", member.chr_id);
  button.setPosition({m_step.x * static_cast<float>(p), m_step.y * static_cast<float>(sel)});
  Btn_Default& report = *button.get<Btn_Default>();
  report.GroupIndex = CHR_LIST_GRP + member.chr_id;
  report.SelectIndex = sel;

  MenuFigure& figure = *button.below<MenuFigure>(true);
  if (sel == SEL_HUMAN) {
    figure.ShowChr(member.chr_id);
  } else {
    figure.object().setScale(2);
    figure.ShowVarnek(member.vnk_id);
  }
  const int len = static_cast<int>(m_connector->m_btns.size()) / 2;
  m_connector->Register_Btn(sel * len + p, *button.get<Button>(), BtnConnector::ATTACH_INIT);
}
