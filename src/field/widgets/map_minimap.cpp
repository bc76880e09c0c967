/*
 * Keeps the minimap's picture and the window through which it is seen. Minimap_Setup builds both
 * for a new map; TempSetup turns the saved options into measures, and Setup applies whatever m_cur
 * holds. A change of options sets m_next and lets a routine lead m_cur there, or jumps at once.
 * While m_stop_upd is set the marks belong to the big map, so the window leaves their scale and
 * the leader's marker alone.
 */
#include "field/widgets/map_minimap.h"

#include "characters/character_manager.h"
#include "core/util_extension.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "engine/draw/tile_map.h"
#include "engine/scene/fields.h"
#include "field/map_scene.h"
#include "field/widgets/mini_map_generator.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

void Map_Minimap::fields(Fields& f) {
  f("generator", m_minimap_generator)("group", m_cvs_gp)("picture", m_img)("mask", m_mask);
  f("frame", m_frame)("marks", m_marks)("player", m_player_icon);
  f("icons", m_icon_space)("labels", m_text_space)("icon", m_icon_obj)("label", m_text_obj);
  f("mapScale", m_map_scale);
  f("iconSmall", m_icon_scale_s)("iconNormal", m_icon_scale_m)("iconBig", m_icon_scale_l);
}

// --- the picture

void Map_Minimap::Minimap_Setup() {
  m_resize.stop();
  // Brings the marks back from the big map first; otherwise m_stop_upd would keep Setup from
  // placing the marker and scaling the icons.
  Replace_Min();
  IconAllDelete();
  m_minimap_generator->Generate();
  m_img->setSprite(m_minimap_generator->GetSprite());
  if (!m_img->sprite) return;
  // TempSetup divides by the map's size, so this has to be set before it.
  m_map_size = TileMap::current()->area().size();
  m_cur = m_next = TempSetup();
  Setup();
  LoadDataManager::Instance()->MapIcon_Create(*this, UserCacheManager::Instance()->m_map_id, false);
  ObjectIconsUpd();
}

void Map_Minimap::Minimap_ReGenerate(bool upd_warp_icon) {
  m_minimap_generator->Generate();
  m_img->setSprite(m_minimap_generator->GetSprite());
  m_minimap_generated = true;
  m_minimap_need_upd = false;
  if (upd_warp_icon) CharacterManager::Instance()->Warp_UpdMinimapIcon();
}

void Map_Minimap::Minimap_CheckUpd() {
  // Requests made before the first Minimap_ReGenerate of a map wait, as only that call sets
  // m_minimap_generated.
  if (m_minimap_generated && m_minimap_need_upd) Minimap_ReGenerate(false);
}

void Map_Minimap::SetMenuSprite(Image& image, Object* frame, Object* mask) const {
  image.setSprite(m_img->sprite);
  // The smaller ratio keeps the whole map within the limit: a map of 100 x 50 has ratios 7.75 and
  // 11.5 and becomes 775 x 387.5.
  const Vec2 fit = MENU_TOP_MAP_LIMIT / m_map_size, size = m_map_size * std::min(fit.x, fit.y);
  image.object().setSize(size);
  if (frame) frame->setSize(size);
  if (mask) mask->setSize(size - FRAME_ADD);
}

// --- the window

Map_Minimap::sTemp Map_Minimap::sTemp::Evolute(float rate, const sTemp& prev, const sTemp& next) {
  auto between = [&](auto from, auto to) { return from + (to - from) * rate; };
  return {between(prev.m_cur_size, next.m_cur_size), between(prev.m_mask_size, next.m_mask_size),
          between(prev.m_alpha, next.m_alpha), between(prev.m_icon_scale, next.m_icon_scale)};
}

Map_Minimap::sTemp Map_Minimap::TempSetup() const {
  const SaveDataManager& save = *SaveDataManager::Instance();
  const float scales[] = {SCALE_SMALE, 1, SCALE_BIG};
  const float icon_scales[] = {m_icon_scale_s, m_icon_scale_m, m_icon_scale_l};
  const int size = std::clamp(save.Sys_GetMinimapSize(), 0, 2);
  // The larger ratio makes the picture cover the window both ways. At normal size a map of 40 x 40
  // has ratios 8 and 4.5, so it covers at 320 x 320, and a m_map_scale of 2 makes that 640 x 640.
  const Vec2 window = DEF_SIZE * scales[size], cover = window / m_map_size;
  return {.m_cur_size = m_map_size * std::max(cover.x, cover.y) * m_map_scale,
          .m_mask_size = window,
          .m_alpha = 1 - static_cast<float>(save.Sys_GetMinmapAlpha()) / 100,
          .m_icon_scale = icon_scales[size]};
}

