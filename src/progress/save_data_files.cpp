/*
 * Carries the player's progress between memory and the save files. Writing and reading share one
 * list of tables, Share_Layout or Priv_Layout, so both see the same content. A save renews the
 * slot summary, builds the bytes, inspects them as a load would, moves a refused old file aside
 * and only then writes. A load inspects a slot in a separate StoredGame, and TakeGame replaces the
 * running state only after that has succeeded.
 */
#include "core/story_flags.h"
#include "core/util_files.h"
#include "engine/base/log.h"
#include "progress/save_data_manager.h"
#include "progress/save_layout.h"

// Reading and writing the save files.

namespace {

constexpr int SHARE_FILE_SIZE = 1280;

// Entries of the size tables.
enum { SHARE_TEMP_KIND_SYS, SHARE_TEMP_KIND_SLOT_1 };
// The values are positions in m_priv_size, so a new name in the middle would shift those after it
// up to the next explicit number. Entries 2 to 9 are left to the item kinds: kind 3 uses
// PRIV_SIZE_WPN + 3 = 5.
enum {
  PRIV_SIZE_USER,
  PRIV_SIZE_FLG,
  PRIV_SIZE_WPN,  // then the other item kinds
  PRIV_SIZE_ITEM_SH = 10,
  PRIV_SIZE_CHR,
  PRIV_SIZE_CHR_SH,
  PRIV_SIZE_CHR_I,
  PRIV_SIZE_QST,
  PRIV_SIZE_QST_BY,
  PRIV_SIZE_TRSR,
  PRIV_SIZE_ACHV_I,
  PRIV_SIZE_ACHV_BIT,
  PRIV_SIZE_ACHV_BIT_LEN,
  PRIV_SIZE_ACHV_ENY,
  PRIV_SIZE_ACHV_ENY_LEN,
  PRIV_SIZE_ACHV_SKL,
  PRIV_SIZE_ACHV_SKL_LEN,
  PRIV_SIZE_ROGUE = 25,
  PRIV_SIZE_ROGUE_OBJ_1,
  PRIV_SIZE_ROGUE_OBJ_2,
  PRIV_SIZE_MNSTR,
  PRIV_SIZE_CHR_SKL,
  PRIV_SIZE_VNK,
  PRIV_SIZE_VNK_SH,
  PRIV_SIZE_VNK_I,
  PRIV_SIZE_GACHA_ARRAY = 41,
  PRIV_SIZE_GACHA_ARRAY_SH,
  PRIV_SIZE_GACHA_TYPE,
};

}  // namespace

std::string SaveDataManager::CreateSaveDataFileName(int file_number) {
  return file_number == FILE_SHARE ? "SD_SHARE" : "SD_PRIVATE_" + std::to_string(file_number);
}

bool SaveDataManager::IsSaveDataExists(int file_number) {
  return Util::CheckDataFileExists(CreateSaveDataFileName(file_number));
}

// Reads and checks all that Load would need, the parked game of a run included, but changes
// nothing in memory.
bool SaveDataManager::CanLoadGame(int file_number) {
  return ReadSlot(file_number).has_value();
}

std::optional<Bytes> SaveDataManager::ReadFile(int file_number) {
  return DataFolder::read(CreateSaveDataFileName(file_number) + ".sav");
}

// Yields the raw bytes, not the inspected game: TakeGame reads them again over a fresh state. A
// normal game comes back with an empty second member.
std::optional<SaveDataManager::SlotFiles> SaveDataManager::ReadSlot(int file_number) {
  const std::optional<Bytes> file = ReadFile(file_number);
  const std::unique_ptr<StoredGame> game = InspectGame(file, Purpose::Slot);
  if (!game) return std::nullopt;
  if (game->m_rouge_i[ROUGE_ENABLE] == 0) return SlotFiles{*file, {}};
  // A run without its normal game has no way out.
  const std::optional<Bytes> parked = Rogue_ReadParked(file_number);
  if (!parked) return std::nullopt;
  return SlotFiles{*file, *parked};
}

void SaveDataManager::RemoveSlot(int file_number) {
  m_slot_i(file_number - 1, SLOT_I_ACTIVE) = 0;
}

