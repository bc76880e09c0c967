#pragma once
#include <atomic>
#include <memory>
#include <mutex>

// Work that the game's thread needn't do itself: a few threads beside it take it in the order
// given.
namespace Background {
class Task {
 public:
  virtual ~Task() = default;
  bool done() const { return done_; }
  // Returns once it is done. What no thread has begun is done inside the call.
  void finish();

 protected:
  virtual void run() = 0;  // throws nothing: errors are a part of the result

 private:
  std::once_flag once_;
  std::atomic<bool> done_ = false;
};

// A task that its owner lets go of before its turn is left out.
void add(const std::shared_ptr<Task>& task);
bool inTask();  // whether the caller runs in one
void clear();   // leaves out what waits for its turn, and returns when nothing runs any more
}  // namespace Background
