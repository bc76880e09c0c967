#pragma once
#include <deque>

#include "engine/draw/camera.h"
#include "engine/scene/object.h"

// Who gets most of the screen.
struct eCamTurn {
  enum Value : int { Cam_Count, Cam_Aly, Cam_Eny };
};

// The split screen: the enemies' camera on the left, a narrow strip, the allies' camera on the
// right. The split swings toward the side that matters.
class BattleCamera final : public Component {
 public:
  static constexpr float MOVE_MIN = -0.2f, MOVE_MAX = 0.2f;
  // Half the height of the view.
  static constexpr float ZOOM_MIN = 5, ZOOM_INIT = 7, ZOOM_INIT_SINGLE_PLAT = 5.5f;
  static constexpr float CAM_MOVE_TGT_TIME = 0.5f;

  struct CameraData {
    Ref<Camera> m_Camera;
    bool m_zoom = false;        // zoomed out
    bool m_beside_cmd = false;  // as far as a command needs it, in the narrow part
    int m_target = -1;          // the slot that it was sent to last
    // How many have begun. Each takes over from the one before, wherever that has got to.
    int m_glides = 0, m_zooms = 0;
    void UpdateViewport(float x, float width) { m_Camera->viewport = {x, 0, width, 1}; }
  };

  void fields(Fields& f) override;
  CameraData& GetCameraData(bool aly) { return aly ? m_aly_cam : m_eny_cam; }
  Camera& GetCamera(bool aly) { return *GetCameraData(aly).m_Camera; }
  Vec2 GetViewCenter(bool aly) { return GetCamera(aly).object().worldPosition(); }

  // --- the split. Updates tell whether it has arrived.
  void Camera_Initialize() { Layout(); }
  bool Camera_Update();
  void Camera_SwitchTurn(int turn) { m_camTurn = turn; }
  // A step takes it over until it has arrived, and swings it at the battle's speed.
  void Camera_Init_View_Ctrl(int turn);
  bool Camera_Update_View_Ctrl(float btl_spd);

  // --- where they look
  void Camera_Move_Tgt(bool aly, Vec2 start, Vec2 end, float rate);

 private:
  bool Swing(float speed);
  bool Camera_Turn_Center(float by);
  bool Camera_Turn_Aly(float by);
  bool Camera_Turn_Eny(float by);
  void Layout();

  CameraData m_eny_cam, m_Center, m_aly_cam;
  float m_CamSpace = 0;     // the strip's share of the screen
  float m_MoveTime = 0.5f;  // from one end of the swing to the other
  float m_MoveArea = 0;
  int m_camTurn = eCamTurn::Cam_Count;
  std::deque<int> m_camTurnQueue;
  bool m_upd_view_ctrl = false;
};
