/*
 * Runs window commands of scripts in a bare frame without a map and checks what they show, how
 * long they hold the script and where they lead. The fixture hangs the event manager on the
 * owner's poll, so scripts advance while the tests let time pass. Most scripts set a numbered flag
 * after a command, and the tests read these flags to learn how far the script has come. Tests that
 * need covers, characters or effects add those managers to the UI object before the script starts.
 */
#include "characters/character_manager.h"
#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "engine/assets/effect_data.h"
#include "events/commands/script_families.h"
#include "events/script_runner.h"
#include "frame/effects/effect_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/screens_test.h"
#include "script/event_manager.h"

namespace {

// Scripts with the game's windows, and the frame that runs them.
class ScriptWindowsTest : public ScreensTest {
 protected:
  ScriptWindowsTest() { prepare(); }
  // Has to run again after each open, since the poll belongs to the owner of the moment. Without
  // the poll no script would get past its start.
  void prepare() {
    events = EventManager::Instance();
    owner->poll = [this] { events->PlayEventAll(); };
  }
  // Opens the frame anew in the given language and tells the save of it too, so that texts and
  // settings agree.
  void openIn(int language) {
    open(960, 540, language);
    save->Sys_SetLocale(language);
    prepare();
  }
  Ref<EventManager> events;
};

TEST_F(ScriptWindowsTest, ChoicesLeadToTheirPlaces) {
  // Commands run on from one label into the next. Without finish, the first choice would go on
  // into go and set both flags.
  runScript(*events, R"(
    ask "Well?"
      "Stay here" -> stay
      "Go" -> go
  stay:
    flag_on 20
    finish
  go:
    flag_on 21)");
  wait(0.5);
  EXPECT_FALSE(events->CheckFlg(20) || events->CheckFlg(21));
  // Answers count from 0, so this is "Go".
  click("answers/1");
  wait(0.2);
  EXPECT_TRUE(events->CheckFlg(21));
  EXPECT_FALSE(events->CheckFlg(20));
}

TEST_F(ScriptWindowsTest, QuestionsAreFilledIn) {
  struct Case {
    int language;
    std::string command, title, choice;
  };
  // The price stored below takes the place of 【値】, and a line with the player's gold is added. The
  // bar parts the Japanese text from the English one.
  const std::string gold = "ask_inn \"【値】 G?\" | \"【値】 G?\" -1 \"Not now\"";
  // X becomes the item's name, N the number owned and %r a line break. With 3 in the bag this
  // gives "name: 3", then "name?". In Japanese the choice loses its space.
  const std::string item = "ask_item \"X: N%rX?\" \"X\" \"N\" 705 \"Not now\"";
  for (const Case& c : {
           Case{eLocaleLanguage::EN, gold, "46 G?\nCurrent Gold: 1,200,000 G", "Not now"},
           {eLocaleLanguage::JP, gold, "46 G?\n所持金 ： 1,200,000 Ｇ", "Notnow"},
           {eLocaleLanguage::EN, item, "NAME: 3\nNAME?", "Not now"},
           {eLocaleLanguage::JP, item, "NAME: 3\nNAME?", "Notnow"},
           {eLocaleLanguage::EN, "ask_item \"X?\" \"\" \"\" 705 \"No\"", "X?", "No"},
       }) {
    openIn(c.language);
    save->User_SetGold(1200000);
    save->Item_Add(SaveDataManager::eItem_Type::Matl, 5, 3);
    events->m_t_i[EventManager::YADOYA_PRICE_P] = 46;
    runScript(*events, c.command);
    wait(0.5);
    std::string title = c.title;
    // The name is looked up after openIn, so it is in the language of the case.
    Util::ReplaceAll(title, "NAME", LoadDataManager::Instance()->Item_GetName(705));
    EXPECT_EQ(component<Text>("question/text").text(), title);
    EXPECT_EQ(component<Text>("answers/0/text").text(), c.choice);
  }
}

// list_again goes back to waiting for an answer, with the list still open. The second entry runs
// to the script's end, and the list goes with it.
TEST_F(ScriptWindowsTest, AListComesBackAfterEveryPick) {
  runScript(*events, R"(
    list 0 300 "One" one "Two" two
  again:
    list_answer
  one:
    flag_on 20
    list_again
  two:
    flag_on 21)");
  wait(0.3);
  auto pick = [&](const std::string& key) {
    press(key);
    wait(0.3);
  };
  pick("Return");
  EXPECT_TRUE(events->CheckFlg(20));
  EXPECT_TRUE(ui->List_IsEnabled());
  pick("Down");
  pick("Return");
  EXPECT_TRUE(events->CheckFlg(21));
  EXPECT_FALSE(ui->List_IsEnabled());
}

TEST_F(ScriptWindowsTest, MessagesAndCaptionsHoldTheScript) {
  runScript(*events, R"(
    message_pages 1 "One" "Two"
    message_wait
    flag_on 20
    caption 2 "Far away" 0.1 0.8 0.8 0.1
    caption_wait
    flag_on 21
    caption 2 "Near" 0.1 0.8 0.8 0.1
    caption_hide 1.5
    caption_wait
    flag_on 22)");
  // Makes sure that time alone doesn't set the flag, then taps and tells whether the tap did.
  auto tapped = [&](int flag) {
    wait(1.2);
    EXPECT_FALSE(events->CheckFlg(flag));
    tap({480, 270});
    wait(0.1);
    return events->CheckFlg(flag);
  };
  // The first tap only turns from "One" to "Two"; the second one ends the message.
  EXPECT_FALSE(tapped(20));
  EXPECT_TRUE(tapped(20));
  EXPECT_TRUE(tapped(21));
  // The caption hides after 1.5 seconds. The check falls at about 0.1 + 1.2 + 0.1 = 1.4, so the
  // tap has changed nothing; half a second later the script has moved on.
  EXPECT_FALSE(tapped(22));  // this one goes by itself
  wait(0.5);
  EXPECT_TRUE(events->CheckFlg(22));
}

// The screen is covered, the party hidden, and all comes back at the end.
TEST_F(ScriptWindowsTest, AStagedEventTakesTheMapAndGivesItBack) {
  ui->object().add<FadeManager>();
  ui->object().add<CharacterManager>();
  runScript(*events, R"(
    scene_begin
    scene_begin_wait
    flag_on 20
    fade_of_scenes 2
    scene_open
    scene_open_wait
    flag_on 21
    scene_open
    scene_open_wait
    flag_on 22
    scene_close
    scene_close_wait
    scene_end
    scene_end_wait
    flag_on 23)");
  // Seconds until the script sets the flag. Time moves in whole frames, which is why the results
  // are compared with a tolerance.
  auto time = [&](int flag) {
    const double begin = Time::now();
    stepUntil([&] { return events->CheckFlg(flag); });
    return Time::now() - begin;
  };
  constexpr double kFrames = 0.1;
  EXPECT_NEAR(time(20), 0.1, kFrames);
  EXPECT_TRUE(events->IsInputStop());
  EXPECT_TRUE(events->Chr_IsChrEventNowProc());
  EXPECT_NEAR(time(21), 2, kFrames);
  // fade_of_scenes holds for one opening only: the first takes its 2 seconds, the next one is back
  // at 1.
  EXPECT_NEAR(time(22), 1, kFrames);
  EXPECT_NEAR(time(23), 0.2, kFrames);
  EXPECT_FALSE(events->IsInputStop());
  EXPECT_FALSE(events->Chr_IsChrEventNowProc());
}

TEST_F(ScriptWindowsTest, FingersLeaveMarksUnlessThePlayerMindsThem) {
  Object& marks = Assets::resource<Template>("Prefabs/touch_effect").copy();
  auto alive = [&] { return marks.allBelow<Image>().size(); };
  // The setting is the wrong way round from its name: 1 turns the marks off, 0 turns them on.
  save->Sys_SetTapEffect(1);
  tap({300, 200});
  EXPECT_EQ(alive(), 0u);
  save->Sys_SetTapEffect(0);
  tap({300, 200});
  // Must stop the test on failure, since the next line goes through the first mark.
  ASSERT_EQ(alive(), 1u);
  EXPECT_EQ(placeOf(marks.below<Image>()->object()), (Vec2{300, 200}));
  drag({100, 100}, {400, 300}, 10);
  EXPECT_GE(alive(), 9u);
  screenshot("tap_effect");
  wait(0.4);
  EXPECT_EQ(alive(), 0u);
}

TEST_F(ScriptWindowsTest, EffectsOfAnEventEndWithItAndLastingOnesStay) {
  allowMissing({"se"});
  Assets::addContentFolder(Assets::root() / "groups" / "Effects");
  EffectManager& effects = ui->object().add<EffectManager>();
  ui->object().add<FadeManager>();
  ui->object().add<CharacterManager>();
  // Counts the handles from 0 to 8 that have an effect.
  auto count = [&] {
    int alive = 0;
    for (int handle = 0; handle < 9; ++handle) alive += effects.GetViewList(handle) != nullptr;
    return alive;
  };
  // Handle 4 is created twice and still counts once, which with the lasting 5 makes two. Nothing
  // was created under 29 or 17, so playing the one and waiting for the other must not keep the
  // script from its flag.
  runScript(*events, R"(
    effect_create 4 12 3 3
    effect_create 4 12 3 3
    effect_create_lasting 5 13 3 3
    effect_play 4
    effect_play 29
    effect_wait 17
    flag_on 20)");
  stepUntil([&] { return events->CheckFlg(20); });
  EXPECT_EQ(count(), 2);
  // The end of the scene takes the effect under 4 along. The lasting one stays until the map's own
  // effects are destroyed.
  runScript(*events, "scene_end_at_once");
  step(3);
  EXPECT_EQ(count(), 1);
  ScriptFamilies::Of(*events).effects.Map_Effect_Destroy(false);
  step();
  EXPECT_EQ(count(), 0);
}

}  // namespace
