/*
 * Enters the component classes of the detail panels in ComponentTypes, each under its own class
 * name. UI_DetailData, the common base of two of them, has no entry.
 */
#include "battle_view/details/register_details.h"

#include "battle_view/details/menu_skill_detail.h"
#include "battle_view/details/ui_equip_data.h"
#include "battle_view/details/ui_psv_data.h"
#include "battle_view/details/ui_skl_data.h"
#include "engine/scene/template.h"

void registerDetails() {
  ComponentTypes::add<MenuSkillDetail>("MenuSkillDetail");
  // SkillDelta is known here through the header of MenuSkillDetail.
  ComponentTypes::add<SkillDelta>("SkillDelta");
  ComponentTypes::add<UI_EquipData>("UI_EquipData");
  ComponentTypes::add<UI_EquipData_Delta>("UI_EquipData_Delta");
  ComponentTypes::add<UI_PsvData>("UI_PsvData");
  ComponentTypes::add<UI_SklData>("UI_SklData");
}
