/*
 * Gathers the animation data and effects that a map load needs, each key requested once.
 * Load_RequiredResource starts the requests, Load_WaitResource is polled until it gives false, and
 * only then may HandToCache and the getters read results. People's looks go into one of two maps
 * by their view type, which decides the getter that finds them.
 */
#include "field/loading/map_figures.h"

#include <algorithm>

#include "characters/map_data_object.h"
#include "data/asset_loader.h"
#include "progress/user_cache_manager.h"

namespace {
template <class T>
using Requests = std::map<std::string, Operation<T>>;

template <class T>
void Request(Requests<T>& requests, const std::string& key) {
  // An empty key means no look, and a key already asked for keeps its first request, so many
  // people may share one.
  if (!key.empty() && !requests.contains(key)) requests[key] = AssetLoader::LoadAsset<T>(key);
}

template <class T>
T* Result(const Requests<T>& requests, const std::string& key) {
  const auto found = requests.find(key);
  return found == requests.end() ? nullptr : found->second.result();
}
}  // namespace

void MapFigures::Load_RequiredResource(MapDataObject& map) {
  UserCacheManager& cache = *UserCacheManager::Instance();
  if (cache.PartyXmls_IsNeedLoad()) cache.PartyXmls_Load();
  if (cache.VarnekXmls_IsNeedLoad()) cache.VarnekXmls_Load();
  for (MapDataNPC& npc : map.m_npc_datas) {
    if (npc.m_use_template) cache.NPCTemplate_Get().CopyTemplateData(npc, npc.m_template_id);
    // Read after the template has been copied in, since that may change both the type and the
    // name.
    if (npc.m_anim_ctrl.m_view_type == eNPC_AnimType::Xml) {
      Load_EntryXml(npc.m_anim_ctrl.m_res_name);
    } else {
      Request(m_res_objs, npc.m_anim_ctrl.m_res_name);
    }
  }
  Load_EntryXml(XML_TRSR);
  for (const std::string& key : cache.Rider_GetToLoadNames()) Load_EntryXml(key);
  for (const std::string& key : cache.EmoXml_GetToLoadNames()) Load_EntryXml(key);
}

void MapFigures::Load_EntryXml(const std::string& key) {
  Request(m_res_xmls, key);
}

bool MapFigures::Load_WaitResource() const {
  const UserCacheManager& cache = *UserCacheManager::Instance();
  auto pending = [](const auto& request) { return !request.second.done(); };
  // The party and varnek data are loaded by the cache itself, so they are asked about there and
  // not in the two request maps.
  return cache.PartyXmls_IsNeedLoad() || cache.VarnekXmls_IsNeedLoad() ||
         std::ranges::any_of(m_res_xmls, pending) || std::ranges::any_of(m_res_objs, pending);
}

void MapFigures::HandToCache() const {
  // Holds all the animation data of this load, people's included; the cache gets the whole map
  // under its keys.
  UserCacheManager::XmlByKey loaded;
  for (const auto& [key, request] : m_res_xmls) loaded[key] = request.result();
  UserCacheManager& cache = *UserCacheManager::Instance();
  if (cache.Rider_CheckNeedsLoad()) cache.Rider_Register(loaded);
  if (cache.EmoXml_IsNeedLoad()) cache.EmoXml_Register(loaded);
}

Qv_XmlAnim_Data* MapFigures::GetXml(const std::string& key) const {
  return Result(m_res_xmls, key);
}

EffectData* MapFigures::GetEffect(const std::string& key) const {
  return Result(m_res_objs, key);
}
