/*
 * Turns parsed layouts into object trees, in three stages that LayoutBuilder keeps apart. Walking
 * the nodes makes objects and attaches components, each component node leaving an entry in
 * pending_; the entries are then worked off in order to set fields; release() at last lets the
 * hooks run. Template::copy and fill go through all three in one call, tryOut stops before the
 * release and reports what is lacking, and SceneBuild spreads the first two stages over many
 * calls.
 */
#include "engine/scene/template.h"

#include <map>

#include "engine/base/file_fault.h"
#include "engine/scene/layout_file.h"
#include "engine/scene/needed.h"
#include "engine/scene/scene_build.h"
#include "engine/scene/world_state.h"

namespace {
// Made on first use, so types can be registered at any point of the start.
auto& componentTypes() {
  static std::map<std::string, ComponentTypes::Type> types;
  return types;
}
}  // namespace

// A name that is registered twice keeps the later type.
void ComponentTypes::addType(const char* name, Type type) {
  componentTypes()[name] = type;
}

const ComponentTypes::Type* ComponentTypes::find(const std::string& name) {
  auto type = componentTypes().find(name);
  return type == componentTypes().end() ? nullptr : &type->second;
}

// Makes the objects of a layout. Components get their fields when all objects are there, since they
// may refer to any of them; hooks run last.
class LayoutBuilder {
 public:
  explicit LayoutBuilder(std::shared_ptr<const LayoutFile> file) : file_(std::move(file)) {}
  // Sets up the piecewise way through advance(). The other constructor leaves next_ empty, for a
  // caller that uses add() itself.
  explicit LayoutBuilder(const Template& layout) : LayoutBuilder(layout.file_) {
    const pugi::xml_node top = file_->xml.document_element();
    next_ = std::string_view(top.name()) == "scene" ? top.first_child() : top;
  }

  Object& add(pugi::xml_node node, Object* parent, Scene* scene) {
    std::unique_ptr<Object> made(new Object);
    Object& object = *made;
    object.building_ = true;
    object.parent_ = parent;
    object.scene_ = parent ? nullptr : scene;
    if (parent) object.layer = parent->layer;
    object.siblings().push_back(std::move(made));
    roots_.push_back(&object);
    object.name = node.attribute("name").as_string("object");
    take(node, object);
    return object;
  }

  void setFields() {
    while (setNextFields()) {
    }
  }

  // Tells what components still lack that they can't do without.
  void tellMissing() {
    // A component may have several entries, one from its template and more from where that is
    // included. The last is kept, so the message points to the outermost place that names it.
    std::map<Component*, const Pending*> last;
    for (const Pending& pending : pending_) last[pending.component] = &pending;
    for (const auto& [component, pending] : last) {
      std::vector<std::string> missing;
      Needed::missing = &missing;
      // With an empty node there is nothing to read, so the values stay as set and Needed just
      // looks at which are unset.
      Fields nothing = source(pending->file, {}, component->object());
      component->fields(nothing);
      Needed::missing = nullptr;
      for (const std::string& name : missing)
        FileFault(pending->file->name, pending->file->lineOf(pending->node),
                  fmt::format("{} needs {}", pending->node.name(), name), FileFault::Lost::Object)
            .report();
    }
  }

  // One more object of a scene, or the fields of one more component; false at the end.
  bool advance(Scene& scene) {
    // Objects come first, then fields: a scene of 3 objects with 5 component entries returns true
    // 8 times and false on the ninth call.
    if (!next_) return setNextFields();
    add(next_, nullptr, &scene);
    // A layout without <scene> is a single object, so its top element ends the walk.
    next_ = next_ == file_->xml.document_element() ? pugi::xml_node() : next_.next_sibling();
    return true;
  }

  // Sets the flags of all roots before the first hook runs, so that a hook meets the whole layout
  // and not a half of it.
  void release() {
    std::vector<Component*> components;
    for (Object* root : roots_) {
      root->building_ = false;
      // The parent may have been destroyed since the copy was begun; the copy then shares its
      // fate.
      if (root->parent_ && root->parent_->destroyed_) root->destroy();
      World::State::setFlags(*root, components);
    }
    World::state().runHooks(components);
  }

 private:
  struct Pending {
    Component* component;
    std::shared_ptr<const LayoutFile> file;
    pugi::xml_node node;
  };

