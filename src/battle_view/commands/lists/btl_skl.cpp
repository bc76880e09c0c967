/*
 * Lists the skills of an ally's ideas and passes on the chosen one together with its slot. The
 * slot travels as the row's group through the list, the click and the focus, so one skill in two
 * ideas makes two separate rows. Usability is worked out once while the list is filled, and
 * Btl_Skl tests it again at the choice before it sets the skill and the battle's slot.
 */
#include "battle_view/commands/lists/btl_skl.h"

#include "battle/battle_scene.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/item_ui_data_view.h"
#include "frame/windows/ui_manager.h"

namespace {
bool CanUse(BattleScene& btl, Chr_Aly& aly, int id, int slot) {
  return BattleScene::Skl_IsCanUse(btl, aly, id, slot, aly.Is_SklCostHalf()) >= 0;
}
}  // namespace

void SklNode::fields(Fields& f) {
  ChoiceRow::fields(f);
  f("ready", m_ready);
}

void SklNode::Setup(int id, bool can_use, int grp) {
  // An empty row keeps the normal text color, but its ready mark stays off because that follows
  // can_use alone.
  Show(ItemUIDataView::eItemType::Skl, id, can_use || id == -1);
  if (m_ready) m_ready->setEnabled(can_use);
  GroupIndex = grp;
}

void SklScroll::SetList(BattleScene& btl, Chr_Aly& aly) {
  Register();
  m_can_use.clear();
  for (int slot = 0; slot < aly.Get_IdeaLength(); ++slot)
    for (int p = 0; p < Chr_Aly::Idea::SKL_LEN; ++p) {
      const int id = aly.Get_Idea(slot).Get_Skl_ID(p);
      if (id < 0) continue;
      // Slot 2 gets group 12, and GetSlot turns 12 back into 2.
      AddIndexes(id, LIST_ID + slot);
      // One flag is pushed for each row added, and skipped ids get neither, so a row's index also
      // finds its flag.
      m_can_use.push_back(CanUse(btl, aly, id, slot));
    }
  Rebuild();
}

void SklScroll::SetNodeUnique(int index, Object& node) {
  const int id = GetID(index);
  // The test for -1 must come first, since an empty row has no flag in m_can_use to read.
  if (auto* row = Bind<SklNode>(index, node))
    row->Setup(id, id != -1 && m_can_use[index], GetGroup(index));
}

void SkillUIController::fields(Fields& f) {
  needed(f)("scroll", m_scroll)("delta", m_delta);
}

void SkillUIController::SetList(BattleScene& btl, Chr_Aly& aly) {
  m_scroll->SetList(btl, aly);
  m_list_p = m_scroll->GetFirstIndex();
  m_grp_p = m_scroll->GetFirstGroupIndex();
  SetDelta(btl, aly);
}

void SkillUIController::SetDelta(const BattleScene& btl, Chr_Aly& aly) {
  // Without a focused skill there is no slot to ask for, so the details get a null idea and
  // position 0.
  const Chr_Aly::Idea* idea = m_list_p == -1 ? nullptr : &aly.Get_Idea(GetSlot());
  m_delta->Setup(btl, aly, idea, idea ? idea->Get_Idea_Index_FromSklID(m_list_p) : 0,
                 aly.Get_MagazineCanUseCnt());
}

eChoice SkillUIController::MainProc(const BattleScene& btl, Chr_Aly& aly, Object* back_btn) {
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(back_btn);
  m_scroll->KeyProc();
  const auto [sel, uniq, group] = BtnEvent::Take();
  if (uniq == eButtonUniqueType::Menu_Back) return eChoice::Back;
  if (group < SklScroll::LIST_ID || sel < 0) return eChoice::None;

  // The skill and the group must both match. If skill 7 is focused in group 10, a click on skill 7
  // in group 11 only moves the focus.
  if (sel == m_list_p && group == m_grp_p) return eChoice::Chosen;
  m_list_p = sel;
  m_grp_p = group;
  m_scroll->Follow(sel, group);
  SetDelta(btl, aly);
  return eChoice::None;
}

void Btl_Skl::fields(Fields& f) {
  needed(f)("ui", m_skl_ui);
}

eChoice Btl_Skl::MainProc(BattleScene& btl, Chr_Aly& aly, Object* back_btn) {
  const eChoice choice = m_skl_ui->MainProc(btl, aly, back_btn);
  if (choice != eChoice::Chosen) return choice;
  if (!CanUse(btl, aly, m_skl_ui->GetListP(), m_skl_ui->GetSlot())) return eChoice::None;
  m_skl_id = m_skl_ui->GetListP();
  btl.m_cmd_skl_slot = m_skl_ui->GetSlot();
  return choice;
}
