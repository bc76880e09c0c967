/*
 * Answers questions about the battle's coded values: which group a value belongs to, and its name,
 * icon or text. The functions keep no state and take plain ints, so numbers outside the enums may
 * come in. Skill ranges and targets are sorted by spans and short lists. Status effects and
 * equipment effects each have a constant table, the first searched by column and the second
 * indexed by value. eSklEff_Ext reads the status table backwards, from a skill effect or a
 * resistance to the status effect it belongs to.
 */
#include "data/battle_rules.h"

#include <algorithm>
#include <iterator>

#include "core/util_text.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"

using namespace LocaleTextNames;
using Util_Game::eBuf;
using Util_Game::eElem;
using Util_Game::eItemEff;
using Util_Game::eSkl_Eff;
using Util_Game::eSkl_Eff_FlgSts;
using Util_Game::eSkl_Eff_Group;
using Util_Game::eSkl_Range;
using Util_Game::eTgt_List;

namespace {

// Both ends count. It relies on the order of the enum: a value inserted between first and last
// joins the span unasked.
constexpr bool within(int e, int first, int last) {
  return e >= first && e <= last;
}
template <class... Values>
constexpr bool oneOf(int e, Values... values) {
  return ((e == values) || ...);
}

}  // namespace

namespace eSkl_Range_Ext {
bool IsTgtEny(int e) {
  return within(e, eSkl_Range::Eny, eSkl_Range::Eny_Rnd_Plat);
}
// Self_Grp and Self_Plat don't count, though they start from the user as well.
bool IsTgtSelf(int e) {
  return e == eSkl_Range::Self;
}
bool IsRangeAll(int e) {
  return oneOf(e, eSkl_Range::Eny_All, eSkl_Range::Aly_All, eSkl_Range::Human_All,
               eSkl_Range::Varnek_All);
}
bool IsRangeGroup(int e) {
  return oneOf(e, eSkl_Range::Eny_Grp, eSkl_Range::Aly_Grp, eSkl_Range::Self_Grp);
}
bool IsRangePlatoon(int e) {
  return oneOf(e, eSkl_Range::Eny_Plat, eSkl_Range::Aly_Plat, eSkl_Range::Self_Plat);
}
bool IsRangeHuman(int e) {
  return within(e, eSkl_Range::Human, eSkl_Range::Human_All);
}
bool IsRangeVarnek(int e) {
  return within(e, eSkl_Range::Varnek, eSkl_Range::Varnek_All);
}
// Only the two plain random ranges give 1. Random groups and platoons, and the random Human and
// Varnek ranges, give 0.
int GetRndCnt(int e) {
  return oneOf(e, eSkl_Range::Eny_Rnd, eSkl_Range::Aly_Rnd) ? 1 : 0;
}
}  // namespace eSkl_Range_Ext

std::string eSkl_Type_Ext::GetName(int e) {
  // Checked first, because a value outside the enum would lead to an unrelated text.
  return within(e, Util_Game::eSkl_Type::ATK, Util_Game::eSkl_Type::Other)
             ? GetLocaleText(SKL_TYPE_ATK_ID + e)
             : "";
}

namespace eTgtList_Ext {
// The skill and passive lists (0 to 3) have 2, the act lists 1.
int GetArrLen(int e) {
  return within(e, eTgt_List::Skl_Flg, eTgt_List::Psv_Proc) ? 2 : 1;
}
// Both lists of a pair lead to its Proc list. For the act lists the answer is 0, which is also the
// number of Skl_Flg.
int GetP_Eff_1(int e) {
  if (oneOf(e, eTgt_List::Skl_Flg, eTgt_List::Skl_Proc)) return eTgt_List::Skl_Proc;
  if (oneOf(e, eTgt_List::Psv_Flg, eTgt_List::Psv_Proc)) return eTgt_List::Psv_Proc;
  return 0;
}
int GetP_Flg(int e) {
  if (e == eTgt_List::Psv_Proc) return eTgt_List::Psv_Flg;
  if (e == eTgt_List::Act_Proc) return eTgt_List::Act_Flg;
  // Skl_Proc needs no line of its own: 0 is Skl_Flg, its partner.
  return 0;
}
bool IsFlgReset(int e) {
  return oneOf(e, eTgt_List::Psv_Flg, eTgt_List::Psv_Proc);
}
// True for all but Skl_Flg, and so also for numbers outside the enum.
bool IsSkipFixTgt(int e) {
  return e != eTgt_List::Skl_Flg;
}
bool IsSkipFlgTgt(int e) {
  return oneOf(e, eTgt_List::Skl_Flg, eTgt_List::Psv_Flg, eTgt_List::Act_Flg);
}
}  // namespace eTgtList_Ext

