/*
 * Gives tests a small map drawn as text, a party of a leader and followers, and persons to stand
 * in the way. A test lays the ground, calls party() and then walk(), which moves the leader frame
 * by frame. Positions are in map units: a cell is 0.24 wide and y falls downwards.
 */
#pragma once
#include <ranges>

#include "characters/character_manager.h"
#include "core/chara_layer_manager.h"
#include "core/util_game.h"
#include "engine/draw/tile_map.h"
#include "progress/progress_test.h"

// Figures on a small map.
class CharactersTest : public ProgressTest {
 protected:
  // One letter a cell: '#' blocks, digits are heights, all else lies on height 4.
  void ground(const std::vector<std::string>& rows) {
    auto set = TileSet::standIn("set");
    set->tiles.resize(2);
    set->tiles[1].kind = TileKind::Wall;
    auto map = std::make_unique<TileMapData>();
    // The rows are joined into one list, so they must be as long as the first one, or the cells
    // after a shorter row would shift.
    map->width = static_cast<int>(rows[0].size());
    map->height = static_cast<int>(rows.size());
    map->layers.resize(1);
    for (char c : rows | std::views::join) {
      map->layers[0].tiles.push_back(c == '#');
      map->steps.push_back(static_cast<int16_t>(c >= '0' && c <= '9' ? c - '0' : 4));
    }
    Object::create("tiles").add<TileMap>().load(resource("maps/test", std::move(map)),
                                                resource("tiles/test", std::move(set)));
  }
  static Vec2 cell(int x, int y) { return Util_Game::ConvertGridToMapCoordinate(x, y, false); }

  MainPlayerController& party(Vec2 place, int followers = 0) {
    MainPlayerController& leader = figure<MainPlayerController>();
    leader.Move_SetPosition(place);
    BaseCharacterController* ahead = &leader;
    for (int p = 1; p <= followers; ++p) {
      SubPlayerController& follower = figure<SubPlayerController>();
      follower.m_party_number = p;
      follower.m_coll_rect_skip = true;
      follower.Move_SetPosition(place);
      // The link runs from front to back: whoever is ahead points to the one behind him, and the
      // leader starts the chain.
      ahead->Follow_GetCtrl().m_follow_target = &follower;
      ahead = &follower;
    }
    // Comes last, when the chain is linked and the figures have their places.
    characters.Player_PartyFollowInitialize();
    return leader;
  }
  void walk(Vec2 dir, int frames) {
    // Needs party() first, since the leader is taken from the manager.
    MainPlayerController& leader = *characters.m_main_ctrl;
    for (int i = 0; i < frames; ++i) {
      step();
      leader.UpdateDirectionUseDash(dir);
      leader.Move_Update(false, {});
    }
  }

  static MapDataNPC person(int id, int x, int y) {
    MapDataNPC record;
    record.m_self_id = id;
    record.m_pos_x = x;
    record.m_pos_y = y;
    record.m_coll_rect_w = record.m_coll_rect_h = 1;
    return record;
  }
  NPCController& make(const MapDataNPC& record) {
    NPCController& npc = Object::create("person").add<NPCController>();
    npc.Register(record, nullptr, nullptr, true, false, true, false);
    return npc;
  }

  CharacterManager& characters = managers.add<CharacterManager>();

 private:
  template <class T>
  T& figure() {
    Object& object = Object::create("figure");
    object.add<Chara_Xml>();
    object.add<CharacterMoveCustom>();
    return object.add<T>();
  }
};
