#pragma once
#include <array>
#include <string>
#include <vector>

#include "characters/crowd.h"
#include "characters/main_player_controller.h"
#include "characters/npc_controller.h"
#include "characters/rider_controller.h"
#include "characters/sub_player_controller.h"
#include "characters/varnek_controller.h"
#include "core/singleton_component.h"
#include "engine/scene/template.h"

class AStar;
class EncountController;
class EventController;
class IImgEffController;
class MapStage;
class PostEffectLight;
class TreasureController;
class WarpContlloer;

// How the party moves, and what the objects of a map are made from, one template a kind.
class CharacterManagerObject final : public SettingsOf<CharacterManagerObject> {
 public:
  bool m_is_move_dir_eight = true;  // otherwise in any direction
  float m_dash_speed_rate = 2;
  int m_def_anim_speed = 6, m_dash_anim_speed = 12;
  Ref<Template> m_obj_npc_xml, m_obj_npc_eff, m_obj_evt, m_obj_trsr, m_obj_warp, m_obj_encnt,
      m_obj_img_eff, m_obj_vnk, m_obj_rider;
  void fields(Fields& f) override;
};

// Knows and drives everything on the map that moves or can be touched. Things register when they
// are made and leave when they are destroyed; each kind has a list in the order of entry.
//
// Sources, one a concern: character_manager (the frame, roots, stopping and hiding, queries),
// manager_party, manager_people, manager_events (triggers, chests, warps, encounters),
// manager_effects, manager_riders (Varnek and vehicles).
class CharacterManager final : public SingletonComponent<CharacterManager> {
 public:
  static constexpr int MAP_CHIP_SIZE = 24;  // pixels
  static constexpr float MAP_CHIP_SIZE_UNIT = 0.24f;
  static constexpr float MAP_CHIP_SIZE_UNIT_HALF = 0.12f;
  static constexpr float CHR_MOVE_DIS_MAX = 0.12f;  // of one frame
  static constexpr float PLAYER_FRONT_SIZE = 0.216f;
  static constexpr float PLAYER_PARTY_CALL_HIDE_DIS = 0.024f;
  static constexpr int EVT_FACE_EVT_DIR_NULL = -1, EVT_FACE_EVT_DIR_REGISTER = -2;
  static constexpr int EVT_CHECK_LEN = 5;
  static constexpr int EMO_AMAZING = 0, EMO_LOOK_DOWN = 1, EMO_SAD = 2, EMO_ANGRY = 3,
                       EMO_NEGATIVE = 4, EMO_DISGUST = 5;

  void onCreate() override;
  void Initialize() { Player_Initialize(); }
  void Player_Initialize();
  CharacterManagerObject& GetSelfData() const { return *SelfData; }
  bool IsMoveDirectionEight() const { return SelfData->m_is_move_dir_eight; }
  // One frame. The stops are those of a running event.
  void DoUpdate(MapStage& map, bool stop_player, bool stop_npc, bool stop_encnt, bool skip_wind);

  // --- the objects under which those of a kind live; they outlast a battle
  void AllCreateRootObject(bool player_include);
  void RequestAllCreateSpaceDisable(bool player_include);
  void AllDestroyRootObject();
  Object* GetImgEffRoot() const;

  // --- stopping, hiding and showing
  void Player_Stop();
  void NPC_Stop(int id);  // a negative id: all of them, here and below
  void Chr_AllStopMoving();
  void Player_SetActive(bool active);
  void Player_SetActiveTemp();
  void Player_ActiveTempReverse();
  void NPC_SetEnable(int id, bool enable, bool emo_set);
  void NPC_SetEnableTemp();
  void NPC_EnableTempReverse();
  void Chr_AllSetEnable(bool enable);
  void HideEmotion(bool hide_keep);
  void ResetEmoHideKeep() { m_emo_hide_keep = false; }
  bool m_emo_hide_keep = false;  // nothing shows its touch icon

