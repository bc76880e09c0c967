#pragma once
#include <vector>

#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "field/widgets/opacity_fade.h"

class ButtonDarkState;
class DirectionalLayoutGroupCustom;

// The buttons for getting off. On a vehicle there is one for the party; otherwise each member has
// one that leaves his Varnek standing.
class RideHud final : public Component {
 public:
  void fields(Fields& f) override;
  void onCreate() override;
  void Upd();  // one frame

  // --- the vehicle's button, which takes the place of the others
  void Rdr_OFF_SetEnable(bool enable, bool need_ui_fad);
  void Rdr_OFF_SetInteractable(bool enable);
  bool Rdr_OFF_Click();  // false when it can't be used

  // --- those of the Varnek
  void Rider_Varnek_Layout();       // whenever the party or its Varnek have changed
  bool Varnek_InputProc(int uniq);  // true when the button was one of them
  void Varnek_NextKey();            // moves the cursor of the hard keys
  void Varnek_ClickKey();

 private:
  int Rider_Varnek_GetNextP(int now, int add) const;
  bool IsUsable(int p) const;
  void Rider_Varnek_Change(int chr_id);

  Ref<Group> m_rdr_off_cvs_gp, m_rdr_varnek_cvs_gp;
  Ref<Object> m_rdr_off_btn;
  OpacityFade m_rdr_off_fad;
  Ref<DirectionalLayoutGroupCustom> m_rdr_varnek_layout;
  std::vector<Ref<ButtonDarkState>> m_rdr_varnek_btns;
  std::vector<int> m_members;  // whom the buttons stand for
  Ref<Graphic> m_rdr_varnek_cursor;
  int m_hk_varnek_p = -1;  // the button under it
};
