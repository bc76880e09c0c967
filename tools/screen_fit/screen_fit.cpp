#include "screen_fit/screen_fit.h"

#include <fmt/format.h>

#include <algorithm>

#include "battle_view/battle_view.h"
#include "characters/talk/hukidashi_controller.h"
#include "core/language.h"
#include "engine/engine.h"
#include "engine/scene/world.h"
#include "engine/ui/controls.h"
#include "frame/locale/jpn_hyphenation.h"
#include "frame/windows/ui_manager.h"

namespace {
using ScreenFit::pathOf;

constexpr float kSlack = 2;      // units or pixels that nobody notices
constexpr float kFaint = 0.02f;  // an opacity that nobody sees

// The least size of a text, in units of a full screen: 2 mm for a capital on a phone of 6 inches.
constexpr float kLeastSize = 36;
constexpr Vec2 kFullScreen{1920, 1080};
// What a thumb hits there has to be this large, which is 6 mm.
constexpr float kLeastTouch = 94;

// Parts of paths whose texts may be smaller.
constexpr std::string_view kSmallOnPurpose[] = {
    "tabs/row/",          // tabs step back behind the chosen one
    "Balloons/balloon/",  // speech has the size that its pages are written for
};

// These stay Japanese in every language.
constexpr std::string_view kAlwaysJapanese[] = {"・", "日本語"};

Rect common(const Rect& a, const Rect& b) {
  const Vec2 low{std::max(a.x, b.x), std::max(a.y, b.y)};
  const Vec2 high{std::min(a.max().x, b.max().x), std::min(a.max().y, b.max().y)};
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

Rect between(Vec2 a, Vec2 b) {
  return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(a.x - b.x), std::abs(a.y - b.y)};
}

// The pixels of an area of the object's own space, as far as viewports let it be seen.
Rect onWindow(const Object& object, const Rect& area, const std::optional<Rect>& clip) {
  Rect world = between(object.toWorld() * area.min(), object.toWorld() * area.max());
  if (clip) world = common(world, *clip);
  if (world.w <= 0 || world.h <= 0) return {};
  const Canvas& canvas = *object.above<Canvas>();
  return between(canvas.worldToWindow(world.min()), canvas.worldToWindow(world.max()));
}

bool leavesWindow(const Rect& pixels) {
  return pixels.w > 0 &&
         (pixels.x < -kSlack || pixels.y < -kSlack || pixels.max().x > Screen::size().x + kSlack ||
          pixels.max().y > Screen::size().y + kSlack);
}

// What stands on a stage of the battle goes in and out of view as its camera travels.
bool leavesWindow(const Object& object, const Rect& pixels) {
  const Canvas& canvas = *object.above<Canvas>();
  return (canvas.place != Canvas::Place::World || !canvas.camera) && leavesWindow(pixels);
}

bool hasJapanese(std::string text) {
  for (std::string_view word : kAlwaysJapanese)
    for (size_t at; (at = text.find(word)) != text.npos;) text.erase(at, word.size());
  for (size_t i = 0; i + 1 < text.size(); ++i) {
    const auto lead = static_cast<uint8_t>(text[i]), next = static_cast<uint8_t>(text[i + 1]);
    const bool kana = lead == 0xe3 && next >= 0x81 && next <= 0x83;
    if (kana || (lead >= 0xe4 && lead <= 0xe9)) return true;
  }
  return false;
}

// How large a text is seen, in units of a full screen: whatever scale it stands on.
float seenSize(const Text& text) {
  const Canvas& canvas = *text.object().above<Canvas>();
  const Affine toWorld = text.object().toWorld();
  const Vec2 top = canvas.worldToWindow(toWorld * Vec2{0, static_cast<float>(text.size())});
  const Vec2 share = Screen::size() / kFullScreen;
  return (top - canvas.worldToWindow(toWorld * Vec2{})).length() / std::min(share.x, share.y);
}

bool isTooSmall(const Text& text) {
  const std::string path = ScreenFit::pathOf(text.object());
  return seenSize(text) < kLeastSize - 0.5f &&
         std::ranges::none_of(kSmallOnPurpose,
                              [&](auto part) { return path.find(part) != path.npos; });
}

void checkText(const Text& text, const std::optional<Rect>& clip, std::vector<std::string>& found) {
  const Object& object = text.object();
  const Rect extent = text.extent(), pixels = onWindow(object, extent, clip);
  if (text.text().empty() || pixels.w <= 0) return;
  auto report = [&](const std::string& fault) {
    found.push_back(fmt::format("{}: \"{}\" {}", pathOf(object), text.text(), fault));
  };
  Vec2 area = object.size();
  if (object.get<JpnHyphenation>() && text.text().ends_with("。"))
    area.x += static_cast<float>(text.size());  // the full stop hangs into the margin
  if (!text.overflows && (extent.w > area.x + kSlack || extent.h > area.y + kSlack))
    report(fmt::format("needs {:.0f}x{:.0f} and has {:.0f}x{:.0f}", extent.w, extent.h, area.x,
                       area.y));
  if (isTooSmall(text))
    report(fmt::format("is too small to read: {:.0f}, not {}", seenSize(text), kLeastSize));
  if (leavesWindow(object, pixels)) report("leaves the window");
  if (text.text().find("【") != std::string::npos) report("holds a placeholder");
  if (Language::current() != eLocaleLanguage::JP && hasJapanese(text.text())) report("is Japanese");
}

struct ShownButton {
  const Object* object;
  Rect pixels;
  bool whole;  // no viewport cuts it
};

// Whether a finger gets to it anywhere, past the windows and filters above it.
bool canBeTouched(const ShownButton& button) {
  for (Vec2 share : {Vec2{0.5f, 0.5f}, {0.1f, 0.1f}, {0.9f, 0.1f}, {0.1f, 0.9f}, {0.9f, 0.9f}}) {
    const std::vector<Object*> hits =
        Pointer::hitsAt(button.pixels.min() + button.pixels.size() * share);
    if (!hits.empty() && Pointer::handlerOf<ClickHandler>(hits.front()) == button.object)
      return true;
  }
  return false;
}

// How far a finger may stray around the middle of a button, in units of a full screen.
Vec2 touchedSize(const ShownButton& button) {
  const auto reach = [&](Vec2 step) {
    float way = 0;
    for (Vec2 at = button.pixels.center(); way < 100; at = at + step, way += 1) {
      const std::vector<Object*> hits = Pointer::hitsAt(at);
      if (hits.empty() || Pointer::handlerOf<ClickHandler>(hits.front()) != button.object) break;
    }
    return way;
  };
  const Vec2 share = Screen::size() / kFullScreen;
  return Vec2{reach({1, 0}) + reach({-1, 0}), reach({0, 1}) + reach({0, -1})} /
         std::min(share.x, share.y);
}

bool isBelow(const Object* inner, const Object* outer) {
  while (inner && inner != outer) inner = inner->parent();
  return inner;
}

void checkThumb(const ShownButton& button, std::vector<std::string>& found) {
  // What a message box covers in part waits until it is closed.
  const UIManager* ui = UIManager::Instance();
  if (!button.whole || (ui && ui->SysMes_IsEnabled() && !isBelow(button.object, &ui->object())))
    return;
  const Vec2 size = touchedSize(button);
  if (std::min(size.x, size.y) < kLeastTouch)
    found.push_back(fmt::format("{} is too small for a thumb: {:.0f}x{:.0f}",
                                pathOf(*button.object), size.x, size.y));
}

// A filter behind a window is a button too, but nobody takes it for one.
bool isBackdrop(const Rect& pixels) {
  return pixels.w >= 0.9f * Screen::size().x && pixels.h >= 0.9f * Screen::size().y;
}

void checkButtons(std::vector<ShownButton> buttons, std::vector<std::string>& found) {
  for (const ShownButton& button : buttons)
    if (leavesWindow(*button.object, button.pixels))
      found.push_back(pathOf(*button.object) + " leaves the window");

  std::erase_if(buttons, [](const ShownButton& button) { return !canBeTouched(button); });
  for (const ShownButton& button : buttons) checkThumb(button, found);

  for (auto a = buttons.begin(); a != buttons.end(); ++a) {
    for (auto b = a + 1; b != buttons.end(); ++b) {
      const Rect both = common(a->pixels, b->pixels);
      const bool nested = isBelow(a->object, b->object) || isBelow(b->object, a->object);
      if (both.w > kSlack && both.h > kSlack && !nested)
        found.push_back(
            fmt::format("{} and {} lie over each other", pathOf(*a->object), pathOf(*b->object)));
    }
  }
}

// A balloon hangs in the world, and whatever fills the window lies over that.
void checkSpeech(const std::vector<Canvas::Shown>& all, std::vector<std::string>& found) {
  for (const HukidashiController* balloon : World::all<HukidashiController>()) {
    if (!balloon->IsActive() || balloon->CheckStaging()) continue;
    const Object& window = *balloon->object().find("window");
    const Rect pixels = onWindow(window, window.rect(), std::nullopt);
    auto report = [&](const std::string& fault) {
      found.push_back(fmt::format("the balloon \"{}\" {}", balloon->GetMessage()->text(), fault));
    };
    if (leavesWindow(pixels)) report("leaves the window");
    for (const auto& [graphic, opacity, clip] : all) {
      const Object& object = graphic->object();
      if (!Canvas::isOnWindow(object) || opacity * graphic->color.a < kFaint ||
          dynamic_cast<const TouchArea*>(graphic))
        continue;
      const Rect above = onWindow(object, object.rect(), clip), both = common(pixels, above);
      if (both.w > kSlack && both.h > kSlack && !isBackdrop(above))
        report("lies under " + pathOf(object));
    }
  }
}
}  // namespace

