/*
 * Runs the commands of map scripts on a real map of the sample game and checks the state they
 * leave: people, the leader, sound, visibility, camera, effects, vehicles and balloons. The
 * constructor enters the map with the opening behind it. Most tests hand a list of cases to
 * check(), which runs each script to its end and then asks its condition. Cases of one list share
 * the same world, so a later one often builds on where an earlier one left people, and their order
 * matters.
 */
#include "characters/chara_graphics.h"
#include "characters/i_img_eff_controller.h"
#include "characters/talk/hukidashi_manager.h"
#include "characters/treasure_controller.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "engine/device/channel.h"
#include "events/commands/script_families.h"
#include "events/script_runner.h"
#include "field/widgets/map_minimap.h"
#include "frame/effects/effect_manager.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "screen_fit/screen_fit.h"
#include "start/title_scene.h"
#include "support/field_test.h"
#include "support/table_rows.h"

// What commands do on a map of the sample game, and what is to be seen of it afterwards.
namespace {

class CommandsOnMap : public FieldTest {
 protected:
  // A script and what must be true once it's over.
  struct Case {
    std::string commands;
    std::function<bool()> holds;
  };

  CommandsOnMap() {
    speak(eLocaleLanguage::EN);
    StoryFlags::Current()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);
    enter("T00_A_オルナ");
    listen();
    characters->NPC_SetEnable(-1, true, false);
  }
  // One after the other.
  void check(const std::vector<Case>& cases) {
    // Nothing is reset between the cases. The two steps give the script time to start, because
    // before that it would already count as finished.
    for (const Case& c : cases) {
      runScript(*events, c.commands);
      step(2);
      stepUntil([&] { return !events->IsPlaying(); });
      EXPECT_TRUE(c.holds()) << c.commands;
    }
  }
  static Vec2 cell(int x, int y) { return Util_Game::ConvertGridToMapCoordinate(x, y, false); }
  // For places reached by walking or by arithmetic, which may miss by a rounding error. Places
  // that are set directly are compared exactly.
  static bool close(Vec2 a, Vec2 b) { return (a - b).length() < 0.02f; }
  Vec2 at(int person) { return characters->NPC_GetTransform(person)->worldPosition(); }
  int facing(int person) { return characters->NPC_GetCtrl(person)->Anim_GetDirection(); }
  int leaderFacing() { return characters->MainPlayer_GetAnimCtrl()->m_dir; }

  // Directions count in eighths of a turn, counterclockwise from below, and are the same numbers
  // that scripts use: "turn 3 2" turns person 3 to the right.
  enum : int { DOWN = 0, RIGHT = 2, UP = 4, LEFT = 6 };
  // These ids are the numbers by which the scripts address people.
  enum : int { FENN = 3, HUNTER = 6 };
  Ref<EventManager> events = EventManager::Instance();
};

TEST_F(CommandsOnMap, People) {
  auto seen = [&](int id) { return characters->NPC_GetAnimCtrl(id)->IsViewEnable(); };
  // Somebody who isn't solid has a collision box without width.
  auto solid = [&](int id) { return characters->NPC_GetCtrl(id)->Coll_GetRect().w > 0; };
  // Fenn stands at 20 33 at first. The hunter at 22 33 is to his right, and the leader at 20 35
  // below him, as rows count downwards. 100 stands for the leader among the members. The final 4
  // of walk_to_facing is the direction up. The emotion commands are checked only for letting the
  // script come to its end.
  check({
      {"put 3 20 33\nput_at 6 3", [&] { return at(HUNTER) == cell(20, 33); }},
      {"put 6 22 33\nturn_to 3 6", [&] { return facing(FENN) == RIGHT; }},
      {"leader_put 20 35\nturn_to_member 3 100", [&] { return facing(FENN) == DOWN; }},
      {"turn_to_member 100 3", [&] { return leaderFacing() == UP; }},
      {"walk_speed 3 2\nwalk_to_facing 3 18 33 4\nwalk_wait 3",
       [&] { return close(at(FENN), cell(18, 33)) && facing(FENN) == UP; }},
      {"walk 3 2 5\nwalk_stop 3", [&] { return !characters->NPC_MoveWait(FENN); }},
      {"sprite_hide_all 3 6", [&] { return !seen(FENN) && !seen(HUNTER); }},
      {"sprite_show_all 3 6", [&] { return seen(FENN) && seen(HUNTER); }},
      {"not_solid 3", [&] { return !solid(FENN) && solid(HUNTER); }},
      {"solid -1", [&] { return solid(FENN); }},
      {"emotion 3 1 1\nemotion_wait 3 2\nemotion_end 3", [&] { return true; }},
  });
}

