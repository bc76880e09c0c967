/*
 * Shows the save slots and carries the player's choice from a row to a question and on to a write
 * or a load callback. Initialize stores the mode and the callbacks and must run before InputProc,
 * which hands each frame to a single receiver: an ad, a system message, a waiting write failure,
 * the list or the question. The list stores its row in m_select_p, and the question, the load and
 * the carry-over all read it from there. Callbacks are copied before they run, because they may
 * lead to Release, which empties the members.
 */
#include "menus/save/save_ui_ctrl.h"

#include "core/util_text.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "field/map_scene.h"
#include "frame/input/game_pad_controller.h"
#include "frame/publisher/admob_manager.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_scene_manager.h"
#include "start/title_scene.h"

using namespace LocaleTextNames;
using eUniq = eButtonUniqueType;

namespace {
// Puts the slot's name in place of the marker in the text. A slot outside the range has an empty
// name, so the marker just disappears.
std::string WithSlotName(int text_id, int slot) {
  std::string text = GetLocaleText(text_id);
  Util::ReplaceAll(text, "【スロット】", SaveUICtrl::GetSlotName(slot));
  return text;
}

// Without a scene manager this counts as not being on the title.
bool IsTitle() {
  UserSceneManager* scenes = UserSceneManager::Instance();
  return scenes && scenes->GetScene<TitleScene>();
}
}  // namespace

void SaveUICtrl::sPanel::fields(Fields& f) {
  needed(f)("panel", m_obj)("focus", m_hk);
}

// The focus starts afresh at each opening, once the object is active; closing leaves it as it was.
void SaveUICtrl::sPanel::SetEnable(bool enable) {
  m_obj->setActive(enable);
  if (enable) m_hk->Initialize();
}

int SaveUICtrl::sPanel::InputProc() {
  m_hk->KeyProc();
  return BtnEvent::Take().uniq;
}

void SaveUICtrl::fields(Fields& f) {
  needed(f)("canvas", m_canvas)("top", m_top_area)("header", m_header)("layout", m_layout);
  needed(f)("focus", m_hk)("scroll", m_scroll)("checkHeader", m_check_header);
  needed(f)("checkSlot", m_check_slot)("checkYes", m_check_yes_text);
  needed(f)("takeOverButton", m_take_over_btn);
  f("back", m_back_btn)("filter", m_filter)("slots", m_slots)("check", m_check);
  f("takeOver", m_take_over)("opSkip", m_op_skip);
}

void SaveUICtrl::ShowLoadFailed(int scene_type) {
  UIManager::Instance()->SysMes_Register({.text = GetLocaleText(SAVE_LOAD_FAILED_ID),
                                          .type = scene_type,
                                          .text_yes = LOAD_DL_FAILED_BTN_ID,
                                          .use_back_filter = false});
}

// func_closed is handed to the message box as its func_util; ShowWriteFailed called from InputProc
// leaves it empty.
void SaveUICtrl::ShowWriteFailed(int scene_type, const Action& func_closed) {
  UIManager::Instance()->SysMes_Register({.text = GetLocaleText(SAVE_WRITE_FAILED_ID),
                                          .type = scene_type,
                                          .text_yes = SAVE_DIALOG_LOAD_BUTTON_ID,
                                          .func_util = func_closed,
                                          .skip_filter_touch = true});
}

// The names are consecutive texts, so slot 2 uses SAVE_AUTO_SLOT_ID + 2. The range is checked
// first, otherwise a bad slot would fetch some unrelated text.
std::string SaveUICtrl::GetSlotName(int slot) {
  return slot >= 0 && slot < SLOT_LENGTH ? GetLocaleText(SAVE_AUTO_SLOT_ID + slot) : "";
}

void SaveUICtrl::SetFilterAlpha(float alpha) {
  if (m_filter) m_filter->setOpacity(alpha);
}

// Drops the callbacks along with whatever they captured. Back_End, Check_Yes and OpSkip_Proc test
// for an empty callback, so after this they call nothing.
void SaveUICtrl::Release() {
  m_func_end = {};
  m_func_load = m_func_take_over = {};
  m_func_op_skip = {};
}

