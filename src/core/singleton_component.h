#pragma once
#include "engine/scene/world.h"

// Base of the managers, of which there is one each. The first to be created is the instance; a
// second one destroys itself.
//
//   class FadeManager : public SingletonComponent<FadeManager> { ... };
template <class T>
class SingletonComponent : public Component {
 public:
  // None before the manager exists and after it is gone.
  static T* Instance() {
    if (!s_instance) s_instance = World::first<T>();
    return s_instance;
  }

  // Managers that extend this call CheckInstance first.
  void onCreate() override { CheckInstance(); }

 protected:
  bool CheckInstance() {
    T* self = static_cast<T*>(this);
    if (!s_instance) s_instance = self;
    if (Instance() == self) return true;
    destroy();
    return false;
  }

 private:
  static inline Ref<T> s_instance;
};
