/*
 * Makes one press out of a held back key by remembering what the last check saw.
 */
#include "battle_view/commands/back_key.h"

#include <utility>

#include "core/util_screen.h"
#include "data/locale_text_names.h"
#include "frame/input/game_pad_controller.h"

bool BackKey::PushAndroidBackKey(bool check_repeat) {
  const bool held = GamePadController::GetNowKey_Android_Back();
  if (!check_repeat) return held;
  // Stored even when the key is up, which readies the next press. Held for three checks, it gives
  // true, false, false.
  const bool consumed = std::exchange(m_android_backkey_repeat_cancel, held);
  return held && !consumed;
}

void BackKey::PushAndroidBackKey_Toast(bool check_repeat) {
  using namespace LocaleTextNames;
  if (PushAndroidBackKey(check_repeat)) Util::ShowToast(GetLocaleText(ANDROID_NON_BACKKEY_ID));
}
