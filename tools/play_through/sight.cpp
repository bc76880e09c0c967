/*
 * Answers questions about the running game from its live objects: which buttons a finger reaches,
 * which list has the input, and what the game waits for. Nothing is kept between calls, so an
 * answer holds for the moment of the call. The questions about buttons and rows rest on
 * placeToTouch, which asks the pointer's own hit test instead of trusting that an object exists.
 * The questions about waiting read the game's managers, and isFreeOnMap combines three of the
 * others.
 */
#include "play_through/sight.h"

#include <fmt/format.h>

#include <algorithm>

#include "characters/character_manager.h"
#include "characters/talk/hukidashi_manager.h"
#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "field/map_scene.h"
#include "field/objects/warp_ui_controller.h"
#include "field/riding/map_riding.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_rock_controller.h"
#include "frame/lists/btn_scroll.h"
#include "frame/lists/parent_btn_scroll.h"
#include "frame/scenes/loading_manager.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_scene_manager.h"
#include "screen_fit/screen_fit.h"
#include "script/event_manager.h"

namespace {
// The slash put before both makes the match begin at a whole name: "ok" fits "window/ok" but not
// "window/book", and a path that starts at the root still fits.
bool isAt(const Object& object, const std::string& path) {
  return ("/" + ScreenFit::pathOf(object)).ends_with("/" + path);
}

// Whether it lies in a view that a finger can scroll now.
bool canBeScrolledTo(const Button& button) {
  // The view above the frontmost hit has to be the button's own nearest one. A window on top that
  // has another view, or none, makes the answer no.
  const ScrollView* view = button.object().above<ScrollView>();
  if (!view || !button.reacts()) return false;
  const std::vector<Object*> hits = Pointer::hitsAt(Sight::placeOf(view->object()));
  return !hits.empty() && hits.front()->above<ScrollView>() == view;
}
}  // namespace

// --- buttons

Vec2 Sight::placeOf(const Object& object) {
  // The object has to stand below a canvas, as the result is not tested here.
  return object.above<Canvas>()->worldToWindow(object.toWorld() * object.rect().center());
}

std::optional<Vec2> Sight::placeToTouch(const Button& button) {
  const Object& object = button.object();
  const Canvas* canvas = object.above<Canvas>();
  if (!canvas || !button.reacts() || !Pointer::enabled()) return std::nullopt;
  // Something may cover the middle alone, so four more points follow: above and below it, then 5%
  // in from either side, which is 10 units on a button 200 wide.
  for (Vec2 share : {Vec2{0.5f, 0.5f}, {0.5f, 0.8f}, {0.5f, 0.2f}, {0.05f, 0.5f}, {0.95f, 0.5f}}) {
    const Vec2 place =
        canvas->worldToWindow(object.toWorld() * (object.rect().min() + object.size() * share));
    const std::vector<Object*> hits = Pointer::hitsAt(place);
    // The frontmost hit need not be the button itself; what counts is which object would handle
    // its click.
    if (!hits.empty() && Pointer::handlerOf<ClickHandler>(hits.front()) == &object) return place;
  }
  return std::nullopt;
}

std::vector<Button*> Sight::buttons() {
  std::vector<Button*> found = World::all<Button>();
  std::erase_if(found, [](const Button* button) { return !placeToTouch(*button); });
  return found;
}

Button* Sight::button(const std::string& path) {
  Button* hidden = nullptr;
  for (Button* button : World::all<Button>()) {
    // Comparing the last name first spares building the whole path, which climbs through the
    // parents.
    if (!path.ends_with(button->object().name) || !isAt(button->object(), path)) continue;
    // A button within reach ends the search at once. One that must be scrolled to is only
    // remembered, in case no other fits.
    if (placeToTouch(*button)) return button;
    if (canBeScrolledTo(*button)) hidden = button;
  }
  return hidden;
}

// Of several with the same code the narrowest wins, on a tie the first one found. Null means that
// none can be touched.
Button* Sight::buttonWithCode(int unique) {
  Button* found = nullptr;
  for (const Btn_Default* btn : World::all<Btn_Default>()) {
    Button* button = btn->object().get<Button>();
    if (btn->UniqueType != unique || !button || !placeToTouch(*button)) continue;
    // The filter behind a window may report the same, but is nobody's first choice.
    if (!found || button->object().size().x < found->object().size().x) found = button;
  }
  return found;
}

