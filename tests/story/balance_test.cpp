#include "engine/engine.h"
#include "support/fight_test.h"

// The bosses of the sample game against the party that a player brings who neither grinds nor
// strays from the way.
namespace {

enum { Ebb, Ember, Nacre, Bolla };
enum { OldBell, Stoker, Deepwater = 3 };
enum { Own = -1, StoveCore = 401, TwinCore, DeepCore, CardMind = 501 };
enum { Bosses = 20, Story };

struct Member {
  int id, varnek, core = Own, cpu = Own;
};
struct Boss {
  const char* name;
  int group, formation, level;
  std::vector<Member> party;
};

const std::vector<Member> LATE_PARTY = {{Ebb, OldBell, TwinCore, CardMind},
                                        {Ember, Stoker, DeepCore, CardMind},
                                        {Nacre, Deepwater, DeepCore},
                                        {Bolla, -1, TwinCore}};
const Boss BOSSES[] = {
    {"ShipEater",
     Story,
     3,
     9,
     {{Ebb, OldBell}, {Ember, Stoker, StoveCore}, {Nacre, Deepwater}, {Bolla, -1}}},
    {"Tidewarden", Story, 5, 15, LATE_PARTY},
    {"Whale", Bosses, 7, 18, LATE_PARTY},
};

class Balance : public FightTest, public testing::WithParamInterface<Boss> {
 protected:
  using Type = SaveDataManager::eItem_Type;

  // These battles last minutes, and their rules don't count frames.
  Balance() { Screen::setFramesPerSecond(15); }

  void fitOutBolla(const Member& member, int level, bool skills) {
    constexpr int CORE_SLOT = 2, STONE_SLOT = 4, JOINS_AT = 3, POINTS_A_LEVEL = 2, STATS = 3;
    for (int stat = 0; stat < STATS; ++stat)
      save->Rock_SetSts_Level((level - JOINS_AT) * POINTS_A_LEVEL / STATS, stat);
    if (member.core != Own)
      save->Chr_SetEqp(Bolla, CORE_SLOT, save->Item_Add(Type::Core, member.core, 1));
    if (!skills) save->Chr_SetEqp(Bolla, STONE_SLOT, -1);
    save->Chr_SetLeftHP(Bolla, save->Chr_GetMaxHP(Bolla));
  }
  void fitOutRider(const Member& member, bool skills) {
    ride(member.id, member.varnek);
    for (auto [type, part] : {std::pair{Type::Core, member.core}, {Type::CPU, member.cpu}})
      if (part != Own)
        save->Vnk_SetEqp(member.varnek, type, save->Item_Add(type, part, 1), true, 0);
    for (int slot = 0; !skills && slot < SaveDataManager::VNK_SH_IDEA_LEN; ++slot)
      save->Vnk_SetEqp(member.varnek, Type::Idea, -1, true, slot);
    save->Vnk_Recovery(member.varnek, 100, false);
  }

  // On automatic. Without their stones the machines can do nothing but attack.
  bool wins(bool skills) {
    const Boss& boss = GetParam();
    EventManager::Instance()->DeleteAllEventer();
    save->Priv_Initialize(false);
    save->Sys_SetBtlSpd(2);
    for (const Member& member : boss.party) {
      save->m_chr_sh(member.id, SaveDataManager::CHR_SH_LV) = static_cast<int16_t>(boss.level);
      save->Chr_SetEntry(member.id, false);
      save->Party_Entry(member.id, false);
      member.id == Bolla ? fitOutBolla(member, boss.level, skills) : fitOutRider(member, skills);
    }
    fight(data->Encnt_Tbl_GetArrNumFromCtrlAndID(boss.group, boss.formation));
    fightUntil();
    return won();
  }
  bool winsTwoOfThree(bool skills) {
    const bool first = wins(skills);
    return wins(skills) == first ? first : wins(skills);
  }
};

TEST_P(Balance, SkillsWinAndAttacksAloneLose) {
  EXPECT_TRUE(winsTwoOfThree(true));
  EXPECT_FALSE(winsTwoOfThree(false));
}

INSTANTIATE_TEST_SUITE_P(Story, Balance, testing::ValuesIn(BOSSES),
                         [](const auto& info) { return info.param.name; });
}  // namespace
