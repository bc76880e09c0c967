#pragma once
#include <string>

#include "engine/scene/object.h"
#include "engine/ui/graphic.h"

// A line across the battle screen, for announcements.
class HeaderMessage final : public Component {
 public:
  void fields(Fields& f) override;

  void HeaderMes_SetEnable(bool enable) { m_header_mes_group->object().setActive(enable); }
  bool HeaderMes_CheckEnable() const { return m_header_mes_group->object().isActive(); }
  void HeaderMes_SetAlpha(float alpha) { m_header_mes_group->opacity = alpha; }
  float HeaderMes_GetAlpha() const { return m_header_mes_group->opacity; }
  void HeaderMes_Register(const std::string& text, bool alpha_reset);

 private:
  Ref<Group> m_header_mes_group;
  Ref<Text> m_text;
};
