/*
 * Writes the records of a turn by hand and checks the steps, the timing and the resting state that
 * come of them. Registering an effect returns an entry, and the numbers name that entry to appear
 * on the effect's events, so the effect is registered first and its timeline is set before that.
 * ViewCtrl_Proc turns the records into queued steps without playing them, which lets a test read
 * the queue; play and settle let them run. Other tests fell, revive or change fighters and check
 * that figures, windows and battle agree.
 */
#include "battle_view/stage_test.h"
#include "frame/scenes/fade_manager.h"

namespace {

class Turn : public StageTest {
 protected:
  Turn() { stand(); }
  TurnRecords& records() { return btl->m_records; }
};

TEST_F(Turn, AnAttackIsToldInItsOrder) {
  timeline(EFF_HIT, "<effect><action length='9'/></effect>");
  // The records go in back to front: the hit with its proc_order of 5 first, the attacker's motion
  // and the guard caption last. The queue must still show the caption before Eff_Play and
  // Num_Play.
  const int entry = records().ViewCtrl_Eff_Register(false, 0, EFF_HIT, {.proc_order = 5});
  records().ViewCtrl_Add_HpUI(false, 0, 5);
  records().ViewCtrl_Num_Register(false, 0, 7, eNum::Dmg, {.eff_entry = entry, .proc_order = 5});
  records().ViewCtrl_Add_ChrDmg(false, 0, false, 5);
  records().ViewCtrl_Add_ChrAct(true, 0, ConstantName::ALY_MOTION_ATK_MAIN);
  records().TurnView_Add_ActView(true, 0, BattleScene::eActView::Guard, {});
  view->ViewCtrl_Proc();
  EXPECT_FALSE(view->ViewCtrl_IsNowWait());
  EXPECT_TRUE(records().List().empty());
  // The whole queue is compared, in order and before anything is played, so a step added to or
  // dropped from an attack has to be changed here too.
  EXPECT_EQ(queued(),
            (std::vector<int>{eView::Camera_Move, eView::Camera_Move_Tgt, eView::ActView_Show,
                              eView::Audio_SE_Play, eView::Eff_Change, eView::Eff_WaitToPlayEnd,
                              eView::Camera_Move, eView::Camera_Move_Pos,  // the actor
                              eView::Camera_Move, eView::Camera_Move_Pos,  // the target
                              eView::Eff_Play, eView::Eff_Change, eView::Eff_WaitToPlayEnd,
                              eView::Eff_WaitToPlayEnd, eView::Num_Play, eView::EnyUI_HPUpdate,
                              eView::Num_WaitToEnd}));
  settle();
  EXPECT_NEAR(view->Cameras().GetViewCenter(false).x, view->Windows().GetPos(false, 0).x, 0.01);
  EXPECT_GT(view->Cameras().GetCamera(false).viewport.w, 0.69f);
}

TEST_F(Turn, TheStateWaitsForEffectsThatAreStillLoading) {
  records().ViewCtrl_Eff_Register(false, 0, EFF_HIT, {});
  view->ViewCtrl_Proc();
  EXPECT_TRUE(view->ViewCtrl_IsNowWait());
  // A record that arrives while the first effect is still loading has to join the same batch. That
  // is why two Eff_Play steps are counted once the wait is over.
  records().ViewCtrl_Eff_Register(false, 1, EFF_HIT + 1, {});
  play();
  stepUntil([&] { return !view->ViewCtrl_IsNowWait(); });
  EXPECT_EQ(std::ranges::count(queued(), eView::Eff_Play), 2);
}

TEST_F(Turn, NumbersComeHitByHitAlsoWhenACaptionFollows) {
  // Four events for three hits, so the last event finds no number left. The events lie 8 frames
  // apart at 60 a second, about 0.133 seconds, and the checks below allow 0.04 either way.
  timeline(EFF_HIT,
           "<effect><action length='40'><event time='6' number='0'/><event time='14' number='0'/>"
           "<event time='22' number='0'/><event time='30' number='0'/></action></effect>");
  const int entry = records().ViewCtrl_Eff_Register(false, 0, EFF_HIT, {});
  for (int hit = 0; hit < 3; ++hit)
    records().ViewCtrl_Num_Register(false, 0, 7, eNum::Dmg, {.eff_entry = entry, .digit = hit});
  records().TurnView_Add_ActView(false, 0, BattleScene::eActView::Buf,
                                 {.id = 0, .proc_order = 100});
  play();
  std::vector<uint64_t> frames;
  // A 7 is one digit, so the count of digits on show is the count of hits that have landed. The
  // caption with proc_order 100 must not make them come together.
  for (int shown = 1; shown <= 3; ++shown) {
    stepUntil([&] { return digits(false) == shown; }, 2);
    frames.push_back(Time::frame());
  }
  EXPECT_NEAR((frames[1] - frames[0]) * Time::delta(), 8 / 60.0, 0.04);
  EXPECT_NEAR((frames[2] - frames[1]) * Time::delta(), 8 / 60.0, 0.04);
  settle();
  EXPECT_EQ(digits(false), 0);
}

TEST_F(Turn, ACriticalHitShakesTheStageAndTakesItsLabelAlong) {
  const int entry = records().ViewCtrl_Eff_Register(true, 0, EFF_HIT, {});
  records().ViewCtrl_Num_Register(true, 0, 120, eNum::Dmg, {.eff_entry = entry, .is_cr = true});
  play();
  // 120 has three digits and the label of a critical hit counts as a fourth. The shake has to be
  // running by the time they are seen.
  stepUntil([&] { return digits(true) == 4; });
  EXPECT_TRUE(view->Shake().Shake_ProcEndWait());
  settle();
  EXPECT_EQ(digits(true), 0);
  EXPECT_TRUE(view->GetNumberCtrl(true).IsPlayEnd());
  EXPECT_EQ(object("Allies/zoom/shake").position(), Vec2{});
}

TEST_F(Turn, AMotionSetsOffTheEffectThatIsTiedToIt) {
  const int motion = records().ViewCtrl_Add_ChrAct(true, 0, ConstantName::ALY_MOTION_ATK_MAIN);
  timeline(EFF_HIT, "<effect><action length='9'><event time='0' number='0'/></action></effect>");
  // The motion's entry ties the effect to it. The attacker must still be in that motion when the
  // digit appears, which shows that the effect runs alongside it and does not wait for its end.
  const int entry =
      records().ViewCtrl_Eff_Register(false, 0, EFF_HIT, {.ac_entry_id = motion, .proc_order = 2});
  records().ViewCtrl_Num_Register(false, 0, 7, eNum::Dmg, {.eff_entry = entry, .proc_order = 2});
  play();
  stepUntil([&] { return digits(false) == 1; });
  EXPECT_EQ(player(view->Figures().Aly_GetEff(0)).action(), ConstantName::ALY_MOTION_ATK_MAIN);
}

TEST_F(Turn, WhoIsHurtTwiceInARowComesBackToRest) {
  const int figure = view->Figures().Aly_GetEff(0);
  // The second change can find the figure still in action 1. Going back to whatever was playing
  // would then leave it there, so restoring has to lead to action 0.
  for (int i = 0; i < 2; ++i)
    view->View_Add(false, true).Eff_Change(figure, 1, 1, {.restore = true});
  settle();
  wait(1);
  EXPECT_EQ(player(figure).action(), 0);
  EXPECT_TRUE(player(figure).playing());
}

TEST_F(Turn, TheFallenVanishLeaveNoStepBehindAndCanRiseAgain) {
  for (bool aly : {true, false}) {
    Chr_Root& chr = btl->GetChr(aly, 0);
    // The reference is kept through death and revival: a fallen figure is turned invisible, not
    // removed, and the same one has to come back in its looping action 0.
    const EffectPlayer& figure = player(view->Figures().GetEff(aly, 0));
    hurt(chr, 9999);
    play();
    until(BattleScene::TURN_FINISH_AFTER);
    chr.Check_Dead(*btl);
    btl->Psv_Clear_ProcList();
    settle();
    EXPECT_EQ(figure.opacity, 0);
    EXPECT_EQ(Group::opacityOf(view->Order_GetCtrl().Node(aly, 0).object()), 0);

    chr.Calc_Revival(*btl, 50, 2);
    settle();
    EXPECT_EQ(figure.opacity, 1);
    EXPECT_TRUE(figure.action() == 0 && figure.loop && figure.playing());
    EXPECT_EQ(Group::opacityOf(view->Order_GetCtrl().Node(aly, 0).object()), 1);
  }
}

TEST_F(Turn, ABrokenMachineLeavesItsRiderStanding) {
  hurt(btl->GetAly(1), 9999);
  view->ViewCtrl_Proc();
  btl->Calc_Turn_Dead(BattleScene::TURN_FINISH_AFTER);
  until(BattleScene::TURN_FINISH_AFTER);
  settle();
  // An ally who rides has two figures. Losing the machine hides only that one and brings out the
  // HP part of the window.
  EXPECT_FALSE(player(view->Figures().Aly_GetEff(1, BattleScene::ALY_EFF_HUMAN)).hidden);
  EXPECT_TRUE(player(view->Figures().Aly_GetEff(1, BattleScene::ALY_EFF_VARNEK)).hidden);
  EXPECT_TRUE(view->Windows().Aly_GetUI(1).GetHpRoot().isActive());
}

TEST_F(Turn, ACaptionIsWhatChangesACounter) {
  struct Case {
    int amount;
    float result;
  };
  // The id of this caption is the amount to add. From 40, 30 more gives 70, and -150 would give
  // -110 but stops at 0.
  for (const Case& c : {Case{30, 70}, Case{-150, 0}}) {
    btl->GetEny(1).Sts_Acter_Proc_Counter_Set(40);
    records().TurnView_Add_ActView(false, 1, BattleScene::eActView::Act_Counter, {.id = c.amount});
    settle();
    EXPECT_FLOAT_EQ(btl->GetEny(1).Sts_Acter_Proc_Counter_Get(), c.result);
  }
}

TEST_F(Turn, ABombGoesOffBeforeTheNextState) {
  Chr_Eny& eny = btl->GetEny(1);
  const int hp = eny.Sts_HP_Get();
  eny.Buf_Add(*btl, eBuf::Bomb, 3 + Chr_Root::BUF_RST_SKIP, {.val = 10, .user = &btl->GetAly(0)});
  eny.Buf_TurnLost(eBuf::Bomb);
  btl->RequestTurnChange(BattleScene::TURN_FINISH_AFTER);
  // The requested state is put off: the battle passes through TURN_VIEW first, so that the bomb's
  // damage is seen and counted before the turn goes on.
  EXPECT_EQ(btl->m_turn_state, BattleScene::TURN_VIEW);
  stepUntil([&] { return !btl->m_act_entry_wait && btl->m_turn_state != BattleScene::TURN_VIEW; });
  EXPECT_LT(eny.Sts_HP_Get(), hp);
  EXPECT_EQ(view->Windows().Eny_GetUI(1).HP_GetCurVal(), eny.Sts_HP_Get());
}

TEST_F(Turn, AFadeThatIsCutOffDoesNotHoldTheBattle) {
  view->View_Add(false, true).Fad_In(5, {0, 0, 0, 1});
  play();
  step(2);
  // This fade takes over from the queued one, which would last 5. The battle has to get on within
  // 1, so the queued step must notice that its own fade is gone.
  FadeManager::Instance()->FadeIn(0.1f);
  until(BattleScene::TURN_FINISH_AFTER, 1);
}

TEST_F(Turn, TimelinesZoomAndShakeByLevelsThatExist) {
  const Object& stage = object("Enemies/zoom");
  struct Case {
    const char* event;
    float zoom;
    bool shakes;
  };
  const auto& rates = view->Look().m_zoomValues;
  // The first figure of the text picks the level: 21 gives rates[2], while 91 asks for a level
  // that does not exist and changes nothing, as does a missing text. The 4 stands right after the
  // case that zooms and has to find the scale at 1 again.
  for (const Case& c :
       {Case{"number='3' text='91'", 1}, Case{"number='3'", 1}, Case{"number='2' text='9'", 1},
        Case{"number='2'", 1}, Case{"number='2' text='2'", 1, true},
        Case{"number='3' text='21'", rates[2]}, Case{"number='4'", 1}}) {
    timeline(
        EFF_HIT,
        fmt::format("<effect><action length='20'><event time='1' {}/></action></effect>", c.event));
    records().ViewCtrl_Eff_Register(false, 0, EFF_HIT, {});
    settle();
    EXPECT_FLOAT_EQ(stage.scale().x, c.zoom) << c.event;
    EXPECT_EQ(view->Shake().Shake_ProcEndWait(), c.shakes) << c.event;
    // A shake outlasts the steps, so it gets time to die down before the next case expects
    // stillness.
    wait(1);
  }
}

TEST_F(Turn, AZoomBeginsWhereTheLastOneGotTo) {
  const Object& stage = object("Enemies/zoom");
  view->Pinchi().Pinchi_RequestProc(2, ePinchi_Tgt::Center, {});
  step();
  const float reached = stage.scale().x;
  // No frame passes between this request and the check: a new zoom must start from the scale
  // reached halfway, without a jump.
  view->Pinchi().Pinchi_RequestProc(-1, ePinchi_Tgt::OFF, {});
  EXPECT_NEAR(stage.scale().x, reached, 0.001);
}

TEST_F(Turn, TheLearningEffectFliesToTheLearnerAndTellsHim) {
  timeline(EFF_HIT,
           "<effect><action length='60'><event time='1' number='100'/>"
           "<event time='50' number='101'/></action></effect>");
  btl->m_learn_user_p = 2;
  const int handle = view->Effects().Effect_Create(EFF_HIT, true, {});
  BattleEffects::Effect_Play(handle);
  stepUntil([&] { return btl->m_learn_sys_mes; });
  EXPECT_NEAR(BattleEffects::Effect_GetPos(handle).x, view->Windows().GetPos(true, 2).x, 0.01);
}

// Zero still gives one digit, and the sign is dropped: -350 becomes 0, 5, 3.
TEST(Numbers, AreSplitFromTheLastDigit) {
  EXPECT_EQ(BattleNumberCreator::DivisionNumber(0), std::vector{0});
  EXPECT_EQ(BattleNumberCreator::DivisionNumber(-350), (std::vector{0, 5, 3}));
  EXPECT_EQ(BattleNumberCreator::DivisionNumber(TurnRecords::NUMBER_KIND_CR), std::vector{1});
}

}  // namespace
