/*
 * Places, turns, shows and hides the leader and the followers. The leader is a single pointer and
 * has party position 0, while the followers sit in a list and are told apart by their
 * m_party_number; ForParty joins both for orders to everyone. Ids from PARTY_ID on are turned into
 * party positions by the save data, which also tells who stands in each position. Methods that
 * move several figures place all of them first and restart the following afterwards.
 */
#include "characters/chara_graphics.h"
#include "characters/character_manager.h"
#include "characters/registry.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "data/map_rules.h"
#include "engine/base/clock.h"
#include "frame/effects/post_effect_light.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

// The party on the map.

namespace {
using FixAction = Chara_GraphicInterface::eFixActionType;
constexpr int PARTY_ID = 100;  // before it an id is that of a person

void Face(const BaseCharacterController& figure, Vec2 dir) {
  if (auto* anim = figure.GetAnimCtrl())
    anim->SetAnimationFromDirection(dir, FixAction::Idle, false);
}
// A missing target is allowed and leaves the figure as it is, so callers can pass on the result of
// a search untested.
void FaceTo(const BaseCharacterController& figure, const Object* target) {
  if (target)
    Face(figure, (target->worldPosition() - figure.object().worldPosition()).normalized());
}
}  // namespace

// The leader comes first, then the followers in the order of their list. An absent leader is
// skipped and the followers still get the call.
template <class Call>
void CharacterManager::ForParty(const Call& call) const {
  if (m_main_ctrl) call(static_cast<BaseCharacterController&>(*m_main_ctrl));
  Registry::each(m_sub_ctrls, call);
}

// The leader isn't in m_sub_ctrls and is answered for directly. The others are sought by number,
// since their place in the list needn't match it; SubPlayer_GetCtrl, in contrast, takes the place
// in the list.
BaseCharacterController* CharacterManager::Party_GetFigure(int p) const {
  if (p == 0) return m_main_ctrl;
  return Registry::at(m_sub_ctrls,
                      Registry::find(m_sub_ctrls, [&](const SubPlayerController& each) {
                        return each.m_party_number == p;
                      }));
}

// People come first, so a person with an id of 100 or more hides the party member of that id.
// Otherwise 103 asks the save data for the position of character 3, and an id below 100 finds
// nobody.
Object* CharacterManager::Chr_Find(int id) const {
  if (Object* person = NPC_GetTransform(id)) return person;
  if (id < PARTY_ID) return nullptr;
  const auto* figure =
      Party_GetFigure(SaveDataManager::Instance()->Party_GetChrPosFromID(id - PARTY_ID));
  return figure ? figure->GetTransform() : nullptr;
}

// --- the leader

void CharacterManager::MainPlayer_Entry(MainPlayerController& obj) {
  // The first leader stays; further entries are ignored as long as the pointer is set.
  if (!m_main_ctrl) m_main_ctrl = &obj;
}

Object* CharacterManager::MainPlayer_GetHand() const {
  return m_main_ctrl ? m_main_ctrl->GetHand() : nullptr;
}

void CharacterManager::MainPlayer_GotoMapIndex(int x, int y, int dir_fix) {
  if (!m_main_ctrl) return;
  const Vec2 feet = Util_Game::ConvertGridToMapCoordinate(x, y, false);
  // MainPlayer_GotoDirection adds the same half chip before Tgt_Register, so the two have to
  // change together.
  m_main_ctrl->Tgt_Register(feet + Vec2{0, MAP_CHIP_SIZE_UNIT_HALF});
  // A negative dir_fix leaves the view free. Any other value fixes it for the whole party, not
  // just for the leader.
  if (dir_fix >= 0) Player_AnimDirectionFixed(dir_fix);
}

void CharacterManager::MainPlayer_GotoDirection(int dir, int length, int dir_fix) {
  if (!m_main_ctrl) return;
  const Vec2 way =
      eAnimDirExtension::GetVector(dir) * (static_cast<float>(length) * MAP_CHIP_SIZE_UNIT);
  m_main_ctrl->Tgt_Register(m_main_ctrl->object().worldPosition() + way +
                            Vec2{0, MAP_CHIP_SIZE_UNIT_HALF});
  if (dir_fix >= 0) Player_AnimDirectionFixed(dir_fix);
}

void CharacterManager::StopMainPlayerTargetMoving() {
  if (m_main_ctrl) m_main_ctrl->Tgt_Stop(m_main_ctrl->object().worldPosition());
}

void CharacterManager::MainPlayer_SetDirection(int dir) {
  if (m_main_ctrl) Face(*m_main_ctrl, eAnimDirExtension::GetVector(dir));
}

void CharacterManager::MainPlayer_SetDirectionToNPC(int id) {
  const Object* target = Chr_Find(id);
  // The id can be that of the leader, and the way to oneself has no direction, so that case is
  // left out.
  if (m_main_ctrl && target != m_main_ctrl->GetTransform()) FaceTo(*m_main_ctrl, target);
}

