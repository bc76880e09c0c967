#include "script/script_command.h"

std::vector<int> ScriptCommand::List() {
  std::vector<int> values;
  for (int value = Number(); value != -1; value = Number()) values.push_back(value);
  return values;
}

void ScriptCommand::WaitWhile(bool condition) {
  if (condition) m_yielded = events.WaitNowEvent();
}

void ScriptCommand::JumpIf(bool condition, int block) {
  if (condition) events.ms_EV_JUMP(block, 0);
}
