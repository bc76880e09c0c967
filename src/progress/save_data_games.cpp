/*
 * Resets shared and private state, sets up a new game and keeps the summaries that describe the
 * save slots. Priv_Initialize puts a whole game back to its start, for a new game, ahead of a load
 * or when a finished game is carried over; Priv_FirstPlaySetup then adds what a player begins
 * with. Summaries come from the running game on a save, or from the file itself when Slot_IsExsist
 * finds a file whose summary is missing.
 */
#include "core/story_flags.h"
#include "core/util_bits.h"
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// Starting the application, new games and the summaries of the save slots.

void SaveDataManager::Share_AllInitialize() {
  Sys_Initialize();
  Slot_Initialize();
}

// Not a mere question: the first call resets the shared state. The mark is set after the reset, so
// that the reset can't wipe it.
bool SaveDataManager::Share_FirstPlayCheck() {
  if (m_sys_i[SYS_FIRST_PLAY] != 0) return false;
  Share_AllInitialize();
  m_sys_i[SYS_FIRST_PLAY] = 1;
  return true;
}

void SaveDataManager::Share_AllUpdate() {
  Sys_Update();
}

// The order counts: releasing characters and Varnek reaches into the inventory.
void SaveDataManager::Priv_Initialize(bool is_transfor) {
  // What a new game takes over is the normal game, not a run through the dungeon.
  if (is_transfor && Rogue_IsParked()) Rogue_Revert();
  // Works without story flags too, whereas Flags() needs them to exist.
  if (StoryFlags* evt_m = StoryFlags::Current()) evt_m->m_ef.fill(0);
  User_Initialize(is_transfor);
  // A carried-over game keeps its inventory except for materials of category 0; a fresh one starts
  // with none.
  Item_Initialize(is_transfor, is_transfor);
  for (int id = 0; id < CHR_LEN; ++id) Chr_Release(id, true, false, is_transfor);
  for (int id = 0; id < VNK_LEN; ++id) Vnk_Release(id, !is_transfor, is_transfor);
  for (int p = 0; p < PARTY_LEN; ++p) Party_Release(p, true);
  // -1 stands for nothing to announce; the getters put it back after each reading.
  m_qst_new_release_p = m_qet_new_clear_p = m_story_new_release_p = -1;
  for (int p = 0; p < QST_LENGTH; ++p) Qst_Release(p);
  Trsr_Initialize();
  Rogue_Initialize();
  Achv_Initialize();
  Mnstr_Initialize(is_transfor);
  ChrSkl_Initialize();
  m_Gacha_type = 0;
  m_Gacha_initflag = false;
  Gacha_SetListData();
}

// Resets the game when the mark is missing, so a second call returns false.
bool SaveDataManager::Priv_IsFirstPlay() {
  if (m_user_i[USER_FIRST_PLAY] != 0) return false;
  Priv_Initialize(false);
  m_user_i[USER_FIRST_PLAY] = 1;
  return true;
}

void SaveDataManager::Priv_FirstPlaySetup(bool op_skip) {
  LoadDataManager& data = Data();
  // InspectGame refuses a game without this mark or with an empty party, so this line and the
  // party entry below are needed before any save can succeed.
  m_user_i[USER_FIRST_PLAY] = 1;
  Chr_SetEntry(0, false);
  Party_EntryByPos(0, 0);
  data.Warp_SetAllFlg(true);  // locked
  Sys_SetOpeningSkip_OK(true);
  if (op_skip) {
    Priv_FirstPlaySetup_OP_Skip(Flags());
  } else {
    Flags().ms_EV_EF_ON(ConstantName::FLG_OPENING);
    Flags().ms_EV_EF_ON(ConstantName::FLG_OPENING__430);
  }

  for (int pair = 0; pair < 3; ++pair) {
    // Identifier and count lie next to each other: pair 1 reads the constants at +2 and +3. An
    // identifier of -1 leaves the pair out.
    const int type = ConstantIndex::CONST_GAME_START_ITEM_ID_1 + 2 * pair;
    int id = data.Const_Get_Value_Int(type), cnt = data.Const_Get_Value_Int(type + 1);
    if (id == -1) continue;
    int item_type = data.Eqp_GetArrType(id);
    // Item_Add expects the row of a material but the identifier of equipment.
    Item_Add(item_type, item_type == eItem_Type::Matl ? data.Matl_GetArrP(id) : id, cnt);
  }
}

// Puts flags, position and map where the game goes on when the opening is skipped. No flag is in
// both lists.
void SaveDataManager::Priv_FirstPlaySetup_OP_Skip(StoryFlags& evt_m) {
  for (int flag :
       {0,   2,   108, 114, 144, 158, 209, 250, 279, 306, 307, 368, 375, 380, 381, 383, 387, 394,
        396, 400, 401, 402, 403, 404, 407, 428, 445, 448, 470, 500, 588, 592, 700, 791, 792, 1003})
    evt_m.ms_EV_EF_ON(flag);
  for (int flag : {1, 430, 601}) evt_m.ms_EV_EF_OFF(flag);
  User_SetPlayerPos(Util_Game::ConvertGridToMapCoordinate(-33, 9, false));
  User_SetMapID(2);
}

