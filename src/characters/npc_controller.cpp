/*
 * Sets a figure up from its MapDataNPC record and keeps its picture, shadows, minimap layer and
 * collision rectangle in step with each other. Register is the way in: it places the object,
 * prepares shadow, movement and graphic, and then enters the result with the draw layers, the
 * lights and the minimap. An object may go through it again, so leftovers of an earlier record are
 * reset on the way. Later changes of the look go through m_anim_ctrl, which is a Chara_Xml or a
 * Chara_Effect as the record asks.
 */
#include "characters/npc_controller.h"

#include "characters/character_manager.h"
#include "characters/event_controller.h"
#include "characters/map_stage.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "data/minimap_marks.h"
#include "engine/scene/fields.h"
#include "frame/effects/effect_manager.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "progress/user_cache_manager.h"

// What a person is and looks like. How it walks: npc_walk.cpp.

void NPCController::fields(Fields& f) {
  f("m_shadow_sprites", m_shadow_sprites);
}

void NPCController::onCreate() {
  if (auto* characters = CharacterManager::Instance()) characters->NPC_Entry(*this);
}

void NPCController::onDestroy() {
  if (auto* characters = CharacterManager::Instance()) characters->NPC_Remove(*this);
  if (auto* layers = CharaLayerManager::Instance()) layers->RemoveList(object());
}

void NPCController::Register(const MapDataNPC& npc, Qv_XmlAnim_Data* xml, EffectData* eff,
                             bool call_map_scene, bool editor, bool new_entry,
                             bool evt_after_destroy) {
  // Goes first, since the shadow and graphic steps read the record through m_data.
  m_data = npc;
  if (new_entry) CharacterManager::Instance()->NPC_Entry(*this);
  m_active = m_active_temp = true;
  object().setActive(true);
  m_evt_after_destroy = evt_after_destroy;
  const bool effect = Anim_GetViewType() == eNPC_AnimType::Effect;
  object().setWorldPosition(Util_Game::ConvertGridToMapCoordinate(npc.m_pos_x, npc.m_pos_y, false));
  object().setScale(npc.m_scale);

  const Rect rect = Util_Game::ConvertGridToMapRect(npc.m_coll_rect_x, npc.m_coll_rect_y,
                                                    npc.m_coll_rect_w, npc.m_coll_rect_h);
  // Kept as an offset from the figure and not as a place on the map, so that Coll_GetRect can
  // follow it as it walks.
  m_coll_rect_add_x = rect.x;
  m_coll_rect_add_y = rect.y;
  m_coll_rect = rect.size();
  m_coll_enable = m_coll_enable_temp = true;

  // The shadow comes before the graphic because Register_Graphic ends by switching m_shadow on or
  // off, which needs the sprite to have been found.
  Register_Shadow();
  Register_Move();
  Register_Graphic(xml, eff);

  CharaLayerManager* layers = CharaLayerManager::Instance();
  // Drops the entry of an earlier Register before another is made. An effect gets none here, as
  // Register_Graphic has already given it its layer.
  if (layers) layers->RemoveList(object());
  m_layer_entryed = false;
  if (!editor && !effect && layers)
    m_layer_entryed =
        layers->EntryList(object(), {npc.m_layer_type, npc.m_layer_order, npc.m_layer_priority},
                          m_anim_ctrl->GetMeshRenderer());
  if (auto* cache = UserCacheManager::Instance()) cache->Light_ShadowRegister(object());
  // Register_Graphic has set this as well, but before the object was registered with the lights
  // just above, so it is set again.
  Anim_SetLightShadowActive();

  m_layer_minimap = npc.m_minimap_show;
  // The object that draws is marked, not the figure's own; it comes from m_anim_ctrl, so this has
  // to follow Register_Graphic.
  if (Object* shown = MinimapObject())
    shown->layer = m_layer_minimap ? LayerName::Default_Minimap : LayerName::Default;
  if (MapStage* map = MapStage::Live(); map && m_layer_minimap && !call_map_scene)
    map->Marks().Minimap_SetNeedUpd();
}

void NPCController::Register_Shadow() {
  // Looked up once and then kept for later records.
  if (!m_shadow)
    if (Object* shadow = object().find("shadow")) m_shadow = shadow->get<SpriteRenderer>();
  m_shadow_tgt_exist = false;
  m_shadow_speed = 0;
  if (!m_shadow || Anim_GetViewType() != eNPC_AnimType::Xml) return;
  const bool plain = m_data->m_shadow_default;
  m_shadow->object().setLocalPosition(plain ? MapDataNPC::SHADOW_INIT_POS : m_data->m_shadow_pos);
  m_shadow->object().setScale(plain ? MapDataNPC::SHADOW_INIT_SACLE : m_data->m_shadow_scale);
  const auto kind = static_cast<size_t>(plain ? 0 : m_data->m_shadow_img_kind);
  // A kind without a sprite leaves the one that was there. A negative kind turns into a huge
  // number in the cast and fails this test too.
  if (kind < m_shadow_sprites.size()) m_shadow->sprite = m_shadow_sprites[kind];
}

