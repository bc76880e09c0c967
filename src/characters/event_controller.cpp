/*
 * Ties a map record to a place or a person and decides when its script starts. Register must come
 * first, since it copies the record and sets the rectangle that the hit tests use. In a frame,
 * MainProc ends a finished talk and updates the icon, while IsEventer tells whether the event
 * fires and PlayEventer hands the script to the event manager. IsLive filters by flags and rider,
 * IsColl by where the leader or a person stands. A touch on the icon goes through
 * Emo_StartTouchProc instead.
 */
#include "characters/event_controller.h"

#include "characters/character_manager.h"
#include "characters/leader_view.h"
#include "characters/main_player_controller.h"
#include "characters/npc_controller.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "data/map_rules.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

void EventController::onCreate() {
  if (auto* characters = CharacterManager::Instance()) characters->Evt_Entry(*this);
}

void EventController::onDestroy() {
  if (auto* characters = CharacterManager::Instance()) characters->Evt_Remove(*this);
  Emo_Hide();
}

void EventController::Register(const MapDataEvent* evt, NPCController* npc,
                               std::span<const Ref<Sprite>> emo_sps, bool new_entry) {
  // A null record leaves the event empty, though still entered with the manager if asked;
  // MainProc, IsLive and PlayEventer return early on it.
  m_self.reset();
  if (evt) m_self = *evt;
  if (new_entry) CharacterManager::Instance()->Evt_Entry(*this);
  if (!evt) return;

  m_npc_absorb = npc != nullptr;
  Vec2 place = Util_Game::ConvertGridToMapCoordinate(evt->m_pos_x, evt->m_pos_y, m_npc_absorb);
  // For a person the grid position is an offset from where the object stands now; otherwise it is
  // the place itself.
  object().setWorldPosition(m_npc_absorb ? object().worldPosition() + place : place);
  if (m_npc_absorb && evt->m_coll_use_self_rect) {
    m_rect_size = npc->Coll_GetRect().size();
    m_rect_add = {npc->m_coll_rect_add_x, npc->m_coll_rect_add_y};
  } else {
    Rect rect = Util_Game::ConvertGridToMapRect(evt->m_coll_rect);
    m_rect_size = rect.size();
    m_rect_add = rect.min();
  }

  if (!m_emo) m_emo = object().below<EmotionController>(true);
  if (!m_emo) return;
  // Dropping the reference here lets later tests of m_emo also mean that the event has an icon to
  // show.
  if (!evt->m_coll_enable || evt->m_emo_icon == MapDataEvent::eEmoIcon::None) {
    m_emo->SetSprite(nullptr);
    m_emo = nullptr;
    return;
  }
  Emo_Hide();
  // The sprites have no entry for None, so the first icon has index 0.
  size_t icon = static_cast<size_t>(evt->m_emo_icon) - 1;
  if (icon < emo_sps.size()) m_emo->SetSprite(emo_sps[icon]);
  Emo_SetPos();
}

Rect EventController::GetCollRect() const {
  Vec2 place = object().worldPosition() + m_rect_add;
  return {place.x - m_rect_size.x / 2, place.y, m_rect_size.x, m_rect_size.y};
}

void EventController::MainProc(const EventManager& evt_m) {
  if (!m_self || !object().activeInTree()) return;
  // This comes before the liveness test, so a talk also ends when a flag has meanwhile switched
  // the event off.
  if (NPCController* npc = Listener(); npc && npc->Talk_IsListening() && !IsPlaying(evt_m) &&
                                       !evt_m.IsPlayerStop())  // what he said can still be read
    npc->Talk_End();
  CharacterManager* characters = CharacterManager::Instance();
  if (!characters || !m_self->m_coll_enable || !IsChecked() || !IsLive(evt_m)) return;
  const bool hit = IsColl(*characters);
  if (m_emo) Emo_Update(evt_m, *characters, hit);
  // Or-ing keeps what another event has set in the same frame.
  characters->m_player_can_check |= hit;
}

bool EventController::IsEventer(const EventManager& evt_m) const {
  if (!IsLive(evt_m) || IsPlaying(evt_m)) return false;
  // Without collision the event fires wherever the leader stands, as soon as its flags allow.
  if (!m_self->m_coll_enable) return true;
  const CharacterManager* characters = CharacterManager::Instance();
  return characters && (!IsChecked() || characters->m_player_front_check) && IsColl(*characters);
}

bool EventController::IsLive(const EventManager& evt_m) const {
  if (!m_self || !object().activeInTree()) return false;
  if (m_self->m_use_skip_flag && m_self->m_skip_flags.Check(&evt_m)) return false;
  if (m_self->m_flag_enable && !m_self->m_flag_data.Check(&evt_m)) return false;
  // From the air only the ground as such can be touched.
  const auto* save = SaveDataManager::Instance();
  const bool flying = save && save->User_GetRiderType() == eRider::Sora;
  return !flying || !m_self->m_coll_enable || m_self->m_self_id == 0;
}

bool EventController::IsPlaying(const EventManager& evt_m) const {
  return evt_m.IsSameEvtPlaying(m_self->m_res_data.m_res_name, m_self->m_res_data.m_file_name);
}

