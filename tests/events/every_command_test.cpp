/*
 * Builds a one-line script for each command in the table, plays it on a real map and checks that
 * the party gets its control back. Operands are filled in by kind and name, and sequel() adds the
 * command that serves a window or wait left open. run() then presses keys until nothing holds the
 * party and looks for a flag at the script's end. The commands of a family follow each other on
 * the same map, so each one starts from what the earlier ones left.
 */
#include <fmt/format.h>

#include "core/event_commands.h"
#include "core/event_names.h"
#include "events/script_runner.h"
#include "frame/windows/ui_manager.h"
#include "support/field_test.h"

// Every command of the table, from a compiled script on a map of the sample game.
namespace {
using namespace EventNames;
// It has to stay apart from the flags 1300 and 1301 that soundValue() hands out, or a command
// under test could turn it on itself.
constexpr int REACHED = 1400;  // a flag that the game doesn't use

// What a writer would give, by the name of the operand; 1 for all others.
std::string soundValue(const EventOperand& operand) {
  static const std::map<std::string, std::string> kValues = {
      {"person", "8"},   {"other", "6"},       {"people", "6 8"}, {"column", "27"},
      {"row", "17"},     {"item", "700"},      {"effect", "225"}, {"material", "700"},
      {"cells", "1"},    {"x", "0.3"},         {"y", "0.3"},      {"width", "0.4"},
      {"height", "0.2"}, {"back_button", "0"}, {"flag", "1300"},  {"flags", "1300"},
      {"first", "1300"}, {"last", "1301"}};
  const auto found = kValues.find(operand.name);
  // The same operand name can stand for a share of the screen or a whole number. A fraction is
  // given only where hundredths are expected; elsewhere an "x" becomes 1.
  const bool fits = found != kValues.end() &&
                    (!found->second.starts_with("0.") || operand.kind == EventOperand::Hundredths);
  return fits ? found->second : "1";
}

std::string written(const EventOperand& operand, const std::optional<int>& wild) {
  switch (operand.kind) {
    // These kinds add nothing to the written line.
    case EventOperand::Count:
    case EventOperand::Unused:
    case EventOperand::Flag:
      return "";
    case EventOperand::Block:
      // Leads to the label that run() puts before the last flag, so a command that jumps reaches
      // the flag as well as one that doesn't.
      return " -> done";
    case EventOperand::Text:
    case EventOperand::Speech:
      return " \"Well.\"";
    case EventOperand::Name:
      return operand.name == "map" ? " \"T00_A_オルナ\"" : " \"X\"";
    case EventOperand::Number:
    case EventOperand::Long:
      // Only plain numbers are replaced by the wild value. Texts, names and the other kinds stay
      // sound, so the script still compiles.
      if (wild) return fmt::format(" {}", *wild);
      [[fallthrough]];
    default:
      return " " + soundValue(operand);
  }
}

struct Family {
  const char* name;
  // The range is half open: a command numbered end belongs to the next family.
  int first, end;
};

class EveryCommand : public FieldTest, public testing::WithParamInterface<Family> {
 protected:
  EveryCommand() {
    speak(eLocaleLanguage::EN);
    // The opening has rules of its own for messages and waits, which would change what is tested
    // here.
    StoryFlags::Current()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);
    enter("T00_A_オルナ", 0);
  }

  // Those that leave the game or need what another command has begun have tests of their own.
  static bool standsAlone(const EventCommand& command) {
    // Compared by whole name; the commands beginning with scene_ are left out as a group below.
    constexpr std::string_view kOthers[] = {"answer",
                                            "list_answer",
                                            "list_again",
                                            "go_to_title",
                                            "dungeon_enter",
                                            "dungeon_next_floor",
                                            "battle",
                                            "battle_start",
                                            "battle_flash",
                                            "battle_dungeon_boss",
                                            "control_off",
                                            "keep_control_off",
                                            "name_entry",
                                            "emotion_wait",
                                            "leader_emotion_wait"};
    return !std::ranges::count(kOthers, command.name) && !command.name.starts_with("scene_");
  }

