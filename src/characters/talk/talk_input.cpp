/*
 * Turns a held or tapped finger, or the pad's circle button, into reading commands for
 * HukidashiManager. Finger_Upd first settles whether the finger counts for reading; then the time
 * it is held decides between fast mode and a plain step to the next message.
 */
#include "characters/talk/talk_input.h"

#include "characters/talk/hukidashi_manager.h"
#include "core/util_screen.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/touch_manager.h"
#include "frame/windows/ui_manager.h"
#include "script/event_manager.h"

// What it is for is settled as it comes down, so that it reads on from one talk to the next.
void TalkInput::Finger_Upd() {
  const TouchManager* touch = TouchManager::Instance();
  const EventManager* events = EventManager::Instance();
  // A press is known by its start time. While that stays the same, m_finger_reads keeps its value,
  // even if the input stop changes in the meantime.
  if (!touch || !events || m_finger == touch->GetInitTime(0)) return;
  m_finger = touch->GetInitTime(0);
  m_finger_reads = events->IsInputStop();
}

bool TalkInput::Talk_MainProc(bool touch_cancel) {
  Finger_Upd();
  HukidashiManager* balloons = HukidashiManager::Instance();
  const UIManager* ui = UIManager::Instance();
  if (!balloons || !balloons->IsRegistered() || (ui && ui->SysMes_IsEnabled())) return true;

  if (GamePadController::PUSH_BACK_ONE())
    Util::ShowToast(LocaleTextNames::GetLocaleText(LocaleTextNames::ANDROID_NON_BACKKEY_ID));

  TouchManager* touch = TouchManager::Instance();
  auto touched = [&](int e) {
    return touch && m_finger_reads && touch->CheckTouch(e, touch_cancel);
  };
  // While the first finger is busy with something else, another one can still tap the text on.
  const bool next = touched(eTouch::Click) ||
                    (!m_finger_reads && TouchManager::IsOtherFingerDown()) ||
                    GamePadController::PUSH_CIRCLE_ONE();
  if (touched(eTouch::Touch) || GamePadController::PRESS_CIRCLE()) {
    m_mes_touch_hold_time += Time::delta();
    if (m_mes_touch_hold_time > MES_TOUCH_HOLD_TIME) {
      // After 0.5 s of holding, fast mode begins. At a wait, a further 0.3 s must pass before
      // SetFastMode(true) releases it; until then the frame runs on to the normal speed below.
      if (balloons->CheckNowWaiting()) m_mes_touch_end_wait_time += Time::delta();
      if (!balloons->CheckNowWaiting() ||
          m_mes_touch_end_wait_time > MES_TOUCH_HOLD_END_WAIT_TIME) {
        m_mes_touch_end_wait_time = 0;
        balloons->SetFastMode(true);
        return false;
      }
    }
  } else {
    m_mes_touch_hold_time = m_mes_touch_end_wait_time = 0;
  }
  if (next) balloons->RequestNextMessage();
  balloons->SetFastMode(false);
  return false;
}
