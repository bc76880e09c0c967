/*
 * Runs the rogue-like mode on the same state as the normal game, which is therefore parked first
 * and taken back at the end. Rogue_Setup starts a run or moves it one floor on; Rogue_Create then
 * needs that level and area to draw the floor's cells, boss and objects into m_rouge_i and
 * m_rouge_obj. Rogue_CreateObject turns the exit, the boss and the job changers into characters
 * and events of the map. Rogue_Revert restores the parked game but carries over some materials and
 * two flags.
 */
#include "characters/map_data_object.h"
#include "core/asked_by_code.h"
#include "core/story_flags.h"
#include "core/util_files.h"
#include "core/util_game.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/table_enums.h"
#include "engine/base/log.h"
#include "engine/draw/tile_map.h"
#include "progress/rogue_cells.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// The rogue-like run. The whole state of the game belongs to it while it lasts; the normal game is
// parked: in memory, in a file of its own, and beside every save of the run.

namespace {

// Number 0 is the game parked last; a slot's number gives the copy beside that slot's save.
std::string parkedFile(int file_number) {
  return SaveDataManager::CreateSaveDataFileName(SaveDataManager::FILE_PARKED + file_number) +
         ".sav";
}

DataFolder::Pair runWithParked(int file_number) {
  // The order matters: Rogue_ReadParked takes the parked game as the second of the pair.
  return {SaveDataManager::CreateSaveDataFileName(file_number) + ".sav", parkedFile(file_number)};
}

bool hasParkedFile(int file_number) {
  return file_number >= SaveDataManager::FILE_AUTO &&
         file_number < SaveDataManager::FILE_AUTO + SaveDataManager::SLOT_LENGTH;
}

}  // namespace

// --- the life of a run

void SaveDataManager::Rogue_Initialize() {
  m_rouge_i[ROUGE_ENABLE] = 0;
  m_rogue_restart = false;
  m_parked_game.clear();
}

// The next set-up begins a new run; what is parked stays.
void SaveDataManager::Rogue_Reset() {
  // Without this mark the next Rogue_Setup would park the state of the ended run over the normal
  // game.
  if (Rogue_IsEnable()) m_rogue_restart = true;
  m_rouge_i[ROUGE_ENABLE] = 0;
}

bool SaveDataManager::Rogue_Setup(bool next_level) {
  int32_t &level = m_rouge_i[ROUGE_STAGE_LEVEL], &area = m_rouge_i[ROUGE_AREA_ID];
  if (!Rogue_IsEnable()) {
    // A failed parking ends the set-up before Rogue_Start wipes anything.
    if (!m_rogue_restart && !Rogue_Park()) return false;
    m_rogue_restart = false;
    Rogue_Start();
    level = 1;
    // The first floor has no earlier area to pass on, so -1 goes in.
    area = Data().Rogue_GetAreaID(-1, level);
  } else {
    // Asked again without next_level, a run that is on keeps its floor and its counters.
    if (!next_level) return false;
    ++level;
    // The area changes on the floor after each multiple of ROGUE_BOSS_LEVEL: if that were 5, on
    // floors 6, 11 and 16.
    if (level % ROGUE_BOSS_LEVEL == 1) area = Data().Rogue_GetAreaID(area, level);
  }
  // These start afresh on each floor, so an escape lowers the boss score of its own floor only.
  m_rouge_i[ROUGE_ENCNT_CNT] = 0;
  m_rouge_i[ROGUE_ESCAPE] = 0;
  m_rouge_i[ROUGE_TILE_ID] = Data().Rogue_GetMapRangeID(level);
  return true;
}

void SaveDataManager::Rogue_Start() {
  for (int id = 0; id < CHR_LEN; ++id) Chr_Release(id, true, false, false);
  // With true, locked members are released as well.
  for (int p = 0; p < PARTY_LEN; ++p) Party_Release(p, true);
  Item_Initialize(true, false);
  Item_MatRogueRelease();
  User_SetGold(0);
  for (int id : {0, 1}) {
    // Entering comes first, because Party_Entry turns away a character who isn't entered and
    // active.
    Chr_SetEntry(id, true);
    Party_Entry(id, true);
    m_chr_i(id, CHR_I_HP) = Chr_GetMaxHP(id);
  }
  // Something for the way: the first thing that the chests may hold.
  Matl_Add(Data().Matl_GetArrP(Data().m_rogue_item[LoadDataManager::ROGUE_ITEM_TYPE_MAT][0].id), 1);
  m_rouge_i[ROUGE_ENABLE] = 1;
  m_rouge_i[ROGUE_SCORE_ENY] = 0;
  m_rouge_i[ROGUE_SCORE_BOSS] = 0;
}