  bool setNextFields() {
    if (fieldsSet_ == pending_.size()) return false;
    Pending& pending = pending_[fieldsSet_++];
    Fields fields = source(pending.file, pending.node, pending.component->object());
    // Written straight to the member, as setEnabled() could refresh a component whose fields
    // aren't read yet.
    fields("enabled", pending.component->enabled_);
    try {
      pending.component->fields(fields);
      fields.finish();
    } catch (const std::exception& error) {
      // An exception costs this entry the rest of its fields; it is reported and the next entries
      // still get their turn.
      fields.fail("", error.what());
    }
    return true;
  }

  // The result points to this builder's roots_, so it must not outlive the builder.
  Fields source(std::shared_ptr<const LayoutFile> file, pugi::xml_node node, Object& owner) {
    auto source = std::make_shared<Fields::Source>();
    source->file = std::move(file);
    source->node = node;
    source->owner = &owner;
    source->roots = &roots_;
    return Fields(std::move(source));
  }

  void fail(pugi::xml_node node, const std::string& why,
            FileFault::Lost lost = FileFault::Lost::Nothing, const std::string& name = "") const {
    FileFault(file_->name, file_->lineOf(node), why, lost, name).report();
  }

  void failPart(pugi::xml_node part, const std::string& layout, const Object& object) const {
    std::string known;
    for (const Object* child : object.children())
      known += (known.empty() ? "" : ", ") + child->name;
    fail(part,
         fmt::format("{} has no part \"{}\"{}", layout.empty() ? object.name : layout,
                     part.attribute("path").value(), known.empty() ? "" : "; there are " + known),
         FileFault::Lost::Part);
  }

  // Gives an object what a node says about it: an <object>, an <include> for the copy's root, or a
  // <part> for something inside a copy.
  void take(pugi::xml_node node, Object& object) {
    const std::string_view kind = node.name();
    // The included tree is made before anything else here, so that this node's own attributes and
    // parts act on the finished copy. If that fails, `whole` keeps every <part> from being
    // reported as well.
    const bool whole = kind != "include" || include(node, object);
    Fields fields = source(file_, node, object);
    fields.source_->elementsAreFields = false;
    if (std::string known; kind == "include") fields("template", known);
    if (std::string known; kind == "part") fields("path", known);
    if (kind != "scene") place(fields, object);
    fields.finish();
    for (pugi::xml_node part : node.children()) {
      const std::string name = part.name();
      if (name == "object" || name == "include") {
        addChild(part, object);
      } else if (name == "part") {
        Object* inner = object.find(part.attribute("path").value());
        if (inner)
          take(part, *inner);
        else if (whole)
          failPart(part, node.attribute("template").value(), object);
      } else if (const auto* type = ComponentTypes::find(name)) {
        // Inside an <object> each element makes a new component, so two <Text> give two. An
        // <include> or <part> reuses the one that is there: for a template with <Btn_Down/>, a
        // <Btn_Down unique="3150"/> adds a second entry for the same component, and being later,
        // its value stands.
        Component* known = kind == "object" ? nullptr : componentOf(object, *type->type);
        Component& component = known ? *known : object.attach(type->make(), type->traits);
        // The file goes along because file_ will have changed by the time the fields are read, and
        // the node and its line belong to this one.
        pending_.push_back({&component, file_, part});
      } else {
        fail(part, "there is no component type " + name, FileFault::Lost::Type);
      }
    }
  }

  // Compares exact types: a component of a derived type doesn't match.
  static Component* componentOf(const Object& object, const std::type_info& type) {
    for (auto& component : object.components())
      if (typeid(*component) == type) return component.get();
    return nullptr;
  }

  void addChild(pugi::xml_node node, Object& parent) {
    std::unique_ptr<Object> made(new Object);
    Object& child = *made;
    child.parent_ = &parent;
    // Set before take(), so that a layer named by the node replaces the parent's.
    child.layer = parent.layer;
    child.name = "object";
    parent.children_.push_back(std::move(made));
    take(node, child);
  }

  // False when there is nothing to include.
  bool include(pugi::xml_node node, Object& object) {
    // What comes with it lies on the layer that is named here.
    object.layer = node.attribute("layer").as_int(object.layer);
    const std::string path = node.attribute("template").value();
    const Template& other = Assets::resource<Template>(path);
    // Templates that include each other would never end; with 20 includes open, the next is
    // refused.
    if (other.failed() || depth_ == 20) {
      if (other.failed())
        fail(node, "there is no template \"" + path + "\"", FileFault::Lost::Template, path);
      else
        fail(node, "\"" + path + "\" includes itself");
      return false;
    }
    ++depth_;
    // Nodes, line numbers and messages belong to the file being read, so it is swapped for the
    // time of the include and put back afterwards.
    auto outer = std::exchange(file_, other.file_);
    // Works on the object that already exists: the template's root element and the <include>
    // describe one object, with no level added between.
    take(file_->xml.document_element(), object);
    file_ = std::move(outer);
    --depth_;
    return true;
  }

