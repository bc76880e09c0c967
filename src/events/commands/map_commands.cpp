/*
 * Carries out the script commands that concern the map: travel, scenery, screens, rewards and the
 * waits for them. Map_EvtProc passes a command from group to group until one returns true, and the
 * groups read operands only for opcodes of their own. Commands that open a screen return at once;
 * a separate waiting command later asks whether that screen is still busy. Travel by ship or air
 * also leaves a position and a rider in MapCommands, which stay there until Map_ResetWarpFixed
 * drops the rider.
 */
#include "events/commands/map_commands.h"

#include "characters/character_manager.h"
#include "characters/treasure_controller.h"
#include "core/scene_names.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "data/map_winds.h"
#include "events/commands/script_families.h"
#include "field/map_scene.h"
#include "field/objects/warp_ui_controller.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_rock_controller.h"
#include "field/widgets/map_tag.h"
#include "frame/effects/post_effect_light.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/bounty/bounty_ctrl.h"
#include "menus/remodel/remodel_controller.h"
#include "menus/shop/shop_ui_controller.h"
#include "menus/supply/supply_controller.h"
#include "progress/review.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/script_command.h"

namespace {

// Map_Review writes this entry and review_wait reads it, so both commands have to use the same
// index.
constexpr int REVIEW_P = 9;  // whether the player was asked to rate the game, in m_t_b

// Sets the flag in every case, then shows the question only if a review is possible and there is a
// UI. The flag can thus be true with no message on screen, which is why review_wait looks for the
// UI as well.
void Map_Review(bool& asked) {
  asked = Review::CheckCanReviewEvent();
  UIManager* ui = UIManager::Instance();
  if (!asked || !ui) return;
  namespace Names = LocaleTextNames;
  ui->SysMes_Fad_Register(true, true, -1, -1);
  ui->SysMes_SetEvtEnable(true);
  ui->SysMes_Register({.text = Names::GetLocaleText(Names::CONFIG_REVIEW_REQUEST_TEXT_ID),
                       .type = SysMesController::eSceneType::Field,
                       .text_yes = Names::CONFIG_REVIEW_REQUEST_YES_ID,
                       .func_yes = [] { Review::RequestReview(false, true); },
                       .text_no = Names::CONFIG_REVIEW_REQUEST_NO_ID,
                       .use_back_filter = false});
}

// Whatever the party owns and left somewhere waits in the garage.
void Collect_Lost_Varneks() {
  // The rider is found by a round trip: from the Varnek to its character and back to the Varnek of
  // that character. Only when this gives the same id is it being ridden.
  SaveDataManager& save_m = *SaveDataManager::Instance();
  for (int id = 0; id < SaveDataManager::VNK_LEN; ++id) {
    // One that somebody sits in isn't lost: the menu would no longer offer it to the others.
    const bool ridden = save_m.Chr_GetVarnekID(save_m.Vnk_GetServer(id)) == id;
    // Ids that the party doesn't own keep their data untouched, as do ridden ones.
    if (!save_m.Vnk_IsEntry(id) || ridden) continue;
    save_m.Vnk_SetMapID(id, ConstantName::VNK_GARRAGE_ID);
    save_m.Vnk_SetX(id, 0);
    save_m.Vnk_SetY(id, 0);
  }
  // The records now name the garage, so the objects standing on the current map have to go too, or
  // they would still be seen there.
  if (Object* root = World::tagged(TagName::MapVarnekData))
    for (Object* unit : root->children()) unit->destroy();
}

// Sets the HP of each party member to the value Chr_Sts_GetVal works out for that stat, then takes
// the price. Negative entries are empty places, and rocks are left out. The gold in hand isn't
// compared with the price here: a price of 50 simply adds -50.
void Use_Yadoya(int price) {
  SaveDataManager& save_m = *SaveDataManager::Instance();
  for (const int chr : save_m.m_party_sh)
    if (chr >= 0 && !LoadDataManager::Instance()->Chr_IsRock(chr))
      save_m.m_chr_i(chr, SaveDataManager::CHR_I_HP) =
          save_m.Chr_Sts_GetVal(chr, SaveDataManager::eChr_Sts::HP, true);
  save_m.User_AddGold(-price);
}

// Reads a code, an id and then a long number for TreasureController. Code 1 gives an item, 2 a
// Psv, and any other code goes on as None. The notice needs a live map, which a battle may not
// have, so the reward itself is given first and doesn't depend on it.
void GiveReward(ScriptCommand& cmd) {
  const auto [code, item] = cmd.Numbers<2>();
  const int kind = code == 1 ? eTrsr::Item : code == 2 ? eTrsr::Psv : eTrsr::None;
  TreasureController::ItemGetProc(kind, item, cmd.Long(), -1, -1, -1, nullptr);
  if (MapScene* map = MapScene::Live()) map->Widgets().Item().Register(kind, item, false);
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_Play(ConstantName::SE_GET_REWARD);
}

// Kind 0 makes the sea rider and kind 1 the air rider, each enabled in the save data and with its
// FIX flag turned off before it is created. Any other kind changes neither and reaches
// Rider_Create as None. The caller has made sure that both managers exist.
void CreateVehicle(ScriptCommand& cmd) {
  const auto [kind, dir, column, row] = cmd.Numbers<4>();
  SaveDataManager& save_m = *SaveDataManager::Instance();
  int rider = eRider::None;
  if (kind == 0) {
    rider = eRider::Umi;
    save_m.User_SetUmiEnable(true);
    cmd.events.ms_EV_EF_OFF(ConstantName::FLG_RIDER_UMI_FIX);
  } else if (kind == 1) {
    rider = eRider::Sora;
    save_m.User_SetSoraEnable(true);
    cmd.events.ms_EV_EF_OFF(ConstantName::FLG_RIDER_SORA_FIX);
  }
  CharacterManager::Instance()->Rider_Create(rider, dir, column, row, true);
}

// Each of the following runs one group of commands; false when the command is not of that group.

// These need no map, and serve the scripts of battles as well.
bool Map_GameState(ScriptCommand& cmd) {
  SaveDataManager* save_m = SaveDataManager::Instance();
  switch (cmd.opcode) {
    case "quests_update"_cmd:
      save_m->Qst_Upd();
      return true;
    case "game_cleared"_cmd:
      save_m->m_user_clear_overwrite = true;
      return true;
    case "jump_if_reviewed"_cmd:
      // The jump is taken when no review can be asked for. The block is an argument of the call,
      // so it is read whether or not the script jumps.
      cmd.JumpIf(!Review::CheckCanReviewEvent(), cmd.Block());
      return true;
    case "reward"_cmd:
      GiveReward(cmd);
      return true;
    case "inn_stay"_cmd:
      // The price comes from the running events, not from an operand of this command.
      Use_Yadoya(cmd.events.InnPrice());
      return true;
    default:
      return false;
  }
}

// Uses its managers without checking them, so it may run only after Map_EvtProc has found the save
// data, the loaded data and the CharacterManager.
bool Map_Scenery(ScriptCommand& cmd) {
  CharacterManager* chr_m = CharacterManager::Instance();
  LoadDataManager* data = LoadDataManager::Instance();
  switch (cmd.opcode) {
    case "map_effects_on"_cmd:
    case "map_effects_off"_cmd:
      chr_m->Eff_SetAllEnable(cmd.opcode == "map_effects_on"_cmd);
      return true;
    case "map_music"_cmd:
      data->Map_PlayBGM(UserCacheManager::Instance()->m_map_data_p);
      return true;
    case "light_range"_cmd:
    case "light_range_reset"_cmd: {
      const int id = cmd.Number();
      // The script gives the range in hundredths, so 250 becomes 2.5. A reset has no second
      // operand and takes the range from the loaded data. Both are settled before the light is
      // looked for, so the operands are used up even when it is off.
      const float range = cmd.opcode == "light_range"_cmd ? static_cast<float>(cmd.Long()) / 100
                                                          : data->Light_GetRange(id);
      const UserCacheManager& cache = *UserCacheManager::Instance();
      if (cache.m_light_enable && cache.m_light_post) cache.m_light_post->Light_SetRange(id, range);
      return true;
    }
    case "shadows_show"_cmd:
    case "shadows_hide"_cmd:
      if (auto* light = Util_Game::GetSingletonObjectComponent<PostEffectLight>())
        light->Shadow_SetHide(cmd.opcode == "shadows_hide"_cmd);
      return true;
    case "wind"_cmd: {
      // Three separate reads keep the script's order: slot and wind, then the switch, then the
      // four numbers of the area.
      const auto [slot, wind] = cmd.Numbers<2>();
      const bool all = cmd.Bool();
      const auto [x, y, w, h] = cmd.Numbers<4>();
      data->Winds().Wind_Create(slot, wind, all, x, y, w, h);
      return true;
    }
    case "wind_wait"_cmd:
      // Mind the negation: the script waits while Wind_Loading returns false and goes on once it
      // returns true.
      cmd.WaitWhile(!data->Winds().Wind_Loading(cmd.Number()));
      return true;
    case "wind_on"_cmd:
    case "wind_off"_cmd:
      data->Winds().Wind_SetEnable(cmd.opcode == "wind_on"_cmd, cmd.Number());
      return true;
    case "chests_show"_cmd:
    case "chests_hide"_cmd:
      chr_m->Trsr_SetAllVisual(cmd.opcode == "chests_show"_cmd);
      return true;
    case "varnek_gather"_cmd:
      Collect_Lost_Varneks();
      return true;
    case "varnek_create"_cmd: {
      const auto [id, map_id, column, row] = cmd.Numbers<4>();
      chr_m->Varnek_Create(id, map_id, column, row, true);
      return true;
    }
    case "vehicle_create"_cmd:
      CreateVehicle(cmd);
      return true;
    default:
      return false;
  }
}

// Starts screens and widgets without waiting for them. A script that must not run on has to follow
// with the matching command of Map_Wait.
bool Map_OpenScreen(ScriptCommand& cmd, MapScene& map) {
  switch (cmd.opcode) {
    case "tags_show"_cmd:
      map.Widgets().Tags().Register(UserCacheManager::Instance()->m_map_data_p, false, true, false);
      map.Widgets().Tags().Proc();
      return true;
    case "minimap_rebuild"_cmd:
      map.Widgets().Minimap().Minimap_ReGenerate(true);
      return true;
    case "shop"_cmd:
    case "human_shop"_cmd:
      map.Screens().Shop().ProcStart(cmd.Number(), ShopUIController::eShopKind::Human);
      return true;
    case "item_shop"_cmd:
      map.Screens().Shop().ProcStart(cmd.Number(), ShopUIController::eShopKind::Item);
      return true;
    case "varnek_shop"_cmd:
      map.Screens().Shop().ProcStart(cmd.Number(), ShopUIController::eShopKind::Varnek);
      return true;
    case "save_screen"_cmd:
      map.Screens().Save_SetEnable(cmd.Word());
      return true;
    case "save_background"_cmd:
      map.Screens().Save_SetFilterAlhpa(cmd.Hundredths());
      return true;
    case "name_entry"_cmd: {
      // Read before the UI is looked for, so that the operand is consumed even if there is no UI.
      const int entry = cmd.Number();
      if (UIManager* ui = UIManager::Instance()) ui->InputField_ProcStart(entry);
      return true;
    }
    case "supply"_cmd:
    case "supply_open"_cmd:
      map.Screens().Supply().ProcStart();
      return true;
    case "remodel"_cmd:
      map.Screens().Remodel().ProcStart();
      return true;
    case "bounties"_cmd:
      // Only the number 1 passes true; every other number passes false.
      map.Screens().Bounty_ProcStart(cmd.Number() == 1);
      return true;
    case "warp_list"_cmd:
      map.Widgets().WarpList().SetEnable(true);
      return true;
    case "bounty_rewards"_cmd:
      map.Screens().Bounty_Reward_ProcStart();
      return true;
    case "rock_status"_cmd:
      map.Widgets().Rock().ProcStart();
      return true;
    case "review"_cmd:
      Map_Review(cmd.events.m_t_b[REVIEW_P]);
      return true;
    default:
      return false;
  }
}

// Tells for each screen whether the script must still wait. The answers are taken afresh on each
// call.
bool Map_Wait(ScriptCommand& cmd, MapScene& map) {
  UIManager* ui = UIManager::Instance();
  switch (cmd.opcode) {
    case "save_wait"_cmd:
      cmd.WaitWhile(map.Screens().Save_Proc());
      // The save screen may be destroyed only when the wait is over; while the command has
      // yielded, Save_Proc still needs it.
      if (!cmd.HasYielded()) map.Screens().Save_Destroy();
      return true;
    case "review_wait"_cmd:
      // Input is handled first, and the wait ends when that returns true or the message is no
      // longer enabled. If no question was put, the command yields once instead of testing a
      // message that isn't there.
      if (cmd.events.m_t_b[REVIEW_P] && ui)
        cmd.WaitWhile(!ui->SysMes_InputProcess() && ui->SysMes_IsEnabled());
      else
        cmd.Yield();
      return true;
    case "reward_wait"_cmd:
      cmd.WaitWhile(map.Widgets().Item().IsEnable());
      return true;
    case "name_entry_wait"_cmd:
      // Without a UI the condition is false, so the script isn't held up by an entry field that
      // can't exist.
      cmd.WaitWhile(ui && ui->InputField_InputProc());
      return true;
    case "bounties_wait"_cmd:
      cmd.WaitWhile(map.Screens().Bounty().IsEnable());
      return true;
    case "bounty_rewards_wait"_cmd:
      cmd.WaitWhile(map.Screens().Bounty().Reward_IsEnable());
      return true;
    case "supply_wait"_cmd:
      cmd.WaitWhile(map.Screens().Supply().IsEnable());
      return true;
    default:
      return false;
  }
}

}  // namespace