void EventController::PlayEventer(EventManager& evt_m) {
  if (!m_self) return;
  evt_m.SetEventer(m_self->m_res_data.m_res_name, m_self->m_res_data.m_file_name);
  auto* characters = CharacterManager::Instance();
  if (!characters) return;
  if (m_self->m_player_stop) characters->Player_Stop();
  const Object* leader = characters->MainPlayer_GetTransform();
  if (NPCController* npc = Listener(); npc && leader) npc->Talk_Begin(leader->worldPosition());
}

bool EventController::IsChecked() const {
  return m_self->m_coll_trigger == MapDataEvent::eCollTrigger::PlayerFront;
}

NPCController* EventController::Listener() const {
  // Contact events yield nobody, so they neither turn the person nor end a talk.
  return m_npc_absorb && IsChecked() ? object().get<NPCController>() : nullptr;
}

bool EventController::IsHit(Rect touching, bool halved) const {
  using Check = MapDataEvent::eCollCheck;
  Rect own = GetCollRect(), inner = touching;
  // Keeps the corner and halves both sides: 0.4 by 0.4 at (1, 1) ends at (1.2, 1.2). The two
  // Collision cases test the full rectangle, so this matters just for the Contain ones.
  if (halved) inner = {touching.x, touching.y, touching.w / 2, touching.h / 2};
  switch (m_self->m_coll_type) {
    case Check::Collision:
      return own.overlaps(touching);
    case Check::Contain:
      return Util_Extension::Overlaps_2(own, inner);
    case Check::Collision_Reverse:
      return !own.overlaps(touching);
    case Check::Contain_Reverse:
      return !Util_Extension::Overlaps_2(own, inner);
    default:
      return false;
  }
}

bool EventController::IsColl(const CharacterManager& characters) const {
  using Trigger = MapDataEvent::eCollTrigger;
  switch (m_self->m_coll_trigger) {
    case Trigger::Player:
      return IsHit(characters.GetMainCollRect(), true);
    // The second test lets a leader beside the thing check it when he already looks at it, though
    // his front rectangle misses; it needs an icon.
    case Trigger::PlayerFront:
      return IsHit(characters.GetMainPlayerFrontCheckRect(), true) ||
             (m_emo && LeaderView::Faces(characters, GetCollRect()));
    case Trigger::NPC:
      return IsHit(characters.NPC_GetCollRect(m_self->m_coll_trigger_id), true);
    default:
      return false;
  }
}

// The icon of a place in front of the leader shows at full strength, one around him at half.
void EventController::Emo_Update(const EventManager& evt_m, CharacterManager& characters,
                                 bool hit) {
  bool near = !hit && IsHit(characters.GetMainPlayerSerachAroundRect(), false);
  if ((!hit && !near) || !evt_m.m_chr_input_enable) return m_emo->RequestHideProc(false);
  auto* cache = UserCacheManager::Instance();
  // The icon stays as it is here, neither shown nor hidden.
  if (characters.m_emo_hide_keep || evt_m.m_chr_event_now_proc ||
      (cache && cache->m_now_encnt_proc))
    return;
  characters.m_player_can_check = true;
  m_emo->RequestShowProc(hit ? 1 : EmotionController::HALF_ALPHA);
  // With a hit, the same check starts the script through IsEventer; from the side he has to turn
  // first.
  if (near && characters.m_player_front_check) characters.Evt_RegisterFaceEvtDirectionIndex();
}

void EventController::Emo_SetPos() {
  if (!m_emo) return;
  Vec2 scale = object().scale(), place;
  bool person = object().get<NPCController>() != nullptr;
  // Lengths are handed over in units of the object's scale: 0.5 at scale 2 becomes 0.25. For a
  // person just the record's icon offset applies.
  if (!person) place = (m_rect_add + Vec2{0, m_rect_size.y}) / scale;
  m_emo->SetPosition(scale.x, place + m_self->m_emo_icon_pos / scale, !person);
}

void EventController::Emo_Hide() {
  if (m_emo) m_emo->RequestHideProc(true);
}

bool EventController::Emo_IsTouch(Vec2 touch_pos) const {
  return m_emo && m_emo->IsNowShow() && m_emo->GetSpriteBounds().contains(touch_pos);
}

bool EventController::Emo_IsReady() const {
  return m_emo && m_emo->IsNowShow() && !m_emo->IsDim();
}

void EventController::Emo_StartTouchProc(MainPlayerController& main, bool dir_only) {
  if (!m_self || !m_emo || !m_emo->IsNowShow()) return;
  // A dim icon marks a place around him but not in front, so the touch turns him and the script
  // waits for another one.
  if (dir_only || m_emo->IsDim()) {
    Vec2 way = GetCollRect().center() - Vec2{0, 0.12f} - main.object().worldPosition();
    if (auto* anim = main.GetAnimCtrl()) anim->SetAnimationFromDirection(way.normalized(), false);
    return;
  }
  EventManager* evt_m = EventManager::Instance();
  if (evt_m && !IsPlaying(*evt_m)) PlayEventer(*evt_m);
}
