/*
 * Turns the command line into one of two jobs: printing a table of the event commands, or building
 * an output folder from a source folder through buildAll. The exit code tells a calling script how
 * it went: 0 for success, 1 for faults in the content or an exception, 2 for wrong arguments.
 */
#include <fmt/format.h>

#include "content_builder/build.h"
#include "core/event_commands.h"

// Makes what the game reads from the sources of its content:
//   content_builder SOURCE_FOLDER OUTPUT_FOLDER
//   content_builder --commands    lists the commands of event scripts

namespace {
std::string describeKind(const EventOperand& operand) {
  if (!operand.set.empty()) return operand.set;
  switch (operand.kind) {
    case EventOperand::Hundredths:
    case EventOperand::Thousandths:
      return "fraction";
    case EventOperand::Text:
    case EventOperand::Speech:
      return "text";
    case EventOperand::Name:
      return "name";
    case EventOperand::Block:
      return "label";
    case EventOperand::List:
    case EventOperand::StoryFlags:
      return "numbers";
    default:
      return "number";
  }
}

std::string describe(const std::vector<EventOperand>& operands) {
  std::string text;
  for (const EventOperand& operand : operands) {
    if (operand.kind == EventOperand::Count || operand.kind == EventOperand::Unused) continue;
    if (operand.kind == EventOperand::Flag)
      text += " [if FLAG]";
    else
      text += fmt::format(" {}:{}", operand.name, describeKind(operand));
  }
  return text;
}

void listCommands() {
  for (const EventCommand& command : EventCommand::all()) {
    std::string repeated = describe(command.repeated);
    // Each part from describe begins with a space, which substr(1) drops behind the bracket. On an
    // empty string substr(1) would throw, hence the test before it.
    fmt::print("{:5} {}{}{}\n", command.number, command.name, describe(command.operands),
               repeated.empty() ? "" : " (" + repeated.substr(1) + ")...");
  }
}
}  // namespace

int main(int argc, char** argv) {
  // listCommands returns nothing, so the comma supplies the 0 that main returns.
  if (argc == 2 && std::string(argv[1]) == "--commands") return listCommands(), 0;
  if (argc != 3) {
    fmt::print(stderr, "content_builder SOURCE_FOLDER OUTPUT_FOLDER\ncontent_builder --commands\n");
    return 2;
  }
  try {
    Build build(argv[1], argv[2]);
    buildAll(build);
    return build.faults() ? 1 : 0;
  } catch (const std::exception& error) {
    fmt::print(stderr, "content_builder: {}\n", error.what());
    return 1;
  }
}
