#pragma once
#include <vector>

#include "engine/assets/settings.h"
#include "engine/scene/component.h"

// The configured values of the managers, which take theirs when they are created.
class SettingsAssetList final : public Component {
 public:
  void RequestLoad();  // all of the built-in folder "Settings"
  template <class T>
  T* GetData() const {
    for (const Ref<Settings>& data : m_datas)
      if (T* match = dynamic_cast<T*>(data.get())) return match;
    return nullptr;
  }
  void RequestDestroy() { m_datas.clear(); }  // whoever took one keeps it

 private:
  std::vector<Ref<Settings>> m_datas;
};
