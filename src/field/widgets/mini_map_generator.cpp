/*
 * Renders the whole tile map once into a texture and offers it as a sprite. Generate works out the
 * size, lets Prepare reuse or replace the texture, and then draws with its own camera; Release
 * frees both assets, which this component owns.
 */
#include "field/widgets/mini_map_generator.h"

#include "engine/draw/tile_map.h"
#include "engine/engine.h"
#include "engine/scene/fields.h"
#include "engine/scene/object.h"

void MiniMapGenerator::fields(Fields& f) {
  f("camera", m_cam)("divisor", m_rt_scale)("smooth", m_rt_filter);
  f.oneOf("samples", m_rt_anti,
          {{"1", RT_Anti::None},
           {"2", RT_Anti::Sample2},
           {"4", RT_Anti::Sample4},
           {"8", RT_Anti::Sample8}});
}

void MiniMapGenerator::Generate() {
  TileMap* map = TileMap::current();
  if (!map || map->width() == 0 || map->height() == 0) return;
  const Rect area = map->area();
  const Vec2 fit = Screen::size() / m_rt_scale / area.size();
  // The smaller ratio keeps the map's proportions: a window of 1280 by 720 with divisor 2 and an
  // area of 100 by 50 give 6.4 and 7.2, hence 640 by 320 pixels.
  Prepare(area.size() * std::min(fit.x, fit.y));
  m_cam->halfHeight = area.h / 2;
  m_cam->object().setWorldPosition(area.center());
  // Zero only for this one render; the map gets its own strength back right after.
  const auto clearing = std::exchange(map->clearing.strength, 0.0f);
  m_cam->renderTo(*m_sprite->texture);
  map->clearing.strength = clearing;
}

void MiniMapGenerator::Prepare(Vec2 pixels) {
  // A very long, narrow map could truncate to 0 pixels, so each side is at least 1.
  const int width = std::max(TruncToInt(pixels.x), 1), height = std::max(TruncToInt(pixels.y), 1);
  if (m_sprite && m_sprite->texture->width() == width && m_sprite->texture->height() == height)
    return;
  Release();
  Texture& picture =
      Assets::keep(Texture::target(width, height, static_cast<int>(m_rt_anti)), "minimap");
  picture.setSmooth(m_rt_filter);
  m_sprite = &Assets::keep(Sprite::of(picture), "minimap");
}

void MiniMapGenerator::Release() {
  if (!m_sprite) return;
  if (m_sprite->texture) Assets::destroy(*m_sprite->texture);
  Assets::destroy(*m_sprite);
}
