#pragma once
#include "data/battle_enums.h"

// The battle's own coded values and constants. BattleScene inherits them: BattleScene::eAct::Guard.
struct BattleNames {
  using eTgt_List = Util_Game::eTgt_List;

  // --- states of the battle
  enum : int {
    TURN_CREATE_UI = 0,
    TURN_ALY_EFF_LOAD_WAIT = 2,
    TURN_ENY_EFF_LOAD_WAIT,
    TURN_INIT,
    TURN_FIRST_PROC,
    TURN_FINISH,
    TURN_FINISH_AFTER,
    TURN_CMD_INIT_PREV = 10,
    TURN_CMD_INIT_ALY,
    TURN_CMD_INIT_ENY,
    TURN_CMD_INIT,
    TURN_CMD_PREV,
    TURN_CMD_STACK,
    TURN_CMD_PSV_NEXT,
    TURN_CMD_RESET,
    TURN_CMD,
    TURN_TGT_SEL = 20,
    TURN_CALC_ORDER,
    TURN_QUEST_EFF_INIT = 30,
    TURN_QUEST_EFF_AFTER,
    TURN_TUTORIAL = 60,
    TURN_ENY_ESC = 62,
    TURN_LOSE,
    TURN_WIN,
    TURN_RESULT,
    TURN_GAMEOVER,
    TURN_WIN_LAST_BOSS,
    TURN_CALC_PROC_ACT_COUNT = 80,
    TURN_CALC_PROC_GET_TURN,
    TURN_CALC_PROC_BUF_PREV,
    TURN_CALC_PROC_BUF,
    TURN_CALC_PROC_PREV,
    TURN_CALC_PROC_MAIN,
    TURN_CALC_PROC_COMBO,
    TURN_CALC_PROC_DEAD,
    TURN_CALC_PROC_COOL_TIME,
    TURN_CALC_PROC_AFTER,
    TURN_CALC_PROC_CHASE,
    TURN_CALC_PROC_BUF_PREV_TURN_AFTER,
    TURN_CALC_PROC_BUF_TURN_AFTER,
    TURN_CALC_PROC_REACT,
    TURN_CALC_PROC_TURN_END,
    TURN_CALC_PROC_MAIN_PREV,
    TURN_CALC_PROC_CHASE_PREV,
    TURN_CALC_PROC_BUF_TURN_AFTER_PREV,
    TURN_VIEW = 100,
    TURN_PSV_PROC
  };

  // --- kinds that conditions ask for: 0 stands for any
  enum : int { KILL_TYPE_ALL, KILL_TYPE_CR, KILL_TYPE_ELEM, KILL_TYPE_CR_ELEM = 4 };
  enum : int {
    ATK_TYPE_ALL,
    ATK_TYPE_NORMAL,
    ATK_TYPE_SKL,
    ATK_TYPE_GUN = 4,
    ATK_TYPE_MACHINEGUN = 8,
    ATK_TYPE_CANON = 16,
    ATK_TYPE_SPECIAL = 32
  };
  enum : int { CR_TYPE_ALL, CR_TYPE_NORMAL, CR_TYPE_SKL };
  enum : int { DODGE_TYPE_ALL, DODGE_TYPE_NORMAL, DODGE_TYPE_SKL };
  enum : int {
    FLG_STATUS_TYPE_HP,
    FLG_STATUS_TYPE_AT,
    FLG_STATUS_TYPE_DF,
    FLG_STATUS_TYPE_SPD,
    FLG_STATUS_TYPE_SPLIT,
    FLG_STATUS_TYPE_BTL,
    FLG_STATUS_TYPE_SP
  };

  // --- the command bar
  enum : int {
    CMD_ATK,
    CMD_GUARD,
    CMD_ITEM,
    CMD_RIDE,
    CMD_ATK_MAIN,
    CMD_ATK_SUB,
    CMD_ATK_SPECIAL,
    CMD_ATK_SKILL,
    CMD_AUTO,
    CMD_FIRST = CMD_ATK
  };

