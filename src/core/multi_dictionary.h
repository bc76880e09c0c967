/*
 * Keeps a vector of values for each key of a hash map. Values stay in the order in which they were
 * added, duplicates included.
 */
#pragma once
#include <algorithm>
#include <unordered_map>
#include <vector>

// Several values under one key. Only `EntryKey`, `Add` and `RemoveKey` take a key that isn't there.
template <class K, class V>
class MultiDictionary {
 public:
  // at() throws std::out_of_range for an unknown key rather than creating it. GetValuesCount and
  // Contains go through here and throw likewise.
  std::vector<V>& operator[](const K& key) { return m_multi_dic.at(key); }
  const std::vector<V>& operator[](const K& key) const { return m_multi_dic.at(key); }
  int GetValuesCount(const K& key) const { return static_cast<int>((*this)[key].size()); }
  bool Contains(const K& key, const V& value) const {
    const std::vector<V>& values = (*this)[key];
    return std::find(values.begin(), values.end(), value) != values.end();
  }
  // A key that is already there keeps its values.
  void EntryKey(const K& key) { m_multi_dic.try_emplace(key); }
  void Add(const K& key, V value) { m_multi_dic[key].push_back(std::move(value)); }
  // True only if the key was there; its values go with it.
  bool RemoveKey(const K& key) { return m_multi_dic.erase(key) != 0; }
  void Clear() { m_multi_dic.clear(); }

 private:
  std::unordered_map<K, std::vector<V>> m_multi_dic;
};
