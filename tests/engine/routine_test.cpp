/*
 * Checks coroutines that a component runs over frames, and the same Routine type stepped by hand
 * without an engine. Owner writes a trace from inside its routines, so a test can compare which
 * steps ran and in what order. The RunningRoutine returned by start turns false as soon as the
 * routine has ended, been stopped or been refused.
 */
#include <gtest/gtest.h>

#include "support/game_test.h"

namespace {
struct Owner final : Component {
  std::string trace;
  RunningRoutine up, down;

  // The name is taken by value because the coroutine outlives the call. A reference to the
  // caller's temporary would dangle after the first co_yield.
  Routine count(std::string name, int steps) {
    for (int i = 0; i < steps; ++i) {
      trace += name + std::to_string(i) + " ";
      co_yield Wait::frame();
    }
  }
  // Each direction ends the other one, also from inside its own step.
  Routine climb(bool upwards, bool turn) {
    trace += upwards ? "up " : "down ";
    co_yield Wait::frame();
    // With turn set, the routine stops itself while it is running. It still goes on to its next
    // co_yield, so "turned " is written, but it is never resumed and "top " doesn't appear. The
    // new routine takes its first step inside start, which puts "down " before "turned ".
    if (turn) {
      (upwards ? up : down).stop();
      (upwards ? down : up) = start(climb(!upwards, false));
      trace += "turned ";
    }
    co_yield Wait::frame();
    trace += upwards ? "top " : "bottom ";
  }
  std::string take() { return std::exchange(trace, ""); }
};

class RoutineTest : public GameTest {
 protected:
  Owner& owner = Object::create("owner").add<Owner>();
};

TEST_F(RoutineTest, TakesItsFirstStepAtOnceThenOneAFrame) {
  RunningRoutine running = owner.start(owner.count("a", 2));
  EXPECT_EQ(owner.take(), "a0 ");
  step();
  EXPECT_EQ(owner.take(), "a1 ");
  EXPECT_TRUE(running);
  step();
  EXPECT_FALSE(running);
  EXPECT_FALSE(owner.start(owner.count("b", 0))) << "it ended within the call";
}

TEST_F(RoutineTest, WaitsForFramesAndTimes) {
  auto waits = [](Wait wait, bool* done) -> Routine {
    co_yield wait;
    *done = true;
  };
  struct Case {
    Wait wait;
    int frames;
    float scale;
  };
  // A frame lasts 1/60 s, so 0.1 s takes 6 frames. At half speed 0.5 s of game time takes 60, and
  // realSeconds passes even at scale 0.
  const Case cases[] = {{Wait::frame(), 1, 1},
                        {Wait::frames(5), 5, 1},
                        {Wait::seconds(0.1f), 6, 1},
                        {Wait::seconds(0.5f), 60, 0.5f},
                        {Wait::realSeconds(1), 60, 0}};
  for (auto& c : cases) {
    Time::setScale(c.scale);
    bool done = false;
    owner.start(waits(c.wait, &done));
    step(c.frames - 1);
    EXPECT_FALSE(done) << c.frames;
    step();
    EXPECT_TRUE(done) << c.frames;
  }
}

TEST_F(RoutineTest, MayStopItselfAndStartItsOpposite) {
  owner.up = owner.start(owner.climb(true, true));
  step(4);
  EXPECT_EQ(owner.take(), "up down turned bottom ");
  EXPECT_FALSE(owner.up);
  EXPECT_FALSE(owner.down);
}

TEST_F(RoutineTest, EndsWithItsOwnerAndIsRefusedOnAnInactiveObject) {
  RunningRoutine a = owner.start(owner.count("a", 9));
  owner.object().setActive(false);
  EXPECT_FALSE(a);
  EXPECT_FALSE(owner.start(owner.count("b", 9)));
  owner.object().setActive(true);
  RunningRoutine c = owner.start(owner.count("c", 9));
  owner.stopRoutines();
  EXPECT_FALSE(c);
  RunningRoutine d = owner.start(owner.count("d", 9));
  // The object itself goes later, at the end of a frame, but its routines end within this call.
  owner.object().destroy();
  EXPECT_FALSE(d);
  step(2);
}

// b has three steps, so it is still under way after the frame in which the other one throws.
TEST_F(RoutineTest, AnErrorEndsOnlyThatRoutine) {
  auto broken = []() -> Routine {
    co_yield Wait::frame();
    throw std::runtime_error("broken");
  };
  RunningRoutine a = owner.start(broken()), b = owner.start(owner.count("b", 3));
  step();
  EXPECT_FALSE(a);
  EXPECT_TRUE(b);
  expectError("Owner of owner, routine: broken");
}

TEST(Routine, IsDrivenByACaller) {
  auto part = [](float from) -> Routine {
    co_yield from;
    co_yield Wait::seconds(5);
    co_yield from + 0.25f;
  };
  // The lambda's captures live in the closure and not in the coroutine, so whole has to outlive
  // the routines made from it.
  auto whole = [part]() -> Routine {
    co_yield part(0);
    co_yield part(0.5f);
  };
  std::vector<float> values;
  Routine run = whole();
  while (run.step()) values.push_back(run.value());
  // A nested routine hands its values through without adding one of its own. A wait reads as 0 and
  // takes one step, since no clock runs here: part(0.5f) gives 0.5, 0, 0.75.
  EXPECT_EQ(values, (std::vector<float>{0, 0, 0.25f, 0.5f, 0, 0.75f}));
  EXPECT_TRUE(run.done());
  EXPECT_FALSE(run.step());

  Routine other = whole();
  other.finish();
  EXPECT_TRUE(other.done());
}
}  // namespace
