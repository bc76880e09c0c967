#pragma once
#include <algorithm>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "core/singleton_component.h"
#include "core/story_flags.h"
#include "core/util_bits.h"
#include "engine/base/data_folder.h"
#include "engine/base/math.h"
#include "progress/player_state.h"
#include "progress/stat_preview.h"

class LoadDataManager;
class MapDataObject;
class RogueCells;
class SaveLayout;
class TileMapData;

// Holds the player's progress and is the only way to it: operations grouped by a prefix that names
// their concern. Nothing of a game is valid before Priv_Initialize(false), which needs the master
// data.
class SaveDataManager final : public SingletonComponent<SaveDataManager>, public PlayerState {
 public:
  // --- save files: 0 is shared by all games, 1 the autosave, 2 to 4 the manual saves
  static constexpr int FILE_SHARE = 0, FILE_AUTO = 1, FILE_PARKED = 100;

  // Saves, or loads. A load reads and checks the whole file before it replaces the state: false
  // leaves all as it was. It needs no Priv_Initialize before it. Only the shared file may be
  // missing; then the settings stay. A save keeps a file that a load refuses, under another name.
  bool SaveLoadProc(bool is_save, int file_number);
  static std::string CreateSaveDataFileName(int file_number);
  static bool IsSaveDataExists(int file_number);
  static bool CanLoadGame(int file_number);  // for who has to give up something before the load

  // --- start-up, new game, slot summaries
  void Share_AllInitialize();
  bool Share_FirstPlayCheck();
  void Share_AllUpdate();
  void Priv_Initialize(bool is_transfor);
  bool Priv_IsFirstPlay();
  void Priv_FirstPlaySetup(bool op_skip);
  void Priv_FirstPlaySetup_OP_Skip(StoryFlags& evt_m);
  void SlotDataCreate(int file_number);
  void Slot_Initialize();
  bool Slot_IsExsist(int slot_p, bool check_data_exist);
  int Slot_GetMapID(int slot_p) const { return m_slot_i(slot_p, SLOT_I_MAP_ID); }
  int Slot_GetPlayTime(int slot_p) const { return m_slot_i(slot_p, SLOT_I_TIME); }
  bool Slot_IsClearData(int slot_p) const { return m_slot_i(slot_p, SLOT_I_CLEAR) != 0; }
  int Slot_GetChrID(int slot_p, int chr_p) const { return m_slot_chr(slot_p, chr_p, SLOT_CHR_ID); }
  int Slot_GetChrLv(int slot_p, int chr_p) const {
    return m_slot_chr(slot_p, chr_p, SLOT_CHR_LEVEL);
  }
  int Slot_GetVarnekID(int slot_p, int chr_p) const {
    return m_slot_chr(slot_p, chr_p, SLOT_CHR_VNK_ID);
  }

  // --- autosave
  static bool Auto_IsCanProc();
  void Auto_All(bool game, bool share);
  // True once after an autosave that failed; again only when one has worked in between.
  bool Auto_IsFailureNew();

