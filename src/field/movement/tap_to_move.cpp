/*
 * Turns one finger gesture into a walk or an action. Move_Click is called frame by frame: the
 * first touch decides whether the gesture belongs to an icon or to the ground, and
 * m_move_touch_began together with m_move_touch_emotion keeps that choice until the finger is
 * lifted or the gesture is cancelled. A ground gesture ends in Move_Go, which has MapRoutes search
 * a route, registers it with the leader and puts the marker down. m_move_thing remembers what the
 * route leads to, so that Move_Arrived can turn the leader towards it.
 */
#include "field/movement/tap_to_move.h"

#include "characters/a_star.h"
#include "characters/character_manager.h"
#include "characters/event_controller.h"
#include "characters/map_routes.h"
#include "characters/treasure_controller.h"
#include "core/util_game.h"
#include "core/util_math.h"
#include "engine/base/clock.h"
#include "field/map_scene.h"
#include "field/riding/map_riding.h"
#include "frame/input/touch_manager.h"
#include "frame/layout/resolution_converter.h"

namespace {
void Hide(SpriteRenderer& guide) {
  guide.object().setActive(false);
}

MainPlayerController& Leader() {
  return *CharacterManager::Instance()->m_main_ctrl;
}

// Shows it in the middle of the cell that one stands in at `feet`.
void Move_SetGuideSpritePos(SpriteRenderer& guide, Vec2 feet) {
  guide.object().setActive(true);
  guide.object().setWorldPosition(feet + Vec2{0, TileMap::kCell / 2});
}

// Where one stands in the cell that a route to this point ends in.
Vec2 Move_GetTouchPos(Vec2 world) {
  int x, y;
  Util_Game::ConvertMapCoordinateToGrid(world, x, y, true, true);
  return Util_Game::ConvertGridToMapCoordinate(x, y, false);
}

// Whoever taps where he stands means himself, even if he has just got off a machine there.
Rect OwnCell() {
  return Leader().Coll_GetRectOnFoot(Leader().object().worldPosition());
}

// A spot that one has to stand in lies over several cells. Whoever taps it is led to its own one.
Vec2 AimAt(Vec2 world) {
  // His own cell goes first, so that a spot lying over the leader doesn't draw the tap away to its
  // own cell.
  if (OwnCell().contains(world)) return OwnCell().center();
  for (const EventController* evt : CharacterManager::Instance()->m_evts) {
    const MapDataEvent* record = evt && evt->object().activeInTree() ? evt->Record() : nullptr;
    if (!record || record->m_coll_type != MapDataEvent::eCollCheck::Contain ||
        record->m_coll_trigger != MapDataEvent::eCollTrigger::Player)
      continue;
    // Counted in cells, a spot from 0 to 3 shrinks to 0.5 to 3, so a tap on its outer left half
    // cell is taken as a tap on plain ground.
    Rect spot = evt->GetCollRect();  // the leader's left half has to be in it as well
    spot.x += TileMap::kCell / 2;
    spot.w -= TileMap::kCell / 2;
    if (spot.contains(world)) return evt->object().worldPosition() + Vec2{0, TileMap::kCell / 2};
  }
  return world;
}

// Whom or what one can check by its icon.
struct Thing {
  Rect area;
  bool ready;  // the leader stands before it
  std::function<void()> use;
};

// What stands upright is taller than its cell.
bool Covers(Rect area, bool upright, Vec2 world) {
  return Rect{area.x, area.y, area.w, area.h + (upright ? TileMap::kCell / 2 : 0)}.contains(world);
}

// The first match in list order wins. An event is found even when the leader is too far away to
// use it; `ready` tells the two cases apart, and Move_GoTo needs the far ones to walk to them.
std::optional<Thing> EventAt(Vec2 world) {
  for (EventController* evt : CharacterManager::Instance()->m_evts) {
    const MapDataEvent* record = evt && evt->object().activeInTree() ? evt->Record() : nullptr;
    if (!record || record->m_coll_trigger != MapDataEvent::eCollTrigger::PlayerFront ||
        record->m_emo_icon == MapDataEvent::eEmoIcon::None)
      continue;
    if (Covers(evt->GetCollRect(), evt->object().get<NPCController>() != nullptr, world))
      return Thing{evt->GetCollRect(), evt->Emo_IsReady(), [evt = Ref(evt)] {
                     if (evt) evt->Emo_StartTouchProc(Leader(), false);
                   }};
  }
  return std::nullopt;
}

std::optional<Thing> TouchableAt(Vec2 world) {
  const CharacterManager& characters = *CharacterManager::Instance();
  Touchable* found = nullptr;
  auto search = [&](const auto& list, bool upright) {
    for (Touchable* each : list)
      if (!found && each && each->IsOffered() && Covers(each->Coll_GetRect(), upright, world))
        found = each;
  };
  // Once something is found the later searches pass over everything, so a chest wins over a
  // Varnek, and a Varnek over a rider, where they overlap.
  search(characters.m_trsr, false);
  search(characters.m_varnek, true);
  search(characters.m_rider, true);
  if (!found) return std::nullopt;
  return Thing{found->Coll_GetRect(), found->Emo_IsReady(), [thing = Ref(found)] {
                 if (thing) thing->Emo_TouchFuncStart(Leader(), false);
               }};
}

// Events win over touchables. The leader's own cell yields nothing, so a tap there stays a tap on
// the ground.
std::optional<Thing> ThingAt(Vec2 world) {
  if (OwnCell().contains(world)) return std::nullopt;
  const std::optional<Thing> event = EventAt(world);
  return event ? event : TouchableAt(world);
}

// What a tap does to the first icon there, or to whom it belongs; nothing when there is none.
std::function<void()> IconAt(Vec2 world) {
  using Manager = CharacterManager;
  struct Kind {
    int (Manager::*find)(Vec2) const;
    void (Manager::*use)(int);
  };
  // Each find gives an index, or -1 for no hit, and that index goes to the use function of the
  // same row. Keep the pairs together. The order of the rows settles which icon wins where several
  // overlap.
  constexpr Kind KINDS[] = {
      {&Manager::Evt_CheckTouchEmotions, &Manager::Evt_StartTouchEmotion},
      {&Manager::Trsr_CheckTouchEmotions, &Manager::Trsr_StartTouchEmotion},
      {&Manager::Rider_CheckTouchEmotions, &Manager::Rider_StartTouchEmotion},
      {&Manager::Varnek_CheckTouchEmotions, &Manager::Varnek_StartTouchEmotion}};
  for (const Kind& kind : KINDS)
    if (const int p = (Manager::Instance()->*kind.find)(world); p != -1)
      return [use = kind.use, p] { (Manager::Instance()->*use)(p); };
  // A thing that the leader doesn't stand before gives an empty function. The gesture then counts
  // as one on the ground, and Move_Go leads him there.
  const std::optional<Thing> thing = ThingAt(world);
  return thing && thing->ready ? thing->use : nullptr;
}

// The beach beside a boat there, on the side of that point if there are several. She is left only
// over her bow, so it has to point to it.
std::optional<Rect> BeachBeside(Vec2 feet, Vec2 point) {
  const TileMap& map = *TileMap::current();
  const Rect boat = Leader().Coll_GetRectOnFoot(feet);
  std::optional<Rect> beach;
  float nearest = 0;
  // Tries four rects of the boat's own size, one on each side. A side counts if its centre is free
  // and its step lies below kShore. With sides 3 and 1.5 away from the point the second replaces
  // the first; at equal distance the earlier one stays.
  for (const Vec2 side : {Vec2{0, 1}, {0, -1}, {1, 0}, {-1, 0}}) {
    const Rect beside{boat.x + side.x * boat.w, boat.y + side.y * boat.h, boat.w, boat.h};
    if (!map.isFree(beside.center()) || map.stepAt(beside.center()) >= TileMap::kShore) continue;
    const float way = (point - beside.center()).length();
    if (beach && way >= nearest) continue;
    beach = beside;
    nearest = way;
  }
  return beach;
}
}  // namespace

