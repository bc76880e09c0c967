#pragma once
#include <vector>

#include "battle/chr_aly.h"
#include "frame/locale/jpn_hyphenation.h"

// Shows one skill of an idea: what it does, how long it cools down and what it needs.
class SkillDelta final : public Component {
 public:
  void fields(Fields& f) override;
  // In menus, from the tables. The panel hides where there is no skill.
  void Setup(int idea_id, int slot);
  // In battle: tells what keeps the ally from using it now. `magazine` is his free room.
  void Setup(const BattleScene& btl, const Chr_Aly& aly, const Chr_Aly::Idea* idea, int slot,
             int magazine);

 private:
  void SetEmpty();
  void SetSkill(int id);
  void SetCoolTime(int turns, bool ready);
  // `need` and `have` count for ammunition only.
  void SetRequirement(int kind, int need, int have, bool met);

  Ref<TextureImage> m_icon;
  Ref<Text> m_type, m_name;
  Ref<Image> m_elem;
  Ref<Object> m_turn_root, m_wpn_root, m_mag_root, m_line;
  Ref<Text> m_turn_text, m_turn_val, m_wpn_title, m_wpn_name, m_mag_cost;
  Ref<JpnHyphenation> m_text;
};
