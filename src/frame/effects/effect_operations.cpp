/*
 * Starts, ends, animates, places and attaches effects that callers name by a handle and a
 * category. The calls look the effect up first and do nothing, or return a zero value, when there
 * is none. The EffectPlayer holds the playback state, while the EffectViewCtrl holds the waiting,
 * pause and end flags; its m_end decides in PlayEnd whether a finished effect is restored, hidden,
 * kept or dropped. Following keeps an effect at a distance measured at registration. The overloads
 * without a handle repeat the single call through ForAll.
 */
#include <algorithm>

#include "characters/character_manager.h"
#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/draw/camera.h"
#include "frame/effects/effect_manager.h"
#include "frame/effects/effect_object_layer_entry.h"

// What the screens do with their effects.

using End = EffectViewCtrl::End;

// --- start and end

void EffectManager::Play_Waiting(int list_p, int ctrl) {
  // A second call finds m_is_waiting false and returns, so the delay cannot be started twice. The
  // routine is kept in m_delay_routine because RequestDestroy and PauseOn have to stop it.
  EffectViewCtrl* view = Find(list_p, ctrl);
  if (!view || !view->m_is_waiting) return;
  view->m_is_waiting = false;
  if (EffectPlayer* player = view->GetRoot())
    view->m_delay_routine = start(Play_Delayed(player, view->m_delay));
}

Routine EffectManager::Play_Delayed(Ref<EffectPlayer> player, float delay) {
  if (delay > 0) co_yield Wait::seconds(delay);
  // The player may have been destroyed during the wait, so the Ref is tested again.
  if (!player) co_return;
  player->hidden = false;
  player->play();
}

void EffectManager::Play_Restart(int list_p, int ctrl) {
  EffectViewCtrl* view = Find(list_p, ctrl);
  EffectPlayer* player = GetPlayer(list_p, ctrl);
  // A waiting effect is left alone, since Play_Waiting starts it after its delay.
  if (player && !view->m_is_waiting) player->play();
}

void EffectManager::Play_UpdPosition(int list_p, int ctrl, Vec2 pos) {
  EffectPlayer* player = GetShownPlayer(list_p, ctrl);
  if (!player) return;
  EffectViewCtrl& view = *GetViewList(list_p);
  // Cleared before the new run, or Play_EndCheck would still report the end of the last one.
  view.m_is_play_end = false;
  view.m_obj->setWorldPosition(pos);
  player->play();
}

bool EffectManager::Play_EndCheck(int list_p, int ctrl) const {
  const EffectViewCtrl* view = Find(list_p, ctrl);
  // False for a missing effect too, so false does not prove that the effect still runs.
  return view && view->m_is_play_end;
}

bool EffectManager::EndWaitAtAction(int list_p, int ctrl, int act) const {
  const EffectPlayer* player = GetShownPlayer(list_p, ctrl);
  return player && player->action() == act;
}

void EffectManager::RequestDestroy(int list_p, int ctrl) {
  // Ends the effect through its playback: hidden and without a loop it plays once more, and
  // PlayEnd then applies m_end.
  EffectViewCtrl* view = Find(list_p, ctrl);
  EffectPlayer* player = GetPlayer(list_p, ctrl);
  if (!player || (!view->m_is_view && !view->m_is_waiting)) return;
  view->m_delay_routine.stop();  // or it would show itself again
  view->m_is_waiting = false;
  player->loop = false;
  player->hidden = true;
  // With Restore still set, PlayEnd would bring back the interrupted action and its loop, and the
  // effect would go on.
  if (view->m_end == End::Restore) view->m_end = view->AfterRestore();
  player->play();
}

bool EffectManager::PlayEnd(EffectPlayer& player) {
  // Returns false only when m_end is Destroy, which also clears m_is_view. A player that is not
  // the root of its slot changes nothing and gets true.
  EffectViewCtrl* view = GetViewList(player.slot);
  if (!view || view->GetRoot() != &player) return true;
  if (view->m_end == End::Restore) {
    player.setAction(view->m_prev_anim_index);
    player.loop = view->m_prev_loop;
    // The return happens once; the restored action then ends by the rule that AfterRestore gives.
    // m_is_play_end stays untouched here, so Play_EndCheck does not report the end of a temporary
    // action.
    view->m_end = view->AfterRestore();
    player.play();
    return true;
  }
  view->m_is_play_end = true;
  if (view->m_end == End::Hide) player.hidden = true;
  view->m_is_view = view->m_end != End::Destroy;
  return view->m_is_view;
}

// --- animation

void EffectManager::SetAction(int list_p, int ctrl, int act) {
  EffectPlayer* player = GetPlayer(list_p, ctrl);
  if (!player) return;
  GetViewList(list_p)->m_is_play_end = false;
  player->hidden = false;
  player->setAction(act);
  player->play();
}

