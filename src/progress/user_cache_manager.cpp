/*
 * Fetches map content, figures, battle backgrounds and layouts and holds them in members between
 * requests. GetMapData chooses between a map asset and a generated floor, and on the way takes the
 * saved game into or out of a run. Party figures, backgrounds and the encounter effect arrive
 * asynchronously: a callback fills the entry, and until then the getter gives null. Rider and
 * m_emo_xmls figures are loaded by the caller, who asks for names and registers the results. Party
 * figures follow the order in SaveDataManager, so their check has to be repeated when that order
 * changes.
 */
#include "progress/user_cache_manager.h"

#include <fmt/format.h>

#include <algorithm>
#include <limits>

#include "characters/map_data_object.h"
#include "core/asked_by_code.h"
#include "data/asset_loader.h"
#include "data/asset_names.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "engine/base/random.h"
#include "field/rogue/auto_mapping_controller.h"
#include "frame/effects/post_effect_light.h"
#include "frame/effects/qv_xml_anim_data.h"
#include "progress/save_data_manager.h"

namespace {

// Has to stand above the two constants that pass it on, because they are initialised in order of
// declaration.
const std::string kFloorScript = "ev_RogueLike";
const std::string kFloorSetUp = AskedByCode::one("event", "EV_SET", kFloorScript);
const std::string kFloorStart = AskedByCode::one("event", "EV_START_EVENT", kFloorScript);
const std::string kPersonTemplates =
    AskedByCode::one("person templates", "MapDataTemplate/NpcDataTemplate");

// The map figure of each character; the others have none.
const std::vector<std::string> PARTY_XML_FILE = AskedByCode::several(
    "figure file", {"XmlAnim_8_chara_main_00", "XmlAnim_8_chara_main_02", "XmlAnim_8_chara_main_04",
                    "XmlAnim_8_chara_main_01", "XmlAnim_4_chara_npc_05", "XmlAnim_4_chara_mob_14",
                    "XmlAnim_8_chara_main_03", "XmlAnim_4_chara_npc_00", "XmlAnim_4_chara_npc_19",
                    "XmlAnim_4_chara_npc_02", "XmlAnim_4_chara_npc_03", "XmlAnim_8_chara_main_04",
                    "XmlAnim_4_chara_npc_12"});
// In the order of m_rider_xmls. Places 0 and 2 share one file, as do 1 and 3, so one loaded figure
// can fill two places.
const std::vector<std::string> RIDER_XML_FILE =
    AskedByCode::several("figure file", {"XmlAnim_8_chara_main_06", "XmlAnim_8_chara_main_05",
                                         "XmlAnim_8_chara_main_06", "XmlAnim_8_chara_main_05"});
const std::string PARTY_UTIL_XML_FILE =
    AskedByCode::one("figure file", "XmlAnim_Other_party_chara");

// The figure at a place of the party; no text when nothing is to be shown there.
std::string partyXmlFile(int p) {
  // The list covers the ids 0 to 12; an id of -1 or 13 gives the empty text.
  int id = SaveDataManager::Instance()->Party_GetChrIDSpecOrder(p, false);
  return id >= 0 && id < static_cast<int>(std::size(PARTY_XML_FILE)) ? PARTY_XML_FILE[id] : "";
}

// Compares the path too, so a figure left over from another character counts as not loaded.
bool isLoaded(const Ref<Qv_XmlAnim_Data>& xml, const std::string& key) {
  return xml && xml->path() == key;
}

Ref<Qv_XmlAnim_Data> find(const UserCacheManager::XmlByKey& dic, const std::string& key) {
  auto found = dic.find(key);
  return found == dic.end() ? nullptr : found->second;
}

}  // namespace

void UserCacheManager::onCreate() {
  if (CheckInstance()) m_self_data = Util_Game::GetSettings<CacheManagerObject>();
}

// --- the current map

void UserCacheManager::SetMapData(const std::string& name, bool escape_use,
                                  const std::string& escape_map_name, int escape_location_index) {
  // Notes where the player is without loading anything; the content comes from GetMapData. The
  // type is looked up by row, so m_map_data_p has to be set before it.
  LoadDataManager& data = *LoadDataManager::Instance();
  m_map_name = name;
  m_map_id = data.Map_GetIDFromRes(name);
  m_map_data_p = data.Map_GetIndexFromRes(name);
  m_map_type = data.Map_GetType(m_map_data_p);
  m_escapeUse = escape_use;
  m_escapeMapName = escape_map_name;
  m_escapeLocationIndex = escape_location_index;
}

