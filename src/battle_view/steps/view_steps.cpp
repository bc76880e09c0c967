/*
 * Builds every step from a few shapes that turn simple callbacks into the one proc a step has. The
 * permitting call runs the start action, and later calls show progress until the proc returns
 * true.
 */
#include "battle_view/battle_view.h"
#include "core/util_math.h"
#include "engine/base/clock.h"

void ViewSteps::Add(int kind, cViewData::Proc proc) {
  m_view.Queue().Add({kind, m_next_play, m_wait_to_finish, std::move(proc)});
}

void ViewSteps::Once(int kind, Start work) {
  Add(kind, [work = std::move(work)](bool) {
    if (work) work();
    return true;
  });
}

void ViewSteps::Until(int kind, Start start, std::function<bool()> over) {
  Add(kind, [start = std::move(start), over = std::move(over)](bool init) {
    if (init && start) start();
    // The end is never asked for in the permitting call, so the start action has always run before
    // it.
    return !init && over();
  });
}

void ViewSteps::Timed(int kind, float time, Show show, Start start,
                      std::function<float()> head_start) {
  Add(kind, [time, show = std::move(show), start = std::move(start),
             head_start = std::move(head_start), end = 0.0](bool init) mutable {
    if (init) {
      // Set on permission, so time spent waiting in the queue doesn't count.
      end = Time::now() + time - (head_start ? head_start() : 0);
      if (start) start();
      return false;
    }
    const float rest = Util::RestRate(end, Time::now(), time);
    if (show) show(1 - rest);
    return rest <= 0;
  });
}

void ViewSteps::Staggered(int kind, float time, float delay, std::function<int()> start,
                          std::function<void(int, float)> show, Start end) {
  Add(kind, [=, begin = 0.0, count = 0, arrived = 0](bool init) mutable {
    if (init) {
      count = start();
      begin = Time::now();
      return false;
    }
    const auto passed = static_cast<float>(Time::now() - begin);
    // Delays grow with i, so things arrive in order and the number arrived is also the first index
    // still moving. This needs a delay that isn't negative.
    for (int i = arrived; i < count; ++i) {
      const float offset = delay * static_cast<float>(i);
      if (passed < offset) continue;
      const float rate = time <= 0 || passed >= offset + time ? 1 : passed / (offset + time);
      show(i, rate);
      if (rate >= 1) ++arrived;
    }
    if (arrived >= count && end) end();
    return arrived >= count;
  });
}

void ViewSteps::Counted(int kind, float time, std::function<sCount()> start,
                        std::function<void(int, sCount)> show) {
  auto count = std::make_shared<sCount>();
  Timed(
      kind, time,
      [count, show = std::move(show)](float rate) {
        const auto [from, to] = *count;
        if (rate >= 1) return show(to, {to, to});
        // Counting from 100 to 40, a rate of 0.75 shows 40 + 15 = 55. The last frame passes the
        // goal as both ends of the count.
        show(to + TruncToInt((1 - rate) * static_cast<float>(from - to)), *count);
      },
      [count, start = std::move(start)] { *count = start(); });
}