void MapCommands::Map_EvtProc(ScriptCommand& cmd) {
  // Effect commands leave here before the checks below, since their own handler makes the checks
  // it needs.
  if (ScriptEffects::Handles(cmd.opcode))
    return ScriptFamilies::Of(cmd.events).effects.Map_Effect_EvtProc(cmd);
  if (!SaveDataManager::Instance() || !LoadDataManager::Instance()) return cmd.Skip();
  // Has to come before the search for a map, or rewards and inn stays would be skipped in scripts
  // that run without one.
  if (Map_GameState(cmd)) return;
  // The map groups use CharacterManager unchecked, so a missing one counts as having no map.
  MapScene* map = CharacterManager::Instance() ? MapScene::Live() : nullptr;
  if (map) {
    // The first group to return true ends the chain. Only a command that all four refuse is
    // reported as unhandled.
    if (!Map_Travel(cmd, *map) && !Map_Scenery(cmd) && !Map_OpenScreen(cmd, *map) &&
        !Map_Wait(cmd, *map))
      cmd.Unhandled();
    return;
  }
  // Without a map even an unknown opcode is just skipped, not reported. The two waits named below
  // yield as well, so the script still pauses at them.
  cmd.Skip();
  if (cmd.opcode == "save_wait"_cmd || cmd.opcode == "review_wait"_cmd) cmd.Yield();
}

