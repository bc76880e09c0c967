#pragma once
#include <filesystem>

#include <span>
#include "play_through/player.h"
#include "play_through/route.h"

// Follows a route step by step. Each verb is one function.
class RoutePlayer {
 public:
  struct Options {
    bool keyboard = false;
    bool pictures = false;        // of every station and every look
    std::filesystem::path saves;  // where each station leaves the saves, if anywhere
    std::string from;             // a station: go on from its saves
  };

  RoutePlayer(Device& device, Options options);
  void play(const Route& route);  // a failure names its step
  void resume();                  // starts the game, and continues from the station of the options
  const Fighter::Tally& tally() { return player_.fighter().tally(); }

 private:
  void follow(std::span<const Step> steps);
  void run(const Step& step);

  // --- the game as a whole
  void start(const Step& step);
  void station(const Step& step);
  void look(const Step& step);
  void expect(const Step& step);
  // --- screens
  void choose(const Step& step);
  void attempt(const Step& step);
  void select(const Step& step);
  void enter(const Step& step);
  void type(const Step& step);
  void point(const Step& step);
  void take(const Step& step);
  void back(const Step& step);
  void close(const Step& step);
  void answer(const Step& step);
  void spend(const Step& step);
  // --- the map
  void walk(const Step& step);
  void tap(const Step& step);
  void leave(const Step& step);
  void talk(const Step& step);
  void open(const Step& step);
  void board(const Step& step);
  void land(const Step& step);
  void loot(const Step& step);
  void descend(const Step& step);
  // --- battles
  void tactic(const Step& step);
  void aim(const Step& step);
  void roam(const Step& step);

  void press(const std::string& what, const std::function<Button*()>& find,
             const Hands::Keys& keys);
  void check(const std::function<Rect()>& area);
  void rest();  // until the screen stands still, and fits

  Device& device_;
  Options options_;
  Player player_;
  int pictures_ = 0;
};