TEST_F(CommandsOnMap, TheLeader) {
  // The leader walks from column 22 to 24, then "6 2" takes him two cells to the left again.
  // leader_put_at copies both the place and the direction of person 3, who was turned to the right
  // just before.
  check({
      {"leader_put 22 23\nleader_turn 6", [&] { return leaderFacing() == LEFT; }},
      {"leader_walk_to 24 23\nleader_walk_wait", [&] { return close(leader(), cell(24, 23)); }},
      {"leader_walk_facing 6 2 0\nleader_walk_wait", [&] { return close(leader(), cell(22, 23)); }},
      {"put 3 20 33\nturn 3 2\nleader_put_at 3",
       [&] { return leader() == cell(20, 33) && leaderFacing() == RIGHT; }},
      {"party_hide_members", [&] { return !characters->m_main_ctrl->IsActive(); }},
      {"party_show", [&] { return characters->m_main_ctrl->IsActive(); }},
      {"leader_emotion 1 1\nleader_emotion_wait 2\nleader_emotion_end", [&] { return true; }},
  });
}

TEST_F(CommandsOnMap, Sounds) {
  AudioManager& audio = *AudioManager::Instance();
  // In the last case "music -1" ends what "music 21" began, and loading a piece doesn't start it,
  // so no name may be left.
  check({
      {"music 3\nmusic_volume 0.3\nsound_volume 0.4",
       [&] { return audio.BGM_GetVolume() == 0.3f && audio.SE_GetVolume() == 0.4f; }},
      {"music_mute\nsound_mute", [&] { return audio.BGM_IsMute() && audio.SE_IsMute(); }},
      {"music_unmute\nsound_unmute", [&] { return !audio.BGM_IsMute() && !audio.SE_IsMute(); }},
      {"music_stop", [&] { return audio.BGM_GetPlaingName().empty(); }},
      {"music 21\nmusic -1\nmusic_load 99", [&] { return audio.BGM_GetPlaingName().empty(); }},
  });

  auto playing = [] { return std::ranges::count_if(World::all<Channel>(), &Channel::playing); };
  // Lets sounds of the cases above run out, so that the count is steady before it's compared.
  wait(3);
  const auto before = playing();
  runScript(*events, "sound_later 6 0.5");
  // The sound is due after 0.5 s, so at 0.4 s nothing may have started. It then has one more
  // second to be heard.
  wait(0.4);
  EXPECT_EQ(playing(), before);
  stepUntil([&] { return playing() > before; }, 1);
}

TEST_F(CommandsOnMap, WhatIsShownAndHidden) {
  // True if at least one chest is visible, so the map needs a chest for the first case to hold.
  auto chests = [&] {
    return std::ranges::any_of(World::all<TreasureController>(), [](TreasureController* chest) {
      return chest->object().below<Chara_GraphicInterface>(true)->IsViewEnable();
    });
  };
  auto birds = [&] {
    const EffectManager& effects = *EffectManager::Instance();
    const int handle = characters->m_effs.at(0).m_ctrl_p;
    return effects.GetEffectObject(handle, eCtrl::Map)->isActive();
  };
  // Being on the minimap is a matter of the layer on which the figure is drawn.
  auto onMinimap = [&] {
    auto* figure = dynamic_cast<Chara_Xml*>(characters->NPC_GetAnimCtrl(FENN));
    return figure->GetCtrl()->object().layer == LayerName::Default_Minimap;
  };
  // In the last case Fenn stands 14 columns and 12 rows away from the leader. The wait gives the
  // camera time to get there.
  check({
      {"chests_show", chests},
      {"chests_hide", [&] { return !chests(); }},
      {"map_effects_on", birds},
      {"map_effects_off", [&] { return !birds(); }},
      {"minimap_hide 3", [&] { return !onMinimap(); }},
      {"minimap_show 3", onMinimap},
      {"leader_put 22 23\nput 3 8 35\ncamera_follow\ncamera_target 2 3\nwait 2",
       [&] { return Camera::main()->view().contains(at(FENN)); }},
  });
}