  // --- queries
  bool IsColl_Chr(Rect rect, bool skip_disable) const;  // persons, in the way of the party
  // The party and other persons, in the way of the one whose turn it is to walk.
  bool IsColl_Crowd(Rect rect) const { return m_crowd.Overlaps(rect); }
  // Whether persons, chests, Varnek or vehicles are in the way of the party.
  bool IsColl_Solid(Rect rect, bool skip_disable) const;
  Object* Chr_GetObject(int type, int id) const;  // an eCharacterKind
  Rect GetMainPlayerFrontCheckRect() const;       // what lies before the leader
  Rect GetMainPlayerSerachAroundRect() const;     // what lies around him
  void CreateObjColls(AStar& astar) const;        // the cells that persons block
  void RideVarnek(int pl_id, int vnk_id);         // changes a member's look; -1: back

  // --- for whoever builds a map: outlines the room that things take
  void DebugDrawRect(int kind, DrawList& list, Color color) const;  // an eCharacterKind
  void Debug_Evt_DrawRect(DrawList& list, Color color) const;
  void Debug_Warp_DrawRect(DrawList& list, Color color) const;

  // --- the leader
  void MainPlayer_Entry(MainPlayerController& obj);
  MainPlayerController* MainPlayer_GetCtrl() const { return m_main_ctrl; }
  Object* MainPlayer_GetTransform() const { return m_main_ctrl ? &m_main_ctrl->object() : nullptr; }
  Object* MainPlayer_GetHand() const;  // where he holds a lamp
  Chara_GraphicInterface* MainPlayer_GetAnimCtrl() const {
    return m_main_ctrl ? m_main_ctrl->GetAnimCtrl() : nullptr;
  }
  Rect GetMainCollRect() const { return m_main_ctrl ? m_main_ctrl->Coll_GetRect() : Rect{}; }
  void SetMainPlayerMoveDirection(Vec2 dir, bool is_dash) {
    m_player_move_vector = dir;
    m_player_dash_enable = is_dash;
  }
  void MainPlayer_SetFrontCheck(bool enable) { m_player_front_check = enable; }
  bool GetNowDash() const { return m_player_dash_enable; }
  float CalcDashMove(float spd) const {
    return m_player_dash_enable ? spd * SelfData->m_dash_speed_rate : spd;
  }
  bool MainPlayer_CheckTgtEnable() const { return m_main_ctrl && m_main_ctrl->Tgt_IsEnable(); }
  bool MainPlayer_MoveWait() const { return MainPlayer_CheckTgtEnable(); }
  // He walks to a cell, or so many cells in a direction. With dir_fix the party looks there.
  void MainPlayer_GotoMapIndex(int x, int y, int dir_fix);
  void MainPlayer_GotoDirection(int dir, int length, int dir_fix);
  void MainPlayer_SetDirection(int dir);
  void MainPlayer_SetDirectionToNPC(int id);
  void MainPlayer_SetEmoXml(int xml_no, int anim_no);
  Ref<MainPlayerController> m_main_ctrl;
  bool m_player_front_check = false;  // the player asks to check what lies ahead, in this frame
  bool m_player_can_check = false;    // a check would do something
  bool m_player_moving = false;       // the leader has moved

  // --- the followers, by their place in the list
  void SubPlayer_Entry(SubPlayerController& obj);
  void SubPlayer_Remove(SubPlayerController& obj);
  void SubPlayer_SetActive(bool active);
  void SubPlayer_SetDirectionToNPC(int id);
  void SubPlayer_SetDirToNPC(int id, int tgt_id);
  void SubPlayer_SetDireToPlayer(int id);
  std::vector<Ref<SubPlayerController>> m_sub_ctrls;