// The flag is cleared on each request, so it can't stay set from an earlier floor. For an ordinary
// map the order of the conditions matters: the parked game is brought back only once the map is
// known to have loaded, so a failed map leaves the run as it is.
MapDataObject* UserCacheManager::GetMapData(const std::string& name, bool rogue_next) {
  m_rogue_like_create = false;
  if (name == MAP_ROGUE_NAME) return GetRogueFloor(rogue_next);
  if (!m_map_data || m_map_data->name() != name)
    m_map_data = &Assets::resource<MapDataObject>("MapData/" + name);
  SaveDataManager& save_m = *SaveDataManager::Instance();
  if (!m_map_data->failed() && save_m.Rogue_IsParked() && !save_m.Rogue_Revert()) return nullptr;
  return m_map_data;
}

// A floor depends on its seed alone, so that a saved one comes back after a restart.
MapDataObject* UserCacheManager::GetRogueFloor(bool rogue_next) {
  AutoMappingController generator;
  SaveDataManager& save_m = *SaveDataManager::Instance();
  // Has to run before Rogue_IsEnable is asked, since null is returned here when no run is active
  // after the setup.
  m_rogue_like_create = save_m.Rogue_Setup(rogue_next);
  if (!save_m.Rogue_IsEnable()) return nullptr;
  // Seed 0 means that none has been drawn yet. The draw starts at 1, so a new seed can't be
  // mistaken for that.
  if (save_m.Rogue_GetFloorSeed() == 0) m_rogue_like_create = true;
  if (m_rogue_like_create)
    save_m.Rogue_SetFloorSeed(Random::shared().range(1, std::numeric_limits<int>::max()));
  // With an unchanged seed the tile map made earlier is used again. m_floor_seed starts at 0,
  // which no drawn seed equals, so the first floor after a start is generated even when its seed
  // comes from a save.
  if (m_floor_seed != save_m.Rogue_GetFloorSeed()) {
    m_floor_seed = save_m.Rogue_GetFloorSeed();
    // The generator draws from the shared random numbers, so these are replaced by a sequence that
    // starts from the seed and put back afterwards. Without the swap the same seed would give
    // different floors, and without the return the rest of the game would continue a predictable
    // sequence.
    Random kept = std::exchange(Random::shared(), Random(m_floor_seed));
    generator.Create(save_m.Rogue_GetMapRangeID(), save_m.Rogue_GetTileSetID()).finish();
    Random::shared() = kept;
  }

  m_map_data = &Assets::keep(std::make_unique<MapDataObject>(), MAP_ROGUE_NAME);
  // Asked for even when the generation was skipped, because the generator lives only for this
  // call.
  m_map_data->m_tile_set = generator.GetTileSet(save_m.Rogue_GetTileSetID());
  m_map_data->m_tile_map = GetAutoMappingTileMap();
  m_map_data->m_init_evt = {kFloorScript, kFloorSetUp};
  m_map_data->m_init_evt_use = true;
  m_map_data->m_start_evt = {kFloorScript, kFloorStart};
  m_map_data->m_start_evt_use = true;
  // The menu always offers to escape from a run.
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_map_data->m_esc_map_name = data.Map_GetResNameFromID(data.m_rogue_exit[0].map);
  m_map_data->m_esc_locat_index = data.m_rogue_exit[0].locat;
  return m_map_data;
}

MapDataNPCTemplate& UserCacheManager::NPCTemplate_Get() {
  if (!m_npc_template) m_npc_template = &Assets::resource<MapDataNPCTemplate>(kPersonTemplates);
  return *m_npc_template;
}

// What is dropped here is fetched anew at its next request. m_floor_seed stays, so asking for the
// same floor again still skips the generation.
void UserCacheManager::AllRelease() {
  m_map_data = nullptr;
  m_npc_template = nullptr;
  m_ui_canvas.clear();
  Assets::unloadUnused();
}

