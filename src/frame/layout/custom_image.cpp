/*
 * Shapes UI meshes: one modifier shears an existing quad, and one graphic builds a single triangle
 * from three stored corners.
 */
#include "frame/layout/custom_image.h"

#include <cmath>

void CustomImage::modify(std::vector<Vertex>& vertices, std::vector<uint16_t>&) {
  if (!live() || vertices.size() != 6) return;
  const float height = vertices[1].position.y - vertices[0].position.y;
  // At 45 degrees a quad 100 high shifts by 100.
  const float shift = height * std::tan(static_cast<float>(angle) * kPi / 180);
  // The quad's two triangles go round it clockwise from the lower left corner.
  constexpr size_t kLower[] = {0, 4, 5}, kUpper[] = {1, 2, 3};
  for (size_t i : isLeft ? kLower : kUpper) vertices[i].position.x += shift;
}

void CreateTriangle::fields(Fields& f) {
  Graphic::fields(f);
  // The fields work on a vector copy; the bounded copy back keeps a list of another length from
  // overrunning the three corners.
  std::vector<sVertex> corners(m_vertecies.begin(), m_vertecies.end());
  f("texture", m_texture)("vertex", corners);
  std::copy_n(corners.begin(), std::min(corners.size(), m_vertecies.size()), m_vertecies.begin());
}

void CreateTriangle::Setup(Vec2 a, Vec2 b, Vec2 c) {
  m_vertecies[0].m_position = a;
  m_vertecies[1].m_position = b;
  m_vertecies[2].m_position = c;
  changed();
}

void CreateTriangle::build(std::vector<Vertex>& vertices, std::vector<uint16_t>& indices) {
  for (const sVertex& v : m_vertecies)
    vertices.push_back({v.m_position, v.m_uv, v.m_color * color});
  // These count from 0, so the vertices must come in empty.
  indices = {1, 2, 0};
}
