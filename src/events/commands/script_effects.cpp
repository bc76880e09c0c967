/*
 * Keeps a fixed table of slots through which scripts create, steer and end effects on the map. A
 * slot holds the handle and kind by which EffectManager knows the effect, and nearly every command
 * starts with a slot number that is turned into that pair. Creation may take several runs, since
 * the effect's data is loaded first and the load is kept in the slot meanwhile. Map_Effect_EvtProc
 * checks both managers before it passes a command on, and the private methods rely on that.
 */
#include "events/commands/script_effects.h"

#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "core/chara_layer_manager.h"
#include "core/event_commands.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "data/asset_loader.h"
#include "data/load_data_manager.h"
#include "field/map_scene.h"
#include "field/widgets/map_minimap.h"
#include "frame/effects/effect_manager.h"
#include "script/script_command.h"

bool ScriptEffects::Handles(int opcode) {
  const EventCommand* command = EventCommand::find(opcode);
  // Commands are recognised by the prefix of their name, so a new "effect_" command lands here
  // without further listing. "map_effects_restart" lacks the prefix and has to be named.
  return opcode == "map_effects_restart"_cmd || (command && command->name.starts_with("effect_"));
}

void ScriptEffects::Map_Effect_EvtProc(ScriptCommand& cmd) {
  if (!EffectManager::Instance() || !LoadDataManager::Instance()) return cmd.Skip();
  switch (cmd.opcode) {
    case "effect_create"_cmd:
    case "effect_create_lasting"_cmd:
    case "effect_create_staying"_cmd:
      return Map_Effect_LoadCreate(cmd);
    case "effect_follow_camera"_cmd:
    case "effect_follow_none"_cmd:
      // The slot is read here and the follow mode inside, so the slot comes first in the script.
      return Map_Effect_Follow(cmd, cmd.Number());
    case "effect_wait"_cmd:
      return cmd.WaitWhile(Map_Effect_EndWait(cmd.Number()));
    case "map_effects_restart"_cmd:
      return Map_Effect_Restart();
  }
  // What is left has a slot as its first number. The minimap is told after the change, so that it
  // redraws the new state.
  const int slot = cmd.Number();
  Map_Effect_Control(cmd, slot);
  Map_Effect_CheckMinimapUpdate(slot);
}

// What waits for its start or has ended stays so.
void ScriptEffects::Map_Effect_Restart() {
  if (Object* root = World::tagged(TagName::MapEffectData))
    for (EffectPlayer* player : root->allBelow<EffectPlayer>())
      if (player->playing()) player->play();
}

void ScriptEffects::Map_Effect_Destroy(bool non_destroy_cancel) {
  bool freed = false;
  for (MapEffect& effect : m_map_effs) {
    if (effect.index == -1) continue;
    // Spared effects keep their slot as well as their entry in EffectManager. Clearing one without
    // the other would leave a slot with a dead handle, or an effect that no slot reaches.
    if (non_destroy_cancel && effect.kind == eCtrl::Evt_Map_Non_Destroy) continue;
    // Puts the handle back to -1, which marks the slot as free, and lets go of any load kept in
    // it.
    effect = {};
    freed = true;
  }
  EffectManager* effects = EffectManager::Instance();
  // The manager's data is cleared by kind and not by handle, so this happens once after the loop,
  // and not at all when no slot was emptied.
  if (!freed || !effects) return;
  effects->DataClear(eCtrl::Evt_Map);
  if (!non_destroy_cancel) effects->DataClear(eCtrl::Evt_Map_Non_Destroy);
}

// --- one slot

ScriptEffects::MapEffect ScriptEffects::GetSlot(int slot) const {
  // Returns a copy, so changing it doesn't change the slot. A number outside 0 to 29 gives an
  // empty effect with handle -1, which spares the callers a range check.
  return slot >= 0 && slot < MAP_EFF_LEN ? m_map_effs[slot] : MapEffect{};
}

