/*
 * Sets the fields of a battle by hand and checks what its end writes to the save, how requests of
 * scripts are queued and worked off, and how enemies leave and arrive through a change. No fight
 * has to be run first: a test adds its fighters, prepares the state and calls the method in
 * question. Save and battle are separate stores here, so a value has to be written over before the
 * save shows it.
 */
#include "battle/battle_test.h"

namespace {

class BattleEnd : public BattleTest {
 protected:
  BattleEnd() { join({0, 1}); }
};

TEST_F(BattleEnd, KeepsWhatIsLeftOnce) {
  Chr_Aly &fallen = ally(0), &rider = ally(1);
  save.Vnk_SetEntry(2, 0, 5, 5);
  save.Vnk_Ride(2, 1, false, false);
  fallen.m_hp = 0;
  rider.m_hp = 70;
  rider.m_g_id = 2;
  rider.m_g_is_break = true;
  rider.m_g_bp_def = 0;
  btl.m_btl_spd_cnt = 2;
  save.Item_SetCnt(Item::Matl, 4, 3);
  btl.m_matl_normal = {{4, 3, 0, 0}};
  btl.Matl_Sub(4, 1);
  save.Matl_Add(4, 5);  // from a script
  btl.Save_All();
  // Runs after Save_All, and the one piece used still counts once: 3 + 5 - 1 = 7. Overwriting the
  // save with the battle's own count would lose the 5.
  btl.Matl_SaveAll();
  EXPECT_EQ(save.Chr_GetLeftHP(0), 1);
  EXPECT_EQ(save.Chr_GetLeftHP(1), 70);
  EXPECT_EQ(save.Vnk_GetMapID(2), ConstantName::VNK_GARRAGE_ID);
  EXPECT_EQ(save.Chr_GetVarnekID(1), -1);
  EXPECT_EQ(save.Sys_GetBtlSpd(), 2);
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 4), 7) << "what was used is taken off once";

  btl.Save_StatusData(fallen, true);
  EXPECT_EQ(save.Chr_GetLeftHP(0), 100) << "his level has risen";
  // With this set, passing true no longer refills the HP, so the rider stays at 70.
  btl.m_save_finished = true;
  btl.Save_StatusData(rider, true);
  EXPECT_EQ(save.Chr_GetLeftHP(1), 70);
}

TEST_F(BattleEnd, TakesALostRing) {
  Chr_Aly& aly = ally(0);
  save.Item_SetCnt(Item::Ring, 3, 1);
  save.Chr_SetEqp(0, 2, 3);
  btl.Save_StatusData(aly, false);
  EXPECT_EQ(save.Item_GetCnt(Item::Ring, 3), 1);
  // Until this is set, saving leaves the ring both owned and equipped.
  aly.m_item_ring_lost = true;
  btl.Save_StatusData(aly, false);
  EXPECT_EQ(save.Item_GetCnt(Item::Ring, 3), 0);
  EXPECT_EQ(save.Chr_Eqp_GetID(0, 2), -1);
}

// --- what scripts ask for

using K = cEvtKeep;

TEST_F(BattleEnd, ScriptsAreWorkedOffInOrder) {
  EXPECT_EQ(btl.EvtKeep_Register(K::EVT_KEEP_WAIT, 150, true, 0, -1), 0);
  EXPECT_EQ(btl.EvtKeep_Register(K::EVT_KEEP_TALK, -1, true, 0, -1), 1);
  EXPECT_TRUE(btl.Talk_Upd());
  // The 150 asked for becomes 1.5, so the request counts in hundredths.
  EXPECT_FLOAT_EQ(btl.m_evt_keep_wait_timer, 1.5f);
  btl.m_btl_spd_cnt = 1;
  EXPECT_FALSE(btl.m_evt_keeps[0].m_enable);
  int frames = 0;
  for (; btl.m_evt_keeps[1].m_enable; ++frames) {
    step();
    // Put back in each round, so that Talk_Upd meets the same state whatever step() has done.
    btl.m_turn_state = BattleScene::TURN_FINISH_AFTER;
    btl.Talk_Upd();
  }
  EXPECT_GT(frames, 5);
  while (btl.Talk_Upd()) {
  }
  EXPECT_FALSE(btl.m_evt_keep_enable);

  for (int i = 0; i < K::EVT_KEEP_LENGTH; ++i)
    EXPECT_EQ(btl.EvtKeep_Register(K::EVT_KEEP_TALK, -1, true, 0, -1), i);
  // Places freed at the front aren't given out again while the last one is taken, which keeps a
  // later request from overtaking earlier ones.
  for (int i = 0; i < 3; ++i) btl.m_evt_keeps[i].m_enable = false;
  EXPECT_EQ(btl.EvtKeep_Register(K::EVT_KEEP_TALK, -1, true, 0, -1), -1);
}

TEST_F(BattleEnd, EffectsOfOneChainStartTogether) {
  for (int chain : {-1, 0, 0, 3}) btl.EvtKeep_Register(K::EVT_KEEP_EFF, 5, true, -1, chain);
  btl.EvtKeep_Register(K::EVT_KEEP_TALK, -1, true, 0, -1);
  auto left = [&] {
    int count = 0;
    for (const K& item : btl.m_evt_keeps) count += item.m_enable;
    return count;
  };
  // Five requests wait. The first push takes the one with chain -1 alone, the second takes 0, 0
  // and 3 together, and the third takes the talk.
  for (int count : {4, 1, 0}) {
    EXPECT_TRUE(btl.EvtKeep_Push());
    EXPECT_EQ(left(), count);
  }
  EXPECT_FALSE(btl.EvtKeep_Push());
}

TEST_F(BattleEnd, EnemiesGoAndComeWithAChange) {
  using Aft = BattleScene::eEnyChange_Aft;
  for (int id : {1, 2, 1, 1, 3}) enemy(id);
  btl.GetEny(0).SetDeath();
  btl.GetEny(4).SummonSetup();
  // Slot 0 also holds an enemy 1 but is dead already, so the two requests fall to slots 2 and 3.
  // Nobody answers to 9.
  for (int id : {1, 1, 9}) btl.EnyChange_SetAft(Aft::Kill, id);
  for (int id : {2, 3, 3}) btl.EnyChange_SetAft(Aft::Summon, id);  // the last has no place
  EXPECT_EQ(btl.EnyChange_Kill(), (std::vector{2, 3}));
  EXPECT_FALSE(btl.EnyChange_IsAft(Aft::Kill));
  EXPECT_TRUE(btl.EnyChange_IsAft(Aft::Summon));
  EXPECT_EQ(btl.EnyChange_Summon(), std::vector{4}) << "who stands there can't come";
  EXPECT_FALSE(btl.EnyChange_IsAft(Aft::Summon));
}

}  // namespace
