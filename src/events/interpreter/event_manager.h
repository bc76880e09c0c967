#pragma once
#include <array>
#include <cstdint>
#include <set>
#include <stdexcept>
#include <string>
#include <vector>

#include "core/event_strings.h"
#include "core/qvlib_system.h"
#include "core/singleton_component.h"
#include "core/story_flags.h"
#include "core/util_bytes.h"
#include "engine/assets/effect_data.h"
#include "engine/base/math.h"
#include "events/interpreter/event_manager_object.h"
#include "events/talk/talk_hold.h"

class MoveCamera;
class PostEffectUtil;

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
  bool m_backkey_repeat_cancel = false;  // the held back key has already acted

  Ref<EventManagerObject> m_so;

  // Values that commands leave for later commands. Flow commands and table readers never write
  // them.
  std::array<int, EX_LENGTH> m_t_i{};
  std::array<float, EX_LENGTH> m_t_f{};
  std::array<std::string, EX_LENGTH> m_t_s;
  std::array<bool, EX_LENGTH> m_t_b{};

  // --- command families; true ends the run of the script for this frame
  bool Load_EvtProc(int opcode);
  bool BGM_EvtProc(int opcode, bool fast, float rate);
  bool SE_EvtProc(int opcode, bool fast, float rate);
  bool Talk_EvtProc(int opcode);
  bool Select_EvtProc(int opcode);
  bool SysMes_EvtProc(int opcode, bool fast, float rate);
  bool Telop_EvtProc(int opcode, bool fast, float rate);
  bool Fade_EvtProc(int opcode, bool fast, float rate);
  bool Camera_EvtProc(int opcode, bool fast, float rate);
  bool Chr_EvtProc(int opcode, bool fast, float rate);
  bool Map_EvtProc(int opcode, bool fast, float rate);
  bool Party_EvtProc(int opcode);
  bool Btl_EvtProc(int opcode);
  bool Data_EventProc(int opcode);
  bool Player_EvtProc(int opcode);

  // Plain numbers, in their order.
  template <size_t N>
  std::array<int, N> ReadEvent_Shorts() {
    std::array<int, N> values;
    for (int& value : values) value = ReadEvent_Short();
    return values;
  }
  std::vector<int> ReadEvent_List();  // up to its end, which is -1
  float ReadEvent_Time(bool fast, float rate) {
    return GetReadEvent_FloatToShort(2) / (fast ? rate : 1);
  }

  // --- what the scene of the map asks
  bool UI_Proc(bool touch_cancel) { return Talk_MainProc(touch_cancel); }
  bool IsInputStop() const { return !m_chr_input_enable || IsPlayerStop(); }
  bool IsPlayerStop() const;
  bool IsNPCStop() const { return false; }
  bool Chr_IsChrEventNowProc() const { return m_chr_event_now_proc; }

  // --- talk (events/talk_*.cpp)
  void Talk_Initialize();
  bool Talk_MainProc(bool touch_cancel);  // a frame of the player's input while somebody talks
  void Talk_Entry(int tgt_type, int tgt_id, const sTalk& talk);
  void Talk_Entry_Pos(int column, int row, const sTalk& talk);
  // Over a fighter. With not_found, the first living one of its side speaks in its place.
  void Talk_Entry_Btl(int tgt_type, int tgt_id, bool not_found, sTalk talk);
  static Object* Talk_GetTgt(int tgt_type, int tgt_id);
  // Talk in battles waits until its queue of events has come so far.
  void Talk_Btl_HoldListRegister(int tgt_type, int tgt_id, bool not_found, const sTalk& talk);
  bool Talk_Btl_HoldListProc();  // shows the next one; false when there was none
  void Talk_ResetHoldList();
  int Calc_Yadoya_Price() const;
  // The party's figures are looked up anew once the script that let the leader talk has ended.
  void Talk_SwitchPlayerGrap(bool revert);
  static constexpr int CHR_MAIN_NPC_ID = 100;  // the leader; others by 100 and their character
  static constexpr int YADOYA_PRICE_P = 9;     // where the price of the inn stays, in m_t_i

  // --- staged events (events/event_stages.cpp)
  void Talk_RequestMapUISetActive(bool enable);
  static void Chr_ChangeTrakingTarget_NPC(int id);
  static void Chr_ChangeTrakingTarget_Player();
  bool m_party_changed = false;  // its figures have to be loaded when the event ends
  float m_fad_b_time = FAD_B_TIME;
  static constexpr float FAD_B_TIME = 1;

  // --- the camera (events/camera_commands.cpp)
  void Cam_StopCoroutine() { m_cam_move.stop(); }
  void DestorShaderCamera();  // the one that keeps the interface coloured on a grey map

  // --- map changes on a ship: where it stands, and the party on it
  bool Map_IsWarpPosFixed() const { return m_map_warp_umi_fixed || m_map_warp_sora_fixed; }
  Vec2 Map_GetWarpPosFixed() const;
  int Map_GetRiderFixed() const;  // a MapScene::eRider
  void Map_ResetWarpFixed() { m_map_warp_umi_fixed = m_map_warp_sora_fixed = false; }

  // --- effects that scripts put on the map, by slot (events/map_effects.cpp)
  static constexpr int MAP_EFF_LEN = 30;
  void Map_Effect_Initialize();
  void Map_Effect_Destroy(bool non_destroy_cancel);  // true spares those that outlast events

  // --- battle (events/battle_commands.cpp)
  void Btl_UseWinEf();  // the victory sets the flags that scripts have put down for it
  void Btl_ClearEf() { m_btn_win_ef.clear(); }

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
  void RefreshMinimap();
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

  // --- commands and what they keep
  void Select_Open(std::string question, int person, int image, bool align_left);
  bool SysMes_Open(int opcode);
  void Telop_Open(int opcode);

  static constexpr int MES_HOLD_LENGTH = 30;
  static constexpr float MES_TOUCH_HOLD_TIME = 0.5f, MES_TOUCH_HOLD_END_WAIT_TIME = 0.3f;
  std::array<cTalkHold, MES_HOLD_LENGTH> m_mes_hold_list;
  bool m_mes_hold_list_enable = false;
  float m_mes_touch_hold_time = 0, m_mes_touch_end_wait_time = 0;
  bool m_mes_switch_player_grah = false;

  static Routine Camera_MoveProc(Ref<MoveCamera> camera, Ref<EventManagerObject> so, Vec2 goal,
                                 float time, bool ease);
  void Camera_SetGray(bool enable);
  RunningRoutine m_cam_move;
  Ref<Object> m_shader_camera;
  Ref<PostEffectUtil> m_shader_effect;

  bool Chr_Stage_EvtProc(int opcode);
  void Chr_EventInit();
  void Chr_EventStart();
  void Chr_EventAfter();
  void Chr_EventEnd(bool fade);
  void Chr_EventEnded();
  void Chr_TurnTo(int id, int other);
  bool Chr_MoveWait(int id);
  static constexpr float CHR_MOVE_CHECK_TIME = 10, CHR_MOVE_CHECK_E_TIME = 5;
  bool m_chr_input_disable_keep = false;
  // One for each fade of a staged event, while it runs.
  bool m_chr_eventInit = false, m_chr_eventStart = false, m_chr_eventAfter = false,
       m_chr_eventEnd = false;
  Routine m_chr_create;
  int m_chr_move_wait_prev_id = -1;  // who is waited for
  double m_chr_move_wait_timer = 0;
  bool m_chr_move_wait_check = false;  // from here on a walker who stands still counts as stuck
  Vec2 m_chr_move_wait_pos;

  bool Map_Wait(int opcode);
  void Map_Warp(int opcode);
  void Map_Review();
  static void Collect_Lost_Varneks();
  static void Use_Yadoya(int price);
  bool m_map_warp_umi_fixed = false, m_map_warp_sora_fixed = false;
  int m_map_warp_pos_fixed_x = 0, m_map_warp_pos_fixed_y = 0;

  struct MapEffect {
    int index = -1, id = -1;  // handle and row of the effect table
    int kind = 0;             // an eCtrl
    bool minimap = false;
    Operation<EffectData> load;  // of the effect that a script is about to create
  };
  bool Map_Effect_EvtProc(int opcode, bool fast, float rate);
  bool Map_Effect_Create(int opcode, bool fast, float rate);
  std::array<MapEffect, MAP_EFF_LEN> m_map_effs;

  void PartyRideOff(int chr_id, int map, int column, int row);

  void Btl_Encount(int row, bool rogue_boss, bool start);
  std::vector<int> m_btn_win_ef;  // negative ones are turned off

  void LoadEventer(int evt_number, const std::string& file_name, const std::string& evter_name);
  void SetEventStringData(int index, const std::string& file_name);
  void ReleaseSlotFile(int evt_number);

  static constexpr int SUB_NEVER = -2, SUB_ENDED = -1;
  std::array<Slot, PLAY_CNT> m_slots;
  std::array<OpenFile, OPEN_EVENT_MAX_CNT> m_open_files;
  std::array<int, T_LENGTH> m_t{};
  int m_now_sub_evt = SUB_NEVER;
  QvLib_System m_sys;
  std::set<std::string> m_reported;  // failed starts, each told once: triggers retry every frame
};
