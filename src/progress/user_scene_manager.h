#pragma once
#include <string>
#include <vector>

#include "core/singleton_component.h"
#include "engine/scene/world.h"

class BaseScene;

struct eUserSceneKind {
  enum Value : int { Logo, Debug, Init, Map, Battle, Title, DownLoad };
};

// Knows the live scene objects and changes between the scenes.
class UserSceneManager final : public SingletonComponent<UserSceneManager> {
 public:
  // Scene objects register when they are created and leave when they are destroyed.
  void Register(BaseScene& scene, int kind);
  void Remove(BaseScene& scene);

  // The scene registered last when it is of that type, otherwise none.
  template <class T>
  T* GetScene() const {
    return m_scene_list.empty() ? nullptr : dynamic_cast<T*>(m_scene_list.back().get());
  }

  // Routines for the caller to drive, whose values are the progress from 0 to 1. The new scene is
  // activated after the end.
  Routine ChangeSceneAsync(int kind, bool skip_after_end, bool additive);
  Routine UnloadSceneAsync(int kind, bool skip_after_end);
  bool IsNowSceneChange() const { return m_is_now_change; }

  int m_now_open_scene = eUserSceneKind::Logo;  // registered last, whether or not it still lives

 private:
  Routine Wait_Async(std::shared_ptr<SceneOperation> operation, bool skip_after_end);

  std::vector<Ref<BaseScene>> m_scene_list;
  bool m_is_now_change = false;
};

namespace eUserSceneKindExtension {
std::string GetPath(int e);
}
