#pragma once
#include <vector>

#include "engine/assets/settings.h"
#include "frame/singleton_component.h"

struct eLocaleLanguage {
  enum Value : int { JP, EN, CN, TW, Max };
};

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
  int m_now_language = eLocaleLanguage::JP;

  // Japanese until the manager exists.
  static int CurrentLanguage() {
    return Instance() ? Instance()->m_now_language : eLocaleLanguage::JP;
  }

  void fields(Fields& f) override { f("settings", m_selfObject); }
  void onCreate() override;
  void Initialize(bool = false);
  void SetLocaleLanguage(int language, bool, bool save);
  void SetNextPlayLanguage(int language);
  int CheckCanUseLanguage(int language) const;  // what a wish for that one leads to
  int GetDeviceLanguage() const { return CheckCanUseLanguage(GetDeviceLanguage_Console()); }
  static int GetDeviceLanguage_Console();
  bool CheckEnable() const { return m_selfObject->m_localeEnable; }
  void ChangeDeviceLanguage(int language);
};
