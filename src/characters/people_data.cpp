/*
 * Fills the records of people and event triggers from named fields, and works out the flags that
 * depend on them. Some fields decide how later ones are read, so the order of the calls matters.
 * Besides reading, a record can be set up directly for a person brought in during play, or take
 * over groups of values from a template. Register_Move later turns the movement lists into world
 * positions.
 */
#include "characters/people_data.h"

#include <algorithm>

namespace {
// Each area or point is an element of its own, as it is easier to read.
struct Cells {
  // An area that gives only x and y is a single cell. Points use this type too, but their w and h
  // are ignored.
  int x = 0, y = 0, w = 1, h = 1;
  void fields(Fields& f) { f("x", x)("y", y)("w", w)("h", h); }
};
}  // namespace

void MapDataEvent::fields(Fields& f) {
  f("id", m_self_id)("script", m_res_data)("skip", m_skip_flags);
  // An event must name its script file, as that name is also what tells whether a person has an
  // event.
  if (m_res_data.m_file_name.empty()) f.fail("script", "it has none");
  // Not a field of its own: it follows from the list just read, and an empty list means that there
  // is nothing to skip for.
  m_use_skip_flag = !m_skip_flags.m_flags.empty();
  f("x", m_pos_x)("y", m_pos_y)("player_stop", m_player_stop);
  f.oneOf("icon", m_emo_icon,
          {{"none", eEmoIcon::None},
           {"talk", eEmoIcon::Talk},
           {"question", eEmoIcon::Question},
           {"exclamation", eEmoIcon::Exclamation}});
  f("icon_pos", m_emo_icon_pos)("contact", m_coll_enable)("rect", m_coll_rect);
  f("own_rect", m_coll_use_self_rect);
  f.oneOf("trigger", m_coll_trigger,
          {{"player", eCollTrigger::Player},
           {"check", eCollTrigger::PlayerFront},
           {"person", eCollTrigger::NPC}});
  f.in("person", ".")("person", m_coll_trigger_id);
  f.oneOf("when", m_coll_type,
          {{"touching", eCollCheck::Collision},
           {"inside", eCollCheck::Contain},
           {"apart", eCollCheck::Collision_Reverse},
           {"outside", eCollCheck::Contain_Reverse}});
  f("flags", m_flag_data);
  // Derived in the same way, so it has to stay behind the reading of the flags.
  m_flag_enable = !m_flag_data.m_flags.empty();
}

void MapData_NPC_Move::fields(Fields& f) {
  f("enable", m_enable);
  f.oneOf("type", m_move_type,
          {{"random", eNPC_AutoMoveType::Random}, {"route", eNPC_AutoMoveType::Fixed}});
  f("speed", m_speed)("rest_min", m_interval_min)("rest_max", m_interval_max);
  f("whole_map", m_map_all_move)("way_min", m_can_dis_min)("way_max", m_can_dis_max);
  f.oneOf("directions", m_dir_type,
          {{"4", eNPC_MoveDirType::Four}, {"8", eNPC_MoveDirType::Eight}});
  f("flee", m_esc_enable)("only_flee", m_esc_other_stop)("flee_at", m_esc_start_dis);
  f("flee_way", m_esc_can_move_dis)("flee_rest", m_esc_interval);
  // Read as whole cells and then split into parallel lists. The loops append, so the record's
  // lists should be empty before. One area at 2, 3 without a size adds 2, 3, 1 and 1 to the four
  // lists.
  std::vector<Cells> areas, points;
  f("area", areas)("point", points);
  for (const Cells& area : areas) {
    m_can_move_rects_x.push_back(area.x);
    m_can_move_rects_y.push_back(area.y);
    m_can_move_rects_w.push_back(area.w);
    m_can_move_rects_h.push_back(area.h);
  }
  for (const Cells& point : points) {
    m_fix_roots_x.push_back(point.x);
    m_fix_roots_y.push_back(point.y);
  }
}

void MapData_NPC_Anim::fields(Fields& f) {
  f.oneOf("type", m_view_type, {{"figure", eNPC_AnimType::Xml}, {"effect", eNPC_AnimType::Effect}});
  // The view type decides what kind of name this is, so it must be read first; the action below in
  // turn depends on the name.
  f.in(m_view_type == eNPC_AnimType::Xml ? "figure file" : "effect key")("res", m_res_name);
  f.in("action", m_res_name)("action", m_action_index);
  f("fixed", m_action_fix)("speed", m_play_speed);
}

