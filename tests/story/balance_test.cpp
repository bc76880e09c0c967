#include "engine/engine.h"
#include "support/fight_test.h"

// The bosses of the sample game against the party that a player brings who neither grinds nor
// strays from the way.
namespace {

enum { Ebb, Ember, Nacre, Bolla, Pim = 5 };
enum { OldBell, Stoker, Deepwater = 3, Lampeye = 8 };
enum {
  Own = -1,
  StoveCore = 401,
  TwinCore,
  DeepCore,
  SeaHeart = 405,
  CardMind = 501,
  HarbourMaster = 504,
  DeepThought
};
enum { Bosses = 20, Story };

struct Member {
  int id, varnek, core = Own, cpu = Own;  // varnek -1: on foot
};
// Automatic battle has no eye for how a machine fares; a careful player mends it in time.
enum class Play { OnlyAttacks, Automatic, Careful };
struct Boss {
  const char* name;
  std::optional<Play> too_little;
  Play enough;
  int group, formation, level;
  std::vector<Member> party;
};

const std::vector<Member> LATE_PARTY = {{Ebb, OldBell, TwinCore, CardMind},
                                        {Ember, Stoker, DeepCore, CardMind},
                                        {Nacre, Deepwater, DeepCore},
                                        {Bolla, -1, TwinCore}};
// With all that the chests on the way hold.
const std::vector<Member> BEST_PARTY = {{Ebb, Lampeye},
                                        {Ember, Stoker, DeepCore, DeepThought},
                                        {Nacre, Deepwater, TwinCore, HarbourMaster},
                                        {Bolla, -1, SeaHeart}};
const Boss BOSSES[] = {
    // The first one falls also to whoever has bought nothing yet.
    {"Sedge",
     {},
     Play::Automatic,
     Story,
     2,
     4,
     {{Ebb, OldBell}, {Ember, Stoker}, {Bolla, -1}, {Pim, -1}}},
    {"ShipEater",
     Play::OnlyAttacks,
     Play::Automatic,
     Story,
     3,
     9,
     {{Ebb, OldBell}, {Ember, Stoker, StoveCore}, {Nacre, Deepwater}, {Bolla, -1}}},
    {"Tidewarden", Play::OnlyAttacks, Play::Automatic, Story, 5, 15, LATE_PARTY},
    {"Whale", Play::Automatic, Play::Careful, Bosses, 7, 18, BEST_PARTY},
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
    if (member.varnek == -1) return save->Chr_SetLeftHP(member.id, save->Chr_GetMaxHP(member.id));
    ride(member.id, member.varnek);
    for (auto [type, part] : {std::pair{Type::Core, member.core}, {Type::CPU, member.cpu}})
      if (part != Own)
        save->Vnk_SetEqp(member.varnek, type, save->Item_Add(type, part, 1), true, 0);
    for (int slot = 0; !skills && slot < SaveDataManager::VNK_SH_IDEA_LEN; ++slot)
      save->Vnk_SetEqp(member.varnek, Type::Idea, -1, true, slot);
    save->Vnk_Recovery(member.varnek, 100, false);
  }

  // Has whoever acts next use a stone where it counts. The rest is left to automatic battle.
  void think() {
    using eType = Util_Game::eSkl_Type;
    constexpr int SKILL = 2;
    constexpr float HURT = 0.5f;
    float weakest = 1;
    bool guarded = true;
    for (const auto& aly : btl->m_alys) {
      if (!aly->IsAlive()) continue;
      weakest = std::min(weakest, aly->Sts_Body_GetRate());
      guarded = guarded && aly->Buf_Enable(Util_Game::eBuf::Def_Buf);
    }
    for (const auto& aly : btl->m_alys) {
      aly->ResetActFix();
      const bool guards = !guarded && aly->IsRock();
      const int type = weakest <= HURT ? eType::Heal : guards ? eType::Assist : -1;
      const int stone = type == -1 ? -1 : aly->Skl_GetUsableSklID(*btl, type, false, false);
      if (stone != -1) aly->SetActFix(SKILL, stone);
    }
  }

  bool wins(Play play) {
    const Boss& boss = GetParam();
    const bool skills = play != Play::OnlyAttacks;  // those lie in the stones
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
    fightUntil([&] {
      if (play == Play::Careful) think();
      return false;
    });
    return won();
  }
  // Of enough fights that luck hardly counts.
  bool winsMost(Play play) {
    constexpr int MOST = 5;
    int won = 0, lost = 0;
    while (won < MOST && lost < MOST) ++(wins(play) ? won : lost);
    return won == MOST;
  }
};

TEST_P(Balance, AsksForSomethingAndNoMore) {
  EXPECT_TRUE(winsMost(GetParam().enough));
  if (GetParam().too_little) {
    EXPECT_FALSE(winsMost(*GetParam().too_little));
  }
}

INSTANTIATE_TEST_SUITE_P(Story, Balance, testing::ValuesIn(BOSSES),
                         [](const auto& info) { return info.param.name; });
}  // namespace
