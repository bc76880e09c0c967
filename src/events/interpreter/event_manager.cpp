/*
 * Runs up to five scripts side by side. SetEventer loads one into a free slot, PlayEventAll gives
 * the slots their turns, and Play carries out commands until one yields or the slot changes hands.
 * Dispatch handles flow and load commands directly and sends the known others through RunCommand
 * to their family. An exception from a command is logged and ends its script, while the other
 * slots go on.
 */
#include "events/interpreter/event_manager.h"

#include "core/event_commands.h"
#include "core/event_names.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "engine/base/log.h"
#include "events/commands/camera_commands.h"
#include "events/commands/fight_commands.h"
#include "events/commands/map_commands.h"
#include "events/commands/people_commands.h"
#include "events/commands/plain_commands.h"
#include "events/commands/script_effects.h"
#include "events/commands/staged_event.h"
#include "events/commands/talk_commands.h"
#include "events/interpreter/script_command.h"
#include "events/talk/hukidashi_manager.h"
#include "events/talk/talk_input.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/touch_manager.h"

struct EventManager::Families {
  explicit Families(EventManager& events) : stage(events) {}
  TalkInput reader;
  PeopleCommands people;
  TalkCommands talk;
  CameraCommands camera;
  StagedEvent stage;
  MapCommands map;
  ScriptEffects effects;
  FightCommands fight;
};

EventManager::EventManager() : m_families(std::make_unique<Families>(*this)) {}
// Defined here, where Families is a complete type: the unique_ptr needs that to delete it.
EventManager::~EventManager() = default;

TalkCommands& EventManager::Talk() {
  return m_families->talk;
}
CameraCommands& EventManager::Cam() {
  return m_families->camera;
}
StagedEvent& EventManager::Stage() {
  return m_families->stage;
}
MapCommands& EventManager::Map() {
  return m_families->map;
}
ScriptEffects& EventManager::Effects() {
  return m_families->effects;
}
FightCommands& EventManager::Fight() {
  return m_families->fight;
}

void EventManager::onCreate() {
  if (!CheckInstance()) return;
  BecomeCurrent();
  Initialize();
}

void EventManager::Initialize() {
  m_so = Util_Game::GetSettings<EventManagerObject>();
  m_sys.Initialize();
  Effects().Map_Effect_Initialize();
}

// --- starting and ending

int EventManager::SetEventer(const std::string& file_name, const std::string& evter_name) {
  int free = 0;
  while (free < PLAY_CNT && m_slots[free].active) ++free;
  if (free == PLAY_CNT) return -1;

  Slot& slot = m_slots[free];
  // A fresh slot drops what the last script left, except for the generation, which counts on so
  // that a Play() still running on this slot notices the change: 4 becomes 5.
  Slot fresh;
  fresh.generation = slot.generation + 1;
  fresh.file = file_name;
  fresh.eventer = evter_name;
  slot = std::move(fresh);
  try {
    LoadEventer(free, file_name, evter_name);
  } catch (const std::exception& error) {
    if (m_reported.insert(file_name + "/" + evter_name).second)
      Log::error("script {}, eventer {} can't start: {}", file_name, evter_name, error.what());
    ReleaseSlotFile(free);
    return -1;
  }
  // The slot counts as taken from here on; a load that failed has returned above and left it free.
  slot.active = true;
  return free;
}

int EventManager::StartSetEventer(const std::string& fileName, const std::string& jumpEventerName,
                                  int checkFlg) {
  if (!CheckFlg(checkFlg)) return -1;
  // A copy: the new eventer may take over the slot that the name comes from.
  std::string file = fileName.empty() ? m_slots[m_playing_number].file : fileName;
  return SetEventer(file, jumpEventerName);
}

void EventManager::DeleteEventer(int evt_number) {
  Slot& slot = m_slots[evt_number];
  ReleaseSlotFile(evt_number);
  slot.active = false;
  // Tells Play() that the script it was running is gone. The names of file and eventer stay, and
  // still serve the log.
  ++slot.generation;
  slot.blocks.clear();
  slot.code.clear();
  slot.strings = {};
}

void EventManager::DeleteAllEventer() {
  m_now_sub_evt = SUB_ENDED;
  for (int i = 0; i < PLAY_CNT; ++i) DeleteEventer(i);
  Stage().Abandon();
}

bool EventManager::IsSameEvtPlaying(const std::string& file_name,
                                    const std::string& evter_name) const {
  for (const Slot& slot : m_slots)
    if (slot.active && slot.file == file_name && slot.eventer == evter_name) return true;
  return false;
}

void EventManager::UpdateNextID() {
  // Must come before the next line overwrites the event: 1, 2 and 3 for previous, current and next
  // become 2, 3 and 3.
  m_t[T_PREV_ID] = m_t[T_EVENT_ID];
  m_t[T_EVENT_ID] = m_t[T_NEXT_ID];
}

// --- running

