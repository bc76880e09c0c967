#pragma once
#include <string>
#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/fields.h"
#include "engine/scene/object.h"

// What a component can't do without. Its fields() says so, and the content builder refuses layouts
// that leave it out:
//
//   void fields(Fields& f) override {
//     needs<Button>(*this);            // another component of its object
//     needed(f, "text", m_text)("icon", m_icon);
//   }
namespace NeededFields {
// What is still missing, once a layout has set all that it sets; none while values are read.
inline std::vector<std::string>* missing = nullptr;
}  // namespace NeededFields

template <class T>
Fields& needed(Fields& f, const char* name, Ref<T>& value) {
  if (NeededFields::missing && !value) NeededFields::missing->emplace_back(name);
  return f(name, value);
}

template <class T>
void needs(const Component& component) {
  if (NeededFields::missing && !component.object().get<T>())
    NeededFields::missing->push_back("a " + typeName<T>() + " beside it");
}
