#pragma once
#include <vector>

#include "engine/ui/graphic.h"

// A member of the party in a row of the save screen.
class Save_Chr final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(int slot, int place, int id);

 private:
  Ref<Text> m_name, m_level;
  Ref<Object> m_human_root, m_varnek_root;  // where the figures stand
  Ref<Object> m_human, m_varnek;
};

// What the summary of a save tells of it.
class Save_Slot final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(int slot);

 private:
  Ref<Text> m_title, m_place, m_time;
  Ref<Object> m_clear_mark, m_auto_mark, m_clock, m_chr_area;
  std::vector<Ref<Save_Chr>> m_chrs;
};
