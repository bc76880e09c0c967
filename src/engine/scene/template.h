#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/assets/assets.h"
#include "engine/scene/component.h"

class Scene;
struct LayoutFile;

// A parsed layout that makes copies of an object tree. Layouts are XML: an object holds components
// and child objects, attributes are fields.
//
//   <object name="panel_back_btn" anchor="0 1" pos="20 -20" size="180 72">
//     <Image sprite="ui/button_back"/>
//     <object name="text" stretch="0"><Text id="582" size="32" align="center"/></object>
//     <include template="Prefabs/cursor" name="cursor"/>
//   </object>
//
// An object takes: name, tag, layer (else its parent's), active, anchor ("x y", or "x y x y" for
// minimum and maximum), pivot (else the anchor, so that pos counts from a corner inwards), pos,
// size (beyond what lies between the anchors), stretch (margins to the parent's area: all, or left
// bottom right top), scale, rotation, depth. An include takes the same for the copy's root, and may
// hold more components and objects for it. Every component takes enabled. Scenes are layouts whose
// <scene> holds several objects.
//
// What comes with an include can be changed where it is used: a component that the copy already has
// takes the given fields, and a <part> does the same for an object inside.
//
//   <include template="Prefabs/parts/button" name="yes">
//     <Btn_Down unique="3150"/>
//     <part path="text"><Text id="12"/></part>
//   </include>
class Template final : public Asset {
 public:
  static constexpr const char* kExtensions = "xml";
  static std::unique_ptr<Template> decode(const std::string& name, std::span<const uint8_t> bytes);
  static std::unique_ptr<Template> standIn(const std::string& name);
  // From text, for tests and tools; `name` appears in messages.
  static std::unique_ptr<Template> parse(const std::string& name, const std::string& xml);

  // Makes a copy; created hooks run inside the call, after `prepare`.
  Object& copy(Object* parent = nullptr, const std::function<void(Object&)>& prepare = {}) const;

  // The objects of a scene's layout, for the world.
  void fill(Scene& scene) const;

  // Makes the objects with all their fields and drops them before they live. The log has what is
  // wrong with the layout.
  void tryOut() const;

 private:
  friend class LayoutBuilder;
  explicit Template(std::shared_ptr<const LayoutFile> file) : file_(std::move(file)) {}
  std::shared_ptr<const LayoutFile> file_;
};

// The component types that layouts know, by name. Each folder registers its own, explicitly.
class ComponentTypes {
 public:
  template <class T>
  static void add(const char* name) {
    addType(name, {[] { return std::unique_ptr<Component>(new T); }, ComponentTraits::of<T>(),
                   &typeid(T)});
  }

  struct Type {
    std::unique_ptr<Component> (*make)();
    ComponentTraits traits;
    const std::type_info* type;
  };
  static const Type* find(const std::string& name);

 private:
  static void addType(const char* name, Type type);
};
