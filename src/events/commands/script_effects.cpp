#include "events/commands/script_effects.h"

#include "characters/chara_layer_manager.h"
#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "core/event_commands.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "data/asset_loader.h"
#include "data/load_data_manager.h"
#include "events/interpreter/script_command.h"
#include "field/map_scene.h"
#include "field/widgets/map_minimap.h"
#include "frame/effects/effect_manager.h"

bool ScriptEffects::Handles(int opcode) {
  const EventCommand* command = EventCommand::find(opcode);
  return opcode == "map_effects_restart"_cmd || (command && command->name.starts_with("effect_"));
}

void ScriptEffects::Map_Effect_EvtProc(ScriptCommand& cmd) {
  if (!EffectManager::Instance() || !LoadDataManager::Instance()) return cmd.Skip();
  switch (cmd.opcode) {
    case "effect_create"_cmd:
    case "effect_create_lasting"_cmd:
    case "effect_create_staying"_cmd:
      return Map_Effect_Create(cmd);
    case "map_effects_restart"_cmd:
      return Map_Effect_Restart();
    default:
      return Map_Effect_Control(cmd);
  }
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
    if (non_destroy_cancel && effect.kind == eCtrl::Evt_Map_Non_Destroy) continue;
    effect = {};
    freed = true;
  }
  EffectManager* effects = EffectManager::Instance();
  if (!freed || !effects) return;
  effects->DataClear(eCtrl::Evt_Map);
  if (!non_destroy_cancel) effects->DataClear(eCtrl::Evt_Map_Non_Destroy);
}

void ScriptEffects::Map_Effect_Create(ScriptCommand& cmd) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const auto [slot, id, column, row] = cmd.Numbers<4>();
  const std::string& name = data.Eff_GetPrefabName(id);
  if (slot < 0 || slot >= MAP_EFF_LEN || name.empty()) return cmd.Yield();
  MapEffect& effect = m_map_effs[slot];
  if (effect.index != -1 && effect.id == id) return cmd.Yield();
  if (std::exchange(effect.load_id, id) != id)
    effect.load = AssetLoader::LoadAsset<EffectData>(name);
  EffectData* loaded = effect.load.result();
  if (!loaded) return cmd.WaitWhile(true);

  EffectManager& effects = *EffectManager::Instance();
  const int ctrl =
      cmd.opcode == "effect_create_lasting"_cmd ? eCtrl::Evt_Map_Non_Destroy : eCtrl::Evt_Map;
  const int handle =
      effects.Create(ctrl, *loaded,
                     {.parent = World::tagged(TagName::MapEffectData),
                      .position = Util_Game::ConvertGridToMapCoordinate(column, row, false),
                      .scale = data.Eff_GetScaleMap(id),
                      .action = data.Eff_GetAction(id),
                      .speed = data.Eff_GetSpeed(id) * cmd.Rate(),
                      .loop = data.Eff_IsLoop(id),
                      .after_hide = cmd.opcode != "effect_create_staying"_cmd});
  effect = {.index = handle, .id = id, .kind = ctrl, .minimap = data.Eff_IsMinimap(id)};
  if (Object* shown = effects.GetEffectObject(handle, ctrl))
    shown->layer = effect.minimap ? LayerName::Default_Minimap : LayerName::Default;
  if (data.Eff_IsViewPosY(id))
    effects.EntryLayerManager(handle, ctrl, CharaLayerManager::eLayerType::Default, 0, 0);
  else
    data.Eff_SetLayer(id, handle, ctrl);
  if (data.Eff_IsAspectCorrect(id))
    effects.MulScale(handle, ctrl, Util_Game::Get_16_9_Aspect_Rate());
}

void ScriptEffects::Map_Effect_Control(ScriptCommand& cmd) {
  EffectManager& effects = *EffectManager::Instance();
  const int slot = cmd.Number();
  const MapEffect effect = slot >= 0 && slot < MAP_EFF_LEN ? m_map_effs[slot] : MapEffect{};
  const int p = effect.index, ctrl = effect.kind;
  const CharacterManager* chr_m = CharacterManager::Instance();
  auto move_to = [&](const Object* target) {
    if (target) effects.SetPosition(p, ctrl, target->worldPosition(), true);
  };
  switch (cmd.opcode) {
    case "effect_play"_cmd:
      effects.Play_Waiting(p, ctrl);
      break;
    case "effect_pause"_cmd:
      effects.PauseOn(p, ctrl, false);
      break;
    case "effect_resume"_cmd:
      effects.PauseOff(p, ctrl, false);
      break;
    case "effect_move"_cmd: {
      const float time = cmd.Time();
      const auto [column, row] = cmd.Numbers<2>();
      if (p == -1) break;
      cmd.events.start(effects.MovePositionAtRoutine(
          p, ctrl, Util_Game::ConvertGridToMapCoordinate(column, row, false), time));
      break;
    }
    case "effect_wait"_cmd:
      return cmd.WaitWhile(effects.GetViewList(p) && !effects.Play_EndCheck(p, ctrl));
    case "effect_action"_cmd:
      effects.SetAction(p, ctrl, cmd.Number());
      break;
    case "effect_shift"_cmd: {
      const float x = cmd.Hundredths(), y = cmd.Hundredths();
      effects.ShiftPosition(p, ctrl, Vec2{x, y} * Util_Game::MAP_CELL);
      break;
    }
    case "effect_layer"_cmd: {
      const auto [layer, order] = cmd.Numbers<2>();
      effects.SetLayer(p, ctrl, eLayerTypeExtension::GetSortingLayerID(layer), order);
      break;
    }
    case "effect_follow_camera"_cmd:
      if (cmd.Number() == 1 && Camera::main()) move_to(&Camera::main()->object());
      effects.TrakingSet(p, ctrl, eTraking::Camera, -1);
      return;
    case "effect_follow_none"_cmd:
      effects.TrakingRelease(p, ctrl);
      return;
    case "effect_to_leader"_cmd:
      if (chr_m) move_to(chr_m->MainPlayer_GetTransform());
      break;
    case "effect_to_person"_cmd: {
      const int person = cmd.Number();
      if (chr_m) move_to(chr_m->NPC_GetTransform(person));
      break;
    }
  }
  if (MapScene* map = effect.minimap ? MapScene::Live() : nullptr)
    map->Widgets().Minimap().Minimap_SetNeedUpd();
}