int ScriptEffects::Map_Effect_SerachFreeCtrlIndex() const {
  // Compares the handles alone and finds the lowest match, so with slots 0 and 1 taken and 2 free
  // the result is 2.
  const auto free = std::ranges::find(m_map_effs, -1, &MapEffect::index);
  return free == m_map_effs.end() ? -1 : static_cast<int>(free - m_map_effs.begin());
}

// Runs again from the top until the data is there, reading the same numbers each time. An invalid
// slot, an effect without a prefab name, or one that already sits in this slot ends the command
// with a yield and creates nothing.
void ScriptEffects::Map_Effect_LoadCreate(ScriptCommand& cmd) {
  const auto [slot, id, column, row] = cmd.Numbers<4>();
  const std::string& name = LoadDataManager::Instance()->Eff_GetPrefabName(id);
  if (slot < 0 || slot >= MAP_EFF_LEN || name.empty()) return cmd.Yield();
  MapEffect& effect = m_map_effs[slot];
  if (effect.index != -1 && effect.id == id) return cmd.Yield();
  // Starts the load just once. For id 7 the first run finds load_id at -1 and starts it; later
  // runs find 7 and merely ask for the result. A different id replaces the load.
  if (std::exchange(effect.load_id, id) != id)
    effect.load = AssetLoader::LoadAsset<EffectData>(name);
  EffectData* loaded = effect.load.result();
  if (!loaded) return cmd.WaitWhile(true);
  // "effect_create_lasting" differs in its kind, which Map_Effect_Destroy(true) spares, and
  // "effect_create_staying" in after_hide being false. The rate is the last argument of the
  // command and is read after the load is done.
  Map_Effect_Create(
      *loaded,
      cmd.opcode == "effect_create_lasting"_cmd ? eCtrl::Evt_Map_Non_Destroy : eCtrl::Evt_Map, slot,
      id, Util_Game::ConvertGridToMapCoordinate(column, row, false),
      cmd.opcode != "effect_create_staying"_cmd, nullptr, cmd.Rate());
}

void ScriptEffects::Map_Effect_Create(EffectData& effect, int ctrl, int slot, int id, Vec2 pos,
                                      bool after_hide, Object* parent, float rate) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  EffectManager& effects = *EffectManager::Instance();
  // Scale, action, speed and loop come from the row of the effect table. The rate multiplies the
  // table's speed, so 2 doubles it and the default of 1 leaves it alone.
  const int handle =
      effects.Create(ctrl, effect,
                     {.parent = parent ? parent : World::tagged(TagName::MapEffectData),
                      .position = pos,
                      .scale = data.Eff_GetScaleMap(id),
                      .action = data.Eff_GetAction(id),
                      .speed = data.Eff_GetSpeed(id) * rate,
                      .loop = data.Eff_IsLoop(id),
                      .after_hide = after_hide});
  const bool minimap = data.Eff_IsMinimap(id);
  // Replaces the whole slot, which also resets load and load_id. `effect` may belong to that load,
  // so it must not be used below this line.
  m_map_effs.at(slot) = {.index = handle, .id = id, .kind = ctrl, .minimap = minimap};
  if (Object* shown = effects.GetEffectObject(handle, ctrl))
    shown->layer = minimap ? LayerName::Default_Minimap : LayerName::Default;
  // Effects flagged for it are handed to the layer manager that characters use; the others take a
  // layer from the table.
  if (data.Eff_IsViewPosY(id))
    effects.EntryLayerManager(handle, ctrl, CharaLayerManager::eLayerType::Default, 0, 0);
  else
    data.Eff_SetLayer(id, handle, ctrl);
  if (data.Eff_IsAspectCorrect(id))
    effects.MulScale(handle, ctrl, Util_Game::Get_16_9_Aspect_Rate());
}

void ScriptEffects::Map_Effect_Play(int slot) {
  const MapEffect effect = GetSlot(slot);
  EffectManager::Instance()->Play_Waiting(effect.index, effect.kind);
}

