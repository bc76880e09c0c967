/*
 * Takes a battle from its start to the first command phase. The state for creating the UI fills
 * both sides from the save data and the encounter kept in UserCacheManager, two more wait until
 * the presentation has loaded each side, and then the passives for the start of a battle run, the
 * allies' before the enemies'. Each state names its follower through RequestTurnChange, and one
 * that still has to wait requests nothing. A combatant's slot is its index in m_alys or m_enys, so
 * both lists are filled in order and without gaps.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/audio/audio_manager.h"
#include "events/commands/script_families.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

using namespace BattleTools;

void BattleScene::onStart() {
  if (UIManager* ui = UIManager::Instance()) ui->SetEventSystemEnable(false);
  m_turn_state = TURN_CREATE_UI;
  Entry_SetFlg();
  Data().ChrSkl_UpdLearn();
  // Copied after ChrSkl_UpdLearn, so that the copy includes whatever that call changed.
  SetLearnTemp();
}

void BattleScene::onDestroy() {
  BaseScene::onDestroy();
  // Steps hold a pointer to this scene, so none may be left waiting once it goes.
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
  ScriptFamilies::Of(*events).talk.Talk_ResetHoldList();
}

void BattleScene::SetLearnTemp() {
  Save().ChrSklLearn_GetTemp(m_learn_temp);
}

void BattleScene::TurnCreateUI() {
  CMD_SetBtlSpd(Save().Sys_GetBtlSpd());
  // Has to be set before BG_GetID and Enys_Create, which both look up the encounter by it.
  m_encnt_id = UserCacheManager::Instance()->m_encnt_tbl_p;
  m_bg_id = BG_GetID();

  Matl_Initialize();
  CalcTgt_Initialize();
  EnyChange_Initialize();
  EvtKeep_Initialize();

  Alys_Create();
  Enys_Create();
  View().UI_Create();
  RequestTurnChange(TURN_ALY_EFF_LOAD_WAIT);
}

int BattleScene::BG_GetID() const {
  constexpr int SEA = 100000, BG_SEA = 31;
  const LoadDataManager& data = Data();
  const int area = UserCacheManager::Instance()->m_encnt_list_p;
  if (area == SEA) return BG_SEA;
  // An area that isn't listed, like that of a generated floor, has no background of its own.
  if (area >= 0 && area < data.m_encnt_list.len()) return data.Encnt_List_GetBtlBg(area);
  return data.Encnt_Tbl_GetBtlBG(m_encnt_id);
}

void BattleScene::Alys_Create() {
  m_alys.clear();
  for (int p = 0; p < ConstantName::PARTY_MAX_LEN; ++p) {
    int id = Save().Party_GetChrIDSpecOrder(p, false);
    if (id == -1 || !Data().Chr_IsCanEntryBattle(id)) continue;
    if (m_alys.size() == ConstantName::BATTLE_MAX_LEN) break;
    // The slot is the number of allies so far, not the place in the party: with places 0 and 2
    // filled they get slots 0 and 1.
    m_alys.push_back(std::make_unique<Chr_Aly>(true, static_cast<int>(m_alys.size()), id));
  }
  m_aly_cnt = static_cast<int>(m_alys.size());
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
  // Whichever branch ran, the ids are read from the cache's table here. An id of -1 marks an empty
  // place, which uses up no slot.
  const auto& all_ids = cache.m_encnt_eny;
  for (int group = 0; group < all_ids.kSizes[0]; ++group)
    for (int place = 0; place < all_ids.kSizes[1]; ++place) {
      int id = all_ids(group, place, 0);
      if (id == -1) continue;
      m_enys.push_back(std::make_unique<Chr_Eny>(false, static_cast<int>(m_enys.size()), id,
                                                 all_ids, group, place, all_ids(group, place, 1)));
    }
  m_eny_cnt = static_cast<int>(m_enys.size());
  // Lists the slots of each platoon, which is possible only now that all enemies exist and can
  // tell theirs.
  for (int plat = 0; plat < Chr_Root::ePlatoon::MAX; ++plat) {
    m_eny_plats[plat].clear();
    for (const auto& eny : m_enys)
      if (eny->GetPlatoon() == plat) m_eny_plats[plat].push_back(eny->GetChrP());
  }
}

void BattleScene::Enys_SetBoss() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  auto& all_ids = cache.m_encnt_eny;
  for (int group = 0; group < all_ids.kSizes[0]; ++group) {
    // Every place is emptied first, since ids of an earlier encounter would otherwise join the
    // boss. Only place 0 of a group is filled again.
    for (int place = 0; place < all_ids.kSizes[1]; ++place) all_ids(group, place, 0) = -1;
    all_ids(group, 0, 0) = Save().Rogue_GetBossID(group);
    all_ids(group, 0, 1) = Data().Encnt_Tbl_GetPlat(Save().Rogue_GetBossTblIndex(), group);
  }
  cache.m_encnt_eny_id_use = false;
}

void BattleScene::Turn_AlyEffLoadWait() {
  // While loading goes on nothing is requested, so the battle stays in this state.
  if (View().UI_Load(true)) RequestTurnChange(TURN_ENY_EFF_LOAD_WAIT);
}

void BattleScene::Turn_EnyEffLoadWait() {
  if (View().UI_Load(false)) RequestTurnChange(TURN_INIT);
}

void BattleScene::TurnInitialize() {
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_SetMuteRoot(false);
  m_cmd_first_proc = true;
  ForAll([](Chr_Root& chr) { chr.SetTurnCnt(0); });
  bool quest = false;
  for (const auto& eny : m_enys) {
    Data().Eny_ReleaseMonsterAlbum(eny->GetID());
    quest = quest || Data().Eny_IsQuest(eny->GetID());
  }
  View().Show_Opening();
  RequestTurnChange(quest ? TURN_QUEST_EFF_INIT : TURN_CMD_INIT_PREV);
}

// --- before the first turn

void BattleScene::Cmd_Stack_Turn() {
  // The first step up goes straight to 3 and later ones count singly: 0 becomes 3, 3 becomes 4.
  m_buf_proc_cut = std::max(m_buf_proc_cut + 1, 3);
  RequestTurnChange(TURN_CMD_PSV_NEXT);
}

void BattleScene::Cmd_Init_AlyTurn() {
  // There may be nobody to fight, as in a party of guests.
  if (!TurnCalc_DeadCheck(false)) Psv_Btl_Start(true, TURN_CMD_INIT_ENY);
}

void BattleScene::Cmd_Init_EnyTurn() {
  // Holds the enemies' passives back until the view has nothing left to show.
  if (View().View_IsEmpty()) Psv_Btl_Start(false, TURN_CMD_PREV);
}

// Queues one step for each combatant of a side. A step whose Psv_Check returns false stays at the
// front of the list and runs again, so the next combatant has to wait for it. With nobody on that
// side the list stays empty and next_turn follows directly.
void BattleScene::Psv_Btl_Start(bool aly, int next_turn) {
  m_turn_proc_order = 0;
  for (int p = 0; p < GetChrCnt(aly); ++p)
    Psv_Add_ProcList(
        [this, aly, p] { return Psv_Check(ePsv_Tim::Btl_Start, 0, GetChr(aly, p), aly, false); });
  TurnCalc_ViewProc();
  Psv_Start_ProcList(next_turn);
}
