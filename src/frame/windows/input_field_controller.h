#pragma once
#include <string>

#include "engine/ui/controls.h"

// A text entry that doesn't begin to edit by itself: its button reports the click, and the window
// decides.
class InputField_Custom final : public TextEntry {
 public:
  void onPointerClick(PointerEvent&) override {}
};

// Keeps what is entered as a name free of what scripts and texts would take for codes, and of
// characters that the stored names can't hold.
class InputFieldController final : public Component {
 public:
  void fields(Fields& f) override;
  void onCreate() override;

  void SetText(const std::string& text);
  std::string GetText() const;
  void Select();  // begins to edit
  void DeSelect();
  void SetDefaultName(const std::string& name);
  void CheckWord();
  void EditEnd();
  InputField_Custom* GetCtrlOrg() const { return m_input_org; }
  int GetLimitWordLength() const { return m_limit_word_length; }

  std::string m_prev_word;  // accepted last

 private:
  Ref<InputField_Custom> m_input, m_input_org;
  int m_limit_word_length = -1;  // UTF-16 units; -1 for any number
  std::string m_def_name;
};
