// Effects that scripts put on the map. They go by the number of their slot; those of an event end
// with it, lasting ones when the map is left.
#include "characters/chara_layer_manager.h"
#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "data/asset_loader.h"
#include "data/load_data_manager.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "field/widgets/map_minimap.h"
#include "frame/effects/effect_manager.h"

// Empties the slot records only. It doesn't tell EffectManager to clear anything, which
// Map_Effect_Destroy does.
void EventManager::Map_Effect_Initialize() {
  m_map_effs.fill({});
}

// Frees the slots in use and clears their effects by kind. With non_destroy_cancel true, lasting
// effects keep both slot and display; with false, they go as well.
void EventManager::Map_Effect_Destroy(bool non_destroy_cancel) {
  bool freed = false;
  for (MapEffect& effect : m_map_effs) {
    if (effect.index == -1) continue;
    if (non_destroy_cancel && effect.kind == eCtrl::Evt_Map_Non_Destroy) continue;
    effect = {};
    freed = true;
  }
  EffectManager* effects = EffectManager::Instance();
  // DataClear works on a whole kind rather than on single handles, so it is called once after the
  // loop, and only if some slot was freed.
  if (!freed || !effects) return;
  effects->DataClear(eCtrl::Evt_Map);
  if (!non_destroy_cancel) effects->DataClear(eCtrl::Evt_Map_Non_Destroy);
}

// Loads and shows an effect in a slot. The result tells whether the event yields: true for a bad
// slot, an unnamed effect, one already there or a wait for loading, false once it is shown.
bool EventManager::Map_Effect_Create(int opcode, bool fast, float rate) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const auto [slot, id, column, row] = ReadEvent_Shorts<4>();
  const std::string& name = data.Eff_GetPrefabName(id);
  if (slot < 0 || slot >= MAP_EFF_LEN || name.empty()) return true;
  MapEffect& effect = m_map_effs[slot];
  // The same effect in the same slot runs on undisturbed, and the new column and row are ignored.
  if (effect.index != -1 && effect.id == id) return true;
  // The slot keeps the load between calls, so repeating the command while it waits doesn't start a
  // second one.
  if (!effect.load.state) effect.load = AssetLoader::LoadAsset<EffectData>(name);
  EffectData* loaded = effect.load.result();
  if (!loaded) return WaitNowEvent();

  EffectManager& effects = *EffectManager::Instance();
  const int ctrl = opcode == 2204 ? eCtrl::Evt_Map_Non_Destroy : eCtrl::Evt_Map;
  // The rate counts only in fast mode: a speed of 1.5 at rate 4 gives 6, otherwise it stays 1.5.
  // Opcode 2205 alone turns after_hide off.
  const int handle =
      effects.Create(ctrl, *loaded,
                     {.parent = World::tagged(TagName::MapEffectData),
                      .position = Util_Game::ConvertGridToMapCoordinate(column, row, false),
                      .scale = data.Eff_GetScaleMap(id),
                      .action = data.Eff_GetAction(id),
                      .speed = data.Eff_GetSpeed(id) * (fast ? rate : 1),
                      .loop = data.Eff_IsLoop(id),
                      .after_hide = opcode != 2205});
  // Emptying the load matters: if it stayed set, another effect put in this slot later would get
  // this one's asset.
  effect = {.index = handle, .id = id, .kind = ctrl, .minimap = data.Eff_IsMinimap(id), .load = {}};
  if (Object* shown = effects.GetEffectObject(handle, ctrl))
    shown->layer = effect.minimap ? LayerName::Default_Minimap : LayerName::Default;
  if (data.Eff_IsViewPosY(id))
    effects.EntryLayerManager(handle, ctrl, CharaLayerManager::eLayerType::Default, 0, 0);
  else
    data.Eff_SetLayer(id, handle, ctrl);
  // Multiplies the scale given at creation, so it must come after Create.
  if (data.Eff_IsAspectCorrect(id))
    effects.MulScale(handle, ctrl, Util_Game::Get_16_9_Aspect_Rate());
  return false;
}

