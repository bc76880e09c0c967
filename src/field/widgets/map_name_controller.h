#pragma once
#include <functional>
#include <string>

#include "engine/ui/graphic.h"

// The banner that writes a map's name, letter by letter, when the party comes to a new region.
class MapNameController final : public Component {
 public:
  void fields(Fields& f) override;
  // show_only: it stays when the name is written. A negative limit is none.
  void Initialize(bool flare_enable, bool show_only, float line_short_limit,
                  std::function<void()> func_after);
  // Decides whether this map deserves a banner.
  void Register(int map_p, bool is_map_load, bool is_btl_after, bool skip_map_name);
  bool IsEnable() const { return m_enable; }  // one is wanted, also after it has run
  void Proc();                                // runs the wanted one
  void SetAlpha(float alpha) { m_cvs_gp->opacity = alpha; }
  void KillCoroutine() { m_routine.stop(); }
  bool IsCoroutineEnable() const { return m_routine.running(); }

 private:
  void SetEnable(bool enable);
  void SetMarkAlpha(float alpha);
  float Layout(const std::string& name);  // the length of the long line
  Routine Proc_Async(std::string name);
  // The picture `time` seconds into each part. True once that part is over.
  bool MarkUpd(float time);
  bool NameUpd(const std::u32string& name, float time);
  bool FlareUpd(float line, float time);

  Ref<Group> m_cvs_gp;
  Ref<Image> m_mark, m_line_long, m_line_short, m_flare, m_bg;
  Ref<Text> m_name_white, m_name_black;            // what is written, and its shadow
  Ref<Text> m_name_last_white, m_name_last_black;  // the letter that is coming
  bool m_bg_hide = false;

  bool m_enable = false, m_flare_enable = true, m_show_only = true;
  float m_line_short_limit = -1;
  int m_temp_p = -1;  // the map that was registered last
  RunningRoutine m_routine;
  std::function<void()> m_func_after;
};
