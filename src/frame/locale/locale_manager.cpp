/*
 * Chooses the language of a run and hands it to Language, the save data, the texts and, if the
 * settings ask for it, the device. Initialize takes either the first-run choice or the one kept
 * for this start and passes it to SetLocaleLanguage, which applies CheckCanUseLanguage.
 * SetNextPlayLanguage leaves the running language alone and only records a wish. Initialize reads
 * m_selfObject, so onCreate has to run first.
 */
#include "frame/locale/locale_manager.h"

#include "core/language.h"
#include "core/util_game.h"
#include "engine/device/platform.h"
#include "engine/scene/fields.h"
#include "engine/ui/graphic.h"
#include "frame/locale/jpn_hyphenation.h"
#include "progress/save_data_manager.h"

void LocaleManagerObject::fields(Fields& f) {
  f("localeEnable", m_localeEnable)("languageEnables", m_languageEnables);
  f("useDeviceLanguage", m_useDeviceLanguage);
  f("initPlayUseDeviceLanguage", m_initPlayUseDeviceLanguage);
  f("defaultInitLanguage", m_defaultInitLanguage);
}

void LocaleManager::onCreate() {
  // Settings already given through fields are kept; the lookup only fills an empty reference.
  if (CheckInstance() && !m_selfObject)
    m_selfObject = Util_Game::GetSettings<LocaleManagerObject>();
}

void LocaleManager::onDestroy() {
  // A second manager that goes away must not reset the language of the real one.
  if (Instance() == this) Language::set(eLocaleLanguage::JP);
}

void LocaleManager::Initialize(bool) {
  SaveDataManager& save = *SaveDataManager::Instance();
  if (save.Sys_IsLocaleInit()) {
    save.Sys_SetLocaleInit(false);
    const bool device =
        m_selfObject->m_useDeviceLanguage && m_selfObject->m_initPlayUseDeviceLanguage;
    save.Sys_SetLocale(device ? GetDeviceLanguage() : m_selfObject->m_defaultInitLanguage);
  } else {
    save.Sys_UseLocaleNextPlay();
  }
  // The game's own texts exist in these two only.
  const int language = save.Sys_GetLocale();
  const bool written = language == eLocaleLanguage::JP || language == eLocaleLanguage::EN;
  // A saved CN or TW becomes EN here, even if m_languageEnables allows it. No file is written,
  // since save is false.
  SetLocaleLanguage(written ? language : eLocaleLanguage::EN, false, false);
}

void LocaleManager::SetLocaleLanguage(int language, bool, bool save) {
  Language::set(CheckCanUseLanguage(language));
  SaveDataManager::Instance()->Sys_SetLocale(language);
  JpnHyphenation::CURRENT_ENGLISH = language == eLocaleLanguage::EN;
  Text::refreshAll();
  if (save) SaveDataManager::Instance()->SaveLoadProc(true, SaveDataManager::FILE_SHARE);
  // Takes the language in force, which can differ from the argument after the check.
  ChangeDeviceLanguage(Language::current());
}

void LocaleManager::SetNextPlayLanguage(int language) {
  SaveDataManager::Instance()->Sys_SetLocaleNextPlay(true, language);
  SaveDataManager::Instance()->SaveLoadProc(true, SaveDataManager::FILE_SHARE);
}

int LocaleManager::CheckCanUseLanguage(int language) const {
  if (!m_selfObject->m_localeEnable) return eLocaleLanguage::JP;
  const std::vector<bool>& enables = m_selfObject->m_languageEnables;
  const bool known = language >= 0 && language < static_cast<int>(enables.size());
  // EN is the fallback and isn't checked itself. With the default list, CN (2) is known but off
  // and 7 is out of range; both give EN.
  return known && enables[static_cast<size_t>(language)] ? language : eLocaleLanguage::EN;
}

int LocaleManager::GetDeviceLanguage_Console() {
  const std::string language = Platform::instance().language();
  if (language.starts_with("ja")) return eLocaleLanguage::JP;
  if (!language.starts_with("zh")) return eLocaleLanguage::EN;
  // zh-Hant-TW gives TW and zh-CN gives CN. GetDeviceLanguage then turns both into EN under the
  // default list.
  const bool traditional = language.find("TW") != language.npos ||
                           language.find("HK") != language.npos ||
                           language.find("Hant") != language.npos;
  return traditional ? eLocaleLanguage::TW : eLocaleLanguage::CN;
}

void LocaleManager::ChangeDeviceLanguage(int language) {
  if (m_selfObject->m_useDeviceLanguage)
    Platform::instance().setLanguage(eLocaleLanguageExtension::GetAndroidLanguage(language));
}
