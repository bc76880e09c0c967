/*
 * Holds one person's record and all that changes while it lives: whether it is shown, its look,
 * its collision box, its walk and its shadow. The record is optional, so the getters fall back to
 * neutral values while there is none. Walking goes through Move_Update, which picks between
 * fleeing, going to a target and idling by the flags kept here. Callers steer the person through
 * the Anim_, Coll_ and Move_ methods.
 */
#pragma once
#include <optional>
#include <vector>

#include "characters/chara_graphics.h"
#include "characters/people_data.h"
#include "engine/draw/tile_map.h"
#include "engine/scene/object.h"
#include "frame/effects/qv_xml_anim_data.h"

class EffectData;

// A person on the map, as its record says: stands, wanders, walks a round or runs away from the
// leader, and goes where scripts send it.
class NPCController final : public Component {
 public:
  void fields(Fields& f) override;
  void onCreate() override;
  void onDestroy() override;
  // Takes on a record, with the look that belongs to its kind. With call_map_scene the caller
  // redraws the minimap.
  void Register(const MapDataNPC& npc, Qv_XmlAnim_Data* xml, EffectData* eff, bool call_map_scene,
                bool editor, bool new_entry, bool evt_after_destroy);
  void ReuseSetup();

  // -1 means that there is no record, or one whose id was never set.
  int GetID() const { return m_data ? m_data->m_self_id : -1; }
  bool GetEvtAfterDestroy() const { return m_evt_after_destroy; }
  bool GetUseEventData() const { return m_data && m_data->m_use_event; }

  // --- shown
  void SetActive(bool enable, bool emo_set);  // emo_set takes its icon along
  bool IsActive() const { return m_active; }
  // Keeps a single value: a second save overwrites the first. Going back without a save hides the
  // person, as the saved value starts as false.
  void SetActiveTemp() { m_active_temp = m_active; }
  void ActiveTempReverse() { SetActive(m_active_temp, false); }
  void SetMinimapLayer(bool enable);

  // --- look
  Chara_GraphicInterface* Anim_GetCtrl() const { return m_anim_ctrl; }
  int Anim_GetDirection() const { return m_anim_ctrl ? m_anim_ctrl->m_dir : 0; }
  int Anim_GetViewType() const { return m_data ? m_data->m_anim_ctrl.m_view_type : 0; }
  void Anim_SetXml(Qv_XmlAnim_Data* xml);
  void Anim_SetViewEnable(bool active);
  void Anim_SetDirection(Vec2 dir, bool need_update);
  void Anim_SetAction(int number);
  void Anim_SetPlaySpd(float spd);
  void Anim_DisplaceDrawPos(Vec2 shift);  // once, until it is restored
  void Anim_RestoreDrawPos();
  void Anim_SetEmoXml(Qv_XmlAnim_Data* xml, int anim_num);
  void Anim_RevertPrevXml();
  void Anim_SetLightShadowActive();

  // --- what is in the way
  Rect Coll_GetRect() const { return Coll_GetRect(object().worldPosition()); }
  Rect Coll_GetRect(Vec2 pos) const;
  Rect Coll_GetSolidRect() const;                             // what other persons keep out of
  bool Coll_IsCollision(Rect rect, bool disable_skip) const;  // with the party
  // False for a hidden person, whatever its record says.
  bool Coll_IsPlayerEnable() const { return m_active && m_data && m_data->m_coll_player; }
  bool IsOverlaped(Rect rect) const { return Coll_GetRect().overlaps(rect); }
  float Coll_GetAddX() const { return m_coll_rect_add_x; }
  float Coll_GetAddY() const { return m_coll_rect_add_y; }
  void Coll_SetProcActive(bool active) { m_coll_enable = active; }
  // One saved value here too, so pairs of save and restore can't be nested.
  void Coll_SetProcActiveTemp() { m_coll_enable_temp = m_coll_enable; }
  void Coll_ProcTempReverse() { m_coll_enable = m_coll_enable_temp; }
  void Coll_RegisterAlwaysPassable(TileMap& map) const;