void EffectManager::SetAction(int list_p, int ctrl, int act, float play_spd, bool loop,
                              bool after_restore) {
  EffectPlayer* player = GetPlayer(list_p, ctrl);
  if (!player) return;
  EffectViewCtrl& view = *GetViewList(list_p);
  // One temporary action in the middle of another returns to what the first one has interrupted.
  if (view.m_end != End::Restore) {
    // Example: action 3 loops, 7 is played with after_restore, then 9 likewise before 7 has ended.
    // Only the first call saves, so m_prev_anim_index stays 3 and the end of 9 leads back to 3.
    view.m_prev_anim_index = player->action();
    view.m_prev_loop = player->loop;
    view.m_prev_play_end_destroy = view.m_end == End::Destroy;
  } else if (!after_restore) {
    // The new action is meant to stay, so the pending return is cancelled; otherwise its end would
    // bring the old action back.
    view.m_end = view.AfterRestore();
  }
  player->setAction(act);
  player->loop = loop;
  player->speed = play_spd;
  // Set after the block above, which reads m_end to tell whether a return is already pending.
  if (after_restore) view.m_end = End::Restore;
  player->play();
}

void EffectManager::SetPlaySpd(int list_p, int ctrl, float spd) {
  if (EffectPlayer* player = GetPlayer(list_p, ctrl)) player->speed = spd;
}

void EffectManager::SetLoop(int list_p, int ctrl, bool loop) {
  if (EffectPlayer* player = GetPlayer(list_p, ctrl)) player->loop = loop;
}

void EffectManager::PauseOn(int list_p, int ctrl, bool replay_skip) {
  EffectPlayer* player = GetShownPlayer(list_p, ctrl);
  if (!player) return;
  EffectViewCtrl& view = *GetViewList(list_p);
  // Pauses do not nest: a second one is ignored, and a single PauseOff ends the first.
  if (view.m_is_waiting || view.m_is_pause) return;
  view.m_is_pause = true;
  // This way only deactivates the object and leaves the player as it is. PauseOff needs the same
  // replay_skip, because each way undoes only its own changes.
  if (replay_skip) return view.m_obj->setActive(false);
  view.m_delay_routine.stop();  // the end of the pause shows it
  player->hidden = true;
  player->stop();
}

void EffectManager::PauseOff(int list_p, int ctrl, bool replay_skip) {
  EffectPlayer* player = GetShownPlayer(list_p, ctrl);
  if (!player) return;
  EffectViewCtrl& view = *GetViewList(list_p);
  if (view.m_is_waiting || !view.m_is_pause) return;
  view.m_is_pause = false;
  if (replay_skip) return view.m_obj->setActive(true);
  // If the pause cut a start delay short, the effect appears now and the rest of the delay is
  // dropped.
  player->hidden = false;
  player->play();
}

// --- placement and look

void EffectManager::SetPosition(int list_p, int ctrl, Vec2 pos, bool z_skip, float z) {
  Object* object = GetEffectObject(list_p, ctrl);
  if (!object) return;
  object->setWorldPosition(pos);
  if (!z_skip) Util_Extension::SetPositionZ(*object, z);
}

Vec2 EffectManager::GetPosition(int list_p, int ctrl) const {
  const Object* object = GetEffectObject(list_p, ctrl);
  // The zero vector for a missing effect looks the same as an effect at the origin.
  return object ? object->worldPosition() : Vec2{};
}

void EffectManager::ShiftPosition(int list_p, int ctrl, Vec2 d) {
  if (Object* object = GetEffectObject(list_p, ctrl))
    object->setWorldPosition(object->worldPosition() + d);
}

Vec2 EffectManager::GetAnchordPosition(int list_p, int ctrl) const {
  const Object* object = GetEffectObject(list_p, ctrl);
  return object ? object->position() : Vec2{};
}

void EffectManager::SetAnchordPosition(int list_p, int ctrl, Vec2 pos) {
  if (Object* object = GetEffectObject(list_p, ctrl)) object->setPosition(pos);
}

Routine EffectManager::MovePositionAtRoutine(int list_p, int ctrl, Vec2 pos, float time) {
  // The object is looked up once, here, so the move stays with it even if the handle later stands
  // for another effect.
  return MovePosition(GetEffectObject(list_p, ctrl), pos, time);
}

