#include "field/register_field.h"

#include "engine/scene/template.h"
#include "field/map_scene.h"
#include "field/objects/encount_controller.h"
#include "field/objects/warp_contlloer.h"
#include "field/widgets/map_check_btn.h"

void registerField() {
  ComponentTypes::add<EncountController>("EncountController");
  ComponentTypes::add<MapScene>("MapScene");
  ComponentTypes::add<Map_CheckBtn>("Map_CheckBtn");
  ComponentTypes::add<WarpContlloer>("WarpContlloer");
  SettingsTypes::add<MapSceneObject>("MapSceneObject");
}
