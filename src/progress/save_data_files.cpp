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

bool SaveDataManager::CanLoadGame(int file_number) {
  std::optional<Bytes> file = DataFolder::read(CreateSaveDataFileName(file_number) + ".sav");
  StateTable<int32_t, 5> box;
  return file && Priv_Layout(box).isWhole(*file);
}

void SaveDataManager::RemoveSlot(int file_number) {
  m_slot_i(file_number - 1, SLOT_I_ACTIVE) = 0;
}

bool SaveDataManager::SaveLoadProc(bool is_save, int file_number) {
  if (is_save ? Save(file_number) : Load(file_number)) return true;
  if (is_save || IsSaveDataExists(file_number))
    Log::warning("{} can't be {}", CreateSaveDataFileName(file_number),
                 is_save ? "written" : "read");
  return false;
}

bool SaveDataManager::Save(int file_number) {
  auto i = m_slot_i;
  auto chr = m_slot_chr;
  auto name = m_slot_chr_name;
  SlotDataCreate(file_number);

  Bytes buffer(file_number == FILE_SHARE ? SHARE_FILE_SIZE : PRIV_FILE_SIZE);
  bool filled = file_number == FILE_SHARE ? Share_Layout().write(buffer) : Priv_Write(buffer);
  if (filled && WriteWithParked(file_number, buffer)) return true;

  // The old file is still there, and so is what the slots tell of it.
  m_slot_i = i;
  m_slot_chr = chr;
  m_slot_chr_name = name;
  return false;
}

bool SaveDataManager::Load(int file_number) {
  std::optional<Bytes> file = DataFolder::read(CreateSaveDataFileName(file_number) + ".sav");
  if (file_number != FILE_SHARE) {
    if (!file || !ReadGame(*file)) return false;
    Rogue_LoadParked(file_number);
    return true;
  }
  if (!file && IsSaveDataExists(FILE_SHARE)) return false;
  if (!file) file.emplace(SHARE_FILE_SIZE);
  SaveLayout layout = Share_Layout();
  if (!layout.isWhole(*file)) return false;
  layout.read(*file);
  return true;
}

// Takes the place of the running game only when the whole file is sound.
bool SaveDataManager::ReadGame(const Bytes& file) {
  StateTable<int32_t, 5> box;
  SaveLayout layout = Priv_Layout(box);
  if (!layout.isWhole(file)) return false;
  Priv_Initialize(false);
  layout.read(file);
  m_Gacha_type = box[0];
  m_Gacha_initflag = box[1] == 1;
  return true;
}

bool SaveDataManager::Priv_Write(std::span<uint8_t> buffer) {
  StateTable<int32_t, 5> box;
  box[0] = m_Gacha_type;
  box[1] = m_Gacha_initflag;
  return Priv_Layout(box).write(buffer);
}

SaveLayout SaveDataManager::Share_Layout() {
  SaveLayout layout(m_share_ver, {m_share_size_temp.begin(), m_share_size_temp.end()});
  const int slots = SHARE_TEMP_KIND_SLOT_1;
  layout.add(m_sys_i, SHARE_TEMP_KIND_SYS);
  layout.add(m_slot_i, slots, slots + 1);
  layout.add(m_slot_chr, slots, slots + 2, slots + 3);
  layout.add(m_slot_chr_name, slots, slots + 2);
  layout.add(&m_share_reserved, {});
  return layout;
}

SaveLayout SaveDataManager::Priv_Layout(StateTable<int32_t, 5>& box) {
  static StateTable<int32_t, StoryFlags::EF_LENGTH> no_flags;  // before there are scripts
  StoryFlags* evt_m = StoryFlags::Current();

  SaveLayout layout(m_priv_ver, {m_priv_size.begin(), m_priv_size.end()});
  layout.add(m_user_i, PRIV_SIZE_USER);
  layout.add(evt_m ? evt_m->m_ef.data() : no_flags.begin(),
             {{StoryFlags::EF_LENGTH, PRIV_SIZE_FLG}});
  for (int type = 0; type < E_ITEM_TYPE_LEN; ++type)
    layout.add(&m_item_sh(type, 0, 0), {{ITEM_SIZE, PRIV_SIZE_WPN + type}, {2, PRIV_SIZE_ITEM_SH}});
  layout.add(m_chr_sh, PRIV_SIZE_CHR, PRIV_SIZE_CHR_SH);
  layout.add(m_chr_i, PRIV_SIZE_CHR, PRIV_SIZE_CHR_I);
  layout.add(m_party_sh, SaveLayout::kFixed);
  layout.add(m_qst_by, PRIV_SIZE_QST, PRIV_SIZE_QST_BY);
  layout.add(m_trsr_i, PRIV_SIZE_TRSR);
  layout.add(m_rouge_i, PRIV_SIZE_ROGUE);
  layout.add(m_rouge_obj, PRIV_SIZE_ROGUE_OBJ_1, PRIV_SIZE_ROGUE_OBJ_2);
  layout.add(m_achv_i, PRIV_SIZE_ACHV_I);
  layout.add(m_achv_bit, PRIV_SIZE_ACHV_BIT, PRIV_SIZE_ACHV_BIT_LEN);
  layout.add(m_achv_eny, PRIV_SIZE_ACHV_ENY, PRIV_SIZE_ACHV_ENY_LEN);
  layout.add(m_achv_skl, PRIV_SIZE_ACHV_SKL, PRIV_SIZE_ACHV_SKL_LEN);
  layout.add(m_mnstr_i, PRIV_SIZE_MNSTR);
  layout.add(m_chr_skl_i, PRIV_SIZE_CHR_SKL);
  layout.add(m_vnk_sh, PRIV_SIZE_VNK, PRIV_SIZE_VNK_SH);
  layout.add(m_vnk_i, PRIV_SIZE_VNK, PRIV_SIZE_VNK_I);
  layout.add(box.begin(), {{5, PRIV_SIZE_GACHA_TYPE, 2}});
  layout.add(m_Gacha_sh, PRIV_SIZE_GACHA_ARRAY, PRIV_SIZE_GACHA_ARRAY_SH);
  return layout;
}