// --- from the map to the battle

void UserCacheManager::SetEncntTbl(int list_p, int tbl_p, bool, bool, bool rogue_boss, int) {
  m_encnt_list_p = list_p;
  m_encnt_tbl_p = tbl_p;
  m_encnt_rogue_boss = rogue_boss;
}

// Emptied first, so that EncntEff_IsNeedLoad stays true until the callback has run. The callback
// tests self because the manager may be gone by then.
void UserCacheManager::EncntEff_Load() {
  m_encnt_eff = nullptr;
  const std::string& key = LoadDataManager::Instance()->Eff_GetPrefabName(ConstantName::EFF_ENCNT);
  AssetLoader::LoadAsset<EffectData>(key).then([self = Ref(this)](EffectData& effect) {
    if (self) self->m_encnt_eff = &effect;
  });
}

// A call made while the lights are off or m_light_post is empty is dropped, not kept for later.
void UserCacheManager::Light_ShadowRegister(Object& root) {
  if (m_light_enable && m_light_post) m_light_post->Shadow_Add(root);
}

void UserCacheManager::Light_SetShadowEnable(Object& root, bool enable) {
  if (m_light_enable && m_light_post) m_light_post->Shadow_SetEnable(root, enable);
}

// --- interface layouts and pictures

Template* UserCacheManager::UICanvas_Get(const std::string& name) {
  // A layout that failed keeps its entry, so further requests give null without another attempt
  // until AllRelease clears the map.
  Ref<Template>& layout = m_ui_canvas[name];
  if (!layout) layout = &Assets::resource<Template>("Prefabs/Canvas/canvas_" + name);
  return layout->failed() ? nullptr : layout.get();
}

// A negative number counts as 0. A new number drops the old picture, so BtlBG_IsLoading is true at
// once; the same number with its picture present does nothing. For example, 3 on the allies' side
// loads Texture_btl_bg_p_03.
void UserCacheManager::BtlBG_Load(int num, bool aly) {
  BtlBG& bg = m_btl_bg[aly];
  num = std::max(num, 0);
  if (bg.num != num) bg.sprite = nullptr;
  if (bg.sprite) return;
  bg.num = num;
  std::string key = fmt::format("Texture_btl_bg_{}_{:02}", aly ? 'p' : 'e', num);
  AssetLoader::LoadAsset<Texture>(key).then([self = Ref(this), aly, num](Texture& texture) {
    // A late picture must not replace a newer choice: if 3 and then 5 are asked for, the arrival
    // of 3 finds num at 5 and is ignored.
    if (self && self->m_btl_bg[aly].num == num)
      self->m_btl_bg[aly].sprite = &Assets::keep(Sprite::of(texture), texture.name());
  });
}

// --- figures

void UserCacheManager::Xml_Load(Ref<Qv_XmlAnim_Data>& entry, const std::string& key) {
  // The callback writes through the reference, so entry has to be a member of this manager: the
  // test of self covers nothing else.
  entry = nullptr;
  AssetLoader::LoadAsset<Qv_XmlAnim_Data>(key).then([self = Ref(this), &entry](auto& xml) {
    if (self) entry = &xml;
  });
}

bool UserCacheManager::PartyXmls_IsNeedLoad() const {
  for (size_t p = 0; p < m_party_xmls.size(); ++p) {
    std::string key = partyXmlFile(p);
    if (!key.empty() && !isLoaded(m_party_xmls[p], key)) return true;
  }
  return false;
}

// Works by place: when two members with different figures swap, both places load again while the
// others keep theirs. A place without a figure is emptied, which PartyXmls_IsNeedLoad doesn't
// count as needing a load.
void UserCacheManager::PartyXmls_Load() {
  for (size_t p = 0; p < m_party_xmls.size(); ++p) {
    std::string key = partyXmlFile(p);
    if (key.empty()) {
      m_party_xmls[p] = nullptr;
    } else if (!isLoaded(m_party_xmls[p], key)) {
      Xml_Load(m_party_xmls[p], key);
    }
  }
}