  // What a writer lets follow, so that the window is served.
  static std::string sequel(const std::string& name) {
    if (name.starts_with("ask")) return "answer";
    if (name == "list") return "list_answer";
    if (name == "message_pages") return "message_wait";
    if (name.starts_with("caption")) return "caption_wait";
    if (name == "save_screen") return "save_wait";
    // The screen has to come back, or the following commands would run in the dark.
    if (name.starts_with("fade_out")) return "fade_in 0";
    if (name == "leader_walk") return "leader_stop";
    const EventCommand* wait = EventCommand::find(name + "_wait");
    // A wait with operands of its own can't be filled in here, so it is left out. The empty result
    // becomes an empty line in the script.
    return wait && wait->operands.empty() ? wait->name : "";
  }

  void run(const EventCommand& command, const std::optional<int>& wild) {
    std::string line = command.name;
    // Repeated operands are written once, as a list with one entry.
    for (const auto* operands : {&command.operands, &command.repeated})
      for (const EventOperand& operand : *operands) line += written(operand, wild);
    SCOPED_TRACE(line);
    EventManager& events = *EventManager::Instance();
    // The flag is still on from the command before and would hide a script that got stuck.
    events.ms_EV_EF_OFF(REACHED);
    runScript(events,
              fmt::format("{}\n{}\ndone:\nflag_on {}", line, sequel(command.name), REACHED));
    step(3);
    for (int presses = 0; isHeld(); ++presses) {
      ASSERT_LT(presses, 100) << "the party isn't let go";
      // Backspace comes first and then Return twice, so windows that want a refusal and those that
      // want an answer both get past. The state is asked again after the wait, so that no key is
      // pressed once the party is free.
      wait(0.6);
      if (isHeld()) press(presses % 3 == 0 ? "Backspace" : "Return");
    }
    // After a go_to_map command the flag isn't required, since the script may not outlast the
    // change of map.
    EXPECT_TRUE(events.CheckFlg(REACHED) || command.name.starts_with("go_to_map"));
  }

  static bool isHeld() {
    const EventManager& events = *EventManager::Instance();
    const MapScene* map = MapScene::Live();
    return events.IsPlaying() || events.IsInputStop() ||
           UIManager::Instance()->SysMes_IsEnabled() || !map || map->Load_IsProc() ||
           map->Screens().IsOpen();
  }

  void runFamily(const std::optional<int>& wild) {
    // An ASSERT only leaves run(), so the loop itself has to stop at a fatal failure; otherwise
    // the remaining commands would fail on the same stuck window.
    for (const EventCommand& command : EventCommand::all())
      if (command.number >= GetParam().first && command.number < GetParam().end &&
          standsAlone(command) && !HasFatalFailure())
        run(command, wild);
  }
};

TEST_P(EveryCommand, RunsWithoutAnErrorAndLetsTheScriptGoOn) {
  runFamily(std::nullopt);
}

TEST_P(EveryCommand, SurvivesNumbersThatNameNothing) {
  allowMissing({""});
  // One value below and one above what the operands can name.
  for (int wild : {-7, 3000}) runFamily(wild);
}

// The last argument turns the family names into test names, so they may hold only letters, digits
// and underscores and have to differ.
INSTANTIATE_TEST_SUITE_P(, EveryCommand,
                         testing::Values(Family{"Sound", EV_BGM_S, EV_SE_E},
                                         Family{"Talk", EV_TALK_S, EV_TALK_E},
                                         Family{"Windows", EV_SELECT_S, EV_FADE_E},
                                         Family{"CameraAndPeople", EV_CAM_S, EV_C_E},
                                         Family{"Map", EV_MAP_S, EV_MAP_E},
                                         Family{"PartyAndState", EV_PARTY_S, EV_DATA_E},
                                         Family{"Leader", EV_PLAYER_S, EV_PLAYER_E}),
                         [](const auto& info) { return info.param.name; });

}  // namespace
