/*
 * Checks the effects of a map: those that fade in and out with the part of the map the leader is
 * in, those that serve as a person's picture, and those that stay with a figure. An effect lives
 * in the EffectManager under a handle, while the character manager keeps a list of entries with
 * handle, rectangle and rules. Eff_MainProc goes through that list after a step, so live() has to
 * run for a change to show.
 */
#include "characters/characters_test.h"
#include "core/scene_names.h"
#include "engine/draw/effect_player.h"
#include "frame/effects/effect_manager.h"

namespace {
struct MapEffects : CharactersTest {
  MapEffects() {
    managers.add<EffectManager>();
    fillTable(data.m_map_eff, {{{"effect", "mist"}}});
    // Where parts of the map overlap, the lower priority number wins; multi lets an effect show
    // beside the winner, here in spite of its 9.
    fillTable(data.m_map_eff_list, {{{"priority", 3}, {"fad", 100}},
                                    {{"priority", 1}, {"fad", 100}},
                                    {{"priority", 9}, {"fad", 100}, {"multi", 1}}});
    const std::string xml =
        R"(<effect><part name="p"/><action length="30"/><action length="9"/></effect>)";
    mist = &Assets::keep(EffectData::decode("mist", std::vector<uint8_t>(xml.begin(), xml.end())),
                         "mist");
    characters.m_eff_rect_enable = true;
  }
  // An effect that belongs to a part of the map.
  int add(int row, Rect rect) {
    EffectManager& effects = *EffectManager::Instance();
    CharacterManager::sEffData eff;
    eff.m_arr_p = row;
    eff.m_id = 0;
    eff.m_ctrl_p = effects.Create(eCtrl::Map, *mist, {.loop = true});
    eff.m_rect_enable = true;
    eff.m_rect = rect;
    effects.Play_Waiting(eff.m_ctrl_p, eCtrl::Map);
    // It starts transparent and switched off, as if he had been elsewhere so far, so the manager
    // has to bring it in.
    effects.SetAlpha(eff.m_ctrl_p, eCtrl::Map, 0);
    effects.GetEffectObject(eff.m_ctrl_p, eCtrl::Map)->setActive(false);
    characters.Eff_Entry(eff);
    return eff.m_ctrl_p;
  }
  void live(int frames) {
    for (int i = 0; i < frames; ++i) {
      step();
      characters.Eff_MainProc();
    }
  }
  static float alpha(int handle) { return EffectManager::Instance()->GetAlpha(handle, eCtrl::Map); }
  Ref<EffectData> mist;
};

TEST_F(MapEffects, ComeAndGoWithTheLeader) {
  const int far = add(0, {0, 0, 4, 4}), preferred = add(1, {2, 0, 2, 4}),
            shared = add(2, {2, 0, 2, 4});
  MainPlayerController& leader = party({1, 1});
  // A full fade takes about 60 frames: half of it is done after 30, and the 70 in all leave some
  // to spare.
  live(30);
  EXPECT_NEAR(alpha(far), 0.5f, 0.05f);
  live(40);
  EXPECT_EQ(alpha(far), 1);
  EXPECT_EQ(alpha(preferred), 0);

  // (3, 1) lies in the parts of all three effects, while (1, 1) was in the first alone, as the
  // others begin at x 2.
  leader.Move_SetPosition({3, 1});
  live(70);
  EXPECT_EQ(alpha(far), 0) << "one of them counts more";
  EXPECT_EQ(alpha(preferred), 1);
  EXPECT_EQ(alpha(shared), 1);
  EXPECT_FALSE(EffectManager::Instance()->GetEffectObject(far, eCtrl::Map)->isActive());

  // Low mode fades an effect out although he still stands in its part.
  save.Sys_SetLowMode(SaveDataManager::eSys_LowMode::ON);
  live(70);
  EXPECT_EQ(alpha(preferred), 0);
}

TEST_F(MapEffects, CanBeThePictureOfAPerson) {
  ground({"....."});
  EffectManager& effects = *EffectManager::Instance();
  MapDataNPC record = person(1, 1, 0);
  record.m_layer_type = CharaLayerManager::eLayerType::Overlay;
  record.m_layer_order = 7;
  record.m_anim_ctrl.m_view_type = eNPC_AnimType::Effect;
  record.m_anim_ctrl.m_action_index = 1;
  record.m_anim_ctrl.m_play_speed = 2;
  NPCController& npc = Object::create("person").add<NPCController>();
  auto show = [&] { npc.Register(record, nullptr, mist, true, false, true, false); };
  show();
  step();
  EffectPlayer* player = npc.object().below<EffectPlayer>();
  ASSERT_TRUE(player);
  EXPECT_EQ(npc.Anim_GetCtrl()->GetMeshRenderer(), player);
  EXPECT_EQ(std::pair(player->action(), player->speed), std::pair(1, 2.0f));
  EXPECT_EQ(player->sortingLayer, SortingLyaerIDs::MapOverlay);
  EXPECT_EQ(player->order, 7);

  // The first number is the person's id; 3 and 0 are the cell.
  characters.NPC_SetPos(1, 3, 0);
  characters.NPC_SetDir(1, Chara_GraphicInterface::ePlayDir::Left);  // looks the same from there
  characters.NPC_SetAnimSpd(1, 0.5f);
  npc.Anim_SetAction(0);
  EXPECT_EQ(player->object().worldPosition(), cell(3, 0));
  EXPECT_EQ(std::pair(player->action(), player->speed), std::pair(0, 0.5f));
  for (const bool shown : {false, true}) {
    characters.NPC_SetImgEnable(1, shown);
    step();
    EXPECT_EQ(player->live() && player->object().activeInTree(), shown);
  }

  // Its object serves another person, on this map and on the next one, where the handle may have
  // gone to somebody else.
  show();
  step();
  // The picture from before is gone, or there would be two.
  EXPECT_EQ(World::all<EffectPlayer>().size(), 1u);
  effects.DataClear(eCtrl::Map);
  const int other = effects.Create(eCtrl::Map, *mist, {});
  show();
  step();
  EXPECT_TRUE(effects.GetEffectObject(other, eCtrl::Map));
  // One belongs to the other effect and one is the person's new picture; the clearing took the old
  // one.
  EXPECT_EQ(World::all<EffectPlayer>().size(), 2u);
}

TEST_F(MapEffects, StayWithWhomTheyBelongTo) {
  fillTable(data.m_map_eff, {{{"effect", "mist"}, {"traking", eMapEff_Traking::Player}}});
  EffectManager& effects = *EffectManager::Instance();
  auto add_at_leader = [&](bool follows) {
    CharacterManager::sEffData eff;
    eff.m_arr_p = eff.m_id = 0;
    eff.m_pos = {1, 0};
    eff.m_place = eMapEff_Place::Player;
    eff.m_is_traking = follows;
    // What doesn't follow begins again instead, and takes the leader's place of that moment.
    eff.m_is_restart = !follows;
    eff.m_ctrl_p = effects.Create(eCtrl::Map, *mist, {.loop = follows});
    characters.Eff_Entry(eff);
    return eff;
  };
  const CharacterManager::sEffData haze = add_at_leader(true), spark = add_at_leader(false);
  auto at = [&](const CharacterManager::sEffData& eff) {
    return effects.GetPosition(eff.m_ctrl_p, eCtrl::Map);
  };
  // There is no leader yet: low mode alone makes the effect wait, and its end lets it go on.
  save.Sys_SetLowMode(SaveDataManager::eSys_LowMode::ON);
  live(1);
  EXPECT_TRUE(effects.GetViewList(haze.m_ctrl_p)->m_is_waiting);
  save.Sys_SetLowMode(SaveDataManager::eSys_LowMode::OFF);
  live(1);
  EXPECT_FALSE(effects.GetViewList(haze.m_ctrl_p)->m_is_waiting);

  MainPlayerController& leader = party({1, 1});
  characters.Eff_BtlComeback();
  // The leader's place plus the effect's own offset: (1, 1) + (1, 0).
  EXPECT_EQ(at(haze), (Vec2{2, 1}));
  leader.Move_SetPosition({3, 1});
  // Fewer frames than the 30 of the action, so the second effect is still in its first round and
  // stays where it began; 30 more take it past the end.
  live(10);
  EXPECT_EQ(at(haze), (Vec2{4, 1}));
  EXPECT_EQ(at(spark), (Vec2{2, 1}));
  live(30);
  EXPECT_EQ(at(spark), (Vec2{4, 1})) << "it has begun anew";

  const NPCController& somebody = make(person(7, 3, 0));
  characters.Eff_ChangeTrakingTgt(7);
  EXPECT_EQ(at(haze), somebody.object().worldPosition() + Vec2(1, 0));
  // For an id that isn't there the leader is the target again: (3, 1) + (1, 0).
  characters.Eff_ChangeTrakingTgt(8);  // nobody
  EXPECT_EQ(at(haze), (Vec2{4, 1}));

  characters.Eff_Remove(spark);
  for (bool shown : {false, true}) {
    characters.Eff_SetAllEnable(shown);
    EXPECT_EQ(effects.GetEffectObject(haze.m_ctrl_p, eCtrl::Map)->isActive(), shown);
  }
  EXPECT_EQ(characters.m_effs, std::vector{haze});
}
}  // namespace
