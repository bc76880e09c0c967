#pragma once
#include <vector>

#include "frame/buttons/btn_connector.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/lists/scroll_rect_custom.h"
#include "frame/lists/scroll_traking.h"
#include "menus/common/tab_stepper.h"

// The options. What the player changes holds at once; whoever opened the screen sees to it that the
// shared file is written.
class ConfigController final : public Component {
 public:
  struct eProc {
    enum Value : int { Game, Other };
  };
  // The rows of the two tabs: the group of their buttons, whose select index is the setting's
  // value.
  struct eGameBtn {
    enum Value : int {
      BGM,
      SE,
      Input,
      Input_Pad,
      Input_Touch,
      Talk,
      MinMap_Size,
      MinMap_Alpha,
      Pad_Alpha,
      Pad_Size,
      LowMode,
      TapEff,
      Guide_Show
    };
  };
  struct eOtherBtn {
    enum Value : int { TitleBack, Version, Eula, Mail, Review, Language = 6 };
  };

  void fields(Fields& f) override;
  void onDestroy() override { Destroy(); }
  // Without func_title_back there is no way back to the title.
  void Initialize(const Action& func_back, const Action& func_data_change = {},
                  const Action& func_title_back = {});
  bool MainProc();  // false in the frame in which the player leaves
  void Destroy();
  Object* GetBackBtn() const { return object().find(BACK_BTN); }

 private:
  static constexpr const char* BACK_BTN = "root/panel_back_btn/back_btn";
  static constexpr const char* SLIDER_BAR = "Fill Area/Fill";
  static constexpr const char *LANG_SPACE = "content/language",
                              *TITLE_BACK_SPACE = "content/title_back";
  static constexpr int SLIDER_MINUS = 10, SLIDER_PLUS = 11, SLIDER_STEP = 10;
  static constexpr int VERSION_TYPE_VERSION = 0, VERSION_TYPE_TIME = 1;
  static constexpr float LANGUAGE_BASE_HEIGHT = 150, LANGUAGE_LINE_HEIGHT = 80;
  static constexpr double MAIL_NEXT_WAIT = 1;

  // The rows of a tab.
  struct sPage {
    Ref<Object> m_space;
    Ref<ScrollRectCustom> m_scroll;
    Ref<DirectionalLayoutGroupCustom> m_layout;
    Ref<BtnConnector> m_hk;
    void fields(Fields& f);
    void Setup();
    void KeyProc();
  };
  struct sSlider {
    int m_group = -1;
    Ref<Slider> m_slider;
    Ref<Text> m_value;
    Ref<Object> m_btn_left, m_btn_right;
    void fields(Fields& f);
  };
  struct sBtns {
    int m_group = -1;
    Ref<Object> m_obj;
    void fields(Fields& f);
  };
  struct sSetting;
  static const sSetting* FindSetting(int group);

  // --- config_controller.cpp
  void Game_Initialize(bool initialize);
  void Other_Initialize(bool initialize);
  bool Game_Proc();
  bool Other_Proc();
  bool Util_Proc(int unique);
  void ShowTab(int proc);
  void DataChanged();

  // --- game settings (config_game.cpp)
  void Slider_Setup(const sSlider& row);
  void Slider_Changed(const sSlider& row, float value);
  void Btn_Mute(int group, bool init, bool enable);
  void BtnSwitch(int group, bool init, int type);
  static void BtnSwitch(const Object& obj, int sel);
  Object* GetBtns(int group) const;
  const sSlider* GetSlider(int group) const;
  void Guide_Set(bool show);
  Routine GuideSwitch();

  // --- other settings (config_other.cpp)
  void Language_Setup();
  void Other_SetVersion(int type);
  void Other_TitleBack();
  void Other_Mail();
  void Other_Language(int language);
  void Other_Func_Language();
  void Ask(const std::string& text, int yes, const Action& func_yes, int no);

  Action m_func_back, m_func_data_change, m_func_title_back;
  int m_proc_type = eProc::Game;
  Ref<TabStepper> m_tabs;
  Ref<Text> m_top_text;
  Ref<Graphic> m_back_filter;

  sPage m_game, m_other;
  std::vector<sSlider> m_sliders;
  std::vector<sBtns> m_btns;

  Ref<Text> m_version;
  Ref<DirectionalLayoutGroupCustom> m_lan_layout;
  std::vector<Ref<Object>> m_lan_btns;
  int m_version_type = VERSION_TYPE_VERSION, m_lan_change = 0;
  double m_mail_tap_wait = 0;
};