  // --- system settings
  void Sys_Initialize();
  void Sys_Update();
  void Sys_SetMoveType(int e) { m_sys_i[SYS_MOVE_TYPE] = e; }
  int Sys_GetMoveType() const { return m_sys_i[SYS_MOVE_TYPE]; }
  bool Sys_IsEqualMoveType(int e) const { return Sys_GetMoveType() == e; }
  void Sys_SetPadType(int e) { m_sys_i[SYS_PAD_TYPE] = e; }
  int Sys_GetPadType() const { return m_sys_i[SYS_PAD_TYPE]; }
  bool Sys_IsEqualPadType(int e) const { return Sys_GetPadType() == e; }
  void Sys_SetTouchType(int e) { m_sys_i[SYS_TOUCH_HOLD] = e; }
  int Sys_GetTouchType() const { return m_sys_i[SYS_TOUCH_HOLD]; }
  bool Sys_IsEqualTouchType(int e) const { return Sys_GetTouchType() == e; }
  void Sys_SetBtlSpd(int val) { m_sys_i[SYS_BTL_SPD] = val; }
  int Sys_GetBtlSpd() const { return m_sys_i[SYS_BTL_SPD]; }
  void Sys_SetTalkSpd(int val) { m_sys_i[SYS_TALK_SPD] = val; }
  int Sys_GetTalkSpd() const { return m_sys_i[SYS_TALK_SPD]; }
  void Sys_SetMinimapSize(int e);
  int Sys_GetMinimapSize() const { return m_sys_i[SYS_MINIMAP_SIZE]; }
  void Sys_NextMinimapSize();
  void Sys_SetMinmapAlpha(int alpha);
  int Sys_GetMinmapAlpha() const { return m_sys_i[SYS_MINIMAP_ALPHA]; }
  // True once after a change.
  bool Sys_IsMinmapSetChanged() { return std::exchange(m_sys_minmap_changed, false); }
  void Sys_SetPadAlpha(int alpha) { m_sys_i[SYS_PAD_ALPHA] = alpha; }
  int Sys_GetPadAlpha() const { return m_sys_i[SYS_PAD_ALPHA]; }
  void Sys_SetPadSize(int e) { m_sys_i[SYS_PAD_SIZE] = e; }
  int Sys_GetPadSize() const { return m_sys_i[SYS_PAD_SIZE]; }
  void Sys_SetLowMode(int e) { m_sys_i[SYS_LOW_MODE] = e; }
  int Sys_GetLowMode() const { return m_sys_i[SYS_LOW_MODE]; }
  bool Sys_IsLowMode() const { return Sys_GetLowMode() == eSys_LowMode::ON; }
  void Sys_SetBgmVolume(int val);
  int Sys_GetBgmVolume() const { return m_sys_i[SYS_BGM_VOLUME]; }
  void Sys_SetSeVolume(int val);
  int Sys_GetSeVolume() const { return m_sys_i[SYS_SE_VOLUME]; }
  void Sys_SetBgmMute(bool enable);
  bool Sys_IsBgmMute() const { return m_sys_i[SYS_BGM_MUTE] != 0; }
  void Sys_SetSeMute(bool enable);
  bool Sys_IsSeMute() const { return m_sys_i[SYS_SE_MUTE] != 0; }
  void Sys_SetReviewUsed(bool enable) { m_sys_i[SYS_REVIEW_USED] = enable; }
  bool Sys_GetReviewUsed() const { return m_sys_i[SYS_REVIEW_USED] == 1; }
  void Sys_SetTapEffect(int val) { m_sys_i[SYS_TAP_EFFECT] = val; }
  int Sys_GetTapEffect() const { return m_sys_i[SYS_TAP_EFFECT]; }
  bool Sys_IsTapEffectEnable() const { return Sys_GetTapEffect() == 0; }
  void Sys_SetSaveSlotP(int p) { m_sys_i[SYS_SAVE_SLOT_P] = p; }
  int Sys_GetSaveSlotP() const { return m_sys_i[SYS_SAVE_SLOT_P]; }
  void Sys_SetRogueHighScore(int val);
  void Sys_SetLocale(int e) { m_sys_i[SYS_LOCALE] = e; }
  int Sys_GetLocale() const { return m_sys_i[SYS_LOCALE]; }
  void Sys_SetLocaleInit(bool enable) { m_sys_i[SYS_LOCALE_INIT] = !enable; }
  bool Sys_IsLocaleInit() const { return m_sys_i[SYS_LOCALE_INIT] == 0; }
  void Sys_SetLocaleNextPlay(bool enable, int e) {
    m_sys_i[SYS_LOCALE_NEXT_PLAY_SET] = enable ? e : -1;
  }
  void Sys_UseLocaleNextPlay();
  void Sys_SetOpeningSkip_OK(bool is_ok) { m_sys_i[SYS_OP_SKIP_OK] = is_ok; }
  bool Sys_IsOpeningSkip_OK() const { return m_sys_i[SYS_OP_SKIP_OK] == 1; }
  void Sys_SetRideOff() { m_is_ride_off = true; }
  // True once after a dismount in the menu.
  bool Sys_IsRideOff() { return std::exchange(m_is_ride_off, false); }
  void Sys_SetGuideShow(bool enable) { m_sys_i[SYS_GUIDE_SHOW] = enable; }
  bool Sys_IsEnableGuideShow() const { return false; }  // the guide is never shown