std::string ScreenFit::pathOf(const Object& object) {
  return object.parent() ? pathOf(*object.parent()) + "/" + object.name : object.name;
}

std::vector<std::string> ScreenFit::misfits() {
  std::vector<std::string> found;
  std::vector<ShownButton> buttons;
  const std::vector<Canvas::Shown> all = Canvas::allShown();
  for (const auto& [graphic, opacity, clip] : all) {
    if (opacity < kFaint) continue;
    const auto* text = dynamic_cast<const Text*>(graphic);
    if (text && text->color.a >= kFaint) checkText(*text, clip, found);

    const Button* button = graphic->object().above<Button>();
    if (!button || !button->reacts()) continue;
    const Object& object = button->object();
    const Rect pixels = onWindow(object, object.rect(), clip);
    const bool known = std::ranges::any_of(buttons, [&](auto& b) { return b.object == &object; });
    if (!known && pixels.w > 0 && !isBackdrop(pixels))
      buttons.push_back({&object, pixels, pixels == onWindow(object, object.rect(), {})});
  }
  checkButtons(std::move(buttons), found);
  checkSpeech(all, found);
  return found;
}

std::vector<std::string> ScreenFit::unseenHits() {
  constexpr float kRead = 0.5f;  // the opacity from which on one reads a number
  std::vector<std::string> found;
  const BattleView* view = BattleView::Live();
  for (bool aly : {true, false}) {
    if (!view) break;
    const Rect seen = view->Cameras().GetCamera(aly).view();
    auto isUnseen = [&](const Image* digit) {
      return digit->color.a > kRead && !seen.contains(digit->object().worldPosition());
    };
    if (std::ranges::any_of(view->GetNumberCtrl(aly).object().allBelow<Image>(), isUnseen))
      found.push_back(fmt::format("a number over {} is out of view", aly ? "an ally" : "an enemy"));
  }
  return found;
}

void ScreenFit::inEveryShape(const std::function<void()>& step,
                             const std::function<void(const std::string&)>& look) {
  struct Shape {
    const char* name;
    int width, height;
  };
  auto take = [&](int width, int height) {
    Screen::resize(width, height);
    for (int frame = 0; frame < 2; ++frame) step();  // the second one sees the new sizes
  };
  const int width = Screen::width(), height = Screen::height();
  for (const Shape& shape : {Shape{"16x9", 1280, 720}, {"4x3", 1280, 960}, {"20x9", 1600, 720}}) {
    take(shape.width, shape.height);
    look(shape.name);
  }
  take(width, height);
}