Routine EffectManager::MovePosition(Ref<Object> tgt, Vec2 pos, float time) {
  if (!tgt) co_return;
  const Vec2 begin = tgt->worldPosition();
  const double end = Time::now() + time;
  // The Ref is tested on each pass, so the move ends quietly when the object is destroyed between
  // two frames.
  while (tgt) {
    // The share of the time that is left. With time 2 and half a second gone it is 1.5 / 2 = 0.75,
    // which puts the object at 0.25 of the way.
    const auto rest = static_cast<float>((end - Time::now()) / time);
    // Written as a negation to catch NaN as well: with time 0 the division gives 0 / 0 or minus
    // infinity, and the object goes straight to pos.
    if (!(rest > 0)) {
      tgt->setWorldPosition(pos);
      co_return;
    }
    tgt->setWorldPosition(lerp(begin, pos, 1 - std::min(rest, 1.0f)));
    co_yield Wait::frame();
  }
}

void EffectManager::SetScale(int list_p, int ctrl, float s) {
  if (Object* object = GetEffectObject(list_p, ctrl)) object->setScale(s);
}

void EffectManager::MulScale(int list_p, int ctrl, Vec2 v) {
  if (Object* object = GetEffectObject(list_p, ctrl)) object->setScale(object->scale() * v);
}

void EffectManager::SetAlpha(int list_p, int ctrl, float a) {
  EffectPlayer* player = GetShownPlayer(list_p, ctrl);
  if (!player) return;
  player->opacity = std::clamp(a, 0.0f, 1.0f);
  // Written both ways: 0.5 shows an effect that was hidden, while 0.005 hides it though opacity
  // keeps that value.
  player->hidden = player->opacity < 0.01f;
}

float EffectManager::GetAlpha(int list_p, int ctrl) const {
  const EffectPlayer* player = GetShownPlayer(list_p, ctrl);
  return player ? player->opacity : 0;
}

void EffectManager::ColorOn(int list_p, int ctrl, BlendMode blend, Color color) {
  Object* object = GetObjTransform(list_p, ctrl);
  if (!object) return;
  for (EffectPlayer* player : object->allBelow<EffectPlayer>(true)) {
    player->overlay = color;
    player->overlayBlend = blend;
  }
}

void EffectManager::ColorOff(int list_p, int ctrl) {
  Object* object = GetObjTransform(list_p, ctrl);
  if (!object) return;
  // Only the colour is reset; overlayBlend keeps its last value until ColorOn sets both.
  for (EffectPlayer* player : object->allBelow<EffectPlayer>(true)) player->overlay.reset();
}

void EffectManager::OrderSet(int list_p, int ctrl, int order) {
  // The order becomes a depth in steps of 0.001, so order 25 gives z 0.025. SetSortingOrder
  // changes the player's own order instead.
  if (Object* object = GetObjTransform(list_p, ctrl))
    Util_Extension::SetPositionZ(*object, static_cast<float>(order) * 0.001f);
}

void EffectManager::SetLayer(int list_p, int ctrl, int layer, int order) {
  SetSortingLayer(list_p, ctrl, layer);
  SetSortingOrder(list_p, ctrl, order);
}

void EffectManager::SetSortingLayer(int list_p, int ctrl, int layer) {
  if (EffectPlayer* player = GetShownPlayer(list_p, ctrl)) player->sortingLayer = layer;
}

void EffectManager::SetSortingOrder(int list_p, int ctrl, int order) {
  if (EffectPlayer* player = GetShownPlayer(list_p, ctrl)) player->order = order;
}

Drawable* EffectManager::GetMeshRenderer(int list_p, int ctrl) const {
  return GetPlayer(list_p, ctrl);
}

void EffectManager::EntryLayerManager(int list_p, int ctrl, int kind, int order, int priority) {
  Object* object = GetEffectObject(list_p, ctrl);
  // The component marks the object as handled, so a second call changes nothing, even with other
  // values.
  if (object && !object->get<Effect_ObjectLayerEntry>())
    object->add<Effect_ObjectLayerEntry>().EntryList(kind, order, priority,
                                                     GetPlayer(list_p, ctrl));
}

// --- following

void EffectViewCtrl::Traking_Register(int type, int tgt_id) {
  // The order matters: the release clears an old pause and target, and the new target must be
  // known before Traking_PositionReset can measure the distance to it.
  Traking_Release();
  m_traking_enable = true;
  m_traking_type = type;
  m_traking_tgt_id = tgt_id;
  Traking_SetTgt();
  Traking_PositionReset();
}

void EffectViewCtrl::Traking_SetTgt() {
  CharacterManager* characters = CharacterManager::Instance();
  // Cleared first, so an unknown type or a target that does not exist leaves null here and
  // Traking_Proc idle.
  m_traking_tgt = nullptr;
  if (m_traking_type == eTraking::Camera && Camera::main())
    m_traking_tgt = &Camera::main()->object();
  if (m_traking_type == eTraking::Player && characters)
    m_traking_tgt = characters->MainPlayer_GetTransform();
  if (m_traking_type == eTraking::NPC && characters)
    m_traking_tgt = characters->NPC_GetTransform(m_traking_tgt_id);
}

