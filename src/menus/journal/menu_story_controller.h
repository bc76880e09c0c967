#pragma once
#include "frame/lists/id_scroll.h"
#include "frame/locale/jpn_hyphenation.h"
#include "menus/common/menu_screen.h"
#include "menus/common/tab_stepper.h"

// A row of the story log.
class StoryNode final : public Btn_Scroll {
 public:
  void fields(Fields& f) override;
  void Setup(const std::string& name, bool exists, bool is_new);

 private:
  Ref<TextureImage> m_icon;
  Ref<Text> m_text;
  Ref<Object> m_new_icon;
};

// The chapters that are reached or the quests that are released, the latest first.
class StoryScroll final : public IdScroll {
 public:
  struct eList {
    enum Value : int { Story, Qst };
  };

  void SetNodeCreateLength(int type) override;
  void SetNodeUnique(int index, Object& node) override;

  bool IsQuests() const { return m_list_type == eList::Qst; }
  std::string GetName(int p) const;
  void ClearNewFlg(int p);
};

// The story log: what has happened, and the side quests.
class MenuStoryController final : public MenuScreen {
 public:
  void fields(Fields& f) override;
  void Initialize() override;
  void MainProc() override;

 private:
  void SetList();
  void SetDelta(int p);

  Ref<TabStepper> m_tabs;  // in the order of StoryScroll::eList
  Ref<StoryScroll> m_scroll;
  Ref<Text> m_head_text, m_title, m_sub_title;
  Ref<Object> m_delta_space, m_clear;
  Ref<JpnHyphenation> m_text;
  int m_list_p = -1;
};