bool SaveDataManager::Rogue_Revert() {
  // Materials and flags are read now, because TakeGame below puts the parked game in place of the
  // run's state.
  std::vector<int> materials = Item_MatRogueRevert();
  bool first_clear = Flags().CheckFlg(ConstantName::FLG_ROGUE_FIRST_CLEAR);
  bool clear_log = Flags().CheckFlg(ConstantName::FLG_ROGUE_CLEAR_LOG);

  // Even an empty m_parked_game fills the optional, so it is up to InspectGame to turn it down and
  // let the file be tried.
  std::optional<Bytes> parked = m_parked_game;
  if (!InspectGame(parked, Purpose::Parked)) parked = ReadFile(FILE_PARKED);
  if (!InspectGame(parked, Purpose::Parked)) {
    Log::error("the game parked during the rogue-like run can't be read");
    return false;
  }
  TakeGame(*parked);
  // Each number packs a material and its amount: 12005 is 5 of material 12, so an amount has to
  // stay below 1000.
  for (int material : materials) Matl_Add(material / 1000, material % 1000);
  Flags().ms_EV_EF_SET(ConstantName::FLG_ROGUE_FIRST_CLEAR, first_clear);
  Flags().ms_EV_EF_SET(ConstantName::FLG_ROGUE_CLEAR_LOG, clear_log);
  return true;
}

// --- the parked game

bool SaveDataManager::Rogue_Park() {
  std::optional<Bytes> game = Priv_Write(Purpose::Parked);
  // Memory changes only after the file is written, so a failure here leaves the earlier
  // m_parked_game in place.
  if (!game || !DataFolder::write(parkedFile(0), *game)) return false;
  m_parked_game = std::move(*game);
  return true;
}

// Runs of several games may be saved: each save keeps its own normal game beside it.
bool SaveDataManager::WriteWithParked(int file_number, const Bytes& file) {
  // Outside a run, or for a number that isn't a slot's, the save is written alone.
  if (!Rogue_IsEnable() || !hasParkedFile(file_number))
    return Util::SaveDataFile(CreateSaveDataFileName(file_number), file);
  // When memory holds nothing, the game parked last is read back from its file. If that fails too,
  // the empty bytes go to InspectGame, and its refusal stops the save before either file of the
  // pair is written.
  if (m_parked_game.empty()) m_parked_game = DataFolder::read(parkedFile(0)).value_or(Bytes());
  return InspectGame(m_parked_game, Purpose::Parked) &&
         runWithParked(file_number).write(file, m_parked_game);
}

// The copy beside the run; when that is damaged, the game that was parked last.
std::optional<Bytes> SaveDataManager::Rogue_ReadParked(int file_number) {
  std::optional<Bytes> game;
  // A number without a copy of its own leaves this empty and goes on to the game parked last.
  if (hasParkedFile(file_number)) game = runWithParked(file_number).readSecond();
  if (InspectGame(game, Purpose::Parked)) return game;
  game = ReadFile(FILE_PARKED);
  return InspectGame(game, Purpose::Parked) ? game : std::nullopt;
}

// --- accessors

int SaveDataManager::Rogue_GetMapID() const {
  return Data().Rogue_GetMapID(m_rouge_i[ROUGE_AREA_ID]);
}

int SaveDataManager::Rogue_GetEnyTbl() const {
  return Data().Rogue_GetEnyTbl(m_rouge_i[ROUGE_AREA_ID]);
}

int SaveDataManager::Rogue_GetBossTbl() const {
  return Data().Rogue_GetBossTbl(m_rouge_i[ROUGE_AREA_ID]);
}

Vec2 SaveDataManager::Rogue_GetStartPos() const {
  return Util_Game::ConvertGridToMapCoordinate(m_rouge_i[ROUGE_START_POS_X],
                                               m_rouge_i[ROUGE_START_POS_Y], false);
}

int SaveDataManager::Rogue_GetBossLv() const {
  // The table's level counts as at least 1 and rises with the floor: 0 from the table on floor 3
  // gives 1 + 3 - 1 = 3.
  return std::max(Data().Rogue_GetBossLevel(Rogue_GetLevel()), 1) + Rogue_GetLevel() - 1;
}

int SaveDataManager::Rogue_GetEnyLv() const {
  return std::max(Data().Rogue_GetEnyLevel(Rogue_GetLevel()), 1) + Rogue_GetLevel() - 1;
}

