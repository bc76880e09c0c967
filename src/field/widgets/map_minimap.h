#pragma once
#include <map>
#include <string>

#include "engine/scene/object.h"

class CharacterManager;
class Image;
class MapScene;

// The minimap. So far it only knows its icons.
class Map_Minimap final : public Component {
 public:
  void Initialize(MapScene&) {}
  void Stop(MapScene&) {}
  void Release() {}
  void PlayerIconUpd(CharacterManager&, bool) {}
  void CheckSystemSetupChanged(MapScene&, bool) {}
  void Replace_Min() {}
  void Replace_BigSetup(Image*) {}
  Object* GetBtnObj() const { return nullptr; }

  // By number. An icon that exists already stays as it is.
  struct Icon {
    Vec2 pos;  // in the world
    int type;
    std::string name;
    Vec2 name_pos;
  };
  std::map<int, Icon> m_icons;
};

// Takes the picture of the map for it. So far there is none.
class MiniMapGenerator final : public Component {
 public:
  void Generate() {}
};
