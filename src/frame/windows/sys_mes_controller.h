#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/ui/graphic.h"
#include "frame/buttons/btn_anim.h"
#include "frame/buttons/btn_connector.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/windows/sys_mes.h"

// The game's modal dialog: a text or several pages, with up to two buttons, an icon, a filter
// behind it and a back button.
//
// Whoever opens it with Register calls InputProcess once a frame in place of its own input, until
// that returns true: then the chosen action has run and the box is closed. This also closes a box
// that the action itself has opened.
class SysMesController : public Component {
 public:
  using eSceneType = sSysMes::eSceneType;
  struct eAlign {
    enum Value : int { Left, Center, Right };
  };

  SysMesController() = default;
  void fields(Fields& f) override;
  void onCreate() override { Initialize(); }

  void Initialize();
  void Register(const sSysMes& box);
  bool InputProcess();  // true in the frame in which it closes
  // Closes it or turns the page, after the asked actions; true when it closed.
  bool Finish(bool func_yes, bool func_no);
  void ResetBtnFunction();  // drops the actions

  // For the box that is opened next:
  void MultiText_Register(int cnt);
  void MultiText_Register(int p, const std::string& text);
  void Fad_Register(bool use_in, bool use_out, float in_time, float out_time);  // -1: default time
  void Icon_Register(int id, int type, const std::string& text, bool anchor_top);
  bool m_evt_enable_set = false;
  int m_text_align_set = eAlign::Center;

  // For the open one:
  void SetBtnSe(int yes_se, int no_se);
  bool m_hk_cross_btn_skip = false;

  bool HasButtons() const { return m_box.ButtonCount() > 0; }
  bool IsEnable() const { return m_enable; }
  bool IsEvtEnable() const { return m_evt_enable; }
  void SetEnable(bool enable);

 protected:
  // Where the copies of the menu and of the remodelling screen differ.
  struct Rules {
    float window_add_w = 250;
    bool btn_pivot_center = false;  // of two buttons
    bool filter_stops_cross = false;
    int btn_group = -1;  // hears only its own buttons; -1 for all
  };
  explicit SysMesController(const Rules& rules) : m_rules(rules) {}
  virtual void LayoutContent() {}  // the window has its size

 private:
  static constexpr float WINDOW_ADD_SIZE_H = 250, WINDOW_MIN_SIZE_W = 650,
                         WINDOW_ADD_SIZE_ICON_Y = 60, WINDOW_POS_DEF_Y = 0, WINDOW_POS_BTN_Y = 70;
  static constexpr float TEXT_POS_Y_DEF = 0, TEXT_POS_Y_ICON_TOP = -30, TEXT_POS_Y_ICON_BTM = 45;
  static constexpr float BTN_MIN_W = 320, BTN_MIN_H = 115, BTN_TEXT_MARGIN_W = 168,
                         BTN_MARGIN_CENTER = 70;
  static constexpr float ICON_TOP_Y = 7.5f, ICON_BTM_Y = -32.5f;
  static constexpr float FAD_IN_TIME = 0.1f, FAD_OUT_TIME = 0.1f, WAIT_TIME = 0.5f,
                         MULTI_HIDE_TIME = 0.3f, TAP_FLASH_TIME = 2;

  void Buttons_Setup();
  void Window_Setup();
  bool Tap_Process();
  bool Btn_Process();
  Object* CrossTarget() const;
  void Answer(Action func);
  void WaitInput(float time);
  Routine Fade_Async(bool in, float time);
  Routine NextPage_Async();

  Rules m_rules;
  Ref<Canvas> m_canvas;
  Ref<Group> m_cvs_group, m_text_group;
  Ref<Object> m_window, m_btn_space, m_back_btn;
  Ref<Text> m_text, m_icon_text;
  std::array<Ref<Btn_Down>, 2> m_btn_anim;
  std::array<Ref<Text>, 2> m_btn_text;
  Ref<BtnConnector> m_hk;
  Ref<Graphic> m_tap_img;
  Ref<Button> m_back_filter;
  Ref<TextureImage> m_icon_img;

  sSysMes m_box;  // the open one
  bool m_enable = false, m_evt_enable = false;
  int m_text_align = eAlign::Center;
  bool m_use_fad_in = false, m_use_fad_out = false, m_use_fad_out_keep = false;
  float m_fad_in_time = 0, m_fad_out_time = 0;
  bool m_icon_enable = false, m_icon_anchor_top = true;
  bool m_multi_use_enable = false;
  std::vector<std::string> m_multi_texts;
  size_t m_multi_use_cnt = 0;  // pages that are still to come
  double m_wait_timer = 0;
  RunningRoutine m_routine;
};