  // --- characters
  void Chr_SetEntry(int id, bool rogue_like);
  void Chr_Release(int p, bool init, bool remove_eqp, bool is_transfor);
  bool Chr_IsEntry(int id) const { return m_chr_sh(id, CHR_SH_ENTRY) == 1; }
  bool Chr_IsEnable(int id) const { return m_chr_sh(id, CHR_SH_ACTIVE) == 1; }
  void Chr_SetEnable(int id, bool enable);
  void Chr_SetPartyLock(int id, bool enable) { m_chr_sh(id, CHR_SH_PARTY_LOCK) = enable; }
  void Chr_AllPartyLockOFF();
  int Chr_GetLv(int id) const { return m_chr_sh(id, CHR_SH_LV); }

  // Slots 0 to 6 hold inventory rows, but slot 3 of a human the Varnek that he rides.
  int Chr_Eqp_GetID(int p, int type, bool is_slot_id = false) const;
  static int Chr_Eqp_ConvSaveToData(int slot, bool is_rock);  // the item kind of a slot
  void Chr_SetEqp(int p, int type, int eqp_p);                // -1 or 9999 empties the slot
  int Chr_GetVarnekID(int id) const;
  bool Chr_IsRideVarnek(int id) const { return Chr_GetVarnekID(id) >= 0; }
  void Chr_RideOff(int id);
  int Chr_GetIdea_CoolTime(int id, int slot) const;
  void Chr_SetIdea_CoolTime(int id, int slot, int val);

  int Chr_Sts_GetVal(int chr_id, int e, bool calc_eqp, const sChrPreview& set = {});
  int Chr_Sts_GetEqp_Val(int chr_id, int sts, const sChrPreview& set = {});
  int Chr_Eqp_GetVal(int chr_id, int type, int calc_p, bool is_data_only = false, int data_p = -1);
  int Chr_Eqp_GetEffVal(int eff, int eff_type, int chr_id, int type, int calc_p = -1,
                        bool is_data_only = false, int data_p = -1);
  // Of everything worn; the master row of the preview, if any, lies in that slot.
  int Chr_Eqp_GetEffVal(int chr_id, int eff, int eff_type, bool is_varnek, const sChrPreview& set,
                        int data_slot = -1);
  int Chr_GetMaxHP(int id);  // of the robot: the BP of his machine
  int Chr_GetLeftHP(int id) const { return m_chr_i(id, CHR_I_HP); }
  void Chr_SetLeftHP(int id, int value);
  void Chr_RecalcHP(int id);
  int Chr_Recovery(int id, int rate, bool data_only);  // percent of the maximum; the new HP

  // --- party: twelve positions, -1 empty
  int Party_GetChrIDSpecPos(int p) const;
  int Party_GetChrPosFromID(int id) const;
  int Party_IsEntrySpecChr(int id, int p) const;  // the position, or -1; p -1: any
  int Party_GetChrOrder(int id) const;
  int Party_GetChrIDSpecOrder(int p, bool cnt_no_exist) const;
  int Party_GetEntryCnt() const;
  bool Party_IsEntryChr(int id) const;
  bool Party_IsWritablePos(int p) const;
  void Party_EntryByPos(int p, int id);
  void Party_Entry(int id, bool is_overwrite);
  void Party_EntryAndSort(int id);
  void Party_EntryByInterrupt(int id, int p);
  void Party_Release(int p, bool init);
  void Party_SpecChrIfRelease(int id);
  void Party_Align();
  void Party_ReplacePos(int p1, int p2);
  void Party_LockingAllChr();

  // --- learned skills
  bool ChrSkl_IsLearnd(int id) const { return Util::BitCheck(m_chr_skl_i, id); }
  void ChrSkl_SetLearn(int id) { Util::BitOn(m_chr_skl_i, id); }
  void ChrSklLearn_GetTemp(LearnFlags& temp) const { temp = m_chr_skl_learn; }
  void ChrSklLearn_SetTemp(const LearnFlags& temp) { m_chr_skl_learn = temp; }
  void ChrSkl_Initialize();

