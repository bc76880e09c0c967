#include "events/register_events.h"

#include "engine/scene/template.h"
#include "events/hukidashi_manager.h"
#include "events/sys_mes_controller.h"
#include "events/touch_effect.h"

void registerEvents() {
  ComponentTypes::add<HukidashiController>("HukidashiController");
  ComponentTypes::add<HukidashiManager>("HukidashiManager");
  ComponentTypes::add<Kaizou_SysMesController>("Kaizou_SysMesController");
  ComponentTypes::add<Menu_SysMesController>("Menu_SysMesController");
  ComponentTypes::add<SysMesController>("SysMesController");
  ComponentTypes::add<TextTyper>("TextTyper");
  ComponentTypes::add<TouchEffect>("TouchEffect");
}
