#pragma once

// Coded values of the master tables that have no rules of their own.

struct eGrow_Sts {
  enum Value : int { HP, AT, DF, Inteli, Tec };
};
struct eGrow_Sts_Enemy {
  enum Value : int { HP, AT, DF, Spd };
};
// How a character comes by a skill.
struct eChrSkl_Learn {
  enum Value : int { Lv, Matl, Flg };
};

struct eSkl_Penetrate {
  enum Value : int { None = -1, Enable, Disable, Eff_1, Eff_2 };
};
struct eSkl_PentTgt {
  enum Value : int { Sel, Self };
};
struct eSkl_Tim {
  enum Value : int { Def, Fast, Slow };
};

// When a passive may trigger.
struct ePsv_Tim {
  enum Value : int {
    Always,
    Flg,
    Btl_Start,
    Action,
    Action_AllChr,
    Action_Eny,
    Action_Aly,
    TurnCnt_ActAfter,
    Atk_Normal,
    Atk,
    Guard,
    Turn_When,
    Turn_Until,
    Turn_From,
    Turn_During,
    Turn_Odd,
    Turn_Even,
    Turn_Get,
    Turn_Start,
    Turn_End,
    Dead,
    Break,
    Dmg_Take,
    Esc
  };
};
struct ePsv_Sort {
  enum Value : int {
    None = -1,
    Other,
    Sts_UP,
    Sts_Down,
    HP,
    SP,
    Revival,
    Buf_Str,
    Buf_Weak,
    Buf_Sup,
    Buf_Bad,
    Dmg,
    Cure_Plus,
    Cure_Minus
  };
};

struct eEqp_Category {
  enum Value : int { Gun, Armr, Ring, Gun_G, Machinegun, Canon, Core, CPU, Idea, None };
};
// What a skill of an idea needs on the machine.
struct eEqp_Idea_Wpn {
  enum Value : int {
    None,
    Gun,
    Machinegun,
    Canon,
    Rocket,
    Elec,
    Fire,
    Freeze,
    Oil,
    Jamming,
    Acid,
    Bomb
  };
};
struct eEqp_CPU_Sts {
  enum Value : int { ATK, DEF, SPD };
};
struct eVnk_Remodel_Type {
  enum Value : int { ATK, DEF, SPD, MAG };
};

// What a chest holds.
struct eTrsr {
  enum Value : int {
    None = -1,
    Item,
    Gold,
    Psv = 3,
    Eny,
    Varnek,
    Ally
  };  // Ally: on generated floors
};
struct eMap_Type {
  enum Value : int { Town, Dungeon, World, RogueLike };
};
struct eMapEff_Traking {
  enum Value : int { Camera, Player, None };
};
struct eMapEff_Place {
  enum Value : int { Camera, Player, Map };
};
struct eLight_Traking {
  enum Value : int { None, Player, Player_Hand, Camera };
};
struct eWind_Dir {
  enum Value : int { Down, Left_Down, Left, Left_Up, Up, Right_Up, Right, Right_Down };
};
struct eNPC_AnimType {
  enum Value : int { Xml, Effect };
};
