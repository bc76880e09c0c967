/*
 * Checks speech balloons from the single letter up to whole scripts: the typing and its control
 * codes, the pace, the tags, the place of the window, and how taps lead from one balloon to the
 * next. Words get in by two ways: say() registers them with the balloon manager directly,
 * runScript() goes through the event manager. Either way one typer writes the text, and the poll
 * set in prepare() passes input on and moves the scripts each frame. The last two tests take
 * screenshots for a person to judge.
 */
#include "battle/battle_scene.h"
#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/util_game.h"
#include "data/asset_loader.h"
#include "events/script_runner.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "frame/screens_test.h"
#include "script/event_manager.h"

namespace {

using Balloon = HukidashiController;
using Frame = Balloon::eFrameType;

// A map without anything on it, some people who can talk, and the frame of a map: input, then
// scripts.
class BalloonsTest : public ScreensTest {
 protected:
  BalloonsTest() { prepare(); }

  // Called by the constructor and again after each open() in the screenshot tests, so it fetches
  // every reference anew instead of keeping those of the earlier call.
  void prepare() {
    for (const char* group : {"XmlAnim_8", "XmlAnim_Other"})
      Assets::addContentFolder(Assets::root() / "groups" / group);
    // Above what fills the window nothing of the map would be seen.
    if (exists("sea")) object("sea").destroy();
    Object& camera = Object::create("camera");
    camera.tag = "MainCamera";
    camera.add<Camera>([](Camera& c) { c.background = {0.72f, 0.55f, 0.38f, 1}; });
    camera.add<MoveCamera>().SetZoom(3.5f);
    // The camera must stay where it is, because view is read once below and the tests place people
    // and measure windows against it.
    camera.get<MoveCamera>()->m_traking_enable = false;
    view = Camera::main()->view();
    Assets::resource<Template>("Prefabs/balloons").copy();
    balloons = HukidashiManager::Instance();
    typer = balloons->object().get<TextTyper>();
    events = EventManager::Instance();
    // Input comes before the scripts, so a tap that finishes a balloon can let its script go on
    // within the same frame.
    owner->poll = [this] {
      events->UI_Proc(true);
      events->PlayEventAll();
    };
  }

  // Somebody whose soles stand there.
  Object& person(Vec2 feet, const std::string& figure = "XmlAnim_8_chara_main_00") {
    Object& made = Object::create("person");
    made.setWorldPosition(feet);
    auto sheet = AssetLoader::LoadAsset<Qv_XmlAnim_Data>(figure);
    // The sheet loads over several frames, and its result is dereferenced right after this.
    stepUntil([&] { return sheet.done(); });
    Ref<Object> shown;
    Util_Game::Create_XmlAnim(made, shown, *sheet.result(), 0, 1, 0);
    return made;
  }
  // Speaks without a script. The id decides which balloon is used: the same id again takes over
  // the speaker's balloon, another id gets one of its own.
  void say(Object* who, const std::string& name, const std::string& mes, int anchor = 1,
           int frame = Frame::Default, int id = 1) {
    balloons->ResisterInList({.name = name,
                              .mes = mes,
                              .target_id = id,
                              .target = who,
                              .anchor = anchor,
                              .frame_type = frame},
                             Balloon::eSceneType::Map);
  }
  std::string said() { return component<Balloon>("balloon").GetMessage()->text(); }
  Rect window() { return object("balloon/window").worldRect(); }

