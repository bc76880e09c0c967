/*
 * Plays small effects through one manager that gives out integer handles, and checks how long
 * effects live, when they are seen and which calls reach them. A created effect waits until
 * Play_Waiting() starts it, then hides or destroys itself at its end if its Setup says so. Calls
 * name a category, and many a handle too. Handles are reused, so something still pending for an
 * old effect must not touch its successor.
 */
#include "frame/effects/effect_manager.h"

#include "characters/character_manager.h"
#include "data/audio/audio_manager.h"
#include "frame/windows/sys_mes_controller.h"
#include "progress/user_scene_manager.h"
#include "support/game_test.h"

namespace {

// The waits below fit these lengths at 60 frames a second: 0.6 s outlasts the 30 frames, 1.2 s the
// 60 and 0.3 s the 12.
constexpr const char* kEffect = R"(<effect>
  <part name="p"/>
  <action length="30"/><action length="60"/><action length="12"/>
</effect>)";

class EffectManagerTest : public GameTest {
 protected:
  // The initialiser of `root` runs before this body, so the object exists here; effects() is
  // usable once the manager has been added.
  EffectManagerTest() { root.add<EffectManager>(); }

  static EffectData& data(const std::string& xml = kEffect) {
    std::vector<uint8_t> bytes(xml.begin(), xml.end());
    return Assets::keep(EffectData::decode("test", bytes), "test");
  }
  int create(int ctrl, const EffectManager::Setup& setup = {}) {
    return effects().Create(ctrl, data(), setup);
  }
  static EffectManager& effects() { return *EffectManager::Instance(); }
  // The handle must be in use, as GetViewList() gives null for a free one.
  static EffectPlayer& player(int handle) { return *effects().GetViewList(handle)->GetRoot(); }
  static bool seen(int handle) { return !player(handle).hidden; }

  Object& root = Object::create("managers");
};

TEST_F(EffectManagerTest, HandlesStayWithTheirEffects) {
  int a = create(eCtrl::Btl), b = create(eCtrl::Btl), c = create(eCtrl::Btl);
  ASSERT_EQ((std::vector{a, b, c}), (std::vector{0, 1, 2}));
  Object* third = effects().GetEffectObject(c, eCtrl::Btl);
  effects().DataClear(b, eCtrl::Btl);
  EXPECT_EQ(effects().GetEffectObject(c, eCtrl::Btl), third);
  EXPECT_FALSE(effects().GetViewList(b));
  effects().SetScale(b, eCtrl::Btl, 3);  // a free handle does nothing
  EXPECT_EQ(create(eCtrl::Btl), b);

  effects().DataClear(eCtrl::All);
  EXPECT_EQ(create(eCtrl::Btl), 0);
}

TEST_F(EffectManagerTest, TheHandleOfAnEndedEffectIsGivenAwayFirst) {
  create(eCtrl::Btl);
  int ended = create(eCtrl::Btl, {.after_destroy = true}), free = create(eCtrl::Btl);
  effects().Play_Waiting(ended, eCtrl::Btl);
  wait(0.6);
  // The destroyed effect goes on answering that it has ended until its handle 1 is given to a new
  // one; then the answer turns false. Handle 2, freed later, is not taken yet.
  EXPECT_TRUE(effects().Play_EndCheck(ended, eCtrl::Btl));
  EXPECT_FALSE(effects().GetEffectObject(ended, eCtrl::Btl));
  effects().DataClear(free, eCtrl::Btl);
  EXPECT_EQ(create(eCtrl::Btl), ended);
  EXPECT_FALSE(effects().Play_EndCheck(ended, eCtrl::Btl));
}

TEST_F(EffectManagerTest, CategoriesReachTheirOwn) {
  const std::vector<int> all{eCtrl::All, eCtrl::Map, eCtrl::Btl, eCtrl::Evt_Map,
                             eCtrl::Evt_Map_Non_Destroy};
  struct Case {
    int clear;
    std::vector<int> left;
  };
  // An effect created under All goes with each category cleared here, even with Title, of which
  // there is none. Clearing Map also takes both Evt_Map kinds, while clearing Evt_Map leaves
  // Evt_Map_Non_Destroy alone.
  for (const Case& c :
       {Case{eCtrl::Map, {eCtrl::Btl}},
        Case{eCtrl::Evt_Map, {eCtrl::Map, eCtrl::Btl, eCtrl::Evt_Map_Non_Destroy}},
        Case{eCtrl::Title, {eCtrl::Map, eCtrl::Btl, eCtrl::Evt_Map, eCtrl::Evt_Map_Non_Destroy}},
        Case{eCtrl::All, {}}}) {
    for (int ctrl : all) create(ctrl);
    effects().DataClear(c.clear);
    std::vector<int> left;
    for (int handle = 0; handle < 5; ++handle)
      if (EffectViewCtrl* view = effects().GetViewList(handle)) left.push_back(view->m_ctrl);
    EXPECT_EQ(left, c.left) << "clearing " << c.clear;
    // Frees the handles, so that the next round gets 0 to 4 again.
    effects().DataClear(eCtrl::All);
  }
}

