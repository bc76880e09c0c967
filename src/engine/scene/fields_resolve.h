/*
 * Turns a path from a layout into a pointer of the type that the field wants: an asset by way of
 * Assets, or an object or one of its components through findObject().
 */
#pragma once
// How a field finds what it refers to; part of fields.h.
#include "engine/assets/assets.h"
#include "engine/base/log.h"
#include "engine/scene/fields.h"
#include "engine/scene/object.h"

template <class T>
T* Fields::resolve(const char* name, const std::string& path) const {
  if (path.empty()) return nullptr;
  if constexpr (std::is_base_of_v<Asset, T>) {
    T& asset = Assets::resource<T>(path);
    if (asset.failed()) missing(name, path, "asset");
    // A failed asset is reported but still returned.
    return &asset;
  } else {
    Object* object = findObject(name, path);
    // findObject() has already reported the path.
    if (!object) return nullptr;
    if constexpr (std::is_same_v<T, Object>) {
      return object;
    } else {
      T* component = object->get<T>();
      if (!component) missing(name, path, typeName<T>());
      return component;
    }
  }
}