void MapDataNPC::fields(Fields& f) {
  f.in("person template")("template", m_template_id);
  f.in("person", ".")("id", m_self_id)("x", m_pos_x)("y", m_pos_y)("scale", m_scale);
  // -1 is the id for no template; any other value switches its use on.
  m_use_template = m_template_id != -1;
  f("default_shadow", m_shadow_default)("shadow", m_shadow_img_kind);
  f("shadow_pos", m_shadow_pos)("shadow_scale", m_shadow_scale);
  f("coll_player", m_coll_player)("coll_map", m_coll_map)("through", m_coll_map_through);
  f("rect_x", m_coll_rect_x)("rect_y", m_coll_rect_y)("rect_w", m_coll_rect_w);
  f("rect_h", m_coll_rect_h);
  f.oneOf("layer", m_layer_type,
          {{"default", CharaLayerManager::eLayerType::Default},
           {"overlay", CharaLayerManager::eLayerType::Overlay},
           {"ground", CharaLayerManager::eLayerType::Ground},
           {"none", CharaLayerManager::eLayerType::None}});
  f("order", m_layer_order)("priority", m_layer_priority);
  f("event", m_event_data)("move", m_move_ctrl)("anim", m_anim_ctrl);
  // A person without a script file in its event has no event.
  m_use_event = !m_event_data.m_res_data.m_file_name.empty();
  f("minimap", m_minimap_show);
}

// Sets only what a script decides. Shadow, minimap and collision box keep their values, so it is
// meant for a fresh record, where these are the defaults.
void MapDataNPC::CreateNewDataDuringPlayMode(int id, int pos_x, int pos_y, Vec2 scale,
                                             int view_type, const std::string& res_name,
                                             int action_index, float play_spd, int layer_type,
                                             int layer_order) {
  m_use_template = false;
  m_self_id = id;
  m_pos_x = pos_x;
  m_pos_y = pos_y;
  m_scale = scale;
  m_coll_player = m_coll_map = m_coll_map_through = false;
  m_layer_type = layer_type;
  m_layer_order = layer_order;
  m_layer_priority = 0;
  m_use_event = false;
  m_move_ctrl.m_enable = false;
  // The values follow the order of the struct's members; the false is m_action_fix, so the look
  // may change with the direction.
  m_anim_ctrl = {view_type, res_name, action_index, false, play_spd};
}

void MapDataNPCTemplate::CopyTemplateData(MapDataNPC& obj, int use_id) const {
  auto from = std::find_if(m_npcs.begin(), m_npcs.end(),
                           [&](const MapDataNPC& npc) { return npc.m_self_id == use_id; });
  const auto p = static_cast<size_t>(from - m_npcs.begin());
  // Both lists need the same length, since they are matched by position. With three persons and
  // three toggles an unknown id gives p = 3, and obj stays as it is. Of several persons with the
  // same id, the first counts.
  if (p >= m_toggles.size()) return;
  const MapDataNpcUseData& use = m_toggles[p];
  if (use.m_use_scale) obj.m_scale = from->m_scale;
  if (use.m_use_coll) {
    obj.m_coll_player = from->m_coll_player;
    obj.m_coll_map = from->m_coll_map;
    obj.m_coll_map_through = from->m_coll_map_through;
    obj.m_coll_rect_x = from->m_coll_rect_x;
    obj.m_coll_rect_y = from->m_coll_rect_y;
    obj.m_coll_rect_w = from->m_coll_rect_w;
    obj.m_coll_rect_h = from->m_coll_rect_h;
  }
  if (use.m_use_layer) {
    obj.m_layer_type = from->m_layer_type;
    obj.m_layer_order = from->m_layer_order;
    obj.m_layer_priority = from->m_layer_priority;
  }
  // Areas and route points are copied as they are, as places on the map and not relative to obj.
  if (use.m_use_move_ctrl) obj.m_move_ctrl = from->m_move_ctrl;
  if (use.m_use_anim_ctrl) obj.m_anim_ctrl = from->m_anim_ctrl;
}
