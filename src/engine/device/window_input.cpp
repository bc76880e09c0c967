/*
 * Turns SDL's events and the state of the game pads into calls of InputFeed. take() handles one
 * event: mouse and fingers become numbered touches through a shared list, keys and text are passed
 * on, and a pad that comes or goes changes the list of pads. Buttons and axes of the pads don't
 * come from events; readPads() polls them and merges all pads into one set of values. SDL must be
 * running before open(), and close() has to come before SDL ends, because it closes the pads.
 */
#include "engine/device/window_input.h"

#include <optional>

#include "engine/device/input_feed.h"
#include "engine/engine.h"

namespace {
// Lets the mouse take its number from the same list as the fingers.
constexpr SDL_FingerID kMouse = -1;
// Who touches: the place in this list is the finger's number.
std::vector<std::optional<SDL_FingerID>> fingers;
// Opened by addPad(), closed by removePad() or close(); never holds null.
std::vector<SDL_GameController*> pads;

// Gives the finger's number, or -1 for an unknown id. With `add`, an unknown id takes the first
// free place, or a new one at the end. Numbers hold while others change: when 0 and 1 touch and 0
// is lifted, 1 stays 1 and the next touch becomes 0.
int numberOf(SDL_FingerID id, bool add = false) {
  auto place = std::find(fingers.begin(), fingers.end(), id);
  if (place == fingers.end() && add) {
    place = std::find(fingers.begin(), fingers.end(), std::nullopt);
    // Growing the list makes old iterators invalid, so the one returned is used from here on.
    if (place == fingers.end()) place = fingers.emplace(place);
    *place = id;
  }
  return place == fingers.end() ? -1 : static_cast<int>(place - fingers.begin());
}

// Empties the place but leaves it in the list, since erasing it would renumber the fingers behind
// it. The number is returned for the touch's last event.
int remove(SDL_FingerID id) {
  int number = numberOf(id);
  if (number >= 0) fingers[number].reset();
  return number;
}

// From fractions of the window, y downwards, to the pixel there.
Vec2 place(float x, float y) {
  // The last pixel is one less than the size, and a fraction of 1 must not go beyond it. With a
  // height of 600, y = 0.25 is row 150 from the top and becomes 599 - 150 = 449; y = 1 becomes 0.
  Vec2 last = Screen::size() - Vec2{1, 1};
  return {std::clamp(std::floor(x * Screen::size().x), 0.0f, last.x),
          last.y - std::clamp(std::floor(y * Screen::size().y), 0.0f, last.y)};
}

Vec2 mousePlace(uint32_t windowId, int x, int y) {
  int w = 1, h = 1;
  SDL_GetWindowSize(SDL_GetWindowFromID(windowId), &w, &h);
  // The half aims at the middle of the mouse's point, as a dense display has several pixels to
  // each. In a window of 400 points and 1200 pixels, x = 10 gives 10.5 / 400 * 1200 = 31.5, so
  // pixel 31.
  return place((static_cast<float>(x) + 0.5f) / static_cast<float>(w),
               (static_cast<float>(y) + 0.5f) / static_cast<float>(h));
}

void takeMouse(const SDL_Event& event) {
  if (event.type == SDL_MOUSEMOTION) {
    // The mouse has a number only while its left button is held; at other times this passes on -1.
    InputFeed::touchMove(numberOf(kMouse),
                         mousePlace(event.motion.windowID, event.motion.x, event.motion.y));
  } else if (event.type == SDL_MOUSEWHEEL) {
    InputFeed::wheel(event.wheel.preciseY,
                     mousePlace(event.wheel.windowID, event.wheel.mouseX, event.wheel.mouseY));
  } else if (event.button.button == SDL_BUTTON_LEFT) {
    Vec2 at = mousePlace(event.button.windowID, event.button.x, event.button.y);
    if (event.type == SDL_MOUSEBUTTONDOWN) {
      InputFeed::touchDown(numberOf(kMouse, true), at);
    } else {
      InputFeed::touchUp(remove(kMouse), at);
    }
  }
}

// The usual pads without a known layout: their triggers are axes that lie between those of the two
// sticks, or buttons behind the shoulders, or there are none.
std::string usualLayout(int device) {
  // Opened just to be counted. If that fails, both counts are 0 and the layout without triggers is
  // chosen.
  SDL_Joystick* pad = SDL_JoystickOpen(device);
  const int axes = pad ? SDL_JoystickNumAxes(pad) : 0,
            buttons = pad ? SDL_JoystickNumButtons(pad) : 0;
  SDL_JoystickClose(pad);
  // The direction pad is hat 0, whose bits 1, 2, 4 and 8 mean up, right, down and left.
  std::string layout =
      "a:b0,b:b1,x:b2,y:b3,leftshoulder:b4,rightshoulder:b5,leftx:a0,lefty:a1,"
      "dpup:h0.1,dpright:h0.2,dpdown:h0.4,dpleft:h0.8,";
  if (axes >= 6)
    return layout +
           "lefttrigger:a2,righttrigger:a5,rightx:a3,righty:a4,back:b6,start:b7,"
           "leftstick:b9,rightstick:b10";
  // Here the triggers take b6 and b7, which moves back and start on to b8 and b9.
  if (buttons >= 10)
    return layout +
           "lefttrigger:b6,righttrigger:b7,rightx:a2,righty:a3,back:b8,start:b9,"
           "leftstick:b10,rightstick:b11";
  return layout + "rightx:a2,righty:a3,back:b6,start:b7";
}

void addPad(int device) {
  // A pad present at the start can come twice, from open() and from its own event. Listing it
  // twice would also close it twice.
  if (SDL_GameControllerFromInstanceID(SDL_JoystickGetDeviceInstanceID(device))) return;
  if (!SDL_IsGameController(device)) {
    char id[64];
    SDL_JoystickGetGUIDString(SDL_JoystickGetDeviceGUID(device), id, sizeof id);
    // SDL opens a joystick as a game controller only if it knows a mapping for it, and finds that
    // by the GUID at its beginning.
    SDL_GameControllerAddMapping((std::string(id) + ",Joystick," + usualLayout(device)).c_str());
  }
  SDL_GameController* pad = SDL_GameControllerOpen(device);
  if (!pad) return;
  pads.push_back(pad);
  const char* name = SDL_JoystickNameForIndex(device);
  InputFeed::connectJoystick(name ? name : "Joystick");
}

void removePad(SDL_JoystickID id) {
  // An id that belongs to no open pad gives null, which isn't in the list, so the event is
  // ignored.
  auto pad = std::find(pads.begin(), pads.end(), SDL_GameControllerFromInstanceID(id));
  if (pad == pads.end()) return;
  // The name belongs to the joystick, so it has to be used before the pad is closed.
  const char* name = SDL_JoystickName(SDL_GameControllerGetJoystick(*pad));
  InputFeed::disconnectJoystick(name ? name : "Joystick");
  SDL_GameControllerClose(*pad);
  pads.erase(pad);
  if (pads.empty()) {  // nobody reads what it held
    for (int i = 0; i < 10; ++i) InputFeed::joystickButton(i, false);
    for (const char* axis :
         {"Xaxis", "Yaxis", "3rdAxis", "4thAxis", "5thAxis", "6thAxis", "7thAxis", "8thAxis"})
      InputFeed::joystickAxis(axis, 0);
  }
}

bool held(SDL_GameControllerButton button) {
  return std::any_of(pads.begin(), pads.end(), [&](SDL_GameController* pad) {
    return SDL_GameControllerGetButton(pad, button) != 0;
  });
}

// Of all pads, the one that is pushed furthest. Sticks never come back to exactly the middle.
float pushed(SDL_GameControllerAxis axis) {
  constexpr float kRest = 0.12f;
  float furthest = 0;
  for (SDL_GameController* pad : pads) {
    float value = static_cast<float>(SDL_GameControllerGetAxis(pad, axis)) / 32767;
    // Compared by amount but kept with its sign: of 0.5 and -0.8, -0.8 wins. A value of 0.1
    // doesn't pass kRest and leaves exactly 0, while 0.13 passes unchanged.
    if (std::abs(value) > std::max(kRest, std::abs(furthest))) furthest = value;
  }
  // SDL's axes go down to -32768, which divided by 32767 is a little below -1.
  return std::clamp(furthest, -1.0f, 1.0f);
}
}  // namespace