void CharacterManager::MainPlayer_SetEmoXml(int xml_no, int anim_no) {
  if (m_main_ctrl)
    m_main_ctrl->Anim_SetEmoXml(UserCacheManager::Instance()->EmoXml_GetXml(xml_no), anim_no);
}

void CharacterManager::SetEmoAction(Qv_XmlAnim_Ctrl& ctrl, int anim_no) {
  ctrl.SetAnimationNumber(anim_no, false);
  ctrl.SetLoopON();
}

// --- the followers

void CharacterManager::SubPlayer_Entry(SubPlayerController& obj) {
  Registry::entry(m_sub_ctrls, obj);
}
void CharacterManager::SubPlayer_Remove(SubPlayerController& obj) {
  Registry::remove(m_sub_ctrls, obj);
}
SubPlayerController* CharacterManager::SubPlayer_GetCtrl(int index) const {
  return Registry::at(m_sub_ctrls, index);
}
Object* CharacterManager::SubPlayer_GetTransform(int index) const {
  const SubPlayerController* follower = SubPlayer_GetCtrl(index);
  return follower ? follower->GetTransform() : nullptr;
}
Chara_GraphicInterface* CharacterManager::SubPlayer_GetAnimCtrl(int index) const {
  const SubPlayerController* follower = SubPlayer_GetCtrl(index);
  return follower ? follower->GetAnimCtrl() : nullptr;
}

void CharacterManager::SubPlayer_SetActive(bool active) {
  Registry::each(m_sub_ctrls, [&](SubPlayerController& follower) { follower.SetActive(active); });
}

void CharacterManager::SubPlayer_SetDirectionToNPC(int id) {
  const Object* target = Chr_Find(id);
  Registry::each(m_sub_ctrls, [&](SubPlayerController& each) { FaceTo(each, target); });
}

void CharacterManager::SubPlayer_SetDirToNPC(int id, int tgt_id) {
  if (id <= PARTY_ID) return;
  const int p = SaveDataManager::Instance()->Party_GetChrPosFromID(id - PARTY_ID);
  // Position 0 is the leader, who isn't meant here, so only positions above it turn.
  if (const auto* follower = p > 0 ? Party_GetFigure(p) : nullptr)
    FaceTo(*follower, Chr_Find(tgt_id));
}

void CharacterManager::SubPlayer_SetDireToPlayer(int id) {
  if (id < PARTY_ID) return;
  const int p = SaveDataManager::Instance()->Party_GetChrPosFromID(id - PARTY_ID);
  if (const auto* follower = p > 0 ? Party_GetFigure(p) : nullptr)
    FaceTo(*follower, MainPlayer_GetTransform());
}

// --- all of them

void CharacterManager::Player_AllSetActive(bool active) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  if (m_main_ctrl) m_main_ctrl->SetActive(active);
  // On a vehicle only the leader is shown again. Hiding goes on to the followers in either case.
  if (active && save.User_IsRiderEnable()) return;
  Registry::each(m_sub_ctrls, [&](SubPlayerController& follower) {
    // A position without a character is left alone, both when showing and when hiding.
    if (save.Party_GetChrIDSpecPos(follower.m_party_number) != -1) follower.SetActive(active);
  });
}

// Brings the figures in line with the save data: who is shown, and with which animation data.
// Needed after the party, its order or its mounts change.
void CharacterManager::Player_AllAnimSetting(bool overwrite_subs_show, bool subs_show_cancel,
                                             bool skip_rider_check) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  const UserCacheManager& cache = *UserCacheManager::Instance();
  // The flag outlives the call, and it is stored even if the next check ends the method. True lets
  // the loop below go on to the followers.
  if (overwrite_subs_show) m_sub_show_cancel = subs_show_cancel;
  const int rider = save.User_GetRiderType();
  if (!skip_rider_check && rider != eRider::None && rider != eRider::Varnek) return;

  const bool by_event = EventManager::Instance()->m_chr_event_now_proc;
  for (int p = 0; p < 12; ++p) {
    // Without the flag only the leader is brought up to date. The followers lose their shadows
    // here but keep their activity.
    if (p > 0 && !m_sub_show_cancel) {
      Registry::each(m_sub_ctrls, [](SubPlayerController& each) { each.Shadow_SetEnable(false); });
      return;
    }
    BaseCharacterController* figure = Party_GetFigure(p);
    if (!figure) continue;
    const int id = save.Party_GetChrIDSpecPos(p);
    if (by_event) {
      figure->OverwriteActiveTemp(id != -1);
    } else {
      figure->SetActive(id != -1);
    }
    auto* anim = dynamic_cast<Chara_Xml*>(figure->GetAnimCtrl());
    // Only Chara_Xml can take other animation data; figures with different graphics, or none, have
    // had their activity set and are done.
    if (id == -1 || !anim) continue;
    Qv_XmlAnim_Data* wanted = cache.PartyXmls_GetOf(id);
    // The data of the mount replaces the person's own, as one figure shows both.
    if (save.Chr_IsRideVarnek(id)) wanted = cache.VarnekXmls_Get(save.Chr_GetVarnekID(id));
    if (wanted && anim->GetXmlData() != wanted) figure->Anim_SetXml(wanted);
  }
}

