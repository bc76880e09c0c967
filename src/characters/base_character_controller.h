#pragma once
#include <array>

#include "characters/base_character_move.h"
#include "characters/chara_graphics.h"
#include "characters/follow_controller.h"
#include "characters/route_walk.h"
#include "core/chara_layer_manager.h"
#include "engine/scene/object.h"
#include "frame/effects/qv_xml_anim_data.h"

class CharacterManager;

struct eCharacterKind {
  enum Value : int { Main, Sub, Non, Object };
};
struct ePlayerAnimationKind {
  enum Value : int { Idle, Walk, Run };
};

// One of the party on the map. The leader walks by himself: he is checked against the tiles, their
// heights and whatever stands around, and slides along what stops him. The others follow his trail.
class BaseCharacterController : public Component {
 public:
  void onCreate() override;
  void onStart() override;
  void onDestroy() override;
  virtual void Initialize();
  void RequestAllCache();
  Object* GetTransform() const { return &object(); }
  Chara_GraphicInterface* GetAnimCtrl() const { return m_anim_ctrl; }

  // --- seen and solid
  void SetActive(bool enable);
  bool IsActive() const { return m_self_active; }
  void SetActiveTemp() { m_self_active_temp = m_self_active; }
  void OverwriteActiveTemp(bool active) { m_self_active_temp = active; }
  void ActiveTempReverse() { SetActive(m_self_active_temp); }
  void Shadow_SetEnable(bool enable);
  Sprite* Shadow_GetSprite() const { return m_shadow ? m_shadow->sprite.get() : nullptr; }
  SpriteRenderer* Shadow_GetRenderer() const { return m_shadow; }

  // --- direction and look
  void UpdateDirection(Vec2 dir);         // where it wants to go; a route goes first
  void UpdateDirectionUseDash(Vec2 dir);  // and how fast its legs move
  void UpdateDirectionAnimation() { UpdateDirectionAnimation(m_move_dir); }
  void UpdateDirectionAnimation(Vec2 dir);  // stands still without one
  void UpdateDirectionAnimation(Vec2 dir, int action);
  Vec2 GetAnimDirection() const;     // where it looks
  void AnimDirectionFixed(int dir);  // until it stops
  void AnimDirectionFixedRelease() { m_is_anim_change_skip = false; }
  void Anim_SetXml(Qv_XmlAnim_Data* data);
  void Anim_SetEmoXml(Qv_XmlAnim_Data* data, int number);
  void Anim_RevertPrevXml();

  // --- what is in the way
  static bool IsPartyOnVarnek();
  bool GetIsCollision() const { return m_coll_enable; }
  void SetIsCollision(bool coll) { m_coll_enable = coll; }
  Rect Coll_GetRect() const { return Coll_GetRect(object().worldPosition(), false, false); }
  // Feet on its lower edge. Riders of a Varnek are larger. Hidden ones are nowhere.
  Rect Coll_GetRect(Vec2 pos, bool check_varnek_size, bool coll_rect_skip_cancel) const;
  Rect Coll_GetRectOnFoot(Vec2 pos) const;         // whatever is ridden
  Rect Coll_GetRectOn(int rider, Vec2 pos) const;  // carried by that eRider, and seen or not
  // The part of it that is never in a wall; he may lean on one with the rest.
  Rect Coll_GetBody(Vec2 pos) const { return Coll_GetBody(Coll_GetRect(pos, false, false)); }
  // Whether it can't stand there, coming from prev_pos. The sub values leave out columns and rows
  // of the points that are tested, on each side.
  bool Coll_IsCollision(Vec2 pos, Vec2 prev_pos, int sub_w, int sub_h, bool npc_check,
                        bool check_varnek_size, bool coll_skip_cancel) const;
  // What a place is to whoever comes there.
  struct Footing {
    bool blocked = false;
    bool in_people = false, in_wall = false;  // he'd stand inside, which may be allowed
    bool IsClear() const { return !blocked && !in_people && !in_wall; }
  };
  Footing Coll_GetFooting(Vec2 pos, Vec2 from, bool on_foot = false) const;
  // The same once he has left boat or balloon.
  Footing Coll_GetFootingAshore(Vec2 pos, Vec2 from, bool on_foot = false) const;
  bool Coll_FitsInVarnek() const;  // where he stands now, if he climbed into one
  bool Coll_CanStand(Vec2 pos, Vec2 from) const { return !Coll_GetFooting(pos, from).blocked; }
  // Heights below the rectangle; -1 where one can't stand.
  void Coll_GetFourCornerStep(int& lt, int& rt, int& lb, int& rb, bool is_large_mode) const {
    Coll_GetFourCornerStep(object().worldPosition(), lt, rt, lb, rb, is_large_mode);
  }
  void Coll_GetFourCornerStep(Vec2 pos, int& lt, int& rt, int& lb, int& rb,
                              bool is_large_mode) const;
  std::array<int, 9> Coll_GetNineCornerStep(bool is_large_mode) const {
    return Coll_GetNineCornerStep(object().worldPosition(), is_large_mode);
  }
  std::array<int, 9> Coll_GetNineCornerStep(Vec2 pos, bool is_large_mode) const;
  // After it was placed: if it stands inside something it can walk out of that.
  void CheckStartContain();

