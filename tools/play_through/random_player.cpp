/*
 * Throws dice for one input after another and feeds them to the game directly, without the hands a
 * route uses. Each round of play() acts, lets some frames pass, starts the game again if it has
 * quit, and then watches whether anything has changed. The time of the round is booked on the
 * scene it ended in. Choices come from the player's own generator, and saves are checked before a
 * restart and at the end of play().
 */
#include "play_through/random_player.h"

#include <fmt/format.h>

#include "battle_view/battle_view.h"
#include "characters/character_manager.h"
#include "data/load_data_manager.h"
#include "engine/device/input_feed.h"
#include "engine/device/window.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "field/map_scene.h"
#include "play_through/device.h"
#include "play_through/sight.h"
#include "progress/save_data_manager.h"

namespace {
// The battle is asked for first, so it counts as such even with a map alive. "start" is whatever
// has neither, loading included.
const char* scene() {
  if (BattleView::Live()) return "battle";
  if (!MapScene::Live()) return "start";
  return Sight::isAsking() ? "screens" : "map";
}
}  // namespace

// In order of the names, as the map sorts them: 720 seconds on the map and 300 in battle give
// "battle 5, map 12".
std::string RandomPlayer::whereabouts() const {
  std::vector<std::string> shares;
  for (const auto& [name, seconds] : secondsIn_)
    shares.push_back(fmt::format("{} {:.0f}", name, seconds / 60));
  return fmt::format("{}", fmt::join(shares, ", "));
}

void RandomPlayer::play(double seconds) {
  // Starts the patience afresh, so that time played before this call doesn't count as silence.
  seenSince_ = device_.played();
  for (const double end = device_.played() + seconds; device_.played() < end;) {
    const double before = device_.played();
    act();
    // Mostly a player's pace, sometimes faster than any slide.
    device_.frames(random_.range(0, 4) == 0 ? random_.range(0, 3) : random_.range(3, 20));
    // Random input can end the game from within; the play goes on with a new start.
    if (Engine::quitting()) restart();
    watch();
    secondsIn_[scene()] += device_.played() - before;
  }
  checkSaves();
}

// The tests run from top to bottom, so the limits overlap on purpose: a throw of 6500 walks when
// the party is free on the map, and presses a key elsewhere. Of 10000 throws, 2 restart the game
// and 28 hide it.
void RandomPlayer::act() {
  const int dice = random_.range(0, 10000);
  if (dice < 2) return restart();
  if (dice < 30) return pause();
  // The title has more ways to its settings than into the game.
  if (const Button* onward = dice < 2000 ? Sight::button("column/continue") : nullptr)
    return tap(*Sight::placeToTouch(*onward));
  // Screens are easier to fall into than to leave.
  if (dice > 8500 && Sight::isAsking()) return press("Backspace");
  if (dice > 6000 && Sight::isFreeOnMap()) return walk();
  if (dice < 3500) return tapButton();
  if (dice < 4200) return drag();
  if (dice < 5700) return walk();
  pressKey();
}

Vec2 RandomPlayer::somewhere() {
  return {static_cast<float>(random_.range(0, Screen::width())),
          static_cast<float>(random_.range(0, Screen::height()))};
}

void RandomPlayer::tapButton() {
  const std::vector<Button*> buttons = Sight::buttons();
  // The upper bound is never thrown. With four buttons it is -1 to 3, so one tap in five goes
  // anywhere; without buttons it is always -1. A button with no place to touch also gives way to a
  // random place.
  const int pick = random_.range(-1, static_cast<int>(buttons.size()));
  tap(pick < 0 ? somewhere() : Sight::placeToTouch(*buttons[pick]).value_or(somewhere()));
}

void RandomPlayer::tap(Vec2 place) {
  InputFeed::touchDown(0, place);
  device_.frames(random_.range(1, 5));
  // pressKey() lets frames pass itself, so the touch lasts longer then.
  if (random_.range(0, 20) == 0) pressKey();  // with the finger still down
  InputFeed::touchUp(0, place);
}