void SaveDataManager::Rogue_AddScoreBoss() {
  float boss = static_cast<float>(Rogue_GetBossLv()), own = Chr_GetLv(0);
  // A boss of level 20 against an own level of 20 gives (1 + 1) * 5000 = 10000 before the clamp;
  // with ROGUE_ESCAPE at 2 the divisor is 2 and 5000 remains.
  float score = (boss / 20 + boss / own) / (m_rouge_i[ROGUE_ESCAPE] * 0.5f + 1) * 5000;
  m_rouge_i[ROGUE_SCORE_BOSS] +=
      std::clamp(TruncToInt(score), 0, ConstantName::ROGUE_SCORE_BOSS_MAX);
}

Vec2 SaveDataManager::Rogue_TrsrGetPos(int p) const {
  return Util_Game::ConvertGridToMapCoordinate(m_rouge_obj(p, ROUGE_OBJ_POS_X),
                                               m_rouge_obj(p, ROUGE_OBJ_POS_Y), false);
}

int SaveDataManager::Rogue_TrsrGetAnim(int p) const {
  int type = m_rouge_obj(p, ROUGE_OBJ_TYPE);
  return type >= ROGUE_OBJ_TYPE_RARE_ITEM && type <= ROGUE_OBJ_TYPE_JOB ? type : 0;
}

int SaveDataManager::Rogue_TrsrGetItemType(int p) const {
  switch (m_rouge_obj(p, ROUGE_OBJ_TYPE)) {
    case ROGUE_OBJ_TYPE_SKL:
      return eTrsr::Psv;
    case ROGUE_OBJ_TYPE_ALY:
      return eTrsr::Ally;
    case ROGUE_OBJ_TYPE_JOB:
      return eTrsr::None;  // its number is no item's
    default:
      return eTrsr::Item;
  }
}

int SaveDataManager::Rogue_TrsrEqpLv(int p) const {
  int type = m_rouge_obj(p, ROUGE_OBJ_TYPE), item = m_rouge_obj(p, ROUGE_OBJ_ITEM_TYPE);
  bool is_item = type == ROGUE_OBJ_TYPE_ITEM || type == ROGUE_OBJ_TYPE_RARE_ITEM;
  // The stored number is item type * 10 + grade, so 23 is type 2 with grade 3. Materials give 0,
  // as does whatever isn't an item.
  return is_item && item / 10 != LoadDataManager::ROGUE_ITEM_TYPE_MAT ? item % 10 : 0;
}

int SaveDataManager::Rogue_TrsrGetCreateLength() const {
  int length = 0;
  // Each search restarts one past the last hit: with objects in slots 0 and 2, p becomes 0, then
  // 2, then -1, and the length is 2.
  for (int p = 0; (p = Rogue_TrsrGetCreateID(p)) != -1; ++p) ++length;
  return length;
}

int SaveDataManager::Rogue_TrsrGetCreateID(int p) const {
  for (; p < ROUGE_OBJ_LIMIT; ++p) {
    int type = m_rouge_obj(p, ROUGE_OBJ_TYPE);
    // Job changers are passed over here; Rogue_CreateObject makes characters of them.
    if (type != -1 && type != ROGUE_OBJ_TYPE_CHANGE_JOB) return p;
  }
  return -1;
}

// --- laying out a floor

void SaveDataManager::Rogue_Create(const TileMapData& map) {
  RogueCells cells(map);
  // The start and the exit get their cells before the objects do, so a crowded map runs short of
  // objects first.
  cells.pick(m_rouge_i[ROUGE_START_POS_X], m_rouge_i[ROUGE_START_POS_Y]);
  cells.pick(m_rouge_i[ROUGE_NEXT_POS_X], m_rouge_i[ROUGE_NEXT_POS_Y]);

  m_rouge_i[ROUGE_BOSS_ALIVE] = Rogue_CheckBoss();
  // On other floors the boss table and ids keep their earlier values, so they count only on a boss
  // floor.
  if (Rogue_CheckBoss()) {
    int row = Data().Encnt_Tbl_GetArrNumFromCtrl(Rogue_GetBossTbl());
    m_rouge_i[ROGUE_BOSS_TBL] = row;
    // The result isn't taken from here: the loop below reads the enemies from UserCacheManager, so
    // it has to follow this call.
    Data().Encnt_Tbl_GetEnyIDs(row);
    for (int group = 0; group < 5; ++group)
      m_rouge_i[ROGUE_BOSS_ID_1 + group] = UserCacheManager::Instance()->m_encnt_eny(group, 0, 0);
  }

  // Type -1 is what makes a slot empty. The other columns keep old values, so the type has to be
  // checked before they are used.
  for (int p = 0; p < ROUGE_OBJ_LIMIT; ++p) m_rouge_obj(p, ROUGE_OBJ_TYPE) = -1;
  // One p runs through all types, so the objects fill the slots from 0 on without gaps.
  int p = 0;
  for (int type = 0; type < ROGUE_OBJ_TYPE_LENGTH; ++type) Rogue_CreateChests(type, cells, p);
}

