#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/audio/audio_manager.h"
#include "events/interpreter/event_manager.h"
#include "frame/effects/effect_manager.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_cache_manager.h"

using namespace BattleTools;

void BattleScene::onStart() {
  if (UIManager* ui = UIManager::Instance()) ui->SetEventSystemEnable(false);
  m_turn_state = TURN_CREATE_UI;
  Entry_SetFlg();
  Data().ChrSkl_UpdLearn();
  SetLearnTemp();
}

void BattleScene::onDestroy() {
  BaseScene::onDestroy();
  if (EffectManager* effects = EffectManager::Instance()) effects->DataClear(eCtrl::Btl);
  Psv_Clear_ProcList();
}

// Scripts ask by flags who takes part.
void BattleScene::Entry_SetFlg() {
  EventManager* events = EventManager::Instance();
  if (!events) return;
  for (int flg = ConstantName::FLG_BTL_START; flg < ConstantName::FLG_BTL_END; ++flg)
    events->ms_EV_EF_OFF(flg);
  for (int p = 0; p < ConstantName::PARTY_MAX_LEN; ++p) {
    int id = Save().Party_GetChrIDSpecOrder(p, false);
    if (id != -1 && Data().Chr_IsCanEntryBattle(id))
      events->ms_EV_EF_ON(ConstantName::FLG_BTL_ALY_ENTRY + id);
  }
  events->Talk_ResetHoldList();
}

void BattleScene::SetLearnTemp() {
  Save().ChrSklLearn_GetTemp(m_learn_temp);
}

void BattleScene::TurnCreateUI() {
  Camera_Initialize();
  m_btl_spd_cnt = Save().Sys_GetBtlSpd();
  if (m_btl_spd_cnt < 0 || m_btl_spd_cnt > 2) m_btl_spd_cnt = 0;
  BG_Load();

  Matl_Initialize();
  CalcTgt_Initialize();
  ViewCtrl_Initialize();
  EnyChange_Initialize();
  EvtKeep_Initialize();
  UI_Initialize();

  Alys_Create();
  Enys_Create();
  UI_CreateWindows();
  RequestTurnChange(TURN_ALY_EFF_LOAD_WAIT);
}

void BattleScene::BG_Load() {
  constexpr int SEA = 100000, BG_SEA = 31;
  const LoadDataManager& data = Data();
  UserCacheManager& cache = *UserCacheManager::Instance();
  m_encnt_id = cache.m_encnt_tbl_p;
  m_bg_id = data.Encnt_Tbl_GetBtlBG(m_encnt_id);
  // An area that isn't listed, like that of a generated floor, has no background of its own.
  if (cache.m_encnt_list_p == SEA) {
    m_bg_id = BG_SEA;
  } else if (cache.m_encnt_list_p >= 0 && cache.m_encnt_list_p < data.m_encnt_list.len()) {
    m_bg_id = data.Encnt_List_GetBtlBg(cache.m_encnt_list_p);
  }
  m_unset_bg_aly = m_unset_bg_eny = true;
  for (bool aly : {true, false}) cache.BtlBG_Load(data.BtlBG_GetImg(m_bg_id), aly);

  int eff = data.BtlBG_GetEff(m_bg_id);
  if (eff > 0 && !data.Eff_GetPrefabName(eff).empty())
    m_bg_eff_load = Figure_Load(data.Eff_GetPrefabName(eff));
}

void BattleScene::Alys_Create() {
  m_alys.clear();
  for (int p = 0; p < ConstantName::PARTY_MAX_LEN; ++p) {
    int id = Save().Party_GetChrIDSpecOrder(p, false);
    if (id == -1 || !Data().Chr_IsCanEntryBattle(id)) continue;
    if (m_alys.size() == ConstantName::BATTLE_MAX_LEN) break;
    m_alys.push_back(std::make_unique<Chr_Aly>(true, static_cast<int>(m_alys.size()), id));
  }
  m_aly_cnt = static_cast<int>(m_alys.size());
  m_alys_eff_obj.assign(m_aly_cnt, {});
  for (int p = 0; p < m_aly_cnt; ++p) {
    AlyEffLoad(p, ALY_EFF_HUMAN, GetAly(p).GetID());
    AlyEffLoad(p, ALY_EFF_VARNEK, GetAly(p).GetVarnekID());
  }
}

