/*
 * Gives the classes for buttons, scrolling, input fields and selection their string names, in
 * ComponentTypes for components and SettingsTypes for settings. A name can be found only after
 * registerFrameWidgets has run. Several classes can share one header, so the number of includes
 * doesn't match the number of entries.
 */
#include "frame/register_frame_widgets.h"

#include "engine/scene/template.h"
#include "frame/btn_anim.h"
#include "frame/btn_connector.h"
#include "frame/btn_extend_hold.h"
#include "frame/btn_press.h"
#include "frame/btn_rect_big.h"
#include "frame/btn_scroll.h"
#include "frame/btn_tab.h"
#include "frame/button_arrow_setting.h"
#include "frame/button_dark_state.h"
#include "frame/directional_layout_group_custom.h"
#include "frame/input_field_controller.h"
#include "frame/input_field_manager.h"
#include "frame/scroll_bar_rect_big.h"
#include "frame/scroll_rect_custom.h"
#include "frame/scroll_traking.h"
#include "frame/select_controller.h"
#include "frame/ui_manager.h"

void registerFrameWidgets() {
  ComponentTypes::add<BtnConnector>("BtnConnector");
  ComponentTypes::add<BtnGroupCtrl>("BtnGroupCtrl");
  ComponentTypes::add<BtnRectBig>("BtnRectBig");
  // The underscore sorts after capitals, so names beginning with Btn_ follow BtnRectBig; a new
  // entry keeps to this order.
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
  ComponentTypes::add<DirectionalLayoutGroupCustom>("DirectionalLayoutGroupCustom");
  ComponentTypes::add<InputFieldController>("InputFieldController");
  ComponentTypes::add<InputFieldManager>("InputFieldManager");
  ComponentTypes::add<InputField_Custom>("InputField_Custom");
  ComponentTypes::add<ScrollBar_RectBig>("ScrollBar_RectBig");
  ComponentTypes::add<ScrollRectCustom>("ScrollRectCustom");
  ComponentTypes::add<ScrollTraking>("ScrollTraking");
  ComponentTypes::add<SelectController>("SelectController");
  ComponentTypes::add<UIManager>("UIManager");
  // Settings, not components: ButtonDarkStateSetting below and ButtonDarkState above differ only
  // in the ending, and each belongs in its own table.
  SettingsTypes::add<ButtonArrowSetting>("ButtonArrowSetting");
  SettingsTypes::add<ButtonDarkStateSetting>("ButtonDarkStateSetting");
}
