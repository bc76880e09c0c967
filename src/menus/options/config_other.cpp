// The other settings of the options.
#include "core/util_text.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "frame/locale/locale_manager.h"
#include "frame/publisher/torvu_services.h"
#include "frame/windows/ui_manager.h"
#include "game.h"
#include "menus/options/config_controller.h"

using namespace LocaleTextNames;

void ConfigController::Other_Initialize(bool initialize) {
  m_top_text->setNumber(CONFIG_HEADER_OTHER_ID);
  m_proc_type = eProc::Other;
  m_other.m_space->setActive(true);
  if (!initialize) return;
  Other_SetVersion(VERSION_TYPE_VERSION);
  Language_Setup();
  // The row that leads back to the title is shown only if the opener supplied a callback for it.
  if (Object* row = m_other.m_scroll->viewport->find(TITLE_BACK_SPACE))
    row->setActive(static_cast<bool>(m_func_title_back));
  m_mail_tap_wait = 0;
  // Comes last because the layout and the focus need the final set of visible rows and the height
  // that Language_Setup gives the language row.
  m_other.Setup();
}

void ConfigController::Other_SetVersion(int type) {
  m_version_type = type;
  std::string text = GetLocaleText(type == VERSION_TYPE_VERSION ? CONFIG_VERSION_TITLE_VERSION_ID
                                                                : CONFIG_VERSION_TITLE_TIME_ID);
  // Both placeholders are tried on either text; the one that is absent leaves it unchanged.
  Util::ReplaceAll(text, "【バージョン】", kVersion);
  Util::ReplaceAll(text, "【時間】", kBuildTime);
  m_version->setText(text);
}

void ConfigController::Other_Mail() {
  // After a tap at 12.0 the next ones are ignored up to and including 13.0.
  if (Time::now() <= m_mail_tap_wait) return;
  TorvuOtoiawase::Otoiawase();
  m_mail_tap_wait = Time::now() + MAIL_NEXT_WAIT;
}

void ConfigController::Other_TitleBack() {
  Ask(
      GetLocaleText(CONFIG_TITLE_BACK_TEXT_ID), CONFIG_TITLE_BACK_YES_ID,
      [self = Ref(this)] {
        // The callback is copied before the call, since going to the title may destroy this screen
        // and empty the member while it runs.
        if (const Action title = self->m_func_title_back) title();
      },
      CONFIG_TITLE_BACK_NO_ID);
}

void ConfigController::Ask(const std::string& text, int yes, const Action& func_yes, int no) {
  // The page's cursor is off while the question is up; func_util turns it on again.
  m_other.m_hk->SetCursorEnable(false);
  UIManager::Instance()->SysMes_Register(
      {.text = text,
       .text_yes = yes,
       .func_yes = func_yes,
       .text_no = no,
       .func_util = [self = Ref(this)] { self->m_other.m_hk->SetCursorEnable(true); },
       .skip_wait = true,
       .use_back_btn = true,
       .overwrite_cur_no = 1});
}

// --- language

void ConfigController::Language_Setup() {
  const LocaleManager* locale = LocaleManager::Instance();
  Object* row = m_other.m_scroll->viewport->find(LANG_SPACE);
  if (!row) return;
  row->setActive(locale && locale->CheckEnable());
  // A null locale never gets past this line, because the row was just made inactive for it.
  if (!row->isActive()) return;
  int enabled = 0;
  for (int language = 0; language < std::ssize(m_lan_btns); ++language) {
    const std::vector<bool>& enables = locale->m_selfObject->m_languageEnables;
    // A button beyond the end of the enable list counts as disabled.
    const bool enable = language < std::ssize(enables) && enables[static_cast<size_t>(language)];
    m_lan_btns[static_cast<size_t>(language)]->setActive(enable);
    enabled += enable;
  }
  m_lan_layout->RunLayout();
  const int columns = m_lan_layout->GetConstraintCnt();
  // With two columns, three languages give (3 + 1) / 2 = 2 lines and a height of 150 + 80 * 2 =
  // 310. A column count of zero leaves the base height of 150.
  const int lines = columns > 0 ? (enabled + 1) / columns : 0;
  row->setSize(
      {row->size().x, LANGUAGE_BASE_HEIGHT + LANGUAGE_LINE_HEIGHT * static_cast<float>(lines)});
}

void ConfigController::Other_Language(int language) {
  // Indexed by the language number, so the order matters; a number past the end puts an empty name
  // into the question.
  constexpr int NAMES[] = {LOCALE_JA_NAME_ID, LOCALE_EN_NAME_ID, LOCALE_CN_NAME_ID,
                           LOCALE_TW_NAME_ID};
  // The answer comes later, so the choice waits here until Other_Func_Language reads it.
  m_lan_change = language;
  std::string text = GetLocaleText(CONFIG_LAN_DIALOG_TEXT_ID);
  Util::ReplaceAll(text, "【言語】",
                   language < std::ssize(NAMES) ? GetLocaleText(NAMES[language]) : "");
  Ask(
      text, CONFIG_LAN_DIALOG_YES_ID, [self = Ref(this)] { self->Other_Func_Language(); },
      CONFIG_LAN_DIALOG_NO_ID);
}

void ConfigController::Other_Func_Language() {
  LocaleManager::Instance()->SetNextPlayLanguage(m_lan_change);
}