// "target" stays at the goal until the leader arrives, while "pop" lies over it for a moment,
// shrinking and fading.
void TapToMove::fields(Fields& f) {
  f("guide", m_move_guide_moving)("target", m_move_guide_fix)("pop", m_move_guide_fix_eff);
}

Vec2 TapToMove::Move_GetWorldPos(const TouchManager& touch_m) {
  const MapScene& map = *MapScene::Live();
  const Vec2 screen = touch_m.GetPositon(0);
  // While the map's resolution check is on, the touch position has to be divided by RATE before
  // the camera can turn it into a place on the map.
  return map.m_cam_main->screenToWorld(
      map.Resolution_CheckEnable() ? screen / ResolutionConverter::RATE : screen);
}

void TapToMove::Move_Click(bool flying) {
  // Comes before the gesture, so that the pop goes on fading whatever the finger does.
  Pop_Upd();
  TouchManager& touch_m = *TouchManager::Instance();
  if (!m_move_touch_began) {
    if (touch_m.CheckTouch(eTouch::Began, true)) Gesture_Begin(Move_GetWorldPos(touch_m));
  } else if (m_move_touch_emotion) {
    Gesture_OnIcon(touch_m);
  } else {
    Gesture_OnGround(touch_m, flying);
  }
}

void TapToMove::Gesture_Begin(Vec2 world) {
  m_move_touch_began = true;
  // Set anew at the start of each gesture, so a function left from the last one does no harm and
  // isn't cleared anywhere.
  m_move_touch_emotion = IconAt(world);
  if (!m_move_touch_emotion)
    Move_SetGuideSpritePos(*m_move_guide_moving, Move_GetTouchPos(AimAt(world)));
}

