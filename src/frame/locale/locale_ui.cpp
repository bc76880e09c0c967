/*
 * Gives texts and rectangles the values that tables hold for a language, looked up by number.
 * Elements update themselves on creation with Language::current(); UpdateAll reaches those already
 * below an object, with the language its caller names. A number of -1 means that the value isn't
 * taken from the tables and stays as it was.
 */
#include "frame/locale/locale_ui.h"

#include "data/locale_layout_names.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"

void LocaleUIInterface::UpdateAll(const Object& root, int language) {
  for (LocaleUIInterface* element : root.allBelow<LocaleUIInterface>(true))
    element->UpdateLocale(language);
}

void LocaleText::fields(Fields& f) {
  Text::fields(f);
  f.in("text")("textID", m_textID)("fontSizeID", m_fontSizeID)("fontColorID", m_font_color_id);
}

void LocaleText::UpdateLocale() {
  UpdateLocale(Language::current());
}

void LocaleText::UpdateLocale(int language) {
  if (m_textID != -1) setText(LocaleTextNames::GetLocaleText(m_textID, language));
  if (m_fontSizeID != -1) setSize(LocaleFontNames::GetLocaleFont_Size(m_fontSizeID, language));
  if (m_font_color_id != -1)
    setColor(LocaleFontNames::GetLocaleFont_Color(m_font_color_id, language));
}

void LocaleRectTransform::fields(Fields& f) {
  f("posX", m_pos_x_id)("posY", m_pos_y_id)("sizeW", m_size_w_id)("sizeH", m_size_h_id);
  f("anchor", m_anchor_id)("pivot", m_pivot_id);
}

void LocaleRectTransform::UpdateLocale() {
  UpdateLocale(Language::current());
}

void LocaleRectTransform::UpdateLocale(int language) {
  using namespace LocaleRectNames;
  Object& rect = object();
  if (m_anchor_id != -1)
    rect.setAnchors(GetLocaleRect_AnchorMin(m_anchor_id, language),
                    GetLocaleRect_AnchorMax(m_anchor_id, language));
  if (m_pivot_id != -1) rect.setPivot(GetLocaleRect_Pivot(m_pivot_id, language));
  // Read after the anchors and pivot are set, so that a side without a number is written back as
  // it then stands.
  Vec2 size = rect.sizeDelta(), pos = rect.position();
  if (m_size_w_id != -1) size.x = GetLocaleRect_Size(m_size_w_id, language).x;
  if (m_size_h_id != -1) size.y = GetLocaleRect_Size(m_size_h_id, language).y;
  // Each axis has its own number: with m_pos_x_id 5 and m_pos_y_id -1, x comes from entry 5 and y
  // stays.
  if (m_pos_x_id != -1) pos.x = GetLocaleRect_Pos(m_pos_x_id, language).x;
  if (m_pos_y_id != -1) pos.y = GetLocaleRect_Pos(m_pos_y_id, language).y;
  rect.setSizeDelta(size);
  rect.setPosition(pos);
}