  // --- the whole party. In ids, members of the party count from 100.
  BaseCharacterController* Party_GetFigure(int p) const;  // by the place in the party
  void Player_AllSetActive(bool active);
  // Shows who is there, each with its look or that of its Varnek.
  void Player_AllAnimSetting(bool overwrite_subs_show, bool subs_show_cancel,
                             bool skip_rider_check);
  bool Player_CheckPartyExist() const;
  // A frame of gathering at the leader; true at its end. Without evt the followers vanish there.
  bool Player_PartyCall(bool evt);
  void Player_PartyFollowInitialize();
  void Party_SetPositionToNpc(int id, bool main_only);
  void Player_SetPosition(int x, int y);
  void Player_ShadowRegiter(PostEffectLight& post);
  void Player_ResetMoveDistance();
  void Player_AnimDirectionFixed(int dir);
  void Player_AnimDirectionFixedRelease();

  // --- people
  NPCController& NPC_Make(int view_type, Object& root) const;  // an eNPC_AnimType
  void NPC_Entry(NPCController& npc);
  void NPC_Remove(NPCController& npc);
  void NPC_MoveUpdate();  // one frame of all
  void NPC_Clear() { m_npcs.clear(); }
  int NPC_SerachID(int id) const;  // a place in the list, or -1
  NPCController* NPC_GetCtrl(int id) const;
  Chara_GraphicInterface* NPC_GetAnimCtrl(int id) const;
  Object* NPC_GetTransform(int id) const;
  void NPC_GetRawImageData(int id, Texture*& tex, Rect& rect, int n) const;
  Rect NPC_GetCollRect(int id) const;
  void NPC_SetPos(int id, int x, int y);
  void NPC_SetPosAtNPCPos(int id, int tgt_id);
  void NPC_SetMoveToPos(int id, int x, int y, int dir_fix, bool evt);
  void Npc_SetMoveToDirection(int id, int dir, int len, int dir_fix, bool evt);
  bool NPC_MoveWait(int id) const;
  void NPC_SetDir(int id, int dir);
  void NPC_SetDirToChr(int id, int tgt_kind, int tgt_id);  // 0: to the leader
  void NPC_SetDirTo(int id, const Object* target);
  void NPC_SetMoveSpd(int id, float spd);
  void Npc_SetAutoCancel(int id, bool enable);
  void NPC_SetCollProc(int id, bool enable);
  void NPC_SetAllCollProc(bool enable);
  void NPC_SetCollProcTemp();
  void NPC_CollProcTempReverse();
  void NPC_SetImgEnable(int id, bool enable);
  void NPC_SetAnimSpd(int id, float spd);
  void NPC_ShiftSprite(int id, float shitf_x, float shitf_y);
  void NPC_SetEmoXml(int id, int xml_no, int anim_no);
  void NPC_SetMinimapLayer(int id, bool enable);
  void NPC_Shadow_SetTarget(int index, float x, float y);
  void NPC_Shadow_SetSpeed(int index, float spd);
  void NPC_AlywaysPassable_Add(TileMap& map) const;
  // For the caller to run: a person as a row of the master data has it.
  Routine NPC_Create(int id, int list_id, int pos_x, int pos_y, int action_index,
                     bool evt_after_destroy) {
    return NPC_Create_Async(this, id, list_id, pos_x, pos_y, action_index, evt_after_destroy);
  }
  void NPC_EvtAfter();          // those who came for the event go
  bool NPC_DeletedUntilWait();  // until they are gone
  void NPC_SetRogueLikeActiveON();
  void NPC_SetRogueBossDeadAfter();
  std::vector<Ref<NPCController>> m_npcs;

  // --- event triggers
  void Evt_Entry(EventController& evt);
  void Evt_Remove(EventController& evt);
  void Evt_Clear() { m_evts.clear(); }
  bool Evt_MainProc();  // true when a script started
  void Evt_HideEmotion();
  int Evt_CheckTouchEmotions(Vec2 world) const;  // a place in the list, or -1
  void Evt_StartTouchEmotion(int p);
  // The trigger that is being tested asks for the leader to face it.
  void Evt_RegisterFaceEvtDirectionIndex() {
    if (m_evt_face_evt_dir_p == EVT_FACE_EVT_DIR_NULL)
      m_evt_face_evt_dir_p = EVT_FACE_EVT_DIR_REGISTER;
  }
  std::vector<Ref<EventController>> m_evts;
  int m_evt_face_evt_dir_p = EVT_FACE_EVT_DIR_NULL;

