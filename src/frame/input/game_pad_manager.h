#pragma once
#include "core/singleton_component.h"
#include "engine/ui/graphic.h"

// Reads the hard keys once a frame, and knows whether there are any.
class GamePadManager final : public SingletonComponent<GamePadManager> {
 public:
  static constexpr int kStepOrder = -90;  // before everyone who asks
  struct eKey {
    enum Value : int { None = -1, UP, Down, Left, Right };
  };
  // Decided once a run. Screens show their focus only when it is true.
  static inline bool m_hardkey_enable = false;

  void onCreate() override;
  void onFrame() override;
  static bool IsHardKeyEnable();
  static int GetPushKey();  // an eKey, pressed or repeating
};

// Marks graphics that explain a hard key. Hidden until they are shown.
class HardKeyGuide final : public Component {
 public:
  void onCreate() override { Hide(); }
  void Hide() { object().setScale(0); }
  void Show() { object().setScale(1); }
};
