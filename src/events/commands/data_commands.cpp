#include "data/load_data_manager.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "field/widgets/map_tag.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

bool EventManager::Data_EventProc(int opcode) {
  SaveDataManager* save_m = SaveDataManager::Instance();
  if (!save_m) return SkipCommand(opcode);
  auto jump = [this](bool condition) {
    const int block = ReadEvent(1);
    return condition && ms_EV_JUMP(block, 0);
  };
  switch (opcode) {
    case 3500:
      return jump(save_m->User_GetGold() >= ReadEvent(4));
    case 3501:
      save_m->User_AddGold(ReadEvent(4));
      return false;
    case 3502:
      save_m->User_AddGold(-ReadEvent(4));
      return false;
    case 3503:
    case 3504: {
      constexpr int kMaxLevel = 99;
      const auto [chr, value] = ReadEvent_Shorts<2>();
      const int level = value + (opcode == 3504 ? save_m->Chr_GetLv(chr) : 0);
      save_m->m_chr_sh(chr, SaveDataManager::CHR_SH_LV) =
          static_cast<int16_t>(std::min(level, kMaxLevel));
      return false;
    }
    case 3505: {
      const auto [item, count] = ReadEvent_Shorts<2>();
      save_m->Item_Add(SaveDataManager::eItem_Type::Matl, LoadDataManager::Matl_GetArrP(item),
                       count);
      return false;
    }
    case 3506: {
      const auto [item, count] = ReadEvent_Shorts<2>();
      return jump(save_m->Item_GetCnt(SaveDataManager::eItem_Type::Matl,
                                      LoadDataManager::Matl_GetArrP(item)) >= count);
    }
    case 3507:
      ms_EV_EF_ON(ReadEvent_Short());
      save_m->Qst_Upd();
      if (MapScene* map = MapScene::Live()) {
        map->Widgets().Tags().Register(UserCacheManager::Instance()->m_map_data_p, false, true,
                                       true);
        map->Widgets().Tags().Proc();
      }
      return false;
    case 3511:
      return jump(save_m->Qst_CheckNewReward());
    case 3512:
      return jump(save_m->User_GetGold() >= m_t_i[YADOYA_PRICE_P]);
    case 3513:
      return jump(save_m->Vnk_IsMapWait());
    default:
      return SkipCommand(opcode);
  }
}
