#pragma once
#include <vector>

#include "battle_view/commands/lists/choice_window.h"
#include "frame/lists/id_scroll.h"

// The shots that are being loaded for a special attack. An entry is its material and, in
// thousands, how many were loaded before it.
class LoadedShots {
 public:
  static constexpr int BTN_LIST_ID = 1000;
  static int MatlOf(int entry) { return entry < 0 ? -1 : entry % BTN_LIST_ID; }

  const std::vector<int>& Entries() const { return m_entries; }
  int Count() const { return static_cast<int>(m_entries.size()); }
  bool CanLoad(const BattleScene& btl, const Chr_Aly& aly, int matl) const;
  void Load(int matl) { m_entries.push_back(matl + BTN_LIST_ID * Count()); }
  void Unload(int entry);

 private:
  std::vector<int> m_entries;
};

// A row of the ammunition that the party has, with what it does.
class SpecialNode final : public ChoiceRow {
 public:
  void fields(Fields& f) override;
  void SetUp(int id, int cnt, bool can_use);

 private:
  Ref<Text> m_flavor;
};

// The special ammunition that the party has.
class SpecialScroll final : public IdScroll {
 public:
  void SetList(BattleScene& btl, Chr_Aly& aly, const LoadedShots& loaded);
  void SetNodeUnique(int index, Object& node) override;

 private:
  struct sRow {
    int cnt = 0;
    bool can_use = false;
  };
  std::vector<sRow> m_rows;
};

// A row of the magazine.
class SpecialNode_Use final : public ChoiceRow {
 public:
  void SetUp(int entry);
};

// The magazine, in the order of loading.
class SpecialScrooll_Use final : public IdScroll {
 public:
  void SetList(const LoadedShots& loaded);
  void SetNodeUnique(int index, Object& node) override;
};

// Both lists: ammunition on the left goes into the magazine on the right.
class SpecialUIController final : public Component {
 public:
  void fields(Fields& f) override;
  void SetList(BattleScene& btl, Chr_Aly& aly);  // with nothing loaded
  eChoice MainProc(BattleScene& btl, Chr_Aly& aly, Object* back_btn);
  const LoadedShots& GetLoaded() const { return m_loaded; }

 private:
  static constexpr int BTN_GP_LIST = 10, BTN_GP_LIST_USE = 20;

  void KeyProc(Object* back_btn);
  void PickMatl(BattleScene& btl, Chr_Aly& aly, int id);
  void PickEntry(BattleScene& btl, Chr_Aly& aly, int entry);
  void Refresh(BattleScene& btl, Chr_Aly& aly);
  void ShowCursors();

  Ref<SpecialScroll> m_scroll;
  Ref<SpecialScrooll_Use> m_scroll_use;
  Ref<Text> m_magazine_text;
  Ref<Image> m_confirm_back;
  Ref<Button> m_confirm_btn;
  Ref<Object> m_ready;  // stands in for the confirm button while nothing is loaded

  LoadedShots m_loaded;
  int m_list_p = -1, m_list_use_p = -1;  // the focused material and entry
  bool m_hk_sel_main = true;             // the keys work on the ammunition, else on the magazine
};

// The window of the special attack. It fills the ally's magazine, whose first shot decides whom the
// attack is aimed at.
class Btl_Special final : public ChoiceWindow {
 public:
  void fields(Fields& f) override;
  void SetList(BattleScene& btl, Chr_Aly& aly) override;
  eChoice MainProc(BattleScene& btl, Chr_Aly& aly, Object* back_btn) override;
  TargetRange GetRange() const override { return TargetRange::OfSpecial(m_skl_id); }

 private:
  Ref<SpecialUIController> m_special_ui;
};
