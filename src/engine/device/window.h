#pragma once
#include "engine/base/math.h"

struct EngineOptions;

// The window (or, headless, an unseen surface) with its graphics context, and the events that reach
// it. The functions of Screen that concern the window's size and pace are here too.
namespace Window {
void open(const EngineOptions& options);  // throws when there is no display or no graphics
void close();
void pump();     // passes input on, notes size changes, pauses and the wish to quit
void present();  // shows what was drawn; waits so that a frame keeps its length
bool paused();   // hidden or minimised; on phones, the application is in the background
void setHidden(bool hidden);  // as the system does
// The input method, and on phones the keyboard on the screen, for a text at that place.
void setTextInput(bool on, Rect where);
}  // namespace Window
