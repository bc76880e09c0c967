/*
 * Checks when a map event may start: by flags, by how the leader touches it, by where he looks,
 * and by which of several is nearest. The fixture sets up a manager, a leader and a script, and
 * builds events from records that a test alters first. Two paths lead to a running script: an
 * event is asked and played directly, or the manager compares its listed events and starts one.
 * For events that wait in front of the leader, a frame has to pass before icon and answer fit his
 * new place.
 */
#include "characters/event_controller.h"

#include "characters/character_manager.h"
#include "core/script_bytes.h"
#include "core/util_game.h"

namespace {

using Trigger = MapDataEvent::eCollTrigger;
using Check = MapDataEvent::eCollCheck;
using Look = Chara_GraphicInterface::ePlayDir;

class EventControllerTest : public EventTest {
 protected:
  EventControllerTest()
      : characters(Object::create("characters").add<CharacterManager>()), leader(makeLeader()) {
    characters.m_main_ctrl = &leader;
    script("town", {{"gate", {}, ScriptBytes().s16({9, 100})}});
  }

  static MainPlayerController& makeLeader() {
    Object& object = Object::create("leader");
    object.add<Chara_Xml>();
    return object.add<MainPlayerController>();
  }
  // An event on cell (5, 5) that covers it.
  MapDataEvent record() {
    MapDataEvent record;
    record.m_self_id = 1;
    record.m_res_data = {"town", "gate"};
    record.m_pos_x = record.m_pos_y = 5;
    record.m_coll_enable = true;
    record.m_coll_rect = {0, 0, 1, 1};
    record.m_emo_icon = MapDataEvent::eEmoIcon::Question;
    return record;
  }
  EventController& make(const MapDataEvent& record) {
    Object& object = Object::create("event");
    // The icon is a child of the event's object and is complete before Register, after which it
    // already hangs in its place.
    Object& icon = Object::create("icon", &object);
    icon.add<SpriteRenderer>();
    icon.add<EmotionController>();
    auto& event = object.add<EventController>();
    event.Register(&record, nullptr, {}, true);
    return event;
  }
  // In cells below the event, feet on its lower edge.
  void standBelow(float cells) {
    Vec2 place = Util_Game::ConvertGridToMapCoordinate(5, 5, false);
    // Negative cells put his feet inside the event: -0.1 is 0.024 above its lower edge.
    leader.object().setWorldPosition(place - Vec2{0, cells * Util_Game::MAP_CELL});
    look(Look::Up);
  }
  bool fires(EventController& event) {  // after a frame
    // MainProc brings the icon up to date with where he stands and looks; IsEventer then tells
    // whether the event may start, without starting it.
    event.MainProc(events);
    return event.IsEventer(events);
  }
  void look(int dir) { leader.GetAnimCtrl()->m_dir = dir; }
  static EmotionController& icon(EventController& event) {
    return *event.object().below<EmotionController>();
  }

