#pragma once
#include <array>

#include "engine/assets/effect_data.h"

class ScriptCommand;

// Effects that scripts put on the map. They go by the number of their slot; those of an event end
// with it, lasting ones when the map is left.
class ScriptEffects {
 public:
  static constexpr int MAP_EFF_LEN = 30;

  static bool Handles(int opcode);
  void Map_Effect_EvtProc(ScriptCommand& cmd);
  void Map_Effect_Initialize() { m_map_effs.fill({}); }
  void Map_Effect_Destroy(bool non_destroy_cancel);  // true spares those that outlast events

  // --- the slots by hand. What is asked of a free one does nothing.
  int Map_Effect_SerachFreeCtrlIndex() const;  // the lowest free slot, or -1
  // `id` is a row of the effect table, and `ctrl` an eCtrl. Without a parent it belongs to the map.
  void Map_Effect_Create(EffectData& effect, int ctrl, int slot, int id, Vec2 pos, bool after_hide,
                         Object* parent = nullptr, float rate = 1);
  void Map_Effect_Play(int slot);
  void Map_Effect_SetLayer(int slot, int layer, int order);
  bool Map_Effect_EndWait(int slot) const;  // true until it has ended

 private:
  struct MapEffect {
    int index = -1, id = -1;  // handle and row of the effect table
    int kind = 0;             // an eCtrl
    bool minimap = false;
    Operation<EffectData> load;  // of the effect that a script is about to create
    int load_id = -1;
  };

  MapEffect GetSlot(int slot) const;
  void Map_Effect_CheckMinimapUpdate(int slot) const;
  void Map_Effect_LoadCreate(ScriptCommand& cmd);
  void Map_Effect_Control(ScriptCommand& cmd, int slot);
  void Map_Effect_Follow(ScriptCommand& cmd, int slot) const;
  static void Map_Effect_Restart();

  std::array<MapEffect, MAP_EFF_LEN> m_map_effs;
};