void NPCController::Register_Graphic(Qv_XmlAnim_Data* xml, EffectData* eff) {
  const MapData_NPC_Anim& look = m_data->m_anim_ctrl;
  m_anim_emotion = {};
  if (look.m_view_type == eNPC_AnimType::Xml) {
    auto* anim = object().get<Chara_Xml>();
    // A component from an earlier record is used again instead of adding a second one.
    if (!anim) anim = &object().add<Chara_Xml>();
    m_anim_ctrl = anim;
    anim->Initialize(xml, false, xml ? xml->UserVal_1() : Chara_Xml::eXmlType::Other,
                     look.m_action_index, look.m_play_speed);
  } else {
    auto* anim = object().get<Chara_Effect>();
    if (!anim) anim = &object().add<Chara_Effect>();
    m_anim_ctrl = anim;
    // Lets go of the effect of an earlier record first; without `eff` nothing new is started.
    anim->Release();
    if (eff)
      anim->Initialize(*eff, false, eCtrl::Map, object(), object().worldPosition(), 1,
                       look.m_action_index, look.m_play_speed, true);
    anim->SetLayer(m_data->m_layer_type, m_data->m_layer_order);
  }
  m_anim_ctrl->SetViewEnable(true);
  // Undoes a shift left over from before and clears its flag, without which the next
  // Anim_DisplaceDrawPos would be ignored.
  Anim_RestoreDrawPos();
  ShowShadowOf(xml, look.m_action_index);
}

// Undoes any scaling of the two children and skips one that is absent. The scale of the object
// itself is set by Register.
void NPCController::ReuseSetup() {
  for (const char* name : {"shadows", Chara_GraphicInterface::CHILD_NAME})
    if (Object* child = object().find(name)) child->setScale(1);
}

// --- shown

void NPCController::SetActive(bool enable, bool emo_set) {
  // Coll_GetRect answers NOWHERE while this is false, so a hidden figure has no rectangle either.
  m_active = enable;
  object().setActive(enable);
  if (enable && m_anim_ctrl) m_anim_ctrl->ResetAnimTimer_ToXml();
  if (!enable && emo_set)
    if (auto* event = object().get<EventController>()) event->Emo_Hide();
  if (MapStage* map = MapStage::Live(); map && m_layer_minimap) map->Marks().Minimap_SetNeedUpd();
}

Object* NPCController::MinimapObject() const {
  // The casts tell the two kinds apart. Before Register_Graphic has run there is no m_anim_ctrl,
  // both casts give null and so does the method.
  if (auto* anim = dynamic_cast<Chara_Xml*>(m_anim_ctrl.get()))
    return anim->GetCtrl() ? &anim->GetCtrl()->object() : nullptr;
  auto* effect = dynamic_cast<Chara_Effect*>(m_anim_ctrl.get());
  EffectManager* effects = EffectManager::Instance();
  return effect && effects ? effects->GetEffectObject(effect->CtrlIndex, effect->EffType) : nullptr;
}

void NPCController::SetMinimapLayer(bool enable) {
  Object* shown = MinimapObject();
  const int layer = enable ? LayerName::Default_Minimap : LayerName::Default;
  // With nothing drawn, m_layer_minimap keeps its value too; with the layer already right, the
  // marks are spared an update.
  if (!shown || shown->layer == layer) return;
  shown->layer = layer;
  m_layer_minimap = enable;
  if (MapStage* map = MapStage::Live()) map->Marks().Minimap_SetNeedUpd();
}

// --- look

void NPCController::ShowShadowOf(const Qv_XmlAnim_Data* xml, int action) {
  // An effect has no blob below it, but the lights of a map throw its shadow. A sheet may hold what
  // stands and what lies flat, so the figure's own first frame counts.
  m_shadow_enable = xml ? xml->GetFrameCY(std::max(xml->GetFrameID(action, 0), 0)) == 0
                        : Anim_GetViewType() == eNPC_AnimType::Effect;
  // The flag rules both shadows: the sprite here, and the one thrown by the lights in the next
  // call.
  if (m_shadow) m_shadow->setEnabled(m_shadow_enable);
  Anim_SetLightShadowActive();
}

