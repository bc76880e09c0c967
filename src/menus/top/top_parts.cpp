/*
 * Fills the changing pieces of the top menu: the party's panels in a centred grid, a button, a
 * scrolling tip and the materials of a heal plan. Content is set first. After that TipsProc moves
 * the tip a little with each call, and SetNodeUnique fills rows from the totals that Register
 * gathered.
 */
#include "menus/top/top_parts.h"

#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "engine/scene/template.h"
#include "frame/windows/optional_ui.h"
#include "menus/common/item_row.h"
#include "menus/common/member_panel.h"
#include "menus/common/menu_text.h"

void PartyPanels::fields(Fields& f) {
  needed(f)("panel", m_panel);
}

void PartyPanels::Setup() {
  const std::vector<PartyWalk::sMember> members = PartyWalk::Fighters();
  // Panels are added but not removed; when the party shrinks, the loop below hides the surplus for
  // later use.
  while (m_chrs.size() < members.size())
    m_chrs.emplace_back(m_panel->copy(&object()).get<Menu_Chr>());
  const int len = static_cast<int>(members.size());
  const int columns = std::min(len, len <= FEW ? FEW_COLUMNS : COLUMNS);
  const float scale = len <= FEW ? FEW_SCALE : 1;
  for (int p = 0; p < std::ssize(m_chrs); ++p) {
    Object& panel = m_chrs[p]->object();
    panel.setActive(p < len);
    if (p >= len) continue;
    // Five members give 3 columns and last = (2, 1), so index 4 in cell (1, 1) lands at x 0, half
    // a step below the middle. An empty party, with 0 columns, has left the loop by now.
    const Vec2 cell(p % columns, p / columns), last(columns - 1, (len - 1) / columns);
    const Vec2 step = (panel.size() + Vec2{GAP, GAP}) * scale;
    panel.setScale(scale);
    panel.setPosition((cell - last * 0.5f) * Vec2{step.x, -step.y});
    m_chrs[p]->Setup(members[p]);
  }
}

// --- a button

void MenuTop_BtnCtrl::fields(Fields& f) {
  needed(f)("image", m_img)("text", m_text);
}

void MenuTop_BtnCtrl::SetAlpha(float alpha) {
  m_img->setOpacity(alpha);
  m_text->setOpacity(alpha);
}

void MenuTop_BtnCtrl::SetAnchoredPosY(float y) {
  Util_Extension::SetAnchoredPositionY(object(), y);
}

void MenuTop_BtnCtrl::SetBtnInteractable(bool enable) {
  object().get<Button>()->interactable = enable;
}

// --- the tip

void TipsTicker::fields(Fields& f) {
  needed(f)("text", m_tips_text);
}

void TipsTicker::TipsSetup(const std::string& tip) {
  OptionalUI::SetTextFitWidth(m_tips_text, tip);
  m_tips_loop = m_tips_text->object().size().x > TIPS_MAX_W;
  TipsReset();
}

void TipsTicker::TipsReset() {
  Util_Extension::SetAnchoredPositionX(m_tips_text->object(), 0);
  m_tips_timer = 0;
}

void TipsTicker::TipsProc() {
  if (!m_tips_loop) return;
  if (m_tips_timer < TIPS_WAIT_TIME) {
    m_tips_timer += Time::delta();
    return;
  }
  Object& text = m_tips_text->object();
  Util_Extension::AddAnchoredPositionX(text, TIPS_SCROLL_SPD * Time::delta());
  // A tip 2000 wide starts over once x is below -2150, and waits again since the reset clears the
  // timer.
  if (text.position().x < TIPS_END_LINE - text.size().x) TipsReset();
}

// --- the plan

void MenuCureScroll::Register(const HealPlan::Plan& plan) {
  IdScroll::Register();
  m_cntList.clear();
  int last = EMPTY;
  for (const HealPlan::sUseItem& line : plan) {
    // Item 7 twice, then 3 of it, then item 9 once give two rows, with 5 and 1. No line may carry
    // EMPTY, or it would open no row.
    if (std::exchange(last, line.m_item_id) != line.m_item_id) {
      AddIndexes(line.m_item_id);
      m_cntList.push_back(0);
    }
    m_cntList.back() += line.m_item_cnt;
  }
}

void MenuCureScroll::SetNodeUnique(int index, Object& node) {
  ItemRow* row = Bind<ItemRow>(index, node);
  if (!row) return;
  row->Show(ItemUIDataView::eItemType::Matl, GetID(index));
  // An EMPTY row has no total in m_cntList to read.
  if (GetID(index) != EMPTY) row->SetValue(MenuText::Count(m_cntList[index]));
}
