/*
 * Fades a button's picture in and out and lets its grey pulse while the canvas is on. FadRegister
 * only chooses the direction; Upd has to run each frame to move the fade on, and it switches the
 * canvas off once a fade-out has ended.
 */
#include "field/widgets/map_check_btn.h"

#include "core/util_math.h"
#include "engine/scene/fields.h"
#include "frame/buttons/btn_default.h"
#include "progress/save_data_manager.h"

void Map_CheckBtn::fields(Fields& f) {
  f("canvas", m_cvs)("image", m_img)("button", m_btn);
}

void Map_CheckBtn::Initialize() {
  SetAlpha(true);
  m_fade.Stop();
  SetEnable(false);
  SetGrey(COLOR_PLAIN);
  SetBtnAlpha(0);
}

void Map_CheckBtn::FadRegister(bool enable) {
  const eFad fad = enable ? eFad::In : eFad::Out;
  // During a fade-out m_enable is still true, so a call with true changes nothing until the fade
  // has ended.
  if (enable == m_enable || fad == m_fade.Kind()) return;
  SetEnable(true);
  SetFad(fad);
}

void Map_CheckBtn::Upd() {
  if (!m_enable) return;
  const auto way = static_cast<float>(Time::now() * COLOR_TIME);
  SetGrey(COLOR_MIN + Util::Pingpong(way, COLOR_MAX - COLOR_MIN));

  const eFad fad = m_fade.Kind();
  if (fad == eFad::None) return;
  SetBtnAlpha(m_fade.Step(m_alpha_cur));
  if (fad == eFad::Out && m_fade.Kind() == eFad::None) SetEnable(false);
}

void Map_CheckBtn::SetAlpha(bool initialize) {
  m_alpha_cur = 1 - static_cast<float>(SaveDataManager::Instance()->Sys_GetPadAlpha()) / 100;
  // The lower value wins, so a button that is still fading in doesn't jump to its full opacity.
  SetBtnAlpha(initialize ? m_alpha_cur : std::min(m_img->color.a, m_alpha_cur));
}

void Map_CheckBtn::SetEnable(bool enable) {
  m_enable = enable;
  m_cvs->setEnabled(enable);
}

void Map_CheckBtn::SetBtnAlpha(float alpha) {
  m_img->setOpacity(alpha);
  m_btn->SeCancel = alpha <= SILENT_ALPHA;
}

void Map_CheckBtn::SetGrey(float grey) {
  // 0.45 gives a tint of 0.9, 0.5 gives 1 and 0.55 gives 1.1.
  const float tint = grey / COLOR_PLAIN;
  m_img->setColor({tint, tint, tint, m_img->color.a});
}
