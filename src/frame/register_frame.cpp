/*
 * Ties the names of the frame's classes to the classes themselves, so that they can be found by a
 * string. Classes placed on objects go to ComponentTypes, settings to SettingsTypes. The list is
 * written by hand: a new class needs its header above and a line in registerFrame. That function
 * has to run before anything looks up one of these names, and it uses no manager and no settings
 * itself.
 */
#include "frame/register_frame.h"

#include "engine/scene/template.h"
#include "frame/buttons/btn_anim.h"
#include "frame/buttons/btn_connector.h"
#include "frame/buttons/btn_default.h"
#include "frame/buttons/btn_extend_hold.h"
#include "frame/buttons/btn_group_ctrl.h"
#include "frame/buttons/btn_press.h"
#include "frame/buttons/btn_rect_big.h"
#include "frame/buttons/btn_tab.h"
#include "frame/buttons/button_arrow_setting.h"
#include "frame/buttons/button_dark_state.h"
#include "frame/buttons/link_child_anim.h"
#include "frame/effects/effect_manager.h"
#include "frame/effects/flash_manager.h"
#include "frame/effects/material_manager.h"
#include "frame/effects/post_effect_light.h"
#include "frame/effects/post_effect_util.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "frame/effects/shader_binder_manager.h"
#include "frame/input/game_pad_manager.h"
#include "frame/input/pad_controller.h"
#include "frame/input/touch_manager.h"
#include "frame/layout/canvas_scaler_custom.h"
#include "frame/layout/custom_image.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/layout/rect_pinchi.h"
#include "frame/layout/resolution_converter.h"
#include "frame/layout/set_canvas_bounds.h"
#include "frame/layout/ui_hide.h"
#include "frame/lists/btn_scroll.h"
#include "frame/lists/button_item_list_non_list.h"
#include "frame/lists/parent_btn_scroll.h"
#include "frame/lists/scroll_bar_rect_big.h"
#include "frame/lists/scroll_rect_custom.h"
#include "frame/lists/scroll_traking.h"
#include "frame/locale/jpn_hyphenation.h"
#include "frame/locale/locale_manager.h"
#include "frame/locale/locale_ui.h"
#include "frame/publisher/admob_manager.h"
#include "frame/publisher/torvu_news.h"
#include "frame/publisher/torvu_services.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/fade_setting.h"
#include "frame/scenes/fps_manager.h"
#include "frame/scenes/loading_canvas.h"
#include "frame/scenes/loading_manager.h"
#include "frame/scenes/scene_markers.h"
#include "frame/scenes/ui_view_used_memory.h"
#include "frame/windows/input_field_controller.h"
#include "frame/windows/input_field_manager.h"
#include "frame/windows/list_controller.h"
#include "frame/windows/save_write_icon_controller.h"
#include "frame/windows/select_controller.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"

