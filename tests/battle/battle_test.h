#pragma once
#include "battle/battle_scene.h"
#include "data/load_data_manager.h"
#include "engine/base/random.h"
#include "progress/progress_test.h"

// A battle without a screen, to which fighters are added by hand. It doesn't run until the test
// steps.
class BattleTest : public ProgressTest {
 protected:
  using eBuf = Util_Game::eBuf;
  using eEff = Util_Game::eSkl_Eff;
  using eSts = Util_Game::eSkl_Eff_FlgSts;

  BattleTest() {
    fillTable(data.m_eny, std::vector<TableRow>(10, {{"name", "Wolf"}, {"hp", 100}}));
    constants({});
  }

  // Percentages and divisors of the rules, by their numbers.
  void constants(const std::map<int, int>& values) {
    std::vector<TableRow> rows(45);
    for (auto [id, value] : std::map<int, int>{{1, 100},  // divides intelligence
                                               {LoadDataManager::CONST_DEF_CONST, 100},
                                               {LoadDataManager::CONST_DEF_DIVIDE, 2}})
      rows[id] = {{"value", value}};
    for (auto [id, value] : values) rows[id] = {{"value", value}};
    fillTable(data.m_const, rows);
  }
  void draws(std::vector<double> results) { Random::shared().replay(std::move(results)); }
  size_t drawsLeft() const { return Random::shared().replaysLeft(); }

  Chr_Aly& ally(int id) {
    save.Chr_SetEntry(id, false);
    auto& chr = *btl.m_alys.emplace_back(std::make_unique<Chr_Aly>(true, btl.m_aly_cnt++, id));
    chr.m_hp = chr.m_hp_max = 100;
    return chr;
  }
  Chr_Eny& enemy(int id, int platoon = 0) {
    Chr_Eny::Encounter none;
    std::fill(none.begin(), none.end(), -1);
    auto& chr = *btl.m_enys.emplace_back(
        std::make_unique<Chr_Eny>(false, btl.m_eny_cnt++, id, none, 0, 0, platoon));
    return chr;
  }
  // Puts an ally on a machine of so many BP.
  static void ride(Chr_Aly& aly, int bp) {
    aly.m_g_id = 0;
    aly.m_g_is_ride = true;
    aly.m_g_bp_def = aly.m_g_bp_max = bp;
  }
  // A lasting effect on one fighter.
  void lasting(const Chr_Root& tgt, int sts, int val, int eff = eEff::C_Sts) {
    btl.PsvFlg_Add({.m_tgt_aly = tgt.IsAly(),
                    .m_tgt_p = tgt.GetChrP(),
                    .m_eff = eff,
                    .m_val_1 = sts,
                    .m_val_2 = val});
  }
  // Gives a status effect that nothing resists.
  bool give(Chr_Root& tgt, int buf, int turns, const Chr_Root::sBufSet& set = {}) {
    return tgt.Buf_Add(btl, buf, turns + Chr_Root::BUF_RST_SKIP, set);
  }

  BattleScene& btl = Object::create("battle").add<BattleScene>();
};
