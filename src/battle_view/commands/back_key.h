#pragma once

// The phone's back key. It has no edge of its own and counts as Cross too, so whoever acts on a
// press takes it here, and nobody after him sees it.
class BackKey {
 public:
  bool PushAndroidBackKey(bool check_repeat);  // with check_repeat once a press, else while held
  void PushAndroidBackKey_Toast(bool check_repeat);  // tells that it can't be used now
  void Consume() { m_android_backkey_repeat_cancel = true; }

 private:
  bool m_android_backkey_repeat_cancel = false;
};
