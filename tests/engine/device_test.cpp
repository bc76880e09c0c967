/*
 * Puts SDL events into the queue and checks what Input reports in the next frame. finger() and
 * mouse() each push one event and step, so its effect can be read right after the call. The pad
 * test attaches virtual joysticks to SDL and changes their axes and buttons.
 */
#include <SDL.h>

#include "engine/device/input.h"
#include "support/game_test.h"

namespace {
using Input::Phase;

// What the window tells reaches the frame.
struct DeviceTest : GameTest {
  void finger(uint32_t type, float x, float y) {
    SDL_Event event{};
    event.type = type;
    event.tfinger.fingerId = 7;
    // SDL gives finger places as fractions of the window, counted from its upper left corner.
    event.tfinger.x = x;
    event.tfinger.y = y;
    SDL_PushEvent(&event);
    step();
  }
  void mouse(uint32_t type, int x, int y) {
    SDL_Event event{};
    event.type = type;
    if (type == SDL_MOUSEMOTION) {
      event.motion.windowID = window;
      event.motion.x = x;
      event.motion.y = y;
    } else {
      event.button.windowID = window;
      event.button.button = SDL_BUTTON_LEFT;
      event.button.x = x;
      event.button.y = y;
    }
    SDL_PushEvent(&event);
    step();
  }
  // Initialised after the GameTest base was constructed, which is when a current window exists.
  uint32_t window = SDL_GetWindowID(SDL_GL_GetCurrentWindow());
};

TEST_F(DeviceTest, FingersAndTheMouseTouchPixels) {
  const Vec2 size = Screen::size();
  finger(SDL_FINGERDOWN, 0.25f, 0);
  mouse(SDL_MOUSEBUTTONDOWN, 30, 20);
  ASSERT_EQ(Input::touches().size(), 2);
  // Input counts pixels from the bottom: the top row is size.y - 1, and the mouse's 20 becomes
  // size.y - 1 - 20.
  EXPECT_EQ(Input::touches()[0].position, (Vec2{size.x / 4, size.y - 1}));
  EXPECT_EQ(Input::touches()[1].position, (Vec2{30, size.y - 21}));
  finger(SDL_FINGERUP, 0.25f, 0);
  // An ended touch stays in the list for one frame. After that the mouse moves up to index 0 but
  // keeps its finger number 1.
  EXPECT_EQ(Input::touches()[0].phase, Phase::Ended);
  mouse(SDL_MOUSEMOTION, 40, 20);
  ASSERT_EQ(Input::touches().size(), 1);
  EXPECT_EQ(Input::touches()[0].finger, 1);
  EXPECT_EQ(Input::touches()[0].position, (Vec2{40, size.y - 21}));
}

TEST_F(DeviceTest, AWindowWithoutFocusHoldsNothing) {
  mouse(SDL_MOUSEBUTTONDOWN, 30, 20);
  SDL_Event event{};
  event.type = SDL_WINDOWEVENT;
  event.window.windowID = window;
  event.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
  SDL_PushEvent(&event);
  step();
  ASSERT_EQ(Input::touches().size(), 1);
  EXPECT_EQ(Input::touches()[0].phase, Phase::Cancelled);
  mouse(SDL_MOUSEMOTION, 40, 20);  // the button is still down
  EXPECT_TRUE(Input::touches().empty());
}

TEST_F(DeviceTest, KeysHaveTheirPrintedNames) {
  for (auto [code, name] :
       {std::pair{SDLK_AC_BACK, "Escape"}, {SDLK_a, "A"}, {SDLK_KP_ENTER, "Keypad Enter"}})
    for (const bool down : {true, false}) {
      SDL_Event event{};
      event.type = down ? SDL_KEYDOWN : SDL_KEYUP;
      event.key.keysym.sym = code;
      SDL_PushEvent(&event);
      step();
      EXPECT_EQ(Input::key(name), down) << name;
    }
}

// Its triggers are buttons, or axes that rest at their lower end.
TEST_F(DeviceTest, APadThatNobodyKnowsHasItsTriggers) {
  // Without this hint SDL ignores joysticks while the window lacks the focus.
  SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
  ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER), 0);
  for (const bool axes : {false, true}) {
    SCOPED_TRACE(axes ? "axes" : "buttons");
    SDL_VirtualJoystickDesc kind{};
    kind.version = SDL_VIRTUAL_JOYSTICK_DESC_VERSION;
    kind.naxes = axes ? 6 : 4;
    kind.nbuttons = axes ? 11 : 12;
    kind.nhats = 1;
    kind.vendor_id = 0x79;
    kind.product_id = axes ? 1 : 2;
    const int device = SDL_JoystickAttachVirtualEx(&kind);
    ASSERT_GE(device, 0) << SDL_GetError();
    // A pad with a known mapping would be read as a game controller and miss the case tested here.
    ASSERT_FALSE(SDL_IsGameController(device));
    SDL_Joystick* pad = SDL_JoystickOpen(device);
    // A virtual axis starts in its middle, which would look like a half pressed trigger. -32768 is
    // its rest and has to read as 0, and 32767 as 1.
    for (int axis : {2, 5})
      if (axes) SDL_JoystickSetVirtualAxis(pad, axis, -32768);
    step(3);
    EXPECT_EQ(Input::axis("7thAxis"), 0);
    if (axes)
      SDL_JoystickSetVirtualAxis(pad, 2, 32767);
    else
      SDL_JoystickSetVirtualButton(pad, 6, 1);
    step(2);
    EXPECT_EQ(Input::axis("7thAxis"), 1);
    EXPECT_EQ(Input::axis("8thAxis"), 0);
    SDL_JoystickClose(pad);
    SDL_JoystickDetachVirtual(device);
    step(2);
    EXPECT_EQ(Input::axis("7thAxis"), 0) << "nobody holds it any more";
  }
}
}  // namespace
