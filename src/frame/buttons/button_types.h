/*
 * Gives buttons a common callback type and the numbers by which they report what was pressed. The
 * enums sit inside structs, so their names need the struct as a prefix, yet the values convert to
 * int without a cast. Entries without a number continue from the one before, so inserting one in
 * the middle shifts those after it up to the next explicit number.
 */
#pragma once
#include <functional>

using Action = std::function<void()>;

// What a button's click reports.
struct eButtonActionType {
  enum Value : int { Default, Yes, No, Select, Unique, List };
};

// The codes that unique buttons report, in ranges of their own for each area.
struct eButtonUniqueType {
  enum Value : int {
    None = -1,

    // --- map
    Map_PadChange = 1000,
    // Counts on from 1000, which makes this 1001 and Map_OP_SKIP 1008.
    Map_GotoMenu,
    Map_FrontCheck,
    Map_Minimap,
    Map_Trsr,
    Map_Varnek_1,
    Map_Varnek_2,
    Map_Varnek_3,
    Map_OP_SKIP,

    // --- shop
    Shop_Buy = 1500,
    Shop_Sell,
    Shop_DeltaChange,

    // --- menus
    Menu_Back = 2000,  // the back button of every screen and window
    Menu_Top_Chara,
    Menu_Top_Item,
    Menu_Top_Party,
    Menu_Top_Quest,
    Menu_Top_TitleBack,
    Menu_Top_System,
    Menu_Top_Shop,
    Menu_Top_NULL,
    Menu_Top_Sys_Config,
    Menu_Top_Sys_Save,
    Menu_Top_Sys_Load,
    Menu_Top_EffecrRestart,
    Menu_Top_Monster,
    // The block above ends at 2013, so 2014 to 2029 are unused.
    Menu_Char_Change = 2030,
    Menu_Char_Equip,
    Menu_Char_Strength,
    Menu_Char_ChangeEquip,
    Menu_Char_Auto,
    Menu_Char_Next,
    Menu_Char_Prev,
    Menu_Char_Equip_Strength,
    Menu_Char_Equip_Change,
    Menu_Char_Skill,
    Menu_Char_Gods,
    Menu_Item_Use = 2100,
    Menu_Item_Dump,
    Menu_Item_Strength,
    Menu_Item_Equip,
    Menu_Item_Detail,
    Menu_Item_Cure,
    Menu_Quest_Get = 2150,
    Menu_Quest_Hint,
    Menu_Save_Take_Over = 2200,

    // --- common
    Menu_Common_Next = 3000,
    Menu_Common_Prev,
    Menu_Common_Change,
    Menu_Common_Next_1,
    Menu_Common_Prev_1,
    Menu_Common_Next_2,
    Menu_Common_Prev_2,
    Menu_Common_Tab_0 = 3100,
    Menu_Common_Tab_1,
    Menu_Common_Tab_2,
    Menu_Common_Tab_3,
    Menu_Common_Tab_4,
    Menu_Common_Tab_5,
    Menu_Common_Yes = 3150,
    Menu_Common_No,
    Menu_Common_Sort,
    Menu_Common_Rot_0 = 3200,
    Menu_Common_Rot_1,
    Menu_Common_Rot_2,
    Menu_Common_Slot_0 = 3250,
    Menu_Common_Slot_1,
    Menu_Common_Slot_2,
    Menu_Common_Slot_3,
    Menu_Common_Slot_4,
    Menu_Common_Slot_5,
    Menu_Common_Slot_6,
    Menu_Common_Slot_7,
    Menu_Common_Slot_8,
    Menu_Common_Slot_9,
    // Follows the ten slots as 3260. Another slot put before it would move it and
    // Menu_Common_Plus_1.
    Menu_Common_Minus_1,
    Menu_Common_Plus_1,

    // --- battle
    Battle_Command_Attack = 4000,
    Battle_Command_Guard,
    Battle_Command_Item,
    Battle_Command_Ride,
    Battle_Command_Atk_Main,
    Battle_Command_Atk_Sub,
    Battle_Command_Atk_Special,
    Battle_Command_Atk_Skill,
    // The commands end at 4007, so two more fit before they reach this number.
    Battle_Option_Config = 4010,
    Battle_Option_Speed,
    Battle_Option_Auto,
    Battle_Option_Escape,
    Battle_Option_Parent = 4020,
    Battle_Situation = 4030,
    Battle_Status_Detail = 4040,
    Battle_Status_Next,
    Battle_Status_Prev,

    // --- title and its save screen
    Title_Eula_Check = 5000,
    Save_NewGame_Load = 6000,
    Save_NewGame_Try,

    // --- targets in battle: the code of slot 0, to which a window adds its own slot
    Battle_Player_Min = 8000,
    // Both ends count: slot 2 reports 8002, and the range holds four codes. The enemies' range
    // holds 26.
    Battle_Player_Max = 8003,
    Battle_Enemy_Min = 9000,
    Battle_Enemy_Max = 9025,

    // --- debug
    Debug_On = 9997,
    Battle_ItemScroll,
    // This is 9999, directly below the lottery. One more entry here would share 10000 with
    // Gacha_List, and the language accepts equal values without an error.
    Test_Battle,

    // --- lottery
    Gacha_List = 10000,
    Gacha_Plus100,
    Gacha_Mawasi,
    Gacha_Reset
  };
};
