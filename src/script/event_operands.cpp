/*
 * Reads the operands of the running script and moves its read position for waits, jumps and
 * skipped commands. Positions are offsets into the slot's code, and the slot is the one in
 * m_playing_number.
 */
#include <cmath>

#include "core/event_commands.h"
#include "script/event_manager.h"

float EventManager::GetReadEvent_FloatToShort(int cnt) {
  return static_cast<float>(ReadEvent_Short()) / static_cast<float>(std::pow(10, cnt));
}

std::string EventManager::ReadEvent_String() {
  int number = ReadEvent(2);
  const EventStrings& strings = m_slots[m_playing_number].strings;
  if (!strings.exists(number)) throw ScriptError("there is no text " + std::to_string(number));
  return strings.text(number);
}

bool EventManager::WaitNowEvent() {
  m_slots[m_playing_number].position = m_slots[m_playing_number].command;
  return true;
}

void EventManager::ReverseNowEvent(int reverse_cnt) {
  m_slots[m_playing_number].position -= reverse_cnt;
}

bool EventManager::ms_EV_JUMP(int block, int flag) {
  // The block number is checked only when the flag lets the jump happen; otherwise the script goes
  // on behind the operands.
  if (CheckFlg(flag)) SetReadPosition(BlockAddress(block));
  return false;
}

int EventManager::BlockAddress(int block) const {
  const std::vector<int>& blocks = m_slots[m_playing_number].blocks;
  if (block < 0 || block >= static_cast<int>(blocks.size()))
    throw ScriptError("there is no block " + std::to_string(block));
  return blocks[block];
}

bool EventManager::SkipCommand(int opcode) {
  const EventCommand* command = EventCommand::find(opcode);
  if (!command) return false;
  int repeats = 0;
  auto skip = [&](const EventOperand& operand) {
    int value = ReadEvent(operand.size());
    if (operand.kind == EventOperand::Count) repeats = static_cast<int16_t>(value);
    while (operand.isList() && static_cast<int16_t>(value) != -1) value = ReadEvent(2);
  };
  for (const EventOperand& operand : command->operands) skip(operand);
  // A count of 3 with two repeated operands skips six more; zero or a negative count skips none.
  for (; repeats > 0; --repeats)
    for (const EventOperand& operand : command->repeated) skip(operand);
  return false;
}