TEST_F(CommandsOnMap, TheControlStaysOffAfterAScene) {
  // The end of a scene would normally give control back. keep_control_off has to outlast it, until
  // control_on is called.
  check({{"scene_begin\nscene_begin_wait\nkeep_control_off\nscene_end_at_once",
          [&] { return !events->m_chr_input_enable; }},
         {"control_on", [&] { return events->m_chr_input_enable; }}});
}

TEST_F(CommandsOnMap, ToTheTitle) {
  runScript(*events, "go_to_title");
  // The change of scene takes several frames. Once the title is there, no map scene may be left.
  stepUntil([] { return World::first<TitleScene>(); });
  EXPECT_FALSE(MapScene::Live());
}

TEST_F(CommandsOnMap, TheOthersGatherAroundTheLeader) {
  // The party is changed before the map is entered again, so that the new member is there as a
  // follower from the start.
  save->Chr_SetEntry(1, false);
  save->Party_Entry(1, false);
  enter("T00_A_オルナ", 0);
  listen();
  auto follower = [&] { return characters->SubPlayer_GetTransform(0)->worldPosition(); };
  // After a short walk the follower still trails behind, which gives party_gather a distance to
  // close. It puts the follower exactly onto the leader's place.
  check({{"leader_walk 2 3\nwait 0.7\nleader_stop", [&] { return follower() != leader(); }},
         {"party_gather", [&] { return follower() == leader(); }}});
}

TEST_F(CommandsOnMap, TheHoleInTheDarkFollowsAPerson) {
  const TableRow hole = {{"map", data->Map_GetIDFromRes("T00_A_オルナ")},
                         {"shader", 1},
                         {"img", 2},
                         {"full_screen", 1},
                         {"layer", 1}};
  // The row has to be in the table before the map is entered, which is where the overlay comes
  // from.
  fillTable(data->m_img_eff, {hole});
  enter("T00_A_オルナ");
  listen();
  // The shader gets the hole in screen coordinates. They are turned back into the world and
  // lowered by 0.185, because the hole lies that much above the feet.
  auto place = [&] {
    const auto& overlay = *characters->m_img_effs.at(0)->object().get<SpriteRenderer>();
    const Vec4 at = overlay.material->getVector("_HolePos");
    return Camera::main()->screenToWorld({at.x, at.y}) - Vec2{0, 0.185f};
  };
  check({{"put 3 20 33\neffects_follow 3", [&] { return close(place(), at(FENN)); }},
         {"effects_follow_leader", [&] { return close(place(), leader()); }}});
}

TEST_F(CommandsOnMap, EffectsInTheirSlots) {
  EffectManager& effects = *EffectManager::Instance();
  ScriptEffects& slots = ScriptFamilies::Of(*events).effects;
  const int slot = slots.Map_Effect_SerachFreeCtrlIndex();
  // The scripts below name slot 0, so it must be the free one.
  ASSERT_EQ(slot, 0);
  // Finds the effect by its kind, not by its handle: the first visible one that belongs to a
  // script on the map. Without one it gives the origin, which no case below expects.
  auto place = [&] {
    for (int handle = 0; handle < 99; ++handle)
      if (const EffectViewCtrl* view = effects.GetViewList(handle); view && view->m_is_view)
        if (view->m_ctrl == eCtrl::Evt_Map) return view->m_obj->worldPosition();
    return Vec2{};
  };
  // Creating an effect takes slot 0, so the next free one is 1. Rows count downwards but the shift
  // counts upwards, so 1 and -2 lead from 20 33 to 21 35. effect_move takes 0.2 s and is checked
  // after 0.4, when the effect must stand exactly on its cell.
  check({
      {"effect_create_staying 0 12 20 33\neffect_play 0",
       [&] { return place() == cell(20, 33) && slots.Map_Effect_SerachFreeCtrlIndex() == 1; }},
      {"effect_shift 0 1 -2", [&] { return close(place(), cell(21, 35)); }},
      {"effect_move 0 0.2 24 30\nwait 0.4", [&] { return place() == cell(24, 30); }},
      {"effect_to_leader 0", [&] { return place() == leader(); }},
      {"effect_to_person 0 3", [&] { return place() == at(FENN); }},
      {"effect_follow_camera 0 1",
       [&] { return close(place(), Camera::main()->object().worldPosition()); }},
      {"effect_follow_none 0\neffect_pause 0\neffect_resume 0\neffect_layer 0 1 5\n"
       "effect_action 0 0\neffect_wait 0",
       [&] { return !slots.Map_Effect_EndWait(0); }},
  });
}