// Null means either that the character isn't in the party or that the figure hasn't arrived.
Qv_XmlAnim_Data* UserCacheManager::PartyXmls_GetOf(int chr_id) const {
  for (int p = 0; p < std::ssize(m_party_xmls); ++p)
    if (SaveDataManager::Instance()->Party_GetChrIDSpecOrder(p, false) == chr_id)
      return PartyXmls_Get(p);
  return nullptr;
}

// Indexed by character id, 0 to 3, not by place in the party, so a new party order doesn't affect
// these.
bool UserCacheManager::PartySaveXmls_IsNeedLoad() const {
  for (size_t id = 0; id < m_save_party_xmls.size(); ++id)
    if (!isLoaded(m_save_party_xmls[id], PARTY_XML_FILE[id])) return true;
  return false;
}

// Empties and reloads even what is present, unlike PartyXmls_Load, so ask PartySaveXmls_IsNeedLoad
// first.
void UserCacheManager::PartySaveXmls_Load() {
  for (size_t id = 0; id < m_save_party_xmls.size(); ++id)
    Xml_Load(m_save_party_xmls[id], PARTY_XML_FILE[id]);
}

bool UserCacheManager::VarnekXmls_IsNeedLoad() const {
  for (size_t id = 0; id < m_varnek_xmls.size(); ++id)
    if (!isLoaded(m_varnek_xmls[id], XmlAnim_8_Names::GetFileName(id))) return true;
  return false;
}

void UserCacheManager::VarnekXmls_Load() {
  for (size_t id = 0; id < m_varnek_xmls.size(); ++id)
    if (!isLoaded(m_varnek_xmls[id], XmlAnim_8_Names::GetFileName(id)))
      Xml_Load(m_varnek_xmls[id], XmlAnim_8_Names::GetFileName(id));
}

void UserCacheManager::PartyUtilXml_Load() {
  Xml_Load(m_party_util_xml, PARTY_UTIL_XML_FILE);
}

bool UserCacheManager::Rider_CheckNeedsLoad() const {
  return std::any_of(m_rider_xmls.begin(), m_rider_xmls.end(), [](auto& xml) { return !xml; });
}

// Keeps the length and order of m_rider_xmls, and the same name can occur twice.
std::vector<std::string> UserCacheManager::Rider_GetToLoadNames() const {
  std::vector<std::string> names;
  for (size_t i = 0; i < m_rider_xmls.size(); ++i)
    names.push_back(m_rider_xmls[i] ? "" : RIDER_XML_FILE[i]);
  return names;
}

// Fills only empty places. A key missing from the dictionary leaves its place empty, and
// Rider_CheckNeedsLoad stays true.
void UserCacheManager::Rider_Register(const XmlByKey& dic) {
  for (size_t i = 0; i < m_rider_xmls.size(); ++i)
    if (!m_rider_xmls[i]) m_rider_xmls[i] = find(dic, RIDER_XML_FILE[i]);
}

// Ties each rider to a place in m_rider_xmls, so the places have to keep the order of
// RIDER_XML_FILE.
Qv_XmlAnim_Data* UserCacheManager::Rider_GetXml(int rider) const {
  switch (rider) {
    case eRider::Dungeon:
      return m_rider_xmls[0];
    case eRider::Riku:
      return m_rider_xmls[1];
    case eRider::Sora:
      return m_rider_xmls[2];
    case eRider::Umi:
      return m_rider_xmls[3];
  }
  return nullptr;
}

bool UserCacheManager::EmoXml_IsNeedLoad() const {
  return std::any_of(m_emo_xmls.begin(), m_emo_xmls.end(), [](auto& xml) { return !xml; });
}

// Names every figure, from 00 to 09, even those already present: EmoXml_Register uses the same
// list as its keys, by index.
std::vector<std::string> UserCacheManager::EmoXml_GetToLoadNames() const {
  std::vector<std::string> names;
  for (size_t i = 0; i < m_emo_xmls.size(); ++i)
    names.push_back(fmt::format("XmlAnim_Other_other_chara_{:02}", i));
  return names;
}

void UserCacheManager::EmoXml_Register(const XmlByKey& dic) {
  std::vector<std::string> names = EmoXml_GetToLoadNames();
  for (size_t i = 0; i < m_emo_xmls.size(); ++i)
    if (!m_emo_xmls[i]) m_emo_xmls[i] = find(dic, names[i]);
}
