/*
 * Finds an eventer in a script file and copies its block positions, code and texts into a slot.
 * Open files sit in m_open_files and are looked up by name; an entry starts with the bit of the
 * slot that loaded it and is emptied when no bit is left. LoadEventer gets the file from there,
 * lets findEventer locate the row and throws when something is missing, so its caller has to catch
 * and release the file.
 */
#include "core/language.h"
#include "script/event_manager.h"

// Script files: the names of all eventers, each ended by a line break, then a table with the place
// and length of each, then their blocks and code.

int EventManager::GetEventFileData(const std::string& file_name, int evt_number, bool do_make) {
  for (int i = 0; i < OPEN_EVENT_MAX_CNT; ++i)
    if (!file_name.empty() && m_open_files[i].name == file_name) return i;
  if (!do_make) return -1;
  return OpenEventFile(file_name, m_sys.GetLoadResourceBuffer(file_name), evt_number);
}

int EventManager::OpenEventFile(const std::string& file_name, BytesAsset& buf, int evt_number) {
  if (file_name.empty()) return -1;
  for (int i = 0; i < OPEN_EVENT_MAX_CNT; ++i) {
    if (!m_open_files[i].name.empty()) continue;
    m_open_files[i] = {file_name, &buf, 1u << evt_number};
    return i;
  }
  return -1;
}

void EventManager::ReleaseEventFile(int file_number) {
  m_open_files[file_number] = {};
}

void EventManager::ReleaseSlotFile(int evt_number) {
  // An empty file name or a file that is no longer open gives -1, so releasing a slot twice
  // changes nothing.
  int file = GetEventFileData(m_slots[evt_number].file, evt_number, false);
  if (file < 0) return;
  m_open_files[file].use &= ~(1u << evt_number);
  if (!m_open_files[file].use) ReleaseEventFile(file);
}

namespace {
struct EventerPlace {
  int table = 0;   // where the table of eventers begins
  int index = -1;  // the last of that name
};

// Reads the name at `pos` and moves behind its end.
std::string GetEventerName(const Bytes& buf, int& pos) {
  const int start = pos;
  while (Util::ConnectRead(buf, pos, 1) != '\n') ++pos;
  return Util::ByteConvertStringToShiftJIS(buf, start, pos++ - start);
}

EventerPlace findEventer(const Bytes& file, const std::string& name) {
  EventerPlace place;
  const int count = Util::ConnectRead(file, 0, 1);
  place.table = 1;
  // The loop goes on after a match: only when all names are read does place.table stand behind
  // them, where the table begins.
  for (int i = 0; i < count; ++i)
    if (GetEventerName(file, place.table) == name) place.index = i;
  return place;
}
}  // namespace

void EventManager::LoadEventer(int evt_number, const std::string& file_name,
                               const std::string& evter_name) {
  int cached = GetEventFileData(file_name, evt_number, true);
  if (cached < 0) throw std::runtime_error("too many script files are open");
  const Bytes& file = m_open_files[cached].data->bytes;

  EventerPlace place = findEventer(file, evter_name);
  if (place.index < 0) throw std::runtime_error("the file has no such eventer");
  int row = place.table + 6 * place.index;
  // The stored place counts from 1 at the start of the table. With the table at 20 and index 2 the
  // row is at 32; a stored 31 then gives 20 + 31 - 1 = 50. The unsigned value and the 64-bit sum
  // keep large places from turning negative.
  int64_t start = place.table +
                  static_cast<int64_t>(static_cast<uint32_t>(Util::ConnectRead(file, row, 4))) - 1;
  int length = Util::ConnectRead(file, row + 4, 2);
  Util::CheckField(file.size(), start, length);
  std::span<const uint8_t> eventer = std::span(file).subspan(start, length);

  // Three blocks give 2 + 2 * 3, so the code begins at byte 8. Block positions count from there,
  // not from the start of the eventer.
  int count = Util::ConnectRead(eventer, 0, 2), code = 2 + 2 * count;
  Util::CheckField(eventer.size(), 0, code);
  Slot& slot = m_slots[evt_number];
  slot.blocks.resize(count);
  for (int i = 0; i < count; ++i)
    slot.blocks[i] = static_cast<int16_t>(Util::ConnectRead(eventer, 2 + 2 * i, 2));
  slot.code.assign(eventer.begin() + code, eventer.end());
  SetEventStringData(evt_number, file_name);
}

void EventManager::SetEventStringData(int index, const std::string& file_name) {
  int language = Language::current();
  std::string suffix = eLocaleLanguageExtension::GetEventName(language);
  BytesAsset& file = m_sys.GetLoadResourceBuffer("ev_str_" + file_name + suffix);
  m_slots[index].strings = EventStrings(file, language == eLocaleLanguage::EN);
}