std::string Sight::describeButtons() {
  std::string lines;
  for (const Button* button : buttons()) {
    lines += "  " + ScreenFit::pathOf(button->object());
    for (const Text* text : button->object().allBelow<Text>()) lines += " \"" + text->text() + "\"";
    lines += '\n';
  }
  return lines;
}

// --- lists

std::vector<Btn_Scroll*> Sight::rows() {
  for (Btn_Scroll* row : World::all<Btn_Scroll>()) {
    const bool isListed = row->m_self_p >= 0 && row->m_btn;
    // One touchable row is enough to tell which list has the input. Its parent then yields the
    // other rows too, including those out of reach.
    if (!isListed || !placeToTouch(*row->m_btn)) continue;
    std::vector<Btn_Scroll*> all = row->object().parent()->allBelow<Btn_Scroll>();
    std::ranges::sort(all, {}, &Btn_Scroll::m_self_p);
    return all;
  }
  return {};
}

Btn_Scroll* Sight::rowAtCursor() {
  const std::vector<Btn_Scroll*> all = rows();
  const Object* cursor = !all.empty() && all[0]->m_ctrl ? all[0]->m_ctrl->GetCursor() : nullptr;
  if (!cursor) return nullptr;
  // The minimum needs at least one row. An empty list has left the cursor null, so the return
  // above covers that case.
  return std::ranges::min(all, {}, [&](const Btn_Scroll* row) {
    const Object& guide = row->m_rect ? *row->m_rect : row->object();
    return (guide.worldPosition() - cursor->worldPosition()).length();
  });
}

// One text has to equal the wanted one in full; containing it is not enough.
bool Sight::shows(const Object& object, const std::string& text) {
  return std::ranges::any_of(object.allBelow<Text>(),
                             [&](const Text* shown) { return shown->text() == text; });
}

// --- what the game waits for

bool Sight::isChangingScene() {
  // Without a scene manager the answer is yes, so a caller goes on waiting.
  const UserSceneManager* scenes = UserSceneManager::Instance();
  const LoadingManager* loading = World::first<LoadingManager>();
  const MapScene* map = MapScene::Live();
  return !scenes || scenes->IsNowSceneChange() || (loading && loading->IsNowLoading()) ||
         (map && map->Load_IsProc());
}

bool Sight::isReading() {
  const UIManager* ui = UIManager::Instance();
  if (!ui) return false;
  // A message box decides alone, whatever balloon is open: with buttons it is a matter for
  // isAsking, without them it wants to be acknowledged.
  if (ui->SysMes_IsEnabled()) return !ui->SysMes_HasButtons();
  const HukidashiManager* balloons = HukidashiManager::Instance();
  return (balloons && balloons->m_now_analyzing && balloons->CheckNowWaiting()) ||
         ui->Telop_IsShown();
}

bool Sight::isShowingPrize() {
  return World::first<Map_Item>();
}

bool Sight::isAsking() {
  const UIManager* ui = UIManager::Instance();
  if (!ui) return false;
  if (ui->Select_IsEnabled() || ui->List_IsEnabled() || ui->SysMes_HasButtons() ||
      World::first<TextEntry>())
    return true;
  const MapScene* map = MapScene::Live();
  // A message still enabled here has no buttons, so it has to be read before the map's screens can
  // ask anything.
  if (!map || ui->SysMes_IsEnabled()) return false;
  return map->GetTurnState() == MapScene::TURN_MENU || map->Screens().IsOpen() ||
         map->Screens().Save_IsEnable() || map->Widgets().WarpList().IsEnable() ||
         map->Widgets().Rock().IsEnable();
}

bool Sight::isFreeOnMap() {
  const MapScene* map = MapScene::Live();
  const EventManager* events = EventManager::Instance();
  // The test for a map comes first because the later ones call into it.
  return map && !isChangingScene() && map->GetTurnState() == MapScene::TURN_MAIN &&
         !map->Btl_IsStart() && map->Arrival().CheckMapFirstEventEnd() &&
         !map->Riding().IsStaging() && !events->IsPlaying() && !events->IsInputStop() &&
         !UIManager::Instance()->SysMes_IsEnabled() && !isShowingPrize() && !isAsking();
}
