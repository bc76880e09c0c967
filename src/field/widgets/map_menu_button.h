#pragma once
#include "engine/ui/canvas.h"
#include "field/widgets/opacity_fade.h"

// The button that opens the menu. It leaves the view free while the party walks.
class MapMenuButton final : public Component {
 public:
  void fields(Fields& f) override;
  void MenuBtn_Initialize();
  void MenuBtn_FadRegister(bool move_enable);
  void MenuBtn_Upd();
  bool IsInteractable() const { return m_menu_btn_root_cvs_gp->interactable; }
  Object& GetObj() const { return *m_menu_btn; }

 private:
  using eFad = OpacityFade::eFad;
  static constexpr float MENU_BTN_WAIT_TIME = 0.2f;

  void MenuBtn_SetFad(bool fad_in);
  void MenuBtn_SetInteractable(bool enable);

  Ref<Group> m_menu_btn_root_cvs_gp;
  Ref<Object> m_menu_btn;
  float m_menu_btn_wait = -1;  // until it comes back
  OpacityFade m_fade;
};
