#include "menus/common/menu_input.h"

#include "data/audio/audio_manager.h"
#include "data/locale_text_names.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"

using LocaleTextNames::GetLocaleText;

namespace {
constexpr int SCENE = SysMesController::eSceneType::Menu;
}

BtnEvent BtnEvent::Take() {
  BtnEvent event;
  UIManager::Instance()->GetAllBtnEvt(event.sel, event.uniq, event.group);
  return event;
}

void MenuInput::CancelClicks(Object* back_btn) {
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(back_btn);
}

void MenuInput::PlaySE(int se) {
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_Play(se);
}

void MenuInput::Tell(const std::string& text, const Action& after) {
  UIManager::Instance()->SysMes_Register(text, SCENE, 1, GetLocaleText(LocaleTextNames::UTIL_OK_ID),
                                         {}, "", {}, after, false, true, true);
}

void MenuInput::Ask(const std::string& text, int yes_id, const Action& func_yes, int no_id) {
  UIManager::Instance()->SysMes_Register(text, SCENE, 2, GetLocaleText(yes_id), func_yes,
                                         GetLocaleText(no_id), {}, {}, false, true, true, true);
}

bool MenuInput::BoxProc() {
  UIManager& ui = *UIManager::Instance();
  if (!ui.SysMes_IsEnabled()) return false;
  ui.SysMes_InputProcess();
  return true;
}
