/*
 * Advances one pulsing colour per flash type each frame and paints it on the registered pictures
 * and buttons. onStart fills the colour list from the settings; onFrame steps every setting once
 * before it paints, which keeps pictures of one type in step. Entries whose picture or button is
 * gone are dropped just before painting. ImageFlashEntry enters the picture on its own object and
 * removes it again.
 */
#include "frame/effects/flash_manager.h"

#include <algorithm>

#include "core/util_game.h"
#include "engine/base/clock.h"

void FlashSetting::fields(Fields& f) {
  f("DefaultColor", DefaultColor)("MaxColor", MaxColor)("MinColor", MinColor)("ProcTime", ProcTime);
}

void FlashSetting::Initialize() {
  m_now_time = 0;
  m_now_color = DefaultColor;
}

void FlashSetting::Proc(float delta) {
  const bool rising = m_now_sign > 0;
  const Color from = rising ? MinColor : MaxColor, to = rising ? MaxColor : MinColor;
  // Adds the share of the way made in this frame: with ProcTime 0.5 and delta 0.125 it is 0.25, so
  // the fourth call reaches the end. A ProcTime of 0 or less jumps to the other end on each call.
  m_now_time += ProcTime > 0 ? delta / ProcTime : 1;
  if (m_now_time < 1) {
    m_now_color = lerp(from, to, m_now_time);
    return;
  }
  m_now_color = to;
  m_now_sign = -m_now_sign;
  // Time beyond the end is dropped, so a swing starts exactly at its end colour.
  m_now_time = 0;
}

void FlashManager::onCreate() {
  if (CheckInstance()) m_self = Util_Game::GetSettings<FlashManagerObject>();
}

void FlashManager::onStart() {
  for (FlashSetting& setting : m_self->SettingList) {
    setting.Initialize();
    // Gives the list one colour per setting, in the same order; onFrame relies on this when it
    // uses one index for both.
    m_proc_color_list.push_back(setting.GetNowColor());
  }
  m_proc_cancel = false;
}

void FlashManager::onFrame() {
  if (m_proc_cancel) return;
  for (size_t i = 0; i < m_proc_color_list.size(); ++i) {
    FlashSetting& setting = m_self->SettingList[i];
    setting.Proc(Time::delta());
    m_proc_color_list[i] = setting.GetNowColor();
  }
  std::erase_if(m_img_list, [](const sImg& i) { return !i.m_img; });
  for (const sImg& i : m_img_list) i.m_img->setColor(GetColor(i.m_type));

  std::erase_if(m_btn_list, [](const sBtn& b) { return !b.m_btn; });
  for (const sBtn& b : m_btn_list) {
    // A button whose flashing is off keeps the colour it had last.
    if (!b.m_enable) continue;
    const Color color = b.m_btn->interactable ? GetColor(b.m_type) : GetDefaultColor(b.m_type);
    for (Graphic* img : b.m_imgs)
      if (img) img->setColor(color);
  }
}

Color FlashManager::GetColor(int type) const {
  const auto p = static_cast<size_t>(type);
  // A type outside the list yields Color{} instead of a read past the end.
  return type >= 0 && p < m_proc_color_list.size() ? m_proc_color_list[p] : Color{};
}

Color FlashManager::GetDefaultColor(int type) const {
  const auto p = static_cast<size_t>(type);
  return type >= 0 && p < m_self->SettingList.size() ? m_self->SettingList[p].DefaultColor
                                                     : Color{};
}

void FlashManager::AddImg(Graphic* img, int type) {
  auto known = [&](const sImg& i) { return i.m_img.get() == img; };
  if (img && std::none_of(m_img_list.begin(), m_img_list.end(), known))
    m_img_list.push_back({img, type});
}

void FlashManager::RemoveImg(Graphic* img) {
  std::erase_if(m_img_list, [&](const sImg& i) { return i.m_img.get() == img; });
}

void FlashManager::ClearImg() {
  m_img_list.clear();
}

void FlashManager::SetImgColor(Graphic* img) {
  for (const sImg& i : m_img_list)
    if (img && i.m_img.get() == img) img->setColor(GetColor(i.m_type));
}

FlashManager::sBtn* FlashManager::FindBtn(const Button* btn) {
  // The result points into m_btn_list and holds only until that list changes. Null matches
  // nothing, not even an entry whose button is gone.
  for (sBtn& b : m_btn_list)
    if (btn && b.m_btn.get() == btn) return &b;
  return nullptr;
}

void FlashManager::AddBtn(Object* obj, int type) {
  if (obj) AddBtn(obj->get<Button>(), obj->get<Graphic>(), type);
}

void FlashManager::AddBtn(Button* btn, Graphic* img, int type) {
  if (!btn || !img) return;
  sBtn* found = FindBtn(btn);
  // A known button keeps its type and merely gains the picture.
  if (!found) found = &m_btn_list.emplace_back(sBtn{btn, type, true, {}});
  auto known = [&](const Ref<Graphic>& i) { return i.get() == img; };
  if (std::none_of(found->m_imgs.begin(), found->m_imgs.end(), known)) found->m_imgs.push_back(img);
}

void FlashManager::RemoveBtn(Object* obj, bool can_destroy) {
  if (obj) RemoveBtn(obj->get<Button>(), can_destroy);
}

void FlashManager::RemoveBtn(Button* btn, bool can_destroy) {
  sBtn* found = FindBtn(btn);
  if (!found) return;
  if (!can_destroy)
    for (Graphic* img : found->m_imgs)
      if (img) img->setColor(GetDefaultColor(found->m_type));
  // The distance from the start of the list is the index. The colours are reset before this, since
  // erasing ends the entry that found points to.
  m_btn_list.erase(m_btn_list.begin() + (found - m_btn_list.data()));
}

void FlashManager::ClearBtn() {
  m_btn_list.clear();
}

void FlashManager::SetBtnFlashEnable(Button* btn, bool enable) {
  if (sBtn* found = FindBtn(btn)) found->m_enable = enable;
}

void ImageFlashEntry::onStart() {
  if (FlashManager* flash = FlashManager::Instance())
    flash->AddImg(object().get<Graphic>(), EntryFlashKind);
}

void ImageFlashEntry::onDestroy() {
  if (FlashManager* flash = FlashManager::Instance()) flash->RemoveImg(object().get<Graphic>());
}
