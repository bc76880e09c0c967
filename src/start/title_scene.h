#pragma once
#include <vector>

#include "engine/assets/effect_data.h"
#include "engine/ui/controls.h"
#include "frame/scenes/base_scene.h"

class BtnConnector;
class ConfigController;
class DirectionalLayoutGroupCustom;
class SaveUICtrl;
class TorvuNews;

// The title screen: a prompt to touch it, then the menu, from which a game begins or goes on.
class TitleScene final : public BaseScene {
 public:
  enum : int {
    TURN_LOAD_WAIT,
    TURN_FADE_IN_WAIT,
    TURN_TOUCH_SCREEN,
    TURN_MAIN_FADE_IN_WAIT,
    TURN_MAIN,
    TURN_LOAD_FADE_OUT_WAIT,
    TURN_MAP_LOAD_AFTER = 99
  };
  // What the buttons of the menu report.
  enum : int {
    CMD_KIND_CONTINUE = 1,
    CMD_KIND_NEW,
    CMD_KIND_LOAD,
    CMD_KIND_OPTION,
    CMD_KIND_DEBUG,
    CMD_KIND_REVIEW = 30
  };
  struct eLoad {
    enum Value : int { Continue, New, Transfor, Debug };  // Transfor: new, but with a cleared game
  };

  TitleScene();
  void fields(Fields& f) override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;
  void onPause(bool paused) override;

  int GetTurn() const { return m_turn_state; }
  void Main_GotoMap(int load);

 private:
  static constexpr float FADE_IN_TIME = 1.5f, TOUCH_SCREEN_WAIT_TIME = 0.6f,
                         MAIN_FADE_IN_TIME = 0.3f, LOAD_FADE_OUT_TIME = 1;
  static constexpr float TOUCH_SCREEN_FLASH_SPD = 0.9f, TOUCH_SCREEN_ADD_SIZE = 50;
  static constexpr float COPY_RIGHT_ADD_W = 50, COPY_RIGHT_ADD_H = 15;
  static constexpr int MAP_LOAD_CNT = 14;

  // --- the screen itself (title_scene.cpp)
  void SetTurn(int turn, float time);
  bool IsTurnEnd() const;
  bool IsLoadEnd() const;
  void Background_Show();
  void Effect_Setup();
  void TouchScreen_Show();
  void TouchScreen_Proc();
  void Main_Show();
  void Main_FadeIn();
  void Main_SetButtons();  // hides those that can't be used
  void Main_Proc();
  void Load_Start();
  static Routine Load_MapLoad_Async(int load, bool op_skip);

  // --- windows over the menu (title_windows.cpp). While one is open, it alone gets the input.
  bool Windows_Proc();
  void SetCursorEnable(bool enable);
  void Save_SetEnable();
  void Save_Load(int file_number, int load);
  void Save_Close();
  void Config_SetEnable();
  void Config_Close();
  void Check_SetEnable();  // a new game over an autosave
  void Check_OPSkip_SetEnable(bool enable);
  void Check_OPSkip_Proc();
  void Quit_SetEnable();
  bool Auto_TellFailure();  // of the save with which the game was left

  Ref<Image> m_bg_img;
  Operation<Texture> m_bg;
  Operation<EffectData> m_eff_obj;
  Ref<Object> m_eff_top, m_eff_left, m_eff_center, m_eff_bottom, m_eff_right;

  Ref<Object> m_check_op_skip_canvas, m_check_op_skip_back_btn;
  Ref<BtnConnector> m_check_op_skip_connector;

  double m_end_time = 0;
  Ref<TorvuNews> m_torvu_news;
  Ref<Object> m_config_obj, m_save_obj;
  Ref<ConfigController> m_config_ctrl;
  Ref<SaveUICtrl> m_save_ctrl;
  bool m_config_proc = false, m_save_proc = false, m_check_proc = false, m_quit_proc = false;
  int m_load_type = eLoad::Continue;
  bool m_load_op_skip = false;

  Ref<Object> m_main_cvs;
  Ref<Group> m_main_cvs_gp, m_touch_screen;
  Ref<Text> m_touch_screen_text, m_copy_right_text;
  Ref<Object> m_copy_right, m_option_space, m_review_btn;
  Ref<DirectionalLayoutGroupCustom> m_btn_layout;
  std::vector<Ref<Object>> m_btns;  // continue, new game, load, options, debug
  Ref<BtnConnector> m_btn_hk;
  bool m_auto_slot_exsist = false;
};
