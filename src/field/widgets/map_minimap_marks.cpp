/*
 * Places the marks on the map picture and moves them as a group between the minimap and the menu's
 * big map. World positions become anchors through GetAnchor, and icons are found by id in m_icons.
 * Replace hangs all marks on the other picture and sets m_stop_upd, which decides the scale of
 * icons created later.
 */
#include <algorithm>

#include "characters/character_manager.h"
#include "core/util_extension.h"
#include "field/widgets/map_minimap.h"

// What lies on the minimap's picture: the leader's marker, icons and their labels.

Vec2 Map_Minimap::GetAnchor(Vec2 pos) const {
  // On a map of 40 x 40 the top left corner (0, 0) becomes (0, 1), and (10, -10) becomes (0.25,
  // 0.75).
  return pos / m_map_size + Vec2{0, 1};
}

// Ways out lie on the map's edge, where the frame would cut their icons.
Vec2 Map_Minimap::KeepInside(Vec2 pos) const {
  constexpr float WARP_INSIDE_L = 1.6f, WARP_INSIDE_R = 1.6f, WARP_INSIDE_T = -2, WARP_INSIDE_B = 1;
  constexpr Vec2 WARP_INSIDE_BASE{48, 33.6f};
  const Vec2 size = m_map_size * m_map_scale, unit = size / WARP_INSIDE_BASE;
  return {std::clamp(pos.x, WARP_INSIDE_L * unit.x, size.x - WARP_INSIDE_R * unit.x),
          std::clamp(pos.y, WARP_INSIDE_B * unit.y - size.y, WARP_INSIDE_T * unit.y)};
}

void Map_Minimap::PlayerIconPlace(Vec2 pos) {
  Util_Extension::SetAnchorBoth(*m_player_icon, GetAnchor(pos));
}

int Map_Minimap::IconSearchP(int id) const {
  const auto found = std::ranges::find(m_icons, id, &cMinMap::m_id);
  return found == m_icons.end() ? -1 : static_cast<int>(found - m_icons.begin());
}

void Map_Minimap::IconCreate(int id, Vec2 pos, Vec2 offset, int kind, const std::string& name,
                             Vec2 name_pos) {
  // A known id is left as it is, with its old name and place; IconUpd is the way to move it.
  if (IconSearchP(id) != -1) return;
  Object& icon = m_icon_obj->copy(m_icon_space);
  icon.name = std::to_string(id);
  icon.setScale(m_stop_upd ? MENU_TOP_MAP_ICON_SCALE : m_cur.m_icon_scale);
  Object* label = name.empty() ? nullptr : &m_text_obj->copy(m_text_space);
  if (label) {
    Text& text = *label->get<Text>();
    text.setText(name);
    Util_Extension::UpdatePreferredSize(text, true, true);
    label->setPosition(label->position() + name_pos);
  }
  // The entry must be in the list before IconUpd, which looks it up by id.
  m_icons.push_back({id, icon.get<TextureImage>(), label});
  IconUpd(id, pos, offset, kind);
}

void Map_Minimap::IconUpd(int id, Vec2 pos, Vec2 offset, int kind) {
  const int p = IconSearchP(id);
  if (p == -1) return;
  TextureImage& icon = *m_icons[p].m_icon;
  const Vec2 anchor = GetAnchor((id >= ICON_ID_WARP ? KeepInside(pos) : pos) + offset);
  Util_Extension::SetAnchorBoth(icon.object(), anchor);
  if (Object* label = m_icons[p].m_text) Util_Extension::SetAnchorBoth(*label, anchor);

  // A negative kind hides the icon but not its label, which has already been moved along.
  icon.setEnabled(kind >= 0);
  if (kind < 0) return;
  // Kinds count from the top left of the sheet, while the picture's v axis starts at the bottom.
  // On a sheet of 128 x 64 there are 4 columns and a cell is 0.25 x 0.5, so kind 5 starts at
  // (0.25, 0).
  const Vec2 cell = Vec2{ICON_SIZE, ICON_SIZE} / icon.picture->size();
  // At least one column, or a sheet narrower than an icon would lead to a division by zero.
  const int columns = std::max(TruncToInt(icon.picture->size().x / ICON_SIZE), 1);
  icon.setPicture(icon.picture,
                  {static_cast<float>(kind % columns) * cell.x,
                   1 - static_cast<float>(kind / columns + 1) * cell.y, cell.x, cell.y});
}

void Map_Minimap::IconDelete(int id) {
  const int p = IconSearchP(id);
  if (p == -1) return;
  m_icons[p].m_icon->object().destroyNow();
  if (m_icons[p].m_text) m_icons[p].m_text->destroyNow();
  // Later entries move up, so an index from IconSearchP is out of date after this.
  m_icons.erase(m_icons.begin() + p);
}

void Map_Minimap::IconAllDelete() {
  while (!m_icons.empty()) IconDelete(m_icons.back().m_id);
}

void Map_Minimap::SetIconScale(float scale) {
  for (const cMinMap& each : m_icons) each.m_icon->object().setScale(scale);
}

// --- the big map

void Map_Minimap::Replace_BigSetup(Image* image) {
  if (!image) return;
  Replace(image->object(), true);
  // PlayerIconUpd does nothing while the big map has the marks, so the marker is placed once here.
  if (const Object* leader = CharacterManager::Instance()->MainPlayer_GetTransform())
    PlayerIconPlace(leader->worldPosition());
}

void Map_Minimap::Replace_Min() {
  if (m_stop_upd) Replace(m_img->object(), false);
}

void Map_Minimap::Replace(Object& picture, bool big) {
  m_stop_upd = big;
  m_marks->setParent(&picture, false);
  m_text_space->setActive(big);
  m_player_icon->setScale(big ? MENU_TOP_MAP_ICON_SCALE : 1);
  SetIconScale(big ? MENU_TOP_MAP_ICON_SCALE : m_cur.m_icon_scale);
}