void EventManager::PlayEventAll() {
  m_t[T_PREV_EV_CNT] = m_t[T_PLAYING_EV_CNT];
  HukidashiManager* balloons = HukidashiManager::Instance();
  bool talking = balloons && balloons->IsAnalyzing();
  int count = 0;
  // A script started during the pass still runs in it if its slot comes later: one that slot 1
  // starts in slot 3 runs now, one in slot 0 waits for the next pass.
  for (int i = 0; i < PLAY_CNT; ++i) {
    // The slot whose talk is on screen is held back and isn't counted.
    if (talking && i == m_mes_play_eventer) continue;
    if (Play(i)) ++count;
  }
  m_t[T_PLAYING_EV_CNT] = count;
}

bool EventManager::IsFastMode() const {
  if (!CheckFlg(ConstantName::FLG_OPENING)) return false;
  TouchManager* touch = TouchManager::Instance();
  return (touch && touch->CheckTouch(eTouch::Touch, true)) || GamePadController::PRESS_CIRCLE();
}

bool EventManager::Play(int evt_number) {
  Slot& slot = m_slots[evt_number];
  if (!slot.active) return false;
  // No script does so much in one frame; one that does jumps in circles.
  constexpr int kMostCommands = 100000;
  bool fast = IsFastMode();
  m_playing_number = evt_number;
  m_prev_evt_number = -1;
  uint32_t generation = slot.generation;
  try {
    for (int i = 0; i < kMostCommands; ++i) {
      slot.command = slot.position;
      // Opcodes are signed: two bytes of FF are read as 65535 and become -1.
      int opcode = static_cast<int16_t>(ReadEvent_LogSkip(2));
      // A changed generation means that the command ended or replaced its own script, so this loop
      // must not go on with what the slot holds now.
      if (Dispatch(opcode, fast) || slot.generation != generation) return true;
      m_prev_evt_number = opcode;
    }
    throw ScriptError("it runs in circles without a wait");
  } catch (const std::exception& error) {
    Log::error("script {}, eventer {}, position {}: {}", slot.file, slot.eventer, slot.command,
               error.what());
    // ms_EV_FINISH() ends the playing script, so the number is set again in case the command
    // changed it. A slot that has changed hands is left alone.
    m_playing_number = evt_number;
    if (slot.generation == generation) ms_EV_FINISH();
  }
  return true;
}

// A number without a command does nothing, at the pace of its family.
static bool UnknownYields(int opcode) {
  using namespace EventNames;
  // Without a command, numbers from music through sounds, of the party and of the data let the
  // script go on; the others end its frame.
  auto within = [&](int first, int end) { return opcode >= first && opcode < end; };
  return !within(EV_BGM_S, EV_SE_E) && !within(EV_PARTY_S, EV_PARTY_E) &&
         !within(EV_DATA_S, EV_DATA_E);
}

// True ends the run of the script for this frame.
bool EventManager::Dispatch(int opcode, bool fast) {
  using namespace EventNames;
  if (opcode < EV_DEF_E) return Flow_EvtProc(opcode, fast);
  if (opcode >= EV_LOAD_S && opcode < EV_LOAD_E) return Load_EvtProc(opcode), false;
  // Whatever a script does about the party, its figures are looked up anew when the event ends.
  if (opcode >= EV_PARTY_S && opcode < EV_PARTY_E) Stage().m_party_changed = true;
  const EventCommand* known = EventCommand::find(opcode);
  if (!known) return UnknownYields(opcode);
  ScriptCommand cmd(*this, opcode, fast);
  RunCommand(cmd);
  return known->yields || cmd.HasYielded();
}

void EventManager::RunCommand(ScriptCommand& cmd) {
  using namespace EventNames;
  const int opcode = cmd.opcode;
  // The tests look at the upper limits only, so they must stay in the rising order of the ranges.
  // Flow and load numbers have been handled in Dispatch() and don't get here.
  if (opcode < EV_BGM_E) return BGM_EvtProc(cmd);
  if (opcode < EV_SE_E) return SE_EvtProc(cmd);
  if (opcode < EV_TALK_E) return Talk().Talk_EvtProc(cmd);
  if (opcode < EV_SELECT_E) return Select_EvtProc(cmd);
  if (opcode < EV_SYS_MES_E) return SysMes_EvtProc(cmd);
  if (opcode < EV_TELOP_E) return Telop_EvtProc(cmd);
  if (opcode < EV_FADE_E) return Fade_EvtProc(cmd);
  if (opcode < EV_CAM_E) return Cam().Camera_EvtProc(cmd);
  if (opcode < EV_C_E) return m_families->people.Chr_EvtProc(cmd);
  if (opcode < EV_MAP_E) return Map().Map_EvtProc(cmd);
  if (opcode < EV_PARTY_E) return Party_EvtProc(cmd);
  if (opcode < EV_BATTLE_E) return Fight().Btl_EvtProc(cmd);
  if (opcode < EV_DATA_E) return Data_EventProc(cmd);
  Player_EvtProc(cmd);
}

// --- what the scenes ask

bool EventManager::UI_Proc(bool touch_cancel) {
  return m_families->reader.Talk_MainProc(touch_cancel, m_backkey_repeat_cancel);
}

bool EventManager::IsPlayerStop() const {
  const HukidashiManager* balloons = HukidashiManager::Instance();
  return balloons && balloons->IsRegistered();
}