// Draws the objects of one type and gives them places, from slot p on.
void SaveDataManager::Rogue_CreateChests(int type, RogueCells& cells, int& p) {
  LoadDataManager& data = Data();
  const int level = Rogue_GetLevel();
  const bool is_item = type <= ROGUE_OBJ_TYPE_RARE_ITEM;
  // Somebody joins on the first floor; jobs change on the floors of bosses.
  const bool sure = (type == ROGUE_OBJ_TYPE_ALY && level == 1) ||
                    (type == ROGUE_OBJ_TYPE_CHANGE_JOB && Rogue_CheckBoss());
  // The last argument is 2 on the first floor of each area, by the same test that Rogue_Setup uses
  // to change the area.
  const int cnt = data.Rogue_GetObjCreateLength(type, sure, level % ROGUE_BOSS_LEVEL == 1 ? 2 : 1);
  // Types other than items leave their entries at 0; for them only the number of entries matters.
  std::vector<int> items(cnt);  // item type * 10 + grade
  if (is_item)
    for (int& item : items) item = data.Rogue_GetItemType();

  std::vector<int> ids, rates;
  int total = 0, prepared = -1;
  for (int item : items) {
    int id = -1;
    if (type != ROGUE_OBJ_TYPE_CHANGE_JOB) {
      int table = is_item ? item / 10 : type + 2;
      // The ids and rates are prepared again only when the table changes: items 21, 23 and 10 use
      // tables 2, 2 and 1, which makes two preparations.
      if (std::exchange(prepared, table) != table)
        data.Rogue_AllocItemID(ids, rates, total, level, table, type == ROGUE_OBJ_TYPE_RARE_ITEM,
                               items);
      // Having nothing to draw from ends this type only; Rogue_Create goes on with the next.
      if (total == 0) return;
      id = data.Rogue_GetItemID(ids, rates, total, table, level, is_item ? 100 : 0);
      // A draw without a result uses up neither a slot nor a cell.
      if (id == -1) continue;
    }
    int32_t x, y;
    // The slot is checked first, so no cell is picked once the list is full.
    if (p == ROUGE_OBJ_LIMIT || !cells.pick(x, y)) return;
    m_rouge_obj(p, ROUGE_OBJ_TYPE) = type;
    m_rouge_obj(p, ROUGE_OBJ_ITEM_TYPE) = item;
    m_rouge_obj(p, ROUGE_OBJ_POS_X) = x;
    m_rouge_obj(p, ROUGE_OBJ_POS_Y) = y;
    m_rouge_obj(p, ROUGE_OBJ_ALIVE) = 1;
    m_rouge_obj(p, ROUGE_OBJ_ID) = id;
    ++p;
  }
}

// --- the fixed characters and events of a floor

