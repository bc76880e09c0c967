/*
 * Measures whether what the player earns or buys pays off in battle, and how soon a fight begins.
 * Some cases read damage or stats straight from the battle and the save, one plays whole fights
 * turn by turn and compares what the enemy loses, and one only combines table entries. Where
 * chance plays a part, the random source is replayed or seeded again before each measurement, so
 * that two results differ by what is being tested.
 */
#include <set>

#include "data/battle_rules.h"
#include "engine/base/random.h"
#include "support/fight_test.h"

// What the player of the sample game pays for helps him.
namespace {
using B = BattleScene;
using Type = SaveDataManager::eItem_Type;
using eBuf = Util_Game::eBuf;
using eVnk_Sts = PlayerState::eVnk_Sts;
using eItemEff = Util_Game::eItemEff;

enum { Ebb, Ember, Nacre };
enum { OldBell, Stoker, Nautilus, Deepwater, Kelpcrab, PlumKiln, Sunfish, Rustclaw, Lampeye };
enum { PotCrab = 1, PlankBoar = 6, IronDiver = 14, ReefBoar, LampDiver = 21, ShipEater = 26 };

class Worth : public FightTest {
 protected:
  // Rides that machine alone, at that level and in full repair.
  void ride(int id, int varnek, int level) {
    // party() also empties the other places, so strength() finds this rider at place 0.
    party({id});
    save->m_chr_sh(id, SaveDataManager::CHR_SH_LV) = static_cast<int16_t>(level);
    // Qualified, because the ride() of this class hides the one it builds on.
    FightTest::ride(id, varnek);
    save->Vnk_Recovery(varnek, 100, false);
  }
  // How much its cannon does to that enemy before it breaks, all in all.
  double strength(int enemy) {
    // Built at each call instead of taken from the running battle, since the remodelling test
    // changes the save between two calls while the fight stays open.
    Chr_Aly aly(true, 0, save->Party_GetChrIDSpecOrder(0, false));
    Chr_Eny& eny = btl->GetEny(0);
    EXPECT_EQ(eny.GetID(), enemy);
    // Sets both random numbers anew before each hit, so that the hit given and the hit taken are
    // computed under the same luck, and skips the dodge.
    auto hit = [&](Chr_Root& user, Chr_Root& tgt, int weapon) {
      constexpr double AVERAGE = 95, NOT_CRITICAL = 99;
      Random::shared().replay({AVERAGE, NOT_CRITICAL});
      return Chr_Root::Calc_Dmg_Val(*btl, user, tgt,
                                    {.pow = 100, .skip_dodge = true, .atk_add = weapon})
          .dmg;
    };
    // Damage per hit, times speed, times the hits that can be endured. With 40 dealt, speed 10,
    // 200 BP and 20 taken this is 40 * 10 * 200 / 20 = 4000. The leading 1.0 makes it a division
    // of doubles, so small gains aren't cut off.
    return 1.0 * hit(aly, eny, aly.Get_MainWeapon().GetAttack()) * aly.Sts_Spd_Get(*btl) *
           aly.Sts_BP_GetMax() / hit(eny, aly, 0);
  }
};

// Nine machines, three kinds and two level counts make 54 comparisons, each against the same
// machine without remodelling.
TEST_F(Worth, RemodellingMakesEveryMachineStrongerWhereOneGetsIt) {
  struct Case {
    int rider, varnek, level, enemy;
  };
  for (const Case& c : {Case{Ebb, OldBell, 1, PotCrab},
                        {Ember, Stoker, 1, PotCrab},
                        {Ember, Nautilus, 5, PlankBoar},
                        {Ebb, Kelpcrab, 6, PlankBoar},
                        {Nacre, Deepwater, 9, IronDiver},
                        {Ember, PlumKiln, 12, ReefBoar},
                        {Nacre, Sunfish, 12, ReefBoar},
                        {Ebb, Rustclaw, 12, ReefBoar},
                        {Ebb, Lampeye, 16, LampDiver}}) {
    ride(c.rider, c.varnek, c.level);
    fight({{c.enemy}});
    const double before = strength(c.enemy);
    for (int kind : {eVnk_Remodel_Type::ATK, eVnk_Remodel_Type::DEF, eVnk_Remodel_Type::SPD})
      for (int levels : {1, 3}) {
        save->Vnk_SaveRemodelLevel(c.varnek, kind, levels);
        EXPECT_GT(strength(c.enemy), before)
            << levels << " levels of kind " << kind << " on " << data->Vnk_GetName(c.varnek);
        // Back to 0 after each measurement, or the kinds would add up: DEF at level 1 would be
        // measured on top of ATK at level 3.
        save->Vnk_SaveRemodelLevel(c.varnek, kind, 0);
      }
  }
}

// One shoots and the other has a claw of iron: which turns do more, those with rounds or with
// skills?
TEST_F(Worth, ARoundThatIronFollowsIsWorthItsTurn) {
  constexpr int CYCLES = 5, LEVEL = 12, FIRE = 52, FROST = 53;
  // Plays one fight in which both members attack CYCLES times, and returns the hit points that the
  // enemy lost. A round of -1 leaves the shooter to the automatic choice; any other value is the
  // row of the material that he fires each time.
  auto damage = [&](int round) {
    // Every run starts from the same seed, so the three results can be compared.
    Random::shared().seed(1);
    party({Ebb, Nacre});
    for (auto [id, varnek] : {std::pair{Ebb, OldBell}, {Nacre, Deepwater}}) {
      save->m_chr_sh(id, SaveDataManager::CHR_SH_LV) = LEVEL;
      FightTest::ride(id, varnek);
    }
    save->Item_Add(Type::Matl, FIRE, CYCLES);
    save->Item_Add(Type::Matl, FROST, CYCLES);
    fight({{ShipEater}});
    // The loop below ends only when both have made all their attacks, so neither may fall before
    // that.
    for (auto& aly : btl->m_alys) aly->m_g_bp_def = aly->m_g_bp_max = 30000;
    const int before = btl->GetEny(0).m_hp;
    // Indexed by shoots: turns[1] counts the attacks of the shooter, turns[0] those of the other.
    for (int turns[2]{}; turns[0] < CYCLES || turns[1] < CYCLES;) {
      until(B::TURN_CMD);
      auto& aly = static_cast<Chr_Aly&>(btl->GetActer());
      const bool shoots = aly.GetID() == Ebb;
      // Whoever is ahead guards until the other has caught up. If the shooter has attacked once
      // and the other not yet, his next turn is a guard; the counts never differ by more than one,
      // however fast either is.
      const bool waits = turns[shoots] > turns[!shoots] || turns[shoots] == CYCLES;
      auto attack = [&](int act, int skl) {
        btl->Calc_SetChrAct_Atk(aly, skl, B::ActIsNormal(act), false, 0, act);
      };
      if (waits) {
        btl->Calc_SetChrAct_Guard(aly);
      } else if (!shoots) {
        attack(B::eAct::Attack_Main, aly.Get_MainWeapon().GetSkillID());
      } else if (round == -1) {
        btl->Calc_SetChrAct_Auto(aly);
      } else {
        aly.Set_Magazine({round});
        attack(B::eAct::Attack_Special, btl->Matl_GetSklID(round));
      }
      // A turn spent on guard isn't counted.
      turns[shoots] += !waits;
      btl->Calc_Initialize();
      btl->RequestTurnChange(B::TURN_CALC_PROC_PREV);
      // Waits until the command state is left; otherwise until() at the top of the loop would find
      // the same turn again and count it twice.
      stepUntil([&] { return btl->m_turn_state != B::TURN_CMD; });
    }
    // The last attack has to play out before the loss is read.
    until(B::TURN_CMD);
    return before - btl->GetEny(0).m_hp;
  };
  const int plain = damage(-1);
  EXPECT_GT(damage(FIRE), plain);
  EXPECT_GT(damage(FROST), plain);
}

// With rounds of the terminal, and with what the guns and stones of the game do.
TEST_F(Worth, EveryComboThatTheHelpExplainsCanBeMade) {
  std::set<int> elements;
  // Only guns with a price above 0 count; the set keeps each of their elements once.
  for (int gun = 0; gun < data->Eqp_GetArrayLength(Type::Wpn_G); ++gun)
    if (data->Eqp_GetBuy(Type::Wpn_G, gun) > 0) elements.insert(data->WpnG_GetElem(gun));
  std::set<int> made;
  for (int round = 0; round < data->m_matl.len(); ++round) {
    // Materials of category 2 are the ones taken as rounds here.
    if (data->Matl_GetCategory(round) != 2) continue;
    const int effect = data->Skl_Eff_GetType(data->Matl_GetSklID(round), 0);
    for (int elem : elements)
      if (const int combo = B::FindCombo(elem, eSklEff_Ext::GetBufType(effect, 0)); combo != -1)
        made.insert(combo);
  }
  // Several guns and rounds may lead to the same combo; the set counts it once.
  EXPECT_EQ(made.size(), 6u);
}

// Nobody fights on foot once he has a machine.
TEST_F(Worth, AllThatShopsSellForPeopleHelpsARider) {
  ride(Ebb, OldBell, 9);
  auto stats = [&] {
    std::vector<int> values;
    for (int sts : {eVnk_Sts::BP, eVnk_Sts::ATK, eVnk_Sts::CR, eVnk_Sts::CR_AT})
      values.push_back(save->Vnk_Sts_GetVal(OldBell, sts));
    return values;
  };
  // Effects that count as help although the four values of stats() needn't show them.
  const std::set<int> always{eItemEff::Elem_Rst, eItemEff::Buf_Rst, eItemEff::Exp, eItemEff::Gold,
                             eItemEff::Drop};
  const std::string none = data->Eqp_GetEff_Name(Type::Core, 0, 0);
  constexpr int SHOPS = 8;
  for (int kind : {Type::Wpn, Type::Armr, Type::Ring}) {
    std::vector<int> sold;
    for (int shop = 0; shop < SHOPS; ++shop) data->Shop_GetItemIDs(shop, kind, sold);
    EXPECT_FALSE(sold.empty());
    for (int id : sold) {
      const int item = data->Item_GetArrP(id);
      SCOPED_TRACE(data->Item_GetName(id));
      // Taken off first, so that the values before are those without any item of this kind. What
      // was put on for an earlier kind stays on in both measurements.
      save->Chr_SetEqp(Ebb, kind, -1);
      const std::vector<int> before = stats();
      save->Chr_SetEqp(Ebb, kind, save->Item_Add(kind, id, 1));
      // Vectors compare by their first difference, so the order in stats() ranks the values: {100,
      // 20, 5, 150} beats {100, 18, 9, 150}, although the third value is lower.
      bool helps = stats() > before;
      for (int slot : {0, 1}) {
        const int effect = data->Eqp_GetEff(kind, item, slot);
        helps = helps || always.contains(effect);
        // An effect also needs a name of its own, other than the one read into none above.
        EXPECT_TRUE(effect == eItemEff::None || data->Eqp_GetEff_Name(kind, item, slot) != none);
      }
      EXPECT_TRUE(helps);
    }
  }
}

// Habits that never change need no caption.
TEST_F(Worth, AFightAgainstSnailsBeginsSoon) {
  constexpr int SNAIL = 0, SLOWEST = 0;
  constexpr double SECONDS = 7;
  party({Ebb, Ember});
  FightTest::ride(Ebb, OldBell);
  FightTest::ride(Ember, Stoker);
  save->Sys_SetBtlSpd(SLOWEST);
  enter("D00_A_干潟", 0);
  listen();
  cache->SetEncntTbl(-1, 0, false, false, false, 0);
  // Clears the drawn enemies and puts one snail into each of the first two groups.
  std::fill(cache->m_encnt_eny.begin(), cache->m_encnt_eny.end(), -1);
  for (int snail : {0, 1}) cache->m_encnt_eny(snail, 0, 0) = SNAIL;
  cache->m_encnt_eny_id_use = true;
  // Game time, which only stepping moves, so a slow computer doesn't break the limit.
  const double step = Time::now();
  MapScene::Live()->Btl_StartProc(false, false);
  stepUntil([] { return BattleView::Live(); });
  // The fight starts from the map and not through fight(), so btl has to be set here before
  // until() reads it.
  btl = &BattleView::Live()->Battle();
  until(B::TURN_CMD);
  EXPECT_LT(Time::now() - step, SECONDS);
}
}  // namespace
