/*
 * Helps commands read lists that end with -1, and turns their waits and jumps into moves of the
 * script's read position.
 */
#include "script/script_command.h"

#include "core/event_commands.h"
#include "engine/base/log.h"

std::vector<int> ScriptCommand::List() {
  std::vector<int> values;
  for (int value = Number(); value != -1; value = Number()) values.push_back(value);
  return values;
}

void ScriptCommand::Unhandled() {
  Log::error("nobody runs the script command {}", EventCommand::find(opcode)->name);
  // Moves past the operands, so the next opcode is read from the right place.
  Skip();
}

void ScriptCommand::WaitWhile(bool condition) {
  if (condition) m_yielded = events.WaitNowEvent();
}

void ScriptCommand::JumpIf(bool condition, int block) {
  if (condition) events.ms_EV_JUMP(block, 0);
}
