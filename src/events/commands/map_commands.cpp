#include "characters/character_manager.h"
#include "core/scene_names.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "field/objects/treasure_controller.h"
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

namespace {

constexpr int REVIEW_P = 9;  // whether the player was asked to rate the game, in m_t_b

PostEffectLight* Light() {
  return Util_Game::GetSingletonObjectComponent<PostEffectLight>();
}

}  // namespace

// --- changes of the map

void EventManager::Map_Warp(int opcode) {
  const std::string name = ReadEvent_String();
  int location = -1;
  if (opcode == 2201 || opcode == 2266) location = ReadEvent_Short();
  if (opcode == 2233 || opcode == 2248) {
    const auto [column, row] = ReadEvent_Shorts<2>();
    m_map_warp_pos_fixed_x = column;
    m_map_warp_pos_fixed_y = row;
    m_map_warp_umi_fixed = opcode == 2233;
    m_map_warp_sora_fixed = opcode == 2248;
  }
  MapScene::Live()->Load_RequestMapChange(
      {.map_name = name, .locat_number = location, .rider_off = opcode != 2266});
}

Vec2 EventManager::Map_GetWarpPosFixed() const {
  return Util_Game::ConvertGridToMapCoordinate(m_map_warp_pos_fixed_x, m_map_warp_pos_fixed_y,
                                               false);
}

int EventManager::Map_GetRiderFixed() const {
  using Rider = MapScene::eRider;
  return m_map_warp_umi_fixed ? Rider::Umi : m_map_warp_sora_fixed ? Rider::Sora : Rider::None;
}

// --- what needs more than a call

void EventManager::Map_Review() {
  m_t_b[REVIEW_P] = Review::CheckCanReviewEvent();
  UIManager* ui = UIManager::Instance();
  if (!m_t_b[REVIEW_P] || !ui) return;
  namespace Names = LocaleTextNames;
  ui->SysMes_Fad_Register(true, true, -1, -1);
  ui->SysMes_SetEvtEnable(true);
  ui->SysMes_Register(
      Names::GetLocaleText(Names::CONFIG_REVIEW_REQUEST_TEXT_ID),
      SysMesController::eSceneType::Field, 2,
      Names::GetLocaleText(Names::CONFIG_REVIEW_REQUEST_YES_ID),
      [] { Review::RequestReview(false, true); },
      Names::GetLocaleText(Names::CONFIG_REVIEW_REQUEST_NO_ID));
}

// Whatever the party owns and left somewhere waits in the garage.
void EventManager::Collect_Lost_Varneks() {
  SaveDataManager& save_m = *SaveDataManager::Instance();
  for (int id = 0; id < SaveDataManager::VNK_LEN; ++id) {
    if (!save_m.Vnk_IsEntry(id)) continue;
    save_m.Vnk_SetMapID(id, ConstantName::VNK_GARRAGE_ID);
    save_m.Vnk_SetX(id, 0);
    save_m.Vnk_SetY(id, 0);
  }
  if (Object* root = World::tagged(TagName::MapVarnekData))
    for (Object* unit : root->children()) unit->destroy();
}

void EventManager::Use_Yadoya(int price) {
  SaveDataManager& save_m = *SaveDataManager::Instance();
  const LoadDataManager& data = *LoadDataManager::Instance();
  for (int p = 0; p < save_m.Party_GetEntryCnt(); ++p) {
    const int chr = save_m.Party_GetChrIDSpecPos(p);
    if (chr < 0 || data.Chr_IsRock(chr)) continue;
    save_m.m_chr_i(chr, SaveDataManager::CHR_I_HP) =
        save_m.Chr_Sts_GetVal(chr, SaveDataManager::eChr_Sts::HP, true);
  }
  save_m.User_AddGold(-price);
}

// Whether a screen that a script has opened is still open.
bool EventManager::Map_Wait(int opcode) {
  MapScene& map = *MapScene::Live();
  UIManager* ui = UIManager::Instance();
  switch (opcode) {
    case 2223:
      return m_t_b[REVIEW_P] && ui && !ui->SysMes_InputProcess();
    case 2228:
      return map.Widgets().Item().IsEnable();
    case 2230:
      return ui && ui->InputField_InputProc();
    case 2259:
      return map.Screens().Bounty().IsEnable();
    case 2265:
      return map.Screens().Bounty().Reward_IsEnable();
    case 2267:
      return map.Screens().Supply().IsEnable();
    default:
      return false;
  }
}

