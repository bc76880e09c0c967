/*
 * Turns keys into button clicks and passes messages to the shared box of UIManager. A screen calls
 * BoxProc first in its frame and leaves its own input alone when that is true.
 */
#include "menus/common/menu_input.h"

#include "data/audio/audio_manager.h"
#include "data/locale_text_names.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

void MenuInput::CancelClicks(Object* back_btn) {
  // The key goes the way of a tap on the back button, so the screen handles both in one place.
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(back_btn);
}

void MenuInput::PlaySE(int se) {
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_Play(se);
}

void MenuInput::Tell(const std::string& text, const Action& after) {
  UIManager::Instance()->SysMes_Register({.text = text,
                                          .text_yes = LocaleTextNames::UTIL_OK_ID,
                                          .func_util = after,
                                          .skip_filter_touch = true});
}

void MenuInput::Ask(const std::string& text, int yes_id, const Action& func_yes, int no_id) {
  // Only yes gets an action, so any other answer just closes the box.
  UIManager::Instance()->SysMes_Register({.text = text,
                                          .text_yes = yes_id,
                                          .func_yes = func_yes,
                                          .text_no = no_id,
                                          .skip_filter_touch = true,
                                          .use_back_btn = true});
}

bool MenuInput::BoxProc() {
  UIManager& ui = *UIManager::Instance();
  if (!ui.SysMes_IsEnabled()) return false;
  // The result is dropped on purpose: even in the frame in which the box closes this returns true,
  // so the same key press doesn't reach the screen beneath.
  ui.SysMes_InputProcess();
  return true;
}
