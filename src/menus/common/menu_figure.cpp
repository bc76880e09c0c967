/*
 * Shows one animated figure at a time, made from a sheet in the user cache. ShowChr and ShowVarnek
 * differ only in the sheet and height they pass to Show, which replaces the old figure.
 */
#include "menus/common/menu_figure.h"

#include "data/constant_name.h"
#include "engine/base/log.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

namespace {
// Figures on interface screens hang from their place, by this many of their pixels.
constexpr float CHR_HEIGHT = 35, VARNEK_HEIGHT = 56;
}  // namespace

void MenuFigure::ShowChr(int chr_id, int anim) {
  // The cached sheets of the party are kept by place in the party, not by character.
  const int order = SaveDataManager::Instance()->Party_GetChrOrder(chr_id);
  Show(UserCacheManager::Instance()->PartyXmls_Get(order), anim, CHR_HEIGHT);
}

void MenuFigure::ShowVarnek(int vnk_id, int anim) {
  Show(UserCacheManager::Instance()->VarnekXmls_Get(vnk_id), anim, VARNEK_HEIGHT);
}

void MenuFigure::Show(Qv_XmlAnim_Data* sheet, int anim, float height) {
  // Asking for the same figure again leaves its animation running instead of starting it over.
  if (sheet == m_sheet.get() && anim == m_anim) return;
  m_sheet = sheet;
  m_anim = anim;
  if (m_create_space) m_create_space->destroy();
  m_create_space = nullptr;
  // The old figure is gone by now, so a null sheet leaves the place empty.
  if (!sheet) return;
  Util_Game::Create_XmlAnim(object(), m_create_space, *sheet, Qv_XmlAnim_Ctrl::eViewType::RawImage,
                            1, anim);
  m_create_space->setPosition({0, height});
}

Sprite* MenuFigure::ChrFace(int chr_id) {
  return UserCacheManager::Instance()->GetChrFace(chr_id);
}

Sprite* MenuFigure::VarnekFace(int vnk_id) {
  // Has to come before the range check, which would let this number through to the picture files.
  if (vnk_id == ConstantName::VNK_ROCK_ID) return ChrFace(ConstantName::CHR_ROCK_ID);
  if (vnk_id < 0 || vnk_id > ConstantName::VNK_ROCK_ID) return nullptr;
  // The number has at least two digits, so Varnek 3 reads face/varnek_03.
  return &Assets::resource<Sprite>(fmt::format("face/varnek_{:02}", vnk_id));
}
