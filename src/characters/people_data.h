#pragma once
#include <string>
#include <vector>

#include "characters/chara_graphics.h"
#include "core/chara_layer_manager.h"
#include "core/flag_checker.h"
#include "data/table_enums.h"
#include "engine/assets/settings.h"

// A map's records of its people and event triggers. Positions and sizes are cells of its grid,
// counted from the upper left corner.

struct MapData_Event_Res {
  std::string m_res_name, m_file_name;  // the script file and the eventer in it
  void fields(Fields& f) {
    f.in("script")("res", m_res_name).in("event", m_res_name)("file", m_file_name);
  }
};

// Starts a script by contact or by a check, or as soon as its condition holds.
struct MapDataEvent {
  struct eEmoIcon {
    enum Value : int { None, Talk, Question, Exclamation };
  };
  struct eCollTrigger {
    enum Value : int { Player, PlayerFront, NPC };
  };
  struct eCollCheck {
    enum Value : int { Collision, Contain, Collision_Reverse, Contain_Reverse };
  };

  int m_self_id = -1;
  MapData_Event_Res m_res_data;
  bool m_use_skip_flag = false;
  FlagChecker m_skip_flags;      // while it holds, nothing happens
  int m_pos_x = 0, m_pos_y = 0;  // for a person's event: from the person
  bool m_player_stop = false;
  int m_emo_icon = eEmoIcon::None;
  Vec2 m_emo_icon_pos;
  bool m_coll_enable = false;
  Rect m_coll_rect;                  // x from its middle, y from its lower edge
  bool m_coll_use_self_rect = true;  // that of the person who carries the event
  int m_coll_trigger = eCollTrigger::Player;
  int m_coll_trigger_id = -1;
  int m_coll_type = eCollCheck::Collision;
  bool m_flag_enable = false;
  FlagChecker m_flag_data;  // only while it holds, something happens
  void fields(Fields& f);
};

// How a person moves on its own.
struct MapData_NPC_Move {
  struct eNPC_AutoMoveType {
    enum Value : int { Random, Fixed };  // within its areas, along its route
  };
  struct eNPC_MoveDirType {
    enum Value : int { Four, Eight };
  };

  bool m_enable = false;
  int m_move_type = eNPC_AutoMoveType::Random;
  float m_speed = 1;
  float m_interval_min = 0, m_interval_max = 0;  // seconds of rest
  bool m_map_all_move = false;
  std::vector<int> m_can_move_rects_x, m_can_move_rects_y, m_can_move_rects_w, m_can_move_rects_h;
  int m_can_dis_min = 1, m_can_dis_max = 1;
  int m_dir_type = eNPC_MoveDirType::Four;
  std::vector<int> m_fix_roots_x, m_fix_roots_y;
  bool m_esc_enable = false;      // runs away from the leader
  bool m_esc_other_stop = false;  // and doesn't move otherwise
  int m_esc_start_dis = 1, m_esc_can_move_dis = 1;
  float m_esc_interval = 0;
  void fields(Fields& f);
};

struct MapData_NPC_Anim {
  int m_view_type = eNPC_AnimType::Xml;
  std::string m_res_name;
  int m_action_index = 0;
  bool m_action_fix = false;  // whatever the direction
  float m_play_speed = 1;
  void fields(Fields& f);
};

struct MapDataNPC {
  static constexpr int SHADOW_IMG_KIND = 0;
  static constexpr Vec2 SHADOW_INIT_POS{-0.003f, 0.08f}, SHADOW_INIT_SACLE{1, 1};

  bool m_use_template = false;
  int m_template_id = -1;
  int m_self_id = -1;
  int m_pos_x = 0, m_pos_y = 0;
  Vec2 m_scale{1, 1};
  bool m_shadow_default = true;
  int m_shadow_img_kind = SHADOW_IMG_KIND;
  Vec2 m_shadow_pos = SHADOW_INIT_POS, m_shadow_scale = SHADOW_INIT_SACLE;
  bool m_coll_player = true, m_coll_map = true;
  bool m_coll_map_through = false;  // one can walk over it, whatever lies below
  int m_coll_rect_x = 0, m_coll_rect_y = 0, m_coll_rect_w = 0, m_coll_rect_h = 0;
  int m_layer_type = CharaLayerManager::eLayerType::Default;
  int m_layer_order = 0, m_layer_priority = 0;
  bool m_use_event = false;
  MapDataEvent m_event_data;
  MapData_NPC_Move m_move_ctrl;
  MapData_NPC_Anim m_anim_ctrl;
  bool m_minimap_show = false;
  void fields(Fields& f);

  // For persons whom a script brings in: they stand still and stop nobody.
  void CreateNewDataDuringPlayMode(int id, int pos_x, int pos_y, Vec2 scale, int view_type,
                                   const std::string& res_name, int action_index, float play_spd,
                                   int layer_type, int layer_order);
};

// What persons take from their template.
struct MapDataNpcUseData {
  bool m_use_scale = false, m_use_coll = false, m_use_layer = false, m_use_move_ctrl = false,
       m_use_anim_ctrl = false;
  void fields(Fields& f) {
    f("scale", m_use_scale)("coll", m_use_coll)("layer", m_use_layer);
    f("move", m_use_move_ctrl)("anim", m_use_anim_ctrl);
  }
};

class MapDataNPCTemplate final : public SettingsOf<MapDataNPCTemplate> {
 public:
  std::vector<MapDataNPC> m_npcs;
  std::vector<MapDataNpcUseData> m_toggles;  // one for each
  void fields(Fields& f) override { f("npc", m_npcs)("use", m_toggles); }
  void CopyTemplateData(MapDataNPC& obj, int use_id) const;
};