  // --- chests
  void Trsr_Entry(TreasureController& trsr);
  void Trsr_Remove(TreasureController& trsr);
  void Trsr_Clear() { m_trsr.clear(); }
  void Trsr_IsOpen();
  bool Trsr_IsCollision(Rect rect, bool skip_disable) const;
  void Trsr_Open(int p);
  void Trsr_HideEmotion();
  int Trsr_CheckTouchEmotions(Vec2 world) const;
  void Trsr_StartTouchEmotion(int p);
  void Trsr_SetAllVisual(bool visual);
  void Trsr_UpdMinimapIcon();
  std::vector<Ref<TreasureController>> m_trsr;
  bool m_trsr_around_alive = false;  // a chest or a vehicle stands before the leader

  // --- warps
  void Warp_Entry(WarpContlloer& warp);
  void Warp_Remove(WarpContlloer& warp);
  void Warp_Clear() { m_warps.clear(); }
  bool Warp_IsCollPlayer(MapStage& map);
  int Warp_GetAllocateID() const;  // a free icon of the minimap
  void Warp_UpdMinimapIcon();
  bool Warp_IsOverlaped(Rect rect) const;
  std::vector<Ref<WarpContlloer>> m_warps;

  // --- encounter areas
  void Encnt_Entry(EncountController& encnt);
  void Encnt_Remove(EncountController& encnt);
  void Encnt_Clear() { m_encnts.clear(); }
  void Encnt_CheckEncnt(MapStage& map, int rider);
  void Encnt_SetOneStepEnccnt();
  std::vector<Ref<EncountController>> m_encnts;
  bool m_encnt_one_step_encnt = false;  // every step leads into a battle

  // --- map effects
  struct sEffData {
    int m_arr_p = -1, m_id = -1, m_ctrl_p = -1;  // rows of both tables, handle
    Vec2 m_pos;                                  // from its place
    int m_place = 0;                             // an eMapEff_Place
    bool m_is_traking = false, m_is_restart = false;
    bool m_rect_enable = false;  // shows only while the leader is in its rectangle
    Rect m_rect;
    bool m_rect_playing = false, m_rect_fad_in = false, m_rect_fad_out = false;
    double m_rect_fad_time_s = 0, m_rect_fad_time_e = 0;
    bool m_rect_play_register = false, m_rect_stop_register = false;  // within one frame
    bool operator==(const sEffData&) const = default;
  };
  void Eff_Entry(const sEffData& eff);
  void Eff_Clear() { m_effs.clear(); }
  void Eff_MainProc();
  Vec2 Eff_GetPos(const sEffData& eff) const;
  void Eff_BtlComeback();
  void Eff_ChangeTrakingTgt(int npc_id);  // -1: back to its own place
  void Eff_SetAllEnable(bool enable);
  std::vector<sEffData> m_effs;
  bool m_eff_rect_enable = false;  // there are some with a rectangle

  // --- pictures over the map
  void ImgEff_Entry(IImgEffController& eff);
  void ImgEff_Remove(IImgEffController& eff);
  void ImgEff_Clear() { m_img_effs.clear(); }
  void ImgEff_TrakingChange_Player();
  void ImgEff_TrakingChange_NPC(int id);
  void ImgEff_Comeback_Btl();
  std::vector<Ref<IImgEffController>> m_img_effs;

