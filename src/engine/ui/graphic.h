#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/assets/font.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text_layout.h"

// A mesh-changing part of a graphic's object: called with the finished triangles whenever the
// graphic is built anew.
class MeshModifier {
 public:
  virtual ~MeshModifier() = default;
  virtual void modify(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) = 0;
};

// A drawn interface element, and a target for touches. It keeps its triangles until something about
// it changes; setters notice by themselves, whoever writes its fields directly calls changed().
class Graphic : public Component {
 public:
  Color color;
  bool touchable = true;  // touches at it stop here, also at opacity 0
  Ref<Material> material;
  BlendMode blend = BlendMode::Normal;

  void fields(Fields& f) override;
  void onResize() override { changed(); }
  void setColor(Color c);
  void setOpacity(float opacity) { setColor(color.withAlpha(opacity)); }
  void changed() { stale_ = true; }

  // Builds the triangles, in their final colours, in the object's own space.
  virtual void build(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) = 0;
  virtual Texture* texture() const { return nullptr; }
  virtual bool accepts(Vec2 local) const;  // a touch at this place of its own space

  // `pixels` of the picture make up one unit of its canvas.
  void draw(DrawList& list, float opacity, float pixels);

 protected:
  virtual void prepare(float pixels) { (void)pixels; }  // before each drawing
  virtual Affine drawnPlace(const DrawList& list) const;

 private:
  bool stale_ = true;
  std::vector<Vertex> vertices_;
  std::vector<uint16_t> indices_;
};

// A sprite in an area. Simple ones build six vertices: lower left, upper left, upper right, upper
// right, lower right, lower left.
class Image : public Graphic {
 public:
  enum class Kind { Simple, Sliced, Tiled, Filled };
  enum class Fill { Horizontal, Vertical, Radial };  // Radial: clockwise from the top

  Ref<Sprite> sprite;  // a plain colour when none
  Kind kind = Kind::Simple;
  Fill fillKind = Fill::Horizontal;
  float fill = 1;  // share of the picture that a filled one shows
  bool fillFromEnd = false;
  bool keepAspect = false;
  bool flipX = false, flipY = false;

  void fields(Fields& f) override;
  void setSprite(Sprite* s);
  void setFill(float share);
  void setNaturalSize();  // the area takes the sprite's size in pixels
  void build(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) override;
  Texture* texture() const override { return sprite ? sprite->texture.get() : nullptr; }

 private:
  Rect drawnArea() const;
};

// A part of a whole texture, given in fractions with y upwards.
class TextureImage final : public Graphic {
 public:
  Ref<Texture> picture;
  Rect uv{0, 0, 1, 1};
  void fields(Fields& f) override;
  void setPicture(Texture* t, Rect area = {0, 0, 1, 1});
  void build(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) override;
  Texture* texture() const override { return picture; }
};

// Invisible, for touches only.
class TouchArea : public Graphic {
 public:
  void build(std::vector<Vertex>&, std::vector<uint16_t>&) override {}
};

enum class Align {
  UpperLeft,
  UpperCenter,
  UpperRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  LowerLeft,
  LowerCenter,
  LowerRight
};
void alignField(Fields& f, Align& align);  // "align" in a layout

// A text in an area. Tags: <color=#rrggbb[aa]>, <size=24>, <b>, <i> and their ends; "\n" breaks the
// line. Japanese breaks between characters, but no line begins with a closing mark; Latin breaks
// between words. The area only places the text: what overflows is drawn too, unless a Viewport cuts
// it.
class Text : public Graphic {
 public:
  // Which text a number stands for, in the language in force. The game registers it.
  static void setLookup(std::function<std::string(int number)> lookup);
  static void refreshAll();  // numbers are looked up again, after a change of language

  bool overflows = false;  // on purpose: its area is only a place to begin at, or it scrolls

  void fields(Fields& f) override;
  void onResize() override;
  void setText(const std::string& text);
  void setNumber(int number);  // the text of that number, also after a change of language
  const std::string& text() const { return text_; }
  int number() const { return number_; }
  void setSize(int pixels);
  int size() const { return size_; }
  void setAlign(Align align);
  Align align() const { return align_; }
  void setWrap(bool wrap);
  bool wrap() const { return wrap_; }
  void setTags(bool tags);  // off shows them as they are written
  bool tags() const { return tags_; }
  void setLineSpacing(float factor);
  void setOutline(int pixels, Color color);
  Font& font() const;

  // Right at once after a change, by the same measures as the drawing. Tags and blanks at a line's
  // end have no width.
  float preferredWidth() const;                  // without wrapping
  float preferredHeight() const;                 // wrapped at the area's width when it wraps
  Rect extent() const;                           // what its lines cover, in its own space
  float widthOf(const std::string& text) const;  // of one line in this font and size

  void build(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) override;
  Texture* texture() const override;

 protected:
  void prepare(float pixels) override;
  Affine drawnPlace(const DrawList& list) const override;

 private:
  const TextLayout& layout(float width) const;
  TextLayout layoutOf(const std::string& text, float width) const;
  void relayout();

  std::string text_;
  int number_ = -1, size_ = 32, outline_ = 0;
  Align align_ = Align::UpperLeft;
  bool wrap_ = true, tags_ = true;
  float lineSpacing_ = 1;
  Color outlineColor_{0, 0, 0, 1};
  Ref<Font> font_;
  float pixels_ = 1;  // of the picture for one unit, as last drawn
  uint32_t glyphs_ = 0;
  mutable std::optional<TextLayout> layout_;
};
