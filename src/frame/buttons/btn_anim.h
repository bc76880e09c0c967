#pragma once
#include "frame/buttons/btn_default.h"
#include "frame/buttons/i_link_child_anim.h"

// Buttons that move when they are pressed, and report when that is over. Until then further clicks
// are ignored, and a button that is switched off meanwhile doesn't report.
class Btn_Anim : public Btn_Default {
 public:
  void onCreate() override;
  void onDisable() override { Forget(); }
  void ButtonProc() override;
  void Forget();                                  // a press that it hasn't reported yet
  static void ForgetBelow(const Object& screen);  // those of all its buttons
  virtual void Reset() = 0;                       // takes its present state for that of rest

 protected:
  static constexpr float PHASE_TIME = 0.05f;  // of each of the two phases
  virtual bool CanAnim() const { return true; }
  virtual void Rest() = 0;  // back to the state of rest
  virtual void Push(float rate) = 0;
  virtual void Pull(float rate) = 0;
  virtual bool ClampsRate() const { return false; }  // else the last step may shoot over
  bool AnimRuns() const { return m_anim.running(); }

 private:
  Routine Anim_Async();
  RunningRoutine m_anim;
  bool m_moved = false;  // away from the state of rest
};

// Sinks and comes back.
class Btn_Down final : public Btn_Anim {
 public:
  static constexpr float MOVE_DIS = 10;
  void Reset() override;  // also for screens that have moved it
  void ButtonProc() override;

 protected:
  void Rest() override;
  void Push(float rate) override;
  void Pull(float rate) override;

 private:
  Vec2 m_start_pos;
};

// Grows and comes back.
class Btn_Extend final : public Btn_Anim, public ILinkChildAnim {
 public:
  static constexpr float PUSH_SCALE = 1.2f;
  void Reset() override;
  bool NowAnimProc() const override { return AnimRuns(); }
  Object& GetRectTransform() const override { return object(); }

 protected:
  void Rest() override;
  void Push(float rate) override;
  void Pull(float rate) override;

 private:
  Vec2 m_start_scale, m_start_pivot, m_reached;
};

// Shrinks and comes back.
class Btn_Scaling final : public Btn_Anim {
 public:
  static constexpr float SCALE_MIN = 0.9f;
  void Reset() override;

 protected:
  void Rest() override;
  void Push(float rate) override;
  void Pull(float rate) override;
  bool ClampsRate() const override { return true; }

 private:
  Vec2 m_scale_init;
};

// Flashes an image that lies over it.
class Btn_Flash final : public Btn_Anim {
 public:
  static constexpr float SCALE_RATE = 1.2f;
  void fields(Fields& f) override;
  void Reset() override;

 protected:
  bool CanAnim() const override { return m_flash_tgt; }
  void Rest() override;
  void Push(float rate) override;
  void Pull(float rate) override;

 private:
  Ref<Image> m_flash_tgt;
  Vec2 m_start_size;
};
