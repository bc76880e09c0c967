#pragma once
#include "engine/assets/settings.h"
#include "engine/scene/template.h"

// The configured look of the battle screen.
class BattleSceneObject final : public SettingsOf<BattleSceneObject> {
 public:
  Ref<Template> m_aly_ui, m_eny_ui;  // the windows of combatants
  // The battle begins zoomed out.
  float InitZoomRate = 0.87f, InitZoomTime = 0.25f;
  Vec2 DefaultZoomCenterViewPort{0.5f, 0.5f};
  void fields(Fields& f) override {
    f("aly_ui", m_aly_ui)("eny_ui", m_eny_ui);
    f("InitZoomRate", InitZoomRate)("InitZoomTime", InitZoomTime);
    f("DefaultZoomCenterViewPort", DefaultZoomCenterViewPort);
  }
};
