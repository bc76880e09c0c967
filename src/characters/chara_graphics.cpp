/*
 * Turns a figure's direction and action into an action number of its sheet, or shows an effect in
 * place of a sheet. Chara_Xml plays the sheet through a controller on a child object and remembers
 * the last direction and action, so that repeating them changes nothing unless it is forced.
 * Chara_Effect holds a handle and passes calls on to EffectManager. ListeningLook saves the state
 * of a Chara_Xml before its first turn and puts it back later.
 */
#include "characters/chara_graphics.h"

#include "core/chara_layer_manager.h"
#include "core/util_extension.h"
#include "core/util_math.h"
#include "frame/effects/effect_manager.h"
#include "frame/effects/qv_xml_anim_ctrl.h"

// --- the child that draws

Object& Chara_GraphicInterface::CreateChildObject() {
  // All callers share the one child of this name, so the starting height of 0.09 is set only when
  // it is made.
  if (Object* child = object().find(CHILD_NAME)) return *child;
  Object& child = Object::create(CHILD_NAME, &object());
  child.setLocalPosition({0, CHILD_ADD_POS_Y});
  return child;
}

void Chara_GraphicInterface::SetChildObjectPosition(float x, float y) {
  CreateChildObject().setLocalPosition({x, y + CHILD_ADD_POS_Y});
}

void Chara_GraphicInterface::DisplaceDrawingPosition(Vec2 shift) {
  Object& child = CreateChildObject();
  child.setLocalPosition(child.localPosition() + shift);
}

void Chara_GraphicInterface::RestoreDrawingPosition() {
  CreateChildObject().setLocalPosition({});
}

// --- directions

int Chara_GraphicInterface::GetPlayDirFromDirection(Vec2 vec, bool conv_four) {
  const Vec2 main = Util_Extension::ConvertEightDirection(vec);
  // A sheet with four directions has no slanted pictures, so (1, 1) shows Up and (1, -1) shows
  // Down.
  if (conv_four && main.x != 0 && main.y != 0) return main.y > 0 ? ePlayDir::Up : ePlayDir::Down;
  for (int dir = ePlayDir::Down; dir <= ePlayDir::Down_Left; ++dir)
    if (eAnimDirExtension::GetVector(dir) == main) return dir;
  return ePlayDir::Up;
}

int Chara_GraphicInterface::ConvertActionNumberToDirection(int number, int xml) {
  if (xml == Chara_Xml::eXmlType::Other || number < 0) return ePlayDir::Down;
  // Takes the direction back out of a number from ConvertToAnimationNumber: 6 gives 6 % 4 * 2 = 4,
  // Up, with four directions, and 6, Left, with eight.
  return xml == Chara_Xml::eXmlType::Four_Dir ? number % 4 * 2 : number % 8;
}

// --- sheets

void Chara_Xml::Initialize(Qv_XmlAnim_Data* xml, bool editor, int xml_type, int action_number,
                           float play_spd) {
  SetAnimCtrl_ToXml(xml, editor);
  // Has to follow SetAnimCtrl_ToXml, which sets m_xml_type from the data and would overwrite the
  // caller's choice.
  m_xml_type = xml_type;
  SetAnimationNumber(action_number, true);
  SetAnimationSpd(play_spd);
  m_dir = ConvertActionNumberToDirection(action_number, xml_type);
  m_play_mode = ePlayMode::Normal;
  IsPlaying = true;
  m_prev_direction = eAnimDirExtension::GetVector(m_dir);
  const int directions = CheckFourDirections() ? 4 : 8;
  // The first block of numbers is Idle and anything past it Move: with eight directions 7 is still
  // Idle and 8 is Move.
  m_prev_fix_action = xml_type == eXmlType::Other  ? eFixActionType::None
                      : action_number < directions ? eFixActionType::Idle
                                                   : eFixActionType::Move;
}

Qv_XmlAnim_Data* Chara_Xml::GetXmlData() const {
  return m_anim_ctrl ? m_anim_ctrl->GetAnimData() : nullptr;
}

void Chara_Xml::SetAnimCtrl_ToXml(Qv_XmlAnim_Data* data, bool editor) {
  // Without data the current sheet is entered again; with neither, nothing changes.
  if (!data) data = GetXmlData();
  if (!data) return;
  Object& child = CreateChildObject();
  m_anim_ctrl = child.get<Qv_XmlAnim_Ctrl>();
  if (!m_anim_ctrl) m_anim_ctrl = &child.add<Qv_XmlAnim_Ctrl>();
  m_anim_ctrl->EntryData(*data, editor);
  m_xml_type = data->UserVal_1();
}

