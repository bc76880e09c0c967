/*
 * Handles the windows over the title menu: the load screen, the options, the questions before a
 * new game and before quitting, and the message about a failed save. Each opener takes the cursor
 * from the menu, and for all but the message sets a flag that makes Windows_Proc send the input to
 * the window. The closing actions clear the flag and give the cursor back. Choosing a game ends in
 * Main_GotoMap, which leaves the menu for the map load.
 */
#include "data/locale_text_names.h"
#include "engine/engine.h"
#include "frame/buttons/btn_connector.h"
#include "frame/input/game_pad_controller.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/publisher/torvu_news.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/options/config_controller.h"
#include "menus/save/save_ui_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "start/title_scene.h"

using namespace LocaleTextNames;

namespace {
// A question over the menu, with the cursor on "no". The back key means no, too.
void Ask(int text, int yes, const Action& func_yes, int no, const Action& func_no,
         const Action& after) {
  // The yes and no actions change the state of the caller, while the last action is where the
  // callers give the cursor back to the menu.
  UIManager::Instance()->SysMes_Register({.text = GetLocaleText(text),
                                          .type = SysMesController::eSceneType::Other,
                                          .text_yes = yes,
                                          .func_yes = func_yes,
                                          .text_no = no,
                                          .func_no = func_no,
                                          .func_util = after,
                                          .skip_wait = true,
                                          .skip_filter_touch = true,
                                          .use_back_btn = true,
                                          .overwrite_cur_no = 1});
}

// A screen of its own, or none when its layout is not what it should be.
template <class Controller>
Controller* Open(Ref<Object>& screen, const char* canvas) {
  Template* layout = UserCacheManager::Instance()->UICanvas_Get(canvas);
  if (!layout) return nullptr;
  screen = &layout->copy();
  Controller* ctrl = screen->below<Controller>(true);
  // A copy without its controller could neither take input nor be closed, so it is removed at once
  // and the caller gets null.
  if (!ctrl) screen->destroy();
  return ctrl;
}
}  // namespace

bool TitleScene::Windows_Proc() {
  UIManager& ui = *UIManager::Instance();
  // The first match gets the input. False means that nothing is open, and only then does Main_Proc
  // read the keys for the menu.
  if (m_save_proc) {
    m_save_ctrl->InputProc();
  } else if (m_config_proc) {
    m_config_ctrl->MainProc();
  } else if (m_check_proc && m_check_op_skip_canvas->isActive()) {
    // m_check_proc covers both questions about a new game, and the active canvas tells that the
    // second one has been reached.
    Check_OPSkip_Proc();
  } else if (m_check_proc || m_quit_proc || ui.SysMes_IsEnabled()) {
    ui.SysMes_InputProcess();
  } else {
    return false;
  }
  return true;
}

void TitleScene::SetCursorEnable(bool enable) {
  m_btn_hk->SetCursorEnable(enable);
}

// --- the load screen

void TitleScene::Save_SetEnable() {
  SetCursorEnable(false);
  m_save_ctrl = Open<SaveUICtrl>(m_save_obj, "save");
  if (!m_save_ctrl) return;
  m_save_proc = true;
  m_torvu_news->Hide();
  // The actions hold a reference to the scene, as they run long after this method has returned.
  Ref<TitleScene> self = this;
  m_save_ctrl->Initialize(
      SaveUICtrl::eProc::Load, SaveUICtrl::eBackBtn::None,
      [self] {
        self->SetCursorEnable(true);
        self->m_torvu_news->Show(true);
        self->Save_Close();  // last: it lets go of this action
      },
      [self](int file_number) { self->Save_Load(file_number, eLoad::Continue); },
      [self](int file_number) { self->Save_Load(file_number, eLoad::Transfor); },
      [self](bool skip) { self->m_load_op_skip = skip; });
}

// A file that can't be read leaves everything as it was, the title included.
void TitleScene::Save_Load(int file_number, int load) {
  // On success the loaded data are in memory, where the map load reads them. The load screen stays
  // open during the fade and is closed by onDestroy.
  if (SaveDataManager::Instance()->SaveLoadProc(false, file_number)) return Main_GotoMap(load);
  SaveUICtrl::ShowLoadFailed(SysMesController::eSceneType::Other);
}

