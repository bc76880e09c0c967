/*
 * Loads the settings of the built-in folder and puts them in place as one list.
 */
#include "core/settings_asset_list.h"

void SettingsAssetList::RequestLoad() {
  std::vector<Ref<Settings>> found;
  for (const std::string& path : Assets::resourcesIn("Settings"))
    if (Settings* settings = SettingsTypes::load(path)) found.push_back(settings);
  // If nothing could be loaded, the earlier list stays.
  if (!found.empty()) m_datas = std::move(found);
}
