/*
 * Draws item icons and converts between the numberings of item kinds. SetIcon finds the icon
 * number for a kind and a position, and SetIconDataAtTexture turns it into a cell of a cached
 * sheet. The conversions pass shared numbers through unchanged and treat Psv by itself; what lies
 * outside their range becomes None or 0. SetIconAlign centres an icon together with the name below
 * it in the object tree.
 */
#include "frame/windows/item_ui_data_view.h"

#include "core/util_extension.h"
#include "data/load_data_manager.h"
#include "progress/player_state.h"
#include "progress/user_cache_manager.h"

using SavType = PlayerState::eItem_Type;

void ItemUIDataView::SetIcon(TextureImage& icon, int type, int p, int len, bool use_dark) {
  // Opacity 0 hides whatever picture the icon still has, so the way to a visible icon must set it
  // to 1 again.
  if (len <= 0 || p == EQP_RELEASE_ID || p == -1) return icon.setOpacity(0);
  const Color color = use_dark ? Color{0.5f, 0.5f, 0.5f, 1} : Color{};
  icon.setOpacity(1);
  const LoadDataManager* data_m = LoadDataManager::Instance();
  if (!data_m) return;
  switch (type) {
    case eItemType::Matl:
      return SetIconDataAtTexture(icon, data_m->Matl_GetIcon(p), color);
    case eItemType::Skl:
      return SetIconDataAtTexture(icon, data_m->Skl_GetIcon(p), color);
    case eItemType::Psv:
      return SetIconDataAtTexture(icon, data_m->Psv_GetIcon(p), color);
  }
  if (type >= eItemType::Wpn && type <= eItemType::Idea)
    SetIconDataAtTexture(icon, data_m->Eqp_GetIcon(type, p), color);
}

void ItemUIDataView::SetIconDataAtTexture(TextureImage& img, int icon_id, Color color) {
  const UserCacheManager* cache = UserCacheManager::Instance();
  Texture* sheet = cache ? cache->GetUtilIcon(icon_id) : nullptr;
  const float column = static_cast<float>(icon_id % EQP_ICON_LINE_LEN);
  // The remainder is the place within one sheet. Rows count downwards while the picture's y goes
  // up: column 3 in row 2 starts at x 0.375 and y 0.875 - 0.25 + 0.001 = 0.626.
  const float row = static_cast<float>(icon_id % EQP_ICON_MAX_LEN / EQP_ICON_LINE_LEN);
  // Just inside the cell, so that no neighbour shows at its edge.
  img.setPicture(sheet, sheet
                            ? Rect{column * 0.125f, 0.875f - row * 0.125f + 0.001f, 0.124f, 0.124f}
                            : img.uv);
  img.setColor(color);
}

int ItemUIDataView::GetItemType(int sav_type) {
  if (sav_type == SavType::Psv) return eItemType::Psv;
  return sav_type >= SavType::Wpn && sav_type <= SavType::Matl ? sav_type : eItemType::None;
}

int ItemUIDataView::GetSavType(int type) {
  if (type == eItemType::Psv) return SavType::Psv;
  return type >= eItemType::Wpn && type <= eItemType::Matl ? type : SavType::None;
}

int ItemUIDataView::GetItemType_Eqp(int eqp_type) {
  return eqp_type >= eItemType::Wpn && eqp_type <= eItemType::Idea ? eqp_type : eItemType::None;
}

int ItemUIDataView::GetEqpType(int type) {
  return type >= eItemType::Wpn && type <= eItemType::Idea ? type : 0;
}

void ItemUIDataView::SetIconAlign(Object& icon, const Object& target, float icon_alpha) {
  Object* name = icon.find(NAME_PATH);
  Text* text = name ? name->get<Text>() : nullptr;
  if (!text) return;
  // The name is measured below, so its size must fit the present text first.
  Util_Extension::UpdatePreferredSize(*text, true, false);
  const float icon_w = icon.size().x, name_w = name->size().x;
  // A nearly invisible icon adds its width once more. With a name whose pivot is 0, this moves
  // both left by half an icon, so that the name alone looks centred.
  const float counted = icon_alpha < 0.1f ? name_w + icon_w : name_w;
  // This is the way from the icon's left edge to the name's right edge. An icon 40 wide and a name
  // 100 wide, anchored at 1 with pivot 0 and position 10, give 40 + 100 + 10 = 150. With the
  // icon's anchor and pivot at 0.5, its position becomes -75 + 20 = -55, and its left edge lies 75
  // left of the middle.
  const float width = icon_w + counted + name->position().x - icon_w * (1 - name->anchorMin().x) -
                      counted * name->pivot().x;
  Util_Extension::SetAnchoredPositionX(
      icon,
      -0.5f * width - target.size().x * (icon.anchorMin().x - 0.5f) + icon_w * icon.pivot().x);
}

int eTrsr_Ext::GetIconType(int e, int id) {
  using eItemType = ItemUIDataView::eItemType;
  switch (e) {
    case eTrsr::Item:
      return LoadDataManager::Eqp_GetArrType(id);  // the kinds of items have the same numbers
    case eTrsr::Gold:
      return eItemType::Gold;
    case eTrsr::Psv:
      return eItemType::Psv;
    case eTrsr::Varnek:
      return eItemType::Varnek;
    default:
      return eItemType::None;
  }
}

int eTrsr_Ext::GetArrP(int e, int id) {
  // Only an Item id needs converting to a position; GetIconType gives the kind for the same id.
  return e == eTrsr::Item ? LoadDataManager::Item_GetArrP(id) : id;
}
