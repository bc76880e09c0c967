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
  // Grows when the view is larger.
  void Fill(Rect view) {
    const Rect area = GetArea();
    const Vec2 below = area.center() - view.min(), above = view.max() - area.center();
    const float grown = m_bg->object().scale().y;
    m_bg->object().setScale(std::max(1.0f, std::max(below.y, above.y) / (area.h / 2) * grown));
  }
  Rect GetArea() const {  // in the world
    const Object& picture = m_bg->object();
    const Vec2 min = picture.toWorld() * picture.rect().min(),
               max = picture.toWorld() * picture.rect().max();
    return {min.x, min.y, max.x - min.x, max.y - min.y};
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
