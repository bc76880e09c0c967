/*
 * Enters the start scenes and the logo settings in the type registries, each under a string that
 * equals its class name. A renamed class needs its string checked.
 */
#include "start/register_start.h"

#include "engine/scene/template.h"
#include "start/debug_scene.h"
#include "start/dl_scene.h"
#include "start/init_scene.h"
#include "start/logo_scene.h"
#include "start/title_scene.h"

void registerStart() {
  ComponentTypes::add<DLScene>("DLScene");
  ComponentTypes::add<DebugScene>("DebugScene");
  ComponentTypes::add<InitScene>("InitScene");
  ComponentTypes::add<LogoScene>("LogoScene");
  ComponentTypes::add<TitleScene>("TitleScene");
  SettingsTypes::add<LogoSceneObject>("LogoSceneObject");
}
