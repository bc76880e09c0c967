/*
 * Runs the question about leaving a battle in two stages within one window. Open picks the wording
 * from the encounter; Proc, called while the window is open, turns a yes to escaping into a draw
 * and swaps the question for its result, and the next button closes the window and reports the
 * outcome. The stage is kept in m_mes_e, which decides the space on show, the key connector in use
 * and the meaning of a button.
 */
#include "battle_view/commands/btl_escape.h"

#include "battle/battle_scene.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/base/random.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

using namespace LocaleTextNames;

void Btl_Escape::fields(Fields& f) {
  needed(f)("window", m_window)("text", m_text)("question", m_check_space);
  needed(f)("yesText", m_check_text_yes)("noText", m_check_text_no)("questionKeys", m_hk_double);
  needed(f)("result", m_result_space)("resultKeys", m_hk_single);
  f("back", m_back_btn);
}

void Btl_Escape::Open(const BattleScene& btl) {
  object().setActive(true);
  const LoadDataManager& data = *LoadDataManager::Instance();
  const bool giveup = data.Encnt_Tbl_IsEscDisable(btl.m_encnt_id);
  m_check_text_yes->setNumber(giveup ? BATTLE_GIVEUP_YES_BTN_ID : BATTLE_ESCAPE_OK_BUTTON_ID);
  m_check_text_no->setNumber(giveup ? BATTLE_GIVEUP_NO_BTN_ID : BATTLE_ESCAPE_CANCEL_BUTTON_ID);
  if (giveup) return Show(eMes::Giveup, BATTLE_GIVEUP_TEXT_ID);
  // This changes the wording alone: a yes still goes through CalcEscape, where the same table
  // entry makes it succeed.
  if (data.Encnt_Tbl_IsEscSuccess(btl.m_encnt_id))
    return Show(eMes::Esc_Scs, BATTLE_QUEST_ENEMY_ESC_TEXT_ID);
  Show(eMes::Esc, BATTLE_ESCAPE_TEXT_ID);
}

void Btl_Escape::Show(eMes mes, int text) {
  m_mes_e = mes;
  m_check_space->setActive(mes != eMes::None);
  m_result_space->setActive(mes == eMes::None);
  SetText(GetLocaleText(text));
  // Keys() chooses by m_mes_e, so the stage must be set before this or the connector of the
  // previous one would be initialized.
  Keys().Initialize();
}

void Btl_Escape::SetText(const std::string& text) {
  m_text->setText(text);
  const Vec2 needed{m_text->preferredWidth() + WINDOW_ADD_W,
                    m_text->preferredHeight() + WINDOW_ADD_H};
  // A short question is narrower than its two buttons.
  const float least = m_mes_e == eMes::None ? 0 : m_check_space->size().x;
  m_window->setSize({std::max(needed.x, least), needed.y});
}

Btl_Escape::eOutcome Btl_Escape::Proc(const BattleScene& btl) {
  Keys().KeyProc();
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(m_back_btn);
  const int uniq = BtnEvent::Take().uniq;
  const bool yes = uniq == eButtonUniqueType::Menu_Common_Yes;
  if (!yes && uniq != eButtonUniqueType::Menu_Common_No && uniq != eButtonUniqueType::Menu_Back)
    return eOutcome::None;

  // A yes to giving up skips the draw and falls through to close the window at once.
  if (yes && (m_mes_e == eMes::Esc || m_mes_e == eMes::Esc_Scs)) {
    m_success = CalcEscape(btl);
    Show(eMes::None, m_success ? BATTLE_ESCAPE_SUCCESS_ID : BATTLE_ESCAPE_FAILED_ID);
    // The window stays open to tell the result, and the outcome is returned once a button
    // dismisses it.
    return eOutcome::None;
  }
  Close();
  // Close only hides the object, so the stage and the drawn result can still be read here.
  if (m_mes_e == eMes::None) return m_success ? eOutcome::Escaped : eOutcome::Failed;
  return yes ? eOutcome::GaveUp : eOutcome::Cancelled;
}

// Even chances between sides of equal power.
bool Btl_Escape::CalcEscape(const BattleScene& btl) {
  int alys = 0, enys = 0;
  btl.ForAll([&](const Chr_Root& chr) { (chr.IsAly() ? alys : enys) += chr.GetBtlPower(); });
  const auto roll = static_cast<float>(Random::shared().range(0, 100));
  // With 300 against 200 the escape works on a roll below 75. The casts keep the fraction: 200
  // against 300 gives about 33, where integer division would give 0.
  return LoadDataManager::Instance()->Encnt_Tbl_IsEscSuccess(btl.m_encnt_id) ||
         static_cast<float>(alys) / static_cast<float>(enys) * 50.0f > roll;
}
