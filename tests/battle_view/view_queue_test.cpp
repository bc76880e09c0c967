/*
 * Runs a queue by hand with steps that log their names. A dot closes each frame, so the log shows
 * which steps began together.
 */
#include "battle_view/steps/view_queue.h"

#include <gtest/gtest.h>

namespace {

class Queue : public testing::Test {
 protected:
  // It tells its name when it starts, and lasts so many frames; 0 is over at once.
  void add(char name, int frames, bool next_play, bool wait_to_finish) {
    queue.Add({eView::Wait, next_play, wait_to_finish, [=, this](bool init) mutable {
                 if (init) log += name;
                 return init ? frames == 0 : --frames == 0;
               }});
  }
  void play(int frames) {
    for (int i = 0; i < frames; ++i) {
      queue.ViewDataProc();
      log += '.';
    }
  }
  ViewQueue queue;
  std::string log;
};

TEST_F(Queue, StandsStillUntilItsHeadIsPermitted) {
  add('a', 0, true, false);
  play(2);
  EXPECT_EQ(log, "..");
  EXPECT_FALSE(queue.IsTurnProcessBack());
}

// b starts with a, whose next_play is set, and ends in the third frame. c is over at once, so d
// begins in that same frame. Only a, with its 9 frames, is left.
TEST_F(Queue, StepsStartWithOrAfterTheOneBefore) {
  add('a', 9, true, true);
  add('b', 3, false, true);
  add('c', 0, false, true);
  add('d', 1, false, true);
  queue.PermitHead();
  play(4);
  EXPECT_EQ(log, "ab..cd..");
  EXPECT_EQ(queue.List().size(), 1u);
}

TEST_F(Queue, OnlyStepsThatHaveToFinishHoldTheBattle) {
  add('a', 2, false, true);
  add('b', 9, false, false);
  queue.PermitHead();
  play(1);
  EXPECT_FALSE(queue.IsTurnProcessBack());
  play(1);
  EXPECT_TRUE(queue.IsTurnProcessBack());
  EXPECT_FALSE(queue.List().empty());
}

}  // namespace
