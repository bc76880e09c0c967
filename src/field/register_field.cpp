/*
 * Enters the component types of the field under their names, from the map scene and its widgets to
 * riding, warps and tapping, and one settings type as well. The calls don't build on each other
 * here, so a new type can join at any place among them.
 */
#include "field/register_field.h"

#include "characters/encount_controller.h"
#include "characters/treasure_controller.h"
#include "characters/warp_contlloer.h"
#include "engine/scene/template.h"
#include "field/loading/map_party.h"
#include "field/map_scene.h"
#include "field/movement/map_move.h"
#include "field/movement/tap_to_move.h"
#include "field/objects/warp_ui_controller.h"
#include "field/riding/map_ride_controller.h"
#include "field/riding/map_riding.h"
#include "field/riding/ride_hud.h"
#include "field/scene/map_menu.h"
#include "field/scene/party_clearing.h"
#include "field/widgets/map_check_btn.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_menu_button.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_name_controller.h"
#include "field/widgets/map_rock_controller.h"
#include "field/widgets/map_tag.h"
#include "field/widgets/mini_map_generator.h"
#include "field/widgets/rock_status_controller.h"
#include "field/widgets/room_for_leader.h"
#include "field/widgets/room_for_speech.h"

// Each string equals its class name letter for letter, odd spellings such as WarpContlloer
// included. The compiler doesn't compare the two, so renaming a class leaves the old string in
// place without an error.
void registerField() {
  ComponentTypes::add<EncountController>("EncountController");
  ComponentTypes::add<MapScene>("MapScene");
  ComponentTypes::add<MapMenuButton>("MapMenuButton");
  ComponentTypes::add<MapWidgets>("MapWidgets");
  ComponentTypes::add<Map_CheckBtn>("Map_CheckBtn");
  ComponentTypes::add<Map_Item>("Map_Item");
  ComponentTypes::add<Map_Log>("Map_Log");
  ComponentTypes::add<Map_Minimap>("Map_Minimap");
  ComponentTypes::add<Map_RockController>("Map_RockController");
  ComponentTypes::add<Map_Tag>("Map_Tag");
  ComponentTypes::add<MapNameController>("MapNameController");
  ComponentTypes::add<MiniMapGenerator>("MiniMapGenerator");
  ComponentTypes::add<PartyClearing>("PartyClearing");
  ComponentTypes::add<RockStatusController>("RockStatusController");
  ComponentTypes::add<RoomForLeader>("RoomForLeader");
  ComponentTypes::add<RoomForSpeech>("RoomForSpeech");
  ComponentTypes::add<TreasureController>("TreasureController");
  // WarpScroll::SetNodeUnique takes the WarpNode from a node's object and uses it at once, so each
  // node of that list has to carry this component.
  ComponentTypes::add<WarpNode>("WarpNode");
  ComponentTypes::add<WarpScroll>("WarpScroll");
  ComponentTypes::add<WarpUIController>("WarpUIController");
  ComponentTypes::add<WarpContlloer>("WarpContlloer");
  ComponentTypes::add<MapMenu>("MapMenu");
  ComponentTypes::add<MapMove>("MapMove");
  ComponentTypes::add<MapParty>("MapParty");
  ComponentTypes::add<MapRideController>("MapRideController");
  ComponentTypes::add<MapRiding>("MapRiding");
  ComponentTypes::add<MapScreens>("MapScreens");
  ComponentTypes::add<RideHud>("RideHud");
  // Its onCreate already hides the three pictures named in fields(), so they have to be bound
  // before it runs.
  ComponentTypes::add<TapToMove>("TapToMove");
  // Goes to SettingsTypes, not to ComponentTypes like the rest.
  SettingsTypes::add<MapSceneObject>("MapSceneObject");
}
