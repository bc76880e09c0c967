#pragma once
#include "engine/scene/fields.h"
#include "engine/ui/graphic.h"

// Slants the plain image on its object.
class CustomImage final : public Component, public MeshModifier {
 public:
  bool isLeft = false;  // moves the lower edge instead of the upper one
  int angle = 30;       // degrees
  void fields(Fields& f) override { f("isLeft", isLeft)("angle", angle); }
  void modify(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) override;
};

// A filled triangle.
class CreateTriangle final : public Graphic {
 public:
  struct sVertex {
    Vec2 m_position, m_uv;
    Color m_color;
    void fields(Fields& f) { f("position", m_position)("uv", m_uv)("color", m_color); }
  };
  Ref<Texture> m_texture;
  std::array<sVertex, 3> m_vertecies;

  void fields(Fields& f) override;
  void Setup(Vec2 a, Vec2 b, Vec2 c);
  void build(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) override;
  Texture* texture() const override { return m_texture; }
};