  // --- Varnek that nobody rides
  void Varnek_Entry(VarnekController& varnek);
  void Varnek_Remove(VarnekController& varnek);
  void Varnek_Clear() { m_varnek.clear(); }
  VarnekController* Varnek_GetCtrl(int id) const;
  void Varnek_RemoveAtID(int id);
  bool Varnek_IsCollision(Rect rect, bool skip_disable) const;
  bool Varnek_CanRide(bool blocked);
  void Varnek_Get(int p);
  void Varnek_HideEmotion();
  int Varnek_CheckTouchEmotions(Vec2 world) const;
  void Varnek_StartTouchEmotion(int p);
  void Varnek_UpdMinimapIcon(MapStage& map);
  void Varnek_Create(int id, int map_id, int x, int y, bool icon_create);
  void Varnek_Create(int id, int map_id, Vec2 pos, bool icon_create);
  void Varnek_SetAllVisual(bool visual);
  std::vector<Ref<VarnekController>> m_varnek;
  bool m_varnek_around_alive = false;  // one stands before the leader

  // --- vehicles, sorted by kind
  void Rider_Entry(RiderController& rider);
  void Rider_Remove(RiderController& rider);
  bool Rider_Collision(Rect rect, bool skip_disable) const;
  bool Rider_CanRide();
  void Rider_Ride(int p);
  void Rider_HideEmotion();
  int Rider_CheckTouchEmotions(Vec2 world) const;
  void Rider_StartTouchEmotion(int p);
  void Rider_UpdMinimapIcon(MapStage& map);
  void Rider_DestroySameRider(int rider);
  // With new_create it is parked there, otherwise it comes back where it was parked.
  void Rider_Create(int rider, int dir, int x, int y, bool new_create);
  void Rider_Create(int rider, int dir, Vec2 pos, bool new_create);
  Object* Rider_GetObject(int rider) const;
  std::vector<Ref<RiderController>> m_rider;

  // --- offered, not used by the game
  MapStage* GetMapScene();
  bool Party_CheckRideVarnek() const;
  bool GetMainPlayerFrontCheck() const { return m_player_front_check; }
  int GetChrAnimSpdUseDash() const {
    return m_player_dash_enable ? SelfData->m_dash_anim_speed : SelfData->m_def_anim_speed;
  }
  bool MainPlayer_CheckMoving() const { return m_main_ctrl && m_main_ctrl->Move_IsEnable(); }
  void StopMainPlayerTargetMoving();
  SubPlayerController* SubPlayer_GetCtrl(int index) const;
  Object* SubPlayer_GetTransform(int index) const;
  Chara_GraphicInterface* SubPlayer_GetAnimCtrl(int index) const;
  // Goes over to another action without a new start.
  static void SetEmoAction(Qv_XmlAnim_Ctrl& ctrl, int anim_no);
  void Trsr_AllClose();
  bool Encnt_IsOneStepEncnt() const { return m_encnt_one_step_encnt; }
  int Encnt_SerachBtlBG(int rider) const;
  void Eff_Remove(const sEffData& eff);
  void ImgEff_SetEnable(bool enable);
  void Varnek_CreateMinimapIcon(MapStage& map);
  void Rider_Clear() { m_rider.clear(); }
  void Rider_CreateMinimapIcon(MapStage& map);

 private:
  void MainPlayer_MovePorc(int rider, bool skip_wind);
  void Check_Around();
  template <class Call>
  void ForNPC(int id, const Call& call) const;
  template <class Call>
  void ForParty(const Call& call) const;
  void Party_SetObjectActive(bool active);
  Object* Chr_Find(int id) const;  // a person, or a member of the party from 100 on
  static Routine NPC_Create_Async(Ref<CharacterManager> self, int id, int list_id, int pos_x,
                                  int pos_y, int action_index, bool evt_after_destroy);
  int Evt_ChooseNearest(const std::array<int, EVT_CHECK_LEN>& fired) const;
  void Eff_RectProc();
  void Eff_PlayProc();
  void Eff_SetFad(sEffData& eff, bool fade_in) const;

  Ref<CharacterManagerObject> SelfData;
  Ref<MapStage> m_map;
  std::array<Ref<Object>, 9> m_roots;
  Vec2 m_player_move_vector;
  bool m_player_dash_enable = false;
  bool m_sub_show_cancel = false;  // the followers show on this map
  std::vector<Ref<NPCController>> m_npc_leaving;
  Crowd m_crowd;  // the people by their places in the list, then the leader
};