// --- slot summaries

void SaveDataManager::Slot_Initialize() {
  for (int slot_p = 0; slot_p < SLOT_LENGTH; ++slot_p) {
    m_slot_i(slot_p, SLOT_I_ACTIVE) = 0;
    Slot_ClearChrs(slot_p);
  }
}

// Resets only ID and name. Level and Varnek keep their old values, so they count only where the ID
// isn't -1.
void SaveDataManager::Slot_ClearChrs(int slot_p) {
  for (int chr_p = 0; chr_p < SLOT_CHR_LENGTH; ++chr_p) {
    m_slot_chr(slot_p, chr_p, SLOT_CHR_ID) = -1;
    m_slot_chr_name(slot_p, chr_p).clear();
  }
}

void SaveDataManager::SlotDataCreate(int file_number) {
  int slot_p = file_number - 1;
  // File 1 belongs to row 0. The shared file and the parked game have no row and are passed over.
  if (slot_p < 0 || slot_p >= SLOT_LENGTH) return;
  Slot_Summarize(slot_p, *this, Flags().CheckFlg(ConstantName::FLG_GAME_CLEAR));
}

// Takes the game as a parameter, so it serves the running one as well as one just read from a
// file.
void SaveDataManager::Slot_Summarize(int slot_p, const PlayerState& game, bool cleared) {
  const bool in_run = game.m_rouge_i[ROUGE_ENABLE] != 0;
  m_slot_i(slot_p, SLOT_I_ACTIVE) = 1;
  m_slot_i(slot_p, SLOT_I_MAP_ID) = game.m_user_i[USER_MAP_ID];
  m_slot_i(slot_p, SLOT_I_ROGUE_LV) = in_run ? game.m_rouge_i[ROUGE_STAGE_LEVEL] : 0;
  m_slot_i(slot_p, SLOT_I_GOLD) = game.m_user_i[USER_GOLD];
  m_slot_i(slot_p, SLOT_I_TIME) = game.m_user_i[USER_PLAY_TIME];
  m_slot_i(slot_p, SLOT_I_CLEAR) = cleared;

  Slot_ClearChrs(slot_p);
  int chr_p = 0;
  for (int id : game.m_party_sh) {
    // Gaps in the party close up: with -1, 4, 2 and both fit for battle, entries 0 and 1 become 4
    // and 2.
    if (id == -1 || !Data().Chr_IsCanEntryBattle(id)) continue;
    const int16_t ridden = game.m_chr_sh(id, CHR_SH_EQUIP_SLOT_1 + CHR_SLOT_VARNEK);
    m_slot_chr(slot_p, chr_p, SLOT_CHR_ID) = id;
    m_slot_chr(slot_p, chr_p, SLOT_CHR_LEVEL) = game.m_chr_sh(id, CHR_SH_LV);
    // The robot rides nothing; that slot of his holds equipment.
    m_slot_chr(slot_p, chr_p, SLOT_CHR_VNK_ID) = Data().Chr_IsRock(id) ? -1 : ridden;
    m_slot_chr_name(slot_p, chr_p) = Data().Chr_GetName(id);
    if (++chr_p == SLOT_CHR_LENGTH) break;
  }
}

// A file that can't be read still takes its slot: nothing writes over it without a question.
void SaveDataManager::Slot_Rebuild(int slot_p) {
  if (const auto game = InspectGame(ReadFile(slot_p + 1), Purpose::Slot))
    return Slot_Summarize(slot_p, *game, Util::BitCheck(game->flags, ConstantName::FLG_GAME_CLEAR));
  // Wipes gold, time and level of an earlier summary. An active slot on map -1 is then the sign of
  // a file that can't be read.
  std::ranges::fill(m_slot_i.row(slot_p), 0);
  m_slot_i(slot_p, SLOT_I_ACTIVE) = 1;
  m_slot_i(slot_p, SLOT_I_MAP_ID) = -1;
  Slot_ClearChrs(slot_p);
}

// The summaries are written after the games, and may lag behind them or be lost.
bool SaveDataManager::Slot_IsExsist(int slot_p, bool check_data_exist) {
  if (slot_p < 0 || slot_p >= SLOT_LENGTH) return false;
  const bool has_file = IsSaveDataExists(slot_p + 1);
  // A reference, so that the mark set by Slot_Rebuild is seen in the return below.
  int32_t& active = m_slot_i(slot_p, SLOT_I_ACTIVE);
  if (active == 0 && has_file) Slot_Rebuild(slot_p);
  // Without check_data_exist, a summary whose file is gone still counts as a slot.
  if (check_data_exist && !has_file) active = 0;
  return active != 0;
}

// Looks the name up by ID rather than using the stored text, which keeps the language of the save.
std::string SaveDataManager::Slot_GetChrName(int slot_p, int chr_p) const {
  return Data().Chr_GetName(Slot_GetChrID(slot_p, chr_p));
}
