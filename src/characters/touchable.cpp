/*
 * Gives map objects their place, their collision cell and their icon. A derived class tells
 * AnswerSearch whether the leader is in front or near, and that sets the icon's alpha. The icon
 * then carries this state on: Emo_TouchFuncStart uses the object if the icon is fully lit and
 * otherwise turns the leader to it. Without an EmotionController the icon methods do nothing.
 */
#include "characters/touchable.h"

#include "characters/character_manager.h"
#include "characters/emotion_controller.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

namespace {
constexpr float HALF_CELL = CharacterManager::MAP_CHIP_SIZE_UNIT_HALF;
}

void Touchable::Setup(Vec2 pos, Qv_XmlAnim_Data* xml, int dir, int sorting_layer) {
  object().setWorldPosition(pos);
  // Reads the world position, so it has to follow the line above.
  SetRectCenter();
  m_anim_ctrl = object().get<Chara_Xml>();
  if (!m_anim_ctrl) m_anim_ctrl = &object().add<Chara_Xml>();
  m_anim_ctrl->Initialize(xml, false, Chara_Xml::eXmlType::Eight_Dir, dir, 0);
  m_anim_ctrl->RestoreDrawingPosition();
  // SetAnim isn't virtual: this is the one of Touchable, which lets the leader walk through,
  // whatever a derived class declares.
  SetAnim();
  if (Drawable* drawn = m_anim_ctrl->GetMeshRenderer()) {
    drawn->sortingLayer = sorting_layer;
    drawn->order = 0;
  }
}

void Touchable::SetVisual(bool visual) {
  if (m_anim_ctrl) m_anim_ctrl->SetViewEnable(visual);
  if (Object* shadow = object().find("shadow")) shadow->get<SpriteRenderer>()->setEnabled(visual);
}

void Touchable::SetRectCenter() {
  constexpr float SIZE = CharacterManager::MAP_CHIP_SIZE_UNIT;
  const Vec2 pos = object().worldPosition();
  // One cell wide and high, centred on the position in x and starting at it in y.
  m_rect = {pos.x - HALF_CELL, pos.y, SIZE, SIZE};
}

// What stands in the next cell to the side only touches the leader's way.
bool Touchable::IsAhead(Rect front) const {
  constexpr float TOLERANCE = 0.0001f;
  // Shrunk a little, since rounding could otherwise make two cells overlap that merely share an
  // edge.
  return m_rect.grown(-2 * TOLERANCE).overlaps(front);
}

bool Touchable::Coll_IsMove(Rect rect, bool skip_disable) const {
  // Inactive objects still block unless the caller asks to skip them.
  if (m_coll_skip || (skip_disable && !object().activeInTree())) return false;
  return m_rect.overlaps(rect);
}

bool Touchable::IsOffered() const {
  return m_emo_ctrl && object().activeInTree() && m_anim_ctrl && m_anim_ctrl->IsViewEnable();
}

// --- its icon

void Touchable::Emo_Setup(std::span<const Ref<Sprite>> emo_sps) {
  if (!m_emo_ctrl) m_emo_ctrl = object().below<EmotionController>(true);
  if (!m_emo_ctrl) return;
  m_emo_ctrl->HideIcon();
  constexpr size_t QUESTION = 1;
  // A shorter list leaves the icon's sprite as it is.
  if (emo_sps.size() > QUESTION) m_emo_ctrl->SetSprite(emo_sps[QUESTION]);
  m_emo_ctrl->SetPosition(object().scale().x, {}, false);
}

void Touchable::Emo_Hide() {
  if (m_emo_ctrl) m_emo_ctrl->HideIcon();
}

bool Touchable::Emo_IsTouch(Vec2 point) const {
  return m_emo_ctrl && m_emo_ctrl->IsNowShow() && m_emo_ctrl->GetSpriteBounds().contains(point);
}

bool Touchable::Emo_IsReady() const {
  return m_emo_ctrl && m_emo_ctrl->IsNowShow() && !m_emo_ctrl->IsDim();
}

void Touchable::Emo_TouchFuncStart(MainPlayerController& leader, bool turn_only) {
  if (!m_emo_ctrl || !m_emo_ctrl->IsNowShow()) return;
  // A dimmed icon means the leader is near but not in front, so the touch just turns him.
  if (!turn_only && Emo_IsReady()) return Use();
  const Vec2 way = object().worldPosition() - leader.object().worldPosition();
  if (auto* anim = leader.GetAnimCtrl()) anim->SetAnimationFromDirection(way.normalized(), false);
}

bool Touchable::AnswerSearch(CharacterManager& manager, bool in_front, bool near, bool check,
                             bool riding) {
  // In front gives full alpha, near gives HALF_ALPHA, and neither gives 0, which hides the icon.
  // Riding hides it too but doesn't keep a check from being answered.
  ShowIcon(manager, in_front ? 1 : near ? EmotionController::HALF_ALPHA : 0, riding);
  if (!in_front && !near) return false;
  manager.m_player_can_check = true;
  if (!check) return false;
  in_front ? manager.Player_Stop() : TurnLeader(manager);
  return true;
}

void Touchable::ShowIcon(CharacterManager& manager, float alpha, bool riding) {
  if (!m_emo_ctrl) return;
  if (alpha == 0 || riding) return m_emo_ctrl->RequestHideProc(false);
  // During an event, an encounter or a hold on the icons, none is raised; a request to hide still
  // gets through above.
  if (!EventManager::Instance()->m_chr_event_now_proc &&
      !UserCacheManager::Instance()->m_now_encnt_proc && !manager.m_emo_hide_keep)
    m_emo_ctrl->RequestShowProc(alpha);
}

void Touchable::TurnLeader(CharacterManager& manager) const {
  const Object* leader = manager.MainPlayer_GetTransform();
  // The centre of the rectangle is half a cell above the ground point, so it is lowered to be
  // compared with the leader's position. For a single cell this gives the object's own position.
  const Vec2 way = m_rect.center() - Vec2{0, HALF_CELL} - leader->worldPosition();
  if (auto* anim = manager.MainPlayer_GetAnimCtrl())
    anim->SetAnimationFromDirection(way.normalized(), false);
}