void EffectViewCtrl::Traking_Release() {
  m_traking_enable = m_traking_pause = false;
  m_traking_tgt = nullptr;
}

void EffectViewCtrl::Traking_PositionReset() {
  if (!m_traking_enable || !m_traking_tgt || !m_obj) return;
  m_traking_prev_pos = m_traking_tgt->worldPosition();
  // Target minus effect: a target at (5, 3) and an effect at (4, 1) give (1, 2). When the target
  // goes to (7, 3), Traking_Proc puts the effect at (6, 1).
  m_traking_init_dis = m_traking_prev_pos - m_obj->worldPosition();
}

void EffectViewCtrl::Traking_Proc() {
  if (!m_traking_enable || m_traking_pause || !m_traking_tgt || !m_obj) return;
  const Vec2 pos = m_traking_tgt->worldPosition();
  // While the target rests the effect is not touched, so a position set elsewhere holds until the
  // target moves; then the stored distance overrides it.
  if (Util_Extension::ApproximatelyEqual(pos, m_traking_prev_pos)) return;
  m_traking_prev_pos = pos;
  m_obj->setWorldPosition(pos - m_traking_init_dis);
}

void EffectViewCtrl::Traking_PauseOff() {
  if (!m_traking_enable) return;
  // Looks the target up afresh, as it may have been replaced during the pause. The distance is not
  // measured again, so the effect then catches up with the way the target has made.
  Traking_SetTgt();
  m_traking_pause = false;
}

void EffectManager::TrakingSet(int list_p, int ctrl, int type, int tgt_id) {
  if (EffectViewCtrl* view = Find(list_p, ctrl)) view->Traking_Register(type, tgt_id);
}

void EffectManager::TrakingRelease(int list_p, int ctrl) {
  if (EffectViewCtrl* view = Find(list_p, ctrl)) view->Traking_Release();
}

void EffectManager::TrakingPauseOn(int list_p, int ctrl) {
  if (EffectViewCtrl* view = Find(list_p, ctrl)) view->Traking_PauseOn();
}

void EffectManager::TrakingPauseOff(int list_p, int ctrl) {
  if (EffectViewCtrl* view = Find(list_p, ctrl)) view->Traking_PauseOff();
}

// --- the same for all effects of a category

void EffectManager::ForAll(int ctrl, const std::function<void(int list_p)>& call) {
  // Handles for which Find gives nothing in this category are passed over.
  for (int handle = 0; handle < static_cast<int>(m_p_list.size()); ++handle)
    if (Find(handle, ctrl)) call(handle);
}

void EffectManager::Play_Waiting(int ctrl) {
  ForAll(ctrl, [&](int p) { Play_Waiting(p, ctrl); });
}
void EffectManager::PauseOn(int ctrl, bool replay_skip) {
  ForAll(ctrl, [&](int p) { PauseOn(p, ctrl, replay_skip); });
}
void EffectManager::PauseOff(int ctrl, bool replay_skip) {
  ForAll(ctrl, [&](int p) { PauseOff(p, ctrl, replay_skip); });
}
void EffectManager::SetAlpha(int ctrl, float a) {
  ForAll(ctrl, [&](int p) { SetAlpha(p, ctrl, a); });
}
void EffectManager::ColorOn(int ctrl, BlendMode blend, Color color) {
  ForAll(ctrl, [&](int p) { ColorOn(p, ctrl, blend, color); });
}
void EffectManager::ColorOff(int ctrl) {
  ForAll(ctrl, [&](int p) { ColorOff(p, ctrl); });
}
void EffectManager::OrderSet(int ctrl, int order) {
  ForAll(ctrl, [&](int p) { OrderSet(p, ctrl, order); });
}
void EffectManager::TrakingSet_All(int ctrl, int type, int tgt_id) {
  // Each effect measures its own distance, so a group keeps its shape while it follows one target.
  ForAll(ctrl, [&](int p) { TrakingSet(p, ctrl, type, tgt_id); });
}
void EffectManager::TrakingRelease(int ctrl) {
  ForAll(ctrl, [&](int p) { TrakingRelease(p, ctrl); });
}
void EffectManager::TrakingPauseOn(int ctrl) {
  ForAll(ctrl, [&](int p) { TrakingPauseOn(p, ctrl); });
}
void EffectManager::TrakingPauseOff(int ctrl) {
  ForAll(ctrl, [&](int p) { TrakingPauseOff(p, ctrl); });
}