// The compiler checks the class between the angle brackets but not the string, so a mistyped name
// still builds and shows up only when it is looked up. Renaming a class in code doesn't change its
// string by itself, and data may still hold the old name. The entries of each table stand in byte
// order: capitals, then the underscore, then small letters, which is why BtnRectBig comes before
// Btn_Default.
void registerFrame() {
  // The field "units" of this component fills Admob_View_ID, one network name for each of the
  // three slots.
  ComponentTypes::add<AdmobManager>("AdmobManager");
  ComponentTypes::add<BtnConnector>("BtnConnector");
  ComponentTypes::add<BtnGroupCtrl>("BtnGroupCtrl");
  ComponentTypes::add<BtnRectBig>("BtnRectBig");
  ComponentTypes::add<Btn_Default>("Btn_Default");
  ComponentTypes::add<Btn_Down>("Btn_Down");
  ComponentTypes::add<Btn_Extend>("Btn_Extend");
  ComponentTypes::add<Btn_ExtendHold>("Btn_ExtendHold");
  ComponentTypes::add<Btn_Flash>("Btn_Flash");
  ComponentTypes::add<Btn_Press>("Btn_Press");
  ComponentTypes::add<Btn_Scaling>("Btn_Scaling");
  ComponentTypes::add<Btn_Scroll>("Btn_Scroll");
  ComponentTypes::add<Btn_Tab>("Btn_Tab");
  ComponentTypes::add<ButtonDarkState>("ButtonDarkState");
  ComponentTypes::add<ButtonItemList_NonList>("ButtonItemList_NonList");
  ComponentTypes::add<CanvasScalerCustom>("CanvasScalerCustom");
  // Needs its own line: the entry for CanvasScalerCustom stands for that name alone.
  ComponentTypes::add<CanvasScalerCustom_Reverse>("CanvasScalerCustom_Reverse");
  ComponentTypes::add<CreateTriangle>("CreateTriangle");
  ComponentTypes::add<CustomImage>("CustomImage");
  ComponentTypes::add<DirectionalLayoutGroupCustom>("DirectionalLayoutGroupCustom");
  ComponentTypes::add<DontDestroyObject>("DontDestroyObject");
  ComponentTypes::add<EffectManager>("EffectManager");
  ComponentTypes::add<EntryController>("EntryController");
  ComponentTypes::add<FadeSetting>("FadeSetting");
  ComponentTypes::add<FlashManager>("FlashManager");
  ComponentTypes::add<GamePadManager>("GamePadManager");
  ComponentTypes::add<HardKeyGuide>("HardKeyGuide");
  ComponentTypes::add<ImageFlashEntry>("ImageFlashEntry");
  ComponentTypes::add<InputFieldController>("InputFieldController");
  ComponentTypes::add<InputFieldManager>("InputFieldManager");
  ComponentTypes::add<InputField_Custom>("InputField_Custom");
  // CURRENT_ENGLISH is static in this class, so LocaleManager sets it once for all components of
  // the type.
  ComponentTypes::add<JpnHyphenation>("JpnHyphenation");
  ComponentTypes::add<LinkChildAnim>("LinkChildAnim");
  ComponentTypes::add<ListBtn>("ListBtn");
  ComponentTypes::add<ListController>("ListController");
  ComponentTypes::add<ListScroll>("ListScroll");
  ComponentTypes::add<LoadingCanvas>("LoadingCanvas");
  ComponentTypes::add<LoadingManager>("LoadingManager");
  // LocaleImage, LocaleRectTransform and LocaleText are the element classes of locale_ui.h. Their
  // base LocaleUIInterface has no entry, since it is abstract and can't be created; UpdateAll
  // finds the three through it.
  ComponentTypes::add<LocaleImage>("LocaleImage");
  // Its settings are a separate entry, LocaleManagerObject in the other table; onCreate looks for
  // them when the field "settings" gave none.
  ComponentTypes::add<LocaleManager>("LocaleManager");
  ComponentTypes::add<LocaleRectTransform>("LocaleRectTransform");
  ComponentTypes::add<LocaleText>("LocaleText");
  ComponentTypes::add<MaterialManager>("MaterialManager");
  ComponentTypes::add<PadController>("PadController");
  ComponentTypes::add<Parent_BtnScroll>("Parent_BtnScroll");
  ComponentTypes::add<PostEffectLight>("PostEffectLight");
  ComponentTypes::add<PostEffectUtil>("PostEffectUtil");
  ComponentTypes::add<Qv_XmlAnim_Ctrl>("Qv_XmlAnim_Ctrl");
  ComponentTypes::add<RectPinchi>("RectPinchi");
  ComponentTypes::add<ResolutionConverter>("ResolutionConverter");
  ComponentTypes::add<SafeAreaCorrect>("SafeAreaCorrect");
  ComponentTypes::add<SaveWriteIconController>("SaveWriteIconController");
  ComponentTypes::add<ScrollBar_RectBig>("ScrollBar_RectBig");
  ComponentTypes::add<ScrollRectCustom>("ScrollRectCustom");
  // The spelling of the string is the key, so a change to it has to go together with the data that
  // uses it.
  ComponentTypes::add<ScrollTraking>("ScrollTraking");
  ComponentTypes::add<SelectController>("SelectController");
  ComponentTypes::add<SetCanvasBounds>("SetCanvasBounds");
  ComponentTypes::add<SetCanvasBounds_OnlyX>("SetCanvasBounds_OnlyX");
  ComponentTypes::add<SetCanvasBounds_OnlyY>("SetCanvasBounds_OnlyY");
  ComponentTypes::add<SetCanvasBounds_RateX>("SetCanvasBounds_RateX");
  ComponentTypes::add<SetCanvasBounds_ScallY>("SetCanvasBounds_ScallY");
  ComponentTypes::add<ShaderBinderManager>("ShaderBinderManager");
  ComponentTypes::add<SysMesController>("SysMesController");
  // ShowPrivacy is static and the class adds no fields, so this entry only lets an object carry it
  // by name.
  ComponentTypes::add<TorvuEula>("TorvuEula");
  // TorvuNews keeps its two marks in each object, so Create and Show have to be called on the same
  // one.
  ComponentTypes::add<TorvuNews>("TorvuNews");
  ComponentTypes::add<TorvuOtoiawase>("TorvuOtoiawase");
  ComponentTypes::add<TouchManager>("TouchManager");
  ComponentTypes::add<UIHide>("UIHide");
  ComponentTypes::add<UIHide_Btn>("UIHide_Btn");
  ComponentTypes::add<UIHide_Guide>("UIHide_Guide");
  ComponentTypes::add<UIManager>("UIManager");
  ComponentTypes::add<UIViewUsedMemory>("UIViewUsedMemory");
  ComponentTypes::add<UtilScene>("UtilScene");
  // Stands last because small letters follow capitals in byte order.
  ComponentTypes::add<dummy_sprite>("dummy_sprite");
  // From here on the classes are settings rather than components. LocaleManagerObject, for
  // instance, derives from SettingsOf and isn't placed on an object; LocaleManager refers to it
  // through a Ref.
  SettingsTypes::add<ButtonArrowSetting>("ButtonArrowSetting");
  SettingsTypes::add<ButtonDarkStateSetting>("ButtonDarkStateSetting");
  SettingsTypes::add<FPSManagerObject>("FPSManagerObject");
  SettingsTypes::add<FadeManagerObject>("FadeManagerObject");
  SettingsTypes::add<FlashManagerObject>("FlashManagerObject");
  SettingsTypes::add<LoadingManagerObject>("LoadingManagerObject");
  SettingsTypes::add<LocaleManagerObject>("LocaleManagerObject");
  SettingsTypes::add<MaterialManagerObject>("MaterialManagerObject");
  SettingsTypes::add<ShaderBinderProperty>("ShaderBinderProperty");
}