  // --- walking
  void Move_Initialize();
  // Drops the target and the flight but leaves a running rest and the auto cancel alone;
  // Move_Initialize clears those as well.
  void Move_ValReset();
  void Move_SetPosition(Vec2 pos);
  void Move_Stop(bool interval_set, bool anim_reset);
  void Move_SetAutoCancel(bool active);
  // dir_fix is the direction number to look in while walking, or -1 to face the way it goes. With
  // evt the walk goes on even while the person listens to a talk.
  void Move_SetTargetPosition(Vec2 pos, int dir_fix, bool evt);
  // Also true during a flight, which sets the same flag without using m_move_tgt_pos.
  bool Move_IsMoving() const { return m_move_tgt_exist; }
  void Move_SetSpd(float spd) { m_move_spd = spd; }
  void Move_Update();

  // --- its shadow can leave it
  void Shadow_Update();
  void Shadow_SetTargetPos(Vec2 pos);
  void Shadow_SetMoveSpeed(float speed) { m_shadow_speed = speed; }

  float m_coll_rect_add_x = 0, m_coll_rect_add_y = 0;  // from its feet

 private:
  void Register_Shadow();
  void Register_Move();
  void Register_Graphic(Qv_XmlAnim_Data* xml, EffectData* eff);
  void ShowShadowOf(const Qv_XmlAnim_Data* xml, int action);
  Object* MinimapObject() const;
  bool TurnsWithMovement() const;
  void Anim_Walk(Vec2 dir);
  bool IsCollisionMap(Vec2 pos, Vec2 prev_pos) const;
  void Coll_DoCollision(bool fix_anim_stop);
  void Move_CalcInteval();
  void Move_Upd_Escaping(float length);
  void Move_Upd_Target(float length);
  void Move_Upd_Idle();
  bool Move_Upd_Random();
  bool Move_Upd_Escape();
  bool Move_IsAllowed(Vec2 point) const;
  // May turn dir by 90 degrees to either side. When it returns false, dir is unchanged.
  bool Move_FindEscape(Vec2& dir) const;

  std::optional<MapDataNPC> m_data;
  bool m_active = false, m_active_temp = false;
  bool m_evt_after_destroy = false;
  bool m_layer_entryed = false;
  bool m_layer_minimap = false;
  Ref<Chara_GraphicInterface> m_anim_ctrl;
  bool m_anim_view_shifted = false;
  EmotionLook m_anim_emotion;

  Vec2 m_coll_rect;  // size
  bool m_coll_enable = false, m_coll_enable_temp = false;

  bool m_move_tgt_exist = false, m_move_evt = false;
  // m_move_prev_pos is where the last unblocked step ended, and where a blocked one goes back to.
  Vec2 m_move_tgt_pos, m_move_prev_pos;
  bool m_move_interval = false;
  double m_move_interval_time = 0;  // the end of its rest
  float m_move_spd = 0;
  // The route point reached last, or at first the nearest one. The person heads for the point
  // after it.
  int m_move_line_index = 0;
  bool m_move_auto_cancel = false;
  float m_move_dis_min = 0, m_move_dis_max = 0;
  bool m_move_esc_enable = false;
  // The first counts from the start of the flight, the second from the last choice of direction.
  float m_move_esc_total_dis = 0, m_move_esc_one_dis = 0;
  // Before this time it doesn't flee again; -1 bars nothing.
  double m_move_esc_interval = -1;
  Vec2 m_move_esc_dir;
  // A route fills m_move_roots, wandering fills m_move_rects; the other list stays empty.
  std::vector<Vec2> m_move_roots;
  std::vector<Rect> m_move_rects;

  Ref<SpriteRenderer> m_shadow;
  std::vector<Ref<Sprite>> m_shadow_sprites;
  bool m_shadow_enable = true;  // its look has one
  bool m_shadow_tgt_exist = false;
  Vec2 m_shadow_target_pos;
  float m_shadow_speed = 0;
};
