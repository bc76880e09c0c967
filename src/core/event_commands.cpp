#include "core/event_commands.h"

#include <algorithm>
#include <sstream>
#include <stdexcept>

namespace {

struct Row {
  int number;
  const char* name;
  // Operands in their order, as "kind:name"; without a kind it is a plain number. Those in brackets
  // are repeated, as often as the count before them says.
  const char* operands;
};

constexpr Row kRows[] = {
    // flow
    {0, "pause", ""},
    {1, "finish", ""},
    {2, "jump", "block:to flag:if"},
    {3, "call", "block:to flag:if"},
    {4, "back", ""},
    {5, "branch", "count [block:to]"},
    {6, "start", "name:file name:event flag:if"},
    {7, "change_to", "name:file name:event flag:if"},
    {8, "start_sub", "name:file name:event flag:if"},
    {9, "wait_frames", "frames"},
    {10, "wait", "t:seconds"},
    {11, "flag_on", "number"},
    {12, "flag_off", "number"},
    {13, "flags_on", "first last"},
    {14, "flags_off", "first last"},
    {15, "jump_if_english", "block:to"},
    {16, "jump_by_chance", "block:to percent"},

    // music
    {100, "music", "music"},
    {101, "music_fade", "music t:in t:out"},
    {102, "music_volume", "t:volume"},
    {103, "music_mute", ""},
    {104, "music_unmute", ""},
    {105, "music_stop", ""},
    {106, "music_fade_out", "t:speed"},
    {107, "music_load", "music"},
    {108, "music_load_all", "count [music]"},
    {109, "music_keep", "pieces"},
    {110, "music_make_room", "pieces"},
    {111, "music_forget", ""},

    // sounds
    {200, "sound", "sound"},
    {201, "sound_later", "sound t:delay"},
    {202, "sound_volume", "t:volume"},
    {203, "sound_mute", ""},
    {204, "sound_unmute", ""},
    {205, "sound_load", "sound"},
    {206, "sound_load_all", "count [sound]"},
    {207, "sound_keep", "sounds"},
    {208, "sound_make_room", "sounds"},
    {209, "sound_forget", ""},
    {210, "sound_loop", "sound"},
    {211, "sound_loop_stop", ""},

    // talk
    {300, "talk", "person anchor text:speaker speech:text"},
    {301, "talk_as", "person anchor frame text:speaker speech:text"},
    {302, "talk_at", "id anchor column row text:speaker speech:text"},
    {303, "talk_at_as", "id anchor column row frame text:speaker speech:text"},
    {304, "talk_leader", "id anchor text:speaker speech:text"},
    {305, "talk_leader_as", "id anchor frame text:speaker speech:text"},
    {306, "talk_battle", "side target fallback anchor text:speaker speech:text"},
    {307, "talk_battle_as", "side target fallback anchor frame text:speaker speech:text"},
    {308, "balloon_show", "id"},
    {309, "balloon_show_all", ""},
    {310, "balloon_hide", "id"},
    {311, "balloon_hide_all", ""},
    {312, "talk_facing", "person anchor frame text:speaker speech:text"},
    {313, "talk_passing_old", "person anchor frame text:speaker speech:text unused"},
    {314, "talk_passing", "person anchor frame text:speaker speech:text"},
    {315, "talk_inn", "person anchor frame text:speaker speech:text"},

    // choices and lists
    {700, "ask_person", "text:question person count unused [text:choice]"},
    {701, "ask_person_image", "text:question person image count unused [text:choice]"},
    {702, "ask", "text:question count unused [text:choice]"},
    {703, "answer", ""},
    {704, "list", "place count width [text:title block:to]"},
    {705, "list_answer", ""},
    {706, "list_end", ""},
    {707, "list_again", ""},
    {708, "ask_inn", "text:question person count unused [text:choice]"},
    {709, "ask_item",
     "text:question name:name_mark name:count_mark item count unused [text:choice]"},

    // message boxes
    {800, "message", "align text:text"},
    {801, "message_pages", "align count [text:page]"},
    {802, "message_wait", ""},

    // captions
    {900, "caption", "align text:text t:x t:y t:width t:height"},
    {901, "caption_coloured", "align text:text t:x t:y t:width t:height colour"},
    {902, "caption_faint", "align text:text t:x t:y t:width t:height colour t:opacity"},
    {903, "caption_wait", ""},
    {905, "caption_hide", "t:after"},

    // fades
    {1000, "fade_colour", "colour"},
    {1001, "fade_in", "t:time"},
    {1002, "fade_in_part", "t:time from to"},
    {1003, "fade_out", "t:time"},
    {1004, "fade_out_part", "t:time from to"},
    {1005, "fade_of_scenes", "t:time"},

    // camera
    {1100, "camera_zoom", "t:zoom t:time"},
    {1101, "camera_follow", ""},
    {1102, "camera_stay", ""},
    {1103, "camera_target", "kind person"},
    {1104, "camera_delay", "t:delay"},
    {1105, "camera_to", "column row t:time"},
    {1106, "camera_ease_to", "column row t:time"},
    {1107, "camera_back", "t:time"},
    {1108, "camera_ease_back", "t:time"},
    {1109, "camera_grey", ""},
    {1110, "camera_coloured", ""},

    // people
    {1200, "control_on", ""},
    {1201, "control_off", ""},
    {1202, "scene_begin", ""},
    {1203, "scene_begin_wait", ""},
    {1204, "scene_open", ""},
    {1205, "scene_open_wait", ""},
    {1206, "scene_close", ""},
    {1207, "scene_close_wait", ""},
    {1208, "scene_end", ""},
    {1209, "scene_end_wait", ""},
    {1210, "scene_end_at_once", ""},
    {1211, "show", "person"},
    {1212, "show_all", "list:people"},
    {1213, "hide", "person"},
    {1214, "hide_all", "list:people"},
    {1215, "sprite_show", "person"},
    {1216, "sprite_show_all", "list:people"},
    {1217, "sprite_hide", "person"},
    {1218, "sprite_hide_all", "list:people"},
    {1219, "put", "person column row"},
    {1220, "put_at", "person other"},
    {1221, "walk_to", "person column row"},
    {1222, "walk", "person direction cells"},
    {1223, "walk_to_facing", "person column row facing"},
    {1224, "walk_facing", "person direction cells facing"},
    {1225, "walk_wait", "person"},
    {1226, "turn", "person direction"},
    {1227, "turn_to", "person other"},
    {1228, "turn_to_member", "person other"},
    {1229, "turn_to_leader", "person"},
    {1230, "member_turn_to_leader", "member"},
    {1231, "walk_stop", "person"},
    {1232, "roam", "person"},
    {1233, "roam_stop", "person"},
    {1234, "walk_speed", "person t:speed"},
    {1235, "solid", "person"},
    {1236, "not_solid", "person"},
    {1237, "anim_speed", "person t:speed"},
    {1238, "sprite_shift", "person t:columns t:rows"},
    {1239, "create", "person row column_at row_at action"},
    {1240, "create_wait", ""},
    {1241, "emotion", "person data animation"},
    {1242, "emotion_end", "person"},
    {1243, "emotion_wait", "person times"},
    {1244, "effects_follow_leader", ""},
    {1245, "effects_follow_actor", ""},
    {1246, "effects_follow", "person"},
    {1247, "keep_control_off", ""},
    {1248, "minimap_show", "person"},
    {1249, "minimap_hide", "person"},
    {1250, "shadow_to", "word:place k:x k:y"},
    {1251, "shadow_speed", "place k:speed"},

    // map
    {2200, "go_to_map", "name:map"},
    {2201, "go_to_map_at", "name:map location"},
    {2202, "shop", "shop"},
    {2203, "effect_create", "slot effect column row"},
    {2204, "effect_create_lasting", "slot effect column row"},
    {2205, "effect_create_staying", "slot effect column row"},
    {2206, "effect_play", "slot"},
    {2207, "effect_pause", "slot"},
    {2208, "effect_resume", "slot"},
    {2209, "effect_move", "slot t:time column row"},
    {2210, "effect_wait", "slot"},
    {2211, "effect_action", "slot action"},
    {2212, "effect_shift", "slot t:columns t:rows"},
    {2213, "map_effects_on", ""},
    {2214, "map_effects_off", ""},
    {2215, "map_music", ""},
    {2216, "go_to_title", ""},
    {2217, "save_screen", "word:back_button"},
    {2218, "save_wait", ""},
    {2219, "save_background", "t:opacity"},
    {2220, "quests_update", ""},
    {2221, "tags_show", ""},
    {2222, "review", ""},
    {2223, "review_wait", ""},
    {2224, "jump_if_reviewed", "block:to"},
    {2225, "effect_layer", "slot layer order"},
    {2226, "dungeon_next_floor", ""},
    {2227, "reward", "kind item long:count"},
    {2228, "reward_wait", ""},
    {2229, "name_entry", "entry"},
    {2230, "name_entry_wait", ""},
    {2231, "light_range", "light long:hundredths"},
    {2232, "light_range_reset", "light"},
    {2233, "go_to_map_by_ship", "name:map column row"},
    {2234, "shadows_show", ""},
    {2235, "shadows_hide", ""},
    {2236, "dungeon_enter", ""},
    {2237, "effect_follow_camera", "slot at_once"},
    {2238, "effect_follow_none", "slot"},
    {2239, "map_effects_restart", ""},
    {2240, "game_cleared", ""},
    {2241, "minimap_rebuild", ""},
    {2242, "wind", "slot wind byte:whole_map column row width height"},
    {2243, "wind_wait", "slot"},
    {2244, "wind_on", "slot"},
    {2245, "wind_off", "slot"},
    {2246, "effect_to_leader", "slot"},
    {2247, "effect_to_person", "slot person"},
    {2248, "go_to_map_by_air", "name:map column row"},
    {2249, "chests_show", ""},
    {2250, "chests_hide", ""},
    {2251, "varnek_gather", ""},
    {2252, "inn_stay", ""},
    {2253, "item_shop", "shop"},
    {2254, "human_shop", "shop"},
    {2255, "varnek_shop", "shop"},
    {2256, "supply", ""},
    {2257, "remodel", ""},
    {2258, "supply_open", ""},
    {2259, "bounties_wait", ""},
    {2260, "bounties", "keep_widgets"},
    {2261, "warp_list", ""},
    {2262, "varnek_create", "varnek map column row"},
    {2263, "vehicle_create", "kind direction column row"},
    {2264, "bounty_rewards", ""},
    {2265, "bounty_rewards_wait", ""},
    {2266, "go_to_map_riding", "name:map location"},
    {2267, "supply_wait", ""},
    {2268, "rock_status", ""},

    // party
    {3000, "join", "character"},
    {3001, "join_replacing", "character"},
    {3002, "join_at", "position character"},
    {3003, "join_before", "character position"},
    {3004, "swap", "position other"},
    {3005, "leave_position", "position"},
    {3006, "leave", "character"},
    {3007, "enlist", "character"},
    {3008, "dismiss", "character"},
    {3009, "character_on", "character"},
    {3010, "character_off", "character"},
    {3011, "lock", "character"},
    {3012, "lock_all", ""},
    {3013, "unlock", "character"},
    {3014, "unlock_all", ""},
    {3015, "jump_if_member", "block:to character"},
    {3016, "jump_if_member_at", "block:to character position"},
    {3024, "party_pause_1", "unused"},
    {3025, "party_pause_2", "unused"},
    {3026, "party_pause_3", "unused"},
    {3030, "jump_if_party_size", "size block:to"},
    {3031, "jump_if_riding", "kind block:to"},
    {3032, "dismount", "character map column row"},
    {3033, "party_close_gaps", ""},
    {3034, "join_sorted", "character"},

    // battle
    {3100, "battle", "word:control word:row"},
    {3101, "battle_act", "side target act parameter long:value"},
    {3102, "battle_win", ""},
    {3103, "battle_lose", ""},
    {3105, "battle_prepare", "word:control word:row"},
    {3106, "battle_flash", ""},
    {3107, "battle_flash_wait", ""},
    {3108, "battle_start", ""},
    {3109, "battle_wait", "t:time"},
    {3110, "battle_dungeon_boss", ""},
    {3111, "dungeon_boss_beaten", ""},
    {3112, "win_flag_on", "flag_number"},
    {3113, "win_flag_off", "flag_number"},
    {3114, "win_flags_on", "list:flags"},
    {3115, "win_flags_off", "list:flags"},
    {3116, "jump_if_fighter", "side target act long:value block:to"},
    {3117, "battle_effect", "side target effect"},
    {3118, "battle_effect_centre", "effect"},
    {3119, "battle_queue_wait", "t:time"},
    {3120, "battle_effect_now", "effect t:delay"},
    {3121, "last_boss", "boss next"},
    {3122, "enemy_change", "enemy into"},
    {3123, "enemy_change_summons", "enemy"},
    {3124, "enemy_change_kills", "enemy"},

    // player state
    {3500, "jump_if_gold", "long:amount block:to"},
    {3501, "gold_add", "long:amount"},
    {3502, "gold_take", "long:amount"},
    {3503, "level_set", "character level"},
    {3504, "level_add", "character levels"},
    {3505, "material_add", "material amount"},
    {3506, "jump_if_material", "material amount block:to"},
    {3507, "story_flag_on", "number"},
    {3511, "jump_if_reward", "block:to"},
    {3512, "jump_if_inn_gold", "block:to"},
    {3513, "jump_if_varnek_parked", "block:to"},

    // the leader on the map
    {4500, "leader_walk_to", "column row"},
    {4501, "leader_walk", "direction cells"},
    {4502, "leader_walk_to_facing", "column row facing"},
    {4503, "leader_walk_facing", "direction cells facing"},
    {4504, "leader_put", "column row"},
    {4505, "leader_put_at", "person"},
    {4506, "party_put_at", "person"},
    {4507, "leader_stop", ""},
    {4508, "leader_walk_wait", ""},
    {4509, "leader_turn", "direction"},
    {4510, "leader_turn_to", "person"},
    {4511, "party_show", ""},
    {4512, "leader_emotion", "data animation"},
    {4513, "leader_emotion_end", ""},
    {4514, "leader_emotion_wait", "times"},
    {4515, "party_gather", ""},
    {4516, "party_show_members", ""},
    {4517, "party_hide_members", ""},
};

EventOperand::Kind kindOf(const std::string& word) {
  constexpr std::pair<const char*, EventOperand::Kind> kKinds[] = {
      {"", EventOperand::Number},       {"word", EventOperand::Word},
      {"byte", EventOperand::Byte},     {"long", EventOperand::Long},
      {"t", EventOperand::Hundredths},  {"k", EventOperand::Thousandths},
      {"text", EventOperand::Text},     {"name", EventOperand::Name},
      {"speech", EventOperand::Speech}, {"block", EventOperand::Block},
      {"flag", EventOperand::Flag},     {"list", EventOperand::List},
      {"count", EventOperand::Count},   {"unused", EventOperand::Unused},
  };
  for (auto& [name, kind] : kKinds)
    if (word == name) return kind;
  throw std::logic_error("no kind of operand: " + word);
}

EventCommand parse(const Row& row) {
  EventCommand command{row.number, row.name, {}, {}};
  std::istringstream words(row.operands);
  bool repeated = false;
  for (std::string word; words >> word;) {
    if (word.front() == '[') repeated = true;
    std::erase_if(word, [](char c) { return c == '[' || c == ']'; });
    std::string kind, name = word;
    if (size_t colon = word.find(':'); colon != word.npos) {
      kind = word.substr(0, colon);
      name = word.substr(colon + 1);
    } else if (word == "count" || word == "unused") {
      kind = word;
    }
    EventOperand operand{kindOf(kind), name};
    (repeated ? command.repeated : command.operands).push_back(operand);
  }
  return command;
}

}  // namespace

int EventOperand::size() const {
  if (kind == Byte || kind == Block) return 1;
  return kind == Long ? 4 : 2;
}

const std::vector<EventCommand>& EventCommand::all() {
  static const std::vector<EventCommand> commands = [] {
    std::vector<EventCommand> parsed;
    for (const Row& row : kRows) parsed.push_back(parse(row));
    return parsed;
  }();
  return commands;
}

const EventCommand* EventCommand::find(int number) {
  auto& commands = all();
  auto found = std::lower_bound(commands.begin(), commands.end(), number,
                                [](const EventCommand& c, int n) { return c.number < n; });
  return found != commands.end() && found->number == number ? &*found : nullptr;
}

const EventCommand* EventCommand::find(std::string_view name) {
  for (const EventCommand& command : all())
    if (command.name == name) return &command;
  return nullptr;
}
