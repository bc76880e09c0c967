#pragma once
#include <string>
#include <vector>

#include "engine/ui/graphic.h"

// Breaks the text of an element into lines by the rules of Japanese: no line begins with a closing
// mark or a small kana, or ends with an opening mark, and Latin words stay whole.
class JpnHyphenation final : public Component {
 public:
  static inline bool CURRENT_ENGLISH = false;  // lines don't begin with a blank, either

  void onResize() override;
  void SetText(const std::string& text);
  void UpdateText(const std::string& text);  // until the element's size changes
  Text* GetTextCtrl();                       // on the own object, else below it

  static std::vector<std::u32string> GetWordList(std::u32string_view text, bool rich_text);
  static std::string GetFormatedText(Text& ctrl, const std::string& text);

 private:
  std::string m_text;
  Ref<Text> m_text_ctrl;
};