void Map_Minimap::Setup() {
  m_mask->setSize(m_cur.m_mask_size);
  m_frame->object().setSize(m_cur.m_mask_size + FRAME_ADD);
  m_img->object().setSize(m_cur.m_cur_size);
  m_cvs_gp->opacity = m_cur.m_alpha;
  // The frame's own opacity stays full down to an alpha of 0.5 and only then drops: 0.3 gives 0.6.
  m_frame->setOpacity(std::min(2 * m_cur.m_alpha, 1.0f));
  if (!m_stop_upd) SetIconScale(m_cur.m_icon_scale);
  PlayerIconUpd(true);
}

void Map_Minimap::Setup_Root() {
  Setup();
  ObjectIconsUpd();
}

void Map_Minimap::ObjectIconsUpd() {
  CharacterManager& characters = *CharacterManager::Instance();
  characters.Trsr_UpdMinimapIcon();
  characters.Warp_UpdMinimapIcon();
  if (MapScene* map = MapScene::Live()) {
    characters.Varnek_UpdMinimapIcon(*map);
    characters.Rider_UpdMinimapIcon(*map);
  }
}

void Map_Minimap::Minimap_ChangeScale() {
  SaveDataManager::Instance()->Sys_NextMinimapSize();
  CheckSystemSetupChanged(false);
}

void Map_Minimap::CheckSystemSetupChanged(bool time_skip) {
  SaveDataManager& save = *SaveDataManager::Instance();
  const bool changed = save.Sys_IsMinmapSetChanged(), ride_off = save.Sys_IsRideOff();
  if (!changed && !ride_off) return;
  m_resize.stop();
  m_next = TempSetup();
  // m_cur is handed over by value, as the routine overwrites it in each frame and needs a fixed
  // start to blend from.
  if (!time_skip) m_resize = start(Setup_Async(m_cur, CHANGE_TIME));
  // With time_skip, or when no routine is running after the start, the new measures apply at once.
  if (m_resize) return;
  m_cur = m_next;
  Setup_Root();
}

Routine Map_Minimap::Setup_Async(sTemp prev, float time) {
  for (const double end = Time::now() + time;; co_yield Wait::frame()) {
    const float rest = Util::RestRate(end, Time::now(), time);
    m_cur = sTemp::Evolute(1 - rest, prev, m_next);
    Setup_Root();
    if (rest <= 0) break;
  }
}

void Map_Minimap::Stop() {
  m_resize.stop();
  if (m_cur.m_mask_size == m_next.m_mask_size) return;
  m_cur = m_next;
  Setup_Root();
}

void Map_Minimap::PlayerIconUpd(bool initialize) {
  const Object* leader = CharacterManager::Instance()->MainPlayer_GetTransform();
  if (m_stop_upd || !leader) return;
  const Vec2 pos = leader->worldPosition();
  // A new window size moves the picture even if the leader stands still, so initialize passes over
  // this test.
  if (!initialize && Util_Extension::ApproximatelyEqual(pos, m_player_prev_pos)) return;
  m_player_prev_pos = pos;
  PlayerIconPlace(pos);

  // The marker stays in the middle as long as the picture still fills the window.
  const Vec2 window = m_cur.m_mask_size, beyond = m_cur.m_cur_size - window;
  // World y runs downwards from 0 to minus the map's height. With a window of 320 x 180, a picture
  // of 640 x 640 and a map of 40 x 40, a leader at (20, -20) gives (-160, 230), which is within
  // the limits. At (2, -2) it gives (128, -58), which is held at (0, 0), so the marker leaves the
  // middle instead.
  const Vec2 centred = Vec2{window.x, -window.y} / 2 - m_cur.m_cur_size * pos / m_map_size;
  m_img->object().setPosition({std::max(std::min(centred.x, 0.0f), -beyond.x),
                               std::min(std::max(centred.y, 0.0f), beyond.y)});
}
