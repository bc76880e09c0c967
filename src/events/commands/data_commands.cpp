/*
 * Lets scripts change and test what the save data holds: gold, levels, materials and story flags.
 * Data_EventProc reads the operands of one command and applies them to SaveDataManager at once, or
 * jumps to a block when a condition holds. Without save data the command is skipped.
 */
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "events/commands/plain_commands.h"
#include "field/map_scene.h"
#include "field/widgets/map_tag.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/script_command.h"

void Data_EventProc(ScriptCommand& cmd) {
  SaveDataManager* save_m = SaveDataManager::Instance();
  if (!save_m) return cmd.Skip();
  // The condition is worked out before the body runs, so its operands are read ahead of the block
  // number, in the order of the script.
  auto jump = [&](bool condition) { cmd.JumpIf(condition, cmd.Block()); };
  switch (cmd.opcode) {
    case "jump_if_gold"_cmd:
      return jump(save_m->User_GetGold() >= cmd.Long());
    case "gold_add"_cmd:
      save_m->User_AddGold(cmd.Long());
      return;
    case "gold_take"_cmd:
      // The lower limit is applied before the sign is turned, so that negating a very low number
      // can't overflow. Taking 300 adds -300.
      save_m->User_AddGold(-std::max(cmd.Long(), -ConstantName::GOLD_MAX));
      return;
    case "level_set"_cmd:
    case "level_add"_cmd: {
      const auto [chr, value] = cmd.Numbers<2>();
      // level_set starts from 0 and level_add from the present level. The clamp keeps the result
      // valid: level 5 with -9 added makes -4 and is stored as 1.
      const int level = value + (cmd.opcode == "level_add"_cmd ? save_m->Chr_GetLv(chr) : 0);
      save_m->m_chr_sh(chr, SaveDataManager::CHR_SH_LV) =
          static_cast<int16_t>(std::clamp(level, 1, ConstantName::CHR_LV_MAX));
      return;
    }
    case "material_add"_cmd: {
      const auto [item, count] = cmd.Numbers<2>();
      // Scripts name a material by its ID, while the save data counts it by its position in the
      // table.
      save_m->Item_Add(SaveDataManager::eItem_Type::Matl, LoadDataManager::Matl_GetArrP(item),
                       count);
      return;
    }
    case "jump_if_material"_cmd: {
      const auto [item, count] = cmd.Numbers<2>();
      return jump(save_m->Item_GetCnt(SaveDataManager::eItem_Type::Matl,
                                      LoadDataManager::Matl_GetArrP(item)) >= count);
    }
    case "story_flag_on"_cmd:
      cmd.events.ms_EV_EF_ON(cmd.Number());
      // Quests are updated after the flag is set so that they see it, and the map's tags are
      // registered again after that.
      save_m->Qst_Upd();
      if (MapScene* map = MapScene::Live()) {
        map->Widgets().Tags().Register(UserCacheManager::Instance()->m_map_data_p, false, true,
                                       true);
        map->Widgets().Tags().Proc();
      }
      return;
    case "jump_if_reward"_cmd:
      return jump(save_m->Qst_CheckNewReward());
    case "jump_if_inn_gold"_cmd:
      return jump(save_m->User_GetGold() >= cmd.events.InnPrice());
    case "jump_if_varnek_parked"_cmd:
      return jump(save_m->Vnk_IsMapWait());
    default:
      return cmd.Unhandled();
  }
}
