/*
 * Runs tasks on up to three threads, which are started one by one as tasks are added. The queue
 * holds weak pointers, so a task whose owner has let go is skipped. Task::finish() is the way in
 * for workers and waiting callers alike: call_once lets one of them run it while the other waits.
 */
#include "engine/base/background.h"

#include <SDL_thread.h>

#include <condition_variable>
#include <deque>
#include <thread>
#include <utility>
#include <vector>

namespace {
// Enough to keep the processor busy, few enough not to take all of it from the game.
constexpr size_t kThreads = 3;
thread_local bool running = false;

class Workers {
 public:
  ~Workers() {
    {
      // Set under the lock, so a worker that is about to sleep can't miss it.
      std::lock_guard lock(mutex_);
      ended_ = true;
    }
    wake_.notify_all();
    for (std::thread& thread : threads_) thread.join();
  }

  void add(std::weak_ptr<Background::Task> task) {
    {
      std::lock_guard lock(mutex_);
      queue_.push_back(std::move(task));
      if (threads_.size() < kThreads) threads_.emplace_back([this] { work(); });
    }
    wake_.notify_one();
  }

  void clear() {
    std::unique_lock lock(mutex_);
    queue_.clear();
    rest_.wait(lock, [&] { return busy_ == 0; });
  }

 private:
  void work() {
    std::unique_lock lock(mutex_);
    while (true) {
      wake_.wait(lock, [&] { return ended_ || !queue_.empty(); });
      // Tested before the queue is looked at, so tasks still waiting at the end are left undone.
      if (ended_) return SDL_TLSCleanup();  // what a damaged picture made it note for this thread
      std::weak_ptr<Background::Task> next = std::move(queue_.front());
      queue_.pop_front();
      // Counted before the lock is released; otherwise clear() could return while this task is
      // about to run.
      ++busy_;
      lock.unlock();
      if (const auto task = next.lock()) task->finish();
      lock.lock();
      if (--busy_ == 0) rest_.notify_all();
    }
  }

  std::mutex mutex_;
  std::condition_variable wake_, rest_;
  std::deque<std::weak_ptr<Background::Task>> queue_;
  std::vector<std::thread> threads_;
  size_t busy_ = 0;
  bool ended_ = false;
};

Workers& workers() {
  static Workers workers;
  return workers;
}
}  // namespace

void Background::Task::finish() {
  std::call_once(once_, [&] {
    const bool outer = std::exchange(running, true);
    run();
    running = outer;
    // Set after run(), so whoever sees done() as true can read the results.
    done_ = true;
  });
}

void Background::add(const std::shared_ptr<Task>& task) {
  workers().add(task);
}

bool Background::inTask() {
  return running;
}

void Background::clear() {
  workers().clear();
}
