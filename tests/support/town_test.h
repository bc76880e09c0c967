#pragma once
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/ui/graphic.h"
#include "menus/common/menu_text.h"
#include "menus/common/ware.h"
#include "support/menu_test.h"

// Orna, for the screens that its people open. Paths lie anywhere below `canvas`.
class TownTest : public MenuTest {
 protected:
  using MenuTest::MenuTest;

  // Runs script commands that open the screen of that name.
  void play(const std::string& commands, const std::string& canvas_name);
  void openBook(int state);  // the story log, the monster book or the help, through the top menu
  void setFlag(int flag, bool on = true);
  std::vector<Ware> allWares();
  int gold() { return save->User_GetGold(); }
  // A row of the tables, for a test that needs other numbers than the sample's.
  template <class Row>
  static Row& edit(const Row& row) {
    return const_cast<Row&>(row);
  }

  Object& at(const std::string& path);
  bool shown(const std::string& path) { return at(path).activeInTree(); }
  std::string text(const std::string& path) { return at(path).get<Text>()->text(); }
  static std::string wording(int id) { return LocaleTextNames::GetLocaleText(id); }
  std::vector<int> rows() { return MenuTest::rows(*canvas); }
  Object& row(int id);

  void click(const Object& button);
  void click(const std::string& path) { click(at(path)); }
  void reply(const char* key = "Return");  // to a message box, once it listens
  void look(const std::string& what);      // expectFit, and a picture when SCREENSHOTS is set

  Ref<Object> canvas;
};

// The same in each language.
class TownInBothLanguages : public TownTest, public testing::WithParamInterface<int> {
 protected:
  TownInBothLanguages() : TownTest(GetParam()) {}
};
