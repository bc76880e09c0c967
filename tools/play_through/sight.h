#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"

class Btn_Scroll;

// What a player sees of the game. It only reads.
namespace Sight {

// --- buttons
std::vector<Button*> buttons();  // those that a finger gets to now
std::optional<Vec2> placeToTouch(const Button& button);
// By the end of its path: "check/window/ok". It may have to be scrolled to.
Button* button(const std::string& path);
Button* buttonWithCode(int unique);
Vec2 placeOf(const Object& object);  // its middle, in pixels of the window
std::string describeButtons();

// --- the list that has the input
std::vector<Btn_Scroll*> rows();
Btn_Scroll* rowAtCursor();
bool shows(const Object& object, const std::string& text);

// --- what the game waits for
bool isChangingScene();
bool isReading();       // a balloon, a caption or a message wants to be acknowledged
bool isShowingPrize();  // so does the panel of a new item
bool isAsking();        // a question, a list or a screen wants a decision
bool isFreeOnMap();     // the party may walk

}  // namespace Sight
