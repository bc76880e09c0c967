/*
 * Keeps the shared icon sheets, sprites, fonts and map tiles in one settings object. Its fields
 * method ties the picture lists and fonts to names. The tile data in m_map_data has no name there.
 */
#pragma once
#include "engine/assets/font.h"
#include "engine/assets/picture.h"
#include "engine/assets/settings.h"
#include "progress/auto_tile_map_object.h"

// The pictures that menus, maps and battles share.
class CacheManagerObject final : public SettingsOf<CacheManagerObject> {
 public:
  std::vector<Ref<Texture>> m_util_icons;  // sheets of 64 icons
  std::vector<Ref<Sprite>> m_elem_icons, m_chr_faces, m_chr_bigs, m_chr_ride_faces, m_sort_imgs;
  Ref<Font> m_font_sts_white, m_font_sts_hp_break;
  AutoTileMapObject m_map_data;

  void fields(Fields& f) override {
    f("util_icons", m_util_icons)("elem_icons", m_elem_icons)("chr_faces", m_chr_faces);
    f("chr_bigs", m_chr_bigs)("chr_ride_faces", m_chr_ride_faces)("sort_imgs", m_sort_imgs);
    f("font_sts_white", m_font_sts_white)("font_sts_hp_break", m_font_sts_hp_break);
  }
};