  CharacterManager& characters;
  MainPlayerController& leader;
};

TEST_F(EventControllerTest, FlagsDecideWithoutContact) {
  MapDataEvent plain = record();
  plain.m_coll_enable = false;
  MapDataEvent live = plain, skipped = plain, never = plain;
  live.m_flag_enable = true;
  // -6 asks for flag 6 to be off: with 5 on and 6 off the event may run.
  live.m_flag_data.Register(FlagChecker::eCheckType::And, {5, -6});
  skipped.m_use_skip_flag = true;
  // Either flag is enough to skip it, so turning on 5 alone ends it.
  skipped.m_skip_flags.Register(FlagChecker::eCheckType::Or, {5, 6});
  // It asks for flags but names none, which doesn't count as fulfilled.
  never.m_flag_enable = true;
  EventController &a = make(plain), &b = make(live), &c = make(skipped), &d = make(never);
  EXPECT_TRUE(a.IsEventer(events) && !b.IsEventer(events) && c.IsEventer(events));
  events.ms_EV_EF_ON(5);
  EXPECT_TRUE(b.IsEventer(events) && !c.IsEventer(events));
  EXPECT_FALSE(d.IsEventer(events));
  a.PlayEventer(events);
  EXPECT_FALSE(a.IsEventer(events));  // it runs already
  a.object().setActive(false);
  // Ends the running script, so that the inactive object is the one reason left for the refusal.
  events.DeleteAllEventer();
  EXPECT_FALSE(a.IsEventer(events));
}

TEST_F(EventControllerTest, ContactIsJudgedByItsKind) {
  struct Case {
    int check;
    float cells;  // below the event
    bool fires;
  };
  // A touch is enough for Collision: at 0.5 his body reaches into the cell although his feet are
  // 0.12 below it. Contain wants him inside and already fails at 0.1. The reversed kinds turn the
  // answer round, and a kind that isn't known, like 9, doesn't fire.
  for (auto& [check, cells, fires] : {Case{Check::Collision, 0.5f, true},
                                      {Check::Collision, 2, false},
                                      {Check::Contain, 0.1f, false},
                                      {Check::Contain, -0.1f, true},
                                      {Check::Collision_Reverse, 2, true},
                                      {Check::Collision_Reverse, 0, false},
                                      {Check::Contain_Reverse, 0.5f, true},
                                      {9, 0, false}}) {
    SCOPED_TRACE(testing::Message() << check << " at " << cells);
    MapDataEvent touched = record();
    touched.m_coll_type = check;
    EventController& event = make(touched);
    standBelow(cells);
    EXPECT_EQ(event.IsEventer(events), fires);
  }
}

TEST_F(EventControllerTest, AFrontEventShowsItsIconAndWaitsForTheCheck) {
  MapDataEvent front = record();
  front.m_coll_trigger = Trigger::PlayerFront;
  EventController& event = make(front);

  standBelow(3);
  EXPECT_FALSE(fires(event));
  EXPECT_FALSE(icon(event).IsNowShow() || characters.m_player_can_check);

  standBelow(1);  // before it
  EXPECT_FALSE(fires(event));
  EXPECT_TRUE(icon(event).IsNowShow() && characters.m_player_can_check);
  EXPECT_FLOAT_EQ(icon(event).GetSpriteAlpha(), 1);
  // Standing before it and facing it is not enough; the event waits for this as well.
  characters.m_player_front_check = true;
  EXPECT_TRUE(fires(event));
  EXPECT_EQ(characters.m_evt_face_evt_dir_p, CharacterManager::EVT_FACE_EVT_DIR_NULL);

  look(Look::Down);  // beside it, looking away
  EXPECT_FALSE(fires(event));
  EXPECT_FLOAT_EQ(icon(event).GetSpriteAlpha(), 0.5f);
  EXPECT_EQ(characters.m_evt_face_evt_dir_p, CharacterManager::EVT_FACE_EVT_DIR_REGISTER);

  events.m_chr_event_now_proc = true;  // a scene plays: the icon stays as it is
  // He stands before it and looks up again, which gave a full icon as long as no scene played.
  standBelow(1);
  fires(event);
  EXPECT_FLOAT_EQ(icon(event).GetSpriteAlpha(), 0.5f);
  events.m_chr_input_enable = false;
  fires(event);
  EXPECT_FALSE(icon(event).IsNowShow());
}

TEST_F(EventControllerTest, ATouchOnAFaintIconOnlyTurnsTheLeader) {
  MapDataEvent front = record();
  front.m_coll_trigger = Trigger::PlayerFront;
  EventController& event = make(front);
  standBelow(1);
  look(Look::Down);
  fires(event);
  event.Emo_StartTouchProc(leader, false);
  EXPECT_EQ(leader.GetAnimDirection(), (Vec2{0, 1}));
  EXPECT_FALSE(events.IsSameEvtPlaying("town", "gate"));
  // He faces the event now, and a frame makes the icon full again; the next touch then starts the
  // script instead of turning him.
  fires(event);
  characters.Evt_StartTouchEmotion(0);
  EXPECT_TRUE(events.IsSameEvtPlaying("town", "gate"));
}

TEST_F(EventControllerTest, TheIconHangsOverTheRectangle) {
  MapDataEvent wide = record();
  wide.m_coll_rect = {1, 0, 2, 3};
  wide.m_emo_icon_pos = {0, 0.1f};
  EventController& event = make(wide);
  Rect rect = event.GetCollRect();
  Vec2 place = event.object().worldPosition();
  // The offset of one cell moves the middle of the rectangle and not its left edge; with a width
  // of two cells that edge ends up at place.x.
  EXPECT_NEAR(rect.center().x, place.x + 0.24f, 1e-5f);
  EXPECT_NEAR(rect.y, place.y, 1e-5f);
  Vec2 iconPlace = icon(event).object().worldPosition();
  EXPECT_NEAR(iconPlace.x, rect.center().x, 1e-5f);
  // The rectangle is three cells or 0.72 high. The icon's own offset of 0.1 is in map units, not
  // in cells.
  EXPECT_NEAR(iconPlace.y, rect.max().y + 0.1f, 1e-5f);
}

TEST_F(EventControllerTest, EventsAreListedFromTheirCreationToTheirEnd) {
  EventController &first = make(record()), &second = make(record());
  ASSERT_EQ(characters.m_evts.size(), 2u);
  EXPECT_EQ(characters.m_evts[0].get(), &first);
  // An event leaves the list together with its object, without a frame in between.
  first.object().destroyNow();
  ASSERT_EQ(characters.m_evts.size(), 1u);
  EXPECT_EQ(characters.m_evts[0].get(), &second);
}

TEST_F(EventControllerTest, OfSeveralTheNearestAheadStarts) {
  script("town",
         {{"gate", {}, ScriptBytes().s16({9, 100})}, {"side", {}, ScriptBytes().s16({9, 100})}});
  MapDataEvent side = record(), ahead = record();
  side.m_coll_enable = ahead.m_coll_enable = false;
  side.m_res_data = {"town", "side"};
  // This one is nearer, at 0.25 against 0.3, but lies to his right while he looks up.
  make(side).object().setWorldPosition({0.25f, 0});
  make(ahead).object().setWorldPosition({0, 0.3f});
  leader.object().setWorldPosition({});
  look(Look::Up);
  EXPECT_TRUE(characters.Evt_MainProc());
  EXPECT_TRUE(events.IsSameEvtPlaying("town", "gate"));
  EXPECT_FALSE(events.IsSameEvtPlaying("town", "side"));

  events.DeleteAllEventer();
  // Empties the list, so that the two events above take no places among those compared.
  characters.Evt_Clear();
  for (int i = 0; i < CharacterManager::EVT_CHECK_LEN; ++i)
    make(side).object().setWorldPosition({0, 0.3f});
  // Nearer at 0.1, but sixth in the list; the ones before it use up the comparison.
  make(ahead).object().setWorldPosition({0, 0.1f});
  EXPECT_TRUE(characters.Evt_MainProc());
  EXPECT_TRUE(events.IsSameEvtPlaying("town", "side")) << "no more than five are compared";
}
}  // namespace