namespace eTgt_Ext {
bool IsAllEqual(int e) {
  return oneOf(e, eTgt::Aly_All, eTgt::Aly_Alive_All, eTgt::Aly_Dead_All, eTgt::Eny_All,
               eTgt::Eny_Alive_All, eTgt::Eny_Dead_All);
}
// Self, Self_Killer and Self_AtkTgt.
bool IsSelfDead(int e) {
  return within(e, eTgt::Self, eTgt::Self_AtkTgt);
}
}  // namespace eTgt_Ext

namespace eBuf_Ext {
namespace {
enum Kind { Neither, Good, Bad };
enum Acts { AfterTurn, BeforeTurn };  // around its owner's turn, when it counts down too
// All that is fixed about a status effect. What it does in a battle stands where it does it.
struct Rule {
  // The defaults describe a status effect without a row: neither good nor bad, with no icon,
  // resistance or effect. RuleOf hands them out when it finds nothing.
  int buf = eBuf::None;
  int name = -1, icon = -1;  // the icon's picture is ui/state_NN
  Kind kind = Neither;
  Acts acts = AfterTurn;
  int given_by = eSkl_Eff::None_0;
  int resistance = eSkl_Eff_FlgSts::None;
  int effect = -1;  // seen when it strikes
};
using Eff = eSkl_Eff;
using Sts = eSkl_Eff_FlgSts;
using namespace ConstantName;
// Rows are searched, not indexed, so their order is free as long as no searched value stands
// twice. The icon numbers don't follow eBuf: Auto_Recovery is 8 but has icon 9, and Plus_Block is
// 16 with icon 8. Columns left out at the end of a row keep the defaults of Rule.
constexpr Rule kRules[] = {
    {eBuf::Stun, BUFF_FAINT_NAME_ID, 0, Bad, BeforeTurn, Eff::A_Stun, Sts::Rst_Stun, EFF_BUF_STUN},
    {eBuf::Elec, BUFF_ELEC_NAME_ID, 1, Bad, AfterTurn, Eff::A_Elec, Sts::Rst_Elec, EFF_BUF_ELEC},
    {eBuf::Fire, BUFF_FIRE_NAME_ID, 2, Bad, AfterTurn, Eff::A_Fire, Sts::Rst_Fire, EFF_BUF_FIRE},
    {eBuf::Freeze, BUFF_FREEZE_NAME_ID, 3, Bad, AfterTurn, Eff::A_Freeze, Sts::Rst_Freeze,
     EFF_BUF_ICE},
    {eBuf::Oil, BUFF_OIL_NAME_ID, 4, Bad, AfterTurn, Eff::A_Oil, Sts::Rst_Oil, EFF_BUF_OIL},
    {eBuf::Jamming, BUFF_JAMMING_NAME_ID, 5, Bad, AfterTurn, Eff::A_Jamming, Sts::Rst_Jamming,
     EFF_BUF_JAMMING},
    {eBuf::Acid, BUFF_POISON_NAME_ID, 6, Bad, BeforeTurn, Eff::A_Acid, Sts::Rst_Acid, EFF_BUF_ACID},
    {eBuf::Bomb, BUFF_BLOOD_NAME_ID, 7, Bad, BeforeTurn, Eff::A_Bomb, Sts::Rst_Bomb, EFF_BUF_BOMB},
    {eBuf::Auto_Recovery, BUFF_AUTOCURE_NAME_ID, 9, Good, BeforeTurn, Eff::A_AutoRecovery,
     Sts::None, EFF_BUF_AUTO_RECOVERY},
    {eBuf::Shut_Down, BUFF_VEIL_NAME_ID, 10, Good, AfterTurn, Eff::A_ShutDown},
    {eBuf::Atk_Buf, BUFF_ATTACK_UP_NAME_ID, 11, Good, AfterTurn, Eff::A_Atk_Buf},
    {eBuf::Def_Buf, BUFF_GUARD_UP_NAME_ID, 12, Good, AfterTurn, Eff::A_Def_Buf},
    {eBuf::Spd_Buf, BUFF_SPEED_UP_NAME_ID, 13, Good, AfterTurn, Eff::A_Spd_Buf},
    {eBuf::Forcus_Buf, BUFF_FORCUS_UP_NAME_ID, 14, Good, AfterTurn, Eff::A_Forcus_Buf},
    {eBuf::Provocate, BUFF_PROVOCATE_NAME_ID, 16, Good, BeforeTurn, Eff::A_Prov},
    {eBuf::Shield, BUFF_SHIELD_NAME_ID, 15, Good, AfterTurn, Eff::A_Shield},
    {eBuf::Plus_Block, BUFF_PLUS_BLOCK_ID, 8, Bad, AfterTurn, Eff::A_Plus_Block,
     Sts::Rst_Plus_Block},
};

// The first row that has the value, or one that belongs to nothing.
Rule RuleOf(int Rule::*column, int value) {
  // The column is a pointer to a member, which find applies to each row. With given_by and A_Bomb
  // it stops at the Bomb row. Looking for a default such as Sts::None would stop at Auto_Recovery,
  // the first row with no resistance, so callers have to rule that out.
  const auto* found = std::ranges::find(kRules, value, column);
  return found == std::end(kRules) ? Rule{} : *found;
}
Rule RuleOf(int e) {
  return RuleOf(&Rule::buf, e);
}
}  // namespace

std::string GetName(int e) {
  return GetLocaleText(RuleOf(e).name);
}
bool IsPlus(int e) {
  return RuleOf(e).kind == Good;
}
bool IsMinus(int e) {
  return RuleOf(e).kind == Bad;
}
// Gives 0 for good and 1 for bad. Anything else gives -1, which must not be used as an index.
int GetArrayIndex(int e) {
  return IsPlus(e) ? 0 : IsMinus(e) ? 1 : -1;
}
int IsDuplicateCnt(int e) {
  return IsSplit(e) ? 99 : 0;
}
// Bomb is the one exception, and a number without a row counts as true.
bool GetTurnInverse(int e) {
  return e != eBuf::Bomb;
}
// Holds for Stun, Acid, Bomb, Auto_Recovery and Provocate.
bool PrevTurnProc(int e) {
  return RuleOf(e).acts == BeforeTurn;
}
bool IsStop(int e) {
  return e == eBuf::Stun;
}
bool IsSplit(int e) {
  return oneOf(e, eBuf::Acid, eBuf::Bomb);
}
bool IsHealInsertTurn(int e) {
  return e == eBuf::Auto_Recovery;
}
bool IsDmgInsertTurn(int e) {
  return IsSplit(e);
}
int GetEffID(int e) {
  return RuleOf(e).effect;
}
int GetRstType(int e) {
  return RuleOf(e).resistance;
}
int GetIconP(int e) {
  return RuleOf(e).icon;
}
}  // namespace eBuf_Ext

