/*
 * Divides the screen into three views side by side, enemies, a strip and allies, and slides the
 * borders between them. m_MoveArea is the shift: 0 makes both sides equal, and more widens the
 * enemies' side. Requested turns wait in a queue, and Swing works on the front one until it
 * arrives. While a requested turn is under way, Camera_Update holds still and
 * Camera_Update_View_Ctrl does the moving.
 */
#include "battle_view/stage/battle_camera.h"

#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"

void BattleCamera::fields(Fields& f) {
  f("enemies", m_eny_cam.m_Camera)("strip", m_Center.m_Camera)("allies", m_aly_cam.m_Camera);
  f("m_CamSpace", m_CamSpace)("m_MoveTime", m_MoveTime);
  if (m_MoveTime > 0) return;
  f.fail("m_MoveTime", "must be above 0");
  m_MoveTime = 1;
}

void BattleCamera::Layout() {
  // With a strip of 0.1 and a shift of 0.2 the enemies get 0.65, the strip follows up to 0.75, and
  // the allies keep 0.25.
  const float width = m_MoveArea + (1 - m_CamSpace) * 0.5f;
  m_eny_cam.UpdateViewport(0, width);
  m_Center.UpdateViewport(width, m_CamSpace);
  m_aly_cam.UpdateViewport(width + m_CamSpace, 1 - (width + m_CamSpace));
}

bool BattleCamera::Camera_Update() {
  // It reports true without moving anything while the other update is in charge.
  return m_upd_view_ctrl || Swing(1);
}

void BattleCamera::Camera_Init_View_Ctrl(int turn) {
  m_camTurnQueue.push_back(turn);
  m_upd_view_ctrl = true;
}

bool BattleCamera::Camera_Update_View_Ctrl(float btl_spd) {
  const bool arrived = Swing(btl_spd);
  if (arrived) m_upd_view_ctrl = false;
  return arrived;
}

bool BattleCamera::Swing(float speed) {
  // At speed 1 the whole way from MOVE_MIN to MOVE_MAX takes m_MoveTime seconds; fields keeps that
  // above 0 for this division.
  const float by = (MOVE_MAX - MOVE_MIN) / m_MoveTime * Time::delta() * speed;
  if (!m_camTurnQueue.empty()) m_camTurn = m_camTurnQueue.front();
  const bool arrived = m_camTurn == eCamTurn::Cam_Eny   ? Camera_Turn_Eny(by)
                       : m_camTurn == eCamTurn::Cam_Aly ? Camera_Turn_Aly(by)
                                                        : Camera_Turn_Center(by);
  Layout();
  // A turn leaves the queue only on arrival. m_camTurn keeps it, so an empty queue holds the last
  // side.
  if (arrived && !m_camTurnQueue.empty()) m_camTurnQueue.pop_front();
  return arrived;
}

bool BattleCamera::Camera_Turn_Eny(float by) {
  const float area = m_MoveArea + by;
  m_MoveArea = std::min(area, MOVE_MAX);
  // The unclamped value is tested, so landing exactly on the limit counts as arrived only with the
  // next step that moves.
  return area > MOVE_MAX;
}

bool BattleCamera::Camera_Turn_Aly(float by) {
  const float area = m_MoveArea - by;
  m_MoveArea = std::max(area, MOVE_MIN);
  return area < MOVE_MIN;
}

bool BattleCamera::Camera_Turn_Center(float by) {
  // Stopping at 0 from either side avoids swinging past the middle: -0.03 with a step of 0.05 ends
  // at 0, not at 0.02.
  m_MoveArea = m_MoveArea < 0 ? std::min(m_MoveArea + by, 0.0f) : std::max(m_MoveArea - by, 0.0f);
  return m_MoveArea == 0;
}

void BattleCamera::Camera_Move_Tgt(bool aly, Vec2 start, Vec2 end, float rate) {
  GetCamera(aly).object().setWorldPosition(lerp(start, end, rate));
}
