/*
 * Plays battles to their end over the game's own tables of formations, skills, combos and enemies,
 * and checks that the outcome, the windows and the figures agree. Most tests set up a battle with
 * fight or stand and let it run to a state or to its end; some first change table rows, the party
 * or a fighter's HP to force a rare case. The last group arrives from the map instead, where
 * battles come and go with their scenes, so view and btl are fetched anew after each change.
 */
#include "battle_view/stage_test.h"
#include "data/battle_rules.h"
#include "events/script_runner.h"
#include "progress/user_scene_manager.h"

namespace {

class WholeBattle : public StageTest {
 protected:
  enum : int { SHIP_EATER = 26, WHALE = 32, WHALE_AWAKE = 33, LURE = 36 };

  WholeBattle() {
    party({0, 1, 2, 3});
    save->Sys_SetBtlSpd(2);
  }
  // A party that has come far.
  void empower() {
    // Changes the allies of the battle at hand, so it has to follow fight and be repeated for the
    // next one. The gauge is raised only for those who have a machine; an id of -1 means none.
    for (const auto& aly : btl->m_alys) {
      aly->m_hp = aly->m_hp_max = 4000;
      aly->m_at_def += 400;
      if (aly->GetVarnekID() != -1) aly->m_g_bp_def = aly->m_g_bp_max = 600;
    }
  }
  template <class Row>
  static Row& edit(const Table<Row>& table, int row) {
    // Writes straight into the table that the game reads, so rows are changed before the battle
    // that is to use them is set up.
    return const_cast<Row&>(table[row]);
  }
  void fightFormations(bool riding) {
    for (int row = 0; row < data->m_encnt_tbl.len(); ++row) {
      SCOPED_TRACE(fmt::format("formation {}", row));
      fight(row);
      ASSERT_LE(btl->m_eny_cnt, 5) << "more have no order of drawing";
      if (riding) empower();
      fightUntil();
      // Exactly one of the two may hold: a battle is won with someone left standing, or it is not
      // won and nobody is.
      EXPECT_NE(won(), btl->GetAlyAliveCnt() == 0);
      for (const auto& eny : btl->m_enys)
        EXPECT_EQ(view->Windows().Eny_GetUI(eny->GetChrP()).HP_GetCurVal(), eny->Sts_HP_Get());
    }
  }
};

TEST_F(WholeBattle, EveryFormationComesToAnEndOnFoot) {
  fightFormations(false);
}

TEST_F(WholeBattle, EveryFormationComesToAnEndWithVarnek) {
  for (int id : {0, 1, 2}) ride(id, id);
  fightFormations(true);
}

TEST_F(WholeBattle, EverySkillIsSeenToItsEnd) {
  stand();
  constexpr int USER = 1;
  for (int id = 0; id < data->m_skl.len(); ++id) {
    // Rows without a name are skipped.
    if (data->Skl_GetName(id).empty()) continue;
    SCOPED_TRACE(data->Skl_GetName(id));
    // Healed before each skill, so that whoever the last one felled can be a target again and
    // nobody drops out along the way.
    btl->ForAll([](Chr_Root& chr) {
      chr.m_is_alive = true;
      chr.m_hp = chr.m_hp_max = 9000;
    });
    // A skill for the fallen needs one to aim at. Ally 0 serves, since the user is ally 1.
    if (data->Skl_IsTgtDeadOnly(id)) btl->GetAly(0).m_is_alive = false;
    btl->m_act_order = {.m_chr_p = USER, .m_is_aly = true, .m_act = BattleScene::eAct::Skl};
    const bool tgt_aly = !eSkl_Range_Ext::IsTgtEny(data->Skl_GetRange(id));
    btl->Calc_SetChrAct_Atk(btl->GetAly(USER), id, false, tgt_aly, 0, BattleScene::eAct::Skl);
    // Enters the turn at its calculation, past the choice of an action. The targets are read at
    // the combo state, before the rest is played out.
    btl->RequestTurnChange(BattleScene::TURN_CALC_PROC_MAIN);
    until(BattleScene::TURN_CALC_PROC_COMBO);
    EXPECT_FALSE(btl->m_calc_temp.m_tgt_list.empty());
    settle();
  }
}

TEST_F(WholeBattle, EveryComboIsSeenToItsEnd) {
  using eCombo = BattleScene::eCombo;
  stand();
  btl->ForAll([](Chr_Root& chr) { chr.m_hp = chr.m_hp_max = 9000; });
  btl->m_act_order = {.m_chr_p = 0, .m_is_aly = true, .m_act = BattleScene::eAct::Attack};
  btl->GetAly(0).Act_Setup(BattleScene::eAct::Attack, 0, true, false, false, 100, 0, false);
  for (int combo = eCombo::Spark; combo <= eCombo::Corruption; ++combo) {
    // The action is set up once, but the combo is put on the enemy anew in each round, just before
    // the state that handles it.
    btl->GetEny(0).m_combo = combo;
    btl->RequestTurnChange(BattleScene::TURN_CALC_PROC_COMBO);
    until(BattleScene::TURN_CALC_PROC_DEAD);
    settle();
    EXPECT_FALSE(data->Eff_GetPrefabName(BattleScene::Combo_GetEffID(combo)).empty()) << combo;
  }
}

TEST_F(WholeBattle, EveryEnemyHasItsFigureAndItsHead) {
  const auto& heads = Assets::resource<Btl_OrderSO>("Settings/Btl_OrderSO");
  for (int id = 0; id < data->m_eny.len(); ++id) {
    const std::string& name = data->Eny_GetEff(id);
    EXPECT_TRUE(heads.GetSpriteFromName(name)) << name;
    auto figure = Assets::request<EffectData>(BattleEffects::Effect_GetPath(name));
    stepUntil([&] { return figure.done(); });
    // The motion is used as an index, so the list has to be longer than its value, not just as
    // long.
    EXPECT_GT(std::ssize(figure.result()->actions), ConstantName::ENY_MOTION_ATK_MISSILE) << name;
  }
}

TEST_F(WholeBattle, StatusesAndElementsEachSoundTheirOwn) {
  std::vector<int> effects;
  for (int buf = eBuf::Stun; buf <= eBuf::Auto_Recovery; ++buf)
    effects.push_back(eBuf_Ext::GetEffID(buf));
  for (int eff = ConstantName::EFF_CR_NORMAL; eff <= ConstantName::EFF_CR_MAGNET; ++eff)
    effects.push_back(eff);
  std::set<std::string> sounds;
  for (int eff : effects) {
    auto load = Assets::request<EffectData>(data->Eff_GetPrefabName(eff));
    stepUntil([&] { return load.done(); });
    const auto& events = load.result()->actions.at(data->Eff_GetAction(eff)).events;
    const auto sound = std::ranges::find(events, eUser::SE, &EffectData::Event::number);
    ASSERT_NE(sound, events.end()) << eff;
    // Inserting a sound that is already in the set gives false, so two effects that share one fail
    // here. The check above keeps a missing sound event from being read.
    EXPECT_TRUE(sounds.insert(*sound->text).second) << eff;
  }
}

TEST_F(WholeBattle, GoesOnWithoutPicturesThatAreMissing) {
  edit(data->m_eny, 0).effect = "enemy_nobody";
  edit(data->m_chr, 0).effect = "chr_nobody";
  edit(data->m_eff, EFF_HIT).prefab = "Effects_nothing";
  // One missing picture number leads to two errors, e_77 and p_77.
  edit(data->m_btl_bg, data->BtlBg_GetArrP(data->Encnt_Tbl_GetBtlBG(0))).img = 77;
  fight({{0}, {0}});
  fightUntil();
  EXPECT_TRUE(won());
  for (const char* name : {"enemy_nobody", "chr_nobody", "Effects_nothing", "e_77", "p_77"})
    expectError(name);
}

TEST_F(WholeBattle, ThatNobodyFightsIsLostAtOnce) {
  party({});
  fight({{0}});
  until(BattleScene::TURN_LOSE);
}

TEST_F(WholeBattle, AWantedEnemyIsShownFirst) {
  edit(data->m_eny, 1).quest = true;
  fight({{0}, {1}});
  until(BattleScene::TURN_QUEST_EFF_AFTER);
  // The camera, the zoom and the grey need time to arrive. The wanted enemy is the second one, so
  // it is in the middle only if the camera went to it, and the view has to be normal again before
  // turns are counted.
  wait(1);
  EXPECT_FLOAT_EQ(object("Enemies/zoom").scale().x, 1.3f);
  EXPECT_FLOAT_EQ(view->GetBG_Ctrl(false).GetGrey(), 0.5f);
  const Vec2 seen = view->Cameras().GetCamera(false).worldToViewport(
      BattleEffects::Effect_GetBounds(view->Figures().Eny_GetEff(1)).center());
  EXPECT_NEAR(seen.x, 0.5, 0.05);
  EXPECT_NEAR(seen.y, 0.5, 0.05);
  until(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  EXPECT_FLOAT_EQ(object("Enemies/zoom").scale().x, 1);
  EXPECT_FLOAT_EQ(view->GetBG_Ctrl(false).GetGrey(), 1);
}

TEST_F(WholeBattle, ScriptsHoldItAndDecideIt) {
  EventManager& events = *EventManager::Instance();
  auto run = [&](const std::string& commands) {
    runScript(events, commands);
    btl->CalcSkl_EvtPlay();
  };
  for (const auto& [command, end] :
       {std::pair{"battle_win", BattleScene::TURN_WIN}, {"battle_lose", BattleScene::TURN_LOSE}}) {
    stand();
    // The waits in the script must hold the battle: after 0.1 it is still in the state set below,
    // and it moves on only when the script lets go.
    run("battle_effect 1 -1 3\n battle_effect_centre 3\n battle_queue_wait 90\n battle_wait 50");
    btl->m_turn_state = BattleScene::TURN_CALC_PROC_ACT_COUNT;
    wait(0.1);
    EXPECT_TRUE(btl->m_evt_keep_enable);
    EXPECT_EQ(btl->m_turn_state, BattleScene::TURN_CALC_PROC_ACT_COUNT) << "it stands still";
    until(BattleScene::TURN_CALC_PROC_GET_TURN);
    EXPECT_FALSE(btl->m_evt_keep_enable);

    run(command);
    btl->Psv_Start_ProcList(BattleScene::TURN_CALC_PROC_COMBO);  // the action goes on
    until(end, 5);
  }
}

// --- enemies that change

TEST_F(WholeBattle, StandsStillWhileAnEnemyChanges) {
  stand({{0}, {1}, {2}});
  btl->GetEny(2).SummonSetup();
  // What is to happen after the change is noted before it starts: enemy 1 dies and enemy 2, set
  // aside for summoning, comes in.
  btl->EnyChange_SetAft(BattleScene::eEnyChange_Aft::Kill, 1);
  btl->EnyChange_SetAft(BattleScene::eEnyChange_Aft::Summon, 2);
  view->Change().Start(0, 5);
  // Asked for while the change is still on. That no ally has taken a turn when it ends shows that
  // the request was held back.
  btl->RequestTurnChange(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  stepUntil([&] { return !view->IsStaging(); });
  EXPECT_EQ(btl->GetAly(0).GetTurnCnt() + btl->GetAly(2).GetTurnCnt(), 0);
  EXPECT_EQ(btl->GetEny(0).GetID(), 5);
  EXPECT_EQ(player(view->Figures().Eny_GetEff(0)).data->name(),
            BattleEffects::Effect_GetPath(data->Eny_GetEff(5)));
  EXPECT_FALSE(btl->GetEny(1).IsAlive());
  EXPECT_EQ(player(view->Figures().Eny_GetEff(1)).opacity, 0);
  EXPECT_TRUE(btl->GetEny(2).IsAlive());
}

TEST_F(WholeBattle, AChangeEndsWithItsBattle) {
  stand();
  view->Change().Start(0, 5);
  wait(0.2);
  fight({{1}});
  // Long enough for the old change to have finished. If it lived on, it would turn the new enemy 1
  // into 5.
  wait(3);
  EXPECT_EQ(btl->GetEny(0).GetID(), 1);
}

TEST_F(WholeBattle, TheLureTurnsOutToBeTheShipEater) {
  fight({{LURE}});
  empower();
  fightUntil();
  EXPECT_TRUE(won());
  EXPECT_EQ(btl->GetEny(0).GetID(), SHIP_EATER);
}

TEST_F(WholeBattle, WhoWakesTheLastBossActsAgain) {
  fight({{WHALE}});
  empower();
  // With 1 HP left the next hit sets off the change, and whoever dealt it is the one remembered
  // below.
  btl->GetEny(0).Sts_HP_Set(1);
  fightUntil([&] { return view->IsStaging(); });
  ASSERT_TRUE(view->IsStaging());
  const Chr_Root& waker = btl->GetActer();
  const int turns = waker.GetTurnCnt();
  fightUntil([&] { return !view->IsStaging(); });
  EXPECT_EQ(btl->GetEny(0).GetID(), WHALE_AWAKE);
  EXPECT_EQ(view->Windows().Eny_GetUI(0).HP_GetCurVal(), btl->GetEny(0).Sts_HP_GetMax());
  EXPECT_EQ(player(view->Figures().Eny_GetEff(0)).opacity, 1);
  fightUntil([&] { return waker.GetTurnCnt() > turns; });
  EXPECT_GT(waker.GetTurnCnt(), turns);
  // The waker's extra turn may already have beaten the boss, so its figure may be gone if the
  // battle is won.
  EXPECT_TRUE(player(view->Figures().Eny_GetEff(0)).opacity == 1 || won());
  fightUntil();
  EXPECT_EQ(btl->m_turn_state, BattleScene::TURN_WIN_LAST_BOSS) << "which shows no board";
}

// --- the ways in and out

class BattleWays : public WholeBattle {
 protected:
  // Walks over the flats until enemies come.
  void meet() {
    enter("D00_A_干潟");
    listen();
    characters->m_encnt_one_step_encnt = true;
    hold("Left");
    stepUntil([&] { return MapScene::Live()->GetTurnState() == MapScene::TURN_BTL; }, 10);
    letGo("Left");
    // Taken after the key is released and before the battle loads, as the place to come back to.
    place = leader();
    await();
  }
  void await() {
    // Both halves are needed: on a retry the old battle has to be gone first, or its view would be
    // taken for the new one.
    stepUntil([&] { return !btl && BattleView::Live(); });
    view = BattleView::Live();
    btl = &view->Battle();
    until(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  }
  Vec2 place;
};

TEST_F(BattleWays, LeadFromTheMapAndBackToWhereThePartyStood) {
  meet();
  fightUntil();
  ASSERT_TRUE(won());
  // Taps through the boards after the victory until the battle is gone, with a limit so that a
  // board that never closes cannot hang the test.
  for (int taps = 0; btl && taps < 100; ++taps) {
    tap(Screen::size() / 2);
    wait(0.3);
  }
  ready();
  EXPECT_EQ(leader(), place);
  EXPECT_FALSE(EffectManager::Instance()->GetEffectObject(0, eCtrl::Btl));
  // Standing in the right place is not enough; the party has to obey the keys again.
  hold("Right");
  stepUntil([&] { return leader() != place; }, 2);
}

TEST_F(BattleWays, ARetryMeetsTheSameEnemiesAndKeepsNothing) {
  meet();
  auto enemies = [&] {
    std::vector<int> ids;
    for (const auto& eny : btl->m_enys) ids.push_back(eny->GetID());
    return ids;
  };
  const std::vector<int> before = enemies();
  const int hp = btl->GetAly(0).Sts_HP_Get();
  btl->GetAly(0).Sts_HP_Set(1);
  // Set before the retry so that the enemies are taken over and not drawn again. The HP of 1 set
  // above must not come along.
  cache->m_encnt_eny_id_use = true;
  btl->GotoBtl();
  await();
  EXPECT_EQ(enemies(), before);
  EXPECT_EQ(btl->GetAly(0).Sts_HP_Get(), hp);
}

TEST_F(BattleWays, TheTitleBringsBackTheLastSave) {
  meet();
  const int hp = save->Chr_GetLeftHP(0);
  // Changed in memory only, so going to the title has to load the saved value over it.
  save->Chr_SetLeftHP(0, 1);
  btl->GotoTitle(false);
  stepUntil([] { return UserSceneManager::Instance()->m_now_open_scene == eUserSceneKind::Title; });
  EXPECT_EQ(save->Chr_GetLeftHP(0), hp);
}

}  // namespace
