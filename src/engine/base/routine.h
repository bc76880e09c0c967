#pragma once
#include <coroutine>
#include <cstdint>
#include <exception>
#include <memory>
#include <utility>

// What a routine waits for before its next step.
struct Wait {
  enum class Kind { Frames, GameTime, RealTime };
  Kind kind = Kind::Frames;
  float amount = 1;

  static Wait frame() { return {}; }
  static Wait frames(int count) { return {Kind::Frames, static_cast<float>(count)}; }
  static Wait seconds(float time) { return {Kind::GameTime, time}; }
  static Wait realSeconds(float time) { return {Kind::RealTime, time}; }
};

// Work that spans frames: a coroutine that yields waits, plain numbers for the caller who drives
// it, or another routine, which it then runs to its end.
//
//   Routine Title_Load_Async(int slot) { co_yield Wait::seconds(0.5f); co_yield 1.0f; }
//
// Run it on a component with start(), or drive it yourself: while (routine.step())
// use(routine.value()). It outlives the scope that wrote it: take what it needs as parameters by
// value, capture nothing.
class [[nodiscard]] Routine {
 public:
  struct promise_type;
  using Handle = std::coroutine_handle<promise_type>;

  Routine() = default;
  Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, {})) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(handle_, other.handle_);
    return *this;
  }
  ~Routine() {
    if (handle_) handle_.destroy();
  }

  explicit operator bool() const { return static_cast<bool>(handle_); }
  // Runs to the next yield; false when the routine has ended. Errors come through to the caller.
  bool step();
  // Runs all that is left, ignoring waits.
  void finish() {
    while (step()) {
    }
  }
  bool done() const { return !handle_ || handle_.done(); }
  float value() const;  // the number yielded last, 0 when it was a wait
  Wait wait() const;    // the wait yielded last, one frame when it was a number

 private:
  explicit Routine(Handle handle) : handle_(handle) {}
  Handle handle_;
};

struct Routine::promise_type {
  float value = 0;
  Wait wait;
  Routine inner;
  std::exception_ptr error;

  Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
  std::suspend_always initial_suspend() noexcept { return {}; }
  std::suspend_always final_suspend() noexcept { return {}; }
  void return_void() {}
  void unhandled_exception() { error = std::current_exception(); }
  std::suspend_always yield_value(float number) {
    value = number;
    wait = {};
    return {};
  }
  std::suspend_always yield_value(Wait w) {
    value = 0;
    wait = w;
    return {};
  }
  std::suspend_always yield_value(Routine routine) {
    inner = std::move(routine);
    return {};
  }
};

inline float Routine::value() const {
  return handle_ ? handle_.promise().value : 0;
}
inline Wait Routine::wait() const {
  return handle_ ? handle_.promise().wait : Wait{};
}

// A routine that runs on a component. An empty one counts as ended.
class RunningRoutine {
 public:
  bool running() const { return state_ && !state_->ended; }
  explicit operator bool() const { return running(); }
  // Nothing of the routine runs after this, also when it stops itself: then its current step is its
  // last.
  void stop() {
    if (state_) state_->ended = true;
    state_.reset();
  }

 private:
  friend class Component;
  friend class World;
  struct State {
    Routine routine;
    uint64_t frame = 0;  // the first frame of its next step
    double until = 0;    // and the time it waits for
    bool ended = false;
  };
  std::shared_ptr<State> state_;
};