void TapToMove::Gesture_OnIcon(TouchManager& touch_m) {
  if (touch_m.CheckTouch(eTouch::Click, false)) {
    // The flag falls before the call, so the gesture is already over for whatever the icon starts.
    // A finger that is gone without a click ends the gesture with no action.
    m_move_touch_began = false;
    m_move_touch_emotion();
  } else if (!touch_m.CheckTouch(eTouch::Touch, false)) {
    m_move_touch_began = false;
  }
}

void TapToMove::Gesture_OnGround(TouchManager& touch_m, bool flying) {
  // A resting finger leaves the guide where it is.
  if (touch_m.CheckTouch(eTouch::Touch_Stop, true)) return;
  const Vec2 world = AimAt(Move_GetWorldPos(touch_m));
  if (touch_m.CheckTouch(eTouch::Touch_Move, true))
    return Move_SetGuideSpritePos(*m_move_guide_moving, Move_GetTouchPos(world));
  // The finger neither rests nor moves, so the gesture is over, but only Ended sends the leader
  // off. Clearing has to come before Move_Go, which sets the marker and m_move_thing anew; the
  // other way round both would be lost.
  Move_SetGuideSpriteDisable();
  if (touch_m.CheckTouch(eTouch::Ended, true)) Move_Go(world, flying);
}

// Where there is somebody to speak to or something to use, the way ends beside it.
bool TapToMove::Move_GoTo(Vec2 world) {
  m_move_thing.reset();
  if (const std::optional<Thing> thing = ThingAt(world)) m_move_thing = thing->area;
  // If no route ends beside the thing it is forgotten, and the false result makes Move_Go try a
  // plain route to the point.
  if (m_move_thing && !MapRoutes::Root_SearchBeside(*m_move_thing)) m_move_thing.reset();
  return m_move_thing.has_value();
}

// In the air things are passed over and the point itself is the goal. When the plain search fails
// nothing is registered, and no marker appears, as the caller has hidden it already.
void TapToMove::Move_Go(Vec2 world, bool flying) {
  if (flying || !Move_GoTo(world)) {
    MapRoutes::Root_Search(world, flying, flying);
    if (!MapRoutes::Root_IsSuccess()) return;
    MapRoutes::Root_PosListCreate(world);
    // A boat's route ends on the water. Its last point is read after the list has been made, and
    // the beach found there becomes what the leader turns to on arrival, bow first; without a
    // beach m_move_thing stays empty.
    if (MapScene::Live()->Riding().GetRider() == eRider::Umi)
      m_move_thing = BeachBeside(AStar::ROOTS_POS.back(), world);
  }
  MainPlayerController& leader = Leader();
  leader.Tgt_Register();

  // The marker stands in the cell aimed at, even if the route ends beside it.
  const Vec2 goal = Move_GetTouchPos(world);
  leader.UpdateDirectionAnimation(goal - leader.object().worldPosition());
  Move_SetGuideSpritePos(*m_move_guide_fix, goal);
  Move_SetGuideSpritePos(*m_move_guide_fix_eff, goal);
  m_move_guide_fix_eff_time = Time::now();
  // Sets size and alpha at once, so the pop doesn't show a frame with the values its last run
  // ended on.
  Pop_Upd();
}

void TapToMove::Pop_Upd() {
  SpriteRenderer& pop = *m_move_guide_fix_eff;
  if (!pop.object().isActive()) return;
  // The rest falls to 0 over GUIDE_FIX_EFF_TIME. At 0.5 the alpha is 0.5 and the scale 3 * 0.5 =
  // 1.5.
  const float rest = Util::RestRate(m_move_guide_fix_eff_time + GUIDE_FIX_EFF_TIME, Time::now(),
                                    GUIDE_FIX_EFF_TIME);
  if (rest <= 0) return Hide(pop);
  pop.color.a = rest;
  pop.object().setScale(GUIDE_FIX_EFF_SCALE * rest);
}

void TapToMove::Move_Arrived() {
  Hide(*m_move_guide_fix);
  // Taken out of the member, so a second call doesn't turn the leader again.
  const std::optional<Rect> thing = std::exchange(m_move_thing, std::nullopt);
  const CharacterManager& characters = *CharacterManager::Instance();
  // If he stopped too far away for the thing to touch his search rect, he keeps his direction.
  if (!thing || !thing->overlaps(characters.GetMainPlayerSerachAroundRect())) return;
  const Vec2 way = thing->center() - characters.GetMainCollRect().center();
  characters.m_main_ctrl->GetAnimCtrl()->SetAnimationFromDirection(way.normalized(), false);
}

// Leaves the marker and the pop alone, since the leader may still be on his way to an earlier
// goal. He won't turn to the thing there any more.
void TapToMove::Gesture_Cancel() {
  m_move_touch_began = false;
  m_move_thing.reset();
  Hide(*m_move_guide_moving);
}

void TapToMove::Move_SetGuideSpriteDisable() {
  Gesture_Cancel();
  Hide(*m_move_guide_fix);
  Hide(*m_move_guide_fix_eff);
}
