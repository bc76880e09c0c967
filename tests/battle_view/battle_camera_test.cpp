/*
 * Plays whole battles by keys, taps and clicks and measures what the enemy side's camera shows
 * meanwhile. A test sets the screen shape where that matters, starts a battle with meet and steps
 * it to a known state with turnOf or until. Then it either waits out the glide and measures the
 * final framing, or sends input before the glide is over to see that play goes on. Loops that meet
 * new enemies call leave at the end of a round, so that the next battle starts from the map.
 */
#include "battle_view/played_battle.h"
#include "screen_fit/screen_fit.h"

namespace {
using eAct = BattleScene::eAct;

class BattleCameras : public PlayedBattle {
 protected:
  static constexpr double GLIDE = 0.6;  // longer than any

  const Camera& camera(bool aly) { return view->Cameras().GetCamera(aly); }
  // Carries two opposite corners of the button's own rectangle into world space and tests both
  // against the enemy camera's view. Two corners are enough only while buttons are not rotated
  // against the camera.
  bool seesAllOf(const Object& button) {
    const Rect area = button.rect(), seen = camera(false).view();
    return seen.contains(button.toWorld() * area.min()) &&
           seen.contains(button.toWorld() * area.max());
  }
  // Waits first, so that the final framing is measured and not a point on the way. The fallen are
  // skipped, since the camera need not keep them in view.
  void expectToSeeEnemies(const std::string& when) {
    wait(GLIDE);
    expectNoBars(when);
    for (const auto& eny : btl->m_enys)
      if (eny->IsAlive()) {
        const Object& button = view->Windows().Eny_GetUI(eny->GetChrP()).GetBtn();
        EXPECT_TRUE(seesAllOf(button)) << when << ": " << eny->GetChrP() << " of " << btl->m_eny_cnt
                                       << " at " << Screen::size().x << "x" << Screen::size().y;
      }
  }
  // Compares only the upper and lower edges with the background picture; the sides are not
  // checked. The margin of 0.001 absorbs rounding in the float arithmetic.
  void expectNoBars(const std::string& when) {
    constexpr float ROUND = 1e-3f;
    const Rect seen = camera(false).view(),
               picture = view->GetBG_Ctrl(false).GetBG().object().worldRect();
    EXPECT_GE(seen.y, picture.y - ROUND) << when;
    EXPECT_LE(seen.max().y, picture.max().y + ROUND) << when;
  }
  // Ends the battle by request instead of playing it out, then waits until the map is back.
  void leave() {
    btl->RequestChangeProcBattleEnd();
    awaitMap();
  }
};

TEST_F(BattleCameras, KeepEveryEnemyInReachWhicheverIsChosen) {
  GamePadManager::m_hardkey_enable = false;
  for (const std::vector<Enemy>& enemies :
       {std::vector<Enemy>{{SNAIL}, {SNAIL}, {SNAIL}, {CRAB}, {CRAB}},
        {{SNAIL}, {SNAIL}, {SNAIL, 1}, {CRAB, 2}, {HOUND, 2}}})
    for (Vec2 shape : {Vec2{1280, 960}, {1600, 720}}) {
      Screen::resize(static_cast<int>(shape.x), static_cast<int>(shape.y));
      meet(enemies);
      turnOf(EBB);
      click("base/attack");
      wait(GLIDE);
      // No two slots that follow each other here are neighbours, so the choice jumps to and fro.
      // No glide is waited for after a tap: the chosen button has to be in view at once.
      for (int p : {4, 1, 3, 0, 2}) {
        Object& button = view->Windows().Eny_GetUI(p).GetBtn();
        tap(button);
        EXPECT_FALSE(view->Windows().Eny_GetUI(p).IsTransparence()) << p;
        EXPECT_TRUE(seesAllOf(button)) << p << " at " << shape.x << "x" << shape.y;
      }
      leave();
    }
}

TEST_F(BattleCameras, LetKeysGoOnAtOnceAndEndWhereTheLastCommandSentThem) {
  for (int speed : {0, 1, 2}) {
    save->Sys_SetBtlSpd(speed);
    meet({{SNAIL}, {SNAIL}, {CRAB, 2}});
    toughen();
    until(B::TURN_CMD_INIT);
    // Times the step from preparing a command to accepting one. At each battle speed it must take
    // less than 0.2 seconds, well under GLIDE.
    const double start = Time::now();
    until(B::TURN_CMD);
    EXPECT_LT(Time::now() - start, 0.2) << speed;
    turnOf(EBB);

    // To the targets, back again and to them once more.
    for (const char* key : {"Return", "Backspace", "Return"}) press(key), wait(0.15);
    ASSERT_TRUE(in(B::TURN_TGT_SEL)) << speed;
    // The keys above came 0.15 seconds apart, so a move may have been replaced while it ran. Once
    // all is still, position and zoom must be exactly those of the last command, with nothing left
    // over from the earlier ones.
    wait(GLIDE);
    EXPECT_EQ(camera(false).object().worldPosition(), view->Calc_CenterPos(false));
    EXPECT_EQ(camera(false).halfHeight, BattleCamera::ZOOM_INIT);
    press("Backspace"), wait(0.15);
    press("Return"), wait(0.1);
    press("Return");
    EXPECT_EQ(btl->GetActer().Act_GetAct(), eAct::Attack) << speed;
    leave();
  }
}

TEST_F(BattleCameras, WhoChoosesACommandSeesAllWhoLive) {
  for (Vec2 shape : {Vec2{1280, 960}, {1280, 720}, {1680, 720}})
    for (const std::vector<Enemy>& enemies :
         {std::vector<Enemy>{{HOUND}, {HOUND}, {HOUND}},
          {{SNAIL}, {SNAIL}, {SNAIL, 1}, {CRAB, 2}, {CRAB, 2}}}) {
      Screen::resize(static_cast<int>(shape.x), static_cast<int>(shape.y));
      meet(enemies);
      toughen();
      turnOf(EBB);
      expectToSeeEnemies("at first");
      keys({"Return", "Backspace"});
      expectToSeeEnemies("back from the targets");
      // With 1 HP left, the next attack kills. The view is then measured again at the following
      // command, when only the survivors count.
      btl->GetEny(0).Sts_HP_Set(1);
      keys({"Return", "Return"});
      until(B::TURN_CMD);
      EXPECT_FALSE(btl->GetEny(0).IsAlive());
      expectToSeeEnemies("after a kill");
      leave();
    }
}

TEST_F(BattleCameras, AFingerOnlySelectsWhatStillGlides) {
  GamePadManager::m_hardkey_enable = false;
  meet({{SNAIL}, {SNAIL}});
  toughen();
  turnOf(EBB);
  tap(object("base/attack"));
  // Returns as soon as the state is reached, without waiting for the glide, so the taps below land
  // while the cameras may still move.
  until(B::TURN_TGT_SEL);
  Object& snail = view->Windows().Eny_GetUI(0).GetBtn();
  tap(snail);
  EXPECT_TRUE(in(B::TURN_TGT_SEL));
  tap(snail);  // the one that it has chosen
  EXPECT_EQ(btl->GetActer().Act_GetAct(), eAct::Attack);
}

TEST_F(BattleCameras, TheCommandsOwnButtonNeedsNoPause) {
  GamePadManager::m_hardkey_enable = false;
  meet({{SNAIL}, {SNAIL}});
  toughen();
  turnOf(EBB);
  tap(object("base/attack"));
  until(B::TURN_TGT_SEL);
  tap(object("base/attack"));
  EXPECT_EQ(btl->GetActer().Act_GetAct(), eAct::Attack);
}

TEST_F(BattleCameras, ShowWhoeverIsStruck) {
  Screen::resize(1280, 960);
  meet({{SNAIL}, {SNAIL}, {CRAB, 1}, {HOUND, 2}, {HOUND, 2}});
  toughen();
  // Gives a skill the range that strikes the whole opposing side. Applied to the enemies' normal
  // skills and the allies' weapon skills, it makes one blow land on several at once, even across
  // platoons.
  auto hitsAll = [&](int skill) {
    edit(data->m_skl, skill).range = Util_Game::eSkl_Range::Eny_All;
  };
  for (const auto& eny : btl->m_enys) hitsAll(eny->Skl_GetNormalID());
  for (const auto& aly : btl->m_alys) hitsAll(aly->Get_Weapon().GetSkillID());
  until(B::TURN_CMD);
  click("bar/auto");
  std::set<std::string> unseen;
  const int turns = btl->GetTurnCnt(true, EBB);
  // Gathers faults at every step, and the set keeps each distinct one once. It ends after EBB has
  // had at least four more turns: from a count of 1, at 5.
  stepUntil(
      [&] {
        for (const std::string& fault : ScreenFit::unseenHits()) unseen.insert(fault);
        return btl->GetTurnCnt(true, EBB) > turns + 3;
      },
      200);
  EXPECT_EQ(unseen, std::set<std::string>{});
}

}  // namespace
