#pragma once
#include <array>
#include <concepts>
#include <initializer_list>
#include <limits>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/math.h"
#include "engine/base/ref.h"

class Asset;
class Object;
class Template;
class Fields;

template <class T>
concept Record = std::is_class_v<T> && requires(T& record, Fields& f) {
  record.fields(f);
};

// The values that a layout gives to a component or record. Each type lists its fields once:
//
//   void fields(Fields& f) override { f("Unique", m_unique)("text", m_text)("color", m_color); }
//
// A value that the layout leaves out keeps its default. Numbers, flags, texts, colours ("#rrggbb"
// or "#rrggbbaa"), vectors ("x y", or one number for both), assets and templates (their path) and
// references to other objects or their components are attributes; lists of them are separated by
// commas; records and lists of records are child elements of the field's name.
//
// An object is named by a path: "a/b" begins at the nearest object called a, looking below the own
// object first, then below its parents; "." is the own object, ".." its parent.
class Fields {
 public:
  // Says what the next value stands for, when it is a number or a name out of a list that is kept
  // elsewhere: f.in("text")("id", m_id). A list may belong to one owner: the places of a map, or
  // the parts of the same file for ".". Where the list has names for its numbers, files may use
  // them; see value_sets.h.
  Fields& in(const char* set, const std::string& owner = "");

  Fields& operator()(const char* name, bool& value);
  Fields& operator()(const char* name, std::string& value);
  Fields& operator()(const char* name, float& value);
  Fields& operator()(const char* name, double& value);
  Fields& operator()(const char* name, Vec2& value);
  Fields& operator()(const char* name, Vec4& value);
  Fields& operator()(const char* name, Color& value);
  Fields& operator()(const char* name, Rect& value);
  Fields& operator()(const char* name, Edges& value);
  template <std::integral T>
  requires(!std::same_as<T, bool>) Fields& operator()(const char* name, T& value) {
    long long number;
    if (integer(name, number, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()))
      value = static_cast<T>(number);
    return *this;
  }

  // A value written by name: f.oneOf("align", m_align, {{"left", Align::Left}, ...}).
  template <class E>
  Fields& oneOf(const char* name, E& value,
                std::initializer_list<std::pair<const char*, std::type_identity_t<E>>> names) {
    std::string word;
    if (!text(name, word)) return *this;
    std::string known;
    for (auto& [n, v] : names) {
      if (word == n) return value = v, *this;
      known += std::string(known.empty() ? "" : ", ") + n;
    }
    fail(name, "\"" + word + "\" is none of: " + known);
    return *this;
  }

  template <class T>
  Fields& operator()(const char* name, Ref<T>& value) {
    std::string path;
    if (text(name, path)) value = resolve<T>(name, path);
    return *this;
  }
  // Stays none when the layout leaves it out.
  template <class T>
  Fields& operator()(const char* name, std::optional<T>& value) {
    if (std::string word; text(name, word)) (*this)(name, value.emplace());
    return *this;
  }
  template <Record T>
  Fields& operator()(const char* name, T& value) {
    if (auto inner = records(name); !inner.empty()) value.fields(inner.front());
    return *this;
  }
  template <class T>
  Fields& operator()(const char* name, std::vector<T>& values) {
    if constexpr (Record<T>) {
      auto inner = records(name);
      if (!inner.empty()) values.clear();
      for (Fields& f : inner) values.emplace_back().fields(f);
    } else {
      std::vector<std::string> parts;
      if (!list(name, parts)) return *this;
      values.clear();
      for (std::string& part : parts) {
        T value{};
        element(name, part)(name, value);
        values.push_back(std::move(value));
      }
    }
    return *this;
  }
  template <class T, size_t N>
  Fields& operator()(const char* name, std::array<T, N>& values) {
    std::vector<T> read;
    (*this)(name, read);
    if (read.size() > N) return fail(name, "more than " + std::to_string(N) + " values"), *this;
    for (size_t i = 0; i < read.size(); ++i) values[i] = std::move(read[i]);
    return *this;
  }

  // Reports a value that can't be used, with its file and line.
  void fail(const char* name, const std::string& why) const;
  // Reports what the layout names and nobody has read. The loader calls it last.
  void finish() const;

  // The fields of a whole XML file's root element; throws when it is damaged. `file` appears in
  // messages. Without objects around it, nothing in it can refer to one.
  static Fields parse(const std::string& file, std::span<const uint8_t> xml);
  std::string elementName() const;

  struct Source;
  explicit Fields(std::shared_ptr<Source> source) : source_(std::move(source)) {}

 private:
  friend class LayoutBuilder;
  bool text(const char* name, std::string& value);
  int numbers(const char* name, std::span<float> values);  // how many there are; 0 for none
  bool integer(const char* name, long long& value, long long min, unsigned long long max);
  bool list(const char* name, std::vector<std::string>& parts);
  void noteValue(const std::string& value);
  Fields element(const char* name, const std::string& part) const;
  std::vector<Fields> records(const char* name);
  Object* findObject(const char* name, const std::string& path) const;
  void missing(const char* name, const std::string& path, const std::string& type) const;

  template <class T>
  T* resolve(const char* name, const std::string& path) const;

  std::shared_ptr<Source> source_;
};

#include "engine/scene/fields_resolve.h"
