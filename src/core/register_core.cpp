#include "core/register_core.h"

#include "core/settings_asset_list.h"
#include "core/util_ui_anim.h"
#include "engine/scene/template.h"

void registerCore() {
  ComponentTypes::add<SettingsAssetList>("SettingsAssetList");
  ComponentTypes::add<UtilUIAnim>("UtilUIAnim");
  ComponentTypes::add<UtilUIAnim_Img>("UtilUIAnim_Img");
}