void NPCController::Anim_SetXml(Qv_XmlAnim_Data* xml) {
  if (!m_anim_ctrl || !xml) return;
  m_anim_ctrl->SetAnimCtrl_ToXml(xml, false);
  // Another sheet may stand or lie differently, so the shadow is decided anew, by action 0 and not
  // by the action in the record.
  ShowShadowOf(xml, 0);
}

void NPCController::Anim_SetViewEnable(bool active) {
  if (m_anim_ctrl) m_anim_ctrl->SetViewEnable(active);
  // m_shadow_enable itself stays untouched, so showing the figure again brings back a shadow only
  // where there was one.
  const bool shadow = active && m_shadow_enable;
  if (auto* cache = UserCacheManager::Instance()) cache->Light_SetShadowEnable(object(), shadow);
  if (m_shadow) m_shadow->setEnabled(shadow);
}

void NPCController::Anim_SetLightShadowActive() {
  if (auto* cache = UserCacheManager::Instance())
    cache->Light_SetShadowEnable(object(), m_shadow_enable);
}

// Holds for sheets whose action isn't fixed by the record.
bool NPCController::TurnsWithMovement() const {
  return m_anim_ctrl && m_data && !m_data->m_anim_ctrl.m_action_fix &&
         Anim_GetViewType() == eNPC_AnimType::Xml;
}

// Unlike TurnsWithMovement this doesn't ask for a sheet, so an effect is given the direction as
// well.
void NPCController::Anim_SetDirection(Vec2 dir, bool need_update) {
  if (m_anim_ctrl && m_data && !m_data->m_anim_ctrl.m_action_fix)
    m_anim_ctrl->SetAnimationFromDirection(dir, need_update);
}

void NPCController::Anim_SetAction(int number) {
  if (m_anim_ctrl) m_anim_ctrl->SetAnimationNumber(number, false);
}

void NPCController::Anim_SetPlaySpd(float spd) {
  if (m_anim_ctrl) m_anim_ctrl->SetAnimationSpd(spd);
}

void NPCController::Anim_DisplaceDrawPos(Vec2 shift) {
  // The flag makes a second shift do nothing until Anim_RestoreDrawPos, so shifts don't add up.
  // The controller is tested first, so that without one the flag isn't set for a shift that didn't
  // happen.
  if (!m_anim_ctrl || std::exchange(m_anim_view_shifted, true)) return;
  m_anim_ctrl->DisplaceDrawingPosition(shift);
}

void NPCController::Anim_RestoreDrawPos() {
  if (m_anim_ctrl && std::exchange(m_anim_view_shifted, false))
    m_anim_ctrl->RestoreDrawingPosition();
}

void NPCController::Anim_SetEmoXml(Qv_XmlAnim_Data* xml, int anim_num) {
  m_anim_emotion.Show(*this, m_anim_ctrl, xml, anim_num);
}
void NPCController::Anim_RevertPrevXml() {
  m_anim_emotion.Revert(*this, m_anim_ctrl);
}

// --- what is in the way

Rect NPCController::Coll_GetRect(Vec2 pos) const {
  if (!m_active || !m_coll_enable) return Crowd::NOWHERE;
  // The rectangle is centred across and stands on its lower edge. At (2, -3), without an offset
  // and with a size of 0.4 by 0.2, it reaches from 1.8 to 2.2 and from -3 up to -2.8.
  return {pos.x + m_coll_rect_add_x - m_coll_rect.x / 2, pos.y + m_coll_rect_add_y, m_coll_rect.x,
          m_coll_rect.y};
}

Rect NPCController::Coll_GetSolidRect() const {
  return Coll_IsPlayerEnable() ? Coll_GetRect() : Crowd::NOWHERE;
}

bool NPCController::Coll_IsCollision(Rect rect, bool disable_skip) const {
  if (!m_data || !m_data->m_coll_player || !m_coll_enable) return false;
  // Such a figure opens the ground instead of blocking it; see Coll_RegisterAlwaysPassable.
  if (m_data->m_coll_map_through) return false;
  if (disable_skip && !m_active) return false;
  return IsOverlaped(rect);
}

// The counterpart of the test in Coll_IsCollision: the rectangle is handed to the map as passable,
// taken from where the figure is at the time of the call.
void NPCController::Coll_RegisterAlwaysPassable(TileMap& map) const {
  if (m_active && m_coll_enable && m_data && m_data->m_coll_map_through)
    map.addPassable(Coll_GetRect());
}