  // Every value starts from what the object has now, so an attribute that is left out keeps what
  // an included template gave.
  static void place(Fields& f, Object& o) {
    f("name", o.name)("tag", o.tag)("layer", o.layer)("active", o.active_);

    float v[4];
    if (int count = f.numbers("anchor", v); count == 4) {
      o.setAnchors({v[0], v[1]}, {v[2], v[3]});
    } else if (count > 0) {
      // A single point serves as both anchors and as pivot: "0 1" is the parent's top left corner,
      // and pos="20 -20" then puts the object's own corner 20 to the right and 20 down from it. A
      // pivot attribute, read next, still wins.
      o.setAnchors({v[0], v[count - 1]}, {v[0], v[count - 1]});
      o.setPivot(o.anchorMin());
    }
    Vec2 pivot = o.pivot(), size = o.sizeDelta(), position = o.position(), scale = o.scale();
    f("pivot", pivot)("size", size);
    // Margins of 10 left and 30 right give a size of -40 and, with pivot 0.5, a position of 10 -
    // 20 = -10. In a parent 200 wide the area then runs from 10 to 170. The pivot has to be known
    // before this, and a pos attribute replaces the position found here.
    if (Edges margins{kUnset}; f("stretch", margins), margins.left != kUnset) {
      o.setAnchors({0, 0}, {1, 1});
      size = {-margins.left - margins.right, -margins.bottom - margins.top};
      position = Vec2{margins.left, margins.bottom} + size * pivot;
    }
    float rotation = o.rotation(), depth = o.depth();
    f("pos", position)("scale", scale)("rotation", rotation)("depth", depth);
    o.setPivot(pivot);
    o.setSizeDelta(size);
    o.setPosition(position);
    o.setScale(scale);
    o.setRotation(rotation);
    o.setDepth(depth);
  }
  static constexpr float kUnset = std::numeric_limits<float>::max();

  std::shared_ptr<const LayoutFile> file_;  // the one being read
  std::vector<Object*> roots_;
  std::vector<Pending> pending_;
  size_t fieldsSet_ = 0;
  int depth_ = 0;
  pugi::xml_node next_;  // of a scene's objects
};

std::unique_ptr<Template> Template::decode(const std::string& name,
                                           std::span<const uint8_t> bytes) {
  return std::unique_ptr<Template>(new Template(LayoutFile::parse(name + ".xml", bytes)));
}

// A lone empty object, so that copy() still has something to return.
std::unique_ptr<Template> Template::standIn(const std::string& name) {
  return parse(name, "<object/>");
}

std::unique_ptr<Template> Template::parse(const std::string& name, const std::string& xml) {
  std::span bytes(reinterpret_cast<const uint8_t*>(xml.data()), xml.size());
  return std::unique_ptr<Template>(new Template(LayoutFile::parse(name, bytes)));
}

Object& Template::copy(Object* parent, const std::function<void(Object&)>& prepare) const {
  LayoutBuilder builder(file_);
  Object& root = builder.add(file_->xml.document_element(), parent, World::activeScene());
  builder.setFields();
  // `prepare` sees all fields set but no hook run yet. If it throws, the unfinished copy is
  // destroyed before the exception goes on to the caller.
  try {
    if (prepare) prepare(root);
  } catch (...) {
    root.destroyNow();
    throw;
  }
  builder.release();
  return root;
}

void Template::fill(Scene& scene) const {
  LayoutBuilder builder(*this);
  while (builder.advance(scene)) {
  }
  builder.release();
}

SceneBuild::SceneBuild(const Template& layout, const std::string& path)
    : scene_(std::make_unique<Scene>(path)), builder_(std::make_unique<LayoutBuilder>(layout)) {}

SceneBuild::~SceneBuild() = default;

// Uses the scene, so takeScene() has to wait until this has returned false.
bool SceneBuild::advance() {
  return builder_->advance(*scene_);
}

std::unique_ptr<Scene> SceneBuild::takeScene() {
  return std::move(scene_);
}

void SceneBuild::release() {
  builder_->release();
}

void Template::tryOut() const {
  // Declared before the builder and owner of all objects made here, which go with it at the end.
  // Without a release() their created hooks never run.
  Scene scene("");
  LayoutBuilder builder(*this);
  while (builder.advance(scene)) {
  }
  builder.tellMissing();
}
