#pragma once
#include "battle_view/commands/target_range.h"
#include "engine/ui/graphic.h"
#include "frame/lists/btn_scroll.h"

class BattleScene;
class Chr_Aly;

enum class eChoice { None, Back, Chosen };

// A window in which the acting ally chooses what to use: an item, a skill, special ammunition. It
// only tells what came of a frame; closing it and going on is the turn's.
class ChoiceWindow : public Component {
 public:
  // Hidden, it keeps its list and focus.
  void SetEnable(bool enable) { object().setActive(enable); }
  bool CheckEnable() const { return object().isActive(); }

  virtual void SetList(BattleScene& btl, Chr_Aly& aly) = 0;  // while it is shown
  virtual eChoice MainProc(BattleScene& btl, Chr_Aly& aly, Object* back_btn) = 0;

  // After Chosen.
  int GetSklID() const { return m_skl_id; }
  virtual TargetRange GetRange() const { return TargetRange::OfSkill(m_skl_id); }

 protected:
  int m_skl_id = -1;
};

// A row of such a window. A layout may leave out its count.
class ChoiceRow : public Btn_Scroll {
 public:
  void fields(Fields& f) override;

 protected:
  // `type` is an ItemUIDataView::eItemType; -1 reads "N/A".
  void Show(int type, int id, bool can_use, const std::string& count = "");
  static Color TextColor(bool can_use);

 private:
  Ref<TextureImage> m_icon;
  Ref<Text> m_name, m_cnt;
};