// The groups overlap: Stun belongs to Minus and to Stop, Acid to Minus and to Split_Dmg. Good and
// bad come from the table, so a new row joins its groups by its kind alone, while Stop and
// Split_Dmg rest on fixed lists.
bool eBuf_Ext_Ext::IsEnable(int group, int buf) {
  using Group = Util_Game::eBuf_Ext;
  switch (group) {
    case Group::Plus_Sup:
    case Group::Plus:
      return eBuf_Ext::IsPlus(buf);
    case Group::Minus_Bad:
    case Group::Minus:
      return eBuf_Ext::IsMinus(buf);
    // The bad ones without Stun: Elec passes, Stun doesn't.
    case Group::Minus_StopSkip:
      return eBuf_Ext::IsMinus(buf) && !eBuf_Ext::IsStop(buf);
    case Group::Stop:
      return eBuf_Ext::IsStop(buf);
    case Group::Split_Dmg:
      return eBuf_Ext::IsSplit(buf);
    // A plain eBuf value given as the group ends here too, even when it equals buf.
    default:
      return false;
  }
}

namespace eSklEff_Ext {
int GetEffType(int e) {
  // The table covers effects that give one fixed status effect. The two named here settle theirs
  // in another way, so they have no row and must be listed.
  if (GetBufType(e, 0) != eBuf::None ||
      oneOf(e, eSkl_Eff::A_Change_Buf_Buf, eSkl_Eff::A_Buf_TwoWhichOne))
    return eSkl_Eff_Group::Buf;
  // Joins the heals and three spans of B effects. B_Act_Counter_Change lies inside the last span
  // but is taken out again, and gets None.
  if (IsHeal(e) || within(e, eSkl_Eff::B_Dmg, eSkl_Eff::B_Dmg_Tgt_Cnt_Rate) ||
      within(e, eSkl_Eff::B_Death, eSkl_Eff::B_TurnCntReset) ||
      within(e, eSkl_Eff::B_Act_Counter_Calc, eSkl_Eff::B_Chase_Rate_Add))
    return e == eSkl_Eff::B_Act_Counter_Change ? eSkl_Eff_Group::None : eSkl_Eff_Group::Proc;
  if (within(e, eSkl_Eff::C_Sts, eSkl_Eff::C_Val_Limit)) return eSkl_Eff_Group::Flg;
  return eSkl_Eff_Group::None;
}
// Searches the status table by the effect that gives it: A_Fire leads to Fire. An effect without a
// row gets eBuf::None, which is 19, so compare with the name and not with -1.
int GetBufType(int e, int) {
  return eBuf_Ext::RuleOf(&eBuf_Ext::Rule::given_by, e).buf;
}
// Takes 50 to 59 and B_Dmg_Tgt_Cnt_Rate (62). B_Dmg_Debuf_Disable and B_Dmg_Elem in between are
// not damage here, though GetEffType puts them in Proc.
bool IsDmg(int e) {
  return within(e, eSkl_Eff::B_Dmg, eSkl_Eff::B_Dmg_Fix_HP) || e == eSkl_Eff::B_Dmg_Tgt_Cnt_Rate;
}
// Spans all three runs of four heals, which the next three functions tell apart.
bool IsHeal(int e) {
  return within(e, eSkl_Eff::B_Heal, eSkl_Eff::B_BP_Heal_AlyDead);
}
bool IsDependHeal(int e) {
  return within(e, eSkl_Eff::B_Heal, eSkl_Eff::B_Heal_AlyDead);
}
bool IsHPHeal(int e) {
  return within(e, eSkl_Eff::B_HP_Heal, eSkl_Eff::B_HP_Heal_AlyDead);
}
bool IsBPHeal(int e) {
  return within(e, eSkl_Eff::B_BP_Heal, eSkl_Eff::B_BP_Heal_AlyDead);
}
bool IsRevival(int e) {
  return e == eSkl_Eff::B_Revival;
}
bool IsDeadSelect(int e) {
  return e == eSkl_Eff::B_Revival;
}
bool IsCalcSkip(int e) {
  return oneOf(e, eSkl_Eff::None_0, eSkl_Eff::None_1);
}
bool IsEvt(int e) {
  return oneOf(e, eSkl_Eff::B_Event, eSkl_Eff::B_Event_NonView);
}
int GetFlgValP(int e) {
  if (e == eSkl_Eff::C_Val_Limit) return -1;
  // The bool becomes 1 or 0: C_Sts_SklDup gives 1, C_Sts_Disable gives 0. With the -1 above there
  // are three answers, so the result can't be read as a plain yes or no.
  return within(e, eSkl_Eff::C_Sts, eSkl_Eff::C_Sts_VeilCnt) || e == eSkl_Eff::C_Sts_SklDup;
}
// Tries the plain stats, then the damage cuts, then the resistances. What fits none of them, such
// as Tec, has an empty name.
std::string GetFlgStsName(int sts) {
  constexpr int kStats[] = {BUFF_STS_ATK_ID,   BUFF_STS_DEF_ID, BUFF_STS_SPD_ID,  BUFF_STS_SPLIT_ID,
                            BUFF_STS_DODGE_ID, BUFF_STS_CR_ID,  BUFF_STS_CR_AT_ID};
  // AT is 0, so the value is the index; CR_AT (6) is the last entry.
  if (within(sts, eSkl_Eff_FlgSts::AT, eSkl_Eff_FlgSts::CR_AT)) return GetLocaleText(kStats[sts]);
  // The three kinds of cut share one text.
  if (within(sts, eSkl_Eff_FlgSts::Dmg_Cut, eSkl_Eff_FlgSts::Dmg_Cut_Combo))
    return GetLocaleText(BUFF_STS_DMG_CUT_ID);
  // None has to go before the search, or it would match a status effect that has no resistance.
  // Rst_Plus_Block does have a row, but is given no name.
  if (oneOf(sts, eSkl_Eff_FlgSts::None, eSkl_Eff_FlgSts::Rst_Plus_Block)) return {};
  const int buf = eBuf_Ext::RuleOf(&eBuf_Ext::Rule::resistance, sts).buf;
  if (buf == eBuf::None) return {};
  // Rst_Fire, for example, finds the row of Fire, whose name takes the place of the mark in the
  // text.
  return Format(ITEM_EFF_BUF_RST_ID, {{"【バフ】", eBuf_Ext::GetName(buf)}});
}
}  // namespace eSklEff_Ext

