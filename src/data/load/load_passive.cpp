/*
 * Decides when passive abilities fire and supplies their texts and sort categories. Psv_IsTim is
 * the centre: the battle announces a moment as tgt_e and tgt_val, and it is compared with the
 * timing and value in the passive's row, together with the owner's turn count. Psv_IsDeadUse and
 * Psv_IsBreakUse classify a passive from its row alone. Psv_IsTim can also remove flags in the
 * battle scene, so calling it is not a pure question.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "core/story_flags.h"
#include "data/battle_rules.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "data/psv_flg_ext.h"
#include "data/table_enums.h"

using namespace LocaleTextNames;

bool LoadDataManager::Psv_IsBreakUse(int id) const {
  return m_psv[id].tim == ePsv_Tim::Break;
}

bool LoadDataManager::Psv_IsDeadUse(int id) const {
  const PassiveRow& row = m_psv[id];
  if (row.tim == ePsv_Tim::Dead) return true;
  auto isDead = [&](int p) { return row.flg[p].kind == ePsv_Flg::Dead; };
  auto isSelf = [&](int p) { return eTgt_Ext::IsSelfDead(row.flg[p].tgt); };
  // When the timing itself is not Dead, flg_multiple says how the two flag slots combine; mode 2
  // looks at slot 0 alone, and modes outside 0 to 2 give false.
  switch (row.flg_multiple) {
    case 0:
      return !isDead(0) && !isDead(1) && isSelf(0) && isSelf(1);
    case 1:
      return !(isDead(0) && isDead(1)) && (isSelf(0) || isSelf(1));
    case 2:
      return isDead(0) && isSelf(0);
    default:
      return false;
  }
}

bool LoadDataManager::Psv_IsTim(BattleScene& btl, int tgt_e, int tgt_val, int id, int psv_slot_p,
                                const Chr_Root& owner, bool acter_aly) const {
  constexpr int BEFORE = BattleNames::PSV_TIM_ACT_PREV, AFTER = BattleNames::PSV_TIM_ACT_NEXT;
  const int tim = m_psv[id].tim, val = m_psv[id].tim_val;
  const int turn = owner.GetTurnCnt();
  // For these three moments only the kind has to agree; tgt_val and the passive's own value are
  // not looked at.
  if (tgt_e == ePsv_Tim::Dead || tgt_e == ePsv_Tim::Break || tgt_e == ePsv_Tim::Dmg_Take)
    return tim == tgt_e;
  // Relies on the turn timings standing next to each other in the enumeration. They react only to
  // turn moments, except that Turn_Until is also tested at the start of battle, so its effect can
  // hold before the first turn moment.
  if (tim >= ePsv_Tim::Turn_When && tim <= ePsv_Tim::Turn_End) {
    bool by_turn = tgt_e >= ePsv_Tim::Turn_When && tgt_e <= ePsv_Tim::Turn_End;
    if (!by_turn && !(tgt_e == ePsv_Tim::Btl_Start && tim == ePsv_Tim::Turn_Until)) return false;
  }
  switch (tim) {
    case ePsv_Tim::Always:
    case ePsv_Tim::Btl_Start:
      return tgt_e == tim;
    case ePsv_Tim::Flg:
      return tgt_e == tim && StoryFlags::Current()->CheckFlg(val);
    case ePsv_Tim::Action:
    case ePsv_Tim::Atk:
    case ePsv_Tim::Guard:
    case ePsv_Tim::Esc:
      return tgt_e == tim && tgt_val == val;
    case ePsv_Tim::Action_AllChr:
    case ePsv_Tim::Action_Eny:
    case ePsv_Tim::Action_Aly:
      // These timings arrive under the moment Always, with tgt_val telling before from after. The
      // Eny and Aly kinds compare the side of the acting character with the owner's, so Eny means
      // the side opposite the owner, not a fixed team.
      if (tgt_e != ePsv_Tim::Always) return false;
      if (tim == ePsv_Tim::Action_Eny && acter_aly == owner.IsAly()) return false;
      if (tim == ePsv_Tim::Action_Aly && acter_aly != owner.IsAly()) return false;
      return (tgt_val == BattleNames::ePsv_Tim_Always::Act_Before && val == BEFORE) ||
             (tgt_val == BattleNames::ePsv_Tim_Always::Act_After && val == AFTER);
    case ePsv_Tim::TurnCnt_ActAfter:
      // The test for 0 must come before the remainder, which would otherwise divide by zero. A val
      // of 3 fires after actions on turns 3, 6 and 9.
      return tgt_e == ePsv_Tim::Action && tgt_val == AFTER && val != 0 && turn % val == 0;
    case ePsv_Tim::Turn_When:
      return turn == val;
    case ePsv_Tim::Turn_Until:
      if (turn <= val) return true;
      // Once the turn has passed val, the removable effects of this passive are taken off the
      // owner. With val 3 it holds up to turn 3 and is cleared when asked on turn 4.
      for (int row = 0; row < Chr_Root::PSV_EFF_LEN; ++row)
        if (Psv_Eff_IsRemove(id, row)) btl.Psv_RemoveFlg(owner, psv_slot_p, row);
      return false;
    case ePsv_Tim::Turn_From:
      return turn >= val;
    case ePsv_Tim::Turn_During:
      return turn >= 1 && val != 0 && turn % val == 0;
    case ePsv_Tim::Turn_Odd:
      // Here val is the last turn allowed, so 5 gives turns 1, 3 and 5.
      return turn <= val && turn % 2 == 1;
    case ePsv_Tim::Turn_Even:
      return turn <= val && turn % 2 == 0;
    case ePsv_Tim::Turn_Get:
      return tgt_e == tim && (val == 0 || val == tgt_val);
    case ePsv_Tim::Turn_Start:
    case ePsv_Tim::Turn_End:
      return tgt_e == tim;
    default:
      return false;
  }
}

std::string LoadDataManager::Psv_GetText(int id) const {
  std::string text = LineBreaks(m_psv[id].text);
  // A dollar sign divides the stored text: Psv_GetFrontText returns what stands before it, this
  // method what follows. Without one the whole text is the body and the front is empty.
  size_t front = text.find('$');
  return front == std::string::npos ? text : text.substr(front + 1);
}

std::string LoadDataManager::Psv_GetFrontText(int id) const {
  size_t front = m_psv[id].text.find('$');
  return front == std::string::npos ? "" : m_psv[id].text.substr(0, front);
}

std::string LoadDataManager::Psv_GetEvt(int id, int eff_p) const {
  int event = Psv_Eff_GetVal(id, eff_p, 0);
  return event == -1 ? "" : BtlEvt_GetEvt(event);
}

std::string LoadDataManager::Psv_GetSortName(int val) {
  static constexpr int kTexts[] = {
      PSV_SORT_OTHER_ID,     PSV_SORT_STATUS_UP_ID, PSV_SORT_STATUS_DOWN_ID, PSV_SORT_HP_ID,
      PSV_SORT_SP_ID,        PSV_SORT_REVIVAL_ID,   PSV_SORT_BUF_STR_ID,     PSV_SORT_BUF_WEAK_ID,
      PSV_SORT_BUF_SUP_ID,   PSV_SORT_BUF_BAD_ID,   PSV_SORT_DMG_ID,         PSV_SORT_CURE_PLUS_ID,
      PSV_SORT_CURE_MINUS_ID};
  bool known = val >= 0 && val < static_cast<int>(std::size(kTexts));
  return known ? GetLocaleText(kTexts[val]) : "";
}

bool LoadDataManager::Psv_IsSort(int id, int val) const {
  const auto& sorts = m_psv[id].sort.all;
  // None is refused even though unused slots may hold it, whereas the overload below lets a slot
  // holding None match any value.
  return val != ePsv_Sort::None && std::find(sorts.begin(), sorts.end(), val) != sorts.end();
}

bool LoadDataManager::Psv_IsSort(int id, int sort_p, int val) const {
  int sort = Psv_GetSort(id, sort_p);
  return sort == val || sort == ePsv_Sort::None;
}
