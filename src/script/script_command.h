#pragma once
#include "core/event_command_table.h"
#include "script/event_manager.h"

// The command that runs now: its operands, to be read in their order, and what it can ask of its
// script. Whether the script goes on in this frame stands in the table of commands.
class ScriptCommand {
 public:
  ScriptCommand(EventManager& events, int opcode, bool fast)
      : events(events), opcode(opcode), m_fast(fast) {}

  EventManager& events;
  const int opcode;

  // --- operands, by their kinds
  int Number() { return events.ReadEvent_Short(); }
  template <size_t N>
  std::array<int, N> Numbers() {
    std::array<int, N> values;
    for (int& value : values) value = Number();
    return values;
  }
  std::vector<int> List();
  int Word() { return events.ReadEvent(2); }
  int Long() { return events.ReadEvent(4); }
  int Block() { return events.ReadEvent(1); }
  bool Bool() { return events.GetReadEvent_Bool(); }
  float Hundredths() { return events.GetReadEvent_FloatToShort(2); }
  float Thousandths() { return events.GetReadEvent_FloatToShort(3); }
  float Time() { return Hundredths() / Rate(); }
  std::string Text() { return events.ReadEvent_String(); }
  void Skip() { events.SkipCommand(opcode); }  // all of them, when there is nothing to act on
  void Unhandled();  // at the end of a family: the table has this one, but nobody runs it

  // The opening runs faster while the player holds it down.
  float Rate() const { return m_fast ? EventManager::EVENT_SKIP_RATE : 1; }

  // --- the script
  void WaitWhile(bool condition);  // then the command runs again from its start, in the next frame
  void JumpIf(bool condition, int block);
  void Yield() { m_yielded = true; }  // although the table lets this command go on
  bool HasYielded() const { return m_yielded; }

 private:
  bool m_fast, m_yielded = false;
};