std::string eElem_Ext::GetName(int e) {
  constexpr int kNames[] = {ELEMENT_NORMAL_NAME_ID, ELEMENT_FEVER_NAME_ID, ELEMENT_WATER_NAME_ID,
                            ELEMENT_IRON_NAME_ID, ELEMENT_MAGNET_NAME_ID};
  // None and numbers outside the enum share the text for no element.
  return GetLocaleText(within(e, eElem::Normal, eElem::Magnetic) ? kNames[e]
                                                                 : ELEMENT_NONE_NAME_ID);
}

namespace eItemEff_Ext {
namespace {
// The effect's name, and the text of the line with its value. Most lines were never written: all of
// them show the same stand-in.
constexpr int UNWRITTEN = 92;
struct Rule {
  int name, line;
};
// Indexed by eItemEff, so each row must stand at the place of its value: CT_Minus is 16 and has
// the seventeenth row. A line of -1 marks an effect without a text for its value.
constexpr Rule kRules[] = {
    {ITEM_EFF_HP_NAME_ID, UNWRITTEN},
    {ITEM_EFF_HP_PER_NAME_ID, UNWRITTEN},
    {ITEM_EFF_BP_NAME_ID, -1},
    {ITEM_EFF_BP_PER_NAME_ID, -1},
    {ITEM_EFF_AT_NAME_ID, UNWRITTEN},
    {ITEM_EFF_AT_PER_NAME_ID, UNWRITTEN},
    {ITEM_EFF_DF_NAME_ID, UNWRITTEN},
    {ITEM_EFF_DF_PER_NAME_ID, UNWRITTEN},
    {ITEM_EFF_SPD_NAME_ID, UNWRITTEN},
    {ITEM_EFF_SPD_PER_NAME_ID, UNWRITTEN},
    {ITEM_EFF_SPLIT_NAME_ID, UNWRITTEN},
    {ITEM_EFF_DODGE_NAME_ID, UNWRITTEN},
    {ITEM_EFF_CR_NAME_ID, UNWRITTEN},
    {ITEM_EFF_CR_AT_NAME_ID, UNWRITTEN},
    {ITEM_EFF_INTELI_NAME_ID, ITEM_EFF_INTELI_NAME_ID},
    {ITEM_EFF_INTELI_PER_NAME_ID, ITEM_EFF_INTELI_PER_NAME_ID},
    {ITEM_EFF_COMBO_RST_ID, ITEM_EFF_CT_MINUS_ID},
    {ITEM_EFF_COMBO_RST_ID, ITEM_EFF_CT_PLUS_ID},
    {ITEM_EFF_EXP_NAME_ID, UNWRITTEN},
    {ITEM_EFF_GOLD_NAME_ID, UNWRITTEN},
    {ITEM_EFF_DROP_NAME_ID, UNWRITTEN},
    {ITEM_EFF_NONE_ID, UNWRITTEN},
    {ITEM_EFF_NONE_ID, ITEM_EFF_DISPEL_ID},
    {ITEM_EFF_NONE_ID, ITEM_EFF_BLOOD_ID},
    {ITEM_EFF_NONE_ID, ITEM_EFF_AUTO_HEAL_ID},
    {ITEM_EFF_NONE_ID, ITEM_EFF_BOSS_ID},
    {ITEM_EFF_ELEM_RST_ID, ITEM_EFF_ELEM_RST_ID},
    {ITEM_EFF_COMBO_RST_ID, -1},
    {ITEM_EFF_BUF_RST_ID, ITEM_EFF_BUF_RST_ID},
    {ITEM_EFF_SACRIFICE_ID, -1},
    {ITEM_EFF_SACRIFICE_CTMAX_ID, -1},
    {ITEM_EFF_ITEM_LOST_ID, -1},
    {ITEM_EFF_ONE_WALK_ENCOUNT_ID, -1},
};
// Catches a missing or surplus row, but not two rows in the wrong order.
static_assert(std::size(kRules) == eItemEff::Encount_One_Step + 1);

// What kind means depends on the effect: an eElem for Elem_Rst, an eBuf for Buf_Rst. For the
// others it is ignored and the text comes back unchanged.
std::string withKind(int eff, int kind, std::string text) {
  if (eff == eItemEff::Elem_Rst) Util::ReplaceAll(text, "【属性】", eElem_Ext::GetName(kind));
  if (eff == eItemEff::Buf_Rst) Util::ReplaceAll(text, "【バフ】", eBuf_Ext::GetName(kind));
  return text;
}
}  // namespace

std::string GetName(int eff, int kind) {
  // Tested before the table is read, since None is -1 and would reach in front of the first row.
  bool known = within(eff, eItemEff::HP, eItemEff::Encount_One_Step);
  return withKind(eff, kind, GetLocaleText(known ? kRules[eff].name : ITEM_EFF_NONE_ID));
}

std::string GetEqpText(int eff, int kind, int value) {
  // None has a text of its own, while a number outside the enum gets -1, like an effect without a
  // line.
  int line = eff == eItemEff::None                                   ? ITEM_EFF_NONE_ID
             : within(eff, eItemEff::HP, eItemEff::Encount_One_Step) ? kRules[eff].line
                                                                     : -1;
  std::string text = Format(line, {{"【値】", std::to_string(value)}});
  // The number brings its own minus, so a text with a plus before the value would show "+-5". This
  // removes every plus, and therefore comes before withKind, which may put in a name that contains
  // one.
  if (value < 0) Util::ReplaceAll(text, "+", "");
  return withKind(eff, kind, text);
}

// The type counts only for the two resistances: two AT effects are equal whatever their types, but
// Elem_Rst against Fever is not Elem_Rst against Water.
bool IsEqual(int eff, int type, int tgt_eff, int tgt_type) {
  bool hasKind = oneOf(eff, eItemEff::Buf_Rst, eItemEff::Elem_Rst);
  return eff == tgt_eff && (!hasKind || type == tgt_type);
}
}  // namespace eItemEff_Ext
