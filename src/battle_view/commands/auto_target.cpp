/*
 * Handles two marks on the enemies: the pin, kept in the battle as m_cmd_auto_tgt_p, and the focus
 * of the keys, kept here. In both, -1 means none. Each hands over to the other: MoveFocus takes
 * the pin as its starting point and clears it, and Touch clears the focus.
 */
#include "battle_view/commands/auto_target.h"

#include "battle_view/battle_view.h"
#include "core/util_math.h"
#include "data/audio/audio_manager.h"
#include "engine/base/clock.h"
#include "frame/input/game_pad_controller.h"

using Pad = GamePadController;

namespace {
// Where a swing over `length` is in its round.
float Phase(double speed, float length) {
  // A round is there and back, hence twice the length: with speed 110 and length 20 it takes 40 /
  // 110, about 0.36 seconds.
  return static_cast<float>(std::fmod(Time::now() * speed, 2 * length));
}
}  // namespace

int& AutoTarget::Pinned() const {
  return m_view.Battle().m_cmd_auto_tgt_p;
}

void AutoTarget::ShowOnly(int p) {
  // No index equals -1, so ShowOnly(-1) switches off every icon.
  for (int i = 0; i < m_view.Battle().m_eny_cnt; ++i)
    m_view.Windows().Eny_GetUI(i).SetAutoIconEnable(i == p);
}

void AutoTarget::Reset(bool btns_enable) {
  Pinned() = m_cmd_auto_tgt_sel_p = -1;
  ShowOnly(-1);
  for (const auto& ui : m_view.Windows().Enys()) ui->SetBtnEnable(false);
  if (btns_enable) Cmd_SetEnableAllEneBtn();
}

// The unseen window of a fallen one would take the touches meant for those behind it.
void AutoTarget::Cmd_SetEnableAllEneBtn() {
  for (const auto& eny : m_view.Battle().m_enys)
    m_view.Windows().Eny_GetUI(eny->GetChrP()).SetBtnEnable(eny->IsAlive());
}

void AutoTarget::Touch(int p) {
  const BattleScene& btl = m_view.Battle();
  if (p >= btl.m_eny_cnt || !btl.GetEny(p).IsAlive()) return;
  AudioManager::Instance()->SE_Play(ConstantName::SE_CHANGE);
  // Touching the pinned enemy again gives -1, which unpins it.
  Pinned() = p == Pinned() ? -1 : p;
  m_cmd_auto_tgt_sel_p = -1;
  ShowOnly(Pinned());
}

void AutoTarget::KeyProc() {
  if (Pad::PUSH_LEFT_ONE() || Pad::PUSH_RIGHT_ONE()) MoveFocus(Pad::PUSH_RIGHT_ONE() ? 1 : -1);
  if (m_cmd_auto_tgt_sel_p != -1) FocusProc();
  if (const int p = Pinned() != -1 ? Pinned() : m_cmd_auto_tgt_sel_p; p != -1) Bob(p);
}

void AutoTarget::MoveFocus(int step) {
  const BattleScene& btl = m_view.Battle();
  // With nobody alive the loop below would never end.
  if (btl.GetEnyAliveCnt() == 0) return;
  int& p = m_cmd_auto_tgt_sel_p;
  if (p == -1) p = std::exchange(Pinned(), -1);
  // With neither focus nor pin, both directions begin at index 0, since -1 + 1 is 0, and go on
  // from there to the first living enemy.
  if (p == -1) step = 1;
  do {
    p = Util::Clamp_Loop(p + step, 0, btl.m_eny_cnt - 1);
  } while (!btl.GetEny(p).IsAlive());
  ShowOnly(p);
  AudioManager::Instance()->SE_Play(ConstantName::SE_CURSOR_MOVE);
}

void AutoTarget::FocusProc() {
  constexpr double BLINK_SPD = 1.9;
  constexpr float BLINK_JUMP = 0.75f;
  EnemyUIController& ui = m_view.Windows().Eny_GetUI(m_cmd_auto_tgt_sel_p);
  ui.SetAutoIconAlpha(
      Util::Pingpong_Corr(Phase(BLINK_SPD, 1), 1, ui.GetAutoIconAlpha(), BLINK_JUMP));
  if (!Pad::PUSH_CIRCLE_ONE() && !Pad::PUSH_CROSS_ONE()) return;
  // Either key drops the focus. Circle then presses the window's button, so that keys pin by way
  // of the button too.
  m_cmd_auto_tgt_sel_p = -1;
  ShowOnly(-1);
  if (Pad::PUSH_CIRCLE_ONE()) return ui.PushBtn(false);
  AudioManager::Instance()->SE_Play(ConstantName::SE_CANCEL);
}

void AutoTarget::Bob(int p) {
  constexpr double SPD = 110;
  constexpr float HEIGHT = 20;
  EnemyUIController& ui = m_view.Windows().Eny_GetUI(p);
  // The resting height is read once, before the icon first moves. Read later, it would be a height
  // in mid-swing, and the icon would drift.
  if (!m_icon_rest_y) m_icon_rest_y = ui.GetAutoIconPosY();
  ui.SetAutoIconPosY(
      Util::Pingpong_Corr(Phase(SPD, HEIGHT), *m_icon_rest_y, HEIGHT, ui.GetAutoIconPosY(), 1));
}
