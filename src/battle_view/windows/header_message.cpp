#include "battle_view/windows/header_message.h"

#include "engine/scene/fields.h"
#include "engine/scene/needed.h"

void HeaderMessage::fields(Fields& f) {
  needed(f)("group", m_header_mes_group)("text", m_text);
}

void HeaderMessage::HeaderMes_Register(const std::string& text, bool alpha_reset) {
  constexpr float MIN_WIDTH = 800, MARGINS = 300;
  m_text->setText(text);
  Object& header = m_header_mes_group->object();
  header.setSize({std::max(MIN_WIDTH, m_text->preferredWidth() + MARGINS), header.size().y});
  if (alpha_reset) HeaderMes_SetAlpha(0);
}