  // --- inventory. Rows are an item's row in its kind's master table.
  int Item_GetItemTypeAtID(int id) const;
  int Item_GetID(int type, int p) const;
  int Item_GetCnt(int type, int p) const { return m_item_sh(type, p, ITEM_SH_CNT); }
  bool Item_IsHave(int type, int p) const { return Item_GetCnt(type, p) > 0; }
  int Item_GetArraySize(int) const { return ITEM_SIZE; }
  bool Item_IsFreeSpace(int type, int cnt, int p) const;
  bool Item_IsHaveCntLimitOver(int type, int id) const;
  int Item_GetLeft(int type, int p) const;  // copies that nobody wears
  // Takes the identifier of equipment but the row of a material. Returns the row.
  int Item_Add(int type, int id, int cnt, bool skip_achive = false);
  void Item_Release(int type, int p, int cnt, bool skip_matl_reset = false);  // -1: all
  void Item_SetCnt(int type, int p, int cnt);
  void Item_ClearNewFlg(int type, int p) { m_item_sh(type, p, ITEM_SH_NEW_FLG) = 0; }
  void Item_Initialize(bool skip_matl_reset, bool is_transfor);
  void Item_MatRogueRelease();
  std::vector<int> Item_MatRogueRevert() const;  // row * 1000 + count
  void Matl_Add(int p, int cnt);                 // signed

  // --- item effects
  int ItemEff_GetValue(int eff, int type);
  void ItemEff_AllUpd();
  int ItemEff_GetEqpVal(int chr_id, int eff) const;
  // Hands the effects of what a character wears, or of one row, to an ally of the battle.
  template <class Ally>
  void ItemEff_AddEqp(Ally& ally, int chr_id) const {
    for (const sItemEff& e : ItemEff_GetWorn(chr_id)) ally.Status_AddItemVal(e.eff, e.type, e.val);
  }
  template <class Ally>
  void ItemEff_AddEqp(Ally& ally, int, int eqp_p, int type) const {
    for (const sItemEff& e : ItemEff_GetRow(type, eqp_p))
      ally.Status_AddItemVal(e.eff, e.type, e.val);
  }
  int Matl_GetItemEff(int eff, bool isVelna) const;

  // --- Varnek
  bool Vnk_IsEntry(int id) const { return m_vnk_sh(id, VNK_SH_ENTRY) == 1; }
  int Vnk_SetEntry(int id, int map, int x, int y);
  void Vnk_Release(int id, bool remove_eqp, bool is_transfor);
  void Vnk_RemoveEqp(int id, int column, int offset);
  int Vnk_Ride(int id, int chr_id, bool server_reset, bool is_store);  // the one left over, or -1
  void Vnk_Store(int id, bool store_rock = false);
  int Vnk_GetServer(int id) const { return id < 0 ? -1 : m_vnk_sh(id, VNK_SH_SERVER); }
  int Vnk_GetMapID(int id) const { return m_vnk_sh(id, VNK_SH_MAP_ID); }
  void Vnk_SetMapID(int id, int map) { m_vnk_sh(id, VNK_SH_MAP_ID) = map; }
  void Vnk_SetX(int id, int x) { m_vnk_sh(id, VNK_SH_MAP_X) = x; }
  void Vnk_SetY(int id, int y) { m_vnk_sh(id, VNK_SH_MAP_Y) = y; }
  int Vnk_GetMapXY(int id, bool isX) const {
    return m_vnk_sh(id, isX ? VNK_SH_MAP_X : VNK_SH_MAP_Y);
  }
  void Vnk_SetPos(int id, Vec2 pos);
  Vec2 Vnk_GetPos(int id) const;
  bool Vnk_IsMapWait() const;  // one stands parked on some map

