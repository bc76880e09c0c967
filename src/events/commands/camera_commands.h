#pragma once
#include "engine/base/routine.h"
#include "engine/scene/object.h"

class PostEffectUtil;
class ScriptCommand;

// What scripts do with the camera of the map: glides, zooms and the grey look.
class CameraCommands {
 public:
  void Camera_EvtProc(ScriptCommand& cmd);
  static void Camera_SetTraking(bool enable);
  void Cam_StopCoroutine() { m_cam_move.stop(); }
  void DestorShaderCamera();  // the one that keeps the interface coloured on a grey map

 private:
  void Camera_SetGray(bool enable);

  RunningRoutine m_cam_move;
  Ref<Object> m_shader_camera;
  Ref<PostEffectUtil> m_shader_effect;
};
