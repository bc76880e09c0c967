#pragma once
#include "engine/ui/graphic.h"

// The icons of items, skills and passives.
namespace ItemUIDataView {
struct eItemType {
  enum Value : int {
    None = -1,
    Wpn,
    Armr,
    Ring,
    WpnG,
    Core,
    CPU,
    Idea,
    Matl,
    Varnek,
    Gold,
    Skl,
    Psv
  };
};
constexpr const char* NAME_PATH = "name";
constexpr int EQP_RELEASE_ID = 9999;  // the row that takes equipment off
constexpr int EQP_ICON_MAX_LEN = 64, EQP_ICON_LINE_LEN = 8;

// The icon of entry p of a kind. Nothing is shown for no entry, or when len is 0.
void SetIcon(TextureImage& icon, int type, int p, int len, bool use_dark);
void SetIconDataAtTexture(TextureImage& img, int icon_id, Color color);

// Between these kinds and those of the inventory (PlayerState::eItem_Type).
int GetItemType(int sav_type);
int GetSavType(int type);
int GetItemType_Eqp(int eqp_type);  // from a kind of equipment
int GetEqpType(int type);

// Centres an icon and the name beside it in an area; with a hidden icon, the name alone.
void SetIconAlign(Object& icon, const Object& target, float icon_alpha);
}  // namespace ItemUIDataView

namespace eTrsr_Ext {
int GetIconType(int e, int id);  // ItemUIDataView::eItemType
int GetArrP(int e, int id);
}  // namespace eTrsr_Ext
