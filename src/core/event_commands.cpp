/*
 * Turns the rows of the command table into EventCommand records and finds them by number or by
 * name. The rows are parsed once, on the first call of all(), and both find functions search that
 * same list, so the pointers they return stay valid while the program runs. Finding by number is a
 * binary search and needs kRows in ascending order of number.
 */
#include "core/event_commands.h"

#include <algorithm>
#include <sstream>
#include <stdexcept>

#include "core/event_command_table.h"

namespace {
using namespace EventCommandTable;

EventOperand::Kind kindOf(const std::string& word) {
  constexpr std::pair<const char*, EventOperand::Kind> kKinds[] = {
      {"", EventOperand::Number},         {"word", EventOperand::Word},
      {"byte", EventOperand::Byte},       {"long", EventOperand::Long},
      {"t", EventOperand::Hundredths},    {"k", EventOperand::Thousandths},
      {"text", EventOperand::Text},       {"name", EventOperand::Name},
      {"speech", EventOperand::Speech},   {"block", EventOperand::Block},
      {"flag", EventOperand::Flag},       {"list", EventOperand::List},
      {"count", EventOperand::Count},     {"unused", EventOperand::Unused},
      {"story", EventOperand::StoryFlag}, {"stories", EventOperand::StoryFlags},
  };
  for (auto& [name, kind] : kKinds)
    if (word == name) return kind;
  // An unknown kind in the table shows on the first use of all(), not when the program is built.
  throw std::logic_error("no kind of operand: " + word);
}

EventCommand parse(const Row& row) {
  EventCommand command{row.number, std::string(row.name), row.pace == Yields, {}, {}};
  std::istringstream words(row.operands);
  bool repeated = false;
  for (std::string word; words >> word;) {
    // Nothing sets this back, so every word from the first "[" on lands in the repeated list, and
    // a "]" only gets stripped.
    if (word.front() == '[') repeated = true;
    std::erase_if(word, [](char c) { return c == '[' || c == ']'; });
    std::string set, owner;
    // "byte:a@b/c" gives the kind "byte", the name "a", the set "b" and the owner "c".
    if (size_t at = word.find('@'); at != word.npos) {
      set = word.substr(at + 1);
      word.resize(at);
      if (size_t slash = set.find('/'); slash != set.npos) {
        owner = set.substr(slash + 1);
        set.resize(slash);
      }
      // A word that has no name of its own takes that of its set: "byte:@x_y" becomes "byte:x_y".
      // This comes before the underscores turn into spaces, so the name stays "x_y" while the set
      // becomes "x y".
      if (word.empty() || word.back() == ':') word += set;
      std::ranges::replace(set, '_', ' ');
    }
    std::string kind, name = word;
    // Without a colon the kind stays empty, which kindOf takes as Number; "count" and "unused" are
    // kind and name in one.
    if (size_t colon = word.find(':'); colon != word.npos) {
      kind = word.substr(0, colon);
      name = word.substr(colon + 1);
    } else if (word == "count" || word == "unused") {
      kind = word;
    }
    EventOperand operand{kindOf(kind), name, set, owner};
    (repeated ? command.repeated : command.operands).push_back(operand);
  }
  return command;
}

}  // namespace

int EventOperand::size() const {
  if (kind == Byte || kind == Block) return 1;
  return kind == Long ? 4 : 2;
}

const std::vector<EventCommand>& EventCommand::all() {
  static const std::vector<EventCommand> commands = [] {
    std::vector<EventCommand> parsed;
    for (const Row& row : kRows) parsed.push_back(parse(row));
    return parsed;
  }();
  return commands;
}

const EventCommand* EventCommand::find(int number) {
  auto& commands = all();
  // For a number in a gap this stops at the next higher command: with 4 and 6 in the list, 5 lands
  // on 6. Hence the comparison afterwards.
  auto found = std::lower_bound(commands.begin(), commands.end(), number,
                                [](const EventCommand& c, int n) { return c.number < n; });
  return found != commands.end() && found->number == number ? &*found : nullptr;
}

const EventCommand* EventCommand::find(std::string_view name) {
  for (const EventCommand& command : all())
    if (command.name == name) return &command;
  return nullptr;
}
