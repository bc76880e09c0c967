#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "core/scene_names.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "engine/base/clock.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "frame/effects/post_effect_util.h"
#include "frame/effects/shader_binder_manager.h"
#include "progress/save_data_manager.h"

namespace {

MoveCamera* MapCamera() {
  Camera* camera = Camera::main();
  return camera ? camera->object().get<MoveCamera>() : nullptr;
}

// Draws the interface again over a map that a screen effect has changed, with the same view.
class InterfaceCamera final : public Component {
 public:
  Ref<Camera> m_main;
  void onLateFrame() override {
    if (m_main) object().get<Camera>()->halfHeight = m_main->halfHeight;
  }
};

}  // namespace

bool EventManager::Camera_EvtProc(int opcode, bool fast, float rate) {
  MoveCamera* camera = MapCamera();
  if (!camera) return SkipCommand(opcode), opcode == 1100 || opcode > 1104;
  CharacterManager* characters = CharacterManager::Instance();
  auto glide = [&](Vec2 goal, float time, bool ease) {
    m_cam_move.stop();
    camera->m_traking_enable = false;
    m_cam_move = start(Camera_MoveProc(camera, m_so, goal, time, ease));
    return true;
  };
  switch (opcode) {
    case 1100: {
      const float zoom = GetReadEvent_FloatToShort(2), time = ReadEvent_Time(fast, rate);
      if (time > 0)
        start(camera->SetZoom_Async(zoom, time, {}));
      else
        camera->SetZoom(zoom);
      return true;
    }
    case 1101:
    case 1102:
      camera->m_traking_enable = opcode == 1101;
      return false;
    case 1103: {
      const auto [kind, person] = ReadEvent_Shorts<2>();
      if (Object* target = characters ? characters->Chr_GetObject(kind, person) : nullptr)
        camera->SetTrakingTarget(target);
      return false;
    }
    case 1104:
      camera->m_traking_late_time = GetReadEvent_FloatToShort(2);
      return false;
    case 1105:
    case 1106: {
      const auto [column, row] = ReadEvent_Shorts<2>();
      return glide(Util_Game::ConvertGridToMapCoordinate(column, row, false),
                   ReadEvent_Time(fast, rate), opcode == 1106);
    }
    case 1107:
    case 1108: {
      const float time = ReadEvent_Time(fast, rate);
      const Object* leader = characters ? characters->MainPlayer_GetTransform() : nullptr;
      return !leader ||
             glide(camera->RequestKeepInside(leader->worldPosition()), time, opcode == 1108);
    }
    case 1109:
    case 1110:
      Camera_SetGray(opcode == 1109);
      return true;
    default:
      return true;
  }
}

Routine EventManager::Camera_MoveProc(Ref<MoveCamera> camera, Ref<EventManagerObject> so, Vec2 goal,
                                      float time, bool ease) {
  const Vec2 from = camera->object().worldPosition();
  for (const double end = Time::now() + time; Time::now() < end; co_yield Wait::frame()) {
    if (!camera) co_return;
    float way = 1 - Util::RestRate(end, Time::now(), time);
    if (ease) way = so->m_util_slowDonwCurve.at(way);
    Util_Extension::SetPositionXY(camera->object(), lerp(from, goal, way));
    camera->RequestKeepInside();
  }
  if (!camera) co_return;
  Util_Extension::SetPositionXY(camera->object(), goal);
  camera->RequestKeepInside();
}

// --- the grey look

void EventManager::Camera_SetGray(bool enable) {
  MapScene* map = MapScene::Live();
  DestorShaderCamera();
  if (m_shader_effect) m_shader_effect->destroy();
  if (!enable) {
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
    copy.order = main.order + 1;
    copy.clear = false;
    copy.layers = 1u << LayerName::UI;
  });
  m_shader_camera->add<InterfaceCamera>([&](InterfaceCamera& c) { c.m_main = &main; });
}

void EventManager::DestorShaderCamera() {
  if (m_shader_camera) m_shader_camera->destroy();
}
