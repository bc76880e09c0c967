#pragma once
#include <vector>

#include "battle_view/commands/lists/choice_window.h"
#include "battle_view/details/skill_delta.h"
#include "frame/lists/id_scroll.h"

// A row of the skill window, with a mark while the skill is ready.
class SklNode final : public ChoiceRow {
 public:
  void fields(Fields& f) override;
  void Setup(int id, bool can_use, int grp);

 private:
  Ref<Graphic> m_ready;
};

// The skills of an ally's ideas. Two ideas may give the same one: a row's group tells its slot.
class SklScroll final : public IdScroll {
 public:
  static constexpr int LIST_ID = 10;  // the group of slot 0

  void SetList(BattleScene& btl, Chr_Aly& aly);
  void SetNodeUnique(int index, Object& node) override;

 private:
  std::vector<bool> m_can_use;
};

// The list, and beside it what the focused skill does and needs.
class SkillUIController final : public Component {
 public:
  void fields(Fields& f) override;
  void SetList(BattleScene& btl, Chr_Aly& aly);
  eChoice MainProc(const BattleScene& btl, Chr_Aly& aly, Object* back_btn);
  int GetListP() const { return m_list_p; }  // the focused skill
  int GetSlot() const { return m_grp_p - SklScroll::LIST_ID; }

 private:
  void SetDelta(const BattleScene& btl, Chr_Aly& aly);

  Ref<SklScroll> m_scroll;
  Ref<SkillDelta> m_delta;
  int m_list_p = -1, m_grp_p = -1;
};

// The window of the skill command. It lets through only a skill that can be used.
class Btl_Skl final : public ChoiceWindow {
 public:
  void fields(Fields& f) override;
  void SetList(BattleScene& btl, Chr_Aly& aly) override { m_skl_ui->SetList(btl, aly); }
  eChoice MainProc(BattleScene& btl, Chr_Aly& aly, Object* back_btn) override;

 private:
  Ref<SkillUIController> m_skl_ui;
};
