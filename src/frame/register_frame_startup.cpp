/*
 * Enters scene classes and their companions into two tables of names: ComponentTypes for what sits
 * on objects, SettingsTypes for settings. It only registers; the order of the lines isn't the
 * order in which scenes run.
 */
#include "frame/register_frame_startup.h"

#include "engine/scene/template.h"
#include "frame/debug_scene.h"
#include "frame/dl_scene.h"
#include "frame/fade_setting.h"
#include "frame/fps_manager.h"
#include "frame/init_scene.h"
#include "frame/loading_manager.h"
#include "frame/logo_scene.h"
#include "frame/scene_markers.h"
#include "frame/title_scene.h"
#include "frame/ui_view_used_memory.h"

void registerFrameStartup() {
  // Sorted without regard to case, so DebugScene stands before DLScene.
  ComponentTypes::add<DebugScene>("DebugScene");
  ComponentTypes::add<DLScene>("DLScene");
  ComponentTypes::add<DontDestroyObject>("DontDestroyObject");
  ComponentTypes::add<EntryController>("EntryController");
  ComponentTypes::add<FadeSetting>("FadeSetting");
  ComponentTypes::add<InitScene>("InitScene");
  ComponentTypes::add<LoadingCanvas>("LoadingCanvas");
  ComponentTypes::add<LoadingManager>("LoadingManager");
  ComponentTypes::add<LogoScene>("LogoScene");
  ComponentTypes::add<TitleScene>("TitleScene");
  ComponentTypes::add<UIViewUsedMemory>("UIViewUsedMemory");
  ComponentTypes::add<UtilScene>("UtilScene");
  SettingsTypes::add<FadeManagerObject>("FadeManagerObject");
  SettingsTypes::add<FPSManagerObject>("FPSManagerObject");
  SettingsTypes::add<LoadingManagerObject>("LoadingManagerObject");
  // Goes with LogoScene above, but under its own name and in the settings table.
  SettingsTypes::add<LogoSceneObject>("LogoSceneObject");
}