void WindowInput::open() {
  // Where SDL can bring up a keyboard on the screen, the keyboard isn't listed as a joystick.
  if (SDL_HasScreenKeyboardSupport()) InputFeed::disconnectJoystick(std::string(Input::kKeyboard));
  for (int i = 0; i < SDL_NumJoysticks(); ++i) addPad(i);
  SDL_StopTextInput();  // else the input method would take the keys of the game
}

void WindowInput::close() {
  for (SDL_GameController* pad : pads) SDL_GameControllerClose(pad);
  pads.clear();
  fingers.clear();
}

void WindowInput::take(const SDL_Event& event) {
  switch (event.type) {
    case SDL_MOUSEMOTION:
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
    case SDL_MOUSEWHEEL:
      return takeMouse(event);
    case SDL_FINGERDOWN:
      // Only the beginning of a touch may add a number; motion and lifting look for the one it
      // has.
      return InputFeed::touchDown(numberOf(event.tfinger.fingerId, true),
                                  place(event.tfinger.x, event.tfinger.y));
    case SDL_FINGERMOTION:
      return InputFeed::touchMove(numberOf(event.tfinger.fingerId),
                                  place(event.tfinger.x, event.tfinger.y));
    case SDL_FINGERUP:
      // The number is free again at once, so the next finger may get it.
      return InputFeed::touchUp(remove(event.tfinger.fingerId),
                                place(event.tfinger.x, event.tfinger.y));
    case SDL_KEYDOWN:
    case SDL_KEYUP: {
      SDL_Keycode key = event.key.keysym.sym;
      // The phone's back key goes on under Escape's name, and the two can't be told apart
      // afterwards.
      InputFeed::key(key == SDLK_AC_BACK ? "Escape" : SDL_GetKeyName(key),
                     event.type == SDL_KEYDOWN);
      return;
    }
    case SDL_TEXTINPUT:
      return InputFeed::type(event.text.text);
    case SDL_TEXTEDITING:
      return InputFeed::compose(event.edit.text);
    case SDL_JOYDEVICEADDED:
      // For a pad that is added, `which` is its index among the devices; for one that is removed,
      // it is the instance id. The two must not be mixed up.
      return addPad(event.jdevice.which);
    case SDL_CONTROLLERDEVICEREMOVED:
      return removePad(event.cdevice.which);
  }
}

