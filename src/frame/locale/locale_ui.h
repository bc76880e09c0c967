#pragma once
#include "engine/ui/graphic.h"

// An interface element that depends on the language.
struct LocaleUIInterface {
  virtual ~LocaleUIInterface() = default;
  virtual void UpdateLocale() = 0;  // to the language in force
  virtual void UpdateLocale(int language) = 0;

  // All below an object, inactive ones included.
  static void UpdateAll(const Object& root, int language);
};

// A text by its number. The other numbers choose the type size and the colour.
class LocaleText final : public Text, public LocaleUIInterface {
 public:
  int m_textID = -1, m_fontSizeID = -1, m_font_color_id = -1;
  void fields(Fields& f) override;
  void onCreate() override { UpdateLocale(); }
  void UpdateLocale() override;
  void UpdateLocale(int language) override;
};

// Places its element by the numbers of the table of rectangles.
class LocaleRectTransform final : public Component, public LocaleUIInterface {
 public:
  int m_pos_x_id = -1, m_pos_y_id = -1, m_size_w_id = -1, m_size_h_id = -1;
  int m_anchor_id = -1, m_pivot_id = -1;
  void fields(Fields& f) override;
  void onCreate() override { UpdateLocale(); }
  void UpdateLocale() override;
  void UpdateLocale(int language) override;
};

// The same picture in every language.
class LocaleImage final : public Image, public LocaleUIInterface {
 public:
  void UpdateLocale() override {}
  void UpdateLocale(int) override {}
};
