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

  // A button of BTN_GP_SCREEN selects the MenuScene::eMenu that it leads to.
  enum : int { BTN_GP_TOP, BTN_GP_SCREEN, BTN_GP_CURE, BTN_GP_OPTION };

 private:
  enum : int { BTN_TOP_OPT = 4, BTN_TOP_ESC = 5, BTN_TOP_CURE = 10 };
  enum : int { BTN_CURE_HUMAN, BTN_CURE_VARNEK, BTN_CURE_ALL };
  enum : int { BTN_OP_SAVE, BTN_OP_LOAD };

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
