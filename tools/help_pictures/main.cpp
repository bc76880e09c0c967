// Plays the sample game to the screens that the help explains, and takes their pictures in both
// languages. Run it after a change of their look:
//
//   tools/build build/dev help_pictures content && build/dev/help_pictures content/resources/help
#include <iostream>

#include "engine/engine.h"
#include "frame/windows/ui_manager.h"
#include "support/fight_test.h"
#include "support/town_test.h"

namespace {
constexpr int WIDTH = 960, HEIGHT = 540;  // half of the reference screen
using Util_Game::eBuf;
// The values are the ids that join, party, mount and turnOf take, so their order counts: EBB is 0
// and BOLLA 3.
enum { EBB, EMBER, NACRE, BOLLA };
std::filesystem::path folder;

// The suffix follows the language in force, so a test run under both gives help_02_menu_jp.png and
// help_02_menu_en.png, and neither overwrites the other.
void takePicture(const std::string& page) {
  const char* language = Language::current() == eLocaleLanguage::JP ? "_jp" : "_en";
  Screen::savePicture(folder / ("help_" + page + language + ".png"));
}

class Town : public TownInBothLanguages {
 protected:
  Town() {
    Screen::resize(WIDTH, HEIGHT);
    join({EMBER, NACRE, BOLLA});
    save->User_SetGold(4800);
    wait(6);  // the map's name and the sign of saving go away
  }
  void ride() {
    for (int id : {EBB, EMBER}) mount(id, id);
  }
};

TEST_P(Town, MapAndMenu) {
  takePicture("01_field");
  ride();
  for (int weapon : {4, 5}) give(weapon);
  open();
  takePicture("02_menu");
  choose("entries/status");
  takePicture("03_status");
  // The first press may leave the status screen open; a second follows only if it does.
  for (int taps = 0; taps < 2 && screen() == eMenu::Status; ++taps)
    choose("human_page/slots/weapon");
  keys({"Down"});
  takePicture("08_equip");
}

TEST_P(Town, Services) {
  ride();
  for (int id : {0, 1, 2}) setFlag(data->Qst_GetReleaseFlg(id));
  play("bounties 1", "canvas_bounty");
  // The picture must not be taken while the preview still shows its sign of waiting.
  stepUntil([&] { return !shown("preview/wait"); });
  wait(0.5);
  takePicture("09_bounty");
  keys({"Escape"});

  save->Vnk_SetLeftBP(EMBER, 40);
  play("supply", "canvas_supply");
  takePicture("10_supply");
  keys({"Escape"});

  play("remodel", "canvas_remodel");
  keys({"Return", "Down", "Right", "Up", "Right", "Right", "Right"});
  takePicture("11_remodel");
}

class Battle : public FightTest, public testing::WithParamInterface<int> {
 protected:
  Battle() {
    speak(GetParam());
    Screen::resize(WIDTH, HEIGHT);
    party({EBB, EMBER, NACRE, BOLLA});
    ride(EMBER, 1);
    for (int round : {750, 751, 752}) Ware(round).Add(6);
    fight({{0}, {1}, {2}});
    // The maximum is tripled first and then copied to the current value: 80 of 100 becomes 300 of
    // 300.
    btl->ForAll([](Chr_Root& chr) { chr.m_hp = chr.m_hp_max *= 3; });
  }
  void click(const std::string& button, double then = 0.6) {
    UIManager::RequestBtnClick(&object(button));
    wait(then);
  }
  void turnOf(int ally) {
    // Whoever else is asked for a command guards, until the wanted ally's turn comes. That ally
    // must still get turns, as the loop has no other end.
    for (until(BattleScene::TURN_CMD); btl->m_act_order.m_chr_p != ally;
         until(BattleScene::TURN_CMD))
      click("base/guard");
    wait(0.6);
  }
};

TEST_P(Battle, Turns) {
  turnOf(EBB);
  takePicture("12_btl_3");
  click("base/attack");
  takePicture("04_btl_1");
  press("Return");
  wait(3);  // the blow lands
  takePicture("05_btl_2");

  for (int buf : {eBuf::Atk_Buf, eBuf::Fire})
    for (int ally : {EBB, EMBER})
      btl->GetAly(ally).Buf_Add(*btl, buf, 3 + Chr_Root::BUF_RST_SKIP, {});
  turnOf(EMBER);
  takePicture("06_buff");
  click("base/attack");
  click("machine/special");
  takePicture("07_combo");
}

const auto LANGUAGES = testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN);
// Both fixtures run once per language: twelve pages, so 24 pictures in all.
INSTANTIATE_TEST_SUITE_P(, Town, LANGUAGES);
INSTANTIATE_TEST_SUITE_P(, Battle, LANGUAGES);
}  // namespace

int main(int argc, char** argv) {
  // GoogleTest takes its own flags out of argv, so the count below sees just the folder.
  testing::InitGoogleTest(&argc, argv);
  if (argc != 2) {
    std::cerr << "usage: help_pictures FOLDER\n";
    return 2;
  }
  folder = argv[1];
  return RUN_ALL_TESTS();
}