TEST_F(EffectManagerTest, WaitsForItsStartAndItsDelay) {
  int p = create(eCtrl::Btl, {.loop = true, .delay = 0.5f});
  step(5);
  EXPECT_FALSE(seen(p));
  effects().Play_Waiting(p, eCtrl::Title);  // somebody else's
  EXPECT_TRUE(effects().GetViewList(p)->m_is_waiting);
  effects().Play_Waiting(p, eCtrl::Btl);
  // The delay of 0.5 s runs from Play_Waiting(), not from Create(): nothing is seen after 0.4 s,
  // and the effect plays after 0.6 s.
  wait(0.4);
  EXPECT_FALSE(seen(p));
  wait(0.2);
  EXPECT_TRUE(seen(p) && player(p).playing());

  float before = player(p).time();
  effects().Play_Waiting(p, eCtrl::Btl);  // runs already
  step();
  EXPECT_GT(player(p).time(), before);
}

TEST_F(EffectManagerTest, AnEffectClearedDuringItsDelayStaysDead) {
  int old = create(eCtrl::Btl, {.delay = 0.5f});
  effects().Play_Waiting(old, eCtrl::Btl);
  effects().DataClear(eCtrl::Btl);
  // The delayed start was still pending when the old effect was cleared. The new one gets the same
  // handle and must not be started by it.
  int next = create(eCtrl::Btl);
  ASSERT_EQ(next, old);
  wait(1);
  EXPECT_FALSE(seen(next));

  int asked = create(eCtrl::Btl, {.delay = 0.5f});
  effects().Play_Waiting(asked, eCtrl::Btl);
  // A destroy request during the delay ends the effect before it has been seen at all.
  effects().RequestDestroy(asked, eCtrl::Btl);
  wait(0.6);
  EXPECT_TRUE(effects().Play_EndCheck(asked, eCtrl::Btl));
  EXPECT_FALSE(seen(asked));
}

TEST_F(EffectManagerTest, ReturnsFromATemporaryAction) {
  for (bool hide : {false, true}) {
    int p = create(eCtrl::Title,
                   {.action = 1, .loop = true, .after_destroy = !hide, .after_hide = hide});
    effects().Play_Waiting(p, eCtrl::Title);
    // Action 2 plays once and then gives way to action 1, which loops as the Setup asked. It ends
    // only after SetLoop() has taken the loop away.
    effects().SetAction(p, eCtrl::Title, 2, 1, false, true);
    EXPECT_TRUE(effects().EndWaitAtAction(p, eCtrl::Title, 2));
    wait(0.3);
    EXPECT_TRUE(effects().EndWaitAtAction(p, eCtrl::Title, 1));
    EXPECT_TRUE(player(p).loop);
    effects().SetLoop(p, eCtrl::Title, false);
    wait(1.2);
    EXPECT_TRUE(effects().Play_EndCheck(p, eCtrl::Title));
    EXPECT_EQ(effects().GetEffectObject(p, eCtrl::Title) != nullptr, hide);
    if (hide) {
      EXPECT_TRUE(seen(p));  // one that hid itself now keeps its last picture
    }
  }
}

TEST_F(EffectManagerTest, ADestroyRequestEndsATemporaryActionToo) {
  int p = create(eCtrl::Btl, {.loop = true, .after_destroy = true});
  effects().Play_Waiting(p, eCtrl::Btl);
  effects().SetAction(p, eCtrl::Btl, 2, 1, true, true);
  effects().RequestDestroy(p, eCtrl::Btl);
  wait(1);
  EXPECT_FALSE(effects().GetEffectObject(p, eCtrl::Btl));
}

