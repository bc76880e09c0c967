/*
 * Leads the player through naming a character. ProcStart puts the present name into the entry and
 * opens the window; InputProc then serves it frame by frame, and its yes button leads to
 * Check_Show, which asks for confirmation. While that dialog is up, m_check_enable sends the input
 * there instead of to the window. The answers clear the flag and close the window, let the player
 * go on, or bring back the default name. Initialize has to find the entry first, or ProcStart does
 * nothing.
 */
#include "frame/windows/input_field_manager.h"

#include "core/util_screen.h"
#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/input_field_controller.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"

using namespace LocaleTextNames;

namespace {
constexpr int FIELD_P = 1;  // the focus position of the entry

std::string WithName(int text_id, const std::string& name) {
  std::string text = GetLocaleText(text_id);
  Util::ReplaceAll(text, "【名前】", name);
  return text;
}
}  // namespace

void InputFieldManager::fields(Fields& f) {
  needed(f)("focus", m_hk);
}

void InputFieldManager::Initialize() {
  if (Object* entry = object().find(CTRL_DEF)) m_ctrl = entry->get<InputFieldController>();
  if (Object* org = object().find(CTRL_ORG)) org->setActive(false);
  SetEnable(false);
}

void InputFieldManager::SetEnable(bool enable) {
  m_enable = enable;
  object().setActive(enable);
}

void InputFieldManager::ProcStart(int chr_id) {
  const LoadDataManager* data_m = LoadDataManager::Instance();
  if (!m_ctrl || !data_m) return;
  m_chr_id = chr_id;
  m_check_enable = false;
  SetEnable(true);
  m_ctrl->SetDefaultName(data_m->Chr_GetName(chr_id));
  if (Object* top = object().find(DIALOG_TEXT))
    top->get<Text>()->setText(WithName(INPUT_NAME_TOP_ID, data_m->Chr_GetTribe(chr_id)));
  m_hk->Initialize();
}

// A second call in the same frame does nothing but still returns true, so that its caller also
// knows the input is taken.
bool InputFieldManager::InputProc() {
  if (!m_enable) return false;
  // Both the script and the map ask; a key must act once.
  if (std::exchange(m_polled_frame, Time::frame()) == Time::frame()) return true;
  UIManager& ui = *UIManager::Instance();
  if (m_check_enable) {
    ui.SysMes_InputProcess();
    return true;
  }
  // The back key doesn't leave the window; it only brings up a message.
  if (GamePadController::GetNowKey_Android_Back())
    Util::ShowToast(GetLocaleText(ANDROID_NON_BACKKEY_ID));
  m_hk->KeyProc();
  if (m_hk->GetKeyDir() != BtnConnector::eKeyDir::None && m_hk->GetCursorP() == FIELD_P)
    m_ctrl->DeSelect();

  const int uniq = BtnEvent::Take().uniq;
  if (uniq == eButtonUniqueType::Menu_Common_Yes) Check_Show();
  // No is not a refusal here: it starts the editing, since the entry itself ignores clicks.
  if (uniq == eButtonUniqueType::Menu_Common_No) m_ctrl->Select();
  return true;
}

void InputFieldManager::Check_Show() {
  m_check_enable = true;
  UIManager& ui = *UIManager::Instance();
  constexpr int kType = SysMesController::eSceneType::Field_UI_Skip;
  const Ref<InputFieldManager> self = this;
  // The entry can be empty although EditEnd fills in a default: a text of spaces alone passes that
  // test and is stripped afterwards by CheckWord. Such a name can't be confirmed, as both answers
  // bring back the character's own.
  if (m_ctrl->GetText().empty()) {
    const Action restore = [self] { self->Mes_NonUse_Yes(); };
    ui.SysMes_Register({.text = GetLocaleText(INPUT_NAME_EMPTY_ID),
                        .type = kType,
                        .text_yes = INPUT_NAME_EMPTY_BTN_ID,
                        .func_yes = restore,
                        .func_no = restore,
                        .skip_wait = true,
                        .use_back_btn = true});
  } else {
    ui.SysMes_Register({.text = WithName(INPUT_NAME_CHECK_ID, m_ctrl->GetText()),
                        .type = kType,
                        .text_yes = INPUT_NAME_YES_ID,
                        .func_yes = [self] { self->Mes_Check_Yes(); },
                        .text_no = INPUT_NAME_NO_ID,
                        .func_no = [self] { self->Mes_Check_No(); },
                        .skip_wait = true,
                        .use_back_btn = true,
                        .overwrite_cur_no = 1});
  }
}

void InputFieldManager::Mes_NonUse_Yes() {
  m_check_enable = false;
  // The window stays open with the restored name, which also counts as accepted, so CheckWord
  // leaves it as it is.
  m_ctrl->SetDefaultName(LoadDataManager::Instance()->Chr_GetName(m_chr_id));
}

void InputFieldManager::Mes_Check_Yes() {
  m_check_enable = false;
  // From now on InputProc returns false, which tells its callers that the naming is over.
  SetEnable(false);
}

void InputFieldManager::Mes_Check_No() {
  // The window and the typed name stay, so the player can change it and confirm again.
  m_check_enable = false;
}
