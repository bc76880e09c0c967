#pragma once
#include <map>
#include <string>

#include "engine/scene/object.h"

class Image;

// The minimap. So far it only knows its icons.
class Map_Minimap final : public Component {
 public:
  void Minimap_Setup() {}
  void Minimap_Generate_Before() {}
  void Minimap_SetNeedUpd() {}
  void Minimap_CheckUpd() {}
  void Minimap_ReGenerate(bool) {}
  void Minimap_ChangeScale() {}
  void Stop() {}
  void PlayerIconUpd(bool) {}
  void CheckSystemSetupChanged(bool) {}
  void Replace_Min() {}
  void Replace_BigSetup(Image*) {}
  Object* GetBtnObj() const { return nullptr; }

  void IconCreate(int id, Vec2 pos, Vec2 offset, int kind, const std::string& name = "",
                  Vec2 name_pos = {}) {
    m_icons.try_emplace(id, Icon{pos + offset, kind, name, name_pos});
  }
  void IconUpd(int, Vec2, Vec2, int) {}
  void IconDelete(int id) { m_icons.erase(id); }
  int IconSearchP(int id) const { return m_icons.contains(id) ? id : -1; }

  struct Icon {
    Vec2 pos;  // in the world
    int type;
    std::string name;
    Vec2 name_pos;
  };
  std::map<int, Icon> m_icons;
};
