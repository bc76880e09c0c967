#pragma once
#include "frame/buttons/btn_connector.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/lists/scroll_rect_custom.h"
#include "menus/common/menu_screen.h"

// The help: a list of topics, and the page of the one that is chosen.
class MenuHelpController final : public MenuScreen {
 public:
  struct eHelp {
    enum Value : int {
      Non = -1,
      Field,
      Menu,
      Sts,
      Btl_3,
      Btl_1,
      Btl_2,
      Buf,
      Combo,
      Eqp,
      Bounty,
      Supply,
      Remodel,
      Max
    };
  };
  static std::string GetPrefab(int topic);  // the name of its page's layout
  static int GetTitle(int topic);           // a text number

  void fields(Fields& f) override;
  void Initialize() override;
  void MainProc() override;

 private:
  enum class eProc { Btn, Page };
  static constexpr float KEY_SCROLL = 20;  // in a frame

  void ChangeProc(eProc proc);
  void Btn_Proc();
  void Page_Build();
  void Page_Proc();

  Ref<Object> m_btn_space, m_page_space, m_page;
  Ref<BtnConnector> m_hk;
  Ref<DirectionalLayoutGroupCustom> m_btn_layout;
  Ref<ScrollRectCustom> m_btn_scroll, m_page_scroll;
  Ref<Text> m_page_title;

  eProc m_proc = eProc::Btn;
  int m_btn_sel = eHelp::Field;
  int m_btn_prev_sel = eHelp::Non;  // whose page is built
};
