/*
 * Shows a short message on a front canvas for two seconds. Toast::show builds the objects when
 * there are none and otherwise reuses them, so a new message replaces the old one and restarts the
 * time.
 */
#include "engine/ui/toast.h"

#include "engine/base/clock.h"
#include "engine/scene/object.h"
#include "engine/ui/graphic.h"

namespace {
Ref<Toast> shown;

Toast& create() {
  Object& object = Object::create("toast");
  object.surviveScenes();
  object.add<Canvas>([](Canvas& canvas) { canvas.sortingLayer = SortingLayers::kFront; });
  Object& panel = Object::create("panel", &object);
  panel.setAnchors({0.5f, 0.12f}, {0.5f, 0.12f});
  panel.add<Image>([](Image& image) {
    image.color = {0, 0, 0, 0.75f};
    image.touchable = false;
  });
  Object::create("text", &panel).add<Text>([](Text& line) {
    line.touchable = false;
    line.setTags(false);
    line.setWrap(false);
    line.setAlign(Align::MiddleCenter);
  });
  return object.add<Toast>();
}
}  // namespace

void Toast::show(const std::string& text) {
  // A toast already destroyed may still be referred to, so that is asked as well.
  if (!shown || shown->destroyed()) shown = &create();
  shown->end_ = Time::real() + 2;
  Text& line = *shown->object().below<Text>();
  // The same text again just lasts longer; its panel already fits.
  if (line.text() == text) return;
  line.setText(text);
  // A text 200 wide gets a panel of 260.
  line.object().parent()->setSize({line.preferredWidth() + 60, line.preferredHeight() + 30});
}

void Toast::onFrame() {
  if (Time::real() >= end_) object().destroy();
}
