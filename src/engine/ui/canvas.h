#pragma once
#include <optional>
#include <vector>

#include "engine/draw/camera.h"
#include "engine/draw/drawable.h"

class Graphic;

// The area that interface elements live in. Its units are pixels of its reference size. It lies in
// the world like a sprite, fills a camera's view, or fills the window, over everything that cameras
// show. A canvas inside another one is drawn and touched with a layer and order of its own when it
// overrides them.
//
// Elements of a canvas are drawn in tree order, later siblings in front. Sprites and effects below
// a canvas are sorted on their own, like everything in the world.
class Canvas final : public Layered {
 public:
  enum class Place { World, Camera, Window };
  Canvas();
  ~Canvas() override;

  Place place = Place::Window;
  Ref<Camera> camera;            // for PlaceCamera; the main one when none
  bool overrideSorting = false;  // for a canvas inside another one
  Vec2 reference{1920, 1080};
  float match = -1;         // 0 scales by width, 1 by height; -1 by the one that leaves all of the
                            // reference visible
  bool cover = false;       // instead by the one that leaves no place of the window empty
  bool pixelUnits = false;  // one unit is one pixel of the window

  void fields(Fields& f) override;
  void onCreate() override { fit(); }
  void onEnable() override { fit(); }
  void fit();  // takes on the size and scale of what it fills; runs by itself every frame
  // Pixels of the window for one unit of this canvas.
  float scaleFactor() const;
  bool isRoot() const;
  const Canvas& root() const;

  // From a point of the window in pixels (y upwards) to this canvas's place in the world and back.
  Vec2 windowToWorld(Vec2 pixels) const;
  Vec2 worldToWindow(Vec2 world) const;

  void draw(DrawList& list) override;
  bool seenBy(const Camera* camera) const override;

  // The touchable graphics under a point of the window, front first.
  static std::vector<Graphic*> touchedAt(Vec2 windowPixels);

  // Everything that the canvases draw, with the opacity of its groups and what viewports leave of
  // the world for it.
  struct Shown {
    Graphic* graphic;
    float opacity;
    std::optional<Rect> clip;
  };
  static std::vector<Shown> allShown();

  // --- for the painter
  static void fitAll();
  static Rect windowView();                      // the place in the world that window canvases fill
  static bool isOnWindow(const Object& object);  // below a canvas that fills the window

 private:
  struct Element {
    Graphic* graphic;
    float opacity;
    int clip;  // place in clips_, -1 for none
  };
  bool drawsItself() const;  // the others are part of the canvas around them
  void collect();
  void collect(Object& object, float opacity, int clip);
  const Camera* shownBy() const;
  std::vector<Element> elements_;  // from back to front
  std::vector<Rect> clips_;        // in the world
};

// Fades and locks everything below it.
class Group final : public Component {
 public:
  float opacity = 1;
  bool interactable = true;   // buttons below react
  bool blocksTouches = true;  // false: touches go through everything below
  bool ignoreParents = false;
  void fields(Fields& f) override;

  static float opacityOf(const Object& object);  // multiplied up the tree
  static bool interactableOf(const Object& object);
  static bool blocksTouchesOf(const Object& object);
};

// Shows of its children only what lies inside its own area, and lets them be touched only there.
class Viewport final : public Component {
 public:
  Edges padding;
  void fields(Fields& f) override;
  Rect area() const;  // in the world
};

void registerUiTypes();
