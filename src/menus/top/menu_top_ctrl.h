#pragma once
#include "engine/ui/graphic.h"
#include "menus/common/menu_popup.h"
#include "menus/common/menu_screen.h"

class MenuCureScroll;
class PartyPanels;
class TipsTicker;
struct BtnEvent;

// The first screen of the menu: the party, the map, time and gold, and the ways to the other
// screens. Three windows open on it: the system's entries, escaping, and healing all at once.
class MenuTopCtrl final : public MenuScreen {
 public:
  void fields(Fields& f) override;
  void Initialize() override;
  void MainProc() override;
  void ComeBack();  // from a deeper screen

 private:
  enum : int { BTN_GP_TOP = 0, BTN_GP_CURE = 2, BTN_GP_OPTION = 3 };
  enum : int {
    BTN_TOP_ITEM,
    BTN_TOP_STS,
    BTN_TOP_RIDE,
    BTN_TOP_STORY,
    BTN_TOP_OPT,
    BTN_TOP_ESC,
    BTN_TOP_CURE = 10
  };
  enum : int { BTN_CURE_HUMAN, BTN_CURE_VARNEK, BTN_CURE_ALL };
  enum : int { BTN_OP_SAVE, BTN_OP_LOAD, BTN_OP_CONFIG, BTN_OP_MONSTER, BTN_OP_HELP };

  void SetPlayTimeText(bool init);
  void CityName_Tips_Display();
  void Top_Proc(const BtnEvent& event);
  void Option_Proc(const BtnEvent& event);
  void Esc_SetEnable(bool enable);
  void Esc_Proc(const BtnEvent& event);
  void Cure_SetEnable(bool enable);
  void Cure_SetList();
  void Cure_Proc(const BtnEvent& event);

  Ref<BtnConnector> m_top_connector;
  Ref<Text> m_play_time, m_gold, m_city_name, m_esc_btn_text, m_escape_text;
  Ref<PartyPanels> m_chrs;
  Ref<TipsTicker> m_tips;
  MenuPopup m_option, m_esc, m_cure;
  Ref<MenuCureScroll> m_cure_scroll;
  // The party's panels move from the first into the second while the heal window is open.
  Ref<Object> m_cure_replace_top, m_cure_replace_cure;
  int m_play_time_prev = -1;
};
