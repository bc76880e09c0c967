#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/ui/graphic.h"

class MapNameController;

// Announces the map's name and what is new in story and quests, as soon as the map is quiet.
// Whoever has news calls Register, then Proc.
class Map_Tag final : public Component {
 public:
  void fields(Fields& f) override;
  void onEnable() override;
  void Initialize();
  void Register(int map_p, bool is_map_load, bool come_back_btl, bool skip_map_name);
  void Proc();
  void CheckNeedProc();  // once a frame: takes up a request that came while the interface was off
  void Tag_SaveLoadReset();
  void KillCoroutine(bool use_after_proc);

 private:
  static constexpr int ROOT_CHECK_WAIT_CNT = 15;  // frames between two looks
  static constexpr float QST_FAD_IN_TIME = 0.15f, QST_SHOW_TIME = 2, QST_FAD_OUT_TIME = 0.15f;
  static constexpr float QST_RECT_COR_SIZE_W = 150;
  static constexpr size_t TAGS = 3;

  void SetEnable(bool enable);
  void DropRequest();
  bool IsProcWaiting(bool first_check) const;
  void RootProc();
  Routine RootProc_Async();
  void KillAfterProc();
  Routine Qst_Proc_Async();
  void Qst_SetTag(size_t p, const std::string& text);

  Ref<Canvas> m_canvas;
  Ref<MapNameController> m_name_ctrl;
  Ref<Group> m_qst_cvs_gp;
  std::array<Ref<Object>, TAGS> m_qst_tags;

  RunningRoutine m_root_routine, m_qst_routine;
  std::vector<std::string> m_notices;  // taken, and not yet told to their end
  bool m_qst_enable = false, m_is_btl_after = false;
  bool m_need_proc_temp = false;  // a request waits for the interface
  int m_need_proc_temp_cnt = -1;
};
