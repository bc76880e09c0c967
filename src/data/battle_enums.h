/*
 * Numbers the skills, targets, status effects, elements and equipment effects of the battle. Each
 * enum is unscoped inside a struct, so its names need the struct in front but turn into int by
 * themselves. Order counts as much as value: the battle rules test spans between two names and use
 * some values as array indexes. A value put in the middle therefore shifts its followers and
 * changes what stored numbers mean.
 */
#pragma once

// The battle's coded values, as tables and saved games hold them.
namespace Util_Game {

// Whom a skill reaches.
struct eSkl_Range {
  // Spans are tested on this order: Eny to Eny_Rnd_Plat (0 to 6) are the enemy ranges, and Human
  // and Varnek each start a run of three.
  enum Value : int {
    None = -1,
    Eny,
    Eny_All,
    Eny_Rnd,
    Eny_Grp,
    Eny_Rnd_Grp,
    Eny_Plat,
    Eny_Rnd_Plat,
    Aly,
    Aly_All,
    Aly_Rnd,
    Aly_Grp,
    Aly_Rnd_Grp,
    Aly_Plat,
    Aly_Rnd_Plat,
    Self,
    Self_Grp,
    Self_Plat,
    Human,
    Human_Rnd,
    Human_All,
    Varnek,
    Varnek_Rnd,
    Varnek_All
  };
};
struct eSkl_Type {
  // Added to the id of the first type name, so the texts have to stand in this order.
  enum Value : int { ATK, Heal, Revival, Cure, Jam, Dispel, Assist, Other };
};

// The lists of targets that the battle keeps.
struct eTgt_List {
  // Pairs of a Flg and a Proc list: 0 and 1, 2 and 3, 4 and 5.
  enum Value : int { Skl_Flg, Skl_Proc, Psv_Flg, Psv_Proc, Act_Flg, Act_Proc };
};

// Status effects. Groups of them are asked for with eBuf_Ext.
struct eBuf {
  enum Value : int {
    Stun,
    Elec,
    Fire,
    Freeze,
    Oil,
    Jamming,
    Acid,
    Bomb,
    Auto_Recovery,
    Shut_Down,
    Atk_Buf,
    Def_Buf,
    Spd_Buf,
    Forcus_Buf,
    Provocate,
    Shield,
    Plus_Block,
    Sts_Up,
    // None comes last and is 19, not -1 as in most of the other enums. Testing for a negative
    // value doesn't find it.
    Sts_Limit,
    None
  };
};
struct eBuf_Ext {
  // Starts at 130, well above the eBuf values, so a group and a single status effect never share a
  // number.
  enum Value : int {
    Plus_Buf = 130,
    Minus_DeBuf,
    Plus_Sup,
    Minus_Bad,
    Plus,
    Minus,
    Stop,
    Split_Dmg,
    Minus_StopSkip
  };
};

// What skills and passives do: A adds a status effect, B acts at once, C changes values as long as
// it lasts.
struct eSkl_Eff {
  // The A effects fill 1 to 20, the B effects start at 30, and the C effects at 100. Within the B
  // block, the heals come in fours: 30 to 33 in general, 34 to 37 for HP, 38 to 41 for BP.
  enum Value : int {
    None_0 = -1,
    None_1,
    A_Stun,
    A_Elec,
    A_Fire,
    A_Freeze,
    A_Oil,
    A_Jamming,
    A_Acid,
    A_Bomb,
    A_AutoRecovery,
    A_ShutDown,
    A_Atk_Buf,
    A_Def_Buf,
    A_Spd_Buf,
    A_Forcus_Buf,
    A_Prov,
    A_Shield,
    A_Plus_Block,
    A_Buf_Rnd,
    A_Change_Buf_Buf,
    A_Buf_TwoWhichOne,
    B_Heal = 30,
    B_Heal_Dmg,
    B_Heal_LostHP,
    B_Heal_AlyDead,
    B_HP_Heal,
    B_HP_Heal_Dmg,
    B_HP_Heal_LostHP,
    B_HP_Heal_AlyDead,
    B_BP_Heal,
    B_BP_Heal_Dmg,
    B_BP_Heal_LostBP,
    B_BP_Heal_AlyDead,
    B_Dmg = 50,
    B_Dmg_Pent,
    B_Dmg_Rate,
    B_Dmg_Blood,
    B_Dmg_HP_Break,
    B_Dmg_Fix,
    B_Dmg_Buf,
    B_Dmg_HPLine,
    B_Dmg_SameTgt,
    B_Dmg_Fix_HP,
    B_Dmg_Debuf_Disable,
    B_Dmg_Elem,
    B_Dmg_Tgt_Cnt_Rate,
    B_Dmg_Rate_Now,
    B_Death = 70,
    B_Revival,
    B_Cure,
    B_Dispel,
    B_Cure_Stop,
    B_Buf_Plus_Turn,
    B_Buf_Minus_Turn,
    B_Buf_Minus_Turn_SkipStop,
    B_Buf_LostTurn,
    B_PsvReset,
    B_Event,
    B_Event_NonView,
    B_TurnCntReset,
    B_Act_Counter_Calc = 90,
    B_Act_Counter_Calc_Kill,
    B_Act_Counter_Fix,
    B_Act_Counter_Change,
    B_Act_Counter_Absorb,
    B_Exchange_BP_ActCounter,
    B_Turn_Get,
    B_Cool_Time_Calc,
    B_Cost_Half,
    B_Chase_Rate_Add,
    // Reaches 100 only by counting on from B_Act_Counter_Calc = 90. Another B value before it
    // would move all C effects.
    C_Sts,
    C_Sts_RateUp,
    C_Sts_DeadCnt,
    C_Sts_VeilCnt,
    C_Sts_Disable,
    C_Sts_SklDup,
    C_Dmg_Absorb,
    C_Dmg_Disable,
    C_Val_Limit
  };
};
struct eSkl_Eff_Group {
  enum Value : int { None = -1, Buf, Proc, Flg };
};
// The values that a C effect changes.
struct eSkl_Eff_FlgSts {
  // AT to CR_AT (0 to 6) serve as indexes into a list of names. Rst_Stun to Rst_Bomb follow the
  // order of eBuf, 50 higher.
  enum Value : int {
    None = -1,
    AT,
    DF,
    Spd,
    Split,
    Dodge,
    CR,
    CR_AT,
    Tec,
    Inteli,
    AT_DF,
    Dmg_Cut = 20,
    Dmg_Cut_Physical,
    Dmg_Cut_Combo,
    Dmg_Limit,
    Dmg_Add,
    Rst_Elem_Fire = 30,
    Rst_Elem_Normal = 35,
    Rst_Stun = 50,
    Rst_Elec,
    Rst_Fire,
    Rst_Freeze,
    Rst_Oil,
    Rst_Jamming,
    Rst_Acid,
    Rst_Bomb,
    Rst_Dmg_Buf = 60,
    Rst_Plus_Block,
    Rst_Heal_Block,
    Rst_Weak,
    Rst_Stop,
    Rst_Split,
    Rst_Death
  };
};

struct eElem {
  // Indexes the element names from Normal on; None lies outside them.
  enum Value : int { None = -1, Normal, Fever, Water, Iron, Magnetic };
};

// Effects of worn equipment.
struct eItemEff {
  // From HP on, the value is the row in the table of equipment texts, so a new effect needs a row
  // at the same place.
  enum Value : int {
    None = -1,
    HP,
    HP_Rate,
    BP,
    BP_Rate,
    AT,
    AT_Rate,
    DF,
    DF_Rate,
    SPD,
    SPD_Rate,
    Split,
    Dodge,
    CR,
    CR_AT,
    Inteli,
    Inteli_Rate,
    CT_Minus,
    CT_Plus,
    Exp,
    Gold,
    Drop,
    Heal_Plus,
    Dispel,
    Blood,
    Auto_Heal,
    Boss_Dmg,
    Elem_Rst,
    Combo_Rst,
    Buf_Rst,
    Vnk_Sacrifice,
    Vnk_Sacrifice_CT_Full,
    Lost_Item,
    Encount_One_Step
  };
};
// Effects of materials that work by being held.
struct eItemEff_Ex {
  enum Value : int { EXP, GOLD, INTELI, VELNA_HP_Rate, VELNA_CR, VELNA_SPD, VELNA_RESIST };
};

}  // namespace Util_Game

