#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <set>
#include <stdexcept>
#include <string>
#include <vector>

#include "core/event_strings.h"
#include "core/qvlib_system.h"
#include "core/singleton_component.h"
#include "core/story_flags.h"
#include "core/util_bytes.h"
#include "script/event_manager_object.h"

class ScriptHost;

// A script that can't go on. Operand readers throw it; the interpreter reports it and ends the
// slot.
struct ScriptError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Runs the compiled scripts: the events of maps and battles, and the tables of the master data. Up
// to five run side by side, one in each slot. It also holds the story flags.
class EventManager final : public SingletonComponent<EventManager>, public StoryFlags {
 public:
  static constexpr int PLAY_CNT = 5;
  static constexpr int OPEN_EVENT_MAX_CNT = 62;
  static constexpr int EX_LENGTH = 10;
  static constexpr float EVENT_SKIP_RATE = 3.0f;

  EventManager();
  ~EventManager() override;
  void onCreate() override;

  // --- running scripts
  // Starts an eventer of a script file in the first free slot: its number, or -1.
  int SetEventer(const std::string& file_name, const std::string& evter_name);
  // The same under a condition; no file name means the script that runs now.
  int StartSetEventer(const std::string& fileName, const std::string& jumpEventerName,
                      int checkFlg);
  void PlayEventAll();  // one pass over all slots, once a frame
  // Whether the latest pass ran anything; a script that ended in it still counts.
  bool IsPlaying() const { return m_t[T_PLAYING_EV_CNT] > 0; }
  bool IsSameEvtPlaying(const std::string& file_name, const std::string& evter_name) const;
  void DeleteAllEventer();
  bool ms_EV_FINISH();  // ends the playing script as its own last command would
  void DeleteEventer(int evt_number);
  void UpdateNextID();

  // --- for commands and table readers: operands of the running script, in their order
  int ReadEvent(int read_byte) {  // unsigned below 4 bytes
    Slot& slot = m_slots[m_playing_number];
    if (read_byte > 0 && slot.position + read_byte > static_cast<int>(slot.code.size()))
      throw ScriptError("the script ends inside a command");
    int value = Util::ConnectRead(slot.code, slot.position, read_byte);
    slot.position += read_byte;
    return value;
  }
  int ReadEvent_LogSkip(int read_byte) { return ReadEvent(read_byte); }
  int ReadEvent_Short() { return static_cast<int16_t>(ReadEvent(2)); }
  float GetReadEvent_FloatToShort(int cnt);  // a signed 16-bit value with cnt decimal places
  bool GetReadEvent_Bool() { return ReadEvent(1) == 1; }
  std::string ReadEvent_String();

  // A command that waits reads its operands, and as long as its condition doesn't hold returns
  // WaitNowEvent(): it runs again from its start in the next frame.
  bool WaitNowEvent();
  void ReverseNowEvent(int reverse_cnt);  // moves the read position back
  bool ms_EV_JUMP(int block, int flag);   // to a block of the running script
  bool SkipCommand(int opcode);           // reads its operands and does nothing; false
  int GetReadPosition() const { return m_slots[m_playing_number].position; }
  void SetReadPosition(int position) { m_slots[m_playing_number].position = position; }

  int m_playing_number = 0;    // the slot that runs now
  int m_prev_evt_number = -1;  // the command before this one in the same run
  int m_jump_number = 0;       // the choice made last
  int m_mes_play_eventer = 0;  // the slot that waits while its talk is on screen
  bool m_chr_input_enable = true;
  bool m_chr_event_now_proc = false;

  Ref<EventManagerObject> m_so;

  // Values that commands leave for later commands. Flow commands and table readers never write
  // them.
  std::array<int, EX_LENGTH> m_t_i{};
  std::array<float, EX_LENGTH> m_t_f{};
  std::array<std::string, EX_LENGTH> m_t_s;
  std::array<bool, EX_LENGTH> m_t_b{};

  int& InnPrice() { return m_t_i[YADOYA_PRICE_P]; }  // as it was named last
  static constexpr int YADOYA_PRICE_P = 9;
  static constexpr int CHR_MAIN_NPC_ID = 100;  // the leader; others by 100 and their character

  // --- what is handed in from above. Without it a script does no more than its own flow.
  static inline std::unique_ptr<ScriptHost> (*MakeHost)(EventManager&) = nullptr;
  static inline void (*LoadTable)(EventManager&, int opcode) = nullptr;  // reads its operands
  ScriptHost& Host() { return *m_host; }

  // --- what the scene of the map asks
  bool UI_Proc(bool touch_cancel);  // the player's input while somebody talks
  bool IsInputStop() const { return !m_chr_input_enable || IsPlayerStop(); }
  bool IsPlayerStop() const;
  bool IsNPCStop() const { return false; }
  bool Chr_IsChrEventNowProc() const { return m_chr_event_now_proc; }

  // --- script files
  int GetEventFileData(const std::string& file_name, int evt_number, bool do_make);
  int OpenEventFile(const std::string& file_name, BytesAsset& buf, int evt_number);
  void ReleaseEventFile(int file_number);

 private:
  enum { T_EVENT_ID, T_NEXT_ID, T_PREV_ID, T_PLAYING_EV_CNT, T_PREV_EV_CNT, T_LENGTH };

  struct Slot {
    std::string file, eventer;  // what it was started with last
    bool active = false;
    uint32_t generation = 0;  // changes whenever the slot is filled or freed
    std::vector<int> blocks;  // positions in the code
    Bytes code;
    int position = 0;
    int command = 0;  // where the running command begins
    std::vector<int> calls;
    EventStrings strings;
    int wait_frame = 0;
    double wait_timer = -1, wait_start = 0;
  };
  struct OpenFile {
    std::string name;
    Ref<BytesAsset> data;
    uint32_t use = 0;  // bit n: slot n loaded it
  };

  void Initialize();
  bool Play(int evt_number);
  bool Dispatch(int opcode, bool fast);
  bool IsFastMode() const;

  bool Flow_EvtProc(int opcode, bool fast);
  bool ms_EV_CALL_BLOCK();
  bool ms_EV_BACK_BLOCK();
  bool ms_EV_CHECK_NUMBER();
  bool ms_EV_CHANGE_EVENT();
  bool ms_EV_START_SUB_EVENT();
  bool ms_EV_WAIT();
  bool ms_EV_WAIT_TIME(bool fast);
  bool ms_EV_EF_RANGE(bool active);
  int StartNamedEvent();
  int BlockAddress(int block) const;

  void LoadEventer(int evt_number, const std::string& file_name, const std::string& evter_name);
  void SetEventStringData(int index, const std::string& file_name);
  void ReleaseSlotFile(int evt_number);

  static constexpr int SUB_NEVER = -2, SUB_ENDED = -1;
  std::array<Slot, PLAY_CNT> m_slots;
  std::array<OpenFile, OPEN_EVENT_MAX_CNT> m_open_files;
  std::array<int, T_LENGTH> m_t{};
  int m_now_sub_evt = SUB_NEVER;
  std::unique_ptr<ScriptHost> m_host;
  QvLib_System m_sys;
  std::set<std::string> m_reported;  // failed starts, each told once: triggers retry every frame
};