  // --- walking
  void Move_SetPosition(Vec2 pos);
  void Move_Update(bool ext_move, Vec2 ext_vec);  // with what pushes it
  bool Move_IsEnable() const { return m_move_enable; }
  void Move_Stop();
  void Move_OverwriteSpd(bool enable, float spd);
  void Move_ResetTotaDistance() { m_move_total_distance = 0; }
  void ResetMoveDistance() { m_move_total_distance = 0; }
  bool CheckMoveDistanceOverOneChipSize();  // once for each cell walked

  // --- the route that was searched last
  void Tgt_Register() { m_route.Start(); }
  void Tgt_Register(Vec2 pos);  // searches it first
  void Tgt_Stop(Vec2) { m_route.Stop(); }
  bool Tgt_IsEnable() const { return m_route.IsEnable(); }

  // --- the file behind the leader
  FollowController& Follow_GetCtrl() { return m_follow_ctrl; }
  void Follow_Initialize() { m_follow_ctrl.Initialize(); }
  virtual void Follow_UpdateDirection(Vec2, int) {}
  void Follow_UpdatePosition(Vec2 pos, int kind) { m_follow_ctrl.UpdatePosition(pos, kind); }
  void Follow_UpdateStop() { m_follow_ctrl.StopMove(); }

  int m_layer_type = CharaLayerManager::eLayerType::Default;
  int m_layer_priority = 0;
  int m_self_kind = eCharacterKind::Non;
  Ref<Chara_GraphicInterface> m_anim_ctrl;
  Ref<BaseCharacterMove> m_move_ctrl;
  bool m_coll_rect_skip = false;  // the others don't run into it

 protected:
  void SetMoveAnimationSpeed(int kind);
  Vec2 m_move_dir;

 private:
  static constexpr float COLL_CHECK_SUB_SIZE = 0.02f;
  static constexpr float COL_CORRECT_STRAIGHT = 0.9f, COL_CORRECT_DIV_FIRST = 0.096f,
                         COL_CORRECT_DIV_SECOND = 0.18f, COL_CORRECT_ADD = 0.25f;
  static constexpr int COL_CORRECT_CHECK_SUB = 2;

  static Rect Coll_GetRectOf(Vec2 size, Vec2 pos) {
    return {pos.x - size.x / 2, pos.y, size.x, size.y};
  }
  static Rect Coll_GetBody(Rect rect) { return rect.grown(-COLL_CHECK_SUB_SIZE); }
  bool Move_CheckEnable();
  float Move_GetLength() const;
  Vec2 Move_EightDirMoveByDestHitCheck(Vec2 pos, Vec2 next, Vec2 dir, float length) const;
  float Move_FindCorner(Vec2 next, Vec2 side) const;
  float Move_FindSlant(Vec2 pos, Vec2 next, Vec2 side) const;
  void Move_DoCollision();
  Footing Coll_Test(int rider, Rect body, Vec2 pos, Vec2 from, int sub_w, int sub_h,
                    bool npc_check) const;
  void Coll_MakeRoom();
  void Coll_GoWhereThereIsRoom();
  bool Coll_IsStuck(float length) const;
  void AnimStop();
  Vec2 Tgt_Move(float length);
  void Tgt_CheckDirection();

  Ref<SpriteRenderer> m_shadow;
  bool m_shadow_enable = true;  // its look has one
  bool m_self_active = true, m_self_active_temp = true;
  bool m_is_anim_change_skip = false;  // it looks where it was told to
  EmotionLook m_anim_emotion;
  bool m_coll_enable = true;
  Vec2 m_coll_rect{0.24f, 0.24f}, m_coll_rect_varnek{0.36f, 0.36f};
  bool m_coll_start_contain_npc = false, m_coll_start_contain_map = false;
  float m_coll_width = 0;  // when there was last looked for room
  bool m_move_enable = false;
  Vec2 m_move_prev_pos;
  float m_move_total_distance = 0;
  bool m_move_overwrite_spd_enable = false;
  float m_move_overwrite_spd = 0;
  RouteWalk m_route;
  FollowController m_follow_ctrl{*this};
};