  Rect view;
  Ref<HukidashiManager> balloons;
  Ref<TextTyper> typer;
  Ref<EventManager> events;
};

TEST_F(BalloonsTest, WordsComeLetterByLetterAndWaitWhereTheySay) {
  struct Case {
    std::string mes;
    std::vector<std::string> pages;  // what stands at every wait, and at the end
    bool clears;
  };
  // Here %w waits, %c clears the page, %r breaks the line and %S shows everything at once. The end
  // callback is told true after %F, but false when %k follows it or when the text simply runs out.
  for (const Case& c : {
           Case{"海だ。%w%c空だ。%w%F", {"海だ。", "空だ。", "空だ。"}, true},
           {"一%r二%r三%r四%w", {"二\n三\n四", "二\n三\n四"}, false},  // the oldest line makes way
           {"<color=#ff0000>赤%w青</color>%F%k",
            {"<color=#ff0000>赤", "<color=#ff0000>赤青</color>"},
            false},
           {"%S一度に全部%w", {"一度に全部", "一度に全部"}, false},
           {"", {""}, false},
       }) {
    Text& text = *layout("<object><Text/></object>").get<Text>();
    // Empty until the end callback has come, so it tells both whether the text is over and with
    // which answer.
    std::optional<bool> cleared;
    bool mark = false;
    typer->Play(c.mes, {.text = &text,
                        .end = [&](bool clear) { cleared = clear; },
                        .wait = [&](bool waits) { mark = waits; }});
    std::vector<std::string> pages;
    // Each round runs to the next wait or to the end, so the last page is what stands when the
    // text is over. The limit of nine pages keeps a text that never ends from looping forever.
    while (!cleared && pages.size() < 9) {
      stepUntil([&] { return typer->IsWaiting() || cleared; });
      // The wait callback has to agree with the typer's own state at every stop, including the
      // end, where the mark must be gone.
      EXPECT_EQ(mark, typer->IsWaiting());
      pages.push_back(text.text());
      typer->Next();
    }
    EXPECT_EQ(pages, c.pages) << c.mes;
    EXPECT_EQ(cleared, c.clears) << c.mes;
  }
}

TEST_F(BalloonsTest, ThePlayersSpeedAndPunctuationSetThePace) {
  Text& text = component<Text>();
  // How long ten letters take, the last of them after a full stop or not.
  auto time = [&](const std::string& mes, int speed, bool fast) {
    save->Sys_SetTalkSpd(speed);
    bool over = false;
    typer->Play(mes, {.text = &text, .end = [&](bool) { over = true; }, .wait = [](bool) {}});
    typer->SetFast(fast);
    const double begin = Time::now();
    stepUntil([&] { return over; });
    return Time::now() - begin;
  };
  const std::string ten = "aaaaaaaaaaa";
  // The end is noticed only when a frame has passed, so a measured time may be off by one frame.
  constexpr double kFrame = 1.0 / 60 + 1e-4;
  // At speed 1 ten letters in 0.2 s are 0.02 s each; speed 0 halves that and speed 2 doubles it.
  // Fast mode saves a tenth.
  EXPECT_NEAR(time(ten, 1, false), 0.2, kFrame);
  EXPECT_NEAR(time(ten, 0, false), 0.1, kFrame);
  EXPECT_NEAR(time(ten, 2, false), 0.4, kFrame);
  EXPECT_NEAR(time(ten, 1, true), 0.18, kFrame);
  // The full stop adds 0.16 s to the 0.2 s, as much as eight letters at this speed.
  EXPECT_NEAR(time("。" + ten, 1, false), 0.36, kFrame);
}

// At every %r and %c the open tags are closed, innermost first, and opened again behind it in
// their old order. So "<b>a<i>b%rc" ends its first line with "</i></b>" and starts the next with
// "<b><i>". A %w is no such border and stays inside. Where tags don't match, or a "<" is only a
// sign in the text, the passage comes back unchanged.
TEST_F(BalloonsTest, EveryLineOfATaggedPassageHasItsOwnTags) {
  struct Case {
    std::string text, converted;
  };
  for (const Case& c : {
           Case{"a%rb", "a%rb"},
           {"<b>a</b>b", "<b>a</b>b"},
           {"<color=#f00>a%rb</color>c%rd", "<color=#f00>a</color>%r<color=#f00>b</color>c%rd"},
           {"<b>a<i>b%rc</i></b>", "<b>a<i>b</i></b>%r<b><i>c</i></b>"},
           {"<b>a%w%cb</b>", "<b>a%w</b>%c<b>b</b>"},
           {"<b>a%rb</i>", "<b>a%rb</i>"},
           {"1 < 2%r</b>", "1 < 2%r</b>"},
       })
    EXPECT_EQ(HukidashiManager::ConvertRichTag(c.text), c.converted);
}

TEST_F(BalloonsTest, ScriptsNumberTheSides) {
  // Taking a number apart into its two anchors and joining them again must give the same number
  // for all six sides.
  for (int number = 0; number <= 5; ++number)
    EXPECT_EQ(Balloon::ConvertNumberToAnchor(Balloon::ConvertAnchorX(number),
                                             Balloon::ConvertAnchorY(number)),
              number);
  // Numbers outside 0 to 5 aren't refused but fall back to the right and the top.
  for (int unknown : {-7, 6, 3000}) {
    EXPECT_EQ(Balloon::ConvertAnchorX(unknown), Balloon::eAnchorX::Right);
    EXPECT_EQ(Balloon::ConvertAnchorY(unknown), Balloon::eAnchorY::Top);
  }
}

// Wherever somebody stands and whatever the script asks for, all words can be read.
TEST_F(BalloonsTest, BalloonsStayInTheView) {
  Object& speaker = Object::create("speaker");
  const std::string mes = "海が帰ってくるまで%r灯は消さないよ。%rずっと。";
  // The points lie close to the edges of the view, where a window has to be moved to fit. With six
  // anchors and two frames that makes 72 balloons, all for one speaker.
  for (float x : {0.02f, 0.4f, 0.98f})
    for (float y : {0.02f, 0.95f})
      for (int anchor = 0; anchor <= 5; ++anchor)
        for (int frame : {Frame::Default, Frame::Shout}) {
          speaker.setWorldPosition(view.min() + Vec2{x, y} * view.size());
          say(&speaker, "シオ", mes, anchor, frame);
          // The window is measured once the typing has begun, not while the balloon is still being
          // prepared.
          stepUntil([&] { return typer->IsPlaying(); });
          const Rect shown = window();
          // Positions are sums of floats, so a window flush with the edge may lie outside by a
          // rounding error.
          constexpr float kRound = 1e-3f;
          const bool inside = shown.x >= view.x - kRound && shown.y >= view.y - kRound &&
                              shown.max().x <= view.max().x + kRound &&
                              shown.max().y <= view.max().y + kRound;
          EXPECT_TRUE(inside) << "at " << x << " " << y << ", anchor " << anchor << ", frame "
                              << frame;
        }
}

TEST_F(BalloonsTest, AScriptTalksAndEveryTapGoesOn) {
  const Vec2 middle{480, 100};
  runScript(*events, R"(
    talk_at 1 1 5 5 "A" "One."
    talk_at 2 1 9 5 "B" "Two. %w%cThree."
    flag_on 20)");
  // Waits until the words stand still, then looks through the active balloons only, since one that
  // has closed may still hold its old text.
  auto reads = [&](const std::string& text) {
    stepUntil([&] { return balloons->CheckNowWaiting(); });
    for (Balloon* balloon : World::all<Balloon>())
      if (balloon->IsActive() && balloon->GetMessage()->text() == text) return true;
    return false;
  };
  EXPECT_TRUE(reads("One."));
  EXPECT_TRUE(events->IsInputStop());
  tap(middle);
  EXPECT_TRUE(reads("Two. "));
  // This tap turns the page within the second balloon. The script itself is still at that command.
  tap(middle);
  EXPECT_TRUE(reads("Three."));
  // The flag comes after the last talk, so it must stay off until "Three." has been tapped away.
  EXPECT_FALSE(events->CheckFlg(20));
  tap(middle);
  wait(0.5);
  EXPECT_TRUE(events->CheckFlg(20));
  EXPECT_FALSE(events->IsInputStop());
  EXPECT_FALSE(component<Canvas>("Balloons").isEnabled());
}

TEST_F(BalloonsTest, AScriptThatEndsElsewhereLeavesTheWordsOfAnother) {
  runScript(*events, R"(talk_at 1 1 5 5 "A" "One.")");
  // This script is over after half a second, while the first still waits for a tap. Its end must
  // neither close the balloon nor give the player back control.
  runScript(*events, "wait 0.5");
  wait(2);
  EXPECT_EQ(said(), "One.");
  EXPECT_TRUE(balloons->CheckNowWaiting());
  tap({480, 100});
  wait(0.3);
  EXPECT_FALSE(events->IsPlayerStop());
}

// Three frames after say() the balloon is still opening. An end that arrives then mustn't get
// lost, or the balloon would stay open with nothing left to close it.
TEST_F(BalloonsTest, OneThatHasToGoWhileItOpensCloses) {
  say(&person({0, 0}), "A", "One.");
  step(3);
  balloons->TextAnalysisEnd(true);
  wait(1);
  EXPECT_FALSE(component<Balloon>("balloon").IsActive());
}

TEST_F(BalloonsTest, AHeldFingerReadsOnByItself) {
  runScript(*events, R"(
    talk_at 1 1 5 5 "A" "One. %w%cTwo. %w%cThree."
    flag_on 20)");
  // Lets the talk begin before the finger goes down.
  step();
  touch({480, 100});
  // The finger isn't lifted before the check, so the flag shows that all three pages were turned
  // by one touch.
  wait(4);
  EXPECT_TRUE(events->CheckFlg(20));
  release();
}

TEST_F(BalloonsTest, TheSameSpeakerKeepsTheBalloonAndOthersGetTheirOwn) {
  Object& a = Object::create("a");
  Object& b = Object::create("b");
  auto active = [&] {
    std::vector<int> ids;
    for (Balloon* balloon : World::all<Balloon>())
      if (balloon->IsActive()) ids.push_back(balloon->GetTargetID());
    return ids;
  };
  say(&a, "A", "1", 1, Frame::Default, 7);
  wait(0.3);
  // The second message comes from the same id while the first balloon is open, so there must still
  // be a single active one afterwards.
  say(&a, "A", "2", 1, Frame::Default, 7);
  wait(0.4);
  EXPECT_EQ(active(), std::vector{7});
  EXPECT_EQ(said(), "2 ");
  say(&b, "B", "3", 1, Frame::Default, 8);
  wait(0.3);
  EXPECT_EQ(active(), (std::vector{7, 8}));

  // Hiding speaker 8 changes the opacity of that balloon alone. The indexes below rely on the
  // balloons being listed in the order in which they were opened.
  balloons->ChangeAllListShowState(8, false);
  EXPECT_EQ(World::all<Balloon>()[1]->object().get<Group>()->opacity, 0);
  EXPECT_EQ(World::all<Balloon>()[0]->object().get<Group>()->opacity, 1);

  // A scene that ends in the middle of a word leaves nothing behind.
  say(&a, "A", "a long word", 1, Frame::Default, 7);
  // One frame is too short for the long word, so the removal hits the typer at work. Afterwards
  // the player must be free again.
  step();
  balloons->RemoveForciblyAll();
  wait(1);
  EXPECT_EQ(active(), std::vector<int>{});
  EXPECT_FALSE(events->IsPlayerStop());
}

// Four people talk at once, in both languages on the usual shapes of a display: for the eye.
TEST_F(BalloonsTest, Look) {
  struct Speech {
    Vec2 at;  // of the view
    int anchor, frame;
    Translated who, mes;
  };
  const Speech speeches[] = {
      {{0.5f, 0.08f},
       1,
       Frame::Default,
       {"シオ", "Ebb"},
       {"しっ。魚が逃げる。%r海がなくても、魚は魚だ。%w%k",
        "Hush. You'll scare the fish. No sea, but a fish is a fish.%w%k"}},
      {{0.08f, 0.5f},
       0,
       Frame::MindVoice,
       {"マール船長", "Captain Marl"},
       {"汽笛だ。浮きも揺れた。%r……<color=#3a8c82>風</color>のせいだ。%w%k",
        "That was a horn. The <color=#3a8c82>wind</color>, I suppose.%w%k"}},
      {{0.94f, 0.5f},
       2,
       Frame::Shout,
       {"ヒノコ", "Ember"},
       {"でかかったぞ！%r夢の中でだが。%w%k", "You should have seen it! In my dream.%w%k"}},
      {{0.5f, 0.8f}, 3, Frame::Default, {"", ""}, {"……。%w%k", "...%w%k"}},
  };
  // At a height of 540 these widths give 16:9, 4:3 and 20:9. With two languages that makes six
  // pictures, with names such as talk_jp_16x9.
  for (auto [shape, width] : {std::pair{"16x9", 960}, {"4x3", 720}, {"20x9", 1200}})
    for (int language : {eLocaleLanguage::JP, eLocaleLanguage::EN}) {
      // Chooses the language once as a pointer to a member, which then serves both for the name
      // and for the words.
      const auto Translated::*text =
          language == eLocaleLanguage::JP ? &Translated::ja : &Translated::en;
      open(width, 540, language);
      prepare();
      int id = 0;
      for (const Speech& speech : speeches) {
        Object& who = person(view.min() + speech.at * view.size());
        // A new id for each speaker keeps the earlier balloons open, so that all four are in the
        // picture.
        say(&who, speech.who.*text, speech.mes.*text, speech.anchor, speech.frame, ++id);
        stepUntil([&] { return balloons->CheckNowWaiting(); });
      }
      wait(0.5);
      screenshot(std::string("talk_") + (language == eLocaleLanguage::JP ? "jp_" : "en_") + shape);
    }
}

TEST_F(BalloonsTest, LookInBattle) {
  for (int language : {eLocaleLanguage::JP, eLocaleLanguage::EN}) {
    open(960, 540, language);
    prepare();
    // The camera's size is set by hand in the next line, so the component that steers it on a map
    // goes first.
    Camera::main()->object().get<MoveCamera>()->destroyNow();
    Camera::main()->halfHeight = 5.4f;
    // The scene has to exist for a balloon of the battle kind, but it's disabled so that no fight
    // runs.
    Object::create("battle").add<BattleScene>().setEnabled(false);
    Object& fighter = Object::create("fighter");
    fighter.setWorldPosition({-4, -3});
    balloons->ResisterInList(
        {.name = language == eLocaleLanguage::JP ? "ボーラ" : "Bolla",
         .mes = language == eLocaleLanguage::JP
                    ? "失礼します。%r少々、前に立ちます。%w"
                    : "Excuse me. I shall be standing in front for a moment.%w%F",
         .target_id = 0,
         .target = &fighter,
         .anchor = 1},
        Balloon::eSceneType::Battle);
    stepUntil([&] { return balloons->CheckNowWaiting(); });
    wait(0.5);
    screenshot(language == eLocaleLanguage::JP ? "talk_battle_jp" : "talk_battle_en");
  }
}

}  // namespace
