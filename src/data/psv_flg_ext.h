#pragma once

class BattleScene;
class Chr_Root;

// Conditions that skills, passives and scripted actions share. Some ask how things are, the others
// what has happened.
struct ePsv_Flg {
  enum Value : int {
    None,
    Always,
    HP_Up,
    HP_Down,
    HP_Up_Real,
    HP_Down_Real,
    HP_Up_When,
    HP_Down_When,
    Human_or_Varnek,
    Buf,
    Buf_None,
    Buf_Get,
    Buf_Set_Success,
    Buf_Set_Failed,
    Buf_Release,
    Buf_Rst,
    Buf_Plus_Cnt,
    Buf_Mins_Cnt,
    Elem_Skl_Use,
    Elem_Get,
    Elem_Get_None,
    Kill,
    Act,
    Atk_Set,
    Atk_Get,
    Dead,
    Dead_Aly,
    Dead_Aly_Other,
    Dead_Eny,
    Guard,
    CR_Set,
    CR_Get,
    Dodge_Set,
    Dodge_Get,
    Hp_Heal,
    Revival,
    Flg,
    Boss,
    Status_Over,
    Status_Under,
    Status_HalfUnder,
    Aly,
    Aly_Alive,
    Aly_Dead,
    Vnk,
    Vnk_Alive,
    Vnk_Break_Always,
    Vnk_Break,
    Aly_DeadCnt,
    Aly_DeadHalf,
    Eny_Alive,
    Eny_Dead,
    Eny_DeadCnt,
    Eny_DeadHalf,
    Eff1_Ret,
    DeriveCnt,
    Skl_Use_Cnt,
    Turn_Same,
    MainEffTgtCnt,
    Act_Counter_Monitor,
    BP_Up,
    BP_Down,
    BP_Up_Real,
    BP_Down_Real,
    BP_Up_When,
    BP_Down_When,
    Rate
  };
};

namespace ePsv_Flg_Ext {
// Whether a condition holds for a combatant. Row and column name the cell of its events that
// belongs to whoever asks; the user is the owner of the skill or passive.
bool IsFlg(int e, Chr_Root& chr, int val, int psv_chr_p, int psv_slot_p, BattleScene& btl,
           bool user_aly, int user_p);
// Uses up the event that made a condition hold.
void Reset(int e, Chr_Root& chr, int val, int psv_chr_p, int psv_slot_p);
bool IsSkipReset(int e);                         // it asks for no event
bool IsBufEnable(const Chr_Root& chr, int val);  // a status effect, or one of an eBuf_Ext
inline void After(int, BattleScene&, Chr_Root&, int) {}
}  // namespace ePsv_Flg_Ext