void SaveUICtrl::Initialize(int proc, int back_func_type, const Action& func_end,
                            const FileAction& func_load, const FileAction& func_take_over,
                            const std::function<void(bool)>& func_op_skip) {
  m_proc = proc;
  m_back_func_type = back_func_type;
  m_func_end = func_end;
  m_func_load = func_load;
  m_func_take_over = func_take_over;
  m_func_op_skip = func_op_skip;
  m_write_failed = false;

  const bool save = proc == eProc::Save;
  // Check_Proc looks at these two panels first, so one left open from an earlier visit would catch
  // the input of the next question.
  m_take_over.SetEnable(false);
  m_op_skip.SetEnable(false);
  m_canvas->setEnabled(true);
  m_header->setNumber(save ? SAVE_HEADER_SAVE_TEXT_ID : SAVE_HEADER_LOAD_TEXT_ID);
  m_check_yes_text->setNumber(save ? SAVE_BUTTON_SAVE_ID : SAVE_BUTTON_LOAD_ID);
  for (int slot = 0; slot < std::ssize(m_slots); ++slot) {
    // The player can load the automatic save but not write to it, so its row is hidden while
    // saving.
    m_slots[static_cast<size_t>(slot)]->object().setActive(!save || slot != SLOT_AUTO);
    m_slots[static_cast<size_t>(slot)]->Setup(slot);
  }
  // Runs after the rows are shown or hidden, and before the scroll below moves to a row by its
  // place.
  m_layout->RunLayout();
  Check_SetEnable(false);

  const int last = SaveDataManager::Instance()->Sys_GetSaveSlotP();
  // Starts on the slot used last, kept within the visible rows. A stored 0 becomes 1 when saving
  // and stays 0 when loading; a stored 7 would become 3 in both modes.
  m_select_p = std::clamp(last, save ? SLOT_AUTO + 1 : SLOT_AUTO, SLOT_LENGTH - 1);
  m_hk->Initialize(m_select_p);
  m_scroll->NodeShowPosMove_UseRect(m_slots[static_cast<size_t>(m_select_p)]->object());
}

// --- input

bool SaveUICtrl::InputProc() {
  AdmobManager* admob = AdmobManager::Instance();
  UIManager& ui = *UIManager::Instance();
  // The order is the priority: whatever lies on top takes the whole frame, so the list below can't
  // react to the same press.
  if (admob && admob->Check_Admob_ViewFlag()) {
    admob->TorvuAd_Dismiss();
  } else if (ui.SysMes_IsEnabled()) {
    ui.SysMes_InputProcess();
  } else if (std::exchange(m_write_failed, false)) {
    // The exchange clears the flag as it is tested, so a failure is told once. This branch is
    // reached when no message box is open, which is why the flag may wait several frames.
    ShowWriteFailed(sSysMes::eSceneType::Menu);
  } else {
    // The key is turned into a click on the back button, so both ways of going back arrive as the
    // same Menu_Back code.
    if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(m_back_btn);
    m_check.IsEnable() ? Check_Proc() : List_Proc();
  }
  return false;
}

void SaveUICtrl::List_Proc() {
  m_hk->KeyProc();
  const int dir = m_hk->GetKeyDir(), cursor = m_hk->GetCursorP();
  // Scrolls after the cursor when it was moved up or down. A negative cursor has no row and must
  // not be used as an index.
  if ((dir == BtnConnector::eKeyDir::Up || dir == BtnConnector::eKeyDir::Down) && cursor >= 0)
    m_scroll->NodeShowPosMove_UseRect(m_slots[static_cast<size_t>(cursor)]->object());

  // The slot buttons have consecutive codes: Menu_Common_Slot_0 + 2 gives slot 2. Codes of other
  // buttons are dropped by the range test below.
  const int uniq = BtnEvent::Take().uniq, slot = uniq - eUniq::Menu_Common_Slot_0;
  // Back_Check returns false when there is nothing to ask, and then the screen ends at once.
  if (uniq == eUniq::Menu_Back && !Back_Check()) Back_End();
  if (slot >= 0 && slot < SLOT_LENGTH) List_Select(slot);
}

// The first press selects a row, the second one acts.
void SaveUICtrl::List_Select(int slot) {
  // Compared before m_select_p changes. Initialize has already selected a row, so that one acts on
  // its first press.
  const bool selected = slot == m_select_p;
  if (AudioManager* audio = AudioManager::Instance())
    audio->SE_Play(ConstantName::GetSE_Cursor(!selected));
  m_select_p = slot;
  if (!selected) return;
  if (SaveDataManager::Instance()->Slot_IsExsist(slot, false))
    Check_SetEnable(true);
  else
    Empty_Show(slot);
}

// Returns true when a question was put up; Back_End then runs from its yes button, and a no leaves
// the list as it is.
bool SaveUICtrl::Back_Check() {
  if (m_back_func_type == eBackBtn::None) return false;
  const bool title = m_back_func_type == eBackBtn::Dialog_GotoTitle;
  UIManager::Instance()->SysMes_Register(
      {.text = GetLocaleText(title ? SAVE_TITLE_LOG_TEXT_ID : SAVE_BACK_LOG_TEXT_ID),
       .text_yes = title ? SAVE_TITLE_LOG_YES_TEXT_ID : SAVE_BACK_LOG_YES_TEXT_ID,
       .func_yes = [self = Ref(this)] { self->Back_End(); },
       .text_no = UTIL_CANCEL_ID,
       .overwrite_cur_no = 1});
  return true;
}

// Works on a copy, since Release would otherwise destroy the function while it is still running.
// What follows the call uses the manager and none of this object's members.
void SaveUICtrl::Back_End() {
  if (const Action end = m_func_end) end();  // it may release this screen
  SaveDataManager::Instance()->m_user_clear_overwrite = false;
}

