/*
 * Checks the windows, order bar, header and captions of a battle that is set up by stand rather
 * than played. Tests change the characters directly, call a window or queue a view through
 * View_Add, let settle or wait run it, and then read positions, fills and texts. A queued view may
 * take its goal from the battle, so the battle's values are set before the view is queued.
 */
#include "battle_view/stage_test.h"
#include "battle_view/windows/act_view_ext.h"
#include "data/battle_rules.h"

namespace {

using CombatantWindows = StageTest;
using eAct = BattleScene::eActView;

TEST_F(CombatantWindows, TheMiddleRowGrowsToBothSides) {
  constexpr int CENTER = Chr_Root::ePlatoon::CENTER, BACK = Chr_Root::ePlatoon::BACK;
  // The three in the centre spread to both sides of the origin, one step of (270, 140) apart. The
  // two at the back start at the origin and go on in one direction only.
  stand({{1, CENTER}, {1, CENTER}, {2, CENTER}, {1, BACK}, {1, BACK}});
  EXPECT_EQ(BattleWindows::Eny_GetWindowPos(*btl),
            (std::vector<Vec2>{{270, 140}, {0, 0}, {-270, -140}, {0, 0}, {-270, -140}}));
}

TEST_F(CombatantWindows, ABarDropsAtOnceAndFillsWithItsFigure) {
  stand();
  Chr_Aly& aly = btl->GetAly(0);
  PlayerUIController& ui = view->Windows().Aly_GetUI(0);
  const Image& bar = *ui.GetHpRoot().find("gauge/bar")->get<Image>();
  aly.m_hp_max = 1000;
  ui.HP_SetMaxVal();
  struct Case {
    int from, to;
    float halfway, end;
  };
  // Of 1000 HP, a fall from 500 to 200 shows about 350 as figure after half a second, but the bar
  // is already at 0.2. A rise from 200 to 600 has both halfway, at 400 and 0.4. With 1 HP left the
  // bar stays at 0.05 instead of 0.001, so a living ally's bar does not look empty.
  for (const Case& c :
       {Case{500, 200, 0.2f, 0.2f}, Case{200, 600, 0.4f, 0.6f}, Case{40, 1, 0.05f, 0.05f}}) {
    // Puts figure and bar back to the start of the case. The update below is given only the slot
    // and the duration, so the new HP has to be in the battle before it is queued.
    ui.HP_SetCurVal(c.from, c.from, c.from);
    aly.Sts_HP_Set(c.to);
    view->View_Add(false, true).AlyUI_HpUpdate(0, 1);
    play();
    wait(0.5);
    EXPECT_NEAR(ui.HP_GetCurVal(), (c.from + c.to) / 2, 20);
    EXPECT_NEAR(bar.fill, c.halfway, 0.02);
    settle();
    EXPECT_EQ(ui.HP_GetCurVal(), c.to);
    EXPECT_FLOAT_EQ(bar.fill, c.end);
  }
  // A maximum of 0 gives an empty gauge instead of a division by zero.
  EXPECT_EQ(CharaUIController::GaugeRate(5, 0, false), 0);
}

TEST_F(CombatantWindows, AFaceThatWasMovedAndScaledComesBackFromItsSmallForm) {
  stand();
  PlayerUIController& ui = view->Windows().Aly_GetUI(0);
  Object& face = *ui.object().find("portrait/face");
  // A later sibling under the window, which the face has to pass when it is ordered last.
  Object& other = Object::create("other", &ui.object());
  ui.ScaleChange(1, 3);
  ui.ScaleChange(0.2f, 1.5f);
  wait(0.5);
  EXPECT_EQ(face.scale(), (Vec2{1.5f, 1.5f})) << "the later change replaces the earlier one";
  ui.ChrImgSetPos({10, 20});
  ui.ChrImgAddPos({5, 0});
  EXPECT_EQ(face.position(), (Vec2{15, 20}));
  // Kept in world space, because the local position changes its meaning once the face has another
  // parent.
  const Vec2 place = face.worldPosition();
  ui.ChrImgSetParent(ui.object());
  ui.ChrImgOrderLast();
  EXPECT_GT(face.index(), other.index());

  view->View_Add(false, true).AlyUI_TurnSmallOn(0.1f);
  settle();
  EXPECT_EQ(face.scale(), (Vec2{0.8f, 0.8f}));
  view->View_Add(false, true).AlyUI_TurnSmallOff(0.1f);
  // Queued before the same settle as the return from the small form. Neither may leave an offset:
  // the face has to be back at its old place and at scale 1.5, not 1.
  view->View_Add(false, true).AlyUI_Shake(0, 0, 0.1f);
  settle();
  EXPECT_EQ(face.scale(), (Vec2{1.5f, 1.5f}));
  EXPECT_NEAR(face.worldPosition().x, place.x, 0.01);
  EXPECT_NEAR(face.worldPosition().y, place.y, 0.01);
}

TEST_F(CombatantWindows, AnEnemyThatTakesAnothersPlaceStandsThere) {
  stand();
  EnemyUIController& ui = view->Windows().Eny_GetUI(0);
  const Vec2 first = ui.GetEnyEffGuide();
  // Changes the row behind the enemy in this slot, as if one with another vertical correction had
  // moved in. The guide must keep the place it was first given. The data is const for the battle,
  // hence the cast.
  const_cast<EnemyRow&>(data->m_eny[btl->GetEny(0).GetID()]).y_cor_pos = 900;
  ui.SetEnyEffGuide(btl->GetEny(0));
  EXPECT_EQ(ui.GetEnyEffGuide(), first);
}

TEST_F(CombatantWindows, StatusesThatDoNotFitComeInPages) {
  stand();
  for (int buf : {eBuf::Fire, eBuf::Oil, eBuf::Acid, eBuf::Stun, eBuf::Auto_Recovery})
    btl->GetEny(0).Buf_Add(*btl, buf, 3 + Chr_Root::BUF_RST_SKIP, {.val = 10});
  settle();
  const Object& icons = *view->Windows().Eny_GetUI(0).object().find("statuses");
  // Five statuses share four places, so a page of four is followed by one with the single
  // remaining icon. The second 4 proves that the pages start over.
  for (size_t shown : {4, 1, 4})
    stepUntil([&] { return icons.allBelow<Image>().size() == shown; }, 2);
}

TEST_F(CombatantWindows, TheOrderBarFollowsTheCountersButNotOfWhoActs) {
  stand();
  Btl_Order& order = view->Order_GetCtrl();
  auto x = [&](bool aly) { return order.Node(aly, 0).object().worldPosition().x; };
  btl->GetAly(0).Sts_Acter_Proc_Counter_Set(30);
  btl->GetEny(0).Sts_Acter_Proc_Counter_Set(1000);
  order.Node_MoveAll();
  EXPECT_LT(x(false), x(true));
  // Sends the ally's node to the end, as for one who acts. Its counter stays at 30 against the
  // enemy's 1000, so if Node_MoveAll placed it by counter again, it would return behind the enemy
  // and the last check would fail.
  view->View_Add(false, true).OrderNodeUI_MoveToEnd(true, 0, 0.1f);
  settle();
  order.Node_MoveAll();
  EXPECT_LT(x(true), x(false));
}

TEST_F(CombatantWindows, ATouchReachesOnlyTheSideThatIsSeenThere) {
  stand();
  // Enables the buttons of both sides, so that the side that is not looked at could answer as
  // well.
  view->Windows().ForAll([](CharaUIController& ui) { ui.SetBtnEnable(true); });
  for (bool aly : {false, true}) {
    view->View_Add(false, true).Camera_Move_Tgt(aly, 1, 0.2f);
    settle();
    const Camera& camera = view->Cameras().GetCamera(aly);
    // Finds the screen point at which this side's camera shows slot 1 and asks what a touch there
    // reaches. The first hit must be that character's button, and all further hits must lie on the
    // same layer, so none belongs to the other side.
    const auto touched = Canvas::touchedAt(camera.worldToScreen(view->Windows().GetPos(aly, 1)));
    ASSERT_FALSE(touched.empty());
    EXPECT_EQ(&touched[0]->object(), &view->Windows().GetChrUI(aly, 1).GetBtn());
    for (const Graphic* graphic : touched)
      EXPECT_EQ(graphic->object().layer, touched[0]->object().layer);
  }
}

TEST_F(CombatantWindows, FitInBothLanguages) {
  for (int language : {eLocaleLanguage::JP, eLocaleLanguage::EN}) {
    speak(language);
    stand({{0}});
    btl->ForAll([&](Chr_Root& chr) {
      chr.Buf_Add(*btl, eBuf::Fire, 3 + Chr_Root::BUF_RST_SKIP, {.val = 10});
    });
    // Five digits make a wide figure, which is a harder test of the fit than ordinary HP.
    view->Windows().Aly_GetUI(0).HP_SetCurVal(99999, 0, 0);
    view->View_Add(false, true).HeadMsg_ShowOnly(btl->GetEny(0).GetName(), 0.1f, 0);
    settle();
    view->Windows().Eny_SetAllCursolEnable(true);
    expectFit();
  }
}

TEST_F(CombatantWindows, AnAnnouncementWidensWithItsText) {
  stand();
  HeaderMessage& header = view->Header();
  const Text& text = *header.object().below<Text>(true);
  const Object& banner = header.object().below<Group>(true)->object();
  // A short text keeps the banner at its least width of 800, while 40 wide letters stretch it to
  // the text's own width plus 300. Registering alone shows nothing yet: the alpha is still 0.
  header.HeaderMes_Register("low tide", true);
  EXPECT_EQ(banner.size().x, 800);
  EXPECT_EQ(header.HeaderMes_GetAlpha(), 0);
  header.HeaderMes_Register(std::string(40, 'm'), true);
  EXPECT_FLOAT_EQ(banner.size().x, text.preferredWidth() + 300);
}

TEST_F(CombatantWindows, CaptionsNameWhatHappens) {
  speak(eLocaleLanguage::EN);
  struct Case {
    int kind, val, val2;
    std::string text;
    int icon = -1;
  };
  // The expected name and icon come from the data tables where there is a row to ask. For a
  // changed status the second value gives the direction, 1 up and 0 down. A combo without a name
  // and an act of None yield an empty caption, and an icon of -1 means that there is none.
  for (const Case& c : {Case{eAct::Skl, 0, 0, data->Skl_GetName(0), data->Skl_GetIcon(0)},
                        {eAct::AtkNormal_Eqp, 1, 1, data->Eqp_GetName(EquipmentRow::Wpn_G, 1),
                         data->Eqp_GetIcon(EquipmentRow::Wpn_G, 1)},
                        {eAct::Item, 0, 0, data->Matl_GetName(0), data->Matl_GetIcon(0)},
                        {eAct::Guard, 0, 0, "DEF", 99},
                        {eAct::Buf_Sts_UP, 1, 1, eSklEff_Ext::GetFlgStsName(1) + "Increase"},
                        {eAct::Buf_Sts_UP, 1, 0, eSklEff_Ext::GetFlgStsName(1) + "Reduction"},
                        {eAct::Combo, 2, 0, "Pulverize"},
                        {eAct::Combo, 6, 0, ""},
                        {eAct::Cool_Time, 0, 0, "CT Down"},
                        {eAct::Act_Counter, 1, 0, "Turn Points Up"},
                        {eAct::None, 0, 0, ""}}) {
    EXPECT_EQ(eActView_Ext::GetName(c.kind, c.val, c.val2), c.text);
    EXPECT_EQ(eActView_Ext::GetIcon(c.kind, c.val, c.val2), c.icon) << c.text;
  }
  // English is still spoken here, so the Japanese bracket must not turn up in the caption.
  EXPECT_EQ(eActView_Ext::GetName(eAct::Buf_Disable, eBuf::Stun, 0).find("【"), std::string::npos);
  EXPECT_FALSE(eActView_Ext::GetSubIcon(eAct::AtkNormal_Eqp, -1, 0));
}

}  // namespace
