/*
 * Gives the walking tests a leader who can be placed, mounted and moved by hand. The constructor
 * sets the story flags before a map is entered. A test enters a map, chooses with ride() whether
 * he is mounted, asks fits() about a place, puts him there and moves him with go().
 */
#pragma once
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/constant_name.h"
#include "support/field_test.h"

// The party walks all over the sample game.
class WalksTest : public FieldTest {
 protected:
  WalksTest() {
    EventManager::Instance()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);
    EventManager::Instance()->ms_EV_EF_ON(ConstantName::FLG_ENCNT_DISABLE);
  }
  static Vec2 feet(int x, int y) { return Util_Game::ConvertGridToMapCoordinate(x, y, false); }
  MainPlayerController& walker() { return *characters->m_main_ctrl; }

  // Enters one map after the other.
  template <class Call>
  void onEveryMap(const Call& call) {
    for (const std::string& name : Assets::resourcesIn("MapData")) {
      const MapDataObject& map = Assets::resource<MapDataObject>(name);
      // Entering needs a first location, so maps without one are left out along with those without
      // tiles.
      if (!map.m_tile_map || map.m_locat_datas.empty()) continue;
      SCOPED_TRACE(map.name());
      enter(map.name(), map.m_locat_datas[0].m_self_number);
      call(map);
    }
  }

  void ride(bool ride) {
    if (!ride) return save->Chr_RideOff(0);
    save->Vnk_SetEntry(0, ConstantName::VNK_GARRAGE_ID, 0, 0);
    save->Vnk_Ride(0, 0, false, false);
  }
  bool fits(Vec2 place) {
    return !walker().Coll_IsCollision(place, place, 0, 0, true, false, false);
  }
  bool isOnWayOut(Vec2 place) {
    // Shrunk a little, so that touching the edge of a way out doesn't count as being on it.
    return characters->Warp_IsOverlaped(walker().Coll_GetRect(place, false, false).grown(-0.02f));
  }
  // Holds a direction, while all others stand still.
  void go(Vec2 dir, int frames) {
    for (int frame = 0; frame < frames; ++frame) {
      characters->SetMainPlayerMoveDirection(dir, true);
      walker().UpdateDirectionUseDash(dir);
      walker().Move_Update(false, {});
    }
  }
};
