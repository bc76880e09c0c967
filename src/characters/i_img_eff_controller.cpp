/*
 * Lays pictures over the map and moves them. AddComponent picks the class by shader, then Register
 * fills it from a table row. A full-screen overlay gets an ImgEff_PlayerTraking that holds it on
 * the camera, the leader or a person, and is resized to the view in onLateFrame; others keep the
 * table's area. The hole variant also writes the hole's place and size to the material there.
 */
#include "characters/i_img_eff_controller.h"

#include "characters/character_manager.h"
#include "data/img_eff_names.h"
#include "data/load_data_manager.h"
#include "engine/base/log.h"
#include "engine/draw/camera.h"
#include "frame/effects/shader_binder_manager.h"

void ImgEff_PlayerTraking::Register_Camera() {
  Camera* camera = Camera::main();
  Follow(camera ? &camera->object() : nullptr);
}

void ImgEff_PlayerTraking::Register_Player() {
  Follow(CharacterManager::Instance()->MainPlayer_GetTransform());
}

void ImgEff_PlayerTraking::Register_NPC(int id) {
  Follow(CharacterManager::Instance()->NPC_GetTransform(id));
}

void ImgEff_PlayerTraking::Follow(Object* target) {
  m_tgt = target;
  // Moves at once, so the object is not a frame behind after a change of target.
  onLateFrame();
}

void ImgEff_PlayerTraking::onLateFrame() {
  if (m_tgt) object().setWorldPosition(m_tgt->worldPosition());
}

// --- all overlays

IImgEffController* IImgEffController::AddComponent(Object& object, int type) {
  if (type == ShaderBinderID::LiquidWaveBG) return &object.add<ImgEff_NonProperty>();
  if (type == ShaderBinderID::LiquidWaveBG_Hole) return &object.add<ImgEff_PlayerPos>();
  Log::error("There is no overlay with the shader {}", type);
  return nullptr;
}

void IImgEffController::Register(int index) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  CharacterManager::Instance()->ImgEff_Entry(*this);
  m_sp = object().get<SpriteRenderer>();
  if (!m_sp) m_sp = &object().add<SpriteRenderer>();
  if (const std::string name = data.ImgEff_GetImgName(index); !name.empty())
    m_sp->sprite = &Assets::resource<Sprite>(ImgEff_ImgID::GetResourcesName(name));
  // m_mat is the same material that the renderer gets, so values set on it show in this picture.
  m_sp->material = m_mat =
      ShaderBinderManager::Instance()->GetMaterial(data.ImgEff_GetShaderType(index));
  m_sp->sortingLayer = data.ImgEff_GetSortingLayerID(index);
  m_sp->order = data.ImgEff_GetSortingOrder(index);

  if (data.ImgEff_GetFullScreen(index)) {
    m_traking_ctrl = &object().add<ImgEff_PlayerTraking>();
    m_traking_ctrl->Register_Camera();
  } else {
    const Rect area = data.ImgEff_GetRect(index);
    Cover(area.size());
    // The sign of y turns over: a centre of (3, 2) in the table lands at (3, -2).
    object().setLocalPosition({area.center().x, -area.center().y});
  }
  SetProperty();
}

// The view changes with the camera's zoom and the window's shape.
void IImgEffController::onLateFrame() {
  // Without a tracker the camera stays null and the size from Register is kept.
  const Camera* camera = m_traking_ctrl ? Camera::main() : nullptr;
  if (camera) Cover(camera->view().size() * SCREEN_MARGIN);
}

void IImgEffController::onDestroy() {
  if (auto* characters = CharacterManager::Instance()) characters->ImgEff_Remove(*this);
}

void IImgEffController::Cover(Vec2 size) {
  // A sprite 200 pixels wide at 100 per unit is 2 units; to cover 16.8 it is scaled by 8.4.
  if (const Sprite* sprite = m_sp->sprite)
    object().setScale(size * sprite->pixelsPerUnit / sprite->area.size());
}

void IImgEffController::TrakingRegister_Camera() {
  if (m_traking_ctrl) m_traking_ctrl->Register_Camera();
}

void IImgEffController::TrakingChange_Player() {
  if (m_traking_ctrl) m_traking_ctrl->Register_Player();
}

void IImgEffController::TrakingChange_NPC(int id) {
  if (m_traking_ctrl) m_traking_ctrl->Register_NPC(id);
}

// --- the hole

void ImgEff_PlayerPos::ChangePropertyTarget_Player() {
  SetTrakingTarget(CharacterManager::Instance()->MainPlayer_GetTransform());
}

void ImgEff_PlayerPos::ChangePropertyTarget_NPC(int id) {
  SetTrakingTarget(CharacterManager::Instance()->NPC_GetTransform(id));
}

void ImgEff_PlayerPos::onLateFrame() {
  IImgEffController::onLateFrame();
  const Camera* camera = Camera::main();
  // With no target the material keeps its last hole.
  if (!m_tgt || !m_mat || !camera) return;
  const Vec2 hole = camera->worldToScreen(m_tgt->worldPosition() + POS_OFFSET);
  m_mat->setVector("_HolePos", {hole.x, hole.y, 0, 0});
  // The hole keeps its share of the picture's height: 400 pixels at 1080, 200 at 540.
  m_mat->setFloat("_HoleSize", HOLE_SIZE * camera->targetSize().y / REFERENCE_HEIGHT);
}
