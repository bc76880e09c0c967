/*
 * Declares the host that the interpreter calls, which owns the command families that have state.
 * Families reach one another through Of, as the staged event does to clear the effects.
 */
#pragma once
#include "characters/talk/talk_input.h"
#include "events/commands/camera_commands.h"
#include "events/commands/fight_commands.h"
#include "events/commands/map_commands.h"
#include "events/commands/people_commands.h"
#include "events/commands/script_effects.h"
#include "events/commands/staged_event.h"
#include "events/commands/talk_commands.h"
#include "script/script_host.h"

class EventManager;

// All commands of scripts, as the interpreter is given them. Those families that keep something are
// reached through it.
class ScriptFamilies final : public ScriptHost {
 public:
  // `stage` is declared before m_events and so is built first. It has to take the parameter, since
  // the member reference is not yet bound at that point.
  explicit ScriptFamilies(EventManager& events) : stage(events), m_events(events) {}
  static ScriptFamilies& Of(EventManager& events);

  TalkCommands talk;
  CameraCommands camera;
  StagedEvent stage;
  MapCommands map;
  ScriptEffects effects;
  FightCommands fight;

  bool RunCommand(ScriptCommand& cmd) override;
  void EventerEnded() override;
  void AllEventersDeleted() override { stage.Abandon(); }
  bool IsTextPrinting() const override;
  bool IsTalking() const override;
  bool TalkInput(bool touch_cancel) override;
  bool IsHurried() const override;

 private:
  void RunFamily(ScriptCommand& cmd);

  EventManager& m_events;
  PeopleCommands m_people;
  ::TalkInput m_reader;
};
