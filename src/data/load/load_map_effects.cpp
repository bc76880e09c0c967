/*
 * Reads placed effects, image overlays and lights from flat tables in which rows of all maps are
 * mixed. For effects and overlays a caller asks for the number of rows of a map, then turns each
 * count from 0 up to that number into a row index p, which the other getters take. Lights work
 * differently: Light_Add passes all those of a map to the post effect in one go, together with the
 * object each one follows.
 */
#include "characters/character_manager.h"
#include "core/chara_layer_manager.h"
#include "core/story_flags.h"
#include "data/img_eff_names.h"
#include "data/load_data_manager.h"
#include "engine/draw/camera.h"
#include "frame/effects/post_effect_light.h"

// Effects, overlays and lights of the maps.

namespace {
template <class Rows>
int lengthOf(const Rows& rows, int map) {
  int length = 0;
  for (const auto& row : rows) length += row.map == map;
  return length;
}
template <class Rows>
int placeOf(const Rows& rows, int map, int cnt) {
  for (int p = 0; p < rows.len(); ++p)
    if (rows[p].map == map && cnt-- == 0) return p;
  return -1;
}
}  // namespace

Rect LoadDataManager::AreaRect(int x, int y, int w, int h) {
  // The table's y runs the other way, so it is negated, and the rectangle is then moved by its
  // converted height so that it extends from that edge towards smaller y.
  Rect rect = Util_Game::ConvertGridToMapRect(x, -y, w, h);
  rect.y -= rect.h;
  return rect;
}

int LoadDataManager::MapEff_GetTraking(int p) const {
  int traking = m_map_eff[p].traking;
  // Tracking values other than Camera and Player are reported as -1.
  return traking == eMapEff_Traking::Camera || traking == eMapEff_Traking::Player ? traking : -1;
}

int LoadDataManager::MapEff_GetLayer(int p) const {
  return eLayerTypeExtension::GetSortingLayerID(m_map_eff[p].layer);
}

Vec2 LoadDataManager::MapEff_GetScale(int p) const {
  // Scales are stored in ten-thousandths, so 15000 means 1.5, and scale_x serves both axes.
  float scale = static_cast<float>(m_map_eff[p].scale_x) / 10000;
  return {scale, scale};
}

int LoadDataManager::MapEffList_GetLength(int id) const {
  return lengthOf(m_map_eff_list, id);
}

// cnt must be below MapEffList_GetLength(id), because the row is read straight away. A result of
// -1 means this entry is switched off at present, not that the list has ended, so later counts are
// still worth asking for.
int LoadDataManager::MapEffList_GetArrP(int id, int cnt) const {
  int p = placeOf(m_map_eff_list, id, cnt);
  const MapEffectListRow& row = m_map_eff_list[p];
  return row.eff != -1 && StoryFlags::Current()->CheckFlg(row.flg) ? p : -1;
}

Rect LoadDataManager::MapEffList_GetRect(int p) const {
  const MapEffectListRow& row = m_map_eff_list[p];
  return AreaRect(row.x, row.y, row.w, row.h);
}

int LoadDataManager::ImgEff_GetCreateLength(int map_id) const {
  return lengthOf(m_img_eff, map_id);
}

int LoadDataManager::ImgEff_GetCreateID(int map_id, int create_cnt) const {
  return placeOf(m_img_eff, map_id, create_cnt);
}

std::string LoadDataManager::ImgEff_GetImgName(int p) const {
  return ImgEff_ImgID::GetResourcesName(m_img_eff[p].img);
}

int LoadDataManager::ImgEff_GetSortingLayerID(int p) const {
  return eLayerTypeExtension::GetSortingLayerID(m_img_eff[p].layer);
}

Rect LoadDataManager::ImgEff_GetRect(int p) const {
  const OverlayRow& row = m_img_eff[p];
  return Util_Game::ConvertGridToMapRect(Rect{static_cast<float>(row.x), static_cast<float>(row.y),
                                              static_cast<float>(row.w),
                                              static_cast<float>(row.h)});
}

bool LoadDataManager::Light_CheckEnable(int map_id) const {
  return lengthOf(m_light, map_id) > 0;
}

void LoadDataManager::Light_Add(int map_id, PostEffectLight& post) const {
  CharacterManager* characters = CharacterManager::Instance();
  // The object is looked up when the light is added. It is null when the camera or the characters
  // do not exist yet, and for any other tracking value.
  auto target = [&](int traking) -> Object* {
    switch (traking) {
      case eLight_Traking::Camera:
        return Camera::main() ? &Camera::main()->object() : nullptr;
      case eLight_Traking::Player:
        return characters ? characters->MainPlayer_GetTransform() : nullptr;
      case eLight_Traking::Player_Hand:
        return characters ? characters->MainPlayer_GetHand() : nullptr;
      default:
        return nullptr;
    }
  };
  for (const LightRow& row : m_light)
    if (row.map == map_id)
      post.Light_Add(row.id, row.x, row.y, static_cast<float>(row.range) / 100, row.traking,
                     target(row.traking));
}

float LoadDataManager::Light_GetRange(int id) const {
  for (const LightRow& row : m_light)
    if (row.id == id) return static_cast<float>(row.range) / 100;
  // An unknown light id gives a range of 0.
  return 0;
}
