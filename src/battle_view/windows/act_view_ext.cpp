/*
 * Gives the caption of an act its name, icon, colour and element icon. Each method chooses by the
 * kind e, which also decides what val means: a row of equipment, a skill, an item, a status effect
 * or a plain number. Names come from the data tables or, through TextOf, from the interface texts.
 * Kinds without a name or icon give an empty string or -1.
 */
#include "battle_view/windows/act_view_ext.h"

#include "battle/battle_names.h"
#include "data/battle_rules.h"
#include "data/locale_text_names.h"
#include "progress/shortcuts.h"
#include "progress/user_cache_manager.h"

namespace {

using eActView = BattleNames::eActView;
using namespace LocaleTextNames;
using Shortcuts::Data;

int WeaponKind(int on_machine) {
  return on_machine ? EquipmentRow::Wpn_G : EquipmentRow::Wpn;
}

// Only the values 0 to 8 and 50 to 57 get a rise or fall behind their name. With sts 3 and add 5
// the rising text follows, with add 0 the falling one, and sts 20 gives the bare name.
std::string StatChange(int sts, int add) {
  const bool has_way = (sts >= 0 && sts <= 8) || (sts >= 50 && sts <= 57);
  const std::string name = eSklEff_Ext::GetFlgStsName(sts);
  if (!has_way) return name;
  return name + GetLocaleText(add > 0 ? BUFF_STS_CHAIN_ADD_ID : BUFF_STS_CHAIN_SUB_ID);
}

// The interface text of the kinds that have one, or -1.
int TextOf(int e, int val) {
  constexpr int SP_SHORT_ID = 406, SILENCE_ID = 5, LEARN_MISS_ID = 183;
  // Indexed by val, so the order counts: 0 gives the spark text and 5 the corruption text, while 6
  // is out of range and gives -1.
  constexpr int COMBOS[] = {BTL_COMBO_SPARK_ID, BTL_COMBO_MELT_DOWN_ID, BTL_COMBO_BREAK_ID,
                            BTL_COMBO_CRASH_ID, BTL_COMBO_EXPLOSION_ID, BTL_COMBO_CORRUPTION_ID};
  // clang-format off
  switch (e) {
    case eActView::Guard:       return BTL_VIEW_GUARD_ID;
    case eActView::SP_Short:    return SP_SHORT_ID;
    case eActView::Silence:     return SILENCE_ID;
    case eActView::Buf_Resist:  return BTL_VIEW_BUF_RESIST_ID;
    case eActView::Buf_Dispel:  return BTL_VIEW_BUF_DISPEL_ID;
    case eActView::Buf_Cure:    return BTL_VIEW_BUF_DISPEL_MINUS_ID;
    case eActView::Not_Found:   return BTL_VIEW_NOT_FOUND_ID;
    case eActView::Not_Flg:     return BTL_VIEW_NOT_FLAG_ID;
    case eActView::Learn_Miss:  return LEARN_MISS_ID;
    case eActView::Combo:       return val >= 0 && val < std::ssize(COMBOS) ? COMBOS[val] : -1;
    case eActView::Chase:       return BTL_CHASE_ID;
    case eActView::Get_Turn:    return BTL_GET_TURN_ID;
    // Zero counts as a minus here and for Act_Counter.
    case eActView::Cool_Time:   return val < 1 ? BTL_CT_MINUS_ID : BTL_CT_PLUS_ID;
    case eActView::Act_Counter: return val < 1 ? BTL_ACT_MINUS_ID : BTL_ACT_PLUS_ID;
    default:                    return -1;
  }
  // clang-format on
}

}  // namespace

std::string eActView_Ext::GetName(int e, int val, int val2) {
  switch (e) {
    case eActView::AtkNormal_Eqp:
      // For a weapon val2 isn't an amount but tells which of the two tables val belongs to, as in
      // GetIcon and GetSubIcon.
      return Data().Eqp_GetName(WeaponKind(val2), val);
    case eActView::AtkNormal_Skl:
    case eActView::Skl:
      return Data().Skl_GetName(val);
    case eActView::Psv:
      return Data().Psv_GetName(val);
    case eActView::Buf:
      return eBuf_Ext::GetName(val);
    case eActView::Buf_Disable:
      return Format(BTL_VIEW_BUF_DISABLE_ID, {{"【状態効果】", eBuf_Ext::GetName(val)}});
    case eActView::Buf_Sts_UP:
      return StatChange(val, val2);
    case eActView::AtkSpecial:
    case eActView::Item:
      return Data().Matl_GetName(val);
    default:
      // This has to stay the last label, since a case behind it would jump over the initialization
      // of text.
      const int text = TextOf(e, val);
      return text == -1 ? "" : GetLocaleText(text);
  }
}

int eActView_Ext::GetIcon(int e, int val, int val2) {
  constexpr int GUARD_ICON = 99;
  switch (e) {
    case eActView::AtkNormal_Eqp:
      return Data().Eqp_GetIcon(WeaponKind(val2), val);
    case eActView::AtkNormal_Skl:
    case eActView::Skl:
      return Data().Skl_GetIcon(val);
    case eActView::Guard:
      return GUARD_ICON;
    case eActView::Psv:
      return Data().Psv_GetIcon(val);
    case eActView::Buf:
      // Status effects have their icons in one block, in the order of their numbers.
      return val + ACTION_VIEW_ICON_BUFF_KIND;
    case eActView::AtkSpecial:
    case eActView::Item:
      return Data().Matl_GetIcon(val);
    default:
      return -1;
  }
}

Color eActView_Ext::GetColor(int e, int val) {
  constexpr Color GOOD{0.905f, 0.831f, 0.098f}, BAD{0.682f, 0.321f, 0.941f};
  constexpr Color WARDED{0.149f, 0.917f, 0.125f};
  constexpr int FIRST_GOOD = 8, LAST_GOOD = 15;
  // Both ends belong to the good ones: 8 and 15 get GOOD, 7 and 16 get BAD.
  if (e == eActView::Buf) return val >= FIRST_GOOD && val <= LAST_GOOD ? GOOD : BAD;
  return e == eActView::Buf_Resist || e == eActView::Buf_Disable ? WARDED : Color{};
}

Sprite* eActView_Ext::GetSubIcon(int e, int val, int val2) {
  // Stays None for kinds other than weapon attacks and skills, and the lookup below is made for
  // them as well.
  int elem = Util_Game::eElem::None;
  if (e == eActView::AtkNormal_Eqp)
    elem = val2 ? Data().WpnG_GetElem(val) : Data().Wpn_GetElem(val);
  if (e == eActView::AtkNormal_Skl || e == eActView::Skl) elem = Data().Skl_GetElem(val);
  // The icons are counted from 0 and the elements from 1, so element 1 has icon 0.
  return UserCacheManager::Instance()->GetElemIcon(elem - 1);
}
