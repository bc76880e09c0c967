/*
 * Resolves maps by id, index or resource name, starts their music and keeps minimap icons in step
 * with the story flags. The generated dungeon has one fixed resource name, so lookups by that name
 * go through the map id in the save. Music is chosen in Map_GetBGM and started by Map_PlayBGM,
 * which also handles the looping sound of a rider. Icons are known to the minimap by their row
 * index in m_map_icon, which creating, updating and deleting must share.
 */
#include "core/story_flags.h"
#include "core/util_text.h"
#include "data/asset_names.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "data/map_rules.h"
#include "data/minimap_marks.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// Maps, their music and minimap, and the ways between them.

namespace {
void play(int bgm) {
  AudioManager& audio = *AudioManager::Instance();
  if (bgm == -1) {
    audio.BGM_Stop();
  } else {
    audio.BGM_Play(BgmNames::GetFileName(bgm), -1, -1, true);
  }
}
}  // namespace

int LoadDataManager::Map_GetIDFromRes(const std::string& res) const {
  if (res == UserCacheManager::MAP_ROGUE_NAME) return SaveDataManager::Instance()->Rogue_GetMapID();
  int p = Map_GetIndexFromRes(res);
  return p == -1 ? -1 : m_map[p].id;
}

int LoadDataManager::Map_GetIndexFromRes(const std::string& res) const {
  // If no row carries the saved id, the search goes on by name below and may still end in -1.
  if (res == UserCacheManager::MAP_ROGUE_NAME) {
    int id = SaveDataManager::Instance()->Rogue_GetMapID();
    for (int p = 0; p < m_map.len(); ++p)
      if (m_map[p].id == id) return p;
  }
  for (int p = 0; p < m_map.len(); ++p)
    if (m_map[p].res == res) return p;
  return -1;
}

std::string LoadDataManager::Map_GetResNameFromID(int id) const {
  for (const MapRow& row : m_map)
    if (row.id == id) return row.res;
  return {};
}

std::string LoadDataManager::Map_GetName(int p) const {
  const SaveDataManager& save = *SaveDataManager::Instance();
  if (!save.Rogue_IsEnable()) return m_map[p].name;
  std::string name = LocaleTextNames::GetLocaleText(LocaleTextNames::MAP_ROGUE_NAME_ID);
  Util::ReplaceAll(name, "【名前】", m_map[p].name);
  Util::ReplaceAll(name, "【番号】", std::to_string(save.Rogue_GetLevel()));
  return name;
}

// The first match wins: the rider's own music, then the first event slot whose flag is set, then
// the default of the map. A flag of 0 marks a slot as unused.
int LoadDataManager::Map_GetBGM(int p, bool use_rider) const {
  const SaveDataManager& save = *SaveDataManager::Instance();
  if (use_rider && save.User_IsRiderEnable() && save.User_GetRiderType() == eRider::Sora)
    return ConstantName::BGM_SORA;
  for (const MapRow::Music& music : m_map[p].bgm_ev.all)
    if (music.flg != 0 && StoryFlags::Current()->CheckFlg(music.flg)) return music.bgm;
  return m_map[p].bgm;
}

void LoadDataManager::Map_PlayBGM(int p) const {
  const SaveDataManager& save = *SaveDataManager::Instance();
  Map_PlayBGM(p, save.User_IsRiderEnable() ? save.User_GetRiderType() : +eRider::None);
}

void LoadDataManager::Map_PlayBGM(int p, int rider) const {
  AudioManager& audio = *AudioManager::Instance();
  // Passing None makes Map_GetBGM ignore the rider in the save, so the map's own music can be
  // asked for even while one is active.
  int bgm = Map_GetBGM(p, rider != eRider::None);
  if (rider == eRider::Sora) {
    play(ConstantName::BGM_SORA);
    audio.SE_PlayLoop(ConstantName::SE_SORA);
    return;
  }
  // Riku's looping sound runs on top of the map's music, while Sora's branch above replaces the
  // music too. For other riders the loop is stopped, or it would carry on after dismounting.
  if (rider == eRider::Riku) {
    audio.SE_PlayLoop(ConstantName::SE_RIKU);
  } else {
    audio.SE_StopLoop();
  }
  play(bgm);
}

void LoadDataManager::MapIcon_Create(MinimapMarks& minimap, int map_id, bool upd_only) const {
  for (int p = 0; p < m_map_icon.len(); ++p)
    if (m_map_icon[p].id == map_id && StoryFlags::Current()->CheckFlg(m_map_icon[p].flg))
      MapIcon_Show(minimap, p, upd_only);
}

void LoadDataManager::MapIcon_Update(MinimapMarks& minimap, int map_id, bool upd_only) const {
  for (int p = 0; p < m_map_icon.len(); ++p) {
    // Icons with flag 0 depend on no story flag, so they are neither refreshed nor deleted here.
    if (m_map_icon[p].id != map_id || m_map_icon[p].flg == 0) continue;
    if (StoryFlags::Current()->CheckFlg(m_map_icon[p].flg)) {
      MapIcon_Show(minimap, p, upd_only);
    } else {
      minimap.IconDelete(p);
    }
  }
}

void LoadDataManager::MapIcon_Show(MinimapMarks& minimap, int p, bool upd_only) const {
  const MapIconRow& row = m_map_icon[p];
  // A cell is 0.24 wide and the extra 0.12 moves the icon to its middle; y is negated because rows
  // count downwards. Cell 10, 5 becomes 2.52, -1.32.
  Vec2 pos{static_cast<float>(row.x) * 0.24f + 0.12f, static_cast<float>(row.y) * -0.24f - 0.12f};
  if (upd_only) return minimap.IconUpd(p, pos, {}, row.img);
  // The text array holds two x, y pairs, the first for Japanese and the second for the other
  // languages.
  int text = Language::current() == eLocaleLanguage::JP ? 0 : 2;
  const Vec2 name_pos{static_cast<float>(row.text[text]), static_cast<float>(row.text[text + 1])};
  minimap.IconCreate(p, pos, {}, row.img, row.name, name_pos);
}

int LoadDataManager::Warp_GetUsableCnt() const {
  int cnt = 0;
  for (int p = 0; p < m_warp.len(); ++p) cnt += !StoryFlags::Current()->CheckFlg(Warp_GetFlg(p));
  return cnt;
}

void LoadDataManager::Warp_SetAllFlg(bool enable) const {
  for (int p = 0; p < m_warp.len(); ++p)
    if (int flg = Warp_GetFlg(p)) StoryFlags::Current()->ms_EV_EF_SET(flg, enable);
}

bool LoadDataManager::Esc_IsCanUse() {
  const UserCacheManager& cache = *UserCacheManager::Instance();
  // The generated dungeon permits escape regardless of the cached setting and the cancel flag.
  if (cache.m_map_type == eMap_Type::RogueLike) return true;
  return cache.m_escapeUse && !StoryFlags::Current()->CheckFlg(ConstantName::FLG_ESC_CANCEL);
}
