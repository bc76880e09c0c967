#pragma once
#include "engine/assets/assets.h"

// Loads content of the downloaded groups by its key.
namespace AssetLoader {
template <class T>
Operation<T> LoadAsset(const std::string& key) {
  return Assets::request<T>(key);
}
}  // namespace AssetLoader
