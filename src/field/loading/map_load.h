#pragma once
#include "engine/base/routine.h"
#include "field/loading/map_figures.h"
#include "field/loading/map_request.h"

class CharacterManager;
class MapScene;
class NPCController;

// One load of a map, from the black screen to the autosave. It lives no longer than that, and
// nothing destroys the scene meanwhile.
//
// Sources: map_load (the steps), map_objects (what it places).
class MapLoad {
 public:
  static constexpr int LOAD_CNT_MAP_CHANGE = 13;  // steps that it reports to the loading screen

  MapLoad(MapScene& scene, MapRequest request);  // which has its record by now
  Routine Run();

 private:
  bool IsComeBack() const { return m_request.from == MapRequest::eFrom::Battle; }
  void MakeCurrent();
  void Load_MapData_MapData();
  Routine Load_Objects();
  void Load_Finish();
  void Load_Music();
  void Load_Recalc();

  void Load_Varnek();
  void Load_MapRider();
  void Load_Rider();
  void Load_Warp();
  void Load_Map_Trsr();
  void Load_ImgEff();
  void Load_Encnt();
  Routine Load_MapEff();
  void MapEff_Create(int row, int id, EffectData& effect);
  void Load_MapData_EventData();
  void Load_NPC();
  std::vector<NPCController*> NPC_KeepUsable(Object& root);

  MapScene& m_scene;
  CharacterManager& m_chr_m;
  const MapRequest m_request;
  MapDataObject& m_map;
  MapFigures m_figures;
};