bool CharacterManager::Player_CheckPartyExist() const {
  return Registry::find(m_sub_ctrls,
                        [](const SubPlayerController& each) { return each.IsActive(); }) != -1;
}

// Makes one step per call, so the caller repeats it until it returns true. The followers walk in a
// chain, each towards the one before. Without evt they vanish on arrival and the end is reached
// when none is active; with evt they stay visible and all must have arrived in the same call.
bool CharacterManager::Player_PartyCall(bool evt) {
  // Without a leader there is nothing to wait for, and a false would keep the caller waiting.
  if (!m_main_ctrl) return true;
  const Vec2 leader = m_main_ctrl->object().worldPosition();
  Vec2 goal = leader;
  bool complete = true;
  Registry::each(m_sub_ctrls, [&](SubPlayerController& follower) {
    // An inactive follower is put on the leader at once and doesn't hold up completion. It also
    // sets the goal back to the leader for the next in line.
    if (!follower.IsActive()) return follower.Move_SetPosition(goal = leader);
    Vec2 pos = follower.object().worldPosition();
    // Taken before the step, because after it nothing may be left of the way to give a direction.
    const Vec2 way = (goal - pos).normalized();
    Util_Extension::StepToward(pos, goal, Time::delta());
    const Vec2 rest = goal - pos;
    // Tested for each axis, so the reach is a square: an offset of the full limit on both axes
    // still counts as arrived.
    const bool arrived = std::abs(rest.x) <= PLAYER_PARTY_CALL_HIDE_DIS &&
                         std::abs(rest.y) <= PLAYER_PARTY_CALL_HIDE_DIS;
    // Arrival puts the follower on the leader, not on the goal, so the next one then heads for the
    // leader.
    follower.Move_SetPosition(arrived ? leader : pos);
    if (arrived && !evt) follower.SetActive(false);
    follower.UpdateDirectionAnimation(way, arrived ? FixAction::Idle : FixAction::Move);
    complete &= arrived;
    goal = follower.object().worldPosition();
  });
  if (!evt) return !Player_CheckPartyExist();
  if (complete) ForParty([](BaseCharacterController& each) { each.Follow_Initialize(); });
  return complete;
}

void CharacterManager::Player_PartyFollowInitialize() {
  if (!m_main_ctrl) return;
  const Vec2 leader = m_main_ctrl->object().worldPosition();
  ForParty([&](BaseCharacterController& each) { each.Move_SetPosition(leader); });
  // A second pass, so that every Follow_Initialize finds the whole party in its new place.
  ForParty([](BaseCharacterController& each) { each.Follow_Initialize(); });
}

void CharacterManager::Party_SetPositionToNpc(int id, bool main_only) {
  const NPCController* npc = NPC_GetCtrl(id);
  if (!npc) return;
  const Vec2 pos = npc->object().worldPosition();
  ForParty([&](BaseCharacterController& each) {
    // The others keep their places, yet Follow_Initialize below still runs for all of them.
    if (main_only && &each != m_main_ctrl) return;
    each.Move_Stop();
    each.Move_SetPosition(pos);
    // They take over the direction the person looks in; they don't turn towards the person.
    Face(each, eAnimDirExtension::GetVector(npc->Anim_GetDirection()));
    each.CheckStartContain();
  });
  ForParty([](BaseCharacterController& each) { each.Follow_Initialize(); });
}

void CharacterManager::Player_SetPosition(int x, int y) {
  if (!m_main_ctrl) return;
  m_main_ctrl->Move_SetPosition(Util_Game::ConvertGridToMapCoordinate(x, y, false));
  // Has to follow the move, as it is the new place that matters.
  m_main_ctrl->CheckStartContain();
}

void CharacterManager::Player_ShadowRegiter(PostEffectLight& post) {
  ForParty([&](BaseCharacterController& each) {
    post.Shadow_Add(each.object());
    // A figure without graphics counts as invisible and casts no shadow.
    post.Shadow_SetEnable(each.object(), each.GetAnimCtrl() && each.GetAnimCtrl()->IsViewEnable());
  });
}

void CharacterManager::Player_ResetMoveDistance() {
  if (m_main_ctrl) m_main_ctrl->ResetMoveDistance();
}

void CharacterManager::Player_AnimDirectionFixed(int dir) {
  ForParty([&](BaseCharacterController& each) { each.AnimDirectionFixed(dir); });
}

void CharacterManager::Player_AnimDirectionFixedRelease() {
  Registry::each(m_sub_ctrls, [](SubPlayerController& each) { each.AnimDirectionFixedRelease(); });
}