void BattleScene::Enys_Create() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  if (Save().Rogue_IsEnable() && cache.m_encnt_rogue_boss) {
    Enys_SetBoss();
  } else {
    Data().Encnt_Tbl_GetEnyIDs(m_encnt_id);
  }
  m_enys.clear();
  m_dead_eny_ids.clear();
  const auto& all_ids = cache.m_encnt_eny;
  for (int group = 0; group < all_ids.kSizes[0]; ++group)
    for (int place = 0; place < all_ids.kSizes[1]; ++place) {
      int id = all_ids(group, place, 0);
      if (id == -1) continue;
      m_enys.push_back(std::make_unique<Chr_Eny>(false, static_cast<int>(m_enys.size()), id,
                                                 all_ids, group, place, all_ids(group, place, 1)));
    }
  m_eny_cnt = static_cast<int>(m_enys.size());
  for (int plat = 0; plat < Chr_Root::ePlatoon::MAX; ++plat) {
    m_eny_plats[plat].clear();
    for (const auto& eny : m_enys)
      if (eny->GetPlatoon() == plat) m_eny_plats[plat].push_back(eny->GetChrP());
  }
  m_eny_effs_obj.assign(m_eny_cnt, {});
  for (int p = 0; p < m_eny_cnt; ++p) EnyEffLoad(p, GetEny(p).GetID());
}

void BattleScene::Enys_SetBoss() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  auto& all_ids = cache.m_encnt_eny;
  for (int group = 0; group < all_ids.kSizes[0]; ++group) {
    for (int place = 0; place < all_ids.kSizes[1]; ++place) all_ids(group, place, 0) = -1;
    all_ids(group, 0, 0) = Save().Rogue_GetBossID(group);
    all_ids(group, 0, 1) = group % Chr_Root::ePlatoon::MAX;
  }
  cache.m_encnt_eny_id_use = false;
}

void BattleScene::Turn_AlyEffLoadWait() {
  for (int p = 0; p < m_aly_cnt; ++p) {
    const Figures& figures = m_alys_eff_obj[p];
    if (!figures[ALY_EFF_HUMAN]) return;
    if (GetAly(p).GetVarnekID() != -1 && !figures[ALY_EFF_VARNEK]) return;
  }
  if (!BG_Set(true)) return;
  if (!m_bg_eff_load.done()) return;
  BG_PlaceEffect();
  RequestTurnChange(TURN_ENY_EFF_LOAD_WAIT);
}

void BattleScene::Turn_EnyEffLoadWait() {
  if (std::any_of(m_eny_effs_obj.begin(), m_eny_effs_obj.end(),
                  [](const Ref<EffectData>& figure) { return !figure; }))
    return;
  if (BG_Set(false)) RequestTurnChange(TURN_INIT);
}

// False as long as the picture is on its way.
bool BattleScene::BG_Set(bool aly) {
  bool& unset = aly ? m_unset_bg_aly : m_unset_bg_eny;
  if (!unset) return true;
  const UserCacheManager& cache = *UserCacheManager::Instance();
  if (cache.BtlBG_IsLoading(aly)) return false;
  unset = false;
  SetBG(cache.BtlBG_Get(aly), aly);
  return true;
}

void BattleScene::TurnInitialize() {
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_SetMuteRoot(false);
  m_cmd_first_proc = true;
  ForAll([](Chr_Root& chr) { chr.SetTurnCnt(0); });
  Figures_Place();
  View_Add(eView::Camera_Move_Tgt, false, true).Camera_Move_Tgt(true, 0, 0);

  bool quest = false;
  for (const auto& eny : m_enys) {
    Data().Eny_ReleaseMonsterAlbum(eny->GetID());
    quest = quest || Data().Eny_IsQuest(eny->GetID());
  }
  Eny_RequestOrder(-1);

  const float spd = GetBtlSpd();
  const BattleSceneObject& look = GetLook();
  Pinchi_Set(look.DefaultZoomCenterViewPort, look.InitZoomRate);
  View_Add(eView::EnyUI_Hide, true, true).EneUI_Hide(0);
  View_Add(eView::Pinchi_Update, true, true).Pinchi_Update(look.InitZoomTime / spd, {}, 1.0f);
  View_Add(eView::Fad_Out, false, true).Fad_Out(0.2f / spd, Color{0, 0, 0, 1});
  View_Add(eView::EnyUI_Show, true, true).EneUI_Show(0.2f / spd);
  View_Add(eView::Camera_Move_Tgt, false, true).Camera_Move_Tgt(false, 0, 0);
  TurnCalc_ViewProc();
  RequestTurnChange(quest ? TURN_QUEST_EFF_INIT : TURN_CMD_INIT_PREV);
}