TEST_F(EffectManagerTest, PausesWithAndWithoutANewBeginning) {
  int p = create(eCtrl::Btl, {.action = 1, .loop = true});
  effects().Play_Waiting(p, eCtrl::Btl);
  step(10);
  float time = player(p).time();
  // With true the effect keeps its place in time; with false it is hidden and starts from 0 when
  // it goes on. The first pair of calls takes the whole category, the second a single handle.
  effects().PauseOn(eCtrl::Btl, true);
  step(5);
  effects().PauseOff(eCtrl::Btl, true);
  EXPECT_FLOAT_EQ(player(p).time(), time);

  effects().PauseOn(p, eCtrl::Btl, false);
  EXPECT_FALSE(seen(p));
  effects().PauseOff(p, eCtrl::Btl, false);
  EXPECT_TRUE(seen(p));
  EXPECT_FLOAT_EQ(player(p).time(), 0);
}

TEST_F(EffectManagerTest, FadesOutOfSight) {
  int p = create(eCtrl::Btl);
  // The value is stored as given, but so little opacity counts as hidden; 2 is cut down to 1.
  effects().SetAlpha(p, eCtrl::Btl, 0.005f);
  EXPECT_FLOAT_EQ(effects().GetAlpha(p, eCtrl::Btl), 0.005f);
  EXPECT_FALSE(seen(p));
  effects().SetAlpha(p, eCtrl::Btl, 2);
  EXPECT_FLOAT_EQ(effects().GetAlpha(p, eCtrl::Btl), 1);
  EXPECT_TRUE(seen(p));
}

TEST_F(EffectManagerTest, FollowsTheLeaderPastForeignEffects) {
  create(eCtrl::Btl);
  int p = create(eCtrl::Evt_Map, {.loop = true});
  effects().Play_Waiting(p, eCtrl::Map);
  Object& leader = Object::create("leader");
  leader.setPosition({1, 1});
  root.add<CharacterManager>().m_main_ctrl = &leader.add<MainPlayerController>();
  effects().SetPosition(p, eCtrl::Map, {2, 1}, true);
  // The distance at this moment is kept: (2, 1) - (1, 1) = (1, 0), so a leader at (4, 2) takes the
  // effect to (5, 2). Calls for Map reach it although it was created under Evt_Map.
  effects().TrakingSet(p, eCtrl::Map, eTraking::Player, -1);
  leader.setPosition({4, 2});
  step();
  EXPECT_EQ(effects().GetPosition(p, eCtrl::Map), (Vec2{5, 2}));

  effects().TrakingPauseOn(p, eCtrl::Map);
  leader.setPosition({});
  step();
  EXPECT_EQ(effects().GetPosition(p, eCtrl::Map), (Vec2{5, 2}));
}

TEST_F(EffectManagerTest, MovesToAPlaceInTime) {
  int p = create(eCtrl::Btl);
  // The routine runs only when it is started on a component. Half of the 0.4 s brings x about half
  // way from 0 to 4, and at the end the target is met exactly.
  root.get<EffectManager>()->start(effects().MovePositionAtRoutine(p, eCtrl::Btl, {4, 2}, 0.4f));
  wait(0.2);
  EXPECT_NEAR(effects().GetPosition(p, eCtrl::Btl).x, 2, 0.2);
  wait(0.25);
  EXPECT_EQ(effects().GetPosition(p, eCtrl::Btl), (Vec2{4, 2}));
}

TEST_F(EffectManagerTest, AMissingEffectStillAnswers) {
  int handle = -1;
  // The handle comes later through the callback, even when loading fails. Such an effect counts as
  // ended from the start despite its loop, and playing it lets after_destroy remove it.
  effects().ResCreate([&](int p) { handle = p; }, eCtrl::Btl, "no_such",
                      {.loop = true, .after_destroy = true});
  EXPECT_EQ(handle, -1);
  stepUntil([&] { return handle != -1; });
  EXPECT_TRUE(effects().Play_EndCheck(handle, eCtrl::Btl));
  effects().Play_Waiting(handle, eCtrl::Btl);
  step(2);
  EXPECT_FALSE(effects().GetEffectObject(handle, eCtrl::Btl));
  expectError("can't load Effects_no_such");
}

