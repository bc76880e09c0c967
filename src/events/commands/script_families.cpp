/*
 * Sends each script command to the family that handles it and tells the interpreter whether the
 * script has to yield afterwards. RunCommand looks the opcode up, and RunFamily picks the family
 * by the range the opcode falls in. Families with state are members of ScriptFamilies, the others
 * are free functions. The remaining methods answer the interpreter's questions about talk and
 * input, and tidy up when an event ends.
 */
#include "events/commands/script_families.h"

#include "characters/character_manager.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/event_commands.h"
#include "core/event_names.h"
#include "data/load_data_manager.h"
#include "events/commands/plain_commands.h"
#include "field/map_scene.h"
#include "field/widgets/map_minimap.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/touch_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "script/script_command.h"

ScriptFamilies& ScriptFamilies::Of(EventManager& events) {
  // The cast is to a reference, so a host of another type throws std::bad_cast instead of giving
  // null.
  return dynamic_cast<ScriptFamilies&>(events.Host());
}

// A number without a command does nothing, at the pace of its family.
static bool UnknownYields(int opcode) {
  using namespace EventNames;
  // The end is exclusive: a range from 10 to 20 holds 10 and 19 but not 20.
  auto within = [&](int first, int end) { return opcode >= first && opcode < end; };
  return !within(EV_BGM_S, EV_SE_E) && !within(EV_PARTY_S, EV_PARTY_E) &&
         !within(EV_DATA_S, EV_DATA_E);
}

// Returns true when the script has to yield, either because the command's entry says so or because
// the command yielded while it ran. The second can be known only after RunFamily.
bool ScriptFamilies::RunCommand(ScriptCommand& cmd) {
  using namespace EventNames;
  // Whatever a script does about the party, its figures are looked up anew when the event ends.
  if (cmd.opcode >= EV_PARTY_S && cmd.opcode < EV_PARTY_E) stage.m_party_changed = true;
  const EventCommand* known = EventCommand::find(cmd.opcode);
  if (!known) return UnknownYields(cmd.opcode);
  RunFamily(cmd);
  return known->yields || cmd.HasYielded();
}

void ScriptFamilies::RunFamily(ScriptCommand& cmd) {
  using namespace EventNames;
  const int opcode = cmd.opcode;
  // Just the upper ends are tested, so the order matters: a lower range has already returned when
  // the next is tried. A new family must be placed by its range, and what lies at or above
  // EV_DATA_E goes to the player.
  if (opcode < EV_BGM_E) return BGM_EvtProc(cmd);
  if (opcode < EV_SE_E) return SE_EvtProc(cmd);
  if (opcode < EV_TALK_E) return talk.Talk_EvtProc(cmd);
  if (opcode < EV_SELECT_E) return Select_EvtProc(cmd);
  if (opcode < EV_SYS_MES_E) return SysMes_EvtProc(cmd);
  if (opcode < EV_TELOP_E) return Telop_EvtProc(cmd);
  if (opcode < EV_FADE_E) return Fade_EvtProc(cmd);
  if (opcode < EV_CAM_E) return camera.Camera_EvtProc(cmd);
  if (opcode < EV_C_E) return m_people.Chr_EvtProc(cmd);
  if (opcode < EV_MAP_E) return map.Map_EvtProc(cmd);
  if (opcode < EV_PARTY_E) return Party_EvtProc(cmd);
  if (opcode < EV_BATTLE_E) return fight.Btl_EvtProc(cmd);
  if (opcode < EV_DATA_E) return Data_EventProc(cmd);
  Player_EvtProc(cmd);
}

// The flags that a script set decide which places the minimap names.
static void RefreshMinimap() {
  auto* scenes = UserSceneManager::Instance();
  auto* map = scenes ? scenes->GetScene<MapScene>() : nullptr;
  auto* data = LoadDataManager::Instance();
  auto* cache = UserCacheManager::Instance();
  // The scene, the tables and the cache must all be present; otherwise the minimap stays as it is.
  if (map && data && cache) data->MapIcon_Update(map->Widgets().Minimap(), cache->m_map_id, false);
}

void ScriptFamilies::EventerEnded() {
  if (auto* balloons = HukidashiManager::Instance()) balloons->RequestClear();
  if (auto* characters = CharacterManager::Instance()) characters->ResetEmoHideKeep();
  talk.Talk_SwitchPlayerGrap(true);
  RefreshMinimap();
}

// --- talk

bool ScriptFamilies::IsTextPrinting() const {
  const HukidashiManager* balloons = HukidashiManager::Instance();
  // Without a balloon manager nothing can be printing, so the answer is false.
  return balloons && balloons->IsAnalyzing();
}

bool ScriptFamilies::IsTalking() const {
  const HukidashiManager* balloons = HukidashiManager::Instance();
  return balloons && balloons->IsRegistered();
}

bool ScriptFamilies::TalkInput(bool touch_cancel) {
  return m_reader.Talk_MainProc(touch_cancel);
}

bool ScriptFamilies::IsHurried() const {
  TouchManager* touch = TouchManager::Instance();
  // Either a touch or the circle button is enough, and a missing touch manager leaves the button
  // working.
  return (touch && touch->CheckTouch(eTouch::Touch, true)) || GamePadController::PRESS_CIRCLE();
}
