/*
 * Fills, runs and frees the script slots. Once a frame PlayEventAll goes over them; Play reads
 * opcodes until Dispatch returns true, and Dispatch hands each to the flow commands, the table
 * loader or the host. Operand readers work on the slot in m_playing_number, so it has to be set
 * before anything is read. The generation of a slot tells Play whether a command has ended or
 * refilled the slot under it.
 */
#include "script/event_manager.h"

#include "core/event_names.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "engine/base/log.h"
#include "script/script_command.h"
#include "script/script_host.h"

// The host receives the manager while it is still being built: m_sys and m_reported are declared
// after m_host and don't exist yet.
EventManager::EventManager()
    : m_host(MakeHost ? MakeHost(*this) : std::make_unique<ScriptHost>()) {}
// Defined here because the header only declares ScriptHost, and unique_ptr needs the full type to
// delete it.
EventManager::~EventManager() = default;

void EventManager::onCreate() {
  if (!CheckInstance()) return;
  BecomeCurrent();
  Initialize();
}

void EventManager::Initialize() {
  m_so = Util_Game::GetSettings<EventManagerObject>();
  m_sys.Initialize();
}

// --- starting and ending

int EventManager::SetEventer(const std::string& file_name, const std::string& evter_name) {
  int free = 0;
  while (free < PLAY_CNT && m_slots[free].active) ++free;
  if (free == PLAY_CNT) return -1;

  Slot& slot = m_slots[free];
  Slot fresh;
  // The count goes on from the old one while everything else, such as position, calls and waits,
  // starts anew.
  fresh.generation = slot.generation + 1;
  fresh.file = file_name;
  fresh.eventer = evter_name;
  slot = std::move(fresh);
  try {
    LoadEventer(free, file_name, evter_name);
  } catch (const std::exception& error) {
    if (m_reported.insert(file_name + "/" + evter_name).second)
      Log::error("script {}, eventer {} can't start: {}", file_name, evter_name, error.what());
    // Loading may have opened the file before it failed. The slot was never set active, so it
    // stays free.
    ReleaseSlotFile(free);
    return -1;
  }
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
  // Has to find the file by slot.file, which stays set afterwards. m_now_sub_evt isn't touched
  // here; callers that end a sub event this way must update it themselves.
  ReleaseSlotFile(evt_number);
  slot.active = false;
  ++slot.generation;
  slot.blocks.clear();
  slot.code.clear();
  slot.strings = {};
}

void EventManager::DeleteAllEventer() {
  m_now_sub_evt = SUB_ENDED;
  for (int i = 0; i < PLAY_CNT; ++i) DeleteEventer(i);
  m_host->AllEventersDeleted();
}

bool EventManager::IsSameEvtPlaying(const std::string& file_name,
                                    const std::string& evter_name) const {
  for (const Slot& slot : m_slots)
    if (slot.active && slot.file == file_name && slot.eventer == evter_name) return true;
  return false;
}

void EventManager::UpdateNextID() {
  // The order matters: IDs 1, 2, 3 for previous, current and next become 2, 3, 3.
  m_t[T_PREV_ID] = m_t[T_EVENT_ID];
  m_t[T_EVENT_ID] = m_t[T_NEXT_ID];
}

// --- running

void EventManager::PlayEventAll() {
  m_t[T_PREV_EV_CNT] = m_t[T_PLAYING_EV_CNT];
  // Asked once before the loop, so a text that opens during this pass holds its script from the
  // next pass on. The slot held back isn't counted.
  const bool talking = m_host->IsTextPrinting();
  int count = 0;
  for (int i = 0; i < PLAY_CNT; ++i) {
    if (talking && i == m_mes_play_eventer) continue;
    if (Play(i)) ++count;
  }
  m_t[T_PLAYING_EV_CNT] = count;
}

bool EventManager::IsFastMode() const {
  return CheckFlg(ConstantName::FLG_OPENING) && m_host->IsHurried();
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
      // Noted before the opcode is read, since WaitNowEvent goes back to this place.
      slot.command = slot.position;
      int opcode = static_cast<int16_t>(ReadEvent_LogSkip(2));
      // After a change of generation the code belongs to no script or to another one, so nothing
      // more may be read from it.
      if (Dispatch(opcode, fast) || slot.generation != generation) return true;
      m_prev_evt_number = opcode;
    }
    throw ScriptError("it runs in circles without a wait");
  } catch (const std::exception& error) {
    Log::error("script {}, eventer {}, position {}: {}", slot.file, slot.eventer, slot.command,
               error.what());
    // ms_EV_FINISH ends the slot named here. It is called only if the failing command hasn't
    // already ended or replaced this script.
    m_playing_number = evt_number;
    if (slot.generation == generation) ms_EV_FINISH();
  }
  return true;
}

// True ends the run of the script for this frame.
bool EventManager::Dispatch(int opcode, bool fast) {
  using namespace EventNames;
  if (opcode < EV_DEF_E) return Flow_EvtProc(opcode, fast);
  if (opcode >= EV_LOAD_S && opcode < EV_LOAD_E) {
    if (LoadTable) LoadTable(*this, opcode);
    return false;
  }
  ScriptCommand cmd(*this, opcode, fast);
  return m_host->RunCommand(cmd);
}

// --- what the scenes ask

bool EventManager::UI_Proc(bool touch_cancel) {
  return m_host->TalkInput(touch_cancel);
}

bool EventManager::IsPlayerStop() const {
  return m_host->IsTalking();
}
