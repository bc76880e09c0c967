/*
 * Puts an ally's state on the screen: HP and BP go into bars and texts, and the face is tinted,
 * shaken and scaled. Initialize has to run first, since it stores the ally that the gauge and tint
 * methods read through m_sts without a null check. The gauge setters keep the value they were
 * given, so that a new maximum can redraw the bar from it. Dark, gray and stopped are separate
 * states that meet in one material and one tint.
 */
#include "battle_view/windows/player_ui_controller.h"

#include "battle/chr_aly.h"
#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/scene/needed.h"
#include "frame/buttons/btn_default.h"
#include "frame/effects/material_manager.h"

void PlayerUIController::fields(Fields& f) {
  CharaUIController::fields(f);
  needed(f)("face", m_chr_img)("frame", m_order_cursor_root)("button", m_sts_btn)("hp", m_hp_root);
  needed(f)("hpBar", m_hp_bar)("hpIcon", m_hp_icon)("hpText", m_hp_text)("bp", m_bp_root);
  needed(f)("bpBar", m_bp_bar)("bpIcon", m_bp_icon)("bpText", m_bp_text);
  f("talkGuide", m_mes_window_guide);
}

void PlayerUIController::Initialize(Sprite* face, Chr_Aly& chr, Button& btn, Group& cursor,
                                    const BattleSceneObject& look) {
  m_sts = &chr;
  m_btn = &btn;
  m_cursor = &cursor;
  // What happens to him is seen where he stands.
  for (Object* guide : {m_actionViewCreateGuide, m_effectCreateGuide})
    guide->setParent(&btn.object(), false);
  m_sts_btn->listeners.push_back([btn = Ref(&btn)] { btn->click(); });

  object().setPosition({START_POS_X, 0});
  SelectOFF();
  m_chr_img->setSprite(face);
  m_chr_img->setNaturalSize();
  // The table has four places: ID 3 gets {15, 12}, while ID 4 falls back to the first, {20, 12}.
  m_chr_pos_init = CHR_IMG_POS[chr.GetID() < std::ssize(CHR_IMG_POS) ? chr.GetID() : 0];
  m_chr_img->object().setPosition(m_chr_pos_init);
  SetLook(m_gray_enable, false);
  HP_Initialize();
  BP_Initialize();
  GaugeSwap();
  Setup(true, chr.GetChrP(), look);
}

void PlayerUIController::SetBtnEnable(bool enable) {
  CharaUIController::SetBtnEnable(enable);
  m_sts_btn->interactable = enable;
}

// --- gauges

void PlayerUIController::HP_Initialize() {
  // The current value has to be stored first, because HP_SetMaxVal redraws with whatever
  // m_hp_cur_val holds.
  m_hp_cur_val = m_sts->Sts_HP_Get();
  HP_SetMaxVal();
  if (!m_sts->IsRock()) return;
  m_hp_bar->setSprite(m_bp_bar->sprite);
  m_hp_icon->setSprite(m_bp_icon->sprite);
  m_hp_text->setColor(m_bp_text->color);
}

void PlayerUIController::BP_Initialize() {
  m_bp_cur_val = m_sts->Sts_BP_Get();
  BP_SetMaxVal();
}

void PlayerUIController::HP_SetMaxVal() {
  m_hp_max_val = m_sts->Sts_HP_GetMax();
  HP_SetCurVal(m_hp_cur_val, m_hp_cur_val, m_hp_cur_val);
}

void PlayerUIController::BP_SetMaxVal() {
  m_bp_max_val = m_sts->Sts_BP_GetMax();
  BP_SetCurVal(m_bp_cur_val, m_bp_cur_val, m_bp_cur_val);
}

void PlayerUIController::HP_SetCurVal(int val, int start, int end) {
  m_hp_cur_val = val;
  m_hp_text->setText(std::to_string(val));
  m_hp_bar->setFill(GaugeRate(GaugeValue(val, start, end), m_hp_max_val,
                              m_sts->IsAlive() && !m_sts->IsOverKill()));
}

void PlayerUIController::BP_SetCurVal(int val, int start, int end) {
  m_bp_cur_val = val;
  m_bp_text->setText(std::to_string(val));
  BP_SetUI(start, end);
}

void PlayerUIController::BP_SetUI(int start, int end) {
  m_bp_bar->setFill(GaugeRate(GaugeValue(m_bp_cur_val, start, end), m_bp_max_val, true));
}

void PlayerUIController::GaugeSwap() {
  m_hp_root->setActive(!m_sts->IsRideVarnek());
  m_bp_root->setActive(m_sts->IsRideVarnek());
}

// --- the face

void PlayerUIController::SetLook(bool& flag, bool on) {
  flag = on;
  // The material follows m_gray_enable whichever flag was passed, so the flag must be written
  // before this. Darkening a gray face keeps the gray material and changes just the tint.
  m_chr_img->material = MaterialManager::Instance()->GetMaterial(
      m_gray_enable ? MaterialName::UIDefaultCustomGray : MaterialName::UIDefaultCustom);
  ChrImgSetColor();
}

void PlayerUIController::ChrImgSetColor() {
  const bool stopped = m_sts->Buf_StopEnable() && Buf_IsStopEnable();
  // Dark wins over stopped: a face that is both gets 30 / 255, not 79 / 255.
  Util_Extension::SetColor(*m_chr_img, m_dark_enable ? COLOR_DEAD
                                       : stopped     ? COLOR_STOP
                                                     : COLOR_DEF);
}

void PlayerUIController::ChrImgShake(bool is_end, Vec2 offset) {
  // The offset is added to the resting place, not to the present one, so repeated shakes don't add
  // up.
  m_chr_img->object().setPosition(is_end ? m_chr_pos_init : m_chr_pos_init + offset);
}

void PlayerUIController::ChrImgFlash(float rate) {
  // A rate of -1 gives 0.5, 0 gives 0.575 and 1 gives 0.65. The tint stays until ChrImgSetColor
  // sets it again.
  Util_Extension::SetColor(*m_chr_img, 0.5f + 0.15f * (0.5f * rate + 0.5f));
}

void PlayerUIController::ChrImgSetParent(Object& parent) {
  m_chr_img->object().setParent(&parent);
  m_chr_pos_init = m_chr_img->object().position();
}

void PlayerUIController::ScaleChange(float time, float tgt_scale) {
  // Two routines at once would overwrite each other's scale in turn.
  m_scaling.stop();
  m_scaling = start(ScaleChange_Async(time, tgt_scale));
}

Routine PlayerUIController::ScaleChange_Async(float time, float tgt_scale) {
  const Vec2 from = m_chr_img->object().scale(), to{tgt_scale, tgt_scale};
  for (double at = 0; at < time; at += Time::unscaledDelta()) {
    ChrImgSetScale(lerp(from, to, static_cast<float>(at / time)));
    co_yield Wait::frame();
  }
  ChrImgSetScale(to);
}

void PlayerUIController::SmallProc(float rate) {
  // Starts from the size that SetSmallInitialize stored: from 1, a rate of 0.5 gives 0.9.
  ChrImgSetScale(lerp(m_prev_small_scale, {TURN_SMALL_SCALE, TURN_SMALL_SCALE}, rate));
}

void PlayerUIController::MovePosToTgt(Vec2 tgt, float rate) {
  object().setPosition(lerp(object().position(), tgt, rate));
}
