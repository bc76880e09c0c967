#pragma once
#include <string>

#include "engine/device/input.h"

// Where input comes from: the window's events, or a test's hands.
namespace InputFeed {
void touchDown(int finger, Vec2 position);
void touchMove(int finger, Vec2 position);
void touchUp(int finger, Vec2 position);
void touchCancel(int finger);
void wheel(float notches, Vec2 position);
void key(const std::string& name, bool down);  // a held key that repeats comes again
void type(const std::string& text);
void compose(const std::string& text);
void connectJoystick(const std::string& name);
void disconnectJoystick(const std::string& name);
void joystickButton(int button, bool down);
void joystickAxis(std::string_view axis, float value);

void beginFrame();  // for the engine: what came in since the last frame becomes current
void reset();
}  // namespace InputFeed