TEST_F(CommandsOnMap, WhatThePartyRides) {
  enum : int { PARKED, RIDDEN };
  for (int id : {PARKED, RIDDEN}) save->Vnk_SetEntry(id, 12, 3, 3);
  // One of the two is ridden by the first member of the party and the other is left standing, as
  // gathering treats them differently.
  save->Vnk_Ride(RIDDEN, save->Party_GetChrIDSpecPos(0), false, false);
  // The parked one goes to the garage. The ridden one belongs to no map, which is what -1 says.
  check({
      {"varnek_gather",
       [&] {
         return save->Vnk_GetMapID(PARKED) == ConstantName::VNK_GARRAGE_ID &&
                save->Vnk_GetMapID(RIDDEN) == -1;
       }},
      {"vehicle_create 1 0 24 23", [&] { return save->User_IsSoraRelease(); }},
  });
}

// Where a column or row stands for the screen's edge, and whose balloon comes and goes.
TEST_F(CommandsOnMap, BalloonsAtTheEdge) {
  HukidashiManager& balloons = *HukidashiManager::Instance();
  const Rect view = Camera::main()->view();
  const HukidashiController* balloon = nullptr;
  // Columns far outside the map stand for the left and right edges of the view.
  for (const auto& [column, edge] : {std::pair{-9999, view.min().x}, {9999, view.max().x}}) {
    runScript(*events, fmt::format("talk_at 70 1 {} 33 \"A\" \"B%w\"", column));
    stepUntil([&] { return balloons.CheckNowWaiting(); });
    // Balloons of other speakers may exist too, so the right one is found by its target.
    for (const HukidashiController* each : World::all<HukidashiController>())
      if (each->GetTargetID() == 70) balloon = each;
    ASSERT_TRUE(balloon);
    // The window has to stay inside the view, so the balloon may stand up to a fifth of the view's
    // width away from the edge.
    EXPECT_NEAR(balloon->object().worldPosition().x, edge, view.w * 0.2f) << column;
    auto opacity = [&] { return balloon->object().get<Group>()->opacity; };
    // Hiding only makes the balloon transparent. It's still open and waiting, so the Return below
    // can close it before the next round.
    runScript(*events, "balloon_hide 70");
    step(2);
    EXPECT_EQ(opacity(), 0);
    runScript(*events, "balloon_show_all");
    step(2);
    EXPECT_EQ(opacity(), 1);
    press("Return");
    wait(0.5);
  }
}

// In the map's upper left corner, under its largest picture.
TEST_F(CommandsOnMap, NothingLiesOverWhatIsSaid) {
  while (save->Sys_GetMinimapSize() != 2) MapWidgets::Live()->Minimap().Minimap_ChangeScale();
  // Puts the leader and Fenn where the balloon would come to lie under the minimap.
  runScript(*events, "leader_put 2 5\nput 3 2 3");
  wait(1);
  // The first function lets a frame pass after the display has changed, the second does the check
  // in that shape.
  ScreenFit::inEveryShape(
      [this] { step(); },
      [&](const std::string& shape) {
        runScript(*events, "talk 3 1 \"Fenn\" \"It was about there.%w\"");
        stepUntil([&] { return HukidashiManager::Instance()->CheckNowWaiting(); });
        wait(0.2);
        // Joined into one text, so that a failure names everything that is covered or cut off,
        // along with the shape.
        EXPECT_EQ(fmt::format("{}", fmt::join(ScreenFit::misfits(), "\n")), "") << shape;
        // Closes the balloon, so that the next shape starts with a new one.
        press("Return");
        wait(0.5);
      });
}

}  // namespace
