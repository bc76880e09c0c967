#pragma once
#include <optional>
#include <vector>

#include "engine/scene/fields.h"

// Keeps panels off the notch and the round corners of the display. The kinds differ in the edges
// that they mind.
class SetCanvasBounds : public Component {
 public:
  std::vector<Ref<Object>> m_TargetPanels;
  void fields(Fields& f) override { f("panels", m_TargetPanels); }
  void onCreate() override;
  static Rect GetSafeArea();

 protected:
  virtual void UppdateTargetPanels(Rect area, float w, float h);
  void SetAnchors(Vec2 min, Vec2 max);
};

class SetCanvasBounds_OnlyX final : public SetCanvasBounds {
  void UppdateTargetPanels(Rect area, float w, float h) override;
};

class SetCanvasBounds_OnlyY final : public SetCanvasBounds {
  void UppdateTargetPanels(Rect area, float w, float h) override;
};

// Gives way at the sides by a part only.
class SetCanvasBounds_RateX final : public SetCanvasBounds {
 public:
  float m_rateX = 1;
  void fields(Fields& f) override;

 private:
  void UppdateTargetPanels(Rect area, float w, float h) override;
};

// Shrinks what it moves.
class SetCanvasBounds_ScallY final : public SetCanvasBounds {
  void UppdateTargetPanels(Rect area, float w, float h) override;
};

// Moves its own element on displays with a notch. Each value counts only when it is given.
class SafeAreaCorrect final : public Component {
 public:
  std::optional<float> m_set_x, m_set_y, m_add_x, m_add_y;
  void fields(Fields& f) override;
  void onCreate() override;
};