bool EventManager::Map_EvtProc(int opcode, bool fast, float rate) {
  const bool of_effects = (opcode >= 2203 && opcode <= 2212) || opcode == 2225 ||
                          (opcode >= 2237 && opcode <= 2239) || opcode == 2246 || opcode == 2247;
  if (of_effects) return Map_Effect_EvtProc(opcode, fast, rate);

  MapScene* map = MapScene::Live();
  CharacterManager* chr_m = CharacterManager::Instance();
  SaveDataManager* save_m = SaveDataManager::Instance();
  LoadDataManager* data = LoadDataManager::Instance();
  if (!map || !chr_m || !save_m || !data) return SkipCommand(opcode), true;

  switch (opcode) {
    // --- other maps
    case 2200:
    case 2201:
    case 2233:
    case 2248:
    case 2266:
      Map_Warp(opcode);
      return false;
    case 2216:
      map->RequestChangeTitleScene();
      return false;
    case 2226:
      map->Load_RequestMapChange(
          {.map_name = UserCacheManager::MAP_ROGUE_NAME, .rogue_like_next = true});
      return false;
    case 2236:
      save_m->Rogue_Reset();
      map->Load_RequestMapChange({.map_name = UserCacheManager::MAP_ROGUE_NAME});
      return true;

    // --- the map itself
    case 2213:
    case 2214:
      chr_m->Eff_SetAllEnable(opcode == 2213);
      return false;
    case 2215:
      data->Map_PlayBGM(UserCacheManager::Instance()->m_map_data_p);
      return false;
    case 2221:
      map->Widgets().Tags().Register(UserCacheManager::Instance()->m_map_data_p, false, true,
                                     false);
      map->Widgets().Tags().Proc();
      return false;
    case 2231:
    case 2232: {
      const int id = ReadEvent_Short();
      const float range =
          opcode == 2231 ? static_cast<float>(ReadEvent(4)) / 100 : data->Light_GetRange(id);
      const UserCacheManager& cache = *UserCacheManager::Instance();
      if (cache.m_light_enable && cache.m_light_post) cache.m_light_post->Light_SetRange(id, range);
      return true;
    }
    case 2234:
    case 2235:
      if (PostEffectLight* light = Light()) light->Shadow_SetHide(opcode == 2235);
      return false;
    case 2241:
      map->Widgets().Minimap().Minimap_ReGenerate(true);
      return false;
    case 2242: {
      const auto [slot, wind] = ReadEvent_Shorts<2>();
      const bool all = ReadEvent(1) == 1;
      const auto [x, y, w, h] = ReadEvent_Shorts<4>();
      data->Wind_Create(slot, wind, all, x, y, w, h);
      return false;
    }
    case 2243:
      return !data->Wind_Loading(ReadEvent_Short()) && WaitNowEvent();
    case 2244:
    case 2245:
      data->Wind_SetEnable(opcode == 2244, ReadEvent_Short());
      return false;
    case 2249:
    case 2250:
      chr_m->Trsr_SetAllVisual(opcode == 2249);
      return false;

    // --- Varnek and vehicles
    case 2251:
      Collect_Lost_Varneks();
      return false;
    case 2262: {
      const auto [id, map_id, column, row] = ReadEvent_Shorts<4>();
      chr_m->Varnek_Create(id, map_id, column, row, true);
      return true;
    }
    case 2263: {
      const auto [kind, dir, column, row] = ReadEvent_Shorts<4>();
      int rider = MapScene::eRider::None;
      if (kind == 0) {
        rider = MapScene::eRider::Umi;
        save_m->User_SetUmiEnable(true);
        ms_EV_EF_OFF(ConstantName::FLG_RIDER_UMI_FIX);
      } else if (kind == 1) {
        rider = MapScene::eRider::Sora;
        save_m->User_SetSoraEnable(true);
        ms_EV_EF_OFF(ConstantName::FLG_RIDER_SORA_FIX);
      }
      chr_m->Rider_Create(rider, dir, column, row, true);
      return true;
    }

    // --- the state of the game
    case 2220:
      save_m->Qst_Upd();
      return false;
    case 2222:
      Map_Review();
      return false;
    case 2224: {
      const int block = ReadEvent(1);
      return !Review::CheckCanReviewEvent() && ms_EV_JUMP(block, 0);
    }
    case 2227: {
      const auto [code, item] = ReadEvent_Shorts<2>();
      const int count = ReadEvent(4);
      const int kind = code == 1 ? eTrsr::Item : code == 2 ? eTrsr::Psv : eTrsr::None;
      TreasureController::ItemGetProc(kind, item, count, -1, -1, -1, nullptr);
      map->Widgets().Item().Register(kind, item, false);
      if (AudioManager* audio = AudioManager::Instance())
        audio->SE_Play(ConstantName::SE_GET_REWARD);
      return true;
    }
    case 2240:
      save_m->m_user_clear_overwrite = true;
      return false;
    case 2252:
      Use_Yadoya(m_t_i[YADOYA_PRICE_P]);
      return true;

    // --- screens
    case 2202:
    case 2254:
      map->Screens().Shop().ProcStart(ReadEvent_Short(), ShopUIController::eShopKind::Human);
      return false;
    case 2253:
      map->Screens().Shop().ProcStart(ReadEvent_Short(), ShopUIController::eShopKind::Item);
      return false;
    case 2255:
      map->Screens().Shop().ProcStart(ReadEvent_Short(), ShopUIController::eShopKind::Varnek);
      return false;
    case 2217:
      map->Screens().Save_SetEnable(ReadEvent(2));
      return false;
    case 2218:
      if (map->Screens().Save_Proc()) return WaitNowEvent();
      map->Screens().Save_Destroy();
      return false;
    case 2219:
      map->Screens().Save_SetFilterAlhpa(GetReadEvent_FloatToShort(2));
      return false;
    case 2229: {
      const int entry = ReadEvent_Short();
      if (UIManager* ui = UIManager::Instance()) ui->InputField_ProcStart(entry);
      return true;
    }
    case 2223:
    case 2228:
    case 2230:
    case 2259:
    case 2265:
    case 2267:
      return !Map_Wait(opcode) || WaitNowEvent();
    case 2256:
    case 2258:
      map->Screens().Supply().ProcStart();
      return true;
    case 2257:
      map->Screens().Remodel().ProcStart();
      return true;
    case 2260:
      map->Screens().Bounty_ProcStart(ReadEvent_Short() == 1);
      return true;
    case 2261:
      map->m_backkey_repeat_cancel = true;
      map->Widgets().WarpList().SetEnable(true);
      return true;
    case 2264:
      map->Screens().Bounty_Reward_ProcStart();
      return true;
    case 2268:
      map->Widgets().Rock().ProcStart();
      return true;
    default:
      return true;
  }
}