bool SaveDataManager::SaveLoadProc(bool is_save, int file_number) {
  if (is_save ? Save(file_number) : Load(file_number)) return true;
  // A load from an empty slot fails without a warning; a failed save is logged in any case.
  if (is_save || IsSaveDataExists(file_number))
    Log::warning("{} can't be {}", CreateSaveDataFileName(file_number),
                 is_save ? "written" : "read");
  return false;
}

bool SaveDataManager::Save(int file_number) {
  // SlotDataCreate changes the summaries before it is known whether the file can be written, hence
  // these copies. For the shared file it does nothing, since 0 - 1 is no slot.
  auto i = m_slot_i;
  auto chr = m_slot_chr;
  auto name = m_slot_chr_name;
  SlotDataCreate(file_number);

  const std::optional<Bytes> file =
      file_number == FILE_SHARE ? Share_Write() : Priv_Write(Purpose::Slot);
  // The order matters: the old file is moved only once the new bytes exist and have passed their
  // check, and nothing is written when the move fails.
  if (file && SetAsideIfRefused(file_number) && WriteWithParked(file_number, *file)) return true;

  // The old file is still there, and so is what the slots tell of it.
  m_slot_i = i;
  m_slot_chr = chr;
  m_slot_chr_name = name;
  return false;
}

// One wrong bit makes a load refuse a file; the rest of it may still be worth a rescue.
bool SaveDataManager::SetAsideIfRefused(int file_number) {
  if (!IsSaveDataExists(file_number)) return true;
  if (file_number == FILE_SHARE) {
    const std::optional<Bytes> file = ReadFile(FILE_SHARE);
    // A shared file that exists but can't be read falls through and is set aside too.
    if (file && Share_Layout().isWhole(*file)) return true;
  } else {
    // The parked file is moved first. If that fails, the slot's own file stays in its place and
    // the save is given up.
    if (CanLoadGame(file_number)) return true;
    if (!DataFolder::setAside(CreateSaveDataFileName(FILE_PARKED + file_number) + ".sav"))
      return false;
  }
  return DataFolder::setAside(CreateSaveDataFileName(file_number) + ".sav");
}

bool SaveDataManager::Load(int file_number) {
  if (file_number != FILE_SHARE) {
    std::optional<SlotFiles> files = ReadSlot(file_number);
    if (!files) return false;
    TakeGame(files->game);
    // For a normal game this is empty, so nothing of an earlier run's parked game stays behind.
    m_parked_game = std::move(files->parked);
    // The run goes on without that file: the copy in memory serves first.
    if (!m_parked_game.empty() &&
        !Util::SaveDataFile(CreateSaveDataFileName(FILE_PARKED), m_parked_game))
      Log::warning("the parked game is held in memory only");
    return true;
  }
  std::optional<Bytes> file = ReadFile(FILE_SHARE);
  // Missing and unreadable are different cases: a missing file is replaced by a blank one of full
  // size and takes the same path as a real one, while an unreadable one fails the load.
  if (!file && IsSaveDataExists(FILE_SHARE)) return false;
  if (!file) file.emplace(SHARE_FILE_SIZE);
  SaveLayout layout = Share_Layout();
  if (!layout.isWhole(*file)) return false;
  layout.read(*file);
  return true;
}

// Read anew over a fresh game, which fills in what an older file doesn't have.
void SaveDataManager::TakeGame(const Bytes& file) {
  GachaHeader box;
  // Has to come before the read, which would otherwise leave values of the previous game wherever
  // the file has none.
  Priv_Initialize(false);
  Priv_Layout(box).read(file);
  // InspectGame has bounded only its own copy, so the values just read need it again.
  BoundValues(*this);
  m_Gacha_type = box[0];
  m_Gacha_initflag = box[1] == 1;
}

std::optional<Bytes> SaveDataManager::Share_Write() {
  Bytes file(SHARE_FILE_SIZE);
  return Share_Layout().write(file) ? std::optional(std::move(file)) : std::nullopt;
}

