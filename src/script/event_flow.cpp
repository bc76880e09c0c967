/*
 * Carries out the commands that steer a script: jumps, block calls, waits, flags, and the start
 * and end of other eventers. Each handler reads its operands from the playing slot in their stored
 * order and returns false to go on with the next command at once, or true to end the run for this
 * frame. A handler that waits sets the position back to its own start, so it reads the same
 * operands again in the next frame.
 */
#include "core/event_names.h"
#include "core/language.h"
#include "engine/base/clock.h"
#include "engine/base/random.h"
#include "script/event_manager.h"
#include "script/script_host.h"

bool EventManager::Flow_EvtProc(int opcode, bool fast) {
  using namespace EventNames;
  switch (opcode) {
    case EV_FINISH:
      return ms_EV_FINISH();
    case EV_JUMP: {
      // Read in a statement of its own, because C++ doesn't fix the order in which the arguments
      // of a call are evaluated.
      int block = ReadEvent(1);
      return ms_EV_JUMP(block, ReadEvent_Short());
    }
    case EV_CALL_BLOCK:
      return ms_EV_CALL_BLOCK();
    case EV_BACK_BLOCK:
      return ms_EV_BACK_BLOCK();
    case EV_CHECK_NUMBER:
      return ms_EV_CHECK_NUMBER();
    case EV_START_EVENT:
      StartNamedEvent();
      return false;
    case EV_CHANGE_EVENT:
      return ms_EV_CHANGE_EVENT();
    case EV_START_SUB_EVENT:
      return ms_EV_START_SUB_EVENT();
    case EV_WAIT:
      return ms_EV_WAIT();
    case EV_WAIT_TIME:
      return ms_EV_WAIT_TIME(fast);
    case EV_EF_ON:
      return ms_EV_EF_ON(ReadEvent_Short());
    case EV_EF_OFF:
      return ms_EV_EF_OFF(ReadEvent_Short());
    case EV_EF_ON_RANGE:
      return ms_EV_EF_RANGE(true);
    case EV_EF_OFF_RANGE:
      return ms_EV_EF_RANGE(false);
    case EV_JUMP_LAN_EN: {
      int block = ReadEvent(1);
      if (Language::current() == eLocaleLanguage::EN) ms_EV_JUMP(block, 0);
      return true;
    }
    case EV_JUMP_RATE: {
      int block = ReadEvent(1), percent = ReadEvent_Short();
      // With 30 percent, a draw below 30 jumps. Either way the script pauses until the next frame.
      if (Random::shared().range(0, 100) < percent) ms_EV_JUMP(block, 0);
      return true;
    }
    default:
      return true;
  }
}

bool EventManager::ms_EV_FINISH() {
  // A sub event that ends frees the way for whoever waits in ms_EV_START_SUB_EVENT.
  if (m_now_sub_evt == m_playing_number) m_now_sub_evt = SUB_ENDED;
  DeleteEventer(m_playing_number);
  m_host->EventerEnded();
  return true;
}

bool EventManager::ms_EV_CALL_BLOCK() {
  constexpr size_t kDeepest = 16;
  int block = ReadEvent(1), flag = ReadEvent_Short();
  if (!CheckFlg(flag)) return false;
  std::vector<int>& calls = m_slots[m_playing_number].calls;
  if (calls.size() == kDeepest) throw ScriptError("blocks call each other too deep");
  // Both operands are read by now, so the saved position is that of the command after the call.
  calls.push_back(GetReadPosition());
  return ms_EV_JUMP(block, 0);
}

bool EventManager::ms_EV_BACK_BLOCK() {
  std::vector<int>& calls = m_slots[m_playing_number].calls;
  // Without a call to go back to, the eventer starts over.
  SetReadPosition(calls.empty() ? 0 : calls.back());
  if (!calls.empty()) calls.pop_back();
  return false;
}

bool EventManager::ms_EV_CHECK_NUMBER() {
  int count = ReadEvent_Short();
  if (m_jump_number < 0 || m_jump_number >= count)
    throw ScriptError("there is no branch for choice " + std::to_string(m_jump_number));
  // A negative step moves forward over the one-byte block numbers: choice 2 skips two of them and
  // reads the third.
  ReverseNowEvent(-m_jump_number);
  return ms_EV_JUMP(ReadEvent(1), 0);
}

int EventManager::StartNamedEvent() {
  std::string file = ReadEvent_String(), eventer = ReadEvent_String();
  return StartSetEventer(file, eventer, ReadEvent_Short());
}

bool EventManager::ms_EV_CHANGE_EVENT() {
  // The next eventer starts first, since deleting this one clears the code and texts its operands
  // come from. If it doesn't start, next is -1, the same as SUB_ENDED, and nobody waits for it.
  int self = m_playing_number, next = StartNamedEvent();
  if (m_now_sub_evt == self) m_now_sub_evt = next;
  DeleteEventer(self);
  return true;
}

// Only one sub event runs at a time; who wants to start another one waits for its end.
bool EventManager::ms_EV_START_SUB_EVENT() {
  if (m_now_sub_evt >= 0) return WaitNowEvent();
  m_now_sub_evt = StartNamedEvent();
  return false;
}

bool EventManager::ms_EV_WAIT() {
  Slot& slot = m_slots[m_playing_number];
  int frames = ReadEvent_Short();
  // With 3 frames, the first pass stores 3 and the next ones count 2, 1, 0; the script goes on in
  // the third frame after the first.
  if (slot.wait_frame > 0) {
    if (--slot.wait_frame == 0) return false;
  } else {
    if (frames <= 0) return false;
    slot.wait_frame = frames;
  }
  return WaitNowEvent();
}

bool EventManager::ms_EV_WAIT_TIME(bool fast) {
  Slot& slot = m_slots[m_playing_number];
  float seconds = static_cast<float>(ReadEvent_Short()) / 100;
  if (slot.wait_timer > 0) {
    if (Time::now() - slot.wait_start < slot.wait_timer) return WaitNowEvent();
    slot.wait_timer = -1;
    return false;
  }
  if (seconds <= 0) return false;
  // An operand of 150 means 1.5 seconds, or 0.5 in fast mode. The mode counts only when the wait
  // begins; later passes keep the stored length.
  slot.wait_timer = fast ? seconds / EVENT_SKIP_RATE : seconds;
  slot.wait_start = Time::now();
  return WaitNowEvent();
}

bool EventManager::ms_EV_EF_RANGE(bool active) {
  int first = ReadEvent_Short(), last = ReadEvent_Short();
  for (int flag = first; flag <= last; ++flag) ms_EV_EF_SET(flag, active);
  return false;
}
