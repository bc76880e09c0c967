#pragma once
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/ui/graphic.h"

// How the workshop names and colours what a remodelling changes.
namespace Remodel_Util {
// By the rows of a RemodelPlan.
constexpr int ROW_TITLES[] = {LocaleTextNames::STS_ATK_ID,   LocaleTextNames::STS_DEF_ID,
                              LocaleTextNames::STS_SPD_2_ID, LocaleTextNames::STS_MAGAZINE_ID,
                              LocaleTextNames::EQU_IDEA_ID,  LocaleTextNames::KAIZOU_PASSI_ID};

inline const Color m_dia_color = ConstantName::GetTextColor_Default();
constexpr Color HIGHER{1, 0.4f, 0.1f, 1}, LOWER{0.1f, 0.8f, 1, 1};

inline Color GetColorText(int now, int go) {
  return go > now ? HIGHER : go < now ? LOWER : Color{};
}
inline Color GetColorText_Koumoku(int now, int go) {
  return go == now ? m_dia_color : GetColorText(now, go);
}
inline Color GetColorYellor(bool on) {
  return on ? Color{0.9f, 1, 0.08f, 1} : Color{};
}

// Writes what a value will be, in the colour of its change.
inline void ShowAfter(Text& text, int now, int go) {
  text.setText(std::to_string(go));
  text.setColor(GetColorText(now, go));
}
}  // namespace Remodel_Util
