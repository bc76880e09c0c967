#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

// One thing for the player to do: a verb and its words.
struct Step {
  std::string where;  // file, line and text; then those of the moves that it is part of
  std::string verb;
  std::vector<std::string> words;
  std::vector<std::string> keys;  // behind a "|": what the keyboard presses for it
  int rest = -1;                  // how many more steps its move has

  const std::string& word(size_t index) const;  // a failure when it is missing
  int number(size_t index) const;
};

struct Route {
  std::vector<Step> steps;
  std::vector<Step> afterBattle;  // the move of that name
};

// Reads a route, with the moves that it defines for itself written out. Its language is told at the
// top of routes/moves.txt.
class RouteReader {
 public:
  Route read(const std::filesystem::path& file);

 private:
  struct Move {
    std::vector<std::string> parameters;
    std::vector<Step> steps;
  };

  void readFile(const std::filesystem::path& file);
  void add(const Step& step, std::vector<Step>& steps) const;

  std::map<std::string, Move> moves_;
  std::vector<Step> steps_;
};