// Can be called twice or with nothing open, as both the back action and onDestroy do: the
// references are checked and then emptied. The controller is released before the screen that it
// belongs to is destroyed.
void TitleScene::Save_Close() {
  m_save_proc = false;
  if (m_save_ctrl) m_save_ctrl->Release();
  if (m_save_obj) m_save_obj->destroy();
  m_save_ctrl = nullptr;
  m_save_obj = nullptr;
}

// --- the options

void TitleScene::Config_SetEnable() {
  SetCursorEnable(false);
  m_config_ctrl = Open<ConfigController>(m_config_obj, "config");
  if (!m_config_ctrl) return;
  m_config_proc = true;
  m_torvu_news->Hide();
  m_config_ctrl->Initialize([self = Ref(this)] {
    self->SetCursorEnable(true);
    // The menu is laid out anew before its navigation is initialized, in the same order as in
    // Main_SetButtons.
    self->m_btn_layout->RunLayout();
    self->m_btn_hk->Initialize();
    self->m_torvu_news->Show(true);
    // Comes last here as well, since it destroys the controller that was given this action.
    self->Config_Close();
  });
}

void TitleScene::Config_Close() {
  m_config_proc = false;
  if (m_config_ctrl) m_config_ctrl->Destroy();
  if (m_config_obj) m_config_obj->destroy();
  m_config_ctrl = nullptr;
  m_config_obj = nullptr;
}

// --- a new game over an autosave

void TitleScene::Check_SetEnable() {
  SetCursorEnable(false);
  m_check_proc = true;
  Ref<TitleScene> self = this;
  Ask(
      TITLE_NEW_CHECK_ID, TITLE_NEW_YES_BTN_ID,
      [self] {
        // Where skipping is allowed, a second question follows and m_check_proc stays set, so the
        // menu gets no input in between.
        if (SaveDataManager::Instance()->Sys_IsOpeningSkip_OK())
          self->Check_OPSkip_SetEnable(true);
        else
          self->Main_GotoMap(eLoad::New);
      },
      TITLE_NEW_NO_BTN_ID, [self] { self->m_check_proc = false; },
      [self] { self->SetCursorEnable(true); });
}

void TitleScene::Check_OPSkip_SetEnable(bool enable) {
  m_check_op_skip_canvas->setActive(enable);
  if (enable) m_check_op_skip_connector->Initialize();
}

void TitleScene::Check_OPSkip_Proc() {
  m_check_op_skip_connector->KeyProc();
  // The key is turned into a click on the back button, so that both are handled as Menu_Back
  // below.
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(m_check_op_skip_back_btn);
  const int uniq = BtnEvent::Take().uniq;
  if (uniq == eButtonUniqueType::Menu_Back) {
    Check_OPSkip_SetEnable(false);
    m_check_proc = false;
  } else if (uniq == eButtonUniqueType::Menu_Common_Yes ||
             uniq == eButtonUniqueType::Menu_Common_No) {
    // Both answers start the new game and differ only in this flag: yes makes Load_MapLoad_Async
    // choose the map after the opening, no the opening itself.
    m_load_op_skip = uniq == eButtonUniqueType::Menu_Common_Yes;
    Main_GotoMap(eLoad::New);
  }
}

// --- leaving the game

void TitleScene::Quit_SetEnable() {
  SetCursorEnable(false);
  m_quit_proc = true;
  Ref<TitleScene> self = this;
  Ask(
      TITLE_APP_QUIT_TEXT_ID, TITLE_APP_QUIT_YES_ID, [] { Engine::quit(); }, TITLE_APP_QUIT_NO_ID,
      [self] { self->m_quit_proc = false; }, [self] { self->SetCursorEnable(true); });
}

// --- a save that failed

bool TitleScene::Auto_TellFailure() {
  // Asked each frame that the menu is free. No flag is needed for the message, because
  // Windows_Proc also checks whether a system message is enabled.
  if (!SaveDataManager::Instance()->Auto_IsFailureNew()) return false;
  SetCursorEnable(false);
  SaveUICtrl::ShowWriteFailed(SysMesController::eSceneType::Other,
                              [self = Ref(this)] { self->SetCursorEnable(true); });
  return true;
}
