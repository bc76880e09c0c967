/*
 * Moves, zooms and tints the map's camera for scripts. Camera_EvtProc finds the MoveCamera, reads
 * the operands and either sets a value at once or starts a routine that works over several frames.
 * A glide switches tracking off, since both would set the camera's position. The grey look puts an
 * effect on the main camera and adds a second camera that draws the interface over it in colour.
 */
#include "events/commands/camera_commands.h"

#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "core/scene_names.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "engine/base/clock.h"
#include "field/map_scene.h"
#include "frame/effects/post_effect_util.h"
#include "frame/effects/shader_binder_manager.h"
#include "progress/save_data_manager.h"
#include "script/script_command.h"

namespace {

// Null when there is no main camera or when it has no MoveCamera; the callers test for both at
// once.
MoveCamera* MapCamera() {
  Camera* camera = Camera::main();
  return camera ? camera->object().get<MoveCamera>() : nullptr;
}

// Draws the interface again over a map that a screen effect has changed, with the same view.
class InterfaceCamera final : public Component {
 public:
  Ref<Camera> m_main;
  // A zoom changes the main camera's half height over time, so it is copied every frame and not
  // just at the start.
  void onLateFrame() override {
    if (m_main) object().get<Camera>()->halfHeight = m_main->halfHeight;
  }
};

// The references are taken by value because the routine lives on after the call that started it.
// With a time of 0 the loop is passed over and the camera lands on the goal at once.
Routine Camera_MoveProc(Ref<MoveCamera> camera, Ref<EventManagerObject> so, Vec2 goal, float time,
                        bool ease) {
  const Vec2 from = camera->object().worldPosition();
  for (const double end = Time::now() + time; Time::now() < end; co_yield Wait::frame()) {
    // The camera may have gone while the routine waited for the frame, so it is tested after each
    // wait.
    if (!camera) co_return;
    float way = 1 - Util::RestRate(end, Time::now(), time);
    if (ease) way = so->m_util_slowDonwCurve.at(way);
    Util_Extension::SetPositionXY(camera->object(), lerp(from, goal, way));
    camera->RequestKeepInside();
  }
  if (!camera) co_return;
  // The loop ends on the first frame past the end time, without drawing a full way of 1, so the
  // goal is set exactly here.
  Util_Extension::SetPositionXY(camera->object(), goal);
  camera->RequestKeepInside();
}

}  // namespace

void CameraCommands::Camera_SetTraking(bool enable) {
  if (MoveCamera* camera = MapCamera()) camera->m_traking_enable = enable;
}

void CameraCommands::Camera_EvtProc(ScriptCommand& cmd) {
  MoveCamera* camera = MapCamera();
  if (!camera) return cmd.Skip();
  CharacterManager* characters = CharacterManager::Instance();
  // Stops a running glide first, so that two never pull at the camera together. Tracking stays off
  // after the arrival, until camera_follow turns it on.
  auto glide = [&](Vec2 goal, float time, bool ease) {
    m_cam_move.stop();
    camera->m_traking_enable = false;
    m_cam_move = cmd.events.start(Camera_MoveProc(camera, cmd.events.m_so, goal, time, ease));
  };
  switch (cmd.opcode) {
    case "camera_zoom"_cmd: {
      const float zoom = cmd.Hundredths(), time = cmd.Time();
      if (time > 0)
        camera->start(camera->SetZoom_Async(zoom, time, {}));
      else
        camera->SetZoom(zoom);
      return;
    }
    case "camera_follow"_cmd:
    case "camera_stay"_cmd:
      Camera_SetTraking(cmd.opcode == "camera_follow"_cmd);
      return;
    case "camera_target"_cmd: {
      const auto [kind, person] = cmd.Numbers<2>();
      // When nobody is found, the camera keeps its present target.
      if (Object* target = characters ? characters->Chr_GetObject(kind, person) : nullptr)
        camera->SetTrakingTarget(target);
      return;
    }
    case "camera_delay"_cmd:
      camera->m_traking_late_time = cmd.Hundredths();
      return;
    case "camera_to"_cmd:
    case "camera_ease_to"_cmd: {
      const auto [column, row] = cmd.Numbers<2>();
      return glide(Util_Game::ConvertGridToMapCoordinate(column, row, false), cmd.Time(),
                   cmd.opcode == "camera_ease_to"_cmd);
    }
    case "camera_back"_cmd:
    case "camera_ease_back"_cmd: {
      // Read before the leader is looked up, so that the operand is used up even when there is
      // nobody to go back to.
      const float time = cmd.Time();
      const Object* leader = characters ? characters->MainPlayer_GetTransform() : nullptr;
      if (leader)
        glide(camera->RequestKeepInside(leader->worldPosition()), time,
              cmd.opcode == "camera_ease_back"_cmd);
      return;
    }
    case "camera_grey"_cmd:
    case "camera_coloured"_cmd:
      Camera_SetGray(cmd.opcode == "camera_grey"_cmd);
      return;
    default:
      return cmd.Unhandled();
  }
}

// --- the grey look

void CameraCommands::Camera_SetGray(bool enable) {
  MapScene* map = MapScene::Live();
  // Whatever an earlier call set up is removed first, so asking for grey twice doesn't stack
  // effects or cameras.
  DestorShaderCamera();
  if (m_shader_effect) m_shader_effect->destroy();
  if (!enable) {
    // Grey runs with the switch at false, whatever the player's setting; leaving it brings the
    // setting back.
    if (map) map->Resolution_Switch(SaveDataManager::Instance()->Sys_IsLowMode());
    return;
  }
  if (map) map->Resolution_Switch(false);
  Camera& main = *Camera::main();
  m_shader_effect = &main.object().add<PostEffectUtil>();
  m_shader_effect->SetPostEffectKind(PostEffectUtil::ePostEffect::GrayScale);
  if (ShaderBinderManager* shaders = ShaderBinderManager::Instance())
    m_shader_effect->SetMaterial(shaders->GetMaterial(ShaderBinderID::PostGrayScale));

  m_shader_camera = &Object::create("interface camera", &main.object());
  m_shader_camera->add<Camera>([&](Camera& copy) {
    copy.halfHeight = main.halfHeight;
    copy.viewport = main.viewport;
    copy.target = main.target;
    // Drawing after the main camera, without clearing and with the interface's layer alone, leaves
    // the grey picture in place and puts the coloured interface on top.
    copy.order = main.order + 1;
    copy.clear = false;
    copy.layers = 1u << LayerName::UI;
  });
  m_shader_camera->add<InterfaceCamera>([&](InterfaceCamera& c) { c.m_main = &main; });
}

void CameraCommands::DestorShaderCamera() {
  if (m_shader_camera) m_shader_camera->destroy();
}
