/*
 * Gives EventManager its way to make a script host, and enters the component and settings types
 * under text names.
 */
#include "events/register_events.h"

#include "characters/talk/hukidashi_controller.h"
#include "characters/talk/hukidashi_manager.h"
#include "characters/talk/text_typer.h"
#include "engine/scene/template.h"
#include "events/commands/script_families.h"
#include "events/touch_effect.h"
#include "script/event_manager.h"
#include "script/event_manager_object.h"

void registerEvents() {
  // The lambda captures nothing, so it stays valid after this function returns. Each call gives
  // the caller a new host to own.
  EventManager::MakeHost = [](EventManager& events) -> std::unique_ptr<ScriptHost> {
    return std::make_unique<ScriptFamilies>(events);
  };
  ComponentTypes::add<EventManager>("EventManager");
  ComponentTypes::add<HukidashiController>("HukidashiController");
  ComponentTypes::add<HukidashiManager>("HukidashiManager");
  ComponentTypes::add<TextTyper>("TextTyper");
  ComponentTypes::add<TouchEffect>("TouchEffect");
  SettingsTypes::add<EventManagerObject>("EventManagerObject");
}