void WindowInput::readPads() {
  // Nothing needs sending here: removePad() set everything to rest when the last pad went.
  if (pads.empty()) return;
  constexpr SDL_GameControllerButton kButtons[] = {SDL_CONTROLLER_BUTTON_A,
                                                   SDL_CONTROLLER_BUTTON_B,
                                                   SDL_CONTROLLER_BUTTON_X,
                                                   SDL_CONTROLLER_BUTTON_Y,
                                                   SDL_CONTROLLER_BUTTON_LEFTSHOULDER,
                                                   SDL_CONTROLLER_BUTTON_RIGHTSHOULDER,
                                                   SDL_CONTROLLER_BUTTON_BACK,
                                                   SDL_CONTROLLER_BUTTON_START,
                                                   SDL_CONTROLLER_BUTTON_LEFTSTICK,
                                                   SDL_CONTROLLER_BUTTON_RIGHTSTICK};
  // The place in kButtons is the number that the game sees, so their order matters: A is 0,
  // pressing the right stick is 9.
  for (int i = 0; i < 10; ++i) InputFeed::joystickButton(i, held(kButtons[i]));

  InputFeed::joystickAxis("Xaxis", pushed(SDL_CONTROLLER_AXIS_LEFTX));
  InputFeed::joystickAxis("Yaxis", pushed(SDL_CONTROLLER_AXIS_LEFTY));
  InputFeed::joystickAxis("3rdAxis", pushed(SDL_CONTROLLER_AXIS_RIGHTX));
  InputFeed::joystickAxis("4thAxis", pushed(SDL_CONTROLLER_AXIS_RIGHTY));
  // Two opposite buttons make an axis of -1, 0 or 1; both held together give 0.
  auto between = [](SDL_GameControllerButton less, SDL_GameControllerButton more) {
    return static_cast<float>(held(more) - held(less));
  };
  InputFeed::joystickAxis(
      "5thAxis", between(SDL_CONTROLLER_BUTTON_DPAD_LEFT, SDL_CONTROLLER_BUTTON_DPAD_RIGHT));
  InputFeed::joystickAxis("6thAxis",
                          between(SDL_CONTROLLER_BUTTON_DPAD_UP, SDL_CONTROLLER_BUTTON_DPAD_DOWN));
  InputFeed::joystickAxis("7thAxis", pushed(SDL_CONTROLLER_AXIS_TRIGGERLEFT));
  InputFeed::joystickAxis("8thAxis", pushed(SDL_CONTROLLER_AXIS_TRIGGERRIGHT));
}

void WindowInput::vibrate(float heavy, float light, float seconds) {
  auto strength = [](float rate) {
    // Limited first, since a number too large for 16 bits can't be converted properly. 0.5 becomes
    // 32767, and anything above 1 becomes 65535.
    return static_cast<uint16_t>(std::clamp(rate, 0.0f, 1.0f) * 65535);
  };
  // SDL counts in milliseconds: 0.25 becomes 250, and a negative time becomes 0.
  const auto time = static_cast<uint32_t>(std::max(seconds, 0.0f) * 1000);
  for (SDL_GameController* pad : pads)
    SDL_GameControllerRumble(pad, strength(heavy), strength(light), time);
}

void WindowInput::cancelTouches() {
  for (size_t i = 0; i < fingers.size(); ++i) InputFeed::touchCancel(static_cast<int>(i));
  // A finger still on the glass is unknown from now on: its motion and lifting are passed on as -1
  // until it touches anew.
  fingers.clear();
}