  int Vnk_GetMainWpn(int id) const { return Vnk_Eqp_GetID(id, 0); }
  int Vnk_GetSubWpn(int id) const { return Vnk_Eqp_GetID(id, 1); }
  int Vnk_GetCore(int id) const { return Vnk_Eqp_GetID(id, 2); }
  int Vnk_GetCPU(int id) const { return Vnk_Eqp_GetID(id, 3); }
  int Vnk_GetIdea_Equip(int id, int slot) const { return Vnk_Eqp_GetID(id, 4 + slot); }
  int Vnk_Eqp_GetID(int id, int slot) const;  // weapons, core, CPU, three ideas
  void Vnk_SetEqp(int id, int type, int eqp_p, bool is_main, int idea_slot);
  bool Vnk_IsIdea_Release(int id, int slot) const {
    return m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_RELEASE, slot)) == 1;
  }
  void Vnk_SetIdeaSlot_Release(int id, int slot, bool open);
  int Vnk_GetIdea_CT(int id, int slot) const {
    return m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_CT, slot));
  }
  void Vnk_SetIdea_CT(int id, int slot, int val) {
    m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_CT, slot)) = val;
  }
  bool Vnk_IsReleasePsv(int id, int slot) const {
    return m_vnk_sh(id, VNK_SH_PSV_RELEASE + slot) == 1;
  }
  void Vnk_SetPassive(int id, int slot, bool open);
  int Vnk_GetPassive(int id) const;
  int Vnk_GetUsePassiveSlot(int id) const { return m_vnk_sh(id, VNK_SH_PSV_USE_SLOT); }
  void Vnk_SetUsePassiveSlot(int id, int slot) { m_vnk_sh(id, VNK_SH_PSV_USE_SLOT) = slot; }
  void Vnk_SetBreak(int id, bool broken) { m_vnk_sh(id, VNK_SH_BREAK) = !broken; }

  int Vnk_GetLeftBP(int id) const { return m_vnk_i(id, VNK_I_BP); }
  void Vnk_SetLeftBP(int id, int value);
  void Vnk_RecalcLeftBP(int id);
  int Vnk_Recovery(int id, int rate, bool data_only);  // percent of the maximum; the new BP

  // Rider -1 is the recorded one.
  int Vnk_Sts_GetVal(int id, int e, int rider = -1, const sVnkPreview& set = {});
  int Vnk_Sts_GetBaseVal(int id, int e, int rider = -1, const sVnkPreview& set = {});
  int Vnk_GetUpValue(int id, int rider, int e, int main = -1, int sub = -1, int core = -1,
                     int cpu = -1);
  int Vnk_GetRemodelEndurance(int id, const sVnkPreview& set = {}) const;
  int Vnk_GetRemodelMaxEndurance(int id) const { return m_vnk_i(id, VNK_I_ENDURANCE_LIMIT_OVER); }
  void Vnk_AddRemodelMaxEndurance(int id, int add);
  bool Vnk_IsRemodelMaxEnduranceLimitMax(int id) const;
  int Vnk_GetRemodelLevel(int id, int type) const;
  int Vnk_SaveRemodelLevel(int id, int type, int level);
  int Vnk_GetRecovery_Gold(int id, int rider);

  // --- the robot, who is a machine himself
  int Rock_GetSts_Level(int type) const;
  void Rock_SetSts_Level(int val, int type);
  int Rock_Sts_GetVal(int e, const sVnkPreview& set = {});
  int Rock_Sts_GetBaseVal(int e, const sVnkPreview& set = {});
  int Rock_GetUpValue(int e, const sVnkPreview& set = {}) const;
  int Rock_GetRecovery_Gold();

  // --- the game as a whole
  void User_Initialize(bool is_transfor);
  void User_SetPlayTime(int seconds);
  void User_AddPlayTime(int seconds);
  int User_GetPlayTime() const { return m_user_i[USER_PLAY_TIME]; }
  std::string User_GetPlayTimeString() const { return User_GetPlayTimeString(User_GetPlayTime()); }
  static std::string User_GetPlayTimeString(int seconds);
  void User_SetGold(int value);
  void User_AddGold(int value);
  int User_GetGold() const { return m_user_i[USER_GOLD]; }
  int User_GetMapID() const { return m_user_i[USER_MAP_ID]; }
  void User_SetMapID(int id) { m_user_i[USER_MAP_ID] = id; }
  void User_SetPlayerData(const std::string& map_name, Vec2 pos, int dir);
  Vec2 User_GetPlayerPos() const { return User_GetPos(USER_PLAYER_POS_X); }
  void User_SetPlayerPos(Vec2 pos) { User_SetPos(USER_PLAYER_POS_X, pos); }
  int User_GetPlayerDir() const { return m_user_i[USER_PLAYER_DIR]; }
  void User_SetRiderEnable(bool enable, int type);
  bool User_IsRiderEnable() const { return m_user_i[USER_RIDER_ENABLE] == 1; }
  int User_GetRiderType() const { return User_IsRiderEnable() ? m_user_i[USER_RIDER_TYPE] : 0; }
  // The button of the ride screen whose vehicle is the default: 0 dungeon, 1 land, 2 sky, -1 none.
  int User_GetRiderSetup() const;
  void User_SetRiderSetup(int button) { m_user_i[USER_RIDER_SETUP] = button; }
  bool User_IsUmiRelease() const { return m_user_i[USER_UMI_ENABLE] == 1; }
  void User_SetUmiEnable(bool enable) { m_user_i[USER_UMI_ENABLE] = enable; }
  void User_SetUmiData(bool enable, Vec2 pos, int dir);
  Vec2 User_GetUmiPos() const { return User_GetPos(USER_UMI_POS_X); }
  int User_GetUmiDir() const { return m_user_i[USER_UMI_DIR]; }
  bool User_IsSoraRelease() const { return m_user_i[USER_SORA_ENABLE] == 1; }
  void User_SetSoraEnable(bool enable) { m_user_i[USER_SORA_ENABLE] = enable; }
  void User_SetSoraData(bool enable, Vec2 pos, int dir);
  Vec2 User_GetSoraPos() const { return User_GetPos(USER_SORA_POS_X); }
  int User_GetSoraDir() const { return m_user_i[USER_SORA_DIR]; }
  void User_OverwriteClearData();

  // --- quests and story entries
  void Qst_Upd();
  void Story_Upd();
  int Qst_GetLen() const;
  int Story_GetLen() const;
  int Story_GetNewReleaseP() { return std::exchange(m_story_new_release_p, -1); }
  int Qst_GetNewReleaseP() { return std::exchange(m_qst_new_release_p, -1); }
  int Qst_GetNewClearP() { return std::exchange(m_qet_new_clear_p, -1); }
  void Qst_GetReward(int& gold, std::vector<int>& items);
  bool Qst_CheckNewReward() const;
  void Quest_SetRewardActive(int id, bool enable);
  bool Qst_IsRelease(int p) const { return m_qst_by(p, QST_BY_RELEASE) == 1; }
  bool Qst_IsNew(int p) const { return m_qst_by(p, QST_BY_NEW) == 1; }
  bool Story_IsNew(int p) const { return m_qst_by(p, QST_BY_STROY_NEW) == 1; }
  void Qst_NewOff(int p) { m_qst_by(p, QST_BY_NEW) = 2; }
  void Story_NewOff(int p) { m_qst_by(p, QST_BY_STROY_NEW) = 2; }
  void Qst_Release(int p);

  // --- achievements, bestiary, chests, box prizes
  void Achv_Initialize();
  void Achv_UpdEnyKill(int value);
  void Achv_UpdateMaxDmg(int value);
  void Achv_UpdEny(int id, int value);
  void Achv_UpdateSkl(int id, int value);
  bool Achv_UpdateBitOn(int kind, int id);  // whether it is new
  void Mnstr_Initialize(bool is_transfor);
  void Mnstr_SetRelease(int id) { Util::BitOn(m_mnstr_i, id); }
  bool Mnstr_IsRelease(int id) const { return Util::BitCheck(m_mnstr_i, id); }
  void Trsr_Initialize() { m_trsr_i.clear(); }
  bool Trsr_IsFree(int id) const { return !Util::BitCheck(m_trsr_i, id); }
  void Trsr_SetClose(int id) { Util::BitOn(m_trsr_i, id); }  // opened
  void Gacha_SetListData();

  // --- the rogue-like run
  // Starts a run or moves on to its next floor: true when the floor has to be laid out. While a run
  // lasts, the normal game lies parked in a file of its own. When it can't be parked there is no
  // run afterwards.
  bool Rogue_Setup(bool next_level);
  void Rogue_Create(const TileMapData& map);
  void Rogue_CreateObject(MapDataObject& map) const;
  // Brings the normal game back, with the materials gained. False when it can't be read: the run
  // goes on.
  bool Rogue_Revert();
  void Rogue_Reset();
  void Rogue_Initialize();
  bool Rogue_IsEnable() const { return m_rouge_i[ROUGE_ENABLE] == 1; }
  bool Rogue_IsParked() const { return Rogue_IsEnable() || m_rogue_restart; }
  int Rogue_GetLevel() const { return m_rouge_i[ROUGE_STAGE_LEVEL]; }
  int Rogue_GetTileSetID() const { return m_rouge_i[ROUGE_AREA_ID]; }
  int Rogue_GetMapRangeID() const { return m_rouge_i[ROUGE_TILE_ID]; }
  int Rogue_GetFloorSeed() const { return m_rouge_i[ROUGE_ESC_POS_X]; }
  void Rogue_SetFloorSeed(int seed) { m_rouge_i[ROUGE_ESC_POS_X] = seed; }
  int Rogue_GetMapID() const;
  int Rogue_GetEnyTbl() const;
  int Rogue_GetBossTbl() const;
  int Rogue_GetBossTblIndex() const { return m_rouge_i[ROGUE_BOSS_TBL]; }
  int Rogue_GetBossID(int p) const { return m_rouge_i[ROGUE_BOSS_ID_1 + p]; }
  bool Rogue_CheckBoss() const { return Rogue_GetLevel() % ROGUE_BOSS_LEVEL == 0; }
  bool Rogue_AliveBoss() const { return m_rouge_i[ROUGE_BOSS_ALIVE] == 1; }
  void Rogue_SetBossDead() { m_rouge_i[ROUGE_BOSS_ALIVE] = 0; }
  Vec2 Rogue_GetStartPos() const;
  int Rogue_GetBossLv() const;
  int Rogue_GetEnyLv() const;
  int Rogue_GetEncCnt() const { return m_rouge_i[ROUGE_ENCNT_CNT]; }
  void Rogue_AddEncCnt() { ++m_rouge_i[ROUGE_ENCNT_CNT]; }
  void Rogue_AddEscapeCount() { ++m_rouge_i[ROGUE_ESCAPE]; }
  void Rogue_AddScoreEny() { ++m_rouge_i[ROGUE_SCORE_ENY]; }
  void Rogue_AddScoreBoss();
  bool Rogue_TrsrCheckClose(int p) const { return m_rouge_obj(p, ROUGE_OBJ_ALIVE) == 1; }
  void Rogue_TrsrSetOpen(int p) { m_rouge_obj(p, ROUGE_OBJ_ALIVE) = 0; }
  Vec2 Rogue_TrsrGetPos(int p) const;
  int Rogue_TrsrGetAnim(int p) const;
  int Rogue_TrsrGetItemID(int p) const { return m_rouge_obj(p, ROUGE_OBJ_ID); }
  int Rogue_TrsrGetItemType(int p) const;
  int Rogue_TrsrGetCreateID(int p) const;

  // --- offered, not used by the game
  void RemoveSlot(int file_number);
  int Slot_GetRogueLv(int slot_p) const { return m_slot_i(slot_p, SLOT_I_ROGUE_LV); }
  int Slot_GetGold(int slot_p) const { return m_slot_i(slot_p, SLOT_I_GOLD); }
  std::string Slot_GetChrName(int slot_p, int chr_p) const;  // in the current language
  int Sys_GetRogueHighScore() const { return m_sys_i[SYS_ROGUE_HIGHSCORE]; }
  bool Sys_GetGuideShow() const { return m_sys_i[SYS_GUIDE_SHOW] != 0; }
  int Sys_GetEnemyKill() const { return 0; }
  int Party_GetBattleEntryCnt() const;
  bool ChrSklLearn_IsLearnd(int chr_id, int learn_id) const {
    return Util::BitCheck(m_chr_skl_learn.row(chr_id), learn_id);
  }
  bool Item_GetNewFlg(int type, int p) const { return m_item_sh(type, p, ITEM_SH_NEW_FLG) == 1; }
  int Item_GetEqpUserID(int type, int p) const;
  int ItemEff_GetEqpVal(int chr_id, int eqp_p, int type, int eff) const;  // of one row
  int Vnk_GetEQP(int id, int type, int idea_slot, bool is_main) const;
  void Vnk_SetBP(int id, int value) { m_vnk_i(id, VNK_I_BP) = value; }
  void Trsr_SetFree(int id) { Util::BitOff(m_trsr_i, id); }
  int Rogue_GetScoreEny() const { return m_rouge_i[ROGUE_SCORE_ENY]; }
  int Rogue_GetScoreBoss() const { return m_rouge_i[ROGUE_SCORE_BOSS]; }
  void Rogue_TrsrSetClose(int p) { m_rouge_obj(p, ROUGE_OBJ_ALIVE) = 1; }
  int Rogue_TrsrEqpLv(int p) const;
  int Rogue_TrsrGetCreateLength() const;

 private:
  static constexpr int ROGUE_BOSS_LEVEL = 5;
  static constexpr int PRIV_FILE_SIZE = 10028;

  Bytes m_parked_game;           // the normal game during a run, as it was written
  bool m_rogue_restart = false;  // the run was reset; the normal game is still parked
  enum class AutoState { Written, Failed, Told } m_auto = AutoState::Written;

  static LoadDataManager& Data();
  static StoryFlags& Flags();
  static int AddClamped(int value, int add, int max) {
    return static_cast<int>(std::clamp<int64_t>(int64_t{value} + add, 0, max));
  }

  bool Save(int file_number);
  bool Load(int file_number);
  bool SetAsideIfRefused(int file_number);
  void TakeGame(const Bytes& file);  // one that has passed InspectGame
  SaveLayout Share_Layout();
  using GachaHeader = StateTable<int32_t, 5>;
  static SaveLayout Priv_Layout(PlayerState& game, int32_t* flags, GachaHeader& box);
  SaveLayout Priv_Layout(GachaHeader& box);

  // What a file holds, beside the running game.
  struct StoredGame : PlayerState {
    std::array<int32_t, StoryFlags::EF_LENGTH> flags{};
  };
  // The one test of every road that loads: none unless the file is a game that can be played on.
  enum class Purpose { Slot, Parked };
  static std::unique_ptr<StoredGame> InspectGame(const std::optional<Bytes>& file, Purpose purpose);
  static void BoundValues(PlayerState& game);
  // The files of a slot, when they can be loaded.
  struct SlotFiles {
    Bytes game, parked;  // the second one only for a rogue-like run
  };
  static std::optional<SlotFiles> ReadSlot(int file_number);
  static std::optional<Bytes> ReadFile(int file_number);
  // The running game as a file: none when no load would take it.
  std::optional<Bytes> Priv_Write(Purpose purpose);
  std::optional<Bytes> Share_Write();

  // What owned materials add to a stat.
  int Matl_GetStsVal(int chr_id, int e);
  int Matl_GetStsRate(int chr_id, int e);

  struct sItemEff {
    int eff, type, val;
  };
  std::vector<sItemEff> ItemEff_GetWorn(int chr_id) const;
  std::vector<sItemEff> ItemEff_GetRow(int type, int p) const;
  static int MatlLength();

  // Stored positions.
  static int PosToInt(float pos) { return TruncToInt(pos * 100000.0f); }
  static float IntToPos(int value) { return value / 100000.0f; }

  void Slot_ClearChrs(int slot_p);
  void Slot_Summarize(int slot_p, const PlayerState& game, bool cleared);
  void Slot_Rebuild(int slot_p);
  bool Rogue_Park();
  void Rogue_Start();
  bool WriteWithParked(int file_number, const Bytes& file);
  static std::optional<Bytes> Rogue_ReadParked(int file_number);
  void Rogue_CreateChests(int type, RogueCells& cells, int& p);
  void Qst_Reach(int p, int column, int flag, int& announced);
  bool Qst_IsPayable(int id) const;
  Vec2 User_GetPos(int column) const;
  void User_SetPos(int column, Vec2 pos);

  int Vnk_GetRiderEff(int rider, int eff);
  float Rock_CalcSts(int type, int cpu, int points, int lv);
  void Vnk_Place(int id, int map, int x, int y);
  static int IdeaColumn(int column, int slot) {
    return slot < 0 || slot >= VNK_SH_IDEA_LEN ? -1 : column + VNK_SH_IDEA_SLOT * slot;
  }
};
