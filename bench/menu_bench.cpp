/*
 * Opens a screen of the menu a hundred times and reports the slowest frame on the way to it. In
 * each round run() goes to the top screen, by visit(), then to the wanted one, and closes the menu
 * again; the first round also scrolls and sets the number of components that must be there at the
 * end.
 */
#include "frame/lists/btn_scroll.h"
#include "measure.h"
#include "support/menu_test.h"

namespace {
using eMenu = MenuScene::eMenu;

// The menu of twelve members with some of everything.
struct FullMenu : Bench<MenuTest> {
  static size_t components() { return World::all<Component>(true).size(); }

  // The slowest frame on the way to a screen.
  double visit(int screen) {
    // The top screen opens by the key, which is held through the frames and let go at the end; the
    // others are asked for directly.
    if (screen == eMenu::Top)
      hold("X");
    else if (screen == eMenu::Eqp)
      menu()->Eqp_Setup(eMenu::Top, EquipSlot::OfMachine(0, EquipSlot::IDEA), {});
    else
      menu()->ChangeMenu(screen);
    double slowest = 0;
    for (int frame = 0; frame < 20; ++frame) {
      const double begin = threadSeconds();
      step();
      slowest = std::max(slowest, threadSeconds() - begin);
    }
    letGo("X");
    return slowest;
  }

  void run(benchmark::State& state, int wanted) {
    crowd();
    size_t after_first = 0;
    for (auto _ : state) {
      const double top = visit(eMenu::Top);
      if (screen() != eMenu::Top) return state.SkipWithError("the menu doesn't open");
      if (wanted == eMenu::Psv) menu()->Psv_Setup(0, {});
      // For the top screen the opening itself is the result; for another one the opening stays out
      // of it.
      state.SetIterationTime(wanted == eMenu::Top ? top : visit(wanted));
      const size_t rows = World::all<Btn_Scroll>(true).size();
      if (after_first == 0) press("Down", 240);
      if (World::all<Btn_Scroll>(true).size() != rows)
        return state.SkipWithError("scrolling makes rows");
      menu()->Top_MenuEnd();
      wait(0.8);
      if (after_first == 0) after_first = components();
    }
    if (components() != after_first) state.SkipWithError("objects are left behind");
  }
};

// Under 5 ms each.
void openMenu(benchmark::State& state, int screen) {
  FullMenu().run(state, screen);
}
#define SCREEN(name)                             \
  BENCHMARK_CAPTURE(openMenu, name, eMenu::name) \
      ->Iterations(100)                          \
      ->UseManualTime()                          \
      ->Unit(benchmark::kMillisecond)
SCREEN(Top);
SCREEN(Item);
SCREEN(Status);
SCREEN(Eqp);
SCREEN(Psv);
SCREEN(Ride);
}  // namespace
