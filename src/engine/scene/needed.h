#pragma once
#include <string>
#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/fields.h"
#include "engine/scene/object.h"

// Fields that a component can't do without; the content builder refuses layouts that leave one out:
//
//   void fields(Fields& f) override {
//     needed(f)("title", m_title)("text", m_text);
//     f("icon", m_icon);
//   }
class Needed {
 public:
  explicit Needed(Fields& f) : f_(f) {}

  template <class T>
  Needed& operator()(const char* name, Ref<T>& value) {
    if (missing && !value) missing->emplace_back(name);
    f_(name, value);
    return *this;
  }
  // Another component of the same object.
  template <class T>
  static void beside(const Component& component) {
    if (missing && !component.object().get<T>())
      missing->push_back("a " + typeName<T>() + " beside it");
  }

  // Collects what is left out once a layout has said all; none while values are read.
  static inline std::vector<std::string>* missing = nullptr;

 private:
  Fields& f_;
};

inline Needed needed(Fields& f) {
  return Needed(f);
}