TEST_F(EffectManagerTest, OneCallReachesAllOfACategory) {
  const int first = create(eCtrl::Btl, {.loop = true}), second = create(eCtrl::Btl, {.loop = true}),
            other = create(eCtrl::Title, {.loop = true});
  EffectManager& m = effects();
  auto view = [&](int p) -> EffectViewCtrl& { return *m.GetViewList(p); };
  struct Case {
    const char* name;
    std::function<void()> call;
    std::function<float(int handle)> value;
    float expected;
  };
  // 1 for tracking plus 2 for a pause, so 3 means tracking that is paused.
  auto follows = [&](int p) { return view(p).m_traking_enable + 2.0f * view(p).m_traking_pause; };
  const Case cases[] = {
      {"start", [&] { m.Play_Waiting(eCtrl::Btl); }, [&](int p) { return view(p).m_is_waiting; },
       0},
      {"pause", [&] { m.PauseOn(eCtrl::Btl, false); }, [](int p) { return seen(p); }, 0},
      {"go on", [&] { m.PauseOff(eCtrl::Btl, false); }, [](int p) { return seen(p); }, 1},
      {"opacity", [&] { m.SetAlpha(eCtrl::Btl, 0.5f); }, [](int p) { return player(p).opacity; },
       0.5f},
      {"tint",
       [&] {
         m.ColorOn(eCtrl::Btl, BlendMode::Normal, {1, 0, 0, 1});
       },
       [](int p) { return player(p).overlay.has_value(); }, 1},
      {"no tint", [&] { m.ColorOff(eCtrl::Btl); },
       [](int p) { return player(p).overlay.has_value(); }, 0},
      {"depth", [&] { m.OrderSet(eCtrl::Btl, 250); }, [&](int p) { return view(p).m_obj->depth(); },
       0.25f},
      {"follow", [&] { m.TrakingSet_All(eCtrl::Btl, eTraking::Camera, -1); }, follows, 1},
      {"stay", [&] { m.TrakingPauseOn(eCtrl::Btl); }, follows, 3},
      {"follow again", [&] { m.TrakingPauseOff(eCtrl::Btl); }, follows, 1},
      {"let go", [&] { m.TrakingRelease(eCtrl::Btl); }, follows, 0},
  };
  // The cases run in this order on the same effects and build on each other: going on, for
  // instance, needs the pause before it. The effect of the other category must keep its value
  // throughout.
  for (const Case& c : cases) {
    const float before = c.value(other);
    c.call();
    EXPECT_EQ(c.value(first), c.expected) << c.name;
    EXPECT_EQ(c.value(second), c.expected) << c.name;
    EXPECT_EQ(c.value(other), before) << c.name;
  }
}

TEST_F(EffectManagerTest, AnEndedEffectPlaysAgainElsewhere) {
  EffectManager& m = effects();
  const int p = create(eCtrl::Btl, {.after_hide = true});
  m.Play_Waiting(p, eCtrl::Btl);
  wait(0.6);
  ASSERT_TRUE(m.Play_EndCheck(p, eCtrl::Btl) && !seen(p));
  m.SetAction(p, eCtrl::Btl, 1);
  EXPECT_TRUE(!m.Play_EndCheck(p, eCtrl::Btl) && seen(p));
  EXPECT_TRUE(m.EndWaitAtAction(p, eCtrl::Btl, 1));

  for (const std::function<void()>& play :
       {std::function([&] {
          m.Play_UpdPosition(p, eCtrl::Btl, {3, 4});
        }),
        std::function([&] { m.Play_Restart(p, eCtrl::Btl); })}) {
    // The clock is first let past 5, so that the 0 afterwards proves a new start.
    step(10);
    EXPECT_GT(player(p).time(), 5);
    play();
    EXPECT_EQ(player(p).time(), 0);
  }
  // Shifting adds to the place set by Play_UpdPosition(): (3, 4) + (1, 1) = (4, 5). The scales
  // multiply per axis: 2 * 2 = 4 and 2 * 3 = 6.
  m.ShiftPosition(p, eCtrl::Btl, {1, 1});
  EXPECT_EQ(m.GetPosition(p, eCtrl::Btl), (Vec2{4, 5}));
  m.SetScale(p, eCtrl::Btl, 2);
  m.MulScale(p, eCtrl::Btl, {2, 3});
  EXPECT_EQ(m.GetEffectObject(p, eCtrl::Btl)->scale(), (Vec2{4, 6}));

  // From here on the effect no longer counts as Btl, so clearing Btl passes it by.
  m.ChangeCtrl(p, eCtrl::Btl, eCtrl::Menu);
  m.DataClear(eCtrl::Btl);
  EXPECT_TRUE(m.GetEffectObject(p, eCtrl::Menu));
}

}  // namespace
