#pragma once
#include <optional>
#include <string>

#include "battle/battle_names.h"
#include "engine/base/math.h"

class BattleScene;

// One step of the presentation. The setter of its kind gives it its values:
//
//   btl.View_Add(eView::Wait, false, true).Wait(0.5f);
//
// So far every step is over as soon as it may start.
class cViewData {
 public:
  // next_play lets the step behind it start together with it. wait_to_finish holds the battle's
  // state until it is over, not only until it has started.
  cViewData(int view, bool next_play, bool wait_to_finish)
      : m_view(view), m_next_play(next_play), m_wait_to_finish(wait_to_finish) {}

  void PermitPlay(BattleScene& btl);
  bool Play(BattleScene& btl);  // whether the next step may start
  void Finish() { m_finish = m_playing = m_permit = true; }
  bool IsTurnProcessBack() const { return m_playing && (m_finish || !m_wait_to_finish); }
  bool IsDestorySelf() const { return m_permit && m_playing && m_finish; }

  void Wait(float time) { m_f0 = time; }
  void Fad_In(float time, Color color) { SetFade(time, color); }
  void Fad_Out(float time, Color color) { SetFade(time, color); }
  void AlyUI_SelectOff(int p) { m_i0 = p; }
  void ChrUI_BuffUpdate(int p) { m_i0 = p; }  // of either side
  void EneUI_Show(float time) { m_f0 = time; }
  void EneUI_Hide(float time) { m_f0 = time; }
  void EneUI_ShowAtIndex(int p, float time) {
    m_i0 = p;
    m_f0 = time;
  }
  void BG_FadColor(float grey, float time) {
    m_f0 = grey;
    m_f1 = time;
  }
  // Without a centre or a rate the present one stays.
  void Pinchi_Update(float time, std::optional<Vec2> center, std::optional<float> zoom) {
    m_f0 = time;
    m_b0 = center.has_value();
    m_v0 = center.value_or(Vec2{});
    m_b1 = zoom.has_value();
    m_f1 = zoom.value_or(0.0f);
  }
  void OrderNodeUI_MoveToEnd(bool tgt_aly, int tgt_p, float time) {
    SetTgt(tgt_aly, tgt_p);
    m_f1 = time;
  }
  void OrderNodeUI_Reset(bool tgt_aly, int tgt_p) { SetTgt(tgt_aly, tgt_p); }
  void Camera_Move(int p, int turn, bool tgt) {
    SetTgt(tgt, p);
    m_i1 = turn;
  }
  void Camera_Move_Tgt(bool tgt_aly, int tgt_p, float time) {
    SetTgt(tgt_aly, tgt_p);
    m_f0 = time;
  }
  // single_plat: all enemies stand in one row.
  void Camera_Zoom(bool zoom_out, bool single_plat, float rate) {
    m_b0 = zoom_out;
    m_b1 = single_plat;
    m_f0 = rate;
  }
  void Camera_Zoom_Aly(bool zoom_out, float rate) {
    m_b0 = zoom_out;
    m_f0 = rate;
  }

  int m_view;
  bool m_playing = false, m_permit = false, m_finish = false;
  bool m_next_play, m_wait_to_finish;
  int m_i0 = 0, m_i1 = 0, m_i2 = 0, m_i3 = 0, m_i4 = 0, m_i5 = 0;
  float m_f0 = 0, m_f1 = 0, m_f2 = 0, m_f3 = 0, m_f4 = 0;
  bool m_b0 = false, m_b1 = false, m_b2 = false, m_b3 = false;
  Vec2 m_v0, m_v1;
  std::string m_str0;

 private:
  void SetTgt(bool aly, int p) {
    m_b0 = aly;
    m_i0 = p;
  }
  void SetFade(float time, Color color) {
    m_f0 = time;
    m_f1 = color.r;
    m_f2 = color.g;
    m_f3 = color.b;
    m_f4 = color.a;
  }
};
