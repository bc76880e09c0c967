#pragma once
#include "engine/scene/fields.h"
#include "engine/ui/graphic.h"
#include "frame/layout/directional_layout_group_custom.h"

// A page of the help: a column of pictures and texts, which it fills and measures. Pages whose
// texts have placeholders derive from it.
class Help_DeltaBase : public Component {
 public:
  void fields(Fields& f) override;
  void Setup();

 protected:
  struct sWord {
    const char* placeholder;
    std::string word;
  };
  virtual void PreSet() {}
  void Replace(std::initializer_list<sWord> words);  // in every text, one after the other

 private:
  static constexpr const char* HEADER = "header";
  static constexpr float HEADER_ADD_SIZE = 80;  // around each of its pictures

  struct Help_LocaleImage {
    std::vector<Ref<Sprite>> m_locale_tex;  // by eLocaleLanguage
    void fields(Fields& f) { f("sprites", m_locale_tex); }
  };
  void SetPictures(Object& header);

  Ref<DirectionalLayoutGroupCustom> m_layout;
  std::vector<Help_LocaleImage> m_help_tex;
};

class Help_Field final : public Help_DeltaBase {
  void PreSet() override;
};
class Help_Menu final : public Help_DeltaBase {
  void PreSet() override;
};
class Help_Btl_1 final : public Help_DeltaBase {
  void PreSet() override;
};
class Help_Combo final : public Help_DeltaBase {
  void PreSet() override;
};
class Help_Buff final : public Help_DeltaBase {
  void PreSet() override;
};

// One effect on its page: a heading strip over a text.
class Help_Buff_Parts final : public Component {
 public:
  void fields(Fields& f) override { f("top", m_top)("text", m_text); }
  void Fit();  // to its text

 private:
  static constexpr float m_space = 10;
  Ref<Object> m_top;
  Ref<Text> m_text;
};
