#pragma once
#include <functional>
#include <string>
#include <vector>

class Object;

// Looks over the screen as a careful tester would, for the tests and the play-through.
namespace ScreenFit {

// One line for each of these among what is visible now:
// - a text larger than its area, unless its layout says overflows="true"
// - a text too small to read on a phone
// - a text or a button that leaves the window
// - a placeholder left in a text, or Japanese in English play
// - two buttons that can be touched and lie over each other
// - a button that a thumb would miss
// - speech that leaves the window or lies under something
std::vector<std::string> misfits();

// One line for each side of a battle where something of a hit can't be seen: a number, or who is
// struck. Unlike the misfits, that is for every frame.
std::vector<std::string> unseenHits();

std::string pathOf(const Object& object);  // from its root, as the lines name it

// Gives the window the shapes 16:9, 4:3 and 20:9 in turn, then its own again. `step` runs a frame.
void inEveryShape(const std::function<void()>& step,
                  const std::function<void(const std::string& shape)>& look);

}  // namespace ScreenFit
