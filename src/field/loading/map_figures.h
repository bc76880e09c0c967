#pragma once
#include <map>
#include <string>

#include "engine/assets/assets.h"
#include "engine/assets/effect_data.h"
#include "frame/effects/qv_xml_anim_data.h"

class MapDataObject;

// The looks of all that a load places: asked for together, and kept until the load ends.
class MapFigures {
 public:
  static constexpr const char* XML_TRSR = "XmlAnim_Other_other_roguelike";

  // Fills in the people's templates first, since their looks may come from there.
  void Load_RequiredResource(MapDataObject& map);
  bool Load_WaitResource() const;
  void HandToCache() const;  // vehicles and emotions are kept for all maps

  // None for what was never asked for.
  Qv_XmlAnim_Data* GetXml(const std::string& key) const;
  EffectData* GetEffect(const std::string& key) const;

 private:
  void Load_EntryXml(const std::string& key);

  std::map<std::string, Operation<Qv_XmlAnim_Data>> m_res_xmls;
  std::map<std::string, Operation<EffectData>> m_res_objs;
};
