#include "events/register_events.h"

#include "engine/scene/template.h"
#include "events/interpreter/event_manager.h"
#include "events/interpreter/event_manager_object.h"
#include "events/talk/hukidashi_controller.h"
#include "events/talk/hukidashi_manager.h"
#include "events/talk/text_typer.h"
#include "events/touch_effect.h"

void registerEvents() {
  ComponentTypes::add<EventManager>("EventManager");
  ComponentTypes::add<HukidashiController>("HukidashiController");
  ComponentTypes::add<HukidashiManager>("HukidashiManager");
  ComponentTypes::add<TextTyper>("TextTyper");
  ComponentTypes::add<TouchEffect>("TouchEffect");
  SettingsTypes::add<EventManagerObject>("EventManagerObject");
}