  // What tells passives on which side of the action they are, and those that answer every action.
  static constexpr int PSV_TIM_ACT_PREV = 0, PSV_TIM_ACT_NEXT = 1;
  struct ePsv_Tim_Always {
    enum Value : int { Act_Before = 1, Act_After };
  };
  static constexpr int MISS_DMG = -9999;  // stands for a hit that missed or was dodged
  static constexpr int ENY_IDLE_ACT = 0;
  static constexpr int ITEM_MAX_USE = 10;                // of all allies together
  static constexpr int PSV_FLG_SKL_TURN_INFINIT = -999;  // lasts for the whole battle
  static constexpr int CHECK_MAX_LENGTH = 30;
  static constexpr int SKL_SAME_TGT_HIT_LEN = 20, SKL_PROC_EFF_ENTRY_LEN = 20, CALC_VAL_LEN = 20,
                       TGT_TEMP_LEN = 20, TGT_LIST_LEN = 6, TGT_SKL_TEMP_EFF_LEN = 3,
                       TGT_SKL_TEMP_LEN = 29, TGT_SKL_TEMP_ROWS = 37;
  static constexpr int ALY_EFF_HUMAN = 0, ALY_EFF_VARNEK = 1, ALY_EFF_KIND = 2;
  static constexpr float BUF_CHANGE_TIME = 3.0f, BTL_END_FADE_OUT_TIME = 0.5f,
                         LEARN_SYS_WAIT_TIME = 6.0f;

  // What a combatant does in its turn.
  struct eAct {
    enum Value : int {
      None = -1,
      Attack,
      Guard,
      Auto,
      Buf,
      Buf_Stop,
      Item,
      Skl,
      Attack_Special,
      Attack_Main,
      Attack_Sub
    };
  };

  using eTgt = ::eTgt;
  // Which of the combatants that a skill has reached feed the targets Tgt to Tgt_Rnd_4.
  struct eTgt_SklTgt {
    enum Value : int { Main, All, Sub, Main_Alive, All_Alive, Sub_Alive };
  };

  // Why a skill or an item can't be used.
  struct eSkl_Cant {
    enum Value : int {
      None = 0,
      SP = -1,
      Silence = -2,
      Found = -3,
      Flg = -4,
      CoolTime = -5,
      Consume = -6,
      Match_Eqp = -7,
      Oil = -8
    };
  };
  // An element that meets a status effect.
  struct eCombo {
    enum Value : int { None = -1, Spark, Melt_Down, Break, Crash, Explosion, Corruption };
  };
  // Where the script of a battle event is named.
  struct eEvt {
    enum Value : int { Enc, Skl, Psv, End };
  };
  struct eEnyChange_Aft {
    enum Value : int { None, Summon, Kill };
  };

  // --- automatic choice
  struct eAI_Type {
    enum Value : int { Guard, Heal, Assist, Jamming };
  };
  struct eAuto {
    enum Value : int {
      Situation,
      Filter_skl,
      Revival_IsDead,
      Revival_IsHave,
      Revival_Use,
      Heal_IsHave_1,
      Heal_IsHave_2,
      Heal_AI,
      Heal_Use,
      Cure_IsBad,
      Cure_IsHave,
      Cure_Use,
      Guard,
      Assist_AI,
      Assist_IsHave,
      Assist_Use,
      TgtSel,
      Dispel_IsAssist,
      Dispel_IsHave,
      Dispel_Use,
      Jam_AI,
      Jam_IsHave,
      Jam_Use,
      Atk,
      ActFix,
      Other
    };
  };

  // --- presentation
  // A caption over a combatant.
  struct eActView {
    enum Value : int {
      None,
      AtkNormal_Eqp,
      AtkNormal_Skl,
      Guard,
      Skl,
      Psv,
      Buf,
      SP_Short,
      Silence,
      Buf_Resist,
      Buf_Disable,
      Buf_Dispel,
      Buf_Cure,
      Not_Found,
      Not_Flg,
      Learn_Miss,
      Buf_Sts_UP,
      AtkSpecial,
      Item,
      Combo,
      Chase,
      Get_Turn,
      Cool_Time,
      Act_Counter
    };
  };
  struct eViewCtrl_Num {
    enum Value : int { Dmg, Dmg_Big, HP_Heal, HP_Heal_Big, SP_Heal, Miss, CR };
  };
  // What a turn-view record stands for.
  struct eTurnView {
    enum Value : int {
      Show_Act,
      Show_Eff,
      Show_Eff_CR,
      Show_Num,
      Chr_Act,
      Chr_Dmg,
      Chr_HP_UI,
      Chr_SP_UI,
      Chr_Revival,
      Chr_Dead,
      Chr_Elem,
      Chr_Motion,
      Chr_BP_UI,
      Cam_Move,
      Cam_Move_Tgt,
      Varnek_Break,
      Wait
    };
  };
};
