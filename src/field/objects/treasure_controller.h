#pragma once
#include <span>

#include "engine/assets/picture.h"
#include "engine/base/math.h"
#include "engine/scene/component.h"
#include "frame/effects/qv_xml_anim_data.h"

class CharacterManager;
class MainPlayerController;
class MapScene;

// A chest. So far it can't be seen or opened.
class TreasureController final : public Component {
 public:
  void Register(int id, int rogue_id, Qv_XmlAnim_Data*, std::span<const Ref<Sprite>>, bool, int) {
    m_self_id = id;
    m_rogue_id = rogue_id;
  }
  // Hands out a prize, an eTrsr, from a chest or by a script. The result is its inventory row.
  static int ItemGetProc(int type, int id, int value, int map_id, int x, int y, Object* obj);
  // What the character manager asks and orders.
  bool Coll_IsSearch(Rect, Rect, CharacterManager&, bool, int) { return false; }
  bool Coll_IsMove(Rect, bool) const { return false; }
  bool IsOverlaped(Rect) const { return false; }
  void SetOpen() {}
  void SetClose() {}
  void SetVisual(bool) {}
  void Emo_Hide() {}
  bool Emo_IsTouch(Vec2) const { return false; }
  void Emo_TouchFuncStart(MainPlayerController&, bool) {}
  void Minmap_Create(MapScene&) {}
  void Minmap_Upd(MapScene&) {}

  int m_self_id = -1, m_rogue_id = -1;
};