void Chara_Xml::SetViewEnable(bool active) {
  if (m_anim_ctrl) m_anim_ctrl->SetViewEnable(active);
}

bool Chara_Xml::IsViewEnable() const {
  return m_anim_ctrl && m_anim_ctrl->IsViewEnable();
}

// The number is built with m_prev_fix_action, so a caller who changes the action has to store it
// first.
void Chara_Xml::Turn(Vec2 dir) {
  m_dir = GetPlayDirFromDirection(dir, CheckFourDirections());
  m_prev_direction = dir;
  SetAnimationNumber(
      eAnimDirExtension::ConvertToAnimationNumber(m_dir, m_xml_type, m_prev_fix_action), false);
}

void Chara_Xml::SetAnimationFromDirection(Vec2 dir, bool need_updte) {
  if (m_xml_type == eXmlType::Other || dir == Vec2{}) return;
  if (!need_updte && Util_Extension::ApproximatelyEqual(dir, m_prev_direction)) return;
  Turn(dir);
}

void Chara_Xml::SetAnimationFromDirection(Vec2 dir, int type, bool need_updte) {
  if (m_xml_type == eXmlType::Other) return;
  if (!need_updte && type == m_prev_fix_action && dir == m_prev_direction) return;
  if (dir != Vec2{}) {
    m_prev_fix_action = type;
    return Turn(dir);
  }
  SetAction(type);
  // The figure keeps facing m_dir, but with the vector forgotten the next direction counts as new,
  // even if it is the same one.
  m_prev_direction = {};
}

void Chara_Xml::SetAction(int type) {
  if (type == m_prev_fix_action || m_xml_type == eXmlType::Other) return;
  m_prev_fix_action = type;
  SetAnimationNumber(eAnimDirExtension::ConvertToAnimationNumber(m_dir, m_xml_type, type), false);
}

void Chara_Xml::SetAnimationNumber(int number, bool reset) {
  AnimNumber = number;
  if (m_anim_ctrl) m_anim_ctrl->SetAnimationNumber(number, reset);
}

// Leaves m_dir and m_prev_fix_action alone, so the number may belong to no direction. SetAction
// with the action already stored won't end the loop, since it returns early.
void Chara_Xml::PlayLoop(int number) {
  SetAnimationNumber(number, true);
  if (m_anim_ctrl) m_anim_ctrl->SetLoopON();
}

void Chara_Xml::SetAnimationSpd(float spd) {
  AnimSpd = spd;
  if (m_anim_ctrl) m_anim_ctrl->SetAnimationSpd(spd);
}

void Chara_Xml::SetScale(float scale) {
  CreateChildObject().setScale(scale);
}

void Chara_Xml::GetRawImageData(Texture*& tex, Rect& rect, int n) const {
  // Clears tex and rect first, so without a controller the caller gets no picture rather than old
  // values.
  Chara_GraphicInterface::GetRawImageData(tex, rect, n);
  if (m_anim_ctrl) m_anim_ctrl->GetRawImageData(tex, rect, n);
}

Drawable* Chara_Xml::GetMeshRenderer() const {
  return m_anim_ctrl ? m_anim_ctrl->Mesh_GetRenderer() : nullptr;
}

int Chara_Xml::GetPlayCnt() const {
  return m_anim_ctrl ? m_anim_ctrl->GetPlayCnt() : 0;
}

void Chara_Xml::ResetAnimTimer_ToXml() {
  if (m_anim_ctrl) m_anim_ctrl->ResetAnimTimer();
}

void ListeningLook::Turn(Chara_Xml& look, Vec2 dir) {
  // Only the first turn saves the state; a later one would save a look that is turned already, and
  // Revert would go back to that.
  if (!m_look) {
    m_look = &look;
    m_prev_xml = look.GetXmlData();
    m_prev_dir = look.m_dir;
    m_prev_action = look.GetAction();
    m_prev_no = look.AnimNumber;
  }
  look.SetAnimationFromDirection(dir, Chara_Xml::eFixActionType::Idle, true);
}

void ListeningLook::Revert() {
  // The exchange makes a second Revert do nothing. On another sheet the saved number would mean
  // another picture, so that one is left as it is.
  Chara_Xml* look = std::exchange(m_look, nullptr);
  if (!look || look->GetXmlData() != m_prev_xml) return;
  look->SetAnimationFromDirection(eAnimDirExtension::GetVector(m_prev_dir), m_prev_action, true);
  look->SetAnimationNumber(m_prev_no, false);  // it may be one without a direction
}

