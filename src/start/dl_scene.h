#pragma once
#include <string>
#include <vector>

#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "frame/scenes/base_scene.h"

class BtnConnector;

// Makes sure that all groups of content are on the device; asks before it downloads any.
class DLScene final : public BaseScene {
 public:
  enum : int {
    TURN_NEED_CHECK,
    TURN_NEED_CHECK_WAIT,
    TURN_CHECK_WAIT,
    TURN_CHECK_SHOW,
    TURN_CHECK_PROC,
    TURN_CHECK_HIDE,
    TURN_LOAD_SHOW,
    TURN_LOAD_PROC,
    TURN_LOAD_HIDE,
    TURN_FAILED_SHOW,
    TURN_FAILED_PROC,
    TURN_FAILED_HIDE,
    TURN_NEXT_SCENE = 98,
    TURN_AFTER = 99
  };

  DLScene();
  void fields(Fields& f) override;
  void onCreate() override;
  void onFrame() override;

  Routine CheckNeedDownLoad_Async();
  Routine DownLoad_Async();
  static Routine ChangeNextScene();

  void SetDownLoadUI(float rate);
  void SetDonwLoadText(float rate);
  void SetDownLoadBar(float rate);
  void SetCanvasEnable(bool enable);

 private:
  static constexpr float WAIT_TIME = 1, FADE_TIME = 0.1f;
  static constexpr const char* CHECK_TEXT = "window/text";
  enum : int { LOAD_STATE_NONE, LOAD_STATE_SUCCESS, LOAD_STATE_FAILED };

  static bool IsCached(const std::string& label);
  void SetTurn(int turn, float time);
  // A window on its way in or out, in the state `turn`; the fades are true at their end.
  void Show(Group& space, int turn);
  void Hide(Group& space, int turn);
  bool FadeIn(Group& space);
  bool FadeOut(Group& space);
  void SetCheckText();
  void Check_Proc();
  // One frame of a window's input: the code of the button that was pressed.
  static int Input_Proc(BtnConnector& keys, Object* cancel);

  Ref<Canvas> m_canvas;
  Ref<Group> m_check_space, m_failed_space, m_exit_space, m_load_space;
  Ref<Object> m_check_cancel_btn, m_failed_btn, m_exit_cancel_btn;
  Ref<BtnConnector> m_check_hk, m_failed_hk, m_exit_hk;
  Ref<Text> m_load_text;
  Ref<Object> m_load_gauge;
  std::vector<int> m_dl_index_list;
  int m_load_state = LOAD_STATE_NONE;
  double m_end_time = 0;
  bool m_exit_enable = false;
};
