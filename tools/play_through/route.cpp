/*
 * Turns a route file into one flat list of steps. readFile() cuts lines into parts at semicolons,
 * parse() splits a part into verb, words and keys, and add() appends it, or writes out the move it
 * names. As that happens while reading, a move has to be defined before its first use.
 */
#include "play_through/route.h"

#include <fmt/format.h>

#include <charconv>
#include <fstream>
#include <sstream>

#include "core/util_text.h"
#include "play_through/device.h"

const std::string& Step::word(size_t index) const {
  if (index >= words.size()) throw Failure("the step lacks a word");
  return words[index];
}

int Step::number(size_t index) const {
  // The whole word must be a number: "12a" stops at the "a" and fails.
  const std::string& text = word(index);
  int value = 0;
  if (std::from_chars(text.data(), text.data() + text.size(), value).ptr !=
      text.data() + text.size())
    throw Failure(text + " is no number");
  return value;
}

namespace {
// "choose ok | Return" gives the verb choose, the word ok and the key Return.
Step parse(const std::string& text) {
  Step step;
  std::istringstream words(text);
  words >> step.verb;
  std::vector<std::string>* list = &step.words;
  for (std::string word; words >> word;) {
    if (word == "|") {
      list = &step.keys;
    } else {
      list->push_back(word);
    }
  }
  return step;
}
}  // namespace

Route RouteReader::read(const std::filesystem::path& file) {
  readFile(file);
  // Without such a move, [] makes an empty one, and nothing happens after a battle.
  return {std::move(steps_), moves_["after_battle"].steps};
}

void RouteReader::readFile(const std::filesystem::path& file) {
  std::ifstream in(file);
  if (!in) throw Failure(file.string() + " can't be read");
  Move* move = nullptr;
  std::string text;
  for (int line = 1; std::getline(in, text); ++line) {
    // Only indented lines continue a move; an empty line ends it as well.
    if (!text.starts_with(' ')) move = nullptr;
    std::istringstream parts(text.substr(0, text.find('#')));
    for (std::string part; std::getline(parts >> std::ws, part, ';');) {
      Step step = parse(part);
      step.where = fmt::format("{}:{}: {}", file.filename().string(), line, part);
      if (step.verb == "include")
        readFile(file.parent_path() / step.word(0));
      else if (step.verb == "move")
        move = &(moves_[step.word(0)] = {{step.words.begin() + 1, step.words.end()}});
      else
        add(step, move ? move->steps : steps_);
    }
  }
}

void RouteReader::add(const Step& step, std::vector<Step>& steps) const {
  const auto move = moves_.find(step.verb);
  if (move == moves_.end()) return steps.push_back(step);
  const std::vector<std::string>& parameters = move->second.parameters;
  if (step.words.size() != parameters.size())
    throw Failure(fmt::format("{}: it takes {}", step.where, fmt::join(parameters, " ")));
  int rest = static_cast<int>(move->second.steps.size());
  for (Step part : move->second.steps) {
    // Three steps get 2, 1 and 0. One that came from an inner move keeps its count, so it still
    // refers to the end of that move.
    if (--rest; part.rest < 0) part.rest = rest;
    part.where = step.where + "\n  " + part.where;
    for (std::string& word : part.words)
      for (size_t i = 0; i < parameters.size(); ++i)
        Util::ReplaceAll(word, parameters[i], step.words[i]);
    steps.push_back(std::move(part));
  }
}
