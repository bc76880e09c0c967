#pragma once
#include "frame/buttons/btn_connector.h"

class BattleScene;

// The window that asks whether to run, and tells whether it worked. Where nobody may run, it offers
// to give up.
class Btl_Escape final : public Component {
 public:
  enum class eOutcome { None, Cancelled, Escaped, Failed, GaveUp };  // all but None close it

  static bool CalcEscape(const BattleScene& btl);  // draws

  void fields(Fields& f) override;
  void Open(const BattleScene& btl);
  void Close() { object().setActive(false); }
  bool IsOpen() const { return object().isActive(); }
  eOutcome Proc(const BattleScene& btl);  // every frame while it is open

 private:
  enum class eMes { None, Esc, Giveup, Esc_Scs };  // the question; none with the result
  static constexpr float WINDOW_ADD_W = 300, WINDOW_ADD_H = 280;

  void Show(eMes mes, int text);
  void SetText(const std::string& text);
  BtnConnector& Keys() const { return m_mes_e == eMes::None ? *m_hk_single : *m_hk_double; }

  Ref<Object> m_back_btn, m_window, m_check_space, m_result_space;
  Ref<Text> m_text, m_check_text_yes, m_check_text_no;
  Ref<BtnConnector> m_hk_single, m_hk_double;
  eMes m_mes_e = eMes::None;
  bool m_success = false;
};
