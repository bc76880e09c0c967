#pragma once
#include <algorithm>
#include <vector>

#include "engine/base/ref.h"

// The lists of what is on a map, in the order of entry.
namespace Registry {
template <class T>
void entry(std::vector<Ref<T>>& list, T& thing) {
  if (std::find(list.begin(), list.end(), &thing) == list.end()) list.push_back(&thing);
}
template <class T>
void remove(std::vector<Ref<T>>& list, const T& thing) {
  std::erase_if(list, [&](const Ref<T>& each) { return !each || each == &thing; });
}
template <class T>
T* at(const std::vector<Ref<T>>& list, int p) {
  return p >= 0 && p < std::ssize(list) ? list[static_cast<size_t>(p)].get() : nullptr;
}
// The place of the first one for which `test` holds, or -1.
template <class T, class Test>
int find(const std::vector<Ref<T>>& list, const Test& test) {
  for (size_t i = 0; i < list.size(); ++i)
    if (T* thing = list[i]; thing && test(*thing)) return static_cast<int>(i);
  return -1;
}
// What is called may add to the list or take from it.
template <class T, class Call>
void each(const std::vector<Ref<T>>& list, const Call& call) {
  for (size_t i = 0; i < list.size(); ++i)
    if (T* thing = list[i]) call(*thing);
}
}  // namespace Registry