bool MapCommands::Map_Travel(ScriptCommand& cmd, MapScene& map) {
  switch (cmd.opcode) {
    case "go_to_map"_cmd:
    case "go_to_map_at"_cmd:
    case "go_to_map_by_ship"_cmd:
    case "go_to_map_by_air"_cmd:
    case "go_to_map_riding"_cmd:
      Map_Warp(cmd, map);
      return true;
    case "go_to_title"_cmd:
      map.RequestChangeTitleScene();
      return true;
    case "dungeon_next_floor"_cmd:
      map.Load_RequestMapChange(
          {.map_name = UserCacheManager::MAP_ROGUE_NAME, .rogue_like_next = true});
      return true;
    case "dungeon_enter"_cmd:
      // The reset comes before the request, so that entering starts from fresh dungeon data. Going
      // to the next floor asks for the same map name without a reset.
      SaveDataManager::Instance()->Rogue_Reset();
      map.Load_RequestMapChange({.map_name = UserCacheManager::MAP_ROGUE_NAME});
      return true;
    default:
      return false;
  }
}

// Reads the map name first, then what the opcode adds: a location number, a column and row, or
// nothing. A location of -1 means that the script named none.
void MapCommands::Map_Warp(ScriptCommand& cmd, MapScene& map) {
  const std::string name = cmd.Text();
  int location = -1;
  if (cmd.opcode == "go_to_map_at"_cmd || cmd.opcode == "go_to_map_riding"_cmd)
    location = cmd.Number();
  if (cmd.opcode == "go_to_map_by_ship"_cmd || cmd.opcode == "go_to_map_by_air"_cmd) {
    const auto [column, row] = cmd.Numbers<2>();
    // The position and rider are stored before the change is requested, because the request itself
    // carries neither. Here a ship means Umi and an aircraft Sora; the other ways of travel leave
    // both fields as they were.
    m_map_warp_pos = Util_Game::ConvertGridToMapCoordinate(column, row, false);
    m_map_warp_rider = cmd.opcode == "go_to_map_by_ship"_cmd ? eRider::Umi : eRider::Sora;
  }
  map.Load_RequestMapChange({.map_name = name,
                             .locat_number = location,
                             .rider_off = cmd.opcode != "go_to_map_riding"_cmd});
}
