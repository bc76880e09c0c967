#pragma once
#include <array>
#include <map>
#include <string>
#include <vector>

#include "core/singleton_component.h"
#include "engine/assets/effect_data.h"
#include "engine/scene/template.h"
#include "progress/cache_manager_object.h"
#include "progress/state_table.h"

class MapDataNPCTemplate;
class MapDataObject;
class PostEffectLight;
class Qv_XmlAnim_Data;

// What has to outlive a scene or takes too long to load twice, and what the map hands to a battle.
class UserCacheManager final : public SingletonComponent<UserCacheManager> {
 public:
  void onCreate() override;

  // --- the current map
  void SetMapData(const std::string& name, bool escape_use, const std::string& escape_map_name,
                  int escape_location_index);
  std::string m_map_name;  // its resource
  int m_map_id = 0, m_map_data_p = 0, m_map_type = 0;
  bool m_escapeUse = false;
  std::string m_escapeMapName;
  int m_escapeLocationIndex = -1;

  // The content of a map. The rogue-like one is built on every request and begins a run or, with
  // rogue_next, leads to the next floor; any other one ends a run. None when the normal game can't
  // be parked or brought back: then there is no way to that map, and nothing has changed.
  MapDataObject* GetMapData(const std::string& name, bool rogue_next);
  AutoTileMapObject& GetMapData() { return m_self_data->m_map_data; }
  TileMapData* GetAutoMappingTileMap() { return GetMapData().m_auto_mapping_tile_map; }
  void SetAutoMappingTileMap(TileMapData* map) { GetMapData().m_auto_mapping_tile_map = map; }
  MapDataNPCTemplate& NPCTemplate_Get();
  bool m_rogue_like_create = false;  // the floor is new: its objects have to be placed
  static constexpr const char* MAP_ROGUE_NAME = "R_ローグライク";

  // --- from the map to the battle
  void SetEncntTbl(int list_p, int tbl_p, bool sp_gold, bool sp_hyp, bool rogue_boss,
                   int btl_bg_id);
  int m_encnt_list_p = 0;  // the area: its row, 99999 rogue-like, 100000 the sea, -1 none
  int m_encnt_tbl_p = 0;   // the row of the encounter table
  StateTable<int, 5, 5, 2> m_encnt_eny;  // groups of places: enemy (-1 none), platoon
  int m_encnt_eny_len = 0;
  bool m_encnt_eny_id_use = false;  // a retry meets the same enemies
  bool m_encnt_rogue_boss = false;  // the battle is that with the boss of a rogue-like floor
  bool m_now_encnt_proc = false;    // a battle is about to start
  Vec2 m_playerPrevPosition;
  int m_playerPrevDirection = 0;

  // --- interface layouts
  Template* UICanvas_Get(const std::string& name);  // Prefabs/Canvas/canvas_NAME, or none

  // --- pictures
  void BtlBG_Load(int num, bool aly);
  bool BtlBG_IsLoading(bool aly) const { return !BtlBG_Get(aly); }
  Sprite* BtlBG_Get(bool aly) const { return m_btl_bg[aly].sprite; }
  Texture* GetUtilIcon(int id) const { return At(m_self_data->m_util_icons, id / 64); }
  Sprite* GetElemIcon(int e) const { return At(m_self_data->m_elem_icons, e); }
  Sprite* GetChrFace(int id) const { return At(m_self_data->m_chr_faces, id); }
  Sprite* GetChrRideFace(int id) const { return At(m_self_data->m_chr_ride_faces, id); }
  Sprite* GetChrBig(int id) const { return At(m_self_data->m_chr_bigs, id); }
  Sprite* GetSortChecer_None() const { return At(m_self_data->m_sort_imgs, 1); }
  Sprite* GetSortChecer_Red() const { return At(m_self_data->m_sort_imgs, 2); }
  Sprite* GetSortChecer_Yellow() const { return At(m_self_data->m_sort_imgs, 0); }

  // --- figures. Start a load once, then wait until nothing needs one.
  using XmlByKey = std::map<std::string, Ref<Qv_XmlAnim_Data>>;
  bool PartyXmls_IsNeedLoad() const;
  void PartyXmls_Load();
  Qv_XmlAnim_Data* PartyXmls_Get(int p) const { return At(m_party_xmls, p); }  // by party order
  Qv_XmlAnim_Data* PartyXmls_GetOf(int chr_id) const;
  bool PartySaveXmls_IsNeedLoad() const;
  void PartySaveXmls_Load();
  Qv_XmlAnim_Data* PartySaveXmls_Get(int id) const { return At(m_save_party_xmls, id); }
  bool VarnekXmls_IsNeedLoad() const;
  void VarnekXmls_Load();
  Qv_XmlAnim_Data* VarnekXmls_Get(int id) const { return At(m_varnek_xmls, id); }
  bool PartyUtilXml_IsNeedLoad() const { return !m_party_util_xml; }
  void PartyUtilXml_Load();
  Qv_XmlAnim_Data* PartyUtilXml_GetXml() const { return m_party_util_xml; }

  // The map loads these by their keys and hands them over.
  bool Rider_CheckNeedsLoad() const;
  std::vector<std::string> Rider_GetToLoadNames() const;  // empty for what is there
  void Rider_Register(const XmlByKey& dic);
  Qv_XmlAnim_Data* Rider_GetXml(int rider) const;
  bool EmoXml_IsNeedLoad() const;
  std::vector<std::string> EmoXml_GetToLoadNames() const;
  void EmoXml_Register(const XmlByKey& dic);
  Qv_XmlAnim_Data* EmoXml_GetXml(int p) const { return At(m_emo_xmls, p); }

  // --- the effect before a battle, the lights of the map
  bool EncntEff_IsNeedLoad() const { return !m_encnt_eff; }
  void EncntEff_Load();
  Ref<EffectData> m_encnt_eff;
  void Light_ShadowRegister(Object& root);
  void Light_SetShadowEnable(Object& root, bool enable);
  bool m_light_enable = false;
  Ref<PostEffectLight> m_light_post;

  // Lets go of what only the load of a map needs.
  void AllRelease();

 private:
  MapDataObject* GetRogueFloor(bool rogue_next);
  void Xml_Load(Ref<Qv_XmlAnim_Data>& entry, const std::string& key);
  template <class List>
  static auto At(const List& list, int p) -> decltype(list[0].get()) {
    return p >= 0 && p < static_cast<int>(list.size()) ? list[p].get() : nullptr;
  }

  struct BtlBG {
    Ref<Sprite> sprite;
    int num = -1;
  };
  Ref<CacheManagerObject> m_self_data;
  Ref<MapDataObject> m_map_data;
  int m_floor_seed = 0;  // of the floor that was generated last
  Ref<MapDataNPCTemplate> m_npc_template;
  std::map<std::string, Ref<Template>> m_ui_canvas;
  std::array<BtlBG, 2> m_btl_bg;  // the enemies' side, the allies' side
  std::array<Ref<Qv_XmlAnim_Data>, 12> m_party_xmls;
  std::array<Ref<Qv_XmlAnim_Data>, 4> m_save_party_xmls;
  std::array<Ref<Qv_XmlAnim_Data>, 10> m_varnek_xmls, m_emo_xmls;
  std::array<Ref<Qv_XmlAnim_Data>, 4> m_rider_xmls;  // dungeon, land, sky, sea
  Ref<Qv_XmlAnim_Data> m_party_util_xml;
};
