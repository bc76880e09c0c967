#pragma once
#include <vector>

#include "engine/scene/template.h"
#include "field/loading/map_request.h"

class BaseCharacterController;
class MainPlayerController;
class MapRiding;
class MoveCamera;

// The figures of the party. It makes them for the first map of a scene, and sets them down on each:
// at their place, in their size, and on what they ride.
class MapParty final : public Component {
 public:
  void fields(Fields& f) override;
  void Load_Player(const MapRequest& request);

 private:
  struct Place {
    Vec2 pos;
    int dir = 0;
  };
  void Create();
  void FitTo(int map_type);
  static Place ChoosePlace(const MapRequest& request);
  void SetDown(Place place);
  static int ChooseRider(const MapRequest& request);

  Ref<Template> m_main_player_prefab, m_sub_player_prefab;
  Ref<MoveCamera> m_camera;
  Ref<MapRiding> m_riding;
  Ref<MainPlayerController> m_main_player;
  std::vector<Ref<BaseCharacterController>> m_figures;  // the leader, then those who follow
};