// --- effects

void Chara_Effect::SetAnimCtrl_ToEffect(EffectData& eff, bool editor, int eff_type, Object& parent,
                                        Vec2 pos, float scale, int action_number, float play_spd,
                                        bool play_start) {
  CtrlIndex = -1;
  EffType = eff_type;
  if (editor) {
    Object& shown = Object::create(CHILD_NAME, &parent);
    shown.setScale(scale);
    shown.add<EffectPlayer>([&](EffectPlayer& player) { player.data = &eff; });
    return;
  }
  EffectManager* effects = EffectManager::Instance();
  if (!effects) return;
  CtrlIndex = effects->Create(eff_type, eff,
                              {.parent = &parent,
                               .position = pos,
                               .scale = scale,
                               .action = action_number,
                               .speed = play_spd,
                               .loop = true});
  // The object is kept beside the handle so that Release can tell whether the handle still means
  // this effect.
  m_shown = effects->GetEffectObject(CtrlIndex, eff_type);
  if (play_start) effects->Play_Waiting(CtrlIndex, eff_type);
}

// A map change has cleared the effect already, and may have given its handle to another one.
void Chara_Effect::Release() {
  EffectManager* effects = EffectManager::Instance();
  if (effects && m_shown && effects->GetEffectObject(CtrlIndex, EffType) == m_shown)
    effects->DataClear(CtrlIndex, EffType);
  CtrlIndex = -1;
}

void Chara_Effect::Initialize(EffectData& eff, bool editor, int eff_type, Object& parent, Vec2 pos,
                              float scale, int action_number, float play_spd, bool play_start) {
  SetAnimCtrl_ToEffect(eff, editor, eff_type, parent, pos, scale, action_number, play_spd,
                       play_start);
  // Create was given both values already, so they are only noted here and not sent through the
  // setters again.
  AnimNumber = action_number;
  AnimSpd = play_spd;
  m_play_mode = ePlayMode::Normal;
  IsPlaying = true;
}

void Chara_Effect::SetViewEnable(bool active) {
  EffectManager* effects = EffectManager::Instance();
  if (!effects) return;
  if (active) {
    effects->PauseOff(CtrlIndex, EffType, true);
  } else {
    effects->PauseOn(CtrlIndex, EffType, true);
  }
}

void Chara_Effect::SetAnimationNumber(int number, bool) {
  AnimNumber = number;
  if (auto* effects = EffectManager::Instance()) effects->SetAction(CtrlIndex, EffType, number);
}

void Chara_Effect::SetAnimationSpd(float spd) {
  AnimSpd = spd;
  if (auto* effects = EffectManager::Instance()) effects->SetPlaySpd(CtrlIndex, EffType, spd);
}

Drawable* Chara_Effect::GetMeshRenderer() const {
  EffectManager* effects = EffectManager::Instance();
  return effects ? effects->GetMeshRenderer(CtrlIndex, EffType) : nullptr;
}

void Chara_Effect::SetLayer(int layer, int order) {
  if (auto* effects = EffectManager::Instance())
    effects->SetLayer(CtrlIndex, EffType, eLayerTypeExtension::GetSortingLayerID(layer), order);
}

Vec2 eAnimDirExtension::GetVector(int dir) {
  // Stands in the order of ePlayDir, which is the index: 2 is Right, (1, 0). A number out of range
  // gives a zero vector.
  constexpr Vec2 kVectors[] = {
      {0, -1}, Util::UnitVector2RightDown, {1, 0},  Util::UnitVector2RightUp,
      {0, 1},  Util::UnitVector2LeftUp,    {-1, 0}, Util::UnitVector2LeftDown};
  return dir >= 0 && dir < static_cast<int>(std::size(kVectors)) ? kVectors[dir] : Vec2{};
}

// Each action has a block of numbers, one for each direction. Up is 4, so Up with Move gives 4 / 2
// + 1 * 4 = 6 with four directions and 4 + 1 * 8 = 12 with eight.
int eAnimDirExtension::ConvertToAnimationNumber(int dir, int xml, int action) {
  if (xml == Chara_Xml::eXmlType::Other) return 0;
  int number = dir >= 0 && dir <= Chara_GraphicInterface::ePlayDir::Down_Left ? dir : 0;
  int directions = 8;
  if (xml == Chara_Xml::eXmlType::Four_Dir) {
    number /= 2;
    directions = 4;
  }
  // None is -1 and would otherwise lead to a block before the first, such as -8 for Down with
  // eight directions.
  return action == Chara_Xml::eFixActionType::None ? number : number + action * directions;
}
