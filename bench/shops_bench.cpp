/*
 * Opens shops, the board and pages of the menu a hundred times each and reports the slowest frame.
 * run() is given one of the methods that show a screen, which go through frames() and key(); these
 * keep the highest time in `slowest`, which run() clears before each visit and reports after it.
 * Escape then closes everything before the next visit.
 */
#include "field/scene/map_screens.h"
#include "measure.h"
#include "menus/bounty/bounty_ctrl.h"
#include "menus/remodel/remodel_controller.h"
#include "menus/shop/shop_ui_controller.h"
#include "menus/supply/supply_controller.h"
#include "support/town_test.h"

namespace {
// Twelve members with some of everything, in Orna.
struct Town : Bench<TownTest> {
  Town() {
    crowd();
    // Releases every monster and sets the flag of every quest, so that the lists are full.
    for (int p = 0; p < data->m_mnstr.len(); ++p) save->Mnstr_SetRelease(p);
    for (const QuestRow& quest : data->m_qst) setFlag(quest.release_flg);
  }

  static MapScreens& screens() { return MapScene::Live()->Screens(); }
  static size_t components() { return World::all<Component>(true).size(); }

  // `show` opens a screen and goes to its fullest page. Reports the slowest frame on the way, and
  // fails when the hundredth visit leaves more behind than the first, or scrolling makes rows.
  void run(benchmark::State& state, void (Town::*show)()) {
    // Zero until the first visit is over, which alone is scrolled and sets the count to compare
    // with.
    size_t after_first = 0;
    for (auto _ : state) {
      slowest = 0;
      (this->*show)();
      state.SetIterationTime(slowest);
      if (after_first == 0) scroll(state);
      while (screens().IsOpen() || screen() > eMenu::Top) keys({"Escape"});
      if (after_first == 0) after_first = components();
    }
    if (components() != after_first) state.SkipWithError("objects are left behind");
  }
  void scroll(benchmark::State& state) {
    wait(0.5);
    const size_t rows = World::all<Btn_Scroll>(true).size();
    press("Down", 240);
    if (World::all<Btn_Scroll>(true).size() != rows) state.SkipWithError("scrolling makes rows");
  }
  void frames(const std::function<void()>& first) {
    for (int i = 0; i < 16; ++i) {
      const double begin = threadSeconds();
      // Runs inside the first timed frame, so the cost of opening a screen or pressing a key
      // counts.
      if (i == 0) first();
      step();
      slowest = std::max(slowest, threadSeconds() - begin);
    }
  }
  void key(const char* name) {
    frames([&] { hold(name); });
    // Letting go and the frame after it aren't timed; the key is up before the next one is
    // pressed.
    letGo(name);
    step();
  }

  void shop() {
    frames([] { screens().Shop().ProcStart(0, ShopUIController::eShopKind::Human); });
    for (const char* name : {"Down", "Return", "X"}) key(name);
  }
  void terminal() {
    frames([] { screens().Supply().ProcStart(); });
    for (const char* name : {"Left", "Return"}) key(name);
  }
  void workshop() {
    frames([] { screens().Remodel().ProcStart(); });
    key("Return");
  }
  void board() {
    frames([] { screens().Bounty_ProcStart(true); });
  }
  void book(int state) {
    // Opening the menu isn't timed, only the change to the page.
    if (!menu()) open();
    frames([&] { menu()->ChangeMenu(state); });
  }
  void story() { book(eMenu::Story); }
  void monsters() { book(eMenu::Monster); }
  void help() {
    book(eMenu::Help);
    key("Return");
  }

  double slowest = 0;
};

// Under 5 ms each.
void openScreen(benchmark::State& state, void (Town::*show)()) {
  Town().run(state, show);
}
#define SCREEN(name)                               \
  BENCHMARK_CAPTURE(openScreen, name, &Town::name) \
      ->Iterations(100)                            \
      ->UseManualTime()                            \
      ->Unit(benchmark::kMillisecond)
SCREEN(shop);
SCREEN(terminal);
SCREEN(workshop);
SCREEN(board);
SCREEN(story);
SCREEN(monsters);
SCREEN(help);
}  // namespace
