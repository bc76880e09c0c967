#pragma once
#include <SDL.h>

// Hands the window's input events and the connected game pads on to InputFeed.
namespace WindowInput {
void open();
void close();
void take(const SDL_Event& event);
void readPads();  // once a frame
void vibrate(float heavy, float light, float seconds);
void cancelTouches();
}  // namespace WindowInput