// The finished bytes go through the same inspection as in a load. The purpose selects the last
// test: a parked game must not be in a run, a slot's game must stand on a map that has a name.
std::optional<Bytes> SaveDataManager::Priv_Write(Purpose purpose) {
  GachaHeader box;
  box[0] = m_Gacha_type;
  box[1] = m_Gacha_initflag;
  std::optional<Bytes> file(std::in_place, PRIV_FILE_SIZE);
  if (Priv_Layout(box).write(*file) && InspectGame(file, purpose)) return file;
  Log::warning("no load would take the game as it is, on map {}", User_GetMapID());
  return std::nullopt;
}

SaveLayout SaveDataManager::Share_Layout() {
  SaveLayout layout(m_share_ver, {m_share_size_temp.begin(), m_share_size_temp.end()});
  // Entry 1 counts the slots for all three tables. The entries after it give the columns of
  // m_slot_i (2), the characters of a slot (3) and the columns of m_slot_chr (4).
  const int slots = SHARE_TEMP_KIND_SLOT_1;
  layout.add(m_sys_i, SHARE_TEMP_KIND_SYS);
  layout.add(m_slot_i, slots, slots + 1);
  layout.add(m_slot_chr, slots, slots + 2, slots + 3);
  layout.add(m_slot_chr_name, slots, slots + 2);
  layout.add(&m_share_reserved, {});
  return layout;
}

// The running game keeps its story flags in StoryFlags, outside PlayerState, so they are handed
// over separately.
SaveLayout SaveDataManager::Priv_Layout(GachaHeader& box) {
  return Priv_Layout(*this, Flags().m_ef.data(), box);
}

// Static and given its targets, so that InspectGame can read a file into a StoredGame without
// touching the running game.
SaveLayout SaveDataManager::Priv_Layout(PlayerState& game, int32_t* flags, GachaHeader& box) {
  SaveLayout layout(game.m_priv_ver, {game.m_priv_size.begin(), game.m_priv_size.end()});
  layout.add(game.m_user_i, PRIV_SIZE_USER);
  layout.add(flags, {{StoryFlags::EF_LENGTH, PRIV_SIZE_FLG}});
  // Each kind has a row count of its own, but all share PRIV_SIZE_ITEM_SH for the two columns.
  for (int type = 0; type < E_ITEM_TYPE_LEN; ++type)
    layout.add(&game.m_item_sh(type, 0, 0),
               {{ITEM_SIZE, PRIV_SIZE_WPN + type}, {2, PRIV_SIZE_ITEM_SH}});
  layout.add(game.m_chr_sh, PRIV_SIZE_CHR, PRIV_SIZE_CHR_SH);
  layout.add(game.m_chr_i, PRIV_SIZE_CHR, PRIV_SIZE_CHR_I);
  layout.add(game.m_party_sh, SaveLayout::kFixed);
  layout.add(game.m_qst_by, PRIV_SIZE_QST, PRIV_SIZE_QST_BY);
  layout.add(game.m_trsr_i, PRIV_SIZE_TRSR);
  layout.add(game.m_rouge_i, PRIV_SIZE_ROGUE);
  layout.add(game.m_rouge_obj, PRIV_SIZE_ROGUE_OBJ_1, PRIV_SIZE_ROGUE_OBJ_2);
  layout.add(game.m_achv_i, PRIV_SIZE_ACHV_I);
  layout.add(game.m_achv_bit, PRIV_SIZE_ACHV_BIT, PRIV_SIZE_ACHV_BIT_LEN);
  layout.add(game.m_achv_eny, PRIV_SIZE_ACHV_ENY, PRIV_SIZE_ACHV_ENY_LEN);
  layout.add(game.m_achv_skl, PRIV_SIZE_ACHV_SKL, PRIV_SIZE_ACHV_SKL_LEN);
  layout.add(game.m_mnstr_i, PRIV_SIZE_MNSTR);
  layout.add(game.m_chr_skl_i, PRIV_SIZE_CHR_SKL);
  layout.add(game.m_vnk_sh, PRIV_SIZE_VNK, PRIV_SIZE_VNK_SH);
  layout.add(game.m_vnk_i, PRIV_SIZE_VNK, PRIV_SIZE_VNK_I);
  layout.add(box.begin(), {{5, PRIV_SIZE_GACHA_TYPE, 2}});
  layout.add(game.m_Gacha_sh, PRIV_SIZE_GACHA_ARRAY, PRIV_SIZE_GACHA_ARRAY_SH);
  return layout;
}
