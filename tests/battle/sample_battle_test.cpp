/*
 * Runs a whole battle with the real tables of the sample game, to catch what the tests with
 * made-up rows can't. The fixture loads the tables, starts a new save and enters four party
 * members; fight() then sets the formation, creates the scene and steps it until its turn state
 * says that the battle is over.
 */
#include "battle/battle_scene.h"
#include "data/load_data_manager.h"
#include "engine/base/random.h"
#include "events/interpreter/event_manager.h"
#include "frame/effects/effect_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "support/game_test.h"

namespace {

// Battles of the sample game, on automatic and without a screen.
class SampleBattle : public GameTest {
 protected:
  SampleBattle() {
    for (const char* group : {"Effects", "Effects_Enemy"})
      Assets::addContentFolder(contentFolder() / "groups" / group);
    // AllLoading is a routine and would load over many steps; finish() runs it to its end, before
    // the save is initialized.
    Routine tables = data.AllLoading();
    tables.finish();
    save.Share_AllInitialize();
    save.Priv_Initialize(false);
    for (int id : {0, 1, 2, 3}) {
      save.Chr_SetEntry(id, false);
      save.Party_Entry(id, false);
    }
    // A fixed seed gives the same draws in each run, so the outcome can be checked.
    Random::shared().seed(1);
  }
  BattleScene& fight(int formation) {
    // The formation goes into the cache before the scene is added.
    cache.SetEncntTbl(-1, formation, false, false, false, 0);
    BattleScene& btl = Object::create("battle").add<BattleScene>();
    // The two controllers are attached by hand, as no scene file supplies them here.
    btl.m_result_ctrl = &btl.object().add<ResultUIController>();
    btl.m_lose_ctrl = &btl.object().add<Btl_Lose>();
    stepUntil([&] { return btl.m_turn_state == BattleScene::TURN_FINISH_AFTER; }, 600);
    return btl;
  }

  Object& managers = Object::create("managers");
  EventManager& events = managers.add<EventManager>();
  LoadDataManager& data = managers.add<LoadDataManager>();
  SaveDataManager& save = managers.add<SaveDataManager>();
  UserSceneManager& scenes = managers.add<UserSceneManager>();
  UserCacheManager& cache = managers.add<UserCacheManager>();
  EffectManager& effects = managers.add<EffectManager>();
};

TEST_F(SampleBattle, IsWonOnAutomatic) {
  allowMissing({"Texture_btl_bg"});
  BattleScene& btl = fight(0);
  EXPECT_EQ(btl.GetEnyAliveCnt(), 0);
  EXPECT_GT(btl.GetAlyAliveCnt(), 0);
  EXPECT_EQ(btl.GetDeadEnyLength(), btl.m_eny_cnt);
  int turns = 0;
  btl.ForAll([&](const Chr_Root& chr) { turns += chr.GetTurnCnt(); });
  EXPECT_GE(turns, btl.m_eny_cnt);
}

}  // namespace
