/*
 * Opens a screen and finds things on it for a test. play() reaches it through script commands and
 * openBook() through the top menu; both then point `canvas` at it. at() and row() look below that
 * canvas, so it has to be set before they are called.
 */
#include "support/town_test.h"

#include "events/script_runner.h"
#include "frame/lists/btn_scroll.h"

void TownTest::play(const std::string& commands, const std::string& canvas_name) {
  runScript(*EventManager::Instance(), commands);
  wait(0.2);
  canvas = &object(canvas_name);
}

// Any state but Story and Help leads to the monsters.
void TownTest::openBook(int state) {
  if (!menu()) open();
  if (state == eMenu::Story) {
    choose("entries/story");
  } else {
    if (!part("system_window").isActive()) choose("entries/system");
    choose(state == eMenu::Help ? "system_window/window/help" : "system_window/window/monsters");
  }
  canvas = menu()->GetCanvas(state);
}

void TownTest::setFlag(int flag, bool on) {
  EventManager::Instance()->ms_EV_EF_SET(flag, on);
}

std::vector<Ware> TownTest::allWares() {
  std::vector<Ware> wares;
  for (int id = 0; id < LoadDataManager::MATL_ID_SUB + data->m_matl.len(); ++id)
    if (!data->Item_GetName(id).empty()) wares.emplace_back(id);
  return wares;
}

Object& TownTest::at(const std::string& path) {
  std::vector<Object*> places{canvas};
  // `places` grows while it is walked, so what lies nearest to the canvas is tried first. An index
  // stays valid when the vector moves its memory.
  for (size_t i = 0; i < places.size(); ++i) {
    if (Object* found = places[i]->find(path)) return *found;
    for (Object* child : places[i]->children()) places.push_back(child);
  }
  throw std::runtime_error("the screen has no " + path);
}

Object& TownTest::row(int id) {
  for (Btn_Scroll* btn : canvas->allBelow<Btn_Scroll>())
    if (btn->SelectIndex == id) return btn->object();
  throw std::runtime_error("the list shows no " + std::to_string(id));
}

void TownTest::click(const Object& button) {
  tap(button);
  settle();
}

void TownTest::reply(const char* key) {
  wait(0.6);
  keys({key});
}

void TownTest::look(const std::string& what) {
  expectFit(what);
  if (std::getenv("SCREENSHOTS"))
    screenshot(what + (Language::current() == eLocaleLanguage::JP ? "_jp" : "_en"));
}