namespace {

constexpr const char* ROGUE_EVT_RES_NAME = "ev_RogueLike";
const std::string EV_EXIT = AskedByCode::one("event", "EV_EXIT", ROGUE_EVT_RES_NAME);
const std::string EV_BOSS = AskedByCode::one("event", "EV_BOSS", ROGUE_EVT_RES_NAME);
const std::string EV_JOB = AskedByCode::one("event", "EV_CHANGE_JOB", ROGUE_EVT_RES_NAME);
const std::string EV_AROUND = AskedByCode::one("event", "EV_EXIT_AROUND", ROGUE_EVT_RES_NAME);
enum { ROGUE_NPC_ID_EXIT = 1000, ROGUE_NPC_ID_BOSS = 1050, ROGUE_NPC_ID_CHANGE_JOB = 1100 };
enum { ROGUE_ANIM_CHANGE_JOB = 5, ROGUE_ANIM_EXIT, ROGUE_ANIM_BOSS };

// An event that is on while a flag is (or, for a negative one, isn't).
MapDataEvent eventOf(int id, const std::string& file, Rect rect, int flag) {
  MapDataEvent evt;
  evt.m_self_id = id;
  evt.m_res_data = {ROGUE_EVT_RES_NAME, file};
  evt.m_coll_enable = true;
  evt.m_coll_rect = rect;
  evt.m_coll_use_self_rect = false;
  evt.m_flag_enable = flag != 0;
  // Flag 0 registers no condition at all, as for the job changers.
  if (flag != 0) evt.m_flag_data.Register(FlagChecker::eCheckType::Or, {flag});
  return evt;
}

MapDataNPC npcOf(int id, int x, int y, int anim, MapDataEvent evt) {
  MapDataNPC npc;
  npc.m_self_id = id;
  npc.m_pos_x = x;
  npc.m_pos_y = y;
  npc.m_coll_player = false;
  npc.m_coll_map = false;
  npc.m_anim_ctrl = {eNPC_AnimType::Xml, "XmlAnim_Other_other_roguelike", anim};
  npc.m_use_event = true;
  npc.m_event_data = std::move(evt);
  npc.m_event_data.m_player_stop = true;
  return npc;
}

// Somebody who blocks the way and is talked to.
MapDataNPC talkerOf(int id, int x, int y, int anim, const std::string& file, int flag) {
  MapDataEvent evt = eventOf(id, file, {0, 0, 1, 1}, flag);
  evt.m_emo_icon = MapDataEvent::eEmoIcon::Talk;
  evt.m_coll_use_self_rect = true;
  evt.m_coll_trigger = MapDataEvent::eCollTrigger::PlayerFront;
  MapDataNPC npc = npcOf(id, x, y, anim, std::move(evt));
  // npcOf lets the player pass, so the blocking is set after it.
  npc.m_coll_player = true;
  npc.m_coll_rect_w = npc.m_coll_rect_h = 1;
  return npc;
}

}  // namespace

void SaveDataManager::Rogue_CreateObject(MapDataObject& map) const {
  const int x = m_rouge_i[ROUGE_NEXT_POS_X], y = m_rouge_i[ROUGE_NEXT_POS_Y];
  MapDataEvent exit =
      eventOf(ROGUE_NPC_ID_EXIT, EV_EXIT, {-0.2f, -0.5f, 1.7f, 1.7f}, ConstantName::FLG_ROGUE_EXIT);
  exit.m_coll_type = MapDataEvent::eCollCheck::Contain;
  // The assignment also drops the characters that the map held before.
  map.m_npc_datas = {npcOf(ROGUE_NPC_ID_EXIT, x, y, ROGUE_ANIM_EXIT, std::move(exit))};
  map.m_npc_datas.back().m_layer_type = CharaLayerManager::eLayerType::Ground;  // one stands on it
  // The boss stands on the same cell as the exit.
  if (Rogue_CheckBoss())
    map.m_npc_datas.push_back(talkerOf(ROGUE_NPC_ID_BOSS, x, y, ROGUE_ANIM_BOSS, EV_BOSS,
                                       ConstantName::FLG_ROGUE_BOSS_ALIVE));
  for (int p = 0; p < ROUGE_OBJ_LIMIT; ++p)
    if (m_rouge_obj(p, ROUGE_OBJ_TYPE) == ROGUE_OBJ_TYPE_CHANGE_JOB &&
        m_rouge_obj(p, ROUGE_OBJ_ALIVE) != 0)
      map.m_npc_datas.push_back(talkerOf(ROGUE_NPC_ID_CHANGE_JOB, m_rouge_obj(p, ROUGE_OBJ_POS_X),
                                         m_rouge_obj(p, ROUGE_OBJ_POS_Y), ROGUE_ANIM_CHANGE_JOB,
                                         EV_JOB, 0));

  constexpr Rect around[] = {
      {0, 2.5f, 5, 1}, {0, -2.5f, 5, 1}, {2.5f, -2, 1, 5}, {-2.5f, -2, 1, 5}};
  map.m_evt_datas.clear();
  for (const Rect& rect : around) {
    // The numbers follow the exit's, from 1001 to 1004, and stay below those of the boss and the
    // job changers.
    int id = ROGUE_NPC_ID_EXIT + 1 + static_cast<int>(map.m_evt_datas.size());
    // The negative flag makes these four the counterpart of the exit's event: they are on while
    // FLG_ROGUE_EXIT is off, and the exit's event is on while it is set.
    MapDataEvent evt = eventOf(id, EV_AROUND, rect, -ConstantName::FLG_ROGUE_EXIT);
    evt.m_pos_x = x;
    evt.m_pos_y = y;
    map.m_evt_datas.push_back(std::move(evt));
  }
}