bool EventManager::Map_Effect_EvtProc(int opcode, bool fast, float rate) {
  const bool yields = opcode == 2209 || opcode == 2237 || opcode == 2238;
  EffectManager* found = EffectManager::Instance();
  if (!found || !LoadDataManager::Instance()) return SkipCommand(opcode), yields;
  if (opcode <= 2205) return Map_Effect_Create(opcode, fast, rate);
  // This command names no slot, so it has to be dealt with before one is read below.
  if (opcode == 2239) {
    // What hangs there starts anew when it is switched on.
    if (Object* root = World::tagged(TagName::MapEffectData)) {
      root->setActive(false);
      root->setActive(true);
    }
    return false;
  }

  EffectManager& effects = *found;
  const int slot = ReadEvent_Short();
  // A slot out of range gives an empty record with index -1. The command then still reads its
  // remaining operands, which keeps the script in step.
  const MapEffect effect = slot >= 0 && slot < MAP_EFF_LEN ? m_map_effs[slot] : MapEffect{};
  const int p = effect.index, ctrl = effect.kind;
  const CharacterManager* chr_m = CharacterManager::Instance();
  auto move_to = [&](const Object* target) {
    if (target) effects.SetPosition(p, ctrl, target->worldPosition(), true);
  };
  switch (opcode) {
    case 2206:
      effects.Play_Waiting(p, ctrl);
      break;
    case 2207:
      effects.PauseOn(p, ctrl, false);
      break;
    case 2208:
      effects.PauseOff(p, ctrl, false);
      break;
    case 2209: {
      // Time and target are read before the test for an empty slot, as leaving them unread would
      // make the next command start in the middle of this one.
      const float time = ReadEvent_Time(fast, rate);
      const auto [column, row] = ReadEvent_Shorts<2>();
      if (p == -1) break;
      start(effects.MovePositionAtRoutine(
          p, ctrl, Util_Game::ConvertGridToMapCoordinate(column, row, false), time));
      break;
    }
    case 2210:
      // WaitNowEvent stands last, so it is called only while the effect exists and hasn't
      // finished.
      return effects.GetViewList(p) && !effects.Play_EndCheck(p, ctrl) && WaitNowEvent();
    case 2211:
      effects.SetAction(p, ctrl, ReadEvent_Short());
      break;
    case 2212: {
      const float x = GetReadEvent_FloatToShort(2), y = GetReadEvent_FloatToShort(2);
      // The script counts in map cells: a shift of 2 moves the effect by twice MAP_CELL.
      effects.ShiftPosition(p, ctrl, Vec2{x, y} * Util_Game::MAP_CELL);
      break;
    }
    case 2225: {
      const auto [layer, order] = ReadEvent_Shorts<2>();
      effects.SetLayer(p, ctrl, eLayerTypeExtension::GetSortingLayerID(layer), order);
      break;
    }
    case 2237:
      // A 1 first puts the effect at the camera's position; otherwise tracking starts from where
      // it is. The operand is read first in either case.
      if (ReadEvent_Short() == 1 && Camera::main()) move_to(&Camera::main()->object());
      effects.TrakingSet(p, ctrl, eTraking::Camera, -1);
      return true;
    case 2238:
      effects.TrakingRelease(p, ctrl);
      return true;
    case 2246:
      if (chr_m) move_to(chr_m->MainPlayer_GetTransform());
      break;
    case 2247: {
      const int person = ReadEvent_Short();
      if (chr_m) move_to(chr_m->NPC_GetTransform(person));
      break;
    }
  }
  // An effect drawn on the minimap may have moved or changed, so the minimap is marked for an
  // update.
  if (MapScene* map = effect.minimap ? MapScene::Live() : nullptr)
    map->Widgets().Minimap().Minimap_SetNeedUpd();
  return yields;
}