void ScriptEffects::Map_Effect_SetLayer(int slot, int layer, int order) {
  const MapEffect effect = GetSlot(slot);
  EffectManager::Instance()->SetLayer(effect.index, effect.kind,
                                      eLayerTypeExtension::GetSortingLayerID(layer), order);
}

bool ScriptEffects::Map_Effect_EndWait(int slot) const {
  const MapEffect effect = GetSlot(slot);
  const EffectManager& effects = *EffectManager::Instance();
  // An effect that has no view list counts as ended, so a script doesn't hang on one that is gone.
  return effects.GetViewList(effect.index) && !effects.Play_EndCheck(effect.index, effect.kind);
}

void ScriptEffects::Map_Effect_CheckMinimapUpdate(int slot) const {
  if (MapScene* map = GetSlot(slot).minimap ? MapScene::Live() : nullptr)
    map->Widgets().Minimap().Minimap_SetNeedUpd();
}

void ScriptEffects::Map_Effect_Control(ScriptCommand& cmd, int slot) {
  EffectManager& effects = *EffectManager::Instance();
  const MapEffect effect = GetSlot(slot);
  const int p = effect.index, ctrl = effect.kind;
  const CharacterManager* chr_m = CharacterManager::Instance();
  // Without a target the effect stays where it is.
  auto move_to = [&](const Object* target) {
    if (target) effects.SetPosition(p, ctrl, target->worldPosition(), true);
  };
  switch (cmd.opcode) {
    case "effect_play"_cmd:
      return Map_Effect_Play(slot);
    case "effect_pause"_cmd:
      return effects.PauseOn(p, ctrl, false);
    case "effect_resume"_cmd:
      return effects.PauseOff(p, ctrl, false);
    case "effect_move"_cmd: {
      // The time stands before the goal in the script, so it is read first.
      const float time = cmd.Time();
      const auto [column, row] = cmd.Numbers<2>();
      const Vec2 goal = Util_Game::ConvertGridToMapCoordinate(column, row, false);
      // The move runs on as a routine of the events, and the script doesn't wait for it here.
      cmd.events.start(effects.MovePositionAtRoutine(p, ctrl, goal, time));
      return;
    }
    case "effect_action"_cmd:
      return effects.SetAction(p, ctrl, cmd.Number());
    case "effect_shift"_cmd: {
      const float x = cmd.Hundredths(), y = cmd.Hundredths();
      return effects.ShiftPosition(p, ctrl, Vec2{x, y} * Util_Game::MAP_CELL);
    }
    case "effect_layer"_cmd: {
      const auto [layer, order] = cmd.Numbers<2>();
      return Map_Effect_SetLayer(slot, layer, order);
    }
    case "effect_to_leader"_cmd:
      return move_to(chr_m ? chr_m->MainPlayer_GetTransform() : nullptr);
    case "effect_to_person"_cmd: {
      // The number is read before the manager is tested, so the argument is consumed either way.
      const int person = cmd.Number();
      return move_to(chr_m ? chr_m->NPC_GetTransform(person) : nullptr);
    }
    default:
      return cmd.Unhandled();
  }
}

void ScriptEffects::Map_Effect_Follow(ScriptCommand& cmd, int slot) const {
  EffectManager& effects = *EffectManager::Instance();
  const MapEffect effect = GetSlot(slot);
  if (cmd.opcode == "effect_follow_none"_cmd)
    return effects.TrakingRelease(effect.index, effect.kind);
  // A mode of 1 first puts the effect on the camera; with other numbers it starts to follow from
  // where it is. The number comes first in the condition so that it is read even without a camera.
  if (cmd.Number() == 1 && Camera::main())
    effects.SetPosition(effect.index, effect.kind, Camera::main()->object().worldPosition(), true);
  effects.TrakingSet(effect.index, effect.kind, eTraking::Camera, -1);
}
