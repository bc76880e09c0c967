/*
 * Queues view steps one by one on a battle that already stands and checks what they leave on the
 * screen. A case pairs a step with a condition: one runner looks after the step has settled, the
 * other has to catch the condition while the step runs and see it gone afterwards. The cases of a
 * table share one stage, so their order counts: a step that hides comes before the one that shows,
 * and what one case leaves is where the next begins.
 */
#include "battle_view/commands/battle_commands.h"
#include "battle_view/stage_test.h"

namespace {

// Every kind of step that no turn of the sample game asks for.
class Steps : public StageTest {
 protected:
  Steps() { stand(); }

  // The condition is asked again and again while time passes, so it has to read the live stage
  // through its captures and not a value copied when the table was built.
  struct Case {
    const char* name;
    std::function<void(ViewSteps)> add;
    std::function<bool()> holds;
  };
  void afterEach(const std::vector<Case>& cases) {
    for (const Case& c : cases) {
      c.add(view->View_Add(false, true));
      settle();
      EXPECT_TRUE(c.holds()) << c.name;
    }
  }
  // For steps that undo themselves. A stepUntil that throws is reported under the name of its case
  // and the rest of the table still runs. The last check matters as much as the first: a shake or
  // a flash that stayed would fail there.
  void duringEach(const std::vector<Case>& cases) {
    for (const Case& c : cases) {
      c.add(view->View_Add(false, true));
      play();
      EXPECT_NO_THROW(stepUntil(c.holds, 2)) << c.name;
      settle();
      EXPECT_FALSE(c.holds()) << c.name;
    }
  }
  PlayerUIController& window(int p) { return view->Windows().Aly_GetUI(p); }
  // What the header tells, once it is fully there.
  std::string message() {
    // The header counts as shown only at an alpha of exactly 1. While it fades the answer is
    // empty, so a test that waits for a text waits for the end of the fade-in as well.
    const bool shown =
        view->Header().HeaderMes_CheckEnable() && view->Header().HeaderMes_GetAlpha() == 1;
    return shown ? view->Header().object().below<Text>()->text() : "";
  }
  Object& face(int p) { return *window(p).object().find("portrait/face"); }
};

TEST_F(Steps, OfTheWindows) {
  // Copies taken before the first step. Sliding in has to end exactly on the old x, and turning
  // grey off has to bring back the very same material, since the pointers are compared.
  const Vec2 home = window(0).object().position();
  auto x = [&](int p) { return window(p).object().position().x; };
  const Material* const plain = face(0).get<Image>()->material;
  // Windows 0 and 3 are both held against the x of window 0, so they have to share a column. The
  // gauge goes to 25 of 100, a fill of 0.25. The element step has a condition that is always true:
  // it proves only that the step comes to an end.
  afterEach({
      {"hide", [](auto s) { s.AlyUI_Hide(0.1f); },
       [&] { return view->Windows().AlyUI_GetAlpha() == 0; }},
      {"show", [](auto s) { s.AlyUI_Show(0.1f); },
       [&] { return view->Windows().AlyUI_GetAlpha() == 1; }},
      {"slide out", [](auto s) { s.AlyUI_HideMove(0.1f, 0.05f); },
       [&] { return x(0) > 1000 && x(3) > 1000; }},
      {"slide in", [](auto s) { s.AlyUI_ShowMove(0.1f, 0.05f); },
       [&] { return x(0) == home.x && x(3) == home.x; }},
      {"move",
       [](auto s) {
         s.AlyUI_Move(0, 0.1f, {40, 30}, true);
       },
       [&] {
         return window(0).object().position() == Vec2{40, 30};
       }},
      {"grey", [](auto s) { s.AlyUI_GrayOn(0); },
       [&] { return face(0).get<Image>()->material != plain; }},
      {"not grey", [](auto s) { s.AlyUI_GrayOff(0); },
       [&] { return face(0).get<Image>()->material == plain; }},
      {"small", [](auto s) { s.AlyUI_TurnSmallOn(0.1f); },
       [&] { return face(2).scale().x == 0.8f; }},
      {"large", [](auto s) { s.AlyUI_TurnSmallOff(0.1f); }, [&] { return face(2).scale().x == 1; }},
      {"gauge", [](auto s) { s.AlyUI_SPGauge(1, 100, 25, 100, 0.1f); },
       [&] { return window(1).BP_GetUI().get<Image>()->fill == 0.25f; }},
      {"element", [](auto s) { s.ChrUI_Elem(false, 0); }, [] { return true; }},
  });
  // Read only now, because the first table has moved window 0 and switched its grey on and off.
  // The shake and the flash are measured from where they really begin.
  const Vec2 rest = face(0).position();
  const float grey = face(0).get<Image>()->color.r;
  duringEach({
      {"shake", [](auto s) { s.AlyUI_Shake(0, 2, 0.5f); },
       [&] { return face(0).position().x > rest.x + 9; }},
      {"flash", [](auto s) { s.AlyUI_Flash(0, 0.1f, 0.5f); },
       [&] { return face(0).get<Image>()->color.r > grey + 0.1f; }},
      {"message", [](auto s) { s.HeadMsg("low tide", 0.1f, 0.2f, 0.1f); },
       [&] { return message() == "low tide"; }},
  });
  // This step is only queued. The hiding step of the next line lines up behind it and both run in
  // the same settle, so there is a message to take away.
  view->View_Add(false, true).HeadMsg_ShowOnly("low tide", 0.1f, 0.1f);
  afterEach({{"message gone", [](auto s) { s.HeadMsg_HideOnly(0.1f); },
              [&] { return !view->Header().HeaderMes_CheckEnable(); }}});
}

TEST_F(Steps, OfThePanels) {
  BattleCommands& commands = view->Commands();
  auto lit = [&](const char* command) { return component<UI_BtlCmd>(command).IsInteractable(); };
  auto escape = [&] { return commands.Options().GetEscBtn(); };
  const Object& space = object("panel/space");
  // Cmd_DarkOn names the command that stays lit: with CMD_ATK attack can still be pressed and
  // guard cannot. The panel goes out before it moves up, and down after that, so both ways of
  // showing it start from a hidden panel.
  afterEach({
      {"panel in", [](auto s) { s.Cmd_FadIn(0, 0.1f); },
       [&] { return space.isActive() && commands.Panel().GetCmdAlpha() == 1; }},
      {"dark", [](auto s) { s.Cmd_DarkOn(BattleScene::CMD_ATK); },
       [&] { return lit("base/attack") && !lit("base/guard"); }},
      {"light", [](auto s) { s.Cmd_DarkOff(BattleScene::CMD_ATK); },
       [&] { return lit("base/guard"); }},
      {"panel out", [](auto s) { s.Cmd_FadOut(0.1f); }, [&] { return !space.isActive(); }},
      {"panel up", [](auto s) { s.Cmd_ShowMoveY(0.1f, 0.1f); },
       [&] { return space.isActive() && commands.Panel().GetCmdAlpha() == 1; }},
      {"panel down", [](auto s) { s.Cmd_HideMoveY(0.1f, 0.1f); },
       [&] { return !space.isActive(); }},
      {"back", [](auto s) { s.BackBtn_Show(); }, [&] { return commands.GetBackBtn()->isActive(); }},
      {"no back", [](auto s) { s.BackBtn_Hide(); },
       [&] { return !commands.GetBackBtn()->isActive(); }},
      {"options in", [](auto s) { s.Option_FadIn(0.1f); },
       [&] { return escape()->template get<Button>()->interactable; }},
      {"options dark", [](auto s) { s.Option_DarkOn(); },
       [&] { return !escape()->template get<Button>()->interactable; }},
      {"options out", [](auto s) { s.Option_FadOut(0.1f); },
       [&] { return !commands.Options().IsOptEnable(); }},
  });
}

TEST_F(Steps, OfTheStage) {
  const int figure = view->Figures().Eny_GetEff(0);
  // Eff_MovePos is relative, so the figure has to end at this place plus {30, -10}. AlyUI_Move, in
  // contrast, takes the place to go to.
  const Vec2 rest = EffectManager::Instance()->GetAnchordPosition(figure, eCtrl::Btl);
  BattleNumberCreator& numbers = view->GetNumberCtrl(false);
  auto number = [&](int value) {
    numbers.Create(view->Look().m_img_num_def, value, BattleNumberCreator::MOTION_KIND_DEFAULT, {});
  };
  const double start = Time::now();
  afterEach({
      {"figure moves",
       [&](auto s) {
         s.Eff_MovePos(figure, {30, -10}, 0.1f);
       },
       [&] {
         return EffectManager::Instance()->GetAnchordPosition(figure, eCtrl::Btl) ==
                rest + Vec2{30, -10};
       }},
      {"figure in front", [&](auto s) { s.Eff_SetOrder(figure, -5); },
       [&] { return EffectManager::Instance()->GetEffectObject(figure, eCtrl::Btl)->depth() < 0; }},
      {"red", [&](auto s) { s.Eff_ToRed(figure); },
       [&] {
         // Red is an overlay of half opacity on top of the figure. Eff_ColorOff has to remove the
         // overlay altogether, not merely make it colourless.
         return player(figure).overlay == Color{1, 0, 0, 0.5f};
       }},
      {"not red", [&](auto s) { s.Eff_ColorOff(figure); }, [&] { return !player(figure).overlay; }},
      {"all numbers",
       [&](auto s) {
         // Both numbers reach the creator at once, while the steps below only join the queue, so
         // they are waiting when Num_Create has its turn.
         number(5), number(12);
         s.Num_Create();
         s.Num_PlayAll(false);
         s.Num_AllEndToWait(false);
       },
       [&] { return numbers.IsPlayEnd(); }},
      {"flash", [](auto s) { s.BG_DarkOn(), s.BG_DarkOff(), s.BG_Flash(0.5f, 0.5f); },
       [&] { return Time::now() >= start + 1; }},
  });
  // Shake_ProcEndWait is true as long as the shake goes on, and the step has to last until it is
  // false again.
  duringEach({{"shake", [](auto s) { s.Shake_Upd(1); },
               [&] { return view->Shake().Shake_ProcEndWait(); }}});
}

TEST_F(Steps, AnEnemyThatRunsAwayIsAnnounced) {
  // The caption is compared word for word, so the language is set before it is made.
  speak(eLocaleLanguage::EN);
  view->TurnChange_EnyEsc(0);
  play();
  stepUntil([&] { return message() == btl->GetEny(0).GetName() + " ran away!"; }, 2);
  settle();
  EXPECT_FALSE(view->Header().HeaderMes_CheckEnable());
  EXPECT_EQ(player(view->Figures().Eny_GetEff(0)).opacity, 0);
}

TEST_F(Steps, AShakeThatIsStoppedLeavesTheStageInItsPlace) {
  const Object& stage = object("Allies/zoom/shake");
  view->Shake().Shake_Proc(1);
  // Wait until the stage has really left its place, or the last check would also hold for a shake
  // that never began.
  stepUntil([&] { return stage.position() != Vec2{}; }, 1);
  view->Shake().Shake_StopProc();
  step();
  EXPECT_FALSE(view->Shake().Shake_ProcEndWait());
  EXPECT_EQ(stage.position(), Vec2{});
}

}  // namespace
