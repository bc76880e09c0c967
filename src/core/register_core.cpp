/*
 * Registers the core's components, settings and name sets with the engine, each under the name by
 * which it is to be found.
 */
#include "core/register_core.h"

#include "core/settings_asset_list.h"
#include "core/shared_names.h"
#include "core/util_ui_anim.h"
#include "engine/scene/template.h"
#include "engine/scene/value_sets.h"

void registerCore() {
  ComponentTypes::add<SettingsAssetList>("SettingsAssetList");
  ComponentTypes::add<UtilUIAnim>("UtilUIAnim");
  ComponentTypes::add<UtilUIAnim_Img>("UtilUIAnim_Img");
  SettingsTypes::add<SharedNames>("SharedNames");
  // The lambda keeps only the pointer, which stays valid because it points to a string literal.
  // SharedNames is searched when the lambda is called, not here.
  for (const char* set : {"flag", "person"})
    ValueSets::addNames(set,
                        [set](const std::string& word) { return SharedNames::Find(set, word); });
}