// For a slot without data. Saving needs just this one confirmation, as nothing is overwritten;
// loading can merely say so, and its box has no action attached.
void SaveUICtrl::Empty_Show(int slot) {
  UIManager& ui = *UIManager::Instance();
  if (m_proc == eProc::Save)
    ui.SysMes_Register({.text = WithSlotName(SAVE_DIALOG_SAVE_TEXT_ID, slot),
                        .text_yes = SAVE_DIALOG_SAVE_OK_BUTTON_ID,
                        .func_yes = [self = Ref(this), slot] { self->Save(slot); },
                        .text_no = UTIL_CANCEL_ID,
                        .overwrite_cur_no = 1});
  else
    ui.SysMes_Register({.text = GetLocaleText(SAVE_DIALOG_LOAD_TEXT_ID),
                        .text_yes = SAVE_DIALOG_LOAD_BUTTON_ID,
                        .skip_filter_touch = true});
  ui.SysMes_SetBtnSE(ConstantName::SE_SAVE_COMPLETE, ConstantName::SE_CANCEL);
}

// --- the question before a used slot is overwritten or loaded

void SaveUICtrl::Check_SetEnable(bool enable) {
  // The list area and the question replace each other. The question is filled from m_select_p when
  // it opens, so the row must be selected beforehand.
  m_top_area->setActive(!enable);
  if (enable) {
    m_check_slot->Setup(m_select_p);
    // Carrying over is offered on the title alone, and for a slot that holds a cleared game.
    m_take_over_btn->setActive(IsTitle() &&
                               SaveDataManager::Instance()->Slot_IsClearData(m_select_p));
    m_check_header->setText(WithSlotName(
        m_proc == eProc::Save ? SAVE_CHECK_SAVE_TEXT_ID : SAVE_CHECK_LOAD_TEXT_ID, m_select_p));
  }
  m_check.SetEnable(enable);
}

void SaveUICtrl::Check_Proc() {
  // The two further panels open while m_check stays active, which keeps InputProc coming here.
  // They must be asked first, or the question beneath would take their buttons.
  if (m_take_over.IsEnable()) return TakeOver_Proc();
  if (m_op_skip.IsEnable()) return OpSkip_Proc();
  switch (m_check.InputProc()) {
    case eUniq::Menu_Back:
    case eUniq::Menu_Common_No:
      return Check_SetEnable(false);
    case eUniq::Menu_Save_Take_Over:
      return m_take_over.SetEnable(true);
    case eUniq::Menu_Common_Yes:
      return Check_Yes();
  }
}

void SaveUICtrl::Check_Yes() {
  Check_SetEnable(false);
  if (m_proc == eProc::Save) return Save(m_select_p);
  // The automatic slot isn't remembered, so a later visit still starts on the slot the player last
  // chose.
  if (m_select_p != SLOT_AUTO) SaveDataManager::Instance()->Sys_SetSaveSlotP(m_select_p);
  // Files are numbered from 1: slot 2 is file 3.
  if (const FileAction load = m_func_load) load(m_select_p + 1);
}

// No and back both return to the question below; yes goes on to the panel about the opening.
void SaveUICtrl::TakeOver_Proc() {
  const int uniq = m_take_over.InputProc();
  if (uniq != eUniq::Menu_Common_Yes && uniq != eUniq::Menu_Common_No && uniq != eUniq::Menu_Back)
    return;
  m_take_over.SetEnable(false);
  if (uniq == eUniq::Menu_Common_Yes) m_op_skip.SetEnable(true);
}

void SaveUICtrl::OpSkip_Proc() {
  const int uniq = m_op_skip.InputProc();
  // Here no is an answer too: it starts the carry-over with the opening kept. Back alone cancels.
  const bool answered = uniq == eUniq::Menu_Common_Yes || uniq == eUniq::Menu_Common_No;
  if (!answered && uniq != eUniq::Menu_Back) return;
  m_op_skip.SetEnable(false);
  if (!answered) return;
  // Both are copied before either is called, because the first call may already release the
  // screen.
  const auto skip = m_func_op_skip;
  const FileAction take_over = m_func_take_over;
  if (skip) skip(uniq == eUniq::Menu_Common_Yes);
  if (take_over) take_over(m_select_p + 1);
}

// --- saving

void SaveUICtrl::Save(int slot) {
  SaveDataManager& save = *SaveDataManager::Instance();
  // While a map is running, its state has to be put into the save data before the write. Elsewhere
  // there is no live map and the step is skipped.
  if (MapScene* map = MapScene::Live()) map->SaveDataCreate();
  save.Sys_SetSaveSlotP(slot);
  save.User_OverwriteClearData();
  // Writes the slot's own file, then the shared one. If the first fails the second isn't tried,
  // and success needs both.
  const bool written =
      save.SaveLoadProc(true, slot + 1) && save.SaveLoadProc(true, SaveDataManager::FILE_SHARE);
  m_write_failed = !written;  // told in the next frame: this one may still have a box to close
  // The row is read anew even after a failure, so that it shows what the slot holds now.
  m_slots[static_cast<size_t>(slot)]->Setup(slot);
  AdmobManager* admob = AdmobManager::Instance();
  // The ad follows a successful save, except on a screen whose back button leads to the title.
  if (written && admob && m_back_func_type != eBackBtn::Dialog_GotoTitle) admob->Admob_View_Save();
}
