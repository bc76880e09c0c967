/*
 * Registers one group of the frame's classes under string names: ComponentTypes takes what sits on
 * objects, SettingsTypes the settings that managers such as LocaleManager refer to.
 * registerFrameDevices has to run before any of these names is looked up. A new class needs both
 * its include and its line in the matching table.
 */
#include "frame/register_frame_devices.h"

#include "engine/scene/template.h"
#include "frame/admob_manager.h"
#include "frame/audio_manager.h"
#include "frame/canvas_scaler_custom.h"
#include "frame/custom_image.h"
#include "frame/game_pad_manager.h"
#include "frame/jpn_hyphenation.h"
#include "frame/link_child_anim.h"
#include "frame/locale_manager.h"
#include "frame/locale_ui.h"
#include "frame/pad_controller.h"
#include "frame/rect_pinchi.h"
#include "frame/resolution_converter.h"
#include "frame/set_canvas_bounds.h"
#include "frame/torvu_news.h"
#include "frame/torvu_services.h"
#include "frame/touch_manager.h"
#include "frame/ui_hide.h"

void registerFrameDevices() {
  ComponentTypes::add<AdmobManager>("AdmobManager");
  ComponentTypes::add<AudioManager>("AudioManager");
  ComponentTypes::add<CanvasScalerCustom>("CanvasScalerCustom");
  ComponentTypes::add<CanvasScalerCustom_Reverse>("CanvasScalerCustom_Reverse");
  ComponentTypes::add<CreateTriangle>("CreateTriangle");
  ComponentTypes::add<CustomImage>("CustomImage");
  ComponentTypes::add<GamePadManager>("GamePadManager");
  ComponentTypes::add<HardKeyGuide>("HardKeyGuide");
  ComponentTypes::add<JpnHyphenation>("JpnHyphenation");
  ComponentTypes::add<LinkChildAnim>("LinkChildAnim");
  // Does nothing on a change of language, but its name still needs an entry to be found.
  ComponentTypes::add<LocaleImage>("LocaleImage");
  // Works with its neighbours: LocaleManager picks the language, LocaleText and
  // LocaleRectTransform take their values by it, and JpnHyphenation breaks the lines. Each still
  // needs an entry of its own.
  ComponentTypes::add<LocaleManager>("LocaleManager");
  ComponentTypes::add<LocaleRectTransform>("LocaleRectTransform");
  ComponentTypes::add<LocaleText>("LocaleText");
  ComponentTypes::add<PadController>("PadController");
  ComponentTypes::add<RectPinchi>("RectPinchi");
  ComponentTypes::add<ResolutionConverter>("ResolutionConverter");
  ComponentTypes::add<SafeAreaCorrect>("SafeAreaCorrect");
  ComponentTypes::add<SetCanvasBounds>("SetCanvasBounds");
  ComponentTypes::add<SetCanvasBounds_OnlyX>("SetCanvasBounds_OnlyX");
  ComponentTypes::add<SetCanvasBounds_OnlyY>("SetCanvasBounds_OnlyY");
  ComponentTypes::add<SetCanvasBounds_RateX>("SetCanvasBounds_RateX");
  ComponentTypes::add<SetCanvasBounds_ScallY>("SetCanvasBounds_ScallY");
  ComponentTypes::add<TorvuEula>("TorvuEula");
  ComponentTypes::add<TorvuNews>("TorvuNews");
  ComponentTypes::add<TorvuOtoiawase>("TorvuOtoiawase");
  ComponentTypes::add<TouchManager>("TouchManager");
  ComponentTypes::add<UIHide>("UIHide");
  ComponentTypes::add<UIHide_Btn>("UIHide_Btn");
  ComponentTypes::add<UIHide_Guide>("UIHide_Guide");
  ComponentTypes::add<dummy_sprite>("dummy_sprite");
  // AudioManager and LocaleManager are registered above as components; their settings are classes
  // of their own, so adding a manager doesn't add its settings.
  SettingsTypes::add<AudioManagerObject>("AudioManagerObject");
  SettingsTypes::add<LocaleManagerObject>("LocaleManagerObject");
}