void RandomPlayer::drag() {
  const Vec2 from = somewhere(), to = somewhere();
  const int frames = random_.range(2, 50);
  InputFeed::touchDown(0, from);
  for (int frame = 1; frame <= frames; ++frame) {
    device_.frames();
    // The finger arrives in the eighth frame and rests there: of 30 frames, 22 are spent at the
    // end. A drag of 2 frames gets a quarter of the way, and is let go at the end point all the
    // same.
    InputFeed::touchMove(0, lerp(from, to, std::min(static_cast<float>(frame) / 8, 1.0f)));
  }
  random_.range(0, 10) == 0 ? InputFeed::touchCancel(0) : InputFeed::touchUp(0, to);
}

void RandomPlayer::pressKey() {
  // Repeated names are weights: Return comes up 6 times in 17, Down and Backspace twice each.
  // Escape is kept apart, at one press in 40.
  constexpr const char* kKeys[] = {"Return",    "Return", "Return", "Return", "Return", "Return",
                                   "Up",        "Down",   "Down",   "Left",   "Right",  "Backspace",
                                   "Backspace", "Z",      "X",      "Q",      "E"};
  press(random_.range(0, 40) == 0 ? "Escape"
                                  : kKeys[random_.range(0, static_cast<int>(std::size(kKeys)))]);
}

void RandomPlayer::press(const char* key) {
  InputFeed::key(key, true);
  // One press in ten is held for 20 to 59 frames, the others for 1 to 3.
  device_.frames(random_.range(0, 10) == 0 ? random_.range(20, 60) : random_.range(1, 4));
  InputFeed::key(key, false);
}

void RandomPlayer::walk() {
  constexpr const char* kWays[] = {"Up", "Right", "Down", "Left"};
  const int way = random_.range(0, 4);
  // The second key is the same one or its neighbour, so half the walks are diagonal. The keys
  // stand in a circle, Left being followed by Up, which keeps opposite ones from being held
  // together.
  const char *first = kWays[way], *second = kWays[(way + random_.range(0, 2)) % 4];
  for (const char* key : {first, second}) InputFeed::key(key, true);
  device_.frames(random_.range(10, 90));
  for (const char* key : {first, second}) InputFeed::key(key, false);
}

void RandomPlayer::pause() {
  Window::setHidden(true);
  device_.frames();
  Window::setHidden(false);
}

void RandomPlayer::restart() {
  // Looks at what the ending game has saved before a new one starts.
  checkSaves();
  device_.start();
}

// --- what must hold

void RandomPlayer::watch() {
  constexpr double kPatience = 60;
  // The silence is measured in game time from the last change: with nothing new since second 120,
  // it fails once 180 is passed.
  if (std::string now = impression(); now != seen_) {
    seen_ = std::move(now);
    seenSince_ = device_.played();
  }
  if (device_.played() - seenSince_ > kPatience)
    throw Failure("the game has taken no input for a minute");
}

// Only what input changes: no animation and no clock.
std::string RandomPlayer::impression() {
  std::string seen;
  for (const Button* button : Sight::buttons()) seen += button->object().name;
  const CharacterManager* characters = CharacterManager::Instance();
  if (const Object* leader = characters ? characters->MainPlayer_GetTransform() : nullptr)
    seen += fmt::format("{} {}", leader->worldPosition().x, leader->worldPosition().y);
  // Two messages in a row can have the same buttons and the same place on the map; only their
  // words tell them apart.
  if (Sight::isReading())
    for (const auto& shown : Canvas::allShown())
      if (const auto* text = dynamic_cast<const Text*>(shown.graphic)) seen += text->text();
  return seen;
}

void RandomPlayer::checkSaves() {
  const LoadDataManager* data = LoadDataManager::Instance();
  if (!data || data->m_map.len() == 0) return;  // a game is checked against the tables
  // Files count from 1, the last one included. A file that doesn't exist is no failure.
  for (int file = 1; file <= SaveDataManager::SLOT_LENGTH; ++file)
    if (SaveDataManager::IsSaveDataExists(file) && !SaveDataManager::CanLoadGame(file))
      throw Failure(fmt::format("save file {} doesn't load", file));
}
