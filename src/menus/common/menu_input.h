#pragma once
#include <string>

#include "frame/buttons/btn_event.h"

class Object;

// What all screens of the menu and the shops do alike with keys, sounds and the shared message box.
namespace MenuInput {
void CancelClicks(Object* back_btn);  // when the cancel key was pressed in this frame
void PlaySE(int se);

// Over a filter that ignores touches. `after` runs when the box is closed.
void Tell(const std::string& text, const Action& after = {});
// The buttons' texts are numbers of interface texts. No and the back button do nothing.
void Ask(const std::string& text, int yes_id, const Action& func_yes, int no_id);
bool BoxProc();  // gives an open box the frame; then it is true, and the screen does nothing
}  // namespace MenuInput
