#pragma once
#include <vector>

#include "core/language.h"
#include "core/singleton_component.h"
#include "engine/assets/settings.h"

class LocaleManagerObject final : public SettingsOf<LocaleManagerObject> {
 public:
  bool m_localeEnable = true;                                     // off: always Japanese
  std::vector<bool> m_languageEnables{true, true, false, false};  // by eLocaleLanguage
  bool m_useDeviceLanguage = true, m_initPlayUseDeviceLanguage = true;
  int m_defaultInitLanguage = eLocaleLanguage::JP;  // when the device isn't asked
  void fields(Fields& f) override;
};

// The language of the run. It is chosen once, after the shared settings are loaded; what the player
// picks later waits for the next start.
class LocaleManager final : public SingletonComponent<LocaleManager> {
 public:
  Ref<LocaleManagerObject> m_selfObject;

  void fields(Fields& f) override { f("settings", m_selfObject); }
  void onCreate() override;
  void onDestroy() override;
  void Initialize(bool = false);
  void SetLocaleLanguage(int language, bool, bool save);
  void SetNextPlayLanguage(int language);
  int CheckCanUseLanguage(int language) const;  // what a wish for that one leads to
  int GetDeviceLanguage() const { return CheckCanUseLanguage(GetDeviceLanguage_Console()); }
  static int GetDeviceLanguage_Console();
  bool CheckEnable() const { return m_selfObject->m_localeEnable; }
  void ChangeDeviceLanguage(int language);
};