// Whom a condition or an effect looks for.
struct eTgt {
  enum Value : int {
    // Self to Self_AtkTgt (3 to 5) are tested as one span.
    FixTgt = -1,
    None,
    Flg,
    Flg_One,
    Self,
    Self_Killer,
    Self_AtkTgt,
    Tgt,
    Tgt_Adjacent_Both,
    Tgt_Adjacent,
    Tgt_Rnd,
    Tgt_Rnd_2,
    Tgt_Rnd_3,
    Tgt_Rnd_4,
    Aly,
    Aly_All,
    Aly_Alive,
    Aly_Alive_All,
    Aly_Dead,
    Aly_Dead_All,
    Aly_HP_Min,
    Aly_HP_Min_2,
    Aly_Rnd,
    Aly_Rnd_SelfOther,
    Aly_BtlPow_Max,
    Aly_Plat,
    Aly_Group,
    Aly_Self_Other,
    Eny,
    Eny_All,
    Eny_Alive,
    Eny_Alive_All,
    Eny_Dead,
    Eny_Dead_All,
    Eny_HP_Max,
    Eny_HP_Min,
    Eny_HP_Min_2,
    Eny_Rnd,
    Eny_BtlPow_Max,
    Eny_Plat,
    Eny_Group,
    Chr_1,
    Chr_2,
    Chr_3,
    Chr_4,
    Eff_1,
    AutoRating,
    Condition1_Tgt
  };
};
