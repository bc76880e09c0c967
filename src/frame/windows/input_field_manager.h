#pragma once
#include <optional>
#include "frame/buttons/btn_connector.h"

class InputFieldController;

// The window in which a character gets its name. It only lets the player type and confirm: no name
// is stored.
class InputFieldManager final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize();
  void ProcStart(int chr_id);
  bool InputProc();  // once a frame; true while it takes the input
  void SetEnable(bool enable);

  // The answers of its dialogs.
  void Mes_NonUse_Yes();
  void Mes_Check_Yes();
  void Mes_Check_No();

 private:
  static constexpr const char* DIALOG_TEXT = "window/text";
  static constexpr const char* CTRL_DEF = "window/InputField";
  static constexpr const char* CTRL_ORG = "window/InputField_Org";

  void Check_Show();

  Ref<BtnConnector> m_hk;
  Ref<InputFieldController> m_ctrl;
  bool m_enable = false, m_check_enable = false;
  int m_chr_id = -1;
  std::optional<uint64_t> m_polled_frame;
};
