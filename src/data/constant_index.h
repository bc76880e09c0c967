#pragma once

// The rows of the table of constants, by which the rules are tuned.
struct ConstantIndex {
  enum : int {
    CONST_HP_RATE,
    CONST_INTELI_DIVIDE,
    CONST_DEF_CONST,
    CONST_DEF_DIVIDE,
    CONST_ELEC_RATE = 5,
    CONST_FIRE_RATE,
    CONST_FREEZE_RATE,
    CONST_JAMMING_RATE,
    CONST_ACID_RATE,
    CONST_AUTO_RECOVERY_RATE,
    CONST_ATK_BUF_RATE,
    CONST_DEF_BUF_RATE,
    CONST_SPD_BUF_RATE,
    CONST_CR_BUF_RATE,
    CONST_MELT_BOSS,
    CONST_ENDURANCE_LIMIT_UP,
    CONST_SPARK,
    CONST_MELT_NORMAL,
    CONST_BREAK,
    CONST_EXPLOSION,
    CONST_ROCK_CPU_ATK,  // then defence and speed
    CONST_ROCK_POINT = 24,
    CONST_ROCK_MAG_ADD,
    CONST_ROCK_MAG_ADD_INTERVAL,
    CONST_ROCK_COST_ADD,
    CONST_ENC_RATE_VERY_LOW_MIN,      // then its maximum, and such a pair for each further rate
    CONST_GAME_START_ITEM_ID_1 = 38,  // then its count, and two more such pairs
    CONST_OIL_RATE = 44
  };
};
