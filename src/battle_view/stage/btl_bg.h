#pragma once
#include <algorithm>

#include "engine/scene/fields.h"
#include "engine/scene/object.h"
#include "engine/ui/graphic.h"

// The background of one side.
class Btl_BG final : public Component {
 public:
  void fields(Fields& f) override { f("image", m_bg)("guide", m_guide); }

  Image& GetBG() const { return *m_bg; }
  float GetGrey() const { return m_bg->color.r; }
  void SetGrey(float grey) { m_bg->setColor({grey, grey, grey, 1}); }
  // Grows when the view is higher.
  void Fill(Rect view) {
    Object& picture = m_bg->object();
    const Rect area = picture.worldRect();
    const float middle = area.center().y, half = area.h / 2 / picture.scale().y;
    picture.setScale(std::max({1.0f, (middle - view.y) / half, (view.max().y - middle) / half}));
  }
  // The place in the world of a point that is given in fractions of what is usually seen of it.
  Vec2 GetGuidePos(Vec2 pivot) const {
    const Rect area = m_guide->rect();
    return m_guide->toWorld() * (area.min() + area.size() * pivot);
  }

 private:
  Ref<Image> m_bg;
  Ref<Object> m_guide;
};
